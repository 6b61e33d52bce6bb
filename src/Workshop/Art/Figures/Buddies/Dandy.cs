/*
 * Draws a rabbit who holds up a glowing dandelion clock, and hands it to Buddy for the "Strutter"
 * rig. Parts lays out the figure; Clock builds the flower head around 0,0, and Seed draws each of
 * its tufts. The stem, its leaf and the clock belong to the limb-back slot, so the whole lamp
 * moves with that arm.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A rabbit in a leaf waistcoat who carries a lit dandelion clock like a street lamp.</summary>
public sealed class Dandy() : Buddy(107, "Dandy", "Strutter")
{
    private const string Fur = "#FFF3E0", Inner = "#FFB0B8";

    protected override string Joints => """
        tail:-24,-30 limb-back:18,-60 foot-back:14,-22 foot-front:-14,-22 body:0,-32 head:0,-68 face:8,-94 top:0,-122 limb-front:-22,-60
        """;

    /// <summary>
    /// The back arm is held to .25 since the clock sits about 114 from its joint and magnifies each
    /// turn. The ears get the most, 1.1.
    /// </summary>
    protected override string Gains => "limb-back:.25 top:1.1";
    protected override string PortraitSlots => "top head eyes mouth";

    /// <summary>
    /// Stem, leaf, clock and arm have separate coordinates but must keep meeting: the stem ends at
    /// 74,-142 just under the clock at 76,-158, and the paw reaches it at 58,-52. Both ears share
    /// the top slot, one upright and one folded at -66,-142, so they move as a pair.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(48, 9),
        ["tail"] = Piece(Puff("-40,-32,10 -34,-24,9 -44,-23,8"), Fur, shade: 3),
        ["limb-back"] = Cord("M60 -12Q60 -90 74 -142", Green, 5) + Piece(Drop(30, 14).At(62, -74, turn: 48), Green, shade: 2)
            + Clock().At(76, -158) + Limb("M18 -58Q38 -46 58 -52", Fur, 15),
        ["foot-back"] = Paw(14, Fur, 28),
        ["foot-front"] = Paw(-14, Fur, 28),
        ["body"] = Part(Ellipse(0, -44, 30, 32), Fur)
            + Piece(Smooth("12,-72! 28,-62 33,-38 22,-18! 10,-40"), "#4FA650", shade: 2)
            + Piece(Smooth("2,-72! 7,-42 -8,-16! -31,-34 -26,-64"), Green,
                Line("M-14 -68L-8 -22M-12 -52L0 -58M-10 -38L2 -44M-11 -42L-24 -50", "#C4E67A", 2.2), shade: 3)
            + Detail(Ellipse(8, -42, 4), Gold, edge: 2),
        ["top"] = Part(Smooth("6,-116! 4,-158 20,-194 36,-166 26,-114!"), Fur, Fill(Smooth("15,-124! 13,-158 20,-180 27,-160"), Inner))
            + Part(Smooth("-26,-112! -36,-146 -44,-158! -66,-142! -68,-166 -44,-184 -18,-166 -4,-120!"), Fur,
                Fill(Smooth("-16,-122! -28,-148 -30,-166 -19,-152"), Inner) + Line("M-44 -158L-38 -170", OutlineOf(Fur), 3)),
        ["head"] = Part(Smooth("2,-130 34,-120 46,-90 34,-68 2,-62 -30,-68 -42,-90 -30,-120"), Fur) + Cheek(-20, -83) + Cheek(35, -83, 6)
            + Fill(Smooth("5,-89 15,-89 10,-83"), "#E8607F"),
        ["eyes"] = CuteEyes(-8, 26, -97, Fur),
        ["mouth"] = ToothyMouth(10, -82, 7.5),
        ["limb-front"] = Limb("M-22 -58Q-34 -50 -34 -36", Fur, 15),
    };

    /// <summary>
    /// Spokes and seeds are drawn straight up and then turned about 0,0, so the clock has to be
    /// built there and moved afterwards. Twelve steps of 30 degrees close the outer ring. The inner
    /// ring has six steps of 60 with 15 added, which puts its seeds at 15, 75 and so on, halfway
    /// between two outer ones. The last seed, about 51 from the centre, floats free of the rings.
    /// </summary>
    private static Drawing Clock() => Glow(0, 0, 64, "#FFE88A", .95)
        + Part(Ellipse(0, 0, 29), "#FFF6C8", Repeat(12, i => Line("M0 0V-26", "#E9B04A", 1.6).Turned(30 * i)), 0, 0, 0,
            fill: Radial(PaleGold, "#FFFBE6"))
        + Repeat(12, i => Seed(0, -28, 6.5).Turned(30 * i)) + Repeat(6, i => Seed(0, -15, 5).Turned(60 * i + 15)) + Seed(34, -38, 4.5);

    /// <summary>
    /// The inner radius follows the outer one, 4.29 for 6.5, so tufts of different sizes keep the
    /// same shape.
    /// </summary>
    private static Drawing Seed(double x, double y, double radius) =>
        Part(Star(x, y, radius, radius * .66, 6, round: 2), White, null, 1.8, 0, 0, "#C98A3E");
}
