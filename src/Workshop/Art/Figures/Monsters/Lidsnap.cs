/*
 * Draws a pot with its lid tilted open, teeth on both edges and a throat between them.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>An enamel pot that bites with its lid and listens with its handles.</summary>
public sealed class Lidsnap() : Monster("Hopper", "blue:#3C8FD0 green:#58B058")
{
    /// <summary>
    /// The top joint at 56,-104 lies close to the point about which the lid is drawn open, so
    /// further opening looks like the same hinge.
    /// </summary>
    protected override string Joints => "back:0,-76 foot-back:34,-22 foot-front:-34,-22 body:0,-30 face:-12,-66 top:56,-104";
    protected override string Gains => "top:.42 back:.4 face:.6";

    /// <summary>
    /// The throat hangs on the lid's bone but comes before the body, so the pot hides its lower
    /// part. Its two moves take 60,-106 to the origin and back with a turn of 20, just as the lid
    /// is turned by 20 about that point: change both together. The steel bands are drawn after the
    /// teeth and hide their roots.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(70, 12),
        ["back"] = BothSides(side => Limb($"M{side * 56} -86C{side * 100} -104 {side * 100} -50 {side * 56} -58", Coral, 11)),
        ["foot-back"] = Stub(36, Deeper(colour, .5), .85),
        ["foot-front"] = Stub(-34, Deeper(colour, .5), .85),
        ["throat:top"] = Part(Polygon("-56,-112 56,-112 50,-96 -46,-48", 4).At(-60, 106).At(60, -106, 1, 20), "#7A1F3F", shade: 0, rim: 0),
        ["body"] = Detail(Ellipse(-10, -104, 28, 12), "#FF6F86") + Each([-46, -20, 6], x => Tooth(x, -102, -1))
            + Part(Polygon("-62,-100,2 62,-100,2 66,-16,26 -66,-16,26"), colour,
                Spots("42,-76,6 52,-54,5 32,-44,6 -52,-42,4", Cream) + Band(-28, 20, Cream, 3))
            + Piece(RoundBox(-68, -106, 136, 13, 6), Steel),
        ["eyes"] = Glare(-36, 6, -66, 18, colour, 20),
        ["top"] = (Each([-52, -26, 0], x => Tooth(x, -108, 1)) + Piece(Ellipse(0, -156, 14, 12), Coral)
            + Part(Smooth("-62,-114! -40,-140 0,-148 40,-140 62,-114!"), colour, Spots("-28,-128,5 4,-135,5 32,-126,5", Cream))
            + Piece(RoundBox(-70, -118, 140, 12, 6), Steel)).Turned(20, 60, -106),
    };

    /// <summary>
    /// The third number is the direction of the tip: 1 points down, -1 up. From -102 a lower tooth
    /// reaches -119, and from -108 an upper one reaches -91 before the lid is turned.
    /// </summary>
    private static Drawing Tooth(double x, double y, int down) =>
        Detail(Polygon([(x - 8, y), (x + 8, y), (x, y + down * 17)], 2), Ivory, edge: 2.2);
}
