/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. The
 * toadstool is split in two: its gills and the ring round the face make the hood, and the spotted
 * cap goes into Brim, in front of the face's upper edge. A small second toadstool is the hood tip,
 * its foot hidden by the cap.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A wide spotted toadstool as a hood, a frilled collar, a cape of moss and a ladybird for a badge.</summary>
public sealed class ToadstoolRanger() : Costume(103, "toadstool")
{
    private const string Moss = "#6FAE48", Bark = "#A5603E";

    /// <summary>
    /// The gills run from one point at (12, -170) to ends 17 apart, from x -90 to 114, so the
    /// seventh is upright at 17 * 6 - 90 = 12, the middle of the ellipse. Stem and cap of the small
    /// toadstool repeat the same At and must keep it in common, while the spots are already in
    /// final coordinates. The cape's hem is joined to the moss before painting, so one outline runs
    /// round both.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Bark, Cuff: Cream, Trousers: "#5A4A9A", Boots: Brown)
    {
        Joints = "hood-tip:-34,-200",
        Gains = "hood-tip:.6",
        Cape = Part(Smooth("-14,-68! -56,-50 -80,-20! -10,-14! 10,-50") | Puff("-78,-22,13 -60,-14,13 -40,-13,12 -22,-15,11"), Moss,
            Spots("-62,-34,4 -48,-22,3 -72,-18,3", "#C4E67A")),
        Coat = Part(CoatShape, Bark, Band(-26, 8, "#5E3230", 5))
            + Detail(Ellipse(25, -35, 5), EyeInk, edge: 1.5)
            + Detail(Ellipse(16, -33, 10, 9), Coral, Line("M4 -31L28 -35", EyeInk, 1.6) + Spots("13,-37,2 19,-29,2 11,-28,1.6", EyeInk),
                2.2),
        Collar = Piece(Puff("-34,-60,11 -20,-53,11 -4,-50,11 13,-51,11 29,-54,11 43,-60,10"), Cream, shade: 3),
        HoodTip = Piece(RoundBox(-7, -30, 14, 36, 6).At(-40, -200, turn: -24), Cream, shade: 3)
            + Piece(Smooth("0,-48 17,-41 23,-26! 0,-23 -23,-26! -17,-41").At(-40, -200, turn: -24), Coral,
                Spots("-62,-233,4 -48,-238,3", Cream)),
        Hood = Part(Ellipse(12, -138, 102, 26), "#E9B99A", Repeat(13, i => Line($"M12 -170L{17 * i - 90} -108", "#B9776A", 2.6)), rim: 0)
            + Part(Ellipse(16, -106, 62, 52), Cream),
        Brim = Part(Smooth("12,-218 72,-204 112,-166 118,-140 84,-140 20,-148 -52,-138 -94,-134 -88,-166 -48,-204"), Periwinkle,
            Spots("-52,-172,16 4,-194,13 52,-176,17 100,-156,10 -10,-163,7 -86,-146,8 -36,-204,8 62,-208,8", Cream), shade: 7),
        Weapon = Shaft(Brown, 84) + Piece(Drop(34, 20).At(2, -52, turn: 52), Moss, shade: 3)
            + Part(Smooth("0,-134! 19,-114 18,-92 -18,-92 -19,-114"), "#E9A850")
            + Piece(Smooth("-24,-102 0,-104 24,-102 17,-84 0,-79 -17,-84"), Brown, Line("M-16 -95H18M-10 -87H12", "#C98A5A", 3, 1, (1, 7))),
    };
}
