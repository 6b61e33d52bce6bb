namespace Quorvan;

// What opening a content does.
public sealed partial class ContentObserver
{
    /// <summary>Does not ask whether the row is open already.</summary>
    /// <param name="withDirection">With its lesson or its popup, if it has one.</param>
    public void Unlock(ContentUnlockData row, bool withDirection)
    {
        if (IsSwitchedOff(row.Kind))
            return;

        if (withDirection && HasLesson(row))
            StartLesson(row);
        else if (withDirection && row.Kind == eContentUnlock.Meditation && UI.Existing is { } screens)
            screens.Run(CoPresentMeditation(row));
        else
            Open(row, withDirection);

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

    private static bool IsSwitchedOff(eContentUnlock kind) => kind switch
    {
        eContentUnlock.FarawayExpeditions => !BulletinBoardManager.Content.ExpeditionEnabled,
        eContentUnlock.TimeBoxFirst => !TimeBoxManager.IsEnabled,
        _ => false,
    };

    private static bool HasLesson(ContentUnlockData row) => row.Kind switch
    {
        eContentUnlock.SkillSlot or eContentUnlock.TreasureSlot => row.KindValue == 1,
        eContentUnlock.Dungeon => row.KindValue != 0 && DataTable.I.GetTutorialDataList(row.TID).Count > 0,
        eContentUnlock.Agit => row.KindValue != 0,
        eContentUnlock.Shop or eContentUnlock.ShopDailyPackage or eContentUnlock.ShopEventPackage or eContentUnlock.BuddyGacha
            or eContentUnlock.DungeonDiaSweep or eContentUnlock.DungeonGoldSweep or eContentUnlock.DungeonPuddingSweep
            or eContentUnlock.Costume or eContentUnlock.Buddy or eContentUnlock.Meditation or eContentUnlock.Minigame
            or eContentUnlock.DailyQuest or eContentUnlock.BulletinBoard or eContentUnlock.NormalPass or eContentUnlock.VantorPass => false,
        _ => true,
    };

    private void StartLesson(ContentUnlockData row)
    {
        if (row.Kind == eContentUnlock.FarawayExpeditions)
        {
            if (row.KindValue == 0)
                UserContainer.UserExpedition.EventReset();
            PlayTutorial(row.TID, firstEntry: row.KindValue != 0);
            Finish(row);
            return;
        }

        if (row.Kind == eContentUnlock.TimeBoxFirst)
            GameProcess.Existing?.IsTimeBoxSpawning = true;
        PlayTutorial(row.TID);
    }

    private void Open(ContentUnlockData row, bool withDirection)
    {
        if (row.Kind == eContentUnlock.TimeBoxFirst)
            States[row.TID] = true;
        else
            Finish(row);

        switch (row.Kind)
        {
            case eContentUnlock.Gear or eContentUnlock.Skill: OpenBaseRow(eContentUnlock.Shop); break;
            case eContentUnlock.Dungeon or eContentUnlock.Agit when !withDirection: OpenBaseRow(row.Kind); break;
            case eContentUnlock.TreasureDungeon or eContentUnlock.TreasureSlot: UnlockTreasureSlot(row.KindValue); break;
            case eContentUnlock.VantorPass: PassManager.I.OnVantorPassContentUnlock(); break;
        }

        if (row.Kind is eContentUnlock.Skill or eContentUnlock.SkillSlot)
            UnlockSkillSlot(row.KindValue, withDirection || row.Kind == eContentUnlock.Skill);
        ShowOpened(row, withDirection);
        RedDot.I.CheckAll();
    }

    private static void ShowOpened(ContentUnlockData row, bool withDirection)
    {
        switch (row.Kind)
        {
            case eContentUnlock.Costume: UI.Existing?.UICharacter?.LockTab(UICharacter.eTab.Costume, false); break;
            case eContentUnlock.Buddy: UI.Existing?.UICharacter?.LockTab(UICharacter.eTab.Buddy, false); break;
            case eContentUnlock.DungeonTrialChamber: UI.Dungeon?.ShowTrialChamber(true); break;
            case eContentUnlock.BulletinBoard: BulletinBoardManager.I.ShowAttendancePopup(true); break;
            case eContentUnlock.ShopDailyPackage: UI.UIShop?.UnlockTab(UIShop.eTab.Package); break;
            case eContentUnlock.ShopEventPackage: UI.UIShop?.UnlockTab(UIShop.eTab.Event); break;
            case eContentUnlock.Dungeon when withDirection && DataTable.I.GetDungeonDisplayData(row.KindValue) is { } dungeon:
                UI.EnqueuePopup<UINewDungeon>(popup => popup.Show(dungeon.Type));
                break;
        }
    }

    private void OpenBaseRow(eContentUnlock kind) => Finish(BaseRow(kind));

    private void Finish(ContentUnlockData row)
    {
        States[row.TID] = true;
        UnlockObjects(row);
    }
}
