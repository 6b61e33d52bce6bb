using System.IO.Compression;

namespace Quorvan.Engine;

/// <summary>A sheet of pixels that sprites share.</summary>
public sealed class TexturePage(string key, int width, int height)
{
    public const string Kind = "Page";

    public string Key => key;
    public int Width => width;
    public int Height => height;

    /// <summary>The page is one picture that tiles: coordinates beyond it wrap around.</summary>
    public bool Repeats { get; init; }

    /// <summary>It holds a picture with more pixels than drawing units, which is only smooth with smaller copies of the page.</summary>
    public bool IsDense { get; internal set; }

    /// <summary>What a graphics card sets aside for it: with smaller copies a third more, however few of them are filled.</summary>
    public long TextureBytes => 4L * width * height * (IsDense ? 4 : 3) / 3;

    /// <summary>Premultiplied RGBA, row by row from the top. Read from disk at every call, from any thread.</summary>
    public void ReadPixels(Span<byte> pixels)
    {
        var library = AssetLibrary.Current;
        var entry = library.Entry(Kind, key) ?? throw new FileNotFoundException($"There is no {Kind} '{key}' among the assets.");
        using var zlib = new ZLibStream(library.OpenFile(entry), CompressionMode.Decompress);
        zlib.ReadExactly(pixels);
    }

    public byte[] ReadPixels()
    {
        byte[] pixels = new byte[width * height * 4];
        ReadPixels(pixels);
        return pixels;
    }
}
