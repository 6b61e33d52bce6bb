/*
 * Draws the cinema in layers that share the screen's coordinates, so a layer's Box is also its
 * place on the screen. Wax, flame and holder are the exception and have small origins of their
 * own. Sheet, Beam and Audience must fit each other, and the seated figures and the lantern are
 * borrowed from other painters.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Where the films are shown: a bed sheet on a line, a magic lantern and the audience, in the screen's measures.</summary>
public sealed class CinemaPictures : IPainter
{
    private const string Atlas = "Cinema", Dark = "#170A26";

    /// <summary>
    /// The night gradient is painted 8 units past its box on all sides, which keeps its soft edge
    /// out of the sprite.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "cinema_night", Fill(RoundBox(-8, -8, 32, 272), Vertical("#1C0F3A", "#3A2166", "#6A3A78"))) { Box = new(0, 0, 16, 256) },
        new(Atlas, "cinema_stars", Twinkles(new Area(0, 0, 1080, 260), 20)) { Box = new(0, 0, 1080, 260), Density = .6 },
        new(Atlas, "cinema_meadow", Meadow) { Box = new(0, 1540, 1080, 380), Density = .5 },
        new(Atlas, "cinema_sheet", Sheet) { Box = new(0, 200, 1080, 1444) },
        new(Atlas, "cinema_beam", Beam) { Box = new(80, 1448, 920, 292), Density = .5 },
        new(Atlas, "cinema_audience", Audience) { Box = new(0, 1600, 1080, 320) },
        new(Atlas, "cinema_wax", Wax) { Box = new(-24, -4, 48, 72), Border = new Edges(0, 44, 0, 12) },
        new(Atlas, "cinema_flame", Flame) { Box = new(-20, -60, 40, 60) },
        new(Atlas, "cinema_holder", Holder) { Box = new(-66, -28, 132, 46) },
    ];

    /// <summary>
    /// The glow is flattened while still at the origin and moved afterwards, so the scaling does
    /// not shift its middle.
    /// </summary>
    private static Drawing Meadow =>
        Fill("M-20 1600Q300 1540 600 1580T1100 1560V1940H-20Z", Vertical("#3E2A68", Plum0))
        + Glow(0, 0, 760, "#E08699", .6).Scaled(1, .32).At(540, 1800);

    /// <summary>It lies over the film, which shows through a hole with round corners.</summary>
    private static Drawing Sheet =>
        Each([10, 1048], x => Plank(x, 214, 22, 1420, Brown, 8)) + Cord("M20 240Q540 280 1060 240", Cream, 5, 2.5)
        + PaperSheet("M52 246Q540 284 1028 246Q1040 900 1030 1484Q900 1510 780 1490T540 1496T300 1490T50 1486Q40 900 52 246Z",
            Stitches("M70 1466H1010", width: 5)).Without(RoundBox(80, 298, 920, 1150, 44))
        + Peg(90, 248, -5) + Peg(390, 262, 3) + Peg(690, 262, -3) + Peg(990, 248, 5);

    /// <summary>
    /// The wide end matches the lower edge of the hole in Sheet, x 80 to 1000 at y 1448; the narrow
    /// end is centred on the lantern's x 540. Move one and the others must follow.
    /// </summary>
    private static Drawing Beam => Fill("M510 1740L80 1448H1000L570 1740Z", Vertical(Alpha(Sunlight, .04), Alpha(Sunlight, .55)));

    /// <summary>
    /// Tinted covers only the bracketed seats and ground, so the plank and lantern added after it
    /// keep their colours.
    /// </summary>
    private static Drawing Audience =>
        (Seated(new Dandy(), 70) + Seated(new Ember(), 330) + Seated(new Curfew(), 760) + Seated(new Floss(), 960)
            + Fill(RoundBox(0, 1880, 1080, 60), Dark)).Tinted(Dark)
        + Plank(460, 1868, 160, 60, Brown) + Borrowed.DrawingOf(new LoadingCover(), "cover_lantern").At(540, 1790, .66);

    /// <summary>
    /// The longest drip ends at y 31, 35 below the top of the box, within the 44 that are not
    /// stretched.
    /// </summary>
    private static Drawing Wax =>
        Piece(RoundBox(-20, 0, 40, 64, 8), Cream, Fill("M-20 0h40v14q-6 22 -12 0q-8 34 -16 0q-6 10 -12 0Z", White));

    private static Drawing Flame => Piece(Smooth("0,-54! 15,-20 0,-4 -15,-20"), Orange, Fill(Ellipse(0, -16, 7, 10), "#FFF3B0"), 2.6);

    private static Drawing Holder => Cord(Ellipse(48, -10, 11), Gold, 5, 2.5) + Piece(Smooth("-48,-6! 48,-6! 30,12 -30,12"), Gold);

    private static Drawing Peg(double x, double y, double turn) =>
        Piece(RoundBox(-10, -34, 20, 72, 7), Pine, Line("M0 -6V38", Brown, 3)).At(x, y, 1, turn);

    /// <summary>
    /// Takes the painter's first figure, so the order in its Figures matters, and an empty list
    /// throws. The foot at y 1950 lies below the box, which ends at 1920.
    /// </summary>
    private static Drawing Seated(FigurePainter buddy, double x) => buddy.Figures().First().AtRest().At(x, 1950, 1.5);
}
