/*
 * Renders a vector drawing into pixels and answers questions about their alpha. Of chooses the
 * area and the pixel size, Draw renders them with Skia, and a picture without a box is then cut
 * down by Trimmed. The covered area, in drawing units, is carried through each step, so that Sheet
 * can still place the sprite after the cut.
 */
using System.Collections;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvan.Workshop;

/// <summary>The premultiplied RGBA pixels of a picture, and the piece of the drawing that they cover.</summary>
public sealed record Raster(uint[] Pixels, int Width, int Height, Area Covers)
{
    /// <summary>The longest side that every graphics card takes.</summary>
    public const int LongestSide = 4096;

    private const byte SolidAlpha = 26;

    public static Raster Of(Picture picture)
    {
        double density = picture.Density;
        if (picture.Box is { } box)
            return Draw(picture.Drawing, box, Whole(box.Width * density), Whole(box.Height * density));

        var bounds = picture.Drawing.Bounds;
        // The spare pixels leave room for rounding and soft edges. Bounds that start at 0.3 and
        // are 10 wide give, at density 1, left -2 and width 15: the area ends at 13, the drawing
        // at 10.3.
        double left = Math.Floor(bounds.X * density) - 2, top = Math.Floor(bounds.Y * density) - 2;
        int width = Whole(bounds.Width * density) + 5, height = Whole(bounds.Height * density) + 5;
        return Draw(picture.Drawing, new Area(left / density, top / density, width / density, height / density), width, height).Trimmed();
    }

    /// <summary>
    /// RGBA bytes read as a little-endian number have alpha in the top eight bits.
    /// </summary>
    public byte AlphaAt(int x, int y) => (byte)(Pixels[y * Width + x] >> 24);

    public AlphaMask ToMask() => new(Width, Height, new BitArray(Array.ConvertAll(Pixels, pixel => pixel >> 24 >= SolidAlpha)));

    private static int Whole(double pixels) => Math.Max(1, (int)Math.Round(pixels));

    private static Raster Draw(Drawing drawing, Area box, int width, int height)
    {
        // Sheet may add its margin on both sides, so 4096 - 4 = 4092 is the limit, counted before
        // trimming.
        if (Math.Max(width, height) > LongestSide - 2 * Sheet.Margin)
            throw new InvalidOperationException($"{width} x {height} pixels do not fit a page; give it a box or a lower density");

        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        // The scale follows the rounded size, so the box fills the bitmap exactly. It must come
        // before Translate, which then counts in drawing units.
        canvas.Scale((float)(width / box.Width), (float)(height / box.Height));
        canvas.Translate((float)-box.X, (float)-box.Y);
        drawing.Draw(canvas);
        return new Raster(MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).ToArray(), width, height, box);
    }

    /// <summary>Keeps one clear pixel all around, so that the edge stays smooth when the sprite is turned.</summary>
    private Raster Trimmed()
    {
        // The limits start crossed over, so left stays above right if no pixel is drawn.
        int left = Width, right = 0, top = Height, bottom = 0;
        for (int y = 0; y < Height; y++)
        {
            var row = Pixels.AsSpan(y * Width, Width);
            if (row.IndexOfAnyExcept(0u) is not (>= 0 and var first))
                continue;

            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
            top = Math.Min(top, y);
            bottom = y;
        }

        if (left > right)
            return this;

        left = Math.Max(0, left - 1);
        top = Math.Max(0, top - 1);
        // With 15 columns drawn on from 3 to 10, left is now 2 and the width 12 - 2 = 10.
        int width = Math.Min(Width, right + 2) - left, height = Math.Min(Height, bottom + 2) - top;
        uint[] kept = new uint[width * height];
        for (int y = 0; y < height; y++)
            Array.Copy(Pixels, (top + y) * Width + left, kept, y * width, width);

        // One unit serves both axes because Of made this area with a single density.
        double unit = Covers.Width / Width;
        return new Raster(kept, width, height, new Area(Covers.X + left * unit, Covers.Y + top * unit, width * unit, height * unit));
    }
}
