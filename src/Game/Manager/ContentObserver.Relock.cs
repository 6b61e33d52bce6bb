namespace Quorvan;

// For the developer: closing a content again.
public sealed partial class ContentObserver
{
    /// <summary>Closes the row, and with the last content behind a tab the tab too. Does not save.</summary>
    public void Lock(ContentUnlockData row)
    {
        Close(row);
        var kind = KindOf(row);
        LockPage(kind, true);
        kind.Locked?.Invoke();
        if (kind.Tab is { } tab && !DataTable.I.GetContentUnlockDataList().Exists(other => IsOpenBehind(tab, other)))
            Close(BaseRow(tab));
    }

    private static void LockSkillSlot(int slot)
    {
        GameProcess.Existing?.EquipSkill(slot, 0);
        UserContainer.Skill.LockSlot(slot);
        UI.Skill?.RefreshEquipState();
        UI.Skill?.RefreshSlot(slot);
    }

    /// <summary>The row of a kind as a whole counts for a tab of another kind, and the others for a tab of their own.</summary>
    private bool IsOpenBehind(eContentUnlock tab, ContentUnlockData row) =>
        KindOf(row).Tab == tab && (row.Kind == tab) == (row.KindValue != 0) && UserContainer.Basic.IsUnlock(row);

    private void Close(ContentUnlockData row)
    {
        LockObjects(row);
        States[row.TID] = false;
    }
}
