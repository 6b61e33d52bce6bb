/*
 * Draws one complete fairy, with shadow, joints and parts spelled out here instead of coming from
 * Fairy. Figures returns a single Figure, whose Describe writes the text for the rig and whose
 * Pictures yields a sprite for each slot and mood. UpperWing, LowerWing and Hat build the drawings
 * for their slots. Coordinates start between the feet, and y is negative upwards.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The first fairy: bellflower hat and dress, a star wand, and one drop of dew, not tears.</summary>
public sealed class Dewdrop : FigurePainter
{
    private const string Bell = "#7C86F2", Vein = "#AEB6FF", Hair = "#FF8F7A", Stem = "#5DBB5A";

    /// <summary>
    /// The order of the parts is the order of the slots, from back to front, so moving an entry
    /// changes what covers what. The names "shadow" and "glow" matter too: Figure gives these slots
    /// half a pixel per unit and leaves them out at rest. The glow of the wand belongs to "arm", so
    /// it keeps the full density and stays.
    /// </summary>
    public override IEnumerable<Figure> Figures() =>
    [
        new("fairy_dewdrop_1", "Flutter")
        {
            // The same size as step 1 in Fairy: (15 + 1) / 20.
            Scale = .8,
            Joints = """
                wing-back:10,-62 wing-low:10,-56 wing-front:-10,-62 wing-low-2:-10,-56 body:0,-58 head:2,-74 face:8,-104 drop:46,-188
                arm:16,-64 tail:0,-28
                """,
            Parts = new()
            {
                ["shadow"] = GroundShadow(40, 7, opacity: .3),
                ["glow"] = Glow(0, -80, 112, "#D2FFE6", .75),
                ["wing-back"] = UpperWing(1),
                ["wing-low"] = LowerWing(1),
                ["wing-front"] = UpperWing(-1),
                ["wing-low-2"] = LowerWing(-1),
                ["tail"] = BothSides(side =>
                    Part(Smooth("-6,-4 6,-4 5,20 0,30! -5,20").At(side * 9, -26, turn: -side * 7), Stem, edge: 3.2)),
                ["body"] = Part(Smooth("-12,-76 12,-76 22,-50 38,-20! 22,-28 12,-12! 0,-26 -12,-12! -22,-28 -38,-20! -22,-50"), Bell,
                    Band(-76, 16, Stem) + Line("M0 -58V-30M-14 -54L-20 -34M14 -54L20 -34", Vein, 3)),
                ["head"] = Part(Smooth("-40,-112! -48,-84 -36,-66! -24,-74 -14,-84!"), Hair)
                    + Part(Smooth("44,-110! 54,-86 46,-68! 34,-74 24,-84!"), Hair)
                    + Part(Ellipse(4, -110, 42, 37), Skin,
                        Fill(Smooth("-60,-160! 60,-160! 56,-104! 44,-112 36,-124! 16,-112 -6,-112! -2,-120! -18,-104 -32,-98! -60,-90!"),
                            Hair),
                        shade: 4, rim: 0, shadeOpacity: .22)
                    + Cheek(-21, -92) + Cheek(33, -92, 7),
                ["eyes"] = CuteEyes(-9, 23, -106, Skin, 7, 10.5),
                ["mouth"] = CuteMouth(8, -94, 6.5).Usually("open"),
                ["hat"] = Hat().At(0, -9),
                ["drop"] = Part(Smooth("46,-191! 55,-173 46,-163 37,-173"), "#6FE8E0", Fill(Ellipse(43, -172, 2.4, 4), White), 3, 2, 0),
                ["arm"] = Cord("M46 -58L66 -92", Gold, 3.5) + Glow(70, -98, 34, "#FFF0A0", .9)
                    + Detail(Star(70, -100, 16, 8, 5, -76, 3), "#FFE25E")
                    + Part(Smooth("10,-70 30,-62 48,-64 50,-52 30,-48 8,-58"), Skin, null, 3.2, 3),
            },
        },
    ];

    /// <summary>
    /// Side is 1 or -1, and -1 mirrors at x = 0: the root at 4,-66 goes to -4,-66. The veins are a
    /// shape of their own and must be mirrored as well.
    /// </summary>
    private static Drawing UpperWing(int side) => GlassWing(
        Smooth("4,-66! 35,-119 79,-141! 99,-103 72,-70 8,-56!").Scaled(side, 1),
        ((Shape)"M12 -62Q51 -84 80 -125M45 -88L43 -113M58 -97L81 -94").Scaled(side, 1));

    private static Drawing LowerWing(int side) =>
        GlassWing(Smooth("4,-60! 53,-61 80,-31! 55,-15 6,-50!").Scaled(side, 1), ((Shape)"M12 -56Q47 -48 71 -32").Scaled(side, 1),
            "#A9E6D8");

    /// <summary>
    /// Drawn 9 units lower than worn. The stem ends at 46,-180, which Figures lifts to 46,-189,
    /// where the drop and its joint begin; move them together. The cap comes last to cover the root
    /// of the stem.
    /// </summary>
    private static Drawing Hat() => Cord("M2 -166Q0 -194 22 -196Q44 -196 46 -180", Stem, 4.6)
        + Part(Smooth("""
            0,-172 30,-162 48,-138 58,-112! 40,-120 30,-128! 18,-121 6,-130! -8,-119 -20,-126! -32,-115 -52,-108! -44,-138
            -26,-162
            """),
            Bell, Line("M4 -168V-136M-14 -162L-26 -136M22 -162L36 -138", Vein, 3.4))
        + Part(Smooth("-14,-166! -8,-174 2,-176 12,-174 20,-164! 10,-160 3,-154! -4,-162"), Stem, null, 3, 0);
}
