/*
 * Draws a bloodhound in a long coat with a halberd in one hand and a bell in the other, for Buddy
 * to put on the "Strutter" rig. What he holds is part of the arm's slot, so it moves with that
 * arm. His ears are split: one is painted into the head, the other fills the tassel slot, where it
 * has its own joint and gain. Jowls draws the muzzle for both states of the mouth.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A droopy bloodhound night watchman with a bell, a long coat and a halberd taller than the door.</summary>
public sealed class Curfew() : Buddy(117, "Curfew", "Strutter")
{
    private const string Fur = "#E2A468", Ears = "#7E4434", Coat = "#3468B8", Jowl = "#F5D4A8";

    protected override string Joints => """
        tail:-30,-28 limb-back:20,-70 foot-back:15,-20 foot-front:-14,-20 body:0,-30 head:2,-80 face:10,-112 top:2,-134 tassel:-26,-126
        limb-front:-24,-70
        """;

    /// <summary>
    /// The back arm has the lowest gain because it carries the halberd. Its tip at 75,-220 is about
    /// 160 from the joint at 20,-70, so even a small turn of the arm swings it far.
    /// </summary>
    protected override string Gains => "limb-back:.2 limb-front:.8 top:.5 tassel:.45";
    /// <summary>
    /// The tassel is listed because it holds the near ear; without it the icon would show a dog
    /// with one ear.
    /// </summary>
    protected override string PortraitSlots => "head eyes mouth tassel top";

    /// <summary>
    /// The bell's clapper is drawn before the bell. It reaches from y -16 to -8 while the bell ends
    /// at -14, so only its lower part peeks out. The pale patches behind the eyes use the same x
    /// values as CuteEyes, -5 and 25, and must move with them. The open mouth puts the tongue first
    /// and the jowls over it, so it shows only below and between them.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(54, 9),
        ["tail"] = Limb("M-30 -26Q-56 -16 -68 -30", Fur, 9),
        ["limb-back"] = Limb("M68 -6L74 -186", Brown, 6) + Piece(Polygon("68,-184 75,-220,2 82,-184", 3), Steel, shade: 2)
            + Piece(Smooth("72,-178! 88,-180 100,-192! 108,-168 98,-144! 88,-158 72,-162! 56,-168!"), Steel, shade: 3)
            + Detail(RoundBox(67, -184, 13, 28, 4), Gold)
            + Limb("M20 -68Q42 -52 60 -58", Coat, 17) + Detail(Ellipse(69, -59, 9), Fur),
        ["foot-back"] = Paw(15, Ears, 24),
        ["foot-front"] = Paw(-14, Ears, 24),
        ["body"] = Part(Smooth("-20,-90 22,-90 33,-54 42,-14! 2,-10 -40,-14! -31,-54"), Coat,
            Line("M10 -80V-8", "#22407E", 3) + Band(-20, 12, Gold, 2)
                + Spots("0,-56,3.4 20,-56,3.4 0,-42,3.4 21,-42,3.4 0,-28,3.4 22,-28,3.4", PaleGold)),
        ["head"] = Part(Smooth("30,-132 48,-120 57,-88 50,-70 36,-84"), Ears)
            + Part(Smooth("4,-142 32,-132 40,-104 34,-80 6,-72 -24,-82 -32,-106 -24,-132"), Fur)
            + Each([-5, 25], x => Fill(Ellipse(x, -108, 9.5, 10), "#FFE6D6") + Line(Bow(x, -99, 8, 7), Ears, 2)),
        ["eyes"] = CuteEyes(-5, 25, -112, Fur, 6.5, 9, Ears).Usually("bored"),
        ["mouth"] = Beak(Jowls(), Detail(Ellipse(13, -70, 11, 12), "#7A1F3F", Spots("13,-61,8", "#FF7F7A"), 2.4, 0, 0) + Jowls()),
        ["tassel"] = Part(Smooth("-22,-134 -18,-108 -24,-76 -38,-62 -51,-78 -44,-114"), Ears),
        ["top"] = Detail(Ellipse(2, -172, 5), Gold) + Piece(Smooth("-26,-134! -20,-158 2,-168 24,-158 30,-134!"), Coat)
            + Piece(Smooth("-38,-130 2,-140 46,-132 42,-126 2,-130 -34,-124"), "#22488E", shade: 0)
            + Detail(Star(6, -151, 9, 4.5, round: 1.5), Gold, edge: 2),
        ["limb-front"] = Limb("M-24 -66Q-40 -60 -46 -48", Coat, 17) + Detail(Ellipse(-52, -12, 4), DeepGold)
            + Piece(Smooth("-52,-40 -42,-33 -40,-22 -35,-14! -69,-14! -64,-22 -62,-33"), Gold, shade: 3)
            + Detail(Ellipse(-50, -43, 8), Fur),
    };

    /// <summary>
    /// The nose and whisker dots are included here, so they stay put when the mouth opens. The
    /// corner at 13,-79 cuts a notch between the two lobes, which hang to y -67, and the tongue
    /// shows through it.
    /// </summary>
    private static Drawing Jowls() => Piece(Smooth("13,-103 29,-96 34,-76 25,-67 13,-79! 1,-67 -9,-76 -3,-96"), Jowl,
        Line("M13 -92V-78", Ears, 2.2) + Spots("2,-83,1.3 5,-78,1.3 24,-83,1.3 21,-78,1.3", Ears), 2.6, 3)
        + Fill(Smooth("4,-100 22,-100 13,-89"), EyeInk) + Fill(Ellipse(10, -99, 3, 1.8), White, .7);
}
