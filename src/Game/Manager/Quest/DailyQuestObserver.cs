namespace Quorvan;

/// <summary>Today's quests, chosen by the highest stage. Each pays once by a tap and once more for a video.</summary>
public sealed class DailyQuestObserver : Singleton<DailyQuestObserver>
{
    /// <summary>One for each saved part, in the same order.</summary>
    public List<Quest> Quests { get; } = [];

    private static List<UserQuestPart> Parts => UserContainer.Quest.DailyQuests;

    public void Init()
    {
        Parts.RemoveAll(part => part.ValidEndTime < Clock.Now || DataTable.I.GetDailyQuestData(part.TID) is null);
        if (Parts.Count == 0)
            CreateAll();

        Quests.Clear();
        Quests.AddRange(Parts.Select(QuestOf));
        RedDot.I.Check(RedDot.KEY_DAILY_QUEST);
    }

    /// <summary>Drops the set with all its progress and makes a fresh one.</summary>
    public void Recreate()
    {
        Parts.Clear();
        Init();
        UI.Get<UIDailyQuest>()?.Rebuild();
    }

    public void Observe(eQuest kind) => NotifyQuests(kind, static (quest, kind) => quest.Observe(kind));

    public void Observe(eStatus upgrade) => NotifyQuests(upgrade, static (quest, upgrade) => quest.Observe(upgrade));

    public void Observe(eFairyUpgrade upgrade) => NotifyQuests(upgrade, static (quest, upgrade) => quest.Observe(upgrade));

    public void Observe(eCategory gacha, int count) =>
        NotifyQuests((gacha, count), static (quest, draw) => quest.Observe(draw.gacha, draw.count));

    public void Observe(eBattleContent dungeon, int count) =>
        NotifyQuests((dungeon, count), static (quest, wins) => quest.Observe(wins.dungeon, wins.count));

    /// <summary>Pays one claim. The quest for completing the others has no second one.</summary>
    /// <param name="pos">Where the reward starts its flight.</param>
    public void QuestClear(Quest quest, DailyQuestData data, Vector2 pos)
    {
        UserContainer.I.Add(data.RewardType, data.RewardValue, pos, eAttractLocation.Popup, isStay: false, isWaitDelay: false);
        bool offersVideo = quest.UserData.State == eQuestState.None && !quest.IsKind(eQuest.DailyQuestCompleteAll);
        quest.UserData.State = offersVideo ? eQuestState.Received : eQuestState.ReceivedAds;
        RedDot.I.Check(RedDot.KEY_DAILY_QUEST);
    }

    /// <summary>Claimed or not; the quest that counts them is left out.</summary>
    public int CountOthersComplete() => Quests.Count(static quest => !quest.IsKind(eQuest.DailyQuestCompleteAll) && quest.IsComplete);

    public bool HasComplete(eQuestState state)
    {
        foreach (var quest in Quests)
        {
            if (quest.UserData.State == state && quest.IsComplete)
                return true;
        }

        return false;
    }

    private static void CreateAll()
    {
        foreach (var row in DataTable.I.GetDailyQuestList(UserContainer.Basic.HighestStage))
        {
            var part = new UserQuestPart();
            part.Init(row.TID, 0, isDaily: true);
            Parts.Add(part);
        }
    }

    /// <summary>A quest keeps its part when the set is dropped, so a video that runs over the reset hour is still paid.</summary>
    private static Quest QuestOf(UserQuestPart part)
    {
        var row = DataTable.I.GetDailyQuestData(part.TID)!;
        var quest = new Quest(() => part);
        quest.Set(row.PartTID, row.Value);
        return quest;
    }

    private void NotifyQuests<T>(T report, Func<Quest, T, bool> concerns)
    {
        bool hasChanged = false;
        foreach (var quest in Quests)
            hasChanged |= concerns(quest, report);

        if (hasChanged)
            UI.Get<UIDailyQuest>()?.Refresh();
        RedDot.I.Check(RedDot.KEY_DAILY_QUEST);
    }
}
