using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using static Microsoft.Xna.Framework.Graphics.TextureAddressMode;

namespace Quorvan.Desktop;

/// <summary>The pages that are on the graphics card: each arrives when it is first drawn and leaves when it has long been unused.</summary>
internal sealed class PageTextures(GraphicsDevice device, HeadStart headStart)
{
    /// <summary>Copies at a half and a quarter keep small pictures smooth; smaller ones would blend neighbours on a page.</summary>
    private const int SmallerCopies = 2;

    private const int UnusedPictures = 60 * 120;

    private readonly Dictionary<TexturePage, (Texture2D Texture, long LastUse)> loaded = [];
    private readonly SamplerState plain = Sampler(Clamp, Clamp), band = Sampler(Wrap, Clamp), tiles = Sampler(Wrap, Wrap);
    private long picture;

    /// <summary>The page's pixels and their smaller copies. Any thread may call it.</summary>
    public static byte[][] ReadCopies(TexturePage page) => WithSmallerCopies(page, page.ReadPixels());

    public Texture2D Of(TexturePage page)
    {
        if (!loaded.ContainsKey(page))
            loaded[page] = (Load(page), picture);

        ref var entry = ref CollectionsMarshal.GetValueRefOrNullRef(loaded, page);
        entry.LastUse = picture;
        return entry.Texture;
    }

    /// <summary>A band of landscape repeats only sideways, or its ground would show as a line in the sky.</summary>
    public SamplerState SamplerFor(TexturePage page, Rect uv) => !page.Repeats ? plain : uv is { Min.Y: >= 0, Max.Y: <= 1 } ? band : tiles;

    /// <summary>To be called after each picture.</summary>
    public void DropUnused()
    {
        picture++;
        foreach (var (page, (texture, lastUse)) in loaded)
        {
            if (picture - lastUse > UnusedPictures && loaded.Remove(page))
                texture.Dispose();
        }
    }

    /// <summary>The bias keeps a copy in use down to just under half its size: that is still smooth, and sharper than the next.</summary>
    private static SamplerState Sampler(TextureAddressMode across, TextureAddressMode down) => new()
    {
        Filter = TextureFilter.LinearMipPoint,
        MipMapLevelOfDetailBias = -0.65f,
        MaxMipLevel = SmallerCopies,
        AddressU = across,
        AddressV = down,
    };

    private static byte[][] WithSmallerCopies(TexturePage page, byte[] pixels)
    {
        List<byte[]> copies = [pixels];
        for (int level = 0; level < SmallerCopies; level++)
            copies.Add(Halved(copies[level], page.Width >> level, page.Height >> level));
        return [.. copies];
    }

    /// <summary>Averages each four pixels into one; two channels at a time fit side by side in a number.</summary>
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

    /// <summary>A page that cannot be read is reported once and stays transparent; the game goes on without it.</summary>
    private byte[][] CopiesOf(TexturePage page)
    {
        try
        {
            return headStart.TakeCopies(page) ?? ReadCopies(page);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"Could not read the picture page '{page.Key}': {failure.Message}");
            return WithSmallerCopies(page, new byte[page.Width * page.Height * 4]);
        }
    }

    private Texture2D Load(TexturePage page)
    {
        var texture = new Texture2D(device, page.Width, page.Height, mipmap: true, SurfaceFormat.Color);
        foreach (var (level, pixels) in CopiesOf(page).Take(texture.LevelCount).Index())
            texture.SetData(level, null, pixels, 0, pixels.Length);
        return texture;
    }
}
