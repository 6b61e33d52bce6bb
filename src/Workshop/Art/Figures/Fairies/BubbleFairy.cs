/*
 * Supplies the outfit of one fairy for a given step, which is the number of bubbles around her.
 * Wear takes that many from the start of Bubbles. The helper Bubble paints those as well as the
 * large one that is her hat.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A soap bubble for a hat and a shell for a dress. Counts the bubbles around her. Please do not point.</summary>
public sealed class BubbleFairy() : Fairy("bubble")
{
    private const string Hair = "#4AA8E8", Rim = "#4A86C8";

    /// <summary>
    /// The order matters: a step shows the first entries, so going up by one adds a bubble and
    /// leaves the others where they were.
    /// </summary>
    private static readonly (double X, double Y, double Radius)[] Bubbles =
        [(-62, -176, 15), (72, -186, 17), (-34, -228, 13), (44, -234, 14), (-88, -212, 16)];

    /// <summary>
    /// Take stops at the end of the list, so a step above five still shows five bubbles, and zero
    /// shows none. The lines on the dress end in the notches of its hem, such as (-7, -25) and (23,
    /// -30), and have to follow if the hem changes. Foam lies over the foot of the hat, which
    /// reaches down to -168 + 41 = -127.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Blue, Pink)
    {
        Wings = new(Smooth("0,0! 30,-46 74,-70! 74,-50 94,-42! 82,-26 92,-8! 50,2"),
            Smooth("0,4! 40,4 70,16! 56,24 56,40! 26,28"), "#BFE6FF", Rim),
        Locks = Locks(Puff("38,-122,15 46,-102,13 42,-84,11 22,-136,18 0,-138,16"), Hair),
        Fringe = "56,-108! 40,-112 30,-124! 18,-119 6,-127! -8,-119 -20,-124! -30,-110 -60,-104!",
        Dress = Part(Smooth("-11,-76! 11,-76! 38,-42! 34,-30 23,-30! 16,-21 7,-25! 0,-20 -7,-25! -16,-21 -23,-30! -34,-30 -38,-42!"),
            "#FFB0CC",
            Line("M-3 -66L-7 -25M3 -66L7 -25M-8 -66L-23 -30M8 -66L23 -30", "#E0679C", 2.6), shade: 4),
        Legs = Detail(Smooth("14,0! 22,-16 40,-18! 32,-2! 36,14! 22,10"), "#8FE0F0")
            + Piece(Smooth("-16,-34! 16,-34! 12,-14 22,-2! 0,-2 -14,-16"), Blue),
        Hat = Bubble(4, -168, 41) + Detail(Puff("-30,-137,9 -15,-138,9 2,-137,8 20,-139,10 37,-136,8"), White, outline: Rim),
        Orbit = Each(Bubbles.Take(step), bubble => Bubble(bubble.X, bubble.Y, bubble.Radius)),
        Brow = -150,
        Charm = Fill(Ellipse(0, -2, 12), "#DFF3FF", .6) + Cord(Ellipse(0, -2, 12), Pink, 4.5, 2.4),
    };

    /// <summary>
    /// The two glints, white at the upper left and pink at the lower right, lie on arcs inside the
    /// rim. Their widths grow more slowly than the radius: the white one is 3.3 wide at radius 13
    /// and 6.1 at 41, so small bubbles keep a visible shine.
    /// </summary>
    private static Drawing Bubble(double x, double y, double r) =>
        Fill(Ellipse(x, y, r), Diagonal("#F0FCFF", "#A8E0FA", "#FFB8DC"), .85) + Line(Ellipse(x, y, r + 1), Rim, 3)
        + Line(Arc(x, y, r * .7, r * .7, 195, 250), White, 2 + r / 10) + Line(Arc(x, y, r * .76, r * .76, -10, 60), Pink, 1.5 + r / 14, .7);
}
