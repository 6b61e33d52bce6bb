/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. The
 * dragon's head is split in two: Hood lies behind the child's face, and Brim brings snout, teeth
 * and eye in front of it. Streamer and Horn draw the repeated pieces, one horn in each half, so
 * that the head stands between them.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A folded paper dragon's head as a hood, with a zigzag mane and streamers instead of a cape.</summary>
public sealed class PaperDragon() : Costume(109, "paperdragon")
{
    private const string Paper = "#27B2A4", Fold = "#147A7E";

    /// <summary>
    /// The teeth come before the snout in Brim, because their tops at y -144 reach 2 past its lower
    /// edge at -142 and are covered by it. The ring round the face is slightly smaller than Trim,
    /// 55 by 47, yet still larger than the face at 49 by 42. On the weapon, the shaft ends at -60,
    /// which is 14 inside the paper box that reaches down to -46, and the box's stripes run to x 20
    /// either way, past its sides at 15.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Coral, Cuff: Gold, Trousers: Fold, Boots: Gold)
    {
        Joints = "hood-tip:0,-124",
        Gains = "hood-tip:.3 cape:1.1",
        Cape = Streamer("M-14 -58C-50 -70 -64 -34 -88 -46S-112 -54 -122 -44", Gold)
            + Streamer("M-14 -54C-40 -50 -52 -18 -74 -26S-98 -24 -108 -14", Coral)
            + Streamer("M-14 -50C-30 -36 -36 -8 -62 -6", Paper),
        Coat = Part(CoatShape, Paper,
            Fill(Polygon("0,-76 22,-76 30,-6 -4,-6", 0), PaleGold) + Line("M0 -44L12 -38L26 -44M-1 -29L13 -23L28 -29", "#E09A3C", 3)),
        HoodTip = Part(Polygon("0,-176 -36,-206 -42,-178 -84,-184 -72,-152 -108,-138 -78,-118 -102,-88 -66,-86 -72,-56 -30,-68", 3), Coral,
            Fill(Polygon("0,-160 -52,-168 -54,-148 -82,-136 -62,-120 -76,-96 -40,-90", 2), Gold)),
        Hood = Horn(30, -180, 14) + Part(Polygon("-30,-180 50,-180 80,-130 76,-76 50,-54 -30,-54 -62,-94 -60,-148", 7), Paper,
                Fill(Polygon("-64,-94 -10,-110 -30,-50", 0), Fold, .55) + Fill(Polygon("-62,-148 -30,-184 0,-120", 0), Sunlight, .3))
            + Part(Ellipse(22, -106, 55, 47), Coral, edge: 3.2),
        Brim = Each([64, 86, 107], x => Detail(Polygon("-8,-144 8,-144 0,-127", 2).At(x, 0), Ivory, edge: 2.4))
            + Horn(-12, -184, -22)
            + Part(Polygon("-36,-150 -22,-190 30,-200 56,-174 94,-170 104,-186 122,-176 120,-142 10,-142 -24,-128", 4), Paper,
                Fill(Polygon("-40,-150 56,-158 126,-156 126,-120 -30,-120", 0), Fold, .5)
                    + Line("M30 -200L56 -158L-36 -150M56 -158L94 -170", Fold, 2))
            + Fill(Ellipse(108, -168, 4, 5), EyeInk) + Detail(Ellipse(16, -174, 15, 14), "#FFFBE6") + Eye(19, -173, 6.5, 9)
            + Detail(Polygon("-8,-186 0,-202 36,-190 14,-190", 2), Coral),
        Weapon = Shaft("#C98A4A", 60)
            + Piece(RoundBox(-15, -104, 30, 58, 4), Ivory, Line("M-20 -84L20 -100M-20 -62L20 -78M-20 -40L20 -56", Coral, 10))
            + Piece(Polygon("-23,-100 0,-136 23,-100", 4), Gold),
    };

    private static Drawing Streamer(Shape path, string colour) => Cord(path, colour, 9);

    /// <summary>
    /// Drawn upright with its foot around the origin, so x and y say where it grows from the head
    /// and turn tilts it about that foot.
    /// </summary>
    private static Drawing Horn(double x, double y, double turn) =>
        Piece(Polygon("-10,6 -12,-20 -28,-32 -12,-32 -14,-54 4,-28 10,6", 2).At(x, y, turn: turn), Gold, shade: 3);
}
