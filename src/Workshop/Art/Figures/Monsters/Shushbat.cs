/*
 * Describes a monster in violet and teal whose wings and ears come in pairs. Draw first makes one
 * wing and one ear outline around the origin, and the local functions Wing and Ear then place
 * copies of them. The joint list repeats the positions used there, so both must change together.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A small bat with enormous ears, for which everything is too loud.</summary>
public sealed class Shushbat() : Monster("Flutter", "violet:#9A52CC teal:#25A39C")
{
    /// <summary>
    /// Wing joints equal the roots that Draw passes to Wing, -16 and 20 at y -46.
    /// </summary>
    protected override string Joints =>
        "wing-back:-16,-46 wing-front:20,-46 body:2,-50 head:-4,-52 face:-10,-76 top:-26,-98 top-2:16,-100 arm:22,-38";

    protected override string Gains => "top:.35 top-2:.35 arm:.4";

    protected override Parts Draw(string colour)
    {
        // Both outlines must be assigned before the return below, since the local functions
        // capture them.
        var wing = Smooth("0,-4! 34,-40 66,-48! 86,-14 88,18! 70,6 56,24! 40,10 24,26! 0,14!");
        var ear = Smooth("-16,4! -26,-36 -12,-72 4,-90! 24,-56 28,-22 16,6!");
        // The raised finger reaches about y -70, past the mouth at -63, which makes the shushing
        // gesture. The feet belong to the body entry and have no joints.
        return new()
        {
            ["shadow"] = GroundShadow(44, 8, opacity: .3),
            ["wing-back"] = Wing(-1, -16),
            ["wing-front"] = Wing(1, 20),
            ["body"] = Each([-8, 14], x => Detail(Ellipse(x, -2, 6, 9), Gold))
                + Part(Ellipse(2, -32, 28, 29), colour, Fill(Ellipse(-2, -26, 17, 19), Paler(colour, .6))),
            ["top"] = Ear(-28, -94, -24),
            ["top-2"] = Ear(18, -96, 20),
            ["head"] = Part(Ellipse(-6, -76, 46, 36) | Polygon("-18,-106 -12,-124 -4,-112 4,-122 8,-104", 2), colour),
            ["eyes"] = Glare(-30, 10, -86, 14.5, colour),
            ["mouth"] = FangMouth(-11, -63, 21, 11),
            ["arm"] = Limb("M22 -38Q20 -22 4 -32", colour, 11)
                + Detail((RoundBox(-8, -10, 23, 19, 8) | RoundBox(-8, -34, 8, 32, 4)).At(-4, -36, 1, -8), Gold,
                    Line("M2 -41h9M3 -35h9", DeepGold, 2)),
        };

        // Mirroring comes before moving, so a side of -1 flips the wing about its own root; the
        // other way round, the root at -16 would land at 16. The veins take the same steps to stay
        // on the wing.
        Drawing Wing(int side, double x) => Part(wing.Scaled(side, 1).At(x, -46), "#4468C4",
            Line(((Shape)"M64 -44L56 24M64 -44L24 26").Scaled(side, 1).At(x, -46), "#8FB4F0", 3));

        // The pink inside is the same outline at .68, raised 4 units and then placed with the
        // ear's own turn, so it stays centred at either tilt.
        Drawing Ear(double x, double y, double turn) =>
            Part(ear.At(x, y, 1, turn), colour, Fill(ear.At(0, -4, .68).At(x, y, 1, turn), "#F9A4C0"));
    }
}
