/*
 * Curve and Gradient both look up the pair of stops around a moment and blend between them. Stops
 * reads the text for both and guarantees rising positions. Curve works out a slope for each point
 * once, when it is made, and Evaluate bends the line with them; Gradient blends straight.
 */
namespace Quorvan.Engine;

/// <summary>
/// A smooth line through authored points: "0:0,0.2:1.3,1:1", or only the values, "0,1.3,1", spread evenly from 0 to 1.
/// It never overshoots a point, two points make a straight line, and it is level outside them.
/// </summary>
public sealed class Curve
{
    public static readonly Curve Zero = new(new Vector2(0, 0));
    public static readonly Curve One = new(new Vector2(0, 1));
    public static readonly Curve Linear = new(Vector2.Zero, Vector2.One);

    /// <summary>
    /// The slopes are computed from this array once, so its points must not change afterwards.
    /// </summary>
    private readonly Vector2[] points;
    private readonly float[] slopes;

    public Curve(params Vector2[] points)
    {
        this.points = points;
        slopes = [.. Enumerable.Range(0, points.Length).Select(SlopeAt)];
    }

    public static Curve Parse(string text) => new([.. Stops.Parse(text, Values.Parse<float>).Select(stop =>
        new Vector2(stop.At, stop.Value))]);

    public float Evaluate(float t)
    {
        int next = 0;
        // Ends at the first point to the right of t; a point exactly at t begins the next stretch.
        while (next < points.Length && points[next].X <= t)
            next++;
        if (next == 0 || next == points.Length)
            return points[Math.Max(next - 1, 0)].Y;

        var from = points[next - 1];
        var to = points[next];
        float width = to.X - from.X, s = (t - from.X) / width;
        // A cubic Hermite blend that meets both points with their slopes. Linear at 0.25 gives
        // 0.15625 + 0.09375 = 0.25.
        return float.Lerp(from.Y, to.Y, s * s * (3 - 2 * s)) + width * s * (1 - s) * (slopes[next - 1] * (1 - s) - slopes[next] * s);
    }

    private float SlopeAt(int index)
    {
        if (points.Length == 1)
            return 0;

        float before = Rise(Math.Max(index - 1, 0)), after = Rise(Math.Min(index, points.Length - 2));
        // The harmonic mean leans to the flatter side: rises of 1 and 3 give 1.5. Where the line
        // turns, as at 1.3 in "0:0,0.2:1.3,1:1", the slope is 0, so the point stays the peak. An
        // end point sees its one neighbouring stretch on both sides.
        return before * after > 0 ? 2 * before * after / (before + after) : 0;
    }

    private float Rise(int from) => (points[from + 1].Y - points[from].Y) / (points[from + 1].X - points[from].X);
}

/// <summary>Colours that blend into each other from 0 to 1, written like a <see cref="Curve"/>: "#FFFFFF,0.3:#FFD166,#FF7A3D00".</summary>
public sealed class Gradient(params (float At, Color Value)[] stops)
{
    public static readonly Gradient White = new((0, Color.White));

    public static Gradient Parse(string text) => new(Stops.Parse(text, Color.Parse));

    public Color Evaluate(float t)
    {
        int next = 0;
        while (next < stops.Length && stops[next].At <= t)
            next++;
        if (next == 0 || next == stops.Length)
            return stops[Math.Max(next - 1, 0)].Value;

        var from = stops[next - 1];
        var to = stops[next];
        return Color.Lerp(from.Value, to.Value, (t - from.At) / (to.At - from.At));
    }
}

internal static class Stops
{
    public static (float At, T Value)[] Parse<T>(string text, Func<string, T> readValue)
    {
        // An entry without a position takes its index among all entries: "0,1.3,1" lands on 0, 0.5
        // and 1. The Max puts a single entry at 0 instead of dividing by zero.
        string[] entries = text.Split(',');
        (float At, T Value)[] stops = [.. entries.Select((entry, i) => entry.Split(':') is [var at, var value]
            ? (Values.Parse<float>(at), readValue(value))
            : ((float)i / Math.Max(entries.Length - 1, 1), readValue(entry)))];

        // Equal positions are refused too, since Evaluate divides by the distance between
        // neighbours.
        return stops.Zip(stops.Skip(1)).All(pair => pair.First.At < pair.Second.At)
            ? stops
            : throw new FormatException($"the points of '{text}' must go from left to right");
    }
}
