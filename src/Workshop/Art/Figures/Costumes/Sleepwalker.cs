/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire.
 * OtherBoot gives the back foot a slipper of its own colour. The pillow is the cape, and the moon
 * is the pendant that hangs from the end of the nightcap.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A striped nightcap with a moon at its tip, pyjamas, odd slippers, a pillow tied on his back.</summary>
public sealed class Sleepwalker() : Costume(104, "sleepwalker")
{
    private const string Flannel = "#5AA5E2";

    /// <summary>
    /// The tassels are not tied to the pillow: their points are its two left corners worked out by
    /// hand, (-38, -44) turned by -18 and moved to (-68, -58) giving about (-118, -88). The coat's
    /// stripes stand 13 apart at the top and 19 at the hem, to follow its flare. The moon is cut
    /// before it is placed, so the bite turns with it, and its top at y -192 meets the thread that
    /// ends at -190. The star round the face is flattened before At, or its position would be
    /// scaled as well.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Flannel, Cuff: Cream, Trousers: Flannel, Boots: Pink)
    {
        Joints = "hood-tip:0,-164 lantern:-88,-214 cape:-30,-56",
        Gains = "hood-tip:.7 cape:.5",
        OtherBoot = Gold,
        Cape = Part(Smooth("-38,-44! 0,-40 38,-44! 34,0 38,44! 0,40 -38,44! -34,0").At(-68, -58, turn: -18), Cream,
                Spots("-88,-76,4 -72,-32,4 -88,-42,3 -70,-88,3", Pink) + Line("M-106 -54Q-70 -52 -30 -66", Gold, 8), shade: 9)
            + Each([(-118, -88), (-91, -4)], corner => Detail(Ellipse(corner.Item1, corner.Item2, 6), Gold)),
        Coat = Part(CoatShape, Flannel, Repeat(5, i => Line($"M{13 * i - 24} -76L{19 * i - 36} -6", Cream, 6)) + Band(-34, 7, Gold, 5))
            + Detail(Ellipse(10, -28, 6), Gold),
        HoodTip = Part(Smooth("50,-166 26,-210 -10,-246 -52,-252 -84,-230 -92,-208 -82,-206 -62,-220 -44,-212 -44,-180 -50,-146 0,-130"),
            Flannel,
            Line("M-60 -176Q-10 -204 44 -190M-50 -204Q-24 -230 10 -232M-52 -214L-46 -258M-68 -208L-88 -238", Cream, 12)),
        Pendant = Line("M-88 -214V-190", OutlineOf(Gold), 5) + Glow(-92, -168, 44, opacity: .6)
            + Piece((Ellipse(0, 0, 24) - Ellipse(13, -6, 19)).At(-88, -168, turn: -8), Gold, shade: 3),
        Hood = Part(HoodShape, Flannel, Line("M-70 -132Q-10 -186 70 -160M-72 -100Q-50 -130 -20 -140M-64 -68Q-48 -92 -20 -104", Cream, 12))
            + Piece(Star(0, 0, 64, 55, 15, round: 9).Scaled(1, .88).At(22, -107), Cream),
        Weapon = Part(Smooth("0,38 8,26 8,-30 5,-70 7,-120 0,-128 -7,-120 -5,-70 -8,-30 -8,26"), Coral, shade: 3)
            + Piece(RoundBox(7, -122, 20, 44, 4), Cream, Line("M8 -111H28M8 -100H28M8 -89H28", "#D9B8B0", 2.4), 3, 2)
            + Piece(Puff("32,-86,8 34,-99,9 33,-113,9 39,-124,5"), "#8FF0D6", null, 3, 3),
    };
}
