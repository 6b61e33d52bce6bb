/*
 * Sets a kitchen into the layers of Land: a tiled wall with a window, shelves, bowls, cake stands
 * and a checked cloth for the lane. Mould and CakeStand are shared by strips and ornaments. Mould
 * takes its metal ready hazed, while Bowl and CakeStand haze some or all of their colours
 * themselves, so a caller must know which it is dealing with.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>The king's kitchen table, seen from the height of a pudding.</summary>
public sealed class MidnightKitchen() : Land(
    sky: "#2B2458 #4B3B82 #7F5A9C #C98AA0 #FFD2A6", hills: "#8C6C9C #6E5288 #503C70",
    ground: "#C98A62 #9C6048", lane: "#FFF0E0 #F3C6C0", accent: "#EE5242")
{
    private const string Copper = "#D98A62";

    protected override Drawing Light => Repeat(12, i => Line($"M{i * 90 + 45} -300V760M0 {i * 90 - 260}H1080", Sunlit, 2, .06))
        + Glow(290, 420, 460, Air[4], .5) + Casement(260, 340, Hills[0]).At(290, 560) + Fill(Dome(52, 54, 240, 528), "#FFFBE2", .9);

    /// <summary>
    /// Adding the level shifts the sizes: .7, .82, .94 on the upper shelf and .82, .94, .7 on the
    /// lower.
    /// </summary>
    protected override Strip Far => new(210, Tiled(2, _ => Repeat(2, level =>
        Shelf(330, Hills[0], 3, i => Mould(Hazy(Copper, .4)).Scaled(.7 + (i + level) % 3 * .12)).At(300 + level * 40, 330 + level * 130)))
            + Paper(Band(640, 770), Hills[1]));

    /// <summary>
    /// Four sites and four glazes give one bowl of each; the odd ones, pink and teal, hold the
    /// whisk.
    /// </summary>
    protected override Strip Middle =>
        new(390, Along(4, site => Bowl(Hazy(site.Of(Steel, Pink, Cream, Teal), .55), site.IsOdd).At(0, 700, site.Between(.9, 1.15))));

    protected override Strip Near => new(550, Along(4, site => CakeStand(.35, site.Of(Pink, Gold)).At(0, 704, site.Between(.85, 1.1))));

    /// <summary>
    /// Both sets of stripes are .14 strong, so where they cross they add up to about .26 and make
    /// the darker squares of the check. Paving clips what overshoots the lane.
    /// </summary>
    protected override Drawing Road => Paving(Tiled(16, _ => Fill(Block(45, 200, 0, 0, 930), Accent, .14))
        + Repeat(3, i => Fill(Band(748 + i * 56, 776 + i * 56), Accent, .14)));

    protected override Drawing Edge => Kerb(Ground[1]) + Lace(Lane[0], 896, Ground[1]);

    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => Paper(Dome(38, 14) | Block(16, 40), Copper) + Candle(isLit, 70).At(0, -38, 1.4)),
        ("mould", Mould(Copper)),
        ("spoon", Paper(Block(11, 120, 5) | Ellipse(0, -138, 22, 32), Hazy(Steel), Fill(Ellipse(2, -138, 13, 22), Hills[0], .35))
            .Turned(14)),
        ("pudding", CakeStand(.05, Gold).Scaled(.8)),
        ("salt", Paper(Polygon("-26,0 -18,-62 18,-62 26,0", 8), Hazy(Steel), Fill(Block(60, 34), White, .8))
            + Paper(Dome(20, 22, 0, -60), Copper, Dots(Iron, 3, 24, 8, 2).At(0, -68))),
    ];

    private static Drawing Mould(string metal) =>
        Repeat(3, tier => Paper(Block(92 - tier * 24, 30, 13, 0, -tier * 23), metal, Stripes(Sunlit, 18, 0, .2, 60)));

    /// <summary>
    /// The whisk or filling is painted first so that the bowl hides its lower part. The bowl is a
    /// dome turned upside down, hanging from -104 to -4, and joined with its foot into one shape.
    /// </summary>
    private Drawing Bowl(string glaze, bool hasWhisk) =>
        (hasWhisk ? (Repeat(3, i => Line(Drop(130, 20 + i * 22).At(0, -130, 1, 180), Hazy(Steel, .4), 3))
            + Paper(Block(16, 80, 7, 0, -126), Hazy(Copper))).At(10, -50, 1, 20) : Paper(Dome(84, 46, 0, -100), Hazy(Cream, .35)))
        + Paper(Dome(112, 100).Scaled(1, -1).At(0, -104) | Block(90, 14), glaze, Line("M-110 -80H110", Sunlit, 8, .35, (.1, 22)));

    /// <summary>
    /// The plate's top is at -56, where the pudding begins; move one and the other must follow.
    /// </summary>
    private Drawing CakeStand(double distance, string pudding) =>
        Paper(Dome(30, 12) | Block(12, 50) | Block(124, 10, 5, 0, -46), Hazy(Cream, distance))
        + Paper(Polygon("-44,-56 -32,-112 32,-112 44,-56", 10), Hazy(pudding, distance),
            Repeat(4, i => Fill(Ellipse(i * 20 - 30, -110, 13, 16 + i % 2 * 8), Hazy(Brown, distance))))
        + Paper(Ellipse(0, -119, 9), Hazy(Accent, distance));
}
