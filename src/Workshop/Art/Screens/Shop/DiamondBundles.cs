/*
 * Paints six shop bundles, all through Bundle, which adds the ground shadow, the box and the
 * sheet. The ground is y 0, and things rise into negative y. Heap piles the diamonds. Five vessels
 * draw their front after the heap, so the diamonds seem to sit inside, while the hood draws the
 * heap last, so they spill out over it. Loose diamonds on the ground come after the vessel.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The six bundles of diamonds, each in what its name measures it by. They stand on the origin.</summary>
public sealed class DiamondBundles : IPainter
{
    public IEnumerable<Picture> Paint() =>
    [
        Bundle("pinch", Spoon()),
        Bundle("handful", Mitten()),
        Bundle("pocket", Pocket()),
        Bundle("teapot", Teapot()),
        Bundle("hood", SpillingHood()),
        Bundle("bathtub", Bathtub()),
    ];

    /// <summary>
    /// The box reaches 200 above the ground and 20 below it, which leaves room for the shadow of
    /// half-height 13.
    /// </summary>
    private static Picture Bundle(string name, Drawing drawing) =>
        new("Shop", $"image_shop_dia_{name}", GroundShadow(104, 13, opacity: .5) + drawing)
        {
            Box = new Area(-150, -200, 300, 220),
            Density = 1.1,
            Sheet = "DiamondBundles",
        };

    /// <summary>A pyramid whose lowest row has so many.</summary>
    private static Drawing Heap(double x, double y, int lowest, int rows, double size = .5) => Repeat(rows, fromTop =>
    {
        // Rows are painted from the top down, so lower ones lie in front. Row 0 is the lowest:
        // with 3 rows, fromTop 0 gives row 2.
        int row = rows - 1 - fromTop;
        // A row has one diamond fewer than the row beneath it. Four at the foot and three rows
        // give 2, 3 and 4 from the top, so rows must not exceed lowest.
        int count = lowest - row;
        // Subtracting (count - 1) / 2.0 centres the row: four diamonds stand at -1.5, -.5, .5 and
        // 1.5 steps. The tilt comes from i and row, not from chance, so a repaint looks the same.
        // It stays between -22 and 21: i 1 in row 0 gives 37 - 22 = 15.
        return Repeat(count, i =>
            Diamond().At(x + (i - (count - 1) / 2.0) * size * 78, y - row * size * 52, size, (i * 37 + row * 53) % 44 - 22));
    }) + Sparkle(x - lowest * size * 34, y - rows * size * 50, 11) + Sparkle(x + lowest * size * 30, y - rows * size * 58, 8);

    /// <summary>
    /// The handle and the tip of the spoon lie behind the heap, and the bowl covers the heap's
    /// foot.
    /// </summary>
    private static Drawing Spoon() =>
        Cord("M24 -40Q70 -50 116 -96", Gold, 13) + Detail(Ellipse(118, -99, 14, 12), Gold)
        + Heap(-34, -62, 2, 2, .58)
        + Part(Smooth("-104,-52! -34,-44 36,-52! 16,-14 -34,-2 -84,-14"), Gold, Stitches("M-84 -32Q-34 -16 16 -32"));

    /// <summary>
    /// The thumb goes behind the heap, the palm before it, and the cuff last, over the palm's left
    /// end.
    /// </summary>
    private static Drawing Mitten() =>
        Part(Smooth("-52,-56 -58,-104 -36,-116 -18,-96 -8,-60"), Coral)
        + Heap(26, -72, 3, 3, .52)
        + Part(Smooth("-70,-62! -20,-58 40,-54 84,-80 110,-70 100,-28 40,-2 -70,-8!"), Coral,
            Seam("M-60 -36l14 -10l14 10l14 -10l14 10l14 -10l14 10l14 -10l14 10", Cream, .9))
        + Part(RoundBox(-112, -72, 46, 72, 14), Cream, Line("M-120 -54h60m-60 18h60m-60 18h60", "#E8B89A", 4));

    /// <summary>
    /// The hem is laid over the pocket's top edge after the heap, which hides where the diamonds
    /// enter.
    /// </summary>
    private static Drawing Pocket() =>
        Heap(0, -116, 4, 3, .46)
        + Part(Polygon("-80,-112,8 80,-112,8 74,-30,22 0,0,22 -74,-30,22"), Blue,
            Seam(Polygon("-64,-84 -60,-40 0,-15 60,-40 64,-84", 12, closed: false), PaleGold, .95))
        + Part(RoundBox(-86, -118, 172, 28, 10), Lit(Blue, .2), shade: 3) + Detail(Ellipse(0, -62, 14), Gold)
        + Diamond().At(104, -18, .42, 24);

    /// <summary>
    /// Handle and spout come before the belly, which hides their joints. The gold rim closes the
    /// opening over the heap's foot.
    /// </summary>
    private static Drawing Teapot() =>
        Cord("M62 -92C124 -112 124 -30 66 -34", Teal, 14)
        + Part(Smooth("-60,-30! -96,-52 -108,-92 -128,-108! -98,-112 -82,-82 -58,-76!"), Teal)
        + Heap(0, -124, 3, 3, .46)
        + Part(Smooth("-52,-112! 52,-112! 80,-62 62,-12 40,-2! -40,-2! -62,-12 -80,-62"), Teal,
            Fill(RoundBox(-90, -76, 180, 36), Cream) + Repeat(5, i => Fill(Ellipse(i * 30 - 60, -58, 7), Coral)))
        + Part(RoundBox(-60, -120, 120, 16, 8), Gold, shade: 3)
        + Diamond().At(-130, -72, .3, -30) + Diamond().At(-116, -18, .42, 18);

    /// <summary>The lamplighter's hood lies on its side, and they spill from where his face belongs.</summary>
    private static Drawing SpillingHood() =>
        Part(Smooth("-30,-150 -78,-178 -122,-160 -132,-112! -108,-136 -84,-126 -60,-90"), Coral) + Detail(Ellipse(-132, -102, 14), Gold)
        + Part(Smooth("-4,-166 62,-140 88,-70 66,-4! -74,-4! -96,-70 -70,-140"), Coral, Seam("M-62 -134Q-90 -70 -64 -12", Cream))
        + Part(Ellipse(10, -72, 68, 66), Cream, shade: 4) + Fill(Ellipse(12, -70, 53, 52), "#5A1F45")
        + Heap(16, -20, 6, 4, .46);

    /// <summary>
    /// BothSides calls its function for the left and the right, and multiplying x by side mirrors
    /// the foot, so it is described once.
    /// </summary>
    private static Drawing Bathtub() =>
        Cord("M-116 -90V-156Q-116 -180 -92 -180Q-72 -180 -72 -164", Gold, 10) + Diamond().At(-72, -146, .24)
        + Heap(10, -102, 6, 4, .46)
        + BothSides(side => Piece(Smooth([(side * 66, -30), (side * 96, -30), (side * 106, -2), (side * 78, -2)]), Gold))
        + Part(Smooth("-126,-88! 126,-88! 114,-40 76,-16 0,-14 -76,-16 -114,-40"), Cream, Fill(RoundBox(-140, -60, 280, 12), Pink))
        + Part(RoundBox(-138, -98, 276, 22, 11), Ivory, shade: 3)
        + Diamond().At(-28, -8, .36, -16) + Diamond().At(24, -6, .3, 24);
}
