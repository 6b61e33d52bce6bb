/*
 * Composes a golden land where hills wear blankets and windmills have sleepy faces. Three ridges
 * carry the scene: things are set on Mills and Wheat with Bearing, and the hill of each ridge
 * covers whatever lies behind it. Sleeper, Windmill and Kite draw the large figures around their
 * own origin, and the strips place, scale and turn them.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Hills that lie like sleepers under a blanket of wheat, and mills that cannot stop yawning.</summary>
public sealed class YawningHills() : Land(
    sky: "#9A4A48 #DB8140 #F6B448 #FFD970 #FFF2B8", hills: "#F9D482 #EDB45A #D69644",
    ground: "#E3C866 #B9A24C", lane: "#FFE9B4 #F2C684", accent: "#FFF0D6")
{
    private const string Wood = "#A86A52";

    /// <summary>
    /// Mills and Wheat both place things and paint the ground beneath them, so a change to either
    /// moves its hill and its load together.
    /// </summary>
    private static readonly Ridge Sleepers = new(600, 10, 2), Mills = new(622, 26, 2, 2), Wheat = new(676, 10, 3);

    protected override Drawing Light => Sun(400, 520, 190, foot: "#FFE9A0");

    protected override Strip Far => new(170,
        Along(5, site => Line("M-150 0Q-60 -16 40 0T130 -22Q124 -46 100 -34M-100 26Q-20 14 60 26", Sunlit, 5, .3)
            .At(0, site.Between(240, 400)))
        + Tiled(2, site => Sleeper.At(0, 586, site.Of(1, .8))) + Hill(Sleepers, 0));

    /// <summary>
    /// Four equal sails look the same after a quarter turn, so luck times 90 covers the different
    /// positions. The hill follows the mills and hides their bases.
    /// </summary>
    protected override Strip Middle => new(290, Mills.Bearing(3, site => Windmill(site.Luck * 90).Scaled(site.Of(1, .7, .85)), 14)
        + Hill(Mills, 1, Mills.Stitches() + Mills.Bearing(16, _ => Sprig(Hills[0]).Scaled(.45), 62)));

    /// <summary>
    /// The kites come first, so the hill and the wheat cover the lower ends of their strings.
    /// </summary>
    protected override Strip Near => new(340, Along(2, site => Kite(site.Of(Coral, Teal)).At(0, 690, site.Of(1, .8))) + Hill(Wheat, 2)
        + Wheat.Bearing(60, site =>
            Sprig(site.Of("#F0C66C", "#E6B45E", "#F7D684"), 3).At(0, 0, site.Between(.55, .8), site.Between(4, 16)), 30));

    protected override Drawing Road => Path();

    protected override Drawing Edge => Bank() + Along(18, site => Blades(site.Of(Dusky, "#A8964A"), site.Between(50, 84)).At(0, 956, 1, 10))
        + Along(6, site => Flower(Coral, Dusky).At(0, site.Between(924, 948)));

    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => LampPost(isLit, "#8A5560")),
        ("haystack", Line("M2 -90V-122", Wood, 5) + Paper(Smooth("-62,2! -52,-56 0,-100 52,-56 62,2!"), "#EDBE62",
            Stripes(Wood, 18, 12, .12, 90) + Line("M-56 -46Q0 -30 56 -46", Wood, 4, .6))),
        ("fence", Fence(Hazy(Accent, .25))),
        ("weathercock", Line("M0 0V-132M-24 -106H24", Iron, 5) + Fill(Polygon("20,-114 34,-106 20,-98", 1), Iron)
            + Fill(Ellipse(19, -176, 6), Coral)
            + Paper(Smooth("0,-128 -24,-142 -32,-174! -12,-156 6,-154! 12,-172 26,-168! 36,-162! 26,-158! 22,-138"), "#C9743E")),
    ];

    /// <summary>
    /// The blanket starts at -150 and overlaps the head, which ends at -106. Its far end is 320
    /// from the origin. Keep it under the 340 that a strip allows for its widest thing, or it may
    /// be cut off where the strip repeats.
    /// </summary>
    private Drawing Sleeper => Paper(Ellipse(-190, -40, 84, 88), Hazy(Pink, .7),
        Line("M-232 -70q14 14 28 0M-184 -70q14 14 28 0", Hills[2], 4, .6) + Fill(Ellipse(-194, -38, 9, 12), Hills[2], .5))
        + Paper(Smooth("-150,40! -110,-80 -10,-124 90,-86 190,-92 320,40!"), Hazy(Coral, .72),
            Line(Smooth("-120,10 -90,-66 -10,-104 90,-66 186,-72 280,10", false), Sunlit, 3.4, .55, (1, 15)));

    /// <summary>
    /// Each sail's cloth lies on one side of its spar, from x = 0 to 28. Turning the same piece by
    /// quarters therefore makes the four follow each other around the hub at y = -146.
    /// </summary>
    private Drawing Windmill(double turn) =>
        Paper(Polygon("-48,20 -28,-140 28,-140 48,20"), Hazy(Accent, .4), Fill(Ellipse(0, -34, 15, 22), Wood, .7)
            + Line("M-22 -76q7 7 14 0M8 -76q7 7 14 0", Wood, 3, .7))
        + Paper(Dome(36, 38, 0, -136), Hazy(Coral, .45))
        + Repeat(4, i => (Fill(Block(28, 78, 3, 14, -24), Sunlit, .7) + Line("M0 0V-104M0 -44h28M0 -64h28M0 -84h28", Hazy(Wood), 3))
            .At(0, -146, 1, turn + i * 90));

    /// <summary>
    /// The string ends beneath the kite, which is painted over it. The tail belongs to the kite's
    /// group and tilts with it.
    /// </summary>
    private Drawing Kite(string colour) => Line("M0 0Q70 -90 90 -270", Sunlit, 2, .6)
        + (Paper(Polygon("0,-40 28,-8 0,44 -28,-8", 3), Hazy(colour, .35), Fill("M0 -40V44L-28 -8H28Z", Sunlit, .5))
            + Line("M0 44q-20 20 -4 36t-12 34", Hazy(colour), 3)).At(92, -286, 1, 24);
}
