namespace Quorvan.Engine;

/// <summary>A surface that only notes what it was given, back to front, so that a test can ask what a player would see.</summary>
public sealed class RecordingSurface : ISurface
{
    private readonly Stack<Rect> clips = new();

    public List<DrawnQuad> Quads { get; } = [];
    public List<DrawnText> Texts { get; } = [];

    private Rect? Clip => clips.Count > 0 ? clips.Peek() : null;

    public bool Shows(Sprite sprite) => Quads.Exists(quad => quad.Page == sprite.Page && sprite.Uv.Contains(quad.Uv.Center));

    public bool Shows(string text) => Texts.Exists(drawn => drawn.Text.Contains(text, StringComparison.Ordinal));

    public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint) =>
        Quads.Add(new(page, Rect.Around(a.Position, b.Position, c.Position, d.Position), Rect.Around(a.Uv, b.Uv, c.Uv, d.Uv), paint, Clip));

    public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place) =>
        Texts.Add(new DrawnText(text.ToString(), style, place.Translation, Clip));

    public void PushClip(Rect box) => clips.Push(Clip?.Intersection(box) ?? box);

    public void PopClip() => clips.Pop();
}

/// <param name="Bounds">The upright box around its corners, in the world.</param>
public readonly record struct DrawnQuad(TexturePage Page, Rect Bounds, Rect Uv, Paint Paint, Rect? Clip);

/// <param name="Position">The left end of its baseline, in the world.</param>
public readonly record struct DrawnText(string Text, TextStyle Style, Vector2 Position, Rect? Clip);
