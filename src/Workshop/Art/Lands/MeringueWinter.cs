/*
 * Paints a snowy land by handing Land its strips, road, border and ornaments. Meringue and Frozen
 * are each drawn once and used twice, as scenery and as an ornament, with haze, fruit or scale to
 * tell them apart. Whether a hill comes before or after the things on it decides if it hides their
 * feet.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Baked peaks, frosted firs and fruit asleep in the ice.</summary>
public sealed class MeringueWinter() : Land(
    sky: "#3E4C94 #7280C4 #C79ACB #F7BCC0 #FFE8D8", hills: "#E9DDF2 #C9C6EA #A3ACDD",
    ground: "#F7F0FA #CFD6F2", lane: "#FFF8F0 #E6E0F4", accent: "#3C8FD0")
{
    private const string Toast = "#E0A878", Ice = "#B4D8F4";

    /// <summary>
    /// A ridge strays at most 1.1 times its swell, so these lines stay near 593 to 615, 620 to 660
    /// and 675 to 693 and do not cross, however the strips slide.
    /// </summary>
    private static readonly Ridge Foot = new(604, 10, 2), Slope = new(640, 18, 2, 1), Drift = new(684, 8, 3);

    protected override Drawing Light => Sun(220, 470, 84) + Glints(70, 560);

    /// <summary>
    /// The feet at 626 lie below the lowest point of the hill's line, so no Bearing is needed. The
    /// largest peak reaches 626 - 122 * 2.5 = 321, just under the strip's top of 300.
    /// </summary>
    protected override Strip Far => new(300, Along(6, site => Meringue(.35).At(0, 626, site.Of(2.5, 1.6, 2.1))) + Hill(Foot, 0));

    protected override Strip Middle => new(440, Slope.Bearing(13, site =>
        Fir(Hazy("#6F9CB8", .4), Hills[2], White).Scaled(site.Between(.5, .9))) + Hill(Slope, 1, Slope.Stitches(opacity: .9)));

    protected override Strip Near => new(590, Hill(Drift, 2)
        + Along(5, site => Frozen(site.Of(Coral, Orange, Violet)).At(0, 706, site.Between(.7, 1), site.Between(-8, 8)).Faded(.85)));

    protected override Drawing Road => Path(Tiled(20, site => Fill(Ellipse(0, site.Of(790, 812), 13, 5), Hills[2], .3)));

    /// <summary>
    /// The snow is painted last because it hides both the band's upper edge at 890 and the roots of
    /// the icicles, which hang from 898.
    /// </summary>
    protected override Drawing Edge => Fill(Band(890, 1010), Vertical(Hills[2], Air[1]))
        + Along(36, site => Paper(Peak(22, site.Between(26, 60), 2).Scaled(1, -1).At(0, 898), Ice))
        + Paper(new Ridge(876, 6, 5).Shape - new Ridge(904, 6, 9).Shape, White);

    protected override (string, Drawing)[] Ornaments =>
    [
        ("meringue", Meringue(0).Scaled(.8)),
        ("strawberry", Frozen(Coral)),
        ("sledge", Line("M-50 -2H44q18 0 18 -18M-30 -2v-18M24 -2v-22", Hazy(Brown), 5)
            + Paper(Ellipse(-24, -30, 40, 14) | Polygon("0,-30 84,-52", 0, false).Thick(9), Hazy(Accent, .4))),
        ("snowman", Paper(Ellipse(0, -32, 38, 34), White, fill: Vertical(White, Hills[1]))
            + Paper(Ellipse(0, -82, 27), White, fill: Vertical(White, Hills[0])) + Line("M-22 -60Q0 -50 22 -60l4 24", Hazy(Coral), 8)
            + Line("M-14 -86q4 4 8 0M6 -86q4 4 8 0", Iron, 2.6) + Fill(Polygon("0,-81 20,-76 0,-73", 1), Orange)
            + Paper(Peak(46, 56, 3, 0, -102), Toast, Stripes(Brown, 12, 40, .2, 120))),
    ];

    /// <summary>
    /// Fruit and leaves are mixed with the ice instead of the air, so they look sunk in the block
    /// at any distance.
    /// </summary>
    private static Drawing Frozen(string fruit) => Paper(Block(84, 84, 12), Ice,
        Paper(Smooth("0,-14 -24,-44 -14,-62 14,-62 24,-44"), Mix(fruit, Ice, .3), Dots(Sunlit, 5, 34, 30, 2).At(0, -26))
        + Fill(Star(0, -63, 14, 6, 6, round: 1), Mix(Green, Ice, .3)) + Line("M-30 -50l20 -22M-30 -34l8 -9", White, 4, .7));

    /// <summary>
    /// The two upper creases start and end on corners of the outline, such as -44,-46 and 46,-46,
    /// so they must move with it.
    /// </summary>
    private Drawing Meringue(double distance) => Paper(
        Smooth("-70,0! -66,-30 -44,-46! -38,-72 -14,-86! -6,-104 16,-122! 16,-100 24,-84! 44,-68 46,-46! 68,-28 70,0!"), White,
        Line("M-44 -46Q0 -26 46 -46M-14 -86Q4 -76 24 -84M-40 -12Q10 0 62 -20", Hazy(Toast, distance), 3, .55),
        Linear([(0, Hazy(Toast, distance)), (.4, Hazy(Cream, distance)), (1, Hazy(Hills[1], distance))]));
}
