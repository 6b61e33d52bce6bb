/*
 * Draws the particles that effects scatter, each named with the prefix fx_ and put on the Effects
 * sheet by Mote. Paint joins three groups: Lights are soft or thin white forms, Scraps are mostly
 * white cut-outs outlined by Paper, and Coloured ones bring their own colours. The internal shapes
 * and drawings are also building blocks for Shots, so a change to Leaf, Droplet, Cloud or Sickle
 * alters the projectiles too.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>
/// The small things that effects throw about, most of them 100 units large and white, to be tinted. What has a front faces
/// right.
/// </summary>
public sealed class Motes : IPainter
{
    /// <summary>Multiplied by any tint, this gives a deep outline of the same colour.</summary>
    private const string Edge = "#94587E";

    /// <summary>
    /// The ellipses are joined into a single shape, so an outline runs around the whole cloud and
    /// not around each puff.
    /// </summary>
    internal static readonly Shape Cloud =
        Ellipse(-24, 8, 22) | Ellipse(-6, -14, 27) | Ellipse(24, -2, 23) | Ellipse(18, 18, 19) | Ellipse(-4, 18, 20);

    internal static readonly Shape Leaf = "M-46 0Q-14 -38 46 0Q-14 38 -46 0Z";
    /// <summary>
    /// The pointed tail is at x -48 and the round nose at 14 + 26 = 40, so it reads as flying
    /// right.
    /// </summary>
    internal static readonly Shape Droplet = "M-48 0Q-10 -26 14 -26A26 26 0 0 1 14 26Q-10 26 -48 0Z";
    internal static readonly Shape Zigzag = Polygon("16,-48 -26,8 -4,10 -16,48 28,-12 6,-12", 3);
    /// <summary>
    /// The circle cut away has its centre about 23 from the middle and reaches 59, past the edge at
    /// 44. This opens the crescent to the upper right and leaves it about 31 thick on the far side.
    /// </summary>
    internal static readonly Shape Moon = Ellipse(0, 0, 44) - Ellipse(20, -12, 36);
    internal static readonly Shape Sickle = "M-34 -70Q46 -52 44 0Q46 52 -34 70Q14 38 12 0Q14 -38 -34 -70Z";

    private static readonly Shape Tongue = Smooth("4,-62! 20,-30 36,2 26,32 0,42 -28,30 -36,0 -24,-32! -14,-16! -10,-38");

    public IEnumerable<Picture> Paint() => [.. Lights(), .. Scraps(), .. Coloured()];

    internal static Shape Blossom(int petals, double radius)
    {
        // A petal's centre at .6 and half length of .4 make it end exactly at radius. Its width
        // narrows as petals are added, but from 8 petals on the floor of .24 holds: 6 petals at
        // radius 48 are 14 to each side, 9 at radius 36 are 8.64.
        var petal = Ellipse(0, -radius * .6, radius * Math.Max(1.75 / petals, .24), radius * .4);
        // The central disc is the seed, so the petals join onto it. The 360.0 keeps the angle
        // fractional for counts that do not divide 360.
        return Enumerable.Range(0, petals).Aggregate(Ellipse(0, 0, radius * .4), (all, i) => all | petal.At(0, 0, 1, i * 360.0 / petals));
    }

    internal static Drawing Flame(string outer = Coral, string inner = Gold) =>
        Piece(Tongue, outer, Fill(Tongue.At(0, 12, .68), inner) + Fill(Ellipse(0, 26, 12, 15), Ivory), shade: 0);

    /// <summary>
    /// One arm with its twigs is drawn upwards and turned in steps of 60 degrees. The mote lays a
    /// pen of 8 over one of 14, which leaves an outline of 3.
    /// </summary>
    internal static Drawing Snowflake(string colour, double width) => Repeat(6, i =>
        Line("M0 0V-44M-12 -36L0 -24L12 -36", colour, width).Turned(i * 60));

    internal static Drawing Coin() =>
        Piece(Ellipse(0, 0, 36), Gold, Line(Ellipse(0, 0, 26), "#E08E2B", 3) + Fill(Star(0, 1, 19, 9), "#E08E2B"));

    /// <summary>
    /// Unlike the helpers in Trim, this sets no Box.
    /// </summary>
    private static Picture Mote(string name, Drawing drawing, double density = 1) =>
        new("Effects", $"fx_{name}", drawing) { Density = density };

    /// <summary>
    /// The outline is a line of twice the edge, whose inner half the white fill then covers, so
    /// exactly edge shows outside the shape. The shade is what lies outside a copy moved up and
    /// left; clipped to the shape, it leaves a strip along the lower right.
    /// </summary>
    private static Drawing Paper(Shape shape, Drawing? pattern = null, double edge = 4.5) =>
        Line(shape, Edge, 2 * edge) + Fill(shape, White) + (pattern + Fill(shape.At(-6, -7).Outside(), "#C98AB0", .4)).Clipped(shape);

    /// <summary>
    /// The stitches repeat every 10.05 units on a circumference of about 301.6, so thirty fit and
    /// the ring closes without a visible seam. In the burst every second point is an inner one at
    /// 23, and the outer ones alternate between 56 and 42. The rays take points in threes, the
    /// centre and two at 54, which makes twelve wedges 14 degrees wide with gaps of 16. The column
    /// stands on the origin instead of being centred on it.
    /// </summary>
    private static IEnumerable<Picture> Lights() =>
    [
        Mote("dot", Fill(Ellipse(0, 0, 50), White), 2),
        Mote("glow", Glow(0, 0, 50, White, 1)),
        Mote("ring", Line(Ellipse(0, 0, 47), White, 5), 3),
        Mote("stitches", Line(Ellipse(0, 0, 48), White, 2.4, dash: (4, 6.05)), 3),
        Mote("sparkle", Sparkle(0, 0, 54, White)),
        Mote("streak", Fill("M-50 0L40 -5A5 5 0 0 1 40 5Z", Horizontal("#FFFFFF00", White, White)), 2),
        Mote("burst", Fill(Polygon(Points(20, i => Polar(i % 2 == 1 ? 23 : i % 4 == 0 ? 56 : 42, i * 18 + 8)), 1.2), White), 3),
        Mote("rays", Fill(Ellipse(0, 0, 50), Radial(White, "#FFFFFFAA", "#FFFFFF00"))
            .Clipped(Polygon(Points(36, i => Polar(i % 3 == 0 ? 0 : 54, i / 3 * 30 + i % 3 * 14)), 0)), 4),
        Mote("column", Fill(RoundBox(-42, -200, 84, 200, 20), Vertical("#FFFFFF00", "#FFFFFF88", White)).Blurred(4)),
        Mote("frame", Line(RoundBox(-50, -50, 100, 100, 20), White, 7, .7).Blurred(3)
            + Line(RoundBox(-50, -50, 100, 100, 20), White, 2.5), 2),
        Mote("hexagon", Line(Ngon(0, 0, 52, 6), White, 8, .7).Blurred(3) + Line(Ngon(0, 0, 52, 6), White, 3), 1.5),
        Mote("confetti", Fill(RoundBox(-30, -46, 60, 92, 10), White), .4),
        Mote("streamer", Line("M-48 0Q-36 -24 -24 0T0 0T24 0T48 0", White, 11)),
        Mote("curl", Line("M0 48Q-26 22 -2 2Q24 -18 8 -38Q-8 -50 -16 -34Q-16 -22 -4 -26", White, 10)),
        Mote("bubble", Fill(Ellipse(0, 0, 48), Radial([(.55, "#FFFFFF14"), (1, "#FFFFFF99")])) + Line(Ellipse(0, 0, 48), White, 2.2)
            + Line(Arc(0, 0, 39, 39, 200, 240), White, 4) + Line(Arc(0, 0, 39, 39, 252, 255), White, 4), 3),
    ];

    /// <summary>
    /// The splat's outer points look random but are the same on every run: i * 7 % 11 adds 0, 3, 6,
    /// 9, 1 and so on to 42, with inner points at 29 between them.
    /// </summary>
    private static IEnumerable<Picture> Scraps() =>
    [
        Mote("star", Paper(Star(0, 3, 50, 25, round: 6))),
        Mote("puff", Fill(Cloud, White) + Fill(Cloud.At(-5, -7).Outside(), "#D9A6C8", .55).Clipped(Cloud), 2),
        Mote("cloud", Paper(Cloud, edge: 2.2), 2),
        Mote("drop", Paper(Droplet)),
        Mote("shard", Paper(Polygon("48,0 -6,-22 -42,-4 -14,22", 4), Line("M-40 -4L44 0", Edge, 3, .3))),
        Mote("crumb", Paper(Polygon("-34,-22 6,-38 38,-8 22,32 -26,28", 12), edge: 6), .6),
        Mote("petal", Paper(Smooth("-44,0! 6,-26 42,-14 34,0! 42,14 6,26"))),
        Mote("flower", Paper(Blossom(6, 48), Fill(Ellipse(0, 0, 14), PaleGold) + Line(Ellipse(0, 0, 14), Edge, 2.5), 2.6), 2),
        Mote("leaf", Paper(Leaf, Line("M-44 0H26", Edge, 4, .55))),
        Mote("feather", Paper("M-36 4Q-10 -30 48 -12Q36 8 20 12L10 6L8 17Q-18 22 -36 4Z", edge: 3.5)
            + Line("M-50 10Q-10 -4 28 -8", Edge, 3.5)),
        Mote("arrow", Paper(Polygon("0,-48 40,0 17,0 17,44 -17,44 -17,0 -40,0", 7))),
        Mote("note", Paper(Ellipse(-14, 28, 22, 17) | Polygon("-4,30 -4,-48 38,-30 38,-10 8,-22 8,30", 4))),
        Mote("heart", Paper("M0 42C-70 -6 -34 -60 0 -22C34 -60 70 -6 0 42Z")),
        Mote("zigzag", Paper(Zigzag)),
        Mote("moon", Paper(Moon, edge: 3), 1.5),
        Mote("sleep", Paper(Polygon("-26,-30 26,-30 -26,30 26,30", 1, closed: false).Thick(18)), .6),
        Mote("splat", Paper(Smooth(Points(18, i => Polar(i % 2 == 0 ? 42 + i * 7 % 11 : 29, i * 20))), edge: 1.8), 2.5),
        Mote("snowflake", Snowflake("#6C8FD0", 14) + Snowflake(White, 8), 1.5),
    ];

    private static IEnumerable<Picture> Coloured() =>
    [
        Mote("flame", Flame(), 1.5),
        Mote("coin", Coin()),
        Mote("slash", Line(Sickle, Gold, 5) + Fill(Sickle, Horizontal(PaleGold, White, White)), 2),
        Mote("ice", IceBlock(), 2.5),
    ];

    /// <summary>Clear enough to see who is frozen inside.</summary>
    private static Drawing IceBlock()
    {
        var block = Polygon("-52,54 -58,-8 -44,-46 -22,-42 -4,-62 22,-46 44,-50 58,-4 52,54", 4);
        // The last two digits of each colour are its opacity, lowest in the middle of the
        // gradient, where the frozen figure shows. The white facet lines end just inside the
        // corners of the block, so they have to follow if its points move.
        return Fill(block, Diagonal("#E8FAFFB0", "#9FD8F570", "#6FB2EAB0")) + Line(block, "#3F6FB5", 2.4)
            + Line("M-44 -44L-34 -8L-50 52M22 -44L36 6L50 52M-57 -8L-34 -8M36 6L57 -4", White, 1.4, .7)
            + Line("M-22 -26L-8 -42M-22 -12L4 -42", White, 3, .8);
    }
}
