/*
 * Grows a forest of waffle cones, from pale giants on the horizon to full pines beside the road.
 * Far, Middle and Near supply the layers of depth, and Pine is reused in two of them and as an
 * ornament, with its distance setting the haze. Waffle and Icing are patterns laid inside a Peak
 * and have no cone shape of their own.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A forest of upturned waffle cones.</summary>
public sealed class ConePines() : Land(
    sky: "#4E5C9C #8E7DB8 #E8A0A8 #FFC9A0 #FFF0C8", hills: "#F2C48E #D79C62 #A9744A",
    ground: "#BFD58A #8DB571", lane: "#FFE7BE #EBC48C", accent: "#EE5242")
{
    private const string Pistachio = "#A9C97C";

    private static readonly Ridge Foot = new(600, 10, 2), Slope = new(636, 20, 2, 1), Wood = new(680, 10, 3);

    protected override Drawing Light => Glints(18) + Sun(230, 400, 96);

    /// <summary>
    /// The hill closes the sum so that it covers the giants' feet at 630.
    /// </summary>
    protected override Strip Far => new(130, Clouds() + Along(6, site => Paper(Peak(380, 250, 16), Hazy(Air[3], .4),
        Waffle(Hills[1], 40, .2) + Icing(Sunlit, -190)).At(0, 630, site.Of(1, .7, .85))) + Hill(Foot, 0));

    /// <summary>
    /// Trees precede the slope, which hides their trunks' ends.
    /// </summary>
    protected override Strip Middle =>
        new(470, Slope.Bearing(15, site => Pine(.55).Scaled(site.Between(.42, .66))) + Hill(Slope, 1, Slope.Stitches()));

    /// <summary>
    /// Here the hill comes first, so bushes and pines stand in front of it. Odd sites get a bush
    /// and even ones a pine.
    /// </summary>
    protected override Strip Near => new(400, Hill(Wood, 2)
        + Along(7, site => (site.IsOdd ? Bush(Hazy(Pistachio)) : Pine(.25).Scaled(site.Between(1, 1.35))).At(0, 704)));

    protected override Drawing Road => Path(Tiled(24, _ => Line("M30 730L-40 880M-30 730L40 880", Wear, 3, .4)));

    /// <summary>
    /// A sprinkle looks the same after half a turn, so scaling the random turn by 180 is enough to
    /// point it any way.
    /// </summary>
    protected override Drawing Edge =>
        Bank(Along(70, site => Line("M-6 0H6", site.Of(Pink, Cream, Gold, Steel), 6).At(0, site.Between(894, 956), 1, site.Luck * 180)));

    /// <summary>
    /// The hive's tiers are 70, 65.5, 52 and 29.5 wide and overlap by 6, being 22 high in steps of
    /// 16. A fifth tier would come out at -2, so the width formula has to change before the count
    /// grows.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        ("pine", Pine(.05).Scaled(.8)),
        ("pistachios", Bush(Pistachio, Dots("#F2DDB0", 6, 96, 52, 8))),
        ("beehive", Fill(Block(10, 40), Hills[2]) + Repeat(4, i => Paper(Block(70 - i * i * 4.5, 22, 11, 0, -34 - i * 16), Hazy(Gold, .15)))
            + Fill(Arch(14, 16, 0, -38), Brown)),
        ("cherry", Line("M2 -44Q6 -80 32 -92", "#6F9450", 5)
            + Paper(Ellipse(0, -24, 28, 26), Hazy(Accent, .12), Fill(Ellipse(-10, -34, 6, 4), Sunlit))),
    ];

    /// <summary>
    /// Two sets of stripes at 38 degrees either way cross into the waffle grid.
    /// </summary>
    private static Drawing Waffle(string colour, double pitch, double opacity) =>
        BothSides(side => Stripes(colour, pitch, side * 38, opacity, 240));

    /// <summary>
    /// The given y is the level of the drips, not the top: the shape reaches 120 above it and 28
    /// below. It is 180 wide and overhangs the cone's tip, so it belongs inside a Peak as its
    /// decoration.
    /// </summary>
    private static Drawing Icing(string colour, double y) =>
        Fill(Smooth("-90,-120! -90,0! -44,4 -30,20 -16,4 0,12 14,28 28,6 90,0! 90,-120!").At(0, y), colour, .85);

    /// <summary>
    /// The trunk gets .2 more haze than the rest, so Pine(.55) fades it by .75. The rim is added
    /// last, from -36 to -20, to cover the cone's lower edge at -24.
    /// </summary>
    private Drawing Pine(double distance) => Fill(Block(16, 40), Hazy(Brown, distance + .2))
        + Paper(Peak(112, 196, 6, 0, -24), Hazy("#DC9A56", distance), Waffle(Hazy(Brown, distance), 24, .16)
            + Icing(Hazy(Pistachio, distance), -150))
        + Paper(Block(118, 16, 8, 0, -20), Hazy(Pistachio, distance));
}
