/*
 * Draws a Fairy family with as many crystals on the cape as the step. Fairy.Figures calls Wear
 * with 1 to 5; Wear sets the crystals side by side, and Crystal varies their arms and turn by a
 * kind number.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>An icicle hat and a frosted cape. Counts the crystals on its hem; no two are alike, she checked.</summary>
public sealed class SnowflakeFairy() : Fairy("snowflake")
{
    private const string Hair = "#A9B8F5", Ice = "#A8E0FA", Deep = "#2F62A8";

    /// <summary>
    /// Fan counts around 0, so adding 2.5 before the cast gives whole kinds: 2 for one crystal, 2
    /// and 3 for two, 0 to 4 for five, without repeats. Outer crystals sit higher, as the hem does.
    /// The icicles shrink outwards, from 92 to 70 and 48, and the snow covers their roots.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Coral, Coral)
    {
        Wings = new(Polygon("0,0 30,-54 70,-84 68,-52 102,-50 76,-22 88,-6", 3), Polygon("0,4 50,0 84,20 46,26", 3), "#D6F0FF", "#4A86C8"),
        Locks = Locks(Polygon("30,-134 52,-120 56,-84 46,-94 40,-72 24,-90", 3), Hair),
        Fringe = "56,-100! 38,-108! 32,-126! 20,-116! 8,-128! -6,-117! -18,-127! -30,-106! -60,-98!",
        Dress = Part(Smooth("-14,-78! 14,-78! 40,-58 64,-30! 0,-15 -64,-30! -40,-58"), Deep, Band(-46, 40, Blue, 8), shade: 4)
            + Fan(step, i => Crystal((int)(i + 2.5)).At(i * 26, -32 - i * i * 1.5))
            + Detail(Smooth("-16,-72! -34,-78 -52,-72! -48,-62! -32,-66"), Coral) + Detail(RoundBox(-20, -78, 40, 14, 7), Coral),
        Hat = Fan(5, i => Piece(Polygon([(-13, 0), (-10, -40 + Math.Abs(i) * 8), (0, -92 + Math.Abs(i) * 22), (10, -40
            + Math.Abs(i) * 8), (13, 0)], 2)
                .At(4 + i * 15, -138, 1, i * 11), Ice, Fill(RoundBox(0, -100, 20, 100).At(4 + i * 15, -138, 1, i * 11), Blue, .25),
                    outline: Deep, shade: 0))
            + Piece(Puff("-36,-130,11 -21,-137,12 -4,-140,12 13,-140,12 29,-137,12 44,-130,11"), White, outline: Deep,
                fill: Vertical(White, Steel)),
        Brow = -146,
        Charm = Detail(Polygon("0,-22 12,-2 0,14 -12,-2", 2).At(0, 0, turn: 28), Ice, outline: Deep),
    };

    /// <summary>
    /// The wide dark pen draws all six arms before the narrow white one, so no outline cuts through
    /// a white arm.
    /// </summary>
    private static Drawing Crystal(int kind) => Each([(Deep, 6.4), (White, 2.6)], pen => Repeat(6, arm =>
        Line($"M0 0V-12M-3 {-10 - kind % 2}L0 {-7 + kind % 3}L3 {-10 - kind % 2}", pen.Item1, pen.Item2 * .8)
            .Turned(arm * 60 + kind * 17)));
}
