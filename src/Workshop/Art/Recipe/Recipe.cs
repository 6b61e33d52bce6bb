using SkiaSharp;

namespace Quorvan.Workshop;

/// <summary>
/// The words that all pictures are written in, meant for <c>using static</c>. <see cref="Part"/> is the look of the game:
/// paper cut-outs under an evening sun at the upper left.
/// </summary>
public static partial class Recipe
{
    public static readonly Drawing Nothing = new Drawing.Pile([]);

    /// <summary>A cut-out: outline behind, gradient, pattern, shade at the lower right, rim light at the upper left.</summary>
    /// <param name="pattern">Belts, bellies, stripes: clipped to the part, and under its shade and light.</param>
    /// <param name="edge">Width of the outline. This, <paramref name="shade"/> and <paramref name="rim"/> are left out at 0.</param>
    /// <param name="outline">Instead of the outline's colour that follows from <paramref name="colour"/>.</param>
    /// <param name="fill">Instead of the gradient that follows from <paramref name="colour"/>.</param>
    public static Drawing Part(
        Shape shape, string colour, Drawing? pattern = null, double edge = 3.6, double shade = 6, double rim = 3,
        string? outline = null, Ink? fill = null, double shadeOpacity = .3, double rimOpacity = .9)
    {
        var tones = Tones.Of(colour);
        var inside = Group(
            pattern,
            shade > 0 ? Fill(shape.At(-shade, -shade * 7 / 6).Outside(), tones.Shade, shadeOpacity) : null,
            rim > 0 ? Fill(shape.At(rim, rim * 7 / 6).Outside(), tones.Rim, rimOpacity) : null);
        return Group(Line(shape, outline ?? tones.Outline, 2 * edge), Fill(shape, fill ?? tones.Body), inside.Clipped(shape));
    }

    /// <summary>A part at the scale of an icon or a hand-held thing.</summary>
    public static Drawing Piece(
        Shape shape, string colour, Drawing? pattern = null, double edge = 3.4, double shade = 4.2, double rim = 2.5,
        string? outline = null, Ink? fill = null) => Part(shape, colour, pattern, edge, shade, rim, outline, fill);

    /// <summary>A part as small as a button or a jewel.</summary>
    public static Drawing Detail(
        Shape shape, string colour, Drawing? pattern = null, double edge = 2.8, double shade = 2, double rim = 1.5,
        string? outline = null, Ink? fill = null) => Part(shape, colour, pattern, edge, shade, rim, outline, fill);

    public static Drawing Fill(Shape shape, Ink ink, double opacity = 1) => new Drawing.Mark(shape, ink, opacity, 0, default);

    /// <summary>A stroke with round ends; <c>dash: (1, 9)</c> makes stitches of it.</summary>
    public static Drawing Line(Shape shape, Ink ink, double width, double opacity = 1, (double On, double Off) dash = default) =>
        width > 0 ? new Drawing.Mark(shape, ink, opacity, width, dash) : Nothing;

    /// <summary>A coloured stroke with the outline of a part: strings, stalks, antennae.</summary>
    public static Drawing Cord(Shape shape, string colour, double width, double edge = 3) =>
        Line(shape, OutlineOf(colour), width + 2 * edge) + Line(shape, colour, width);

    /// <summary>The pieces from back to front; nulls are skipped.</summary>
    public static Drawing Group(params IEnumerable<Drawing?> pieces) => new Drawing.Pile([.. pieces.OfType<Drawing>()]);

    public static Drawing At(double x, double y, Drawing drawing, double scale = 1, double turn = 0, bool flip = false) =>
        drawing.At(x, y, scale, turn, flip);

    public static Drawing Repeat(int count, Func<int, Drawing?> draw) => Group(Enumerable.Range(0, count).Select(draw));

    public static Drawing Each<T>(IEnumerable<T> items, Func<T, Drawing?> draw) => Group(items.Select(draw));

    /// <summary>Draws with -1 for the left side, then with 1 for the right.</summary>
    public static Drawing BothSides(Func<int, Drawing> draw) => draw(-1) + draw(1);

    /// <summary>Soft light that fades to nothing at the radius.</summary>
    public static Drawing Glow(double x, double y, double radius, string colour = "#FFE28A", double opacity = .8) =>
        Fill(Ellipse(x, y, radius), Radial([(0, colour), (.35, Alpha(colour, .45)), (1, Alpha(colour, 0))]), opacity);

    /// <summary>The plum shadow under the feet.</summary>
    public static Drawing GroundShadow(double rx = 60, double ry = 12, double y = 0, double opacity = .42) =>
        Fill(Ellipse(0, y, rx, ry), Radial([(0, "#4A1B4F"), (.65, "#4A1B4FCC"), (1, "#4A1B4F00")]), opacity);

    /// <summary>A four-pointed glint.</summary>
    public static Drawing Sparkle(double x, double y, double radius, string colour = "#FFF8DC", double opacity = 1) =>
        Fill(Star(x, y, radius, radius * .36, 4, round: radius * .08), colour, opacity);

    internal static SKMatrix Placing(double x, double y, double scaleX, double scaleY, double turn) =>
        SKMatrix.CreateTranslation((float)x, (float)y)
            .PreConcat(SKMatrix.CreateRotationDegrees((float)turn))
            .PreConcat(SKMatrix.CreateScale((float)scaleX, (float)scaleY));
}
