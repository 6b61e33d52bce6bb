/*
 * Opens the skill popup by TID when the base class reports a frame tap.
 */
namespace Quorvan;

/// <summary>A skill in the list.</summary>
public sealed class UIGridCellSkill : UIGridCellItem
{
    protected override void ShowDetail() =>
        UI.ShowPopup<UISkillDetail>(popup => popup.Show(DataTable.I.GetSkillData(TID)!, isSlot: false, isDescPopup: false));
}
