namespace Quorvan;

/// <summary>Keeps the logo a quarter of the screen's height above its middle.</summary>
public sealed class UITitleLogo : Component
{
    [Bind(From.Above)] private readonly Canvas Canvas = null!;

    protected override void Animate() => Node.AnchoredPosition = new Vector2(0, Canvas.Node.Size.Y / 4);
}
