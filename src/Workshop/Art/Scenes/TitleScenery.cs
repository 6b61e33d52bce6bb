/*
 * Paints the title's landscape and the loose pieces that belong to it, each as a picture with its
 * own box. Sky and land are drawn in screen coordinates, and the land is put together from far to
 * near: Hills, Meadow, lamp and stool, then Grass. Each crest below gives one sheet of land, and a
 * road is clipped to the hill of its crest. The other pictures are drawn around an origin of their
 * own and have to be placed by whoever shows them.
 */
using static Quorvan.Workshop.Backdrop;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>The evening of the title, from the sky to the plum grass under the buttons. What moves is a picture of its own.</summary>
public sealed class TitleScenery : IPainter
{
    private const string Atlas = "Title", Post = "#6A5AA8";
    /// <summary>
    /// The centre of the halos and rays in the sky. The sun's own picture is drawn around (0, 0),
    /// so it has to be placed at this point for them to surround it.
    /// </summary>
    private const double SunX = 236, SunY = 1010;

    /// <summary>
    /// The crests run from far to near, each from left to right, as Hill expects. Hill carries the
    /// first and last heights on to x = -60 and 1140, past both edges of the screen.
    /// </summary>
    private static readonly (double, double)[] Horizon = [(60, 1096), (260, 1052), (470, 1100), (700, 1082), (940, 1070), (1060, 1092)];
    /// <summary>
    /// Slope and Field are each used for a sheet and for the road on it, so a change moves both.
    /// </summary>
    private static readonly (double, double)[] Slope = [(40, 1180), (240, 1146), (480, 1190), (740, 1150), (1000, 1178)];
    private static readonly (double, double)[] Field = [(30, 1270), (230, 1246), (460, 1280), (720, 1240), (1040, 1262)];
    private static readonly (double, double)[] Lawn = [(80, 1452), (300, 1424), (560, 1436), (820, 1420), (1020, 1444)];
    private static readonly (double, double)[] Verge = [(60, 1652), (280, 1622), (540, 1640), (800, 1618), (1020, 1646)];

    /// <summary>
    /// The lamp stands at (812, 1520) in the land, whose box starts at 1000. The box of title_post
    /// starts 780 above the lamp's foot and is 264 high, which is 740 to 1004 on the screen, so the
    /// two overlap by 4. If the lamp moves up or down, that box must change too. Sky and land
    /// overlap as well, from 1000 to 1120, and the highest point given for the horizon is 1052.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "title_sky", Sky) { Box = Across(0, 1120), Density = .4 },
        new(Atlas, "title_sun", Fill(Ellipse(0, 0, 150), Vertical("#FFFBE2", "#FFDD8C"))) { Box = Area.Centred(304) },
        new(Atlas, "title_cloud", Cloud("#F0A0A0").Scaled(1.5)) { Box = new(-170, -150, 350, 154) },
        new(Atlas, "title_castle", PinkCastle) { Box = new(-120, -284, 240, 300) },
        new(Atlas, "title_land", Hills + Meadow + StreetLamp.At(812, 1520) + Stool.At(474, 1566, 1.2) + Grass) { Box = Across(1000, 1920) },
        new(Atlas, "title_post", StreetLamp) { Box = new(-152, -780, 184, 264) },
        new(Atlas, "title_lamp", Lamp) { Box = new(-72, -136, 144, 232) },
        new(Atlas, "title_flame", Flame) { Box = new(-24, -48, 48, 96) },
        new(Atlas, "title_moth", Moth) { Box = Area.Centred(40) },
        new(Atlas, "title_missing_star", MissingStar) { Box = Area.Centred(124) },
        new(Atlas, "title_ribbon", Ribbon) { Box = new(-284, -30, 568, 68) },
        new(Atlas, "title_groove", Groove) { Box = new(-4, -4, 808, 64) },

        // Its clear margins keep a slanting thread from showing steps.
        new("Common", "thread", Fill(RoundBox(-1, -20, 2, 40), White)) { Box = Area.Centred(6) },
        new("Common", "paper_star", Fill(Star(0, 0, 36, 18, round: 4), Vertical(White, "#F4E4D0"))) { Box = Area.Centred(76) },
    ];

    /// <summary>
    /// The halos lie on top of each other and add up: the widest alone covers 8 percent, while
    /// inside the smallest all four leave .92 * .89 * .84 * .78 = .54 of the sky, so they cover 46
    /// percent.
    /// </summary>
    private static Drawing Sky => Group(
        Fill(Band(0, 1300),
            Linear([(0, "#42307F"), (.24, "#7A4F9E"), (.48, "#C8749C"), (.68, "#F79C86"), (.86, "#FFD08C"), (1, "#FFE7AE")])),
        Halo(620, .08), Halo(450, .11), Halo(310, .16), Halo(226, .22),
        Ray(-148, -140), Ray(-124, -113), Ray(-96, -90), Ray(-80, -70), Ray(-60, -54), Ray(-44, -33), Ray(-22, -16));

    /// <summary>
    /// The order makes the road seem to run over the hills. Its first piece goes down to y = 1300,
    /// but the sheet of Field, drawn next, hides it from the crest near 1240. The second piece
    /// begins at that crest at about the same x, and Meadow later hides its lower end.
    /// </summary>
    private static Drawing Hills => Group(
        Sheet(Horizon, Vertical("#F7B49C", "#E8968F"), "#FFF0CC99", Alpha(Sunlit, .45), 3.4),
        Planted([(112, 1108, .42), (60, 1108, .5), (470, 1108, .5), (566, 1108, .42), (520, 1108, .56), (1048, 1108, .54)],
            i => Tree(i, "#D98C8C", "#A8627F")),
        Sheet(Slope, Vertical("#E8968F", "#C98083"), "#FFE9C499", Alpha(Sunlit, .3), 3.4),
        Planted([(190, 1214, .6), (270, 1208, .6), (350, 1224, .6), (900, 1196, .6), (980, 1236, .6)], _ => Sprig("#F6BBA6")),
        Road(Slope, "966,1140! 978,1180 930,1198 800,1218 720,1250 700,1300! 800,1300! 812,1262 880,1232 1000,1204 1020,1180 980,1140!"),
        Sheet(Field, Vertical("#DDB070", "#BFA45E"), "#FFEFC0B3", Alpha(Sunlit, .5), 3.6),
        Road(Field, "684,1210! 700,1286 800,1320 880,1360 860,1410 760,1470! 1000,1470! 1010,1380 930,1320 830,1284 800,1210!"),
        Planted([(20, 1330, 1.5), (110, 1318, 1.05), (972, 1314, 1), (1058, 1330, 1.5)],
            i => Tree(i, i % 3 == 0 ? "#E39A72" : "#CDBB6C", "#A86C6C")),
        Planted([(1000, 1196, .3), (744, 1236, .4), (916, 1316, .52)], _ => LampPost(isLit: false)));

    /// <summary>
    /// These tufts come after their sheet and are seen down to the foot, unlike those in Grass.
    /// </summary>
    private static Drawing Meadow => Sheet(Lawn, Vertical("#C9C766", "#3D5E4C"), "#FFF6B8E6", "#FFF8C88C", 4.4)
        + Planted([(60, 1472, 1.1), (330, 1472, .9), (640, 1472, .8), (1010, 1472, 1.2)], _ => Tuft("#A9B455"));

    /// <summary>
    /// The tufts come first and their feet lie a little below the crest of Verge, so the sheet
    /// hides them and the grass seems to grow from behind it. The sheet ends at 1960, beyond the
    /// screen's 1920.
    /// </summary>
    private static Drawing Grass => Group(
        Planted([(66, 1656, 2), (250, 1634, 1.3), (846, 1628, 1.5), (1036, 1656, 2.1)], _ => Tuft("#7A4F93")),
        Sheet(Verge, Vertical("#6E4589", Plum0), "#FFD98A", Alpha(Gold, .8), 4.6),
        Flowers((92, 1678, 1.5), (140, 1704, 1.1), (34, 1706, 1.2), (1050, 1694, 1.3), (1008, 1706, 1.2), (968, 1676, 1.6)));

    /// <summary>Around its foot. The part that rises above the land's picture is a picture of its own.</summary>
    private static Drawing StreetLamp => Group(
        GroundShadow(90, 14, 4),
        Fine(Polygon("-13,0,4 -9,-700,6 9,-700,6 13,0,4"), Post),
        Fine(Smooth("-44,6! -40,-16 -24,-30 -18,-58! 18,-58! 24,-30 40,-16 44,6!"), Post),
        Collar(-64, 44), Collar(-330, 34), Collar(-342, 26), Collar(-650, 34),
        Cord("M-4 -688C-10 -760 -128 -776 -128 -724", Post, 15, 4), Line("M-12 -700C-20 -756 -118 -766 -124 -728", "#A79BE0", 4, .8),
        Cord("M-6 -620C-60 -630 -76 -672 -44 -686C-22 -692 -18 -664 -36 -662", Post, 8, 3.6), Fine(Ellipse(0, -712, 19), Gold));

    /// <summary>Around the middle of its glass.</summary>
    private static Drawing Lamp => Group(
        Part(Polygon("-50,-56,6 50,-56,6 36,62,8 -36,62,8"), "#FFDF7A",
            Fill(Ellipse(0, 6, 46, 58), "#FFF6C8", .9) + Line("M-27 -60L-20 70M27 -60L20 70", "#D98A2C", 4, .55),
            edge: 2.8, outline: OutlineOf(Gold)),
        Fine(Polygon("0,-124 66,-54 -66,-54", 8), Coral), Fine(RoundBox(-60, -64, 120, 17, 8), Gold), Fine(Ellipse(0, -118, 11), Gold),
        Fine(Ellipse(0, 78, 9), Gold), Fine(RoundBox(-42, 56, 84, 16, 8), Gold));

    /// <summary>
    /// Centred on its middle, from -44 to 44, with the pale core set towards the lower end.
    /// </summary>
    private static Drawing Flame => Fill(Smooth("0,-44! 21,8 0,44 -21,8"), "#FF9A3C") + Fill(Smooth("0,-16! 12,16 0,38 -12,16"), "#FFFBE0");

    /// <summary>
    /// One leg is given and mirrored by a scale of -1. The shape is mirrored before Part adds shade
    /// and rim, so the light comes from the upper left on both legs. The seat is drawn last and
    /// covers their tops.
    /// </summary>
    private static Drawing Stool => Group(
        GroundShadow(96, 13, 2),
        BothSides(side => Fine(Polygon("42,-44 62,-44 71,2 49,2", 4).Scaled(side, 1), "#4C58B8")),
        Fine(RoundBox(-50, -30, 100, 12, 5), "#3F4AA0"),
        Fine(RoundBox(-82, -58, 164, 24, 10), Periwinkle, Repeat(9, i => Fill(Ellipse(i * 16 - 64, -46, 4), Sunlight, .9))));

    /// <summary>
    /// Shade and rim are 0 and thus left out on wings this small. The body comes last and hides
    /// where the wings meet.
    /// </summary>
    private static Drawing Moth => BothSides(side =>
            Detail(Smooth("1,0! 10,-14 17,-9 12,1 13,10 6,11").Scaled(side, 1), Cream, edge: 1.4, shade: 0, rim: 0))
        + Fill(Ellipse(0, 0, 2.6, 8), "#8E5A78");

    /// <summary>The place of the First Star is empty.</summary>
    private static Drawing MissingStar => Fill(StarOutline, Sunlit, .07) + Line(StarOutline, Sunlit, 4.5, .85, (10, 12));

    /// <summary>
    /// Shared by the faint fill and the dashed line, so that they match. Star rounds the points by
    /// 8 and the inner corners by .6 of that, 4.8.
    /// </summary>
    private static Shape StarOutline => Star(0, 0, 56, 27, round: 8);

    /// <summary>
    /// The tails come first, and the band, which ends at 235, hides the 30 by which they reach
    /// under it. The dark copy ends at y = 35 and the band at 28, which leaves 7 of shadow below.
    /// </summary>
    private static Drawing Ribbon => Group(
        BothSides(side => Fill(Polygon("205,-16 281,-16 261,10 281,36 205,36", 3).Scaled(side, 1), Vertical("#14726F", "#0F5558"))),
        Fill(RoundBox(-235, -19, 470, 54, 12), Night, .35), Fill(RoundBox(-235, -28, 470, 56, 12), Vertical("#37BDB0", "#1A8C88")),
        Line(RoundBox(-230, -23, 460, 46, 8), "#BFF3E4", 2.5, .7));

    /// <summary>
    /// Drawn from its upper left corner and not from its middle. A rounding of 26 is half the
    /// height, so the ends are half circles. Half of the gold line, 1.75, lies outside the box of
    /// 800 by 52, within the picture's margin of 4.
    /// </summary>
    private static Drawing Groove => Fill(RoundBox(0, 6, 800, 52, 26), Night, .5) + Fill(RoundBox(0, 0, 800, 52, 26), Plum0)
        + Line(RoundBox(0, 0, 800, 52, 26), Gold, 3.5);

    /// <summary>A part with the thinner outline of things that are shown large.</summary>
    private static Drawing Fine(Shape shape, string colour, Drawing? pattern = null) => Part(shape, colour, pattern, 2.8, 4.5, 2.5);

    /// <summary>
    /// y is the upper edge, and the width is centred on the post.
    /// </summary>
    private static Drawing Collar(double y, double width) => Fine(RoundBox(-width / 2, y, width, 13, 6), Gold);

    private static Drawing Halo(double radius, double opacity) => Fill(Ellipse(SunX, SunY, radius), "#FFE7A6", opacity);

    /// <summary>
    /// A wedge of a round glow, between two angles. Its corners lie 1300 away and the glow ends at
    /// 1000, so the straight far side is not seen on rays as narrow as these, at most 11 degrees.
    /// Clipping is done around (0, 0), and the result is then moved to the sun.
    /// </summary>
    private static Drawing Ray(double from, double to) =>
        Fill(Ellipse(0, 0, 1000), Radial([(0, "#FFF3C8"), (.55, "#FFF3C8BF"), (1, "#FFF3C800")]), .15)
            .Clipped(Polygon([(0, 0), Polar(1300, from), Polar(1300, to)], 0)).At(SunX, SunY);

    /// <summary>
    /// The pale copy, 4 to the left and 2 up, is drawn first and shows as a lit edge. The clip is
    /// the hill moved down by 5, the same step that Sheet uses for its bright edge, so the road
    /// leaves that edge uncovered. Keep the two numbers equal.
    /// </summary>
    private static Drawing Road((double, double)[] hill, string outline) =>
        (Fill(Smooth(outline).At(-4, -2), "#FFF3CC", .7) + Fill(Smooth(outline), Vertical("#FFDDA6", "#F8D49A")))
            .Clipped(Hill(hill).At(0, 5));
}
