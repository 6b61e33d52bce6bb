namespace Quorvan;

/// <summary>A skill slot. One that has just opened is marked as new until a skill is put in.</summary>
public sealed class UIGridCellSkillOnSlot : UIGridCellItemOnSlot
{
    [Bind] private readonly Node NewMark = null!;

    /// <summary>The first slot opens with skills as such.</summary>
    protected override ContentUnlockData? Unlock =>
        DataTable.I.GetContentUnlockData(Index == 0 ? eContentUnlock.Skill : eContentUnlock.SkillSlot, Index);

    public override void Refresh()
    {
        base.Refresh();
        NewMark.SetActive(TID == UserPresetGroup.Empty && UserContainer.Skill.SlotNewStates[Index] != eSkillSlotNewMark.None);
    }

    protected override void ShowDetail() =>
        UI.ShowPopup<UISkillDetail>(popup => popup.Show(DataTable.I.GetSkillData(TID)!, isSlot: true, isDescPopup: false));
}
