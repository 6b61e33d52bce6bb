/*
 * Draws a four-legged buddy coated in wax, with a flame on its raised trunk. Joints and Parts are
 * matched by name, and Ear draws both ears. The wax on the trunk's tip belongs to the head, while
 * wick, flame and glow form the "top" part on a joint of their own.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A young tapir dipped in wax up to the belly, with a small flame on his trunk.</summary>
public sealed class Taper() : Buddy(113, "Taper", "Trotter")
{
    private const string Hide = "#8088EE", Wax = "#FFF3DC";

    protected override string Joints => """
        tail:-62,-62 leg-far-back:-30,-30 leg-far-front:24,-30 leg-near-back:-46,-30 leg-near-front:8,-30 body:-14,-40
        head:18,-62 face:40,-90
        ear-far:6,-112 ear-near:44,-120 top:102,-118
        """;

    protected override string Gains => "head:.8";

    /// <summary>
    /// The wax on the body is one fill with a wavy upper edge; it runs well past the body's
    /// outline, down to y 0, and so has to stay the inner drawing of that Part instead of being
    /// added with +. The legs take the same colour to carry on the coat. The wick starts at y -123,
    /// level with the top of the wax on the trunk.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(66, 10),
        ["tail"] = Piece(Drop(24, 15).At(-60, -62, turn: -70), Hide, shade: 2),
        ["leg-far-back"] = Leg(-30, Shaded(Wax), 11, 38),
        ["leg-far-front"] = Leg(24, Shaded(Wax), 11, 38),
        ["leg-near-back"] = Leg(-46, Wax, 12, 38),
        ["leg-near-front"] = Leg(8, Wax, 12, 38),
        ["body"] = Part(Smooth("-68,-54 -52,-88 -10,-94 32,-78 40,-44 24,-22 -18,-18 -56,-24"), Hide,
            Line("M-54 -74Q-40 -84 -24 -84M-52 -63H-44M-34 -69Q-24 -73 -14 -72", Wax, 4.5, .85)
            + Fill(Smooth("-80,-48! -62,-54 -48,-45 -34,-55 -18,-46 -2,-54 16,-46 50,-52! 50,0! -80,0!"), Wax)),
        ["ear-near"] = Ear(48, -128, 14),
        ["head"] = Part(Smooth("30,-126 60,-116 76,-96 88,-96 92,-116! 112,-116! 108,-84 88,-68 64,-58 30,-48 0,-60 -8,-90 4,-116"), Hide,
                Line("M86 -92L98 -76M92 -102L108 -96", "#5A5FC0", 2.4)) + Cheek(12, -74, 8, 5.5, "#FFA6C0", .8)
            + Detail(Smooth("89,-121 102,-123 115,-121 114,-108 108,-112 103,-104 98,-112 90,-111"), Wax),
        ["ear-far"] = Ear(2, -122, -24),
        ["eyes"] = CuteEyes(22, 54, -91, Hide),
        ["mouth"] = CuteMouth(42, -73, 6.4),
        ["top"] = Glow(102, -142, 44, "#FFD76A", .9) + Line("M102 -123V-130", EyeInk, 3)
            + Piece(Smooth("105,-166! 114,-142 102,-129 90,-141"), Orange, Fill(Smooth("103,-151! 108,-138 102,-131 96,-138"), "#FFF3A8"),
                2.6, 0),
    };

    /// <summary>
    /// Wax shows as a rim at the ear's tip because the hide ellipse sits 5 lower and is 1 smaller:
    /// the tops are at -16 and -10, which leaves 6. Both are drawn at the origin and take the same
    /// turn, so the rim leans with the ear; the dark inside is placed directly and stays upright.
    /// </summary>
    private static Drawing Ear(double x, double y, double turn) =>
        Piece(Ellipse(0, 0, 12, 16).At(x, y, turn: turn), Wax,
            Fill(Ellipse(0, 5, 11, 15).At(x, y, turn: turn), Hide) + Fill(Ellipse(x, y + 3, 5, 8), "#5A4AA8"), shade: 2);
}
