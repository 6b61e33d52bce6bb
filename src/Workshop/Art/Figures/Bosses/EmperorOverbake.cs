/*
 * Draws a loaf-shaped boss by handing Boss a table of named drawings. Parts lists the pieces from
 * the ground shadow to the front fist, and Joints and Gains refer to some of them by name. Heights
 * are negative, because y grows downwards from the ground. Bun and Glove each build both halves of
 * a pair, so a change there shows on both sides.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The emperor of the Dessert Lands, a loaf left in too long. A crack in his chest still glows.</summary>
public sealed class EmperorOverbake : Boss
{
    private const string Crust = "#B4663A", Burnt = "#5A2A3C", Crumb = "#FBD08A";

    protected override string Joints => "head:0,-200 face:-16,-250 top:0,-322";
    protected override string Gains => "head:.5";

    /// <summary>
    /// The two Tickings on the cape lie 90 degrees apart (-14 and 76) and cross into checks. The
    /// chest glow and the white one inside the crack share the centre -10,-116, so move them
    /// together.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(150, 18, opacity: .5),
        ["cape"] = Part(Polygon("-40,-220 96,-220 178,-20 -20,-30", 12), Cream, Ticking(Coral, 40, 20, -14, .55)
            + Ticking(Coral, 40, 20, 76, .55), shade: 10),
        ["arm-back"] = Arm("M90 -176Q130 -160 132 -120", Deeper(Crust, .3), 38) + Glove(132, -98, 1),
        ["foot-back"] = Bun(56),
        ["foot-front"] = Bun(-52),
        ["body"] = Bulk(Polygon("-98,-240 98,-240 92,-40 -92,-40", 30), Crust, Glow(-10, -116, 84, Orange, .95)
            + Detail(Polygon("""
                -16,-190 4,-156 -6,-140 22,-122 48,-130 26,-108 6,-104 14,-84 -8,-52 -12,-82 -30,-100 -58,-92 -32,-118 -36,-142
                -20,-156
                """, 1),
                Gold, Glow(-10, -116, 40, White, 1), shade: 0, outline: Burnt)),
        ["head"] = Bulk(Smooth("0,-338 90,-322 128,-270 100,-222! 90,-186 0,-176 -90,-186 -100,-222! -130,-270 -92,-322"), Crust,
            Fill(RoundBox(-140, -345, 280, 90), Vertical(Burnt, Alpha(Burnt, .8), Alpha(Burnt, 0)))
            + Each([(-96, -276), (58, -284), (92, -262)], cut => Fill(Drop(40, 13).At(cut.Item1, cut.Item2, 1, 30), Crumb))),
        ["eyes"] = Glare(-54, 16, -258, 24, Deeper(Crust, .3), 22),
        ["mouth"] = FangMouth(-20, -216, 36, 24, 3),
        ["top"] = Each([-84, 88], x => Cord($"M{x} -336q-14 -14 0 -28t0 -28", "#A890C4", 9, 2.4))
            + Part(CrownShape().At(0, -322, 1.05), "#F2B05A", Fill(RoundBox(-70, -406, 140, 50), Vertical(Burnt, Alpha(Burnt, 0))))
            + Limb("M-48 -324H48", Crumb, 20, Ticking(DeepGold, 16, 3.4, 36)) + Detail(Ellipse(0, -352, 9), Coral),
        ["tool"] = (Part(RoundBox(-9, -210, 18, 240, 9), Brown)
            + Part(RoundBox(-26, -178, 52, 136, 14), Crumb, Line("M-8 -164V-110M8 -120V-60", Orange, 3))).At(-146, -110, 1, -18),
        ["arm-front"] = Arm("M-98 -176Q-134 -160 -142 -124", Crust, 38),
        ["fist"] = Glove(-144, -104, -1),
    };

    /// <summary>
    /// At moves the outline, while the score marks add x themselves: Bun(56) starts them at 28 and
    /// 48.
    /// </summary>
    private static Drawing Bun(double x) => Part(Smooth("-48,-4 -38,-44 0,-62 36,-44 42,-4 0,3").At(x, 0), Deeper(Crust, .25),
        Line($"M{x - 28} -18l10 -14M{x - 8} -14l10 -14", Crumb, 5));

    /// <summary>
    /// A side of -1 mirrors the thumb before the move, so it points at the body on both arms: at
    /// 102 for Glove(132, -98, 1), at -114 for Glove(-144, -104, -1).
    /// </summary>
    private static Drawing Glove(double x, double y, int side) =>
        Part((Ellipse(0, 4, 31, 35) | Ellipse(-30, 0, 13, 17)).Scaled(side, 1).At(x, y), Orange, Ticking(PaleGold, 20, 2.4, 45)
            + Ticking(PaleGold, 20, 2.4, -45))
        + Piece(RoundBox(x - 31, y - 36, 62, 18, 8), Cream);
}
