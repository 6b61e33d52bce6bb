/*
 * Draws a group of pictures and turns them into sprites on compressed texture pages. Draw renders
 * each distinct look once, lets Packer place the ordinary ones, pastes them with their margins and
 * cuts a sprite for each picture that shares the look. Repeating pictures get a page of their own
 * instead. Pages leave through the callback as they are finished, while the sprites are returned
 * together at the end. SheetCache stores both under keys made from the fingerprint.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Quorvan.Workshop;

/// <summary>Pictures that are loaded together, drawn and packed into pages.</summary>
public sealed class Sheet(IReadOnlyList<Picture> pictures)
{
    /// <summary>Each picture's outermost pixels are repeated this far, so that filtering never reaches its neighbour.</summary>
    public const int Margin = 2;

    // Raise it when the same drawings come out as other pixels or files: a change to tracing, rasterising or packing.
    private const int Edition = 2;

    public Fingerprint Fingerprint { get; } = pictures.Aggregate(new Fingerprint(Edition), (sum, picture) => sum.With(picture.Fingerprint));

    /// <param name="keepPage">Takes each page's key and packed pixels.</param>
    public List<Sprite> Draw(Action<string, byte[]> keepPage)
    {
        // Pictures of one look share the raster of the first, which also decides whether the whole
        // group repeats. The order is kept although the drawing runs in parallel.
        var looks = pictures.GroupBy(picture => picture.Look)
            .MapSideBySide(same => (Pictures: same.ToList(), Raster: Rasterise(same.First())))
            .ToLookup(look => look.Pictures[0].Repeats);
        // The packer's spots refer to this list by index, so the sizes must be handed over in the
        // same order.
        var packed = looks[false].ToList();
        var pages = Packer.Pack(packed.ConvertAll(look => (look.Raster.Width + 2 * Margin, look.Raster.Height + 2 * Margin)));

        List<Sprite> sprites = [];
        int pageCount = 0;
        foreach (var (width, height, spots) in pages)
        {
            var page = new TexturePage($"{Fingerprint}-{pageCount++}", width, height);
            uint[] pixels = new uint[width * height];
            foreach (var (index, x, y) in spots)
            {
                // The spot is the corner of the margin, not of the picture. A 10 x 6 raster at
                // (20, 30) takes up 14 x 10 pixels, and its sprite starts at (22, 32).
                Paste(packed[index].Raster, pixels, width, x, y);
                sprites.AddRange(Cut(packed[index].Pictures, packed[index].Raster, page, new Vector2(x + Margin, y + Margin)));
            }

            keepPage(page.Key, Compress(pixels));
        }

        // The page is exactly the picture, since a margin would become part of the repeated
        // pattern. The page count runs on from above to keep the keys distinct.
        foreach (var (same, raster) in looks[true])
        {
            var page = new TexturePage($"{Fingerprint}-{pageCount++}", raster.Width, raster.Height) { Repeats = true };
            sprites.AddRange(Cut(same, raster, page, Vector2.Zero));
            keepPage(page.Key, Compress(raster.Pixels));
        }

        return sprites;
    }

    private static Raster Rasterise(Picture picture)
    {
        try
        {
            return Raster.Of(picture);
        }
        catch (Exception failure)
        {
            // The name is added here because a message from the drawing, such as one about its
            // size, does not tell which picture it was.
            throw new InvalidOperationException($"picture '{picture.Name}': {failure.Message}");
        }
    }

    private static IEnumerable<Sprite> Cut(List<Picture> same, Raster raster, TexturePage page, Vector2 corner)
    {
        var pageSize = new Vector2(page.Width, page.Height);
        var uv = new Rect(corner / pageSize, (corner + new Vector2(raster.Width, raster.Height)) / pageSize);
        foreach (var picture in same)
        {
            // Drawings count y downwards, sprite bounds upwards from the picture's origin. An area
            // from (0, 0) to (10, 6) with its origin at (5, 6) gives bounds from (-5, 0) to (5,
            // 6).
            var lowerLeft = new Vector2((float)(raster.Covers.X - picture.Origin.X), (float)(picture.Origin.Y - raster.Covers.Bottom));
            var bounds = new Rect(lowerLeft, lowerLeft + new Vector2((float)raster.Covers.Width, (float)raster.Covers.Height));
            var sprite = new Sprite(picture.Name, picture.Atlas, page, uv, bounds, picture.Border)
            {
                Mask = picture.HasMask ? raster.ToMask() : null,
            };
            yield return sprite;
            if (picture.AlsoIn is { } second)
                yield return sprite with { Atlas = second };
        }
    }

    private static void Paste(Raster raster, uint[] page, int pageWidth, int left, int top)
    {
        for (int y = 0; y < raster.Height + 2 * Margin; y++)
        {
            // Clamping repeats the first and last rows into the margin: at height 6, y of 0 to 2
            // reads row 0 and y of 7 to 9 reads row 5. The corners are filled too, as such rows
            // also get their side margins.
            var from = raster.Pixels.AsSpan(Math.Clamp(y - Margin, 0, raster.Height - 1) * raster.Width, raster.Width);
            var to = page.AsSpan((top + y) * pageWidth + left, raster.Width + 2 * Margin);
            to[..Margin].Fill(from[0]);
            from.CopyTo(to[Margin..]);
            to[^Margin..].Fill(from[^1]);
        }
    }

    private static byte[] Compress(uint[] pixels)
    {
        using var packed = new MemoryStream();
        // The inner using must end before ToArray, because closing the stream writes the last
        // compressed bytes.
        using (var zlib = new ZLibStream(packed, new ZLibCompressionOptions { CompressionLevel = 3 }))
            zlib.Write(MemoryMarshal.AsBytes(pixels.AsSpan()));
        return packed.ToArray();
    }
}
