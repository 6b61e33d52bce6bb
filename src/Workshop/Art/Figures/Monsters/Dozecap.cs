/*
 * Draws a mushroom that rests with one eye shut and a bubble, and drops both in its other moods.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A mushroom whose cap hangs down like a nightcap. It keeps one eye open, in case.</summary>
public sealed class Dozecap() : Monster("Hopper", "periwinkle:#7A83EE blue:#3C9BD8")
{
    /// <summary>
    /// The top joint lies at the cap's brim, so the cap tips over the face from there.
    /// </summary>
    protected override string Joints => "foot-back:22,-22 foot-front:-22,-22 body:0,-30 face:-10,-70 top:0,-110";
    protected override string Gains => "top:.25";

    protected override Parts Draw(string colour)
    {
        // The eyes are made apart so that one can be shut alone. Both come from the same helper,
        // and the left one's moods are looked up in the right one: they need the same mood names.
        var (left, right) = (BallEyes([(-28, -74, 13, 10)], "#F3D3C0"), BallEyes([(10, -74, 16, -10)], "#F3D3C0"));
        // Only the normal mood swaps the left eye and adds the bubble to the mouth; the others
        // pass through unchanged. The cap is last and overlaps the top of the body.
        return new()
        {
            ["shadow"] = GroundShadow(56, 11),
            ["foot-back"] = Stub(24, Deeper(colour, .3), .85),
            ["foot-front"] = Stub(-22, Deeper(colour, .3), .85),
            ["body"] = Part(Smooth("-32,-120! 32,-120! 44,-72 50,-34 0,-14 -50,-34 -46,-72"), Cream, Cheek(28, -52) + Cheek(-42, -54, 6)),
            ["eyes"] = left.Each((mood, eye) => (mood == Moods.Normal ? ShutEye(-28, -72, 11, smiles: false) : eye) + right[mood]),
            ["mouth"] = FangMouth(-10, -48, 12, 13).Each((mood, mouth) => mood != Moods.Normal ? mouth
                : mouth + Detail(Ellipse(-56, -56, 15), "#CFF0FA", Spots("-61,-61,4", White), 2.2, outline: "#5A8FC8")),
            ["top"] = Part(Ellipse(-4, -106, 70, 14), Pink, Ticking("#C8508E", 12, 3), shade: 0)
                + Part(Smooth("-82,-108! -66,-146 -16,-180 44,-184 88,-156 100,-108! 76,-130 60,-134! 72,-106! -4,-112"), colour,
                    Spots("-44,-136,13 2,-158,11 22,-126,10 56,-162,9 -14,-124,5 86,-136,5", Cream))
                + Piece(Puff("94,-100,10 106,-100,10 100,-90,11"), Pink),
        };
    }
}
