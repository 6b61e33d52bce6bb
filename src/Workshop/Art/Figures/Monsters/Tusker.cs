/*
 * Describes a four-legged monster in coral and periwinkle through its colours, joint list and a
 * drawing made from one hide colour. The mane is a part of its own with the joint back, and the
 * part called head is the snout with nostrils and tusks. There is no mouth entry, so a change of
 * mood shows in the eyes.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A round boar with a jagged mane and cream tusks.</summary>
public sealed class Tusker() : Monster("Trotter", "coral:#D0655A periwinkle:#7F80DC")
{
    /// <summary>
    /// As a member of the class, this Ivory takes precedence over any constant of that name brought
    /// in by the static imports.
    /// </summary>
    private const string Mane = "#5A2A66", Ivory = "#FFF3D6";

    protected override string Joints => """
        tail:80,-74 leg-far-front:-20,-32 leg-far-back:56,-32 leg-near-front:-50,-32 leg-near-back:28,-32 body:0,-46
        back:20,-112 head:-28,-66 face:-36,-88 ear-near:24,-124
        """;

    /// <summary>
    /// Far legs mix the hide with the mane colour at .5 and are slightly thinner, 13 against 14, so
    /// they recede. The mane's lower edge lies well inside the body outline, which hides the seam.
    /// The eyes come before the head because they reach down to about y -75 while the snout begins
    /// at -78, and the snout should overlap them.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(84, 12),
        ["leg-far-back"] = Leg(56, Mix(colour, Mane, .5), 13, 42, Mane),
        ["leg-far-front"] = Leg(-20, Mix(colour, Mane, .5), 13, 42, Mane),
        ["tail"] = Cord("M72 -72Q104 -84 100 -104Q94 -114 88 -102", colour, 4.5, 3.25),
        ["back"] = Part(Smooth("""
            -40,-112! -34,-160 -26,-168! -10,-150! 2,-172 12,-178! 24,-152! 40,-166 50,-166! 56,-138! 72,-142 80,-136!
            78,-90 10,-74
            """), Mane),
        ["body"] = Part(Smooth("-62,-118 0,-140 62,-122 88,-76 74,-30 0,-16 -66,-26 -88,-70"), colour,
            Spots("56,-92,12 66,-64,8", Mix(colour, Mane, .3), .6)),
        ["leg-near-back"] = Leg(28, colour, 14, 42, Mane),
        ["leg-near-front"] = Leg(-50, colour, 14, 42, Mane),
        ["ear-near"] = Part(Smooth("6,-116! 24,-156 36,-154! 40,-120 24,-108"), colour,
            Fill(Smooth("14,-122! 26,-144 32,-142! 32,-120 24,-114"), "#F29A9A")),
        ["eyes"] = BallEyes([(-58, -88, 13, 20), (-16, -90, 15, -20)], colour),
        ["head"] = Part(Smooth("-40,-78 -8,-70 0,-46 -20,-30 -52,-30 -78,-40 -78,-66 -62,-76"), "#F5A08E")
            + Each([-54, -30], x => Fill(Ellipse(x, -54, 6, 9), "#8E3048"))
            + Piece(Smooth("-12,-36! 2,-34 10,-62! 20,-40 10,-18 -10,-20"), Ivory)
            + Piece(Smooth("-66,-34! -80,-34 -90,-58! -98,-36 -86,-18 -68,-20"), Ivory),
    };
}
