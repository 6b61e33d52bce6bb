namespace Quorvan;

/// <summary>Lists the items that have reached their last level, which multiplies the effect of owning some kinds.</summary>
public sealed class UIItemLevelMax : UIItemLevelResult
{
    [Bind] private readonly Shelves ItemScrollView = null!;

    protected override IEnumerator<Wait> CoFill(UserItemLevelUpInfo info)
    {
        ItemScrollView.MakeRoom(info.MaxLevelItems.Count);
        foreach (var item in info.MaxLevelItems.Select(ItemOf))
        {
            long after = item.GetOwnedEffect();
            long before = after / item.IncreaseData.MaxLevelMultiplier;
            yield return Wait.For(ItemScrollView.Add(cell => cell.Init(item, before.ToPercent0Text(), after.ToPercent0Text())));
            ItemScrollView.ShowNewest();
        }
    }
}
