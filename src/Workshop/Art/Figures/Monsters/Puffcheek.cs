/*
 * Describes a monster in steel and violet through the base constructor, a joint list, one gain and
 * a drawing made from a single colour. The cloud is the head part; body exists as a joint at the
 * same point but has no drawing of its own.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A little cloud in a party hat that takes every lamp for a birthday candle.</summary>
public sealed class Puffcheek() : Monster("Flutter", "steel:#CFE0F8 violet:#BE8CE8")
{
    /// <summary>
    /// Body and head share 0,-56, so shifting the cloud means shifting both.
    /// </summary>
    protected override string Joints => "body:0,-56 tail:56,-40 head:0,-56 face:-20,-58 top:10,-100";
    protected override string Gains => "top:.4";

    /// <summary>
    /// The last circle of the head, radius 36, fills the middle of the ring made by the other
    /// seven. Pout supplies the mouth, but its normal mood is replaced by a small open oval; the
    /// other moods pass through unchanged.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(54, 8, opacity: .3),
        ["tail"] = Piece(Puff("82,-30,15 96,-36,11"), colour) + Detail(Ellipse(114, -50, 6), colour),
        ["head"] = Part(Puff("-36,-78,30 4,-84,32 40,-68,28 54,-42,24 22,-30,26 -18,-30,26 -50,-48,26 0,-56,36"), colour,
            Band(-26, 40, Periwinkle, 6, opacity: .4) + Line(Spiral(50, -56, 13, 1.3), Periwinkle, 3, .7), outline: "#4A3C88"),
        ["eyes"] = Glare(-40, -2, -74, 15, colour),
        ["cheeks:face"] = Each([-62, 12], x => Piece(Ellipse(x, -42, 22, 20), "#FBB0CC", Spots($"{x - 7},-49,4", White, .8))),
        ["mouth"] = Pout(-27, -40, 10, "#EE5F8E")
            .Each((mood, mouth) => mood != Moods.Normal ? mouth : Fill(Ellipse(-26, -40, 5, 6), EyeInk)),
        ["top"] = Part(Smooth("-14,-108! 28,-170! 40,-98! 12,-98"), Pink, Ticking(PaleGold, 22, 9, -52), shade: 4)
            + Detail(Star(29, -172, 13, 8, 7, round: 2), Gold),
    };
}
