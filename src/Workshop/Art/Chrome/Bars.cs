/*
 * Paints the bars' grooves and fills as capsules, and the two wave dots as discs. Paint pairs
 * names with colours, while Groove, Filling and Deep hold the measures. Grooves are 40 high and
 * fills 30, and half the difference is the margin, so the two heights must change together.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>Grooves and what fills them. A fill lies 5 units inside its groove.</summary>
public sealed class Bars : IPainter
{
    public IEnumerable<Picture> Paint() =>
    [
        Capsule("bar_slice", 40, Groove(Alpha(Hairline, .6), 2)),
        Capsule("bar_slice_health", 20, Fill(Inset(36, 20, 10, 0), "#3A1B4A") + Fill(Inset(36, 20, 10, 3.5), "#6B4A7C")),
        Capsule("progressbar_bosshp_back", 40, Groove("#FF8A6E", 3), "Battle"),
        Capsule("progressbar_gold_back", 40, Groove(Gold, 3), "Battle"),
        Filling("gold", "#FFDB7A", "#F29A2C"), Filling("teal", "#8FF0C4", "#37B8A0"), Filling("green", "#A9F59A", "#3FBE6A"),
        Filling("red", "#FF8A6E", "#E5404A"), Filling("blue", "#A9B8FF", "#6674E0"), Filling("white", "#F0F0F0", "#D2C8D8"),
        Deep("gold", "#F0A030", "#C4681C"), Deep("green", "#45B562", "#1F7F48"),
        Deep("teal", "#2FB09C", "#1A7A78"), Deep("blue", "#7480E8", "#4A50B8"),
        Round("wave_dot_on", 24, Fill(Ellipse(0, 0, 11), Plum0) + Fill(Ellipse(0, 0, 8.5), PaleGold), "Battle"),
        Round("wave_dot_off", 24, Fill(Ellipse(0, 0, 11), Plum0) + Fill(Ellipse(0, 0, 8.5), "#8A67A8"), "Battle"),
    ];

    /// <summary>
    /// The radius is half the height and the width is the height plus 16, as in the fills: 56 - 2 *
    /// 20 = 16 units stay straight between the round ends.
    /// </summary>
    private static Drawing Groove(string rim, double pen) => Fill(Inset(56, 40, 20, .5), Plum0) + Hair(56, 40, 20, rim, pen);

    /// <summary>
    /// The gloss spans 9 to 37 of the 46 units of width, so it is centred.
    /// </summary>
    private static Picture Filling(string name, string top, string bottom) => Capsule(
        $"bar_slice_fill_{name}", 30, Fill(Inset(46, 30, 15, 0), Vertical(top, bottom)) + Fill(RoundBox(9, 4, 28, 5, 2.5), White, .6));

    /// <summary>Darker and without the gloss, for a bar on which a white number stands.</summary>
    private static Picture Deep(string name, string top, string bottom) =>
        Capsule($"bar_slice_deep_{name}", 30, Fill(Inset(46, 30, 15, 0), Vertical(top, bottom)));
}
