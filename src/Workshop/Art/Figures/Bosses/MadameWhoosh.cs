/*
 * Draws a storm cloud with pearls, piled curls and a pair of bellows, passing "Flutter" to the
 * Boss constructor. Parts splits her hair into top-2, listed before the head, and top, listed
 * after it, so that curls can lie behind and in front of the face. Curl draws the round locks in
 * both. She has no foot slots, and one arm slot holds the whole bellows.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The airer of the royal bedroom: a storm cloud in pearls, with golden bellows and curls that never sit.</summary>
public sealed class MadameWhoosh() : Boss("Flutter")
{
    private const string Storm = "#6E72DC", Face = "#B8BEFA";

    protected override string Joints =>
        "body:0,-120 tail:30,-70 collar:-6,-150 head:-4,-160 face:-24,-208 top:-10,-280 top-2:60,-250 arm:-70,-120";
    protected override string Gains => "body:.6 figure:.8 top:.4 top-2:.5 tail:.7 arm:.25";

    /// <summary>
    /// The nine pearls run from 170 to 10 degrees along the lower half of an ellipse. Bead 4 sits
    /// at 90 degrees, its lowest point at -14,-118, and the pink droplet hangs below it. The
    /// bellows' handles are mirrored up and down, not left and right, and the whole tool is built
    /// around its own origin before it is placed.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(130, 16, opacity: .4),
        ["tail"] = Piece(Polygon("24,-50 62,-50 46,-14 68,-14 18,44 30,4 8,4", 3), Gold) + Droplet(-44, 4, 9) + Droplet(96, -6, 8),
        ["body"] = Bulk(Puff("-80,-86,44 -28,-66,46 36,-68,44 92,-84,42 132,-104,26 62,-130,48 -56,-134,42 0,-116,60"), Storm,
            Band(-56, 60, Deeper(Storm, .3), 8, opacity: .6) + Line(Spiral(84, -96, 24, 1.5), Face, 5)),
        ["top-2"] = Curl(86, -256, 34) + Curl(92, -202, 27) + Cord("M112 -270q30 -10 26 -36q-12 -14 -20 0", Pink, 6),
        ["collar"] = Repeat(9, i => Detail(Ellipse(-14 + 74 * Cos(170 - i * 20), -160 + 42 * Sin(170 - i * 20), 12), "#FFF8EC"))
            + Droplet(-14, -94, 12, Pink),
        ["head"] = Curl(-98, -246, 28)
            + Part(Puff("-10,-220,72 -62,-188,36 42,-188,36"), Face, Cheek(34, -190, 19, 13, Pink) + Cheek(-76, -190, 14, 12, Pink)
                + Spots("12,-172,3.4", EyeInk), shade: 9, rim: 4),
        ["eyes"] = Glare(-54, 6, -222, 22, "#B060D8", 14),
        ["lashes:face"] = Line("M28 -234l14 -8M29 -226l15 -1M-73 -234l-12 -8M-75 -226l-13 -1", EyeInk, 4),
        ["mouth"] = Pout(-28, -176, 15, "#EE4A78"),
        ["top"] = Curl(14, -336, 36) + Curl(-56, -290, 34) + Curl(44, -292, 34) + Curl(-8, -292, 36)
            + Cord("M-22 -352q-26 -8 -22 -30q12 -12 18 2", Pink, 6),
        ["arm"] = (Part(Polygon("-50,0 34,-40 22,-20 36,-10 22,0 36,10 22,20 34,40", 2), "#D8508C",
                Line("M-50 0L22 -20M-50 0H22M-50 0L22 20", Wine, 2.6))
                + BothSides(side => Limb($"M-52 {side * 6}Q0 {side * 44} 62 {side * 46}", Gold, 15))
                + Piece(Polygon("-100,-5 -48,-14 -48,14 -100,5", 4), Gold) + Piece(Puff("56,-46,17 70,-40,14"), Face)
                + Piece(Puff("56,46,17 70,40,14"), Face))
            .At(-160, -104, .95, 4),
    };

    /// <summary>
    /// The swirl's last argument comes from x, so moving a curl sideways also changes its swirl: x
    /// 14 passes 42, x 86 passes 258.
    /// </summary>
    private static Drawing Curl(double x, double y, double r) =>
        Part(Ellipse(x, y, r), Pink, Line(Spiral(x, y, r * .72, 1.6, x * 3), "#C8488C", 4));
}
