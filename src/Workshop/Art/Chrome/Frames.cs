/*
 * Draws the item slots, menu pictures and small tiles, most of which tell a grade by colour. Paint
 * runs OfGrade once for each entry of GradeColours, then adds the ungraded slots and the tiles.
 * All slots but the plain ring come from Slot, which takes an outline function (Square, Circle or
 * Hexagon) and calls it with growing insets to nest the same form. Graded picks the inks for a
 * grade and hands them to Slot; OfGrade then lays Corners and Jewel over the result.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>What an item stands in, and all else that shows a grade by its colour.</summary>
public sealed class Frames : IPainter
{
    private const double Size = 152, Half = Size / 2;
    /// <summary>
    /// Grades are indexes into GradeColours. From 4 up the rim is gold and squares get corners;
    /// from 6 up there are also stars, a jewel and a blended ground.
    /// </summary>
    private const int FirstGolden = 4, FirstDeep = 6;

    private static readonly (double X, double Y, double Radius)[] Stars = [(-42, -34, 9), (43, -39, 7), (-46, 22, 6), (44, 26, 9),
        (-16, 52, 5)];

    public IEnumerable<Picture> Paint() =>
        [.. Enumerable.Range(0, GradeColours.Length).SelectMany(OfGrade), .. Slots().Apart(), .. Tiles()];

    private static IEnumerable<Picture> Slots() =>
    [
        Framed("image_itemslot_square_currency", Slot(Square, Diagonal("#F5E4D2", "#EAD0B4", "#CDA49E"), "#2A1440",
            Diagonal("#7A5590", "#3D2458"))),
        Framed("image_itemslot_square_empty", Empty(Square)),
        Framed("image_itemslot_hexagon_empty", Empty(Hexagon)),
        Framed("image_itemslot_circle_empty", Empty(Circle)),
        Round("ring", Size, Line(Circle(6), White, 10)),
    ];

    private static IEnumerable<Picture> Tiles() =>
    [
        Round("skill_frame", Size, Line(Hexagon(3), GoldRim, 5.5) + Line(Hexagon(7.4), Plum0, 3.6)),
        Round("hexagon", Size, Fill(Hexagon(9), White)),
        Tile("red", "#FFB07A", "#D9483F"), Tile("pink", "#FFC4B8", "#B8406E"), Tile("green", "#C4F5B0", "#3A9A80"),
        Tile("purple", "#D0B4FF", "#6A48C8"), Tile("blue", "#A9E2F7", "#3C6FC0"), Tile("gold", "#FFF0B8", "#E0902E"),
    ];

    private static Drawing QuestionMark(string colour) =>
        Piece(Letters(0, 0, "?", 104, title: true), colour, edge: 5, shade: 3, outline: "#2A1038");

    private static IEnumerable<Picture> OfGrade(int grade)
    {
        string colour = GradeColours[grade], bright = grade >= FirstDeep ? Shifted(colour, 1.35) : colour, dark = Deeper(colour, .8);
        var square = Framed(
            $"image_itemslot_square_grade{grade}", Graded(Square, grade) + (grade >= FirstGolden ? Corners() : null) + Jewel(grade));
        var hexagon = Round($"image_itemslot_hexagon_grade{grade}", Size, Graded(Hexagon, grade) + Jewel(grade));
        var circle = Round($"image_itemslot_circle_grade{grade}", Size, Graded(Circle, grade) + Jewel(grade));
        // The popup slice is drawn 160 high in a box of 128, so its lower round corners, which
        // start at y 130, fall outside and the bottom edge is straight. The topspace dots form 4
        // rows of 10: i % 10 is the column and i / 10 the row, odd rows move 12 to the right, and
        // each row is smaller and fainter. For i = 23 that gives x 78, y 45, radius 3.5 and
        // opacity .36.
        Picture[] inMenus =
        [
            square, circle,

            // A card that a time box may hold is the frame of its kind, with the question mark laid over it.
            square with { Name = $"icon_random_gear_grade{grade}", AlsoIn = "Shop" },
            circle with { Name = $"icon_random_buddy_grade{grade}", AlsoIn = "Shop" },
            Picture.Icon($"question_item_grade_{grade}", QuestionMark(Mix(bright, Ivory, .55))),
            Sliced($"namebar_slice_grade_{grade}", 64, 64, new Edges(24, 24, 24, 28), Key(64, 64, KeyColours.Of(colour), 20, 6)),
            Sliced($"panel_itemprobability_grade_{grade}", 64, 64, 24, Row(Deeper(colour, .55), dark, bright)),
            Sliced($"panel_statusoption_grade_{grade}", 64, 64, 24, Row(Mix(dark, Plum1, .3), Mix(dark, Plum0, .6), bright)),
            Sliced($"image_slice_popupgrade_grade_{grade}", 80, 128, new Edges(34, 34, 34, 2),
                Fill(RoundBox(0, 0, 80, 160, 30), Linear([(.24, Paler(bright, .3)), (.45, colour), (.8, Deeper(colour, .6))]))),
            Plain($"image_popup_topspace_grade_{grade}", 240, 72,
                Repeat(40, i => Fill(Ellipse(i % 10 * 24 + 6 + i / 10 % 2 * 12, 9 + i / 10 * 18, 5.5 - i / 10), Paler(bright, .4),
                    .6 - i / 10 * .12))),
        ];
        // The two hexagons stay out of the OnSheet call, so they keep the sheet that Round gave
        // them.
        return [hexagon, hexagon with { Name = $"icon_random_skill_grade{grade}", AlsoIn = "Shop" }, .. inMenus.OnSheet("Grades")];
    }

    private static Picture Framed(string name, Drawing drawing) => Round(name, Size, drawing) with { Density = 1.4 };

    private static Picture Tile(string name, string light, string dark) =>
        Plain($"tile_{name}", 106, 106, Fill(Inset(106, 106, 24, 0), Gold) + Fill(Inset(106, 106, 24, 3.5), Diagonal(light, dark)));

    /// <summary>
    /// The corner radius shrinks more slowly than the inset: at 10.3 the side is 131.4 and the
    /// radius about 22.3. An inset above 40 would make the radius negative.
    /// </summary>
    private static Shape Square(double inset) => RoundBox(inset - Half, inset - Half, Size - 2 * inset, Size - 2 * inset, 30 - inset * .75);

    private static Shape Circle(double inset) => Ellipse(0, 0, Half - inset - .5);

    /// <summary>
    /// The radius shrinks by 1.12 for each unit of inset; at 10.3 it is about 66, with corners
    /// rounded by about 10.9.
    /// </summary>
    private static Shape Hexagon(double inset) => Ngon(0, 0, Half + 1.5 - inset * 1.12, 6, round: 15 - inset * .4);

    private static Drawing Row(string top, string bottom, string rim) =>
        Fill(Inset(64, 64, 22, .5), Vertical(top, bottom)) + Hair(64, 64, 22, rim, 3);

    private static Drawing Empty(Func<double, Shape> form) => Slot(form, "#7A559A", Plum0, Diagonal("#3A2150", "#2C163C"));

    /// <summary>
    /// Each layer covers the middle of the one before, so the order matters: 6.8 of the rim stays
    /// visible, then 3.5 of the groove. The slanted band of light and the optional pattern are
    /// clipped to the ground, or they would run over the rim.
    /// </summary>
    private static Drawing Slot(Func<double, Shape> form, Ink rim, string groove, Ink ground, Drawing? pattern = null) =>
        Fill(form(0), rim) + Fill(form(6.8), groove) + Fill(form(10.3), ground)
        + (Fill("M-76 8L8 -76H42L-76 42Z", White, .11) + pattern).Clipped(form(10.3));

    private static Drawing Graded(Func<double, Shape> form, int grade)
    {
        string colour = GradeColours[grade];
        var rim = grade >= FirstGolden ? GoldRim : Diagonal(Paler(colour, .55), colour, Deeper(colour, .35));
        // Only grades 6 and 7 reach the first branch, and 7 takes the second blend colour. A
        // further grade would take it too, unless this test is extended.
        var ground = grade >= FirstDeep
            ? Diagonal(Mix(colour, grade == FirstDeep ? "#FF8A6E" : "#6FA8FF", .45), colour, Mix(colour, "#16041F", .5))
            : Diagonal(Paler(colour, .42), colour, Deeper(colour, .38));
        var stars = grade >= FirstDeep ? Each(Stars, star => Sparkle(star.X, star.Y, star.Radius, PaleGold, .75)) : null;
        return Slot(form, rim, Mix(Deeper(colour, .9), Plum0, .4), ground, stars);
    }

    /// <summary>
    /// One upper left corner is turned by 0, 90, 180 and 270 degrees about the origin, which works
    /// because Square is centred there.
    /// </summary>
    private static Drawing Corners() =>
        Repeat(4, i => Fill(Polygon("-76,-76,26 -42,-76,2 -62,-62,5 -76,-42,2").At(0, 0, turn: i * 90),
            Diagonal(PaleGold, Gold, "#E0902E")));

    private static Drawing? Jewel(int grade) => grade < FirstDeep ? null
        : Detail(Smooth("0,-72! 13,-61 0,-50! -13,-61"), grade == FirstDeep ? "#FF6FA8" : "#5CE0F2", edge: 3.6, outline: Gold);
}
