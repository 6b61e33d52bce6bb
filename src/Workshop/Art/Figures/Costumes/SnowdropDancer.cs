/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. Leaf is
 * the one outline behind the skirt's petals and the leaf on the stem. The flower bell is split: a
 * plain ellipse is the hood, and its white petals go into Brim, in front of the face's upper edge.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A hanging white flower bell as a hood, a green curl of stem on top, a skirt of petals.</summary>
public sealed class SnowdropDancer() : Costume(110, "snowdrop")
{
    private const string Petal = "#FFF8EC", Stem = "#5DBB5A", Frost = "#B4BCFA";

    /// <summary>
    /// The two joints are the ends of the curled stem, (8, -196) and (-78, -216), so all three move
    /// together. The skirt is laid from back to front, from the widest pair of petals to the single
    /// one turned by 180, which hangs straight down. The six arms of the snowflake are joined into
    /// one shape before painting, so that a single outline runs round them and not through the
    /// middle.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Stem, Cuff: Petal, Trousers: Petal, Boots: Periwinkle)
    {
        Joints = "hood-tip:8,-196 lantern:-78,-216",
        Gains = "hood-tip:.7",
        Coat = Part(Smooth("-20,-74 22,-74 28,-40 2,-30 -24,-40"), Stem)
            + Each([-106, 108], turn => Piece(Leaf(62, 24).At(2, -38, turn: turn), Frost, shade: 3))
            + Each([-126, 126], turn => Piece(Leaf(52, 26).At(2, -42, turn: turn), Petal, shade: 3))
            + Piece(Leaf(36, 28).At(3, -44, turn: 180), Petal, shade: 3) + Detail(Ellipse(3, -43, 6), Periwinkle),
        HoodTip = Cord("M8 -196C8 -250 -72 -262 -78 -216", Stem, 7) + Piece(Leaf(46, 20).At(0, -222, turn: 42), Stem, shade: 3),
        Pendant = Piece(Smooth("-78,-214 -65,-198 -62,-178! -72,-186! -78,-174! -84,-186! -94,-178! -91,-198"), Petal, shade: 3)
            + Detail(Ellipse(-78, -213, 7, 8), Stem),
        Hood = Part(Ellipse(14, -110, 66, 56), Frost),
        Brim = Part(Smooth("14,-190! 60,-172 86,-126 102,-74! 76,-94 62,-132 26,-156"), Petal, Line("M56 -158Q78 -130 86 -98", Frost, 3))
            + Part(Smooth("8,-192! -40,-174 -70,-124 -88,-58! -46,-72 -22,-112 6,-146"), Petal,
                Line("M-16 -166Q-50 -130 -64 -82", Frost, 3.4))
            + Part(Smooth("10,-194! 44,-174 48,-150 28,-130! -6,-146 -14,-172"), Petal, Fill(Ellipse(28, -128, 24, 18), "#A8DC8A"))
            + Piece(Smooth("-14,-184 -8,-202 10,-208 26,-202 32,-184 10,-180"), Stem),
        Weapon = Shaft(Periwinkle, 84) + Glow(0, -104, 46, "#DDF4FF", .7)
            + Piece(Enumerable.Range(0, 6).Select(i => ((Shape)"M0 0V-29M-8 -23L0 -16L8 -23").Thick(6).At(0, -104, turn: 60 * i + 14))
                .Aggregate((a, b) => a | b),
                "#E4F4FF", null, 2.8, 0, 0, "#4A5AB0") + Detail(Ellipse(0, -104, 6), Frost, edge: 2),
    };

    /// <summary>
    /// Grows from the origin up to (0, -length), so At sets the point it hangs from and turn swings
    /// it about that point. Only base and tip carry the flag; the widest place is half way up.
    /// </summary>
    private static Shape Leaf(double length, double width) =>
        Smooth([(0, 0, true), (width / 2, -length * .5), (0, -length, true), (-width / 2, -length * .5)]);
}
