/*
 * Draws the four silhouettes of head gear. The constructor hands them to the base class, which
 * draws each in each kit and numbers the results, so their order there decides which number a
 * piece gets. Every method layers its parts from back to front and ends with the kit's ornament.
 * Grades change the pieces by thresholds, such as the crest from hearth on, and by small sums that
 * let feathers and petals grow.
 */
using static Quorvan.Workshop.GearKit;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What is worn on the head.</summary>
public sealed class HeadIcons() : GearPainter("head", WingedHelm, AcornCap, Garland, Nightcap)
{
    /// <summary>
    /// The crest has five feathers, 26, 28, 30, 28 and 26 long, turned from -48 to 48. The wing's
    /// three feathers share the point -26, 12, and the round boss is set there afterwards to cover
    /// their roots. The dark box lies behind the plate and shows in the opening for the face.
    /// </summary>
    private static Drawing WingedHelm(GearKit kit) =>
        Repeat(kit.Grade < Hearth ? 0 : 5, i =>
            Detail(Drop(30 - Math.Abs(i - 2) * 2, 14).At(6, -18, 1, i * 24 - 48), kit.Accent, edge: 2.4))
        + kit.Flourish(6, -12, 22, .7)
        + Piece(RoundBox(-18, 0, 50, 34, 10), Plum2, shade: 0, rim: 0)
        + kit.Plate(Smooth("6,-30 35,-18 44,12 41,38 27,42! 26,16 7,9 -12,16 -13,42! -28,38 -32,12 -23,-18"),
            Line("M-14 -8Q-10 -18 -2 -21", White, 4, .6), (26, -16))
        + kit.Fitting(Smooth("-32,2! 6,-6 44,2! 45,12! 7,5 -33,12!"))
        + Repeat(3, i => Detail(Drop(25 + i * 6 + kit.Grade * 1.2, 14).At(-26, 12, 1, -46 + i * 20), Ivory, edge: 2.4))
        + Detail(Ellipse(-26, 12, 7), kit.Accent) + kit.Ornament.At(8, -7, .95);

    /// <summary>
    /// The 28 scales are four rows of seven, 14 apart, which is also the width of an arc. Every
    /// other row shifts by half of that: i = 8 is column 1 of row 1, at x 14 - 49 + 7 = -28 and y
    /// -14. This rests on whole-number division.
    /// </summary>
    private static Drawing AcornCap(GearKit kit) =>
        kit.Fitting("M-38 6H38Q44 46 28 46Q18 46 18 30Q16 20 0 20Q-16 20 -18 30Q-18 46 -28 46Q-44 46 -38 6Z",
            kit.Grade < Lantern ? null : BothSides(side => Fill(Ellipse(side * 29, 33, 4.5), Coral)))
        + kit.Flourish(0, -23, 22, .85) + Detail(RoundBox(-4.5, -46, 9, 26, 4).At(-4, 0, 1, 8), Brown)
        + (kit.Grade is Lantern or Hearth ? Detail(Drop(26, 15).At(4, -32, 1, 68), Green) : null)
        + kit.Plate(Smooth("0,-29 31,-20 44,4 38,16 0,11 -38,16 -44,4 -31,-20"),
            Repeat(28, i => Line($"M{i % 7 * 14 - 49 + i / 7 % 2 * 7} {i / 7 * 10 - 24}a7 8 0 0 0 14 0", Deeper(kit.Main, .6), 2, .65)),
                (-20, -14))
        + kit.Ornament.At(0, -27, .95);

    /// <summary>
    /// The leaves are set by angle just inside the ring and then mirrored as a whole. The flowers
    /// are placed by side * x instead. The firefly kit trades colours: its flowers take the second
    /// colour, and the blossom in the middle the main one.
    /// </summary>
    private static Drawing Garland(GearKit kit) =>
        BothSides(side => Detail(Smooth("0,-22! 8,-40 24,-46! 21,-38! 30,-34! 14,-30").Scaled(side, 1), kit.Accent, edge: 2.4))
        + Cord(Ellipse(0, 2, 35, 25), kit.Grade < Hearth ? Brown : Gold, 6, 2.6) + kit.Flourish(0, -28, 24, .8)
        + BothSides(side => Each([-78, -8, 52], (int at) =>
                Detail(Drop(21, 13).At(33 * Cos(at), 2 + 25 * Sin(at), 1, at + 128).Scaled(side, 1), "#A5E06A", edge: 2.2))
            + (kit.Grade >= Lantern ? Flower(side * 31, -12, 12, shape => kit.Fitting(shape)) : null)
            + Flower(side * 32, 12, 14 + kit.Grade * .5, shape => kit.Grade == Firefly ? kit.Fitting(shape) : kit.Plain(shape)))
        + Detail(Motes.Blossom(6, 18 + kit.Grade).At(0, 25), kit.Grade == Firefly ? kit.Main : kit.Accent) + kit.Ornament.At(0, 25, .78);

    /// <summary>
    /// The caller picks the colour through petals. The turn is x itself, so a flower at 32 turns
    /// one way and its twin at -32 the other.
    /// </summary>
    private static Drawing Flower(double x, double y, double radius, Func<Shape, Drawing> petals) =>
        petals(Motes.Blossom(5, radius).At(x, y, 1, x)) + Fill(Ellipse(x, y, radius * .28), Orange);

    /// <summary>
    /// The flourish is centred on -7, the middle of the brim, since the tip with its bobble pulls
    /// the cap to the right. Stripes give way to sparkles from sunset on.
    /// </summary>
    private static Drawing Nightcap(GearKit kit) => kit.Flourish(-7, 16, 24, .68)
        + kit.Plate(Smooth("-39,28! -32,-10 -12,-38 14,-43 35,-26 41,2! 26,-14 17,-12! 21,6 25,28!"),
            kit.Grade < Sunset
                ? Line("M-44 8Q-10 -2 30 14M-36 -16Q-8 -22 18 -8M-10 -44Q10 -36 19 -14", kit.Grade == Hearth ? Steel : kit.Second, 6, .85)
                : Sparkle(-16, 8, 8, White) + Sparkle(4, -6, 6, White) + Sparkle(-8, -20, 7, White) + Sparkle(17, -28, 5, White),
            (-12, -26))
        + Piece(RoundBox(-45, 22, 76, 21, 10.5), kit.Second,
            Repeat(6, i => Line($"M{i * 12 - 35} 22q-5 10 0 21", Shaded(kit.Second, .35), 2)), 3)
        + kit.Fitting(Ellipse(38, 5, 9)) + kit.Ornament.At(36, 6, .82);
}
