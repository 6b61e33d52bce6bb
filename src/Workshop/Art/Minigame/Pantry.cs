/*
 * Paints the pictures for the jelly minigame: its wallpaper, a pointing hand, a shop card, and the
 * stage jars with their shelf. Paint lists them with their names and boxes, and the private
 * methods draw one piece each. A jar is the shared Jar with different contents: a dark inside
 * under a tied cloth when locked, light when open, a sleeping jelly when cleared. Wall keeps its
 * crockery faint by fading the ledges it gets from Ledge and Crockery.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.PantryThings;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The room in which the jellies live, and what their screens show: the stages as jars on a shelf, the shop's card.</summary>
public sealed class Pantry : IPainter
{
    private const string Wood = "#C98A4A";

    /// <summary>
    /// The three jar pictures share one box and density, so the jar keeps its place and size when
    /// one state replaces another.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "Background", Wall()) { Box = Area.Centred(1080, 2400), Density = .6, Sheet = "MinigameWall" },
        new(Atlas, "UIFinger", Motifs.PointingHand().At(0, 0, 1.4, -35)) { Origin = (-46, -48) },
        new(Atlas, "UICellStage_locked", Jar(Fill(RoundBox(-60, -80, 120, 160), Hairline, .75))
            + TiedCloth()) { Box = JarBox, Density = 1.6 },
        new(Atlas, "UICellStage_open", Glow(0, -12, 84, PaleGold, 1)
            + Jar(Fill(RoundBox(-60, -80, 120, 160), PaleGold) + Glow(0, 0, 56, White))
            + Sparkle(-60, -66, 11) + Sparkle(62, -36, 8)) { Box = JarBox, Density = 1.6 },
        new(Atlas, "UICellStage_cleared", Jar(Sleeper()) + Motifs.Snores().At(24, -34, 1.1)) { Box = JarBox, Density = 1.6 },
        new(Atlas, "UICellStage_shelf", Shelf()),
        new(Atlas, "UICellItem", Card()),
    ];

    /// <summary>
    /// Wide enough for the open jar's glow: radius 84 around y = -12 spans -96 to 72, inside the
    /// box's -98 to 74.
    /// </summary>
    private static Area JarBox => new(-86, -98, 172, 172);

    private static Drawing TiedCloth() =>
        Gingham(Smooth("-42,-82! 0,-88 42,-82! 42,-60! 58,-36! 32,-40 16,-30! 0,-39 -18,-30! -34,-40 -58,-36! -42,-60!"), Violet)
        + Cord("M-42 -60Q0 -54 42 -60M0 -57C-30 -80 -30 -44 0 -57C30 -80 30 -44 0 -57", Gold, 4, 2.2);

    /// <summary>
    /// Takes the closed version of each part where there is one and the normal one otherwise, so a
    /// part without a "shut" entry must have a normal one.
    /// </summary>
    private static Drawing Sleeper() =>
        Each(Jellies.Pink.Parts.Values, part => part.GetValueOrDefault("shut") ?? part[Moods.Normal]).At(0, 48, .6);

    /// <summary>
    /// Scaling by side mirrors the bracket, so the longer edge faces the middle on both sides. The
    /// board is painted last and covers the brackets' tops.
    /// </summary>
    private static Drawing Shelf() => BothSides(side => Piece(Polygon("-12,0 12,0 12,24 -12,44").Scaled(side, 1).At(side * 96, 6), Brown))
        + Part(RoundBox(-140, -12, 280, 24, 8), Wood, Line("M-110 0h70M10 3h90", Brown, 2.4, .5), shade: 4);

    /// <summary>
    /// The scallops are 24 apart and 26 wide, so they touch. The card follows and ends at 148,
    /// which leaves the lowest 11 units of each showing, with a dot on it.
    /// </summary>
    private static Drawing Card() => Repeat(10, i => Detail(Ellipse(i * 24 - 108, 146, 13), Ivory, edge: 2.4))
        + Part(RoundBox(-122, -150, 244, 298, 18), Cream, Line(RoundBox(-106, -134, 212, 266, 12), DeepGold, 3.5, .6, (1, 11)), shade: 0)
        + Repeat(10, i => Fill(Ellipse(i * 24 - 108, 154, 2.4), DeepGold));

    /// <summary>Shelves keep to the sides and stay pale: nothing here may be taken for something a jelly could land on.</summary>
    private static Drawing Wall() =>
        Fill(RoundBox(-540, -1200, 1080, 2400), Vertical("#6A4A9E", "#A868A8", "#E896A0", "#FFC298", "#FFE4AA"))
        + Repeat(9, i => Fill(RoundBox(i * 120 - 510, -1200, 60, 2400), Ivory, .06))
        + Repeat(3, i => Fill(Ellipse(-380, -760, 300 + i * 190), Sunlight, .06))
        + Repeat(7, i => Ledge(i).At(i % 2 == 0 ? -400 : 400, i * 270 - 760)).Faded(.26)
        + Fill(RoundBox(-540, 900, 1080, 300), Vertical("#E8968F", "#B8608A"), .7)
        + Repeat(27, i => Fill(Ellipse(i * 40 - 520, 900, 20) & RoundBox(-540, 900, 1080, 30), Ivory, .6));

    /// <summary>
    /// Stepping by 3 within four kinds gives three different pieces on a ledge: row 0 has kinds 0,
    /// 3, 2 and row 1 has 1, 0, 3.
    /// </summary>
    private static Drawing Ledge(int row) =>
        Fill(RoundBox(-170, 0, 340, 20, 10), Ivory) + Repeat(11, i => Fill(Ellipse(i * 28 - 140, 22, 13), Ivory, .6))
        + Repeat(3, i => Crockery((row + i * 3) % 4).At(i * 92 - 92, -3));

    /// <summary>
    /// Each piece is joined into one shape before it is filled, so overlapping parts show no seams.
    /// Kind 3 falls to the last case, and even kinds are ivory.
    /// </summary>
    private static Drawing Crockery(int kind) => Fill(kind switch
    {
        0 => RoundBox(-32, -92, 64, 92, 16) | RoundBox(-26, -112, 52, 16, 5),
        1 => Polygon("-42,0 -32,-46 32,-46 42,0") | Puff("-20,-48,14 0,-54,16 20,-48,14 0,-78,8"),
        2 => RoundBox(-24, -84, 48, 84, 16) | RoundBox(-9, -138, 18, 70, 6),
        _ => RoundBox(-34, -54, 54, 54, 16) | Ellipse(24, -30, 14).Thick(8),
    }, kind % 2 == 0 ? Ivory : "#A8508E");
}
