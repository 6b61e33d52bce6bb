/*
 * Paints the controls, badges and marks from a few shared builders. Button and Mission return
 * finished pictures and fix the size and border of their kind, so a new colour takes one more
 * entry in Paint. The other builders return drawings, which Paint wraps together with a name and
 * size. Those sizes are repeated in the builders' own numbers, so both must change together.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>What is pressed, switched and chosen.</summary>
public sealed class Controls : IPainter
{
    /// <summary>
    /// What lies within a border keeps its form when the picture is stretched, so a border must
    /// exceed the corner's radius: 34 covers the 30 of the tab marker. Across a button, 72 - 28 -
    /// 28 = 16 units are left to stretch.
    /// </summary>
    private static readonly Edges ButtonBorder = new(28, 28, 28, 38), TabBorder = new(34, 34, 34, 2);

    private static Drawing Exclamation => Line("M0 -9V2", White, 5.5) + Fill(Ellipse(0, 9.5, 3.1), White);

    /// <summary>
    /// The spinner's ten dots stand 36 degrees apart and grow from radius 4 to 8.5, while their
    /// strength rises from .2 to .992; this gives the ring a head and a tail.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Button("gold", KeyColours.Golden), Button("purple", KeyColours.Purple), Button("green", KeyColours.Leaf),
        Button("red", KeyColours.Red), Button("grey", KeyColours.Grey), Button("dark", KeyColours.Dark),
        Mission("blue", Plum2, Plum1, Gold), Mission("green", "#2A6E62", "#1E494B", "#A6F29A"),

        Round("button_close", 84, Close()),
        Round("button_round", 96, SideButton),
        Round("button_plus", 84, Ringed(KeyColours.Leaf, "M-17 -2h34M0 -19v34")),
        Round("button_minus", 84, Ringed(KeyColours.Red, "M-17 -2h34")),

        Plain("switch_on", 124, 58, Groove(Gold, "#37B8A0", "#6FE6BE")),
        Plain("switch_off", 124, 58, Groove(Hairline, "#4A3260", "#634680")),
        Round("switch_knob_on", 56, Knob(25, new("#FFFDF2", "#FFE3A8", DeepGold, White))),
        Round("switch_knob_off", 56, Knob(25, new("#CDBBE0", "#A08ABC", "#3A2350", White))),
        Round("checkbox", 60, (Fill(Inset(56, 56, 16, .5), Plum0) + Hair(56, 56, 16, Hairline, 3)).At(-28, -28)),

        Sliced("choice_slice", 88, 88, 38, Fill(Inset(88, 88, 36, 0), Plum0, .85) + Hair(88, 88, 36, Hairline, 2, .55)),
        Sliced("choice_slice_on", 76, 76, 33, Fill(Inset(76, 76, 31, .5), Vertical("#8A63AE", "#5F3D82")) + Hair(76, 76, 31, Gold, 3)),
        Sliced("tab_slice_on", 80, 84, TabBorder, Tab(84, 22, 4, PaleGold, Vertical(Sunlight, "#F5AE38"))),
        Sliced("tab_slice_off", 80, 72, TabBorder, Tab(72, 22, 2.5, Hairline, Vertical(Plum3, Plum2))),
        Sliced("tab_slice_marker", 80, 192, TabBorder, Tab(192, 30, 5, Gold, Vertical(Sunlight, "#F5AE38"))),

        Round("badge", 42, Alert("#FF7A5E", "#E5383F")),
        Round("badge_alert", 42, Alert("#FF7A5E", "#E5383F") + Exclamation),
        Round("badge_orange", 42, Alert("#FFC04A", Orange) + Exclamation),
        Round("badge_video", 42, Alert("#7CC8F7", "#3C78D0") + Fill(Polygon("-6,-11 12,0 -6,11", 2.5), White)),
        Round("badge_new", 42, Alert("#FF9AC4", "#E0408A") + Line("M-6 8V-8L6 8V-8", White, 4.6)),
        Round("badge_check", 56, Rimmed(KeyColours.Leaf) + Line("M-10 0L-3 8L11 -9", White, 7)),
        Round("badge_up", 56, Rimmed(KeyColours.Leaf) + Fill(Polygon("0,-17 15,-1 6,-1,1 6,12,2 -6,12,2 -6,-1,1 -15,-1", 3), "#0F4A40")),
        Round("mark_up", 28, Fill(Polygon("0,-12 14,10 -14,10", 3), "#7BE07A")),
        Round("mark_down", 28, Fill(Polygon("0,12 14,-10 -14,-10", 3), "#FF8276")),
        Round("mark_next", 40, Line("M-7 -14L7 0L-7 14", PaleGold, 7)),
        Round("spinner", 96, Repeat(10, i => Fill(Ellipse(0, -36, 4 + i * .5), PaleGold, .2 + i * .088).Turned(i * 36))),
    ];

    // Code asks "Common" for a button by name, and "Main" when it names no atlas.
    private static Picture Button(string name, KeyColours colours)
    {
        // The shadow starts at 3 and is 105 high, so it ends exactly at the picture's height of
        // 108 and shows below the key.
        var key = Fill(RoundBox(0, 3, 72, 105, 24), Night, .4) + Key(72, 105, colours);
        return Sliced($"button_slice_{name}", 72, 108, ButtonBorder, key) with { AlsoIn = "Common" };
    }

    /// <summary>
    /// Here too the shadow fills the height: 6 + 80 = 86.
    /// </summary>
    private static Picture Mission(string name, string top, string bottom, string rim) => Sliced(
        $"button_slice_{name}_mission", 72, 86, new Edges(28, 28, 28, 34),
        Fill(RoundBox(0, 6, 72, 80, 26), Night, .45) + Fill(Inset(72, 80, 26, .5), Vertical(top, bottom)) + Hair(72, 80, 26, rim, 3));

    /// <summary>
    /// The "with" copies the red colours and replaces only Base, so other red buttons keep theirs.
    /// The cross and the pale ring share the centre (0, -1.5).
    /// </summary>
    private static Drawing Close() => Fill(Ellipse(0, 0, 40), Gold) + Knob(34.5, KeyColours.Red with { Base = "#8E2338" })
        + Line(Ellipse(0, -1.5, 32), "#FFC4B0", 2.5, .7) + Line("M-11 -12.5l22 22M-11 9.5l22 -22", Ivory, 8);

    /// <summary>
    /// The shadow reaches 2.5 + 39 = 41.5, within half of the 84 units that the callers give.
    /// </summary>
    private static Drawing Ringed(KeyColours colours, Shape sign) =>
        Fill(Ellipse(0, 2.5, 39), Night, .5) + Fill(Ellipse(0, 0, 39), Ivory) + Knob(34, colours) + Line(sign, White, 9.5);

    /// <summary>The rim keeps it apart from a ground of its own colour.</summary>
    private static Drawing Rimmed(KeyColours colours) => Fill(Ellipse(0, 0, 27.5), Ivory) + Knob(24, colours);

    /// <summary>
    /// The coloured track lies 7 units in, so a dark ring stays visible between it and the rim.
    /// </summary>
    private static Drawing Groove(string rim, string top, string bottom) =>
        Fill(Inset(124, 58, 29, .5), Plum0) + Hair(124, 58, 29, rim, 3) + Fill(Inset(124, 58, 29, 7), Vertical(top, bottom));

    /// <summary>
    /// The shape is taller than the picture by its own radius, so the lower round corners fall
    /// below the edge and the tab ends straight: at height 84 and radius 22 it is 106 high, and its
    /// lower corners begin at 84. The face lies "pen" units inside the rim's colour, which is what
    /// makes the rim.
    /// </summary>
    private static Drawing Tab(double height, double round, double pen, string rim, Ink face) =>
        Fill(RoundBox(0, 0, 80, height + round, round), rim) + Fill(Inset(80, height + round, round, pen), face);

    /// <summary>
    /// The dark disc shows as a ring of 20.5 - 17 = 3.5 units.
    /// </summary>
    private static Drawing Alert(string top, string bottom) =>
        Fill(Ellipse(0, 0, 20.5), Plum0) + Fill(Ellipse(0, 0, 17), Vertical(top, bottom));
}
