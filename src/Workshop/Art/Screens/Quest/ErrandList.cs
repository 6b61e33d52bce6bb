/*
 * Paints the parts of a quest list: the paper and its roller, two stretchable panels, a stamp, and
 * an unlit and a lit form of the progress wick with its spark and lantern. The larger drawings
 * have their own members, and Paint gives them name, size and atlas. Scroll is drawn in
 * coordinates of its own and moved to the corner of its picture only in Paint.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The scroll of the daily quests, and the wick and lantern that show how far each has come.</summary>
public sealed class ErrandList : IPainter
{
    private const string Atlas = "Errands";
    private const string StampInk = "#D23B4E";

    /// <summary>
    /// Starts at x 10 and adds six waves of 48, ending at 298 inside a picture 308 wide. Both wick
    /// pictures stroke this one path, so the lit one lies exactly over the unlit one.
    /// </summary>
    private static Shape Wick => "M10 18" + string.Concat(Enumerable.Repeat("q12 -11 24 0t24 0", 6));

    public IEnumerable<Picture> Paint() =>
    [
        Plain("errand_paper", 912, 1372, Scroll().At(-84, -440), Atlas),
        new(Atlas, "errand_roller", Roller()) { Box = new Area(-528, -46, 1056, 92) },
        Sliced("errand_gilding", 72, 148, 30,
            Fill(Inset(72, 148, 26, .5), Vertical("#FFE9A0", "#FFD878")) + Hair(72, 148, 26, "#E8A030", 3), Atlas),
        Sliced("errand_hollow", 72, 72, 28, Fill(Inset(72, 72, 24, .5), "#E6D0B8") + Hair(72, 72, 24, "#C9A890", 3), Atlas),
        Plain("errand_stamp", 208, 96, Fill(Inset(208, 96, 22, 6), Cream) + Hair(208, 96, 22, StampInk, 7, inset: 2)
            + Hair(208, 96, 26, StampInk, inset: 15), Atlas),
        Plain("errand_wick", 308, 36, Line(Wick, "#B89A8A", 13) + Line(Wick, "#EAD8C0", 7), Atlas),
        Plain("errand_wick_lit", 308, 36, Line(Wick, "#B8482A", 15) + Line(Wick, "#FFA83C", 8), Atlas),
        Round("errand_spark", 64, Glow(0, 0, 32, "#FFB83C", 1) + Sparkle(0, 0, 17, White), Atlas),
        Round("errand_lantern", 76, Line("M-10 -22a10 10 0 0 1 20 0", "#8E6A8E", 4) + Detail(Ellipse(0, 4, 19, 21), "#C9B4D0")
            + Detail(RoundBox(-14, -23, 28, 9, 4), "#A98FB4") + Detail(RoundBox(-13, 21, 26, 9, 4), "#A98FB4"), Atlas),
    ];

    /// <summary>
    /// Top left lies near 88,440, which is why Paint shifts it by -84,-440. Change the two
    /// together.
    /// </summary>
    private static Drawing Scroll() => PaperSheet("M100 440H980Q992 780 980 1110T984 1800H96Q88 1440 100 1110T100 440Z",
        Fill(RoundBox(0, 470, 1080, 40), Vertical("#B8805A59", "#B8805A00")), foot: Cream);

    /// <summary>
    /// The knobs reach 520 to either side, within the box of 528. The rod covers their inner halves
    /// and the paper roll covers the rod, so the order matters.
    /// </summary>
    private static Drawing Roller() => BothSides(side => Piece(Ellipse(side * 494, 0, 26), Gold)) + Plank(-484, -15, 968, 30, Brown)
        + Part(RoundBox(-452, -38, 904, 76, 30), "#F5DDB8", Line("M-430 -16H430", Ivory, 8, .8), 4, 9, 4, PaperEdge, shadeOpacity: .22);
}
