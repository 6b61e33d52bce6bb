namespace Quorvan;

/// <summary>A card that a time box may give, with its chance.</summary>
public sealed class UIGridCellRandomRewardRate : UIGridCellItemRate
{
    public void Set(eCategory category, int tid, float percent)
    {
        var item = DrawnItem.Of(category, tid);
        SetItem(item.Grade, item.Icon, item.NameKey);
        RateText.Content = percent.ToPercent6Text();
    }
}
