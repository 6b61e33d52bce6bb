/*
 * Draws one monster as a set of named parts. Joints places points by name, Gains picks some of
 * those names out again, and Draw answers with a drawing under each part name. Wood and straw keep
 * their colours, while the bands, the scarf and the feet follow the colour that Draw is given.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A hand broom in a headscarf, whose bristles are its moustache.</summary>
public sealed class Whiskerbroom() : Monster("Strutter", "teal:#22A8A0 violet:#A052CC")
{
    private const string Wood = "#E4AC74", Straw = "#F7C552";

    protected override string Joints => """
        foot-back:-16,-26 foot-front:18,-26 body:0,-34 head:0,-80 face:-8,-108 top:0,-136 load:30,-120 limb-back:-26,-88
        limb-front:28,-88
        """;

    protected override double Scale => .92;
    /// <summary>
    /// These names have to match the ones in Joints. The back limb gets twice the value of the
    /// front one.
    /// </summary>
    protected override string Gains => "head:.3 limb-front:.3 limb-back:.6";

    /// <summary>
    /// The nine bristle lines fan out from 6 apart at the top (x -25 to 23) to 13 apart at the hem
    /// (x -54 to 50). Only the normal mood swaps the fangs for a small dark oval, centred on the
    /// same point. The moustache halves are mirrored before they are moved, so they meet at x -8:
    /// the tip at 52 lands on 44 and on -60.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(62, 10),
        ["limb-back"] = Cord("M-26 -88Q-52 -84 -62 -100", Brown, 6) + Detail(Ellipse(-64, -104, 8), Wood),
        ["limb-front"] = Cord("M28 -96Q72 -92 42 -62", Brown, 6),
        ["foot-back"] = Shank(-16, -34, Brown, colour),
        ["foot-front"] = Shank(20, -34, Brown, colour),
        ["top"] = Piece((RoundBox(-9, -196, 20, 66, 6) | Ellipse(1, -198, 14)) - Ellipse(1, -199, 6), Wood, Band(-176, 8, colour)),
        ["load"] = Piece(Drop(38, 22).At(30, -122, 1, 54), colour) + Piece(Drop(34, 20).At(30, -122, 1, 106), colour),
        ["body"] = Part(Polygon("-28,-86 28,-86 58,-26 40,-32 34,-20 18,-28 6,-18 -6,-28 -22,-18 -30,-30 -46,-22 -46,-32 -62,-28", 3),
            Straw,
            Repeat(9, i => Line($"M{i * 6 - 25} -80L{i * 13 - 54} -20", DeepGold, 2.2)) + Band(-52, 8, colour, 2)),
        ["head"] = Part(Smooth("0,-152 34,-134 38,-92 0,-74 -40,-92 -36,-134"), Wood)
            + Piece(Smooth("0,-156 36,-140 42,-104! 22,-124 -8,-132 -42,-122! -32,-146"), colour,
                Spots("-20,-141,4 2,-146,4 20,-135,4 33,-121,3", Cream)),
        ["eyes"] = Glare(-24, 8, -110, 13, Wood),
        ["mouth"] = FangMouth(-8, -72, 13, 14).Each((mood, mouth) => mood == Moods.Normal ? Fill(Ellipse(-8, -72, 6, 4), EyeInk) : mouth),
        ["moustache:face"] = BothSides(side =>
                Piece(Polygon("0,-96,4 24,-94,12 52,-64 36,-70 34,-60 22,-72 16,-66 0,-80", 2).Scaled(side, 1).At(-8, 0),
                Brown, Line(((Shape)"M8 -88L20 -74M20 -88L34 -72").Scaled(side, 1).At(-8, 0), Orange, 2.2)))
            + Detail(Ellipse(-9, -93, 8, 7), Coral),
    };
}
