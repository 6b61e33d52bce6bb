/*
 * Draws a Fairy family whose wand carries a moon that is lit by one more fifth at each step.
 * Fairy.Figures calls Wear with 1 to 5, and Phase turns the step into the outline of the lit part.
 * The crescent on the hat stays the same.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A silver hood and a gown of night sky. Counts the lit fifths of her moon: full by the end of the month.</summary>
public sealed class MoonbeamFairy() : Fairy("moonbeam")
{
    private const string Gown = "#5A3AA8", Hair = "#9A6AE0", Silver = "#DDE6FA", Moonlight = "#FFF0A8";

    /// <summary>
    /// The dark disc of the charm and the lit shape share the centre 6,-6 and the radius 24, so the
    /// light ends at the rim.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Violet, Silver)
    {
        Wings = new(Smooth("0,0! 34,-50 92,-66! 84,-26 50,4"), Smooth("0,4! 46,2 60,26 62,46 76,68! 48,52 26,32"), "#DCC4FA", "#7A4FB8"),
        Locks = Part(Smooth("4,-160 46,-146 58,-106 40,-72 4,-66 -32,-72 -50,-106 -38,-146"), Silver, Fill(Ellipse(4, -108, 48, 42), Gown)),
        Fringe = "56,-88! 38,-104 24,-121 4,-132! -14,-121 -28,-104 -60,-84!",
        Legs = Piece(Smooth("-22,-36! 22,-36! 12,-8 -12,6 -38,0! -20,-8"), Gown, Sparkle(-6, -8, 5)),
        Dress = Part(Smooth("-13,-76! 13,-76! 24,-50 32,-24! 0,-18 -32,-24! -24,-50"), Gown,
            Band(-27, 12, Silver, 6) + Sparkle(-11, -42, 7, Starlight) + Sparkle(12, -36, 5)
                + Spots("8,-50,1.6 -20,-31,1.6 0,-30,1.4", Ivory), shade: 4),
        Hat = Cord("M19 -236Q28 -228 28 -208", Gold, 1.6, 1.2) + Detail(Star(28, -200, 13, 6.5, round: 2), Starlight)
            + Part(Ellipse(6, -190, 48) - Ellipse(27, -201, 39), Silver, Spots("-28,-188,5 -14,-162,4 -24,-208,3", Periwinkle, .4),
                shade: 4),
        Brow = -134,
        Charm = Detail(Ellipse(6, -6, 24), "#4A3A8E", Fill(Phase(step).At(6, -6), Moonlight)
            + Spots("16,-14,4 20,2,2.6 0,4,3.4 -4,-16,2.4", DeepGold, .25), 3, 0, 0),
    };

    private static Shape Phase(int fifths)
    {
        // The right half of the disc is lit, less or plus half an ellipse of this width. Step 1
        // gives 14.4, cut away, and leaves 9.6 of 48, a fifth; step 3 gives -4.8, added on the
        // left; step 5 gives -24, the full disc.
        double bulge = 24 * (1 - fifths * .4);
        return $"M0 -24A24 24 0 0 1 0 24A{Math.Abs(bulge):F1} 24 0 0 {(bulge > 0 ? 0 : 1)} 0 -24Z";
    }
}
