/*
 * Builds a wood of capped mushrooms between a sunset and a border of ferns. Land.Paint collects
 * the properties, which lean on Sleeper, Toadstool, Trunk and Canopy for their shapes. The middle
 * strip starts above zero, so Land gives it the lower density of a backdrop. Sleeper and Toadstool
 * also return among the ornaments, with less haze.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>Mushrooms as tall as trees have already put on their nightcaps.</summary>
public sealed class NightcapWoods() : Land(
    sky: "#43347E #7A4F9E #BE6F9E #F09A93 #FFD0A6", hills: "#D99AB0 #B07BA6 #7F5C94",
    ground: "#9FB089 #6C8A74", lane: "#EBCFC0 #CFA7A6", accent: "#F77FB0")
{
    private static readonly Ridge Glade = new(610, 20, 2), Moss = new(668, 14, 3, 1);

    protected override Drawing Light => Glints() + Sun(270, 500, 84);

    protected override Strip Far => new(250,
        Glade.Bearing(7, site => Sleeper(Hazy(Cream, .62), Hazy(site.Of(Accent, Periwinkle), .68)).Scaled(site.Of(1.9, 1.2, 1.55)))
        + Hill(Glade, 0, Glade.Stitches()));

    /// <summary>
    /// The canopies follow the trunks to hide their tops, which end at 0 while the first canopy
    /// fills down to 70. The darker one comes last and hangs higher, so both rows show.
    /// </summary>
    protected override Strip Middle => new(-300, Along(3, Trunk) + Canopy(70, 12, Hills[2]) + Canopy(-10, 9, Air[0]));

    /// <summary>
    /// Here the hill comes first and the plants stand before it, sunk 30 instead of 8 so that they
    /// root in its face. Sites 0, 3, 6 and 9 bear toadstools, the other eight a pair of sprigs.
    /// </summary>
    protected override Strip Near => new(540, Hill(Moss, 1, Moss.Stitches()) + Moss.Bearing(12, site => site.Index % 3 == 0
        ? Toadstool(Hazy(Coral, .45)).Scaled(site.Between(.8, 1.2))
        : BothSides(side => Sprig(Hazy(Ground[1], .3), 3).At(0, 0, site.Between(.7, 1), side * 22)), 30));

    protected override Drawing Road => Path(Scuffs + Along(7, site => Fill(Ellipse(0, site.Of(746, 868), 50, 10), Ground[0], .5)));

    protected override Drawing Edge =>
        Bank() + Along(20, site => Sprig(site.Of(Dusky, Ground[1], "#5C6A7C")).At(0, 950, site.Between(.8, 1.2), site.Between(-30, 30)))
        + Along(9, site => Glow(0, site.Between(895, 940), 20, "#E8FFB0"));

    /// <summary>
    /// The sleeper's stalk reaches 30 below its origin; at .8 that is 24, and lifting it by 22
    /// leaves only 2 below the foot line.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        .. Lamp(isLit => Line("M0 0Q-14 -150 20 -190Q44 -206 48 -176", Dusky, 8) + Fill(Drop(44, 22).At(-3, -60, 1, -50), Dusky)
            + Lantern(isLit).At(48, -136)),
        ("sleeper", Sleeper(Hazy(Cream, .15), Hazy(Accent, .2)).At(0, -22, .8)),
        ("hammock", BothSides(side => Toadstool(Hazy(Periwinkle)).Scaled(1, 1.7).At(side * 74, 0))
            + Paper("M-70 -60Q0 -34 70 -60Q0 20 -70 -60Z", Cream, Stripes(Accent, 20, 0, .6, 80))),
        ("signpost", Signpost("#C99A8C", "shh", Iron)),
    ];

    /// <summary>
    /// Boughs should be a multiple of three, as 12 and 9 are, or the cycle of three heights breaks
    /// where the strip repeats. Sprigs are turned by about 180 degrees to hang.
    /// </summary>
    private static Drawing Canopy(double y, int boughs, string colour) => Fill(Band(-320, y), colour)
        + Tiled(boughs, site => Fill(Ellipse(0, y + site.Of(0, 26, -14), 104, 76), colour))
        + Tiled(boughs, site => Sprig(Lit(colour, .14)).At(0, y + site.Of(-10, 16, -24), .8, 180 + site.Between(-20, 20)));

    private static Drawing Toadstool(string cap) =>
        Paper(Arch(16, 40), "#EBCFC0") + Paper(Dome(32, 28, 0, -32), cap, Dots(Sunlit, 4, 52, 20, 5).At(0, -36));

    /// <summary>
    /// The brim spans -96 to -80 and is painted after the cap to cover its lower edge at -88.
    /// </summary>
    private Drawing Sleeper(string stalk, string cap) =>
        Paper(Smooth("-26,30! -24,-40 -18,-96! 18,-96! 24,-40 26,30!"), stalk, Line("M-15 -62q5 6 10 0M5 -62q5 6 10 0", Hills[2], 2.4, .7))
        + Paper(Smooth("-54,-88! -34,-140 16,-170 62,-154 76,-118! 44,-134! 54,-88!"), cap, Stripes(Sunlit, 30, 70, .3))
        + Paper(Block(120, 16, 8, 0, -80), stalk) + Paper(Ellipse(76, -112, 11), stalk);

    /// <summary>
    /// Window, door and knob belong to the trunk's pattern. The site only picks the window's
    /// height: 520, 400 or 470.
    /// </summary>
    private Drawing Trunk(Site site) => Paper(
        Smooth("-78,740! -50,640 -42,300 -56,0! 56,0! 40,300 48,640 80,740!"),
        Mix(Hills[2], Hills[1], .3),
        Line("M-20 180v90M16 300v110M-14 430v60", Air[0], 4, .2) + Window(4, site.Of(520, 400, 470), Lamplight, Hills[2])
        + Paper(Arch(42, 80, 0, 690), Hazy(Brown, .4)) + Fill(Ellipse(11, 650, 3), PaleGold));
}
