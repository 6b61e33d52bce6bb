/*
 * Draws the symbols for statuses and elements, along with small helpers that other drawings are
 * composed with. Methods return a fresh Drawing and keep no state; optional colours let a caller
 * recolour a motif without redrawing it. Where several shapes should read as one body they are
 * united with | before Piece outlines them, while + stacks separately outlined layers. Marked sets
 * a shrunken second motif over the lower right corner of a first, which PassiveIcons, ShopIcons
 * and SignIcons use to combine two symbols in one icon.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// What statuses and elements are told by.
public static partial class Motifs
{
    /// <summary>
    /// In Smooth, a point with ! stays a corner while the others are rounded into the curve; here
    /// that keeps the cleft at the top and the tip at the bottom sharp.
    /// </summary>
    public static Drawing Heart(string colour = "#EE5266") =>
        Piece(Smooth("0,-22! 22,-38 44,-20 34,12 0,42! -34,12 -44,-20 -22,-38"), colour,
        Fill(Smooth("-31,-18 -23,-28 -13,-28 -21,-18 -29,-6"), "#FFD9D2", .9));

    /// <summary>
    /// The two bars are united before they are outlined; as two pieces, the upper one's edge would
    /// cut across the lower one.
    /// </summary>
    public static Drawing Plus(string colour = "#7BE07A") =>
        Piece(RoundBox(-13, -38, 26, 76, 8) | RoundBox(-38, -13, 76, 26, 8), colour, edge: 5);

    public static Drawing HealingDrop() =>
        Piece(Smooth("0,-46! 29,-6 31,23 0,43 -31,23 -29,-6"), "#3CC98F") + Line("M0 -2V24M-13 11H13", "#FFF8E4", 12);

    /// <summary>
    /// The inner star's tips reach 28, which is also the radius of the outer star's notches, so it
    /// stays inside the burst in whatever direction a tip points. Its outline is shaded from the
    /// colour given and follows a recolouring.
    /// </summary>
    public static Drawing Burst(string colour = "#F7A62C") =>
        Piece(Star(0, 0, 49, 28, 8), colour) + Detail(Star(0, 0, 28, 13, 4, round: 3), "#FFF3C6", outline: Shaded(colour, .4));

    public static Drawing Target() => Piece(Ellipse(-3, 3, 40), Coral, Fill(Ellipse(-3, 3, 29), Cream) + Fill(Ellipse(-3, 3, 19), Coral)
        + Fill(Ellipse(-3, 3, 9), Cream))
        + Cord("M-3 3L34 -34", Wood, 5) + Detail(Polygon("22,-22 23,-38 34,-48 36,-36 48,-34 38,-23", 2), Mint);

    /// <summary>As many strokes of a blade as a blow has hits.</summary>
    public static Drawing Slashes(int count, string colour) => Repeat(count, i =>
        Piece(((Shape)$"M0 -42Q{66 - count * 7} 0 0 42Q6 0 0 -42Z").At((i - (count - 1) / 2.0) * (44 - count * 5.5) - 6, 0)
            .At(0, 4, turn: 18),
            colour, shade: 2.5, rim: 2));

    /// <summary>
    /// At turn 0 the tip is at (0, -42), so the arrow points up. Exit passes 90 to lay it sideways,
    /// and SignIcons passes 180 for the down icon.
    /// </summary>
    public static Drawing Arrow(string colour = "#7BE07A", double turn = 0) =>
        Piece(Polygon("0,-42 38,0 16,0,3 16,38 -16,38 -16,0,3 -38,0").At(0, 0, turn: turn), colour, edge: 4);

    public static Drawing Flame(string colour = "#F5643A") =>
        Piece(Smooth("4,-48! 16,-24 24,-14! 31,-26! 38,10 26,36 0,44 -28,35 -37,8 -26,-20! -18,-8! -10,-30"), colour,
            Fill(Smooth("2,-8! 18,18 14,36 0,42 -16,34 -16,16"), Sun) + Fill(Smooth("0,16! 8,32 0,41 -8,32"), "#FFF9DC"));

    /// <summary>
    /// Six copies of one arm are turned by 0, 60, up to 300 degrees and folded into one shape, so
    /// the outline runs round the whole flake. Thick must come first, since it makes an area of the
    /// open strokes that can be united. The small hexagon then covers the joint in the middle.
    /// </summary>
    public static Drawing Snowflake() => Piece(
        Enumerable.Range(0, 6).Select(i => ((Shape)"M0 0V-41M-12 -34L0 -23L12 -34").Thick(9).At(0, 0, turn: i * 60))
            .Aggregate((a, b) => a | b),
        "#9FE0FA", shade: 2, rim: 1.5, outline: "#21508B") + Detail(Ngon(0, 0, 11, 6, round: 2), "#F0FBFF", outline: Blue);

    public static Drawing Bolt(string colour = "#FFE25E") => Piece(Polygon("-4,-46 28,-46 12,-12,2 36,-12 -18,50 -6,8,2 -32,8", 3), colour);

    /// <summary>
    /// Four fingers of 18.5 fill 74, from x = -37 to 37, without gaps. The outer two start 6 lower
    /// than the middle ones to round the knuckles, and the thumb comes last to lie across them.
    /// </summary>
    public static Drawing Fist() => Piece(RoundBox(-24, 22, 46, 22, 6), Coral)
        + Piece(RoundBox(-36, -26, 72, 54, 18), "#F2B27E")
        + Repeat(4, i => Piece(RoundBox(-37 + i * 18.5, i is 0 or 3 ? -34 : -40, 18.5, 38, 9), "#F9C592", edge: 2.8, shade: 3))
        + Piece(RoundBox(-41, -4, 46, 19, 9.5), "#F9C592", edge: 2.8, shade: 3);

    public static Drawing CrystalBall() =>
        Piece(Ellipse(0, -8, 37), "#D45CE0", Glow(0, -6, 36, "#FFC8F4") + Sparkle(2, -8, 23)
            + Line(Arc(0, -8, 28, 28, 200, 245), White, 4.5, .8))
        + Piece(Smooth("-22,22! 0,28 22,22! 32,43! -32,43!"), Gold);

    public static Drawing Paw(string colour = Orange, string pad = Cream) =>
        Each([(-33, -6), (-13, -28), (13, -28), (33, -6)], toe => Piece(Ellipse(toe.Item1, toe.Item2, 10.5, 13), colour))
        + Piece(Smooth("0,-8 26,12 28,34 0,36 -28,34 -26,12"), colour, Fill(Ellipse(0, 19, 14, 10), pad));

    public static Drawing GoldStar(string colour = Sun) => Piece(Star(0, 4, 50, 25, round: 6), colour);

    public static Drawing SkillStar() => Piece(Ngon(0, 0, 47, 6, round: 9), "#7A7BF5") + Detail(Star(0, 1, 30, 14), Sun);

    /// <summary>
    /// The band is wider than the crown and runs below it on purpose: Piece trims it to the slanted
    /// sides, which leaves a strip from y = 18 to the foot at 32.
    /// </summary>
    public static Drawing Crown(string colour = Gold) =>
        Piece(Polygon("-38,32 -46,-24 -20,0,4 0,-38 20,0,4 46,-24 38,32", 5), colour,
            Fill(RoundBox(-60, 18, 120, 30), Shifted(colour, .8, 1, -20), .7))
        + Detail(Ellipse(0, 5, 7), Coral);

    public static Drawing Shield() => Piece(Smooth("0,-42! 20,-33 38,-31! 36,10 0,45! -36,10 -38,-31! -20,-33"), Paper,
            Fill(Smooth("0,-29! 12,-23 26,-21! 24,6 0,31! -24,6 -26,-21! -12,-23"), "#2FA5C9"))
        + Fill(Smooth("0,-20! 13,0 10,13 0,17 -10,13 -12,2! -6,0"), Butter);

    /// <summary>
    /// Sand is drawn as plain blocks that the glass trims to its waist, and the stream from y = -4
    /// to 14 bridges the upper sand, which ends at 0, and the heap, which peaks at 12. For the
    /// caps, side moves up and down instead of left and right: -1 gives y = -44 to -31, and 1 gives
    /// 31 to 44.
    /// </summary>
    public static Drawing Hourglass() => Piece(Smooth("-24,-34! 24,-34! 22,-14 6,0! 22,14 24,34! -24,34! -22,14 -6,0! -22,-14"), Glass,
            Fill("M-30 34V24L0 12L30 24V34Z", Gold) + Fill(RoundBox(-40, -18, 80, 18), Gold) + Line("M0 -4V14", Gold, 4))
        + BothSides(side => Piece(RoundBox(-32, side * 37.5 - 6.5, 64, 13, 5), "#A9613F"));

    /// <summary>
    /// T mirrors the control point (-20, 2) about (0, 12) to (20, 22), so the surface swells on the
    /// left and dips on the right. The liquid is wider than the flask and is trimmed by it.
    /// </summary>
    public static Drawing Flask() => Piece(Polygon("-12,-40 12,-40 12,-14 46,43,12 -46,43,12 -12,-14"), Glass,
            Fill("M-60 12Q-20 2 0 12T60 12V60H-60Z", Mint) + Fill(Ellipse(-8, 26, 5), "#D6FFF2") + Fill(Ellipse(10, 32, 4), "#D6FFF2"))
        + Piece(RoundBox(-17, -46, 34, 11, 5), "#A9613F");

    /// <summary>
    /// The added 45 puts the leaves at 45, 135, 225 and 315 degrees, on the diagonals. The stalk is
    /// drawn first so that they cover its upper end.
    /// </summary>
    public static Drawing Clover() => Cord("M4 10Q6 32 20 44", "#4FA650", 5)
        + Repeat(4, i => Piece(Smooth("0,-2! 22,-18 17,-38 0,-31! -17,-38 -22,-18").At(0, -3, turn: 45 + i * 90), "#7CD65A"));

    /// <summary>A sparkle with an outline, which shows on light frames too.</summary>
    public static Drawing Glint(double x, double y, double radius, string colour = Ivory) =>
        Detail(Star(x, y, radius, radius * .42, 4, round: 1), colour, edge: 2, shade: 0, rim: 0);

    /// <summary>A curl that rises from the point given.</summary>
    public static Drawing Steam(double x, double y) => Cord($"M{x} {y}q-7 -6 0 -11t0 -10", Ivory, 4.5, 2);

    /// <summary>A bird's wing that spreads from the origin to one side, 40 wide.</summary>
    public static Drawing Wing(int side, string colour) =>
        Piece(Smooth("0,0! 18,-24 39,-34! 37,-12 31,-6! 37,0! 28,12 22,13! 24,21! 4,22").Scaled(side, 1), colour);

    /// <summary>A motif with a small second one at its lower right corner.</summary>
    public static Drawing Marked(Drawing motif, Drawing mark) => motif.At(-6, -6, .88) + mark.At(26, 26, .52);
}
