/*
 * Draws five grades of chest as skins of one figure and an icon for each. Every skin method passes
 * its lid, crest, pattern and emblem to Chest, which arranges them in the same slots. Paint then
 * picks the closed-box slots out of each finished skin to make its icon, so an icon follows
 * changes to its chest. Dial puts a clock face on each emblem.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The chests into which the clockmaker packs the evening's spare minutes: one skin and one icon for each grade.</summary>
public sealed class TimeBoxes : FigurePainter
{
    private const string Twine = "#FFE9C4", Leaf = "#5DBB5A";

    public override IEnumerable<Figure> Figures() =>
    [
        new("timebox", "Box")
        {
            Scale = .78,
            Plays = "active:appear",
            Skins =
            {
                ["timebox_normal"] = SpareMinutes(),
                ["timebox_lucky"] = LuckyHalfHour(),
                ["timebox_magic"] = MagicHour(),
                ["timebox_mystic"] = Midnight(),
                ["timebox_fairy"] = OnceUponATime(),
            },
        },
    ];

    /// <summary>
    /// Returns the inherited pictures first, then the icons. Single throws if Figures ever yields
    /// more than one figure.
    /// </summary>
    public override IEnumerable<Picture> Paint() => base.Paint().Concat(Figures().Single().Skins.Select(skin =>
    {
        // Takes just the four slots of the closed box, in painting order, so shadow, glow and
        // contents do not count towards the fitted size. A skin has to fill all four.
        var box = Each(["front", "lid", "rim", "emblem"], slot => skin.Value[slot][Moods.Normal]).FittedTo(Area.Centred(106));
        // The skin's key becomes part of the name: timebox_lucky gives icon_timebox_lucky.
        return Picture.Icon($"icon_{skin.Key}", box) with { Density = 1.5, Sheet = "TimeBoxIcons" };
    }));

    /// <summary>
    /// An open curve, used twice: thickened to 19 for the iron and dashed along the same line for
    /// the nails.
    /// </summary>
    private static Shape Horseshoe => "M-27 -228L-21 -224C-52 -158 52 -158 21 -224L27 -228";

    /// <summary>
    /// The upright cord runs from -170 to 4, so the pattern shared by lid and front carries the
    /// string across both.
    /// </summary>
    private static Parts SpareMinutes() => Chest("#B0673F", "#D9A05A", Polygon("-104,-92,2 -100,-164,26 100,-164,26 104,-92,2"),
        crest: Cord("M-30 -166C-84 -216 -88 -160 -30 -166C0 -222 30 -176 -30 -166", Twine, 6),
        pattern: Line("M-120 -62H120M-120 -30H120M-120 -136H120", Brown, 5, .7) + Cord("M-30 -170Q-38 -90 -30 4", Twine, 6, 2)
            + Spots("30,-150,5 44,-143,3 88,-148,4 -86,-44,4 26,-18,4 38,-44,3", Twine, .45),
        emblem: Part(Ellipse(0, 0, 36), Teal, shade: 4) + Dial(25));

    /// <summary>
    /// The horseshoe's lower edge reaches about -165, just below the lid's top at -172, so the lid
    /// covers its foot. The four leaves start at 45 degrees and form a diagonal cross.
    /// </summary>
    private static Parts LuckyHalfHour() => Chest("#3FA34D", Gold, Smooth("-104,-92! -108,-130 -88,-162 0,-172 88,-162 108,-130 104,-92!"),
        crest: Part(Horseshoe.Thick(19), Gold, Line(Horseshoe, DeepGold, 5, dash: (.1, 19)), shade: 3),
        pattern: Line("M-120 -62H120M-120 -30H120M-120 -136H120", "#27753F", 5, .6),
        emblem: Repeat(4, i => Piece(CloverLeaf(60).Scaled(.76, 1).At(0, 0, turn: 45 + i * 90), "#A6E86A")) + Dial(23));

    /// <summary>
    /// The intersection keeps the star's rays above y 12, which leaves a rising sun behind the
    /// whole coral disc. The gradient ends at -94, so it colours the lid and barely touches the
    /// front.
    /// </summary>
    private static Parts MagicHour() => Chest(Violet, "#F5A03C", Smooth("-104,-92! -106,-130 -66,-172 0,-204! 66,-172 106,-130 104,-92!"),
        crest: Piece(Star(0, -218, 28, 14), "#FFE25E"),
        pattern: Fill(RoundBox(-120, -190, 240, 96), Vertical(Alpha(Coral, 0), Coral, Orange), .85),
        emblem: Piece(Star(0, 6, 76, 48, 12) & RoundBox(-80, -80, 160, 92), "#FFF08A") + Part(Ellipse(0, 2, 37), Coral, shade: 3)
            + Dial(27).At(0, 2),
        rivets: BothSides(side => Each([-66, -28], y => Detail(Star(side * 63, y, 14, 7, round: 2), Cream))));

    /// <summary>
    /// The eight moons go clockwise from the top, 45 degrees apart. Moon cuts a disc of the same
    /// size out of each, shifted by 4.4 for every step away from 4: step 0 shifts it 17.6, past the
    /// width of 17, and the moon stays full. Step 4 would leave nothing, so it is a ring instead.
    /// The rivets argument carries a padlock, whose keyhole and shut eye make a wink.
    /// </summary>
    private static Parts Midnight() =>
        Chest("#34479E", Steel, Polygon("-104,-92 -118,-190 -78,-166,14 0,-196,60 78,-166,14 118,-190 104,-92"),
        crest: Glow(0, -212, 52) + Motifs.Crescent("#FFE25E").At(2, -216, .8, -20),
        pattern: Sparkle(-90, -140, 9) + Sparkle(90, -134, 7) + Sparkle(-86, -56, 7) + Sparkle(86, -36, 8) + Sparkle(-36, -20, 6),
        emblem: Part(Ellipse(0, -6, 55), "#232C74", Repeat(8, i => Moon(i).At(42 * Sin(i * 45), -6 - 42 * Cos(i * 45))), shade: 0)
            + Line(Ellipse(0, -6, 54), Gold, 4.5) + Dial(27, "M0 -17V0").At(0, -6),
        rivets: Detail(RoundBox(-24, -40, 48, 32, 13), Gold) + Fill(Ellipse(-9, -28, 5.5) | Polygon("-9,-30 -3,-14 -15,-14", 1), EyeInk)
            + ShutEye(10, -25, 6, smiles: true, 3.4));

    /// <summary>
    /// The middle leaf of each three turns the other way, like leaves on a stem. The straps narrow
    /// to 9 to serve as that stem.
    /// </summary>
    private static Parts OnceUponATime() => Chest(Pink, Leaf, Puff("-72,-126,35 -40,-148,36 0,-156,38 40,-148,36 72,-126,35 0,-130,38"),
        crest: BothSides(side => Wing(side, 1, 0) + Wing(side, .7, 36)) + Blossom(26, Cream).At(0, -202),
        pattern: Repeat(5, i => Line(Drop(96, 52, i * 42 - 84, 20), Cream, 4, .6)
            + Line(Drop(120, 50).At(0, -64, 1, i * 27 - 54), Cream, 4, .5)),
        emblem: Repeat(8, i => Piece(Drop(54, 32).At(0, 0, turn: i * 45), Cream)) + Detail(Ellipse(0, 0, 29), Gold) + Dial(22),
        rivets: BothSides(side => Repeat(3, i =>
            Detail(Drop(30, 18).At(side * 63, i * 25 - 62, 1, side * (i == 1 ? -60 : 60)), "#8FDB62"))),
        strap: 9);

    /// <param name="crest">Stands on the lid.</param>
    /// <param name="pattern">Painted over front and lid alike.</param>
    /// <param name="emblem">Drawn around the origin.</param>
    private static Parts Chest(
        string wood, string metal, Shape lid, Drawing crest, Drawing pattern, Drawing emblem, Drawing? rivets = null, double strap = 22)
    {
        // Straps stay centred on 63 and -63 whatever their width, 52 to 74 at 22 and 58.5 to 67.5
        // at 9, so rivets can rely on that x.
        var straps = BothSides(side => Fill(RoundBox(side * 63 - strap / 2, -220, strap, 240), metal));
        // The lid's shape is used three times: closed, raised by 16 as the back, and shrunk to .8
        // as the dark lining. A lid top at -172 gives a back at -188 with its lining at about
        // -171.6. The crest goes with both lid and back, and is listed before the wood so that its
        // foot is covered.
        return new()
        {
            ["shadow"] = GroundShadow(112, 14),
            ["back"] = crest.At(0, -16) + Part(lid.At(0, -16), Deeper(wood, .3), straps + Fill(lid.At(0, -34, .8), Mix(wood, Plum, .75))),
            ["glow"] = Glow(0, -118, 120, "#FFC94A", .95),
            ["contents"] = BothSides(side => Motifs.Coin().At(side * 70, -112, .5) + Motifs.Coin().At(side * 26, -124, .56))
                + Motifs.Diamond().At(-52, -138, .44, -18) + Motifs.Diamond("#FF6FA8").At(52, -140, .46, 14)
                + Motifs.Hourglass().At(0, -162, .66, 10),
            ["sparks"] = Sparkle(-96, -160, 13) + Sparkle(98, -170, 10) + Sparkle(34, -206, 12) + Sparkle(-44, -190, 8),
            ["front"] = Part(Smooth("-100,-104! 100,-104! 92,-10 84,0! -84,0! -92,-10"), wood, pattern + straps, 4.6, 8) + rivets,
            ["lid"] = crest + Part(lid, Lit(wood, .1), pattern + straps, 4.6, 8),
            ["rim"] = Part(RoundBox(-108, -112, 216, 24, 9), metal, edge: 4.2, shade: 5),
            ["emblem"] = emblem.At(0, -92),
        };
    }

    /// <summary>
    /// The hands are one path through the centre and keep their length whatever the radius, so they
    /// must be shorter than the smallest dial, 22. The hub comes last and covers the bend.
    /// </summary>
    private static Drawing Dial(double radius, string hands = "M0 -15V0L11 6") =>
        Detail(Ellipse(0, 0, radius), Ivory, Line(hands, Wine, 5) + Fill(Ellipse(0, 0, 4.5), Coral));

    /// <summary>Full at the top, and thinner with every eighth of the way down.</summary>
    private static Drawing Moon(int eighth) => eighth == 4 ? Line(Ellipse(0, 0, 7), Steel, 2)
        : Fill(Ellipse(0, 0, 8.5), "#FFF0B0").Without(Ellipse((4 - eighth) * 4.4, 0, 8.5));

    /// <summary>
    /// The pane and its vein need the same placement, or the vein leaves the wing. Side mirrors
    /// both position and turn: size .7 with turn 36 gives a smaller wing leaning 78 degrees
    /// outwards.
    /// </summary>
    private static Drawing Wing(int side, double size, double turn) => GlassWing(
        Drop(104, 58).At(side * 50, -142, size, side * (42 + turn)), ((Shape)"M0 0V-84").At(side * 50, -142, size, side * (42 + turn)));
}
