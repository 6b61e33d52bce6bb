/*
 * Paints the pictures that skills use, from thrown things and scenery to beams and charms, all
 * composed in code from layered vector shapes. Paint is the way in: it joins the four lists, whose
 * entries pass through Prop to get their sheet and full name. Dots, Face, Stars and Mitten are
 * small building blocks that the lists share, and SummonedHelpers draws on them and on the colours
 * too. Nothing here keeps state, so a drawing depends only on the numbers in its expression.
 */
using static Quorvan.Workshop.Motes;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>
/// The things that skills bring onto the battlefield, at the size at which they play. This file holds what is thrown: its origin
/// is its middle, and it faces right.
/// </summary>
public sealed partial class SkillProps : IPainter
{
    /// <summary>
    /// Internal because SummonedHelpers imports them by a static using; a change of shade here
    /// recolours the summoned figures as well as the props.
    /// </summary>
    internal const string Dusk = "#5B2F86", Straw = "#EBC66A";
    internal const string Frost = "#A9DDF7", Tea = "#F0973A", Snow = "#F4F8FF";

    /// <summary>
    /// The wave is filled with this; the pond has a colour of its own and does not follow a change
    /// here.
    /// </summary>
    private const string Water = "#6FC3F0";

    /// <summary>
    /// Calling this builds all four lists in full; only the joining by Concat is deferred. No name
    /// occurs twice across the lists, so each full name stands for one picture.
    /// </summary>
    public IEnumerable<Picture> Paint() => Thrown().Concat(Scenery()).Concat(Beams()).Concat(Charms()).Apart();

    /// <summary>
    /// Gives every prop its sheet and prefix in one place: "bell" becomes "prop_bell", and the
    /// second lightning "prop_lightning_1". Renaming an entry therefore changes the full name of
    /// its picture.
    /// </summary>
    private static Picture Prop(string name, Drawing drawing) => new("Skills", $"prop_{name}", drawing);

    /// <summary>
    /// One call has one colour and one radius, so a prop with several kinds of dots, such as the
    /// compost, adds up several calls.
    /// </summary>
    internal static Drawing Dots(string colour, double radius, params (double X, double Y)[] places) =>
        Each(places, at => Fill(Ellipse(at.X, at.Y, radius), colour));

    /// <summary>
    /// Drawn around the point midway between the eyes and only then moved and scaled, so x and y
    /// name that point and strokes grow with the size. At size 1.8 the eyes sit 23.4 to either
    /// side. The glint's -1.4 is not multiplied by side, which keeps it on the left of both eyes,
    /// as from a single light.
    /// </summary>
    internal static Drawing Face(double x, double y, double size = 1) => (BothSides(side =>
            Fill(Ellipse(side * 22, 9, 7, 4.5), Blush, .6) + Fill(Ellipse(side * 13, 0, 4.2, 6), EyeInk)
                + Fill(Ellipse(side * 13 - 1.4, -2.2, 1.6), White))
        + Line("M-5 8Q0 14 5 8", EyeInk, 2.6)).At(x, y, size);

    /// <summary>
    /// Scatters without chance, so a picture comes out the same each time. Steps of .618, wrapped
    /// at 1, spread the stars across the width, while each gets its own row, half a row in from the
    /// edges; sizes run from 7 to 15. In Stars(4, 50, 60) star 1 lands at (5.9, -7.5) with size 12.
    /// Width and height bound the middles, so points may stick out.
    /// </summary>
    internal static Drawing Stars(int count, double width, double height) => Repeat(count, i =>
        Sparkle((i * .618 % 1 - .5) * width, ((i + .5) / count - .5) * height, 7 + i * 5 % 9, i % 3 == 0 ? PaleGold : Ivory));

    /// <summary>
    /// Shared by the thrown mitten and the arm of the borrowed shadow. The thumb is united with the
    /// palm before painting, so that one outline runs around both, and the cuff comes last to cover
    /// the palm's rear edge.
    /// </summary>
    internal static Drawing Mitten() =>
        Piece(RoundBox(-30, -28, 72, 56, 27) | Ellipse(0, 0, 11, 20).At(0, -32, 1, 28), Dusk,
            BothSides(side => Fill(Ellipse(16 + side * 9, -2, 4.5, 7), White)))
        + Piece(RoundBox(-44, -27, 20, 54, 7), Periwinkle, Line("M-44 -13h20M-44 0h20M-44 13h20", Dusk, 2, .5));

    /// <summary>
    /// Terms run from back to front: the turnip's leaves come before its root, and the rocket's
    /// fins before its body. Repeated pieces get their angle from the index; the turnip's three
    /// leaves turn by -125, -90 and -55, a fan centred on straight back. A path that is moved or
    /// turned has to be cast to Shape first, as in the clover, since a plain string has no At. The
    /// snuffer departs from the rule of the middle: its cap stands on y 0 and the handle rises to
    /// -420.
    /// </summary>
    private static IEnumerable<Picture> Thrown() =>
    [
        Prop("crescent", Glow(0, 0, 120, Cream, .6) + Piece(Sickle.At(-42, 0, 1.05), Gold, shade: 0) + Piece(Sickle.At(0, 0, 1.5), Ivory)),
        Prop("clover", Line(Ellipse(0, 0, 54), "#A6F29A", 4) + Repeat(3, i =>
            Piece(((Shape)"M0 0C-46 -26 -20 -58 0 -38C20 -58 46 -26 0 0Z").At(0, 0, 1, i * 120), Green,
                Line("M0 0V-28", "#C8F0A0", 3).Turned(i * 120)))),
        Prop("sorbet", Piece(Shots.Scoop(42), Pink, Fill("M8 -60Q-14 -10 14 10T10 60H70V-60Z", Frost)
            + Dots(White, 3.5, (-18, -16), (20, -14), (-8, 6)))),
        Prop("potato", Glow(0, 0, 80, Orange)
            + Piece(Smooth("-50,0 -32,-30 14,-34 50,-10 40,26 -14,34"), "#C48648", Dots(Brown, 3, (-30, 12), (28, 16), (0, 22)))
            + Detail(Polygon("-34,-8 -16,-22 -6,-14 8,-26 18,-14 36,-12 16,2 4,-4 -10,4", 3), PaleGold)
            + Detail(RoundBox(-8, -24, 20, 15, 4), Gold)),
        Prop("mitten", Mitten()),
        Prop("star", Glow(0, 0, 110) + Part(Star(0, 4, 72, 38, round: 9), Gold) + Face(0, 4)),
        Prop("wish", Glow(0, 0, 70, Pink) + Piece(Star(0, 2, 42, 21, round: 5), "#FFC4DE", Fill(Star(0, 2, 24, 12), Ivory))),
        Prop("icicle", Piece(Polygon("66,0,2 -34,-17 -50,-6 -44,2 -50,10 -32,17", 4), Frost, Line("M-34 -6L36 -2", White, 4))),
        Prop("turnip", Repeat(3, i => Detail(Drop(40, 22).At(-18, 0, 1, -125 + i * 35), Green))
            + Piece(Smooth("-24,0 -12,-24 14,-22 30,-6 50,0! 30,8 12,24 -12,22"), Ivory, Fill(Ellipse(-22, 0, 24, 34), "#C765C9"))),
        Prop("bottle", Detail(RoundBox(-11, -62, 22, 20, 4), "#C98A55") + Piece(Ellipse(0, 6, 40) | RoundBox(-14, -48, 28, 30, 5), Steel,
            Fill(Cloud.At(0, 0, .62), Violet) + Fill(Zigzag.At(0, 20, .45), PaleGold) + Line(Arc(0, 6, 31, 31, 195, 240), White, 4))),
        Prop("crane", Detail(Polygon("-8,4 8,-50 22,6", 2), Pink)
            + Detail(Polygon("-56,-18 -8,4 18,4 38,-30 58,-16 42,-16 26,22 -12,26", 2), Ivory)
            + Detail(Polygon("-16,12 -30,-48 18,10", 2), Ivory, Fill(Polygon("-34,-54 -6,-26 -30,-16", 0), Pink))),
        Prop("snowball", Part(Ellipse(0, 0, 92), Snow, Fill("M-100 22Q0 66 100 22V52Q0 96 -100 52Z", Coral)
                + Line("M-50 40v30M0 46v30M50 40v30", Cream, 9), shade: 12, outline: "#4A68A8")
            + Piece(RoundBox(0, 0, 28, 66, 8).At(-62, 44, 1, 62), Coral) + Face(8, -18, 1.7)
            + Detail(Polygon("6,-14 50,-4 6,2", 3), Orange)),
        Prop("lantern", Glow(0, 0, 110) + Cord(Ellipse(0, -52, 13), Gold, 5) + Piece(RoundBox(-32, -32, 64, 68, 22), PaleGold,
                Fill(Ellipse(0, 2, 15, 22), White) + Line("M-18 -34Q-26 2 -18 38M18 -34Q26 2 18 38", DeepGold, 3))
            + Piece(RoundBox(-25, -44, 50, 15, 6), Gold) + Piece(RoundBox(-22, 32, 44, 13, 6), Gold)),
        Prop("puffball", Piece(Blossom(11, 46) | Ellipse(0, 0, 39), "#B9B4F5",
            Dots(Ivory, 5, (-20, -20), (8, -28), (28, -10), (-28, 14), (18, 26))) + Face(0, 0, .8)),
        Prop("pillow", Piece("M-52 -36Q0 -24 52 -36Q42 0 52 36Q0 24 -52 36Q-42 0 -52 -36Z", "#8FB8F0",
            Line("M-26 -40V40M0 -40V40M26 -40V40", Ivory, 9))),
        Prop("bee", BothSides(side => Detail(Drop(34, 22).At(-2, -12, 1, side * 22 - 12), Steel))
            + Detail(Polygon("-24,-6 -42,0 -24,6", 1), Plum3)
            + Piece(Ellipse(0, 0, 30, 21), Gold, Line("M-16 -24V24M0 -24V24", Wine, 7)) + Fill(Ellipse(17, -3, 3.5, 5), EyeInk)),
        Prop("rocket", BothSides(side => Detail(Polygon([(-14, 0), (-48, side * 30), (-40, 0)], 3), Gold))
            + Piece(RoundBox(-40, -16, 64, 32, 5), Coral, Line("M-26 -20l12 40M-2 -20l12 40", Cream, 7))
            + Piece(Polygon("20,-23 58,0 20,23", 4), Gold)),
        Prop("parcel", Repeat(3, i => Detail(Drop(44 - i * 6, 18).At(-20, -18, 1, -30 - i * 26), Ivory))
            + Piece(RoundBox(-32, -27, 68, 54, 6), "#D9A066", Line("M-4 -30V30M-34 4H38", Coral, 6)
                + Fill(RoundBox(12, -20, 16, 16, 2), Ivory))),
        Prop("letter", Shots.Envelope()),
        Prop("wave", Piece(Smooth("-92,4! -40,-24 0,-46 46,-40 64,-4 46,34 0,40 -44,22"), Water,
                Line("M-40 0Q10 -26 34 -6Q36 14 14 10", White, 5))
            + Piece(Cloud.At(36, -34, .5), Snow)),
        Prop("compost", Cord("M4 -20Q0 -42 14 -46Q26 -48 24 -60", Pink, 9) + Dots(EyeInk, 1.8, (24, -59))
            + Piece(Cloud.At(0, 0, .85), Brown, Dots(Green, 6, (-20, -4), (12, 14), (18, -12)) + Dots(Straw, 3, (-4, -14), (-12, 18)))),
        Prop("button", Detail(Ellipse(0, 0, 24), Teal, Line(Ellipse(0, 0, 17), "#7FD8C8", 2)
            + Dots(Plum, 3, (-6, -6), (6, -6), (-6, 6), (6, 6)))),
        Prop("die", Detail(RoundBox(-23, -23, 46, 46, 10), Ivory, Dots(Coral, 4.5, (-11, -11), (11, -11), (0, 0), (-11, 11), (11, 11)))),
        Prop("cube", Detail(RoundBox(-24, -24, 48, 48, 10), Frost, Line("M-14 2V-14H2", White, 5))),
        Prop("lemon", Piece(Ellipse(0, 0, 44), "#F9D84A", Fill(Ellipse(0, 0, 37), Ivory)
            + Repeat(8, i => Fill(Polygon("0,-4 -11,-32 11,-32", 4), "#F9D84A").Turned(i * 45)))),
        Prop("bean", Detail(Smooth("-22,0 -14,-13 0,-7 16,-13 22,2 0,14"), "#9BDB6A")),
        Prop("snuffer", Cord("M20 -230Q150 -300 330 -420", Brown, 18)
            + Part(Smooth("-124,0! -84,-70 -46,-190 0,-240 46,-190 84,-70 124,0! 0,16"), Gold,
                Line("M-130 -30Q0 4 130 -30", Violet, 22) + Fill(Star(0, -110, 34, 16), Ivory) + Sparkle(-44, -62, 14)
                    + Sparkle(44, -62, 14), shade: 14)
            + Piece(Ellipse(0, -246, 20), Gold)),
    ];

    /// <summary>Stretched from the caster to the target.</summary>
    private static IEnumerable<Picture> Beams() =>
    [
        .. Enumerable.Range(0, 3).Select(variant => Prop($"lightning_{variant}", Lightning(variant))),
        Prop("sunset_ray", Ray(62, Horizontal(PaleGold, Gold, Orange, Coral), Cream)),
        Prop("noon_ray", Ray(34, Horizontal(White, Ivory, PaleGold), Gold)),
    ];

    /// <summary>
    /// The variant only shifts the zigzag, so the three bolts share length, ends and colours and
    /// can stand in for one another.
    /// </summary>
    private static Drawing Lightning(int variant)
    {
        // Eleven points, 50 apart, run from -250 to 250. The first and last stay at y 0, so that
        // the bolt meets both ends of its stretch at the same height. Between them the points
        // alternate between -23 and a value from 5 to 41, and the variant decides which come
        // first: variant 0 starts 0, 19, -23, 9, variant 1 starts 0, -23, 5.
        var path = Polygon(Points(11, i => (i * 50.0 - 250, i % 10 == 0 ? 0 : (i + variant) % 2 * 2 * (14
            + (i * 7 + variant * 5) % 19) - 23)), 1, false);
        // Three strokes over one path, each narrower than the last, leave bands on either side of
        // the core: 3.5 of violet and 6.5 of gold around 7 of ivory. Drawn in another order, the
        // wide ones would hide the rest.
        return Line(path, Violet, 27) + Line(path, Gold, 20) + Line(path, Ivory, 7);
    }

    /// <summary>
    /// Widens from a half width of 10 at the left, the caster's end, to the given one at the right.
    /// The ink runs along the same direction, so its first colour lies at the caster.
    /// </summary>
    private static Drawing Ray(double halfWidth, Ink ink, string edge)
    {
        // Symmetrical about y 0, which lets the bright core be made by scaling the height alone.
        var ray = Polygon([(-250, -10), (250, -halfWidth), (250, halfWidth), (-250, 10)], 30);
        // The edge goes under the fill, which hides the inner half of its 9 and leaves 4.5
        // outside. The core keeps the full length but .35 of the height: in the sunset ray it is
        // 21.7 to either side at the wide end instead of 62.
        return Line(ray, edge, 9) + Fill(ray, ink) + Fill(ray.Scaled(1, .35), White, .85);
    }

    /// <summary>What hangs over or circles a fighter while a buff lasts.</summary>
    private static IEnumerable<Picture> Charms() =>
    [
        Prop("pane", Glow(0, 0, 70) + Piece(Polygon("-26,-30 0,-44 26,-30 22,38 -22,38", 7), Gold,
                Fill(Polygon("-18,-24 0,-34 18,-24 15,30 -15,30", 4), Ivory))
            + Flame(Orange, PaleGold).At(0, 6, .36)),
        Prop("cradle", Glow(0, 0, 90, Cream) + Piece(Moon.At(0, 0, 1.2, -40), PaleGold)
            + Line("M-22 26q6 6 12 0M4 34q6 6 12 0", EyeInk, 2.6)),
        Prop("bowl", Cord("M18 -14L44 -56", Steel, 7) + Piece(Cloud.At(0, -12, .82), Ivory) + Shots.Cherry().At(-6, -44, .55)
            + Piece("M-54 -6H54Q52 36 18 42V48H-18V42Q-52 36 -54 -6Z", Teal, Line("M-54 12H54", Cream, 6, dash: (1, 13)))),
        Prop("clock", BothSides(side => Piece(Ellipse(side * 36, -46, 20), Gold) + Cord($"M{side * 28} 40l{side * 12} 18", Gold, 7))
            + Piece(Ellipse(0, 0, 54), Violet) + Detail(Ellipse(0, 0, 42), Ivory, Line(Ellipse(0, 0, 35), Plum3, 3.5, dash: (.1, 18.2)))
            + BothSides(side => Line($"M{side * 26} -24L{side * 8} -15", EyeInk, 5) + Fill(Ellipse(side * 16, -10, 4), EyeInk))),
        Prop("clock_hand", Detail(Polygon("-4,6 -4,-20 0,-36 4,-20 4,6", 2), Coral, edge: 1.6)),
        Prop("jelly", Line(Smooth("-104,100! -96,20 -74,-60 -40,-98 0,-108 40,-98 74,-60 96,20 104,100! 0,108"), White, 6)),
    ];
}
