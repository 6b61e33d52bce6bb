/*
 * Derives the title's figures from those of Lamplighter and Wickmoth by swapping, moving and
 * removing named parts. Pose gives the hero new legs and a pole and tilts his head, while Aloft
 * renames the moth and drops its shadow, skins and portrait.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The figures that differ on the title: the hero, on his toes with the lighting pole, and a moth too high for a shadow.</summary>
public sealed class TitleFigures : FigurePainter
{
    /// <summary>
    /// Turning (-122, -138) by this about (4, -60) leads to about (-135, -113), a step of (-13,
    /// 25). Pose moves the lantern by that step and Joints names that point, so change the three
    /// together.
    /// </summary>
    private const double HeadTilt = -11;

    public override IEnumerable<Figure> Figures() =>
    [
        new("title_lamplighter", "Hood")
        {
            Scale = 2.1,
            Density = 2.1,
            Joints = "face:15,-103 hood-tip:-38,-152 lantern:-135,-113",
            Gains = "arm-weapon:.15 weapon:.25 body:.7",
            Parts = Pose(new Lamplighter().Figures().Single().Parts),
        },
        Aloft(new Wickmoth().Figures().Single()),
    ];

    private static Figure Aloft(Figure moth)
    {
        var parts = moth.Parts;
        parts.Remove("shadow");
        return moth with { Name = "title_Wickmoth", Density = 1, Skins = [], Parts = parts, Portrait = null };
    }

    private static Parts Pose(Parts parts)
    {
        parts.Remove("shadow");
        // The head of the pole is drawn around (0, 0) and then moved to the pole's upper end,
        // where the golden disc hides the cut.
        parts["weapon"] = Piece(Polygon("61,4 69,4 94,-180 87,-181", 3), "#9A5A3C", edge: 2.6, shade: 2.5, rim: 1.5)
            + (Detail(Ellipse(0, 0, 7), Gold, edge: 2.2) + Glow(2, -16, 34)
                + Detail(Smooth("3,-38! 13,-17 2,-2 -9,-16"), "#FFB03C", Fill(Smooth("3,-25! 8,-15 2,-6 -3,-15"), "#FFF8D0"), 2))
                    .At(91, -184);
        parts["leg-back"] = OnToes(22);
        parts["leg-front"] = OnToes(-14);
        parts["mouth"] = parts["mouth"].Usually("open");

        // The lantern goes with the tip of the hood, but hangs straight.
        parts["lantern"] = parts["lantern"].Each((_, lantern) => lantern.At(-13, 25));
        foreach (string slot in new[] { "hood-tip", "head", "eyes", "mouth" })
            parts[slot] = parts[slot].Each((_, drawing) => drawing.Turned(HeadTilt, 4, -60));
        return parts;
    }

    /// <summary>
    /// Only the shoe's shape is moved by x; its pattern is not, so it has x in its own numbers. The
    /// shoe comes last and covers the end of the leg.
    /// </summary>
    private static Drawing OnToes(double x) => Part(RoundBox(x - 11, -38, 22, 44, 8), "#36507F", edge: 3)
        + Part(Smooth("-13,-2 9,-2 13,8 24,17 20,24 4,24 -6,17 -15,8").At(x, 0), Brown,
            Fill(RoundBox(x - 20, -6, 36, 10, 4), Lit(Brown, .5)), 3);
}
