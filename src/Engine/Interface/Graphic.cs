namespace Quorvan.Engine;

/// <summary>What images and texts share: they fill their node's box and have a colour.</summary>
public abstract class Graphic : Visual, ITinted
{
    public Color Color { get; set; } = Color.White;

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }
}
