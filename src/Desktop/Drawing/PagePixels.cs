using System.IO.MemoryMappedFiles;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>
/// A page's pixels on their way to the graphics card, and the smaller copies of a dense page. They lie in memory of their own, which
/// the system has back at once: the game makes so little garbage that the collector would keep them for hours.
/// </summary>
internal sealed unsafe class PagePixels : IDisposable
{
    /// <summary>Copies at a half and a quarter keep small pictures smooth; smaller ones would blend neighbours on a page.</summary>
    private const int SmallerCopies = 2;

    private const int ReadAtOnce = 3;

    /// <summary>Reads few pages at once: a software renderer needs the other cores for the picture.</summary>
    private static readonly TaskFactory Readers =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, ReadAtOnce).ConcurrentScheduler);

    private readonly TexturePage page;
    private readonly MemoryMappedViewAccessor view;
    private readonly byte* first;

    private PagePixels(TexturePage page)
    {
        this.page = page;
        Levels = page.IsDense ? 1 + SmallerCopies : 1;
        using var memory = MemoryMappedFile.CreateNew(null, OffsetOf(Levels));
        view = memory.CreateViewAccessor();
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref first);
    }

    /// <summary>How many copies there are, the page itself included.</summary>
    public int Levels { get; }

    /// <summary>Reads on another core.</summary>
    public static Task<PagePixels> ReadAsync(TexturePage page) => Readers.StartNew(() =>
    {
        var pixels = new PagePixels(page);
        try
        {
            page.ReadPixels(pixels.Level(0));
            for (int level = 1; level < pixels.Levels; level++)
                Halve(pixels.Level(level - 1), pixels.Level(level), page.Width >> (level - 1), page.Height >> (level - 1));
            return pixels;
        }
        catch
        {
            pixels.Dispose();
            throw;
        }
    });

    public Span<byte> Level(int level) => new(first + OffsetOf(level), BytesOf(level));

    public void Dispose()
    {
        if (view.SafeMemoryMappedViewHandle.IsClosed)
            return;

        view.SafeMemoryMappedViewHandle.ReleasePointer();
        view.Dispose();
    }

    private int OffsetOf(int level) => level == 0 ? 0 : OffsetOf(level - 1) + BytesOf(level - 1);

    private int BytesOf(int level) => Math.Max(page.Width >> level, 1) * Math.Max(page.Height >> level, 1) * 4;

    /// <summary>Averages each four pixels into one; two channels at a time fit side by side in a number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve(Span<byte> bytes, Span<byte> copy, int width, int height)
    {
        const uint Lanes = 0x00FF00FF, Rounding = 0x00020002;
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(bytes), half = MemoryMarshal.Cast<byte, uint>(copy);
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
    }
}
