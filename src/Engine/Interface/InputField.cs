namespace Quorvan.Engine;

/// <summary>
/// One line that the player types into. A press on it takes the focus, a press elsewhere gives it up.
/// Its child "View" clips the texts "Typed" and "Placeholder" and the "Caret".
/// </summary>
public sealed class InputField : Control
{
    private const char MaskSign = '*';
    private const double BlinkSeconds = 0.53;

    [Bind] private readonly Node View = null!;
    [Bind] private readonly Text Typed = null!;
    [Bind] private readonly Node Placeholder = null!;
    [Bind] private readonly Node Caret = null!;

    private string value = "";

    /// <summary>How many letters before the caret are still being composed, as a syllable of Hangul is. The next ones replace them.</summary>
    private int composed;

    private int caret;
    private float scroll;
    private double caretMovedAt;

    /// <summary>After every change of <see cref="Value"/>, typed or set.</summary>
    public event Action<string>? Changed;

    /// <summary>Return was pressed while it had the focus.</summary>
    public event Action? Submitted;

    /// <summary>The field that takes the keyboard, if any.</summary>
    public static InputField? Focused => Stage.Service<Keyboard>().Field is { IsActive: true } focused ? focused.IfAlive() : null;

    public string Value
    {
        get => value;
        set
        {
            EndComposing();
            Change(value, value.Length);
        }
    }

    /// <summary>Shows a star for each letter.</summary>
    public bool IsMasked { get; init; }

    /// <summary>Limits what is typed or pasted, not what code sets.</summary>
    public int MaxLength { get; init; } = 64;

    public bool IsFocused => Focused == this;

    private Rect ScreenBox => new(Camera.WorldToScreen(Node.WorldRect.Min), Camera.WorldToScreen(Node.WorldRect.Max));

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(string text)
    {
        if (text == value)
            return;

        EndComposing();
        Store(text, text.Length);
    }

    public void Focus()
    {
        Stage.Service<Keyboard>().SetField(this);
        MoveCaret(value.Length);
    }

    public override void OnPointerDown(Vector2 point)
    {
        Focus();
        float x = Typed.Node.WorldToLocal(point).X - Typed.Node.Rect.Min.X;
        MoveCaret(Enumerable.Range(0, value.Length + 1).MinBy(count => Math.Abs(Typed.WidthOfFirst(count) - x)));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Blur();
    }

    protected override void Update()
    {
        if (IsFocused && Input.IsPressed && Pointer.Hit(Input.Position) != this)
            Blur();

        if (IsFocused)
        {
            foreach (var stroke in Input.Strokes)
                Apply(stroke);
            if (Input.PressedKey == Key.Return)
                Submitted?.Invoke();
        }

        PlaceCaret();
    }

    private void Blur()
    {
        if (Stage.Service<Keyboard>().Field == this)
            Stage.Service<Keyboard>().SetField(null);
    }

    private void EndComposing()
    {
        if (composed > 0)
            Stage.Service<Keyboard>().SetField(this);
    }

    private void Apply(Stroke stroke)
    {
        var keyboard = Stage.Service<Keyboard>();
        if (keyboard.IsAlreadyKept(stroke))
            return;

        if (stroke.Edit is Edit.Insert or Edit.Compose)
        {
            keyboard.Composing = stroke.Edit == Edit.Compose ? stroke.Letters : "";
            Insert(stroke.Letters);
            return;
        }

        // The other keys edit the composition, which the input method does by itself.
        if (keyboard.Composing != "")
            return;

        switch (stroke.Edit)
        {
            case Edit.Paste: Insert(Device.Current.Clipboard); break;
            case Edit.Backspace when caret > 0: Change(value.Remove(caret - 1, 1), caret - 1); break;
            case Edit.Delete when caret < value.Length: Change(value.Remove(caret, 1), caret); break;
            case Edit.Left: MoveCaret(caret - 1); break;
            case Edit.Right: MoveCaret(caret + 1); break;
            case Edit.Home: MoveCaret(0); break;
            case Edit.End: MoveCaret(value.Length); break;
        }
    }

    /// <summary>Drops line breaks, and signs of two halves such as emoji, which no font has and the caret would split.</summary>
    private void Insert(string letters)
    {
        var fitting = letters.Where(sign => !char.IsControl(sign) && !char.IsSurrogate(sign));
        int start = caret - composed;
        string rest = value.Remove(start, composed);
        string taken = string.Concat(fitting.Take(MaxLength - rest.Length));
        composed = Stage.Service<Keyboard>().Composing == "" ? 0 : taken.Length;
        Change(rest.Insert(start, taken), start + taken.Length);
    }

    private void Change(string text, int newCaret)
    {
        if (text == value)
            return;

        Store(text, newCaret);
        Changed?.Invoke(text);
    }

    private void Store(string text, int newCaret)
    {
        value = text;
        Typed.Content = IsMasked ? new string(MaskSign, text.Length) : text;
        Placeholder.SetActive(text == "");
        MoveCaret(newCaret);
    }

    private void MoveCaret(int place)
    {
        caret = Math.Clamp(place, 0, value.Length);
        caretMovedAt = Clock.RealTime;
    }

    /// <summary>Slides a long line just far enough to keep the caret in view.</summary>
    private void PlaceCaret()
    {
        float room = View.Size.X - Caret.Size.X;
        float x = IsFocused ? Typed.WidthOfFirst(caret) : 0;
        float farthest = Math.Max(0, Typed.WidthOfFirst(value.Length) - room);
        scroll = Math.Min(Math.Max(Math.Min(scroll, x), x - room), farthest);
        Typed.Node.AnchoredPosition = new Vector2(-scroll, 0);
        Caret.AnchoredPosition = new Vector2(x - scroll, 0);
        Caret.SetActive(IsFocused && (Clock.RealTime - caretMovedAt) % (2 * BlinkSeconds) < BlinkSeconds);
    }

    private sealed class Keyboard
    {
        /// <summary>What a field has kept of an unfinished composition. The input method may still send it, to the next field.</summary>
        private string kept = "";

        public InputField? Field { get; private set; }

        /// <summary>What an input method is composing in the field.</summary>
        public string Composing { get; set; } = "";

        /// <summary>What is being composed stays where it stands, and the input method begins anew.</summary>
        public void SetField(InputField? next)
        {
            if (Composing != "")
            {
                (kept, Composing) = (Composing, "");
                Field!.composed = 0;
            }

            Field = next;
            Device.Current.SetTextInput(next?.ScreenBox);
        }

        public bool IsAlreadyKept(Stroke stroke)
        {
            bool isKept = stroke == new Stroke(Edit.Insert, kept);

            // An input method may first say that it composes nothing any more.
            if (stroke != new Stroke(Edit.Compose))
                kept = "";
            return isKept;
        }
    }
}
