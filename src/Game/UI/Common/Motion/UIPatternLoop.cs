namespace Quorvan;

/// <summary>Lets a tiled image drift diagonally for ever.</summary>
public sealed class UIPatternLoop : Component
{
    [Bind(From.Self)] private readonly Image Image = null!;

    /// <summary>Tiles a second.</summary>
    public float Speed { get; init; } = 0.07f;

    protected override void Animate() => Image.TileOffset = new Vector2((Image.TileOffset.X + Speed * Clock.RealDelta) % 1);
}
