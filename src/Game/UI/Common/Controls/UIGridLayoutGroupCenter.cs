namespace Quorvan;

/// <summary>
/// A grid that spreads its cells over two lines when the last one would not be full, five as three over two, and centres the last.
/// </summary>
public sealed class UIGridLayoutGroupCenter : Grid
{
    public UIGridLayoutGroupCenter() => CentersLastRow = true;

    protected override int ColumnsFor(int cells) => cells > Columns && cells % Columns != 0 ? (cells + 1) / 2 : Math.Clamp(cells, 1, Columns);
}
