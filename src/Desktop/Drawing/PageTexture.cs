using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>One page on its way to the graphics card, a band of rows at a time, and then there.</summary>
internal sealed class PageTexture(TexturePage page, Task<byte[][]> reading)
{
    private const int BandBytes = 512 << 10;

    private Texture? texture;
    private byte[][] copies = [];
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
            copies = reading.GetAwaiter().GetResult();
            texture = new Texture(page.Width, page.Height, copies.Length);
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
        texture!.Send(level, new Rectangle(0, row, width, rows), copies[level].AsSpan(row * rowBytes, rows * rowBytes));
        if ((row += rows) == height)
        {
            level++;
            row = 0;
        }

        if (level < copies.Length)
            return true;

        copies = [];
        isWhole = true;
        return false;
    }

    public void Delete() => texture?.Delete();
}
