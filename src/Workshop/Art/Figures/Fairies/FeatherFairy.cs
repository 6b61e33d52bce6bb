/*
 * Draws a Fairy family whose plume is a fan of long feathers, as many as the step, rooted behind a
 * nest. Fairy.Figures calls Wear with 1 to 5; Wear spreads the feathers and Quill draws one at its
 * angle.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Wears a nest, and a collar of down. Counts the long feathers with which she tickles, by appointment.</summary>
public sealed class FeatherFairy() : Fairy("feather")
{
    private const string Straw = "#C98A4A", Hair = "#F59A3C";

    /// <summary>
    /// Legs replaces the pointed shoes of Fairy, so the bird feet stay at the same height at every
    /// step, the first included. In the hat the egg comes before the nest, whose rim hides its
    /// lower end. Feathers stand 27 degrees apart, five of them from -54 to 54; a single one would
    /// stand upright, so it gets 16.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Orange, Orange)
    {
        Wings = new(Smooth("0,0! 34,-46 104,-62! 98,-42 80,-34! 92,-26! 80,-12 62,-12! 68,0! 40,8"),
            Smooth("0,4! 40,6 72,22! 54,30 42,27! 46,40! 20,30"), "#FFF0D6", "#96583C"),
        Locks = Locks(Smooth("36,-124! 50,-104 62,-92! 48,-88! 52,-76! 26,-84!"), Hair),
        Dress = Part(Smooth("-12,-76! 12,-76! 30,-46 26,-22 0,-14 -26,-22 -30,-46"), Teal,
                Line("M-24 -42q6 9 12 0q6 9 12 0q6 9 12 0q6 9 12 0M-18 -29q6 9 12 0q6 9 12 0q6 9 12 0", "#8FE6D2", 2.6))
            + Detail(Puff("-22,-70,9 -11,-65,10 0,-63,10 11,-65,10 22,-70,9"), Ivory),
        Legs = BothSides(side => Cord($"M{side * 9} -24V-4m-6 5l6 -5l6 5", Orange, 4, 2.6)),
        Hat = Piece(Ellipse(-24, -160, 11, 14), "#BFEFF0", Spots("-27,-166,2 -20,-162,1.6", Teal))
            + Cord("M-48 -146L-68 -158M-48 -138L-70 -136M56 -146L76 -156M56 -138L74 -132", Straw, 3, 2.4)
            + Part(Smooth("-54,-156! 4,-154 62,-156! 54,-134 4,-127 -46,-134"), Straw,
                Line("M-52 -150Q-20 -136 14 -148M-8 -134Q28 -132 58 -150M22 -150l26 -2M-42 -136l22 2", "#FFD98A", 3)
                + Line("M-34 -152l30 4M6 -141l30 -2", Brown, 2.6), shade: 4),
        Plume = Fan(step, i => Quill(i * 27 + (step == 1 ? 16 : 0))),
        Brow = -146,
        Charm = Detail(Smooth("0,-17 12,2 0,14 -12,2"), "#BFEFF0", Spots("-4,-4,2.2 5,3,2 -2,8,1.6", Teal)),
    };

    /// <summary>
    /// Outline and markings are placed by the same call, with the root at 4,-146 behind the nest;
    /// change both or the orange tip slips off the feather.
    /// </summary>
    private static Drawing Quill(double turn) => Piece(
        Smooth("0,0! 12,-40 15,-58! 8,-60! 15,-68 12,-88 2,-104! -12,-84 -13,-46").At(4, -146, 1, turn), "#2FBFB0",
        (Fill(Ellipse(0, -104, 30, 26), Orange) + Line("M0 0V-88", Cream, 2.6)).At(4, -146, 1, turn), 3, 3);
}
