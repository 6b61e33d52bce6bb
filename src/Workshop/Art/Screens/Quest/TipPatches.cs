/*
 * Paints one tip patch in four colours. Patch derives the outline, gradient and highlight from the
 * single colour it is given, so a new patch needs only a name and a colour.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The patches of dotted cloth on which tips are sewn, each with a disc for its icon.</summary>
public sealed class TipPatches : IPainter
{
    public IEnumerable<Picture> Paint() =>
        [Patch("teal", Teal), Patch("coral", "#E0584C"), Patch("blue", Blue), Patch("violet", "#8C62C4")];

    private static Picture Patch(string name, string colour)
    {
        // Odd rows move by 28, half the spacing of 56, so the dots stagger: row 0 starts at x 22,
        // row 1 at 50.
        var dots = Repeat(4, row => Repeat(15, i => Fill(Ellipse(22 + i * 56 + row % 2 * 28, 24 + row * 46, 5), White, .13)));
        var cloth = Slab(RoundBox(4, 4, 816, 176, 22), Vertical(Paler(colour, .1), Shaded(colour, .1)), OutlineOf(colour), dots, 3,
            Paler(colour, .6));
        var disc = Line(Ellipse(104, 92, 62), OutlineOf(colour), 7) + Fill(Ellipse(104, 92, 62), Cream);
        return Plain($"patch_{name}", 824, 184, cloth + Seam(RoundBox(16, 16, 792, 152, 14)) + disc, "TipPatches");
    }
}
