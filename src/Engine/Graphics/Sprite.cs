namespace Quorvan.Engine;

/// <summary>One picture on a page of an atlas. Plain data: the pixels stay on disk until a window draws them.</summary>
/// <param name="Atlas">The group it is looked up in, such as "Main".</param>
/// <param name="Uv">Its place on the page as shares of the page; <c>Min</c> is the picture's upper left corner.</param>
/// <param name="Bounds">What the picture covers around its own origin, in drawing units (100 to a world unit), y upward.</param>
/// <param name="Border">The edges, in drawing units, that keep their size when the picture is stretched.</param>
public sealed partial record Sprite(string Name, string Atlas, TexturePage Page, Rect Uv, Rect Bounds, Edges Border)
{
    public const float UnitsPerWorldUnit = 100;

    public Vector2 Size => Bounds.Size;
}

/// <summary>A sheet of pixels that sprites share.</summary>
public sealed partial class TexturePage(string key, int width, int height)
{
    public string Key => key;
    public int Width => width;
    public int Height => height;
}
