/*
 * Paints the upgrade icons of the farm. Paint pairs each name with a drawing and hands both to
 * Upgrade, which adds the common prefix and the sheet. Most drawings are put together here out of
 * plain shapes, but some come from Motifs or place its motifs at a smaller size. Nothing is kept
 * between calls.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What can be bought for the fairy farm.</summary>
public sealed class FairyUpgradeIcons : IPainter
{
    private const string Wood = "#B9794A";

    public IEnumerable<Picture> Paint() =>
    [
        Upgrade("pedigree", FamilyTree()),
        Upgrade("skate", Skate()),
        Upgrade("moonlight", Shelf()),
        Upgrade("summon", GuestList()),
        Upgrade("food", FoodBowl()),
        Upgrade("evolution", Satchel()),
        Upgrade("newfamily", Marked(Fairy(), Plus(Gold))),
        Upgrade("magnet", Magnet()),
    ];

    /// <summary>
    /// The short name becomes part of the picture's name, so "skate" gives
    /// icon_fairy_upgrade_skate.
    /// </summary>
    private static Picture Upgrade(string name, Drawing drawing) =>
        Picture.Icon($"icon_fairy_upgrade_{name}", drawing) with { Sheet = "Farm" };

    /// <summary>
    /// The three ellipses of the crown are joined into one shape, so that no outline runs between
    /// them. The discs come last and cover the ends of the branching line.
    /// </summary>
    private static Drawing FamilyTree() => Piece(Polygon("-7,10 7,10 9,36 20,45 -20,45 -9,36", 3), Wood)
        + Piece(Ellipse(0, -20, 27) | Ellipse(-23, 0, 23) | Ellipse(23, 0, 23), Green, Line("M0 -24V-8M-23 0V-8H23V0", Cream, 3.5))
        + Detail(Ellipse(0, -26, 10), Gold) + Detail(Ellipse(-23, 5, 9), Pink) + Detail(Ellipse(23, 5, 9), "#A9B8FF");

    private static Drawing Skate() => Cord("M-22 24V38M20 24V38M-38 39H32Q45 39 44 27", Steel, 5.5)
        + Piece(Smooth("-32,-36! 0,-36! 4,-8 30,2 38,18! 35,26! -33,26!"), "#7CC8F7", Fill(RoundBox(-50, 18, 100, 12), "#3C6FC0")
            + Line("M-10 -20H2M-8 -9L4 -11M-1 2L9 -5", White, 3.5))
        + Piece(RoundBox(-37, -44, 42, 15, 7), Ivory) + Sparkle(30, -24, 12);

    /// <summary>
    /// Each jar has to stand on the board, whose top is at 24. A jar's foot is at 43, so the scales
    /// give .5 * 43 + 2 = 23.5 and .76 * 43 - 9 = 23.7. Another scale needs another y.
    /// </summary>
    private static Drawing Shelf() => BothSides(side => Detail(Polygon("-7,30 7,30 4,46 -4,46", 2).At(side * 28, 0), Brown))
        + MoonJar().At(26, 2, .5) + MoonJar().At(-16, -9, .76) + Piece(RoundBox(-47, 24, 94, 12, 4), Wood) + Sparkle(30, -34, 9);

    /// <summary>
    /// The cast gives the list a type, without which Index could not be called on it. The index
    /// sets the rows at y -17, 0 and 17.
    /// </summary>
    private static Drawing GuestList() => Piece(RoundBox(-32, -36, 64, 72), Cream,
            Each(((string[])[Pink, Periwinkle, Green]).Index(), guest =>
                Fill(Ellipse(-17, guest.Index * 17 - 17, 6), guest.Item) + Line($"M-3 {guest.Index * 17 - 17}H20", "#C79A78", 5)))
        + BothSides(side => Piece(RoundBox(-39, side * 37 - 7, 78, 14, 7), "#F2C98E"));

    private static Drawing Satchel() => Wings().At(0, -5) + Cord("M-10 -18Q0 -38 10 -18", Brown, 5)
        + Piece(RoundBox(-27, -18, 54, 60, 12), Coral) + Piece(Smooth("-29,-10 0,-21 29,-10 24,12 0,16 -24,12"), "#F5805E")
        + Detail(Star(0, 15, 14, 7, round: 2), Gold);

    /// <summary>
    /// The steel box is wider than the magnet and counts on being cut to its shape, which leaves
    /// tips from -28 to -8. The sparkles are added after the turn and keep their own places.
    /// </summary>
    private static Drawing Magnet() => Piece("M-39 -28V6A39 38 0 0 0 39 6V-28H14V6A14 14 0 0 1 -14 6V-28Z", Coral,
        Fill(RoundBox(-50, -40, 100, 32), Steel)).At(4, 4, turn: -28)
        + Sparkle(-16, -38, 11, PaleGold) + Sparkle(-40, -32, 7, PaleGold);
}
