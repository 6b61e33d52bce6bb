namespace Quorvan;

/// <summary>
/// The progress of a guide or daily quest. Some kinds count the reports that they hear; others read the player's state, and a report
/// only tells them to look again.
/// </summary>
/// <param name="GetUserData">Finds the saved part, which a reload may replace.</param>
public sealed partial class Quest(Func<UserQuestPart> GetUserData)
{
    // A sub-kind that the quest does not use is Max, which no report names.
    public eStatus SubKind_BasicUpgrade { get; private set; } = eStatus.Max;
    public eCategory SubKind_Category { get; private set; } = eCategory.Max;
    public eFairyUpgrade SubKind_FairyUpgrade { get; private set; } = eFairyUpgrade.Max;
    public eBattleContent SubKind_Dungeon { get; private set; } = eBattleContent.Max;
    public int SubKind_ContentUnLock { get; private set; }

    public QuestPartData? PartData { get; private set; }
    public int Goal { get; private set; }

    public eQuest Kind => PartData?.Kind ?? eQuest.None;
    public UserQuestPart UserData => GetUserData();
    public int CountValue { get => UserData.CountValue; set => UserData.CountValue = value; }

    public int Current => IsOutOfReach ? Goal : FromState ?? CountValue;

    /// <summary>Whoever has finished the academy cannot take another lesson, so its quests are given to him.</summary>
    public bool IsComplete => Current >= Goal || (Kind == eQuest.BattleAcademy && IsAcademyFinished());

    public bool IsCountQuest => Kind is not (eQuest.None or eQuest.BasicUpgrade or eQuest.HighestStage or eQuest.HighestFairy
        or eQuest.FairyUpgrade or eQuest.HighestDungeon or eQuest.ResearchLevel);

    /// <summary>The entry that names the sub-kind; empty for kinds that have none.</summary>
    public string QuestSubKindKey => Kind switch
    {
        eQuest.BasicUpgrade => Localizing.GetKey(SubKind_BasicUpgrade),
        eQuest.Gacha => Localizing.GetKey(SubKind_Category),
        eQuest.FairyUpgrade => Localizing.GetKey(SubKind_FairyUpgrade),
        eQuest.DungeonClear or eQuest.HighestDungeon => Localizing.GetKey(SubKind_Dungeon),
        _ => "",
    };

    /// <summary>What the player has of it; null for the kinds that count their reports. A kind without a line here does not compile.</summary>
    private int? FromState => Kind switch
    {
        eQuest.None => 0,
        eQuest.BasicUpgrade => UserContainer.Basic.BasicUpgradeLevels.GetValueOrDefault(SubKind_BasicUpgrade),
        eQuest.HighestStage => UserContainer.Basic.HighestStage,
        eQuest.HighestFairy => UserContainer.Fairy.DiscoveredFairyLevel,
        eQuest.FairyUpgrade =>
            UserContainer.Fairy.UpgradeLevels.GetValueOrDefault(DataTable.I.GetFairyUpgradeDisplayData(SubKind_FairyUpgrade)!.TID),
        eQuest.HighestDungeon => UserContainer.Dungeon.GetHightstDifficulty(SubKind_Dungeon),
        eQuest.Minigame => ContentObserver.I.MinigameHighestStage,
        eQuest.DailyQuestCompleteAll => DailyQuestObserver.I.CountOthersComplete(),
        eQuest.ResearchLevel => UserContainer.Lab.GetTotalLevel(),
        eQuest.TimeBox => UserContainer.TimeBox.Count,
        eQuest.MonsterKill or eQuest.BossMonsterKill or eQuest.StageClear or eQuest.DungeonClear or eQuest.ContentUnlock or eQuest.Ads
            or eQuest.Gacha or eQuest.GachaCount or eQuest.GachaGearCount or eQuest.GachaSkillCount or eQuest.GachaBuddyCount
            or eQuest.GachaTreasureCount or eQuest.FairySummon or eQuest.FairyMerge or eQuest.MinigamePlay or eQuest.BattleAcademy
            or eQuest.VantorPassLevel or eQuest.CostumeLevelUp or eQuest.DroneAmmo => null,
    };

    /// <summary>The player sees no videos, or the remote configuration has switched the feature off.</summary>
    private bool IsOutOfReach => Kind switch
    {
        eQuest.Ads => UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds),
        eQuest.DroneAmmo => !DroneManager.IsEnabled,
        eQuest.TimeBox => !TimeBoxManager.IsEnabled,
        _ => false,
    };

    public bool IsKind(eQuest kind) => PartData?.Kind == kind;

    /// <summary>Takes over what a row asks for; the saved count stays.</summary>
    public void Set(int partTID, int goal)
    {
        PartData = DataTable.I.GetQuestPartData(partTID);
        Goal = goal;
        SubKind_BasicUpgrade = SubKindIf(Kind == eQuest.BasicUpgrade, eStatus.Max);
        SubKind_Category = SubKindIf(Kind == eQuest.Gacha, eCategory.Max);
        SubKind_FairyUpgrade = SubKindIf(Kind == eQuest.FairyUpgrade, eFairyUpgrade.Max);
        SubKind_Dungeon = SubKindIf(Kind is eQuest.DungeonClear or eQuest.HighestDungeon, eBattleContent.Max);
        SubKind_ContentUnLock = Kind == eQuest.ContentUnlock ? int.Parse(PartData!.SubKind) : 0;
    }

    /// <summary>Like its overloads, answers whether the report concerns this quest, be it counted or read.</summary>
    public bool Observe(eQuest kind)
    {
        if (!IsKind(kind))
            return false;

        if (kind == eQuest.ContentUnlock)
            CountValue = Goal;
        else if (FromState is null)
            CountValue++;
        return true;
    }

    public bool Observe(eStatus upgrade) => upgrade == SubKind_BasicUpgrade;

    public bool Observe(eFairyUpgrade upgrade) => upgrade == SubKind_FairyUpgrade;

    public bool Observe(eCategory gacha, int count) => CountIf(gacha == SubKind_Category || Kind == eQuest.GachaCount, count);

    public bool Observe(eBattleContent dungeon, int count) => CountIf(dungeon == SubKind_Dungeon, count);

    private static bool IsAcademyFinished()
    {
        var academy = UserContainer.BattleAcademy;
        if (academy.Step != DataTable.I.BattleAcademyLastStep)
            return false;

        DataTable.I.GetLastOrderedBattleAcademies(academy.Step, out int lastCommon, out int lastUncommon);
        return academy.CommonOrder == lastCommon && academy.UncommonOrder == lastUncommon;
    }

    private bool CountIf(bool isMeant, int count)
    {
        if (isMeant)
            CountValue += count;
        return isMeant;
    }

    private T SubKindIf<T>(bool isUsed, T unused) where T : struct, Enum => isUsed ? Enum.Parse<T>(PartData!.SubKind) : unused;
}
