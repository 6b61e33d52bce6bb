namespace Quorvan.Workshop;

/// <summary>A box's place on a page: its index among the sizes given, and its upper left corner.</summary>
public readonly record struct Spot(int Index, int X, int Y);

public sealed record PackedPage(int Width, int Height, IReadOnlyList<Spot> Spots);

/// <summary>Lays boxes on as few and as small pages as it can: tallest first, each at the lowest point of the skyline.</summary>
public static class Packer
{
    /// <summary>A software renderer needs half a frame to make room for such a page, and longer for a larger one.</summary>
    public const int UsualSide = 1024;

    public static List<PackedPage> Pack(IReadOnlyList<(int Width, int Height)> sizes)
    {
        List<PackedPage> pages = [];
        var waiting = Enumerable.Range(0, sizes.Count).OrderByDescending(i => (sizes[i].Height, sizes[i].Width)).ToList();
        while (waiting.Count > 0)
        {
            int widest = waiting.Max(i => sizes[i].Width), height = Math.Max(UsualSide, sizes[waiting[0]].Height);
            var page = Enumerable.Range(0, 17)
                .Select(step => Fill(sizes, waiting, widest + Math.Max(0, UsualSide - widest) * step / 16, height))
                .MinBy(page => (-page.Spots.Sum(spot => (long)sizes[spot.Index].Width * sizes[spot.Index].Height),
                    page.Width * page.Height))!;
            pages.Add(page);
            waiting = [.. waiting.Except(page.Spots.Select(spot => spot.Index))];
        }

        return pages;
    }

    private static PackedPage Fill(IReadOnlyList<(int Width, int Height)> sizes, List<int> order, int pageWidth, int pageHeight)
    {
        int[] skyline = new int[pageWidth];
        List<Spot> spots = [];
        foreach (int index in order)
        {
            var (width, height) = sizes[index];
            var (x, y) = Lowest(skyline, width);
            if (y + height > pageHeight)
                continue;

            skyline.AsSpan(x, width).Fill(y + height);
            spots.Add(new Spot(index, x, y));
        }

        return new PackedPage(skyline.AsSpan().LastIndexOfAnyExcept(0) + 1, skyline.Max(), spots);
    }

    private static (int X, int Y) Lowest(int[] skyline, int width)
    {
        (int X, int Y) best = (0, int.MaxValue);
        for (int x = 0; x + width <= skyline.Length; x++)
        {
            bool isStep = x == 0 || skyline[x] != skyline[x - 1];
            if (isStep && skyline[x] < best.Y && new ArraySegment<int>(skyline, x, width).Max() is var y && y < best.Y)
                best = (x, y);
        }

        return best;
    }
}
