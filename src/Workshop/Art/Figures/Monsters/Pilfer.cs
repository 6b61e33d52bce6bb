/*
 * Builds one figure in two skins, periwinkle and teal. Figures holds the joint layout and calls
 * Crow once per skin with a main and a lighter colour. Crow returns the named parts, mixing the
 * two skin colours with constants that stay the same in both skins. Part keys match joint names
 * where a part has a joint of its own; eyes and mouth have none, and the joint list offers face
 * instead.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A masked crow with a crest and a glowing sack.</summary>
public sealed class Pilfer : FigurePainter
{
    /// <summary>
    /// These colours don't vary by skin, so changing one alters periwinkle and teal alike.
    /// </summary>
    private const string Horn = "#F7A03C", DarkHorn = "#D06A30", Mask = "#3A1B56", Sack = "#C98A4A";

    public override IEnumerable<Figure> Figures() =>
    [
        new("monster_Pilfer", "Strutter")
        {
            // The beak tip lies at x -82 and the sack reaches x 92, so the art faces left as drawn
            // and the flag must match it.
            LooksLeft = true,
            Scale = .94,
            Joints = """
                tail:34,-46 load:30,-106 foot-back:22,-26 foot-front:-10,-26 body:4,-36 head:2,-96 face:-8,-106 top:2,-142
                limb-front:40,-98
                """,
            Skins = { ["periwinkle"] = Crow("#4B58B8", "#8E9AF0"), ["teal"] = Crow("#1C8590", "#6FD0C4") },
        },
    ];

    /// <summary>
    /// Tail and limb-front blend feathers with one fixed dark colour, at .35 and .18, so they
    /// follow the skin yet stand apart from the body. Beak gets two drawings: the first is a single
    /// bill with a darker underside, the second has separate halves whose tips lie at y -56 and
    /// -84, a gap of 28.
    /// </summary>
    private static Parts Crow(string feathers, string down) => new()
    {
        ["shadow"] = GroundShadow(56, 10),
        ["foot-back"] = Cord("M22 -34V-4M8 -2H30", Horn, 5.5, 3.25),
        ["foot-front"] = Cord("M-10 -34V-4M-24 -2H-2", Horn, 5.5, 3.25),
        ["tail"] = Part(Smooth("22,-62 66,-46 98,-20! 80,-18 74,-8! 52,-14 20,-28"), Mix(feathers, "#3A1440", .35)),
        ["load"] = Part(Smooth("30,-112 62,-128 92,-104 92,-66 60,-50 34,-68"), Sack,
            Spots("66,-88,14", Gold) + Spots("66,-88,8", PaleGold))
            + Part(Smooth("26,-122 40,-110 30,-96 14,-108"), Sack, null, 3.2, 3),
        ["top"] = Part(Smooth("-4,-140! -14,-172 -6,-180! 4,-166! 14,-184 22,-182! 20,-142!"), feathers),
        ["body"] = Part(Smooth("0,-150 38,-134 52,-80 40,-30 4,-16 -34,-30 -46,-80 -38,-132"), feathers,
            Fill(Ellipse(-8, -34, 30, 32), down, .75)),
        ["head"] = Part(Smooth("-46,-122 -10,-128 44,-120 48,-98 20,-92 -10,-98 -44,-92"), Mask, null, 2.6, 0, 0),
        ["eyes"] = BallEyes([(-28, -108, 12, 14), (10, -108, 13, -14)], Mask, "#FFD65C", ink: "#FFD65C"),
        ["mouth"] = Beak(
            Part(Smooth("-4,-96 0,-80 -20,-70 -62,-62 -82,-72! -58,-92 -26,-98"), Horn,
                Fill("M-100 -72Q-40 -82 10 -80V-50H-100Z", DarkHorn, .65)),
            Part(Smooth("-6,-84 -2,-72 -20,-60 -52,-52 -66,-56! -50,-70 -26,-82"), DarkHorn)
            + Part(Smooth("-4,-98 0,-84 -20,-80 -62,-76 -86,-84! -60,-100 -26,-104"), Horn)),
        ["limb-front"] = Part(Smooth("44,-108 52,-78 40,-50 8,-42! 4,-62 18,-94"), Mix(feathers, "#3A1440", .18),
            Line("M14 -50Q28 -58 34 -70M10 -62Q22 -68 28 -80", down, 3)),
    };
}
