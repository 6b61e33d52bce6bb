namespace Quorvan;

// For the developer: closing a content again.
public sealed partial class ContentObserver
{
    private static readonly eContentUnlock[] ShopOpeners = [eContentUnlock.Gear, eContentUnlock.Skill, eContentUnlock.Buddy];

    /// <summary>Closes the row, and with the last of its kind the tab that they have opened. Does not save.</summary>
    public void Lock(ContentUnlockData row)
    {
        Close(row);
        switch (row.Kind)
        {
            case eContentUnlock.Costume: UI.Existing?.UICharacter?.LockTab(UICharacter.eTab.Costume, true); break;
            case eContentUnlock.Buddy: UI.Existing?.UICharacter?.LockTab(UICharacter.eTab.Buddy, true); break;
            case eContentUnlock.Skill or eContentUnlock.SkillSlot: LockSkillSlot(row.KindValue); break;
            case eContentUnlock.DungeonTrialChamber: UI.Dungeon?.ShowTrialChamber(false); break;
            case eContentUnlock.Dungeon or eContentUnlock.Agit when row.KindValue != 0 && !HasOpenSubRow(row.Kind):
                Close(BaseRow(row.Kind));
                break;
        }

        if (ShopOpeners.Contains(row.Kind) && !ShopOpeners.Any(kind => UserContainer.Basic.IsUnlock(kind)))
            Close(BaseRow(eContentUnlock.Shop));
    }

    private static bool HasOpenSubRow(eContentUnlock kind) =>
        DataTable.I.GetContentUnlockDataList(kind).Exists(row => row.KindValue != 0 && UserContainer.Basic.IsUnlock(row));

    private static void LockSkillSlot(int slot)
    {
        GameProcess.Existing?.EquipSkill(slot, 0);
        UserContainer.Skill.LockSlot(slot);
        UI.Skill?.RefreshEquipState();
        UI.Skill?.RefreshSlot(slot);
    }

    private void Close(ContentUnlockData row)
    {
        LockObjects(row);
        States[row.TID] = false;
    }
}
