/*
 * Describes a monster in periwinkle and violet whose expression is carried largely by its dark
 * glasses. Draw builds the parts from one body colour and writes out four eye moods by hand, all
 * based on the same Shades drawing. Spade draws the digging paw at the end of both limbs.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A mole in dark glasses who keeps even his own headlamp switched off.</summary>
public sealed class Squintmole() : Monster("Strutter", "periwinkle:#6E74D8 violet:#9550BE")
{
    /// <summary>
    /// Both colours stay the same whatever the skin.
    /// </summary>
    private const string Paws = "#FBA6BC", Lens = "#3A1B56";

    /// <summary>
    /// Here the back foot and back limb are on the left, at negative x, and the front ones on the
    /// right; Draw follows the same sides.
    /// </summary>
    protected override string Joints => """
        tail:44,-36 foot-back:-18,-22 foot-front:24,-22 body:4,-34 head:0,-90 face:-18,-108 top:0,-134 limb-back:-34,-70
        limb-front:34,-76
        """;

    protected override string Gains => "head:.4 top:.6 limb-back:.5";

    /// <summary>
    /// In the hurt mood the glasses tilt about a point near their middle and then slip 16 units, so
    /// their centre falls from y -114 to -98 and uncovers the eyes at -118. Angry and shut lower
    /// them by 2.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(62, 11),
        ["tail"] = Cord("M44 -34Q70 -30 74 -48", Paws, 6),
        ["limb-back"] = Limb("M-30 -68L-52 -58", Deeper(colour, .2), 20) + Spade(-56, -56, -104),
        ["foot-back"] = Stub(-20, Paws, .85),
        ["foot-front"] = Stub(26, Paws, .85),
        ["body"] = Part(Smooth("0,-148 40,-128 56,-70 48,-28 4,-14 -42,-28 -50,-74 -40,-126"), colour,
            Fill(Ellipse(-8, -42, 30, 28), Paler(colour, .5))),
        ["mouth"] = ToothyMouth(-26, -82, 11),
        ["snout:face"] = Piece(Smooth("-14,-104 -50,-106 -78,-102 -72,-88 -40,-82 -12,-86"), Paler(colour, .5))
            + Piece(Ellipse(-80, -99, 14, 12), Pink, Spots("-85,-103,3.5", White)),
        ["eyes"] = new Moods
        {
            ["normal"] = Shades(),
            ["angry"] = Line("M-50 -138L-26 -128M20 -138L-6 -128", EyeInk, 5) + Shades().At(0, 2),
            ["hurt"] = Glare(-36, 4, -118, 11, colour)["hurt"] + Shades().Turned(-16, -16, -114).At(0, 16),
            ["shut"] = Shades().At(0, 2),
        },
        ["top"] = Part(Smooth("-44,-136! -32,-166 4,-176 38,-160 48,-128! 0,-136"), Steel, Band(-154, 10, Coral, -3))
            + Limb("M-52 -136Q0 -144 56 -126", Steel, 8) + Piece(Ellipse(-36, -160, 17, 18), Gold)
            + Detail(Ellipse(-39, -160, 10, 12), "#7E6AA8", Line("M-44 -160L-39 -166", White, 2.5, .7), 2),
        ["limb-front"] = Limb("M40 -76L32 -58", colour, 21) + Spade(28, -54, -130),
    };

    /// <summary>
    /// The bar runs past the right lens to x 44 as the earpiece. Positions are final, so callers
    /// shift or turn the finished drawing.
    /// </summary>
    private static Drawing Shades() => Line("M-36 -116H4L44 -120", Lens, 4) + Each([-37, 3], x =>
        Detail(Ellipse(x, -114, 16, 15), Lens, Line($"M{x - 8} -113l8 -9M{x - 3} -108l4 -4", "#B9A4F0", 3), 2.4, 0, 0, Gold));

    /// <summary>
    /// Claws are placed twice: first fanned around the palm at x -10, 0 and 10 with turns of -12, 0
    /// and 12, then moved as a group with the palm's own position and turn. Merging the two steps
    /// would lose the fan when the paw is rotated.
    /// </summary>
    private static Drawing Spade(double x, double y, double turn) => Piece(Ellipse(0, -2, 17, 12).At(x, y, 1, turn), Paws)
        + Repeat(3, i => Detail(Smooth("-5,-8! -4,-22 2,-32! 5,-20 5,-8!").At(i * 10 - 10, 0, 1, i * 12 - 12).At(x, y, 1, turn), Ivory,
            edge: 2.2));
}
