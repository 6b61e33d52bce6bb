namespace Quorvan.Desktop;

// Texts: all outlines of a piece first, then its letters, so that no outline covers a neighbour.
internal sealed partial class WindowSurface
{
    /// <summary>Leaves the outermost cells of a map alone, where the filter would reach into the next letter's.</summary>
    private const float WidestOutline = Glyphs.Reach * 0.9f;

    /// <summary>Steeper than one pixel: at the usual window's size a letter's stroke is hardly two pixels wide.</summary>
    private const float Sharpness = 1.15f;

    public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place)
    {
        var sized = Matrix3x2.CreateScale(style.Size) * place;
        float pixelsPerEm = MathF.Sqrt(Math.Abs(sized.GetDeterminant())) * strip.Width / view.Width;
        if (isLooking || pixelsPerEm < 0.5f)
            return;

        if (style.Outline > 0)
            DrawLetters(text, style.Face, sized, pixelsPerEm, (style.OutlineColor, style.OutlineColor), style.Outline / style.Size);
        DrawLetters(text, style.Face, sized, pixelsPerEm, (style.Color, style.FootColor ?? style.Color), 0);
    }

    private void DrawLetters(
        ReadOnlySpan<char> text, FontFace face, in Matrix3x2 place, float pixelsPerEm, (Color Top, Color Foot) color, float growth)
    {
        if (color.Top.A <= 0)
            return;

        growth = Math.Min(growth, WidestOutline);
        var edge = new Vector2(0.5f - growth / (2 * Glyphs.Reach), 2 * Glyphs.Reach * pixelsPerEm * Sharpness);
        float unused = Glyphs.Reach - Math.Min(growth + 1 / pixelsPerEm, WidestOutline);
        var tint = (Vertex.Pack(color.Top, color.Top.A, color.Top.A), Vertex.Pack(color.Foot, color.Foot.A, color.Foot.A));
        var font = Fonts.Get(face);
        Rect? covered = null;
        float pen = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (glyphs.Of(text[i], face) is { } glyph)
            {
                var box = DrawGlyph(glyph, unused, pen, place, edge, tint);
                covered = covered?.Union(box) ?? box;
            }

            pen += font.Advance(text[i], i + 1 < text.Length ? text[i + 1] : '\0');
        }

        if (covered is { } all)
            waitingTexts.Add(all.Transformed(place));
    }

    /// <param name="unused">The rim of the map in which nothing would show; without a graphics card every pixel counts.</param>
    /// <returns>What it covers, before it is put in its place.</returns>
    private Rect DrawGlyph(Glyph glyph, float unused, float pen, in Matrix3x2 place, Vector2 edge, (uint Top, uint Foot) tint)
    {
        var rim = new Vector2(unused) / glyph.Box.Size;
        var box = new Rect(glyph.Box.At(rim) + new Vector2(pen, 0), glyph.Box.At(Vector2.One - rim) + new Vector2(pen, 0));
        var uv = new Rect(glyph.Uv.At(rim), glyph.Uv.At(Vector2.One - rim));

        var quad = drawList.AddLetter(glyph.Sheet);
        quad[0] = new Vertex(At(new Vector2(box.Min.X, box.Max.Y), place), edge, uv.Min, 0, tint.Top);
        quad[1] = new Vertex(At(box.Max, place), edge, new Vector2(uv.Max.X, uv.Min.Y), 0, tint.Top);
        quad[2] = new Vertex(At(new Vector2(box.Max.X, box.Min.Y), place), edge, uv.Max, 0, tint.Foot);
        quad[3] = new Vertex(At(box.Min, place), edge, new Vector2(uv.Min.X, uv.Max.Y), 0, tint.Foot);
        return box;
    }

    private Vector2 At(Vector2 point, in Matrix3x2 place) => Vector2.Transform(point, place) * scale + offset;
}
