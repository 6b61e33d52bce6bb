/*
 * Draws a four-legged boss whose round body also serves as its face: the head entry adds just a
 * cheek, a snout and nostrils. The class passes "Trotter" to Boss, which therefore sets a Stride
 * of 1.5 instead of 1. Boss.Figures then takes Joints, Gains and Parts from here, and Trotter, Ear
 * and Flower supply the repeated pieces.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The royal savings: a porcelain pig with painted flowers and a cork that will not hold.</summary>
public sealed class Bankbelly() : Boss("Trotter")
{
    private const string Glaze = "#F99CC0";

    /// <summary>
    /// A name may have a joint without a drawing of its own: back and face have no entry in Parts.
    /// </summary>
    protected override string Joints => """
        tail:150,-170 leg-far-front:-36,-56 leg-far-back:100,-56 leg-near-front:-80,-56 leg-near-back:58,-56 body:0,-90 back:30,-270
        back-top:30,-276 head:-70,-150 face:-84,-190 ear-far:-112,-244 ear-near:-34,-272
        """;

    protected override string Gains => "head:.3 body:.6 back:.5 ear-near:.5 ear-far:.5";

    /// <summary>
    /// The slot and the coin above it must agree. The slot's line is centred on 34,-266 and then
    /// turned 4 degrees about the figure's origin, which brings it to about 52,-263. The coin
    /// stands at x 52 and is clipped to a box that ends at -264, so it seems to sink into the slot.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(166, 20, opacity: .5),
        ["leg-far-back"] = Trotter(104, Deeper(Glaze, .25)),
        ["leg-far-front"] = Trotter(-30, Deeper(Glaze, .25)),
        ["leg-near-back"] = Trotter(58, Glaze),
        ["leg-near-front"] = Trotter(-84, Glaze),
        ["tail"] = Part(Polygon("140,-186 198,-208 210,-144 144,-144", 7), "#D9A070", Spots("174,-184,3 184,-164,3 166,-164,2.4", Brown))
            + Motifs.Coin().At(176, -120, .42, 20) + Motifs.Coin().At(176, -228, .28, -20),
        ["ear-far"] = Ear(-112, -238, -28),
        ["ear-near"] = Ear(-34, -268, 0),
        ["body"] = Bulk(Ellipse(0, -162, 162, 126), Glaze, Flower(84, -176, 1.15) + Flower(28, -96, .8) + Flower(116, -104, .62)
            + Line("M52 -250Q96 -244 122 -216", White, 9, .7) + Line(Bow(34, -266, 44, -4).At(0, 0, 1, 4), Wine, 13)),
        ["back-top"] = Motifs.Coin().At(52, -300, 1.05, 10).Clipped(RoundBox(-40, -400, 200, 136)),
        ["eyes"] = Glare(-116, -48, -202, 25, Glaze),
        ["mouth"] = FangMouth(-84, -106, 30, 24),
        ["head"] = Cheek(-22, -148, 22, 15, "#EE5F8E") + Part(Ellipse(-116, -148, 52, 38), "#F47CA8")
            + Each([-136, -102], x => Fill(Ellipse(x, -148, 9, 15), "#8E3048")),
    };

    /// <summary>
    /// The gold band runs from -18 to 12, past the sole at 2, so that as a pattern it colours the
    /// whole hoof. The top at -100 reaches up behind the body.
    /// </summary>
    private static Drawing Trotter(double x, string colour) =>
        Part(Polygon([(x - 36, -100, 20), (x + 36, -100, 20), (x + 24, 2), (x - 24, 2)], 10), colour, Band(-18, 30, Gold));

    private static Drawing Ear(double x, double y, double turn) =>
        Part(Smooth("-32,6! -26,-40 -4,-72! 26,-42 32,6!").At(x, y, 1, turn), Glaze,
            Fill(Smooth("-16,8! -3,-48! 17,8!").At(x, y, 1, turn), "#E0588E"));

    /// <summary>
    /// Everything is drawn around the origin, and the last At places and scales the whole flower.
    /// Five petals at steps of 72 degrees close the circle.
    /// </summary>
    private static Drawing Flower(double x, double y, double size) =>
        (Each([70, 230], turn => Fill(Drop(54, 26).At(0, -50, 1, 180).At(0, 0, 1, turn), Teal))
        + Repeat(5, i => Fill(Ellipse(0, -18, 12, 14).At(0, 0, 1, i * 72), Cream)) + Fill(Ellipse(0, 0, 10), Gold)).At(x, y, size);
}
