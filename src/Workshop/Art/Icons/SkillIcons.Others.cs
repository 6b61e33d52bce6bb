/*
 * Draws the skill icons numbered from 2001 and from 3001, as two lists that Paint asks for. An
 * icon's place in its list becomes its number, so an entry put in the middle renumbers those after
 * it. Simple pictures are composed in the list itself, longer ones in a method of their own. With
 * + the later drawing lies over the earlier one, so the order of the terms is the order of depth.
 * Methods that shrink battlefield props go through Prop and its dictionary, and so cannot be
 * static.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.SkillProps;

namespace Quorvan.Workshop;

// The skills that come with costumes, and those of the bosses.
public sealed partial class SkillIcons
{
    /// <summary>
    /// Fills 2001 to 2012 in this order. The rings come from placing one shape off centre and then
    /// turning it about the origin: eight rays start at 22.5 degrees in steps of 45, ten petals
    /// step by 36.
    /// </summary>
    private Drawing[] OfCostumes() =>
    [
        Repeat(8, i => Detail(Polygon("0,-28 -8,-49 8,-49", 3).At(0, 0, 1, 22.5 + i * 45), Ivory, edge: 2.4)) + Lantern().At(0, 0, .82),
        Piece(Ellipse(0, 26, 48, 17) - Polygon("10,30 34,50 14,50", 0), Teal) + Prop("lily", 0, 23, .58) + Glint(34, -34, 10),
        Spores() + Prop("puffball", 0, 9, .82),
        Cushion("#8FB8F0").At(-2, 8, .92, -14) + Feather(4, -38, 72) + Feather(30, 32, 48),
        Prop("bee", -22, -22, .6) + Prop("bee", -22, 32, .6) + Prop("bee", 24, 6, .76),
        CaramelWave(),
        HalfPastNoon(),
        Prop("lemon", -22, -22, .46) + IcedTea(),
        Cord("M-18 18Q-24 36 -34 32", Cream, 3.5, 2) + Prop("rocket", 8, -8, .9, -45) + Burst().At(-36, 33, .3),
        Repeat(10, i => Detail(Drop(16, 10).At(-8, -45, 1, 84).At(0, 0, 1, i * 36), Pink, edge: 2.2)) + Prop("snowdrop", 0, 10, .46),
        BothSides(side => Wing(side, Ivory).At(side * 20, -4, .74)) + Parcel(),
        StitchTheSky(),
    ];

    /// <summary>
    /// Fills 3001 to 3008 in this order. The cords beside the jelly are written for one side only
    /// and mirrored by Scaled(side, 1).
    /// </summary>
    private Drawing[] OfMonsters() =>
    [
        ColdBucket(),
        Cord("M8 14L42 -30", Wood, 8) + Cord("M33 -39L46 -28", Wood, 7)
            + Piece(Smooth("-48,20! 20,8! 22,30 -6,44 -34,38"), Steel) + Prop("compost", -15, 1, .66),
        BigYawn(),
        Piece(Motes.Cloud.At(0, 2, .98), "#6A4A86", outline: Plum0) + Line("M-24 -6l11 6l-11 6M22 -6l-11 6l11 6", Ivory, 4)
            + Fill(Ellipse(0, 18, 7, 9), Plum0) + Glint(-37, -32, 12, Orange) + Glint(38, -34, 10, Gold) + Glint(42, 36, 9, Orange),
        Prop("clock", 0, 3, .74) + Line("M0 -2V8L13 20", Coral, 4.5),
        EmptyPocket(),
        BothSides(side => Cord("M40 -24q9 10 7 24M30 -36q6 2 9 5", Ivory, 4, 2.2).Scaled(side, 1)) + Jelly("#F2609A").At(0, 5, .92, -8),
        GreatSnuff(),
    ];

    /// <summary>
    /// Sets seven spots on an arc about (0, 4), from 190 to 352 degrees, which passes over the top
    /// because y grows downwards. The radius alternates between 4 and 6.
    /// </summary>
    private static Drawing Spores() => Repeat(7, i => Spot(46 * Cos(190 + i * 27), 4 + 47 * Sin(190 + i * 27), 4 + i % 2 * 2, Sunlight));

    /// <summary>
    /// Built upright about the origin and only then turned and moved, so x and y hold its middle in
    /// place whatever the turn.
    /// </summary>
    private static Drawing Feather(double x, double y, double turn) =>
        (Cord("M0 23V10", Cream, 2, 1.6) + Detail(Smooth("0,15! -9,2 -8,-10 2,-21! 8,-8! 4,-3! 9,-3! 7,8"), White, edge: 2.4)
            + Line("M0 15Q-2 0 0 -11", "#B98AA8", 2)).At(x, y, 1, turn);

    private static Drawing CaramelWave() =>
        Piece(Smooth("-40,40! -44,6 -26,-22 6,-29 32,-18 38,2! 20,-4 6,4 8,22 26,28 45,20! 38,40! 0,44"), "#E08E34",
            Line("M-28 32Q-36 -6 -4 -14M-10 34Q-20 10 -4 -2", "#FFD68E", 4.5))
        + Piece(Puff("-6,-27,7 7,-26,9 21,-21,10 32,-10,9 33,2,7"), Cream, shade: 3) + Shots.Cherry().At(4, -37, .44) + Spot(42, 13, 3);

    /// <summary>
    /// The hand is built pointing straight up, then turned by 38 degrees as one group, while the
    /// sun stays outside it. The Periwinkle box starts at x 0 and so tints only one half of the
    /// blade.
    /// </summary>
    private static Drawing HalfPastNoon() => Piece(Star(0, -3, 47, 34, 12, round: 2), "#F5703A", shade: 0) + Piece(Ellipse(0, -3, 29), Sun)
        + (Piece(RoundBox(-4, -4, 8, 64, 4), Brown, shade: 2)
            + Piece(Polygon("0,-54 17,-12 5,-16 5,-2 -5,-2 -5,-16 -17,-12", 2), Steel, Fill(RoundBox(0, -60, 20, 80), Periwinkle, .4),
                shade: 0)
            + Detail(RoundBox(-8, -4, 16, 8, 4), Blue)).Turned(38);

    /// <summary>
    /// The straw comes first so that the glass covers its lower end. Each ice cube is centred on
    /// the origin before At, and so tilts about its own middle.
    /// </summary>
    private static Drawing IcedTea() => Cord("M12 -18L20 -42L35 -46", Coral, 6, 2.6)
        + Piece(Polygon("-24,-24 32,-24 25,47 -17,47", 6), Steel, Fill(Polygon("-19,-12 27,-12 21,41 -13,41", 4), Tea)
            + Fill(RoundBox(-8, -8, 16, 16, 4).At(-3, 2, 1, 14), Ivory, .85)
            + Fill(RoundBox(-8, -8, 16, 16, 4).At(10, 23, 1, -18), Ivory, .85),
            shade: 2.5);

    private static Drawing Parcel() => Piece(RoundBox(-29, -14, 58, 52, 6), "#D9A066",
        Line("M-8 -20V44M-34 18H34", Coral, 7) + Fill(RoundBox(5, -8, 18, 18, 2), Ivory) + Fill(Star(14, 1, 7, 3.4, round: 1), Blue))
        .Turned(-6);

    /// <summary>
    /// The eye is cut out of the needle, so the thread beneath shows through. Turned by 42 degrees,
    /// the eye at (0, -39) lands near (26, -29), where the thread's path begins; another turn needs
    /// another start for the thread.
    /// </summary>
    private static Drawing StitchTheSky() => Cord("M27 -29Q-4 -54 -28 -32Q-42 -10 -2 8Q44 22 32 38", Pink, 4, 2.2)
        + Piece(((Shape)"M0 62L-11 -40A11 16 0 0 1 11 -40Z" - Ellipse(0, -39, 3.6, 9)).At(0, 0, 1, 42), Steel, shade: 3)
        + Wish(-30, -30, 15, Sun) + Wish(31, 33, 17, Sun) + Glint(42, 2, 8);

    /// <summary>
    /// The bucket is drawn upright and tipped by -62 degrees as a group. That carries the middle of
    /// its mouth from (0, -24) to about (-6, -23), between the water's upper corners at (2, -38)
    /// and (-15, -6).
    /// </summary>
    private static Drawing ColdBucket() => (Cord(Arc(0, -22, 25, 22, 180, 360), Gold, 3.5, 2.4)
            + Piece(Polygon("-27,-24 27,-24 20,28 -20,28", 5), Steel, Band(6, 8, Periwinkle))
            + Detail(Ellipse(0, -24, 28, 8), Steel, Fill(Ellipse(0, -24, 23, 5), Blue))).At(15, -12, 1, -62)
        + Piece(Smooth("2,-38! -26,-28 -42,4 -47,34! -26,40 -2,36! -16,12 -15,-6!"), Water, Line("M-18 -18Q-32 0 -31 24", White, 4))
        + Piece(Puff("-39,37,9 -24,35,11 -8,38,9 5,41,6"), Snow, shade: 2, outline: IceEdge);

    /// <summary>
    /// The face is centred on x -4, hence the - 4 after mirroring: the eyes fall at -22 and 14.
    /// </summary>
    private static Drawing BigYawn() => Piece(Ellipse(-4, 6, 42, 40), Periwinkle)
        + BothSides(side => ShutEye(side * 18 - 4, -12, 8, smiles: false))
        + OpenMouth(Ellipse(-4, 19, 18, 20), Fill(Ellipse(-4, 36, 14, 11), "#FF6F86") + Fill("M-16 -2h9l-4 12ZM-1 -2h9l-5 12Z", Ivory), 3.4)
        + Detail(Ellipse(31, -29, 18), Frost, Line("M25 -36H37L25 -22H37", IceEdge, 4), outline: IceEdge);

    /// <summary>
    /// The hem comes after pocket and lining, to cover the edge where they meet.
    /// </summary>
    private Drawing EmptyPocket() => Piece(Smooth("-44,-34! 18,-34! 18,16 -13,34! -44,16"), Blue,
            Line("M-37 -20V12L-13 26L11 12V-20", PaleGold, 2.6, dash: (4, 6)))
        + Piece(Smooth("-34,-30! -14,-44 18,-42 40,-24 42,2! 22,-6 6,-22!"), Cream, Line("M-6 -34Q18 -32 30 -12", "#D9A88E", 3))
        + Detail(RoundBox(-47, -35, 58, 11, 5), "#6FB4EA") + Prop("button", 34, 24, .56) + Prop("button", 10, 41, .36);

    /// <summary>
    /// The handle stays outside the turned group, so its start is matched by hand to the knob,
    /// which lands near (-1, -33).
    /// </summary>
    private static Drawing GreatSnuff() => Cord("M0 -32L44 -43", Brown, 7)
        + (Piece(Smooth("-36,30! -24,6 -15,-24 0,-36 15,-24 24,6 36,30! 0,37"), Gold,
                Band(16, 8, Violet, 4) + Fill(Star(0, -4, 12, 6, round: 1), Ivory))
            + Detail(Ellipse(0, -38, 7), Gold)).At(-8, 4, 1, 10)
        + Glint(37, -8, 12, Sunlight) + Glint(39, 26, 8) + Glint(-41, -22, 9);
}
