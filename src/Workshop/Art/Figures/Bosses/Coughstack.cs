/*
 * Draws a boss whose face sits in its body, as eyes and fire in a hearth, while the head entry is
 * the chimney above. Boss.Figures reads Joints, Gains and Parts for the default Brute rig. Bricks
 * patterns both body and chimney, Tiles covers either shoulder, and Flames makes the two states of
 * the mouth.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The royal stoker, a brick chimney with a cold. His eyes glow in the hearth.</summary>
public sealed class Coughstack : Boss
{
    private const string Brick = "#9C54B8", Soot = "#3A1B56", Smoke = "#A890C4";

    protected override string Joints => "head:0,-216 face:-10,-124 top:0,-346 cape:56,-230 arm-front:-100,-176 tool:-140,-96";
    protected override string Gains => "head:.6 top:2 cape:1.8 arm-front:.8";

    /// <summary>
    /// Eyes, mouth and scarf name body in their keys, since the hearth is drawn there. The scarf
    /// also hides the seam where the chimney's foot at -210 overlaps the body's top at -222. The
    /// cape entry is the scarf's loose end, so its coral and its stripes of pitch 34 and width 13
    /// should change along with the scarf's.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(146, 18, opacity: .5),
        ["cape"] = Part(Smooth("50,-250! 110,-268 170,-290! 162,-276! 180,-270! 168,-258! 184,-246! 116,-228 54,-216!"), Coral,
            Ticking(Gold, 34, 13, -14)),
        ["arm-back"] = Arm("M96 -170Q134 -150 132 -100", Deeper(Brick, .3), 36) + Fist(132, -88, Deeper(Brick, .1), 26) + Tiles(1),
        ["foot-back"] = Boot(56, Deeper(Brick, .45)),
        ["foot-front"] = Boot(-46, Deeper(Brick, .3)),
        ["top"] = Part(Puff("0,-372,22 26,-394,26 60,-402,20 -8,-400,17"), Smoke) + Piece(Ellipse(100, -410, 11), Smoke)
            + Sparkle(28, -394, 10, Gold) + Sparkle(-40, -384, 8, Orange),
        ["head"] = Part(Polygon("-50,-336 50,-336 58,-210 -58,-210"), Brick, Bricks(), shade: 9)
            + Part(RoundBox(-66, -358, 132, 32, 8), Paler(Brick, .3)),
        ["body"] = Bulk(Polygon("-84,-222 84,-222 104,-44 -104,-44", 16), Brick, Bricks())
            + Part(Smooth("-80,-56! -78,-140 -10,-186 58,-140 60,-56!"), Cream, shade: 0)
            + Part(Smooth("-68,-56! -66,-134 -10,-173 46,-134 48,-56!"), Soot, Glow(-10, -50, 80, Orange, .9), 2.5, 0, 0)
            + Part(RoundBox(-112, -60, 224, 20, 8), Paler(Brick, .3)),
        ["eyes:body"] = Glare(-36, 14, -128, 22, Soot, ink: PaleGold),
        ["mouth:body"] = Beak(Flames(.6), Flames(1)),
        ["scarf:body"] = Limb("M-64 -244Q0 -228 64 -246", Coral, 34, Ticking(Gold, 34, 13, 10))
            + Limb("M-74 -218Q0 -198 74 -220", Coral, 34, Ticking(Gold, 34, 13, -10)),
        ["tool"] = (Cord("M0 30V-96", Brown, 10) + Part(Smooth("-14,-88! -32,-104 -32,-156! 32,-156! 32,-104 14,-88!"), Gold,
            Line("M0 -92V-128", DeepGold, 4))).At(-140, -96, 1, -26),
        ["arm-front"] = Arm("M-102 -170Q-138 -150 -140 -106", Brick, 36) + Tiles(-1),
        ["fist"] = Fist(-140, -96, Paler(Brick, .2), 26),
    };

    /// <summary>
    /// Rows are 26 high and count upward from -40, so row 11 lies at -326 and one grid serves body
    /// and chimney with courses that line up. Odd rows shift by half a brick: their joints start at
    /// -84 instead of -108.
    /// </summary>
    private static Drawing Bricks() => Repeat(12, row => Line($"M-120 {-40 - row * 26}H120", Paler(Brick, .5), 3, .7)
        + Repeat(5, i => Line($"M{i * 48 - 108 + row % 2 * 24} {-40 - row * 26}v-26", Paler(Brick, .5), 3, .7)));

    /// <summary>
    /// Side is 1 for the right shoulder and -1 for the left, and flips both position and slope. The
    /// tiles go from the outside in, at 128, 113 and 98, each 15 higher, so the upper one overlaps
    /// the one below.
    /// </summary>
    private static Drawing Tiles(int side) => Repeat(3, i =>
        Piece((RoundBox(-24, -14, 48, 18, 4) | Puff("-12,4,12 12,4,12")).At(side * (128 - i * 15), -168 - i * 15, 1, side * 30), Teal));

    /// <summary>
    /// The height is applied before the move, so the fire's foot stays at -62 while its tongues
    /// grow. The tallest tip is at about -94 for .6 and -116 for 1.
    /// </summary>
    private static Drawing Flames(double height) =>
        Detail(Smooth("-46,0! -44,-36! -28,-20! -20,-50! -6,-26! 6,-54! 18,-22! 36,-42! 44,0!").Scaled(1, height).At(-10, -62), Orange,
            Fill(Ellipse(-10, -60, 30, 22 * height), PaleGold));
}
