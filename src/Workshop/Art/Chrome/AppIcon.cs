/*
 * Paints one picture, the program's icon, as Evening with Lantern laid over it. Both are drawn
 * around the origin, which is the middle of the 128 unit box.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The program's own icon: the lantern against the evening. It has an atlas to itself, because every start reads it.</summary>
public sealed class AppIcon : IPainter
{
    public IEnumerable<Picture> Paint() => [new("Program", "app_icon", Evening() + Lantern()) { Box = Area.Centred(128), Density = 2 }];

    /// <summary>
    /// The clip runs from -61 to 61, so 3 units stay clear on each side of the box.
    /// </summary>
    private static Drawing Evening() => Group(
        Fill(RoundBox(-64, -64, 128, 128), Vertical("#3A1D52", "#8F5DA6", "#E08699")),
        Glow(0, 8, 64, PaleGold, .9),
        Sparkle(-43, -36, 9),
        Sparkle(45, -14, 6),
        Sparkle(-44, 30, 5)).Clipped(RoundBox(-61, -61, 122, 122, 28));

    /// <summary>
    /// The ring is drawn twice: the gold line of 4.5 leaves (10 - 4.5) / 2 = 2.75 units of outline
    /// on either side.
    /// </summary>
    private static Drawing Lantern() => Group(
        Line(Ellipse(0, -41, 10), OutlineOf(Gold), 10),
        Line(Ellipse(0, -41, 10), Gold, 4.5),
        Piece(Smooth("-19,-18! 19,-18! 29,9 19,36! -19,36! -29,9"), "#FFE9A8", Glow(0, 12, 26, White, 1)),
        Fill(Smooth("0,-9! 9,7 12,18 0,29 -12,18 -9,7"), Vertical(Gold, Coral)),
        Fill(Ellipse(0, 19, 5, 7), Cream),
        Piece(Smooth("0,-36 16,-30 27,-15! -27,-15! -16,-30"), Coral),
        Piece(RoundBox(-23, 35, 46, 12, 6), Gold)).Turned(6);
}
