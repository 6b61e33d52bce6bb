/*
 * Paints the sticker album and a plain and a chosen ribbon for each of seven grades. Book and Page
 * use the coordinates of the screen, so the separate strip of the page's edge fits exactly over
 * the same page in the cover picture. Ribbons have their own small coordinates and take their
 * emblem from Light.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The sticker album of the collections, drawn where it lies on the screen, and its ribbons.</summary>
public sealed class Album : IPainter
{
    private const string Atlas = "Album";

    /// <summary>
    /// The strip is the whole Page cropped by its box to y 368 to 408, so a change to Page reaches
    /// both pictures.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "album_cover", Book()) { Box = new Area(0, 320, 1080, 1570), Density = .8 },

        // Laid over the ribbons, which are tucked under the page.
        new(Atlas, "album_page_edge", Page()) { Box = new Area(52, 368, 976, 40), Density = .8 },
        .. Enumerable.Range(1, 7).Select(grade => Plain($"album_ribbon_{grade}", 140, 220, Ribbon(grade, isChosen: false), Atlas)),
        .. Enumerable.Range(1, 7).Select(grade => Plain($"album_ribbon_on_{grade}", 140, 220, Ribbon(grade, isChosen: true), Atlas)),
    ];

    private static Drawing Book()
    {
        var cover = RoundBox(24, 330, 1036, 1540, 36);
        // The deeper leaf is drawn first. With the page ending at x 1024, the leaves end at 1036
        // and 1044 and show as a stepped edge.
        var leaves = Each([16, 8], by => Slab(RoundBox(56, 380 + by, 972 + by, 1440, 20), "#F0D2AC", "#A87860", edge: 1.5));
        var rings = Repeat(11, i => Fill(Ellipse(86, 450 + i * 130, 10), "#5A2D2B") + Piece(RoundBox(10, 442 + i * 130, 80, 16, 8), Gold));
        return DropShadow(cover, 14)
            + Slab(cover, Vertical("#2CB0A4", "#17787C"), "#123A44", Seam(RoundBox(38, 344, 1008, 1512, 26), PaleGold, .8, 3), 5)
            + leaves + Page() + rings;
    }

    /// <summary>
    /// The gradient on the left fades to nothing within 70 units, as the shadow of the binding.
    /// </summary>
    private static Drawing Page() => Slab(RoundBox(56, 372, 968, 1448, 20), Vertical(PaperTop, PaperFoot), PaperEdge,
        Fill(RoundBox(56, 372, 70, 1450), Horizontal("#B8786A8C", "#B8786A00")), 3);

    private static Drawing Ribbon(int grade, bool isChosen)
    {
        double top = isChosen ? 10 : 58;
        // Only the top moves, from 58 to 10 when chosen. The foot at 240 lies below the picture's
        // 220, so its edge and outline are cut off where the page covers the ribbon.
        var ribbon = Polygon([(8, top, 6), (70, top + 22, 4), (132, top, 6), (132, 240, 0), (8, 240, 0)]);
        return Part(ribbon, GradeColours[grade], edge: isChosen ? 6 : 3.6, outline: isChosen ? PaleGold : null)
            + Light(grade).At(70, isChosen ? 92 : 118, isChosen ? 1.4 : 1);
    }

    /// <summary>The light that a grade is named after.</summary>
    private static Drawing Light(int grade) => grade switch
    {
        1 => Line(Ellipse(0, 0, 23), "#E8FFB0", 3, .8) + Detail(Ellipse(0, 0, 14), "#E8FF8A"),
        2 => Motifs.Flame("#FFA03A").Scaled(.56),
        3 => Motifs.Lantern().Scaled(.58),
        4 => Glow(0, 0, 40, Cream) + Detail(Ellipse(0, 0, 20), "#F5763A", Fill(Ellipse(0, 4, 10), PaleGold)),
        5 => Detail(Star(0, 0, 28, 17, 9), "#FFD34E"),
        6 => Motifs.Crescent().Scaled(.54),
        _ => Detail(Star(0, 0, 31, 9, 4), Ivory, outline: Gold),
    };
}
