/*
 * Draws the four silhouettes of body gear, each as a method from a kit to a drawing. The base
 * class runs through the kits by grade and, within each, through the silhouettes in the order
 * given to the constructor. That order sets the number: the robe of the lantern is (3 - 1) * 4 + 2
 * = 10. The methods take colours, edge and ornament from the kit, and use the grade to add pieces
 * or widen them.
 */
using static Quorvan.Workshop.GearKit;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What is worn on the body.</summary>
public sealed class BodyIcons() : GearPainter("body", Breastplate, Robe, Apron, Raincoat)
{
    /// <summary>
    /// The cape starts at sunset, the tassets at lantern and the round shoulder plates at hearth.
    /// Below those grades the terms are null, which adds nothing. Cape and tassets come first,
    /// because the plate has to cover their upper ends.
    /// </summary>
    private static Drawing Breastplate(GearKit kit) =>
        (kit.Grade >= Sunset ? Cape(kit.Cloth) : null) + (kit.Grade >= Lantern ? Tassets(kit) : null)
        + kit.Flourish(0, -30, 18, .85)
        + kit.Plate(Smooth("-14,-35! 0,-26 14,-35! 31,-29! 30,0 23,20! 26,31! 0,35 -26,31! -23,20! -30,0 -31,-29!"),
            Fill(RoundBox(0, -40, 40, 80), Deeper(kit.Main, .5), .2), (-16, -20))
        + Detail(Smooth("-25,18! 0,21 25,18! 26,27! 0,31 -26,27!"), kit.Grade == Lantern ? Brown : kit.Accent, edge: 2.4)
        + BothSides(side => (kit.Grade >= Hearth ? kit.Plain(Ellipse(0, 0, 12, 9).At(side * 37, -8, 1, side * 50)) : null)
            + kit.Fitting(Smooth("-14,6! -10,-8 4,-11 15,-2 16,10! 0,6").Scaled(side, 1)
                .At(side * 32, -23, .9 + kit.Grade * .025, side * 14)))
        + kit.Ornament.At(0, -4);

    private static Drawing Cape(string colour) => Piece(Smooth("-32,-20! 32,-20! 45,40! 22,38 0,44 -22,38 -45,40!"), colour);

    /// <summary>
    /// The middle one is listed last so that it lies over the two others. It hangs from 22, they
    /// from 22 - 18 / 6 = 19, and each of those leans by 12.6 degrees.
    /// </summary>
    private static Drawing Tassets(GearKit kit) =>
        Each([-18, 18, 0], x => kit.Fitting(RoundBox(-10, 0, 20, 24, 7).At(x, 22 - Math.Abs(x) / 6, 1, -x * .7)));

    private static Drawing Robe(GearKit kit)
    {
        // Half the width of the hem, from 28.2 at the first grade to 35.4 at the last. It is used
        // with both signs below, which keeps the robe even.
        double hem = 27 + kit.Grade * 1.2;
        // A sleeve is mirrored by Scaled, but its cuff is a separate pattern that the scaling does
        // not reach, so the cuff multiplies x by side itself. The sash is coral for the two grades
        // whose accent is cream.
        return kit.Flourish(0, -30, 22, .85)
            + (kit.Grade >= Hearth ? Detail(Smooth("-12,-26! -22,-45! 0,-41 22,-45! 12,-26!"), kit.Accent) : null)
            + BothSides(side => kit.Plain(Smooth("14,-34! 32,-24 50,8! 40,19 26,20! 16,-8").Scaled(side, 1),
                Line($"M{side * 52} 6Q{side * 42} 19 {side * 24} 19", kit.Second, 13)))
            + kit.Plate(Smooth([(-17, -35, true), (17, -35, true), (21, 0), (hem, 43, true), (0, 47), (-hem, 43, true), (-21, 0)]),
                Fill("M-7 -30H7L11 50H-11Z", kit.Second), (-16, 14))
            + kit.Fitting(Polygon("-17,-38 0,-27 17,-38 18,-29 0,-13 -18,-29", 3))
            + Detail(RoundBox(-23, 0, 46, 10, 4), kit.Grade is Lantern or Sunset ? Coral : kit.Accent, edge: 2.4)
            + kit.Ornament.At(0, 5, .9);
    }

    private static Drawing Apron(GearKit kit)
    {
        var cloth = Polygon("-17,-28 17,-28 18,-6,8 26,-2 35,42,8 -35,42,8 -26,-2 -18,-6,8", 3);
        // Both lines of the frill run along this path with the same dashes, so the ivory beads
        // fall on the dark ones, which stand out by 2.5 all round.
        const string Hem = "M-32 41H34";
        return Cord("M-13 -26C-18 -52 18 -52 13 -26", kit.Second, 4.5, 2.6) + kit.Flourish(0, -22, 17, .95)
            + BothSides(side => Cord($"M{side * 24} -1q{side * 14} -2 {side * 15} 10t{side * 7} 14", kit.Accent, 4.5, 2.4))
            + (kit.Grade >= Lantern ? Line(Hem, OutlineOf(Cream), 20, dash: (.1, 10.5)) + Line(Hem, Ivory, 15, dash: (.1, 10.5)) : null)
            + kit.Plate(cloth, drip: (6, -26)) + Detail(RoundBox(-27, -5, 54, 7, 3.5), kit.Accent, edge: 2.2)
            + kit.Fitting(Polygon("-17,11 17,11 16,34,9 -16,34,9", 2))
            + BothSides(side => Detail(Ellipse(side * 11, -22, 3.4), kit.Accent, edge: 1.8)) + kit.Ornament.At(0, 22, .75);
    }

    /// <summary>
    /// The hood comes after the coat and the dark opening after the hood, so each lies on the one
    /// before. The drip point matters to the candle grade alone.
    /// </summary>
    private static Drawing Raincoat(GearKit kit) => kit.Flourish(0, -20, 20, .9)
        + BothSides(side => kit.Plain(((Shape)"M20 -8L39 12").Thick(18).Scaled(side, 1),
            Line($"M{side * 52} 7L{side * 34} 25", kit.Second, 11)))
        + kit.Plate(Smooth("-18,-16! 18,-16! 27,12 41,38! 20,44 0,46 -20,44 -41,38! -27,12"),
            Line("M0 -10V46", OutlineOf(kit.Main), 2.2, .7), drip: (20, 8))
        + (kit.Grade >= Hearth ? kit.Fitting(Smooth("-18,-18! 18,-18! 32,0! 16,6 0,-2! -16,6 -32,0!")) : null)
        + kit.Plain(Smooth("0,-49! 19,-39 24,-21 0,-8 -24,-21 -19,-39"))
        + Detail(Ellipse(0, -25, 13, 11), Plum2, edge: 3.6, rim: 0, outline: kit.Second)
        + Each([19, 32], y => Detail(RoundBox(-8, y - 2.5, 16, 5, 2.5), kit.Accent, edge: 2, shade: 0)) + kit.Ornament.At(0, 0, .8);
}
