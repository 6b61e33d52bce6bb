using System.Runtime.InteropServices;

namespace Quorvan.Engine;

/// <summary>The letters of a text broken into lines. All lengths are at size 1, so trying another size is only another wrap.</summary>
internal sealed class Paragraph
{
    private const float Tolerance = 1e-3f;

    /// <summary>How exactly lines are balanced: about a quarter of a letter.</summary>
    private const float Fine = 0.12f;

    private readonly List<Letter> letters = [];
    private readonly List<(int Start, int End, float Width)> lines = [];

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public ReadOnlySpan<(int Start, int End, float Width)> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Of the longest line.</summary>
    public float Width { get; private set; }

    public void Read(string text, FontFace face, bool readsTags)
    {
        letters.Clear();
        Markup.Read(text, face, readsTags, letters);
        var all = CollectionsMarshal.AsSpan(letters);
        for (int i = 0; i < all.Length; i++)
        {
            char next = i + 1 < all.Length && all[i + 1].Style == all[i].Style ? all[i + 1].Sign : '\0';
            all[i].Advance = all[i].Sign == '\n' ? 0 : Fonts.Get(all[i].Style.Face).Advance(all[i].Sign, next);
        }
    }

    /// <summary>Breaks at blanks, which Korean has as well; only a word longer than a line is cut.</summary>
    public void Wrap(float limit)
    {
        lines.Clear();
        Width = 0;
        var all = Letters;
        for (int start = 0; start < all.Length;)
        {
            var (end, width) = LineFrom(all, start, limit + Tolerance);
            lines.Add((start, end, width));
            Width = Math.Max(Width, width);
            start = end < all.Length && all[end].Sign is ' ' or '\n' ? end + 1 : end;
        }
    }

    /// <summary>Evens the lines out without adding one, so that no word is left alone on the last.</summary>
    public void Balance()
    {
        int count = lines.Count;
        float tooNarrow = LongestWord(), enough = Width;
        while (enough - tooNarrow > Fine)
        {
            float between = (tooNarrow + enough) / 2;
            Wrap(between);
            if (lines.Count > count)
                tooNarrow = between;
            else
                enough = Width;
        }

        Wrap(enough);
    }

    private float LongestWord()
    {
        float longest = 0, width = 0;
        foreach (var letter in Letters)
        {
            width = letter.Sign is ' ' or '\n' ? 0 : width + letter.Advance;
            longest = Math.Max(longest, width);
        }

        return longest;
    }

    private static (int End, float Width) LineFrom(ReadOnlySpan<Letter> all, int start, float limit)
    {
        (int End, float Width)? atBlank = null;
        float width = 0;
        int i = start;
        for (; i < all.Length && all[i].Sign != '\n'; i++)
        {
            if (all[i].Sign == ' ' && i > start)
                atBlank = (i, width);
            if (width + all[i].Advance > limit && i > start)
                return atBlank ?? (i, width);
            width += all[i].Advance;
        }

        return (i, width);
    }
}
