using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A wavy skyline around a height, which meets itself again where its strip repeats.</summary>
public sealed record Ridge(double Level, double Swell, int Waves, double Shift = 0)
{
    private const int Steps = 48;

    /// <summary>The land below the line.</summary>
    public Shape Shape => Smooth([(-60, 1300, true), .. Crest(0), (Scenery.Span + 60, 1300, true)]);

    public double YAt(double x)
    {
        double angle = x / Scenery.Span * 360;
        return Level + Swell * (.75 * Sin(angle * Waves + Shift * 70) + .35 * Sin(angle * (Waves + 2) + Shift * 130 + 40));
    }

    /// <summary>A dotted seam below the line.</summary>
    public Drawing Stitches(double below = 18, double opacity = .5) =>
        Repeat(90, i => Fill(Ellipse(i * 16 + 8, YAt(i * 16 + 8) + below, 1.8), Scenery.Sunlit, opacity));

    public Drawing Seam(double below, string colour, double width, double opacity = 1) =>
        Line(Smooth(Crest(below), closed: false), colour, width, opacity);

    /// <summary>Things that stand on the line, their feet sunk in a little.</summary>
    public Drawing Bearing(int count, Func<Site, Drawing?> draw, double sunk = 8) =>
        Scenery.Along(count, site => draw(site)?.At(0, YAt(site.X) + sunk));

    private IEnumerable<Knot> Crest(double below) =>
        Points(Steps + 5, i => (i - 2) * Scenery.Span / Steps is var x ? (x, YAt(x) + below) : default);
}

/// <summary>One of several places along a strip, with luck of its own that is the same in every build.</summary>
public readonly record struct Site(int Index, double X, double Luck)
{
    public bool IsOdd => Index % 2 == 1;

    public double Between(double low, double high) => double.Lerp(low, high, Scenery.Scatter(Luck * 977 + low + high));

    public T Of<T>(params T[] choices) => choices[Index % choices.Length];
}
