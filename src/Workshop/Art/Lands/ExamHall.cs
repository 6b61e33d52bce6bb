/*
 * Furnishes an indoor hall where the other lands have hills: bookcases and windows at the back,
 * hanging lamps in the middle and desks in front. Elements ties the room together, colouring both
 * the lamps and the book spines. Bookcase and Desk are assembled from blocks that stand on y 0,
 * and the layers then move them to the floor.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>The academy's great hall: books up to the ceiling and a lamp for each element.</summary>
public sealed class ExamHall() : Land(
    sky: "#2C2F62 #4A5590 #7A84B4 #C4A6B0 #FFDCAE", hills: "#8C90B8 #6A6E9C #4C4E7E",
    ground: "#B98A68 #8E6250", lane: "#F0D9B4 #CFA77E", accent: "#F7BC42")
{
    private const string Oak = "#9A6E5C";

    /// <summary>
    /// Lamps read this by site index and the bookcase by a remainder of 6, so its length is bound
    /// to both.
    /// </summary>
    private static readonly string[] Elements = [Green, Coral, Blue, Gold, Violet, Steel];

    protected override Drawing Light => Glow(300, 480, 600, Air[4], .35);

    protected override Strip Far =>
        new(-300, Fill(Band(610, 770), Hills[1]) + Tiled(3, _ => Casement(140, 380, Hills[0]).At(-120, 570) + Bookcase.At(120, 700)));

    /// <summary>
    /// Six sites match the six Elements; a seventh would run past the array. Cord and lamp take
    /// their height from the same pair, 290 or 340, and these must stay alike for the lamp to hang
    /// at the cord's end.
    /// </summary>
    protected override Strip Middle => new(-300, Tiled(6, site => Line($"M0 -320V{site.Of(290, 340)}", Hills[2], 3)
        + (Glow(0, 26, 70, Elements[site.Index], .6) + Paper(Ellipse(0, 26, 20), Lit(Elements[site.Index], .4))
            + Paper(Dome(24, 16, 0, 14), Hazy(Accent))).At(0, site.Of(290, 340))));

    protected override Strip Near => new(600, Tiled(6, _ => Desk(.35).At(0, 704)));

    protected override Drawing Road => Paving(Courses(9, 24, 2, .55));

    /// <summary>
    /// Fourteen points alternate between an inner radius of 19 and outer ones of 30, 42 and 36,
    /// which makes a ragged blot. It is flattened to .55 to lie on the floor, and that happens
    /// before At so the height is not squashed as well.
    /// </summary>
    protected override Drawing Edge => Kerb(Ground[1])
        + Along(7, site => (Fill(Smooth(Points(14, i => Polar(i % 2 == 0 ? 30 + i % 3 * 6 : 19, i * 360.0 / 14))), Air[0], .7)
        + Fill(Ellipse(48, 10, 6), Air[0], .7)).Scaled(1, .55).At(0, site.Between(908, 940), site.Between(.7, 1.1)));

    /// <summary>
    /// The apple's lowest point is -73, a hair below the desk top at -74, so it seems to rest
    /// there.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        ("desk", Desk(0) + Line("M24 -96l4 -10", Brown, 3) + Paper(Ellipse(24, -85, 13, 12), Coral)),
        ("globe", Fill(Dome(26, 12) | Block(8, 40), Oak) + Line(Arc(0, -80, 44, 44, -60, 120), Accent, 5)
            + Paper(Ellipse(0, -80, 37), Hazy(Blue),
                Fill(Smooth("-30,-96 -8,-106 0,-86 -14,-66") | Smooth("12,-80 32,-88 28,-58"), Hazy(Green)))),
        ("books", Books(5, Hazy(Coral), Hazy(Teal), Hazy(Accent))),
    ];

    /// <summary>
    /// Twelve shelves rise in steps of 84. Book heights cycle through 46, 52, 58 and 64, so the
    /// tallest still fits; on level 1, book 2 gives 13 % 4 = 1 and is 52 high. Squaring i breaks up
    /// the colour order, and adding the level shifts it from shelf to shelf.
    /// </summary>
    private Drawing Bookcase => Fill(Block(220, 1020), Hills[2]) + Repeat(12, level => Shelf(220, Hills[1], 9, i =>
        Fill(Block(19, 46 + (i * 5 + level * 3) % 4 * 6, 3), Mix(Elements[(i * i + level) % 6], Hills[1], .72))).At(0, -20 - level * 84));

    /// <summary>
    /// Legs are drawn first so that the drawer and top cover their upper ends. The inkwell follows
    /// the quill to hide its tip. Knob and inkwell ignore the distance and keep their full colour.
    /// </summary>
    private Drawing Desk(double distance) => BothSides(side => Fill(Block(9, 60, 3, side * 44), Hazy(Shaded(Oak), distance)))
        + Paper(Block(104, 28, 4, 0, -38), Hazy(Oak, distance), Fill(Ellipse(0, -50, 3.5), Accent))
        + Paper(Block(124, 10, 4, 0, -64), Hazy(Ground[0], distance))
        + Line("M-30 -84q2 -22 18 -30", Hazy(Cream, distance), 5) + Fill(Block(16, 13, 4, -30, -74), Air[0]);
}
