using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Quorvan.Desktop;

/// <summary>One page on its way to the graphics card, a band of rows at a time, and then there.</summary>
internal sealed class PageTexture(GraphicsDevice device, TexturePage page, Task<byte[][]> reading) : IDisposable
{
    private const int BandBytes = 512 << 10;

    /// <summary>Null once it is over, which frees the pixels.</summary>
    private Task<byte[][]>? reading = reading;

    private Texture2D? texture;
    private int level, row;

    /// <summary>Null until all of it has arrived.</summary>
    public Texture2D? Whole => reading is null ? texture : null;

    public bool IsArriving => reading is not null;

    /// <summary>The next band can be sent without waiting for the disk.</summary>
    public bool HasBand => reading is { IsCompleted: true };

    /// <summary>A page that cannot be read is reported and never shows; the game goes on without it.</summary>
    public void SendBand()
    {
        try
        {
            Send(reading!.GetAwaiter().GetResult());
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"Could not read the picture page '{page.Key}': {failure.Message}");
            reading = null;
        }
    }

    public void Dispose() => texture?.Dispose();

    private void Send(byte[][] copies)
    {
        texture ??= new Texture2D(device, page.Width, page.Height, mipmap: page.IsDense, SurfaceFormat.Color);
        int width = Math.Max(page.Width >> level, 1), height = Math.Max(page.Height >> level, 1);
        int rowBytes = width * 4, rows = Math.Min(BandBytes / rowBytes, height - row);
        texture.SetData(level, new Rectangle(0, row, width, rows), copies[level], row * rowBytes, rows * rowBytes);

        if ((row += rows) == height)
        {
            level = level + 1;
            row = 0;
        }

        if (level == Math.Min(copies.Length, texture.LevelCount))
            reading = null;
    }
}
