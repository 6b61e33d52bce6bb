/*
 * Paints pieces that are meant to overlap on the screen. Foam supplies the froth of suds and
 * teacup by joining circles of scattered size into one shape, and Crockery gives stand, saucer and
 * cup the same finish. Back and front of the teacup have the same origin, so whatever is put
 * between them seems to sit in the cup.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>The mini-game's screens: the valance above, the washing-up below, the victory's cake stand, the defeat's teacup.</summary>
public sealed class Scullery : IPainter
{
    private const string Atlas = "MinigameScreens", China = "#8FD8D0", FoamEdge = "#8FB8E8";

    /// <summary>The suds are wider than the screen, because they sway.</summary>
    private const double SudsWidth = 1160;

    /// <summary>
    /// The steps are 15 dots on the way to 290,-222. As i ends at 14, the last lies near 271,-207,
    /// one step short of that point. Dividing by 15.0 keeps the fractions that whole numbers would
    /// lose.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "pantry_valance", Valance()) { Box = new Area(0, 0, 1080, 132) },
        new(Atlas, "pantry_label", Label()) { Box = new Area(-4, -4, 168, 104), Border = new Edges(46, 46, 46, 54) },
        new(Atlas, "pantry_steps", Repeat(15, i => Fill(Ellipse(i * 290 / 15.0, -i * 222 / 15.0, 4.5), Ivory, .8))),
        new(Atlas, "suds_far", Foam(0, 70, SudsWidth, 2, 34, 58, "#E9F4FF") + Fill(RoundBox(0, 80, SudsWidth, 100), "#DEEDFF"))
        {
            Box = new Area(0, 0, SudsWidth, 180),
        },
        new(Atlas, "suds_near", Fill(RoundBox(0, 50, SudsWidth, 80), Vertical("#7CC8F0", "#4E8FD8")) + Foam(0, 48, SudsWidth, 5, 18, 34))
        {
            Box = new Area(0, 0, SudsWidth, 122),
        },
        new(Atlas, "suds_bubble", Fill(Ellipse(0, 0, 42), White, .22) + Line(Ellipse(0, 0, 42), White, 4, .85)
            + Fill(Ellipse(-15, -17, 9, 6), White)),
        new(Atlas, "suds_cap", Foam(-25, 0, 60, 4, 16, 24)),
        new(Atlas, "sprinkle", Fill(RoundBox(-15, -5, 30, 10, 5), White)),
        new(Atlas, "cake_stand", CakeStand()) { Origin = (540, 1100) },
        new(Atlas, "teacup_back", Saucer() + Handle() + Crockery(Ellipse(540, 880, 300, 50), "#B9D8F0") + Foam(300, 850, 500, 8, 44, 66))
        {
            Origin = (540, 960),
        },
        new(Atlas, "teacup_front", Cup() + Foam(262, 904, 570, 11, 24, 42)) { Origin = (540, 960) },
    ];

    private static Drawing Valance()
    {
        // Runs 10 units past the screen on the left, right and top, so that the scalloped edge is
        // the one in view. The 11 scallops share a width of 1100.
        var cloth = Scallops(-10, -10, 1100, 88, 11);
        return DropShadow(cloth, 10, .25) + CheckedCloth(cloth, new Area(-10, -10, 1100, 140), Coral, 25);
    }

    /// <summary>Its seam is one line, since dots would be drawn out where the label is stretched.</summary>
    private static Drawing Label() => PaperSheet(RoundBox(0, 0, 160, 88, 37), Line(RoundBox(10, 10, 140, 68, 28), DeepGold, 2.5, .35));

    /// <summary>
    /// The value of least must be above 0, because the loop moves right by 1.15 times the radius
    /// and needs that step to end. With 18 and 34 and a Scatter of .5, the radius is 26 and the
    /// next circle lies 29.9 further on, near enough to overlap.
    /// </summary>
    private static Drawing Foam(double x, double y, double width, int seed, double least, double most, string top = White)
    {
        // Gives the union a shape to grow from, even for a width of 0, when the loop does not run.
        Shape foam = Ellipse(x, y, least);
        for (double left = x; left < x + width;)
        {
            double radius = least + (most - least) * Scatter(seed + left);
            foam |= Ellipse(left, y - 8 + 20 * Scatter(seed - left), radius);
            left += radius * 1.15;
        }

        // The fill covers the inner half of the line, so about 3.5 of its 7 units show, and they
        // follow the joined shape instead of each circle.
        return Line(foam, FoamEdge, 7) + Fill(foam, Vertical(top, "#D9ECFF"));
    }

    private static Drawing Crockery(Shape shape, string colour, Drawing? pattern = null) =>
        Part(shape, colour, pattern, 5, 10, 4, shadeOpacity: .22);

    /// <summary>
    /// Built from the foot upward. The 40 lobes of the paper stand 9 degrees apart, which closes
    /// the circle of 360, and the disc painted after them covers their inner parts.
    /// </summary>
    private static Drawing CakeStand() =>
        Crockery(Smooth("490,1140! 590,1140! 574,1230 690,1314! 540,1336 390,1314! 506,1230"), China)
        + Crockery(Ellipse(540, 1122, 450, 66), China)
        + Repeat(40, i => Fill(Ellipse(540 + 408 * Cos(i * 9), 1106 + 50 * Sin(i * 9), 31, 17), PaperTop))
        + Fill(Ellipse(540, 1104, 410, 52), PaperTop) + Stitches(Ellipse(540, 1106, 396, 47), width: 5);

    private static Drawing Saucer() => Crockery(Ellipse(540, 1210, 390, 56), China, Fill(Ellipse(540, 1200, 250, 30), "#4FA8A8", .5));

    /// <summary>
    /// Both ends, 790,930 and 740,1110, lie where the cup's wall is painted over them in the front
    /// picture.
    /// </summary>
    private static Drawing Handle() => Cord("M790 930C960 880 960 1110 740 1110", Cream, 42, 5);

    /// <summary>
    /// The upper edge starts and ends at the sides of the inner rim, 240 and 840, and dips to 925,
    /// close to the rim's lowest point of 930. Change both together, or a gap opens between back
    /// and front.
    /// </summary>
    private static Drawing Cup() => Crockery("M240 880Q540 970 840 880C840 1090 740 1200 620 1206H460C340 1200 240 1090 240 880Z", Cream,
        Fill("M200 960Q540 1070 880 960v56Q540 1130 200 1016Z", Teal) + Line("M200 988Q540 1100 880 988", PaperTop, 9, 1, (1, 28)));
}
