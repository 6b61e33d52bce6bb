namespace Quorvan.Engine;

/// <summary>A picture on the battlefield, with its origin at its node. A negative scale mirrors it.</summary>
public sealed class SpriteView : Visual, ITinted
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
    public bool IsAdditive { get; set; }

    /// <summary>What the picture covers in the world; without a picture, the point where it would stand.</summary>
    public Rect Bounds => (Sprite?.Bounds ?? default).Transformed(Place(1 / Sprite.UnitsPerWorldUnit));

    public override bool MayShowIn(Rect view) => Bounds.Overlaps(view);

    public override void Draw(ISurface surface, in DrawState state)
    {
        if (Sprite is not null)
            surface.Draw(Sprite, Place(state.UnitScale), new Paint(Color.WithAlpha(Color.A * state.Alpha), IsAdditive: IsAdditive));
    }

    private Matrix3x2 Place(float unitScale) => Matrix3x2.CreateScale(unitScale) * Node.ToWorld;
}
