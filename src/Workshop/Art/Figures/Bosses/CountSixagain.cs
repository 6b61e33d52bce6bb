/*
 * Draws a boss as a cube seen from a corner, with a front, a right side and a top painted onto one
 * outline. It passes "Hopper" to Boss, which gives it a Stride of 1.5, and Boss.Figures collects
 * Joints, Gains and Parts. There are no helper methods here: the dots come from small index sums
 * inside the body entry.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The royal games master, an ivory die with six dots on every side. Two of them are his eyes.</summary>
public sealed class CountSixagain() : Boss("Hopper")
{
    private const string Velvet = "#7A38B0", Bone = "#FFF3DC";

    /// <summary>
    /// The face joint lies at x -36, midway between the eyes at -88 and 16; mouth and moustache use
    /// the same middle.
    /// </summary>
    protected override string Joints => "back:20,-250 foot-back:46,-50 foot-front:-56,-50 body:0,-60 face:-36,-170 top:10,-290";
    protected override string Gains => "back:.35 top:.4 figure:.8 face:.4";

    /// <summary>
    /// The front paints four dots, at x -96 and 24 and y -132 and -84, and the eyes make it six, so
    /// moving the eyes breaks the count. The side and top dots use whole-number division: i / 2
    /// picks the pair and i % 2 the place in it, so i = 3 on the side gives 106,-182. The monocle
    /// repeats the right eye's centre, 16,-208. The hat is built with its brim on the origin and
    /// then set on the die's top edge at -296.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(150, 18, opacity: .5),
        ["back"] = Part(Smooth("""
            -100,-240! -150,-326! -60,-300 60,-306 164,-340! 132,-244! 170,-150 204,-40! 172,-54 150,-22! 120,-44 94,-18! 60,-40
            -100,-50!
            """), Velvet,
            Fill("M-138 -314L-60 -290L60 -296L152 -328L122 -240H-96Z", Coral)
                + Line("M132 -200L150 -24", Deeper(Velvet, .5), 4), shade: 10),
        ["foot-back"] = Boot(52, Deeper(Velvet, .3), Band(-52, 10, Gold)),
        ["foot-front"] = Boot(-52, Velvet, Band(-52, 10, Gold)),
        ["body"] = Part(Polygon("-132,-252 -76,-296 124,-296 124,-100 62,-52 -132,-52", 24), Bone,
            Fill("M60 -250L130 -300V-40H60Z", "#E8B8B0", .75) + Line("M-116 -250H44Q60 -250 60 -232V-68M58 -248L112 -288", White, 5, .9)
            + Repeat(6, i => Fill(Ellipse(80 + i % 2 * 26, -214 + i / 2 * 52 - i % 2 * 20, 8, 15), Velvet)
                + Fill(Ellipse(-68 + i / 2 * 54 + i % 2 * 26, -263 - i % 2 * 19, 15, 6), Velvet))
            + Repeat(4, i => Fill(Ellipse(-96 + i % 2 * 120, -132 + i / 2 * 48, 17), Velvet)), rim: 4),
        ["eyes"] = Glare(-88, 16, -208, 27, Velvet),
        ["monocle:face"] = Cord(Ellipse(16, -208, 33), Gold, 4.5, 2.4),
        ["mouth"] = FangMouth(-36, -134, 25, 30),
        ["moustache:face"] = Moustache(-36, -156, 1.15, Coral),
        ["top"] = (Part(Polygon("-34,0 -42,-76 42,-76 34,0", 8), Velvet, Band(-26, 16, Coral))
                + Piece(RoundBox(-58, -8, 116, 16, 8), Velvet)
                + Detail(RoundBox(-12, -20, 24, 36, 3).At(26, -40, 1, 14), Bone, Fill(Ngon(26, -43, 8, 4, round: 1), Coral)))
            .At(40, -296, 1, 10),
    };
}
