using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>An icicle hat and a frosted cape. Counts the crystals on its hem; no two are alike, she checked.</summary>
public sealed class SnowflakeFairy() : Fairy("snowflake")
{
    private const string Hair = "#F4FAFF", Ice = "#A8E0FA", Deep = "#2F62A8";

    protected override Outfit Wear(int step) => new(Hair, Coral, Coral)
    {
        Wings = new(Polygon("0,0 30,-54 70,-84 68,-52 102,-50 76,-22 88,-6", 3), Polygon("0,4 50,0 84,20 46,26", 3), "#D6F0FF", "#4A86C8"),
        Locks = Locks(Polygon("30,-134 52,-120 56,-84 46,-94 40,-72 24,-90", 3), "#CFE3F5"),
        Fringe = "56,-100! 38,-108! 32,-126! 20,-116! 8,-128! -6,-117! -18,-127! -30,-106! -60,-98!",
        Dress = Part(Smooth("-14,-78! 14,-78! 36,-56 54,-32! 0,-18 -54,-32! -36,-56"), Blue, Band(-38, 30, Ice, 12, opacity: .45), shade: 4)
            + Fan(step, i => Crystal((int)(i + 2.5)).At(i * 24, -30 - i * i * 2))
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

    private static Drawing Crystal(int kind) => Detail(Star(0, 0, 13, 5 + kind % 3 * 1.6, 6, -90 + kind * 30, 1.5), White,
        Fill(Ngon(0, 0, 3.2, 3 + kind, round: .5), Blue), 2, 0, 0, Deep, Vertical(White, Steel));
}
