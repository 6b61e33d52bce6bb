/*
 * Builds one tall picture from back to front: sky and sun, a far hill, then three meadows with
 * trees, a lamp and flowers. Each hill covers the foot of the one before it, so the order of the
 * sum is the order of depth. The road comes in three pieces, each clipped to its own meadow.
 */
using static Quorvan.Workshop.Backdrop;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The hills of the kingdom, with room above and below for a screen that is taller than the design.</summary>
public sealed class KingdomLand : IPainter
{
    /// <summary>
    /// Meadow adds 40 to Foot, so the lower edge of a hill lies outside the picture.
    /// </summary>
    private const double Top = -240, Foot = 2000;

    public IEnumerable<Picture> Paint() =>
        [new("Kingdom", "kingdom_land", Sky() + Hills()) { Box = Across(Top, Foot), Density = .9 }];

    /// <summary>
    /// Ends at 720, behind the far hill, whose crest lies between 462 and 520. The halo is painted
    /// from the widest ring inward, with radii 320, 240 and 160 at opacities .12, .17 and .22, so
    /// the light adds up towards the sun.
    /// </summary>
    private static Drawing Sky() =>
        Fill(RoundBox(0, Top, 1080, 960),
            Linear([(0, "#33245E"), (.25, "#5A4396"), (.44, "#8F5DA6"), (.64, "#E08699"), (.83, "#FFB688"), (1, "#FFE4AA")]))
        + Materials.Twinkles(new Area(10, Top, 1060, 520), 40, .5)
        + Repeat(3, i => Fill(Ellipse(540, 380, 320 - i * 80), "#FFE7A6", .12 + i * .05))
        + Fill(Ellipse(540, 380, 106), Vertical("#FFFBE2", "#FFDD8C"))
        + (Scenery.Cloud("#F6BDB4").At(150, 250, 1.3) + Scenery.Cloud("#F3AFA8").At(900, 290, 1.5, flip: true)).Faded(.85);

    /// <summary>
    /// A piece of road must start above its own crest and end below the next one, or a gap shows:
    /// the first runs from 600 to 1060, past crests near 640 and 1008. The widths grow towards the
    /// viewer, 44, 58 and 74.
    /// </summary>
    private static Drawing Hills() =>
        Sheet([(60, 520), (280, 468), (540, 500), (800, 462), (1040, 512)], Vertical("#F7B49C", "#F0A396"), "#FFF0CC", "#FFF3D273", 3, 900)
        + Planted([(40, 540, .9), (110, 524, .7), (1040, 536, .9), (970, 516, .7), (470, 512, .5), (610, 510, .56)],
            i => Scenery.Tree(i, "#D98C8C", "#A8627F"))
        + Meadow([(60, 650), (300, 612), (560, 640), (820, 606), (1040, 640)], "#E3C57A", "#C6B765",
            "M560 600Q480 700 520 800T560 1060", 44)
        + Scenery.LampPost(isLit: true).At(462, 984, 1.05)
        + Meadow([(60, 1010), (300, 976), (560, 1008), (820, 980), (1040, 1006)], "#D3C66E", "#A9B460",
            "M532 940Q600 1080 540 1200T520 1480", 58)
        + Planted([(28, 1060, 1), (626, 1050, .7), (1056, 1050, 1)], i => Scenery.Tree(i, "#A9B45A", "#7A6A48"))
        + Meadow([(60, 1440), (300, 1412), (560, 1438), (820, 1416), (1040, 1440)], "#B9BF62", "#7F9A4E",
            "M542 1390Q460 1520 560 1610T540 1820T560 2040", 74)
        + Flowers((50, 1560, 1.5), (86, 1600, 1.2), (1030, 1680, 1.5), (1000, 1716, 1.2))
        + Planted([(40, 1710, 1.4), (650, 1700, 1.4), (1046, 1500, 1.4)], _ => Scenery.Tuft("#6F9148"));

    /// <summary>A hill with its piece of the road, which ends at the crest.</summary>
    private static Drawing Meadow((double X, double Y)[] crest, string near, string far, Shape road, double width) =>
        Sheet(crest, Vertical(near, far), "#FFF3B8", "#FFF6C88C", 4, Foot + 40)
        + (Line(road, "#7F8E4C", width + 12, .3) + Line(road, "#F7D9A0", width)
            + Line(road, "#FFEBC2", width * .56, dash: (1, width * 1.15)))
            .Clipped(Hill(crest, Foot + 40));
}
