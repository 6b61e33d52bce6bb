using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A plump striped pillow with a button nose, losing feathers at one corner.</summary>
public sealed class Pillowpuff() : Monster("Hopper", "blue:#58A4E0 pink:#F584B2")
{
    protected override string Joints => "foot-back:26,-22 foot-front:-26,-22 body:0,-30 face:-12,-84 top:60,-140 top-2:66,-136";

    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(70, 11),
        ["foot-back"] = Stub(28, Gold, .85),
        ["foot-front"] = Stub(-26, Gold, .85),
        ["top"] = Feather(58, -138, 54, -8) + Feather(24, -170, 28, -64),
        ["top-2"] = Feather(62, -136, 48, 36) + Feather(64, -132, 38, 82),
        ["body"] = Part(Smooth("-80,-158! -46,-144 0,-146 42,-142 62,-150! 62,-138! 74,-134! 68,-112 72,-78 68,-44 80,-12! 44,-22 0,-18 -44,-22 -80,-12! -68,-46 -72,-84 -68,-122"),
            colour, Ticking(Cream, 30, 11, 3, .85) + Fill(Ellipse(-12, -80, 50, 40), colour)
            + Line("M-70 -148L-54 -130M-70 -22L-56 -36M70 -22L56 -36", Deeper(colour, .4), 3.2), shade: 9),
        ["eyes"] = Glare(-35, 11, -98, 17, colour),
        ["mouth"] = FangMouth(-12, -62, 18, 14),
        ["nose:face"] = Detail(Ellipse(-13, -78, 10), Gold, Spots("-16,-81,1.7 -10,-81,1.7 -16,-75,1.7 -10,-75,1.7", Wine)),
    };

    private static Drawing Feather(double x, double y, double length, double turn) => Leaf(x, y, length, turn, "#FFFAF0", "#E8C4C4");
}
