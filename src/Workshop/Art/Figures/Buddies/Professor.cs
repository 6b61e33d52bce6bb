/*
 * Draws a two-legged bird with a hat, matching the pictures in Parts to the points in Joints by
 * name. The body shape reaches from the feet to the crown at y -126, and the head part lays face,
 * ear tufts and eye discs over its upper end. The hat and its tassel are separate parts, so the
 * tassel can move on its own.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A round owl with golden eye rings and a tasselled scholar's hat.</summary>
public sealed class Professor() : Buddy(102, "Professor", "Strutter")
{
    private const string Down = "#9AA2FA", Horn = "#F7B03C";

    /// <summary>
    /// Wings and body are listed too, but not the feet or the shadow. The names follow their order
    /// in Parts.
    /// </summary>
    protected override string PortraitSlots => "limb-back body head eyes mouth top tassel limb-front";

    protected override string Joints => """
        limb-back:38,-72 foot-back:16,-22 foot-front:-16,-22 body:0,-34 head:2,-78 face:5,-90 top:2,-122 tassel:-38,-146 limb-front:-40,-76
        """;

    /// <summary>
    /// The face is drawn with edge 0, so no outline parts it from the body beneath. The belly's
    /// second row of scallops starts 9 further right, half of an 18-wide arc, to fall between those
    /// above. In the open beak the lower half comes first and the upper half over it. The hat's
    /// cord ends at -38,-144, exactly where the tassel's cord begins; keep those two points equal.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(44, 9),
        ["limb-back"] = Part(Smooth("28,-80 56,-72 72,-44! 52,-36 30,-44"), "#5A62CC"),
        ["foot-back"] = BirdFoot(16),
        ["foot-front"] = BirdFoot(-16),
        ["body"] = Part(Smooth("0,-126 38,-112 50,-62 36,-18 0,-8 -36,-18 -50,-62 -38,-112"), Periwinkle, Fill(Ellipse(4, -28, 34), Cream)
            + Line("M-24 -40a9 9 0 0 0 18 0a9 9 0 0 0 18 0a9 9 0 0 0 18 0M-15 -27a9 9 0 0 0 18 0a9 9 0 0 0 18 0", "#F2C98E", 3.4)),
        ["head"] = Part(Smooth("-40,-92! -52,-128 -48,-142! -22,-136 0,-114!"), Periwinkle)
            + Part(Smooth("40,-92! 56,-126 54,-142! 26,-136 4,-114!"), Periwinkle)
            + Part(Smooth("0,-122 34,-118 46,-88 30,-64 4,-66! -22,-64 -42,-86 -32,-116"), Down, edge: 0, rim: 0, shadeOpacity: .2)
            + Each([-16, 24], x => Part(Ellipse(x, -90, 21), "#FFF8E4", null, 3, 3, 0, "#C98A3E")),
        ["eyes"] = CuteEyes(-14, 26, -89, Down, 9.5, 12),
        ["mouth"] = Beak(
            Detail(Smooth("-4,-80 12,-80 5,-60!"), Horn),
            Detail(Smooth("-3,-70 11,-70 5,-54!"), "#B5502E", null, 3, 0, 0) + Detail(Smooth("-4,-80 12,-80 5,-64!"), Horn)),
        ["top"] = Part(Polygon("-22,-116 26,-116 22,-142 -18,-142", 4), "#6B2F7E")
            + Part(Polygon("2,-168 54,-150 2,-132 -50,-150", 5), "#8E4AA6", shade: 3)
            + Detail(Ellipse(2, -150, 5, 3.5), Gold, null, 2, 0, 0) + Cord("M2 -150L-38 -144", Gold, 3.4, 1.8),
        ["tassel"] = Cord("M-38 -144V-124", Gold, 3.4, 1.8) + Detail(Smooth("-38,-128 -31,-110 -45,-110"), Gold, shade: 0, rim: 0),
        ["limb-front"] = Part(Smooth("-34,-84 -22,-62 -30,-30 -58,-14! -66,-44 -54,-72"), "#6670E0",
            Line("M-54 -30Q-44 -40 -40 -56M-60 -44Q-52 -52 -48 -62", "#A9B0FF", 3)),
    };
}
