namespace Quorvan;

/// <summary>A place in the line-up of buddies.</summary>
public sealed class UIGridCellBuddyOnSlot : UIGridCellItemOnSlot
{
    protected override void ShowDetail() =>
        UI.ShowPopup<UIBuddyDetail>(popup => popup.Show(DataTable.I.GetBuddyData(TID)!, isSlot: true, isDescPopup: false));
}
