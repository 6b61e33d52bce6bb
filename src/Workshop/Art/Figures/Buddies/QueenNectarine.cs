/*
 * Draws a small flying buddy whose crown and sceptre outsize her. Joints and Parts share their
 * names, and Gains gives factors for the three joints that carry crown, sceptre and abdomen. Crown
 * builds its piece standing on its own origin, and Parts then sets it on the head with a slight
 * tilt.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A very small bee under a very large crown, with an ermine collar and a honey drop on her sceptre.</summary>
public sealed class QueenNectarine() : Buddy(120, "QueenNectarine", "Flutter")
{
    private const string Fuzz = "#FFD25E", Stripe = "#7A3A8E", Velvet = "#A63FC4";

    /// <summary>
    /// "body" and "face" are joints without a drawing of that name; the striped abdomen is the
    /// "tail" part, with its joint near the collar.
    /// </summary>
    protected override string Joints => """
        body:0,-40 wing-front:-12,-46 wing-back:12,-46 tail:-2,-36 collar:2,-46 head:2,-50 face:8,-68 top:2,-88 arm:14,-38
        """;
    protected override string Gains => "top:.35 arm:.6 tail:.7";

    /// <summary>
    /// The collar's dark spots follow the curve of the fur by rising with their distance from x 0:
    /// the one at 23 sits some 4 units above the one at -5. The arm is added last so that it lies
    /// over the staff, and ends at 46,-34, close to the staff's x of 47.5 at that height. The
    /// velvet knob's turn of 18 nearly matches the staff's lean of 19.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(38, 7, opacity: .3),
        ["wing-back"] = GlassWing(Drop(58, 30).At(12, -46, turn: 62), "M24 -52L54 -68", Steel, "#6A6AB8"),
        ["wing-front"] = GlassWing(Drop(50, 26).At(-10, -44, turn: -104), "M-22 -41L-50 -34", Steel, "#6A6AB8")
            + GlassWing(Drop(70, 36).At(-10, -46, turn: -66), "M-22 -52L-62 -69", Steel, "#6A6AB8"),
        ["tail"] = Part(Smooth("2,-46 20,-32 14,-10 -6,-2 -26,2! -22,-16 -18,-36"), Fuzz,
            Line("M-26 -34Q-4 -18 24 -24M-28 -18Q-12 -4 14 -6", Stripe, 8), shade: 4),
        ["collar"] = Piece(Puff("-20,-48,10 -8,-42,10 7,-41,10 21,-46,10"), "#FFFAF0",
            Each([-19, -5, 10, 23], x => Fill(Drop(7, 4, x, -37 - Math.Abs(x) / 4), EyeInk)), shade: 2),
        ["head"] = Piece(Ellipse(4, -72, 31, 26), Fuzz) + Cheek(-13, -61, 6, 4) + Cheek(27, -61, 4.5, 4),
        ["eyes"] = CuteEyes(-4, 19, -70, Fuzz, 5.6, 8),
        ["mouth"] = CuteMouth(8, -60, 4.6),
        ["top"] = Crown().At(0, -86, turn: -7),
        ["arm"] = Cord("M42 -18L60 -70", Gold, 3.5) + Glow(65, -84, 30)
            + Detail(Smooth("68,-104! 77,-82 63,-70 52,-84"), "#FFC23E", Fill(Ellipse(60, -84, 2.6, 4.4), White, .9))
            + Detail(RoundBox(-10, -3, 20, 7, 3).At(61, -69, turn: 18), Velvet, edge: 2.2) + Cord("M14 -34Q32 -28 46 -34", Stripe, 5),
    };

    /// <summary>
    /// Built around x 0 with its base near y 0, so the turn in Parts pivots on the base rather than
    /// swinging the crown off the head. The balls repeat the peaks of the gold polygon and must
    /// move with them. Along the fur band the spots fall at x -32, -16, 0, 16 and 32.
    /// </summary>
    private static Drawing Crown() => Detail(Ngon(0, -98, 11, 6, round: 2), Gold) + Part(Ellipse(0, -54, 46, 36), Velvet)
        + Part(Polygon("-36,0 -60,-66 -28,-40 0,-78 28,-40 60,-66 36,0", 4), Gold)
        + Each([(-60, -68), (0, -78), (60, -68)], tip => Detail(Ellipse(tip.Item1, tip.Item2, 7), Ivory))
        + Detail(Ngon(0, -34, 11, 6, round: 2), Coral) + BothSides(side => Detail(Ngon(side * 29, -26, 6, 6, round: 1), Velvet, edge: 2.2))
        + Piece(RoundBox(-42, -13, 84, 15, 7), "#FFFAF0", Repeat(5, i => Fill(Drop(7, 4, 16 * i - 32, -2), EyeInk)), shade: 2);
}
