/*
 * Draws a Fairy family whose plume is a clover with as many leaves as the step, 1 to 5.
 * Fairy.Figures calls Wear for each step and sorts the drawings into slots. Fork, Spread and Leaf
 * take the same leaf count, so stem, angles and widths change together.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Bowler hat and a waistcoat of grass. Counts leaves: four are lucky, five is showing off.</summary>
public sealed class CloverFairy() : Fairy("clover")
{
    private const string Felt = "#3C9E55", Hair = "#E8703A";

    protected override Outfit Wear(int step) => new(Hair, Coral, Brown)
    {
        Wings = new(CloverLeaf(88).Scaled(.62, 1).At(0, 0, turn: 68),
            CloverLeaf(66).Scaled(.56, 1).At(0, 4, turn: 118), "#F4F8B8", "#4A8A3C"),
        Locks = Locks(Polygon("30,-134 58,-122 48,-114 58,-102 46,-100 48,-86 30,-92", 3), Hair),
        Fringe = "56,-112! 38,-116! 32,-125! 20,-119! 10,-127! -4,-119! -14,-126! -28,-112! -60,-106!",
        Dress = Piece(Polygon("-22,-44 22,-44 28,-16 4,-16 0,-26,2 -4,-16 -28,-16", 4), Felt)
            + Piece(Smooth("-13,-76! 13,-76! 24,-52 29,-30! 18,-37! 11,-26! 0,-38! -11,-26! -18,-37! -29,-30! -24,-52"), "#8FDB62",
                Fill(Polygon("-12,-78 12,-78 0,-50", 0), Cream) + Spots("0,-46,2.8", Coral)),
        Hat = Part(Smooth("-34,-134! -30,-162 4,-176 38,-162 42,-134!"), Felt, Band(-150, 12, Cream))
            + Piece(((Shape)"M-50 -138Q-40 -130 4 -134T58 -138").Thick(11), Felt),
        Plume = Cord($"M4 -170Q-2 -190 4 {Fork(step)}", Stem, 5) + Fan(step, i => Leaf(step, i * Spread(step)).At(4, Fork(step))),
        Charm = Detail(Ellipse(0, -11, 7), Plum3) + Detail(Ellipse(0, 1, 14, 13), Coral,
            Line("M0 -12V14", EyeInk, 2) + Spots("-7,-2,2.8 7,-2,2.8 -6,7,2.2 6,7,2.2", EyeInk)),
    };

    /// <summary>
    /// Wear ends the stem here and joins the leaves at the same height. From three leaves on, some
    /// point downwards, so the stem is longer.
    /// </summary>
    private static double Fork(int leaves) => leaves < 3 ? -196 : -222;

    /// <summary>
    /// Degrees between neighbours: four stand at -135, -45, 45 and 135, five are 72 apart. Three
    /// take 110, which leaves 140 below for the stem.
    /// </summary>
    private static double Spread(int leaves) => leaves == 3 ? 110 : leaves == 5 ? 72 : 90;

    /// <summary>
    /// Crowded leaves get narrower: .95 up to three, .725 for four, .58 for five. The vein needs
    /// the same turn as the outline.
    /// </summary>
    private static Drawing Leaf(int leaves, double turn) => Piece(
        CloverLeaf(44).Scaled(leaves < 4 ? .95 : 2.9 / leaves, 1).At(0, -2).At(0, 0, 1, turn), "#8FE060",
        Line("M0 -6V-26", Cream, 2.5, .8).Turned(turn), 3, 3);
}
