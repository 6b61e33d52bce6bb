/*
 * Draws a Fairy family whose plume is a bundle of comet tails, one for each step. Fairy.Figures
 * calls Wear with 1 to 5, and Wear has Tail draw them, fanned out and coloured from Tails.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A star for a hat and a night-blue coat. Counts her tails of light, and grants wishes to fast talkers.</summary>
public sealed class CometFairy() : Fairy("comet")
{
    private const string Coat = "#3A55B8", Hair = "#5A3A8E";

    /// <summary>
    /// Indexed by the tail's number, so it needs at least as many colours as the highest step, 5.
    /// </summary>
    private static readonly string[] Tails = [PaleGold, "#8FD8F8", "#FFA8CE", Ivory, "#9FF0D0"];

    /// <summary>
    /// The big star is in Locks, not Hat, so it lies behind the face. Tails spread 17 degrees apart
    /// around 26: one stands at 26, five from -8 to 60, every second one at .88 of the length. The
    /// charm draws half its ring again over the ball, so that the ring seems to pass around it.
    /// </summary>
    protected override Outfit Wear(int step) => new(Hair, Blue, Gold, "#C98A62")
    {
        Wings = new(Smooth("0,0! 44,-30 108,-36! 70,-2"), Smooth("0,4! 44,6 84,36! 36,30"), "#B8CCFF", "#4A5AB8"),
        Locks = Part(Star(4, -122, 90, 50, 5, -90, 9), "#FFD34E", Line(Star(4, -122, 74, 42, 5, -90, 6), Ivory, 3, .8, (.1, 8))),
        Fringe = "56,-108! 40,-116 34,-130! 14,-121 -8,-120! -2,-129! -20,-116 -34,-104! -60,-104!",
        Dress = Part(Smooth("-14,-76! 14,-76! 24,-48 36,-16! 12,-22 0,-36! -12,-22 -36,-16! -24,-48"), Coat,
            Line("M0 -76V-36Q-10 -20 -36 -16M0 -36Q10 -20 36 -16", Gold, 6)
                + Spots("-10,-52,2.4 10,-52,2.4 -13,-42,2.4 13,-42,2.4", PaleGold), shade: 4),
        Hat = Sparkle(30, -160, 7),
        Plume = Repeat(step, i => Tail(Tails[i], 1 - i % 2 * .12, 26 + (i - (step - 1) / 2.0) * 17)),
        Brow = -188,
        Charm = Cord(Ellipse(0, 0, 19, 5).At(0, 0, turn: -20), Gold, 2.6, 2) + Detail(Ellipse(0, 0, 11), "#8FD8F8")
            + Cord(Arc(0, 0, 19, 5, 0, 180).At(0, 0, turn: -20), Gold, 2.6, 2),
    };

    /// <summary>
    /// Streak and end star share one placement, so the star stays at the tip at any length or turn.
    /// </summary>
    private static Drawing Tail(string colour, double length, double turn) =>
        Detail(Smooth("0,-3! -54,-18 -112,-14! -110,0! -54,-2 0,5!").At(-4, -142, length, turn), colour, outline: Deeper(colour, .8))
        + Detail(Star(-114, -7, 15, 8, round: 2).At(-4, -142, length, turn), Paler(colour, .4), outline: Deeper(colour, .8));
}
