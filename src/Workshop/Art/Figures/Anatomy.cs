using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The faces, limbs and belongings that many figures share, meant for <c>using static</c>.</summary>
public static partial class Anatomy
{
    /// <summary>A stubby leg standing on the ground; its round end reaches under the body.</summary>
    public static Drawing Leg(double x, string colour, double half = 10, double height = 34, string? hoof = null) =>
        Part(RoundBox(x - half, -height, 2 * half, height + 2, 9), colour, hoof is null ? null : Band(-10, 20, hoof));

    /// <summary>A thin shank on a round foot.</summary>
    public static Drawing BirdFoot(double x, string colour = "#F7B03C") =>
        Part(RoundBox(x - 4, -26, 8, 18, 4), colour, null, 3.2, 0, 0)
        + Part(Smooth("-13,0 -10,-12 0,-14 10,-12 13,0 4,2 -4,2").At(x, 0), colour, edge: 3.2);

    /// <summary>A soft foot that points right.</summary>
    public static Drawing Paw(double x, string colour, double length = 20) => Piece(
        Smooth([(x - 11, -2), (x - 9, -26), (x + 6, -28), (x + 9, -15), (x + length, -9), (x + length - 2, 1), (x, 2)]), colour);

    /// <summary>An arm, a neck or a tail of even thickness along a path.</summary>
    public static Drawing Limb(Shape path, string colour, double width = 18, Drawing? pattern = null) =>
        Piece(path.Thick(width), colour, pattern);

    /// <summary>A level stripe across a whole part, as its pattern; it sags in the middle like a belt on a round belly.</summary>
    public static Drawing Band(double top, double height, string colour, double sag = 0, double x = 0, double opacity = 1) =>
        Fill($"M{x - 300} {top}H{x - 60}Q{x} {top + 2 * sag} {x + 60} {top}H{x + 300}v{height}H{x + 60}"
            + $"Q{x} {top + height + 2 * sag} {x - 60} {top + height}H{x - 300}Z", colour, opacity);

    /// <summary>Flat dots, as a pattern: "x,y,radius ...".</summary>
    public static Drawing Spots(string spots, string colour, double opacity = 1) => Each(Balls(spots), ball => Fill(ball, colour, opacity));

    /// <summary>Balls melted into one outline, for wool, steam and cream: "x,y,radius ...".</summary>
    public static Shape Puff(string balls) => Balls(balls).Aggregate((all, ball) => all | ball);

    /// <summary>Three points rising from the origin, 76 high and 108 wide.</summary>
    public static Shape CrownShape() => Polygon("-44,0,4 -54,-60,4 -26,-38,3 0,-76,4 26,-38,3 54,-60,4 44,0,4");

    /// <summary>A leaf of clover that rises from its tip at the origin.</summary>
    public static Shape CloverLeaf(double length) => Smooth("0,0! 21,-20 19,-38 8,-40 0,-33! -8,-40 -19,-38 -21,-20").At(0, 0, length / 40);

    /// <summary>Six petals around a golden middle at the origin.</summary>
    public static Drawing Blossom(double radius, string colour) =>
        Repeat(6, i => Detail(Drop(radius, radius * .7).At(0, 0, turn: i * 60), colour, edge: 2.2))
        + Detail(Ellipse(0, 0, radius * .3), Gold, edge: 2);

    public static Drawing Cherry(double x, double y, double radius = 13) =>
        Line(((Shape)"M4 -6Q6 -26 20 -32").At(x, y, radius / 13), "#5E8E3E", 4.5)
        + Part(Ellipse(x, y, radius * 1.07, radius), "#EE4A55", Fill(Ellipse(-5, -5, 4, 3).At(x, y, radius / 13), "#FFD0CC"), 3.2, 3, 0);

    public static Drawing Lantern(double x, double y, double r = 15, bool isLit = true) =>
        (isLit ? Glow(x, y + r * .2, r * 3.2, "#FFD76A", .85) : null)
        + Part(Ellipse(x, y + r * .15, r, r * 1.05), isLit ? "#FFD65C" : "#8E7AA8",
            isLit ? Fill(Ellipse(x, y + r * .35, r * .55, r * .7), "#FFF9DC", .95) : null, 3.5, 3, 2)
        + Detail(RoundBox(x - r * .7, y - r * 1.25, r * 1.4, r * .55, 4), "#C9792E", edge: 3.5)
        + Detail(RoundBox(x - r * .6, y + r, r * 1.2, r * .42, 3), "#C9792E", edge: 3.5);

    /// <summary>A sealed envelope around the origin, 36 wide.</summary>
    public static Drawing Letter(string paper = Cream) =>
        Detail(RoundBox(-18, -12, 36, 24, 3), paper, Line("M-17 -10L0 3L17 -10", "#D59A68", 2.4)) + Fill(Ellipse(0, 3, 4.5), Coral);

    /// <summary>The wing of an insect or a fairy, with white veins.</summary>
    public static Drawing GlassWing(Shape shape, Shape veins, string colour = "#BFF0DA", string outline = "#3F9C92") =>
        Part(shape, White, Line(veins, White, 3, .75), 3.25, 0, 3, outline, Diagonal("#F6FFE6", colour, "#86D3E6"));

    private static IEnumerable<Shape> Balls(string balls) =>
        balls.Split(' ').Select(Values.Numbers).Select(ball => Ellipse(ball[0], ball[1], ball[2]));
}
