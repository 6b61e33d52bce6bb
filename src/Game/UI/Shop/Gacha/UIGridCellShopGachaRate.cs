/*
 * Fills a row of the odds list with the entry that the parent popup holds at the given index. Each
 * call sets all parts again, so nothing remains from an earlier index.
 */
namespace Quorvan;

/// <summary>The chance of one item of a draw, or the days until its grade opens.</summary>
public sealed class UIGridCellShopGachaRate : UIGridCellItemRate, IScrollCell
{
    [Bind(From.Above)] private readonly UIShopGachaRate Parent = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Text LockText = null!;

    public void ScrollCellIndex(int index)
    {
        var (part, weight) = Parent.Items[index];
        var item = DrawnItem.Of(Parent.Category, part.TID);
        SetItem(item.Grade, item.Icon, item.NameKey);

        int days = UserContainer.I.GetDaysUntilDrawable(item.Grade);
        Lock.SetActive(days > 0);
        LockText.Set("day", days);
        RateText.SetActive(days == 0);
        // A weight of 5 in a sum of 200 gives 2.5 percent.
        RateText.Content = (weight / UserContainer.I.GachaProbabilitySums[Parent.Category][Parent.Index] * 100).ToPercent6Text();
    }
}
