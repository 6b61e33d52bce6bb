/*
 * Paints the glasshouse, its shelves, the pots with their leaves and petals, and the watering can.
 * The house is one stretchable picture, so its fixed details must keep to the roof or the plinth.
 * Pot, Leaves and Can are drawn around an origin of their own, and Paint moves them into their
 * boxes.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The glasshouse in which levelled items stand in pots.</summary>
public sealed class Glasshouse : IPainter
{
    private const string Atlas = "Glasshouse", Frame = "#FFF6E6", Stalk = "#3F8A3A", Clay = "#D9703E";

    /// <summary>
    /// The house is shifted by 20, so its eaves lie at 210 and its plinth starts at 573. Both stay
    /// within the fixed 270 at the top and 240 at the bottom of 790. Twelve petals in steps of 30
    /// degrees close the ring, and the even number keeps the two yellows alternating.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Sliced("glasshouse_slice", 960, 790, new Edges(0, 270, 0, 240), House().At(20, 20), Atlas),
        Shelf("glasshouse_shelf", 306),
        Shelf("glasshouse_shelf_low", 184),
        Plain("pot_clay", 188, 104, Pot(Clay).At(94, 6), Atlas),
        Plain("pot_gold", 188, 104, Pot(Gold).At(94, 6), Atlas),
        Plain("pot_leaves", 184, 76, Leaves().At(92, 58), Atlas),
        Round("pot_petals", 228, Repeat(12, i => Part(Ellipse(0, -80, 25, 30).At(0, 0, turn: i * 30), i % 2 == 0 ? "#FFD34E" : "#FFF0B8")), Atlas),
        Sliced("pot_label_slice", 64, 46, 18, Fill(Inset(64, 46, 16, 1), Cream) + Hair(64, 46, 16, "#6D341A"), Atlas),
        Plain("pot_arrow", 20, 26, Line("M6 4l8 9l-8 9", "#1F8A4C", 5), Atlas) with { Density = 2 },
        Plain("watering_can", 290, 140, Can().At(172, 76), Atlas),
    ];

    /// <summary>Between its roof and its plinth it stretches.</summary>
    private static Drawing House()
    {
        var house = Polygon("0,190,16 460,0,30 920,190,16 920,740,36 0,740,36");
        var bars = Repeat(5, i => Line($"M{140 + i * 160} 0V740", White, 6, .3)) + Line("M0 190H920", Frame, 12);
        // Both glints end at 190, the height of the eaves, and so stay out of the part that
        // stretches.
        var shine = Fill("M440 0h110l-136 190h-110Z", White, .14) + Fill("M600 0h40l-136 190h-40Z", White, .14);
        var plinth = Fill(RoundBox(0, 556, 920, 190), Vertical(Plum2, Plum1)) + Fill(RoundBox(0, 553, 920, 5), Gold)
            + Repeat(46, i => Fill(Ellipse(10 + i * 20, 566, 3), PaleGold, .7));
        // The dark line reaches 14 outward and the frame, drawn last, covers 8 of it and the ends
        // of the bars.
        return DropShadow(house, 14) + Line(house, "#1E494B", 28) + Fill(house, Vertical("#9ADCCB", "#3CA8A4", "#1F6E7C"))
            + (bars + shine + plinth).Clipped(house) + Line(house, Frame, 16);
    }

    /// <summary>One row of a list, with the board at its foot.</summary>
    private static Picture Shelf(string name, double height) =>
        Plain(name, 880, height, DropShadow(RoundBox(8, height - 32, 864, 22, 8), 9, .25) + Plank(6, height - 32, 868, 20, round: 8), Atlas);

    private static Drawing Pot(string colour) =>
        Part(Polygon("-78,20,2 78,20,2 62,92,12 -62,92,12"), colour) + Part(RoundBox(-88, 0, 176, 26, 9), Lit(colour, .14));

    /// <summary>
    /// The vein's slope of 52 to 17 matches the leaf's turn of 72 degrees; change them together.
    /// </summary>
    private static Drawing Leaves() => Line("M0 -44V10", Stalk, 12) + BothSides(side =>
        Piece(Smooth("0,0! 22,-34 0,-78! -22,-34").At(side * 4, 0, turn: side * 72), Green, Line($"M{side * 4} 0l{side * 52} -17", Stalk, 3.5)));

    /// <summary>
    /// Handle and spout come before the body, which hides where they join it.
    /// </summary>
    private static Drawing Can() => Cord("M52 -30q60 -4 46 44q-8 22 -46 22", Blue, 12, 4)
        + Part(Polygon("-48,34 -136,-30 -126,-44 -44,0", 4), Blue) + Part(Ellipse(0, 0, 12, 28).At(-138, -42, turn: 36), Gold)
        + Part(Polygon("-52,-52 52,-52 62,56 -62,56", 13), Blue, Fill(RoundBox(-70, -30, 140, 14), Gold) + Fill(Star(0, 18, 22, 10), Cream));
}
