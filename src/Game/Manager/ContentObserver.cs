namespace Quorvan;

/// <summary>
/// The one authority on which contents are open. The game reports its progress here, and what has become due is unlocked.
/// </summary>
public sealed partial class ContentObserver : Singleton<ContentObserver>
{
    private static readonly (eContentUnlockCondition Condition, eBattleContent Dungeon)[] DungeonConditions =
    [
        (eContentUnlockCondition.DungeonDiaStage, eBattleContent.DiaWanted),
        (eContentUnlockCondition.DungeonGoldStage, eBattleContent.GoldCave),
        (eContentUnlockCondition.DungeonPuddingStage, eBattleContent.PuddingRush),
        (eContentUnlockCondition.DungeonDiceStage, eBattleContent.DiceRage),
    ];

    private static Dictionary<int, bool> States => UserContainer.Basic.ContentUnlockStates;

    /// <summary>The condition that watches a dungeon's highest cleared difficulty, if there is one.</summary>
    public static eContentUnlockCondition? ConditionOf(eBattleContent dungeon) =>
        Array.FindIndex(DungeonConditions, pair => pair.Dungeon == dungeon) is >= 0 and var at ? DungeonConditions[at].Condition : null;

    public static eBattleContent? DungeonOf(eContentUnlockCondition condition) =>
        Array.FindIndex(DungeonConditions, pair => pair.Condition == condition) is >= 0 and var at ? DungeonConditions[at].Dungeon : null;

    /// <summary>A content whose row is switched off is locked for good; one without a row never is.</summary>
    public bool IsLock(eContentUnlock kind) =>
        DataTable.I.GetContentUnlockData(kind, 0) is { } row
        && States.TryGetValue(row.TID, out bool isUnlocked)
        && !(row.IsActive && isUnlocked);

    /// <summary>The value as a number that grows with the player's progress: guide quests count by their place in the chain.</summary>
    public static int GetPlace(eContentUnlockCondition condition, int value) =>
        condition is eContentUnlockCondition.GuideQuestComplete or eContentUnlockCondition.GuideQuestDisplay
            ? DataTable.I.GetGuideQuestIndex(value)
            : value;

    public int GetContentValue(eContentUnlockCondition condition) => condition switch
    {
        eContentUnlockCondition.StageClear or eContentUnlockCondition.StageClearDisplay => UserContainer.Basic.HighestStage,
        eContentUnlockCondition.GuideQuestComplete or eContentUnlockCondition.GuideQuestDisplay => UserContainer.Basic.GuideQuest.TID,
        eContentUnlockCondition.DiscoverFairy => UserContainer.Fairy.DiscoveredFairyLevel,
        eContentUnlockCondition.MinigameEnter or eContentUnlockCondition.MinigameExit => MinigameHighestStage,

        // A dying boss reports before its stage counts as cleared.
        eContentUnlockCondition.BossKill => UserContainer.Basic.HighestStage + 1,
        _ => DungeonOf(condition) is { } dungeon ? UserContainer.Dungeon.GetHightstDifficulty(dungeon) : 0,
    };

    /// <summary>Whether a condition has been met at any time, as far as the records tell.</summary>
    public bool Check(eContentUnlockCondition condition, int value) => condition switch
    {
        eContentUnlockCondition.FirstEntry or eContentUnlockCondition.MinigameEnter or eContentUnlockCondition.MinigameExit => false,

        // The current quest and the next boss are still ahead.
        eContentUnlockCondition.GuideQuestComplete or eContentUnlockCondition.GuideQuestDisplay or eContentUnlockCondition.BossKill =>
            GetPlace(condition, GetContentValue(condition)) > GetPlace(condition, value),
        _ => GetContentValue(condition) >= value,
    };

    /// <summary>Unlocks the rows that wait for exactly the present value. One that was passed over is caught up at the next load.</summary>
    public void Observe(eContentUnlockCondition condition)
    {
        int value = GetContentValue(condition);
        foreach (var row in DataTable.I.GetContentUnlockDataList())
        {
            if (!row.IsActive || row.ConditionType != condition || row.ConditionValue != value || UserContainer.Basic.IsUnlock(row))
                continue;

            if (IsTutorialRunning && KindOf(row).HasLesson)
                Conductor?.Run(CoUnlockAfterLesson(row));
            else
                Unlock(row, true);
        }

        UserContainer.I.Save(true);
    }

    public void ObserveCostume(eCostumeGain gain)
    {
        foreach (var costume in DataTable.I.GetCostumeDataList().FindAll(row => row.GainType == gain))
            UserContainer.Costume.CheckGain(costume, 0);
    }

    /// <summary>Its own lesson would be dropped while another runs.</summary>
    private IEnumerator<Wait> CoUnlockAfterLesson(ContentUnlockData row)
    {
        while (IsTutorialRunning)
            yield return Wait.NextFrame;
        if (!UserContainer.Basic.IsUnlock(row))
            Unlock(row, true);
    }

    /// <summary>The row of a content as a whole.</summary>
    private static ContentUnlockData BaseRow(eContentUnlock kind) => DataTable.I.GetContentUnlockData(kind, 0)!;
}
