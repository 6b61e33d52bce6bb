/*
 * Paints the academy screen's pictures into one atlas; Paint lists them and the private helpers
 * build the larger drawings. The outline in Jar ties the big pieces together: it shapes the
 * coloured inside, the opening in the room and the line of the glass, so these share one set of
 * screen coordinates. Custard, ticks and straws are tiles whose drawings must meet themselves at
 * the joint.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The academy: a jar in a mortarboard, the pudding that rises in it, its straws and its lessons.</summary>
public sealed class PuddingJar : IPainter
{
    /// <summary>
    /// Unbought is also a switch: Lesson compares its colour with it and then paints the dark face.
    /// </summary>
    private const string Atlas = "Academy", Caramel = "#A8502C", Common = "#5A6CE0", Unbought = "#7463AE";
    private const double StrawTile = 49;

    private static readonly Shape Jar =
        Polygon("200,330,10 880,330,10 880,392,20 1016,452,110 1016,1756,110 64,1756,110 64,452,110 200,392,20");

    /// <summary>
    /// The inside is thickened by 40 so that its colour runs on under the rim of the front picture.
    /// The tick tile is four steps of 49 high, so the last tick at 171 is followed by the next
    /// copy's first at 196 + 24 = 220.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "jar_inside", Fill(Jar.Thick(40) | Jar, Vertical("#43348A", "#7A5CB4", "#C583B4"))
            + Twinkles(new Area(100, 440, 880, 1200), 40, .35)) { Box = new Area(60, 380, 960, 1380), Density = .6 },

        // The page scrolls behind this picture, which is open where the jar is.
        new(Atlas, "jar_front", Room().Without(Jar) + Glass() + Cap()) { Box = Backdrop.Across(0, 1920) },
        Tile("jar_custard", 238, 392, Fill(RoundBox(0, 0, 238, 392), "#FFD566") + Repeat(5, i =>
            Fill(Ellipse(20 + Scenery.Scatter(i) * 198, 30 + i * 80, 6 + i % 3 * 4), "#FFF6D0", .6))),
        Plain("jar_caramel", 1000, 190, CaramelTop(), Atlas),
        Tile("jar_ticks", 90, 196, Repeat(4, i => Line($"M{(i == 0 ? 6 : 38)} {24 + i * 49}H100", White, 6, .45))),
        Straw("jar_straw", "#8878C0", "#6E5CAC", "#33256A"),
        Straw("jar_straw_common", "#FFFBEF", Common, OutlineOf(Common)),
        Straw("jar_straw_uncommon", "#FFFBEF", Coral, OutlineOf(Coral)),
        Lesson("lesson_common", Ellipse(0, 0, 78), 61, Common), Lesson("lesson_common_off", Ellipse(0, 0, 78), 61, Unbought),
        Lesson("lesson_uncommon", Fluted(0, 0, 96, 12), 68, Coral), Lesson("lesson_uncommon_off", Fluted(0, 0, 96, 12), 68, Unbought),
        Marker("lesson_stage", Vertical("#FFFBEF", "#FFE3B4"), "#6D341A", White),
        Marker("lesson_stage_off", Vertical("#40307C", "#33256A"), "#A99BE0", "#5A4A9A"),
        new(Atlas, "jar_teacup", Teacup()) { Box = new Area(-130, -66, 230, 100) },
        Round("jar_cherry", 150, Cord("M0 -6Q4 -50 36 -62", Green, 6)
            + Part(Ellipse(0, 22, 42), "#E0303A", Fill(Ellipse(-14, 6, 10), White, .7)), Atlas),
        Round("academy_cap", 108, Motifs.Mortarboard(), Atlas) with { Density = 4 },
    ];

    private static Picture Tile(string name, double width, double height, Drawing drawing) =>
        Plain(name, width, height, drawing, Atlas) with { Repeats = true };

    /// <summary>
    /// The jar's line comes last and is 30 wide, centred on the outline; cutting the jar out in
    /// Paint leaves its outer 15. Glass and Cap are added after the cut, so they may cross the
    /// opening.
    /// </summary>
    private static Drawing Room() => Fill(RoundBox(0, 0, 1080, 1920), Vertical(Plum0, "#33194A", "#40203F"))
        + Twinkles(new Area(0, 0, 1080, 420), 20, .4) + Glow(540, 1300, 760, "#FFB060", .45)
        + Plank(-20, 1716, 1120, 230, Walnut, 0) + Fill(Ellipse(540, 1752, 500, 34), Night, .35) + Line(Jar, "#2A1F5E", 30);

    private static Drawing Glass() => Line("M109 533v124M109 707v24M109 1233v374", White, 26, .32) + Line(Jar, "#D6E8FF", 14);

    /// <summary>
    /// The two boards are the same diamond 18 apart, the darker one below, which gives the
    /// mortarboard its thickness. The knot and tassel follow the cord to cover its end.
    /// </summary>
    private static Drawing Cap() =>
        Part(Smooth("180,220! 900,220! 906,372! 540,410 174,372!"), "#7A3FB0", edge: 5, shade: 13)
        + Part(Polygon("540,122,14 1004,214,10 540,304,14 76,214,10"), "#5A2C8E", edge: 5, rim: 0)
        + Part(Polygon("540,104,14 1004,196,10 540,286,14 76,196,10"), "#9456CC", edge: 5, rim: 4)
        + Cord("M540 192Q300 214 132 206V320", Gold, 9, 4) + Part(Ellipse(540, 190, 30, 16), Gold)
        + Part(Polygon("114,330,6 150,330,6 166,428,8 98,428,8"), Gold, Line("M120 360L114 430M132 360V430M144 360L150 430", DeepGold, 3))
        + Part(Ellipse(132, 322, 21), Gold);

    private static Drawing CaramelTop()
    {
        var wave = Points(11, i => (i * 100, i % 2 == 0 ? 13 : 29));
        // The drips run from right to left because the outline has just crossed the top from left
        // to right; the other direction would make it cross itself. Point 1 lies at x 954.5, and
        // 22.0 keeps the division from rounding.
        var drips = Points(23, i => (1000 - i * 1000 / 22.0, 72 + (i % 2 == 0 ? 0 : 26 + 26 * Scenery.Scatter(i))));
        return Fill(RoundBox(0, 50, 1000, 140), Vertical("#FFE596", "#FFE596", "#FFE59600"))
            + Part(Smooth([(-20, 20, true), .. wave, (1020, 20, true), .. drips]), Caramel, edge: 4, fill: Vertical("#D0763A", Caramel));
    }

    /// <summary>
    /// The stripes repeat at exactly the tile's height. At x 4 the second stripe starts at about
    /// 41.6 and is cut at 49, and the first stripe of the next copy carries on down to 16.6, which
    /// completes its 24. The fills overrun the tile above and below so that no end shows.
    /// </summary>
    private static Picture Straw(string name, string ground, string stripe, string outline) => Tile(name, 42, StrawTile,
        Fill(RoundBox(0, -4, 42, 60), outline) + (Fill(RoundBox(4, -4, 34, 60), ground)
            + Repeat(3, i => Fill("M-9 0l60 -34v24l-60 34Z", stripe).At(0, i * StrawTile))).Clipped(RoundBox(4, -4, 34, 60)));

    private static Picture Lesson(string name, Shape rim, double face, string colour) => Round(name, 220,
        DropShadow(rim, 9, .3) + Part(rim, colour, edge: 4.5) + Line(Ellipse(0, 0, face), OutlineOf(colour), 7)
        + Fill(Ellipse(0, 0, face), colour == Unbought ? Vertical("#3E2F7A", "#4C3B8A") : Vertical("#FFFBEF", "#FFE3B4")), Atlas);

    private static Picture Marker(string name, Ink fill, string outline, string light)
    {
        // The plate is 216 by 62, which leaves room in the 228 by 80 box for its outline and the
        // shadow 6 below.
        var plate = Polygon("-88,-31,10 88,-31,10 108,0 88,31,10 -88,31,10 -108,0");
        var marker = DropShadow(plate, 6, .3) + Slab(plate, fill, outline, edge: 3, light: light);
        return new(Atlas, name, marker) { Box = Area.Centred(228, 80) };
    }

    private static Drawing Teacup() => Cord("M-78 -34q-40 -2 -30 24q6 14 38 10", Pink, 11, 4)
        + Part(Smooth("-84,-50! 84,-50! 66,8 0,26 -66,8"), Pink, Anatomy.Spots("-48,-16,8 -10,-6,8 30,-20,8 56,-4,8", Cream))
        + Part(RoundBox(-90, -58, 180, 16, 8), Cream);
}
