/*
 * Draws a turtle whose shell is a caramel pudding on a plate, for Buddy to put on the "Trotter"
 * rig. The slot names do not say what is drawn: body is the plate, back the pudding and back-top
 * the cherry. Only the head, legs and tail are the animal itself.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A turtle with a caramel pudding for a shell, on a lace plate.</summary>
public sealed class Flan() : Buddy(103, "Flan", "Trotter")
{
    /// <summary>
    /// The far legs take the darker tone, so they read as standing behind the near ones.
    /// </summary>
    private const string Hide = "#58C596", FarHide = "#3FA47C";

    /// <summary>
    /// Smaller than Buddy's default of .9; the drawing is wide, from the tail at x -92 to the head
    /// at 112.
    /// </summary>
    protected override double Scale => .82;

    protected override string Joints => """
        tail:-56,-24 leg-far-back:-34,-28 leg-far-front:34,-28 leg-near-back:-46,-28 leg-near-front:20,-28 body:-4,-34
        head:50,-34 face:88,-70 back:-4,-38 back-top:-2,-118
        """;

    /// <summary>
    /// The lace is eight dots at 16 * i - 62, so they run from x -62 to 50 on a plate that spans
    /// -74 to 64; a wider plate needs a higher count. The caramel starts at y -140, above the
    /// pudding's top at -120, and only its lower edge shapes the drips, the longest of which ends
    /// at -58. The cherry at -2,-126 sits on that top and must follow if the pudding's height
    /// changes.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(74, 11),
        ["tail"] = Part(Smooth("-46,-30 -82,-24 -92,-8! -66,-6 -46,-12"), Hide),
        ["leg-far-back"] = Leg(-34, FarHide, 14, 36),
        ["leg-far-front"] = Leg(34, FarHide, 14, 36),
        ["head"] = Part(Smooth("44,-30 52,-52 50,-84 74,-104 106,-94 112,-64 92,-46 84,-28 58,-14"), Hide,
            Fill(Ellipse(98, -62, 24, 15), "#9BE6B8", .6))
            + Cheek(66, -62, 7, 5, "#FFC2A0", .8) + Cheek(107, -62, 5, 5, "#FFC2A0", .8),
        ["eyes"] = CuteEyes(74, 100, -77, Hide),
        ["mouth"] = CuteMouth(88, -64, 6),
        ["leg-near-back"] = Leg(-46, Hide, 14, 36),
        ["leg-near-front"] = Leg(20, Hide, 14, 36),
        ["back"] = Part(Smooth("-62,-32! -54,-92 -34,-116 -4,-120 26,-116 46,-92 54,-32!"), "#FFD873",
            Fill(Smooth("""
                -80,-140! 70,-140! 60,-88! 48,-70 38,-84! 28,-92 20,-78 14,-58 2,-60 -4,-82! -12,-90 -20,-80 -28,-66 -40,-70 -44,-86!
                -56,-82 -70,-80!
                """), "#9C4A2E") + Fill(Smooth("-38,-108 -12,-114 -14,-107 -36,-100"), "#E89A5E", .9)),
        ["body"] = Part(RoundBox(-74, -40, 138, 20, 10), "#FFF6E6", Repeat(8, i => Fill(Ellipse(16 * i - 62, -24, 5), "#F3A6B0"))),
        ["back-top"] = Cherry(-2, -126),
    };
}
