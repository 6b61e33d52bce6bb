using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A crown of wax and a dress that drips. Counts candles, for every day is her birthday.</summary>
public sealed class CandleFairy() : Fairy("candle")
{
    private const string Hair = "#9A4CC0", Drips = "q4 16 8 2t8 0q4 20 8 0t8 0q4 12 8 0t8 0q4 22 8 0t8 0q4 14 8 0t8 0q4 18 8 0t8 0";

    protected override Outfit Wear(int step) => new(Hair, Violet, Violet, "#F2B98C")
    {
        Wings = new(Smooth("0,0! 26,-36 52,-52 66,-88! 84,-54 82,-40! 96,-52! 88,-14 50,6"),
            Smooth("0,4! 36,4 60,10 80,6! 64,34 30,32"), "#FFD27A", "#D9622B"),
        Locks = Locks(Smooth("20,-144! 46,-126 54,-88 50,-76! 20,-76!"), Hair),
        Fringe = "56,-90! 40,-98! 37,-121! 4,-122 -28,-121! -32,-98! -60,-90!",
        Dress = Detail(Ellipse(0, -19, 38, 8), Gold) + Part(Smooth("-15,-76! 15,-76! 23,-50 27,-21! 0,-17 -27,-21! -23,-50"), Orange,
            Detail($"M-44 -90V-50{Drips}V-90Z", Ivory, edge: 1.6) + Line("M-30 -27Q0 -20 30 -27", Ivory, 3.4, dash: (.1, 7)), shade: 4),
        Hat = Fan(step, i => Candle(4 + i * 21, -154, 42 - Math.Abs(i) * 8))
            + Part(Smooth("-48,-160! 4,-163 56,-160! 50,-132! 4,-136 -42,-132!"), Orange,
                Detail($"M-52 -170V-151h8{Drips}h8V-170Z", Ivory, edge: 1.6), shade: 4),
        Brow = -132,
        Charm = Motifs.Flame().At(0, -4, .4),
    };

    private static Drawing Candle(double x, double y, double height) => Glow(x, y - height - 14, 26)
        + Detail(RoundBox(x - 6, y - height, 12, height, 3), Ivory,
            Repeat(4, i => Line($"M{x - 8} {y - i * 12}l16 -8", Violet, 4, .8)), 2.6)
        + Detail(Smooth("0,-27! 7,-11 0,-3 -7,-11").At(x, y - height), "#FFB83C",
            Fill(Ellipse(x, y - height - 9, 3, 5), Ivory), 2.2, 0, 0, "#C8502A");
}
