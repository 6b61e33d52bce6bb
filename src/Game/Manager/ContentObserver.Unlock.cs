namespace Quorvan;

// What opening a content does.
public sealed partial class ContentObserver
{
    /// <summary>Does not ask whether the row is open already.</summary>
    /// <param name="withDirection">With its lesson or its popup, if it has one.</param>
    public void Unlock(ContentUnlockData row, bool withDirection)
    {
        var kind = KindOf(row);
        if (kind.IsSwitchedOff)
            return;

        if (withDirection && kind.HasLesson)
            (kind.Teach ?? (() => PlayTutorial(row.TID)))();
        else
            Open(row, kind, withDirection);

        ReleaseScheduler();
        UserContainer.I.Save(true);
    }

    /// <summary>Lets the next task of the game's entry begin, unless a lesson holds the stage; that one lets go when it ends.</summary>
    public void ReleaseScheduler() => GameEntryScheduler.I.IsWait |= !IsTutorialRunning;

    public void UnlockSkillSlot(int slot, bool withDirection)
    {
        var skills = UserContainer.Skill;
        skills.UnlockSlot(slot);
        if (skills.Slots[slot] == UserPresetGroup.Empty)
            UI.GameSkill?.Set(slot, null);

        var page = UI.Skill;
        bool isWatched = page is { IsActive: true };
        skills.SlotNewStates[slot] = isWatched ? eSkillSlotNewMark.NeedEquip : eSkillSlotNewMark.NeedCheck;
        if (isWatched && withDirection)
            UI.ShowPopup<UINewSkillSlot>(popup => popup.Show());
        page?.RefreshSlot(slot);
    }

    public void UnlockTreasureSlot(int slot)
    {
        UserContainer.Treasure.UnlockSlot(slot);
        UI.Treasure?.Refresh();
    }

    private static void AnnounceDungeon(int tid, bool withDirection)
    {
        if (withDirection && DataTable.I.GetDungeonDisplayData(tid) is { } dungeon)
            UI.EnqueuePopup<UINewDungeon>(popup => popup.Show(dungeon.Type));
    }

    private static void ShowDraws() => UI.UIShop?.SelectTab(UIShop.eTab.Normal);

    private static void LockPage(ContentKind kind, bool isLocked)
    {
        if (kind.Page is { } page)
            UI.Existing?.UICharacter?.LockTab(page, isLocked);
    }

    private void TeachExpedition(ContentUnlockData row)
    {
        // The lesson would be dropped, and yet count as played.
        if (IsTutorialRunning)
            return;

        if (row.KindValue == 0)
            UserContainer.UserExpedition.EventReset();
        PlayTutorial(row.TID, firstEntry: row.KindValue != 0);
        Finish(row);
    }

    private void TeachTimeBoxes(ContentUnlockData row)
    {
        GameProcess.Existing?.IsTimeBoxSpawning = true;
        PlayTutorial(row.TID);
    }

    private void Open(ContentUnlockData row, ContentKind kind, bool withDirection)
    {
        Finish(row);
        if (!withDirection && kind.Tab is { } tab)
            Finish(BaseRow(tab));
        LockPage(kind, false);
        kind.Opened?.Invoke(withDirection);
        RedDot.I.CheckAll();
    }

    private void Finish(ContentUnlockData row)
    {
        States[row.TID] = true;
        UnlockObjects(row);
    }
}
