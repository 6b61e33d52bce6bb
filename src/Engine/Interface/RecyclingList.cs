namespace Quorvan.Engine;

/// <summary>Where a recycling list gets its cells and gives them back.</summary>
public interface ICellSource
{
    Node GetObject(int index);

    void ReturnObject(Node cell);

    void ProvideData(Node cell, int index);
}

/// <summary>Fills the scroll view on its node with rows of one height, keeping cells only for those in sight.</summary>
[FrameOrder(1)]
public sealed class RecyclingList : Component
{
    [Bind(From.Self)] private readonly ScrollView view = null!;

    private readonly List<Node> cells = [];
    private ICellSource? source;
    private int count, first;

    /// <summary>From the top of one row to the top of the next.</summary>
    public required float Step { get; init; }

    /// <summary>Starts again at the top with that many rows.</summary>
    public void Refill(ICellSource cellSource, int rows)
    {
        Show(0, 0);
        source = cellSource;
        count = rows;
        view.Content.Size = view.Content.Size with { Y = rows * Step };
        view.Offset = 0;
        Animate();
    }

    protected override void Animate() => Show(
        Math.Clamp((int)(view.Offset / Step), 0, count),
        Math.Clamp((int)MathF.Ceiling((view.Offset + Node.Size.Y) / Step), 0, count));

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

    private Node Take(int index)
    {
        var cell = source!.GetObject(index);
        cell.SetParent(view.Content, keepWorldPlace: false);
        cell.AnchorMin = cell.AnchorMax = new Vector2(0.5f, 1);
        cell.AnchoredPosition = new Vector2(0, -index * Step - cell.Rect.Max.Y);
        source.ProvideData(cell, index);
        return cell;
    }
}
