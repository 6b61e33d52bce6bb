namespace Quorvan;

/// <summary>A strip of the background. It stays where it is, as wide as the screen, while its picture runs through it.</summary>
public sealed class MapScroller : Visual
{
    /// <summary>Keeps the filter from blending a repeating picture's top row with its bottom row.</summary>
    private const float RimPixels = 2;

    /// <summary>A little more than the screen, for when the camera shakes.</summary>
    private const float Overhang = 0.3f;

    public required Sprite Sprite { get; init; }

    /// <summary>1 moves with the ground; what is far away has less.</summary>
    public float SpeedMultiplier { get; init; } = 1;

    /// <summary>How far the top row is drawn on above the picture and the bottom row below it, to fill a tall window.</summary>
    public float ReachUp { get; init; }

    public float ReachDown { get; init; }

    /// <summary>The share of the picture that has run through, from 0 to 1.</summary>
    public float OffsetX { get; private set; }

    /// <summary>The share of the picture that passes for each unit that the ground moves.</summary>
    private float StepRatio => Sprite.UnitsPerWorldUnit / Sprite.Size.X;

    public override void Draw(ISurface surface, in DrawState state)
    {
        var page = Sprite.Page;
        var whole = Sprite.Uv;
        float halfWidth = Global.HalfWidth + Overhang, rim = RimPixels / page.Height;
        var (left, right) = page.Repeats ? (OffsetX, OffsetX + 2 * halfWidth * StepRatio) : (whole.Min.X, whole.Max.X);
        var top = Sprite.Bounds.Max.Y / Sprite.UnitsPerWorldUnit;
        var bottom = Sprite.Bounds.Min.Y / Sprite.UnitsPerWorldUnit;
        var place = Matrix3x2.CreateScale(state.UnitScale * Sprite.UnitsPerWorldUnit) * Node.ToWorld;
        var topRow = whole.Min.Y + rim;
        var bottomRow = whole.Max.Y - rim;

        Band(bottom, top, topRow, bottomRow);
        if (ReachUp > 0)
            Band(top, top + ReachUp, topRow, topRow);
        if (ReachDown > 0)
            Band(bottom - ReachDown, bottom, bottomRow, bottomRow);

        void Band(float from, float to, float firstRow, float lastRow) => surface.Draw(
            page,
            new Rect(new Vector2(-halfWidth, from), new Vector2(halfWidth, to)),
            new Rect(new Vector2(left, firstRow), new Vector2(right, lastRow)),
            place,
            new Paint(Color.White));
    }

    protected override void Update() => OffsetX = (OffsetX + StepRatio * ScrollHandler.Offset * SpeedMultiplier) % 1;
}
