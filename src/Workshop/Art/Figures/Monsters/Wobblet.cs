/*
 * Draws a jelly monster as named parts, with feet, side face and lit top all shaded from the one
 * colour that Draw is given.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A jelly cube under whipped cream. Somebody is still looking for that spoon.</summary>
public sealed class Wobblet() : Monster("Hopper", "teal:#35C4B4 pink:#F777AA")
{
    protected override string Joints => "foot-back:28,-22 foot-front:-28,-22 body:0,-24 face:-18,-70 top:0,-122";
    protected override string Gains => "top:.5";

    /// <summary>
    /// The steel handle comes before the cube, which hides its lower end. The rest of the spoon is
    /// one white fill over the jelly: stem and bowl are joined first, since two fills at .62 would
    /// show a brighter patch of about .86 where they overlap. The cherry reaches down to -160 and
    /// the cream up to -165, so they touch.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(66, 11),
        ["foot-back"] = Stub(30, Deeper(colour, .3), .8),
        ["foot-front"] = Stub(-30, Deeper(colour, .3), .8),
        ["body"] = Limb("M50 -104L74 -146", Steel, 10) + Part(Polygon("-62,-112 -36,-132 60,-130 68,-32 38,-12 -68,-14", 14), colour,
            Fill("M32 -110L70 -140L80 -20L38 0Z", Deeper(colour, .3), .7) + Fill("M-70 -110H32L70 -136H-50Z", Paler(colour, .5))
            + Fill(((Shape)"M60 -122L36 -60").Thick(8) | Ellipse(0, 0, 13, 19).At(30, -44, 1, 22), White, .62)
            + Spots("-50,-30,5 -38,-24,3 54,-62,4", White, .5) + Line("M-54 -98L-56 -80", White, 5, .8)),
        ["eyes"] = Glare(-36, 4, -80, 16, colour, 14),
        ["mouth"] = FangMouth(-18, -54, 17, 16),
        ["top"] = Piece(Puff("-26,-128,13 -4,-126,15 18,-128,13 -14,-144,14 8,-144,14 -3,-154,11"), "#FFF8EC",
            Line("M-26 -136Q-4 -128 20 -138", "#F0C0B8", 3)) + Cherry(-3, -170, 10),
    };
}
