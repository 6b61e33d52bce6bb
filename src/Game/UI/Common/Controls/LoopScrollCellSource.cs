namespace Quorvan;

/// <summary>
/// Serves a recycling list with pooled copies of one layout. A cell hears "ScrollCellIndex" with its item's index and
/// "ScrollCellReturn" when it leaves. It still shows its last item when it is reused, so it must set everything.
/// </summary>
public class LoopScrollCellSource : Component, ICellSource
{
    [Bind(From.Below)] private readonly RecyclingList ScrollList = null!;

    private readonly Stack<Node> Pool = new();

    public AssetRef Prefab { get; init; }

    public void SetTotalCount(int count) => ScrollList.Refill(this, count);

    public virtual Node GetObject(int index)
    {
        var cell = Pool.TryPop(out var pooled) ? pooled : Assets.FindTemplate(Prefab.Key)!.Create(Node);
        cell.SetActive(true);
        return cell;
    }

    public virtual void ReturnObject(Node cell)
    {
        cell.Send("ScrollCellReturn");
        cell.SetActive(false);
        cell.SetParent(Node, keepWorldPlace: false);
        Pool.Push(cell);
    }

    public virtual void ProvideData(Node cell, int index) => cell.Send("ScrollCellIndex", index);
}
