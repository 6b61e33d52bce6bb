using System.Buffers.Binary;
using System.Collections.Concurrent;
using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace Quorvan.Engine;

/// <summary>One font file. Sizes are those of the designs: the height of the em square.</summary>
public sealed class Font : IAsset<Font>
{
    /// <summary>An "I" with bars for numbers, where the plain one would pass for a 1: a "T" laid over itself upside down.</summary>
    public const char BarredI = '\uE000';

    private const float MeasuringSize = 4096;

    private readonly IFontSource source;
    private readonly ConcurrentDictionary<char, (int Glyph, float Advance)> letters = new();
    private readonly ConcurrentDictionary<(int, int), float> kernings = new();

    private Font(byte[] bytes)
    {
        source = new StbTrueTypeSharpLoader(default).Load(bytes);
        RasterScale = LineSpanOf(bytes);
    }

    public static string Kind => "font";

    /// <summary>The rasteriser counts a size from ascender to descender: ask it for a size times this.</summary>
    private float RasterScale { get; }

    public static Font Read(string key, byte[] bytes) => new(bytes);

    public bool Has(char letter) => Letter(letter).Glyph != 0;

    /// <summary>How far the pen moves from this letter to the next at size 1; the next is '\0' at the end.</summary>
    public float Advance(char letter, char next)
    {
        var (glyph, advance) = Letter(letter);
        return advance + kernings.GetOrAdd((glyph, Letter(next).Glyph), static (pair, font) => font.Kerning(pair), this);
    }

    public LetterImage Draw(char letter, float size)
    {
        int glyph = Letter(letter).Glyph;
        if (glyph == 0)
            return default;

        source.GetGlyphMetrics(glyph, size * RasterScale, out _, out int left, out int top, out int right, out int bottom);
        var image = new LetterImage(new byte[(right - left) * (bottom - top)], left, top, right - left, bottom - top);
        if (image.Ink.Length > 0)
            source.RasterizeGlyphBitmap(glyph, size * RasterScale, image.Ink, 0, image.Width, image.Height, image.Width);
        return letter == BarredI ? image with { Ink = [.. image.Ink.Zip(image.Ink.Reverse(), Math.Max)] } : image;
    }

    private static float LineSpanOf(ReadOnlySpan<byte> file)
    {
        var head = TableAt(file, "head"u8);
        var lines = TableAt(file, "hhea"u8);
        return (float)(Short(file, lines + 4) - Short(file, lines + 6)) / Short(file, head + 18);

        static int TableAt(ReadOnlySpan<byte> file, ReadOnlySpan<byte> tag) =>
            BinaryPrimitives.ReadInt32BigEndian(file[(file.IndexOf(tag) + 8)..]);
        static short Short(ReadOnlySpan<byte> file, int at) => BinaryPrimitives.ReadInt16BigEndian(file[at..]);
    }

    private (int Glyph, float Advance) Letter(char letter) => letters.GetOrAdd(letter, static (letter, font) => font.Measure(letter), this);

    private (int, float) Measure(char letter)
    {
        if (letter == '\0' || source.GetGlyphId(letter == BarredI ? 'T' : letter) is not { } glyph)
            return default;

        source.GetGlyphMetrics(glyph, MeasuringSize * RasterScale, out int advance, out _, out _, out _, out _);
        return (glyph, advance / MeasuringSize);
    }

    private float Kerning((int First, int Second) pair) =>
        pair.Second == 0 ? 0 : source.GetGlyphKernAdvance(pair.First, pair.Second, MeasuringSize * RasterScale) / MeasuringSize;
}
