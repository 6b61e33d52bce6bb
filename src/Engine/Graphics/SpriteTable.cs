/*
 * Turns a list of sprites into bytes and back, and finds sprites by atlas and name or by name
 * alone. Write puts the distinct pages first, then each sprite with the index of its page, so that
 * Read can link sprites to shared page objects at once. Nothing in the bytes names a value, so
 * both must go through the values in the same order. The two dictionaries are filled once, from
 * the constructor's list.
 */
using System.Collections;

namespace Quorvan.Engine;

/// <summary>The file that says where each sprite lies on which page.</summary>
public sealed class SpriteTable(IReadOnlyList<Sprite> sprites) : IAsset<SpriteTable>
{
    public const string Key = "all";

    /// <summary>
    /// Of sprites with the same atlas and name the first counts; without DistinctBy the second
    /// would make ToDictionary throw.
    /// </summary>
    private readonly Dictionary<(string, string), Sprite> byAtlas = sprites.DistinctBy(FullName).ToDictionary(FullName);
    /// <summary>
    /// Groups keep the order of the list, so element 0 is the earliest sprite of that name.
    /// </summary>
    private readonly Dictionary<string, Sprite[]> byName = sprites.GroupBy(sprite => sprite.Name)
        .ToDictionary(same => same.Key, Enumerable.ToArray);

    public static string Kind => "Sprites";

    public IReadOnlyList<Sprite> All => sprites;

    public static SpriteTable Read(string key, byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var pages = Many(() => new TexturePage(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32())
        {
            Repeats = reader.ReadBoolean(),
        });
        // Arguments are evaluated from left to right and the initializer after them, so the mask
        // comes last, as in Write.
        var sprites = Many(() => new Sprite(reader.ReadString(), reader.ReadString(), pages[reader.ReadInt32()], Box(), Box(), Border())
        {
            Mask = reader.ReadBoolean() ? Mask(reader.ReadInt32(), reader.ReadInt32()) : null,
        });
        // Density is not stored but worked out here, and one dense sprite marks the whole page. On
        // a page 1024 wide, a Uv width of 0.25 covers 256 pixels: dense at a size of 128, not at
        // 255.5.
        foreach (var sprite in sprites)
            sprite.Page.IsDense |= sprite.Uv.Width * sprite.Page.Width > sprite.Size.X + 1;
        return new SpriteTable(sprites);

        // The spread runs every read at once; a lazy sequence would take its bytes too late and
        // out of order.
        T[] Many<T>(Func<T> read) => [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => read())];
        Rect Box() => new(new Vector2(reader.ReadSingle(), reader.ReadSingle()), new Vector2(reader.ReadSingle(), reader.ReadSingle()));
        Edges Border() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        // Bits are rounded up to whole bytes: 5 by 5 gives 25 bits in 4 bytes, and a BitArray of
        // length 32.
        AlphaMask Mask(int width, int height) => new(width, height, new BitArray(reader.ReadBytes((width * height + 7) / 8)));
    }

    public static byte[] Write(IReadOnlyList<Sprite> sprites)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        // Pages are compared by reference, so two objects with the same key are written as two
        // pages.
        var pages = sprites.Select(sprite => sprite.Page).Distinct().ToList();
        writer.Write(pages.Count);
        foreach (var page in pages)
        {
            writer.Write(page.Key);
            writer.Write(page.Width);
            writer.Write(page.Height);
            writer.Write(page.Repeats);
        }

        writer.Write(sprites.Count);
        foreach (var sprite in sprites)
            Write(writer, sprite, pages.IndexOf(sprite.Page));
        return bytes.ToArray();
    }

    public Sprite? Find(string atlas, string name) => byAtlas.GetValueOrDefault((atlas, name));

    public Sprite[] Named(string name) => byName.GetValueOrDefault(name, []);

    private static (string, string) FullName(Sprite sprite) => (sprite.Atlas, sprite.Name);

    private static void Write(BinaryWriter writer, Sprite sprite, int page)
    {
        var (name, atlas, _, uv, bounds, border) = sprite;
        writer.Write(name);
        writer.Write(atlas);
        writer.Write(page);
        foreach (var pair in (Vector2[])[uv.Min, uv.Max, bounds.Min, bounds.Max, new(border.Left, border.Top),
            new(border.Right, border.Bottom)])
        {
            writer.Write(pair.X);
            writer.Write(pair.Y);
        }

        writer.Write(sprite.Mask is not null);
        if (sprite.Mask is not { } mask)
            return;

        byte[] bits = new byte[(mask.Bits.Length + 7) / 8];
        mask.Bits.CopyTo(bits, 0);
        writer.Write(mask.Width);
        writer.Write(mask.Height);
        writer.Write(bits);
    }
}
