/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. Feather
 * draws the plume for HoodTip, whose roots the hood then covers, while visor and badge go into
 * Brim, in front of the face.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A cream hood with the visor raised, a sun badge, a blue plume and cape.</summary>
public sealed class SunKnight() : Costume(107, "sunknight")
{
    private const string Royal = "#3F63CF";

    /// <summary>
    /// The three side plates shrink as they turn, 48, 43 and 38 long at -66, -40 and -14 degrees,
    /// and the gold disc added last hides their common root. On the weapon, the darker fill starts
    /// at x 0 and so shades only the right half of the flame. The sun is centred at y -96 and
    /// covers the end of the shaft at -84.
    /// </summary>
    protected override Attire Attire => new(Sleeve: "#4A6FD6", Cuff: Gold, Trousers: "#3E5BB8", Boots: "#E9A93A")
    {
        Joints = "hood-tip:0,-172",
        Cape = Part(Smooth("-14,-66! -56,-44 -86,-10! -60,-2 -40,-10! -24,0 -4,-12! 12,-30 10,-50"), Royal),
        Coat = Part(CoatShape, "#FFEBC8", Band(-32, 9, Gold, 5)) + Detail(Star(10, -46, 14, 9, 8, round: 2), Gold, edge: 2.5),
        HoodTip = Feather(104, 44, -84, "#2F4FB5") + Feather(98, 46, -58, Royal) + Feather(80, 44, -30, "#5A80E6"),
        Hood = Part(HoodShape, Cream) + Trim(Gold),
        Brim = Part(Arc(20, -104, 60, 51, -168, -12).Thick(17), "#FFE3AE", Line(Ellipse(20, -104, 60, 52), "#C98A3E", 3, .9, (1, 13)))
            + Piece(Star(24, -158, 17, 10, 8, round: 2), Gold, null, 3, 3, 2) + Detail(Ellipse(24, -158, 6), Coral, null, 2, 0, 0)
            + Repeat(3, i => Piece(Drop(48 - 5 * i, 18).At(-44, -112, turn: 26 * i - 66), "#FFF6E0", null, 3, 3, 2))
            + Piece(Ellipse(-44, -112, 11), Gold, null, 3, 3, 2),
        Weapon = Shaft("#B5563C", 84) + Group(
            Piece(Star(0, 0, 30, 19, 8, round: 3), Gold, shade: 3),
            Piece(Smooth("0,-62! 15,-18 0,4 -15,-18"), "#FFF0D0", Fill(RoundBox(0, -70, 30, 80), "#F2B65A", .5), shade: 3),
            Piece(Ellipse(0, 0, 9), "#E8503A", null, 3, 3, 2)).At(0, -96),
    };

    /// <summary>
    /// All feathers share the root (0, -174), close to the hood-tip joint at (0, -172), so the
    /// plume keeps one origin.
    /// </summary>
    private static Drawing Feather(double length, double width, double turn, string colour) =>
        Part(Drop(length, width).At(0, -174, turn: turn), colour);
}
