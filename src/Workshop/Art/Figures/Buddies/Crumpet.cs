/*
 * Draws a hamster holding a seed, with a buttered crumpet for each cheek, and passes it to Buddy
 * for the "Strutter" rig. Parts holds the whole figure, and Cake draws one cheek that the head
 * slot uses twice. The face is laid out around x 6: the eyes stand 19 to either side of it, the
 * cakes 48, and the mouth is right on it.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A hamster with cheeks like two buttered crumpets, and seeds in every hole.</summary>
public sealed class Crumpet() : Buddy(112, "Crumpet", "Strutter")
{
    private const string Fur = "#F5AE48", Paws = "#FFB0B0";

    protected override string Joints => """
        tail:-34,-24 limb-back:28,-48 foot-back:18,-20 foot-front:-16,-20 body:0,-28 head:2,-60 face:6,-96 top:4,-128 limb-front:-30,-46
        """;

    protected override string Gains => "limb-back:.7 limb-front:.7 top:.35";
    /// <summary>
    /// These are slot names from Parts. Leaving out the body, limbs and shadow limits the icon to
    /// the head; without this override Buddy passes null and the icon shows the whole figure.
    /// </summary>
    protected override string PortraitSlots => "top head eyes mouth";

    /// <summary>
    /// The seed in limb-back is drawn upright around 0,0, then turned by 80 and moved to 62,-26.
    /// The arm added after it is already in figure coordinates and ends at 48,-28, so seed and arm
    /// must be moved together. The ears stand at x -28 and 36, both 32 from the head's centre at 4.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(54, 9),
        ["tail"] = Piece(Ellipse(-44, -22, 9, 8), Cream, shade: 2),
        ["foot-back"] = Paw(18, Paws),
        ["foot-front"] = Paw(-16, Paws),
        ["limb-back"] = Piece(Smooth("0,-28! 10,-2 0,10 -10,-2"), "#7A4A52", Line("M-4 6L-2 -22M4 6L2 -22", Cream, 2.2), 2.8, 0)
            .At(62, -26, turn: 80) + Limb("M28 -44L48 -28", Fur, 15),
        ["body"] = Part(Ellipse(0, -42, 42, 33), Fur, Fill(Ellipse(6, -34, 26, 26), Cream)),
        ["limb-front"] = Limb("M-30 -46Q-30 -32 -16 -30", Fur, 14) + Detail(Ellipse(-13, -30, 6.5), Paws, edge: 2.4),
        ["top"] = Each([-28, 36], x => Piece(Ellipse(x, -132, 16, 17), Fur, Fill(Ellipse(x, -131, 9, 10), Pink))),
        ["head"] = Part(Ellipse(4, -96, 47, 42), Fur, Fill(Smooth("6,-128! 16,-98 34,-70 6,-50 -22,-70 -4,-98"), Cream))
            + Cake(-42, -76) + Cake(54, -76) + Fill(Smooth("1,-92 11,-92 6,-86"), "#E8607F"),
        ["eyes"] = CuteEyes(-13, 25, -104, Fur, 7, 9.5),
        ["mouth"] = ToothyMouth(6, -84, 8),
    };

    /// <summary>
    /// Everything is drawn around 0,0 and moved once at the end, so both cheeks are identical. The
    /// second Spots call repeats the centres of three of the seven holes with smaller radii, such
    /// as 1.8 inside 3.6, which puts a seed in the middle of each; a moved hole needs its seed
    /// moved too.
    /// </summary>
    private static Drawing Cake(double x, double y) => (
        Part(Ellipse(0, 0, 29, 27), "#E0923C", Fill(Ellipse(-1, -2, 24, 22), "#FFE0A0")
            + Spots("-14,-6,3.4 -9,9,3.6 4,13,3 15,4,3.6 13,-11,2.8 2,2,2.4 -18,4,2", "#B5622E")
            + Spots("-9,9,1.8 15,4,1.8 -14,-6,1.6", Wine), shade: 3)
        + Detail(RoundBox(-8, -6, 16, 12, 3).At(-2, -13, turn: -14), "#FFF08A", edge: 2, outline: "#C98A3E")).At(x, y);
}
