/*
 * Describes a four-legged monster in periwinkle and steel through its colours, joint list and a
 * drawing made from one body colour. Far legs and the far ear use a deeper shade of that colour to
 * set them behind the near ones. Candle draws both horns, which are keyed to the head joint so
 * that they go where the head goes.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A goat with twisted candles for horns and its last meal in its beard.</summary>
public sealed class Tallowgoat() : Monster("Trotter", "periwinkle:#8A8FF0 steel:#BCD0EC")
{
    /// <summary>
    /// Shared by all four legs and independent of the skin.
    /// </summary>
    private const string Hoof = "#4C3A78";

    protected override string Joints => """
        tail:68,-84 leg-far-front:-4,-44 leg-far-back:60,-44 leg-near-front:-22,-44 leg-near-back:42,-44 body:16,-52 head:-24,-84
        face:-42,-106 ear-far:-62,-120 ear-near:-12,-120 top:-36,-132
        """;

    /// <summary>
    /// The candle bases reach below the crown of the head and the beard starts above the jaw, so
    /// both overlap the head outline and leave no gap when it is nudged slightly. Far legs are also
    /// a little thinner than near ones, 8 against 9.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(74, 12),
        ["tail"] = Piece(Drop(36, 22).At(66, -80, 1, 40), Cream),
        ["leg-far-back"] = Leg(62, Deeper(colour, .35), 8, 54, Hoof),
        ["leg-far-front"] = Leg(-2, Deeper(colour, .35), 8, 54, Hoof),
        ["leg-near-back"] = Leg(42, colour, 9, 54, Hoof),
        ["leg-near-front"] = Leg(-22, colour, 9, 54, Hoof),
        ["body"] = Part(Smooth("-30,-96 20,-98 64,-94 78,-62 66,-32! 52,-40! 38,-28! 24,-38! 8,-28! -6,-38! -24,-30! -40,-60"), colour,
            Spots("44,-80,14 60,-62,8", Cream, .8)),
        ["ear-far"] = Piece(Drop(42, 20).At(-58, -120, 1, -96), Deeper(colour, .25)),
        ["horns:head"] = Candle(-52, -128, -12) + Candle(-24, -128, 18),
        ["ear-near"] = Piece(Drop(48, 24).At(-14, -120, 1, 100), colour, Fill(Drop(36, 11).At(-10, -119, 1, 100), "#F9A4C0")),
        ["head"] = Piece(Smooth("-74,-70! -74,-46! -67,-51! -64,-30! -52,-44! -46,-40! -38,-68!"), Cream, Band(-50, 30, Gold))
            + Droplet(-65, -18, 4.5, Gold)
            + Part(Smooth("-38,-140 -8,-122 -10,-86 -40,-62 -76,-66 -84,-88 -68,-120"), colour, Fill(Ellipse(-60, -74, 32, 20), Cream))
            + Line("M-74 -86l4 3M-58 -86l-4 3", EyeInk, 3.4),
        ["eyes"] = Glare(-58, -26, -110, 13.5, colour),
        ["mouth"] = FangMouth(-58, -76, 15, 10).Usually("bored"),
    };

    /// <summary>
    /// The candle is built upright at the origin and then placed as one group, so wick, wax and
    /// drips lean together about the base. The wick starts at -52, exactly where the wax ends. The
    /// two horns use turns of -12 and 18 and so spread 30 degrees apart.
    /// </summary>
    private static Drawing Candle(double x, double y, double turn) =>
        (Line("M0 -52Q-1 -62 5 -66", EyeInk, 3.4) + Piece(Polygon("-10,4 -7,-52 7,-52 10,4", 4), Gold, Ticking(Cream, 14, 6, 58), shade: 2)
            + Detail(Puff("-4,-50,5 4,-50,5 6,-43,3.5"), Cream, edge: 2.2)).At(x, y, 1, turn);
}
