namespace Quorvan;

/// <summary>
/// The chain of quests that leads the player through the game, one at a time. The whole game reports its progress here, and the daily
/// quests hear each report too.
/// </summary>
public sealed partial class GuideQuestObserver : Singleton<GuideQuestObserver>
{
    private const int FullyReportedQuests = 100;
    private const int LaterReportInterval = 10;

    private int QuestIndex;

    /// <summary>Null until the records are loaded.</summary>
    public Quest? Quest { get; private set; }

    public GuideQuestData Data => DataTable.I.GetGuideQuestData(UserContainer.Basic.GuideQuest.TID)!;

    /// <summary>The quest while the chain has not ended.</summary>
    private Quest? Running => Quest is null || UserContainer.Basic.IsLastQuestQuestClear ? null : Quest;

    public void Init()
    {
        Quest ??= new Quest(static () => UserContainer.Basic.GuideQuest);
        QuestIndex = DataTable.I.GetGuideQuestIndex(UserContainer.Basic.GuideQuest.TID);
        Reset(withRefresh: false);
    }

    /// <summary>Reads the current row anew.</summary>
    public void Reset(bool withRefresh)
    {
        Running?.Set(Data.PartTID, Data.Value);
        if (!withRefresh)
            return;

        if (Running is null)
            UI.GuideQuest?.Show(false);
        else
            UI.GuideQuest?.Set();
    }

    public void Clear()
    {
        UI.GuideQuest?.Stop();
        Quest = null;
    }

    public void Observe(eQuest kind, bool withDailyQuest = true)
    {
        RefreshIf(Running?.Observe(kind));
        if (withDailyQuest)
            DailyQuestObserver.I.Observe(kind);
    }

    public void Observe(eStatus upgrade)
    {
        RefreshIf(Running?.Observe(upgrade));
        DailyQuestObserver.I.Observe(upgrade);
    }

    public void Observe(eFairyUpgrade upgrade)
    {
        RefreshIf(Running?.Observe(upgrade));
        DailyQuestObserver.I.Observe(upgrade);
    }

    public void Observe(eCategory gacha, int count)
    {
        RefreshIf(Running?.Observe(gacha, count));
        DailyQuestObserver.I.Observe(gacha, count);
    }

    public void Observe(eBattleContent dungeon, int count)
    {
        RefreshIf(Running?.Observe(dungeon, count));
        DailyQuestObserver.I.Observe(dungeon, count);
    }

    /// <summary>Pays the complete quest and moves the chain on, in one save.</summary>
    public void QuestClear()
    {
        RemoveGuideFinger();
        UserContainer.I.SaveAfter(PayAndMoveOn);
        UI.GuideQuest!.Rewind();
    }

    /// <summary>Answers whether there was one.</summary>
    public bool SetNextQuest()
    {
        bool hasNext = QuestIndex + 1 < DataTable.I.GetGuideQuestDataList().Count;
        if (hasNext)
            MoveTo(QuestIndex + 1);
        else
            UserContainer.Basic.IsLastQuestQuestClear = true;
        return hasNext;
    }

    private static void RefreshIf(bool? isConcerned)
    {
        if (isConcerned == true && Front.I.IsMainScene)
            UI.GuideQuest?.RefreshImmediate();
    }

    private void PayAndMoveOn()
    {
        var claimed = Data;
        UserContainer.I.Add(claimed.RewardType, claimed.RewardValue, UI.GuideQuest!.RewardPos, eAttractLocation.Tab, false, false);

        // While the record still names the claimed quest, which is what unlocks wait for.
        ContentObserver.I.Observe(eContentUnlockCondition.GuideQuestComplete);
        if (claimed.GetOrder() <= FullyReportedQuests || claimed.GetOrder() % LaterReportInterval == 0)
            AnalyticsManager.I.LogEvent("ClearGuideQuest", "TID", claimed.TID);
        SetNextQuest();
    }

    /// <summary>The quest changes with its record, or reports for the old one would count for the new while the button slides.</summary>
    private void MoveTo(int index)
    {
        QuestIndex = index;
        UserContainer.Basic.GuideQuest.Init(DataTable.I.GetGuideQuestDataList()[index].TID, 0, isDaily: false);
        Reset(withRefresh: false);
    }
}
