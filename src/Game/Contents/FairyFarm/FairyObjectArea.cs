namespace Quorvan;

/// <summary>The box in which a fairy receives one that is dropped on her. It is larger than her own, to forgive a hasty hand.</summary>
public sealed class FairyObjectArea : Control
{
    [Bind(From.Above)] public FairyObject Fairy { get; private set; } = null!;
}
