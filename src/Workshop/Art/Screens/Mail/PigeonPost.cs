/*
 * Paints the postbox, the striped rows and an envelope that is split into back, letter and front.
 * These three are drawn in one set of screen coordinates and each is shifted by the corner of its
 * own picture, so they fit together again at 64,700, at 124,464 and at 64,1074, with the letter
 * between the other two. Stripes serves the rows as well as the front.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The postbox, its striped envelopes and an opened letter. The large pieces are drawn where they stand on the screen.</summary>
public sealed class PigeonPost : IPainter
{
    private const string BoxAtlas = "Postbox";
    private const string LetterAtlas = "Letter";
    private const string Inside = "#4A1430";
    private const string Manila = "#F5DDB8";

    /// <summary>
    /// The letter is drawn down to 1370, but its picture ends at 464 + 860 = 1324. The front hides
    /// this cut, because its upper edge dips no lower than 1290; keep that so when either piece
    /// moves.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Plain("postbox", 1008, 1656, Postbox().At(-36, -292), BoxAtlas),
        Plain("postmark", 228, 128, Postmark().At(160, 62, turn: -8), "Envelopes") with { Density = 1.4 },
        Plain("panel_slice_status_mail_popup", 832, 172, Envelope(Coral, Blue).At(4, 4)) with { Sheet = "MailRows" },
        Plain("panel_slice_status_fairy_popup", 832, 172, Envelope(Teal, "#8FE0C8").At(4, 4)) with { Sheet = "MailRows" },

        Plain("envelope_back", 952, 480,
            PaperSheet(Polygon("70,1080 540,700,40 1010,1080 1010,1200 70,1200"), top: "#F0D8B4", foot: "#E8C49A").At(-64, -700),
            LetterAtlas),
        Plain("letter_sheet", 832, 860, Letter().At(-124, -464), LetterAtlas),
        Plain("envelope_front", 952, 500, EnvelopeFront().At(-64, -1074), LetterAtlas),
    ];

    private static Drawing Postbox()
    {
        var foot = Masonry(RoundBox(130, 1690, 820, 260, 24), "#8E2444") + Piece(RoundBox(90, 1850, 900, 90, 20), Gold);
        var body = Masonry(RoundBox(76, 480, 928, 1270, 36), Coral, Fill(RoundBox(90, 480, 14, 1270, 7), "#FFB09A", .4),
            Vertical("#F5654E", "#C93A44"));
        var cap = Masonry("M70 500C70 360 300 300 540 300S1010 360 1010 500Z", Coral,
            Line("M130 470C170 380 360 336 540 336S910 380 950 470", PaleGold, 8, .9, (1, 26)))
            + Masonry(RoundBox(44, 478, 992, 50, 25), Gold);
        var letters = Shots.Envelope().At(690, 590, 2.1, 10) + Shots.Envelope().At(600, 604, 1.9, -7);
        // The letters are clipped at 610, the lower edge of the dark slit, so they seem to stick
        // in it, while their upper parts may rise over the golden frame as far as 500.
        var slot = Piece(RoundBox(250, 566, 580, 62, 20), Gold) + Fill(RoundBox(272, 584, 536, 26, 13), Inside)
            + letters.Clipped(RoundBox(272, 500, 536, 110));
        return foot + body + cap + slot + Fill(RoundBox(104, 656, 872, 908, 30), Inside) + Line(RoundBox(102, 654, 876, 912, 32), Gold, 5);
    }

    /// <summary>Slanted bars over a box from the origin, of which the paper laid on them leaves a rim.</summary>
    private static Drawing Stripes(double width, double height, string first, string second) =>
        Repeat((int)(width + height) / 64 + 1, i => Fill($"M{i * 64} 0h32l{-height} {height}h-32Z", i % 2 == 0 ? first : second));

    /// <summary>
    /// For 824 by 156, Stripes draws 980 / 64 + 1 = 16 bars. They lean left by the full height, so
    /// the last one starts at 960, comes down at 804 and still covers the lower right corner. The
    /// face is 11 smaller on each side, which leaves the striped rim.
    /// </summary>
    private static Drawing Envelope(string first, string second)
    {
        // The dotted line goes under the paper, so just its outer half shows, like the teeth of a
        // stamp. The stamp is built around the origin so that it turns about its middle.
        var stamp = Line(RoundBox(-40, -46, 80, 92, 2), "#C9A890", 8, dash: (1, 11)) + Fill(RoundBox(-40, -46, 80, 92, 2), PaperTop)
            + Fill(RoundBox(-33, -39, 66, 78, 4), Vertical("#8F5DA6", "#FFB688")) + Motifs.Lantern().Scaled(.62);
        var face = Fill(RoundBox(11, 11, 802, 134, 11), Vertical(PaperTop, Cream)) + Fill(Ellipse(90, 78, 56), Manila);
        return PaperSheet(RoundBox(0, 0, 824, 156, 20), Stripes(824, 156, first, second) + face) + stamp.At(740, 78, turn: 5);
    }

    private static Drawing Postmark() => Line(Ellipse(0, 0, 52), White, 6) + Line("M-22 2L-6 18L24 -16", White, 11)
        + Each([16, 34], y => Line($"M-150 {y}q14 -10 28 0t28 0t28 0", White, 5));

    private static Drawing Letter() => PaperSheet(RoundBox(130, 470, 820, 900, 16), Stitches(RoundBox(154, 494, 772, 860, 10)), foot: Cream)
        + BothSides(side => Scenery.Sprig("#E8B878").At(540 + side * 28, 650, .62, side * 80))
        + Fill(Star(540, 646, 14, 7, round: 2), Gold);

    /// <summary>
    /// The inner paper starts at 1060, above the envelope itself, so the upper edge shows no
    /// stripes, while the sides and the foot keep a rim of 16.
    /// </summary>
    private static Drawing EnvelopeFront() => PaperSheet(Polygon("70,1080 540,1290,50 1010,1080 1010,1560,28 70,1560,28"),
        Stripes(940, 520, Coral, Blue).At(70, 1060)
        + Fill(Polygon("86,1060,2 994,1060,2 994,1544,16 86,1544,16"), Vertical("#FFEBCB", Manila))
        + Line("M90 1540L400 1230M990 1540L680 1230", "#C9A890", 3.5));
}
