/*
 * Paints the skill icons and names them by number. Paint takes three arrays of drawings, for the
 * hero, the costumes and the monsters; Numbered turns each into pictures, counting up from 1001,
 * 2001 or 3001. Most drawings are static and built from shapes alone, while those that show a
 * battlefield prop call Prop, which reads a dictionary filled when the object is created.
 * Coordinates are centred on the origin with y growing downwards, and in a sum each term covers
 * the ones before it.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.SkillProps;

namespace Quorvan.Workshop;

/// <summary>
/// The skills, each in the order of its table. An icon shows what the skill brings onto the battlefield, and must stand out
/// against the frame of its grade. This file holds the hero's own.
/// </summary>
public sealed partial class SkillIcons : IPainter
{
    /// <summary>
    /// Wood, Sun and IceEdge also colour the costume and monster icons, so a change here reaches
    /// beyond the hero's skills.
    /// </summary>
    private const string Wood = "#C98A4A", Sun = "#FFD34E", Sprout = "#A5E06A", IceEdge = "#2F4F94";

    /// <summary>
    /// Paints the props once for each SkillIcons, so that the icons can look them up by name
    /// without painting them again. ToDictionary throws if two props share a name.
    /// </summary>
    private readonly Dictionary<string, Drawing> props =
        new SkillProps().Paint().ToDictionary(prop => prop.Name, prop => prop.Drawing);

    /// <summary>
    /// The lists are a thousand apart, so one that grew past 1000 entries would run into the
    /// numbers of the next.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
        Numbered(1001, OfHero()).Concat(Numbered(2001, OfCostumes())).Concat(Numbered(3001, OfMonsters())).Apart();

    /// <summary>
    /// The number is first plus the index: the third hero drawing, CloverWhirl's neighbour Shield,
    /// becomes icon_skill_1003. Reordering a list therefore gives existing names to other pictures.
    /// </summary>
    private static IEnumerable<Picture> Numbered(int first, Drawing[] icons) =>
        icons.Select((icon, i) => Picture.Icon($"icon_skill_{first + i}", icon) with { Density = 1.5 });

    /// <summary>A prop of the battlefield, given back the outline that it loses by shrinking.</summary>
    private Drawing Prop(string name, double x, double y, double scale, double turn = 0)
    {
        // The prefix is added here, so callers pass "lily" for prop_lily. A name that SkillProps
        // does not paint throws KeyNotFoundException.
        var prop = props[$"prop_{name}"].At(x, y, scale, turn);
        // The smaller the prop, the wider the ring that makes up for its outline: at scale .46 it
        // is 3.2 * .54, about 1.73, and at scale 1 it is 0.
        double lost = 3.2 * (1 - scale);
        // Ten copies, 36 degrees apart and tinted in one colour, lie behind the prop and show only
        // where they stick out past its edge.
        return Repeat(10, i => prop.At(lost * Cos(i * 36), lost * Sin(i * 36))).Tinted("#4E2440") + prop;
    }

    /// <summary>
    /// Fills 1001 to 1028, four to each row, the last row being 1025 to 1028. It is an instance
    /// method because the crane, the glacier, the bowl and the teacup come from Prop.
    /// </summary>
    private Drawing[] OfHero() =>
    [
        CrescentSwing(), CloverWhirl(), Shield().Scaled(1.08), SorbetScoop(),
        HotPotato(), SupperBell(), RunawayCabbage(), ShadowMittens(),
        FallingStar(), IcicleComb(), Scarecrow(), StaticSweater(),
        TeapotGeyser(), SnowGlobe(), BottledThunder(), Lullaby(),
        Bonfire(), PocketNight(), Beanstalk(), Prop("crane", -1, 12, .88, -8) + Glint(28, -36, 10) + Glint(32, 30, 7),
        Prop("glacier", 0, 44, .32), StormInATeacup(), BorrowedShadow(), Glow(0, 0, 54) + Prop("bowl", 0, 7, .84) + Glint(-36, -30, 11),
        LastRay(), CurtainCall(), JarOfWishes(), Snowdrift(),
    ];

    private static Drawing CrescentSwing() =>
        Piece(Motes.Sickle.At(-16, 12, .46, -32), Gold, shade: 2.5) + Piece(Motes.Sickle.At(9, -4, .7, -32), Ivory) + Glint(-33, 30, 12);

    /// <summary>
    /// The leaves point to -90, 30 and 150 degrees, and each 42-degree arc runs through the gap
    /// after one of them. A leaf's shape is turned before Piece gets it, so its vein needs the same
    /// turn of its own.
    /// </summary>
    private static Drawing CloverWhirl() => Repeat(3, i => Cord(Arc(0, 0, 45, 45, i * 120 - 48, i * 120 - 6), Ivory, 4.5, 2.2))
        + Repeat(3, i => Piece(((Shape)"M0 0C-44 -26 -20 -58 0 -38C20 -58 44 -26 0 0Z").At(0, 0, 1, i * 120), "#C4EE7A",
            Line("M0 0V-28", "#4FA84A", 3.5).Turned(i * 120), outline: "#294E1A"))
        + Detail(Ellipse(0, 0, 8), Gold);

    /// <summary>
    /// Spoon and scoops come before the bowl, which then hides their lower ends.
    /// </summary>
    private static Drawing SorbetScoop() => Piece(RoundBox(0, -6, 44, 12, 6).At(10, 20, turn: 36), Steel, shade: 3)
        + Piece(Shots.Scoop(21).At(11, -15), Frost, outline: IceEdge) + Piece(Shots.Scoop(24).At(-18, -20), Pink,
            Spots("-26,-29,3.5 -12,-33,2.4 -11,-20,2.4", White))
        + Piece("M-45 -2H35Q33 36 -5 36Q-43 36 -45 -2Z", Steel, Line("M-33 9Q-29 22 -18 26", White, 4.5));

    /// <summary>
    /// i % 2 * 5 is 5 for the middle wisp only, giving (-22, -22), (0, -27) and (22, -22). The
    /// potato comes after the steam and lies over it.
    /// </summary>
    private static Drawing HotPotato() => Repeat(3, i => Steam(i * 22 - 22, -22 - i % 2 * 5))
        + Piece(Smooth("-46,16 -30,-12 12,-17 46,6 36,36 -14,43"), "#C48648", Spots("-28,26,2.6 26,28,2.6 0,34,2.6", Brown))
        + Detail(Polygon("-34,8 -18,-8 -8,-2 6,-12 17,-3 35,-1 18,19 5,13 -10,21", 3), Orange, Fill(Ellipse(0, 5, 21, 9), PaleGold))
        + Detail(RoundBox(-9, -8, 18, 14, 4), Sunlight, edge: 2.2);

    private static Drawing SupperBell() =>
        BothSides(side => Cord(Arc(0, -4, 46, 46, -52, -18).Scaled(side, 1), Ivory, 4.5, 2.2)) + Bell().At(0, 1, 1, 12);

    /// <summary>
    /// The speed lines stay level because only the cabbage is inside the group turned by 18
    /// degrees. The outer leaf is mirrored by side, and its veins must be mirrored with it; side
    /// also picks the colour.
    /// </summary>
    private static Drawing RunawayCabbage() => Cord("M-46 -18H-32M-49 0H-38M-46 18H-35", Ivory, 5, 2.2)
        + (Piece(Puff("-20,-18,15 0,-25,14 20,-18,15 0,0,34"), "#3F9A48")
            + Piece(Ellipse(0, -3, 27), "#DDF5A8", Line("M-6 -30Q12 -20 10 4", Green, 3))
            + BothSides(side => Piece(Smooth("37,-14! 39,12 22,35 -6,37! -4,14 14,-4").Scaled(side, 1), side < 0 ? Green : Sprout,
                Line("M4 34Q16 16 30 -2M14 20L13 7M14 20L29 18", "#F0FBD0", 3).Scaled(side, 1)))).At(8, 1, 1, 18);

    /// <summary>
    /// The thumb sits at -side * 19, on the inner edge of each mitten. The mitten's shape is placed
    /// before it is painted, the eyes and cuff afterwards as a group, so both At calls must keep
    /// the same values or the face slips off.
    /// </summary>
    private static Drawing ShadowMittens() => BothSides(side =>
        Piece((RoundBox(-19, -38, 38, 62, 19) | Ellipse(0, 0, 7, 14).At(-side * 19, 4, 1, -side * 30)).At(side * 27, side * 4, 1, side * 9),
            "#6B38A0", outline: Plum0)
        + (BothSides(eye => Fill(Ellipse(eye * 7.5, -14, 4.4, 7), White)) + Piece(RoundBox(-19, 20, 38, 16, 6), Lilac, shade: 2.5))
            .At(side * 27, side * 4, 1, side * 9));

    private static Drawing FallingStar() =>
        Detail(Polygon("-4,26 -48,-12 -24,-6,2 -46,-46 -6,-24,2 -12,-48 26,-4", 2), Orange, Fill(Polygon("0,14 -32,-32 14,0", 0), PaleGold),
            shade: 0)
        + Piece(Star(13, 14, 39, 21, turn: -78, round: 6), Sun) + Face(13, 13, .62);

    /// <summary>
    /// Each pair is the middle of an icicle and the height of its tip: (0, 53) gives the corners
    /// (-10, -22), (10, -22) and (0, 53). They run from the outside in, so the longer ones overlap
    /// their neighbours, and the snow comes last to hide the flat tops at -22.
    /// </summary>
    private static Drawing IcicleComb() => Each([(-35, 24), (35, 28), (-18, 40), (18, 36), (0, 53)], icicle =>
            Piece(Polygon([(icicle.Item1 - 10, -22), (icicle.Item1 + 10, -22), (icicle.Item1, icicle.Item2)], 2), Frost,
                Line($"M{icicle.Item1 - 3} -14l1.5 26", White, 3), edge: 2.8, shade: 2.5, rim: 0, outline: IceEdge))
        + Piece(RoundBox(-47, -34, 94, 20, 10) | Puff("-24,-31,11 -4,-33,13 20,-31,11"), Snow, outline: IceEdge);

    private static Drawing Scarecrow() => Detail(RoundBox(-6, 30, 12, 20, 3), Brown)
        + BothSides(side => Detail(Polygon("20,-10 45,2 35,6 46,18 33,17 38,30 18,20", 1).Scaled(side, 1), Sun, edge: 2.4))
        + Piece(Ellipse(0, 9, 31, 28), "#F2CF9A") + Spots("-13,7,5.5 13,7,5.5", EyeInk) + Spots("-14.5,5,1.8 11.5,5,1.8", White)
        + Line("M-11 22Q0 32 11 22M-13 24l4 -4M13 24l-4 -4", Wine, 2.6) + Spots("-21,17,5 21,17,5", Blush, .7)
        + Fill(Ngon(0, 15, 6, 3, round: 1), Coral)
        + Piece(Smooth("-49,-6! -24,-21! -16,-42 14,-45 24,-23! 49,-14! 0,-7"), Straw, Line("M-26 -23Q0 -18 28 -27", Coral, 8));

    private static Drawing StaticSweater() => Piece(
            Polygon("-14,-36 14,-36 33,-28,10 50,14 34,21 27,2,2 28,40 -28,40 -27,2,2 -34,21 -50,14 -33,-28,10", 5), "#D24FB8",
            Line("M-30 36H30M-52 11L-31 19M52 11L31 19", Cream, 10) + Line("M-48 -14l8 6l8 -6l8 6l8 -6l8 6l8 -6l8 6l8 -6l8 6l8 -6l8 6l8 -6",
                Cream, 3.5))
        + Detail(RoundBox(-17, -42, 34, 13, 6), Cream) + Bolt().At(0, 4, .62) + Glint(-40, -38, 10) + Glint(42, -36, 8);

    /// <summary>
    /// Spout and handle come before the body, which covers the places where they join it. The
    /// geyser comes before the spout for the same reason.
    /// </summary>
    private static Drawing TeapotGeyser() =>
        Piece(Smooth("31,6! 30,-18 18,-25 2,-22! -2,-38 20,-44 42,-30 42,6!"), "#F5703A", Line("M37 -2Q40 -36 10 -35", Sunlight, 3.4),
            shade: 2)
        + Detail(Puff("-4,-33,10 6,-40,8 4,-25,7 -13,-38,6"), Ivory) + Spot(-29, -32, 4.5) + Spot(-20, -21, 3)
        + Cord(Ellipse(-35, 19, 11), Teal, 6) + Piece(Smooth("14,38! 36,26 45,0! 29,0! 26,13 14,14!"), Teal, shade: 2.5)
        + Detail(Ellipse(-6, -8, 5), Coral)
        + Piece(Ellipse(-6, 22, 30, 24), Teal, Band(17, 11, Cream, 2) + Spots("-22,24,3 -6,25,3 10,24,3", Coral))
        + Detail(RoundBox(-22, -4, 32, 8, 4), Cream);

    /// <summary>
    /// A plain dot with a thin edge and no shade, also used for spores and splashes of caramel.
    /// </summary>
    private static Drawing Spot(double x, double y, double radius, string colour = Ivory) =>
        Detail(Ellipse(x, y, radius), colour, edge: 2.2, shade: 0);

    private static Drawing SnowGlobe() => Piece(Ellipse(0, -8, 40), Blue, Glow(0, -18, 28) + Fill(Ellipse(0, 30, 44, 20), Snow)
            + Line("M0 -10V14", Plum1, 5) + Lantern(0, -20, 9, isLit: true)
            + Spots("-22,-6,3 22,-22,3 24,0,3.4 -14,4,2 12,-38,2.4 14,-6,2", White) + Line(Arc(0, -8, 32, 32, 200, 240), White, 4.5),
            outline: IceEdge, fill: Vertical("#3B4FB8", "#7CC8F7"))
        + Piece(Polygon("-28,26 28,26 36,46 -36,46", 5), Coral, Line("M-22 36H26", PaleGold, 4.5, dash: (.1, 11)));

    /// <summary>
    /// Flask and neck are united with | before painting, so no outline runs between them. The glint
    /// is added after the turn and keeps its place.
    /// </summary>
    private static Drawing BottledThunder() => (Detail(RoundBox(-10, -50, 20, 18, 4), Wood)
        + Piece(Ellipse(0, 11, 37) | RoundBox(-12, -36, 24, 20), Steel, Fill(Ellipse(0, 11, 32), "#3F2A86")
            + Fill(Motes.Cloud.Scaled(.6, .42).At(0, -2), "#B79AF2") + Fill(Motes.Zigzag.At(0, 19, .52), Sun), shade: 0)
        + Detail(RoundBox(-16, -38, 32, 9, 4.5), Steel)).Turned(14) + Glint(-36, -28, 11, Sunlight);

    /// <summary>
    /// Thick makes a shape of the note's stem, so that it can be united with the head and share one
    /// outline.
    /// </summary>
    private static Drawing Lullaby() =>
        Piece(Motes.Moon.At(-2, 2, 1.04, -8), "#E4E8FF", outline: "#3B3578") + ShutEye(-27, 14, 6, smiles: false, 3.2)
        + Cheek(-20, 27, 6, 4) + Piece(((Shape)"M22 2V-38Q26 -26 39 -24").Thick(8) | Ellipse(13, 3, 13, 10.5), "#7A55E0", shade: 2.5);

    private static Drawing Bonfire() => Piece(Smooth("-22,28! -40,6 -38,-16 -24,-32! -24,-14 -8,0 0,28!"), Orange, shade: 0)
        + Piece(Smooth("6,-50! 12,-30 26,-14! 34,-28! 40,4 26,28 0,34 -20,24 -24,0 -14,-26"), Sun,
            Fill(Smooth("6,-16! 22,12 14,32 -4,32 -12,12"), "#FFFBE6"), shade: 0, fill: Vertical(Orange, Sun, Sunlight))
        + Face(5, 10, .62) + BothSides(side => Piece(RoundBox(-36, -7, 72, 14, 7).At(0, 35, 1, side * 11), "#A9613F", shade: 3))
        + Glint(-20, -42, 7, Sunlight);

    /// <summary>
    /// Only the pouch is in the tilted group; the stars are placed in the icon's own coordinates
    /// and do not move with it.
    /// </summary>
    private static Drawing PocketNight() => Detail(Smooth("-12,2! -12,-26 10,-44 38,-38 46,-10 36,16! 28,-6 8,6!"), "#2F2A8C", shade: 0)
        + (Piece(Smooth("-15,-14! -25,-27! 25,-27! 15,-14! 33,8 27,30 0,34 -27,30 -33,8"), "#8450C8",
            Fill(Motes.Moon.At(0, 12, .32), PaleGold), outline: Plum0)
            + Detail(Ellipse(0, -27, 25, 6), "#2F2A8C") + Detail(RoundBox(-19, -18, 38, 7, 3.5), Gold)).At(-14, 12, .94, 22)
        + Wish(4, -27, 13, Sun) + Wish(31, -25, 10, Ivory) + Wish(37, 8, 11, Sun) + Sparkle(18, -39, 5) + Sparkle(39, -10, 5);

    /// <summary>
    /// In each tuple the third value is the turn and the fourth the scale, the reverse of At's
    /// order. The first leaf is turned by 200 degrees and halved, so its vein of width 5 ends up
    /// 2.5 wide. The stalk covers the ends of the leaves.
    /// </summary>
    private static Drawing Beanstalk() =>
        Each([(-22, 20, 200, .5), (20, 24, -18, .48), (-27, -16, 215, .44)], leaf =>
            Detail(Motes.Leaf, Sprout, Line("M-40 0H22", "#3F8F3A", 5), 6, 5, 4).At(leaf.Item1, leaf.Item2, leaf.Item4, leaf.Item3))
        + Piece(Smooth("-2,44 2,22 -8,0 -8,-26 6,-43 22,-38 22,-25 11,-26", false).Thick(11), Green, shade: 3)
        + Ticket(Ivory, GoldStar(Coral)).At(25, 1, .5);

    private Drawing StormInATeacup() => Prop("teacup", 4, 22, .3)
        + Piece(Motes.Cloud.Scaled(.86, .52).At(0, -27), "#9A86E8", outline: Plum0) + Bolt().At(4, -8, .56);

    /// <summary>
    /// Head, tail and body are one union, so the outline runs round the whole shadow and not
    /// between its pieces.
    /// </summary>
    private static Drawing BorrowedShadow() => Glow(4, 0, 52, Lilac) + Glow(-39, 12, 15, Lilac) + Cord("M-40 -8V4", Lilac, 2, 1.6)
        + Detail(RoundBox(-47, 3, 15, 19, 6), "#EADCFF")
        + Part(Smooth("14,-32 -8,-44 -32,-38 -43,-16 -40,-6! -30,-20 -18,-18 -12,0") | Ellipse(12, 3, 36, 35)
            | Smooth("-18,46! -6,24 30,24 42,46! 26,41! 12,47! -2,41!"), Dusk, null, 2.6, 4, 2.5, "#E3D2FF")
        + Fill(Ellipse(16, 7, 26, 23), Plum0) + BothSides(side => Fill(Ellipse(17 + side * 10, 6, 5.4, 8.4), White));

    /// <summary>
    /// The rays go from widest to narrowest, or the wide one would hide the others: half their
    /// width at the far end is 30, 21, then 12. The clip box ends at -60 + 94 = 34, which cuts the
    /// sun off at the horizon, and the clouds then cover the straight cut.
    /// </summary>
    private static Drawing LastRay() => Glow(-8, 8, 46, Orange)
        + Each([(Spread: 24, Colour: "#FF8A5E"), (Spread: 15, Colour: Sun), (Spread: 6, Colour: White)], ray =>
            Fill(Polygon([(-8, 0), (8, 0), (ray.Spread + 6, -80), (-ray.Spread - 6, -80)], 0),
                Linear([(0, Alpha(ray.Colour, 0)), (.3, ray.Colour)])).At(-10, 24, .96, 34))
        + (Piece(Star(-8, 26, 41, 31, 12, round: 2), Orange, shade: 0) + Piece(Ellipse(-8, 26, 27), Sun))
            .Clipped(RoundBox(-60, -60, 120, 94))
        + Face(-8, 17, .66) + Piece(Puff("-38,35,8 -24,37,10 -7,39,9 9,37,10 24,35,9 36,37,6"), "#F7A0B4", shade: 3);

    /// <summary>
    /// A box is given by its left edge, so its mirrored middle needs half the width taken off: side
    /// * 38 - 9 puts boxes 18 wide at -47 and 29. The folds are not scaled, so side is written into
    /// their path.
    /// </summary>
    private static Drawing CurtainCall() => Piece(RoundBox(-38, -34, 76, 76, 4), PaleGold, Glow(0, 14, 40, White), shade: 0)
        + Detail(Star(0, 18, 17, 8, round: 2), Orange)
        + BothSides(side => Piece(Smooth("0,-36! 45,-36! 45,45! 24,45! 31,14! 10,-6").Scaled(side, 1), "#9440C8",
                Line($"M{side * 16} -34Q{side * 18} -6 {side * 36} 12M{side * 32} -34L{side * 39} 10L{side * 36} 44", Dusk, 3)
                + Sparkle(side * 24, -14, 7, PaleGold))
            + Detail(RoundBox(side * 38 - 9, 10, 18, 7, 3.5), Gold, edge: 2.2)
            + Detail(Drop(17, 11).At(side * 29, 15, 1, 180), Gold, edge: 2))
        + Piece(RoundBox(-48, -45, 96, 14, 7), Gold, shade: 3);

    /// <summary>
    /// The lid comes after the three stars at the mouth and hides their lower points, so they seem
    /// to rise out of the jar.
    /// </summary>
    private static Drawing JarOfWishes() => Glow(0, -4, 54, Pink)
        + Piece(Smooth("-22,-14! 22,-14! 34,4 34,32 22,43 -22,43 -34,32 -34,4"), "#C9B8FA", Glow(0, 20, 36, White)
            + Wish(-14, 30, 13, Sun) + Wish(14, 31, 12, Pink) + Wish(2, 8, 14, Sun) + Line("M-27 6V20", White, 4), shade: 2)
        + Wish(-17, -26, 14, Pink) + Wish(19, -25, 13, "#8FE6F5") + Wish(1, -33, 19, Sun) + Detail(RoundBox(-28, -19, 56, 11, 5), Steel)
        + Wish(-39, -38, 9, Sun) + Wish(40, -39, 9, Pink) + Wish(43, -8, 7, Sun);

    /// <summary>
    /// The turn follows from x: -90 at x 0, -76 at x 14. Stars side by side thus tilt differently,
    /// and moving one sideways also turns it. The inner radius is .52 of the outer, 7.28 for 14.
    /// </summary>
    private static Drawing Wish(double x, double y, double radius, string colour) =>
        Detail(Star(x, y, radius, radius * .52, turn: x - 90, round: 2), colour, edge: 2.2, shade: 1.5);

    /// <summary>
    /// The snowflake's lines are 9 wide because At then shrinks them to .24, about 2.2.
    /// </summary>
    private static Drawing Snowdrift() => Glow(0, 0, 54, Frost) + Cord("M30 10L34 -24", Wood, 4.5, 2.4)
        + Piece(Smooth("-48,42! -42,18 -32,8! -30,-18 -8,-32 14,-20 20,4! 38,14 48,42! 0,46"), Snow, outline: IceEdge, shade: 6)
        + Face(-7, -6, .95) + Detail(Polygon("-8,-7 20,3 -8,4", 2), Orange, edge: 2)
        + Piece(Smooth("-35,12! -6,19 23,10! 26,21! -6,30 -38,23!"), Coral, shade: 2, edge: 2.6)
        + Detail(RoundBox(-16, -11, 32, 22, 4), PaleGold, Line("M-9 -3H9M-9 4H3", Brown, 3)).At(32, -31, 1, 8)
        + Motes.Snowflake(White, 9).At(-39, -37, .24);
}
