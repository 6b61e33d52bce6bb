/*
 * Builds a night street in layers: a crescent moon, a row of distant houses, leaning house fronts,
 * stalls and washing, then paving and flower boxes. Front dresses the shared House with a door and
 * two closed shutters that leak light. Feet of houses are hidden by a band painted after them, so
 * those bands have to stay last in their strips.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A crooked street where every shutter is closed, and somebody is awake behind each.</summary>
public sealed class ShutterStreet() : Land(
    sky: "#151A44 #232E6A #3A4890 #6E68AC #D8A098", hills: "#6A68A8 #52508E #3F3A70",
    ground: "#C9A08E #9D7782", lane: "#F0D0AE #D3A68F", accent: "#FFD766")
{
    private const string Wood = "#A06C5C";

    /// <summary>
    /// A second ellipse, moved right and up, is cut from the first and leaves a crescent open to
    /// the upper right, about 35 across at its thickest.
    /// </summary>
    protected override Drawing Light =>
        Glints(60, 420) + Glow(300, 640, 420) + Fill(Ellipse(250, 300, 54) - Ellipse(274, 284, 48), "#FFF3C8");

    protected override Strip Far => new(110, Clouds(3, 270)
        + Along(15, site => House(site.Between(80, 110), site.Between(110, 200), Hazy(Air[3], .45), Hills[0]).At(0, 640))
        + Fill(Band(630, 770), Hills[0]));

    /// <summary>
    /// Seven sites lie about 206 apart and a roof is about 215 wide, so neighbours just overlap.
    /// The null at index 1 leaves a gap in the row.
    /// </summary>
    protected override Strip Middle => new(280, Tiled(7, site => site.Index == 1 ? null : Front(site)) + Fill(Band(690, 770), Hills[1]));

    protected override Strip Near => new(520, Along(4, site => (site.IsOdd ? Washing : Stall(site.Index == 0 ? Coral : Teal)).At(0, 706)));

    protected override Drawing Road => Paving(Courses(24, 28, 11, .6), Tiled(12, _ => Line("M0 698l-6 32", Dusky, 2.5, .4)));

    /// <summary>
    /// The flowers are rooted at 930, below the box's top at 920, and the box is painted over them
    /// so that they seem to grow out of it.
    /// </summary>
    protected override Drawing Edge => Kerb(Ground[1], Tiled(10, _ => Line("M0 880v120", Dusky, 3, .6))) + Along(4, _ =>
        Repeat(5, i => Flower(i % 2 == 0 ? "#FF8E8E" : Cream).At(i * 24 - 48, 930, .9)) + Paper(Block(140, 40, 6, 0, 960), Wood));

    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => LampPost(isLit, "#5A3C66")),
        ("barrel", Paper(Smooth("-28,0! -36,-38 -28,-76! 28,-76! 36,-38 28,0!"), Wood, Stripes(Iron, 18, 0, .12, 40)
            + Line("M-40 -18H40M-40 -58H40", Iron, 6))),
        ("shop_sign", Line("M0 0V-170H58M20 -170v14M48 -170v14", Iron, 6) + Paper(Ellipse(34, -132, 28), Hazy(Cream))
            + Fill(Polygon("20,-122 24,-144 44,-144 48,-122"), Gold) + Fill(Block(22, 8, 4, 34, -138), Brown)),
    ];

    /// <summary>
    /// The line's width of 260 matches the poles at -130 and 130. The count of 5 must not exceed
    /// the number of colours, which are picked by index without wrapping.
    /// </summary>
    private Drawing Washing => Line("M-130 0V-130M130 0V-130", Hazy(Wood), 6) + Garland(260, 22, Sunlit, 5, i =>
        Paper(Polygon("-9,0 9,0 9,26 24,32 20,44 -9,40"), Hazy(new[] { Teal, Cream, Coral, Accent, Periwinkle }[i], .35),
            Stripes(Sunlit, 14, 90, .4, 50))).At(0, -126);

    private Drawing Front(Site site)
    {
        string wall = Mix(Hills[1], site.Of(Air[4], Air[3], Hills[0]), .5), shutter = Mix(site.Of(Teal, Periwinkle), Hills[1], .55);
        // The shutters are measured from the wall's top and the door from the ground. At the
        // lowest height, 190, the shutters end at -114 and the door begins at -66; below 142 they
        // would meet.
        double height = site.Of(250, 190, 280, 215);
        // The pattern is in the house's own coordinates, where y = -height is the wall's top: a
        // shutter spans 24 to 76 below it, with a strip of lamplight down its middle. The lean
        // turns the whole house around its foot.
        return House(176, height, wall, Mix(Hills[2], Hills[1], site.Luck * .6),
            Line($"M-90 {92 - height}H90", Hills[2], 5, .35) + Fill(Arch(44, 76, site.Of(-36, 36), 10), Hills[2], .6)
            + BothSides(side => Glow(side * 42, 50 - height, 44, opacity: .45) + Fill(Arch(40, 52, side * 42, 76 - height), shutter)
                + Line($"M{side * 42} {26 - height}v48", Lamplight, 2.5)
                + Line($"M{side * 42 - 14} {50 - height}h28m-28 12h28", Hills[2], 2, .4)))
            .At(0, 700, 1, site.Between(-2.5, 2.5));
    }

    /// <summary>
    /// Fruit is painted before the counter, which hides its lowest 10 units, and the awning comes
    /// last to cover the tops of the poles.
    /// </summary>
    private Drawing Stall(string cloth) => Line("M-66 0V-110M66 0V-110", Hazy(Wood), 6)
        + Repeat(5, i => Paper(Ellipse(i * 24 - 48, -48, 12), Hazy(i % 2 == 0 ? Orange : Green, .4))) + Paper(Block(150, 46), Hazy(Wood))
        + Paper(Polygon("-86,-100 -64,-146 64,-146 86,-100", 8), Hazy(Cream), Stripes(Hazy(cloth, .4), 40, reach: 110));
}
