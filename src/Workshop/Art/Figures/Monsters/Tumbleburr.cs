/*
 * Describes a round monster in green and teal through its colours, joints, gains and a drawing
 * made from one body colour. The spikes are a separate star behind the ball, so they can turn
 * while body and face stay put. Dizzy draws the spiral eyes of the normal mood.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A thistle ball with a purple tuft, dizzy from its own rolling.</summary>
public sealed class Tumbleburr() : Monster("Hopper", "green:#68B84C teal:#25A8A0")
{
    /// <summary>
    /// The back joint lies close to the star's centre at 0,-76, so the spikes turn nearly in place.
    /// </summary>
    protected override string Joints => "back:0,-70 foot-back:22,-22 foot-front:-22,-22 body:0,-30 face:-10,-72 top:2,-122";
    /// <summary>
    /// A gain of 2.5 on the spikes against .6 on the tuft gives the impression of rolling.
    /// </summary>
    protected override string Gains => "back:2.5 top:.6";

    /// <summary>
    /// The star's inner radius of 46 is hidden by the body, 56 by 54, and its outer radius of 78
    /// leaves about 22 units of spike in view. Moods other than normal keep the Glare eyes. The
    /// mouth is tilted by -10 about a point near its own centre in every mood, so it stays in
    /// place.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(56, 11),
        ["back"] = Piece(Star(0, -76, 78, 46, 22, round: 1.5), Cream, edge: 2.8, shade: 0),
        ["foot-back"] = Stub(24, Deeper(colour, .45), .8),
        ["foot-front"] = Stub(-22, Deeper(colour, .45), .8),
        ["top"] = Part(Polygon("-14,-122 -50,-166 -28,-160 -30,-186 -10,-170 2,-196 14,-170 34,-186 32,-160 54,-166 18,-122", 3), "#B450D8",
                Line("M-6 -130L-22 -164M2 -130V-174M10 -130L26 -164", "#EBA8F8", 3), shade: 4)
            + Piece(Polygon("-24,-118 -26,-142 -10,-134 2,-146 14,-134 30,-142 26,-118", 3), Deeper(colour, .25)),
        ["body"] = Part(Ellipse(0, -72, 56, 54), colour,
            Line("M26 -112l9 7l2 -11M38 -88l10 6l1 -11M34 -58l10 6l2 -11M16 -34l10 5l2 -11M-14 -112l8 -8l6 9", Deeper(colour, .4), 3.2)),
        ["eyes"] = Glare(-30, 8, -80, 17, colour)
            .Each((mood, eyes) => mood != Moods.Normal ? eyes : Dizzy(-30, -78, 15) + Dizzy(8, -82, 20)),
        ["mouth"] = FangMouth(-12, -52, 16, 14).Each((_, mouth) => mouth.Turned(-10, -12, -50)),
    };

    /// <summary>
    /// The spiral's radius is .76 of the eye, which keeps it inside the rim. Its last argument also
    /// grows with r, 450 and 600 for the two eyes, so they don't look like copies.
    /// </summary>
    private static Drawing Dizzy(double x, double y, double r) =>
        Detail(Ellipse(x, y, r), "#FFEE9A", Line(Spiral(x, y, r * .76, 2, r * 30), EyeInk, 3), 3, 0, 0, EyeInk);
}
