/*
 * Draws a four-legged buddy sitting in a dish, with Joints and Parts matched by name. The mane is
 * one part, "top", apart from the head, so the two can move differently. The dish comes last in
 * Parts, after the face, and its key "dish:head" names the head joint after the colon.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A lion whose mane rises like a soufflé out of a white ramekin, with sugar dust on top.</summary>
public sealed class Souffle() : Buddy(121, "Souffle", "Trotter")
{
    private const string Fur = "#FFCE66", Mane = "#EE8432", China = "#FFFAF0";

    protected override string Joints => """
        tail:-52,-44 leg-far-back:-28,-28 leg-far-front:32,-28 leg-near-back:-42,-28 leg-near-front:14,-28
        body:-10,-36 head:24,-50 face:32,-96
        top:26,-90 ear-far:-4,-120 ear-near:58,-120
        """;

    protected override string Gains => "head:.7 tail:.6";
    /// <summary>
    /// The dish is listed by the part of its key before the colon, and the slots run in the same
    /// order as in Parts: mane first, dish last.
    /// </summary>
    protected override string PortraitSlots => "top ear-far ear-near head eyes mouth dish";

    /// <summary>
    /// The orange star would reach down to y -34; the intersection with the box, whose lower side
    /// is at -56, cuts off the rays below that, where the dish stands. The dish's grooves narrow
    /// with its sides: they start 13 apart at the top and end 12 apart at the bottom, so the first
    /// runs from x -20 to -16 and the last from 71 to 68.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(66, 10),
        ["tail"] = Cord("M-50 -44C-84 -40 -72 -74 -86 -88", Fur, 8)
            + Piece(Puff("-90,-98,11 -80,-96,8 -94,-88,8"), Mane, Spots("-92,-108,9", China), shade: 3),
        ["leg-far-back"] = Leg(-28, Shaded(Fur), 11),
        ["leg-far-front"] = Leg(32, Shaded(Fur), 11),
        ["body"] = Part(Smooth("-58,-38 -42,-64 6,-66 42,-52 42,-22 6,-14 -42,-16"), Fur),
        ["leg-near-back"] = Leg(-42, Fur, 12, hoof: Cream),
        ["leg-near-front"] = Leg(14, Fur, 12, hoof: Cream),
        ["top"] = Part(Star(26, -104, 70, 57, 14, round: 9) & RoundBox(-60, -180, 170, 124), "#F7A03E")
            + Part(Puff("-22,-148,18 -4,-164,22 26,-170,26 56,-164,22 74,-148,18 6,-146,16 46,-146,16 26,-150,18"), Mane,
                Fill(Puff("-16,-182,14 4,-186,17 28,-190,19 52,-186,16 70,-182,12"), China)
                + Spots("-22,-160,2.2 -6,-162,2.6 12,-164,2 28,-163,2.6 44,-165,2 60,-162,2.6 76,-160,2 4,-155,1.6 50,-155,1.6", China)),
        ["ear-far"] = Piece(Ellipse(-4, -126, 12), Fur, Spots("-3,-125,6", Mane), shade: 2),
        ["ear-near"] = Piece(Ellipse(60, -126, 12), Fur, Spots("59,-125,6", Mane), shade: 2),
        ["head"] = Part(Ellipse(28, -97, 41, 35), Fur, Fill(Puff("24,-79,12 40,-79,12"), Cream), shade: 4) + Cheek(2, -87, 7, 5)
            + Cheek(59, -87, 6, 5)
            + Fill(Smooth("25,-92 39,-92 32,-83"), "#8E3A34"),
        ["eyes"] = CuteEyes(13, 49, -102, Fur, brow: DeepGold),
        ["mouth"] = CuteMouth(32, -82, 6.4),
        ["dish:head"] = Piece(Smooth("-28,-62! 26,-58 80,-62! 73,-38! 26,-31 -21,-38!"), China,
            Repeat(8, i => Line($"M{13 * i - 20} -56L{12 * i - 16} -28", "#D9BCC8", 2.8)))
            + Limb(Bow(26, -66, 56, 10), China, 8),
    };
}
