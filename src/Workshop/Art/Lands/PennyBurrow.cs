/*
 * Turns a burrow full of coins into the layers of Land. The light stands at the back, the far
 * strip is an earthen wall with two openings onto it, and shelves of jars and heaps of coins slide
 * in front. Heap and Jar also serve as ornaments, in stronger colours or at another size or
 * filling.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Where lost change ends up, sorted into jars.</summary>
public sealed class PennyBurrow() : Land(
    sky: "#3A2148 #5C3050 #8C4C4C #C67E46 #F7BC42", hills: "#A2643E #7C4838 #57303A",
    ground: "#C98F4A #9A6238", lane: "#F5CF84 #D99E50", accent: "#FFE08A")
{
    private const string Root = "#8E5A44";

    /// <summary>
    /// The five ellipses share one centre, so their opacities of .07 to .23 build up to about .56
    /// in the middle and fade outwards in steps.
    /// </summary>
    protected override Drawing Light => Repeat(5, ring =>
        Fill(Ellipse(640, 540, 620 - ring * 115, 520 - ring * 95), Air[4], .07 + ring * .04)) + Glow(640, 540, 260, Sunlit);

    /// <summary>
    /// The band runs from -340 to 800, past the picture's -300 and 760, which keeps its outer edges
    /// out of sight. Subtracting the ellipses leaves real holes for the sky.
    /// </summary>
    protected override Strip Far => new(-300, Paper(Band(-340, 800) - Ellipse(360, 620, 300, 430) - Ellipse(1080, 620, 290, 380), Hills[1],
        Along(30, site => Fill(Ellipse(0, site.Between(-200, 600), site.Between(10, 24), 9), Hills[0], .35)),
            Vertical(Air[0], Hills[2], Hills[1], Hills[0]))
        + Along(9, site => Line("M0 0Q-20 70 4 120T-4 230M-4 100q-30 20 -30 60M8 150q26 14 24 50", Root, 7, .8)
            .At(0, site.Between(20, 130), site.Between(.7, 1.1), flip: site.IsOdd)));

    /// <summary>
    /// The remainder mixes the fillings: 20, 48, 34 on the upper shelf and 34, 20, 48 on the lower.
    /// </summary>
    protected override Strip Middle => new(390, Tiled(3, _ => BothSides(side => Fill(Block(12, 280, 4, side * 110, 740), Root))
        + Repeat(2, level => Shelf(250, Hazy(Root), 3, i => Jar(20 + (i * 2 + level) % 3 * 14).Scaled(.85)).At(0, 500 + level * 104))));

    protected override Strip Near => new(580, Along(6, site => Heap(Hazy(Gold, .3)).At(0, 712, site.Between(.9, 1.6))));

    protected override Drawing Road => Path();

    /// <summary>
    /// Four holes look the same after a quarter turn, so the luck needs to turn a button by no more
    /// than 90 degrees.
    /// </summary>
    protected override Drawing Edge => Bank()
        + Along(12, site => (Paper(Ellipse(0, 0, 20), Hazy(site.Of(Teal, Coral, Cream, Gold), .35)) + Line(Ellipse(0, 0, 14), Plum, 2, .2)
        + Repeat(4, i => Fill(Ellipse(0, -6, 2.4), Plum, .6).Turned(i * 90)))
            .At(0, site.Between(906, 942), site.Between(.7, 1.1), site.Luck * 90));

    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => Line("M0 0Q-24 -90 -4 -170Q14 -216 44 -196M-12 -90q-22 -10 -26 -36", Hills[2], 10)
            + Lantern(isLit, Hills[2]).At(44, -154)),
        ("coins", Heap(Gold).Scaled(.8)),
        ("jar", Jar(44)),
        ("ladder", (Line("M-16 0V-120M16 0V-120", Hills[2], 6) + Repeat(5, i => Line($"M-16 {-16 - i * 22}h32", Hills[2], 5))).Turned(9)),
    ];

    /// <summary>
    /// Steps of .618 scatter the coins without visible rows. Their spread shrinks from 140 to 36
    /// while they climb from -4 to -56, which keeps them within the mound.
    /// </summary>
    private Drawing Heap(string gold) => Paper(Smooth("-84,4! -44,-36 0,-62 44,-36 84,4!"), gold,
        Repeat(14, i => Paper(Ellipse((i * .618 % 1 - .5) * (140 - i * 8), -4 - i * 4, 12, 6), Lit(gold, .3 + i % 2 * .2))))
            + Sparkle(22, -52, 9, Accent);

    /// <summary>
    /// The filling is a height in units, against 74 for the glass. The dots get the same height, so
    /// their centres stay within the contents.
    /// </summary>
    private Drawing Jar(double filled) => Paper(Block(62, 74, 16), Hazy(Steel, .55), Fill(Block(70, filled, 0), Hazy(Gold, .2))
        + Dots(Accent, 6, 54, filled, 6) + Line("M-20 -56v26", Sunlit, 4, .6)) + Paper(Block(46, 13, 4, 0, -72), Hazy(Coral, .4));
}
