/*
 * Draws a curtain with a dark inside and a face, closed in from both sides by two mirrored halves.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A velvet curtain with a rod for shoulders and tassels for hands. It draws itself, and bows.</summary>
public sealed class Curtsy() : Monster("Flutter", "violet:#9C3FBC teal:#1C9A98")
{
    /// <summary>
    /// Fills the inside and is passed to the eyes as well, so the face belongs to the darkness and
    /// not to the skin.
    /// </summary>
    private const string Gloom = "#3A1B56";

    /// <summary>
    /// The left tassel hangs on the arm joint and the right one on top, each at the point where its
    /// cord starts, so they can swing apart.
    /// </summary>
    protected override string Joints => "body:0,-110 collar:0,-140 tail:0,-140 head:0,-120 face:-4,-96 arm:-68,-142 top:68,-142";
    protected override string Gains => "tail:.25 head:.3 arm:-.6";

    /// <summary>
    /// The face comes before the curtain halves, so they can pass over it, and the rod comes last
    /// to hide their upper edges. One half is drawn for the right and mirrored by the side, 1 or
    /// -1. The gold tie is placed by its left edge, so its middle is mirrored first: 45 - 13 gives
    /// 32 to 58, and -45 - 13 gives -58 to -32.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(56, 8, opacity: .3),
        ["body"] = Part(Smooth("-44,-144! 44,-144! 40,-60 34,-22! 16,-30 0,-18 -18,-28 -36,-20! -40,-60"), Gloom, shade: 0, rim: 0),
        ["eyes"] = Glare(-19, 13, -92, 14.5, Gloom, ink: PaleGold),
        ["mouth"] = FangMouth(-4, -66, 13, 13),
        ["tail"] = BothSides(side =>
            Part(Smooth("2,-146! 58,-146! 60,-96 52,-58! 68,-26 78,0! 58,-2 42,6 22,0! 34,-30 38,-58! 34,-92 18,-120").Scaled(side, 1),
                colour,
                Line(((Shape)"M30 -140Q46 -104 44 -60L42 0M48 -140Q54 -100 48 -60L60 -4").Scaled(side, 1), Deeper(colour, .4), 3.2)
                + Band(-10, 20, Gold),
                shade: 4) + Detail(RoundBox(side * 45 - 13, -63, 26, 10, 5), Gold)),
        ["arm"] = Cord("M-68 -142Q-84 -128 -82 -108", Gold, 3.5, 2.4) + Tassel(-82, -112, Cream, .85),
        ["top"] = Cord("M68 -142Q84 -128 82 -108", Gold, 3.5, 2.4) + Tassel(82, -112, Cream, .85),
        ["rod:body"] = Piece(RoundBox(-78, -152, 156, 10, 5), Gold) + BothSides(side => Piece(Ellipse(side * 82, -147, 11), Gold))
            + Piece(Puff("-38,-144,21 0,-142,22 38,-144,21") & RoundBox(-58, -158, 116, 50, 5), Paler(colour, .15),
                Line("M-56 -140Q-38 -118 -19 -140Q0 -116 19 -140Q38 -118 56 -140", Gold, 3.4))
            + Piece(CrownShape().At(0, -158, .3), Gold),
    };
}
