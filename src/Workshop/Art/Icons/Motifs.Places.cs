/*
 * Builds the drawings that tabs and side buttons lead with, such as a castle, a fairy or a medal.
 * A method joins shapes from Recipe with +, and later terms lie over earlier ones, so the order of
 * terms is the order of painting. Coordinates centre on the origin with y growing downwards, and
 * motifs reach roughly 50 either way so that callers can place and shrink them with At. Larger
 * motifs reuse smaller ones, as Fairy does Wings and Jelly does Smile. SignIcons and ShopIcons
 * turn the results into named pictures.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// Where a tab or a side button leads.
public static partial class Motifs
{
    /// <summary>
    /// Subtracting half the width, 11, centres a tower on x = 29 or -29. Towers (-12 + 54) and keep
    /// (0 + 42) share the ground line at 42; the keep's door runs on to 56 and counts on Piece to
    /// cut it there.
    /// </summary>
    public static Drawing Castle() =>
        BothSides(side => Piece(RoundBox(side * 29 - 11, -12, 22, 54, 3), "#F2D5B8", Fill(RoundBox(side * 29 - 3, 2, 6, 11, 3), "#7A3B6E"))
            + Piece(Polygon("0,-44 18,-10 -18,-10", 3).At(side * 29, 0), Coral))
        + Piece(RoundBox(-20, 0, 40, 42, 3) | RoundBox(-12, -20, 24, 24), "#FFEBD0", Fill(RoundBox(-9, 16, 18, 40, 9), "#7A3B6E")
            + Fill(Ellipse(0, -6, 4, 5), "#7A3B6E"))
        + Piece(Polygon("0,-51 19,-18 -19,-18", 3), "#4A7FE0");

    /// <summary>
    /// The wing outlines are mirrored by Scaled(side, 1), but the vein is written in final
    /// coordinates, so its x has to be multiplied by side itself.
    /// </summary>
    public static Drawing Wings(string colour = "#A8F0DC") => BothSides(side =>
        Piece(Smooth("0,6! 34,8 32,32 12,32").Scaled(side, 1), Shaded(colour, .1))
        + Piece(Smooth("0,2! 20,-38 45,-34 40,-4 8,10").Scaled(side, 1), colour, Line($"M0 4L{side * 32} -24", White, 3, .7)));

    /// <summary>
    /// The wings come first so that the body hides the seam where they meet at x = 0.
    /// </summary>
    public static Drawing Fairy(string wings = "#A8F0DC") =>
        Wings(wings) + Piece(Smooth("0,-16 10,0 7,32 0,43! -7,32 -10,0"), Pink) + Piece(Ellipse(0, -22, 12), Butter);

    /// <summary>The lamplighter's hooded head.</summary>
    public static Drawing Hood() => Glow(-38, 12, 20) + Cord("M-38 -8V4", Gold, 2, 1.6) + Detail(Ellipse(-38, 13, 8, 9), "#FFE27A")
        + Detail(RoundBox(-44, 1, 12, 5, 2), "#C9792E", edge: 2)
        + Piece(Smooth("14,-32 -8,-44 -32,-38 -43,-16 -40,-6! -30,-20 -18,-18 -12,0") | Ellipse(12, 5, 36, 37), Coral)
        + Detail(Ellipse(16, 9, 28, 26), "#FFE9C4")
        + Detail(Ellipse(16.5, 10, 23.5, 21), Skin, Fill(Smooth("-12,-20! 46,-20! 42,4! 32,-3 22,-3! 12,2 8,-1! -8,12!"), "#A5482C"),
            edge: 1.8, rim: 0)
        + BothSides(side => Fill(Ellipse(18 + side * 15, 19, 4.5, 3), Blush, .6) + Fill(Ellipse(18 + side * 9.5, 11, 3.8, 5.4), EyeInk)
            + Fill(Ellipse(17 + side * 9.5, 9, 1.6), White))
        + Line("M14 20Q18 25 22 20", EyeInk, 2.2);

    public static Drawing Gate() => Piece("M-41 42V-4A41 39 0 0 1 41 -4V42Z", "#A58FC4",
        Line("M-41 12H-26M41 12H26M-31 -22L-20 -14M31 -22L20 -14M0 -44V-28", "#6E5490", 4))
        + Piece("M-25 42V0A25 25 0 0 1 25 0V42Z", "#3B1A52",
            BothSides(side => Fill(Ellipse(side * 10, 7, 6.5, 7.5), Sun) + Fill(Ellipse(side * 9, 9, 2.4, 4), "#3B1A52"))
                + Fill(Ellipse(0, 46, 30, 14), "#7A4FA0"), shade: 0, rim: 0);

    /// <summary>
    /// The awning's lower edge starts at x = 45 and takes five scallops of 18 to the left, 45 - 90
    /// = -45, where Z closes it. Changing the count or the width of the scallops means changing the
    /// corner at 45 too.
    /// </summary>
    public static Drawing Stall() => Piece(RoundBox(-35, -4, 70, 46, 5), "#FFEBD0", Fill(RoundBox(-25, 13, 22, 34, 3), Brown)
        + Fill(RoundBox(5, 13, 21, 16, 3), "#5FB4E8"))
        + Piece("M-33 -38H33L45 -6" + string.Concat(Enumerable.Repeat("a9 10 0 0 1 -18 0", 5)) + "Z", Coral,
            BothSides(side => Fill($"M{side * 6.6} -40H{side * 20}L{side * 27} -6V10H{side * 9}V-6Z", "#FFF6E6")));

    public static Drawing Balloon(string colour = Coral) =>
        Cord("M-12 18L-8 34M12 18L8 34", Cream, 2.5, 2) + Detail(Polygon("-12,32 12,32 9,47 -9,47", 3), Wood)
        + Piece(Smooth("0,-46 35,-22 27,6 12,22! -12,22! -27,6 -35,-22"), colour,
            Fill(Ellipse(0, -12, 22, 44) - Ellipse(0, -12, 8, 44), Cream));

    /// <summary>
    /// Painted from back to front: leaf, outer petals, inner petals, middle petal. The petals start
    /// between y = 24 and 28, so they seem to open from one root.
    /// </summary>
    public static Drawing Lotus() => Piece(Smooth("-44,26 0,14 44,26 0,42"), "#3C9E6A")
        + BothSides(side => Piece(Smooth("0,24! 38,12 46,-16! 16,-2").Scaled(side, 1), Pink))
        + BothSides(side => Piece(Smooth("0,26! 26,0 25,-32! 2,-6").Scaled(side, 1), "#FFA6CB"))
        + Piece(Smooth("0,28! 15,-6 0,-42! -15,-6"), "#FFD0E2");

    public static Drawing Mortarboard() => Piece(Smooth("-26,-4! 26,-4! 27,24! 0,34 -27,24!"), "#6A48C8")
        + Piece(Polygon("0,-36 52,-12 0,12 -52,-12", 4), "#8F6BE8") + Cord("M0 -13L36 -4V16", Gold, 3.5, 2.2)
        + Detail(Smooth("36,12! 43,32! 29,32!"), Gold);

    public static Drawing Jelly(string colour = "#5FC0F5") =>
        Piece(Smooth("0,-34 32,-16 44,22 30,36 0,37 -30,36 -44,22 -32,-16"), colour,
            Fill(Ellipse(0, 0, 10, 5).At(-18, -17, turn: -35), White, .8))
        + Smile().At(0, 8);

    /// <summary>
    /// The glint in the eye is moved by -1.5 without side, so the light falls from the same
    /// direction on both eyes. The face lies about the origin, and a caller moves it into place, as
    /// Jelly does.
    /// </summary>
    public static Drawing Smile() =>
        BothSides(side => Fill(Ellipse(side * 14, 0, 5, 7), EyeInk) + Fill(Ellipse(side * 14 - 1.5, -2.5, 2), White)
            + Fill(Ellipse(side * 25, 10, 6, 4), Blush, .6))
        + Line("M-6 10Q0 17 6 10", EyeInk, 3.2);

    /// <summary>
    /// Cutting a wedge from the round eye gives the scowl. Its lower edge runs from (0, -3) to (34,
    /// -18), so the lid sits near y = -5 at the inner corner and near -14 at the outer one.
    /// </summary>
    public static Drawing Grump() => Piece(Star(0, 2, 47, 37, 11, round: 3), Violet)
        + BothSides(side => Detail(Ellipse(side * 15, -4, 11) - Polygon([(0, -3), (side * 34, -18), (0, -26)], 0), "#FFE25E", shade: 0,
            rim: 0) + Fill(Ellipse(side * 13, 0, 3.6, 4.6), EyeInk))
        + Fill(Smooth("-15,17! 0,15 15,17! 0,30"), "#5A1440")
        + BothSides(side => Fill(Polygon("-4,16 4,16 0,25", 1).At(side * 7, 0), White));

    /// <summary>
    /// The sign is drawn at full size and shrunk here: one that reaches 50 from its centre reaches
    /// 22 after .44, inside the disc of radius 25. The ribbon's colour also tints that disc.
    /// </summary>
    public static Drawing Medal(string ribbon, Drawing sign) =>
        BothSides(side => Piece(Polygon("2,8 24,2 36,42 22,37 13,48", 2).Scaled(side, 1), ribbon))
        + Piece(Star(0, -10, 37, 32, 12, round: 4), Gold, Fill(Ellipse(0, -10, 25), Shaded(ribbon, .3))) + sign.At(0, -11, .44);

    /// <summary>Two small fairies below the greater one that they become.</summary>
    public static Drawing Merging() => BothSides(side => Fairy().At(side * 27, 28, .46))
        + Glow(0, -16, 36) + Fairy("#FFE08A").At(0, -18, .68) + Arrow(Cream).At(0, 30, .26);

    public static Drawing WingedStar() =>
        BothSides(side => Wing(side, "#F4F0FF").At(side * 10, 4)) + Piece(Star(0, 8, 35, 17, round: 5), Sun);

    /// <summary>
    /// The glow has to come first to stay behind the glass. Cap and base come last and overlap the
    /// glass, which spans y = -25 to 37, so no gap shows.
    /// </summary>
    public static Drawing Lantern() => Glow(0, 6, 52) + Cord(Ellipse(0, -36, 9), "#C9792E", 4, 2.6)
        + Piece(Ellipse(0, 6, 29, 31), "#FFD65C", Fill(Ellipse(0, 10, 15, 20), "#FFF9DC"))
        + Piece(RoundBox(-21, -31, 42, 14, 6), "#C9792E") + Piece(RoundBox(-18, 32, 36, 12, 5), "#C9792E");
}
