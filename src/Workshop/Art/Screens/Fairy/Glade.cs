/*
 * Draws the fairy farm's clearing and the pictures of its display and popups, on one atlas for
 * each group. The glade is laid in depth order, with Sky, then Hills with the trees, then Meadow
 * on top. Both popup lawns pass their scene to Framed, which adds the gold foot line and the
 * rounded upper corners. Trees, Flowers and Tufts are fixed tables of positions, so planting is
 * changed there and not in the drawing code.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The clearing where the fairies stroll, and the pictures of the farm's display and popups.</summary>
public sealed class Glade : IPainter
{
    private const string Atlas = "FairyFarm", Popups = "FairyPopups";

    /// <summary>
    /// The feet lie near the meadow's upper edge, which is painted later and can cover them. Kind
    /// goes to Tree and also picks the leaf colour in Hills.
    /// </summary>
    private static readonly (double X, double Y, double Scale, int Kind)[] Trees =
    [
        (40, 484, 1.1, 0), (118, 470, .8, 1), (190, 474, .66, 2), (430, 464, .5, 0), (480, 462, .6, 1), (640, 464, .52, 2),
        (930, 470, .7, 1), (1000, 480, 1, 0), (1072, 476, .8, 2),
    ];

    /// <summary>
    /// These stand near the sides and the lower corners, which keeps the middle of the clearing
    /// free.
    /// </summary>
    private static readonly (double X, double Y, string Petal, double Scale)[] Flowers =
    [
        (36, 700, "#FF8E8E", 1.5), (60, 760, Cream, 1.1), (1046, 690, "#F7A0C0", 1.5), (1022, 742, Cream, 1.1),
        (30, 1210, "#F7A0C0", 1.5), (1050, 1190, "#FF8E8E", 1.5), (76, 1330, Cream, 1.4), (1010, 1330, Cream, 1.4),
    ];

    private static readonly (double X, double Y)[] Tufts = [(24, 900), (1056, 930), (20, 1080), (1060, 1060), (130, 1400), (950, 1402)];

    public IEnumerable<Picture> Paint() =>
    [
        Plain("fairy_glade", 1080, 1432, Sky() + Hills() + Meadow(), Atlas),
        Plain("fairy_shadow", 100, 24, GroundShadow(50, 12, opacity: .5).At(50, 12), Atlas),
        Round("fairy_portrait", 156, Fill(Ellipse(0, 0, 72), Vertical("#FFE9B8", "#A5C46C")), Atlas),
        Round("fairy_portrait_frame", 156, PortraitFrame(), Atlas),
        Plain("fairy_summon_key", 336, 328, DropShadow(RoundBox(0, 0, 336, 324, 56), 4) + Key(336, 324, KeyColours.Golden, 56, 12), Atlas),
        new(Atlas, "fairy_summon_bud", Motifs.Bud()) { Box = Area.Centred(108), Density = 1.8 },
        Plain("fairy_key", 160, 180, ToolKey(), Atlas),
        Sliced("fairy_row_slice", 80, 117, new Edges(32, 32, 32, 37), UpgradeRow(), Popups),
        Plain("fairy_moonlit", 896, 400, MoonlitLawn(), Popups),
        Plain("fairy_bucket_lawn", 896, 420, EveningLawn(), Popups),
        new(Popups, "fairy_blessing_star", Motifs.WingedStar()) { Box = Area.Centred(116), Density = 3 },
    ];

    private static Drawing Sky() => Fill(RoundBox(0, 0, 1080, 760), Vertical("#5A4396", "#8F5DA6", "#E08699", "#FFB688", "#FFE4AA"))
        + Twinkles(new Area(10, 10, 1060, 250), 24) + Sunset(820, 400)
        + Cloud("#F3AFAD").At(160, 330, 1.15).Faded(.8) + Cloud("#F4ADA1").At(560, 372, .95).Faded(.75);

    /// <summary>
    /// Discs on one centre, from the widest to the narrowest. Their faint layers add up, so the
    /// light grows towards the sun itself, which comes last.
    /// </summary>
    private static Drawing Sunset(double x, double y) =>
        Fill(Ellipse(x, y, 300), "#FFE7A6", .12) + Fill(Ellipse(x, y, 210), "#FFE7A6", .16) + Fill(Ellipse(x, y, 140), "#FFE7A6", .22)
        + Fill(Ellipse(x, y, 92), Vertical("#FFFBE2", "#FFDD8C"));

    private static Drawing Hills()
    {
        // The crest repeats the upper edge of the land below as an open line, so that the stitches
        // can follow it 18 units lower. Both strings must change together.
        var crest = Smooth("-20,444 60,440 300,404 560,446 820,420 1040,440 1100,440", closed: false);
        return Paper(Smooth("-20,444! 60,440 300,404 560,446 820,420 1040,440 1100,440! 1100,600! -20,600!"), "#F3AC99")
            + Stitches(crest.At(0, 18), Sunlit, .5, 3)
            + Each(Trees, tree => Tree(tree.Kind, tree.Kind == 1 ? "#CF7F92" : "#D98C8C", "#A8627F").At(tree.X, tree.Y, tree.Scale));
    }

    private static Drawing Meadow()
    {
        // The land runs past the picture on the left, right and bottom (-20, 1100 and 1500 against
        // 1080 by 1432), so its outline shows only along the top.
        var land = Smooth("-20,478! 60,476 300,458 560,474 820,460 1040,476 1100,476! 1100,1500! -20,1500!");
        var clearing = Smooth("40,620 200,520 540,496 880,520 1040,620 1062,960 1030,1290 860,1400 540,1424 220,1400 50,1290 18,960");
        // Follows the clearing point by point, about 30 units further in at the sides. A new shape
        // for the clearing needs a new seam.
        var seam = Smooth("70,636 216,546 540,522 864,546 1010,636 1032,960 1002,1270 846,1374 540,1396 234,1374 78,1270 48,960");
        // The shadow, the clearing moved down by 10, has to come before the clearing. Of the 34
        // scattered marks the even ones are daisies and the odd ones flat patches. The offsets .2
        // and .7 give x and y their own scatter values, apart from the one for the size, and the
        // result is the same on each run.
        return Paper(land, "#9DB65E", fill: Vertical("#D9CF74", "#A9BA62"))
            + Fill(clearing.At(0, 10), "#7F9A4C", .35) + Fill(clearing, Vertical("#ECE28E", "#BFD076", "#A5C46C"))
            + Line(seam, "#FFF6C8", 5, .75, (1, 18))
            + Repeat(34, i => (i % 2 == 0 ? Daisy() : Fill(Ellipse(0, 0, 26, 7), "#8FB25E", .22))
                .At(90 + 900 * Scatter(i + .2), 560 + 790 * Scatter(i + .7), .8 + .7 * Scatter(i)))
            + Each(Flowers, flower => Flower(flower.Petal).At(flower.X, flower.Y, flower.Scale))
            + Each(Tufts, tuft => Tuft("#7FA04E").At(tuft.X, tuft.Y, 1.3));
    }

    /// <summary>
    /// Four petals at 0, 90, 180 and 270 degrees; the gold centre comes last to cover where they
    /// meet.
    /// </summary>
    private static Drawing Daisy() => Repeat(4, i => Fill(Ellipse(5, 0, 3.4), "#FFF6DC").Turned(i * 90)) + Fill(Ellipse(0, 0, 3), Gold);

    /// <summary>Its corners have the panel's colour and hide what a square mask leaves of the figure outside the ring.</summary>
    private static Drawing PortraitFrame() =>
        Fill(RoundBox(-74, -74, 148, 148) - Ellipse(0, 0, 72), Linear([(.2, Plum2), (.85, Plum1)])) + Line(Ellipse(0, 0, 72), Gold, 6);

    /// <summary>
    /// The hairline ends at 168, which is the key's height of 176 less the 8 that Key receives
    /// last.
    /// </summary>
    private static Drawing ToolKey() =>
        DropShadow(RoundBox(0, 0, 160, 176, 28), 4) + Key(160, 176, KeyColours.Purple, 28, 8) + Hair(160, 168, 28, Gold, 3);

    /// <summary>
    /// The row is 112 high in a picture of 117. The 5 units below hold the shadow, and the lower
    /// slice edge in Paint is larger by the same 5: 32 + 5 = 37.
    /// </summary>
    private static Drawing UpgradeRow() => DropShadow(Inset(80, 112, 28, 0), 5, .7)
        + Fill(Inset(80, 112, 28, 0), Between("#2F6478", "#2A4568", 24, 112)) + Hair(80, 112, 28, "#8FE0C8A0");

    /// <summary>
    /// A tree's x is also the first argument of Tree and decides its size: 60 and 760 divide by 4
    /// and get 1.2, while 150 and 846 get .9. Moving a tree can therefore change how it looks. The
    /// height given to Framed must match the one in Paint.
    /// </summary>
    private static Drawing MoonlitLawn() => Framed(400,
        Fill(RoundBox(0, 0, 896, 400), Vertical("#1F2A6E", "#3C5AA8", "#7FC8C8")) + Twinkles(new Area(10, 20, 876, 240), 30, .9)
        + Glow(448, 200, 330, "#DFF3FF", .7) + Fill(Ellipse(448, 206, 150), Vertical("#FFFBE2", "#FFE9A8"))
        + Each([60, 150, 760, 846], x => Tree(x, "#2F7A8C", "#24506E").At(x, 352, x % 4 == 0 ? 1.2 : .9))
        + Paper(Smooth("-20,346! 220,324 448,336 680,322 916,346! 916,420! -20,420!"), "#2F9484")
        + Each([110, 330, 580, 800], x => Flower(Cream, "#1F6E64").At(x, 388, 1.1)));

    /// <summary>
    /// Here too x carries the variety. Trees whose x divides by 4, such as 700, are the small ones.
    /// Flowers at 90 and 190 are cream and the others pink, and x % 3 sets the height: 90 gives
    /// 372, 190 gives 386, 740 gives 400.
    /// </summary>
    private static Drawing EveningLawn() => Framed(420,
        Fill(RoundBox(0, 0, 896, 420), Vertical("#8F5DA6", "#E08699", "#FFB688", "#FFE4AA")) + Sunset(170, 280)
        + Cloud("#F6BDB4").At(720, 150).Faded(.8)
        + Each([54, 700, 790, 863], x => Tree(x, "#D98C8C", "#A8627F").At(x, 316, x % 4 == 0 ? .7 : 1))
        + Paper(Smooth("-20,312! 220,296 448,306 680,294 916,312! 916,440! -20,440!"), "#A9BA62", fill: Vertical("#D9CF74", "#A5C46C"))
        + Each([90, 190, 740, 820], x => Flower(x % 100 == 90 ? Cream : Pink).At(x, 372 + x % 3 * 14, 1.3)));

    /// <summary>A picture for the head of a panel, whose upper corners it follows.</summary>
    private static Drawing Framed(double height, Drawing picture) =>
        (picture + Fill(RoundBox(0, height - 5, 896, 5), Gold)).Clipped(RoundBox(0, 0, 896, height + 40, 30));
}
