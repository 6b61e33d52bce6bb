/*
 * Draws a treasure chest as one figure whose slots cover both the closed box and what lies inside
 * it. The back, glow, contents and sparks are listed before the front, lid, rim and emblem, so the
 * treasure sits between the two groups. Straps, Coin and Gem supply the repeated pieces.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The wooden treasure chest with golden bands.</summary>
public sealed class Chest : FigurePainter
{
    private const string DarkWood = "#8E3148";

    public override IEnumerable<Figure> Figures() =>
    [
        new("chest", "Box")
        {
            // The lid reaches down to -92 and the front up to -104; the rim, from -112 to -88,
            // covers that seam. The back repeats the lid's form higher up, with a dark lining
            // inside.
            Scale = .78,
            Parts = new()
            {
                ["shadow"] = GroundShadow(112, 14),
                ["back"] = Part(Smooth("-92,-100! -100,-150 -84,-184 0,-196 84,-184 100,-150 92,-100!"), DarkWood,
                    Straps("#D98A2C") + Fill(Smooth("-78,-104! -84,-146 -70,-170 0,-180 70,-170 84,-146 78,-104!"), "#5A1F45")),
                ["glow"] = Glow(0, -118, 120, "#FFC94A", .95),
                ["contents"] = Coin(-62, -104, .5) + Coin(62, -104, .5) + Coin(-24, -114, .58) + Coin(26, -116, .54)
                    + Gem("#FF6FA8").At(-2, -134, .62) + Gem("#4FC0F2").At(-50, -126, .42, -18) + Gem("#A67CF2").At(46, -130, .46, 14),
                ["sparks"] = Sparkle(-96, -160, 13) + Sparkle(98, -170, 10) + Sparkle(20, -206, 12) + Sparkle(-40, -190, 8),
                ["front"] = Part(Smooth("-100,-104! 100,-104! 92,-10 84,0! -84,0! -92,-10"), "#C2503F",
                    Line("M-120 -62H120M-120 -30H120", DarkWood, 5, .6) + Straps(Gold), shade: 8),
                ["lid"] = Part(Smooth("-104,-92! -108,-130 -88,-166 0,-178 88,-166 108,-130 104,-92!"), "#DB6148",
                    Line("M-120 -126H120", "#A33A44", 5, .6) + Straps(Gold), shade: 8),
                ["rim"] = Part(RoundBox(-108, -112, 216, 24, 9), Gold, shade: 5),
                ["emblem"] = Part(Smooth("-24,-116! 24,-116! 26,-84 0,-62 -26,-84"), "#FFD766", shade: 4)
                    + Detail(Smooth("0,-106! 11,-92 0,-76! -11,-92"), "#37CBB4"),
            },
        },
    ];

    /// <summary>
    /// Each strap is 22 wide around x 63 or -63 and taller than the wood it crosses, so the bands
    /// on back, front and lid line up.
    /// </summary>
    private static Drawing Straps(string colour) => BothSides(side => Fill(RoundBox(side * 63 - 11, -200, 22, 240), colour));

    /// <summary>
    /// Drawn around the origin, so scaling leaves the centre in place: .5 turns the radius of 42
    /// into 21.
    /// </summary>
    private static Drawing Coin(double x, double y, double scale) => Piece(Ellipse(0, 0, 42), "#F7B733",
        Fill(Ellipse(0, 0, 30), "#FFD766") + Line(Ellipse(0, 0, 30), "#D9822B", 4) + Fill(Star(0, 0, 20, 10, round: 3), "#E08A2C"))
            .At(x, y, scale);

    /// <summary>
    /// The pale path covers the two upper side facets and the lower middle triangle, leaving the
    /// rest in the gem's own colour. The caller places and scales it.
    /// </summary>
    private static Drawing Gem(string colour) => Piece(Polygon("-26,-34 26,-34 46,-8 0,42 -46,-8", 7), colour,
        Fill("M-46 -8H-18L-26 -40H26L18 -8H46V-40H-46ZM-18 -8H18L0 42Z", White, .5));
}
