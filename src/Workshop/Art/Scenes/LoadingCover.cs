/*
 * Paints the loading cover as separate pictures in one atlas: the sky, its scalloped hem, the
 * lantern and the hills. Sky, hem and hills are drawn in screen coordinates, while the lantern is
 * drawn around its own origin. The figures on the hills come from their own painters and are
 * tinted to flat shadows by Silhouette.
 */
using static Quorvan.Workshop.Backdrop;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>The cover between scenes: a sheet of night with a lantern, and a sheet of hills over which the friends walk.</summary>
public sealed class LoadingCover : IPainter
{
    private const string Atlas = "Loading", Dusk = "#8A529C", Shadow = "#341B50";
    private const double Hem = 1012;

    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "cover_sky", Sky) { Box = Across(0, 990), Density = .6 },
        new(Atlas, "cover_hem", Scallops) { Box = Across(980, 1072) },
        new(Atlas, "cover_lantern", Lantern) { Box = new(-128, -176, 256, 336) },
        new(Atlas, "cover_hills", Hills) { Box = Across(740, 1600) },
    ];

    /// <summary>
    /// The gradient ends in Dusk at 980 and a plain band of Dusk goes on to 1000. The boxes of sky
    /// and hem share the rows 980 to 990, and the hem is filled with Dusk too, so no seam shows.
    /// </summary>
    private static Drawing Sky => Group(
        Fill(Band(0, 980), Vertical("#3C2569", "#523284", Dusk)), Fill(Band(978, 1000), Dusk), Glow(540, 630, 380, "#FFD76A", .75),
        Ring(250, .5), Ring(345, .36), Ring(450, .24),
        Glints(44, 840));

    private static Drawing Scallops
    {
        get
        {
            // Twelve half ellipses, each 90 wide, lead back from x = 1080 to 0 and hang 38 below
            // Hem, to 1050. The shadow, 14 lower, ends at 1064, inside the box that ends at 1072.
            // The top and side edges lie outside the box, so their gold line is not seen.
            Shape hem = $"M-20 900H1100V{Hem}H1080{string.Concat(Enumerable.Repeat("a45 38 0 0 1 -90 0", 12))}H-20Z";
            return Fill(hem.At(0, 14), Night, .4) + Fill(hem, Dusk) + Line(hem, Gold, 6)
                + Repeat(12, i => Fill(Ellipse(45 + i * 90, Hem + 16, 7), Gold, .9));
        }
    }

    /// <summary>
    /// The handle comes first, so that the cap hides its ends at y = -92.
    /// </summary>
    private static Drawing Lantern => Group(
        Cord("M-66 -92C-66 -178 66 -178 66 -92", "#C9792E", 13, 6.5),
        Bold(Smooth("0,-96 96,-64 116,10 92,84 0,112 -92,84 -116,10 -96,-64"), "#FFD65C", Fill(Ellipse(0, 18, 74, 84), "#FFF6C8", .95)
            + Fill(Smooth("0,-62! 38,14 30,58 0,76 -30,58 -38,14"), "#FF9A3C")
            + Fill(Smooth("0,-10! 22,36 16,60 0,68 -16,60 -22,36"), "#FFFBE0")),
        Bold(Polygon("-84,-84,12 -60,-122,14 60,-122,14 84,-84,12"), "#E0923A"),
        Bold(RoundBox(-82, 92, 164, 36, 14), "#E0923A"), Bold(RoundBox(-30, 128, 60, 20, 9), Gold));

    /// <summary>
    /// From far to near. The figures stand near the crest of the middle ridge, and the last ridge
    /// and its flowers come in front. The lamplighter gets a lantern back untinted, since
    /// Silhouette took his away.
    /// </summary>
    private static Drawing Hills => Group(
        Ridge([(40, 980), (250, 932), (520, 974), (800, 922), (1040, 960)], "#A4629E", "#8F5696"),
        Planted([(126, 972, .7), (60, 986, .9), (800, 932, .7), (744, 942, .5), (1010, 964, .94)], i => Tree(i, Dusk, "#5F3A7E")),
        Ridge([(40, 1190), (300, 1150), (560, 1170), (820, 1142), (1040, 1172)], "#75478F", "#683F87"),
        (Silhouette(new Lamplighter()) + Anatomy.Lantern(-122, -100)).At(700, 1158, 1.1),
        Silhouette(new Ember()).At(440, 1166, .9),
        Silhouette(new Flan()).At(226, 1160, .84),
        Silhouette(new Professor()).At(76, 1188, .74),
        LampPost(isLit: true, Shadow).At(908, 1160, 1.3),
        Ridge([(60, 1390), (320, 1432), (600, 1382), (880, 1426), (1040, 1400)], "#532F73", "#492965"),
        Flowers((110, 1500, 1.9), (176, 1544, 1.4), (50, 1570, 1.5), (930, 1516, 2), (1000, 1566, 1.5)));

    private static Drawing Ridge((double, double)[] crest, string top, string bottom) =>
        Sheet(crest, Vertical(top, bottom), "#FFD98AE6", Alpha(Gold, .65), 5, foot: 1600);

    /// <summary>
    /// Dashes of 1 with round ends, 5 wide, come out as dots 18 apart.
    /// </summary>
    private static Drawing Ring(double radius, double opacity) => Line(Ellipse(540, 630, radius), Starlight, 5, opacity, (1, 17));

    private static Drawing Bold(Shape shape, string colour, Drawing? pattern = null) => Part(shape, colour, pattern, 7, 10, 6);

    /// <summary>Without the lantern, whose light would turn into a dark haze.</summary>
    private static Drawing Silhouette(FigurePainter painter)
    {
        // Single throws unless the painter has exactly one figure.
        var figure = painter.Figures().Single();
        figure.Parts.Remove("lantern");
        return figure.AtRest().Tinted(Shadow);
    }
}
