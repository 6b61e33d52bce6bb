/*
 * Draws the scarecrow, the borrowed shadow and the needle that fight beside their summoner, each
 * as a Figure made of named parts. All parts of a figure are drawn in the same coordinates, with
 * the ground near y 0, so they fit together without offsets. Colours and pieces such as Face,
 * Mitten, Dots and Stars come from SkillProps, and a change there shows here too.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.SkillProps;

namespace Quorvan.Workshop;

/// <summary>The three helpers that skills summon.</summary>
public sealed class SummonedHelpers : FigurePainter
{
    public override IEnumerable<Figure> Figures() => [Scarecrow(), BorrowedShadow(), Needle()];

    /// <summary>
    /// Only the arm on the right is a part of its own; the left one belongs to the body and moves
    /// with it. Both sleeves have the same height and size, so alter them together.
    /// </summary>
    private static Figure Scarecrow() => new("summon_Scarecrow", "Helper")
    {
        Density = 1,
        Parts = new()
        {
            ["shadow"] = GroundShadow(44, 10),
            ["arm"] = Piece(Star(72, -104, 22, 11, 7), Straw) + Part(RoundBox(8, -117, 60, 26, 10), Blue),
            ["body"] = Part(RoundBox(-7, -70, 14, 72, 5), Brown) + Piece(Star(-66, -104, 22, 11, 7), Straw)
                + Part(RoundBox(-62, -117, 60, 26, 10), Blue) + Piece(Star(0, -52, 36, 22, 9), Straw)
                + Part(Polygon("-28,-124 28,-124 40,-54 -40,-54", 10), Blue,
                    Fill(RoundBox(6, -88, 22, 22, 3), Coral) + Line("M-40 -96H40", Brown, 6) + Dots(Cream, 3.5, (-8, -110), (-8, -78))),
            ["head"] = Part(Ellipse(0, -158, 48, 42), Cream) + Face(6, -154, 1.25) + Detail(Polygon("6,-154 26,-148 6,-144", 2), Orange)
                + Part(Smooth("-76,-176! -36,-196! -24,-232 22,-236 38,-198! 78,-186! 0,-178"), Straw,
                    Line("M-40 -200Q0 -192 42 -204", Coral, 11)),
        },
    };

    /// <summary>
    /// The arm's joint is the very point where its cord starts, (16, -80). Moving one without the
    /// other would make the arm swing around a point beside its shoulder.
    /// </summary>
    private static Figure BorrowedShadow() => new("summon_Shadow", "Helper")
    {
        Density = 1,
        Joints = "arm:16,-80 head:0,-96",
        Parts = new()
        {
            ["arm"] = Cord("M16 -80Q46 -62 78 -78", Dusk, 16) + Mitten().At(96, -80, .6),
            ["body"] = Part(Smooth("-8,0! -40,-40 -36,-100 36,-100 34,-50 6,-22"), Dusk, Stars(4, 50, 60).At(0, -60)),
            ["head"] = Part(Ellipse(0, -150, 66, 60) | Smooth("20,-206 -40,-228 -100,-208 -122,-164! -88,-186 -52,-172"), Dusk)
                + Glow(-124, -144, 40, Lilac) + Detail(RoundBox(-136, -160, 24, 30, 9), Lilac) + Fill(Ellipse(14, -144, 44, 38), Plum0)
                + BothSides(side => Fill(Ellipse(18 + side * 17, -146, 8, 12), White)),
        },
    };

    /// <summary>
    /// Stands on its tip at the origin. The head part is the thread, whose joint lies in the middle
    /// of the eye cut out of the steel, so it turns where it is threaded.
    /// </summary>
    private static Figure Needle() => new("summon_Needle", "Helper")
    {
        Density = 1,
        Joints = "body:0,-90 head:0,-150",
        Gains = "body:2.5 head:2.5",
        Parts = new()
        {
            ["head"] = Cord("M-4 -150Q-50 -196 -84 -150T-170 -140", Pink, 5) + Sparkle(-84, -150, 14) + Sparkle(-170, -140, 18),
            ["body"] = Piece((Shape)"M0 0L-17 -150A17 24 0 0 1 17 -150Z" - Ellipse(0, -150, 6, 14), Steel) + Face(0, -118, .5),
        },
    };
}
