namespace Quorvan.Engine;

/// <summary>One picture on a page of an atlas. Plain data: the pixels stay on disk until a window draws them.</summary>
/// <param name="Atlas">The group it is looked up in, such as "Main".</param>
/// <param name="Uv">Its place on the page as shares of the page; <c>Min</c> is the picture's upper left corner.</param>
/// <param name="Bounds">What the picture covers around its own origin, in drawing units (100 to a world unit), y upward.</param>
/// <param name="Border">The edges, in drawing units, that keep their size when the picture is stretched.</param>
public sealed record Sprite(string Name, string Atlas, TexturePage Page, Rect Uv, Rect Bounds, Edges Border)
{
    public const float UnitsPerWorldUnit = 100;

    public Vector2 Size => Bounds.Size;

    /// <summary>Only pictures that ask for one are shipped with a mask.</summary>
    public AlphaMask? Mask { get; init; }

    /// <summary>Reads "name" or "Atlas/name"; "_" is the placeholder.</summary>
    public static Sprite Parse(string text)
    {
        if (text.Split('/', 2) is [var atlas, var name] && Sprites.Find(atlas, name) is { } inAtlas)
            return inAtlas;

        var found = Sprites.Find(text) ?? throw new FormatException($"there is no sprite '{text}'");
        return Sprites.Named(text).FirstOrDefault(other => other.Page != found.Page) is { } namesake
            ? throw new FormatException($"write '{found.Atlas}/{text}' or '{namesake.Atlas}/{text}'")
            : found;
    }

    /// <summary>Whether alpha is at least 0.1 at a share of width and height, (0, 0) lower left. Without a mask all is solid.</summary>
    public bool IsSolidAt(Vector2 share) => Mask?.IsSolidAt(share) ?? true;

    public override string ToString() => $"{Atlas}/{Name}";
}
