namespace Quorvan;

/// <summary>A grid on the shelves of the glasshouse. It is as high as its rows need, up to the height that the layout gives it.</summary>
public sealed class Shelves : Component
{
    [Bind(From.Self)] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Grid Content = null!;

    /// <summary>The layout of its cells.</summary>
    public required AssetRef Cell { get; init; }

    /// <summary>For before the cells come, so that the popup does not grow under the player's eyes.</summary>
    public void MakeRoom(int cells)
    {
        float row = Content.Cell!.Value.Y;
        float height = Math.Min(Node.Size.Y, (cells + Content.Columns - 1) / Content.Columns * row);
        Node.Size = Node.Size with { Y = height };
        Content.MinSize = Node.Size;
        ScrollView.CanScroll = cells > Content.Columns * height / row;
        if (cells < Content.Columns)
            Content.Columns = cells;
    }

    public IWaitable Add(Action<ShelfCell> fill) => new Cells<ShelfCell>(Content.Node, Cell.Key).Add(fill);

    public void ShowNewest() => ScrollView.NormalizedPosition = 0;
}
