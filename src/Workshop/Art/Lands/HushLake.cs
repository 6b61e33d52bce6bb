/*
 * Paints a lake in place of hills and road: a far shore cut off at the waterline, boats and
 * lanterns afloat, then a jetty to walk on and more water below it. The heights are shared by hand
 * between layers, with water from 566, the shore's cut at 570 and the jetty's last beam ending at
 * 886, where Edge begins. Boat, PaperLantern and Bulrushes serve more than one layer or the
 * ornaments.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A jetty over water so still that the sun lies in it twice.</summary>
public sealed class HushLake() : Land(
    sky: "#27407E #3F6FB0 #6FA5D4 #B0D9E6 #EEF6E8", hills: "#A5C7DC #7C9FC4 #6585AA",
    ground: "#7FC0B8 #4E9AA6", lane: "#F3D7A6 #D6A877", accent: "#F77FB0")
{
    private const string Wood = "#B07F66", Reed = "#5E9A8C";

    private static readonly Ridge Shore = new(520, 22, 2, 2), Woods = new(550, 8, 4);

    /// <summary>
    /// The sun's x of 520 is given to Water too; change both so that sun and reflection stay in
    /// line.
    /// </summary>
    protected override Drawing Light =>
        Glints() + Sun(520, 480, 70, halo: "#E4F6FF", foot: "#D6EEF4") + Water(566, "#CFE9EE", Ground[0], 520);

    /// <summary>
    /// The clip at 570 gives hills, woods and houses a level waterline, while the clouds stay
    /// outside it. The thin band beneath then softens the edge.
    /// </summary>
    protected override Strip Far => new(130, Clouds() + (Hill(Shore, 0, Shore.Stitches())
        + Woods.Bearing(16, site => Poplar(Hills[1], Hills[1]).Scaled(site.Between(.25, .4)), 20) + Hill(Woods, 1)
        + Along(3, _ => House(54, 34, Hazy(Cream, .55), Hazy(Coral, .55), Fill(Arch(26, 26), Hills[2])).At(0, 570))).Clipped(Band(0, 570))
        + Fill(Band(570, 582), Hills[1], .35));

    /// <summary>
    /// Strokes of light are 40 wide plus up to 80 more by luck, and lie under the boats and
    /// lanterns.
    /// </summary>
    protected override Strip Middle =>
        new(520, Along(22, site => Fill(RoundBox(0, site.Between(592, 690), 40 + 80 * site.Luck, 4, 2), Sunlit, .4))
        + Along(3, site => Boat.At(0, site.Between(604, 624), .42)) + Along(5, site => PaperLantern.At(0, site.Between(620, 660), .6)));

    protected override Strip Near => new(540, Along(9, site => Lily(site.IsOdd).At(0, site.Between(684, 716)))
        + Along(4, site => Bulrushes(Hazy(Reed, .25)).At(0, 742, site.Between(1, 1.3))));

    /// <summary>
    /// A dark band under the deck, y 872 to 920, reads as shade. A crack appears on sites 0, 3, 6
    /// and so on, and null leaves the other planks whole. The :0 format rounds the crack's start to
    /// a whole number, so no decimal comma can slip into the path text.
    /// </summary>
    protected override Drawing Road => Fill(Band(750, 920), Ground[1]) + Paper(Band(736, 872), Lane[0], fill: Vertical(Lane))
        + Tiled(20, site => Line("M6 738L-6 872", Wear, 3, .7) + Fill(Ellipse(30, 750, 2.5), Wood, .6)
            + Fill(Ellipse(22, 858, 2.5), Wood, .6)
            + (site.Index % 3 == 0 ? Line($"M34 {site.Between(770, 810):0}l-3 34", Wear, 2.5, .5) : null))
        + Fill(Band(868, 886), Wood);

    protected override Drawing Edge => Fill(Band(886, 1010), Vertical(Shifted(Ground[1], .8), Ground[1], Dusky))
        + Along(10, site => Fill(RoundBox(0, site.Between(906, 948), 60, 4, 2), Sunlit, .25))
        + Along(6, _ => Bulrushes("#3F7F78").At(0, 966, .85));

    /// <summary>
    /// Boat and lantern are raised by 8 and 6 so that they stand clear of the base line.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => LampPost(isLit, "#8A5F62")),
        ("boat", Boat.At(0, -8)),
        ("bollard", Paper(Block(28, 58, 8), Wood, Line("M-16 -36l32 4M-16 -26l32 4", Cream, 5))),
        ("paper_lantern", PaperLantern.At(0, -6)),
    ];

    /// <summary>
    /// The hull comes last because the canopy's lower edge at -34 has to vanish behind its rim,
    /// which starts near -44.
    /// </summary>
    private Drawing Boat => Line("M10 -30L66 -70", Wood, 6) + Paper(Dome(44, 22, -10, -34), Cream, Stripes(Accent, 18, 0, .5, 60))
        + Paper("M-84 -44Q0 -28 84 -48Q66 0 44 0H-54Q-76 -10 -84 -44Z", Hazy(Coral, .35), Line("M-84 -30Q0 -16 84 -34", Sunlit, 4, .7));

    private Drawing PaperLantern =>
        Glow(0, -24, 60) + Paper(Block(36, 42, 10, 0, -4), Lamplight, Stripes(Accent, 14, 90, .25, 60)) + Fill(Block(46, 7), Wood);

    /// <summary>
    /// Side changes place, size and lean together: one stem is .92 in size and leans 8 degrees
    /// right, the other is 1.08 and leans left, so the pair does not look mirrored.
    /// </summary>
    private static Drawing Bulrushes(string colour) => Blades(colour, 96) + BothSides(side =>
        (Line("M0 0V-122", colour, 3.5) + Paper(Block(12, 34, 6, 0, -82), "#A8685A")).At(side * 6, 0, 1 - side * .08, side * 8));

    /// <summary>
    /// A sharp wedge is cut from the leaf as its notch. The five petals fan out at -64, -32, 0, 32
    /// and 64 degrees and alternate between two tints; without a bloom, null adds nothing.
    /// </summary>
    private Drawing Lily(bool blooms) => Paper(Ellipse(0, 0, 36, 10) - Polygon("0,0 40,4 30,14", 0), Hazy("#6FB07C", .15))
        + (blooms ? Repeat(5, i => Fill(Drop(24, 13).At(-4, -1, 1, (i - 2) * 32), Lit(Accent, .3 + i % 2 * .3))) : null);
}
