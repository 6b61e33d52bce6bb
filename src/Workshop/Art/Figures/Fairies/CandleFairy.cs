/*
 * Supplies the outfit of one fairy for a given step, which is the number of candles in her crown.
 * Wear sets them out with Candle and lays the crown over their feet. Wax makes the dripping edge
 * for both crown and dress.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A crown of wax and a dress that drips. Counts candles, for every day is her birthday.</summary>
public sealed class CandleFairy() : Fairy("candle")
{
    private const string Hair = "#9A4CC0";

    /// <summary>
    /// Candles get shorter by 8 for each place from the middle: five stand 26, 34, 42, 34 and 26
    /// high. Their feet at y -154 are hidden by the crown, which begins at -164 and so must come
    /// after them. In Wax, a drip fills .64 of its share with .18 free on either side, which
    /// centres the row; i * 5 % 11 varies the lengths without chance, reaching 7, 12, 17, 11 and 16
    /// below zero.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Violet, Violet, "#F2B98C")
    {
        Wings = new(Smooth("0,0! 26,-36 52,-52 66,-88! 84,-54 82,-40! 96,-52! 88,-14 50,6"),
            Smooth("0,4! 36,4 60,10 80,6! 64,34 30,32"), "#FFD27A", "#D9622B"),
        Locks = Locks(Smooth("20,-144! 46,-126 54,-88 50,-76! 20,-76!"), Hair),
        Fringe = "56,-90! 40,-98! 37,-121! 4,-122 -28,-121! -32,-98! -60,-90!",
        Dress = Detail(Ellipse(0, -19, 38, 8), Gold) + Part(Smooth("-15,-76! 15,-76! 23,-50 27,-21! 0,-17 -27,-21! -23,-50"), Orange,
            Wax(5, 10).At(0, -58) + Line("M-30 -27Q0 -20 30 -27", Ivory, 3.4, dash: (.1, 7)), shade: 4),
        Hat = Fan(step, i => Candle(4 + i * 21, -154, 42 - Math.Abs(i) * 8))
            + Part(Polygon("-44,-164,12 52,-164,12 52,-130 -44,-130"), Orange,
                Wax(7, 15).At(4, -152), shade: 4),
        Brow = -128,
        Charm = Motifs.Flame().At(0, -4, .4),
    };

    /// <summary>Covers all above y = 0, and runs down from there.</summary>
    private static Drawing Wax(int drips, double apart) => Detail(
        Enumerable.Range(0, drips).Select(i => RoundBox((i - drips / 2.0 + .18) * apart, -10, apart * .64, 17 + i * 5 % 11, 8))
            .Aggregate(RoundBox(-70, -40, 140, 41), (wax, drip) => wax | drip),
        Ivory, null, 1.3, 0, 0, DeepGold);

    /// <summary>
    /// Here y is the foot and y - height the top, on which flame and glow are set, so they follow
    /// the height. Stripes climb from the foot in steps of 12, and there are four whatever the
    /// height.
    /// </summary>
    private static Drawing Candle(double x, double y, double height) => Glow(x, y - height - 14, 26)
        + Detail(RoundBox(x - 6, y - height, 12, height, 3), Ivory,
            Repeat(4, i => Line($"M{x - 8} {y - i * 12}l16 -8", Violet, 4, .8)), 2.6)
        + Detail(Smooth("0,-27! 7,-11 0,-3 -7,-11").At(x, y - height), "#FFB83C",
            Fill(Ellipse(x, y - height - 9, 3, 5), Ivory), 2.2, 0, 0, "#C8502A");
}
