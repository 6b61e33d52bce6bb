using SkiaSharp;

namespace Quorvan.Workshop;

/// <summary>An outline without colour. Path text such as "M0 0Q10 -8 20 0" is a shape as it stands.</summary>
public sealed class Shape
{
    // Traced on demand: a build in which nothing changed needs the fingerprints alone.
    private readonly Lazy<SKPath> path;

    internal Shape(Fingerprint fingerprint, Func<SKPath> trace)
    {
        Fingerprint = fingerprint;
        path = new Lazy<SKPath>(trace);
    }

    public Fingerprint Fingerprint { get; }
    public Area Bounds => Area.Of(Path.TightBounds);

    internal SKPath Path => path.Value;

    public static implicit operator Shape(string pathText) => new(Fingerprint.Of(pathText), () => Parse(pathText));

    /// <summary>Both closed shapes melted into one, with one outline.</summary>
    public static Shape operator |(Shape a, Shape b) => a.Combined(b, SKPathOp.Union);

    public static Shape operator &(Shape a, Shape b) => a.Combined(b, SKPathOp.Intersect);

    public static Shape operator -(Shape a, Shape b) => a.Combined(b, SKPathOp.Difference);

    /// <summary>Scaled, then turned clockwise by degrees, then moved.</summary>
    public Shape At(double x, double y, double scale = 1, double turn = 0, bool flip = false) =>
        Transformed(Recipe.Placing(x, y, flip ? -scale : scale, scale, turn));

    public Shape Scaled(double x, double y) => Transformed(Recipe.Placing(0, 0, x, y, 0));

    /// <summary>What a round pen of this width covers along the shape: a stalk, a handle or a ring to make a part of.</summary>
    public Shape Thick(double width) => new(Fingerprint.With("thick").With(width), () =>
    {
        using var pen = Pen(width);
        var covered = pen.GetFillPath(Path, 4) ?? new SKPath();
        return covered.Simplify() ?? covered;
    });

    /// <summary>Everything but the shape; of use only under a clip.</summary>
    public Shape Outside() => new(Fingerprint.With("outside"), () => new SKPath(Path)
    {
        FillType = Path.FillType == SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding,
    });

    internal static SKPath Parse(string text) => SKPath.ParseSvgPathData(text) ?? throw new FormatException($"'{text}' is no path");

    internal static SKPaint Pen(double width) =>
        new() { Style = SKPaintStyle.Stroke, StrokeWidth = (float)width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    private Shape Combined(Shape other, SKPathOp operation) =>
        new(Fingerprint.With(other.Fingerprint).With((int)operation), () => Path.Op(other.Path, operation) ?? new SKPath());

    private Shape Transformed(SKMatrix m) => new(Fingerprint.With(m.ScaleX, m.SkewX, m.TransX, m.SkewY, m.ScaleY, m.TransY), () =>
    {
        var moved = new SKPath(Path);
        moved.Transform(m);
        return moved;
    });
}
