/*
 * Furnishes a palace hall for Land: windows and portraits far off, columns with garlands in the
 * middle, a balustrade near the lane. Column is used at full height in the hall and cut short as a
 * pedestal, so its stripes and capital follow from the height it is given. Sizes within a tile are
 * fixed numbers and must be checked when a tile count changes.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A hall of caramel and chocolate, with the sunset in its tall windows.</summary>
public sealed class PralinePalace() : Land(
    sky: "#4A2E5E #8A4A6C #CC7A66 #EFB074 #FFE2A6", hills: "#E8B68A #C28660 #8E5A48",
    ground: "#B07A5A #855440", lane: "#FFF0D8 #E9C9A6", accent: "#F7BC42")
{
    private const string Chocolate = "#7A4636", Caramel = "#DE9A54";

    protected override Drawing Light => Glow(300, 480, 620, Air[4], .4);

    protected override Strip Far => new(130, Fill(Band(600, 770), Hills[1]) + Paper(Band(592, 606), Hazy(Accent))
        + Tiled(4, _ => Casement(150, 380, Hills[1]).At(0, 560) + Truffle.At(180, 440, .85)));

    /// <summary>
    /// A column 1030 high with its foot at 720 ends at -310, just beyond the strip's top of -300,
    /// so it seems to go on upwards.
    /// </summary>
    protected override Strip Middle => new(-300, Tiled(3, _ =>
        Garland(480, 60, Hazy(Accent), 7, _ => Paper(Ellipse(0, 12, 8, 12), Hazy(Accent))).At(240, 150) + Column(1030).At(0, 720)));

    /// <summary>
    /// The rail covers the balusters' tops between 628 and 632, and the posts come last to stand in
    /// front of both.
    /// </summary>
    protected override Strip Near =>
        new(590, Tiled(30, _ => Paper(Smooth("-8,700! -15,676 -6,648 -9,628! 9,628! 6,648 15,676 8,700!"), Hazy(Chocolate, .3)))
        + Paper(Band(614, 632), Hazy(Chocolate, .2)) + Tiled(5, _ => Paper(Block(36, 110, 5, 0, 710), Hazy(Chocolate, .2))));

    /// <summary>
    /// Height 46 gives (int)(190 / 46) = 4 rows, and 4 * 46 = 184 fills the lane from 736 to 920
    /// exactly.
    /// </summary>
    protected override Drawing Road => Paving(Chequers(8, 46, Hills[1], .16)
        + Along(9, site => Line("M0 0q20 4 30 16t36 12", Hills[1], 2, .3).At(0, site.Between(750, 840))));

    protected override Drawing Edge => Kerb(Ground[1], Tiled(12, _ => Paper(Block(104, 70, 8, 0, 990), Chocolate)))
        + Tiled(48, site => Fill(Polygon("-15,878 15,878 15,896 0,908 -15,896", 1), site.Of(Accent, PaleGold, "#E0A030")));

    /// <summary>
    /// The null at index 2 leaves one place in the praline box empty.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => Line("M0 0V-150M-40 -140Q-40 -104 0 -104T40 -140", Hazy(Accent, .15), 7) + Fill(Dome(26, 14), Accent)
            + Repeat(3, i => Candle(isLit, 30).At(i * 40 - 40, i == 1 ? -150 : -138))),
        ("pralines", Repeat(4, i => i == 2 ? null : Paper(Dome(14, 24, i * 31 - 46, -30), Chocolate, Line("M-60 -44H60", Cream, 2)))
            + Paper(Block(134, 32, 6), Hazy(Coral), Fill(Block(16, 40), Accent))),
        ("pedestal", Column(80).Scaled(.7, 1) + Paper(Ellipse(0, -102, 23), Chocolate, Stripes(Cream, 14, 60, .5, 130))),
    ];

    private Drawing Truffle =>
        Fill(Ellipse(0, 0, 48, 60), Hazy(Accent)) + Fill(Ellipse(0, 0, 39, 51), Air[1]) + Paper(Ellipse(0, 8, 26), Hazy(Chocolate))
        + Fill(Polygon("-14,-16 -16,-34 -6,-25 0,-37 6,-25 16,-34 14,-16", 1), Hazy(Accent))
        + Line("M-14 6q4 4 8 0M6 6q4 4 8 0", Sunlit, 2);

    /// <summary>
    /// One stripe more than the whole steps of 44 covers the remainder: 24 for a height of 1030, 2
    /// for 80. The capital's foot is at 12 - height, so its top rises 2 above the shaft.
    /// </summary>
    private Drawing Column(double height) => Paper(Block(62, height), Hazy(Caramel),
        Repeat((int)(height / 44) + 1, i => Line($"M-40 {-i * 44}q40 0 80 -40", Hazy(Chocolate), 12, .35)))
        + Paper(Block(88, 20, 6), Hazy(Accent)) + Paper(Block(88, 14, 6, 0, 12 - height), Hazy(Accent));
}
