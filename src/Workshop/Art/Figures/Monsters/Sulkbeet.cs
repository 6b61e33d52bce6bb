/*
 * Describes a monster in pink and violet by giving the base class its colours, joints, gains and a
 * drawing made from one body colour. The leaves are split into two parts, upright stalks in top-2
 * and a drooping fringe in top, so that each can move by its own amount.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A fat beetroot that pouts under a fringe of wilted leaves.</summary>
public sealed class Sulkbeet() : Monster("Hopper", "pink:#DC4A86 violet:#9A4CCB")
{
    /// <summary>
    /// Leaf and stalk colours don't follow the skin.
    /// </summary>
    private const string Wilted = "#8DB84A", Stalk = "#B83A7E";

    protected override string Joints => "back:30,-40 foot-back:22,-22 foot-front:-24,-22 body:0,-30 face:-14,-76 top:0,-128 top-2:6,-128";
    /// <summary>
    /// The upright stalks get more than twice the gain of the fringe, .7 against .3.
    /// </summary>
    protected override string Gains => "top:.3 top-2:.7";

    /// <summary>
    /// Both fringe leaves grow from 8,-136 and are turned past 90 degrees, to 128 and -107, so they
    /// hang to either side. Cheeks at -58 and 22 are centred on the mouth at -18. Only the normal
    /// mood gets the hand-drawn lip; the other moods keep what Pout made.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(60, 11),
        ["back"] = Piece(Smooth("30,-52! 70,-40 88,-48 94,-68! 100,-44 76,-24 24,-22!"), Deeper(colour, .2)),
        ["foot-back"] = Stub(24, Deeper(colour, .45), .85),
        ["foot-front"] = Stub(-24, Deeper(colour, .45), .85),
        ["top-2"] = Cord("M8 -126Q14 -186 44 -178", Stalk, 7) + Leaf(38, -180, 76, 132, "#5FA04C", Stalk)
            + Cord("M2 -126Q2 -150 -2 -166", Stalk, 7) + Leaf(-2, -160, 48, -28, Wilted, Stalk),
        ["body"] = Part(Smooth("0,-138 38,-122 66,-82 62,-40 0,-16 -62,-40 -68,-82 -40,-122"), colour,
            Line("M40 -104Q52 -100 58 -92M46 -58Q54 -60 62 -66M28 -34Q40 -36 50 -42", Deeper(colour, .4), 3.5)),
        ["eyes"] = Glare(-36, 8, -88, 16, colour, 12),
        ["cheeks:face"] = Each([-58, 22], x => Piece(Ellipse(x, -56, 21, 18), Paler(colour, .3), Cheek(x, -54, 12, 8))),
        ["mouth"] = Pout(-18, -54, 10, "#FF9BB0").Each((mood, mouth) => mood != Moods.Normal ? mouth
            : Detail(Ellipse(-18, -49, 10, 6), "#FF9BB0") + Line(Bow(-18, -50, 13, -13), EyeInk, 4.4)),
        ["top"] = Leaf(8, -136, 52, 128, "#5FA04C", Stalk) + Leaf(8, -136, 88, -107, Wilted, Stalk),
    };
}
