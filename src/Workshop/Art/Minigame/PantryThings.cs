/*
 * Paints the field pieces of a minigame as a list of named pictures for one atlas. Paint is the
 * entry point: it hands finished drawings to Thing, Strip or Picture.Icon, which add name, density
 * and, for strips, a repeating box. OfFlavour gives both jellies the same set of pictures, so they
 * differ in number, colour and figure alone. The private helpers build drawings around the origin
 * from shapes and colours and keep no state. In a sum the later term lies on top, so the order of
 * terms decides what hides what.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What stands on the jellies' field, at the size it has there. Strips join without a seam when laid end to end.</summary>
public sealed class PantryThings : IPainter
{
    public const string Atlas = "Minigame";

    /// <summary>
    /// Wood colours the bead, the planks, the window cross and the jar's crate; Bramble colours one
    /// tendril and outlines the thorns, so a change shows in several pictures.
    /// </summary>
    private const string Wood = "#C98A4A", Bramble = "#8E3FB0";

    /// <summary>
    /// A strip joins when its pattern's period divides its width. The rail is 100 wide with studs
    /// at -37.5, -12.5, 12.5 and 37.5: 25 apart, and again 25 across the seam. Scaling the thorn
    /// strip by .86 in height alone keeps its period of 50. Its tendrils are shifted by 25, half a
    /// wave, so that one rises where the other falls. Balloon numbers follow the order of the
    /// colours, from 01 to 04.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        .. OfFlavour("01", Jellies.Blueberry, Jellies.Blue),
        .. OfFlavour("02", Jellies.CherryPink, Jellies.Pink),
        .. new[] { Pink, "#B477F0", "#6FE0C0", Orange }.Select((colour, i) => Thing($"obj_Balloon0{i + 1}", Balloon(colour))),
        Picture.Icon("icon_rope", WoolBall(), Atlas),
        Strip("LineRed", 48, 32, Thread(Coral)),
        Strip("LineGreen", 48, 32, Thread("#4FB84A")),
        Thing("obj_ropeBead", Piece(Ellipse(0, 0, 24), Wood, Line("M-22 -6Q0 4 22 -10M-20 8Q0 18 20 6", Brown, 2.4, .5)
            + Fill(Ellipse(-8, -11, 6, 4), Ivory, .8))),
        Thing("obj_ropeHole", Piece(Ellipse(0, 0, 33), Gold) + Detail(Ellipse(0, 0, 24), Cream, edge: 1.6)
            + Spots("-8,-8,4.4 8,-8,4.4 -8,8,4.4 8,8,4.4", Wine)),
        Thing("obj_ropeHole_glow", Glow(0, 0, 70, Ivory, 1)) with { Density = .5 },
        Thing("obj_saw", Wheel().Scaled(.86)),
        Thing("obj_sawHub", Piece(Ellipse(0, 0, 37), Violet) + BallEyes([(-15, -6, 11, 22), (15, -6, 11, -22)], Violet)[Moods.Normal]
            + Line(Bow(0, 21, 10, -11), EyeInk, 4)),
        Strip("obj_sawRail", 100, 30, Plank(11) + Repeat(4, i => Fill(Ellipse(i * 25 - 37.5, 0, 4), Wine, .7))),
        Strip("obj_thorn", 100, 60, (Repeat(5, i => Thorns().At(i * 50 - 100, 0)) + Tendril(Bramble, 0) + Tendril(Violet, 25))
            .Scaled(1, .86)),
        Strip("obj_thornBar", 50, 30, Plank(11) + Line("M-16 -2H4M10 4H20", Brown, 2.4, .6)),
        Thing("obj_homeLamp", Glow(54, 28, 46, Ivory, 1) + Window("#FFE25E")),
        Thing("obj_money", Motifs.Coin().Scaled(.8)),
    ];

    /// <summary>Open at the top, with its mouth at (0, -72).</summary>
    public static Drawing Jar(Drawing? inside) =>
        Part(RoundBox(-48, -52, 96, 106, 26) | RoundBox(-34, -70, 68, 40, 6), "#DFF3FF",
            inside + Line("M-36 -26V16", White, 6, .75), shade: 4, outline: "#4A4A8E")
        + Piece(RoundBox(-41, -78, 82, 15, 7), "#DFF3FF", shade: 2, outline: "#4A4A8E");

    /// <summary>
    /// The upright stripes reach from -85 to 85 across and from -120 to 20 down; cloth beyond that
    /// would lack them. Stripes are 10 wide every 20, and where two cross, .6 over .6 covers .84,
    /// which gives the darker squares.
    /// </summary>
    public static Drawing Gingham(Shape cloth, string colour) => Piece(cloth, Ivory,
        Repeat(9, i => Fill(RoundBox(i * 20 - 85, -120, 10, 140), colour, .6) + Fill(RoundBox(-100, i * 20 - 125, 200, 10), colour, .6)),
        outline: OutlineOf(colour));

    /// <summary>
    /// A caller that needs another density replaces it using "with", as the glow and the cottage
    /// do.
    /// </summary>
    private static Picture Thing(string name, Drawing drawing) => new(Atlas, name, drawing) { Density = 1.25 };

    /// <summary>
    /// The box is centred, so a strip of width 48 runs from -24 to 24. The drawing has to run past
    /// both ends and repeat in step with the width.
    /// </summary>
    private static Picture Strip(string name, double width, double height, Drawing drawing) =>
        new(Atlas, name, drawing) { Box = Area.Centred(width, height), Repeats = true, Density = 2 };

    /// <summary>
    /// The colour does not reach the jelly, which brings its own, so the caller must pass a
    /// matching pair. Both splats use the same body at the same place; swapping one for the other
    /// moves nothing but the eyes.
    /// </summary>
    private static Picture[] OfFlavour(string number, string colour, Figure jelly) =>
    [
        Picture.Icon($"icon_slime{number}", jelly.AtRest().FittedTo(Area.Centred(104)), Atlas),
        Thing($"obj_jamJar{number}", JamJar(colour)),
        Thing($"obj_home{number}", Cottage(colour)) with { Density = 1.85 },
        Thing($"icon_pop_slime{number}", Sign(jelly.AtRest().At(-26, 28, .38))),
        Thing($"icon_pop_check{number}", Sign(Piece(((Shape)"M-22 0L-7 16L24 -18").Thick(15), colour))),
        Thing($"vfx_splat{number}", Splat(colour) + BothSides(side =>
            Detail(Ellipse(side * 13, -4, 11, 13), White, Fill(Ellipse(side * 12, -3, 4), EyeInk), 2.2, 0, 0, EyeInk))),
        Thing($"vfx_splat{number}_blink", Splat(colour) + BothSides(side => ShutEye(side * 13, -3, 9, smiles: false))),
    ];

    /// <summary>
    /// Built from back to front: cloth, jar, cord, label, crate, wheels. The crate spans y 32 to 62
    /// and so hides the bottom of the jar at 54.
    /// </summary>
    private static Drawing JamJar(string colour) =>
        Gingham(Smooth("30,-62! 56,-84 82,-74! 68,-58! 78,-36! 54,-40"), colour)
        + Jar(Fill("M-60 -30Q-30 -42 0 -32T60 -34V60H-60Z", colour)) + Cord("M-35 -58H36", Deeper(colour, .3), 5, 2.2)
        + Detail(Ellipse(2, 2, 27, 22), Ivory, edge: 2) + Motifs.Jelly(colour).At(2, 1, .4)
        + Piece(Polygon("-62,32 62,32 54,62 -54,62"), Wood, Line("M-60 46H60", Brown, 2.4, .5))
        + BothSides(side => Piece(Ellipse(side * 36, 64, 19), Coral, Line(Ellipse(side * 36, 64, 11), Cream, 2.5))
            + Fill(Ellipse(side * 36, 64, 5), Gold));

    /// <summary>
    /// The icing's outline runs out to 99 at the sides and up to -90, beyond the walls, so that
    /// just its dripping lower edge crosses them. Door and frame are ellipses cut flat near the
    /// ground, at 72 and 73.
    /// </summary>
    private static Drawing Cottage(string icing) => Piece(Ellipse(0, 72, 106, 14), Ivory)
        + Piece(RoundBox(0, -44, 20, 48, 4).At(34, -52, 1, 12), "#E8A860", Line("M30 -70l40 -8M30 -84l40 -8", Brown, 3, .6))
        + Part(Smooth("-88,66! -72,-22 -52,-60 0,-68 52,-60 72,-22 88,66! 0,76"), "#FFD57A",
            Line("M-48 -30L-58 70M48 -30L58 70", "#E8A040", 4, .5)
            + Part(
            "M-99 -90V-20H-76Q-66 6 -54 -18Q-46 -32 -38 -14Q-28 8 -18 -18Q-6 -34 6 -22Q18 -6 28 -22Q38 -32 46 -12Q58 10 68 -20H99V-90Z",
                icing, Line("M-42 -48l8 -4M-8 -46l9 3M26 -48l7 5M50 -36l2 7", Ivory, 4.5), 2.6, 0), 4.2)
        + Piece(Ellipse(-8, 42, 36) & RoundBox(-60, 0, 120, 73), icing)
        + Detail(Ellipse(-8, 42, 27) & RoundBox(-60, 0, 120, 72), Brown, Line("M-17 10V74M1 10V74", Wine, 2.4, .6)
            + Fill(Ellipse(9, 46, 4), Gold))
        + Window(Plum3)
        + Piece(Puff("-24,-70,11 -8,-75,14 8,-70,11"), Ivory) + Cherry(-8, -92, 11);

    /// <summary>
    /// The place is fixed at (54, 28) for both uses: the lit pane of the lamp picture covers the
    /// dark one of the cottage when both are laid on the same origin.
    /// </summary>
    private static Drawing Window(string pane) => Detail(Ellipse(54, 28, 13), pane, Line("M54 12V44M38 28H70", Wood, 3), outline: Brown);

    /// <summary>Beside a jelly, the right half stays free for the number of those still missed.</summary>
    private static Drawing Sign(Drawing face) => Piece(RoundBox(-62, -40, 124, 78, 20) | Polygon("-14,30 14,30 0,54", 3), Cream) + face;

    /// <summary>
    /// String and knot come first, because the body has to hide the knot's tip at y 44.
    /// </summary>
    private static Drawing Balloon(string colour) =>
        Line("M0 56Q-10 72 0 82T0 104", Ivory, 3.5) + Detail(Polygon("0,44 12,64 -12,64", 3), colour)
        + Part(Ngon(0, 0, 56, 10, round: 14), colour,
            Line(Ellipse(0, 0, 36, 56), Ivory, 13, .45) + Fill(Ellipse(0, -54, 20, 10), Ivory), 4) + Motifs.Smile().At(0, 2, 1.1);

    /// <summary>
    /// The second winding is a disc centred outside the ball and drawn as part of its inside; its
    /// rings have radii 39, 28 and 17.
    /// </summary>
    private static Drawing WoolBall() => Cord("M10 32Q34 48 46 30", Coral, 6) + Piece(Ellipse(-4, -3, 39), Coral,
        Repeat(4, i => Line(Arc(-50, -40, 34 + i * 12, 34 + i * 12, -20, 100), "#FFB09A", 3.4))
        + Piece(Ellipse(40, 34, 50), Coral, Repeat(3, i => Line(Ellipse(40, 34, 39 - i * 11), "#FFB09A", 3.4)), 2, 0, 0));

    /// <summary>
    /// Beads sit 16 apart, three periods to a strip of 48. Those at -32 and 32 reach in to about
    /// 21, past the edge at 24, and complete the pattern across the seam.
    /// </summary>
    private static Drawing Thread(string colour) => Fill(RoundBox(-30, -15, 60, 30), Ivory, .55) + Repeat(7, i =>
        Detail(Ellipse(0, 0, 13, 6).At(i * 16 - 48, 0, 1, -38), colour, edge: 2, fill: Vertical(Lit(colour, .5), colour)));

    /// <summary>Lit evenly, because it spins; the hub is a picture of its own and keeps still.</summary>
    private static Drawing Wheel() => Part(Smooth(Points(32, i => Polar(i % 2 == 0 ? 78 : 64, i * 11.25))), Steel,
        Repeat(16, i => Line("M44 0H72", Periwinkle, 4, .5).Turned(i * 22.5 + 11.25)), 4, 0, 0, fill: Radial(Periwinkle, Steel, White));

    /// <summary>
    /// The outline is a taller bar underneath, showing 3.5 above and below. Both bars are equally
    /// long, so no outline closes the ends and planks can join. A half of 11 makes 29 in height,
    /// which fits a strip of 30.
    /// </summary>
    private static Drawing Plank(double half) => Fill(RoundBox(-80, -half - 3.5, 160, 2 * half + 7), OutlineOf(Wood))
        + Fill(RoundBox(-80, -half, 160, 2 * half), Vertical(Lit(Wood, .5), Wood, Shaded(Wood)));

    /// <summary>
    /// One pair for each 50 units. In Paint the pair at 50 has thorns at 41 and 63, on either side
    /// of the strip's end, and the pair at -50 matches it at the other end.
    /// </summary>
    private static Drawing Thorns() => Each<(int X, int Y, int Turn)>([(-9, 0, -12), (13, 14, 14)], thorn =>
        Detail(Smooth("-8,4! -4,-12 2,-30! 4,-12 8,4!").At(thorn.X, thorn.Y, 1, thorn.Turn), "#F5C2F8",
            outline: OutlineOf(Bramble)));

    /// <summary>A wave of 50 units, long enough to leave the strip on both sides.</summary>
    private static Drawing Tendril(string colour, double shift) =>
        Piece(((Shape)"M-100 15q12.5 -20 25 0t25 0t25 0t25 0t25 0t25 0t25 0t25 0").At(shift, 0).Thick(12), colour, null, 3, 3, 2,
            fill: Vertical(Lit(colour, .15), colour));

    /// <summary>
    /// Odd points lie at 40, even ones at 52 plus a remainder: 52, 66, 64, 62, 60, 58, 56. That
    /// looks irregular, yet comes out the same in every run.
    /// </summary>
    private static Drawing Splat(string colour) =>
        Part(Smooth(Points(14, i => Polar(i % 2 == 0 ? 52 + i * 7 % 16 : 40, i * 360.0 / 14))), colour, shade: 4)
        + Detail(Puff("-66,-44,7 70,-36,7 52,62,7"), colour);
}
