/*
 * Draws a pumpkin-headed boss with a straw hat and a watering can, in one table of named drawings
 * built from shared shape helpers. Parts runs from the shadow to the front fist, and Joints gives
 * points in the same coordinates for some of those names. The hand, the can and its joint meet
 * near one spot, so a change to one of them has to be carried to the others.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The royal gardener, a blue-green pumpkin in a straw hat. He waters everything, lamps too.</summary>
public sealed class Gourdon : Boss
{
    private const string Rind = "#2FAAA0", Vine = "#58A844", Straw = "#F7CB62";

    /// <summary>
    /// The tool joint is the centre of the front fist, -150,-112, and the arm joints lie within a
    /// few units of where the arm paths start.
    /// </summary>
    protected override string Joints => "head:0,-170 face:-16,-230 top:0,-300 arm-front:-92,-150 tool:-150,-112 arm-back:88,-150";
    protected override string Gains => "head:.7 tool:.85";

    /// <summary>
    /// The head is four overlapping ellipses joined with | into one outline. The moustache is
    /// mirrored around x 0 and only then moved 20 to the left, onto the mouth's centre. The hat is
    /// drawn level and tilted as a whole by 5 degrees around 0,-300, which is the top joint.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(146, 18, opacity: .5),
        ["arm-back"] = Arm("M84 -150Q140 -140 136 -92", Deeper(Vine, .2), 28) + Leaf(128, -134, 50, 66) + Fist(136, -80, Cream, 25),
        ["foot-back"] = Boot(52, Deeper(Vine, .35), Band(-10, 20, Brown)),
        ["foot-front"] = Boot(-42, Vine, Band(-10, 20, Brown)),
        ["body"] = Bulk(Ellipse(0, -116, 100, 76), Orange, Line(RoundBox(-46, -118, 68, 46, 12), Cream, 3.4, dash: (6, 8)))
            + BothSides(side => Detail(Ellipse(side * 54 - 10, -130, 9), Gold)),
        ["head"] = Bulk(Ellipse(-76, -228, 54, 74) | Ellipse(72, -228, 54, 74) | Ellipse(-32, -228, 54, 84)
            | Ellipse(30, -228, 54, 84), Rind,
            Line("M-62 -304Q-118 -230 -64 -150M60 -304Q112 -230 60 -150M20 -310Q70 -230 20 -146", Deeper(Rind, .35), 5)),
        ["eyes"] = Glare(-56, 14, -246, 25, Rind),
        ["mouth"] = FangMouth(-20, -192, 34, 27, 3),
        ["moustache:face"] = BothSides(side =>
            Cord(((Shape)"M0 -208C30 -222 44 -186 76 -194C104 -204 92 -236 74 -226Q66 -216 78 -212").Scaled(side, 1)
                .At(-20, 0), "#B4E05A", 10)
            + Leaf(side * 4 - 20, -208, 54, side * 104, "#B4E05A")) + Piece(Ellipse(-21, -214, 15, 13), Orange),
        ["top"] = (Cord("M6 -366Q2 -396 30 -400", Vine, 15)
            + Part(Smooth("-66,-312! -54,-362 0,-376 56,-362 68,-312!"), Straw, Band(-338, 26, Coral, 3))
            + Part(Smooth("-158,-292! -90,-318 0,-322 90,-318 156,-292! 124,-284! 114,-294! 102,-284! 0,-292 -90,-282"), Straw,
                Ticking(DeepGold, 20, 2.6, 30, .45))).Turned(5, 0, -300),
        ["tool"] = (Cord("M-22 -82C34 -96 30 10 -26 -8", Orange, 11) + Limb("M-84 -22L-124 -92", Steel, 16)
                + Piece(Polygon("-114,-92 -118,-126 -156,-102 -130,-82", 5), Gold, Spots("-126,-112,2.6 -140,-103,2.6 -127,-100,2.6", Wine))
                + Part(Polygon("-86,-92 -26,-92 -16,6 -96,6", 10), Steel, Band(-50, 20, Orange))
                + Piece(RoundBox(-90, -100, 68, 13, 6), Steel))
            .At(-146, -100, .9, 12),
        ["arm-front"] = Arm("M-88 -144Q-112 -100 -146 -110", Vine, 28),
        ["fist"] = Fist(-150, -112, Cream, 26),
    };
}
