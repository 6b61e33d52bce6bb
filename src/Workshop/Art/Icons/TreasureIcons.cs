/*
 * Draws the twenty treasure icons as vector shapes and hands them out as numbered pictures. Paint
 * calls one private method per treasure; each method joins its parts with +, and later parts lie
 * over earlier ones, so the order of terms decides what hides what. Coordinates centre on 0,0 and
 * y grows downwards. The methods keep no state between calls, and several of them borrow the
 * sleeping face from Asleep.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The treasures, in the order of their table.</summary>
public sealed class TreasureIcons : IPainter
{
    /// <summary>
    /// Colours that the imported palette names do not supply here. Wood is shared by the snore's
    /// cork and the wind bag's, and Sun by four treasures, so a change to either shows in several
    /// icons.
    /// </summary>
    private const string Wood = "#C98A4A", Sun = "#FFD34E", Parchment = "#FFE6B0", Mouse = "#E3CDE8";

    /// <summary>
    /// Built once with the type, since an Ink made by a call cannot be a const. The jar uses it as
    /// its sky.
    /// </summary>
    private static readonly Ink Evening = Vertical("#6A4AB0", "#E08699", "#FFD08A");

    /// <summary>
    /// The place in this list becomes the number in the name: Slipper at i = 0 is icon_treasure_001
    /// and EveningKey at i = 19 is icon_treasure_020. Inserting or moving an entry renumbers all
    /// that follow, so new ones belong at the end. The drawings are made when Paint is called,
    /// while Select makes the pictures as they are enumerated.
    /// </summary>
    public IEnumerable<Picture> Paint() => new[]
    {
        Slipper(), Button(), JarOfYesterday(), Teaspoon(), HalfAMap(), Umbrella(), BottledSnore(), PatientCandle(), PocketEcho(),
        Cookbook(), Compass(), Mirror(), Watch(), TuningFork(), Wishbone(),
        LibraryCard(), WeekdayCrown(), BagOfWind(), NightLight(), EveningKey(),
    }.Select((treasure, i) => Picture.Icon($"icon_treasure_{i + 1:000}", treasure) with { Density = 1.5, Sheet = "Treasures" });

    /// <summary>
    /// Places eyes at 11 and cheeks at 19 to either side of the origin, then moves and sizes the
    /// whole face at once. At size .72 the eyes end up about 7.9 from x, so callers fit a face to a
    /// body by size alone.
    /// </summary>
    private static Drawing Asleep(double x, double y, double size) =>
        (BothSides(side => ShutEye(side * 11, 0, 5, smiles: false, 3) + Cheek(side * 19, 8, 5, 3.5)) + Line(Bow(0, 9, 4, 4), EyeInk, 2.6))
        .At(x, y, size);

    /// <summary>
    /// The sleeper is painted before the slipper's upper and its fluffy trim, which then cover its
    /// left side and make it look tucked in.
    /// </summary>
    private static Drawing Slipper() => Piece(RoundBox(-48, 24, 96, 16, 8), Cream) + Piece(RoundBox(4, 8, 42, 20, 9), "#5B46B8")
        + BothSides(side => Detail(Ellipse(22 + side * 15, -21, 10), Mouse, Fill(Ellipse(22 + side * 15, -21, 5.5), Pink)))
        + Piece(Ellipse(22, -3, 20, 17), Mouse, shade: 3) + Asleep(23, -5, .72) + Fill(Ellipse(23, 0, 2.6, 2), Coral)
        + Piece(Smooth("-47,28! -44,6 -22,-8 -2,-10! 10,10 14,28!"), "#7A55D8")
        + Piece(Puff("-3,-7,8 4,2,8 9,12,8 12,22,8"), Ivory, shade: 2, edge: 2.6) + Crown().At(-23, 10, .3, -14)
        + Snores().At(-30, -14, .8);

    /// <summary>
    /// The four holes average to -3,-3, the centre of the button. The thread starts on the hole at
    /// -14,-14 and crosses to the one at 8,8, so moving the holes means moving the path too.
    /// </summary>
    private static Drawing Button() => Piece(Ellipse(-3, -3, 42), Coral, Fill(Ellipse(-3, -3, 30), Deeper(Coral, .2))
            + Line(Ellipse(-3, -3, 30), "#FFA88E", 3) + Spots("-14,-14,6 8,-14,6 -14,8,6 8,8,6", Wine))
        + Cord("M-14 -14L8 8Q30 10 26 30T46 42", Cream, 4, 2.2);

    /// <summary>
    /// The scene is clipped to the inner glass because its hills reach far outside it: the left one
    /// spans x -54 to 14, while the glass starts at -29. The clip leaves 4 to 5 units of steel
    /// around the view, and the white gleam is added after it.
    /// </summary>
    private static Drawing JarOfYesterday() => Piece(RoundBox(-34, -26, 68, 72, 17), Steel,
            (Fill(RoundBox(-29, -22, 58, 63), Evening) + Glow(0, 22, 30) + Fill(Ellipse(0, 22, 14), "#FFF3B0")
                + Fill(Ellipse(-20, 42, 34, 17), "#B0508A") + Fill(Ellipse(22, 44, 34, 17), "#7A3B7E"))
                    .Clipped(RoundBox(-29, -22, 58, 63, 13))
            + Line("M-23 -4V14", White, 4, .7), shade: 0)
        + Piece(Smooth("-28,-43! 0,-46 28,-43! 30,-30! 41,-15! 26,-17 14,-11 0,-16 -14,-11 -26,-17 -41,-15! -30,-30!"), Coral,
            Spots("-18,-39,3 0,-41,3 18,-39,3 -26,-21,3 -10,-20,3 10,-20,3 26,-21,3", Cream), shade: 3)
        + Cord("M-30 -30H30", Gold, 3.5, 2);

    /// <summary>
    /// The false leaves the curve open, so Thick turns it into a handle instead of a closed blob.
    /// Bowl and filling are both turned by -8 before they are moved; with different turns the rim,
    /// about 7 wide, would become uneven.
    /// </summary>
    private static Drawing Teaspoon() => Piece(Smooth("30,40 28,16 14,0 -6,-3", false).Thick(10) | Ellipse(30, 38, 10, 11)
            | Ellipse(0, 0, 27, 19).At(-20, 0, 1, -8), Steel, Fill(Ellipse(0, 0, 20, 12).At(-21, 0, 1, -8), "#E0903A")
            + Line("M-33 -1Q-28 -7 -19 -7", Sunlight, 3) + Sparkle(30, 38, 7, Periwinkle), shade: 3)
        + Steam(-30, -25) + Steam(-10, -27) + Glint(32, -22, 12);

    /// <summary>
    /// The right side zigzags between x 20 and 40 as a torn edge. The dashed route ends at 40,12,
    /// just past the paper there, and the loose dot at 47,18 carries it on. The roller comes later
    /// so that it covers the paper's left edge.
    /// </summary>
    private static Drawing HalfAMap() =>
        Piece(Polygon("-36,-38 30,-42 20,-26 38,-14 24,0 40,14 26,26 34,40 -36,40", 2), Parchment,
            Fill(Smooth("-40,14 -18,12 -2,28 6,46 -40,46"), "#8BD06A") + Fill("M-8 -14L3 -34L10 -22L14 -28L22 -14Z", "#B9794A")
            + Line("M-20 -22Q-22 4 0 0T40 12", Coral, 4.5, dash: (4, 8)) + Fill(Ellipse(-20, -24, 5), Coral))
        + Piece(RoundBox(-46, -44, 16, 90, 7), "#F2CF94", shade: 3) + Detail(Ellipse(47, 18, 2.4), Coral, edge: 1.6);

    /// <summary>
    /// The canopy's scallops meet at x -46, -23, 0, 23 and 46. The cream fill takes the panels from
    /// -23 to 0 and from 23 outwards, so the colours alternate; shift a scallop and the fill must
    /// follow. The last At tips handle, bird and canopy together.
    /// </summary>
    private static Drawing Umbrella() => (Cord("M0 -48V30Q0 44 13 43Q22 42 22 32", Gold, 6)
        + Detail(Polygon("28,21 44,27 28,31", 2), Orange, edge: 2.2) + Detail(Ellipse(23, 25, 10), Sun)
        + ShutEye(25, 24, 3, smiles: true, 2)
        + Piece("M-46 2Q-42 -40 0 -40Q42 -40 46 2Q34 -8 23 2Q12 -8 0 2Q-12 -8 -23 2Q-34 -8 -46 2Z", "#2FC0AC",
            Fill("M0 -42Q-22 -30 -23 4H0ZM0 -42Q22 -30 23 4H50V-42Z", Cream, .9))).At(1, 0, .98, -14);

    /// <summary>
    /// The cork goes down first, because the glass neck overlaps its lowest 3 units and the steel
    /// lip then hides the joint. The letter is turned about 0,11, the middle of the round bottle,
    /// so it stays centred.
    /// </summary>
    private static Drawing BottledSnore() => Detail(RoundBox(-10, -49, 20, 18, 4), Wood)
        + Piece(Ellipse(0, 11, 37) | RoundBox(-12, -34, 24, 20), "#4AA8EE", Glow(0, 12, 34, White, .6)
            + Line(Arc(0, 11, 29, 29, 195, 240), White, 4.5) + Line(Arc(0, 11, 28, 28, -20, 110), Steel, 3, dash: (6, 7)))
        + Cord("M-12 -2H10L-10 24H12", Ivory, 7, 2.4).Turned(-10, 0, 11) + Detail(RoundBox(-17, -36, 34, 9, 4.5), Steel)
        + Snores().At(10, -4, .85);

    /// <summary>
    /// The face sits at -4,12, the exact middle of the wax block, which spans x -28 to 20 and y -8
    /// to 32. The flame follows the wick so that it covers the wick's upper end.
    /// </summary>
    private static Drawing PatientCandle() => Glow(-4, -22, 32) + Cord(Ellipse(35, 21, 10), Gold, 5)
        + Piece(Smooth("-46,28! 38,28! 26,42 -4,46 -34,42"), Gold)
        + Piece(RoundBox(-28, -8, 48, 40, 8), Cream, Fill(RoundBox(-30, -12, 52, 10) | RoundBox(10, -8, 8, 18, 4), White))
        + Asleep(-4, 12, .9)
        + Line("M-4 -8V-16", Wine, 3)
        + Piece(Smooth("-4,-49! 8,-27 -4,-15 -16,-27"), Orange, Fill(Ellipse(-4, -24, 5.5, 8), Sunlight), shade: 0);

    /// <summary>
    /// The dotted trail is drawn twice on one path, 9 wide in the outline colour and then 5 wide in
    /// gold, which leaves a 2 unit border. Path and dash must stay equal in both lines or the dots
    /// part from their outlines.
    /// </summary>
    private static Drawing PocketEcho() => Line("M-14 -18Q-46 -30 -34 -43Q-8 -52 -10 -22", OutlineOf(Gold), 9, dash: (.1, 7))
        + Line("M-14 -18Q-46 -30 -34 -43Q-8 -52 -10 -22", Gold, 5, dash: (.1, 7))
        + Piece(Ellipse(-14, 11, 33) | Polygon("-14,44 20,44 20,8 -14,8", 4), "#FFC49A",
            Line("M10 30Q20 -14 -16 -12Q-40 -6 -35 18Q-26 36 -8 28Q4 16 -6 4Q-18 -2 -22 10Q-20 18 -13 15", "#C9603E", 4))
        + Detail(Ellipse(19, 26, 9, 19), Cream, Fill(Ellipse(20, 26, 5, 13), "#B8406E"))
        + Cord(Arc(18, 24, 19, 22, -45, 40), "#8FE6F5", 3.5, 2) + Cord(Arc(18, 22, 31, 36, -60, 36), "#8FE6F5", 3.5, 2);

    /// <summary>
    /// Both bow loops are the same drop, turned 76 degrees either way about -19,8. The knot is
    /// drawn last on that point to cover where they meet.
    /// </summary>
    private static Drawing Cookbook() => Book(Teal).Scaled(1.08)
        + Detail(Smooth("-17,-18! -2,-30 7,-26! 16,-30 31,-18! 18,-6 -4,-6"), "#FF7F8E", Line("M-17 -18Q7 -14 31 -18", Wine, 2.4),
            edge: 2.2)
        + PointingHand().At(12, -4, .58)
        + Detail(RoundBox(-23, -48, 9, 96, 3), Coral, edge: 2.2)
        + BothSides(side => Detail(Drop(21, 16).At(-19, 8, 1, side * 76), Coral, edge: 2.2)) + Detail(Ellipse(-19, 8, 4.5), Coral, edge: 2);

    /// <summary>
    /// A needle is drawn upright around its own pivot, then turned and moved to the dial's centre
    /// at 0,7. The coloured box covers y -34 to 0, so the long end from -33 takes the colour and
    /// the tail down to 17 stays ivory. The gold pin hides the crossing.
    /// </summary>
    private static Drawing Compass() => Cord(Ellipse(0, -39, 8), "#D9822B", 4.5, 2.6)
        + Piece(Ellipse(0, 7, 41), "#D9822B", Fill(Ellipse(0, 7, 32), "#2F3F8C") + Fill(Star(0, 7, 31, 9, 4, round: 0), "#6A7AD0")
            + Line(Ellipse(0, 7, 33), PaleGold, 3))
        + Each([(Turn: -48, Colour: Coral), (Turn: 52, Colour: "#5FE0C8")], needle =>
            Detail(Polygon("0,-33 8,0 0,17 -8,0", 1.5), Ivory, Fill(RoundBox(-10, -34, 20, 34), needle.Colour), 2, 0, 0)
                .At(0, 7, 1, needle.Turn))
        + Detail(Ellipse(0, 7, 5), Gold, edge: 2);

    /// <summary>
    /// Glass and frame share the centre 0,-14, which keeps the rim even; the cloth is added after
    /// them to hang over the right side. The final At tilts all of it by -16.
    /// </summary>
    private static Drawing Mirror() => (Piece(RoundBox(-6, 14, 12, 34, 6) | Ellipse(0, 47, 8), Sun, shade: 3)
        + Piece(Star(0, -14, 36, 31, 14, round: 3), Sun)
        + Detail(Ellipse(0, -14, 24), "#A8E4FA", Line("M-19 -6L0 -32M-11 2L-2 -10", White, 4.5))
        + Piece(Smooth("-8,-50! 18,-50 37,-30 41,14! 29,9 19,18! 10,-14"), Violet,
            Line("M8 -42Q24 -22 24 8M22 -40Q33 -22 34 6", "#D88AEA", 2.6)))
        .At(-1, 0, .92, -16);

    /// <summary>
    /// The mark is drawn at radius 23 to 27 around the origin and then turned and moved, so it
    /// circles the dial's centre. Twelve steps of 30 degrees close the ring; i = 3 gives 90.
    /// </summary>
    private static Drawing Watch() => Cord("M6 -41Q34 -52 43 -26", Gold, 3, 2) + Detail(Ellipse(44, -21, 5), Gold)
        + Cord(Ellipse(0, -41, 7), Gold, 4, 2.4) + Detail(RoundBox(-8, -38, 16, 10, 3), Gold) + Piece(Ellipse(0, 8, 40), "#FF9A80")
        + Detail(Ellipse(0, 8, 30), Ivory, Repeat(12, i => Line("M0 -23V-27", "#C9792E", 2.6).At(0, 8, 1, i * 30)), outline: Gold)
        + Asleep(0, 6, .95);

    /// <summary>
    /// The cast makes the path text a Shape, which Thick needs; joining the end knob with | gives
    /// fork and knob one common outline. The two small bolts stand outside the brackets and so
    /// escape the 18 degree tilt.
    /// </summary>
    private static Drawing TuningFork() => (Glow(0, -18, 36)
        + Piece(((Shape)"M-21 -43V-6Q-21 14 0 14Q21 14 21 -6V-43M0 14V42").Thick(11) | Ellipse(0, 44, 9), Steel, shade: 3)
        + Bolt().At(0, -22, .5)).At(0, 0, .96, 18) + Bolt().At(-37, -18, .3, -20) + Bolt().At(38, 8, .3, 30);

    /// <summary>
    /// The order of the cushion's moves matters: the shift of 4 comes before the squash to half
    /// height and shrinks to 2, and the shift of 29 then brings it to 31. The bone is a thickened
    /// path joined with round knobs, so no outline runs between them.
    /// </summary>
    private static Drawing Wishbone() => Cushion("#6A55D0").At(0, 4).Scaled(1.04, .5).At(0, 29)
        + Piece(((Shape)"M-24 16Q-28 -12 0 -26Q28 -12 24 16M0 -26V-38").Thick(9)
                | Puff("-5,-41,7 5,-41,7 -30,20,7 -20,22,8 -24,14,7 30,20,7 20,22,8 24,14,7"),
            White, shade: 2.5, rim: 0, outline: "#A8306E")
        + Glint(-33, -32, 10) + Glint(35, -26, 7);

    /// <summary>
    /// The text lines lie at y -8, 2, 12 and 22, start at x 2 or 4 in turn, and have dashes of 5,
    /// 6, 7 and 5, which keeps the rows from looking ruled.
    /// </summary>
    private static Drawing LibraryCard() => Piece(RoundBox(-45, -31, 90, 62, 8), Steel, Band(-32, 15, Periwinkle)
            + Line("M-36 -24H-6", Ivory, 4) + Fill(Ellipse(-23, 7, 17), "#3B3578") + Fill(Motes.Moon.At(-23, 7, .28), PaleGold)
            + Repeat(4, i => Line($"M{2 + i % 2 * 2} {i * 10 - 8}h34", Coral, 4.5, dash: (5 + i % 3, 8))), shade: 3).Turned(-12)
        + Glint(38, -38, 10) + Glint(-40, 42, 7);

    /// <summary>
    /// The pearls repeat three tips of the crown's outline by hand, so reshaping a tip means moving
    /// its pearl. The tag hangs outside the tilted group; its origin at 35,14 lies by the cord's
    /// end at 35,16 and must move with it.
    /// </summary>
    private static Drawing WeekdayCrown() => (Piece(Ellipse(0, -4, 30, 24), Violet)
            + Piece(Polygon("-36,28 -44,-24 -20,-4,3 0,-38 18,-4,3 30,-12 44,-10 34,6,3 36,28", 4), Gold,
                Line("M18 6l7 5l-4 5", DeepGold, 2.6))
            + Each([(-44, -25), (0, -38), (44, -10)], tip => Detail(Ellipse(tip.Item1, tip.Item2, 5.5), Ivory))
            + Piece(RoundBox(-40, 20, 80, 15, 7), Ivory, Spots("-26,27,2.4 -9,27,2.4 9,27,2.4 26,27,2.4", Plum), shade: 2.5)
            + Detail(Ngon(0, 5, 10, 4, round: 2), "#4FC3E8")).At(-1, -4, .94, -8)
        + Cord("M39 -14Q46 0 35 16", Cream, 2, 1.5)
        + Detail(Polygon("0,0 10,9 10,30 -10,30 -10,9", 2), "#8FE6C8", Line("M-4 15H4M-4 22H4", Wine, 3) + Fill(Ellipse(0, 7, 2), Wine))
            .At(35, 14, 1, 10);

    /// <summary>
    /// Both scarf ends start at x 0, near y -19, beneath the band that spans x -24 to 6. The band
    /// therefore has to be last, or their cut starts would show.
    /// </summary>
    private static Drawing BagOfWind() => Cord("M8 -38Q26 -34 34 -40Q38 -48 30 -47M-46 -24H-32Q-24 -28 -30 -35", Ivory, 3.5, 2)
        + Detail(RoundBox(-19, -46, 20, 20, 4), Wood)
        + Piece(Smooth("-20,-18! -27,-32! -9,-29 9,-32! 2,-18! 28,0 32,30 -8,46 -46,30 -42,0"), "#F2D9A8",
            Line("M-32 18H-4Q12 16 10 3Q4 -6 -4 2M-26 29H8", Teal, 4.5), shade: 6)
        + Piece(Smooth("0,-20! 18,-27 34,-22 49,-26! 46,-12 32,-11 18,-16!"), "#45C2BC", shade: 2, edge: 2.6)
        + Piece(Smooth("0,-18! 20,-12 34,0 48,2! 38,12 24,7 14,-6!"), "#45C2BC", shade: 2, edge: 2.6)
        + Detail(RoundBox(-24, -23, 30, 10, 5), Teal);

    /// <summary>
    /// The ears go before the head, which hides their lower parts, and the star comes after the
    /// belly it rests on. Side enters the glints' height as well, giving 42,4 and -42,-16, so the
    /// sparkles are deliberately uneven.
    /// </summary>
    private static Drawing NightLight() => Glow(0, 0, 54, Sunlight, 1) + Piece(RoundBox(-33, 35, 66, 13, 6), Gold)
        + BothSides(side => Detail(Ellipse(side * 22, -38, 10), "#FFE2B0", Fill(Ellipse(side * 22, -38, 5), Blush)))
        + Piece(Ellipse(0, 14, 28, 24), "#FFE2B0") + Piece(Ellipse(0, -19, 29, 24), "#FFE2B0", Fill(Ellipse(0, -11, 10, 8), White))
        + Asleep(0, -21, 1.05) + Fill(Ellipse(0, -15, 3.6, 2.6), EyeInk)
        + Glow(0, 18, 32, White) + Detail(Star(0, 19, 22, 11, round: 3), Sun, Fill(Star(0, 19, 11, 5.5, round: 1), White))
        + BothSides(side => Detail(Ellipse(side * 21, 16, 7.5), "#FFE2B0") + Glint(side * 42, side * 10 - 6, 8, PaleGold));

    /// <summary>
    /// The &amp; keeps what lies above y -10 of both star and disc, which makes a half sun. The
    /// pink bar runs from -13 to -2 and must follow them to hide the straight cut.
    /// </summary>
    private static Drawing EveningKey() => Glow(0, 0, 54, Orange)
        + (Piece(RoundBox(-6, -8, 12, 68, 5) | RoundBox(0, 32, 22, 9, 3) | RoundBox(0, 48, 25, 10, 3), Gold, shade: 3)
            + Piece(Star(0, -12, 43, 30, 14, round: 2) & RoundBox(-50, -60, 100, 50), Orange, shade: 0, edge: 3)
            + Piece(Ellipse(0, -12, 25) & RoundBox(-50, -60, 100, 50), Sun, shade: 0, edge: 2.4) + Asleep(0, -24, .72)
            + Piece(RoundBox(-36, -13, 72, 11, 5.5), "#E08699", shade: 2.5) + Detail(RoundBox(-11, 5, 22, 8, 4), Gold)).At(-2, 0, .95, -38)
        + Glint(36, -32, 11, PaleGold) + Glint(-32, 38, 8);
}
