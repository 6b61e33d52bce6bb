/*
 * Draws a Fairy family whose plume is a bunch of stems with a dewdrop on each, as many as the
 * step. Fairy.Figures calls Wear with 1 to 5, and Wear takes that many places from Tips. Dress and
 * hat have the same points as in Dewdrop, the hat 9 units higher, so a new cut must be made in
 * both.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Bellflower hat and dress. Counts the drops on her stems: that is dew, not tears.</summary>
public sealed class DewdropFairy() : Fairy("dewdrop")
{
    private const string Bell = "#7C86F2", Vein = "#AEB6FF", Hair = "#FF8F7A";

    /// <summary>
    /// Taken from the front, so a step keeps the drops of the one before and adds the next.
    /// </summary>
    private static readonly (double X, double Y)[] Tips = [(48, -198), (-42, -200), (80, -182), (-74, -184), (26, -244)];

    /// <summary>
    /// The stems are drawn first, so none crosses a drop. Their second control point lies 30 above
    /// the tip, which bends them over: for 48,-198 it is 48,-228, and the stem comes down to its
    /// drop.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Pink, Stem)
    {
        Wings = new(Smooth("0,-4! 29,-57 73,-79! 93,-41 66,-8 2,6!"), Smooth("0,2! 47,1 74,31! 49,47 0,12!"), "#B4EEDC", "#3F9C92"),
        Locks = Locks(Smooth("38,-118! 52,-88 42,-66! 30,-72 16,-84!"), Hair),
        Dress = Part(Smooth("-12,-76 12,-76 22,-50 38,-20! 22,-28 12,-12! 0,-26 -12,-12! -22,-28 -38,-20! -22,-50"), Bell,
            Band(-76, 16, Stem) + Line("M0 -58V-30M-14 -54L-20 -34M14 -54L20 -34", Vein, 3)),
        Hat = Part(Smooth("""
                0,-181 30,-171 48,-147 58,-121! 40,-129 30,-137! 18,-130 6,-139! -8,-128 -20,-135! -32,-124 -52,-117! -44,-147 -26,-171
                """),
                Bell, Line("M4 -177V-145M-14 -171L-26 -145M22 -171L36 -147", Vein, 3.4))
            + Part(Smooth("-14,-175! -8,-183 2,-185 12,-183 20,-173! 10,-169 3,-163! -4,-171"), Stem, null, 3, 0),
        Plume = Each(Tips.Take(step).Reverse(), tip => Cord($"M3 -176C3 {tip.Y - 22} {tip.X} {tip.Y - 30} {tip.X} {tip.Y}", Stem, 4))
            + Each(Tips.Take(step), tip =>
                Part(Smooth("0,-3! 11,17 0,29 -11,17"), "#6FE8E0", Fill(Ellipse(-3.5, 17, 2.6, 4.4), White), 3, 2, 0).At(tip.X, tip.Y)),
        Charm = Detail(Star(0, 0, 17, 8.5, 5, -76, 3), Starlight),
    };
}
