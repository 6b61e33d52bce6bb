/*
 * Supplies the outfit of one fairy for a given step, which is the number of blue berries on her
 * cap. Wear looks the berries up in Heaps, whose entries hold one to five positions. Serrated is
 * the leaf used for both wings and for the leaves on the cap.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Raspberry cap and leaf skirt. Counts the berries on her cap; there was one more this morning.</summary>
public sealed class BerryFairy() : Fairy("berry")
{
    private const string Raspberry = "#EE4560", Hair = "#6A3440";

    /// <summary>
    /// Entry n - 1 holds n berries as "x,y" pairs. Where a heap has two layers the upper berries
    /// come first, so the lower ones overlap them. Each count has its own arrangement, and a new
    /// step needs a new entry.
    /// </summary>
    private static readonly string[] Heaps =
    [
        "4,-198", "-11,-196 20,-196", "4,-222 -11,-196 20,-196", "4,-224 -26,-192 34,-192 4,-197",
        "-11,-221 20,-221 -27,-192 35,-192 4,-197",
    ];

    /// <summary>
    /// A step outside 1 to 5 fails on the index into Heaps. The cap is three rows of 3, 4 and 5
    /// raspberries, each row 18 lower; the i * i term bends a row down at its ends, by 10.4 for the
    /// outermost of five.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Coral, Raspberry, "#E0A277")
    {
        Wings = new(Serrated.At(0, 0, 1, 60), Serrated.At(0, 4, .7, 108), "#C2EC9A", "#3F8A48"),
        Locks = Locks(Puff("50,-100,14 56,-84,12 44,-82,11"), Hair),
        Fringe = "56,-100! 38,-114 24,-122 6,-132! -12,-121 -28,-112 -60,-92!",
        Dress = Fan(5, i => Detail(Smooth("0,0! 10,20 0,42! -10,20").At(i * 4, -54, 1, -i * 27), i % 2 == 0 ? Green : "#4FA650"))
            + Piece(Smooth("-13,-76! 13,-76! 19,-50! 0,-45 -19,-50!"), Raspberry, Spots("-9,-56,2 9,-56,2 0,-52,2", Cream)),
        Hat = Repeat(3, row => Fan(3 + row, i =>
            Detail(Ellipse(0, 0, 13.5), Raspberry, Fill(Ellipse(-4, -5, 3.6, 2.6), "#FFD0CC"), 3, 3, 0)
                .At(4 + i * 21, row * 18 - 174 + i * i * 2.6))),
        Plume = BothSides(side => Piece(Serrated.At(4 + side * 14, -176, .46, side * 80), Green))
            + Each(Heaps[step - 1].Split(' ').Select(Values.Numbers), at => Piece(Ellipse(at[0], at[1], 14), "#6674E0",
                Fill(Star(at[0] + 2, at[1] - 4, 6, 3, round: 1), "#39348A"), 3, 3)),
        Charm = Detail(Polygon("-12,-20 -6,-20 -5,-6 -3,-6 -3,-20 3,-20 3,-6 5,-6 6,-20 12,-20 12,8,10 -12,8,10", 2).At(0, 0, turn: 28),
            Gold),
    };

    /// <summary>
    /// The stalk is at the origin and the tip at (0, -106), so scale and turn work from the stalk:
    /// .46 makes a cap leaf about 49 long.
    /// </summary>
    private static Shape Serrated =>
        Polygon("0,0 24,-24,12 31,-50 23,-50 27,-72 17,-70 16,-90 8,-86 0,-106 -8,-86 -16,-90 -17,-70 -27,-72 -23,-50 -31,-50 -24,-24,12",
        3);
}
