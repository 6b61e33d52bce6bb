/*
 * Supplies a single flying figure, the drone, by deriving from FigurePainter directly and filling
 * in a Figure itself. Joints and Parts are matched by name, as in "arm" or "tail". The eyes are a
 * Moods table with one drawing per mood, all placed on the dark screen. A call to Figures builds
 * the whole description again.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The drone: a round copter with smiling eyes on a dark screen, built by the lab to find lost lanterns.</summary>
public sealed class PilotLight : FigurePainter
{
    private const string Lamp = "#8FF6E4", Brass = "#C9792E";

    /// <summary>
    /// The moods keep the eyes in the same place so that a change of mood does not make them jump:
    /// a smiling eye at x -3 with half-width 6 spans -9 to 3, just as the "shut" line does, and the
    /// right one spans 14 to 26 in both.
    /// </summary>
    public override IEnumerable<Figure> Figures() =>
    [
        new("drone", "Flutter")
        {
            // Body, collar and head share the joint 0,-92, the centre of the round hull; the rotor
            // and its hub share 0,-150, their own centre. The mast runs from y -122, inside the
            // hull whose top is at -132, up to -148 under the hub. One blade is drawn on the right
            // and mirrored through Scaled(side, 1).
            Scale = .9,
            Density = 2,
            Plays = "idle:drone move:drone",
            Joints = "wing-back:-30,-92 body:0,-92 collar:0,-92 head:0,-92 face:8,-96 top:0,-150 top-2:0,-150 arm:30,-78 tail:0,-52",
            Parts = new()
            {
                ["glow"] = Glow(0, -40, 46, "#8FF0E0", .55),
                ["collar"] = Line("M0 -122V-148", OutlineOf(Gold), 8),
                ["top"] = Fill(Ellipse(0, -150, 56, 8), White, .45)
                    + BothSides(side => Part(Smooth("4,-154 30,-159 54,-151 30,-145 4,-148").Scaled(side, 1), Coral, edge: 3, shade: 0)),
                ["top-2"] = Detail(Ellipse(0, -150, 8), Gold),
                ["wing-back"] = Part(Smooth("-24,-100 -62,-116 -66,-96 -56,-78 -24,-82"), Teal),
                ["arm"] = Part(RoundBox(20, -86, 46, 17, 7), Gold, shade: 3) + Part(RoundBox(58, -90, 13, 25, 5), Brass, shade: 3),
                ["tail"] = Part(Smooth("-10,-56 10,-56 7,-42 -7,-42"), Gold, edge: 3, shade: 0)
                    + Fill(Smooth("-8,-40 8,-40 0,-20"), Vertical("#C8FFF2", "#5FE0CF"), .9),
                ["body"] = Part(Ellipse(0, -92, 42, 40), Cream, Band(-79, 50, Teal, 7))
                    + Part(Ellipse(8, -96, 27, 23), "#3A2258", Fill(Ellipse(2, -106, 22, 10), "#6E4A9A", .7), 3.2, 0, 0, Brass),
                ["eyes"] = new Moods
                {
                    ["normal"] = Each([-3, 20], x => ShutEye(x, -94, 6, smiles: true, 4.5, Lamp)),
                    ["shut"] = Line("M-9 -94H3M14 -94H26", Lamp, 4.5),
                    ["angry"] = Line("M-9 -99L3 -94M26 -99L14 -94", Lamp, 4.5),
                    ["hurt"] = Line("M-8 -100L2 -94L-8 -88M25 -100L15 -94L25 -88", Lamp, 4),
                },
            },
        },
    ];
}
