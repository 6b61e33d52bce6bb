/*
 * Supplies the pieces and colours of one hero costume, while the child beneath them comes from
 * Costume. Figures in the base class reads Attire, and Dress there sorts the pieces into named
 * parts, so only the order inside a piece is decided here. Flower is the helper for the blossoms
 * painted on the pot.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A porcelain teapot with spout, lid and a puff of steam for a hood, and its saucer for a collar.</summary>
public sealed class CaptainTeapot() : Costume(108, "teapot")
{
    private const string China = "#E2EEFA", Cobalt = "#3F7FD0";

    /// <summary>
    /// The pot is an ellipse centred on x 8 whose top lies at -116 - 62 = -178, exactly where the
    /// gold band in Tuft begins, so pot and lid have to be moved together. Joints names hood-tip
    /// although no HoodTip is set, because Costume lists the tuft as "tuft:hood-tip".
    /// </summary>
    protected override Attire Attire => new(Sleeve: Cobalt, Cuff: Gold, Trousers: China, Boots: Coral)
    {
        Joints = "hood-tip:8,-172 cape:-26,-52",
        Gains = "hood-tip:.45",
        Cape = Line("M-26 -52Q-50 -50 -64 -32", OutlineOf(Cream), 3.4)
            + Detail(Polygon("0,0 11,8 11,28 -11,28 -11,8", 3).At(-62, -35, turn: 36), Coral, Spots("-72,-21,4.5", Cream)),
        Coat = Part(CoatShape, Cobalt, Band(-22, 20, Gold, 5) + Spots("2,-38,3.6 20,-38,3.6 2,-27,3.6 21,-27,3.6", PaleGold)),
        Collar = Piece(Ellipse(2, -58, 55, 13), China, Line(Ellipse(2, -60, 47, 9), Cobalt, 3.5), shade: 3),
        Hood = Limb("M-50 -146C-112 -172 -116 -86 -54 -84", China, 15)
            + Piece(Puff("124,-194,10 136,-206,12 122,-214,11 137,-223,8"), "#FFF9F0", null, 2.6, 3, outline: "#A98FC0")
            + Part(Smooth("62,-128! 88,-136 98,-162 104,-176! 128,-174! 118,-154 108,-108 68,-80!"), China,
                Line("M98 -172L132 -169", Cobalt, 8))
            + Part(Ellipse(8, -116, 73, 62), China, Flower(-47, -124, 11) + Flower(-36, -86, 8) + Flower(-22, -156, 7)
                + Spots("-56,-100,3 -40,-146,3", Cobalt)) + Trim(Cobalt),
        Tuft = Piece(Ellipse(8, -204, 10), Coral, shade: 3)
            + Piece(Smooth("-28,-172! -16,-189 8,-197 32,-189 44,-172!"), Cobalt, Spots("-8,-183,3 8,-187,3 24,-183,3", China))
            + Piece(RoundBox(-34, -178, 84, 11, 5.5), Gold, shade: 2),
        Weapon = Piece(Smooth("0,38 9,26 4,-20 4,-70! -4,-70! -4,-20 -9,26") | Ellipse(0, -94, 21, 29), Gold,
            Fill(Ellipse(1, -94, 14, 21), "#D98A2C", .7))
            + Detail(RoundBox(-10, -10, 20, 20, 4).At(0, -96, turn: -30), "#FFF9F0"),
    };

    /// <summary>
    /// Five petals 72 degrees apart close the circle. Sizes follow r: 11 gives petals of 12.65 by
    /// 8.8 and a gold heart of 3.3, which comes last to cover the point where they meet.
    /// </summary>
    private static Drawing Flower(double x, double y, double r) =>
        Repeat(5, i => Fill(Drop(r * 1.15, r * .8).At(x, y, turn: 72 * i), Cobalt)) + Fill(Ellipse(x, y, r * .3), Gold);
}
