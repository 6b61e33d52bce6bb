namespace Quorvan.Engine;

/// <summary>Children in rows of a fixed number of equal cells, each child in the middle of its cell.</summary>
public class Grid : LayoutGroup
{
    public int Columns { get; set => Change(ref field, Math.Max(1, value)); } = 1;

    /// <summary>Unless it is given, a cell is as large as the first child.</summary>
    public Vector2? Cell { get; set => Change(ref field, value); }

    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>A row that is not full stands in the middle instead of at the left.</summary>
    public bool CentersLastRow { get; set => Change(ref field, value); }

    protected virtual int ColumnsFor(int cells) => Columns;

    private protected override Vector2 Measure(List<Node> children)
    {
        int columns = ColumnsFor(children.Count), rows = (children.Count + columns - 1) / columns;
        return rows == 0 ? Vector2.Zero : new Vector2(columns, rows) * Step(children) - Spacing;
    }

    private protected override void Arrange(List<Node> children, Vector2 corner, Vector2 content)
    {
        int columns = ColumnsFor(children.Count);
        for (int i = 0; i < children.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            int missing = CentersLastRow ? Math.Max(0, (row + 1) * columns - children.Count) : 0;
            var step = Step(children);
            Place(children[i], corner + new Vector2(column + missing / 2f, row) * step + (step - Spacing - children[i].Size) / 2);
        }
    }

    private Vector2 Step(List<Node> children) => (Cell ?? children[0].Size) + Spacing;
}
