/*
 * Draws the projectiles of basic attacks, named with the prefix shot_ and put on the Shots sheet.
 * Paint makes a set of weapon shots for each row of Grades, then adds the friends' and the
 * monsters' own shots and passes them all through Apart. Many are assembled from the shapes in
 * Motes, and Light, Bolt, Gust, Splash and Quill hold the forms that need only a colour or size.
 * Trails and tails lie at negative x, since everything flies right.
 */
using static Quorvan.Workshop.Motes;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What basic attacks throw, at the size at which it flies, facing right.</summary>
public sealed class Shots : IPainter
{
    private const string Water = "#6FC3F0", Biscuit = "#E0A35C";

    /// <summary>Main colour and accent of the weapons of each grade.</summary>
    private static readonly (string Main, string Accent)[] Grades =
        [("#C98A55", Green), (Cream, Orange), (Green, Cream), (Blue, Coral), (Periwinkle, Cream), (Gold, Coral), (Steel, Coral)];

    /// <summary>
    /// Grades counts from 0 but the picture names from 1, so the first row becomes sword_1 and the
    /// last sword_7. Another row would add another grade of every weapon.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
        Grades.SelectMany((kit, i) => OfWeapons(i + 1, kit.Main, kit.Accent)).Concat(OfFriends()).Concat(OfMonsters()).Apart();

    internal static Drawing Envelope() => Detail(RoundBox(-26, -18, 52, 36, 5), Cream, Line("M-26 -18L0 4L26 -18", "#C98F7A", 2.5))
        + Detail(Ellipse(0, 3, 6), Coral, edge: 1.5);

    /// <summary>
    /// The stem is painted first, and its lower end at y -12 disappears under the fruit, whose top
    /// is at -16.
    /// </summary>
    internal static Drawing Cherry() => Cord("M0 -12Q2 -28 14 -32", Green, 3, 2)
        + Detail(Ellipse(0, 2, 18), "#E0334E", Fill(Ellipse(-6, -4, 4), White));

    /// <summary>
    /// Four small circles along the lower edge give the scoop its drips. Their x runs from -21 to
    /// 21 in steps of 14, and i % 3 % 2 is 1 only for i = 1, so just the second hangs 3 lower. The
    /// form is drawn at radius 25 and then scaled, so 21 gives a factor of .84.
    /// </summary>
    internal static Shape Scoop(double radius) => Enumerable.Range(0, 4)
        .Aggregate(Ellipse(0, 0, 25, 24), (all, i) => all | Ellipse(-21 + i * 14, 17 + i % 3 % 2 * 3, 9)).At(0, 0, radius / 25);

    private static Picture Shot(string name, Drawing drawing) => new("Shots", $"shot_{name}", drawing);

    private static IEnumerable<Picture> OfWeapons(int grade, string main, string accent)
    {
        // Shots grow from .72 at grade 1 to .96 at grade 7. The factor goes to the main shapes
        // before Detail outlines them, while some trimmings, such as the veins of the leafblade,
        // keep fixed measures.
        double size = .68 + grade * .04;
        var halo = grade >= 4 ? Glow(0, 0, 62, Lit(main, .5), .7) : null;
        var jewel = grade >= 5 ? Sparkle(26, -22, 14) : null;
        // The halo lies behind the weapon and the sparkle in front. Either may be null: grade 3
        // has neither, grade 4 only the halo, and grade 5 and above both.
        Picture Weapon(string kind, Drawing drawing) => Shot($"{kind}_{grade}", halo + drawing + jewel);
        // The sword is a sickle with a smaller one in the accent colour 22 behind it, painted
        // first so that it looks like the trail of the swing.
        return
        [
            Weapon("sword", Fill(Sickle.At(-22, 0, size * .72), accent, .85)
                + Detail(Sickle.At(0, 0, size), main, Line(Sickle.At(-8, 0, size * 1.1), Ivory, 7), shade: 0)),
            Weapon("leafblade", Detail(Leaf.At(0, 0, size), main,
                Line("M-36 0H24M-16 0L-4 -11M-16 0L-4 11M2 0L12 -8M2 0L12 8", accent, 4))),
            Weapon("bloomwand", BothSides(side => Detail(Leaf.At(-28, side * 10, size * .42, -side * 32), accent))
                + Detail(Droplet.At(6, 0, size * .75, flip: true), main, Fill(Droplet.At(-2, 0, size * .36, flip: true), accent))),
            Weapon("ladle", Detail(Ellipse(-40, 6, 6), main)
                + Detail(Smooth("-30,20 -26,-12 -12,-26 16,-26 28,-10 32,20 0,28").At(0, 0, size), main,
                Fill("M-40 -40H40V-8Q24 -12 18 -2Q10 6 4 -6Q-6 -12 -12 0Q-22 4 -24 -8H-40Z", accent)
                    + Fill(Ellipse(-9, -14, 6, 3), White))),
        ];
    }

    /// <summary>
    /// All measures follow from the radius: 13 gives a glow of 31.2 and a white core of 7.8.
    /// </summary>
    private static Drawing Light(string colour, double radius) =>
        Glow(0, 0, radius * 2.4, colour) + Detail(Ellipse(0, 0, radius), colour,
            Fill(Ellipse(0, 0, radius * .6), White), shade: 0, edge: 2);

    /// <summary>
    /// Three nested capsules, from faint to white. The core leaves 12 free at the back but only 4
    /// at the front, so the bolt looks brightest ahead: at length 48 it runs from -12 to 20. The
    /// length must be more than 16, or the core has no width.
    /// </summary>
    private static Drawing Bolt(string colour, double length) => Fill(RoundBox(-length / 2 - 5, -13, length + 10, 26, 13), colour, .45)
        + Fill(RoundBox(-length / 2, -8, length, 16, 8), colour) + Fill(RoundBox(-length / 2 + 12, -4, length - 16, 8, 4), White);

    /// <summary>
    /// The ember turns the upright flame by -90 degrees, so its tip trails behind. The dandy's
    /// seven hairs fan out from -75 to 75 degrees in steps of 25. In the crumblefin the x of a
    /// crumb also picks its colour: those at 10 and 18 are Coral, those at -12 and 2 Brown. The
    /// three arcs of the curfew widen from 24 to 40 to 56.
    /// </summary>
    private static IEnumerable<Picture> OfFriends() =>
    [
        Shot("hero", Glow(0, 0, 46) + Detail(Star(0, 0, 32, 13, 4, round: 3), Gold, Fill(Ellipse(0, 0, 9), White), shade: 0)),
        Shot("drone", Bolt("#45DCC8", 48)),
        Shot("ember", Flame(Orange, PaleGold).At(0, 0, .5, -90)),
        Shot("professor", Detail(RoundBox(-22, -8, 44, 16, 5), Ivory, Fill(RoundBox(-24, -9, 14, 18), Periwinkle))),
        Shot("flan", Cherry()),
        Shot("flicker", Light("#D8F06A", 13)),
        Shot("airmail", Envelope().Turned(-32)),
        Shot("float", Detail(Scoop(21), Cream, Each([(-8, -8), (6, -12), (9, 2)], at => Fill(Ellipse(at.Item1, at.Item2, 1.8), Brown)))),
        Shot("dandy", Glow(-14, 0, 34) + Repeat(7, i => Cord("M0 0H-20", Ivory, 3, 1.3).Turned(-75 + i * 25).At(-8, 0))
            + Cord("M-8 0H18", Ivory, 3, 1.3) + Detail(Ellipse(22, 0, 9, 5), Gold, edge: 2)),
        Shot("thimble", Cord("M-20 0Q-32 -16 -44 0T-68 0", Pink, 3.5, 1.6) + Detail("M38 0L-20 -6A6 6 0 0 0 -20 6Z", Steel, edge: 2)
            + Line("M-20 0H-13", Plum, 2.5)),
        Shot("pretzel", Detail(Smooth("-15,17 10,-10 20,-16 28,-4 18,16 0,21 -18,16 -28,-4 -20,-16 -10,-10 15,17", false).Thick(9),
                "#C97A3C", edge: 2.4)
            + Each([(-22, -12), (20, -15), (0, 21), (25, 5)], at => Fill(Ellipse(at.Item1, at.Item2, 1.8), White))),
        Shot("beacon", BothSides(side => Fill(Polygon([(0, 0), (side * 52, -17), (side * 52, 17)], 4), PaleGold, .8)) + Light(Gold, 11)),
        Shot("simmer", Detail(Smooth("-26,10 -18,-10 -6,-16! 0,-24 6,-16! 18,-10 26,10 0,20"), Cream,
            Line("M-5 -14L-12 -2M0 -14V0M5 -14L12 -2", "#D9A088", 2.4))),
        Shot("crumpet", Each([(18, 0), (-12, -16), (-16, 15)], at =>
            Detail(Droplet.At(at.Item1, at.Item2, .32, flip: true), Brown, Line($"M{at.Item1 - 12} {at.Item2}h26", Cream, 3), edge: 2))),
        Shot("taper", Glow(6, 0, 38) + Detail(Droplet.At(0, 0, .58), "#FFE2A0", Fill(Ellipse(10, -5, 5, 3), White))),
        Shot("pending", Cord(Polygon("-48,0 -42,-11 -34,11 -26,-11 -18,11 -12,0", 2, false), Steel, 3.5, 1.8)
            + Detail(Star(8, 0, 24, 17, 8, round: 3), Gold) + Detail(Ellipse(8, 0, 7), Teal, edge: 2)),
        Shot("floss", Detail(Cloud.At(0, 0, .58), "#FBB0D2", Line("M-12 4Q-10 -12 4 -8Q12 0 2 5", White, 3))),
        Shot("uncledangle", Fill(Ellipse(0, 0, 26), Water, .45) + Line(Ellipse(0, 0, 26), Blue, 2.6) + Light(PaleGold, 9)
            + Line(Arc(0, 0, 20, 20, 200, 250), White, 3.5)),
        Shot("curfew", Repeat(3, i => Cord(Arc(-34, 0, 24 + i * 16, 20 + i * 14, -48, 48), Gold, 5, 2))),
        Shot("crumblefin", Detail(Polygon("-28,-10 -10,-28 18,-24 30,2 16,26 -18,24", 9), Biscuit,
            Each([(-12, -8), (10, -10), (2, 12), (18, 6)], at => Fill(Ellipse(at.Item1, at.Item2, 4.5), at.Item1 > 5 ? Coral : Brown)))),
        Shot("daybreak", Glow(10, 0, 46) + Detail(Polygon("48,0 14,-13 -50,0 14,13", 2), Gold,
            Fill(Polygon("40,0 14,-5 -24,0 14,5", 1), White), shade: 0)),
        Shot("queennectarine", Glow(0, 0, 44) + Detail(Droplet.At(6, 0, .66, flip: true), Gold, Line("M-6 -20V20M8 -20V20", Brown, 5))),
        Shot("souffle", Detail(Cloud.At(0, 0, .72), PaleGold, Fill(Cloud.At(-8, 2, .42), Orange) + Sparkle(-8, 2, 11))),
    ];

    /// <summary>
    /// The finished drawing is scaled as a whole, so the swirl and its two side strokes keep their
    /// places relative to each other at any size.
    /// </summary>
    private static Drawing Gust(double size, string colour) =>
        (Cord("M-52 14H4Q30 12 28 -10Q22 -28 4 -22Q-8 -12 4 -4", colour, 7, 2.2)
            + Cord("M-40 -4H-20M-30 29H10", colour, 5, 2.2)).Scaled(size);

    /// <summary>
    /// The two small drops trail behind the large one. Callers set the weight of the shot by size
    /// alone, from .85 to 1.4.
    /// </summary>
    private static Drawing Splash(double size, string colour) =>
        (Detail(Ellipse(-44, -14, 6), colour, edge: 2) + Detail(Ellipse(-52, 12, 4), colour, edge: 2)
        + Detail(Droplet.At(0, 0, .66), colour, Fill(Ellipse(12, -7, 6, 3.5), White))).Scaled(size);

    /// <summary>
    /// The shaft is painted last, over the barbs, and ends at x 36, about 9 past the tip of the
    /// leaf, so it shows as the point of the quill.
    /// </summary>
    private static Drawing Quill(string colour) =>
        Detail(Leaf.At(-6, 0, .72), colour, Line("M-24 -10L-14 0L-24 10M-6 -12L4 0L-6 12", Shaded(colour), 2))
            + Cord("M-26 0H36", Cream, 2.5, 1.4);

    /// <summary>
    /// The third number of each dozecap spore is its radius, and its highlight always sits 3 up and
    /// left of the centre. In the coughstack the disc of 28 fills the gaps between the nine petals,
    /// leaving only a scalloped edge. The duchessswipe adds its tip to the quill before scaling, so
    /// both grow together.
    /// </summary>
    private static IEnumerable<Picture> OfMonsters() =>
    [
        Shot("wickmoth", Glow(0, 0, 42, Periwinkle) + Detail(Star(8, 0, 22, 9, 4, round: 2), "#B9C0FF") + Sparkle(-20, -14, 11)
            + Sparkle(-24, 12, 8)),
        Shot("sulkbeet", Splash(.85, "#B02E6E")),
        Shot("dozecap", Each([(12, 0, 15), (-16, -13, 9), (-18, 14, 7)], at =>
            Detail(Ellipse(at.Item1, at.Item2, at.Item3), Lilac, Fill(Ellipse(at.Item1 - 3, at.Item2 - 3, 3), White), edge: 2.2))),
        Shot("dripwing", Detail(Droplet.At(0, 0, .55), Water, Fill(Ellipse(10, -5, 5, 3), White))),
        Shot("puffcheek", Gust(.85, Steel)),
        Shot("whiskerbroom", Detail(Cloud.At(0, 0, .6), "#C9A6B8", Line("M-10 2h1M6 -8h1M10 10h1", Plum3, 4))),
        Shot("tockoo", Detail(Polygon("40,0 14,-13 17,-4 -20,-4 -20,4 17,4 14,13", 2) | Ellipse(-24, 0, 10), Gold)
            + Fill(Ellipse(-24, 0, 4), Plum)),
        Shot("pillowpuff", Quill(Ivory)),
        Shot("sloshpot", Splash(1, Water)),
        Shot("admiralsoak", Splash(1.4, Water) + Detail(Cloud.At(22, -16, .34), White, edge: 2)),
        Shot("madamewhoosh", Gust(1.35, Lilac)),
        Shot("coughstack", Detail(Blossom(9, 36) | Ellipse(0, 0, 28), Plum3, Sparkle(-10, -6, 10, Orange) + Sparkle(12, 10, 7, Gold))),
        Shot("duchessswipe", (Quill(Violet) + Detail(Polygon("24,0 34,-11 54,0 34,11", 2), "#8FE3FF", edge: 2)).Scaled(1.25)),
    ];
}
