using SkiaSharp;

namespace Quorvan.Workshop;

// For logos and signs only: what a player reads in his language is a text, not a picture.
public static partial class Recipe
{
    private static readonly Lazy<SKTypeface> MainFont = new(() => LoadFont("jua/400Regular/Jua_400Regular.ttf"));
    private static readonly Lazy<SKTypeface> TitleFont = new(() => LoadFont("bagel-fat-one/400Regular/BagelFatOne_400Regular.ttf"));

    /// <summary>The outlines of a text; y is the middle of its capitals.</summary>
    /// <param name="anchor">The share of its width that lies left of x: 0 starts there, 1 ends there.</param>
    public static Shape Letters(double x, double y, string text, double size, bool title = false, double anchor = .5) =>
        new(Fingerprint.Of("letters").With(text).With(x, y, size, title ? 1 : 0, anchor), () =>
        {
            using var font = Font(size, title);
            var start = new SKPoint((float)(x - font.MeasureText(text) * anchor), (float)(y + size * (title ? .36 : .34)));
            return font.GetTextPath(text, start);
        });

    public static Drawing Lettering(
        double x, double y, string text, double size, Ink ink, string? outline = null, bool title = false, double anchor = .5)
    {
        var letters = Letters(x, y, text, size, title, anchor);
        return (outline is null ? null : Line(letters, outline, size * .2)) + Fill(letters, ink);
    }

    public static double WidthOf(string text, double size, bool title = false)
    {
        using var font = Font(size, title);
        return font.MeasureText(text);
    }

    private static SKFont Font(double size, bool title) =>
        new((title ? TitleFont : MainFont).Value, (float)size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };

    private static SKTypeface LoadFont(string file)
    {
        string path = Path.GetFullPath($"../../../../node_modules/@expo-google-fonts/{file}", AppContext.BaseDirectory);
        return SKTypeface.FromFile(path) ?? throw new FileNotFoundException($"The font {path} is missing; 'npm ci' fetches it.");
    }
}
