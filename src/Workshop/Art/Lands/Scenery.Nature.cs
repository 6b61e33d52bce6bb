/*
 * Draws the sky and plants that the lands share, from colours and sizes alone and without keeping
 * any state. Plants grow upwards from their origin into negative y, so a caller can scale, turn
 * and place them by the foot. Sun, Glints and Water instead work in the land's own measures and
 * are not moved afterwards. Haze is the caller's business: colours are used as they come, or
 * lightened a little.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// Sky and plants that several lands share, each around its foot.
public static partial class Scenery
{
    /// <summary>The sun that has been waiting on the horizon all evening.</summary>
    public static Drawing Sun(double x = 236, double y = 432, double radius = 108, string halo = "#FFE7A6", string foot = "#FFDD8C") =>
        Each([(3.05, .10), (2.27, .14), (1.57, .22)], ring => Fill(Ellipse(x, y, radius * ring.Item1), halo, ring.Item2))
        + Each([8, 24, 38, 58, 76, 100, 122], angle => Fill(Polygon("0,0 1200,0 1190,150", 0).At(x, y, 1, angle), "#FFF3C8", .11))
        + Fill(Ellipse(x, y, radius), Vertical("#FFFBE2", foot));

    /// <summary>
    /// The var pattern matches every number and merely names the height, which is used twice; the
    /// null is never reached. Glints fade from .6 at the top to .15 at the lowest, and lie within
    /// the first 1080 units across.
    /// </summary>
    public static Drawing Glints(int count = 30, double lowest = 300) => Repeat(count, i => Scatter(i + .5) is var height
        ? Sparkle(Scatter(i * 1.7) * 1080, double.Lerp(-280, lowest, height), 4 + i % 3 * 2, "#FFEFC4", .6 - .45 * height)
        : null);

    /// <summary>Open water from the horizon down, with the sun's path on it.</summary>
    public static Drawing Water(double horizon, string far, string near, double sunX) =>
        Fill(Band(horizon, 770), Linear([(0, far), (.55, near)]))
        + Repeat(8, i => Fill(Block(210 - i * 20 + i % 2 * 36, 8, 4, sunX + i % 3 * 8 - 8,
            horizon + 22 + i * 17), "#FFF3C8", .8 - i * .08));

    public static Drawing Cloud(string colour) =>
        Paper(Smooth("-100,0! -104,-22 -80,-36! -70,-66 -34,-70 -16,-52! 6,-92 58,-80 62,-46! 84,-56 108,-32 98,0!"), colour);

    /// <summary>
    /// The branches are painted over the crown and fork from -50, its lower edge (-104 + 54), so
    /// they must move with it.
    /// </summary>
    public static Drawing RoundTree(string colour, string wood) =>
        Fill(Peak(16, 150), wood) + Paper(Ellipse(0, -104, 50, 54), colour) + Line("M0 -50V-118M0 -78L20 -98M0 -90L-18 -108", wood, 4, .6);

    /// <summary>
    /// The crown spans -190 to -44 and hides the trunk's tip at -150; the lines drawn afterwards
    /// bring the wood back on top.
    /// </summary>
    public static Drawing Poplar(string colour, string wood) =>
        Fill(Peak(16, 150), wood) + Paper(Smooth("0,-190! 40,-96 0,-44 -40,-96"), colour)
        + Line("M0 -50V-140M0 -80L14 -96M0 -96L-14 -112", wood, 4, .6);

    /// <summary>
    /// Tiers stand at -40, -81 and -122 with scales 1, .81 and .62, each lighter and painted over
    /// the one below. Without snow the tiers get no pattern.
    /// </summary>
    public static Drawing Fir(string colour, string wood, string? snow = null) => Fill(Block(13, 60), wood) + Repeat(3, tier => Paper(
        Smooth("-56,0! -28,-34 0,-66! 28,-34 56,0! 28,9 0,0! -28,9"),
        Lit(colour, .08 * tier),
        snow is null ? null : Fill(Smooth("-50,-24! -20,-20 0,-32 20,-20 50,-24! 0,-90!"), snow)).At(0, -40 - 41 * tier, 1 - .19 * tier));

    /// <summary>The three kinds of tree in turn.</summary>
    public static Drawing Tree(int kind, string leaves, string wood) =>
        (kind % 3) switch { 0 => RoundTree(leaves, wood), 1 => Poplar(leaves, wood), _ => Fir(leaves, wood) };

    public static Drawing Bush(string colour, Drawing? pattern = null) =>
        Paper(Smooth("-62,2! -64,-24 -40,-40! -24,-66 10,-68 26,-48! 54,-44 66,-20 60,2!"), colour, pattern);

    public static Drawing Tuft(string colour) =>
        Fill(Smooth("-16,2! -22,-14 -26,-20! -10,-14 -6,-8! -6,-22 0,-32! 6,-20 5,-8! 12,-16 24,-20! 18,-8 15,2!"), colour);

    /// <summary>
    /// Each petal ends at its own origin (-7.5 + 7.5 = 0), so turning it by 72 degrees swings it
    /// around the flower's middle before it is moved up to -30. The heart comes last to cover the
    /// joint.
    /// </summary>
    public static Drawing Flower(string petal, string stalk = "#5E7F46") =>
        Line("M0 0Q3 -14 0 -26", stalk, 4) + Fill(Smooth("0,-6! 10,-16 20,-14! 14,-4"), stalk)
        + Repeat(5, i => Fill(Ellipse(0, -7.5, 5.5, 7.5), petal).At(0, -30, 1, i * 72)) + Fill(Ellipse(0, -30, 5), PaleGold);

    /// <summary>A twig with paired leaves: folk pattern on a hill, or fern and wheat when it stands.</summary>
    public static Drawing Sprig(string colour, int pairs = 2) =>
        Line($"M0 6V{-20 * pairs - 12}", colour, 3.4) + Fill(Drop(26, 14, 0, -20 * pairs - 6), colour)
        + Repeat(pairs, i => BothSides(side => Fill(Drop(30, 14).At(0, -6 - 20 * i, 1, side * 48), colour)));

    /// <summary>Long leaves out of one root.</summary>
    public static Drawing Blades(string colour, double height, int count = 5) =>
        Repeat(count, i => Fill(Drop(height * (1 - .13 * Math.Abs(i - count / 2)), height / 7).At(0, 4, 1, (i - count / 2) * 15),
            Lit(colour, i % 2 * .14)));

    /// <summary>
    /// Dots are evenly spaced across and scattered upwards from 0 by steps of .618. Four in a width
    /// of 100 stand at -37.5, -12.5, 12.5 and 37.5, at .3, .918, .536 and .154 of the height. Radii
    /// cycle through 1, .82 and .64, and a count of zero draws nothing.
    /// </summary>
    public static Drawing Dots(string colour, int count, double width, double height, double radius, double opacity = 1) =>
        Repeat(count, i => Fill(Ellipse(((i + .5) / count - .5) * width, -((i * .618 + .3) % 1) * height, radius * (1 - i % 3 * .18)),
            colour, opacity));
}
