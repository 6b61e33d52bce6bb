/*
 * Draws a winged monster as named parts around the points in Joints. Draw builds the wings and
 * feelers from two local functions, Spot and Feeler, which take the body colour from the call they
 * sit in. The front wing has that colour plain, and the two others have some plum mixed in, which
 * sets them back.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A moth with eye spots, a fluffy collar and knobbed feelers.</summary>
public sealed class Wickmoth() : Monster("Flutter", "blue:#3C8FD0 teal:#1FA097")
{
    /// <summary>
    /// Shared by the head and the eyes, so whatever the eyes paint in it matches the skin around
    /// them.
    /// </summary>
    private const string Head = "#8E6AD8";

    protected override string Joints => """
        wing-back:-8,-76 wing-low:14,-62 wing-front:10,-80 body:4,-66 collar:0,-66 head:-6,-76 face:-14,-94
        top:-24,-116 top-2:-4,-120
        """;

    protected override Parts Draw(string colour)
    {
        return new()
        {
            ["shadow"] = GroundShadow(44, 8, opacity: .3),
            ["wing-back"] = Part(Smooth("-2,-80! -30,-140 -66,-160 -92,-140 -84,-102 -50,-74 -4,-62!"), Mix(colour, Plum, .25),
                Spot(-64, -126, 14)),
            ["wing-low"] = Part(Smooth("4,-72! 54,-58 76,-28 56,-2 28,-14 2,-46!"), Mix(colour, Plum, .2), Spot(50, -30, 11)),
            ["wing-front"] = Part(Smooth("0,-88! 26,-152 70,-180 112,-160 108,-112 70,-74 6,-60!"), colour,
                Spot(76, -130, 20) + Spot(44, -96, 8)),
            ["body"] = Part(Smooth("-4,-72 26,-66 34,-28 22,-2 8,12! -6,-4 -18,-30"), "#7A5AC0",
                Each([-42, -16], y => Band(y, 14, "#B59AF0", 9, 10, .8))),
            ["top"] = Feeler("M-22 -108Q-40 -150 -66 -148", -68, -148),
            ["top-2"] = Feeler("M-6 -110Q0 -156 -22 -170", -25, -171),
            ["collar"] = Part(Star(0, -66, 42, 33, 12, round: 6), Cream, shade: 4),
            ["head"] = Part(Ellipse(-12, -94, 38, 34), Head),
            ["eyes"] = BallEyes([(-30, -96, 13, 18), (4, -96, 14, -18)], Head, "#FFB84A"),
            ["mouth"] = FangMouth(-14, -76, 10, 9),
        };

        // The two inner discs scale and shift with r, so a spot keeps its look at any size: with r
        // 20 at x 76, the dark disc is 12.4 wide from its centre at 74, and the glint is 4 at 70.
        Drawing Spot(double x, double y, double r) => Fill(Ellipse(x, y, r), PaleGold)
            + Fill(Ellipse(x - r * .1, y, r * .62), Mix(colour, Plum, .45)) + Fill(Ellipse(x - r * .3, y - r * .3, r * .2), White);

        // The knob does not follow the stalk by itself: x and y have to be given close to where
        // the path ends, as with -66 -148 and -68, -148.
        Drawing Feeler(Shape stalk, double x, double y) => Line(stalk, OutlineOf(colour), 5) + Part(Ellipse(x, y, 7), PaleGold, null, 3, 0);
    }
}
