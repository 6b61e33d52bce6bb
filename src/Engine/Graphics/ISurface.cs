namespace Quorvan.Engine;

/// <summary>What a frame is drawn on: the window, or a recorder in tests. All positions are world units, y upward.</summary>
public interface ISurface
{
    /// <summary>Draws four corners given clockwise from the picture's upper left.</summary>
    void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint);

    /// <summary>
    /// Lets a picture that has just been drawn fade out beyond its edge from <paramref name="a"/> to <paramref name="b"/>, or a
    /// slanting one would show steps. Only a surface that has pixels needs to know.
    /// </summary>
    /// <param name="whole">The edge of the whole picture, if this is only a piece of it.</param>
    void SoftenEdge(TexturePage page, in Corner a, in Corner b, Vector2 whole, Vector2 outward, in Paint paint) { }

    /// <summary>Draws a piece of one line of text; <paramref name="place"/> puts the left end of its baseline in the world.</summary>
    void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place);

    /// <summary>Until the matching <see cref="PopClip"/>, nothing shows outside this box and the ones pushed before.</summary>
    void PushClip(Rect box);

    void PopClip();

    /// <summary>Whether all pictures that this would draw are at hand. Nothing shows meanwhile, and what is missing is fetched.</summary>
    bool HasPicturesOf(Action draw) => true;

    /// <summary>From now on this part of the world fills the surface. Only one that has pixels needs to know.</summary>
    void SetView(Rect view) { }

    /// <summary>The battlefield is drawn, and the canvases follow.</summary>
    void EndWorld() { }
}

public readonly record struct Corner(Vector2 Position, Vector2 Uv);

/// <summary>How a picture's colours are changed, in this order: greyed, whitened, multiplied by the tint, lit by the glow.</summary>
/// <param name="Glow">Lifts the dark parts towards this colour; a fighter's flash when hit.</param>
/// <param name="IsAdditive">Adds light to what lies behind instead of covering it.</param>
public readonly record struct Paint(Color Tint, float Grey = 0, float White = 0, Color Glow = default, bool IsAdditive = false);

public enum FontFace { Main, Title }

/// <param name="Size">In the units of the text's own node.</param>
/// <param name="Outline">Width of the outline outside the letters, in the same units.</param>
/// <param name="FootColor">What the letters' colour turns into from their top to their foot.</param>
public readonly record struct TextStyle(
    FontFace Face, float Size, Color Color, float Outline = 0, Color OutlineColor = default, Color? FootColor = null);

public static class SurfaceExtensions
{
    /// <summary>Draws a whole sprite; <paramref name="place"/> takes its drawing units to the world.</summary>
    public static void Draw(this ISurface surface, Sprite sprite, in Matrix3x2 place, in Paint paint) =>
        surface.Draw(sprite.Page, sprite.Bounds, sprite.Uv, place, paint);

    /// <summary>Stretches a piece of a page over a box.</summary>
    public static void Draw(this ISurface surface, TexturePage page, Rect box, Rect uv, in Matrix3x2 place, in Paint paint) =>
        surface.DrawQuad(
            page,
            new Corner(Vector2.Transform(new Vector2(box.Min.X, box.Max.Y), place), uv.Min),
            new Corner(Vector2.Transform(box.Max, place), new Vector2(uv.Max.X, uv.Min.Y)),
            new Corner(Vector2.Transform(new Vector2(box.Max.X, box.Min.Y), place), uv.Max),
            new Corner(Vector2.Transform(box.Min, place), new Vector2(uv.Min.X, uv.Max.Y)),
            paint);
}
