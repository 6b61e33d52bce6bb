using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>One page on its way to the graphics card, a band of rows at a time, and then there.</summary>
internal sealed class PageTexture(TexturePage page, Task<PagePixels> reading)
{
    private const int BandBytes = 512 << 10;

    private Texture? texture;
    private PagePixels? pixels;
    private int level, row;
    private volatile bool isWhole;
    private bool isUnreadable;

    /// <summary>Null until all of it has arrived.</summary>
    public Texture? Whole => isWhole ? texture : null;

    public bool IsArriving => !isWhole && !isUnreadable;

    public bool IsRead => reading.IsCompleted;

    /// <summary>Waits for the disk. A page that cannot be read is reported and never shows; the game goes on without it.</summary>
    /// <returns>Whether there is something to send.</returns>
    public bool TakePixels()
    {
        try
        {
            pixels = reading.GetAwaiter().GetResult();
            texture = new Texture(page.Width, page.Height, pixels.Levels);
            return true;
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"Could not read the picture page '{page.Key}': {failure.Message}");
            isUnreadable = true;
            return false;
        }
    }

    /// <summary>On the painter's thread, like <see cref="Delete"/>.</summary>
    /// <returns>Whether there is more.</returns>
    public bool SendBand()
    {
        int width = Math.Max(page.Width >> level, 1), height = Math.Max(page.Height >> level, 1);
        int rowBytes = width * 4, rows = Math.Min(BandBytes / rowBytes, height - row);
        texture!.Send(level, new Rectangle(0, row, width, rows), pixels!.Level(level).Slice(row * rowBytes, rows * rowBytes));
        if ((row += rows) == height)
        {
            level++;
            row = 0;
        }

        if (level < pixels.Levels)
            return true;

        pixels.Dispose();
        isWhole = true;
        return false;
    }

    /// <summary>Also when it has not been read or sent yet.</summary>
    public void Delete()
    {
        texture?.Delete();
        reading.ContinueWith(static read => read.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }
}
