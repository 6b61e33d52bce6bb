/*
 * Describes a four-legged monster in periwinkle and violet through its colours, joints, one gain
 * and a drawing made from one wool colour. Legs, ears and face keep fixed colours. The blanket is
 * part of the near back leg, tied at the ankle, and therefore travels with that leg's joint.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A sheep with nobody to count. It has rings under its eyes and drags its blanket along.</summary>
public sealed class Tossturn() : Monster("Trotter", "periwinkle:#A0A6F6 violet:#BC7CE0")
{
    /// <summary>
    /// Rings colours the patches under the eyes and is also passed to BallEyes, so the two blend
    /// into each other.
    /// </summary>
    private const string Shin = "#4C3A78", Rings = "#A888C8";

    protected override string Joints => """
        tail:78,-92 leg-far-front:-10,-34 leg-far-back:34,-34 leg-near-front:-32,-34 leg-near-back:52,-34 body:10,-48 head:-36,-76
        face:-52,-86 ear-far:-78,-104 ear-near:-22,-104 top:-48,-118
        """;

    /// <summary>
    /// This leg carries the blanket, and the low gain holds down the swing of both.
    /// </summary>
    protected override string Gains => "leg-near-back:.35";

    /// <summary>
    /// The five fringe threads follow the blanket's right edge, from 122,-3 at i = 0 to 110,-39 at
    /// i = 4; reshape the blanket and this formula must follow. In the body, the last circle,
    /// radius 40, fills the middle of the fleece. The eye patches reach about 13 units below the
    /// eyes, which is what shows as tired rings.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(84, 12),
        ["tail"] = Piece(Puff("88,-98,13 96,-90,9"), colour),
        ["leg-far-back"] = Leg(28, Deeper(Shin, .3), 8, 46),
        ["leg-far-front"] = Leg(-8, Deeper(Shin, .3), 8, 46),
        ["leg-near-back"] = Leg(52, Shin, 9, 46)
            + Repeat(5, i => Cord($"M{122 - i * 3} {i * -9 - 3}l10 -2", Cream, 3, 2))
            + Piece(Smooth("56,-18! 72,-34 92,-30 110,-44! 114,-22 124,0! 104,3 88,-4 72,0 56,-8!"), Blue,
                Spots("78,-22,4 94,-14,4 104,-28,4 110,-8,4", Cream) + Line("M58 -13L76 -10", Deeper(Blue, .4), 2.4))
            + Detail(Drop(22, 13).At(44, -14, 1, -70), Blue) + Detail(RoundBox(40, -19, 24, 12, 6), Blue),
        ["leg-near-front"] = Leg(-32, Shin, 9, 46),
        ["body"] = Cord("M30 -140q-4 -20 10 -20q10 4 2 10M62 -122q12 -18 20 -8", colour, 3, 2.4)
            + Part(Puff("-24,-112,28 16,-120,29 52,-104,28 62,-70,26 36,-52,25 0,-50,25 -30,-62,26 14,-84,40"), colour,
                Each([(20, -112), (54, -84), (18, -62)], curl => Line(Spiral(curl.Item1, curl.Item2, 11, 1.3), Deeper(colour, .3), 3))),
        ["ear-far"] = Piece(Drop(40, 20).At(-76, -106, 1, -136), Shin),
        ["head"] = Part(Smooth("-50,-124 -16,-104 -18,-64 -54,-38 -86,-54 -86,-100"), Cream,
                Fill(Ellipse(-70, -82, 16, 18) | Ellipse(-36, -81, 18, 20), Rings))
            + Fill(Polygon("-68,-64 -54,-64 -61,-57", 2), "#D8608A"),
        ["ear-near"] = Piece(Drop(44, 22).At(-22, -108, 1, 140), Shin),
        ["eyes"] = BallEyes([(-70, -90, 13, 6), (-36, -90, 15, -6)], Rings, "#FFC9A0", .1),
        ["mouth"] = CuteMouth(-60, -56, 9).Usually("bored"),
        ["top"] = Piece(Puff("-70,-120,13 -50,-130,16 -30,-122,14"), colour),
    };
}
