namespace Quorvan;

// Lessons are not played yet: one ends as soon as it is asked for, and leaves the player with what it would have given him.
public sealed partial class ContentObserver
{
    private const double BlessingGiftDays = 1 / 24.0;
    private const float GiftNoticeSeconds = 6;

    public bool IsTutorialRunning => false;

    /// <summary>Ends a running lesson without its last step and takes its line and finger away.</summary>
    public void StopTutorial() { }

    public void PlayTutorial(int contentUnlockTID)
    {
        Open(DataTable.I.GetContentUnlockData(contentUnlockTID)!, true);
        foreach (var step in DataTable.I.GetTutorialDataList(contentUnlockTID))
        {
            switch (step.Function)
            {
                case eTutorialFunction.Custom: GiveNamedGift(step); break;
                case eTutorialFunction.Buddy: GiveBuddy(step.IntParam); break;
                case eTutorialFunction.DropTimeBox: TimeBoxManager.I.AddTimeBox(DataTable.I.GetTimeBoxData(step.IntParam)!); break;
                case eTutorialFunction.Unlock when step.IntParam != 0: Finish(DataTable.I.GetContentUnlockData(step.IntParam)!); break;
            }
        }
    }

    /// <summary>Plays the lesson of a screen at the first visit after its content has opened.</summary>
    public void FirstEntryTutorial(eContentUnlock content, int kindValue)
    {
        var row = DataTable.I.GetContentUnlockDataList().Find(row =>
            row.Kind == content && row.KindValue == kindValue && row.ConditionType == eContentUnlockCondition.FirstEntry);
        if (row is not null && UserContainer.Basic.ContentUnlockStates[row.ConditionValue] && !UserContainer.Basic.IsUnlock(row))
            PlayTutorial(row.TID);
    }

    private static void GiveNamedGift(TutorialData step)
    {
        switch (step.StringParam)
        {
            case "long_press_button":
                UserContainer.I.AddGold(step.IntParam);
                Announce("gift_gold");
                break;
            case "gear_free":
                UserContainer.I.GachaTutorial(eCategory.Gear);
                Announce("gift_gear");
                break;
            case "skill_free":
                UserContainer.I.GachaTutorial(eCategory.Skill);
                UserContainer.Skill.IsAutoSkill = true;
                Scenes.Only<UIGameSkill>()?.SetOnOff();
                Announce("gift_skills");
                break;
            case "tutorial_fairy_blessing":
                UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, BlessingGiftDays);
                UserContainer.Fairy.AddSummonCount(DataTable.Info.FairyBlessingTutorialCount);
                UserContainer.Fairy.AddMoonlightCount(DataTable.Info.FairyBlessingTutorialCount);
                FairyFarm.I.OnBlessingChanged();
                break;
        }
    }

    private static void GiveBuddy(int tid)
    {
        var buddies = UserContainer.Buddy;
        if (buddies.Buddies[tid].IsOwned)
            return;

        buddies.Buddies[tid].Give(1);
        UserContainer.I.RecalcItems(eCategory.Buddy);
        Announce("buddy_first");
    }

    private static void Announce(string gift) => Toast.I.ShowKey(gift, GiftNoticeSeconds);
}
