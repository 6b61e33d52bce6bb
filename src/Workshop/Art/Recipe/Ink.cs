/*
 * Holds a fill as colour stops and an optional shader factory, and loads it into a paint just
 * before a shape is drawn. Without a factory the first stop is the whole fill.
 */
using SkiaSharp;

namespace Quorvan.Workshop;

/// <summary>What a shape is filled with: a gradient that spans the shape's own box, or a colour, "#RRGGBB" or "#RRGGBBAA".</summary>
public sealed class Ink
{
    private readonly (double At, string Colour)[] stops;
    private readonly Func<SKColor[], float[], SKMatrix, SKShader>? shader;

    internal Ink(Fingerprint kind, (double At, string Colour)[] stops, Func<SKColor[], float[], SKMatrix, SKShader>? shader)
    {
        this.stops = stops;
        this.shader = shader;
        Fingerprint = kind;
        // The stops join the kind's hash, so gradients of equal geometry but different colours
        // stay apart.
        foreach (var (at, colour) in stops)
            Fingerprint = Fingerprint.With(at).With(colour);
    }

    public Fingerprint Fingerprint { get; }

    public static implicit operator Ink(string colour) => new(default, [(0, colour)], null);

    internal static SKColor ToSkia(string colour)
    {
        var (r, g, b, a) = Recipe.Channels(colour);
        return (SKColor)new SKColorF(r, g, b, a);
    }

    internal void Load(SKPaint paint, SKPath path, double opacity)
    {
        // Under a shader the paint's alpha still counts, so opaque white carries the opacity
        // alone.
        var colour = shader is null ? ToSkia(stops[0].Colour) : SKColors.White;
        paint.IsAntialias = true;
        paint.Color = colour.WithAlpha((byte)Math.Round(colour.Alpha * Math.Clamp(opacity, 0, 1)));
        if (shader is null)
            return;

        var box = path.TightBounds;
        // Gradients are given in shares from 0 to 1 and stretched to the path's box. The minimum
        // of 1 keeps a flat line from giving a scale of zero.
        var toBox = SKMatrix.CreateScaleTranslation(Math.Max(box.Width, 1), Math.Max(box.Height, 1), box.Left, box.Top);
        using var gradient = shader([.. stops.Select(stop => ToSkia(stop.Colour))], [.. stops.Select(stop => (float)stop.At)], toBox);
        paint.Shader = gradient;
    }
}
