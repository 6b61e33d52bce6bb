/*
 * Builds a violet back alley: tall houses with a few lit windows, a brick wall hung with posters,
 * fences and crates, then puddles and dropped diamonds. Poster and Diamond are each drawn once and
 * used both in the scenery and as ornaments, so a change shows in both places. The near strip
 * stacks Crate by its exact height.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A back alley papered with the face of Duchess Swipe.</summary>
public sealed class WantedAlley() : Land(
    sky: "#2E2A66 #55448E #9A5E92 #DE8A84 #FFC694", hills: "#A2729A #7A5288 #573C74",
    ground: "#8E7A9C #685880", lane: "#D9C3CE #B197B4", accent: "#4FC0F2")
{
    private const string Wood = "#8A6278";

    protected override Drawing Light => Glints(40) + Sun(400, 470, 70);

    /// <summary>
    /// The list of heights appears twice and must stay the same in both places, because the windows
    /// are measured from the wall's top. Six windows fill two columns and three rows. The remainder
    /// by 3 lights two of them, and adding the site's index moves them from house to house.
    /// </summary>
    protected override Strip Far => new(110,
        Tiled(8, site => site.Index == 3 ? null : House(158, site.Of(420, 330, 460, 280), Mix(Hills[0], Hills[1], site.Luck), Hills[2],
        Repeat(6, i => Window(i % 2 * 70 - 35, i / 2 * 76 + 70 - site.Of(420, 330, 460, 280), (i + site.Index) % 3 == 0 ? Lamplight
            : Hills[2], Hills[1], 28))).At(0, 690)));

    /// <summary>
    /// Each row has one brick more than the row above, so the joints do not line up. The wall clips
    /// the bricks, and its coping is painted over the top edge.
    /// </summary>
    protected override Strip Middle => new(500,
        Paper(Band(536, 770), Hills[1], Repeat(6, row => Along(11 + row, _ => Fill(Block(52, 18, 4, 0, 570 + row * 26), Hills[0], .3))))
        + Paper(Band(522, 542), Hills[0]) + Along(7, site => Poster.At(0, site.Between(640, 668), .85, site.Between(-8, 8)).Faded(.75)));

    /// <summary>
    /// The step of 56 is the crate's height; change them together. Only site 2 has two crates.
    /// </summary>
    protected override Strip Near =>
        new(570, Along(5, site => (site.IsOdd ? Fence(Hazy(Wood), 6, 90) : Stack(site.Index == 2 ? 2 : 1, 56, _ => Crate)).At(0, 704)));

    protected override Drawing Road =>
        Paving(Courses(14, 36, 8) + Along(4, site => Fill(Ellipse(0, site.Between(770, 850), 70, 11), Air[4], .45)));

    protected override Drawing Edge =>
        Kerb(Ground[1]) + Along(8, site => Diamond.At(0, site.Between(918, 950), site.Between(.5, .8), site.Between(-30, 30)));

    /// <summary>
    /// In the dustbin the lid sits at -80 and the rim at -64. The dark block fills the gap between
    /// them, and the two eyes at -72 look out of it.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => LampPost(isLit, "#46305E")),
        ("poster", Fill(Block(10, 70), Wood) + Poster.At(0, -44, 1, 4)),
        ("dustbin", Fill(Block(58, 30, 4, 0, -56), Plum0) + BothSides(side => Fill(Ellipse(side * 10, -72, 5, 4), Lamplight))
            + Paper(Polygon("-34,-64 34,-64 28,0 -28,0"), "#8C8CB8", Stripes(Iron, 16, 0, .2, 40))
            + Paper(Dome(38, 16).At(0, -80, 1, -7), "#8C8CB8")),
        ("diamond", Diamond),
    ];

    /// <summary>
    /// The lower tip is the origin, so the tilt along the edge turns a diamond around the point it
    /// stands on.
    /// </summary>
    private Drawing Diamond => Glow(0, -20, 50, Accent, .5)
        + Paper(Polygon("-26,-28 -14,-42 14,-42 26,-28 0,0", 2), Accent, Fill("M-26 -28H10L0 0L-10 -28L0 -42H-14Z", White, .4));

    private Drawing Crate => Paper(Block(66, 56), Hazy("#B08468"), Line("M-26 -49H26V-7H-26ZM-26 -7L26 -49", Wood, 5));

    /// <summary>
    /// Painted from back to front: sheet, fan, body, beak, hat, eyes. The five plumes turn from -60
    /// to 72 degrees in steps of 33 and reach x = 35.5. The sheet ends at 36 and does not clip
    /// them, so a wider fan would stick out.
    /// </summary>
    private static Drawing Poster => Paper(Block(72, 96, 3), "#F2D8B4", Line("M-24 -84H24M-20 -12H20", Wood, 6)
        + Repeat(5, i => (Fill(Ellipse(0, -23, 7.5, 12), "#7C90C8") + Fill(Ellipse(0, -27, 3.4), Cream)).At(2, -38, 1, i * 33 - 60))
        + Fill(Ellipse(0, -43, 14, 13) | Block(14, 20, 4, 3, -19), "#4C9C9C") + Fill(Polygon("-6,-42 -24,-35 -3,-33", 1), "#E08A48")
        + Fill(Polygon("-19,-55 0,-50 18,-55 13,-40 0,-42 -14,-40", 2), "#F0BC58")
        + BothSides(side => Fill(Ellipse(side * 7, -46, 3.4, 2.8), Plum0)));
}
