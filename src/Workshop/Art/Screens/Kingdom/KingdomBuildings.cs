/*
 * Paints each building as an open still without its moving parts and as a tinted, closed still
 * with flag, bell and clock hand baked in. Figures supplies the moving parts, and Paint matches
 * them to the buildings by position, so both lists must keep the same order. Buildings and parts
 * are drawn around x 0 with the ground at y 0, which lets a figure lie over its still without an
 * offset. The two building sites share the scaffold from Site and differ in what is put on top.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>
/// The five buildings around the middle of their ground line, numbered as their unlock rows. Each is a still picture, open and closed,
/// and a figure of the parts that move.
/// </summary>
public sealed class KingdomBuildings : FigurePainter
{
    private const string Wall = "#FFE3BE", Lamplit = "#FFE27A", Copper = "#C9792E", Timber = "#C98A4A";

    private static readonly Area Plot = new(-210, -480, 420, 510);

    /// <summary>
    /// Joints are written as name:x,y, with the names that serve as keys of the parts. A joint need
    /// not be the middle of its drawing: the bell is drawn around -252 and its joint lies 22
    /// higher, while the hand's is the centre of the clock face. Flags are drawn from their joint,
    /// so both pairs of numbers change together.
    /// </summary>
    public override IEnumerable<Figure> Figures() =>
    [
        Moving(1, "flag:102,-451 bell:100,-274", new()
        {
            ["flag"] = Flag(102, -451),
            ["bell"] = Motifs.Bell().At(100, -252, .5),
        }),
        Moving(2, "bubble:118,-362 bubble-late:118,-362", new()
        {
            ["bubble"] = Bubble(118, -362),
            ["bubble-late"] = Bubble(118, -362),
        }),
        Moving(3, "hand:0,-228", new() { ["hand"] = Line("M0 -228V-262", "#5A2A66", 6) }),
        Moving(4, "float:0,-170", new() { ["float"] = Motifs.Balloon().At(0, -300, 2.7) }),
        Moving(5, "float:0,-300 flag:132,-230", new()
        {
            ["flag"] = Flag(132, -230),
            ["float"] = Glow(-10, -310, 90) + Motifs.Crescent().At(-10, -310, 1.2),
        }),
    ];

    public override IEnumerable<Picture> Paint()
    {
        // The loop below picks from this array by the index of the figure. One building too few
        // would end in an index out of range, and one too many would be left out without a sign.
        Drawing[] buildings = [Academy(), Lab(), ClockTower(), BalloonDock(), MoonPier()];
        var shadow = GroundShadow(196, 26, 2);
        List<Picture> stills = [Still("kingdom_site_crane", Site(Crane())), Still("kingdom_site_cloth", Site(Cloth()))];
        foreach (var (index, figure) in Figures().Index())
        {
            // The tint covers building and parts together but not the shadow, which is added
            // later. One list of names serves all the figures: it picks flag and bell for the
            // first, the hand for the third and the flag for the fifth, so a closed building has
            // no bubbles, balloon or crescent.
            var closed = (buildings[index] + figure.AtRest("flag bell hand")).Tinted("#7A5AA8A0");
            stills.Add(Still($"panel_kingdom_{index + 1}", shadow + buildings[index]));
            stills.Add(Still($"kingdom_closed_{index + 1}", shadow + closed) with { HasMask = true });
        }

        return [.. base.Paint(), .. stills];
    }

    private static Picture Still(string name, Drawing drawing) => new("Main", name, drawing) { Box = Plot, Sheet = "KingdomBuildings" };

    private static Figure Moving(int number, string joints, Parts parts) =>
        new($"kingdom_{number}", "Building") { Joints = joints, Parts = parts, Sheet = "KingdomLife", Density = 1 };

    private static Drawing Flag(double x, double y) => Part(Smooth("0,-13! 44,-1 0,13!").At(x, y), Gold, edge: 3);

    private static Drawing Bubble(double x, double y) => Fill(Ellipse(x, y, 15), "#C8FFF2", .9) + Fill(Ellipse(x - 5, y - 5, 4), White);

    private static Drawing Bricks(string colour, params (double X, double Y)[] places) =>
        Each(places, place => Fill(RoundBox(place.X, place.Y, 35, 13, 3), colour, .7));

    /// <summary>
    /// The point given is the middle of the window, while the arch is placed by its foot, hence
    /// half of the height of 38 is added. Window(100, -168) stands from -187 to -149, with its
    /// crossbar at -166.
    /// </summary>
    private static Drawing Window(double x, double y) => Pane(Scenery.Arch(26, 38, x, y + 19), x, y + 2);

    /// <summary>
    /// The bars reach 50 from the centre each way, enough for the largest glass used here, with a
    /// radius of 30. Glass that reaches further than 50 would show their ends.
    /// </summary>
    private static Drawing Pane(Shape glass, double x, double y) =>
        Part(glass, Lamplit, Line($"M{x} {y - 50}v100M{x - 50} {y}h100", DeepGold, 3.5), edge: 3.4, shade: 0, rim: 0);

    /// <summary>
    /// Stands on the ground line, so a door that belongs higher is moved afterwards, as on the
    /// pier. The knob sits a quarter of the width to the right and a third of the way up: 18.5 and
    /// 34 for a door of 74 by 103.
    /// </summary>
    private static Drawing Door(double x, double width, double height, string colour, Drawing pattern) =>
        Part(Scenery.Arch(width, height, x), colour, pattern, edge: 4) + Fill(Ellipse(x + width * .25, -height * .33, 5), Gold);

    private static Drawing Academy()
    {
        // Kept as a shape because it is used twice, whole for the rim and at .72 for the field
        // inside. Shield and sword are joined around the origin and then placed as one.
        var shield = Smooth("0,-46! 24,-36 44,-34! 42,12 0,50! -42,12 -44,-34! -24,-36");
        return Part(RoundBox(52, -320, 96, 320, 6), Wall, shade: 11) + Line("M100 -432v-32", "#6D341A", 7)
            + Part(Polygon("100,-432,6 166,-310,5 34,-310,5"), Coral, shade: 9)
            + Part(Scenery.Arch(56, 60, 100, -228), "#5A2A66", shade: 0, rim: 0) + Window(100, -168) + Window(100, -96)
            + Part(RoundBox(-168, -176, 226, 176, 6), Wall, Bricks("#EFC79A", (-152, -30), (-126, -52), (10, -60), (14, -140)), shade: 11)
            + Part(Polygon("-196,-166 -142,-284 26,-284 74,-166", 8), "#4A7FE0",
                Line("M-210 -256H90M-210 -228H90M-210 -200H90", "#2F5FC0", 5, .6), shade: 10)
            + Door(-55, 74, 103, Brown, Line("M-56 -120V10", "#5A2D2B", 5)) + Window(-134, -96) + Window(24, -96)
            + (Part(shield, Cream, Fill(shield.Scaled(.72, .72), Coral)) + Motifs.Sword().At(-2, 0, .56)).At(-56, -212, 1.1);
    }

    /// <summary>
    /// The dome is half an ellipse that ends at -130. The wall and the ledge are painted later to
    /// cover that edge.
    /// </summary>
    private static Drawing Lab() =>
        Part(RoundBox(96, -250, 44, 130, 6), Copper) + Motifs.Flask().At(118, -302, 1.3)
        + Part("M-150 -130A150 142 0 0 1 150 -130Z", "#9BE3E6", Line("M-60 -300L-150 -120M40 -300L-60 -120", White, 24, .35)
            + Line("M0 -290V-120M-150 -196H150M-96 -280Q-80 -190 -78 -120M96 -280Q80 -190 78 -120", "#2C8C8A", 6), shade: 11)
        + Part(RoundBox(-168, -140, 336, 140, 8), "#F2D5B8", Bricks("#DDAF86", (-150, -30), (-96, -116), (54, -28), (112, -116)), shade: 11)
        + Part(RoundBox(-178, -152, 356, 24, 9), Teal) + Door(0, 84, 104, Teal, Fill(Ellipse(0, -62, 22), "#C8FFF2"))
        + BothSides(side => Pane(Ellipse(side * 106, -68, 30), side * 106, -68))
        + Cord("M-150 -128Q-190 -128 -190 -84V-20", "#E8A04C", 12, 5);

    private static Drawing ClockTower() =>
        Part(RoundBox(-70, -300, 140, 300, 6), Wall, shade: 11) + Part(Polygon("0,-412,7 96,-290 -96,-290"), Violet, shade: 9)
        + Part(Ellipse(0, -228, 46), Ivory, Line("M0 -228L20 -216", "#5A2A66", 7), edge: 5)
        + Part(RoundBox(-112, -116, 224, 116, 6), Wall, shade: 11) + Part(Polygon("-130,-108 -96,-160 96,-160 130,-108"), Violet, shade: 8)
        + Door(0, 68, 84, Brown, Nothing) + BothSides(side => Window(side * 76, -62));

    private static Drawing BalloonDock() =>
        Part(Polygon("-128,0 -100,-140 100,-140 128,0"), Wall, Bricks("#EFC79A", (-104, -34), (-84, -110), (60, -40), (44, -120)),
            shade: 11)
        + Door(0, 70, 92, Coral, Nothing) + Cord("M-130 -190H130", Timber, 7)
        + Repeat(7, i => Cord($"M{-126 + i * 42} -150v-46", Timber, 8)) + Part(RoundBox(-146, -160, 292, 26, 9), Timber);

    /// <summary>
    /// The deck is painted last and hides the foot of the house, which ends at -64. The mast at 130
    /// is where the flag of the fifth figure is fixed.
    /// </summary>
    private static Drawing MoonPier() =>
        Fill(Ellipse(0, -4, 186, 28), "#74C4BC") + Repeat(4, i => Cord($"M{-126 + i * 84} -4v-56", Timber, 14))
        + Cord("M130 -70V-244", Timber, 6)
        + Part(RoundBox(-104, -180, 190, 116, 6), Wall, shade: 10)
        + Part(Polygon("-134,-168 -10,-256,14 116,-168", 8), Periwinkle, shade: 9)
        + Pane(Ellipse(-52, -124, 24), -52, -124) + Door(0, 54, 80, Blue, Nothing).At(36, -70)
        + Part(RoundBox(-164, -74, 328, 24, 9), Timber);

    /// <summary>A scaffold with a barrier, in front of the closed building.</summary>
    private static Drawing Site(Drawing top) =>
        Each([-150, -40, 70, 150], x => Cord($"M{x} 2V-206", Timber, 8, 3.5)) + Cord("M-150 -70L-40 -170M70 -70L150 -170", Timber, 6)
        + Each([-78, -176], y => Part(RoundBox(-168, y, 336, 15, 5), "#E0A560", edge: 3.4)) + top
        + Part(RoundBox(-62, -30, 124, 52, 6), PaleGold, Repeat(3, i => Fill("M-90 40L-50 -60H-30L-70 40Z", "#6B3F52").At(i * 60, 0)))
            .At(0, -24, .8);

    /// <summary>
    /// The pieces meet by their numbers: the load is centred on the rope at -80, and the teal crate
    /// ends at -176, the top of the upper plank in Site.
    /// </summary>
    private static Drawing Crane() => Cord("M134 -176V-338M134 -320H-96M134 -320L60 -280", Gold, 9, 4)
        + Line("M-80 -316V-256", "#5A2D2B", 4)
        + Part(RoundBox(-112, -258, 64, 42, 5), "#E3B592") + Part(RoundBox(-26, -208, 40, 32, 5), Teal);

    private static Drawing Cloth() => Part(
        Smooth("-140,-196! -96,-260 -30,-250 34,-272 96,-238 140,-196! 134,-150! 90,-166 40,-146! -10,-166 -60,-146! -100,-166 -138,-150!"),
        Periwinkle, Sparkle(-80, -200, 11, Sunlight) + Sparkle(-10, -214, 11, Sunlight) + Sparkle(64, -206, 11, Sunlight), shade: 9);
}
