using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The words of backgrounds: coloured paper without outlines, so that the fighters stand out against it.</summary>
public static partial class Scenery
{
    /// <summary>The width after which every strip repeats.</summary>
    public const double Span = 1440;

    public const string Sunlit = "#FFF3D2", Lamplight = "#FFE58A";

    private const double WidestThing = 340;

    /// <summary>A flat piece with a thin bright edge towards the sun.</summary>
    public static Drawing Paper(Shape shape, string colour, Drawing? pattern = null, Ink? fill = null) =>
        Fill(shape, fill ?? Vertical(Lit(colour, .2), colour)) + (pattern + Fill(shape.At(3, 4).Outside(), Sunlit, .45)).Clipped(shape);

    public static Shape Band(double top, double bottom) => RoundBox(-60, top, Span + 120, bottom - top);

    /// <summary>A box that stands on y = <paramref name="foot"/>, around its middle.</summary>
    public static Shape Block(double width, double height, double round = 4, double x = 0, double foot = 0) =>
        RoundBox(x - width / 2, foot - height, width, height, round);

    public static Shape Dome(double rx, double ry, double x = 0, double foot = 0) =>
        Ellipse(x, foot, rx, ry) & Block(2 * rx + 4, ry + 2, 0, x, foot);

    public static Shape Peak(double width, double height, double round = 6, double x = 0, double foot = 0) =>
        Polygon([(x - width / 2, foot, 3), (x, foot - height, round), (x + width / 2, foot, 3)]);

    /// <summary>A door or window with a round top.</summary>
    public static Shape Arch(double width, double height, double x = 0, double foot = 0) =>
        Polygon([(x - width / 2, foot, 2), (x - width / 2, foot - height), (x + width / 2, foot - height), (x + width / 2, foot, 2)],
            width / 2);

    /// <summary>Bars across a thing, to be clipped to it.</summary>
    public static Drawing Stripes(string colour, double pitch, double turn = 0, double opacity = 1, double reach = 200) =>
        Repeat((int)(2 * reach / pitch), i => Fill(RoundBox(i * pitch - reach, -2 * reach, pitch / 2, 4 * reach), colour, opacity))
            .Turned(turn);

    /// <summary>Things at uneven distances along a strip, each drawn around x = 0.</summary>
    public static Drawing Along(int count, Func<Site, Drawing?> draw) => Spread(count, .6, draw);

    public static Drawing Tiled(int count, Func<Site, Drawing?> draw) => Spread(count, 0, draw);

    /// <summary>A number from 0 to 1 that looks like chance.</summary>
    public static double Scatter(double seed) => Math.Abs(Math.Sin(seed * 12.9898 + 4.1) * 437.585) % 1;

    private static Drawing Spread(int count, double unevenness, Func<Site, Drawing?> draw)
    {
        var things = Enumerable.Range(0, count)
            .Select(i => new Site(i, (i + .5 + (Scatter(i * 3.7 + count) - .5) * unevenness) * Span / count, Scatter(i + count * .31)))
            .Select(site => (site.X, Drawing: draw(site))).ToList();

        // What hangs over one end of the strip shows again at the other.
        return Each([-Span, 0, Span], shift =>
            Each(things, thing => thing.X + shift is > -WidestThing and < Span + WidestThing and var x ? thing.Drawing?.At(x, 0) : null));
    }
}
