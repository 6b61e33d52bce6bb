using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>The distance maps of the letters met so far, row by row on as many sheets as they need.</summary>
internal sealed class Glyphs(Painter painter)
{
    /// <summary>How far the maps reach beyond a letter of size 1, and so the widest outline.</summary>
    public const float Reach = (float)DistanceField.Reach / CellsPerEm;

    private const int CellsPerEm = 60, SheetSide = 1024;

    private readonly Dictionary<int, Glyph?> known = [];
    private Texture? sheet;
    private int left, top, bottom;

    public long TextureBytes { get; private set; }

    /// <summary>Null for a letter without ink.</summary>
    public Glyph? Of(char letter, FontFace face)
    {
        int key = letter | (int)face << 16;
        if (!known.TryGetValue(key, out var glyph))
            known[key] = glyph = Add(Fonts.Get(face).Draw(letter, CellsPerEm * DistanceField.PixelsPerCell));
        return glyph;
    }

    private Glyph? Add(LetterImage image)
    {
        if (image.Width == 0)
            return null;

        var (cells, width, height) = DistanceField.Of(image);
        if (left + width > SheetSide)
        {
            left = 0;
            top = bottom;
        }

        if (sheet is null || top + height > SheetSide)
        {
            sheet = new Texture(SheetSide, SheetSide, hasColor: false);
            left = 0;
            top = 0;
            bottom = 0;
            TextureBytes += SheetSide * SheetSide;
        }

        var (target, piece) = (sheet, new Rectangle(left, top, width, height));
        painter.Order(() => target.Send(0, piece, cells));

        var size = new Vector2(width, height);
        var place = new Vector2(left, top);
        var corner = new Vector2(image.Left, -image.Top) / DistanceField.PixelsPerCell
            + new Vector2(-DistanceField.Reach, DistanceField.Reach - height);
        left += width;
        bottom = Math.Max(bottom, top + height);
        var box = new Rect(corner / CellsPerEm, (corner + size) / CellsPerEm);
        return new Glyph(sheet, box, new Rect(place / SheetSide, (place + size) / SheetSide));
    }
}

/// <param name="Box">What its map covers around the pen, at size 1.</param>
internal sealed record Glyph(Texture Sheet, Rect Box, Rect Uv);
