/*
 * Builds the small sprites, such as stretchable paper and wood, medals, pins and seams, that
 * several screens share. Paint lists them and wraps each drawing with a name, a size and the one
 * atlas; the private methods supply the longer drawings and keep no state. Where drawings are
 * joined with +, the later one lies on top.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The sprites of paper, wood and thread that screens of several areas show.</summary>
public sealed class SharedPieces : IPainter
{
    private const string Atlas = "Pieces";

    /// <summary>
    /// The paper box leaves 3 units free above it and 12 below (137 - 3 - 122), so the last edge is
    /// 9 larger than the others: 28 + 9 = 37. Box, size and edges have to change together.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Sliced("paper_slice", 96, 137, new Edges(28, 28, 28, 37), PaperSheet(RoundBox(3, 3, 90, 122, 18)), Atlas),
        Sliced("balloon_slice", 96, 137, new Edges(36, 36, 36, 45), PaperSheet(RoundBox(3, 3, 90, 122, 30)), Atlas),
        Plain("balloon_tail", 56, 40, BalloonTail(), Atlas),
        Sliced("wood_slice", 480, 160, 24, Plank(4, 4, 472, 152), Atlas),
        Sliced("shelf_slice", 480, 40, new Edges(20, 0, 20, 0), DropShadow(RoundBox(4, 4, 472, 26, 8)) + Plank(4, 4, 472, 24, round: 8),
            Atlas),
        Plain("seam", 24, 8, Line("M6 4h12", White, 4), Atlas) with { Density = 2 },
        Plain("seam_dots", 14, 8, Fill(Ellipse(7, 4, 2.4), White), Atlas) with { Density = 2 },
        Medal("rosette", White),
        Medal("rosette_gold", Gold),
        Medal("rosette_red", Coral),
        Medal("rosette_pink", Pink),
        Round("pin", 44, DrawingPin(0, -2), Atlas),
        Round("mark_unknown", 128, Lettering(0, 0, "?", 112, "#D9C8E6", "#2A1038", title: true), Atlas),
        Sliced("item_outline_slice", 112, 112, 50, Hair(112, 112, 46, White, 7), Atlas),
        Round("star_on", 44, RatingStar(), Atlas),
        Plain("ground_shadow", 240, 48, GroundShadow(120, 24).At(120, 24), Atlas) with { Density = .5 },
        Plain("figure_card", 396, 256, FigureCard(), Atlas),
    ];

    private static Picture Medal(string name, string colour) => Round(name, 136, Rosette(0, 0, 62, colour), Atlas);

    private static Drawing RatingStar()
    {
        // One shape serves line and fill. The fill covers the inner half of the 5 wide line, so
        // 2.5 units of outline remain visible.
        var star = Star(0, 1, 19, 9, round: 3);
        return Line(star, "#6D341A", 5) + Fill(star, "#FFD34E");
    }

    /// <summary>Its upper 8 units cover the outline of the balloon.</summary>
    private static Drawing BalloonTail() =>
        Line(Polygon("5,7 28,35 51,7", 4, closed: false), PaperEdge, 6) + Fill(Polygon("1,0,0 55,0,0 51,6,0 28,35,4 5,6,0"), PaperFoot);

    /// <summary>A warm evening with a lawn for a figure to stand on.</summary>
    private static Drawing FigureCard()
    {
        var card = Inset(396, 256, 28, 0);
        var sun = Fill(Ellipse(80, 87, 158), "#FFF0C0", .22) + Fill(Ellipse(80, 87, 102), "#FFF0C0", .28)
            + Fill(Ellipse(80, 87, 56), "#FFF6D6", .7);
        // The lawn's path closes along 256, the card's lower edge, and the clipping by the card
        // rounds its corners.
        var lawn = Fill("M0 203Q99 180 198 197T396 195V256H0Z", Vertical("#D9C673", "#A9B460"));
        return Fill(card, Vertical("#F6AE9A", "#FFDCA6")) + (sun + lawn).Clipped(card) + Hair(396, 256, 28, "#FFF3CF", 3, .8);
    }
}
