namespace Quorvan;

/// <summary>The categories of the normal passes. That of the selected pass is unfolded.</summary>
public sealed class UIPassListView : Component
{
    [Bind] private readonly Node Content = null!;

    private readonly List<UIPassListCell> cells = [];

    public void InitScroll(IEnumerable<ShopData> passDataList)
    {
        foreach (var category in passDataList.GroupBy(pass => pass.Group))
        {
            var cell = Assets.CreateNow<UIPassListCell>(Content);
            cell.Node.Name = $"Pass List Cell {cells.Count}";
            cell.Init([.. category]);
            cells.Add(cell);
        }
    }

    public void Refresh(ShopData selected) => cells.ForEach(cell => cell.RefreshCellView(selected));

    /// <summary>The last pass with a badge in the first category that has one, or else the very first pass.</summary>
    public ShopData FindTarget() => cells.Find(cell => cell.Waiting.Any())?.Waiting.Last() ?? cells[0].Passes[0];
}
