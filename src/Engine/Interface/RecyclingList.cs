namespace Quorvan.Engine;

/// <summary>Where a recycling list gets its cells and gives them back.</summary>
public interface ICellSource
{
    Node GetObject(int index);

    void ReturnObject(Node cell);

    void ProvideData(Node cell, int index);

    /// <summary>From the top of this row to the top of the next; null for the list's own <see cref="RecyclingList.Step"/>.</summary>
    float? HeightOf(int index);
}

/// <summary>Fills the scroll view on its node with rows, keeping cells only for those in sight.</summary>
[FrameOrder(FrameTurn.Followers)]
public sealed class RecyclingList : Component
{
    private readonly List<Node> cells = [];

    /// <summary>How far below the content's top each row begins, and last where the content ends.</summary>
    private readonly List<float> tops = [0];

    private ICellSource? source;
    private int first;

    [Bind(From.Self)] public ScrollView View { get; private set; } = null!;

    /// <summary>From the top of one row to the top of the next, unless the source gives a row a height of its own.</summary>
    public required float Step { get; init; }

    public int Count => tops.Count - 1;

    /// <summary>The row at the upper edge of the view.</summary>
    public int TopIndex => IndexAt(View.Offset);

    /// <summary>Starts again at the top with that many rows.</summary>
    public void Refill(ICellSource cellSource, int rows) => Fill(cellSource, rows, offset: 0);

    /// <summary>Asks for all heights and cells anew and stays where it is, as far as the new rows reach.</summary>
    public void Reload(ICellSource cellSource, int rows) => Fill(cellSource, rows, View.Offset);

    /// <summary>The cell that shows this row, if it is in sight.</summary>
    public Node? CellAt(int index) => cells.ElementAtOrDefault(index - first);

    /// <param name="share">Where in the view the row comes to lie: 0 at the top, 0.5 in the middle, 1 at the bottom.</param>
    public void JumpTo(int index, float share = 0)
    {
        View.Offset = OffsetOf(index, share);
        Animate();
    }

    /// <inheritdoc cref="JumpTo"/>
    public IWaitable GlideTo(int index, float seconds, float share = 0) => View.GlideTo(OffsetOf(index, share), seconds);

    protected override void Animate()
    {
        if (Count > 0)
            Show(TopIndex, IndexAt(View.Offset + Node.Size.Y) + 1);
    }

    private void Fill(ICellSource cellSource, int rows, float offset)
    {
        Show(0, 0);
        source = cellSource;
        tops.RemoveRange(1, Count);
        for (int index = 0; index < rows; index++)
            tops.Add(tops[^1] + (source.HeightOf(index) ?? Step));

        View.Content.Size = View.Content.Size with { Y = tops[^1] };

        // Setting the offset would end a drag or a glide, which a reload must not do.
        if (offset != View.Offset || offset == 0 || offset > View.MaxOffset)
            View.Offset = offset;
        Animate();
    }

    private int IndexAt(float offset)
    {
        int found = tops.BinarySearch(offset);
        return Math.Clamp(found >= 0 ? found : ~found - 1, 0, Math.Max(0, Count - 1));
    }

    private float OffsetOf(int index, float share)
    {
        if (Count == 0)
            return 0;

        index = Math.Clamp(index, 0, Count - 1);
        return float.Lerp(tops[index], tops[index + 1] - Node.Size.Y, share);
    }

    private void Show(int from, int end)
    {
        for (; cells.Count > 0 && first < from; first++)
            Return(0);
        while (cells.Count > 0 && first + cells.Count > end)
            Return(cells.Count - 1);

        if (cells.Count == 0)
            first = from;
        while (first > from)
            cells.Insert(0, Take(--first));
        while (first + cells.Count < end)
            cells.Add(Take(first + cells.Count));
    }

    private void Return(int place)
    {
        source!.ReturnObject(cells[place]);
        cells.RemoveAt(place);
    }

    /// <summary>The cell is placed after it is filled, because filling may change its height.</summary>
    private Node Take(int index)
    {
        var cell = source!.GetObject(index);
        cell.SetParent(View.Content, keepWorldPlace: false);
        cell.AnchorMin = cell.AnchorMax = new Vector2(0.5f, 1);
        source.ProvideData(cell, index);
        cell.AnchoredPosition = new Vector2(0, -tops[index] - cell.Rect.Max.Y);
        return cell;
    }
}
