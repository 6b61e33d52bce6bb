/*
 * Draws a four-legged buddy whose spines are sewing pins, tying Parts to Joints by name. The pins
 * form the part "back", with a joint apart from the "body" one, and take their colours from
 * PinHeads. The hat is drawn around its own origin and then tilted onto the head.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A hedgehog with sewing pins for spines and a thimble as a hat.</summary>
public sealed class Thimble() : Buddy(108, "Thimble", "Trotter")
{
    private const string Spines = "#9A5438", Face = "#FFE2BC", Feet = "#E9A888";

    /// <summary>
    /// Indexed by pin number in Parts, so it needs at least as many entries as there are pins; a
    /// seventh pin without a seventh colour would throw.
    /// </summary>
    private static readonly string[] PinHeads = [Pink, PaleGold, "#6FD8E0", Coral, Pink, Periwinkle];

    protected override string Joints => """
        leg-far-back:-26,-24 leg-far-front:30,-24 leg-near-back:-40,-24 leg-near-front:14,-24 body:-8,-34 back:-14,-44
        head:26,-44 face:48,-66
        ear-near:16,-88 top:40,-94 tail:-66,-30
        """;

    protected override string Gains => "head:.7";

    /// <summary>
    /// Odd pins are 10 longer, and the fan turns by 19 per pin, from -84 for i 0 to 11 for i 5.
    /// Intersecting the star with the ellipse cuts the body off at y -12, though the star alone
    /// would reach 14. The thimble's dimples go four to a row by whole-number division, odd rows
    /// shifted by 4: i 5 gives x 0, y -22, and the last row has three.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(68, 10),
        ["tail"] = Cord("M-66 -30C-92 -34 -104 -14 -92 -12S-96 -40 -112 -30", Pink, 3, 2.2),
        ["leg-far-back"] = Leg(-26, Shaded(Feet), 9, 30),
        ["leg-far-front"] = Leg(30, Shaded(Feet), 9, 30),
        ["leg-near-back"] = Leg(-40, Feet, 9, 30),
        ["leg-near-front"] = Leg(14, Feet, 9, 30),
        ["back"] = Repeat(6, i => (Cord($"M0 -40V{-82 - i % 2 * 10}", Steel, 3, 2.2) + Detail(Ellipse(0, -86 - i % 2 * 10, 8), PinHeads[i]))
            .At(-14, -52, turn: 19 * i - 84)),
        ["body"] = Part(Star(-14, -54, 68, 55, 15, round: 4) & Ellipse(-14, -92, 110, 80), Spines,
            Line("M-50 -70l-10 -4l7 10M-28 -88l-7 -9l1 13M-46 -42l-11 0l9 8M-22 -60l-9 -6l4 12M-4 -90l-4 -10l-3 12", "#D9955E", 3)),
        ["head"] = Part(Smooth("36,-98 62,-88 74,-66 96,-58! 84,-40 54,-24 20,-28 6,-58 14,-86"), Face,
                Fill(Polygon("0,-110 70,-110 62,-86 50,-92 42,-82 32,-90 22,-78 14,-80 0,-60", 2), Spines))
            + Cheek(26, -50) + Detail(Ellipse(95, -58, 7, 6.5), "#E8607F"),
        ["ear-near"] = Piece(Ellipse(10, -84, 11, 12), Face, Spots("11,-83,6", Pink), 3, 2),
        ["eyes"] = CuteEyes(37, 62, -66, Face, 6, 9),
        ["mouth"] = CuteMouth(58, -48, 6.4),
        ["top"] = (Piece(Smooth("-20,0! -17,-26 -10,-39 0,-42 10,-39 17,-26 20,0!"), Steel,
                Repeat(11, i => Fill(Ellipse(i % 4 * 8 - 12 + i / 4 % 2 * 4, -14 - i / 4 * 8, 2), "#7F8FC0")))
            + Detail(RoundBox(-24, -7, 48, 10, 5), "#A9BEE0")).At(42, -96, turn: 12),
    };
}
