/*
 * Draws a dragonfly from three wings of one pattern, a can for a tail, and a face with glasses.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A patient dragonfly in round glasses, whose tail is a watering can.</summary>
public sealed class Dripwing() : Monster("Flutter", "teal:#22AFA2 violet:#A05AD0")
{
    /// <summary>
    /// The three wing joints repeat the root points given to Wing below. Change them in pairs, or a
    /// wing beats about a point beside its root.
    /// </summary>
    protected override string Joints =>
        "wing-back:-8,-84 wing-front:4,-84 wing-low:6,-78 body:0,-66 tail:14,-58 head:-26,-72 face:-44,-84 top:-48,-112";

    protected override string Gains => "tail:.6";

    /// <summary>
    /// Wings and tail lie behind the body. The glasses follow the eyes, so the rims stay on top,
    /// and sit on the face bone to move with them. The mouth shows its bored picture at rest; that
    /// mood is looked up by name, so the mouth must have it.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(50, 8, opacity: .3),
        ["wing-back"] = Wing(-8, -84, 88, -6),
        ["wing-low"] = Wing(6, -78, 92, 68),
        ["wing-front"] = Wing(4, -84, 104, 32),
        ["tail"] = Cord("M78 -50Q108 -52 100 -24Q96 -12 80 -14", Blue, 6)
            + Limb("M10 -62Q40 -68 58 -46", colour, 20, Ticking(Cream, 16, 5, 14))
            + Limb("M44 -12L6 -22", Blue, 10) + Piece(Polygon("10,-28 -10,-40 -18,-8 8,-16", 3), Gold)
            + Part(Polygon("44,-52 82,-52 88,2 38,2", 8), Blue, Band(-34, 8, Cream)) + Droplet(-26, -6, 6) + Droplet(-14, 12, 5),
        ["body"] = Part(Ellipse(-4, -66, 28, 22), colour),
        ["top"] = Cord("M-54 -112Q-58 -134 -72 -138M-36 -114Q-34 -136 -44 -146", colour, 3, 2.2),
        ["head"] = Part(Ellipse(-44, -82, 39, 35), colour),
        ["eyes"] = Glare(-66, -26, -90, 15, colour, 10),
        ["glasses:face"] = Cord(Ellipse(-67, -90, 18), Cream, 3.4, 2) + Cord(Ellipse(-25, -90, 20), Cream, 3.4, 2),
        ["mouth"] = FangMouth(-48, -64, 11, 9).Usually("bored"),
    };

    /// <summary>
    /// The wing grows upward from 0,0 and is then turned about that root. Outline and veins take
    /// the same move and turn, which keeps the veins inside the glass.
    /// </summary>
    private static Drawing Wing(double x, double y, double length, double turn) => GlassWing(
        Drop(length, 34).At(x, y, 1, turn), ((Shape)"M0 -8V-74M0 -36L9 -54M0 -46L-9 -64").At(x, y, 1, turn), "#C4EAF8", "#3F7CB0");
}
