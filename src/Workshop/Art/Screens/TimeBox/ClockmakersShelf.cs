/*
 * Paints a shelf with its dome, stand and drawers, one drawer, and a cuckoo clock in separate
 * parts, as sprites of three atlases. Paint sets name, size and atlas, draws the simple pictures
 * in place and calls helpers for the rest. The helpers draw in coordinates of their own, so where
 * a call ends in At, its shift and the picture's size belong together.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The shelf on which time boxes count down, its drawer, and the cuckoo clock that shows one box.</summary>
public sealed class ClockmakersShelf : IPainter
{
    private const string ShelfAtlas = "TimeBoxShelf";
    private const string DrawerAtlas = "TimeBoxDrawer";
    private const string ClockAtlas = "CuckooClock";
    private const string Lacquer = "#1F8A8A";

    /// <summary>
    /// In Case the roof starts at x 30 and y 160, so At(-24, -156) brings it to 6 and 4. The dial
    /// is added before that shift and ends with its middle at x 516, half of 1032.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Plain("timebox_shelf", 1032, 234, Shelf(), ShelfAtlas),
        Plain("timebox_dome", 188, 196, Dome().At(94, 194), ShelfAtlas),
        Plain("timebox_stand", 200, 24, Detail(RoundBox(4, 4, 192, 16, 8), Gold), ShelfAtlas),
        Plain("timebox_drawers", 152, 152, Drawers(), ShelfAtlas),

        Plain("timebox_drawer", 1064, 346,
            Masonry(Polygon("48,2 1016,2 1048,268 16,268", 4), Oak) + Plank(6, 264, 1052, 76, Pine, 16), DrawerAtlas),
        Plain("timebox_velvet", 180, 236,
            Fill(Inset(180, 236, 16, 0), Vertical("#5A1838", "#A8344E")) + Stitches(Inset(180, 236, 20, 10), PaleGold, .5, 3.5),
            DrawerAtlas),
        Plain("timebox_handle", 64, 36, Line("M8 28L32 8L56 28", Wine, 9), DrawerAtlas),

        Plain("cuckoo_case", 1032, 1552, (Case() + Dial().At(540, 700)).At(-24, -156), ClockAtlas),
        Plain("cuckoo_weight", 64, 250, Line("M32 0V150", Gold, 7, dash: (2, 12)) + Part(Smooth("32,146! 56,176 32,242! 8,176"), Brown),
            ClockAtlas),
        Plain("cuckoo_pendulum", 112, 236,
            Cord("M56 8V158", Gold, 10) + Masonry(Ellipse(56, 178, 46), Gold, Fill(Star(56, 178, 24, 12), DeepGold)), ClockAtlas),
    ];

    /// <summary>
    /// Teeth, hole and rounding are shares of the radius, so a cog keeps its form at any size:
    /// radius 50 gives 38 between the teeth and a hole of 15.
    /// </summary>
    private static Drawing Cogs(double opacity, params (double X, double Y, double Radius)[] cogs) => Each(cogs, cog => Fill(
        Star(cog.X, cog.Y, cog.Radius, cog.Radius * .76, 12, round: cog.Radius * .1) - Ellipse(cog.X, cog.Y, cog.Radius * .3),
        "#7FE0D0", opacity));

    private static Drawing Shelf()
    {
        var niche = RoundBox(0, 0, 1032, 228, 28);
        var inside = Cogs(.16, (216, 40, 70), (426, 126, 56), (626, 30, 64), (836, 90, 84), (6, 134, 50))
            + Plank(-10, 168, 1052, 70, Brown, 2);
        // The niche is 228 high in a picture of 234, which leaves 6 for the shadow. Cogs and board
        // run past the niche, so they are clipped before the gold line covers the cut.
        return DropShadow(niche, 6, .6) + Fill(niche, Vertical("#1B5468", Lacquer)) + inside.Clipped(niche)
            + Hair(1032, 228, 28, Gold, 3.5);
    }

    /// <summary>Stands on the origin.</summary>
    private static Drawing Dome()
    {
        Shape glass = "M-88 0v-92a88 80 0 0 1 176 0v92Z";
        return Fill(glass, "#BFEFF0", .14) + Line(glass, "#DFF9FF", 4.5, .9) + Line("M-70 -78v-14a68 62 0 0 1 30 -50", White, 7, .7)
            + Detail(Ellipse(0, -179, 9), Gold);
    }

    private static Drawing Drawers() => Piece(RoundBox(4, 4, 144, 144, 16), Pine)
        + Each([18, 82], y => Detail(RoundBox(16, y, 120, 54, 9), "#E8B070") + Detail(Ellipse(76, y + 27, 9), Gold));

    private static Drawing Case()
    {
        var works = Cogs(.2, (170, 640, 110), (930, 820, 120), (880, 560, 60), (150, 880, 60));
        var roof = Polygon("540,160,26 1050,512,12 1010,566,12 540,250,10 70,566,12 30,512,12");
        var walls = Polygon("540,210,30 990,520,10 990,1700,36 90,1700,36 90,520,10");
        // The roof comes second because the walls reach up behind it: at x 90 they start at y 520,
        // while the roof's lower edge is near 553.
        return Masonry(walls, Lacquer, works + DropShadow(roof, 16, .3))
            + Masonry(roof, Pine, Line("M70 524L540 204L1010 524", Brown, 9, .6, (1, 30)));
    }

    private static Drawing Dial()
    {
        var face = Ellipse(0, 0, 226);
        // A mark is drawn at the top and turned by 30 degrees a step; i = 0, 3, 6 and 9 become
        // stars.
        var hours = Repeat(12, i => Fill(i % 3 == 0 ? Star(0, -204, 13, 6.5, round: 2) : Ellipse(0, -204, 6), DeepGold).Turned(i * 30));
        return Masonry(Ellipse(0, 0, 248), Gold) + Fill(face, Vertical("#FFF8E6", "#FFDDB0")) + Sunrays(280, "#C77BF0").Clipped(face) + hours;
    }
}
