/*
 * Paints the glove and the frames around a target into one atlas and the books into another. Hole,
 * rim and glow are sliced, so their corners stay whole while a narrow middle stretches to the size
 * of the target. The open book is drawn in screen coordinates and then shifted to the corner of
 * its picture.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The guiding glove, the light around its target, and the book from which the Professor reads.</summary>
public sealed class LessonPictures : IPainter
{
    private const string Finger = "Finger", Book = "LessonBook", OldPaper = "#F5DDB8";

    /// <summary>
    /// Hole and rim use the same box, 3 to 93 with a radius of 34, so the rim lies on the edge of
    /// the hole. The corners end at 37, inside the slice of 44, which leaves 96 - 88 = 8 units to
    /// stretch; the glow also keeps 480 - 472 = 8.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Finger, "guide_glove", Glove().Turned(-30)) { Box = new Area(-20, -10, 190, 220) },
        Sliced("guide_hole_slice", 96, 96, 44, Fill(RoundBox(-8, -8, 112, 112) - RoundBox(3, 3, 90, 90, 34), White), Finger),
        Sliced("guide_rim_slice", 96, 96, 44, Line(RoundBox(3, 3, 90, 90, 34), "#FFF3C4", 6), Finger),
        Sliced("guide_glow_slice", 480, 480, 236, HoleGlow(), Finger) with { Density = .4 },
        Plain("lesson_book", 1020, 530, OpenBook().At(-30, -1144), Book),
        Plain("lesson_books", 200, 200, Scenery.Books(4, Teal, Coral, Gold).At(100, 196, 1.9), Book) with { Density = 1.2 },
    ];

    /// <summary>Its tip lies at the origin and points up.</summary>
    private static Drawing Glove()
    {
        var sleeve = Part(Polygon("-34,122,6 66,122,6 78,190,16 -46,190,16"), Teal)
            + Part(RoundBox(-42, 108, 116, 30, 14), Cream, Stitches("M-34 123H70"));
        Shape hand = "M-17 14a17 17 0 0 1 34 0V44a14 14 0 0 1 26 4a13 13 0 0 1 23 8a12 12 0 0 1 12 14C78 96 68 108 58 118H-20"
            + "C-34 104 -52 86 -56 72a15 15 0 0 1 26 -12L-17 74Z";
        // The sleeve comes last because its cuff, from 108 to 138, covers the cut end of the hand
        // at 118.
        return Part(hand, Ivory, Line("M17 44V66M43 50V70M64 58V74", "#C98A8A", 3.4), edge: 4.2) + sleeve;
    }

    /// <summary>Reaches 200 beyond the hole and never covers it.</summary>
    private static Drawing HoleGlow() =>
        Fill(RoundBox(150, 150, 180, 180, 80), "#FFC868", .8).Blurred(52).Without(RoundBox(200, 200, 80, 80, 34));

    private static Drawing OpenBook()
    {
        var cover = RoundBox(36, 1176, 1008, 420, 30);
        // Both leaves begin at 1160, but the second is 5 narrower on each side and ends at 1560
        // instead of 1570, so the edge of the first shows around it.
        var leaves = Each([0, 5], step =>
            Slab(RoundBox(60 + step, 1160, 960 - 2 * step, 410 - 2 * step, 18), OldPaper, PaperEdge, edge: 2.5));
        var ornament = Fill(Star(540, 1488, 14, 7), Gold)
            + BothSides(side => Scenery.Sprig("#E8B878").At(540 + side * 26, 1490, .8, side * 84));
        var page = PaperSheet("M72 1168q0 -18 18 -18H990q18 0 18 18V1462L924 1546H90q-18 0 -18 -18Z",
            Stitches(RoundBox(96, 1174, 888, 348, 14)) + ornament);
        // Shares the points 1008,1462 and 924,1546 with the cut corner of the page, so the two
        // must be moved together.
        var dogEar = Slab("M1008 1462L924 1546Q940 1500 930 1470Q970 1478 1008 1462Z", OldPaper, PaperEdge, edge: 3);
        var bookmark = Part(Polygon("150,1548,2 206,1548,2 206,1668,3 178,1642,3 150,1668,3"), Gold, shade: 0, rim: 0);
        return DropShadow(cover, 12, .5) + Slab(cover, "#B8344E", OutlineOf(Coral)) + leaves + page + dogEar + bookmark;
    }
}
