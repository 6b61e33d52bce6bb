using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Paper, wood, cloth, wicker and glass for the pictures of all screens. Boxes are given by their upper left corner.</summary>
public static class Materials
{
    public const string Oak = "#B9794A", Walnut = "#9A5A3C", Pine = "#C98A4A", Straw = "#DDA25A";
    public const string PaperTop = "#FFF8E8", PaperFoot = "#FBE3BE", PaperEdge = "#7A4A44", Pencil = "#96606A";

    public static Drawing DropShadow(Shape shape, double drop = 8, double opacity = .4) => Fill(shape.At(0, drop), Night, opacity);

    /// <summary>A large flat piece: outline, a gradient downward, a pattern and a light upper edge.</summary>
    public static Drawing Slab(Shape shape, Ink fill, string outline, Drawing? pattern = null, double edge = 4, string light = White) =>
        Line(shape, outline, 2 * edge) + Fill(shape, fill) + (pattern + Fill(shape.At(3, 4).Outside(), light, .6)).Clipped(shape);

    /// <summary>A part at the scale of a whole popup: a wall, a roof, a case.</summary>
    public static Drawing Masonry(Shape shape, string colour, Drawing? pattern = null, Ink? fill = null) =>
        Part(shape, colour, pattern, 5, 9, 4, fill: fill, shadeOpacity: .22);

    /// <summary>Twelve faint rays around the origin.</summary>
    public static Drawing Sunrays(double radius, string colour) =>
        Repeat(12, i => Fill(Polygon([(0, 0), Polar(radius, i * 30), Polar(radius, i * 30 + 15)], 0), colour, .25));

    /// <summary>Cream paper of any shape, with its shadow.</summary>
    public static Drawing PaperSheet(Shape shape, Drawing? pattern = null, string top = PaperTop, string foot = PaperFoot) =>
        DropShadow(shape, 9) + Slab(shape, Vertical(top, foot), PaperEdge, pattern, 3);

    public static Drawing Plank(double x, double y, double width, double height, string colour = Oak, double round = 14) =>
        Timber(RoundBox(x, y, width, height, round), new Area(x, y, width, height), colour);

    /// <summary>Wood of any shape; the grain is strewn over <paramref name="area"/>.</summary>
    public static Drawing Timber(Shape shape, Area area, string colour = Oak)
    {
        double seed = area.X * 7 + area.Y;
        var grain = Repeat((int)Math.Clamp(area.Width * area.Height / 4200, 1, 90), i => Line(
            $"M{area.X + area.Width * Scatter(seed + i):F0} {area.Y + 8 + (area.Height - 16) * Scatter(seed + i + .3):F0}"
            + $"h{40 + 90 * Scatter(seed + i + .6):F0}", Shaded(colour, .4), 3, .35));
        return Slab(shape, Vertical(Lit(colour, .2), Shaded(colour, .14)), OutlineOf(colour), grain, light: Lit(colour, .7));
    }

    /// <summary>Dashes of thread along a shape.</summary>
    public static Drawing Seam(Shape shape, string colour = Sunlit, double opacity = .7, double width = 4) =>
        Line(shape, colour, width, opacity, (12, 12));

    /// <summary>The dotted seam of paper.</summary>
    public static Drawing Stitches(Shape shape, string colour = DeepGold, double opacity = .55, double width = 4) =>
        Line(shape, colour, width, opacity, (1, 13));

    /// <summary>A disc with a wavy edge.</summary>
    public static Shape Fluted(double x, double y, double radius, int flutes = 14, double depth = .1) => Smooth(Points(2 * flutes, i =>
    {
        var (dx, dy) = Polar(radius * (i % 2 == 1 ? 1 : 1 - depth), i * 180.0 / flutes);
        return (x + dx, y + dy);
    }));

    public static Drawing Rosette(double x, double y, double radius, string colour) =>
        Piece(Fluted(x, y, radius), colour, Line(Ellipse(x, y, radius * .72), Lit(colour, .6), radius * .06, .8));

    /// <summary>Checked cloth; the checks are laid over <paramref name="area"/>.</summary>
    public static Drawing CheckedCloth(Shape cloth, Area area, string colour, double check = 28) => Part(cloth, Ivory,
        Repeat((int)(area.Width / check / 2) + 1, i => Fill(RoundBox(area.X + i * 2 * check, area.Y, check, area.Height), colour, .55))
        + Repeat((int)(area.Height / check / 2) + 1, i => Fill(RoundBox(area.X, area.Y + i * 2 * check, area.Width, check), colour, .55)),
        outline: OutlineOf(colour), shadeOpacity: .2);

    /// <summary>A box whose lower edge hangs in arcs, which add about a third of their width to its height.</summary>
    public static Shape Scallops(double x, double y, double width, double height, int count)
    {
        double step = width / count;
        return $"M{x:F2} {y:F2}h{width:F2}v{height:F2}"
            + string.Concat(Enumerable.Repeat($"a{step / 2:F2} {step * .36:F2} 0 0 1 {-step:F2} 0", count)) + "Z";
    }

    public static Drawing Awning(double x, double y, double width, double height, int stripes, string colour)
    {
        var cloth = Scallops(x, y, width, height, stripes);
        double step = width / stripes;
        var pattern = Repeat((stripes + 1) / 2, i => Fill(RoundBox(x + 2 * i * step, y, step, height + step), colour))
            + Fill(RoundBox(x, y, width, height * .45), "#C9407A", .16);
        return DropShadow(cloth, 10, .3) + Part(cloth, Ivory, pattern, rim: 0, outline: OutlineOf(colour), shadeOpacity: .18);
    }

    /// <summary>A basket that narrows downward, with a twisted rim around its upper edge.</summary>
    public static Drawing Wicker(double x, double y, double width, double height, string colour = Straw, double taper = 16)
    {
        var basket = Polygon([(x, y, 4), (x + width, y, 4), (x + width - taper, y + height, 26), (x + taper, y + height, 26)]);
        var weave = Repeat((int)(height / 22) + 1, row => Repeat((int)(width / 52) + 2, i =>
            Fill(RoundBox(x + i * 52 - row % 2 * 26, y + 10 + row * 22, 44, 15, 7), Lit(colour, .45), .75)));
        var twist = Repeat((int)(width / 22) + 2, i => Line($"M{x + i * 22 - 10:F0} {y + 14:F0}l14 -28", OutlineOf(colour), 2.6, .45));
        return Part(basket, Shaded(colour, .12), weave) + Part(RoundBox(x - 10, y - 14, width + 20, 28, 14), colour, twist, shade: 3);
    }

    public static Drawing DrawingPin(double x, double y, string colour = Coral, double radius = 13) =>
        Fill(Ellipse(x + 4, y + 7, radius), Night, .3)
        + Detail(Ellipse(x, y, radius), colour, Fill(Ellipse(x - radius * .3, y - radius * .35, radius * .3), White, .7));

    /// <summary>Small glints of a night sky, strewn over an area.</summary>
    public static Drawing Twinkles(Area area, int count, double opacity = .6) => Repeat(count, i => Sparkle(
        area.X + area.Width * Scatter(area.Y + i), area.Y + area.Height * Scatter(area.Y + i + .37), 5 + i % 4 * 2.5, "#FFEFC4",
        opacity * (.5 + Scatter(i + .7) / 2)));

    /// <summary>The flame of a candle, standing on its point of origin.</summary>
    public static Drawing CandleFlame(double x, double y, double scale = 1) => At(x, y, Glow(0, -22, 84, opacity: .9)
        + Part(Smooth("0,-52! 17,-16 0,2 -17,-16"), "#FFB03A", Fill(Smooth("0,-30! 8,-10 0,0 -8,-10"), "#FFF6C8"), 3, 0, 0), scale);
}
