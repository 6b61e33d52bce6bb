using System.Collections.Concurrent;
using SkiaSharp;

namespace Quorvan.Workshop;

public static partial class Recipe
{
    /// <summary>Blends as the eye does, without a muddy middle.</summary>
    public static string Mix(string from, string to, double share) => Oklab.Lerp(Oklab.Of(from), Oklab.Of(to), share).ToString();

    public static string Lit(string colour, double share = .26) => Mix(colour, Sunlight, share);

    /// <summary>Towards plum; skin and cream towards rose, where plum would turn them grey.</summary>
    public static string Shaded(string colour, double share = .24) =>
        Oklab.Of(colour).L > .82 ? Mix(colour, "#F08E8E", share * 1.5) : Mix(colour, Plum, share);

    /// <summary>The same colour with its lightness and colourfulness multiplied and its hue turned by degrees.</summary>
    public static string Shifted(string colour, double lightness = 1, double chroma = 1, double hue = 0)
    {
        var own = Oklab.Of(colour);
        return Oklab.Polar(own.L * lightness, own.Chroma * chroma, own.Hue + hue).ToString();
    }

    /// <summary>Lighter in its own hue: for blues and violets, which sunlight would turn grey.</summary>
    public static string Paler(string colour, double share) => Shifted(colour, 1 + share * (.97 / Oklab.Of(colour).L - 1), 1 - share * .55);

    /// <summary>Darker and still colourful; yellows turn towards amber instead of olive.</summary>
    public static string Deeper(string colour, double share) =>
        Shifted(colour, 1 - share * .55, 1 - share * .3, share * (Oklab.Of(colour).Hue is > 10 and < 120 ? -45 : 22));

    public static string Alpha(string colour, double opacity) => Channels(colour).WithAlpha((float)opacity).ToString();

    /// <summary>A deep, still clearly coloured version of a fill: yellow turns to chestnut, white to mauve.</summary>
    public static string OutlineOf(string colour) => Tones.Of(colour).Outline;

    /// <summary>From the upper left to the lower right, as the sun falls.</summary>
    public static Ink Diagonal(params string[] colours) => Linear(Evenly(colours), .15, 0, .8, 1);

    public static Ink Vertical(params string[] colours) => Linear(Evenly(colours));

    public static Ink Horizontal(params string[] colours) => Linear(Evenly(colours), 0, 0, 1, 0);

    /// <summary>A gradient between two points given as shares of the shape's box; downward unless they are named.</summary>
    public static Ink Linear((double At, string Colour)[] stops, double x1 = 0, double y1 = 0, double x2 = 0, double y2 = 1) =>
        new(Fingerprint.Of("linear").With(x1, y1, x2, y2), stops, (colours, places, toBox) =>
            SKShader.CreateLinearGradient(new((float)x1, (float)y1), new((float)x2, (float)y2), colours, places, SKShaderTileMode.Clamp,
                toBox));

    public static Ink Radial(params string[] colours) => Radial(Evenly(colours));

    public static Ink Radial((double At, string Colour)[] stops, double x = .5, double y = .5, double radius = .5) =>
        new(Fingerprint.Of("radial").With(x, y, radius), stops, (colours, places, toBox) =>
            SKShader.CreateRadialGradient(new((float)x, (float)y), (float)radius, colours, places, SKShaderTileMode.Clamp, toBox));

    internal static Color Channels(string colour) => Color.Parse(colour is ['#', var r, var g, var b] ? $"#{r}{r}{g}{g}{b}{b}" : colour);

    private static (double, string)[] Evenly(string[] colours) =>
        [.. colours.Select((colour, i) => (i / Math.Max(1.0, colours.Length - 1), colour))];

    /// <summary>All that follows from a part's one colour.</summary>
    private sealed record Tones(Ink Body, string Outline, string Shade, string Rim)
    {
        private static readonly ConcurrentDictionary<string, Tones> Known = new();

        public static Tones Of(string colour) => Known.GetOrAdd(colour, static colour =>
        {
            var own = Oklab.Of(colour);
            string shade = own is { L: > .82, Chroma: < .12 }
                ? own.Chroma > .035 ? "#B8456E" : "#9A4C90"
                : Mix(Oklab.Polar(.36, .15, own.Hue).ToString(), "#7A1F6E", .32);
            string rim = Mix(Oklab.Polar(Math.Min(.95, own.L + .2), own.Chroma, own.Hue).ToString(), "#FFEBB0", .38);
            return new Tones(Diagonal(Lit(colour, .2), colour, Shaded(colour, .16)), Deepen(own), shade, rim);
        });

        private static string Deepen(Oklab own)
        {
            if (own.Chroma < .05)
                return Mix(Oklab.Polar(.36, .075, 345).ToString(), Oklab.Polar(.34, .08, own.Hue).ToString(), own.Chroma / .05 * .6);

            double hue = own.Hue is > 55 and < 118 ? 55 + (own.Hue - 55) * .12 : own.Hue;
            return Mix(Oklab.Polar(.3 + .13 * own.L, Math.Clamp(own.Chroma * .72, .07, .125), hue).ToString(), "#4A1450", .14);
        }
    }
}
