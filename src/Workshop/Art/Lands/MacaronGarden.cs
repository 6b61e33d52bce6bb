/*
 * Fills in the layers that Land asks for with hedges, tiered cakes and trees built of macarons.
 * Land.Paint reads the properties and turns them into pictures, while Cake and MacaronTree serve
 * both the sliding strips and the ornaments. Drawings are built anew at each read, and what is
 * added later covers what came before.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A garden clipped like a cake shop window.</summary>
public sealed class MacaronGarden() : Land(
    sky: "#7C5AA8 #C47CB4 #F7A0B0 #FFCDB6 #FFF2D6", hills: "#F9C0C8 #DFA0C0 #A7C79A",
    ground: "#C5DFA0 #93C08A", lane: "#FFF0DC #F5CFC0", accent: "#F77FB0")
{
    private const string Mint = "#9CCB9A", Biscuit = "#E0AC72";

    private static readonly Ridge Lawn = new(600, 14, 2), Terrace = new(646, 10, 3, 1);

    protected override Drawing Light => Sun(240, 430, 100);

    /// <summary>
    /// The cakes come before the lawn so that it hides their feet, which Bearing sinks 8 below the
    /// line. Even sites get three tiers, odd ones two.
    /// </summary>
    protected override Strip Far => new(130, Clouds(6)
        + Lawn.Bearing(6, site => Cake(Hazy(Mint, .6), site.Of(3, 2)).Scaled(site.Between(.8, 1.2))) + Hill(Lawn, 0, Lawn.Stitches()));

    protected override Strip Middle => new(440, Terrace.Bearing(8, site => MacaronTree(site.Index, .5).Scaled(site.Between(.65, .95)))
        + Hill(Terrace, 1, Terrace.Stitches()));

    protected override Strip Near =>
        new(510, Tiled(12, _ => Paper(Block(126, 70, 22, 0, 730), Hills[2], Dots(Sunlit, 4, 100, 24, 4, .7).At(0, 694)))
        + Tiled(2, _ => Fountain.At(0, 704)));

    /// <summary>
    /// A pattern given to Path replaces its own scuffs, so they are added here again under the
    /// white dots.
    /// </summary>
    protected override Drawing Road => Path(Scuffs + Along(30, site => Fill(Ellipse(0, site.Between(756, 866), 3), White, .8)));

    protected override Drawing Edge => Bank() + Along(14, site => (BothSides(side => Fill(Drop(34, 20), Dusky).Turned(side * 75))
        + Paper(Ellipse(0, -4, 16), site.Of(Accent, Cream, "#FF9A9A"), Line("M0 -4q6 -4 2 -7q-11 -2 -9 9q5 11 16 1", "#C9568A", 2.2, .6)))
            .At(0, site.Between(904, 944)));

    protected override (string, Drawing)[] Ornaments =>
    [
        ("tree", MacaronTree(0, .1)),
        ("swan", Paper(Polygon("-28,-28 28,-28 22,0 -22,0"), Biscuit) + Fill(Polygon("40,-126 60,-116 40,-112", 1), Gold)
            + Paper(Smooth("0,-26 -42,-44 -54,-86! -16,-68 14,-68! 10,-110 30,-134 46,-116 32,-104! 42,-56"), Mint,
                Line("M-30 -58q20 22 44 6", Dusky, 3, .6))),
        ("bench", BothSides(side => Fill(Block(10, 70, 4, side * 42), Hazy(Brown))) + Paper(Block(120, 34, 10, 0, -46), Biscuit,
            Line("M-44 -63H46", Brown, 4, .5, (.1, 17))) + Paper(Block(128, 12, 6, 0, -24), Biscuit)),
        ("cake", Cake(Mint, 2).Scaled(.8)),
    ];

    private Drawing Fountain => BothSides(side => Line($"M0 -130Q{side * 20} -190 {side * 48} -150T{side * 66} -40", Hazy(Gold), 7, .85))
        + Paper(Block(16, 130) | Dome(44, 22).Scaled(1, -1).At(0, -116), Hazy(Cream, .2))
        + Paper(Polygon("-96,-44 96,-44 76,0 -76,0", 10), Hazy(Cream, .2), Stripes(Accent, 28, 0, .25, 100));

    /// <summary>
    /// Tiers are 42 high but 40 apart, so each overlaps the one below by 2; three of them are 130,
    /// 94 and 58 wide.
    /// </summary>
    private Drawing Cake(string leaves, int tiers) => Fill(Ellipse(0, -tiers * 40 - 8, 9), Hazy(Coral, .4)) + Repeat(tiers, i =>
        Paper(Block(130 - i * 36, 42, 10), leaves, Repeat(8, j => Fill(Ellipse(j * 20 - 70, -40, 11, 13), Sunlit, .75))).At(0, -i * 40));

    /// <summary>
    /// The shells sit at -56, -100 and -136 with scales 1, .78 and .56, so the gaps close as the
    /// shells shrink.
    /// </summary>
    private Drawing MacaronTree(int first, double distance) => Fill(Block(10, 70), Hazy(Brown, distance + .2)) + Repeat(3, i =>
    {
        // From 0 the shells are accent, mint and gold; from 1 mint, gold and periwinkle. A
        // negative start would fall outside the array.
        string shell = Hazy(new[] { Accent, Mint, Gold, Periwinkle }[(first + i) % 4], distance);
        return (Fill(Block(92, 14, 7, 0, -14), Cream) + Paper(Block(100, 17, 8), shell) + Paper(Dome(50, 24, 0, -25), shell))
            .At(0, -56 - i * (48 - i * 4), 1 - i * .22);
    });
}
