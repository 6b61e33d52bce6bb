namespace Quorvan.Engine;

// How the words are fitted into the box and drawn.
public sealed partial class Text : ILayout
{
    /// <summary>
    /// Shares of the size: from the middle of the capitals down to the baseline, and the outline that a material tag gives.
    /// </summary>
    private const float BaselineDrop = 0.35f, ThinOutline = 0.07f;

    private const float ShrinkStep = 0.95f;

    private readonly Paragraph paragraph = new();
    private bool isRead;
    private Vector2? shapedFor;
    private float shownSize;

    public FontFace Face
    {
        get;
        set
        {
            isRead = false;
            Change(ref field, value);
        }
    }

    public float Size { get; set => Change(ref field, value); } = 38;

    /// <summary>A text too large for its box shrinks, but not below this; by default to six tenths.</summary>
    public float? MinSize { get; set => Change(ref field, value); }

    /// <summary>From one baseline to the next, as a multiple of the size.</summary>
    public float LineHeight { get; set => Change(ref field, value); } = 1.25f;

    /// <summary>False for what a player has typed, where angle brackets are only letters.</summary>
    public bool ReadsTags { get; init; } = true;

    public bool Wraps { get; set => Change(ref field, value); }

    /// <summary>The node takes the size of the words.</summary>
    public Fit Fit { get; set => Change(ref field, value); }

    /// <summary>A node that fits its width grows no wider; the words wrap or shrink there.</summary>
    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>The lines of a centred text are made about equally long, as are those of any text with two or three.</summary>
    public Align Align { get; set => Change(ref field, value); } = Align.Center;
    public float Outline { get; set; }
    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>Shades each letter from the text's own colour at its top to this one.</summary>
    public Color? FootColor { get; set; }

    /// <summary>Only the first so many letters are drawn, each where it stands in the whole text.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>How many letters the text has: blanks and line breaks count, tags do not.</summary>
    public int LetterCount => Shaped().paragraph.Letters.Length;

    /// <summary>The size after shrinking.</summary>
    public float ShownSize => Shaped().shownSize;

    /// <summary>Whether the words stick out of the box even at their least size.</summary>
    public bool Overflows => !Shaped().FitsInto(Room);

    /// <summary>A box of no width or height sets no limit.</summary>
    private Vector2 Room => new(
        Fit.HasFlag(Fit.Width) ? MaxWidth : Node.Size.X > 0 ? Node.Size.X : float.PositiveInfinity,
        Fit.HasFlag(Fit.Height) || Node.Size.Y <= 0 ? float.PositiveInfinity : Node.Size.Y);

    private Vector2 Extent => new Vector2(paragraph.Width, paragraph.Lines.Length * LineHeight) * shownSize;

    /// <summary>The room that the words need at their full size when they may be this wide.</summary>
    public Vector2 PreferredSize(float maxWidth = float.PositiveInfinity)
    {
        WrapAt(Size, maxWidth);
        shapedFor = null;
        return Extent;
    }

    /// <summary>How wide the first letters are, as if all stood on one line.</summary>
    public float WidthOfFirst(int count)
    {
        var letters = Shaped().paragraph.Letters;
        float width = 0;
        foreach (var letter in letters[..Math.Min(count, letters.Length)])
            width += letter.Advance;
        return width * shownSize;
    }

    public override void Draw(ISurface surface, in DrawState state)
    {
        if (Alpha <= 0)
            return;

        var box = Shaped().Node.Rect;
        var share = Align.Share();
        float step = LineHeight * shownSize;
        float baseline = box.Max.Y - (box.Height - Extent.Y) * share.Y - step / 2 - BaselineDrop * shownSize;
        foreach (var (start, end, width) in paragraph.Lines)
        {
            var pen = new Vector2(box.Min.X + (box.Width - width * shownSize) * share.X, baseline);
            for (var rest = paragraph.Letters[start..Math.Clamp(VisibleLetters, start, end)]; !rest.IsEmpty;)
                rest = rest[DrawRun(surface, rest, ref pen, state.Alpha * Alpha)..];
            baseline -= step;
        }
    }

    void ILayout.LayOut()
    {
        if (Fit != Fit.None)
            Fit.Apply(Node, Shaped().Extent);
    }

    /// <summary>Draws the first letters as far as they share a style and tells how many they were.</summary>
    private int DrawRun(ISurface surface, ReadOnlySpan<Letter> letters, ref Vector2 pen, float alpha)
    {
        Span<char> signs = stackalloc char[Math.Min(letters.Length, 256)];
        var own = letters[0].Style;
        var count = 0;
        var width = 0f;
        for (; count < signs.Length && letters[count].Style == own; count++)
        {
            signs[count] = letters[count].Sign;
            width += letters[count].Advance * shownSize;
        }

        var fade = Color.White.WithAlpha(alpha);
        float outline = Math.Max(Outline * shownSize / Size, own.IsOutlined ? ThinOutline * shownSize : 0);
        var color = (own.Color ?? Color.WithAlpha(1)) * fade;
        var style = new TextStyle(own.Face, shownSize, color, outline, OutlineColor * fade, FootColor * fade);
        var place = Matrix3x2.CreateTranslation(pen) * Node.ToWorld;
        surface.DrawText(signs[..count], style, place);
        if (own.IsStruck)
            Strike(surface, style, width, place);

        pen.X += width;
        return count;
    }

    /// <summary>The line is a dash stretched over the letters.</summary>
    private static void Strike(ISurface surface, TextStyle style, float width, in Matrix3x2 place)
    {
        float dash = Fonts.Get(FontFace.Title).Advance('—', '\0') * style.Size;
        surface.DrawText("—", style with { Face = FontFace.Title, Outline = 0 }, Matrix3x2.CreateScale(width / dash, 0.8f) * place);
    }

    private Text Shaped()
    {
        var room = Room;
        if (shapedFor == room)
            return this;

        float least = Math.Min(MinSize ?? Size * 0.6f, Size);
        WrapAt(Size, room.X);
        while (!FitsInto(room) && shownSize > least)
            WrapAt(Math.Max(least, shownSize * ShrinkStep), room.X);
        if (paragraph.Lines.Length is 2 or 3 || (paragraph.Lines.Length > 3 && Align.Share().X == 0.5f))
            paragraph.Balance();
        shapedFor = room;
        return this;
    }

    /// <summary>The air above the first line and below the last may stick out, and a single line is never too high.</summary>
    private bool FitsInto(Vector2 room) =>
        Extent.X <= room.X + 0.5f && (paragraph.Lines.Length <= 1 || Extent.Y - (LineHeight - 1) * shownSize <= room.Y + 0.5f);

    private void WrapAt(float size, float width)
    {
        if (!isRead)
            paragraph.Read(Content, Face, ReadsTags);
        isRead = true;
        shownSize = size;
        paragraph.Wrap(Wraps ? width / size : float.PositiveInfinity);
    }

    private void Change<T>(ref T part, T value)
    {
        part = value;
        InvalidateShape();
    }

    private void InvalidateShape()
    {
        shapedFor = null;
        if (Fit != Fit.None)
            Node?.InvalidateLayout();
    }
}
