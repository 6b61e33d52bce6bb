/*
 * Holds curve points and reads them from text, where blanks or line breaks part the points and
 * commas the numbers. A point is plain, a corner or rounded.
 */
namespace Quorvan.Workshop;

/// <summary>A point of a smooth curve or of a rounded polygon, written as a tuple.</summary>
public readonly record struct Knot(double X, double Y, bool IsCorner = false, double? Radius = null)
{
    internal Vector2 Place => new((float)X, (float)Y);

    public static implicit operator Knot((double X, double Y) point) => new(point.X, point.Y);

    public static implicit operator Knot((double X, double Y, bool IsCorner) point) => new(point.X, point.Y, point.IsCorner);

    public static implicit operator Knot((double X, double Y, double Radius) point) => new(point.X, point.Y, Radius: point.Radius);

    internal static Knot[] ParseAll(string points) => [.. points.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(Parse)];

    /// <summary>
    /// A missing radius counts as -1, so it differs from a radius of 0.
    /// </summary>
    internal static Fingerprint Mark(string kind, Knot[] knots) =>
        knots.Aggregate(Fingerprint.Of(kind), (sum, knot) => sum.With(knot.X, knot.Y, knot.IsCorner ? 1 : 0, knot.Radius ?? -1));

    /// <summary>
    /// "82,-74!" becomes a corner at (82, -74), and "8,-75,14" a point of radius 14. A word that is
    /// not a number turns into null, matches no pattern and ends in the exception.
    /// </summary>
    private static Knot Parse(string word) => word.TrimEnd('!').Split(',').Select(Number).ToArray() switch
    {
        [{ } x, { } y] => new Knot(x, y, word.EndsWith('!')),
        [{ } x, { } y, { } radius] => new Knot(x, y, Radius: radius),
        _ => throw new FormatException($"'{word}' is no point; write x,y or x,y! or x,y,radius"),
    };

    private static double? Number(string text) => double.TryParse(text, out double number) ? number : null;
}
