/*
 * Draws a firefly with goggles and a glowing tail, and passes it to Buddy for the "Flutter" rig.
 * That rig name matters: Buddy gives such a figure an empty Plays instead of "move:run". It has
 * wings and one arm in place of feet. Its two feelers sit in separate slots, top and top-2, so
 * each has its own joint.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A plump firefly with a glowing bottom and aviator goggles.</summary>
public sealed class Flicker() : Buddy(104, "Flicker", "Flutter")
{
    private const string Leather = "#96523A", Face = "#FFD9A0";

    protected override string Joints => """
        body:0,-56 wing-front:-6,-72 wing-back:-2,-74 tail:-6,-52 head:18,-68 face:34,-88 top:34,-122 top-2:16,-124 arm:18,-50 collar:14,-60
        """;

    protected override string Gains => "tail:.5 arm:.6";

    /// <summary>
    /// The wing shapes are turned and moved by At, but their veins are written in figure
    /// coordinates, so a new turn for a wing needs a new vein path. The tail is likewise an ellipse
    /// at 0,0 that is turned by -24, with its stripes already in place. The goggles' glints are put
    /// in text as x - 3, giving 17 and 45. Keep those x values whole: a fraction could print with a
    /// decimal comma, and the comma already separates the numbers.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(46, 8, opacity: .3),
        ["glow"] = Glow(-42, -38, 84, "#FFF08A", .9),
        ["wing-back"] = GlassWing(Drop(84, 40).At(-2, -72, turn: -26), "M-8 -84L-32 -134", "#DDF6C8"),
        ["wing-front"] = GlassWing(Drop(92, 46).At(-4, -70, turn: -62), "M-18 -78L-72 -106M-42 -90L-56 -112", "#DDF6C8"),
        ["tail"] = Part(Ellipse(0, 0, 46, 37).At(-36, -40, turn: -24), "#FFE25E",
            Line("M-22 -80Q-2 -50 0 -14M-44 -74Q-22 -44 -22 -4", Gold, 5) + Fill(Ellipse(-54, -34, 18, 19), "#FFFDE8", .9),
            fill: Radial([(0, "#FFFBD0"), (.6, "#FFE86A"), (1, Gold)], .3, .55, .7), shadeOpacity: .14),
        ["body"] = Cord("M4 -36Q2 -22 10 -16M18 -38Q18 -26 27 -22", Leather, 5) + Part(Ellipse(8, -54, 27, 24), Leather),
        ["collar"] = Piece(Smooth("0,-64! -18,-66 -36,-58! -24,-52 -28,-42! -10,-48 4,-54!"), Green, shade: 3)
            + Limb("M-4 -64Q20 -46 48 -60", Green, 13),
        ["top"] = Feeler("M38 -120Q46 -152 66 -152", 68, -151),
        ["top-2"] = Feeler("M16 -122Q12 -154 30 -164", 33, -165),
        ["head"] = Part(Ellipse(26, -94, 42, 37), Face,
            Fill(Smooth("-30,-140! 80,-140! 72,-104! 40,-110 6,-104 -2,-84 -4,-60! -30,-60!"), Leather))
            + Cheek(12, -77, 7, 5) + Cheek(58, -77, 6, 5) + Line("M-14 -106Q20 -124 64 -114", "#5A2D2B", 6)
            + Each([20, 48], x => Detail(Ellipse(x, -119, 14, 12), Gold) + Detail(Ellipse(x, -119, 8, 7), "#9BE6B8", null, 2)
                + Spots($"{x - 3},-122,2.4", White)),
        ["eyes"] = CuteEyes(21, 50, -90, Face),
        ["mouth"] = CuteMouth(36, -78, 6),
        ["arm"] = Cord("M18 -48Q30 -38 40 -42", Leather, 6),
    };

    /// <summary>
    /// Stalk and bulb are painted separately, so the bulb keeps its own colour and outline. The
    /// caller has to give a centre close to the stalk's end, as with 68,-151 for a path that ends
    /// at 66,-152.
    /// </summary>
    private static Drawing Feeler(Shape stalk, double x, double y) => Cord(stalk, Leather, 2.6, 2.2) + Detail(Ellipse(x, y, 6), "#FFE86A");
}
