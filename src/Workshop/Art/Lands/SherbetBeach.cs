/*
 * Sets out a seaside land as layers, from the sun and water through far islands, ripples and beach
 * furniture to the foam at the front edge. The colours go to the Land constructor, and the
 * overrides read them back through Ground, Hills and Accent. Along and Tiled repeat small drawings
 * across the strip, while the private members draw the furniture and islands. Sunshade serves both
 * the near strip and the ornaments.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Islands like scoops in a sea that fizzes.</summary>
public sealed class SherbetBeach() : Land(
    sky: "#4A62B0 #7E8ED0 #F0A4B8 #FFCBA4 #FFF0C0", hills: "#FFD6C2 #F7B8B0 #8CCFD0",
    ground: "#FFE2A8 #F3C488", lane: "#FFF3D4 #FFDDAE", accent: "#1FA097")
{
    private const string Wood = "#C9926A";

    /// <summary>
    /// Near fills this shape in white and again in sand 12 lower, which leaves a white rim of surf
    /// along the beach.
    /// </summary>
    private static readonly Ridge Surf = new(672, 6, 8);

    protected override Drawing Light => Sun(270, 520, 124) + Water(548, "#B9DCD0", "#62BFC4", 270);

    protected override Strip Far => new(130, Clouds(5) + Along(3, site =>
        (Scoop(Hazy(Cream)).At(70, 0, .7) + Scoop(Hazy(site.Of(Pink, Green, Gold), .55)) + Line("M10 -70L34 -120", Hazy(Wood), 9))
            .At(0, 554, site.Of(1, .65, .8))));

    protected override Strip Middle =>
        new(550, Along(14, site => Line("M-36 0q12 -10 24 0t24 0t24 0", Sunlit, 3.5, .55).At(0, site.Between(580, 650)))
        + Along(36, site => Line(Ellipse(0, site.Between(570, 664), site.Between(2.5, 7)), White, 2, .55)));

    /// <summary>
    /// Odd sites get a deck chair; of the even ones, the first sunshade is coral and the other
    /// takes the accent.
    /// </summary>
    protected override Strip Near => new(520, Fill(Surf.Shape, White, .85) + Fill(Surf.Shape.At(0, 12), Ground[0])
        + Along(4, site => (site.IsOdd ? DeckChair : Sunshade(Hazy(site.Index == 0 ? Coral : Accent, .4)).Scaled(.85)).At(0, 702)));

    protected override Drawing Road => Path(Along(12, site => Line("M-30 0q15 -7 30 0t30 0", Wear, 3, .6).At(0, site.Between(764, 860))));

    /// <summary>
    /// The 24 white ellipses stand 60 apart and are 80 wide, so they join into one line of foam
    /// before the water covers their lower parts.
    /// </summary>
    protected override Drawing Edge => Tiled(24, site => Fill(Ellipse(0, site.Of(904, 910, 900), 40, 22), White))
        + Fill(new Ridge(912, 6, 8).Shape, Linear([(0, Hills[2]), (.2, Accent)]))
        + Along(30, site => Line(Ellipse(0, site.Between(924, 956), site.Between(3, 7)), White, 2, .6));

    /// <summary>
    /// Towers reach below their foot, so the sandcastle clips them to a block that ends at y = 0.
    /// The clip follows At and therefore stays around the castle's middle. The lifebelt's four
    /// bands start at its centre and are cut to the ring.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        ("sunshade", Sunshade(Pink)),
        ("sandcastle", Tower(28, 44, Ground[1], Wood).At(-36, 0).Clipped(Block(200, 200))
            + Paper(Block(84, 40), Ground[1], Fill(Arch(18, 24), Wood))
            + Tower(32, 74, Ground[1], Wood).At(30, 0).Clipped(Block(200, 200)) + Pennant(Wood, Coral).At(30, -110)),
        ("shell", Line("M8 -30L24 -84l22 -6", Accent, 6) + Paper(Smooth("-12,0! -42,-30 -26,-56 0,-62 26,-56 42,-30 12,0!"), "#FFB8B0",
            Repeat(5, i => Line("M0 0V-64", Coral, 2.5, .35).Turned(i * 20 - 40)))),
        ("lifebelt", Fill(Block(10, 100), Wood) + Paper(Ellipse(0, -58, 36) - Ellipse(0, -58, 17), White,
            Repeat(4, i => Fill(Block(20, 40), Hazy(Coral, .2)).At(0, -58, 1, 45 + i * 90)))),
    ];

    private Drawing DeckChair => Line("M-40 -70L34 0M-30 0L40 -30", Hazy(Wood), 5)
        + Paper("M-42 -72Q-20 -10 42 -32L36 -42Q-4 -34 -26 -76Z", Hazy(Cream), Stripes(Hazy(Accent), 16, 40, reach: 90));

    /// <summary>
    /// The six drips stand 30 apart and are 36 wide, so they overlap. They lie outside the paper's
    /// clip and may reach past the scoop's edge.
    /// </summary>
    private static Drawing Scoop(string colour) =>
        Paper(Dome(76, 78), colour) + Repeat(6, i => Fill(Dome(18, 16, i * 30 - 75), Lit(colour, .25)));

    /// <summary>
    /// The wedges share the tip and start at -84, -16 and 52, each 32 wide, with cream between
    /// them. Their feet go 2 below the canopy's edge so that the clip, not the wedge, ends the
    /// colour.
    /// </summary>
    private static Drawing Sunshade(string colour) => (Line("M0 6V-172", Wood, 5)
        + Paper(Polygon("-84,-122 0,-168 84,-122", 5), Cream,
            Repeat(3, i => Fill(Polygon([(0, -168), (i * 68 - 84, -120), (i * 68 - 52, -120)], 0), colour)))).Turned(8);
}
