using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The cabinet of the treasure page and its bell jars.</summary>
public sealed class Cabinet : IPainter
{
    private const string Atlas = "Cabinet", Dusty = "#8E74B4";

    private static readonly Ink Velvet = Vertical("#5A1E4A", "#8E2F54");

    public IEnumerable<Picture> Paint() =>
    [
        Sliced("cabinet_slice", 240, 240, 48, Plank(4, 4, 232, 232, Walnut, 26)
            + Fill(RoundBox(24, 24, 192, 200, 12), Vertical("#1F6E74", "#1B4658")), Atlas),
        Plain("cabinet_top", 1064, 390, Fill(RoundBox(24, 24, 1016, 260, 14), Velvet) + Plank(4, 270, 1056, 114, round: 12), Atlas),
        Plain("cabinet_shelf", 1020, 296, Shelf(), Atlas),
        Plain("bell_jar", 192, 244, BellJar(isOpen: true).At(96, 238), Atlas) with { Density = 1.25 },
        Plain("bell_jar_locked", 192, 244, BellJar(isOpen: false).At(96, 238), Atlas),
        Plain("treasure_velvet", 896, 344, (Fill(RoundBox(0, 0, 896, 344), Velvet) + Twinkles(new Area(20, 10, 856, 270), 22)
            + Plank(-10, 306, 916, 60, round: 2)).Clipped(RoundBox(0, 0, 896, 400, 30)), Atlas),
    ];

    /// <summary>One row of the list: wallpaper, the shade of the board above, and its own board.</summary>
    private static Drawing Shelf() =>
        Repeat(2, row => Repeat(11, i => Scenery.Sprig(White).At(30 + i * 96 + row * 48, 104 + row * 104, .62))).Faded(.07)
        + Fill(RoundBox(0, 0, 1020, 28), Vertical(Alpha(Night, .4), Alpha(Night, 0))) + Plank(-10, 246, 1040, 46, round: 4);

    /// <summary>Drawn around the middle of its foot, to be laid over what stands in it.</summary>
    private static Drawing BellJar(bool isOpen)
    {
        const string Glass = "M-80 -26v-104a80 80 0 0 1 160 0v104Z";
        string metal = isOpen ? Gold : Dusty;
        return Part(Ellipse(0, -218, 13), metal) + (isOpen ? Fill(Glass, Steel, .14) : Fill(Glass, Plum0, .35))
            + Part(RoundBox(-62, -50, 124, 30, 14), isOpen ? "#C9303C" : Plum3)
            + Line(Glass, isOpen ? "#E4F0FF" : Dusty, 4.5) + Line("M-62 -134q2 -38 34 -54", White, 8, isOpen ? .7 : .2)
            + Part(RoundBox(-90, -28, 180, 28, 10), metal);
    }
}
