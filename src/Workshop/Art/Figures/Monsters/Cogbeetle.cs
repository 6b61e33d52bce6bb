/*
 * Draws a beetle whose skins recolour the shell alone; chitin, gold and face stay the same in
 * both.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A clockwork beetle with a cogwheel for a shell and a key in its back.</summary>
public sealed class Cogbeetle() : Monster("Trotter", "teal:#22A39A blue:#4486D4")
{
    /// <summary>
    /// Shared by body, head and legs. The far legs take a deeper shade of it, which sets them
    /// behind the near ones.
    /// </summary>
    private const string Chitin = "#7A48B0";

    protected override string Joints => """
        leg-far-front:0,-30 leg-far-back:60,-30 leg-near-front:-22,-30 leg-near-back:38,-30 body:10,-40 back:22,-82 back-top:44,-126
        head:-40,-54 face:-58,-62
        """;

    protected override string Gains => "back:3";

    /// <summary>
    /// The key is drawn around 0,0 and then set on 44,-126, its joint, so it turns about its stem;
    /// coming before the shell, it has its foot hidden. The box keeps the cogwheel between -150 and
    /// -42, cutting the teeth flat where the body begins, though the wheel would reach down to -18.
    /// Each feeler is likewise drawn upright at the origin, then moved to its x and tilted.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(82, 12),
        ["leg-far-back"] = CrabLeg(60, 1, Deeper(Chitin, .4)),
        ["leg-far-front"] = CrabLeg(2, -1, Deeper(Chitin, .4)),
        ["leg-near-back"] = CrabLeg(36, 1, Chitin),
        ["leg-near-front"] = CrabLeg(-22, -1, Chitin),
        ["back-top"] = Piece(((RoundBox(-5, -40, 10, 50) | Puff("-16,-44,17 16,-44,17")) - Puff("-17,-44,7 17,-44,7")).At(44, -126, .9, 22),
            Gold),
        ["back"] = Part(Cogwheel(22, -82, 64, 11) & RoundBox(-60, -150, 160, 108), colour, Line(Ellipse(22, -82, 40), Paler(colour, .5), 4))
            + Piece(Cogwheel(22, -86, 25, 7), Gold) + Detail(Ellipse(22, -86, 8), Chitin),
        ["body"] = Part(Smooth("-40,-62! 20,-54 90,-62! 72,-32 20,-20 -28,-30"), Chitin, Ticking(Deeper(Chitin, .4), 22, 3), shade: 4)
            + Limb("M-40 -60Q20 -46 88 -60", Gold, 10),
        ["head"] = Each([(-68, -30), (-46, -4)], feeler =>
                (Cord("M0 0V-30", Chitin, 4) + Detail(Cogwheel(0, -38, 12, 6), Gold)).At(feeler.Item1, -88, 1, feeler.Item2))
            + Part(Ellipse(-54, -60, 40, 35), Chitin),
        ["eyes"] = Glare(-73, -39, -68, 14, Chitin, ink: PaleGold),
        ["mouth"] = FangMouth(-58, -46, 14, 11),
    };
}
