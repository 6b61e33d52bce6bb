/*
 * Draws a quarry at dusk in which cogs, clocks and chests stick out of the rock. Cliff, Cog and
 * ClockFace are the building blocks, recoloured and rescaled from layer to layer: the same cliff
 * is a far mountain, a nearer one and a small boulder. Much is meant to look half buried, so paint
 * order and clipping decide how much of a thing shows. Each site's luck turns the clocks and cogs,
 * so that repeats differ.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Where the spare minutes are dug out of the rock.</summary>
public sealed class TickTockQuarry() : Land(
    sky: "#35203E #702846 #B8424A #E87654 #FFBE86", hills: "#DE9478 #B87268 #8A5668",
    ground: "#D1B07C #A5845F", lane: "#F3DDB4 #D9B483", accent: "#1FA097")
{
    private const string Brass = "#D9A04E", Timber = "#96644E";

    protected override Drawing Light => Glints(16) + Sun(330, 400, 62, halo: "#FF9A6A", foot: "#FF9A5C");

    protected override Strip Far => new(130, Clouds(3, 280)
        + Along(4, site => (Cliff(Hills[0]) + ClockFace(site.Luck * 360).At(10, -130, .9).Faded(.6)).At(0, 660, site.Of(1.15, .8, 1.3, .9)))
        + Fill(Band(620, 770), Hills[0]));

    /// <summary>
    /// The cogs come before the cliff, which covers part of them. The crane stands on the even
    /// sites only, and the hill is painted last over the feet.
    /// </summary>
    protected override Strip Middle => new(380, Along(3, site =>
        Cog(Hazy(Brass, .45), 78).At(70, site.Of(590, 620), 1, site.Luck * 40) + Cog(Hazy(Accent, .6), 44).At(178, site.Of(640, 600))
        + Cliff(Hills[1]).At(-60, 720, .75) + (site.IsOdd ? null : Crane.At(-90, 580))) + Hill(new Ridge(660, 8, 4), 1));

    /// <summary>
    /// At .26 the cliff is a boulder about 56 high.
    /// </summary>
    protected override Strip Near =>
        new(600, Along(6, site => (site.IsOdd ? Cliff(Hills[2]).Scaled(.26) : BuriedBox.Turned(site.Between(-18, 18))).At(0, 700)));

    /// <summary>
    /// The sleepers reach from 706 to 728 and carry both rails, which are painted after them; the
    /// farther rail is 3 thick and the nearer 4.
    /// </summary>
    protected override Drawing Road => Path(
        Along(40, site => Fill(Ellipse(0, site.Between(756, 866), site.Between(4, 11), 4), Wear, .7)),
        Tiled(30, _ => Fill(Polygon("-4,706 10,706 4,728 -10,728", 2), Timber, .7)) + Fill(Band(709, 712), Iron, .7)
            + Fill(Band(721, 725), Iron, .7));

    /// <summary>
    /// Sites are 180 apart and clocks stand at 0 and 4, thus 720 apart. That is half the strip, so
    /// the distance stays even where the strip repeats.
    /// </summary>
    protected override Drawing Edge => Bank() + Paper(Band(908, 932), Brass, fill: Vertical(Lit(Brass, .4), Shaded(Brass, .3)))
        + Tiled(8, site => Paper(Block(18, 38, 5, 0, 939), Shaded(Brass, .15))
            + (site.Index % 4 == 0 ? Line("M70 908v-14", Brass, 8) + ClockFace(50).At(70, 884, .36) : null));

    /// <summary>
    /// The cogwheel's middle is only 22 above the ground, so the clip cuts it at y = 0 and a mound
    /// of earth covers the cut. In the hourglass the heap of sand is wider than the glass and
    /// relies on the clip to fit it.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => Line("M0 0V-216H62M0 -170L44 -216", Timber, 9) + Line("M56 -216v26", Iron, 3) + Lantern(isLit).At(56, -150)),
        ("cogwheel", Cog(Hazy(Brass, .15), 56).At(0, -22).Clipped(Block(140, 100)) + Fill(Dome(66, 9, 0, 3), Ground[1])),
        ("cart", Repeat(3, i => ClockFace(i * 110).At(i * 30 - 30, -68 - i % 2 * 10, .38))
            + Paper(Polygon("-58,-64 58,-64 46,-14 -46,-14"), Hazy(Accent, .3), Line("M-60 -54H60", Sunlit, 3, .5, (1, 12)))
            + BothSides(side => Paper(Ellipse(side * 28, -12, 13), Iron))),
        ("hourglass", Paper("M-24 -86H24Q22 -58 4 -46Q22 -34 24 -6H-24Q-22 -34 -4 -46Q-22 -58 -24 -86Z", Sunlit,
            Fill(Peak(60, 26, 4, 0, -4) | Polygon("-16,-66 16,-66 0,-44"), Gold))
            + Paper(Block(64, 9), Timber) + Paper(Block(64, 9, 4, 0, -84), Timber)),
    ];

    private Drawing Crane => Line("M0 0V-150M-40 -136L130 -170M0 -90L70 -158M0 -150L-36 -136", Hazy(Timber), 7)
        + Line("M124 -168v64q-12 14 2 18q10 0 10 -8", Hazy(Iron), 3.5);

    /// <summary>
    /// The box reaches 16 below its foot, and the straps overshoot it so that the clip gives them
    /// clean ends.
    /// </summary>
    private Drawing BuriedBox => Paper(Block(62, 60, 12, 0, 16), Hazy(Timber), Line("M-22 -44V20M22 -44V20M-32 -24H32", Hazy(Gold), 5))
        + ClockFace(120).At(0, -22, .24);

    private static Drawing Cliff(string rock) => Paper(
        Polygon("-220,40 -200,-70 -130,-74 -120,-150 -60,-154 -50,-214 70,-210 84,-130 150,-126 164,-56 214,-52 230,40", 12),
        rock, Line("M-190 -40h90M-100 -100h50M70 -84h70M-30 -30h110M-30 -190h60", Shaded(rock, .2), 5, .4));

    /// <summary>
    /// Points lie 9 degrees apart, two on the outer radius and then two at .8 of it, so 40 points
    /// make ten teeth and close the circle. The hole is cut from the shape itself, so what lies
    /// behind shows through.
    /// </summary>
    private static Drawing Cog(string metal, double radius) => Paper(
        Polygon(Points(40, i => Polar(i % 4 < 2 ? radius : radius * .8, i * 9)), 3) - Ellipse(0, 0, radius * .2),
        metal, Line(Ellipse(0, 0, radius * .52), Shaded(metal, .2), radius * .1, .6));

    /// <summary>
    /// The turn applies to the hands alone, not to the dial or its dots. Both hands are one line,
    /// so the angle between them stays the same whatever the turn.
    /// </summary>
    private static Drawing ClockFace(double turn) => Fill(Ellipse(0, 0, 48), Brass) + Fill(Ellipse(0, 0, 40), Sunlit)
        + Repeat(12, i => Fill(Ellipse(0, -32, 2.4), Timber).Turned(i * 30)) + Line("M16 8L0 0V-26", Iron, 5).Turned(turn);
}
