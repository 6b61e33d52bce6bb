/*
 * Draws a rooster with a rising sun for a comb, and passes him to Buddy for the "Strutter" rig.
 * The tail is one shape, Plume, used four times with its own size, turn and colour. Note draws the
 * papers that stick out from under the wing, and Wattle is shared by the closed and the open beak
 * so that it stays still between them.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A rooster with a comb like the rising sun, a tail in the colours of dawn, and his speech notes under the wing.</summary>
public sealed class Daybreak() : Buddy(119, "Daybreak", "Strutter")
{
    private const string Plumage = "#FFCB52", Hackle = "#FFF0C8";

    protected override string Joints => """
        tail:-32,-56 limb-back:34,-70 foot-back:18,-26 foot-front:-8,-26 body:2,-36 head:16,-82 face:24,-116 top:18,-130 limb-front:-2,-72
        """;

    protected override string Gains => "tail:.6 limb-front:.7 limb-back:.8 top:.7";

    /// <summary>
    /// The plumes grow from .66 to 1 while their turn goes from -78 to -6 in steps of 24, which
    /// spreads them as an even fan with the largest added last. The comb is an eleven-pointed star
    /// cut by a box that ends at y -132, so only the rays above that line remain, and the orange
    /// disc shares the star's centre at 18,-138. In limb-front the notes come before the wing,
    /// which covers their lower ends.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(54, 9),
        ["tail"] = Plume(.66, -78, Periwinkle) + Plume(.8, -54, "#C878D8") + Plume(.92, -30, Pink) + Plume(1, -6, Coral),
        ["limb-back"] = Part(Smooth("28,-80 54,-72 70,-44! 50,-38 30,-46"), "#E8862F"),
        ["foot-back"] = Cord("M18 -30V-3M10 -2H32", Orange, 6),
        ["foot-front"] = Cord("M-8 -30V-3M-16 -2H6", Orange, 6),
        ["body"] = Part(Smooth("12,-98 44,-88 54,-56 36,-26 2,-18 -30,-32 -40,-66 -14,-78"), Plumage,
            Line("M24 -56q6 8 12 0M34 -46q5 7 10 0M18 -42q6 8 12 0", Orange, 2.8)),
        ["top"] = Glow(18, -146, 60, "#FFE28A", .7)
            + Piece(Star(18, -138, 56, 30, 11, round: 3) & RoundBox(-50, -200, 140, 68), Coral)
            + Piece(Ellipse(18, -138, 24), Orange, Spots("18,-136,17", PaleGold), 2.6, 0),
        ["head"] = Part(Smooth("18,-142 44,-132 50,-106 54,-78! 40,-84! 32,-70! 20,-82! 6,-70! 0,-84! -16,-78! -12,-108 -6,-132"), Hackle)
            + Cheek(2, -104, 6.5, 4.5),
        ["eyes"] = CuteEyes(11, 37, -117, Hackle, 6, 8.5, DeepGold),
        ["mouth"] = Beak(
            Wattle() + Detail(Smooth("21,-108 34,-111 58,-102! 35,-97 22,-99"), Orange),
            Wattle() + Detail(Smooth("23,-103 36,-101 52,-88! 32,-92"), DeepGold)
                + Detail(Smooth("21,-108 34,-113 60,-111! 35,-101 22,-101"), Orange)),
        ["limb-front"] = Note(8, -36, 38) + Note(-4, -32, 8)
            + Part(Smooth("6,-78 16,-58 0,-40 -26,-36! -22,-44! -40,-46! -30,-54! -40,-62! -18,-76"), Orange,
                Line("M-22 -46Q-8 -48 0 -56M-26 -57Q-14 -58 -6 -66", PaleGold, 2.8)),
    };

    /// <summary>
    /// The feather's root lies near 0,0, so scaling and turning leave it in place, and all the
    /// plumes meet at -34,-58 beside the tail joint. Moving the tail means changing that point and
    /// the joint.
    /// </summary>
    private static Drawing Plume(double size, double turn, string colour) =>
        Part(Smooth("6,6! 0,-44 -28,-76 -62,-68 -76,-36! -54,-50 -32,-44 -14,0!").At(-34, -58, size, turn), colour, shade: 4);

    /// <summary>
    /// The two circles are about 8 apart with radii of 6 and 6.5, so they overlap into one lobe.
    /// </summary>
    private static Drawing Wattle() => Detail(Puff("27,-90,6 35,-89,6.5"), Coral, edge: 2.4);

    /// <summary>
    /// The sheet is centred on 0,0 and so turns about its middle. The turn is negated here, unlike
    /// in Plume: 38 is passed on as -38.
    /// </summary>
    private static Drawing Note(double x, double y, double turn) =>
        Detail(RoundBox(-10, -14, 20, 28, 2), "#FFFBF0", Line("M-5 0H5M-5 5H5M-5 10H1", Periwinkle, 1.8), 2.2).At(x, y, turn: -turn);
}
