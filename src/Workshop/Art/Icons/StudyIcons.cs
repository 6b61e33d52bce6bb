/*
 * Builds the study icons, which go on the sheet "Studies", and three meditation icons, which are
 * added without that call. Subjects lists the exam and passive icons, joining motifs with Marked
 * or using the drawings below. Meditation sets what is gained above a shared lotus. Pellet and
 * Drone serve several passive icons, so a change to either shows in each of them. Terms added
 * later cover earlier ones.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Picture;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The subjects of the exam hall, what only the lab and the academy teach, and the three meditations.</summary>
public sealed class StudyIcons : IPainter
{
    /// <summary>
    /// Shot colours both the pellets and the drone's eyes.
    /// </summary>
    private const string Wood = "#C98A4A", Shot = "#6FE6D8";

    public IEnumerable<Picture> Paint() =>
    [
        .. Subjects().OnSheet("Studies"),
        Meditation("gold", Coin()),
        Meditation("attack", Sword().Scaled(1.1)),
        Meditation("cooltime", Hourglass()),
    ];

    /// <summary>
    /// In the ammunition box the pellets stand at x -28, 0 and 28. At scale .9 they reach down to
    /// 31.8, and the crate, drawn after them from 10 to 42, hides their lower ends.
    /// </summary>
    private static Picture[] Subjects() =>
    [
        Icon("icon_exam_reading", OpenBook()),
        Icon("icon_exam_sums", Abacus()),
        Icon("icon_exam_manners", Teacup()),
        Icon("icon_exam_geography", Map()),
        Icon("icon_exam_music", Drum()),
        Icon("icon_exam_gymnastics", Dumbbell()),
        Icon("icon_exam_cookery", CooksHat()),
        Icon("icon_exam_history", Column()),
        Icon("icon_exam_silence", Bell().Scaled(.95) + Stroke()),
        Icon("icon_exam_naps", Cushion("#8FA8F0").At(0, 10) + Snores().At(-4, 0)),

        Icon("icon_passive_idlerewardtime", Marked(Crescent(), ClockFace())),
        Icon("icon_passive_labresearchreduce", Marked(Flask(), Hourglass())),
        Icon("icon_passive_fairydewgainrate", Marked(Dew(), Arrow(PaleGold))),
        Icon("icon_passive_droneattackrate", Marked(Drone(), Burst())),
        Icon("icon_passive_droneattackspeedrate", Marked(Drone(), Chevron(1).At(-20, 0) + Chevron(1).At(18, 0))),
        Icon("icon_passive_droneautocharge", Cycle(Gold).Scaled(1.1) + Pellet().Scaled(.5)),
        Icon("icon_passive_droneammomax", Repeat(3, i => Pellet().At(i * 28 - 28, -6, .9))
            + Piece(RoundBox(-45, 10, 90, 32, 7), Wood, Line("M-50 26H50", Brown, 3, .6))),
        Icon("icon_passive_droneammocharge", Pellet().At(-14, 0, 1.05, 14) + Bolt().At(22, 6, .72)),
    ];

    /// <summary>
    /// The lotus is flattened to .72 of its height before it is moved down. The gain is scaled
    /// again here, so the sword at 1.1 ends up at about .75.
    /// </summary>
    private static Picture Meditation(string name, Drawing gain) =>
        Icon($"icon_meditation_{name}", Lotus().Scaled(1, .72).At(0, 18) + gain.At(0, -17, .68));

    /// <summary>
    /// Centred on the origin, so that callers can scale and tilt it about its middle.
    /// </summary>
    private static Drawing Pellet() => Piece(RoundBox(-13, -42, 26, 84, 13), Shot, Line("M-3 -28V20", White, 6, .8), outline: "#1E494B");

    /// <summary>
    /// Rotor and tail come before the body, which covers where they join it.
    /// </summary>
    private static Drawing Drone() =>
        Cord("M0 -20V-34", Gold, 6) + BothSides(side => Detail(Ellipse(side * 22, -37, 22, 7), Coral)) + Detail(Ellipse(0, -37, 6), Gold)
        + Piece(Polygon("-20,10 -48,-12 -48,30", 7), Teal) + Piece(Ellipse(0, 10, 35, 32), Cream, Fill(Ellipse(-10, 52, 46, 22), Teal))
        + Detail(RoundBox(-17, -8, 44, 30, 14), "#3B2A78") + Line("M-8 10q4 -9 8 0M10 10q4 -9 8 0", Shot, 3.6);

    /// <summary>
    /// The page shape is mirrored by Scaled, but its lines are not, so side is written into their
    /// path. The lines start at y -14, -1 and 12.
    /// </summary>
    private static Drawing OpenBook() => Piece(Polygon("-47,-22 47,-22 47,36 8,36,2 0,40 -8,36,2 -47,36", 5), Blue)
        + BothSides(side => Piece(((Shape)"M0 -24Q18 -40 41 -31V26Q18 18 0 31Z").Scaled(side, 1), Cream,
            Repeat(3, i => Line($"M{side * 9} {i * 13 - 14}q{side * 11} -7 {side * 23} -4", "#C79A78", 4)), edge: 2.8))
        + Detail(Polygon("14,24 25,23 25,46 19.5,41 14,46", 1.5), Coral, edge: 2.4);

    /// <summary>
    /// Left counts the beads pushed to the left, from 0 to 4. Beads on one side are 12 apart, twice
    /// their radius of 6, and so touch; the two offsets differ by 16, which opens the gap. With
    /// Left 1 they sit at -26, 2, 14 and 26.
    /// </summary>
    private static Drawing Abacus() => Piece(RoundBox(-43, -38, 86, 76, 10), Wood, Fill(RoundBox(-34, -29, 68, 58, 5), "#5A2A5E"))
        + Each([(Y: -19, Left: 1, Colour: Coral), (Y: 0, Left: 3, Colour: Gold), (Y: 19, Left: 2, Colour: "#5FC8F2")], rod =>
            Line($"M-33 {rod.Y}H33", Cream, 2.5)
            + Repeat(4, i => Detail(Ellipse(i * 12 + (i < rod.Left ? -26 : -10), rod.Y, 6, 7.5), rod.Colour, edge: 1.4)));

    /// <summary>
    /// The handle comes before the cup, which hides its inner side. The dots lie at x -22, -3 and
    /// 16, the middle one 4 lower.
    /// </summary>
    private static Drawing Teacup() => Line("M-14 -24q-9 -8 0 -14q5 -4 2 -8M8 -24q-9 -8 0 -14q5 -4 2 -8", Ivory, 5, .85)
        + Piece(Ellipse(-2, 35, 44, 9), Cream) + Cord(Ellipse(31, 6, 12), Pink, 6)
        + Piece(Smooth("-38,-12! 32,-12! 27,18 -3,35 -33,18"), Pink, Repeat(3, i => Fill(Ellipse(i * 19 - 22, 12 + i % 2 * 4, 4.5), Cream)))
        + Detail(Ellipse(-3, -12, 35, 7), Cream, Fill(Ellipse(-3, -10, 29, 5), "#B9693A"));

    /// <summary>
    /// The faint brown box shades the middle panel from x -15 to 15, where the outline has its
    /// folds; move a fold and the box must follow.
    /// </summary>
    private static Drawing Map() => Piece(Polygon("-44,-28 -15,-38 15,-28 44,-38 44,28 15,38 -15,28 -44,38", 3), "#FFE6B0",
        Fill(Smooth("-50,8 -30,-4 -10,14 -20,44 -50,44"), "#8BD06A") + Fill(Smooth("10,-44 50,-44 50,-18 26,-18"), "#7CC8F7")
        + Fill(RoundBox(-15, -50, 30, 100), Brown, .14) + Line("M-32 -14Q-8 -26 -2 -2T16 14", Brown, 4, dash: (3, 8))
        + Line("M21 1l15 15M21 16l15 -15", Coral, 6.5));

    /// <summary>
    /// The skin is centred on the body's flat top at y -6 and covers that edge; the sticks come
    /// last to lie on it.
    /// </summary>
    private static Drawing Drum() => Piece("M-38 -6V28A38 14 0 0 0 38 28V-6Z", Coral,
        Line("M-38 4L-22 34L-8 12L6 38L20 10L36 30", PaleGold, 3.5) + Line("M-40 26A40 14 0 0 0 40 26", Gold, 8))
        + Piece(Ellipse(0, -6, 39, 15), Gold, Fill(Ellipse(0, -7, 33, 10.5), Ivory))
        + BothSides(side => Cord($"M{side * 42} -42L{side * 14} -17", Wood, 5) + Detail(Ellipse(side * 13, -16, 7), Cream));

    /// <summary>
    /// Bar and discs are each turned by -30 about the origin, so the angles must agree. The taller
    /// disc comes second and overlaps the outer one. Height / 2 divides whole numbers, so an odd
    /// height would sit off centre.
    /// </summary>
    private static Drawing Dumbbell() => Piece(RoundBox(-50, -6, 100, 12, 6).At(0, 0, turn: -30), Steel, shade: 3)
        + BothSides(side => Each([(X: 38, Height: 36), (X: 24, Height: 56)], disc =>
            Piece(RoundBox(side * disc.X - 8, -disc.Height / 2, 16, disc.Height, 7).At(0, 0, turn: -30), Periwinkle)));

    /// <summary>
    /// Puffs and crown are united first, which leaves no outline between them; the band then covers
    /// the lower edge.
    /// </summary>
    private static Drawing CooksHat() =>
        Piece(Ellipse(-25, -10, 20) | Ellipse(0, -21, 24) | Ellipse(25, -10, 20) | RoundBox(-27, -10, 54, 40), "#FFF8EA",
            Line("M-12 4V20M12 4V20M0 0V20", "#E5BEA8", 3.5))
        + Piece(RoundBox(-30, 22, 60, 20, 6), Coral);

    /// <summary>
    /// Base and capital come after the shaft and cover its ends. In each leaf the third value is
    /// the turn.
    /// </summary>
    private static Drawing Column() => Piece(RoundBox(-22, -22, 44, 56), "#FFEBD0", Line("M-11 -14V26M0 -14V26M11 -14V26", "#D9A88E", 4))
        + Piece(RoundBox(-33, 31, 66, 13, 4), "#F2D5B8") + Piece(RoundBox(-30, -42, 60, 20, 4), "#F2D5B8")
        + BothSides(side => Detail(Ellipse(side * 29, -28, 13), "#FFEBD0", Line(Arc(side * 29, -28, 6, 6, 0, 290), "#C79A78", 3)))
        + Each([(-20, 28, -40), (-16, 24, 30), (-24, 12, -20)], leaf =>
            Detail(Drop(18, 13).At(leaf.Item1, leaf.Item2, turn: leaf.Item3), Green, edge: 2.2));
}
