/*
 * Sets a road across a games table, with cards, counters and pawns standing where other lands have
 * trees. Far, Middle and Near place the pieces, Road lays out the board's squares and Edge
 * stitches the felt. Pawn, Card and Counters draw a piece standing on y 0, so a layer can size and
 * tilt it before moving it into place.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>A board game left out on the felt, every piece as tall as a tree.</summary>
public sealed class KingsGameTable() : Land(
    sky: "#2A1B52 #4C2C7A #7E3F92 #C25C86 #F79A6C", hills: "#8A4A8E #683878 #482862",
    ground: "#3F9A7E #2B7568", lane: "#F7E3B8 #DDB57E", accent: "#EE5242")
{
    protected override Drawing Light => Glints(20) + Sun(250, 380, 80);

    /// <summary>
    /// Studs are 84 apart, and odd rows shift by 42 to sit between those above. Row 0 runs from
    /// -189 to 147 and row 1 from -147 to 189, which balances the pattern about the middle.
    /// </summary>
    protected override Strip Far =>
        new(350, Tiled(3, _ => Paper(Smooth("-240,800! -240,500! -200,440 -110,430 0,384 110,430 200,440 240,500! 240,800!"), Hills[0],
        Repeat(3, row => Repeat(5, i => Fill(Ellipse(i * 84 - 189 + row % 2 * 42, 480 + row * 50, 6), Hills[2], .5))),
            Vertical(Hills[0], Hills[2]))));

    /// <summary>
    /// Odd sites hold counters. Of the even ones, 0 and 4 become hearts, and 2 and 6 become
    /// diamonds. Scale and tilt come before At, so a card leans about its own foot.
    /// </summary>
    protected override Strip Middle => new(470, Along(7, site =>
        (site.IsOdd ? Counters(site.Of(5, 8, 6), .5) : Card(site.Index % 4 == 0, .5).Scaled(1.7).Turned(site.Between(-7, 7))).At(0, 704)));

    protected override Strip Near =>
        new(480, Along(4, site => Pawn(Hazy(site.Of(Gold, Blue, Accent, Cream), .4)).At(0, 706, site.Between(1.2, 1.6))));

    /// <summary>
    /// A square covers y 744 to 866, and the star at 806 sits at its middle; odd squares stay bare.
    /// </summary>
    protected override Drawing Road => Paving(Tiled(8, site => Fill(Block(170, 122, 12, 0, 866), site.Of(Accent, Cream, Teal, Cream), .18)
        + (site.IsOdd ? null : Fill(Star(0, 806, 34, 16), Wear, .4))));

    protected override Drawing Edge => Kerb(Ground[1], Tiled(60, _ => Line("M-5 898h10", PaleGold, 3, .6)));

    /// <summary>
    /// The upper tent stands at -78 and the lower ones peak at -70, with the 6 wide floor at -75
    /// filling the space between. In the puzzle piece, the brackets matter: minus binds tighter
    /// than |, so without them the notch would be cut from the last knob alone.
    /// </summary>
    protected override (string, Drawing)[] Ornaments =>
    [
        ("cards", Each([(-34, 0), (34, 0), (0, -78)], at => Line("M-28 0L0 -70L28 0", Cream, 7).At(at.Item1, at.Item2))
            + Line("M-48 -75H48", Hazy(Accent, .1), 6)),
        ("pawn", Pawn(Hazy(Accent, .1)).Scaled(.85)),
        ("puzzle", Paper((Block(68, 68, 6) | Ellipse(0, -78, 14) | Ellipse(44, -34, 14)) - Ellipse(-26, -34, 13), Hazy(Blue, .2))
            .Turned(-8)),
        ("biscuit", Paper(Ellipse(0, -40, 42) - Ellipse(34, -66, 15) - Ellipse(18, -78, 13), "#E0AC72",
            Dots(Brown, 6, 60, 54, 5).At(0, -10))),
    ];

    /// <summary>
    /// Collar and head overlap the body, covering its top at -86 and leaving no gaps. The caller
    /// adds any haze to the colour beforehand.
    /// </summary>
    private static Drawing Pawn(string colour) => Paper(Polygon("-34,0 -10,-86 10,-86 34,0", 8), colour)
        + Paper(Block(46, 10, 5, 0, -78), colour) + Paper(Ellipse(0, -108, 23), colour);

    /// <summary>
    /// The printed frame sits 7 in from all four sides: 62 by 98 within 76 by 112, raised by 7.
    /// Both suits are placed around half the card's height, near -56.
    /// </summary>
    private Drawing Card(bool isHeart, double distance) =>
        Paper(Block(76, 112, 8), Hazy(Cream, distance), Line(Block(62, 98, 5, 0, -7), Hills[0], 1.5, .4)
        + Fill(isHeart ? Smooth("0,-36! -20,-60 -11,-74 0,-66! 11,-74 20,-60")
            : Polygon("0,-80 18,-56 0,-32 -18,-56", 2), Hazy(Accent, distance)));

    /// <summary>
    /// Counters are 18 high and stacked 19 apart, which leaves a thin line between them.
    /// </summary>
    private Drawing Counters(int count, double distance) =>
        Stack(count, 19, i => Paper(Block(84, 18, 7), Hazy(i % 2 == 0 ? Teal : Gold, distance), Stripes(Sunlit, 28, 0, .3, 50)));
}
