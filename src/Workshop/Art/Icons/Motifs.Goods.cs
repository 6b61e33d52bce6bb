/*
 * Builds drawings of goods out of shapes, for icon painters to use whole or inside other drawings.
 * Each method returns a new arrangement from its arguments and constants alone, so they can be
 * called in any order. Parts are joined with +, the back ones first, and a pattern given to a
 * piece is cut to its outline, which is why many fills run far past it. Some motifs take another
 * drawing and set it within themselves.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The things that icons are made of, each within 100 x 100 around the origin. This file holds what a player owns.</summary>
public static partial class Motifs
{
    /// <summary>
    /// Ice and Mint have to stay constants, because they serve as default values of parameters.
    /// </summary>
    private const string Paper = "#FFF0D2", Sun = "#FFD34E", Butter = "#FFD766", Glass = "#DFF3FF", Ice = "#4FC0F2", Mint = "#37CBB4";
    private const string Hole = "#5A2A6E", Wood = "#C98A4A";

    /// <summary>
    /// The ring is drawn along the edge of the inner disc, so it covers that edge from 28 to 32.
    /// </summary>
    public static Drawing Coin() => Piece(Ellipse(0, 0, 42), "#F7B733",
        Fill(Ellipse(0, 0, 30), Butter) + Line(Ellipse(0, 0, 30), "#D9822B", 4) + Fill(Star(0, 0, 20, 10, round: 3), "#E08A2C"));

    /// <summary>
    /// The facets are mixed from the colour, so any colour keeps its cut. The lower left one has no
    /// fill and shows the colour itself.
    /// </summary>
    public static Drawing Diamond(string colour = Ice) => Piece(Polygon("-26,-34 26,-34 47,-8 0,44,8 -47,-8"), colour,
        Fill("M-47 -8H-18L-26 -40H26L18 -8H47V-40H-47Z", Mix(colour, White, .6), .55)
            + Fill("M-18 -8H18L0 44Z", Mix(colour, White, .85), .6)
        + Fill("M18 -8H47L0 44Z", Shifted(colour, .62, 1.05, 14), .45));

    /// <summary>
    /// Only the body follows the colour; both glints stay pale mint.
    /// </summary>
    public static Drawing Dew(string colour = Mint) => Piece(Smooth("0,-46! 27,-4 28,26 0,43 -28,26 -27,-4"), colour,
        Fill(Smooth("-17,8 -13,24 0,32 -5,20 -9,6"), "#D6FFF2", .9) + Fill(Ellipse(11, -4, 4.5, 7), "#D6FFF2", .55));

    /// <summary>
    /// The three faces meet at 0, -4. They carry their own light and dark, hence no shade on the
    /// piece. The left face is the bare ground colour. The dots make one on top, two on the left
    /// and four on the right.
    /// </summary>
    public static Drawing Die() => Piece(Polygon("0,-45 41,-24 39,23 0,46 -39,23 -41,-24", 8), "#FFF3E0",
        Fill("M0 -48L44 -26L0 -4L-44 -26Z", "#FFFDF2") + Fill("M44 -26L0 -4V48L44 24Z", "#E8B09C") + Fill(Ellipse(0, -25, 10, 5.5), Coral)
        + Each([(-29, -4), (-11, 26), (10, 9), (29, -1), (10, 29), (29, 18)], dot => Fill(Ellipse(dot.Item1, dot.Item2, 4.5, 6.2), Hole)),
            shade: 0);

    /// <summary>
    /// The sauce starts far outside the pudding, so only its wavy lower edge is seen. The plate has
    /// to come first, for the pudding stands on it.
    /// </summary>
    public static Drawing CaramelPudding() => Plate() + Piece(Smooth("-36,34! -28,-12 -18,-26 0,-28 18,-26 28,-12 36,34! 0,40"), "#FFD873",
            Fill(Smooth("-50,-50! 50,-50! 40,-6! 32,10 24,-2! 18,-6 12,6 8,18 0,16 -4,0! -10,-6 -16,4 -22,12 -28,6 -32,-6! -44,0"),
                "#9C4A2E")
            + Fill(Smooth("-20,-20 -6,-24 -8,-18 -20,-12"), White, .5))
        + Berry(0, -35, 10, "#EE4A55");

    public static Drawing BerryPudding() => Plate() + Piece(Smooth("-36,34! -34,0 -20,-22 0,-26 20,-22 34,0 36,34! 0,40"), "#F79AC0",
            Fill(Smooth("-50,-50! 50,-50! 44,4! 34,14 24,4! 12,14 2,4! -10,14 -20,4! -30,14 -44,4!"), "#FFF6E6"))
        + Detail(Smooth("-3,-26! -24,-33 -22,-46! -6,-44"), Green) + Berry(-9, -27, 9, "#6A6AE6") + Berry(8, -29, 10, "#5858D0");

    public static Drawing Crystals() =>
        Piece(Polygon("-40,-8 -26,-24 -8,-4 -10,38 -30,36", 4), "#A67CF2", Fill("M-26 -30L-18 60H0V-30Z", "#6A48C8", .5))
        + Piece(Polygon("32,-18 44,0 34,36 12,38 10,0", 4), "#A67CF2", Fill("M32 -30L22 60H60V-30Z", "#6A48C8", .5))
        + Piece(Polygon("2,-48 21,-26 16,42 -14,42 -19,-26", 4), "#C9A4FF",
            Fill("M2 -60V60H60V-60Z", "#7E58DA", .55) + Fill("M-14 -24L2 -48V-16L-8 34Z", White, .45));

    /// <summary>
    /// The notches are centred at 46, one beyond the edge, and so bite 8 deep. The stamp is part of
    /// the pattern: it is cut to the ticket and turned with it. At .46 a full motif of 100 becomes
    /// 46 high and fits the 54 of the ticket.
    /// </summary>
    public static Drawing Ticket(string colour, Drawing stamp) => Piece(
        RoundBox(-45, -27, 90, 54, 6) - Ellipse(-46, 0, 9) - Ellipse(46, 0, 9), colour,
        Line("M23 -22V24", White, 4, .8, (1, 8)) + stamp.At(-8, 0, .46)).Turned(-16);

    /// <summary>A key whose bow tells the dungeon that it opens.</summary>
    public static Drawing DungeonKey(string colour, Drawing bow) =>
        Piece((RoundBox(0, -7, 74, 14, 6) | RoundBox(42, 0, 11, 22, 3) | RoundBox(59, 0, 11, 25, 3)).At(-12, -14, turn: 42), colour,
            shade: 3)
        + bow.At(-18, -20, .64);

    /// <summary>
    /// The needle comes first and passes behind the spool, and the loose end of the thread comes
    /// last. The windings are longer than the spool is wide, so they run from edge to edge.
    /// </summary>
    public static Drawing Spool() =>
        Glow(0, 0, 52, Sun, .6) + Cord("M-42 40L38 -34", Steel, 4.5, 2.6) + Detail(Ellipse(40, -36, 6) - Ellipse(40, -36, 2), Steel)
        + Piece(RoundBox(-23, -28, 46, 56, 8), "#FFC83C", Repeat(4, i => Line($"M-40 {i * 12 - 12}l80 -8", "#FFF0A8", 4)))
        + BothSides(side => Piece(RoundBox(-31, side * 34 - 8, 62, 16, 8), "#B9794A"))
        + Cord("M22 10Q44 10 38 24T46 40", "#FFE25E", 3.5, 2.2);

    /// <summary>
    /// The bands are circles around a point below the stone, with radii from 84 down to 42. Each is
    /// 7.4 wide at steps of 7, and the small overlap keeps gaps from showing between them.
    /// </summary>
    public static Drawing RainbowStone() => Piece(Smooth("-44,12 -28,-24 10,-36 42,-12 40,22 4,36 -28,32"), "#E6DAF5",
        Each(((string[])["#F5705E", "#F9A24E", "#FFE06A", "#8BE06A", "#5FC8F2", Periwinkle, "#C77BE8"]).Index(),
            band => Line(Ellipse(30, 56, 84 - band.Index * 7), band.Item, 7.4))
        + Fill(Ellipse(0, 0, 11, 5).At(-20, -17, turn: -36), White, .8)) + Sparkle(36, -33, 11);

    /// <summary>
    /// The circle that is cut away reaches past the rim (about 23 + 33 against 40), so the moon
    /// opens to the upper right instead of getting a hole.
    /// </summary>
    public static Drawing Crescent(string colour = "#FFF0B0") => Piece(Ellipse(-2, 0, 40) - Ellipse(18, -12, 33), colour);

    /// <summary>
    /// The collar goes on last to hide the seam where the lid, down to -24, meets the glass, which
    /// starts at -26.
    /// </summary>
    public static Drawing MoonJar() => Piece(RoundBox(-20, -46, 40, 22, 7), Wood)
        + Piece(Smooth("-24,-26! 24,-26! 36,-6 36,30 24,43 -24,43 -36,30 -36,-6"), "#6F80E0",
            Glow(0, 10, 40, "#FFF6D0", .7) + Fill(Ellipse(0, 10, 22) - Ellipse(11, 3, 18), "#FFF6D0") + Sparkle(17, 2, 7)
                + Line("M-27 0V22", White, 4, .55))
        + Detail(RoundBox(-29, -32, 58, 11, 5), "#BFCBFA");

    /// <summary>
    /// The side petals close over the pale core and so come after it. Scaled mirrors a petal only,
    /// so the vein on it has to multiply x by side.
    /// </summary>
    public static Drawing Bud() => Cord("M0 26Q2 40 -6 45", "#5DBB5A", 7) + Glow(0, -24, 30, Sunlight, .9)
        + Piece(Smooth("0,-44! 16,-16 0,20 -16,-16"), "#FFE9A0")
        + BothSides(side => Piece(Smooth("17,-40! 31,-8 25,18 0,28! 3,-12").Scaled(side, 1), Periwinkle,
            Line($"M{side * 18} -24Q{side * 22} 4 {side * 10} 22", "#C3C9FF", 3.5)))
        + Piece(Smooth("-30,6! -13,18 0,8! 13,18 30,6! 22,28 0,34 -22,28"), Green) + Sparkle(-35, -32, 9) + Sparkle(38, -22, 7);

    public static Drawing Boot(string colour, string wing) =>
        Piece(Smooth("-20,-30! 8,-30! 11,0 36,8 46,26! 43,36! -22,36!"), colour, Fill(RoundBox(-60, 26, 120, 20), "#FFE9C4"))
        + Detail(RoundBox(-24, -37, 36, 13, 5), Cream)
        + Piece(Smooth("-10,4! -22,-18 -47,-32! -43,-14 -36,-8! -48,-5! -40,7 -32,9! -39,16! -22,20"), wing);

    /// <summary>
    /// The berries come before the bowl, whose rim at -2 hides their lower parts.
    /// </summary>
    public static Drawing FoodBowl() =>
        Berry(2, -22, 14, "#6A6AE6") + Berry(-21, -10, 14, "#E8467F") + Berry(22, -9, 14, "#E8467F") + Berry(0, -3, 13, "#FF7FA8")
        + Piece(Smooth("-44,-2! 44,-2! 36,26 16,38 -16,38 -36,26"), Cream, Fill(RoundBox(-60, 8, 120, 8), Teal));

    /// <summary>
    /// Drawn upright and then turned as one. The tip at -100 ends near 47, -47 and the pommel near
    /// -44, 44, so the scale of .9 can hardly grow without leaving the icon.
    /// </summary>
    public static Drawing Sword(string blade = Steel) => (Piece(RoundBox(-5, -8, 10, 40, 5), "#9A5A3C") + Detail(Ellipse(0, 34, 8), Gold)
        + Piece(Polygon("-19,-14,2 -21,-66,18 0,-100,7 21,-66,18 19,-14,2"), blade,
            Fill(RoundBox(0, -110, 40, 110), Shifted(blade, .76, 2), .55) + Fill(RoundBox(-3.5, -62, 7, 42, 3.5), White, .55))
        + Piece(Smooth("-30,-18 0,-14 30,-18 27,-4 0,0 -27,-4"), Gold) + Detail(Ellipse(0, -9, 6.5), Coral)).At(-17, 17, .9, 45);

    /// <summary>
    /// The bow comes before the lid, which hides its lower end. The ribbon is 18 wide on the lid
    /// and 16 on the box, as the lid stands out on all sides.
    /// </summary>
    public static Drawing Gift(string colour = Coral) =>
        Piece(RoundBox(-34, -10, 68, 52, 8), colour, Fill(RoundBox(-8, -60, 16, 120), Butter))
        + BothSides(side => Detail(Smooth("0,-24! 28,-21 32,-41 15,-43").Scaled(side, 1), Butter))
        + Piece(RoundBox(-41, -24, 82, 22, 7), Lit(colour, .15), Fill(RoundBox(-9, -60, 18, 120), PaleGold));

    /// <summary>A treasure box, open when it has something to show.</summary>
    public static Drawing Chest(Drawing? treasure = null, string wood = "#C2503F")
    {
        // The box and the closed lid use the same bands, which keeps them in line. They lie from
        // 22 to 32 on either side.
        var bands = BothSides(side => Fill(RoundBox(side * 27 - 5, -60, 10, 120), Gold));
        // Without treasure the lid is shut and 36 high. With it the lid stands open, 46 high and
        // darker, with the lining, the glow and the treasure laid over it in that order.
        var lid = treasure is null
            ? Piece(Smooth("-44,0! -44,-18 -34,-32 0,-36 34,-32 44,-18 44,0!"), Lit(wood, .15), bands)
            : Piece(Smooth("-39,0! -42,-26 -32,-42 0,-46 32,-42 42,-26 39,0!"), Shaded(wood, .4),
                Fill(RoundBox(-33, -37, 66, 40, 14), "#5A1F45"))
                + Glow(0, -10, 48, "#FFC94A", .95) + treasure;
        // The front comes after the lid and the treasure, so what reaches below the rim at 0 is
        // hidden and seems to lie inside.
        return lid + Piece(Polygon("-42,0 42,0 38,41 -38,41"), wood, Line("M-50 23H50", Shaded(wood, .5), 2.5, .6) + bands)
            + Detail(RoundBox(-46, -3, 92, 11, 5), Gold) + Detail(Smooth("-11,-5! 11,-5! 11,11 0,21! -11,11"), Butter)
            + Fill(Ngon(0, 6, 7, 4, round: 1), Teal);
    }

    /// <summary>
    /// What spills out is used as it comes, neither moved nor made smaller. The caller has to place
    /// it above the neck at about -10, since the sack covers the rest.
    /// </summary>
    public static Drawing Sack(string colour, Drawing spilling) => spilling
        + Piece(Smooth("-17,-10! -30,-24! 0,-20 30,-24! 17,-10! 39,16 33,40 0,45 -33,40 -39,16"), colour,
            Fill(Star(0, 20, 16, 8, round: 2.5), Butter))
        + Detail(RoundBox(-21, -13, 42, 9, 4.5), Coral);

    /// <summary>
    /// The knobs sit on the four corners of the path and are half hidden by it. The stripes bend
    /// outwards, the outer ones by 7.5 and the inner ones by 2.5, which makes the cushion look
    /// round.
    /// </summary>
    public static Drawing Cushion(string colour) =>
        BothSides(side => Detail(Ellipse(side * 42, -18, 6), Gold) + Detail(Ellipse(side * 42, 24, 6), Gold))
        + Piece("M-42 -18Q0 -38 42 -18Q34 3 42 24Q0 44 -42 24Q-34 3 -42 -18Z", colour,
            Repeat(4, i => Line($"M{i * 18 - 27} -32Q{i * 28 - 42} 3 {i * 18 - 27} 38", Paler(colour, .55), 6)), shade: 7);

    private static Drawing Plate() => Piece(Ellipse(0, 34, 46, 11), "#FFF6E6");

    /// <summary>
    /// The glint is measured by the radius, so it fits every size: at 10 it sits 3.5 to the left
    /// and 4 up.
    /// </summary>
    private static Drawing Berry(double x, double y, double radius, string colour) =>
        Detail(Ellipse(x, y, radius), colour, Fill(Ellipse(x - radius * .35, y - radius * .4, radius * .28, radius * .22), White, .8),
            edge: 3);
}
