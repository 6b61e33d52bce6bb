using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>Reads a page's pixels on another core, and makes the smaller copies of a dense one.</summary>
internal static class PageCopies
{
    /// <summary>Copies at a half and a quarter keep small pictures smooth; smaller ones would blend neighbours on a page.</summary>
    public const int Smaller = 2;

    public static Task<byte[][]> ReadAsync(TexturePage page) => Task.Run(() =>
    {
        List<byte[]> copies = [page.ReadPixels()];
        for (int level = 0; page.IsDense && level < Smaller; level++)
            copies.Add(Halved(copies[level], page.Width >> level, page.Height >> level));
        return copies.ToArray();
    });

    /// <summary>Averages each four pixels into one; two channels at a time fit side by side in a number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static byte[] Halved(byte[] bytes, int width, int height)
    {
        const uint Lanes = 0x00FF00FF, Rounding = 0x00020002;
        byte[] copy = new byte[Math.Max(width / 2, 1) * Math.Max(height / 2, 1) * 4];
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan()), half = MemoryMarshal.Cast<byte, uint>(copy.AsSpan());
        for (int y = 0, to = 0; y < height / 2; y++)
        {
            for (int x = 0, from = 2 * y * width; x < width / 2; x++, from += 2)
            {
                uint a = pixels[from], b = pixels[from + 1], c = pixels[from + width], d = pixels[from + width + 1];
                uint even = (a & Lanes) + (b & Lanes) + (c & Lanes) + (d & Lanes) + Rounding;
                uint odd = (a >> 8 & Lanes) + (b >> 8 & Lanes) + (c >> 8 & Lanes) + (d >> 8 & Lanes) + Rounding;
                half[to++] = (even >> 2 & Lanes) | (odd >> 2 & Lanes) << 8;
            }
        }

        return copy;
    }
}
