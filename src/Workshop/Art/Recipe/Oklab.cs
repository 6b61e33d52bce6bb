/*
 * Converts colours to OKLab and back, so that Recipe can mix and shift them there. Of reads a hex
 * colour, Lerp and Polar make new values, and ToString writes the hex form again by undoing the
 * steps of Of in reverse.
 */
namespace Quorvan.Workshop;

/// <summary>A colour in the OKLab space, where equal steps look equal.</summary>
internal readonly record struct Oklab(double L, double A, double B)
{
    public double Chroma => double.Hypot(A, B);

    /// <summary>In degrees, from 0 to 360.</summary>
    public double Hue => (double.RadiansToDegrees(Math.Atan2(B, A)) + 360) % 360;

    /// <summary>
    /// Recipe uses this to rebuild a colour after changing its chroma or hue, with the hue in
    /// degrees.
    /// </summary>
    public static Oklab Polar(double lightness, double chroma, double hue) =>
        new(lightness, chroma * Recipe.Cos(hue), chroma * Recipe.Sin(hue));

    /// <summary>
    /// Goes straight through a and b, so opposite hues pass near grey on the way.
    /// </summary>
    public static Oklab Lerp(Oklab from, Oklab to, double t) =>
        new(double.Lerp(from.L, to.L, t), double.Lerp(from.A, to.A, t), double.Lerp(from.B, to.B, t));

    public static Oklab Of(string colour)
    {
        var channels = Recipe.Channels(colour);
        // The matrix holds for linear light, so the gamma has to be undone first: a channel of .5
        // becomes about .214.
        double r = Linear(channels.R), g = Linear(channels.G), b = Linear(channels.B);
        double l = Math.Cbrt(.4122214708 * r + .5363325363 * g + .0514459929 * b);
        double m = Math.Cbrt(.2119034982 * r + .6806995451 * g + .1073969566 * b);
        double s = Math.Cbrt(.0883024619 * r + .2817188376 * g + .6299787005 * b);
        return new Oklab(
            .2104542553 * l + .7936177850 * m - .0040720468 * s,
            1.9779984951 * l - 2.4285922050 * m + .4505937099 * s,
            .0259040371 * l + .7827717662 * m - .8086757660 * s);
    }

    /// <summary>"#RRGGBB".</summary>
    public override string ToString()
    {
        // Cubing undoes the cube roots of Of, before the second matrix leads back to linear red,
        // green and blue.
        double l = Math.Pow(L + .3963377774 * A + .2158037573 * B, 3);
        double m = Math.Pow(L - .1055613458 * A - .0638541728 * B, 3);
        double s = Math.Pow(L - .0894841775 * A - 1.2914855480 * B, 3);
        return new Color(
            Gamma(4.0767416621 * l - 3.3077115913 * m + .2309699292 * s),
            Gamma(-1.2684380046 * l + 2.6097574011 * m - .3413193965 * s),
            Gamma(-.0041960863 * l - .7034186147 * m + 1.7076147010 * s)).ToString()[..7];
    }

    private static double Linear(double value) => value <= .04045 ? value / 12.92 : Math.Pow((value + .055) / 1.055, 2.4);

    /// <summary>
    /// The inverse of Linear, with the same straight piece near black.
    /// </summary>
    private static float Gamma(double value) => (float)(value <= .0031308 ? value * 12.92 : 1.055 * Math.Pow(value, 1 / 2.4) - .055);
}
