/*
 * Draws a bird with a fanned train, passing "Strutter" to Boss and so getting a Stride of 1.5.
 * Boss.Figures combines Joints, Gains and Parts into the figure. Plume, Wing and Heel each draw
 * one piece from its root, so that the feathers spread from one point and the wings turn about
 * their shoulders.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A peahen in an opera mask, wanted in nine villages. Every eye of her borrowed train is a stolen diamond.</summary>
public sealed class DuchessSwipe() : Boss("Strutter")
{
    private const string Plumes = "#22A8A0", Royal = "#3C74D0";

    protected override string Joints => """
        tail:30,-110 foot-back:-24,-66 foot-front:22,-66 body:0,-84 head:-30,-170 face:-56,-282 top:-44,-318 limb-back:-50,-150
        limb-front:-4,-152
        """;

    protected override string Gains => "tail:.5 body:.6 head:.7 limb-back:.6 limb-front:.7 foot-back:.55 foot-front:.55";

    /// <summary>
    /// The train is listed from its outer feathers to its middle ones, 2 and 3 last, so the middle
    /// overlaps the sides. Feather 0 leans -14 degrees and is 236 long; each further one turns 23
    /// more and is 15 shorter, down to feather 5 at 101 degrees and 161. The drops on the crest are
    /// turned by 180 so that their points meet the stalks.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(130, 17, opacity: .5),
        ["tail"] = Each([0, 5, 1, 4, 2, 3], i => Plume(i * 23 - 14, 236 - i * 15, i % 2 == 0 ? Royal : "#5A9CE8")),
        ["limb-back"] = Wing(-48, -150, .72, 112, Deeper(Plumes, .25)),
        ["foot-back"] = Heel(-24),
        ["foot-front"] = Heel(24),
        ["body"] = Bulk(Smooth("-30,-190 30,-172 78,-120 50,-66 -10,-54 -68,-84 -76,-146"), Plumes,
            Repeat(6, i => Line(Bow(-52 + i % 2 * 24 + i / 2 * 6, -134 + i / 2 * 22, 10, 14), Paler(Plumes, .6), 3.4))),
        ["top"] = Repeat(3, i => (Cord("M0 0V-46", Gold, 3.4, 2.4) + Droplet(0, -54, 9, Pink, 180)).At(-44, -316, 1, i * 26 - 20)),
        ["head"] = Part(((Shape)"M-32 -172Q-22 -226 -44 -270").Thick(42) | Ellipse(-52, -282, 54, 46), Plumes, shade: 8)
            + Part(Puff("-66,-182,15 -44,-174,17 -18,-176,17 2,-188,15 -30,-192,15 -52,-194,12"), Cream)
            + Part(Smooth("-60,-302! -24,-316 18,-330! 4,-284 -24,-262 -60,-274! -92,-264 -114,-286 -124,-326! -90,-314"), Gold, shade: 4),
        ["eyes"] = Glare(-84, -32, -289, 18, "#B060D8", 14),
        ["mouth"] = Beak(
            Piece(Smooth("-62,-274 -48,-254 -72,-244 -112,-242! -90,-266"), Orange, Line("M-108 -244Q-76 -252 -52 -256", DeepGold, 3)),
            Piece(Polygon("-66,-258 -50,-248 -94,-222,2"), DeepGold)
            + Piece(Smooth("-62,-276 -50,-258 -76,-254 -116,-254! -92,-272"), Orange)),
        ["limb-front"] = Wing(-4, -152, 1, -24, Paler(Plumes, .2)),
    };

    private static Drawing Plume(double turn, double length, string colour)
    {
        // The feather is drawn upright, while an angle of 0 in Polar points right, hence the -90.
        // Feather 0 gives about -45,-179, measured from the root.
        var (x, y) = Polar(length * .78, turn - 90);
        // The root 34,-112 appears in the feather, its quill and its eye, and has to change in
        // each of them. The gem takes a third of the feather's turn, so even on the lowest feather
        // it tilts by just 34 degrees.
        return Part(Drop(length, 76).At(34, -112, 1, turn), colour, Line($"M34 -112l{x} {y}", Water, 3)
            + Fill(Ellipse(34 + x, y - 112, 28), Gold))
            + Motifs.Diamond().At(34 + x, y - 111, .46, turn / 3);
    }

    /// <summary>
    /// Drawn hanging down from the shoulder at the origin. A turn of 112 swings the back wing left
    /// and slightly up, and -24 lets the front one hang down to the right.
    /// </summary>
    private static Drawing Wing(double x, double y, double size, double turn, string colour) =>
        Part(Smooth("0,-14 30,6 38,56 28,96! 16,72! 2,90! -6,64! -22,72! -24,16").At(x, y, size, turn), colour,
            Line(((Shape)"M16 70V30M-6 62L-4 28").At(x, y, size, turn), Royal, 3.4));

    /// <summary>
    /// The leg ends at -22, inside the shoe that is added after it, and its top at -72 goes up
    /// behind the body. The toe points left, the way the figure looks.
    /// </summary>
    private static Drawing Heel(double x) => Cord($"M{x} -72V-22", Orange, 9)
        + Piece(Polygon("-38,0 -24,-16 -10,-16 2,-32 12,-28 10,0 3,0 1,-12 -12,0", 3).At(x, 0), "#D8408C");
}
