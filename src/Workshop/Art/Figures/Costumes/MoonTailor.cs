/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. Tape
 * draws the measuring tape for both the cape and the collar, and Pin the two star pins. The moon
 * goes into Tuft, in front of the hood, while its small hanging star goes into Pendant, behind it.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A crescent moon curved over a midnight hood, star pins, and a measuring tape for a scarf.</summary>
public sealed class MoonTailor() : Costume(112, "moontailor")
{
    private const string Midnight = "#4A48AE", Moon = "#FFF0B8";

    /// <summary>
    /// The lantern joint at (62, -226) is the top of the pendant's thread, so the two change
    /// together. The ring round the face repeats the ellipse of Trim because it needs a stitched
    /// line, which Trim has no parameter for. The needle's eye is cut out from y 16 to 32, and the
    /// thread starts inside it at 26.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Midnight, Cuff: Steel, Trousers: "#38307E", Boots: Steel)
    {
        Joints = "hood-tip:0,-130 lantern:62,-226",
        Gains = "hood-tip:.2",
        Cape = Tape("M-14 -56C-44 -62 -56 -28 -80 -34S-106 -28 -110 -14"),
        Coat = Part(CoatShape, Midnight, Fill(Polygon("0,-76 24,-76 22,-6 4,-6", 0), Periwinkle) + Spots("13,-32,3.4 13,-21,3.4", PaleGold)
            + Line(Bow(2, -23, 44, 14), Steel, 2.2, 1, (3, 6))),
        Collar = Tape("M-16 -52Q-20 -38 -16 -26") + Tape("M-30 -60Q6 -40 40 -58"),
        HoodTip = Glow(-30, -170, 96, Moon, .45) + Pin(62, -152, 52) + Pin(73, -128, 72),
        Tuft = Part(Smooth("66,-226! 20,-244 -42,-232 -84,-182 -88,-120 -62,-78 -26,-62! -44,-100 -46,-148 -22,-192 20,-216"), Moon,
            Spots("-68,-158,8 -44,-206,6.5 -68,-122,4.5 -10,-226,4", "#E9C47E", .8)),
        Pendant = Line("M62 -226V-208", OutlineOf(Gold), 3) + Detail(Star(62, -200, 13, 6.5, round: 2), Gold),
        Hood = Part(HoodShape, Midnight,
            Sparkle(-34, -146, 7) + Sparkle(4, -170, 6) + Sparkle(-44, -112, 5) + Spots("-16,-160,2 30,-168,2", Moon))
            + Part(Ellipse(22, -108, 56, 49), Periwinkle, Line(Ellipse(22, -108, 52, 46), Steel, 2, 1, (3, 6)), 3.2),
        Weapon = Piece(Smooth("0,-136! 7,-70 9,-6 11,26 0,40 -11,26 -9,-6 -7,-70") - Ellipse(0, 24, 3, 8), Steel, shade: 3)
            + Cord("M0 26C30 30 34 -4 22 -22S34 -58 24 -70", Gold, 2.6, 2) + Sparkle(-4, -118, 13),
    };

    /// <summary>
    /// Moves the dashed marks up by 3.5: on a level stretch they cover -5 to -2 of a tape that
    /// reaches 5.5 either way, so they keep to its upper edge.
    /// </summary>
    private static Drawing Tape(Shape path) => Cord(path, Gold, 11) + Line(path, Wine, 3, .8, (1.5, 7)).At(0, -3.5);

    /// <summary>
    /// Stem and star are joined at the origin first and then turned as one, which keeps the star on
    /// its stem at any angle.
    /// </summary>
    private static Drawing Pin(double x, double y, double turn) =>
        (Cord("M0 10V-14", Steel, 2.4, 2) + Detail(Star(0, -19, 10, 5, round: 2), Gold, edge: 2.4)).At(x, y, turn: turn);
}
