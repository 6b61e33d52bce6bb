/*
 * Draws one bucket figure in two skins, flower buds or moonlight. Both go through Bucket, which
 * lays out the shared slots and takes colours, load, overflow and emblem as arguments. Buds,
 * FloatingMoon and Spill draw what differs.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What is left on the fairies' meadow now and then: a bucket of bellflower buds, or one of moonlight.</summary>
public sealed class FairyBuckets : FigurePainter
{
    private const string Silver = "#EAF4FF";

    public override IEnumerable<Figure> Figures() =>
    [
        new("fairy_bucket", "Box")
        {
            // The emblem joint repeats the 0,-50 at which Bucket places the emblem.
            Scale = .8,
            Joints = "lid:0,-104 emblem:0,-50",
            Skins =
            {
                ["summon"] = Bucket(Teal, Gold, Sunlight, Buds(), Nothing, Blossom(24, Cream)),
                ["moonlight"] = Bucket(Blue, "#9AA4F8", Silver, FloatingMoon(), Spill(), Detail(Star(0, 0, 22, 11), "#FFE25E")),
            },
        },
    ];

    /// <summary>
    /// The slot order builds the depth: handle and dark opening, then the load, then the front that
    /// hides the load's lower end. The rim follows the front's upper edge and covers it, with the
    /// spill on top of the rim. The emblem must be drawn around the origin.
    /// </summary>
    private static Parts Bucket(string paint, string trim, string light, Drawing load, Drawing spill, Drawing emblem) => new()
    {
        ["handle:front"] = Glow(0, -130, 100, light, .8) + Cord("M-68 -98C-96 -226 96 -226 68 -98", trim, 6, 3.4)
            + Part(Ellipse(0, -108, 68, 16), trim, Fill(Ellipse(0, -107, 60, 11), Mix(paint, Plum, .6)), shade: 0),
        ["lid"] = load,
        ["front"] = Part("M-66 -104Q0 -84 66 -104L52 -10Q0 12 -52 -10Z", paint,
            Band(-26, 9, trim, 9) + Spots("-40,-60,5 40,-60,5 -33,-40,3 33,-40,3", trim, .9), 4.2, 8),
        ["rim"] = Part(((Shape)"M-67 -105Q0 -83 67 -105").Thick(14), trim, shade: 3) + spill,
        ["emblem"] = emblem.At(0, -50),
    };

    private static Drawing Buds() => BothSides(side => Piece(Smooth("0,0! 14,-32 0,-68! -14,-32").At(side * 40, -98, 1, side * 60), Green))
        + Motifs.Bud().At(0, -146, .86) + BothSides(side => Motifs.Bud().At(side * 36, -118, .66, side * 20));

    /// <summary>
    /// The cloud lies across the opening near -104, and the moon comes after it, so it floats in
    /// front.
    /// </summary>
    private static Drawing FloatingMoon() =>
        Part(Puff("-42,-104,17 -16,-108,20 16,-106,19 42,-104,17"), Silver, outline: "#5A6CC0", shade: 0)
        + Motifs.Crescent("#FFE25E").At(0, -146, .95, -24) + Sparkle(26, -164, 12) + Sparkle(-52, -150, 8) + Sparkle(52, -134, 7);

    /// <summary>
    /// One line along the rim and three drips of different lengths are thickened into a single
    /// shape, so the outline runs round the whole spill.
    /// </summary>
    private static Drawing Spill() => Detail(
        ((Shape)"M22 -100L52 -105M50 -104V-72M38 -100V-88M26 -100V-82").Thick(13), Silver, outline: "#5A6CC0");
}
