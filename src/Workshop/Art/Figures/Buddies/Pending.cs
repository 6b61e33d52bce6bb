/*
 * Describes a two-legged buddy whose gear is spread over several moving pieces. Parts draws them
 * around the points in Joints, and keys shared by the two say which belongs where. The nose and
 * teeth come from Snout, which the mouth uses in both of its states. PortraitSlots picks a subset
 * of the parts by name.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A beaver inventor with magnifying goggles, a tool belt and a rolled-up plan.</summary>
public sealed class Pending() : Buddy(114, "Pending", "Strutter")
{
    private const string Fur = "#B06A42", Dark = "#74403A", Muzzle = "#F5CF9E", Lens = "#CFF6EE";

    /// <summary>
    /// The "top" joint has no drawing of its own; the spring and bulb hang on "tassel", 8 higher.
    /// </summary>
    protected override string Joints => """
        tail:-26,-24 limb-back:24,-60 foot-back:17,-22 foot-front:-15,-22 body:0,-32 head:2,-70 face:8,-102 top:-4,-132 tassel:-4,-140
        limb-front:-28,-62
        """;

    protected override string Gains => "limb-back:.55 tassel:.5";
    /// <summary>
    /// The slot is called "goggles" here although its key in Parts is "goggles:face": the text
    /// after the colon is not part of the slot name. The slots keep the order they have in Parts.
    /// </summary>
    protected override string PortraitSlots => "tassel head goggles eyes mouth";

    /// <summary>
    /// The rolled plan is drawn upright around x 0 and then moved and tilted as a group; the arm is
    /// added outside that group, so its coordinates stay as written, ending at 56,-50 beside the
    /// plan's new origin 60,-54. The tail grid steps by 13, its long strokes starting at x -112 for
    /// i 0 and -47 for i 5. The spring ends at y -159, inside the bulb's socket, which spans -166
    /// to -158.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(56, 9),
        ["tail"] = Part(Drop(88, 50).At(-20, -18, turn: -62), Dark,
            Repeat(6, i => Line($"M{-112 + 13 * i} -84l14 80M-110 {-72 + 13 * i}l84 -14", "#B0785A", 2.2))),
        ["limb-back"] = (Piece(RoundBox(-10, -44, 20, 72, 4), Blue, Line("M-4 -32H5V-20H-4M-4 14H5", Steel, 2) + Band(-8, 6, Coral),
            shade: 3)
            + Detail(Ellipse(0, -44, 11, 6), Steel, Line(Ellipse(1, -44, 4, 2), Blue, 2))).At(60, -54, turn: 22)
            + Limb("M24 -58Q40 -46 56 -50", Fur, 16),
        ["foot-back"] = Paw(17, Dark, 24),
        ["foot-front"] = Paw(-15, Dark, 24),
        ["body"] = Part(Smooth("0,-82 30,-70 40,-36 28,-14 0,-10 -28,-14 -40,-36 -30,-70"), Fur,
            Fill(Ellipse(6, -44, 22, 26), Muzzle) + Band(-36, 11, Teal, 4))
            + Detail(RoundBox(0, -35, 14, 14, 3), Gold) + Cord("M-14 -36V-16", Steel, 4, 2.2)
            + Detail(Ellipse(-14, -14, 7) - RoundBox(-16.5, -14, 5, 10), Steel, edge: 2.2)
            + Cord("M28 -38V-18", Gold, 4, 2.2) + Detail(RoundBox(19, -45, 18, 9, 2), Steel, edge: 2.2),
        ["tassel"] = Cord("M-4 -134l-7 -6l14 -4l-14 -5l14 -4l-7 -6", Steel, 2.4, 2) + Glow(-4, -174, 30)
            + Detail(RoundBox(-9, -166, 10, 8, 2), Gold)
            + Detail(Ellipse(-4, -176, 11, 12), "#FFF08A", Line("M-7 -172L-4 -178L-1 -172", Orange, 2)),
        ["head"] = Each([-32, 38], x => Piece(Ellipse(x, -128, 11), Fur, Spots($"{x},-128,5.5", Dark), shade: 2))
            + Part(Smooth("2,-138 34,-128 48,-96 38,-72 4,-64 -32,-72 -44,-96 -30,-128"), Fur, Band(-113, 11, Teal)) + Cheek(-26, -84, 7, 5)
            + Cheek(39, -84, 5, 5),
        ["goggles:face"] = Piece(Ellipse(29, -107, 17), Gold, Spots("29,-107,12.5", Lens), 3, 0)
            + Piece(Ellipse(-11, -108, 22), Gold, Spots("-11,-108,17", Lens), 3, 0),
        ["eyes"] = CuteEyes(-10, 29, -107, Lens, 8, 10.5),
        ["mouth"] = Beak(Snout(), Fill(Ellipse(10, -68, 12, 13), "#7A1F3F") + Snout()),
        ["limb-front"] = Limb("M-28 -60Q-42 -54 -42 -40", Fur, 16),
    };

    /// <summary>
    /// Both mouth states share this drawing, so opening the mouth just adds the dark ellipse behind
    /// it, which reaches y -55 and shows below the teeth ending at -60. The nose is here too, not
    /// in the head, so it belongs to the "mouth" slot.
    /// </summary>
    private static Drawing Snout() => Detail(RoundBox(2, -78, 17, 18, 3), "#FFFBF0", Line("M10.5 -78V-60", "#C9A090", 1.8), 2.2)
        + Detail(Puff("2,-81,9 19,-81,9"), Muzzle, edge: 2.2) + Fill(Smooth("3,-90 18,-90 10.5,-82"), EyeInk);
}
