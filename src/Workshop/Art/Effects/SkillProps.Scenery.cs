/*
 * Composes the large props of area skills out of layered vector shapes. Scenery lists them,
 * drawing the simpler ones in place and taking the larger ones from a method of their own that
 * returns a Drawing; Prop, in the other part of the class, turns each into a named Picture, and
 * Paint joins the list to the rest. Drawings are summed from back to front, so the order of the
 * terms decides what covers what. Heights above the origin are negative.
 */
using static Quorvan.Workshop.Motes;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// The large pieces of area skills. What stands has its origin on the ground, what hangs has it where it is held.
public sealed partial class SkillProps
{
    /// <summary>
    /// The pond's rim shows how shapes are plotted: twelve points 30 degrees apart, with a reach of
    /// 300 or 324 by turns and a depth of 62, 69 or 76, so the shore looks uneven yet comes out
    /// alike at each run. Point 1 lies near (281, 34.5).
    /// </summary>
    private static IEnumerable<Picture> Scenery() =>
    [
        Prop("bell", Bell()),
        Prop("cabbage", Cabbage()),
        Prop("jet", Jet()),
        Prop("globe", Globe()),
        Prop("campfire", BothSides(side => Part(RoundBox(-52, -11, 104, 22, 10).At(0, -14, 1, side * 15), Brown))
            + Flame().At(0, -72, 1.35) + Face(0, -52, .9)),
        Prop("night", Part(Blossom(18, 190) | Ellipse(0, 0, 168), Violet, Line(Ellipse(0, 0, 165), Gold, 6, dash: (18, 14)))
            + Part(Ellipse(0, 0, 148), Plum1, Repeat(3, i => Line("M0 0Q70 -30 60 -90T-30 -150", Dusk, 26).Turned(i * 120))
                + Stars(22, 270, 270), rim: 0)),
        Prop("beanstalk", Beanstalk()),
        Prop("glacier", Glacier()),
        Prop("teacup", Teacup()),
        Prop("storm", Part(Cloud.At(-130, 6, 1.9) | Cloud.At(0, -10, 2.5) | Cloud.At(135, 8, 1.9), "#7A55B8",
            Line("M-150 10q20 -30 50 -6M80 20q26 -30 56 -4", Lilac, 5, .6), shade: 14)),
        Prop("curtain", Curtain()) with { Density = .8 },
        Prop("pond", Part(Smooth(Points(12, i => (Cos(i * 30) * (300 + i % 2 * 24), Sin(i * 30) * (62 + i % 3 * 7)))), "#45C2BC",
                Line("M-220 -10h60M60 30h80M130 -26h50M-90 36h40", Ivory, 5, .7))
            + Each([(-190, 18), (-50, -26), (200, 12)], at =>
                Piece((Ellipse(0, 0, 44, 16) - Polygon("0,0 50,4 36,20", 0)).At(at.Item1, at.Item2), Green))),
        Prop("lily", Piece(Ellipse(0, 0, 66, 16), Green) + Each([-72, 72, -40, 40], turn => Piece(Drop(84, 46).At(0, -4, 1, turn), Pink))
            + Piece(Drop(96, 52, 0, -4), "#FFC4DE") + BothSides(side => Piece(Drop(58, 36).At(0, -2, 1, side * 24), Ivory))),
        Prop("caramel", Caramel()),
        Prop("glass", Cord("M20 -40L44 -150L84 -166", Coral, 10) + Part(Polygon("-70,-100 70,-100 52,100 -52,100", 14), Steel,
            Fill(RoundBox(-80, -66, 160, 156), Tea) + Each([(-20, -40, 12), (20, 8, -18), (-14, 52, 30)], at =>
                Fill(RoundBox(-22, -22, 44, 44, 9).At(at.Item1, at.Item2, 1, at.Item3), Ivory, .65))
                    + Line("M-50 -80L-38 70", White, 7, .8))),
        Prop("stream", Piece(Smooth("-14,0! 14,0! 24,130 20,260 34,400! -34,400! -22,280 -26,120"), Tea,
            Line("M-6 30V150M6 200V300M-10 320v50", PaleGold, 6))),
        Prop("snowdrop", Cord("M0 -70Q0 -110 -36 -104", Green, 7)
            + BothSides(side => Piece(Drop(110, 56).At(0, -66, 1, 180 + side * 34), Snow))
            + Piece(Drop(120, 62).At(0, -66, 1, 180), Snow) + Piece(Ellipse(0, -66, 20, 16), Green)),
    ];

    /// <summary>
    /// The clapper comes before the body, which hides its upper part: it reaches down to 292, the
    /// body's middle only to 258. The violet band and the ivory dots on it follow the same path, so
    /// move both together.
    /// </summary>
    private static Drawing Bell() => Cord("M0 -520V10", Coral, 9) + Part(Ellipse(0, 262, 30), Orange)
        + Part(Ellipse(0, 18, 24) - Ellipse(0, 18, 10), Gold)
        + Part(Smooth("0,34 66,60 90,150 108,208 136,242! 0,258 -136,242! -108,208 -90,150 -66,60"), Gold,
            Line("M-130 206Q0 232 130 206", Violet, 18) + Line("M-130 206Q0 232 130 206", Ivory, 5, dash: (1, 16))
            + Line("M-56 92Q-66 120 -68 156", Ivory, 10), shade: 14, rim: 5)
        + Face(0, 140, 1.8);

    /// <summary>
    /// Each leaf is turned before Part gets it, so its veins need the same turn of i * 90. Two
    /// greens alternate around the ring, which works because the number of leaves is even.
    /// </summary>
    private static Drawing Cabbage() => Part(Blossom(9, 158) | Ellipse(0, 0, 136), "#4FA84A", shade: 12)
        + Part(Ellipse(0, 0, 122), "#C2E88A")
        + Repeat(4, i => Part(Smooth("-112,66! -84,30 -30,40 24,26 76,44 112,66! 64,124 0,140 -64,124").At(0, 0, 1, i * 90),
            i % 2 == 0 ? Green : "#8FD35E",
            Line("M0 136V58M0 112L-48 72M0 112L48 72", "#E2F5B8", 6).Turned(i * 90)));

    /// <summary>
    /// The outline is mirrored by hand: each point left of the middle has a twin with the opposite
    /// x, so change them in pairs. The flattened cloud comes last and covers the foot of the
    /// column.
    /// </summary>
    private static Drawing Jet() =>
        Part(Smooth("-30,0! -34,-110 -46,-210 -78,-226 -104,-206! -106,-262 -62,-290! -44,-330 0,-346 44,-330 62,-290! 106,-262 104,-206! "
            + "78,-226 46,-210 34,-110 30,0!"), Tea,
                Line("M-8 -30Q-10 -200 -24 -240T-78 -258M12 -120Q14 -220 30 -256T76 -262M0 -250V-316", PaleGold, 8))
        + Piece(Cloud.Scaled(1.5, .6).At(0, -6), Cream);

    private static Drawing Globe()
    {
        // The ellipse alone would reach down to y 45; the box ends at 0 and gives the dome a flat
        // foot. The box is wider than the ellipse, so it trims nothing at the sides.
        var dome = Ellipse(0, -190, 260, 235) & RoundBox(-270, -440, 540, 440);
        // Of the blue line of 11, the snow line of 5 leaves 3 showing on either side. The base
        // comes last and hides the dome's cut foot, being wider than the glass there.
        return Fill(dome, Radial([(.5, "#CFEFFF22"), (1, "#BFE4FFAA")])) + Line(dome, "#4A68A8", 11) + Line(dome, Snow, 5)
            + Line(Arc(0, -190, 226, 202, 196, 238), White, 16, .9) + Line(Arc(0, -190, 226, 202, 247, 251), White, 16, .9)
            + Part(Smooth("-172,-8! -130,-36 -60,-22 10,-38 90,-22 140,-36 172,-8!"), Snow, outline: "#4A68A8")
            + Part(Polygon("-186,-14 186,-14 208,40 -208,40", 14), Blue, Line("M-200 14H200", PaleGold, 7, dash: (1, 22)));
    }

    /// <summary>
    /// The pattern "is var side" always matches and only names the value, -1 or 1, so the null arm
    /// is never taken. Leaves climb by 68 and shrink by .07 each; the veins are placed separately
    /// and must keep the same step of 68.
    /// </summary>
    private static Drawing Beanstalk() => Repeat(5, i => (i % 2 * 2 - 1) is var side
            ? Piece(Leaf.At(side * 50, -80 - i * 68, .95 - i * .07, -side * 28), "#8FD35E",
                Line($"M0 {-54 - i * 68}l{side * 70} -37", "#3F8F3A", 3))
            : null)
        + Cord("M10 0Q-30 -60 6 -120T0 -240T4 -350", "#4FA84A", 16)
        + Part(Smooth("-6,0 14,-70 -12,-150 12,-230 -8,-320 6,-400 40,-436 62,-408 40,-392", false).Thick(24), Green)
        + Piece(Cloud.Scaled(1.1, .4), Brown);

    /// <summary>
    /// The cap at the end is built around its own foot and then placed as a whole. At x 38 the ice
    /// between (6, -196) and (66, -176) is about -185 high and slopes by some 18 degrees, which the
    /// position and the turn of 16 match closely.
    /// </summary>
    private static Drawing Glacier() =>
        Part(Polygon("-150,0 -128,-104 -96,-86 -66,-172 -34,-150 6,-196 66,-176 84,-112 118,-136 150,0", 8), Frost,
            Fill(Polygon("-160,-230 160,-230 160,-90 110,-100 84,-84 52,-132 18,-116 -14,-134 -52,-110 -90,-62 -160,-76", 6), Snow)
            + Line("M-96 -70L-84 0M84 -84L98 0", Blue, 4, .5), shade: 14)
        + Face(10, -66, 1.7)
        + (Piece(Drop(46, 24, 0, -50), Ivory)
            + Piece(Polygon("-30,-56 30,-56 25,0 -25,0", 6), Coral, Line("M-32 -34Q0 -12 32 -34", Gold, 5))
            + Piece(RoundBox(-28, -6, 70, 12, 6), Gold)).At(38, -186, 1, 16);

    /// <summary>
    /// The handle is a ring drawn first, so that the cup covers its inner side. The rim ellipse
    /// repeats the cup's half width of 110 and its top at -60; change them together.
    /// </summary>
    private static Drawing Teacup() => Part(Ellipse(-112, -6, 44) - Ellipse(-112, -6, 24), Cream)
        + Part("M-110 -60H110Q108 60 40 76V92H-40V76Q-108 60 -110 -60Z", Cream,
            Line("M-110 -22Q0 4 110 -22", Violet, 14) + Fill(Zigzag.At(0, 36, .6), Gold), shade: 12)
        + Part(Ellipse(0, -60, 110, 22), Cream, Fill(Ellipse(0, -58, 98, 15), Tea));

    private static Drawing Curtain()
    {
        // Seven ellipses 90 wide fill the box's width of 630 exactly, from -315 to 315. Their
        // middles lie just above the box's lower edge at -30, so only their lower halves show, as
        // a scalloped hem that ends at y 0.
        var cloth = Enumerable.Range(0, 7).Aggregate(RoundBox(-315, -620, 630, 590, 12), (all, i) =>
            all | Ellipse(-270 + i * 90, -34, 45, 34));
        // Eight tassels hang at the seams and ends of the seven scallops, hence the one more. The
        // rod is painted last to hide the top of the cloth and the lower ends of the cords.
        return Part(cloth, Dusk, Repeat(7, i =>
            Fill(RoundBox(-250 + i * 90, -630, 28, 640), Plum1, .5) + Line($"M{-296 + i * 90} -620V-30", Violet, 7, .6))
                + Stars(34, 590, 500).At(0, -330) + Line("M-320 -66H320", Gold, 9) + Fill(Moon.At(150, -400, 1.3), PaleGold))
            + Repeat(8, i => Detail(Drop(40, 24).At(-315 + i * 90, -36, 1, 180), Gold) + Detail(Ellipse(-315 + i * 90, -38, 8), Gold))
            + BothSides(side => Cord($"M{side * 250} -620V-900", Gold, 8)) + Part(RoundBox(-340, -640, 680, 28, 14), Gold);
    }

    /// <summary>
    /// The three clouds follow the crest of the outline, and the cherry goes on top of the middle
    /// one. Move the crest and all four have to follow.
    /// </summary>
    private static Drawing Caramel() =>
        Part(Smooth("-260,0! -150,-60 -80,-190 20,-270 130,-250 168,-180 124,-150! 84,-176 56,-120 96,-40 170,0! -40,12"), "#C9772F",
            Line("M-170 -20Q-70 -70 -30 -170M-60 -20Q-10 -70 6 -130", "#F0B060", 12), shade: 14)
        + Part(Cloud.At(-6, -256, 1.1) | Cloud.At(72, -268, 1.3) | Cloud.At(138, -214, 1.1), Cream) + Shots.Cherry().At(70, -330, 1.5);
}
