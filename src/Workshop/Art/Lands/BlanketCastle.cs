/*
 * Paints a bedroom landscape in layers: embroidered stars, pillow towers, a quilt, curtained
 * bedposts, a runner for the road and a fringed edge. The constructor hands the palette to Land,
 * and the overrides read it back through Hills, Ground and Accent, so the colour strings must keep
 * enough entries for those indexes. Pillow serves both the towers and the pillow ornament.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>King Snuff's home, where everything is ready for bed. Its stars are embroidered.</summary>
public sealed class BlanketCastle() : Land(
    sky: "#2A2060 #4F3790 #8A56A8 #CE7FA6 #FFC2A8", hills: "#C79ACB #A17FC2 #7C66B2",
    ground: "#A79BD4 #7B74B6", lane: "#E3CFE6 #BFA3D0", accent: "#FFE08A")
{
    private const string Wood = "#8A5A7C";

    /// <summary>
    /// Kept as fields so that a hill and the stitches or pattern on it can follow one and the same
    /// curve.
    /// </summary>
    private static readonly Ridge Sheets = new(600, 14, 3), Quilt = new(630, 30, 2, 1);

    /// <summary>
    /// Multiplying by .618 and keeping the fraction spreads the stars over 1080 without clumps or a
    /// visible grid: i = 1 gives x 667, i = 2 gives 255. Heights fall evenly from -260 to 386.
    /// </summary>
    protected override Drawing Light => Sun(210, 560, 80) + Repeat(20, i =>
        (Line(Star(0, 0, 20, 9), Accent, 2.6, .65, (4, 5)) + Line("M-3 -3L3 3M3 -3L-3 3", Accent, 2, .6))
        .At(i * .618 % 1 * 1080, i * 34 - 260, .6 + Scatter(i) * .7, i * 40));

    /// <summary>
    /// The towers are added before the hill so that it hides their feet.
    /// </summary>
    protected override Strip Far => new(240,
        Along(6, site => PillowTower(site.Of(7, 4, 5, 3), .65).At(0, 610)) + Hill(Sheets, 0, Sheets.Stitches()));

    /// <summary>
    /// Diamonds 90 wide and 60 high touch at their tips in three rows. The dashed seams have the
    /// same slope, 2 in 3, and run along the diamonds' sides, so the two sizes must change
    /// together.
    /// </summary>
    protected override Strip Middle => new(570, Hill(Quilt, 1, Tiled(16, site =>
        Repeat(3, row => Fill(Polygon("0,-30 45,0 0,30 -45,0").At(0, 600 + row * 60), site.Of(Pink, Steel, Accent, Hills[2]), .2))
        + Line("M-90 570L180 750M90 570L-180 750", Sunlit, 2.4, .4, (6, 8)))));

    protected override Strip Near => new(330, Tiled(2, _ => Bedpost.At(0, 704)));

    /// <summary>
    /// Stripes and diamonds are mirrored about y 803: 748 pairs with 858, and 768 with 838.
    /// </summary>
    protected override Drawing Road => Paving(
        Each([748, 858], y => Fill(Band(y - 6, y + 6), Pink, .45)) + Each([768, 838], y => Fill(Band(y - 2, y + 2), Hills[2], .35))
        + Tiled(12, _ => Fill(Polygon("0,785 30,803 0,821 -30,803", 3), Hills[1], .25)));

    /// <summary>
    /// Threads start at 886, inside the band that ends at 888, so no gap opens; the bead covers the
    /// thread's end at 900.
    /// </summary>
    protected override Drawing Edge => Kerb(Ground[1]) + Fill(Band(876, 888), Hazy(Accent))
        + Tiled(30, _ => Line("M0 886v14", Hazy(Accent), 3) + Paper(Peak(20, 34, 6, 0, 932), Hazy(Accent))
            + Fill(Ellipse(0, 903, 6), Hazy(Gold)));

    /// <summary>
    /// Lamp yields several entries, hence the spread. An unlit lamp adds null, which counts as
    /// nothing. The pillow stack's count of 3 must not exceed its three colours, or the index
    /// fails.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => Fill(Dome(28, 14) | Block(8, 150), Wood) + (isLit ? Glow(0, -160, 120) : null)
            + Paper(Polygon("-46,-136 -26,-196 26,-196 46,-136"), isLit ? Lamplight : Hills[1], Stripes(Pink, 22, 0, .25, 60))),
        ("pillows", Stack(3, 30, i => Pillow(Hazy(new[] { Pink, Steel, Cream }[i], .25)).Scaled(1 - i * .1))),
        ("slipper", Paper(Block(170, 20, 10), Hazy(Cream)) + Paper(Smooth("-14,-14! -4,-58 50,-56 86,-14!"), Hazy(Coral),
            Stripes(Sunlit, 24, 30, .25, 100)) + Paper(Ellipse(22, -62, 15), Cream)),
        ("stories", Books(4, Hazy(Teal), Hazy(Coral), Hazy(Gold))),
    ];

    /// <summary>
    /// One curtain is drawn and flipped for the left side. The rail comes last and covers y -308 to
    /// -292, hiding the curtain tops at -300.
    /// </summary>
    private Drawing Bedpost => BothSides(side => Paper(
            Smooth("0,-300! 96,-296! 70,-200 26,-130! 52,-60 58,0! 0,0!").At(0, 0, flip: side < 0), Hazy("#B0568E", .4),
                Stripes(Air[0], 26, side * 8, .12, 160)))
        + Paper(Block(22, 330, 8) | Ellipse(0, -342, 20), Hazy(Wood)) + Fill(Block(66, 10, 5, 0, -124), Hazy(Accent))
        + Paper(Block(220, 16, 8, 0, -292), Hazy(Wood));

    private static Drawing Pillow(string colour) =>
        Paper(Smooth("-60,2! -54,-18 -60,-40! 0,-42 60,-40! 54,-18 60,2! 0,4"), colour,
            Line("M-44 -19H44", Shaded(colour, .2), 2.4, .6, (5, 7)));

    /// <summary>
    /// The 36 of the stack is repeated in the roof's and pennant's heights and must change with it.
    /// With height 7 the roof stands at -252 and the pennant at -306, just under the roof's tip at
    /// -312.
    /// </summary>
    private Drawing PillowTower(int height, double distance) =>
        Stack(height, 36, i => Pillow(Hazy(i % 2 == 0 ? Cream : Pink, distance)).Scaled(1.1 - i * .05, 1))
        + Paper(Peak(84, 60, 5, 0, -36 * height), Hazy(Periwinkle, .45)) + Pennant(Hills[0], Hazy(Accent)).At(0, -36 * height - 54);
}
