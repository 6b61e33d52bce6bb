/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. The
 * pudding is its own outline instead of HoodShape, with cream and cherry in Tuft so that they lie
 * in front of it.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A hood like an upturned caramel pudding with a cherry, a white apron, the sleeves rolled up.</summary>
public sealed class PuddingCook() : Costume(106, "puddingcook")
{
    private const string Caramel = "#9C4A2E", Custard = "#FFD873";

    /// <summary>
    /// The cuff has the colour of skin, which makes the end of the sleeve look like a bare arm.
    /// Each whisk wire is a curve that leaves and returns to (0, -40); half sets its control points
    /// and not its width, so 25 puts them at 60 either way but the loop swells to only about 17.
    /// Scaling by 1.12 moves the ends to y -44.8, still just inside the handle, whose top is at
    /// -46.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Coral, Cuff: Skin, Trousers: Caramel, Boots: Cream)
    {
        Joints = "hood-tip:10,-192 cape:-30,-36",
        Gains = "hood-tip:.6",
        Cape = Piece(Drop(40, 22).At(-32, -36, turn: -74), Ivory)
            + Piece(Smooth("-32,-40! -58,-26 -78,-8! -60,-6! -48,-18 -30,-28!"), Ivory),
        Coat = Part(CoatShape, Coral) + Piece(Smooth("-6,-62! 26,-62! 36,-36 39,-16 10,-8 -16,-16 -12,-38"), "#FFF9EC",
            Band(-42, 5, "#E9CDB8", 3) + Line("M2 -30H22Q22 -17 12 -17T2 -30", Coral, 2.6), 2.8, 3),
        Hood = Part(Smooth("-76,-66 -64,-124 -50,-178 -24,-194 10,-197 44,-194 70,-178 82,-124 92,-66 60,-54 8,-51 -44,-54"), Custard,
            Line("M-44 -140L-56 -62M-20 -100L-26 -56", "#F0B04A", 5, .7)
            + Fill(Smooth("""
                -90,-210! 100,-210! 90,-150! 78,-138 68,-152 58,-166 44,-160 32,-166 8,-168 -8,-158 -18,-160 -28,-152 -32,-128 -44,-124
                -48,-146 -56,-150 -70,-138!
                """), Caramel) + Line("M-36 -178Q-24 -186 -8 -187", "#E89A5E", 6), shade: 7) + Trim("#FFF6E6"),
        Tuft = Piece(Puff("-12,-197,11 2,-200,13 20,-200,13 33,-197,10"), "#FFF9EC", shade: 3) + Cherry(10, -220, 15),
        Weapon = Each([25, 11], half => Cord($"M0 -40C{-half * 2.4} -140 {half * 2.4} -140 0 -40", Steel, 4, 2.6).Scaled(1, 1.12))
            + Piece(RoundBox(-7, -46, 14, 78, 7), Coral, Band(-48, 12, Steel), shade: 3)
            + Piece(Puff("-7,-126,9 6,-129,10 14,-119,7"), "#FFF9EC", shade: 3),
    };
}
