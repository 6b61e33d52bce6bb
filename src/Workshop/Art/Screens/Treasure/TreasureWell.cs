/*
 * Paints the well twice from the same helpers: once as a finished scene of 896 x 900, and once as
 * loose layers (sky, rainbow, meadow with basin, bucket) for a page 1080 wide. Meadow, Rainbow and
 * Basin therefore serve two compositions, and a change to their measures has to suit both. Only
 * the scene hands Basin a roof.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The well at the end of the rainbow, from which treasures are drawn.</summary>
public sealed class TreasureWell : IPainter
{
    private const string Atlas = "TreasureWell", Rope = "#F2C48A";

    private static readonly string[] Bands = ["#F7786E", "#FFA85C", PaleGold, "#8FD88A", "#6CB8EE", "#A88CEE"];
    private static readonly string[] Stones = ["#E4D6F0", "#B9A2D6", "#F2D0DC"];

    /// <summary>
    /// In the meadow picture the light ends at y 670 between x 400 and 680. That is the mouth of
    /// the basin, whose ground line is at 820 and whose rim is 150 higher.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Plain("well_scene", 896, 900, Scene().Clipped(Inset(896, 900, 30, 1)) + Hair(896, 900, 30, Gold, 3), Atlas),
        Plain("well_bucket", 180, 260, Bucket().At(90, 0, 1.14), Atlas),
        Plain("well_sky", 8, 192, Fill(RoundBox(0, 0, 8, 192), Vertical("#2A1848", "#5A4396", "#8F5DA6", "#E08699", "#FFC894")), Atlas),
        Plain("well_rainbow", 1080, 560, Rainbow(540, 826, 812, 28), Atlas) with { Density = .8 },
        Plain("well_meadow", 1080, 920, Meadow(600) + Fill("M400 670L40 0H1040L680 670Z", Vertical("#FFF0C000", "#FFF0C0D8"))
            + Basin().At(540, 820), Atlas) with { Density = .8 },
    ];

    /// <summary>
    /// The rainbow is cut off at y 690, and the basin has to be drawn after it: its rim, from about
    /// 611 to 715, hides the cut.
    /// </summary>
    private static Drawing Scene() => Fill(RoundBox(0, 0, 896, 760), Vertical("#5A4396", "#8F5DA6", "#E08699", "#FFC894"))
        + Twinkles(new Area(0, 40, 896, 260), 16) + Meadow(638) + Rainbow(-52, 708, 570, 24).Clipped(RoundBox(0, 0, 896, 690)).Faded(.95)
        + Basin(Roof()).At(448, 834, 1.14)
        + Motifs.RainbowStone().At(744, 834, .7) + Motifs.RainbowStone().At(808, 844, .56, 30) + Motifs.RainbowStone().At(780, 794, .56, -16);

    /// <summary>
    /// Bands run from the outside in. Each line is one unit wider than the step, so neighbours
    /// overlap and no gap shows; with radius 812 and band 28 the last arc has radius 672.
    /// </summary>
    private static Drawing Rainbow(double x, double y, double radius, double band) =>
        Repeat(Bands.Length, i => Line(Arc(x, y, radius - i * band, radius - i * band, 180, 360), Bands[i], band + 1));

    /// <summary>
    /// Both hills reach 400 below the horizon and from x -40 to 1120, enough to fill either
    /// picture.
    /// </summary>
    private static Drawing Meadow(double horizon) => At(0, horizon,
        Fill(Smooth("-40,400! -40,0! 260,-40 700,6 1120,-50! 1120,400!"), Linear([(0, "#E8968F"), (.3, "#D9A070")]))
        + Fill(Smooth("-40,400! -40,70! 540,40 1120,80! 1120,400!"), Linear([(0, "#D3C66E"), (.75, "#8CA458")])));

    /// <summary>Around the middle of its ground line; <paramref name="roof"/> stands on its rim.</summary>
    private static Drawing Basin(Drawing? roof = null)
    {
        var stones = Repeat(3, row => Repeat(6, i =>
        {
            double x = -220 + i * 84 + row % 2 * 42;
            // Stones rise with the square of their middle's distance from the centre, to follow
            // the curved front: the first, with its middle at -182, is lifted by 29, one at -14 by
            // less than 1.
            double sag = 32 * Math.Pow((x + 38) / 190, 2);
            return Fill(RoundBox(x, -100 + row * 42 - sag, 76, 35, 12), Stones[(i + row * 2) % Stones.Length], .9);
        }));
        // Drawn from back to front: the wall comes last, so the glow, which reaches below the rim,
        // does not cover it. Without a roof, null goes into the sum.
        return GroundShadow(260, 40, 4) + Part(Ellipse(0, -150, 190, 46), "#D6C4E8")
            + Fill(Ellipse(0, -150, 156, 30), Vertical("#FFF6C8", "#FFD34E")) + Glow(0, -190, 230, opacity: .8) + roof
            + Part("M-190 -150A190 46 0 0 0 190 -150V-20A190 46 0 0 1 -190 -20Z", "#9C84C4", stones, edge: 4.5, shade: 14);
    }

    private static Drawing Roof()
    {
        // The outline runs along the top, then back from x 240 to -240. Even points are corners at
        // y -450 and odd ones smooth at -428, which makes six scallops.
        var awning = Smooth([(-150, -570, true), (150, -570, true), .. Points(13, i => (240 - i * 40, -450 + i % 2 * 22, i % 2 == 0))]);
        var stripes = Repeat(3, i => Fill($"M{i * 100 - 125} -580h50l{i * 60 - 45} 170h-80Z", Cream));
        return Plank(-176, -470, 30, 330, round: 8) + Plank(146, -470, 30, 330, round: 8) + Cord("M214 -392v46h40", Gold, 10, 4)
            + Plank(-196, -404, 410, 24, Brown, 10)
            + Piece(RoundBox(-36, -412, 72, 40, 10), Rope, Repeat(5, i => Line($"M{i * 12 - 24} -416v50", DeepGold, 3)))
            + Part(awning, Coral, stripes, edge: 4.5, shade: 9);
    }

    /// <summary>Hangs from the origin.</summary>
    private static Drawing Bucket() => Line("M0 0v36M-62 134L0 36L62 134", Rope, 6)
        + Motifs.Diamond().At(-32, 116, .62, -20) + Motifs.Crown().At(26, 108, .8, 14)
        + Part(Polygon("-68,132,6 68,132,6 52,214,10 -52,214,10"), Oak, Fill(RoundBox(-80, 146, 160, 12) | RoundBox(-80, 188, 160, 12), Gold));
}
