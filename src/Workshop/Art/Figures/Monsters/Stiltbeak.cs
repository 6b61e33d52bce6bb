/*
 * Describes a long-legged monster in steel and pink, passing colours to the base class and
 * overriding joints, gains, scale and drawing. Draw makes the parts from one body colour, with
 * fixed colours for legs, wing and beak. Stilt draws both legs from an x position and a colour.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A heron, all neck and legs, with a reed behind the ear and nothing between the ears.</summary>
public sealed class Stiltbeak() : Monster("Strutter", "steel:#B9D0F0 pink:#F78FB8")
{
    /// <summary>
    /// The foot joints lie at the hips, y -66, and use the same x values, 26 and 4, that Draw
    /// passes to Stilt.
    /// </summary>
    protected override string Joints =>
        "tail:44,-84 foot-back:26,-66 foot-front:4,-66 body:14,-72 head:-10,-92 face:-22,-166 top:0,-164 limb-front:6,-98";

    protected override string Gains => "foot-back:.5 foot-front:.5 limb-front:.7";
    protected override double Scale => .94;

    /// <summary>
    /// The neck line is thickened into a shape and merged with the skull, so one outline runs round
    /// both. Of the two beak drawings, the second has its halves apart, with tips at y -126 and
    /// -158.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(50, 9),
        ["foot-back"] = Stilt(26, "#D8742E"),
        ["foot-front"] = Stilt(4, Orange),
        ["tail"] = Piece(Smooth("40,-100! 82,-92! 70,-84! 84,-72! 66,-70! 72,-58! 34,-68!"), Blue),
        ["body"] = Part(Smooth("-22,-94 10,-112 46,-102 56,-78 24,-58 -12,-66"), colour),
        ["top"] = Cord("M-4 -156L28 -196", Green, 3.5, 2.4) + Piece(((Shape)"M22 -188L38 -208").Thick(13), Brown)
            + Leaf(0, -166, 46, 96, Blue, "#8FC4F0"),
        ["head"] = Part(((Shape)"M-4 -88C-46 -100 -22 -122 -8 -134Q2 -146 -10 -158").Thick(20) | Ellipse(-18, -168, 30, 25), colour,
            Fill(Ellipse(-12, -194, 34, 12), Blue), shade: 4),
        ["eyes"] = BallEyes([(-37, -174, 11, 6), (-11, -172, 13, -6)], colour, cut: .62),
        ["mouth"] = Beak(
            Piece(Polygon("-30,-164 -24,-146 -104,-144,2", 7), Orange, Line("M-100 -145L-26 -154", DeepGold, 2.4)),
            Piece(Polygon("-30,-156 -24,-144 -92,-126,2", 5), "#D8742E") + Piece(Polygon("-32,-166 -26,-152 -106,-158,2", 5), Orange)),
        ["limb-front"] = Piece(Smooth("2,-98 26,-104 52,-88 62,-66! 44,-70! 40,-64! 10,-74"), Blue,
            Line("M24 -86L44 -72M32 -94L52 -78", "#8FC4F0", 3)),
    };

    /// <summary>
    /// The leg bends at x + 5 and comes back to x at the ground. For x 26 the knee is at 31, where
    /// the round joint covers the bend, and the toes run from 4 to 35, longer on the left because
    /// the bird faces that way.
    /// </summary>
    private static Drawing Stilt(double x, string colour) =>
        Cord($"M{x} -68L{x + 5} -36L{x} -3M{x - 22} -2H{x + 9}", colour, 5) + Detail(Ellipse(x + 5, -36, 5.5), colour);
}
