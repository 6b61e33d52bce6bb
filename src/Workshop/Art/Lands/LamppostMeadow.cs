/*
 * Paints a sunset meadow with a castle behind the first hill, trees on the slopes and flowers
 * along the edge. The three ridges step downwards from 562 to 668, and each is used by one of the
 * Far, Middle and Near layers. This land has no drawing methods of its own; its parts come from
 * the imported helpers, varied by the site they are given.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Where the walk begins: a low sun, a pink castle and lamps that want lighting.</summary>
public sealed class LamppostMeadow() : Land(
    sky: "#5A4396 #8F5DA6 #E08699 #FFB688 #FFE4AA", hills: "#F7B49C #E8968F #D9A070",
    ground: "#D3C66E #9BAA58", lane: "#FFE6B0 #F5CF94", accent: "#FFD766")
{
    private static readonly Ridge Horizon = new(562, 32, 2, 1), Slope = new(614, 22, 3), Field = new(668, 16, 3, 2);

    protected override Drawing Light => Glints() + Sun();

    /// <summary>
    /// The castle's foot is at 610 and the hill is added after it, so the castle rises from behind
    /// the crest.
    /// </summary>
    protected override Strip Far => new(130, Clouds(5) + PinkCastle.At(835, 610) + Hill(Horizon, 0, Horizon.Stitches()));

    /// <summary>
    /// Sprigs are passed into the hill as its pattern, while the trees come after it and stand in
    /// front. Sites 3 and 7 return null, leaving nine trees and two clearings.
    /// </summary>
    protected override Strip Middle => new(470,
        Hill(Slope, 1, Slope.Bearing(12, site => Sprig("#F6BBA6").At(0, 0, .5, site.Between(-9, 9)), 58))
        + Slope.Bearing(11, site =>
            site.Index % 4 == 3 ? null : Tree(site.Index, site.Of("#CF7F92", "#D98C8C"), "#A8627F").Scaled(site.Between(.4, .56))));

    /// <summary>
    /// The repeated #CDBB6C gives that green two of the four choices. With four colours against
    /// five sizes, the same pairing does not come straight back.
    /// </summary>
    protected override Strip Near => new(420, Hill(Field, 2, Field.Stitches(16))
        + Along(7, site => Tree(site.Index, site.Of("#E3A26C", "#CDBB6C", "#CDBB6C", "#E39078"), "#A86C6C")
            .At(0, 706, site.Of(1.5, .9, .65, .75, 1.1))));

    protected override Drawing Road => Path(verge: Along(9, site => Tuft("#B0B05A").At(0, 724, site.Between(.6, .8))));

    /// <summary>
    /// The bank goes first so that tufts and flowers grow over it. Flowers start at 916, below the
    /// tufts' foot at 887.
    /// </summary>
    protected override Drawing Edge => Bank() + Along(8, site => Tuft("#7F9A4C").At(0, 887, site.Between(.7, 1.1)))
        + Along(13, site => Flower(site.Of("#FF8E8E", "#FFF0D2", "#F7A0C0")).At(0, site.Between(916, 946), site.Between(.8, 1.2)));

    /// <summary>
    /// Lamp supplies its own named entries, which the spread adds to the list. Among the daisies,
    /// the middle one is larger and set 3 lower, so the group looks picked by hand.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => LampPost(isLit)),
        ("milestone", Paper(Arch(44, 54), "#E9CDB8", Fill(Block(50, 18, 0, 0, -38), "#E08A7C")
            + Line("M-9 -26h18M-9 -15h12", "#B08A8A", 4))),
        ("hedge", Bush("#AEB45C", Dots("#FF8E8E", 6, 100, 52, 5))),
        ("daisies", Flower(Cream).At(-20, 0, .9) + Flower(Cream).At(4, 3, 1.2) + Flower("#F7A0C0").At(28, 0, .8)),
    ];
}
