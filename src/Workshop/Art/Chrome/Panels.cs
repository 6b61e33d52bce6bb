/*
 * Draws the stretchable grounds of the interface: panels, cards, pills, sheets and ribbons. Paint
 * pairs each drawing with the edges that must not stretch, so a change to a corner radius, shadow
 * or height in a helper such as Panel, Card or Ribbon has to be matched by the border given there.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The grounds that things stand on: panels, cards, wells, pills, sheets and their edges.</summary>
public sealed class Panels : IPainter
{
    /// <summary>
    /// A card's face is 112 high with corners of 28, and its shadow lies 5 lower. The border of 32
    /// clears the corners, and the lower edge adds those 5 to make 37.
    /// </summary>
    private static readonly Edges CardBorder = new(32, 32, 32, 37);

    /// <summary>
    /// Capsule makes its picture 16 wider than it is high, so the drawings passed to it must be
    /// too: 56 by 40, or 76 by 60.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Sliced("panel_slice", 112, 152, new Edges(44, 44, 44, 52), Panel() + Hair(112, 144, 40, Gold, 2.5, .85, 8)),
        Sliced("panel_slice_plain", 112, 152, new Edges(44, 44, 44, 52), Panel()),
        Sliced("card_slice", 80, 117, CardBorder, Card("#573573", "#47285F", "#9A74BC80", 2)),
        Sliced("card_slice_gold", 80, 117, CardBorder, Card(Plum2, Plum1, Gold, 3)),
        Sliced("card_slice_lit", 80, 117, CardBorder, Card("#7A5296", "#5F3D82", PaleGold, 4)),
        Sliced("panel_pass_paid", 80, 117, CardBorder, Card("#2F6478", "#2A4568", "#8FE0C8", 3)),
        Sliced("panel_vantorpass_paid", 80, 117, CardBorder, Card("#8E3A72", "#66285F", Gold, 3)),
        Sliced("well_slice", 72, 72, 30, Fill(Inset(72, 72, 28, 0), Plum0, .5) + Hair(72, 72, 28, Hairline, 2, .4)),
        Sliced("round_slice", 72, 72, 30, Fill(Inset(72, 72, 28, 0), White)),
        Sliced("outline_slice", 72, 72, 30, Hair(72, 72, 28, White, 4)),
        Sliced("glow_slice", 144, 144, 68, Fill(Inset(144, 144, 56, 26), White).Blurred(9)) with { Density = .5 },
        Sliced("bubble_slice", 72, 96, 32, Key(72, 96, new("#FFFBEA", "#FFEBC8", "#C99A86", White), 28, 6)),
        Plain("bubble_tail", 40, 24, Fill(Polygon("0,0,0 40,0,0 20,26"), "#C99A86") + Fill(Polygon("3,-2,0 37,-2,0 20,19,4"), "#FFEBC8")),

        Capsule("pill_slice", 40, Fill(Inset(56, 40, 20, 0), Plum0, .7)),
        Capsule("pill_slice_white", 40, Fill(Inset(56, 40, 20, 0), White)),
        Capsule("pill_slice_rim", 40, Fill(Inset(56, 40, 20, .5), Plum0) + Hair(56, 40, 20, Hairline)),
        Capsule("pill_slice_gold", 60, Fill(Inset(76, 60, 30, .5), Vertical(Plum2, Plum1)) + Hair(76, 60, 30, Gold)),

        Plain("sheet", 8, 128, Fill(RoundBox(0, 0, 8, 128), Vertical("#3A1D52", Plum0))),
        Plain("sheet_tabs", 8, 64, Fill(RoundBox(0, 0, 8, 64), Vertical(Plum2, Plum0))),
        Plain("fade_down", 8, 64, Fill(RoundBox(0, 0, 8, 64), Vertical(White, "#FFFFFF00"))),
        Plain("fade_up", 8, 64, Fill(RoundBox(0, 0, 8, 64), Vertical("#FFFFFF00", White))),
        Plain("lace", 1080, 18, Lace()),

        Sliced("title_slice", 260, 90, new Edges(100, 0, 100, 0), Ribbon(260, 76, 66, KeyColours.Golden, 20)),
        LargeRibbon("gold", KeyColours.Golden),
        LargeRibbon("blue", KeyColours.Of("#6559C8")),
        LargeRibbon("teal", KeyColours.Of("#1C9AA0")),
    ];

    /// <summary>
    /// The gradient changes only from y 44 to 100. With borders of 44 above and 52 below on a
    /// height of 152, that is exactly the part that stretches.
    /// </summary>
    private static Drawing Panel() => Fill(RoundBox(0, 8, 112, 144, 40), Night, .45)
        + Fill(Inset(112, 144, 40, 0), Between(Plum2, Plum1, 44, 144)) + Hair(112, 144, 40, Hairline, 2.5, .55);

    private static Drawing Card(string top, string bottom, string rim, double pen) => Fill(RoundBox(0, 5, 80, 112, 28), "#1C0B26", .7)
        + Fill(Inset(80, 112, 28, 0), Between(top, bottom, 24, 112)) + Hair(80, 112, 28, rim, pen);

    /// <summary>
    /// Forty scallops of 27 fill the width of 1080. The intersection cuts away their upper halves
    /// at y 4, and the gold strip, painted last down to y 5, hides that cut.
    /// </summary>
    private static Drawing Lace() =>
        Repeat(40, i => Fill(Ellipse(27 * i + 13.5, 5, 13.5, 11.5) & RoundBox(0, 4, 1080, 14), Plum3)
            + Fill(Ellipse(27 * i + 13.5, 9.5, 2.6), Gold, .9))
        + Fill(RoundBox(0, 0, 1080, 5), Gold);

    /// <summary>
    /// The fixed 190 on each side takes in the inner edges of the folded ends, which lie at 168 and
    /// 252, so only the plain 40 units between the borders stretch.
    /// </summary>
    private static Picture LargeRibbon(string name, KeyColours colours) =>
        Sliced($"ribbon_slice_{name}", 420, 168, new Edges(190, 0, 190, 0), Ribbon(420, 136, 112, colours, 28)) with { Sheet = "Ribbons" };

    /// <summary>A plate between two folded ends that hang a little lower.</summary>
    private static Drawing Ribbon(double width, double height, double end, KeyColours colours, double round)
    {
        // Measured from the middle: half is the outer tip, plate the edge of the plate, and fold
        // the inner edge of an end behind it. For the title ribbon (260, 76, 66) these are 130, 64
        // and 31, with low at about 89, which must fit in the picture's height of 90.
        double half = width / 2, plate = half - end, fold = plate - end * .5, top = height * .22, low = height * 1.17;
        var ends = BothSides(side =>
            Fill(Polygon([(side * fold, top), (side * half, top), (side * (half - end * .37), (top + low) / 2), (side * half, low),
                (side * fold, low)], 3),
                Vertical(Mix(colours.Base, colours.Bottom, .45), colours.Base))
            + Fill(Polygon([(side * fold, height - 2), (side * (plate - 6), height - 2), (side * fold, low)], 1),
                Mix(colours.Base, Night, .4)));
        // The plate is painted last to cover the inner parts of the ends. Its depth grows with the
        // height: 76 gives 4 + 4 = 8.
        return ends.At(half, 0) + Key(2 * plate, height, colours, round, 4 + height / 19).At(end, 0);
    }
}
