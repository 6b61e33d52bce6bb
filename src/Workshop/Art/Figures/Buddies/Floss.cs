/*
 * Draws a four-legged buddy as data: Joints places the points its pieces hang on, Parts holds the
 * drawings, and Gains sets a factor for one joint. Names tie the three together, so a key such as
 * "leg-far-back" must be spelled alike in Joints and Parts. Both use the same coordinates, with y
 * growing more negative upwards. Parts builds its drawings anew on each read.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>An alpaca with a coat of pink candyfloss, on legs of wooden sticks.</summary>
public sealed class Floss() : Buddy(115, "Floss", "Trotter")
{
    private const string Sugar = "#FFA6CC", BlueSugar = "#9FD4FA", Face = "#FFF3E0", Wood = "#EBC088";

    /// <summary>
    /// The x of a leg joint equals the x given to Leg in Parts, so move a leg in both places. The
    /// far pair stands 14 to the right of the near pair: -38 and -24, 14 and 28.
    /// </summary>
    protected override string Joints => """
        tail:-54,-70 leg-far-back:-24,-34 leg-far-front:28,-34 leg-near-back:-38,-34 leg-near-front:14,-34 body:-8,-50
        head:28,-76 face:44,-138
        ear-far:22,-162 ear-near:56,-162 top:38,-160
        """;

    protected override string Gains => "head:.6";

    /// <summary>
    /// Puff takes circles as x,y,radius; the eighth one of the body sits in the middle of the ring
    /// made by the others. An ear and its pink inside repeat the same position and turn, so change
    /// both together or the inside slips out of place.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(60, 10),
        ["tail"] = Piece(Puff("-68,-80,12 -62,-90,9 -76,-72,8"), BlueSugar),
        ["leg-far-back"] = Leg(-24, Shaded(Wood), 4.5, 48),
        ["leg-far-front"] = Leg(28, Shaded(Wood), 4.5, 48),
        ["leg-near-back"] = Leg(-38, Wood, 4.5, 48),
        ["leg-near-front"] = Leg(14, Wood, 4.5, 48),
        ["body"] = Part(Puff("-44,-66,19 -26,-80,19 -2,-80,19 26,-64,22 14,-48,17 -10,-46,17 -34,-48,17 -10,-62,24"), Sugar,
            Line("M-44 -62q6 10 16 4M-18 -76q10 -6 16 4M-14 -50q8 8 18 0", "#FFE0EE", 3.6)),
        ["ear-far"] = Piece(Drop(36, 16).At(24, -156, turn: -30), Face, Fill(Drop(28, 7).At(24, -156, turn: -30), Pink), shade: 2),
        ["ear-near"] = Piece(Drop(36, 16).At(54, -156, turn: 26), Face, Fill(Drop(28, 7).At(54, -156, turn: 26), Pink), shade: 2),
        ["head"] = Part(Puff("28,-84,20 32,-102,19 18,-122,14 12,-140,13 62,-122,12 38,-120,20"), Sugar,
            Line("M22 -92q8 8 18 2", "#FFE0EE", 3.6))
            + Piece(Ellipse(42, -138, 30, 26), Face) + Cheek(23, -129, 6, 4.5)
            + Piece(Ellipse(49, -126, 15, 12), "#FFFBF2", null, 2, 2, 0, "#D9A8A0")
            + Fill(Smooth("45,-133 54,-133 49.5,-129"), EyeInk),
        ["eyes"] = CuteEyes(31, 59, -142, Face, 5.6, 8),
        ["mouth"] = CuteMouth(49, -127, 5),
        ["top"] = Piece(Puff("24,-162,10 36,-170,13 50,-165,11 40,-160,8"), BlueSugar),
    };
}
