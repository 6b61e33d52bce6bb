using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The hero of the title: on his toes, looking up along the lighting pole that he holds in place of a weapon.</summary>
public sealed class TitleLamplighter : FigurePainter
{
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
    ];

    private static Parts Pose(Parts parts)
    {
        parts.Remove("shadow");
        parts["weapon"] = Piece(Polygon("63,4 71,4 86,-172 79,-173", 3), "#9A5A3C", edge: 2.6, shade: 2.5, rim: 1.5)
            + Detail(Ellipse(83, -176, 7), Gold, edge: 2.2) + Glow(85, -192, 34)
            + Detail(Smooth("86,-214! 96,-193 85,-178 74,-192"), "#FFB03C", Fill(Smooth("86,-201! 91,-191 85,-182 80,-191"), "#FFF8D0"), 2);
        parts["leg-back"] = OnToes(22);
        parts["leg-front"] = OnToes(-14);
        parts["mouth"] = parts["mouth"].Usually("open");

        // The lantern goes with the tip of the hood, but hangs straight.
        parts["lantern"] = parts["lantern"].Each((_, lantern) => lantern.At(-13, 25));
        foreach (string slot in new[] { "hood-tip", "head", "eyes", "mouth" })
            parts[slot] = parts[slot].Each((_, drawing) => drawing.Turned(HeadTilt, 4, -60));
        return parts;
    }

    private static Drawing OnToes(double x) => Part(RoundBox(x - 11, -38, 22, 44, 8), "#36507F", edge: 3)
        + Part(Smooth("-13,-2 9,-2 13,8 24,17 20,24 4,24 -6,17 -15,8").At(x, 0), Brown, Fill(RoundBox(x - 20, -6, 36, 10, 4), Lit(Brown, .5)), 3);
}
