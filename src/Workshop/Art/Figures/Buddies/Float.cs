/*
 * Draws a penguin with a soda glass on its head, and gives it to Buddy for the "Strutter" rig. The
 * body slot includes the face patch, cheeks and bow tie, so head has a joint and a gain but no
 * drawing. Glass, scoop and cherry share the top slot, while the straw is in tassel and can sway
 * on its own.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A penguin under a tall soda glass with a scoop, a straw and a cherry.</summary>
public sealed class Float() : Buddy(106, "Float", "Strutter")
{
    private const string Coat = "#3479C4", Flipper = "#2A5FA8";

    protected override string Joints => """
        tail:-32,-26 limb-back:36,-66 foot-back:18,-20 foot-front:-16,-20 body:0,-30 head:2,-64 face:10,-80 top:2,-110 tassel:-8,-170
        limb-front:-36,-68
        """;

    /// <summary>
    /// The straw stays at .25 because it stands in the glass, which is a separate slot; a wide
    /// swing would pull the two apart.
    /// </summary>
    protected override string Gains => "head:.5 tassel:.25";

    /// <summary>
    /// Each half of the bow tie is mirrored while its tip is at 0,0 and then moved to the knot at
    /// 11,-49; in the other order one half would land at x -11. The straw's stripes start at x -11,
    /// -20, -29 and -38, and each slants 8 to the right over 60 down. The eyes get the cream of the
    /// face patch as their colour, not Coat, because that is what surrounds them. In the top slot
    /// the scoop and cherry come before the glass, so its rim covers the bottom of the scoop.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(48, 9),
        ["tail"] = Piece(Smooth("-30,-40! -46,-22 -64,-12! -44,-8 -24,-14!"), Flipper),
        ["limb-back"] = Part(Smooth("32,-76 54,-64 70,-36! 50,-38 34,-50"), Flipper),
        ["foot-back"] = Paw(18, Orange, 24),
        ["foot-front"] = Paw(-16, Orange, 24),
        ["body"] = Part(Smooth("2,-116 36,-102 48,-58 42,-22 2,-9 -38,-22 -46,-58 -32,-102"), Coat,
                Fill(Puff("-4,-82,19 24,-82,18 10,-42,32"), "#FFF8EC")) + Cheek(-12, -68, 6.5, 4.5) + Cheek(34, -68, 5.5, 4.5)
            + BothSides(side => Detail(Polygon("0,0 15,-8 15,8", 3).Scaled(side, 1).At(11, -49), Coral))
            + Detail(Ellipse(11, -49, 4), Coral, edge: 2),
        ["eyes"] = CuteEyes(-3, 25, -82, "#FFF8EC"),
        ["mouth"] = Beak(
            Detail(Smooth("3,-73 12,-76 25,-70! 12,-64"), Orange),
            Detail(Smooth("5,-70 20,-69 13,-59"), "#B5502E") + Detail(Smooth("3,-74 12,-78 26,-74! 12,-69"), Orange)),
        ["tassel"] = Limb("M-6 -160L-22 -202L-42 -206", Ivory, 7, Repeat(4, i => Line($"M{-11 - 9 * i} -220l8 60", Coral, 4))),
        ["top"] = Piece(Puff("4,-178,21 -14,-166,10 22,-166,10"), Cream) + Cherry(9, -203, 9)
            + Piece(Smooth("-26,-166! 32,-166! 24,-138 11,-122 10,-116! 24,-108! 2,-105 -20,-108! -6,-116! -7,-122 -19,-138"), Steel,
                Fill(Smooth("-22,-157! 28,-157! 19,-137 2,-122 -14,-137"), Vertical("#FF9F9A", Coral))
                    + Spots("8,-146,3 0,-136,2.2 15,-151,2", Ivory)
                + Line("M-16 -160L-10 -140", White, 3.4, .85), shade: 2),
        ["limb-front"] = Part(Smooth("-32,-78 -26,-56 -36,-36 -62,-24! -60,-50 -48,-72"), Flipper),
    };
}
