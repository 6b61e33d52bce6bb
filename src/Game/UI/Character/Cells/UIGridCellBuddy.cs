/*
 * Opens the buddy popup by TID when the base class reports a frame tap.
 */
namespace Quorvan;

/// <summary>A buddy in the list.</summary>
public sealed class UIGridCellBuddy : UIGridCellItem
{
    protected override void ShowDetail() =>
        UI.ShowPopup<UIBuddyDetail>(popup => popup.Show(DataTable.I.GetBuddyData(TID)!, isSlot: false, isDescPopup: false));
}
