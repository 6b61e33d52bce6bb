/*
 * Draws the signs for buttons, settings and the icons built on them, from envelopes and padlocks
 * to a cog. Methods are independent and stateless, and return a Drawing about the origin that
 * SignIcons, PassiveIcons or ShopIcons names and turns into a picture. Open strokes become areas
 * through Thick when they need the outline that Piece gives. Disc, Calendar and Book are holders
 * that take another motif as their sign. Parts that tilt together are bracketed and turned as a
 * group before upright parts are added.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// The signs on buttons and in the settings.
public static partial class Motifs
{
    public static Drawing Envelope() =>
        Piece(RoundBox(-43, -29, 86, 60, 10), Paper, Line("M-38 -22L0 10L38 -22", "#D59A68", 5)
            + Line("M-38 28L-12 4M38 28L12 4", "#E5BE90", 4))
        + Detail(Ellipse(0, 8, 12), Coral);

    /// <summary>
    /// The letter has to come between the back and the front pocket: its foot at y = 28 is then
    /// hidden, and it seems to stick out of the envelope.
    /// </summary>
    public static Drawing OpenEnvelope() => Piece(Polygon("-42,-8 0,-44 42,-8 42,40 -42,40", 8), "#E5BE90")
        + Detail(RoundBox(-29, -28, 58, 56, 5), "#FFFBEA", Line("M-16 -14H16M-16 -2H8", "#C79A78", 4.5))
        + Piece(Polygon("-42,-6,2 0,20 42,-6,2 42,40 -42,40", 8), Paper);

    /// <summary>
    /// Rows lie 19 apart, at y = -13, 6 and 25. The tick strokes are relative to their starting
    /// point, so moving a row means changing its M alone; the last row has a dot in place of a
    /// tick.
    /// </summary>
    public static Drawing Checklist() => Piece(RoundBox(-32, -36, 64, 80, 8), Paper,
            Line("M0 -13H20M0 6H20M0 25H20", "#C79A78", 6) + Line("M-21 -13l4 5l7 -9M-21 6l4 5l7 -9", "#35B79A", 5)
                + Fill(Ellipse(-16, 25, 4), "#E2C39E"))
        + Detail(RoundBox(-16, -44, 32, 15, 6), Coral);

    /// <summary>
    /// Four points make a tooth, and i / 4 is a whole-number division that picks one of eight teeth
    /// 45 degrees apart. For i = 5 that is tooth 1, at 45 - 9 = 36 degrees on the outer radius 45.
    /// The offsets -14, -9, 9, 14 have to rise, or the outline would cross itself. The hole is
    /// subtracted, so whatever lies behind the cog shows through.
    /// </summary>
    public static Drawing Cog(string colour = "#CDBBE0") => Piece(
        Polygon(Points(32, i => Polar(i % 4 is 1 or 2 ? 45 : 32, i / 4 * 45 + (i % 4) switch { 0 => -14, 1 => -9, 2 => 9, _ => 14 })), 4)
            - Ellipse(0, 0, 15), colour);

    public static Drawing Padlock(string colour = "#B9A2CC") => Cord("M-17 -4V-20Q-17 -38 0 -38Q17 -38 17 -20V-4", colour, 8, 4)
        + Piece(RoundBox(-31, -8, 62, 48, 11), colour) + Fill(Ellipse(0, 11, 7) | RoundBox(-3.5, 11, 7, 17, 3), "#4A2C5B");

    public static Drawing Bell() => Detail(Ellipse(0, 33, 10), "#F29A2C") + Detail(Ellipse(0, -39, 6), "#F29A2C")
        + Piece(Smooth("0,-36 21,-22 27,12! 39,27! -39,27! -27,12! -21,-22"), Sun, Line("M-40 13H40", "#E08A2C", 4, .7));

    /// <summary>
    /// Stems, beam and heads are united so that a single outline goes round the note.
    /// </summary>
    public static Drawing Note() => Piece(
        ((Shape)"M-14 26V-28L30 -36V16").Thick(9) | Polygon("-18,-34 34,-43 34,-24 -18,-15", 3) | Ellipse(-25, 28, 15, 12) | Ellipse(19,
            18, 15, 12), "#F5705E");

    public static Drawing Speaker() => Piece(Polygon("-44,-15 -22,-15,3 4,-38 4,38 -22,15,3 -44,15", 5), Gold)
        + Cord("M19 -14Q29 0 19 14M32 -27Q50 0 32 27", Cream, 6, 2.6);

    public static Drawing Phone() => Piece(RoundBox(-22, -40, 44, 80, 9), Periwinkle, Fill(RoundBox(-14, -30, 28, 52, 4), "#DDE2FF")
        + Fill(Ellipse(0, 31, 4), "#3B3578"))
        + Cord("M-36 -20Q-43 -10 -36 0T-36 20M36 -20Q43 -10 36 0T36 20", Butter, 5, 2.4);

    /// <summary>
    /// The brackets matter: Turned tilts the camera's parts as one, while the shake marks are added
    /// afterwards and stay where they are written.
    /// </summary>
    public static Drawing ShakingCamera() =>
        (Detail(RoundBox(-14, -35, 28, 15, 5), Teal)
            + Piece(RoundBox(-35, -24, 70, 52, 9), Teal, Fill(RoundBox(-60, -8, 120, 6), "#8FF0DC", .8))
            + Detail(Ellipse(0, 4, 17), Cream, Fill(Ellipse(0, 4, 9), EyeInk) + Fill(Ellipse(-4, 0, 3.4), White))).Turned(-9)
        + Cord("M-45 -32L-35 -42M45 34L35 43", Butter, 5, 2.4);

    /// <summary>
    /// Land may run past the rim, as the point (-46, -26) does at about 53 from the centre against
    /// a radius of 41; Piece trims it to the globe.
    /// </summary>
    public static Drawing Globe() => Piece(Ellipse(0, 0, 41), Blue,
        Each(["-46,-26 -20,-34 -4,-18 -16,-6 -10,8 -26,20 -44,6", "10,-40 36,-30 44,-6 26,-2 12,-14", "6,10 26,8 30,24 12,40 2,26"], land =>
            Fill(Smooth(land), "#8BE06A"))
        + Line("M0 -44Q-30 0 0 44M0 -44Q30 0 0 44M-44 0H44", "#DDF2FF", 3, .6));

    public static Drawing Page() => Piece(RoundBox(-31, -41, 62, 82, 8), Cream, Line("M-16 -22H16M-16 -6H16M-16 10H4", "#C79A78", 5.5))
        + Detail(Star(18, 27, 13, 10, 8, round: 2), Coral);

    public static Drawing Copies() =>
        Piece(RoundBox(-35, -40, 52, 62, 8), Lilac)
            + Piece(RoundBox(-16, -20, 52, 62, 8), Cream, Line("M-3 -2H23M-3 11H23M-3 24H13", "#B98AA8", 5));

    /// <summary>
    /// The stick is drawn with its left end at the origin, so At both moves that end to the hinge
    /// and tilts the stick about it. The fourth stripe starts at x = 81, past the end at 80, but
    /// leans back to 71 at its foot, so part of it still shows.
    /// </summary>
    public static Drawing Clapper() => Piece(RoundBox(-40, -14, 80, 54, 9), Coral, Fill(Polygon("-11,-3 19,12 -11,27", 3), "#FFF6E0"))
        + Piece(RoundBox(0, -18, 80, 18, 5), Cream, Repeat(4, i => Fill($"M{6 + i * 25} -20h12l-10 22h-12Z", Hole))).At(-39, -15, turn: -9);

    /// <summary>The red stroke through what is off or gone.</summary>
    public static Drawing Stroke() => Cord("M-36 -37L36 37", "#F0503F", 10, 4);

    public static Drawing Signal() => Cord("M-40 -12Q0 -48 40 -12M-24 9Q0 -13 24 9", "#8FD8F2", 11) + Piece(Ellipse(0, 28, 9), "#8FD8F2");

    public static Drawing Exit() =>
        Piece(RoundBox(-38, -42, 54, 84, 6), "#A9613F", Fill(RoundBox(-28, -31, 34, 64, 3), Butter)) + Arrow("#8BE06A", 90).At(18, 2, .66);

    public static Drawing Bin() =>
        Piece(Polygon("-27,-20 27,-20 21,42 -21,42"), "#B9A2CC", Line("M-12 -6L-10 28M12 -6L10 28M0 -6V28", "#7A5F96", 5))
        + Piece(RoundBox(-35, -32, 70, 13, 6) | RoundBox(-12, -42, 24, 14, 5), "#D6C4E6", shade: 3);

    public static Drawing Person() => Piece(Smooth("-38,42! -33,12 0,0 33,12 38,42!"), Teal) + Piece(Ellipse(0, -18, 23), Skin);

    public static Drawing ClockFace() =>
        Piece(Ellipse(0, 0, 42), Gold, Fill(Ellipse(0, 0, 31), "#FFF6E6") + Line("M0 -20V0L14 8", Wine, 7));

    /// <summary>
    /// The sign is neither shrunk nor trimmed here, so the caller has to fit it within the radius
    /// of 41, as ShopIcons does by scaling Cycle to .8.
    /// </summary>
    public static Drawing Disc(string colour, Drawing sign) => Piece(Ellipse(0, 0, 41), colour) + sign;

    public static Drawing Tick() => Piece(((Shape)"M-32 2L-10 26L34 -26").Thick(20), "#7BE07A");

    /// <summary>
    /// The tip is at x = 16, so 1 points right and -1 mirrors it to the left. Another value would
    /// stretch the sign, and 0 would flatten it.
    /// </summary>
    public static Drawing Chevron(int side) =>
        Piece(((Shape)"M-14 -30L16 0L-14 30").Thick(17).Scaled(side, 1), PaleGold, edge: 4.5, shade: 3);

    /// <summary>
    /// One arc covers 115 of its 180 degrees; the remaining 65 leave room for the arrowhead before
    /// the second copy, turned by 180, begins.
    /// </summary>
    public static Drawing Cycle(string colour = "#6FE6BE") => Repeat(2, i =>
        Piece((Arc(0, 0, 32, 32, 195, 310).Thick(12) | Polygon("36,-40 42,-4 8,-14", 3)).At(0, 0, turn: i * 180), colour, shade: 2.5,
            rim: 2));

    /// <summary>
    /// Bars are 76, 55 and 34 wide at y = -37, -9 and 19. Dividing by 2.0 gives the blends 0, .5
    /// and 1; a whole-number division would give 0 for the middle bar.
    /// </summary>
    public static Drawing Sorting() =>
        Repeat(3, i => Piece(RoundBox(-38, i * 28 - 37, 76 - i * 21, 17, 8), Mix(PaleGold, "#F29A2C", i / 2.0), shade: 3));

    public static Drawing Broom() => (Piece(RoundBox(-5, -56, 10, 70, 5), "#A9613F")
            + Piece(Polygon("-22,12 22,12 32,46 -32,46", 4), Gold, Line("M-13 18L-18 46M0 18V46M13 18L18 46", "#C9792E", 4))
            + Detail(RoundBox(-24, 6, 48, 13, 5), Coral)).At(8, -2, .92, 35)
        + Sparkle(-34, -14, 12) + Sparkle(-16, -32, 8);

    /// <summary>
    /// At half size, a sign that reaches 45 spans about y = -9 to 35, which fits between the coral
    /// header, ending at -13, and the foot of the page at 42.
    /// </summary>
    public static Drawing Calendar(Drawing sign) => Piece(RoundBox(-39, -34, 78, 76, 10), Paper, Fill(RoundBox(-50, -40, 100, 27), Coral))
        + BothSides(side => Detail(RoundBox(side * 20 - 4.5, -44, 9, 20, 4.5), Gold)) + sign.At(0, 13, .5);

    /// <summary>
    /// Without a sign, sign?.At gives null, so the last + has to accept a null operand. The spine
    /// starts left of the cover at -40 and is trimmed at -35, which leaves a strip 11 wide.
    /// </summary>
    public static Drawing Book(string colour, Drawing? sign = null) =>
        Piece(RoundBox(-33, -20, 68, 62, 9), Paper, Line("M-24 35H36", "#D9B48E", 2.5))
        + Piece(RoundBox(-35, -42, 72, 70, 8), colour, Fill(RoundBox(-40, -50, 16, 100), Shaded(colour, .4))) + sign?.At(7, -7, .46);

    /// <summary>
    /// Cells of 18 with gaps of 4 start at -35, -13 and 9 and end at 27, which leaves 9 free at
    /// both ends of the body.
    /// </summary>
    public static Drawing Battery() => Detail(RoundBox(34, -10, 11, 20, 4), Lilac)
        + Piece(RoundBox(-44, -24, 80, 48, 10), Cream, Repeat(3, i => Fill(RoundBox(-35 + i * 22, -15, 18, 30, 4), "#46BE72")));

    public static Drawing Snores() => Cord("M14 -22H28L14 -6H28M34 -42H43L34 -31H43", "#C3C9FF", 4.5, 2.6);

    /// <summary>
    /// Finger, palm, thumb and knuckles form one united shape with a single outline; the short
    /// lines inside then part the folded fingers.
    /// </summary>
    public static Drawing PointingHand() => Piece(
            RoundBox(-17, -47, 19, 60, 9.5) | RoundBox(-17, -10, 54, 44, 16) | ((Shape)"M-32 2L-12 22").Thick(17)
                | Ellipse(8, -8, 9) | Ellipse(20, -5, 9) | Ellipse(30, 0, 8),
            "#FFFBEA", Line("M2 -12V2M15 -8V4M26 -4V6", "#C99A86", 2.6))
        + Detail(RoundBox(-16, 32, 48, 14, 6), Coral);
}
