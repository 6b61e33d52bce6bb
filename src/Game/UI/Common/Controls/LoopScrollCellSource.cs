namespace Quorvan;

/// <summary>A cell of a recycling list. It still shows its last item when it is reused, so it must set everything.</summary>
public interface IScrollCell
{
    void ScrollCellIndex(int index);

    void ScrollCellReturn() { }
}

/// <summary>
/// Serves a recycling list with pooled copies of one layout. Either the cell is an <see cref="IScrollCell"/> and finds its item itself,
/// or the screen fills it through <see cref="FillWith"/>.
/// </summary>
public class LoopScrollCellSource : Component, ICellSource
{
    private readonly Stack<Node> Pool = new();
    private Action<Node, int>? fill;
    private Func<int, float>? height;

    [Bind(From.Below)] public RecyclingList ScrollList { get; private set; } = null!;

    public AssetRef Prefab { get; init; }

    /// <summary>Tells how to show an item in a cell and, if the rows differ, how high each is.</summary>
    public void FillWith<T>(Action<T, int> show, Func<int, float>? heightOf = null) where T : Component
    {
        fill = (cell, index) => show(cell.Get<T>()!, index);
        height = heightOf;
    }

    /// <summary>Shows that many rows from the top.</summary>
    public void SetTotalCount(int count) => ScrollList.Refill(this, count);

    /// <summary>Shows that many rows anew and keeps the place.</summary>
    public void Reload(int count) => ScrollList.Reload(this, count);

    public virtual Node GetObject(int index)
    {
        var cell = Pool.TryPop(out var pooled) ? pooled : Assets.FindTemplate(Prefab.Key)!.Create(Node);
        cell.SetActive(true);
        return cell;
    }

    public virtual void ReturnObject(Node cell)
    {
        ScrollCellOn(cell)?.ScrollCellReturn();
        cell.SetActive(false);
        cell.SetParent(Node, keepWorldPlace: false);
        Pool.Push(cell);
    }

    public virtual void ProvideData(Node cell, int index)
    {
        ScrollCellOn(cell)?.ScrollCellIndex(index);
        fill?.Invoke(cell, index);
    }

    public virtual float? HeightOf(int index) => height?.Invoke(index);

    private static IScrollCell? ScrollCellOn(Node cell) => cell.Components.OfType<IScrollCell>().FirstOrDefault();
}
