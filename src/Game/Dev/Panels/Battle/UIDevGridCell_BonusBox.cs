/*
 * Fills one cell of a list from a bonus box row and reports the row's TID to the caller's action
 * when it is clicked.
 */
namespace Quorvan;

/// <summary>One thing that a bonus box can hold, to be picked.</summary>
public sealed class UIDevGridCell_BonusBox : Component
{
    [Bind(From.Self)] private readonly Button btn = null!;
    [Bind] private readonly Text txtTID = null!;
    [Bind] private readonly Text txtName = null!;

    public void Set(BonusBoxData row, Action<int> pick)
    {
        // Cleared first, so a cell whose item is missing can't still pick an earlier row.
        btn.SetListener(null);
        if (DataTable.I.GetItemData(row.ItemID) is not { } item)
        {
            txtTID.Content = "-데이터 이상-";
            return;
        }

        txtTID.Content = $"{row.TID}";
        // A daily count below 0 reads as unlimited. Equal bounds print one amount, such as 3, and
        // others a range, such as 1~3.
        txtName.Content = (row.IsAd ? "(광고) " : "") + Localizing.Get(item.Name)
            + (row.DailyCount < 0 ? " (무한)" : $" 최대 {row.DailyCount}회")
            + (row.MinCount == row.MaxCount ? $" {row.MinCount} 지급" : $" ({row.MinCount}~{row.MaxCount}) 지급");
        btn.SetListener(() => pick(row.TID));
    }
}
