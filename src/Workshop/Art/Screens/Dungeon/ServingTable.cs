/*
 * Draws the table, cloche and note of a served reward and the medal of a lucky drop. Paint gives
 * cloche and table boxes that reach above y = 0, because both are drawn around the line where the
 * dish meets the cloth.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The table on which a dungeon's reward is served, and the medal of a lucky drop.</summary>
public sealed class ServingTable : IPainter
{
    private const string Atlas = "Serving";

    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "serving_cloche", Cloche()) { Box = new Area(-280, -270, 560, 300) },
        new(Atlas, "serving_table", Table()) { Box = new Area(40, -70, 1000, 190) },
        Sliced("serving_note", 176, 88, new Edges(48, 0, 48, 0),
            Fill(Inset(176, 88, 44, 1), "#1F5A44", .92) + Hair(176, 88, 44, "#A6F29A", 3), Atlas),
        Round("lucky_medal", 144, Fill(Ellipse(0, 6, 64), Night, .4) + Fill(Ellipse(0, 0, 64), "#FFF0B8")
            + Fill(Ellipse(0, 0, 57), Vertical("#FFD34E", "#E8902C")) + Motifs.Clover().Scaled(1.02), Atlas),
    ];

    /// <summary>
    /// The knob comes first and reaches down to -202, so the dome, whose top is at -214, covers its
    /// lower 12 units. The gold rail comes last and hides the dome's base.
    /// </summary>
    private static Drawing Cloche() => Part(Ellipse(0, -232, 30), Gold)
        + Part("M-250 0C-250 -150 -140 -214 0 -214S250 -150 250 0Z", Steel,
            Line("M-196 -50Q-180 -150 -70 -176", White, 18, .85) + Line("M-250 -34H250", "#8FA8CC", 6, dash: (1, 18)), edge: 5, shade: 18)
        + Part(RoundBox(-272, -10, 544, 30, 15), Gold, edge: 5);

    /// <summary>The cloth's upper edge lies near y = 0, the tray above it.</summary>
    private static Drawing Table()
    {
        // Runs from right to left in steps of 49, from x = 981 to x = 99, between the cloth's
        // corners at 1030 and 50. Even points hang at 104; odd ones return to 74 and carry the
        // same flag as the corners. The odd count makes the hem hang low next to both corners.
        var hem = Points(19, i => (1030 - (i + 1) * 49, i % 2 == 0 ? 104 : 74, i % 2 == 1));
        var cloth = Smooth([(56, -10, true), (1024, -10, true), (1030, 74, true), .. hem, (50, 74, true)]);
        // Stripes of 49 repeat every 98 units, so stripe and gap are equally wide. Where the level
        // band crosses them the two layers of .45 add up to a deeper check.
        var checks = Repeat(11, i => Fill(RoundBox(40 + i * 98, -20, 49, 140), Coral, .45)) + Fill(RoundBox(0, 22, 1080, 44), Coral, .45);
        return DropShadow(cloth) + Slab(cloth, Vertical(PaperTop, "#FFE3C8"), "#7A3A44", checks)
            + Part(Polygon("276,-44,10 944,-44,10 890,4,16 330,4,16"), Steel, edge: 5)
            + Part(RoundBox(246, -58, 728, 26, 13), Gold, edge: 5);
    }
}
