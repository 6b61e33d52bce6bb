/*
 * Draws a grandfather clock whose dial is his face and whose pendulum is his weapon. Parts holds
 * the pieces from back to front, and Joints and Gains refer to them by name. Hand builds the two
 * clock hands, which share a pivot below the middle of the dial and so hang like a moustache.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The royal timekeeper, a grandfather clock that has taken its pendulum in hand. Its hands droop like a moustache.</summary>
public sealed class GrandpaHalfpast : Boss
{
    private const string Oak = "#A45C3C", Hair = "#F4F4FF";

    /// <summary>
    /// The tool joint, the tool's own placement and the front fist share the point -132,-116, which
    /// keeps the grip together.
    /// </summary>
    protected override string Joints =>
        "head:0,-210 face:-8,-280 top:0,-356 arm-front:-66,-186 tool:-132,-116 arm-back:62,-186 foot-back:44,-44 foot-front:-40,-44";
    protected override string Gains => "face:.4 top:.6 body:.6 foot-front:.6 foot-back:.5";

    /// <summary>
    /// The twelve hour marks are one short line repeated in steps of 30 degrees around the dial's
    /// centre at -8,-284, so index 3 is turned by 90. A slot such as beard:head gives a joint as
    /// its second name.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(126, 18, opacity: .5),
        ["arm-back"] = Arm("M62 -186Q132 -160 84 -112", Deeper(Oak, .25), 26) + Fist(86, -110, Cream, 20),
        ["foot-back"] = Boot(38, Deeper(Teal, .3)),
        ["foot-front"] = Boot(-40, Teal),
        ["body"] = Bulk(RoundBox(-64, -220, 128, 160, 8), Oak)
            + Piece(RoundBox(-44, -190, 76, 108, 22), Teal, Line("M-30 -110L10 -180", White, 8, .25)
                + Line("M-20 -190V-140M10 -190V-120", Gold, 3) + Detail(RoundBox(-28, -146, 16, 32, 7), Gold)
                + Detail(RoundBox(2, -126, 16, 32, 7), Gold))
            + Part(RoundBox(-82, -74, 164, 30, 9), Oak, Band(-66, 6, Gold)),
        ["top"] = (Piece(Drop(40, 22, 0, -374), Gold) + BothSides(side =>
            Part(Smooth("98,-338! 94,-358! 56,-368 30,-394 12,-382 22,-366! 0,-360! 0,-338!").Scaled(side, 1), Oak)
            + Detail(Ellipse(side * 27, -380, 7), Gold))).At(0, -16),
        ["head"] = Bulk(Ellipse(-2, -284, 106, 96), Oak) + Part(Ellipse(-8, -284, 91, 83), Gold, shade: 3)
            + Part(Ellipse(-8, -284, 81, 74), Cream, Repeat(12, i => Line(((Shape)"M65 0H72").At(-8, -284, 1, i * 30), Brown, 5)), 2.5),
        ["beard:head"] = Part(Smooth("-52,-228! -8,-220 38,-228! 30,-196 16,-184! 10,-192! -10,-158! -24,-190! -32,-184! -46,-200")
            .At(0, 12), Hair),
        ["eyes"] = Glare(-38, 18, -296, 20, "#F3D3C0", 12),
        ["brows:face"] = BothSides(side =>
            Piece(Smooth("6,-304! 12,-322 44,-332 76,-346! 68,-330! 82,-326! 60,-314 30,-310").Scaled(side, 1).At(-10, -5), Hair)),
        ["mouth"] = FangMouth(-10, -240, 18, 17, 0).Usually("bored"),
        ["hands:face"] = Hand(50, 110) + Hand(66, -110) + Detail(Ellipse(-10, -266, 9), Coral),
        ["tool"] = (Part(RoundBox(-6, -130, 12, 166, 6), Gold)
                + Part(Ellipse(0, -156, 44), Gold, Line(Ellipse(0, -156, 30), DeepGold, 4) + Sparkle(0, -156, 20)))
            .At(-132, -116, 1, -16),
        ["arm-front"] = Arm("M-68 -186Q-84 -126 -126 -118", Oak, 28),
        ["fist"] = Fist(-132, -116, Cream, 23),
    };

    /// <summary>
    /// The hand is drawn pointing straight up from the origin, then turned and moved to the pivot
    /// at -10,-266, where the coral hub covers the joint. A turn of 110 or -110 therefore leaves it
    /// 20 degrees below level. The arrowhead takes the last 22 units, so length must be greater
    /// than that: 50 gives a shaft of 28.
    /// </summary>
    private static Drawing Hand(double length, double turn) =>
        Detail(Polygon([(-3, 0), (-3, 22 - length), (-10, 20 - length), (0, -length), (10, 20 - length), (3, 22 - length), (3, 0)], 1)
            .At(-10, -266, 1, turn), Teal, edge: 2);
}
