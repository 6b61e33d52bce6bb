/*
 * Describes a jug monster in teal and violet by giving the base class its colours, joints, gains
 * and a drawing made from one body colour. The jug leans by 5 degrees, and the other parts are
 * placed to suit the leaning shape.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A clay jug with a chipped rim, always about to spill.</summary>
public sealed class Sloshpot() : Monster("Hopper", "teal:#25A39A violet:#9A55C8")
{
    /// <summary>
    /// The top joint is left of centre because of the lean: a point at 0,-144 turned by -5 moves
    /// about 12.6 to the left.
    /// </summary>
    protected override string Joints => "back:40,-96 foot-back:24,-22 foot-front:-22,-22 body:0,-30 face:-12,-70 top:-14,-144";
    protected override string Gains => "back:.3 top:.5";

    /// <summary>
    /// The bands and zigzag are turned by -5 along with the outline, while the crack is added after
    /// that turn and so uses final coordinates. Eyes are round in most moods, but angry, hurt and
    /// sad take the matching Glare entry, placed at the same x values, -38 and 2.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(56, 11),
        ["back"] = Limb("M14 -130C74 -160 98 -90 46 -66", Orange, 13),
        ["foot-back"] = Stub(24, "#C8683A", .8),
        ["foot-front"] = Stub(-22, "#C8683A", .8),
        ["top"] = Piece(Smooth("14,-140! 8,-166 -16,-172 -40,-186 -66,-178 -72,-158! -58,-164 -46,-156 -40,-134!"), Water,
            Line("M-60 -174Q-44 -182 -28 -168", White, 3.4)) + Droplet(-80, -140, 7, turn: 16) + Droplet(-6, -190, 5, turn: 200),
        ["body"] = Part(Smooth("""
            -46,-152! -4,-154! 2,-142! 12,-152! 32,-154! 22,-132 28,-114 56,-88 56,-44 30,-16! -30,-16! -56,-44 -58,-86 -30,-114
            -28,-132
            """)
                .At(0, 0, 1, -5), colour, (Band(-160, 20, Orange) + Band(-40, 30, Orange, 4)
                + Line("M-56 -30l10 8l10 -6l10 8l10 -7l10 8l10 -8l10 7l10 -8l10 6l10 -8", Cream, 3)).Turned(-5)
                + Line("M-10 -142l-4 12l7 7l-3 8", Deeper(colour, .6), 2.6)),
        ["eyes"] = BallEyes([(-38, -84, 15, -10), (2, -86, 17, 10)], colour, cut: .55).Each((mood, eyes) =>
            mood is "angry" or "hurt" or "sad" ? Glare(-38, 2, -85, 17, colour)[mood] : eyes),
        ["mouth"] = FangMouth(-18, -58, 14, 13),
    };
}
