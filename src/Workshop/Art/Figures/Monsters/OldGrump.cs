/*
 * Builds one figure in two skins, brown and steel. Figures creates the record with its joint text
 * and calls Stump once per skin, and Stump turns two colours into a full set of named parts. Keys
 * such as arm-back and top appear both as parts and as joints, so the two lists have to be kept in
 * step.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A one-eyed tree stump with branch arms and a moss cap: a giant's build at a monster's size.</summary>
public sealed class OldGrump : FigurePainter
{
    /// <summary>
    /// Nothing is cached: each call makes a new figure and draws both skins again.
    /// </summary>
    public override IEnumerable<Figure> Figures() =>
    [
        new("monster_OldGrump", "Brute")
        {
            // The art itself faces left, with the eye at x -14 and the mouth at x -12, so this
            // flag has to agree with the shapes in Stump.
            LooksLeft = true,
            Scale = .92,
            Stride = .45,
            Joints = """
                arm-back:44,-76 foot-back:52,-22 foot-front:-52,-22 body:0,-20 head:0,-70 face:-12,-70 top:-24,-122
                arm-front:-42,-60
                """,
            Gains = "arm-front:.45 arm-back:.45",
            Skins = { ["brown"] = Stump("#B9794A", "#7A4636"), ["steel"] = Stump("#B4C4E4", "#5E5C96") },
        },
    ];

    /// <summary>
    /// The far arm is painted in dark and the rear foot in a blend, which sets them behind the
    /// bark-coloured near limbs. The brow is added to the eye mood by mood: it drops 6 units from
    /// left to right for normal, bored and shut, drops 14 for angry, and rises 2 for whatever other
    /// mood comes in.
    /// </summary>
    private static Parts Stump(string bark, string dark) => new()
    {
        ["shadow"] = GroundShadow(72, 12),
        ["arm-back"] = Part(Smooth("30,-86 72,-92 92,-122! 104,-116! 100,-96 116,-98! 114,-84 84,-68 34,-62"), dark),
        ["foot-back"] = Part(Smooth("30,-52 62,-26 88,-4! 58,3 32,-4! 16,-6 14,-36"), Mix(bark, dark, .25)),
        ["foot-front"] = Part(Smooth("-30,-52 -64,-26 -90,-4! -60,3 -34,-4! -16,-6 -14,-36"), bark),
        ["body"] = Part(Smooth("-48,-126! -50,-70 -56,-34 -42,-14! -20,-6 -8,2! 8,2 20,-6 42,-14! 56,-34 50,-70 48,-126!"), bark,
                Line("M34 -110V-76M40 -60V-40M-42 -50V-30M22 -26V-14", dark, 5, .6))
            + Part(Ellipse(0, -126, 52, 17), "#FFDDA6",
                Line(Ellipse(0, -126, 35, 10), "#C98A4A", 4) + Line(Ellipse(0, -126, 17, 4.5), "#C98A4A", 4), shade: 0),
        ["arm-front"] = Part(Smooth("-36,-71 -64,-66 -84,-84 -92,-106! -104,-100! -100,-84 -118,-82! -114,-70 -96,-60 -70,-44 -38,-48"),
            bark),
        ["top"] = Part(Smooth("-28,-138! -44,-164 -38,-178! -22,-166 -18,-138!"), "#4FA650", null, 3.2, 3)
            + Piece(Smooth("-60,-116 -50,-140 -24,-148 2,-140 14,-122 4,-112 -8,-120 -18,-108 -30,-116 -42,-104 -54,-106"), "#7CB84A"),
        ["eyes"] = BallEyes([(-14, -78, 25, 0)], bark, "#8FE0E8", .42).Each((mood, eye) => eye + Line(
            mood switch { "normal" or "bored" or "shut" => "M-42 -102L14 -96", "angry" => "M-42 -106L12 -92", _ => "M-42 -104L14 -106" },
                dark, 9)),
        ["mouth"] = FangMouth(-12, -42, 27, 20, 3),
    };
}
