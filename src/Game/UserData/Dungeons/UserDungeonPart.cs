namespace Quorvan;

/// <summary>One key dungeon: how far the player has come, today's keys, and how near the next lucky drop is.</summary>
public sealed class UserDungeonPart
{
    public int TID;

    /// <summary>The highest that is open; those below are cleared.</summary>
    public int Difficulty = 1;

    /// <summary>The one last played or chosen.</summary>
    public int LastDifficulty = 1;

    public int AdsRemainedChance;
    public int FreeKeyCount;

    /// <summary>Keys used since the last lucky drop or daily reset.</summary>
    public int DailyKeyConsumeCount;

    /// <summary>Percent that unlucky rolls have added to the chance.</summary>
    public int LuckyDropPercectStack;

    /// <summary>The last roll, or one of the marks of <see cref="LuckyDropManager"/>.</summary>
    public int LuckyDropNum = LuckyDropManager.MAKE_LUCKYDROP_NUM;

    /// <summary>The next clear pays a lucky drop.</summary>
    public bool IsLuckyDrop;

    public UserDungeonPart()
    {
    }

    public UserDungeonPart(int tid)
    {
        Init(DataTable.I.GetDungeonDisplayData(tid)!);
        Reset();
    }

    public DungeonDisplayData DisplayData { get; private set; } = null!;
    public bool IsFinalDifficulty { get; set; }

    /// <summary>A single key was used, so leaving the battle rolls for a lucky drop.</summary>
    public bool NeedCalcLuckyDrop { get; private set; }

    public int HighestDifficulty => Difficulty - 1;
    public int UsableKeyCount => FreeKeyCount + BoughtKeys;
    public bool WatchableAd => FreeKeyCount == 0 && BoughtKeys == 0 && AdsRemainedChance > 0;
    public int LuckyDropTotalPercent => DisplayData.LuckyDropPercent + LuckyDropPercectStack;

    public int DailyKeyCount =>
        DisplayData.DailyKeyCount
            + (UserContainer.Shop.ExistsEffect(eItemEffect.FairyBlessing) ? DataTable.Info.FairyBlessingDungeonMax : 0);

    private int BoughtKeys => UserContainer.Basic.Currencies[DisplayData.CostType];

    public void Init(DungeonDisplayData row)
    {
        TID = row.TID;
        DisplayData = row;
    }

    public void Reset()
    {
        ResetFreeKeyCount();
        ResetAdsRemainedChance();
        ResetDailyLuckyDrop();
    }

    public void ResetFreeKeyCount() => FreeKeyCount = DailyKeyCount;

    public void ResetAdsRemainedChance() => AdsRemainedChance = DisplayData.DailyAdChance;

    /// <summary>Once two difficulties are cleared, the first clear of each day is lucky.</summary>
    public void ResetDailyLuckyDrop()
    {
        DailyKeyConsumeCount = 0;
        LuckyDropPercectStack = 0;
        LuckyDropNum = LuckyDropManager.MAKE_LUCKYDROP_NUM;
        if (HighestDifficulty < 2)
            return;

        IsLuckyDrop = true;
        LuckyDropManager.LOG("일간 초기화로 강제 발동되게 변경");
    }

    /// <summary>The reward of a video.</summary>
    public void AddFreeKey()
    {
        if (!AdsPlayer.I.IsPayingForYesterday)
            AdsRemainedChance--;
        UserContainer.I.Add(DisplayData.CostType, DataTable.Info.DungeonAdKey);
    }

    /// <summary>Free keys go first. The caller has tested <see cref="UsableKeyCount"/>.</summary>
    public void UseKey(int count)
    {
        DailyKeyConsumeCount += count;
        int free = Math.Min(FreeKeyCount, count), bought = count - free;
        FreeKeyCount -= free;
        if (bought == 0)
            UserContainer.I.RefreshAfterCurrencyGain(DisplayData.CostType);
        else if (UserContainer.I.Check(DisplayData.CostType, bought))
            UserContainer.I.Add(DisplayData.CostType, -bought);
        else
            return;

        // Only the keys of the last payment count: one free and one bought key also earn a roll.
        NeedCalcLuckyDrop |= (bought > 0 ? bought : free) == 1 && !IsLuckyDrop;
    }

    /// <summary>After a clear of <paramref name="difficulty"/>.</summary>
    public void OpenNextDifficulty(int difficulty)
    {
        LastDifficulty = difficulty;
        if (difficulty == Difficulty && !IsFinalDifficulty)
        {
            AnalyticsManager.I.LogEvent("PlayContent", "Category", DisplayData.Type.ToString(), "Step", Difficulty);
            AddDifficulty(1);
        }

        GuideQuestObserver.I.Observe(DisplayData.Type, 1);
        if (ContentObserver.ConditionOf(DisplayData.Type) is { } condition)
            ContentObserver.I.Observe(condition);
    }

    public void SetDifficulty(int difficulty) => Difficulty = LastDifficulty = difficulty;

    public void AddDifficulty(int difficulty) => SetDifficulty(Difficulty + difficulty);

    /// <summary>When a battle is left or a sweep ends: a lucky drop is used up, or the next one is rolled for.</summary>
    public void OnLeaveLuckyEvent()
    {
        if (!IsLuckyDrop)
        {
            CalcLuckyDrop();
            return;
        }

        DailyKeyConsumeCount = 0;
        LuckyDropPercectStack = 0;
        LuckyDropNum = LuckyDropManager.NO_LUCKYDROP_NUM;
        IsLuckyDrop = NeedCalcLuckyDrop = false;
        LuckyDropManager.LOG("스테이지 나감 + 변수 초기화");
    }

    public void CalcLuckyDrop()
    {
        if (NeedCalcLuckyDrop)
            IsLuckyDrop = LuckyDropManager.CalcLuckyDrop(this, ref DailyKeyConsumeCount, ref LuckyDropNum, ref LuckyDropPercectStack);
        else
            LuckyDropManager.LOG("스킵 - 열쇠 소모 안 됬음.");
        NeedCalcLuckyDrop = false;
    }
}
