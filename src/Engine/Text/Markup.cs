namespace Quorvan.Engine;

/// <summary>What the tags around a letter make of it.</summary>
internal readonly record struct LetterStyle(FontFace Face, Color? Color, bool IsOutlined, bool IsStruck);

/// <param name="Advance">At size 1.</param>
internal record struct Letter(char Sign, LetterStyle Style, float Advance = 0);

/// <summary>
/// Reads the tags in a text: colour, material (a thin outline) and strike-through. Anything else in angle brackets is text.
/// </summary>
internal static class Markup
{
    private const int DeepestColor = 8;

    public static void Read(ReadOnlySpan<char> text, FontFace face, bool readsTags, List<Letter> letters)
    {
        Span<Color?> outerColors = stackalloc Color?[DeepestColor];
        int depth = 0;
        var style = new LetterStyle(face, null, false, false);
        for (int i = 0; i < text.Length; i++)
        {
            int length = readsTags && text[i] == '<' ? text[i..].IndexOf('>') : 0;
            var tag = length > 0 ? text.Slice(i + 1, length - 1) : [];
            if (tag.StartsWith("color=") && depth < DeepestColor && Color.TryParse(tag["color=".Length..], out var color))
                (outerColors[depth++], style) = (style.Color, style with { Color = color });
            else if (tag is "/color")
                style = style with { Color = depth > 0 ? outerColors[--depth] : null };
            else if (tag.StartsWith("material=") || tag is "/material")
                style = style with { IsOutlined = tag[0] != '/' };
            else if (tag is "s" or "/s")
                style = style with { IsStruck = tag[0] != '/' };
            else
                tag = [];

            if (!tag.IsEmpty)
                i += tag.Length + 1;
            else if (text[i] != '\r')
                letters.Add(Drawable(readsTags && i > 0 && char.IsAsciiDigit(text[i - 1]) ? UnitSign(text[i]) : text[i], style));
        }
    }

    /// <summary>Right after a digit, a plain "I" would pass for a 1, and a capital "O" for a 0.</summary>
    private static char UnitSign(char letter) => letter switch { 'I' => Font.BarredI, 'O' => 'o', _ => letter };

    /// <summary>Players and services may hand in any sign; one that no font has becomes a question mark.</summary>
    private static Letter Drawable(char sign, LetterStyle style) =>
        sign == '\n' ? new Letter(sign, style)
        : Fonts.FaceFor(sign, style.Face) is { } face ? new Letter(sign, style with { Face = face })
        : new Letter('?', style);
}
