/*
 * Draws the four door leaves of a dungeon entrance, the landing place and the three reward chests,
 * all passed through OnSheet for the Journey sheet. Door makes both leaves from one outline, with
 * side as -1 for left and 1 for right.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The doors of the dungeons, and the landing place and chests of an expedition.</summary>
public sealed class JourneyMarks : IPainter
{
    public IEnumerable<Picture> Paint() => Pictures().OnSheet("Journey");

    private static Picture[] Pictures() =>
    [
        Door("left", -1, isLucky: false), Door("right", 1, isLucky: false), Door("left_luck", -1, isLucky: true),
            Door("right_luck", 1, isLucky: true),
        Plain("faraway_map_button_floor", 200, 96, Part(Ellipse(100, 54, 92, 36), "#C99A86")
            + Part(Ellipse(100, 42, 92, 36), "#FFE6B0", Line(Ellipse(100, 42, 74, 25), Brown, 3.5, .5, (1, 11)))),
        Picture.Icon("faraway_reward_1", Chest(wood: "#8E78B8")) with { Density = 1.5 },
        Picture.Icon("faraway_reward_2", Glow(0, 0, 54) + Chest() + Sparkle(-38, -36, 12) + Sparkle(41, -30, 9)) with { Density = 1.5 },
        Picture.Icon("faraway_reward_3", Marked(Chest(Nothing), Tick())) with { Density = 1.5 },
    ];

    /// <summary>One leaf, 88 x 136 like the door it is half of; only its plain lower planks stretch.</summary>
    private static Picture Door(string name, int side, bool isLucky)
    {
        // A lucky door has Gold wood, so its metal turns pale; Gold fittings would not stand out
        // from it.
        string wood = isLucky ? Gold : "#9A5A3C", metal = isLucky ? "#FFF0B8" : Gold;
        var fittings = Repeat(2, i => Line($"M{side * (28 + i * 28)} 0V136", OutlineOf(wood), 3.5, .45)
            + Fill(RoundBox(-90, 48 + i * 58, 180, 13), metal));
        // The outline is drawn for the right leaf, x 3 to 84. Scaling by -1 mirrors it to -84 to
        // -3, and the shift by 88 below brings it back into the box.
        var leaf = Part(((Shape)"M3 132V4Q84 9 84 58V132Z").Scaled(side, 1), wood, fittings, shade: 5)
            + (isLucky ? Clover().At(side * 42, 82, .44) : null) + Cord(Ellipse(side * 17, 82, 7), metal, 3.5, 2.2);
        // Of the 136 units in height only 2 stretch, from y 122 to 124. The lower metal band ends
        // at 119, so the bands, knob and clover keep their form.
        var border = new Edges(0, 122, 0, 12);
        return Sliced($"panel_slice_dungeon_enter_cover_{name}", 88, 136, border, leaf.At(side < 0 ? 88 : 0, 0)) with { Density = 2 };
    }
}
