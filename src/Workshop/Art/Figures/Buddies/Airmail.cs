/*
 * Draws a pigeon with a cap and a full mailbag, and leaves it to Buddy to wrap the drawings in a
 * figure on the "Strutter" rig. Joints gives each slot a position and Parts gives it a drawing
 * under the same slot name, so a slot has to be renamed in both. Coordinates are absolute and grow
 * more negative upward: the feet sit at y -22 and the cap at -140. The shadow, eyes and mouth have
 * no joint, while face is a joint without a drawing.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A proud pigeon with a postman's cap and an overfull mailbag.</summary>
public sealed class Airmail() : Buddy(105, "Airmail", "Strutter")
{
    private const string Dove = "#BFD0EE", Slate = "#8496CC", Bag = "#C9793E";

    protected override string Joints => """
        tail:-30,-40 load:-30,-70 limb-back:36,-74 foot-back:18,-22 foot-front:-8,-22 body:2,-34 head:16,-88 face:26,-120 top:16,-140
        limb-front:-4,-78
        """;

    protected override string Gains => "limb-front:.7 limb-back:.8";

    /// <summary>
    /// The load is built around 0,0, then turned by -22 and moved to -56,-72 as one group, so edits
    /// inside its brackets use the bag's own coordinates. There the bag spans x -28 to 28 and its
    /// flap -34 to 34. The strap across the body is painted in Bag to match it. Beak takes a closed
    /// and an open drawing; both start the upper half at 24,-113, so the beak opens without
    /// shifting on the face.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(52, 9),
        ["tail"] = Part(Smooth("-20,-56! -84,-44! -86,-32 -78,-28! -78,-18 -66,-16! -16,-22!"), Slate,
            Line("M-76 -52L-62 -10", "#565E9E", 8)),
        ["load"] = (Letter().At(-20, -30, .95, -48) + Letter("#FFD0DC").At(-2, -38, .95, -80) + Letter().At(12, -28, .9, 14)
            + Part(RoundBox(-28, -24, 56, 50, 14), Bag, Fill(RoundBox(-34, -30, 68, 26, 10), Coral))
            + Detail(Ellipse(-4, -4, 6), Gold)).At(-56, -72, turn: -22),
        ["limb-back"] = Part(Smooth("28,-84 54,-76 70,-46! 50,-40 30,-48"), Slate),
        ["foot-back"] = BirdFoot(18, "#F2766A"),
        ["foot-front"] = BirdFoot(-8, "#F2766A"),
        ["body"] = Part(Smooth("10,-106 46,-96 62,-62 44,-24 4,-13 -34,-30 -36,-62 -14,-84"), Dove,
            Fill(Ellipse(36, -52, 24, 30), "#F0F4FF", .8) + Line("M-20 -84Q24 -74 44 -22", Bag, 8)),
        ["head"] = Part(Smooth("18,-150 46,-140 52,-114 50,-88 36,-80! 26,-86! 16,-78! 6,-86! -10,-84! -12,-118 -6,-140"), Dove,
            Band(-101, 9, "#4FC4B0", 3, 20) + Band(-92, 20, "#B07AE0", 3, 20)) + Cheek(4, -110, 6, 4.5),
        ["eyes"] = CuteEyes(14, 40, -122, Dove, 6, 8.5),
        ["mouth"] = Beak(
            Detail(Smooth("24,-113 38,-115 56,-105! 38,-102 25,-104"), Gold),
            Detail(Smooth("26,-108 38,-106 54,-94! 34,-97"), Orange) + Detail(Smooth("24,-113 38,-117 58,-113! 38,-106 25,-106"), Gold)),
        ["top"] = Piece(Smooth("20,-147 44,-149 60,-141! 42,-137 20,-139"), "#8E2F44", shade: 2)
            + Piece(Polygon("-2,-138 -10,-160 22,-170 46,-167 42,-143", 7), Coral, Line("M-14 -140L52 -148", Gold, 6))
            + Detail(Ellipse(26, -158, 5.5), Gold, edge: 2.2),
        ["limb-front"] = Part(Smooth("4,-84 16,-62 2,-38 -44,-28! -36,-52 -18,-78"), "#A6B8E4",
            Line("M-28 -62L-8 -36M-36 -50L-22 -30", "#565E9E", 5.5)),
    };
}
