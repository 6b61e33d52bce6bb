namespace Quorvan.Engine;

/// <summary>Finds shipped sprites. The name "_" gives the placeholder; an unknown name gives null and no message.</summary>
public static class Sprites
{
    public const string PlaceholderName = "image_icon_dummy";

    public static Sprite Placeholder => Sprite.Parse(PlaceholderName);

    /// <summary>A plain white square to tint and stretch.</summary>
    public static Sprite White => Named("white")[0];

    /// <summary>Atlas by atlas, in the order in which they lie on their pages.</summary>
    public static IReadOnlyList<Sprite> All => Table.All;

    private static SpriteTable Table => AssetLibrary.Current.Get<SpriteTable>(SpriteTable.Key);

    public static Sprite? Find(string atlas, string name) => name == "_" ? Placeholder : Table.Find(atlas, name);

    /// <summary>The sprite of this name in whichever atlas.</summary>
    public static Sprite? Find(string name) => name == "_" ? Placeholder : Named(name) is [var first, ..] ? first : null;

    internal static Sprite[] Named(string name) => Table.Named(name);
}
