namespace Quorvan;

/// <summary>A picture in one of the ways in which the window can paint it, for the gallery's page of them all.</summary>
public sealed class PaintSample : Visual
{
    public required Sprite Sprite { get; init; }
    public Color Tint { get; init; } = Color.White;
    public float Grey { get; init; }
    public float White { get; init; }
    public Color Glow { get; init; }
    public bool IsAdditive { get; init; }

    public override void Draw(ISurface surface, in DrawState state) =>
        surface.Draw(Sprite.Page, Node.Rect, Sprite.Uv, Node.ToWorld, new Paint(Tint, Grey, White, Glow, IsAdditive));
}
