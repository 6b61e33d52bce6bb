/*
 * Builds a desert from three ridges that lie lower, and so nearer, one after another, with sugar
 * pyramids and cacti set behind their crests. The overrides supply the layers and the ornaments,
 * while Comb, Cubes and Cactus are shared between them. Their distance argument goes to Hazy,
 * which lets one shape serve the far scene and the close ornaments.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Combed dunes, sugar pyramids and cacti of cinnamon bark.</summary>
public sealed class CinnamonDesert() : Land(
    sky: "#5E3A7C #A85080 #EC7A5E #FFAE62 #FFE296", hills: "#F9B87A #E4935A #C0703F",
    ground: "#EDB066 #CE8646", lane: "#FFE0A6 #F2BE7C", accent: "#1FA097")
{
    private const string Bark = "#A85C38";

    private static readonly Ridge Horizon = new(570, 30, 2), Dunes = new(626, 24, 2, 2), Drift = new(676, 12, 3);

    protected override Drawing Light => Glints(12) + Sun(250, 410, 136);

    protected override Strip Far => new(510, Hill(Horizon, 0, Comb(Horizon)));

    /// <summary>
    /// Pyramids come before the dune in the sum, so the sand covers their feet.
    /// </summary>
    protected override Strip Middle => new(390, Dunes.Bearing(3, site => Cubes(site.Of(6, 4, 5), .4), 24) + Hill(Dunes, 1, Comb(Dunes)));

    protected override Strip Near =>
        new(470, Drift.Bearing(5, site => Cactus(.35).Scaled(site.Between(.7, 1.25))) + Hill(Drift, 2, Drift.Stitches()));

    protected override Drawing Road => Path(Scuffs + Along(50, site => Fill(Ellipse(0, site.Between(752, 868), 2), Bark, .3)));

    /// <summary>
    /// Eight pods in steps of 45 degrees make the full star, and the seed is placed before the turn
    /// so that it travels with its pod. The star repeats after 45 degrees, so a random turn within
    /// that range already gives all its poses.
    /// </summary>
    protected override Drawing Edge => Bank() + Along(10, site => Repeat(8, i =>
        (Fill(Drop(26, 13), "#7C402E") + Fill(Ellipse(0, -15, 2.6, 4.5), Lane[1])).Turned(i * 45))
            .At(0, site.Between(906, 940), site.Between(.7, 1.1), site.Luck * 45));

    protected override (string, Drawing)[] Ornaments =>
    [
        ("cactus", Cactus(.05)),
        ("ruin", Cubes(2, .1).At(-24, 0) + Cubes(1, .1).At(48, 2, 1, 14)),
        ("camel", Paper(Smooth("-44,0! -50,-52 -30,-86 -12,-66! 6,-86 26,-60! 32,-100 52,-112 72,-96 54,-86! 44,-44 36,0! 20,0! 16,-28! -24,-28! -28,0!"), "#E8B468",
            Fill(Ellipse(52, -101, 2.6), Bark) + Line("M-34 -48H26", Bark, 4, .5, (.1, 14)))),
        ("signpost", Signpost(Hazy(Accent, .35), "oasis", Cream)),
    ];

    /// <summary>
    /// Seams lie 16, 30, 44 and 58 below the crest and fade from .3 to .15. The fade reaches zero
    /// at a seventh seam, so more lines need a smaller step.
    /// </summary>
    private static Drawing Comb(Ridge ridge) => Repeat(4, i => ridge.Seam(16 + i * 14, Sunlit, 2.5, .3 - i * .05));

    /// <summary>
    /// Stacks a pyramid with one cube fewer per row, centred on x 0. Three rows put the lowest
    /// cubes at -37, 0 and 37 and the next at -18.5 and 18.5; dividing by 2.0 keeps that half step,
    /// which whole numbers would lose. The remainder varies the haze by 0, .07 or .14 so that
    /// neighbours stand apart.
    /// </summary>
    private Drawing Cubes(int rows, double distance) => Repeat(rows, row => Repeat(rows - row, i =>
        Paper(Block(36, 33, 5, (i - (rows - row - 1) / 2.0) * 37, -row * 33), Hazy(White, distance + (i + row) % 3 * .07))));

    /// <summary>
    /// Both arms are open bent lines, thickened and run to x 0 inside the trunk. Joining them with
    /// | before painting gives the plant one outline without seams.
    /// </summary>
    private Drawing Cactus(double distance) => Paper(
        Block(34, 150, 12) | Polygon("-46,-112 -46,-58 0,-58", 18, false).Thick(22) | Polygon("44,-130 44,-82 0,-82", 18, false).Thick(22),
        Hazy(Bark, distance), Line("M4 0V-136q-4 -10 -11 -2M-46 -70v-40M44 -92v-36", Plum, 3, .22))
            + Flower(Hazy(Accent, distance), Bark).At(0, -128, .8);
}
