/*
 * Supplies joints and parts for one monster in two skins; the base class calls Draw once for each
 * colour.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A thorny blackberry that hugs the lamp a little too tightly.</summary>
public sealed class Bramble() : Monster("Hopper", "violet:#A63FC4 pink:#E8467F")
{
    /// <summary>
    /// Heights are negative above the ground, and each foot's joint lies at the same 26 to the side
    /// as its drawing.
    /// </summary>
    protected override string Joints => "back:2,-86 foot-back:26,-22 foot-front:-26,-22 body:0,-30 face:-10,-86 top:-2,-138 top-2:6,-138";

    protected override Parts Draw(string colour)
    {
        string dark = Mix(colour, Plum, .42);
        // One outline around x = 0 serves both feet, moved 26 to either side.
        var foot = Smooth("-20,-2 -18,-18 -6,-32 8,-32 16,-18 18,-2 0,2");
        // The thorny star comes before the body and reaches 90 from its middle against the body's
        // 63, so its points show all round.
        return new()
        {
            ["shadow"] = GroundShadow(58, 11),
            ["back"] = Part(Star(2, -86, 90, 60, 11, -86, 7), dark, shade: 5),
            ["foot-back"] = Part(foot.At(26, 0), dark),
            ["foot-front"] = Part(foot.At(-26, 0), dark),
            ["body"] = Part(Ellipse(0, -84, 63, 60), colour, Fill(Ellipse(-4, -36, 40, 24), Lit(colour, .4), .5)),
            ["top"] = Part(Smooth("6,-136! -10,-168 -36,-174! -34,-148 -10,-132"), Green),
            ["top-2"] = Part(Smooth("-2,-136! 14,-164 40,-168! 40,-144 16,-130"), "#4FA650"),
            ["eyes"] = BallEyes([(-32, -92, 16, 20), (14, -92, 18, -20)], colour),
            ["mouth"] = FangMouth(-12, -64, 22, 20),
        };
    }
}
