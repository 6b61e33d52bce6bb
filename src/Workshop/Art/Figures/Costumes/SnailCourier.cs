/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. The
 * shell with its letters is the cape, and the two eyes, each drawn by Stalk, are the hood tip, so
 * both lie behind the head.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A hood with two eyes on stalks, a spiral shell full of letters on his back, and a post horn.</summary>
public sealed class SnailCourier() : Costume(111, "snailcourier")
{
    private const string Slug = "#F7993F";

    /// <summary>
    /// The letters come first, so the shell covers their lower ends. Its spiral takes ten points to
    /// a turn, 36 degrees each, and grows by 2.1 a point: turns lie 21 apart, and the 22nd point is
    /// at radius 3 + 2.1 * 21 = 47.1, just within the shell's 50 by 48. It is left open, or a line
    /// would join the rim to the middle.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Slug, Cuff: Cream, Trousers: "#5A5FC0", Boots: Periwinkle)
    {
        Joints = "hood-tip:14,-164 cape:-30,-50",
        Gains = "hood-tip:.6 cape:.3",
        Cape = Letter().At(-112, -104, 1.1, -52) + Letter("#FFD0DC").At(-86, -116, 1.1, -14)
            + Part(Ellipse(-76, -62, 50, 48), Periwinkle,
                Line(Smooth(Points(22, i => (-78 + (3 + 2.1 * i) * Cos(36 * i + 20), -60 + (3 + 2.1 * i) * Sin(36 * i + 20))),
                    closed: false), Cream, 6)),
        Coat = Part(CoatShape, Slug, Fill(Ellipse(14, -24, 20, 26), Cream) + Line("M34 -66L-36 -22", Brown, 9))
            + Detail(RoundBox(-4, -50, 12, 12, 3), Gold),
        HoodTip = Stalk("M-6 -166Q-10 -196 -22 -214", -24, -220) + Stalk("M34 -166Q40 -198 52 -216", 54, -223),
        Hood = Part(HoodShape, Slug, Spots("-44,-134,6 -50,-112,4 -28,-156,4.5", PaleGold, .8)) + Trim(Cream),
        Weapon = Cord(Ellipse(15, -40, 16, 20), Gold, 6) + Detail(RoundBox(-8, 24, 16, 9, 4), Gold)
            + Piece(Smooth("-4,28! -5,-50 -11,-88 -29,-112! 29,-112! 11,-88 5,-50 4,28!"), Gold, Band(-70, 8, Coral))
            + Piece(Ellipse(0, -113, 30, 9), PaleGold, Fill(Ellipse(0, -113, 22, 5), DeepGold), shade: 0),
    };

    /// <summary>
    /// The caller has to give an eye position near the end of the path, such as (-24, -220) for a
    /// stalk that ends at (-22, -214), so that the eyeball of radius 16 hides the tip.
    /// </summary>
    private static Drawing Stalk(Shape path, double x, double y) =>
        Limb(path, Slug, 13) + Piece(Ellipse(x, y, 16), "#FFFBE6", shade: 3) + Eye(x + 4, y + 1, 6.5, 8.5);
}
