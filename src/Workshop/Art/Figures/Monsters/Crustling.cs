/*
 * Draws a crab whose skin colour reaches legs, claws, body and eyes, while jam and pastry keep
 * theirs.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A crab under a lattice pie crust, with jam on its claws.</summary>
public sealed class Crustling() : Monster("Trotter", "orange:#F5903C brown:#B0683E")
{
    private const string Jam = "#9030B0", Pastry = "#FBD89A";

    /// <summary>
    /// The ear joints carry the arms with their claws: each arm starts within a few units of its
    /// joint.
    /// </summary>
    protected override string Joints => """
        leg-far-front:-16,-30 leg-far-back:30,-30 leg-near-front:-36,-30 leg-near-back:50,-30 body:6,-40 back:6,-84 back-top:20,-130
        head:0,-56 face:-8,-64 ear-far:-44,-50 ear-near:58,-50
        """;

    /// <summary>
    /// Replaces the .98 that monsters have otherwise.
    /// </summary>
    protected override double Scale => 1.06;
    protected override string Gains => "head:.35";

    /// <summary>
    /// Steam comes before the crust, so its lower ends may hide behind it. A wisp's path is
    /// relative after its start, so moving the start moves all of it: from -142 it rises 34 to
    /// -176. Each lattice direction lays pastry 9.5 wide over gold 13 wide, leaving 1.75 of gold
    /// along both edges. The puffs come last and cover the crust's lower rim.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(84, 12),
        ["leg-far-back"] = CrabLeg(26, 1, Deeper(colour, .35)),
        ["leg-far-front"] = CrabLeg(-12, -1, Deeper(colour, .35)),
        ["leg-near-back"] = CrabLeg(48, 1, colour),
        ["leg-near-front"] = CrabLeg(-36, -1, colour),
        ["ear-far"] = Limb("M-44 -48Q-78 -44 -86 -70", colour, 13) + Claw(-88, -70, 1.1, -16, colour),
        ["ear-near"] = Limb("M56 -48Q86 -42 92 -60", colour, 12) + Claw(92, -58, .8, 20, colour),
        ["body"] = Part(Polygon("-60,-92 72,-92 56,-22,22 -44,-22,22"), colour),
        ["eyes"] = Glare(-24, 14, -66, 15, colour),
        ["mouth"] = FangMouth(-6, -44, 15, 11),
        ["back-top"] = Each([(-8, -142), (24, -146)], wisp => Cord($"M{wisp.Item1} {wisp.Item2}q-9 -9 0 -17t0 -17", "#FFF8EC", 5, 1.8)),
        ["back"] = Part(Smooth("-60,-94! -36,-128 6,-140 48,-128 72,-94!"), Jam,
                Each([38, -38], turn => Ticking(DeepGold, 26, 13, turn) + Ticking(Pastry, 26, 9.5, turn)), outline: OutlineOf(Pastry))
            + Piece(Puff("-58,-93,11 -40,-91,11 -21,-90,11 -3,-90,11 15,-90,11 33,-90,11 52,-91,11 70,-93,11"), Pastry),
    };

    /// <summary>
    /// The claw stands on 0,0 in its own coordinates. Outline and jam go through the same move,
    /// size and turn; give both the same values or the jam slips off the claw.
    /// </summary>
    private static Drawing Claw(double x, double y, double size, double turn, string colour) =>
        Piece(Smooth("0,4 -22,-12 -22,-38 -8,-54! -2,-26! 14,-48! 22,-26 18,-6").At(x, y, size, turn), colour,
            Fill(Puff("-14,-46,14 -18,-30,5 16,-42,11 15,-28,4").At(x, y, size, turn), Jam));
}
