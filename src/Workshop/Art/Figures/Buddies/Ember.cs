/*
 * Draws a young fox with a scarf and a large tail, and gives it to Buddy for the "Trotter" rig. It
 * walks on four legs, so Joints and Parts name a far and a near pair instead of feet and arms. The
 * ears and the scarf have slots of their own apart from the head and body. There is no gains list,
 * so Buddy's empty default applies.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A young fox with a huge tail and a teal scarf.</summary>
public sealed class Ember() : Buddy(101, "Ember", "Trotter")
{
    private const string Socks = "#7A3B34";

    /// <summary>
    /// Slightly larger than the .9 that Buddy uses by default.
    /// </summary>
    protected override double Scale => .94;
    /// <summary>
    /// The collar is included so that the head does not end bare at the neck; body, legs and tail
    /// stay out of the icon.
    /// </summary>
    protected override string PortraitSlots => "collar ear-far ear-near head eyes mouth";

    /// <summary>
    /// The x of each leg joint is the same number that Parts passes to Leg, for example -33 for
    /// leg-near-back. Change them as a pair, or the leg will turn about a point beside itself.
    /// </summary>
    protected override string Joints => """
        tail:-30,-36 leg-far-back:-20,-28 leg-far-front:28,-28 leg-near-back:-33,-28 leg-near-front:13,-28 body:-4,-36
        head:20,-58 face:28,-88 ear-far:-2,-116 ear-near:60,-120 collar:24,-52
        """;

    /// <summary>
    /// The near legs use Socks lightened by .1, which sets them apart from the far pair. The cream
    /// fills run well past their outlines: the one on the tail reaches x -140 while the tail ends
    /// at -112. Only their inner points matter for the look, since these draw the zigzag where
    /// cream meets orange. The collar is two shapes, the hanging end first and the band over it.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(58, 10),
        ["tail"] = Part(Smooth("-20,-34 -46,-12 -88,-20 -112,-58 -104,-104 -84,-126! -78,-96 -62,-78 -36,-60 -22,-48"), Orange,
            Fill(Smooth("-130,-140! -60,-140! -66,-104! -80,-98 -88,-84! -98,-88 -108,-78! -140,-70!"), Cream)),
        ["leg-far-back"] = Leg(-20, Socks),
        ["leg-far-front"] = Leg(28, Socks),
        ["body"] = Part(Smooth("-44,-38 -30,-64 10,-66 42,-52 42,-22 10,-12 -30,-14"), Orange, Fill(Ellipse(40, -30, 26, 24), Cream)),
        ["leg-near-back"] = Leg(-33, Lit(Socks, .1)),
        ["leg-near-front"] = Leg(13, Lit(Socks, .1)),
        ["collar"] = Part(Smooth("0,-46! -12,-24 2,-12 20,-38!"), Teal, edge: 3.2)
            + Part(Smooth("-12,-62 26,-50 66,-62 68,-50 30,-34 -8,-44"), Teal, edge: 3.2),
        ["ear-far"] = Part(Smooth("-20,-100! -26,-142 -16,-158! 4,-146 20,-112!"), Orange,
            Fill(Smooth("-12,-112! -16,-138 -11,-146! 0,-136 8,-118!"), Socks)),
        ["ear-near"] = Part(Smooth("42,-112! 52,-148 70,-160! 80,-142 74,-100!"), Orange,
            Fill(Smooth("54,-122! 58,-140 68,-148! 72,-138 68,-112!"), Socks)),
        ["head"] = Part(Smooth("28,-132 66,-118 84,-84! 70,-60 28,-48 -14,-60 -30,-82! -12,-118"), Orange,
                Fill(Smooth("-40,-76! -6,-88 16,-76 29,-92! 42,-76 64,-88 100,-78! 80,-30! -30,-30!"), Cream))
            + Cheek(-6, -76) + Cheek(66, -76) + Fill(Smooth("22,-80 36,-80 29,-71"), EyeInk),
        ["eyes"] = CuteEyes(8, 52, -93, Orange),
        ["mouth"] = CuteMouth(29, -70, 6.4),
    };
}
