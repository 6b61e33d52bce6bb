/*
 * Draws a two-legged cook with a tall hat and a ladle, pairing the pictures in Parts with the
 * points in Joints by name. The ladle has no joint of its own: it belongs to the "limb-back" part
 * and turns with that arm about the shoulder. PortraitSlots leaves it out along with the body.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A raccoon cook with a toque, an apron and a ladle longer than she is.</summary>
public sealed class Simmer() : Buddy(111, "Simmer", "Strutter")
{
    private const string Fur = "#AEB8DC", Mask = "#6E4458";

    protected override string Joints => """
        tail:-24,-30 limb-back:20,-58 foot-back:15,-22 foot-front:-14,-22 body:0,-32 head:0,-66 face:8,-92 top:0,-122 limb-front:-24,-58
        """;

    /// <summary>
    /// The factor covers arm and ladle together, since they are one part; the ladle reaches far
    /// above the head, so a small turn moves its tip a long way.
    /// </summary>
    protected override string Gains => "limb-back:.3";
    protected override string PortraitSlots => "head eyes mouth top";

    /// <summary>
    /// The arm and paw are added after the ladle, so the paw closes over the handle: at the paw's
    /// height, y -53, the handle is at x 61.6 and the paw at 62. The cream ellipse comes before the
    /// bowl, which hides its lower part. In the ears x serves as both place and turn, so -28 leans
    /// left and 32 leans right. The hat joins puffs and box with | into one shape, which gets a
    /// single outline without seams.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(52, 9),
        ["tail"] = Part(Smooth("-20,-36 -46,-46 -64,-76 -84,-84 -94,-56 -76,-20 -44,-12 -20,-22"), Fur,
            Line("M-44 -52L-48 -6M-54 -60L-82 -20", Mask, 11) + Spots("-84,-82,22", Mask)),
        ["limb-back"] = Limb("M58 -8L70 -160", Gold, 7)
            + Piece(Ellipse(92, -174, 14, 13), Cream, Line("M88 -186V-179M96 -186V-179", "#D9A888", 2.2), shade: 3)
            + Piece(Smooth("66,-170! 92,-168 118,-166! 110,-146 90,-140 72,-148"), Gold) + Limb("M20 -56Q40 -44 58 -52", Fur, 15)
            + Detail(Ellipse(62, -53, 9), Mask),
        ["foot-back"] = Paw(15, Mask),
        ["foot-front"] = Paw(-14, Mask),
        ["body"] = Part(Ellipse(0, -44, 33, 32), Fur, Band(-46, 6, Coral, 3))
            + Piece(Smooth("-6,-66! 22,-66! 30,-40 28,-18 6,-12 -14,-18 -14,-42"), Coral,
                Fill(Smooth("-3,-38! 19,-38! 16,-26 8,-23 0,-26"), Cream), 2.8, 3),
        ["head"] = Each([-28, 32], x =>
            Piece(Smooth("-15,8! -13,-12 0,-24! 13,-12 15,8!").At(x, -120, turn: x), Fur, Fill(Ellipse(x * 1.08, -126, 7, 9), Mask)))
            + Part(Smooth("2,-128 36,-118 48,-96 58,-80! 36,-66 2,-60 -32,-66 -54,-80! -44,-96 -32,-118"), Fur,
                Fill(Ellipse(6, -88, 56, 28), Ivory)
                + Fill(Smooth("9,-98 -12,-108 -34,-96 -44,-80! -14,-78 9,-88 28,-79 54,-80! 46,-96 28,-108"), Mask)
                + Fill(Ellipse(-10, -93, 9.5, 12), Ivory) + Fill(Ellipse(28, -93, 9, 12), Ivory) + Fill(Ellipse(10, -74, 17, 13), Ivory))
            + Fill(Smooth("4,-84 16,-84 10,-77"), EyeInk),
        ["eyes"] = CuteEyes(-9, 28, -93, Ivory),
        ["mouth"] = CuteMouth(10, -75, 5.6),
        ["top"] = Part(Puff("-20,-160,16 0,-170,19 21,-160,16") | RoundBox(-20, -158, 42, 30), "#FFFAF0",
            Line("M-8 -152V-138M9 -152V-138", "#E0C4C4", 2.6))
            + Piece(RoundBox(-23, -136, 48, 15, 5), "#FFFAF0", shade: 2),
        ["limb-front"] = Limb("M-24 -56Q-36 -50 -37 -38", Fur, 15) + Detail(Ellipse(-37, -35, 9), Mask),
    };
}
