/*
 * Describes a monster in blue and violet whose large claw is a pair of scissors. Draw makes the
 * parts from one colour, and Blade draws each half of the scissors with its finger ring. The
 * halves use the joints ear-far and ear-near, which share one pivot at -74,-92, the same point
 * that is written into Blade.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A crayfish that carries one claw like a barber's scissors.</summary>
public sealed class Snipwick() : Monster("Trotter", "blue:#3C8FD0 violet:#9A55CC")
{
    /// <summary>
    /// Arm and claw have no joints here; their part keys name head and body after the colon.
    /// </summary>
    protected override string Joints => """
        tail:50,-52 leg-far-front:-10,-30 leg-far-back:44,-30 leg-near-front:-22,-30 leg-near-back:24,-30 body:0,-40 head:-10,-56
        face:-16,-100 top:-4,-110  ear-far:-74,-92 ear-near:-74,-92
        """;

    protected override double Scale => 1.02;
    /// <summary>
    /// The two blades have gains of opposite sign, so the scissors open and close instead of
    /// swinging as one.
    /// </summary>
    protected override string Gains => "ear-far:-.5 ear-near:.7 head:.8";

    /// <summary>
    /// The arm ends at -74,-84, just under the scissor pivot, and the gold rivet belongs to the
    /// near blade. The tail fan has turns of -24, 14 and 52.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(80, 12),
        ["leg-far-back"] = CrabLeg(44, 1, Deeper(colour, .4)),
        ["leg-far-front"] = CrabLeg(-4, -1, Deeper(colour, .4)),
        ["tail"] = Repeat(3, i => Piece(Drop(42, 26).At(82, -84, 1, i * 38 - 24), Teal))
            + Limb("M44 -48Q84 -46 82 -82", colour, 32, Line("M62 -70V-20M70 -66L104 -44", Deeper(colour, .45), 3.4)),
        ["leg-near-back"] = CrabLeg(26, 1, colour),
        ["leg-near-front"] = CrabLeg(-20, -1, colour),
        ["body"] = Part(Ellipse(18, -54, 46, 32), colour, Line("M34 -88Q48 -56 36 -22", Deeper(colour, .45), 3.4)),
        ["top"] = Cord("M0 -108Q16 -168 66 -154M12 -104Q34 -140 60 -128", Coral, 3.4, 2.4),
        ["arm:head"] = Limb("M-36 -48Q-70 -44 -74 -84", colour, 14),
        ["ear-far"] = Blade(-30, 1),
        ["ear-near"] = Blade(6, -1) + Detail(Ellipse(-74, -92, 6), Gold),
        ["head"] = Part(Smooth("-10,-116 24,-98 28,-54 -8,-30 -46,-48 -46,-94"), colour, Fill(Ellipse(-14, -34, 36, 22), "#8FE0D4")),
        ["eyes"] = Glare(-30, 4, -104, 16, colour),
        ["mouth"] = FangMouth(-14, -74, 17, 14),
        ["claw:body"] = Limb("M22 -52Q36 -50 40 -66", colour, 11)
            + Piece(Smooth("40,-62 26,-74 30,-96! 40,-80! 52,-96! 55,-74"), Coral),
    };

    /// <summary>
    /// Ring and blade turn about the same pivot, but the ring's angle is turn * 1.6 + 14. Turns of
    /// -30 and 6 give rings at -34 and 23.6, which spreads the handles wider than the blades. A
    /// side of 1 mirrors the blade, -1 leaves it as drawn.
    /// </summary>
    private static Drawing Blade(double turn, int side) =>
        Cord(Ellipse(0, 30, 10, 13).At(-74, -92, 1, turn * 1.6 + 14), Coral, 6)
        + Piece(Smooth("-3,16! -3,-88! 12,-60 17,-20 9,16!").Scaled(-side, 1).At(-74, -92, 1, turn), Steel);
}
