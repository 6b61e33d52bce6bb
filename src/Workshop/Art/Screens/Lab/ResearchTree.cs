/*
 * Paints dials and rings on one common square, so a ring can be laid over a dial by its centre
 * alone. The Dial with three colours stacks the discs and hands them to the shorter Dial, which
 * sets size and density. Link makes a tile that repeats along its length.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The lab's tree: the sky behind it, the dials of the studies and the lines between them.</summary>
public sealed class ResearchTree : IPainter
{
    private const string Atlas = "Lab";
    /// <summary>
    /// Half of it, 104, must hold the widest pieces: the shadow reaches 7 + 95 = 102 below the
    /// centre, and the chosen ring 100 + 3 = 103.
    /// </summary>
    private const double Size = 208;

    public IEnumerable<Picture> Paint() =>
    [
        Plain("lab_sky", 1000, 1324, Fill(Inset(1000, 1324, 26, 1), Vertical("#2B1746", "#3B2060", "#2E1848"))
            + Materials.Twinkles(new Area(30, 30, 940, 1260), 46, .3), Atlas) with { Density = .6 },
        Dial("lab_dial", "#C9A4F0", "#8A63AE", "#4A2C6B"),
        Dial("lab_dial_done", "#FFF0B8", Gold, DeepGold),
        Dial("lab_dial_running", "#8FE0D2", "#1F8F88", "#1A6E6A"),
        Dial("lab_level", Line(Ellipse(0, 0, 84.5), PaleGold, 12)),
        Dial("lab_chosen", Line(Ellipse(0, 0, 100), Ivory, 6)),
        Round("lab_hourglass", 72, Fill(Ellipse(0, 1, 33), "#1A6E6A") + Fill(Ellipse(0, -1, 30), "#DFFFF8")
            + Motifs.Hourglass().At(0, -1, .46, 12), Atlas) with { Density = 2 },
        Link("lab_link", "#6E4A8A", Fill(Ellipse(13, 9, 2.5), Hairline)),
        Link("lab_link_lit", Gold, Fill(RoundBox(7.5, -2, 5, 22), Sunlight, .8)),
    ];

    /// <summary>
    /// The light colour stays visible only between the radii 77 and 92. The level ring covers 78.5
    /// to 90.5 and so fits inside that band.
    /// </summary>
    private static Picture Dial(string name, string light, string colour, string dark) => Dial(name,
        Fill(Ellipse(0, 7, 95), Night, .5) + Fill(Ellipse(0, 0, 95), dark) + Fill(Ellipse(0, 0, 92), Diagonal(light, colour))
        + Fill(Ellipse(0, 0, 77), Plum0) + Fill(Ellipse(0, 0, 74), Vertical("#7A55A0", "#47285F")));

    /// <summary>Dense enough for the popup of a finished level, which shows it twice as large.</summary>
    private static Picture Dial(string name, Drawing drawing) => Round(name, Size, drawing, Atlas) with { Density = 2 };

    private static Picture Link(string name, string colour, Drawing pattern)
    {
        // The bands run 2 units past the tile at both ends, from -2 to 20 for a height of 18, so
        // that no edge shows where two tiles meet.
        var band = Fill(RoundBox(0, -2, 26, 22), "#1C0B26") + Fill(RoundBox(4, -2, 18, 22), colour) + pattern;
        return Plain(name, 26, 18, band, Atlas) with { Repeats = true };
    }
}
