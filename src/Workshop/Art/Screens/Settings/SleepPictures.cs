/*
 * Paints the sleep screen in layers. Moon, Mobile, the sky and Track are drawn straight in the
 * coordinates of a screen 1080 wide, and their boxes say where they lie on it, so moving one means
 * moving drawing and box together. The flame and the battery are drawn near the origin instead.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The sleep screen, a bedtime mobile: the lamplighter in the moon, three stars below him, and a flame to carry.</summary>
public sealed class SleepPictures : IPainter
{
    private const string Atlas = "Sleep", Thread = "#7A559A", Dim = "#A98BC0";

    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "sleep_moon", Moon) { Box = new(230, 500, 620, 620) },
        new(Atlas, "sleep_mobile", Mobile) { Box = new(110, 1086, 860, 350) },
        new(Atlas, "sleep_sky", Twinkles(new Area(0, 0, 1080, 1500), 46, .4)) { Box = new(0, 0, 1080, 1500), Density = .6 },
        new(Atlas, "sleep_track", Track) { Box = new(126, 1656, 828, 140) },
        new(Atlas, "sleep_flame", Flame) { Box = Area.Centred(120) },
        new(Atlas, "sleep_battery", Line(RoundBox(0, 0, 76, 40, 10), Dim, 4) + Fill(RoundBox(79, 12, 7, 16, 3), Dim))
        {
            Box = new(-4, -4, 94, 48),
        },
    ];

    private static Drawing Moon
    {
        get
        {
            // Single throws unless the painter yields exactly one figure. Only the named parts of
            // the head are taken, with the eyes shut.
            var head = new Lamplighter().Figures().Single().Wearing("shut").AtRest("hood-tip head eyes head-front hood-top");
            var craters = Fill(Ellipse(330, 660, 20) | Ellipse(560, 1046, 24) | Ellipse(690, 1010, 14), "#D9A060", .4);
            var face = Line("M296 830q24 22 50 0M350 920q30 26 66 10", Wine, 8) + Fill(Ellipse(318, 884, 24, 15), Pink, .5);
            var blanket = Smooth("440,930! 520,890 620,850 720,880 790,930! 700,1010 520,1020");
            // Head first, then the blanket with its hem over it, and last the crescent, whose body
            // covers the blanket's outer edges. The crescent is an outer arc of radius 290 and an
            // inner one of 250 between the same two points.
            return head.At(590, 990, 1.6, -26)
                + CheckedCloth(blanket, new Area(430, 830, 380, 200), Teal, 24) + Cord("M450 926Q540 872 622 852", Ivory, 20, 2.5)
                + Part("M470 520A290 290 0 1 0 826 900A250 250 0 0 1 470 520Z", "#FFCE5E", craters + face, 5, 10, 5, shadeOpacity: .22);
        }
    }

    /// <summary>
    /// The bow sags between the outer threads, and the beads at 540 ± 330 sit on its ends. The
    /// middle thread starts at 1096, above the bow, and its star hangs 80 lower than the others.
    /// </summary>
    private static Drawing Mobile =>
        HangingStar(210, 1166, 1266) + HangingStar(540, 1096, 1346) + HangingStar(870, 1166, 1266)
        + Line("M210 1166Q540 1100 870 1166", Thread, 9) + BothSides(side => Fill(Ellipse(540 + side * 330, 1166, 11), "#B8905A"));

    /// <summary>
    /// Three arrowheads 30 apart grow from .25 to .75 in opacity towards the lantern at x 882,
    /// which shows the way to drag.
    /// </summary>
    private static Drawing Track =>
        Fill(RoundBox(130, 1660, 820, 132, 66), Plum0) + Line(RoundBox(130, 1660, 820, 132, 66), Thread, 3.5)
        + Repeat(3, i => Line($"M{726 + i * 30} 1710l16 16l-16 16", Dim, 6, .25 + i * .25))
        + (Line("M-14 -34a14 14 0 0 1 28 0", Thread, 5) + Piece(Ellipse(0, 2, 27, 30), Plum3)
            + Detail(RoundBox(-20, -36, 40, 12, 5), Thread) + Detail(RoundBox(-18, 27, 36, 12, 5), Thread)).At(882, 1728);

    private static Drawing Flame =>
        Piece(Ellipse(0, 0, 54), "#6C4791", outline: Gold)
        + Piece(Smooth("0,-42! 26,8 0,36 -26,8"), Orange, Fill(Ellipse(0, 16, 12, 16), "#FFF3B0"));

    /// <summary>
    /// The thread runs down to the star's centre and is drawn first, so the fill hides its lower
    /// end.
    /// </summary>
    private static Drawing HangingStar(double x, double top, double y)
    {
        var star = Star(x, y, 86, 52, round: 14);
        return Line($"M{x} {top}V{y}", Thread, 4) + Fill(star, Plum1) + Line(star, Thread, 4);
    }
}
