/*
 * Layers an evening countryside of cottages, planted beds, bean poles and cabbages. Three ridges
 * give the ground its shape: Bearing sets things along a ridge, and Hill then paints that same
 * ridge over their feet. The private members draw what stands on them, and Cabbage is used both
 * along the edge and as an ornament. Scarecrow doubles as this land's lamp.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Thatched roofs, smoke from the supper fires and vegetables grown out of all proportion.</summary>
public sealed class SupperGardens() : Land(
    sky: "#2C5A74 #468E8E #92C28E #E0E090 #FFF4C0", hills: "#CBD596 #A6C07C #86A562",
    ground: "#B9BF62 #7F9A4E", lane: "#F7D9A0 #E3B57A", accent: "#EE5242")
{
    private const string Wood = "#A9714F", Leaf = "#8FB060";

    /// <summary>
    /// Each ridge is used both to place things and to paint its hill. Use the same one for both, or
    /// the things will no longer follow the ground.
    /// </summary>
    private static readonly Ridge Village = new(580, 18, 2), Beds = new(626, 14, 2, 3), Plot = new(676, 8, 3);

    protected override Drawing Light => Glints(18) + Sun(720, 530, 84, halo: "#FFF8B8", foot: "#F6EC8C");

    protected override Strip Far => new(110, Clouds(3, 280) + Village.Bearing(6, Cottage) + Hill(Village, 0, Village.Stitches()));

    /// <summary>
    /// Rows grow towards the viewer: the tufts go from 34 to 30 to 26 in number while their scale
    /// rises from .42 to .58. Each row of tufts is set at 21, 41 or 61, one less than its seam, so
    /// the two offsets must change together.
    /// </summary>
    protected override Strip Middle => new(500, Beds.Bearing(5, _ => RoundTree(Hazy(Leaf, .55), Hills[2]).Scaled(.55))
        + Hill(Beds, 1, Repeat(3, row => Beds.Seam(22 + row * 20, Hills[2], 7, .4)
            + Beds.Bearing(34 - row * 4, _ => Tuft(Hazy(Leaf, .45)).Scaled(.42 + row * .08), 21 + row * 20))));

    protected override Strip Near =>
        new(480, Hill(Plot, 2) + Along(6, site => (site.IsOdd ? Fence(Hazy(Cream, .5), 5) : BeanPoles).At(0, 700)));

    protected override Drawing Road => Path(verge: Along(10, _ => Tuft(Ground[1]).At(0, 724, .7)));

    protected override Drawing Edge =>
        Bank() + Along(11, site => Cabbage(site.Of("#8FB868", "#9A6A9C", "#7CA862")).At(0, site.Between(928, 950), .55));

    /// <summary>
    /// Lamp calls Scarecrow twice, dark and lit, and its two named entries are spread into the
    /// list. In the wheelbarrow the load comes before the tub, which hides its lower half.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(Scarecrow),
        ("cabbage", Cabbage(Hazy("#8FC070", .15)).Scaled(1.15)),
        ("wheelbarrow", Line("M-74 -58L36 -18M-30 -38L-36 0", Wood, 7) + Paper(Ellipse(-12, -66, 24, 20), Hazy(Orange))
            + Paper(Ellipse(20, -64, 17), Hazy(Accent))
            + Paper(Polygon("-46,-62 52,-62 30,-24 -30,-28"), Hazy(Teal, .4)) + Paper(Ellipse(38, -18, 18), Wood)
            + Fill(Ellipse(38, -18, 5), Cream)),
        ("carrots", Repeat(4, i => (Blades("#7FA050", 44, 3).At(0, -18) + Paper(Arch(20, 22), Hazy(Orange, .1))).At(i * 32 - 48, 0))),
    ];

    /// <summary>
    /// Leaves climb 11 at a time from -12 to -155, while their spread shrinks from 38 to about 7 as
    /// the poles close in. The spread would turn negative after sixteen leaves. Beans hang at every
    /// fourth step: 1, 5, 9 and 13.
    /// </summary>
    private Drawing BeanPoles => Line("M-44 0L6 -190M44 0L-6 -190M0 0V-186", Hazy(Wood), 5) + Repeat(14, i =>
        Fill(Drop(28, 22).At((i % 3 - 1) * (38 - i * 2.4), -12 - i * 11, 1, i % 2 * 130 - 65), Hazy(Leaf, .25 + i % 2 * .15))
        + (i % 4 == 1 ? Fill(Ellipse((i % 3 - 1) * 18, -i * 12, 5), Hazy(Accent)) : null));

    /// <summary>
    /// The leaf is drawn for the left side and flipped for the right, while its vein is mirrored by
    /// multiplying with side.
    /// </summary>
    private static Drawing Cabbage(string colour) =>
        Paper(Ellipse(0, -44, 40), Lit(colour, .35), Line("M-6 -84Q22 -50 4 -8M10 -52L-14 -62M12 -36L-16 -44", colour, 3.5))
        + BothSides(side => Paper(Smooth("0,2! -44,-10 -62,-56! -24,-50 -4,-26").At(0, 0, flip: side > 0), colour)
            + Line($"M0 0L{side * 44} -42", Lit(colour, .5), 3));

    /// <summary>
    /// Smoke drifts faster sideways as it rises, since x grows with the square of i: 26, 31, 46,
    /// 71. The puffs swell from 9 to 24 and fade from .42 to .18. The wall goes 40 below the foot,
    /// for the hill to cover.
    /// </summary>
    private Drawing Cottage(Site site) => Group(
        Repeat(4, i => Fill(Ellipse(26 + i * i * 5, -122 - i * 30, 9 + i * 5), Sunlit, .42 - i * .08)),
        Paper(Block(14, 50, 2, 24, -58), Hills[2]),
        Paper(Block(92, 90, 3, 0, 40), Hazy(Cream, .45), Window(-20, -16, "#FFF6CC", Hills[1], 16)
            + Fill(Arch(20, 40, 18, 2), Hills[2], .6)),
        Paper(Smooth("-60,-42! -46,-82 0,-98 46,-82 60,-42!"), Hazy("#C9825E", .35), Stripes(Sunlit, 14, 8, .14, 70)))
            .Scaled(site.Between(.85, 1.25));

    /// <summary>
    /// Only the candle depends on isLit. It stands at the tip of the right arm, whose stroke of 8
    /// around y = -112 puts its upper side at -116.
    /// </summary>
    private Drawing Scarecrow(bool isLit) => Group(
        Line("M0 0V-140M-62 -112H62", Wood, 8),
            Paper(Polygon("-48,-124 48,-124 48,-100 22,-98 28,-50 -28,-50 -22,-98 -48,-100"), Hazy(Accent)),
        Fill(Block(16, 16, 3, 8, -62), PaleGold), Paper(Ellipse(0, -146, 24), Hazy(Cream, .2)),
        Line("M-13 -146q4 4 8 0M5 -146q4 4 8 0M-6 -135q6 5 12 0", Wood, 2.6),
        Paper(Dome(20, 24, 0, -162) | Ellipse(0, -162, 40, 7), Hazy(Gold)), Candle(isLit, 26).At(62, -116));
}
