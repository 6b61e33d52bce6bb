/*
 * Draws a boss from vector parts in one set of coordinates, with the ground at y 0 and height
 * counted as negative y. Boss.Figures reads Joints, Gains and Parts and puts them into one figure
 * on the default Brute rig. The names in Joints recur as keys in Parts or after a colon, as in
 * whiskers:face, so a drawing and its joint have to move together. Eyes, foam and stripes come
 * from Anatomy, the heavier body pieces from Boss, and both tub feet from Claw.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The master of the royal bath: a catfish that commands a clawfoot tub, with a back brush for a sabre.</summary>
public sealed class AdmiralSoak : Boss
{
    private const string Foam = "#F0FAFF", Paper = "#FFF6E2";

    /// <summary>
    /// The tool joint is the centre of the fist, and Parts repeats -146,-180 in the tool's At and
    /// in Fist. Change all three together, or the brush leaves the hand.
    /// </summary>
    protected override string Joints => """
        cape:110,-130 foot-back:88,-44 foot-front:-84,-44 head:0,-170 face:-20,-240 top:0,-300 arm-front:-76,-180 tool:-146,-180
        """;

    protected override string Gains => "body:.6 cape:1.6 arm-front:.8  head:.6";

    /// <summary>
    /// The head runs down to -110, past the tub's top edge at -124, so that the body, listed after
    /// it, covers the cut end. The whiskers are drawn for one side and mirrored before they shift
    /// to the mouth's middle at -26, which makes them start at -12 and -40. The brush is built with
    /// its handle across the origin, so its tilt of -12 turns it about the grip.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(160, 18, opacity: .5),
        ["cape"] = Part(Smooth("92,-120! 118,-180 100,-244! 140,-220! 184,-240! 156,-178 140,-120!"), Deeper(Blue, .15),
            Line("M134 -170L122 -216M142 -170L160 -214", Water, 4)),
        ["foot-back"] = Claw(88, 1),
        ["foot-front"] = Claw(-84, -1),
        ["head"] = Bulk(Smooth("-6,-314 70,-288 96,-220 84,-110! -88,-110! -112,-216 -82,-288"), Blue,
            Fill(Ellipse(-24, -160, 76, 62), "#D8F0F8") + Spots("62,-254,8 74,-228,6 52,-230,4", Deeper(Blue, .3))),
        ["eyes"] = Glare(-62, 16, -260, 22, Blue),
        ["mouth"] = FangMouth(-26, -210, 42, 24),
        ["whiskers:face"] = BothSides(side =>
            Cord(((Shape)"M14 -226C60 -246 100 -236 108 -204Q110 -186 96 -188").Scaled(side, 1).At(-26, 0), Cream, 8)),
        ["body"] = Part(Puff("-116,-140,22 -84,-142,24 -48,-134,19 -8,-134,17 30,-138,21 68,-142,23 104,-140,22 128,-138,15"), Foam,
                outline: "#5A8FC8")
            + Bulk(Smooth("-142,-124! 146,-124! 130,-62 84,-32 0,-28 -82,-32 -126,-62"), Cream, Band(-100, 9, Blue, 3))
            + Part(RoundBox(-154, -134, 312, 22, 11), Paper)
            + Piece(Ellipse(-10, -72, 31) - Ellipse(-10, -72, 15), Coral, Line("M-40 -102L20 -42M20 -102L-40 -42", White, 13))
            + Piece(Ellipse(92, -156, 21, 14) | Ellipse(80, -176, 12), "#FFE25E") + Detail(Ellipse(66, -173, 7, 4), Orange, edge: 2)
            + Spots("78,-179,2.4", EyeInk),
        ["top"] = (Part(Polygon("-92,-310 0,-404 92,-310", 5), Paper, Line("M-20 -366H20", EyeInk, 8, .6)
                + Line("M-40 -348H-6M-52 -336H-6M6 -348H40M6 -336H52", Hairline, 3.4))
            + Part(Polygon("-128,-330 0,-322 128,-330 96,-288 -96,-288", 5), Paper,
                Line("M-96 -313H-30M-88 -302H-30M30 -313H96M30 -302H88", Hairline, 3.4))
            + Piece(Star(0, -306, 20, 14, 10, round: 2), Gold, Spots("0,-306,7", Coral))).Turned(6, 0, -300),
        ["tool"] = (Part(RoundBox(-44, -170, 40, 66, 6), Cream, Ticking(DeepGold, 11, 2.6, 90))
            + Part(RoundBox(-7, -120, 14, 152, 7) | RoundBox(-13, -180, 28, 86, 14), "#C98A54")
            + Piece(RoundBox(-26, -34, 52, 12, 6), Gold)).At(-146, -180, 1, -12),
        ["arm-front"] = Arm("M-80 -176Q-110 -160 -142 -178", Blue, 32),
        ["fist"] = Fist(-146, -180, Paler(Blue, .25), 22),
    };

    /// <summary>
    /// The outline and its toe lines are mirrored around 0 before they move to x; the other order
    /// would throw the foot across the figure. Claw(88, 1) points right to about 124, Claw(-84, -1)
    /// left to about -120.
    /// </summary>
    private static Drawing Claw(double x, int side) =>
        Part(Smooth("-22,-60 18,-60 16,-30 36,-14 34,2! -10,2! -8,-24").Scaled(side, 1).At(x, 0), Gold,
            Line(((Shape)"M8 -10V2M22 -10V2").Scaled(side, 1).At(x, 0), DeepGold, 3.4));
}
