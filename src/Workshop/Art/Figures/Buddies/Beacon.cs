/*
 * Draws a snail that carries a striped lighthouse, and passes it to Buddy for the "Trotter" rig.
 * The tower is split over two slots, back for the walls and back-top for the lamp, roof and light
 * beams, so the top has a joint and a gain of its own. The stalks come from Horn, and everything
 * else is drawn directly in Parts.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A snail with a striped lighthouse for a shell.</summary>
public sealed class Beacon() : Buddy(110, "Beacon", "Trotter")
{
    private const string Slug = "#FFE2B0";

    protected override string Joints => "body:0,-12 back:-18,-24 back-top:-18,-132 head:46,-24 face:60,-70 ear-far:46,-92 ear-near:72,-92";
    protected override string Gains => "body:.55 head:.7 back-top:.4";

    /// <summary>
    /// Each beam is a wedge with its tip at 0,0, mirrored by Scaled(side, 1) and only then moved to
    /// the lamp; mirroring after the move would flip it about x 0 instead. The gradient is mirrored
    /// too: side 1 runs it from 0 to 1 and side -1 from 1 to 0, which keeps the bright end at the
    /// lamp. The head has edge 0 and gets its outline from an open line instead, leaving the neck
    /// unlined where it meets the body. That line repeats six of the head's points, so change both
    /// together.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(80, 10),
        ["ear-far"] = Horn("M48 -88Q46 -108 38 -118", 37, -121),
        ["ear-near"] = Horn("M70 -88Q74 -108 83 -117", 85, -120),
        ["body"] = Part(Smooth("-98,-20! -62,-23 0,-32 62,-36 76,-12 66,2 44,-1 24,2 2,-1 -20,2 -42,-1 -70,0"), Slug,
            Band(-7, 12, "#F5B888")),
        ["head"] = Part(Smooth("58,-100 84,-90 91,-64 80,-40 72,-16 46,-12 30,-30 28,-64 35,-90"), Slug, edge: 0, shade: 0, rim: 3)
            + Line(Smooth("30,-34 28,-64 35,-90 58,-100 84,-90 91,-64 80,-40 75,-24", closed: false), OutlineOf(Slug), 3.6)
            + Cheek(40, -59, 7, 5) + Cheek(82, -59, 5.5, 5) + Limb("M32 -40Q56 -28 80 -38", Teal, 9),
        ["eyes"] = CuteEyes(48, 74, -72, Slug),
        ["mouth"] = CuteMouth(62, -59, 6),
        ["back-top"] = Glow(-18, -146, 64, "#FFE88A", .9)
            + BothSides(side => Fill(Polygon("0,0 70,-18 70,18", 0).Scaled(side, 1).At(-18, -146),
                Linear([(0, "#FFE25EFF"), (.6, "#FFF0A0B0"), (1, "#FFF6C000")], .5 - side * .5, 0, .5 + side * .5, 0)))
            + Piece(RoundBox(-33, -160, 30, 30, 3), "#FFE25E",
                Spots("-18,-145,9", "#FFFDE8") + Line("M-26 -162V-128M-10 -162V-128", DeepGold, 2), shade: 0)
            + Detail(Ellipse(-18, -182, 5), Gold) + Piece(Smooth("-40,-158! -30,-173 -18,-179! -6,-173 4,-158!"), Teal, shade: 3),
        ["back"] = Part(Polygon("-58,-20,12 -38,-128,2 2,-128,2 24,-20,12"), Ivory,
                Line("M-70 -94L20 -122M-70 -54L30 -84M-70 -12L40 -46", Coral, 19)
                    + Detail(RoundBox(-25, -76, 14, 20, 7), PaleGold, edge: 2.6))
            + Piece(RoundBox(-46, -135, 56, 11, 5), Teal, shade: 2),
    };

    /// <summary>
    /// Joins the thickened stalk and the round tip into one shape before painting, so a single
    /// outline runs around both. The tip has to be placed by hand near the end of the stalk's path.
    /// </summary>
    private static Drawing Horn(Shape stalk, double x, double y) => Piece(stalk.Thick(6) | Ellipse(x, y, 7), Slug, null, 3, 2);
}
