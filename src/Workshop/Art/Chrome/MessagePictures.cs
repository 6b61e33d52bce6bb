/*
 * Draws the seal, toast, power plates and two wide scenes that messages show. Paint lists them
 * all; Nap and Sunset return bare scenes that Paint clips to their rounded frames, while Power
 * builds its whole picture, box included.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>What only messages, toasts and the welcome after a rest show.</summary>
public sealed class MessagePictures : IPainter
{
    /// <summary>
    /// The two scenes are clipped differently. Nap gets four round corners, but Sunset is clipped
    /// by a box 400 high, whose lower corners lie below the picture's 304, so only its top is
    /// rounded.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Round("message_seal", 132, Seal()),
        Sliced("toast_slice", 96, 98, new Edges(42, 42, 42, 48), Fill(RoundBox(0, 6, 96, 92, 40), Night, .45)
            + Fill(Inset(96, 92, 40, .5), Vertical("#3B1F52", Plum0)) + Hair(96, 92, 40, Gold, 3, .9)),
        Power("up", "#63D471", "#8BF0A0"),
        Power("down", "#F0503F", "#FF7A6A"),
        Plain("idle_nap", 824, 304, Nap().Clipped(Inset(824, 304, 28, 1)) + Hair(824, 304, 28, Gold, 4), "Messages"),
        Plain("item_sunset", 896, 304, Sunset().Clipped(RoundBox(0, 0, 896, 400, 30)), "Messages"),
    ];

    private static Drawing Seal()
    {
        // Alternating radii of 62 and 50 over 28 points give 14 teeth, the first pointing up. The
        // shadow lies 4 lower and so reaches 66, exactly half of the 132 box.
        var rim = Polygon(Points(28, i => Polar(i % 2 == 0 ? 62 : 50, i * 360.0 / 28 - 90)), 7);
        return Fill(rim.At(0, 4), Night, .4) + Fill(rim, Diagonal(PaleGold, Gold, "#E0902E")) + Fill(Ellipse(0, 0, 44), Plum1)
            + Motifs.Lantern().Scaled(.72);
    }

    private static Picture Power(string name, string colour, string light)
    {
        // The ends start at 312, hidden 40 units beneath the plate, whose edge is at 352, so no
        // gap shows between them.
        var ends = BothSides(side =>
            Fill(Polygon([(side * 312, -34), (side * 404, -34), (side * 378, 8), (side * 404, 50), (side * 312, 50)], 4),
                Mix(colour, Plum0, .55)));
        var plate = Fill(RoundBox(0, 7, 704, 120, 30), Night, .45) + Fill(Inset(704, 120, 30, .5), Vertical(Plum2, Plum0))
            + Hair(704, 120, 30, colour, 4)
            + Fill(Ellipse(18, 60, 62), colour) + Fill(Ellipse(18, 60, 56), Vertical(Plum3, Plum1));
        var glow = Fill(RoundBox(-400, -56, 800, 120, 60), light, .5).Blurred(18);
        // The plate is drawn from its upper left corner and moved by half its size to centre it on
        // the glow and ends. The box reaches 70 beyond the glow's sides, which leaves room for the
        // blur.
        return new("Messages", $"power_plate_{name}", glow + ends + plate.At(-352, -60)) { Box = new Area(-470, -110, 940, 220) };
    }

    /// <summary>A meadow at sunset with a lamp and the gold; the sleepers are figures in front of it.</summary>
    private static Drawing Nap()
    {
        (double X, double Y)[] stars = [(70, 40), (260, 54), (610, 36), (660, 92), (420, 26), (170, 78)];
        (double X, double Y)[] coins = [(608, 208), (584, 232), (632, 234), (520, 266), (694, 268), (560, 258), (656, 258), (608, 262)];
        // Layers run from back to front. The sky and meadow overrun the frame and rely on the
        // clipping in Paint. The post, foot, glow and lantern share the centre x 740 and must move
        // together. Star sizes follow from x: 70 % 4 is 2, giving 8, while 260 gives 6.
        return Fill(RoundBox(0, 0, 824, 304), Vertical("#6A4A9E", "#E08699", "#FFC98E"))
            + Fill(Ellipse(150, 213, 130), "#FFE7A6", .2) + Fill(Ellipse(150, 213, 78), Vertical("#FFFBE2", "#FFDD8C"))
            + Each(stars, star => Sparkle(star.X, star.Y, 6 + star.X % 4, "#FFEFC4"))
            + Fill(Smooth("-20,324! -20,237 247,213 577,234 844,213 844,324!"), Vertical("#C7BE66", "#8FA055"))
            + Fill(RoundBox(734, 110, 12, 160, 4) | RoundBox(724, 252, 32, 20, 6), "#7A5470")
            + Glow(740, 84, 80, PaleGold, .6) + Motifs.Lantern().At(740, 84, .8)
            + Each(coins, coin => Motifs.Coin().At(coin.X, coin.Y, .58));
    }

    /// <summary>The last light behind an item that is looked at.</summary>
    private static Drawing Sunset()
    {
        (double X, double Y)[] stars = [(70, 60), (168, 112), (246, 46), (650, 52), (742, 108), (826, 56)];
        return Fill(RoundBox(0, 0, 896, 304), Vertical("#5A4396", "#B0679C", "#FFB688"))
            + Fill(Ellipse(448, 144, 250), "#FFE7A6", .14) + Fill(Ellipse(448, 144, 184), "#FFE7A6", .24)
            + Each(stars, star => Sparkle(star.X, star.Y, 7 + star.X % 4, "#FFEFC4"))
            + Fill(Smooth("-20,324! -20,222! 170,204 448,236 726,204 916,222! 916,324!"), "#E8968F", .8)
            + Fill(Smooth("-20,324! -20,250! 247,240 577,260 916,244! 916,324!"), Vertical("#C7BE66", "#8FA055"));
    }
}
