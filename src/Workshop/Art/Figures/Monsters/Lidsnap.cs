using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>An enamel pot that bites with its lid and listens with its handles.</summary>
public sealed class Lidsnap() : Monster("Hopper", "blue:#3C8FD0 green:#58B058")
{
    protected override string Joints => "back:0,-76 foot-back:34,-22 foot-front:-34,-22 body:0,-30 face:-12,-66 top:56,-104";
    protected override string Gains => "top:.42 back:.4 face:.6";

    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(70, 12),
        ["back"] = BothSides(side => Limb($"M{side * 56} -86C{side * 100} -104 {side * 100} -50 {side * 56} -58", Coral, 11)),
        ["foot-back"] = Stub(36, Deeper(colour, .5), .85),
        ["foot-front"] = Stub(-34, Deeper(colour, .5), .85),
        ["throat:body"] = Part(Smooth("-56,-100! -52,-132 0,-128 58,-108! 56,-98!"), "#7A1F3F", Fill(Ellipse(-16, -104, 30, 14), "#FF6F86"),
            shade: 0, rim: 0),
        ["body"] = Each([-46, -20, 6], x => Tooth(x, -102, -1))
            + Part(Polygon("-62,-100,2 62,-100,2 66,-16,26 -66,-16,26"), colour,
                Spots("42,-74,6 50,-50,5 30,-40,6 -52,-38,4", Cream) + Fill(Smooth("-14,-16 -8,-28 6,-26 12,-14"), Deeper(colour, .6)))
            + Piece(RoundBox(-68, -106, 136, 13, 6), Steel),
        ["eyes"] = Glare(-36, 6, -66, 18, colour, 20),
        ["top"] = (Each([-52, -26, 0], x => Tooth(x, -108, 1)) + Piece(Ellipse(0, -156, 14, 12), Coral)
            + Part(Smooth("-62,-114! -40,-140 0,-148 40,-140 62,-114!"), colour, Spots("-28,-128,5 4,-135,5 32,-126,5", Cream))
            + Piece(RoundBox(-70, -118, 140, 12, 6), Steel)).Turned(15, 60, -106),
    };

    private static Drawing Tooth(double x, double y, int down) =>
        Detail(Polygon([(x - 8, y), (x + 8, y), (x, y + down * 17)], 2), Ivory, edge: 2.2);
}
