/*
 * Paints the board's posters, the cover plates and the day cards, all onto the sheet "Events".
 * Poster draws the landscape, and its scene argument carries what differs. Scenes are mostly built
 * with Stand, which puts a motif on the ground, while things that float or hang are placed with
 * At. In a scene the later drawing covers the earlier, so the main motif tends to come after its
 * neighbours.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The posters of the bulletin board and the day cards of its calendars.</summary>
public sealed class EventCovers : IPainter
{
    /// <summary>
    /// The landscape's paths contain 480 and 270 as plain numbers, so a change here needs the same
    /// change in Poster.
    /// </summary>
    private const double Width = 480, Height = 270;

    public IEnumerable<Picture> Paint() => Pictures().OnSheet("Events");

    private static Picture[] Pictures() =>
    [
        Poster("newcomer", "#8F5DA6", "#FFB688", "#C6C468",
            Stand(140, Gift(Teal), 1) + Stand(345, Gift(Periwinkle), .8) + Stand(240, Lantern(), 1.8)),
        Poster("regular", "#3F7FA8", "#FFD9A8", "#8DC08A",
            Stand(135, Diamond(), .8) + Stand(345, CaramelPudding(), .9) + Stand(240, Calendar(Tick()).Turned(-5), 1.7)),
        Poster("comeback", "#C0608E", "#FFC98A", "#D3BC66",
            Stand(220, Cottage(), 1.9) + Stand(350, Gift(), .85) + Heart().At(335, 84, .46, 14)),
        Poster("festival", "#3E2E80", "#D0709E", "#8E6AA8",
            Bunting() + Stand(240, Chest(Diamond("#FF6FA8").At(0, -16, .46)), 1.55) + Stand(115, BerryPudding(), .85)
                + Stand(365, Gift(Blue), .85)),
        Poster("jellies", "#5A7AC0", "#FFE0B0", "#9BCB6A",
            Stand(365, Cottage(), 1.45) + Stand(105, Jelly(Pink), 1.05) + Line("M150 176Q180 96 226 104", Ivory, 5, .8, (1, 13))
                + Jelly().At(246, 116, 1.05, 12)),
        Poster("expedition", "#5A62B0", "#FFC9A0", "#F2C48E",
            Stand(85, CaramelPudding(), .9) + Stand(400, BerryPudding(), 1.05) + Balloon(Teal).At(370, 70, .62)
                + Balloon().At(225, 120, 2, 6)),

        Plate("coral", Coral), Plate("teal", Teal), Plate("orange", Orange), Plate("violet", Violet), Plate("green", "#4FAE54"),
            Plate("gold", "#E8A030"),
        Day("", "#573573", "#47285F", "#9A74BC"), Day("normal", "#573573", "#47285F", "#9A74BC"),
            Day("special", "#C8623E", "#8E3460", PaleGold),
    ];

    /// <summary>
    /// The sun is three discs of radius 110, 76 and 42 with strengths .16, .31 and .76. The
    /// sparkles stand 53 apart, and the remainder by 70 scatters their heights: 22, 59, 26, 63 and
    /// so on, down to 71 at most. The stitched line repeats the meadow's edge 12 units lower, so
    /// the two curves must change together.
    /// </summary>
    private static Picture Poster(string name, string sky, string horizon, string meadow, Drawing scene) =>
        Plain($"image_event_{name}", Width, Height,
        (Fill(RoundBox(0, 0, Width, 210), Vertical(sky, horizon))
            + Repeat(3, i => Fill(Ellipse(80, 150, 110 - i * 34), "#FFF0C0", .16 + i * i * .15))
            + Repeat(9, i => Sparkle(30 + i * 53, 22 + i * 37 % 70, 4 + i % 3 * 2, Ivory, .7))
            + Fill("M0 180Q110 150 240 178T480 166V270H0Z", Mix(horizon, "#E08699", .55))
            + Fill("M0 212Q140 184 280 200T480 196V270H0Z", Vertical(meadow, Shaded(meadow, .2)))
            + Line("M0 224Q140 196 280 212T480 208", Ivory, 3, .5, (1, 11)) + scene).Clipped(Inset(Width, Height, 28, 1))
        + Hair(Width, Height, 28, "#FFF3CF", 4));

    /// <summary>
    /// The motif is lifted by 42 before the whole is scaled and moved, so its foot stays at 240 at
    /// any scale: at 1.8 its centre lies at 240 - 75.6 = 164.4.
    /// </summary>
    private static Drawing Stand(double x, Drawing motif, double scale) => (GroundShadow(50, 9) + motif.At(0, -42)).At(x, 240, scale);

    /// <summary>
    /// The order matters: the chimney comes first and the roof last, so the roof hides the
    /// chimney's foot and the top of the wall.
    /// </summary>
    private static Drawing Cottage() => Piece(RoundBox(18, -44, 13, 28, 3), "#C9792E")
        + Piece(RoundBox(-34, -10, 68, 52, 5), "#FFEBD0", Fill(RoundBox(-24, 10, 22, 44, 11), "#FFC94A")
            + Fill(Ellipse(17, 18, 8), "#7CC8F7"))
        + Piece(Polygon("0,-46 50,2 -50,2"), Coral);

    /// <summary>
    /// The pennants follow the cord, whose curve passes through 55 in the middle and rises by 1.52
    /// * k * k at k * 50 units to either side. The outermost, with k = 4, thus hangs at about 30.7.
    /// The turn of 3.4 degrees a step roughly matches the cord's slope there, so new control points
    /// need new numbers here.
    /// </summary>
    private static Drawing Bunting() => Line("M0 20Q240 90 480 20", Cream, 3) + Repeat(9, i =>
        Detail(Polygon("-16,0 16,0 0,34", 3), (i % 3) switch { 0 => Gold, 1 => Pink, _ => "#5FD8C8" }, edge: 2)
            .At(240 + (i - 4) * 50, 55 - Math.Pow(i - 4, 2) * 1.52, turn: (4 - i) * 3.4));

    /// <summary>With a clear margin, or its edges would be jagged on a card that hangs askew.</summary>
    private static Picture Plate(string name, string colour) =>
        Sliced($"panel_slice_cover_event_{name}", 68, 76, new Edges(26, 26, 26, 32), Key(64, 72, KeyColours.Of(colour), 20, 7).At(2, 2));

    /// <summary>
    /// The border of 30 exceeds the corner's radius of 26, so the corners keep their form and 72 -
    /// 60 = 12 units of width can stretch.
    /// </summary>
    private static Picture Day(string name, string top, string bottom, string rim) => Sliced($"image_attendance_{name}", 72, 140, 30,
        Fill(Inset(72, 140, 26, .5), Between(top, bottom, 24, 140)) + Hair(72, 140, 26, rim, 3));
}
