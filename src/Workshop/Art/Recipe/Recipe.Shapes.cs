namespace Quorvan.Workshop;

// Angles are degrees, clockwise from the right: -90 points up.
public static partial class Recipe
{
    public static double Sin(double degrees) => double.SinPi(degrees / 180);

    public static double Cos(double degrees) => double.CosPi(degrees / 180);

    public static (double X, double Y) Polar(double radius, double degrees) => (radius * Cos(degrees), radius * Sin(degrees));

    /// <summary>A smooth closed curve through points "x,y x,y! x,y"; "!" marks a corner.</summary>
    public static Shape Smooth(string points, bool closed = true) =>
        Traced(Fingerprint.Of("smooth").With(points).With(closed ? 1 : 0), () => Tracing.Smooth(Knot.ParseAll(points), closed));

    /// <summary>As above from computed points: <c>(x, y)</c>, or <c>(x, y, true)</c> for a corner.</summary>
    public static Shape Smooth(IEnumerable<Knot> points, bool closed = true)
    {
        Knot[] knots = [.. points];
        return Traced(Knot.Mark("smooth", knots).With(closed ? 1 : 0), () => Tracing.Smooth(knots, closed));
    }

    /// <summary>A polygon with rounded corners, "x,y x,y,r x,y"; a third number is that corner's own radius.</summary>
    public static Shape Polygon(string points, double round = 6, bool closed = true) => Traced(
        Fingerprint.Of("polygon").With(points).With(round, closed ? 1 : 0), () => Tracing.Rounded(Knot.ParseAll(points), round, closed));

    /// <summary>As above from computed points: <c>(x, y)</c> or <c>(x, y, radius)</c>.</summary>
    public static Shape Polygon(IEnumerable<Knot> points, double round = 6, bool closed = true)
    {
        Knot[] knots = [.. points];
        return Traced(Knot.Mark("polygon", knots).With(round, closed ? 1 : 0), () => Tracing.Rounded(knots, round, closed));
    }

    /// <summary>Computed points for <c>Smooth</c> and <c>Polygon</c>.</summary>
    public static IEnumerable<Knot> Points(int count, Func<int, Knot> point) => Enumerable.Range(0, count).Select(point);

    public static Shape Ellipse(double x, double y, double radius) => Ellipse(x, y, radius, radius);

    public static Shape Ellipse(double x, double y, double rx, double ry) => Traced(
        Fingerprint.Of("ellipse").With(x, y, rx, ry),
        () => $"M{x - rx:F3} {y:F3}A{rx:F3} {ry:F3} 0 0 1 {x + rx:F3} {y:F3}A{rx:F3} {ry:F3} 0 0 1 {x - rx:F3} {y:F3}Z");

    /// <summary>A box from its upper left corner.</summary>
    public static Shape RoundBox(double x, double y, double width, double height, double round = 0) =>
        Polygon([(x, y), (x + width, y), (x + width, y + height), (x, y + height)], Math.Min(round, Math.Min(width, height) / 2));

    public static Shape Star(double x, double y, double outer, double inner, int points = 5, double turn = -90, double round = 4) =>
        Polygon(Points(2 * points, i => i % 2 == 0
            ? Around(x, y, outer, turn + i * 180.0 / points, round)
            : Around(x, y, inner, turn + i * 180.0 / points, round * .6)));

    /// <summary>A regular polygon.</summary>
    public static Shape Ngon(double x, double y, double radius, int corners, double turn = -90, double round = 8) =>
        Polygon(Points(corners, i => Around(x, y, radius, turn + i * 360.0 / corners, round)));

    /// <summary>A feather, petal or flame that rises from its pointed foot.</summary>
    public static Shape Drop(double length, double width, double x = 0, double y = 0) =>
        Smooth([(x, y, true), (x + width / 2, y - length * .62), (x, y - length), (x - width / 2, y - length * .62)]);

    /// <summary>An open piece of an ellipse, to draw a line along or to make thick.</summary>
    public static Shape Arc(double x, double y, double rx, double ry, double from, double to) =>
        Smooth(Points(25, i => double.Lerp(from, to, i / 24.0) is var angle ? (x + rx * Cos(angle), y + ry * Sin(angle)) : default), false);

    private static Knot Around(double x, double y, double radius, double angle, double round) =>
        (x + radius * Cos(angle), y + radius * Sin(angle), round);

    private static Shape Traced(Fingerprint fingerprint, Func<string> pathText) => new(fingerprint, () => Shape.Parse(pathText()));
}
