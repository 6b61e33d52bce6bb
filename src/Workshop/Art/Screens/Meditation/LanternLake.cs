/*
 * Paints the view as one picture and the lanterns, pad and flowers as pieces of their own. Sky
 * comes before Lake, because the water has to cover the lower part of the sun, and both are then
 * clipped to View. The dark and the lit lantern come from one method with one box, so one can take
 * the other's place without a jump. Back and front of the lotus share LotusBox for the same
 * reason.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>Meditation: the lake at dusk, drawn where it stands on the screen, its lanterns, lily pads and lotus flowers.</summary>
public sealed class LanternLake : IPainter
{
    private const string Atlas = "Meditation", Leaf = "#5DB85F";
    /// <summary>
    /// The water line. Sun, water, pads and floating lanterns are placed from it, but the hills,
    /// which end at 1100, and the glints on the water are fixed paths and have to be moved by hand.
    /// </summary>
    private const double Shore = 1096;

    /// <summary>
    /// Sky and lake are painted 12 units past its left, right and top edges, from 56 to 1024
    /// across, so the rounded clip finds colour up to its border.
    /// </summary>
    private static readonly Area View = new(68, 152, 944, 1536);
    private static readonly Area LotusBox = new(-210, -170, 420, 200);

    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "lake", (Sky() + Lake()).Clipped(RoundBox(View.X, View.Y, View.Width, View.Height, 30))) { Box = View },
        Lantern("lantern_dark", Vertical("#6C4CA8", "#3E2A78"), "#1E1248", "#9A7CD6", Nothing),
        Lantern("lantern_lit", Vertical("#FFE9A0", "#FFA94A"), "#8E4418", "#E8902C",
            Fill(Ellipse(136, 230, 130, 220), Radial("#FFFDE8", "#FFFDE800"))),
        new(Atlas, "lily_pad", LilyPad(0, 0, 84)) { Box = Area.Centred(220, 120) },
        new(Atlas, "lotus_back", LotusBack()) { Box = LotusBox },
        new(Atlas, "lotus_front", Petals("#FFB4D0", (96, 66, 112), (54, 34, 84), (0, 0, 74))) { Box = LotusBox, Density = 1.1 },
        Round("lake_arrow", 56, Line("M-8 -18l16 18l-16 18", White, 10), Atlas),
    ];

    private static Drawing Sky() =>
        Fill(RoundBox(56, 140, 968, Shore - 140), Vertical("#5A4396", "#8F5DA6", "#C0749E", "#F09A94", "#FFC894"))
        + Twinkles(new Area(56, 140, 968, 600), 26, .5)
        + Fill(Ellipse(540, Shore - 40, 270), "#FFF0C0", .14) + Fill(Ellipse(540, Shore - 40, 205), "#FFF0C0", .2)
        + Fill(Ellipse(540, Shore - 40, 146), "#FFF0C0", .95)
        + Each(["56,1100! 56,1006! 190,992 360,1100!", "700,1100! 900,1012 1024,1026! 1024,1100!"],
            hill => Scenery.Paper(Smooth(hill), "#C77E9E", fill: Vertical("#C77E9E", "#A870A4")))
        + Line("M56 206Q540 262 1024 206", "#3B1450", 6);

    private static Drawing Lake()
    {
        var floating = new HushLake().Ornament("paper_lantern");
        return Fill(RoundBox(56, Shore, 968, 620), Linear([(0, "#F7C4A0"), (.2, "#74C4BC"), (.55, "#2A8C98"), (1, "#245A80")]))
            + Line("M383 1115h314M143 1159h104M803 1143h124M253 1229h64M763 1249h84", "#FFF6D6", 7, .5)
            + floating.At(190, Shore + 130, 1.1) + floating.At(950, Shore + 70, .8)
            + LilyPad(856, Shore + 190, 86) + LilyPad(520, Shore + 176, 196) + LotusBack().At(530, Shore + 186, 1.15)
            + Fill(RoundBox(56, 1390, 968, 320), Linear([(0, "#1C2C5C00"), (.3, "#1C2C5C66"), (1, "#1C2C5C99")]));
    }

    private static Picture Lantern(string name, Ink paper, string outline, string rib, Drawing light)
    {
        var body = Smooth("52,26! 220,26! 266,110 272,250 266,390 220,474! 52,474! 6,390 0,250 6,110");
        // The middle of each curve is pulled by (i - 4) * 6: -24 for the top rib, 0 for the fifth
        // at 250 and 24 for the last at 430. The ribs thus bow away from the middle, which makes
        // the flat body look round.
        var ribs = Repeat(9, i => Line($"M-4 {70 + i * 45}Q136 {70 + i * 45 + (i - 4) * 6} 276 {70 + i * 45}", rib, 3, .3));
        // The light lies under the ribs, and the two caps come last to cover the flat ends of the
        // body at 26 and 474.
        var lantern = Line("M136 0v-52", "#3B1450", 6) + Slab(body, paper, outline, light + ribs, light: rib)
            + Part(RoundBox(56, 0, 160, 34, 10), "#C9792E") + Part(RoundBox(56, 466, 160, 30, 10), "#C9792E");
        return new(Atlas, name, lantern) { Box = new Area(-6, -56, 284, 560) };
    }

    private static Drawing LilyPad(double x, double y, double rx)
    {
        double ry = rx * .42;
        // The wedge reaches past the pad's right edge, to 1.3 times rx, so that it cuts the rim
        // open. For an rx of 84 it runs from about 25 to 109 right of the middle.
        var notch = Polygon([(x + rx * .3, y + 4), (x + rx * 1.3, y - ry * .4), (x + rx * 1.3, y + ry * .7)], 2);
        return Line(Ellipse(x, y + 8, rx + 20, ry + 12), White, 3, .3) + Part(Ellipse(x, y, rx, ry) - notch, Leaf);
    }

    private static Drawing LotusBack() => Petals(Pink, (104, 44, 140), (60, 20, 150));

    /// <summary>Pairs of petals, from the outer ones inward.</summary>
    private static Drawing Petals(string colour, params (double X, double Turn, double Length)[] pairs) => Each(pairs, pair =>
    {
        double length = pair.Length;
        var petal = Smooth([(0, 10), (-36, -length * .3), (-24, -length * .68), (0, -length, true), (24, -length * .68),
            (36, -length * .3)]);
        // A pair with X and Turn of 0 lays both petals on one spot and shows as a single petal, as
        // in the middle of lotus_front. The cast drops the fraction of the vein's length, so 74 *
        // .55 = 40.7 becomes 40.
        return BothSides(side => Part(petal, colour, Line($"M0 0V{-(int)(length * .55)}", "#E0608C", 3, .5))
            .At(side * pair.X * .8, -pair.X * .06, 1, side * pair.Turn));
    });
}
