using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A clockwork beetle with a cogwheel for a shell and a key in its back.</summary>
public sealed class Cogbeetle() : Monster("Trotter", "teal:#22A39A blue:#4486D4")
{
    private const string Chitin = "#7A48B0";

    protected override string Joints => """
        leg-far-front:0,-30 leg-far-back:60,-30 leg-near-front:-22,-30 leg-near-back:38,-30 body:10,-40 back:20,-62 back-top:42,-122
        head:-40,-54 face:-58,-62
        """;

    protected override string Gains => "back:3";

    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(82, 12),
        ["leg-far-back"] = CrabLeg(60, 1, Deeper(Chitin, .4)),
        ["leg-far-front"] = CrabLeg(2, -1, Deeper(Chitin, .4)),
        ["leg-near-back"] = CrabLeg(36, 1, Chitin),
        ["leg-near-front"] = CrabLeg(-22, -1, Chitin),
        ["back-top"] = Piece(((RoundBox(-5, -40, 10, 50) | Puff("-16,-44,17 16,-44,17")) - Puff("-17,-44,7 17,-44,7")).At(42, -122, 1, 20),
            Gold),
        ["back"] = Part(Cogwheel(20, -72, 68, 11) & RoundBox(-60, -150, 160, 120), colour, Line(Ellipse(20, -72, 40), Paler(colour, .5), 4))
            + Piece(Cogwheel(20, -72, 27, 7), Gold) + Detail(Ellipse(20, -72, 8), Chitin),
        ["body"] = Piece(RoundBox(-42, -42, 128, 20, 10), Gold, Spots("-8,-32,3 16,-32,3 40,-32,3 64,-32,3", DeepGold)),
        ["head"] = Piece(Smooth("-84,-74! -102,-100 -106,-128! -94,-118! -82,-130! -80,-104 -58,-86!"), Gold)
            + Part(Ellipse(-54, -60, 40, 35), Chitin),
        ["eyes"] = Glare(-73, -39, -68, 14, Chitin, ink: PaleGold),
        ["mouth"] = FangMouth(-58, -46, 14, 11),
    };
}
