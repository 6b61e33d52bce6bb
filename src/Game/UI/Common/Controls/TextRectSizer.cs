namespace Quorvan;

/// <summary>
/// Fits a text's node to its words, with padding and between limits. Where neither is needed, the text's own Fit is enough.
/// </summary>
public sealed class TextRectSizer : Component
{
    [Bind(From.Self)] private readonly Text text = null!;

    private (string Text, Vector2 Size)? last;

    [Flags]
    public enum Mode { None = 0, Horizontal = 1, Vertical = 2, Both = 3 }

    public Mode ControlAxes { get; init; } = Mode.Both;
    public Vector2 Padding { get; init; }
    public Vector2 MinSize { get; init; }
    public Vector2 MaxSize { get; init; } = new(Screen.DesignSize.X, float.PositiveInfinity);

    /// <summary>A node whose width or height is the limit instead.</summary>
    public Node? DeliverWidget { get; init; }

    public bool UseWidgetWidth { get; init; }
    public bool UseWidgetHeight { get; init; }

    public void ForceRefresh() => last = null;

    protected override void Animate()
    {
        if (last == (text.Content, Node.Size))
            return;

        var widget = DeliverWidget.IfAlive()?.Size ?? MaxSize;
        var max = new Vector2(UseWidgetWidth ? widget.X : MaxSize.X, UseWidgetHeight ? widget.Y : MaxSize.Y);
        var size = Node.Size;
        bool fitsWidth = ControlAxes.HasFlag(Mode.Horizontal);
        var preferred = text.PreferredSize(fitsWidth ? max.X : size.X - Padding.X);
        Node.Size = new Vector2(fitsWidth ? Fitted(0) : size.X, ControlAxes.HasFlag(Mode.Vertical) ? Fitted(1) : size.Y);
        last = (text.Content, Node.Size);

        float Fitted(int axis) => (preferred[axis] < MinSize[axis] ? MinSize[axis] : Math.Min(preferred[axis], max[axis])) + Padding[axis];
    }
}
