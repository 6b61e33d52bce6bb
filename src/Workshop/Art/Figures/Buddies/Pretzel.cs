/*
 * Draws a four-legged buddy from named pieces, with Joints giving the point for a piece and Parts
 * its picture. Two helpers serve Parts: Knot draws the pretzel around its own origin so that it
 * can be scaled and turned, and Salt scatters crystals over both the knot and the back.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A piglet whose tail is a salted pretzel, with freckles of salt on its back.</summary>
public sealed class Pretzel() : Buddy(109, "Pretzel", "Trotter")
{
    private const string Hide = "#FFA6BE", Snout = "#F77FA4", Crust = "#B5622E";

    protected override string Joints => """
        tail:-48,-56 leg-far-back:-22,-28 leg-far-front:32,-28 leg-near-back:-36,-28 leg-near-front:16,-28 body:-6,-38
        head:24,-52 face:40,-82
        ear-far:6,-108 ear-near:60,-110
        """;

    protected override string Gains => "tail:.6";

    /// <summary>
    /// The knot must meet the end of the tail cord at -66,-72. Its lowest point, 0,26, scaled by
    /// 1.05 and turned by -22, lands near -66,-75 once moved to -76,-100, so a change to any of
    /// these numbers calls for a new cord end.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(62, 10),
        ["tail"] = Cord("M-46 -54Q-62 -56 -66 -72", Crust, 9) + Knot().At(-76, -100, 1.05, -22),
        ["leg-far-back"] = Leg(-22, Snout, hoof: Brown),
        ["leg-far-front"] = Leg(32, Snout, hoof: Brown),
        ["body"] = Part(Ellipse(-6, -48, 52, 36), Hide,
            Fill(Ellipse(-26, -80, 34, 20), "#D98A5A", .75) + Salt("-42,-68 -30,-75 -22,-65 -46,-54")),
        ["leg-near-back"] = Leg(-36, Hide, hoof: Brown),
        ["leg-near-front"] = Leg(16, Hide, hoof: Brown),
        ["ear-near"] = Part(Smooth("46,-112! 62,-134 86,-136! 86,-114 72,-96!"), Snout),
        ["head"] = Part(Ellipse(34, -80, 48, 42), Hide) + Cheek(6, -68, 9, 6, "#F2607F") + Cheek(73, -70, 6, 6, "#F2607F")
            + Piece(Ellipse(46, -72, 18, 13), Snout, Each([40, 53], x => Fill(Ellipse(x, -72, 3, 5), "#8E3048")), 3, 3),
        ["ear-far"] = Part(Smooth("20,-116! 4,-136 -22,-132! -18,-110 -2,-98!"), Hide,
            Fill(Smooth("10,-115! 0,-127 -13,-126! -10,-112 -2,-106!"), Snout)),
        ["eyes"] = CuteEyes(19, 62, -91, Hide),
        ["mouth"] = CuteMouth(43, -56, 6.4),
    };

    /// <summary>
    /// The path is one stroke, mirrored about x 0, whose straight ends cross near 0,-5. Thick(10)
    /// turns that stroke into a ribbon with an area, which Part can then colour and outline.
    /// </summary>
    private static Drawing Knot() => Part(
        ((Shape)"M-20 18L10 -16C20 -32 38 -22 36 -2C34 18 16 26 0 26S-34 18 -36 -2C-38 -22 -20 -32 -10 -16L20 18").Thick(10), Crust,
        Salt("-34,-10 -22,-23 24,-23 35,-2 22,20 -2,26 -26,16 0,-4"), 3, 3, 2);

    /// <summary>
    /// Takes "x,y" pairs parted by single spaces, as Split keeps empty entries. The square is
    /// centred on the origin, so it turns in place; deriving the turn from x (-42 gives -294)
    /// varies the crystals yet repeats the same picture each time.
    /// </summary>
    private static Drawing Salt(string places) =>
        Each(places.Split(' ').Select(Values.Numbers), at =>
            Fill(RoundBox(-2.4, -2.4, 4.8, 4.8, 1).At(at[0], at[1], turn: at[0] * 7), "#FFFBF0"));
}
