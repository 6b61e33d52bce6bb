/*
 * Draws a mouse with a sack of coins, its solid shapes filled by one helper that avoids light from
 * the side.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A mouse running off with a purse twice its size. It is lit evenly, because the gold cave mirrors it.</summary>
public sealed class Jinglemouse() : Monster("Strutter", "steel:#BCD0EC periwinkle:#8E96F2")
{
    /// <summary>
    /// The skinless parts of the mouse: tail, feet, inner ears and paw, the same in both skins.
    /// </summary>
    private const string Bare = "#FBA6BC";

    /// <summary>
    /// The load has a joint of its own at 10,-62, so the sack can sway apart from the body.
    /// </summary>
    protected override string Joints =>
        "tail:4,-30 load:10,-62 foot-back:-32,-20 foot-front:-8,-20 body:-18,-28 head:-30,-58 face:-46,-76 limb-front:-14,-50";

    protected override string Gains => "limb-front:.2 load:.7";

    /// <summary>
    /// The sack is drawn upright around x = 0 and then moved and tilted by 14 as a whole, so coins,
    /// cloth and knot stay together. Its coins come first and sink behind the cloth. Body and head
    /// cover the sack, and the front limb comes last to lie over both. An ear of radius 22 holds an
    /// inner one of 14 on the same centre, which leaves a rim of 8.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(68, 11),
        ["tail"] = Cord("M0 -28Q30 -6 56 -16Q80 -26 84 -10", Bare, 4, 2.6),
        ["load"] = (Each([(-24, -108), (26, -110), (2, -118)], coin =>
                Even(Ellipse(coin.Item1, coin.Item2, 14), Gold, Line(Ellipse(coin.Item1, coin.Item2, 8), DeepGold, 2.2)))
                + Even(Smooth("-40,-94! 40,-94! 60,-50 50,-8 0,4 -50,-8 -60,-50"), Coral,
                Line("M-28 -90Q-38 -72 -40 -56M28 -90Q38 -72 40 -56", "#B0303A", 3) + Fill(Star(0, -44, 21, 10), PaleGold))
                + Even(RoundBox(-47, -102, 94, 14, 7), Gold) + BothSides(side => Even(Ellipse(side * 7, -104, 7), PaleGold)))
            .At(32, -46, 1, 14),
        ["foot-back"] = Cord("M-30 -24V-6", colour, 7) + Even(Ellipse(-36, -4, 13, 6), Bare),
        ["foot-front"] = Cord("M-8 -24V-6", colour, 7) + Even(Ellipse(-12, -4, 13, 6), Bare),
        ["body"] = Even(Ellipse(-20, -40, 23, 25), colour, Fill(Ellipse(-28, -34, 13, 16), Cream)),
        ["head"] = Each([(-60, -110), (-14, -108)], ear =>
                Even(Ellipse(ear.Item1, ear.Item2, 22), colour, Fill(Ellipse(ear.Item1, ear.Item2, 14), Bare)))
            + Even(Smooth("-38,-102 -10,-84 -18,-56 -52,-50 -88,-66! -66,-90"), colour) + Even(Ellipse(-88, -67, 6.5), Pink),
        ["eyes"] = Glare(-58, -32, -80, 11.5, colour),
        ["mouth"] = ToothyMouth(-56, -63, 7.5),
        ["limb-front"] = Cord("M-14 -46Q2 -44 8 -58", colour, 8) + Even(Ellipse(9, -62, 7), Bare),
    };

    /// <summary>
    /// The gradient runs from top to bottom and both shading values are 0, so left and right look
    /// alike when mirrored. A pattern is optional.
    /// </summary>
    private static Drawing Even(Shape shape, string colour, Drawing? pattern = null) =>
        Part(shape, colour, pattern, 3.2, 0, 0, fill: Vertical(Lit(colour, .25), colour, Shaded(colour)));
}
