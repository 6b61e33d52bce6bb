/*
 * Draws a badger under a quilt; the skin colours the quilt's ground, while fur, patches and hem
 * keep their own colours.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A badger that never leaves its patchwork quilt.</summary>
public sealed class Muffleback() : Monster("Trotter", "steel:#B9CDEC blue:#4A9AD8")
{
    /// <summary>
    /// Gives legs, head stripes and eyes one tone; the far legs use a deeper one.
    /// </summary>
    private const string Fur = "#4C3A78";

    protected override string Joints => """
        leg-far-front:-20,-30 leg-far-back:64,-30 leg-near-front:-42,-30 leg-near-back:40,-30 body:0,-40 back:10,-60 head:-36,-62
        face:-56,-72 back-top:64,-126
        """;

    protected override string Gains => "head:.6 back:.6";

    /// <summary>
    /// The quilt covers the tops of the legs, and the head covers the quilt's front. The hem opens
    /// a slot on the head bone and comes last, so it frames the face and follows its movements. The
    /// mouth rests in its bored picture, which has to exist under that name.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(88, 12),
        ["leg-far-back"] = Leg(64, Deeper(Fur, .3), 13, 40),
        ["leg-far-front"] = Leg(-16, Deeper(Fur, .3), 13, 40),
        ["leg-near-back"] = Clawed(38),
        ["leg-near-front"] = Clawed(-44),
        ["back-top"] = Piece(Smooth("44,-138! 76,-154 98,-148! 84,-112!"), Coral, Ticking(Cream, 16, 5, 40)) + Tassel(100, -150, Gold, .8),
        ["back"] = Part(Smooth("-72,-104 -40,-146 20,-156 74,-128 94,-70 104,-24! 76,-28 52,-20 24,-28 -4,-20 -40,-30 -70,-50"), colour,
            Patches(), shade: 8) + Button(12, -104) + Button(54, -66),
        ["head"] = Part(Smooth("-52,-112 -16,-96 -10,-58 -44,-36 -88,-40 -112,-54 -92,-84"), "#FFF6EA",
                Fill(Smooth("-84,-54! -56,-100 -20,-108 -10,-72 -50,-58"), Fur) + Fill(Smooth("-104,-62! -92,-100 -66,-114 -78,-80"), Fur))
            + Detail(Ellipse(-108, -56, 11, 9), "#5A2A66", Spots("-111,-59,3", White)),
        ["eyes"] = BallEyes([(-82, -82, 10, 16), (-46, -78, 14, -16)], Fur, ink: PaleGold),
        ["mouth"] = FangMouth(-72, -50, 14, 10).Usually("bored"),
        ["hem:head"] = Limb("M-88 -100Q-60 -130 -22 -108Q6 -84 -12 -38", Coral, 17, Ticking(Cream, 16, 5, 40)),
    };

    /// <summary>
    /// Three claws stand 9 apart, at x - 13, x - 4 and x + 5, a little forward since the badger
    /// looks left.
    /// </summary>
    private static Drawing Clawed(double x) =>
        Leg(x, Fur, 15, 40) + Repeat(3, i => Detail(Ellipse(x - 13 + i * 9, -2, 3.5, 5), Cream, edge: 1.6));

    /// <summary>
    /// The two holes lie 3 to either side of the middle: a button at 12 has them at 9 and 15.
    /// </summary>
    private static Drawing Button(double x, double y) => Detail(Ellipse(x, y, 8), Gold, Spots($"{x - 3},{y},1.7 {x + 3},{y},1.7", Wine));

    /// <summary>
    /// Twenty squares of 42 fill five columns and four rows. Those with an even sum of column and
    /// row give null and show the quilt's colour, so i = 1 is the first patch, at -42,-168. The
    /// dashed seams use the same step of 42 and run along the patch edges; change the size
    /// everywhere at once. The turn comes after both are joined, which keeps them aligned.
    /// </summary>
    private static Drawing Patches() => (Repeat(20, i => (i % 5 + i / 5) % 2 == 1 ? null
            : Fill(RoundBox(i % 5 * 42 - 84, i / 5 * 42 - 168, 42, 42), i % 3 == 0 ? "#F58A80" : Periwinkle))
        + Repeat(5, i => Line($"M{i * 42 - 84} -170V0M-90 {-i * 42}H120", Cream, 2.6, dash: (4, 7)))).Turned(-8, 10, -80).At(10, -20);
}
