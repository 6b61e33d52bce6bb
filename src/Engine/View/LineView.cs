/*
 * Draws a textured strip along a curve through the points. Draw samples the curve four times for
 * each stretch between two points, sets a corner on either side of the sample and joins the pair
 * to the one before. PointAt gives the samples and takes numbers beyond both ends, so Draw can ask
 * for the neighbours of the first and last piece.
 */
namespace Quorvan.Engine;

/// <summary>A smooth band through points of its node. The sprite must be one that repeats.</summary>
public sealed class LineView : Visual, ITinted
{
    private const int PiecesBetweenPoints = 4;

    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Against the height of the sprite.</summary>
    public float Thickness { get; set; } = 1;

    public List<Vector2> Points { get; } = [];

    public override void Draw(ISurface surface, in DrawState state)
    {
        if (Sprite is null || Points.Count < 2)
            return;

        var size = Sprite.Size * state.UnitScale;
        var paint = new Paint(Color.WithAlpha(Color.A * state.Alpha));
        (Corner Left, Corner Right) before = default;
        float tiles = 0;
        for (int piece = 0; piece <= (Points.Count - 1) * PiecesBetweenPoints; piece++)
        {
            var point = PointAt(piece);
            var way = PointAt(piece + 1) - PointAt(piece - 1);
            // Half the width, at right angles to the way between the neighbours. Where these
            // coincide, normalizing would give NaN, so the band narrows to nothing instead.
            var side = way == Vector2.Zero ? way : Vector2.Normalize(new Vector2(-way.Y, way.X)) * size.Y * Thickness / 2;
            // The length so far in sprite widths. It grows past 1, hence the need for a repeating
            // sprite; piece 0 adds nothing, as both points are the same.
            tiles += Vector2.Distance(PointAt(piece - 1), point) / size.X;
            var left = new Corner(Node.LocalToWorld(point + side), Sprite.Uv.At(new Vector2(tiles, 0)));
            var right = new Corner(Node.LocalToWorld(point - side), Sprite.Uv.At(new Vector2(tiles, 1)));
            if (piece > 0)
                surface.DrawQuad(Sprite.Page, before.Left, left, right, before.Right, paint);
            before = (left, right);
        }
    }

    /// <summary>On the Catmull-Rom curve through the points; beyond its ends, the ends.</summary>
    private Vector2 PointAt(int piece)
    {
        int last = Points.Count - 1;
        // With 3 points the pieces run from 0 to 8: piece 5 gives index 1 and t 0.25, piece 8
        // gives index 2 and t 0, which is the last point itself.
        var (index, rest) = Math.DivRem(Math.Clamp(piece, 0, last * PiecesBetweenPoints), PiecesBetweenPoints);
        float t = rest / (float)PiecesBetweenPoints;
        var a = Points[Math.Max(index - 1, 0)];
        var b = Points[index];
        var c = Points[Math.Min(index + 1, last)];
        var d = Points[Math.Min(index + 2, last)];
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }
}
