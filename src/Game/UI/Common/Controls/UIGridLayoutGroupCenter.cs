namespace Quorvan;

/// <summary>
/// A grid that evens out its lines when the last is not full, five cells standing as three over two, and centres the last.
/// </summary>
public sealed class UIGridLayoutGroupCenter : Grid
{
    public UIGridLayoutGroupCenter() => CentersLastRow = true;

    protected override int ColumnsFor(int cells) => cells > Columns && cells % Columns != 0 ? Math.Min(Columns, (cells + 1) / 2) : Columns;
}
