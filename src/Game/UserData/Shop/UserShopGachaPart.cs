namespace Quorvan;

/// <summary>One gacha. Each drawn item is a point of experience toward better odds; draws for videos make all draws larger.</summary>
public sealed class UserShopGachaPart
{
    public eCategory Category;
    public int CumulativeExp;

    /// <summary>Draws for a video: ever made, left today, and when the next is allowed.</summary>
    public int AdsCumulativeChance;

    public int AdsRemainedChance = DataTable.Info.GachaDailyAdChance;
    public DateTime AdsWaitingEndTime = Clock.Now;
    public int ReceivedSummonRewardLevel;

    public int Level => CurrentData.Level;

    /// <summary>Within the current level.</summary>
    public int Exp { get; private set; }

    /// <summary>Items in a draw of each size.</summary>
    public Dictionary<eGachaQuantity, int> Numbers { get; } = [];

    public GachaData CurrentData { get; private set; } = null!;

    /// <summary>Null at the last level.</summary>
    public GachaData? NextData { get; private set; }

    public GachaData LastData => Levels[^1];
    public bool IsSummonRewardAvailable => ReceivedSummonRewardLevel + 1 < Level;
    public bool IsLevelUpImminent => NextData is not null && (float)Exp / NextData.NeedExp >= DataTable.Info.GachaLevelUpImminent;

    private ReadOnlyList<GachaData> Levels => DataTable.I.GetGachaDataList(Category)!;

    public void Init(eCategory category)
    {
        Category = category;
        CalcLevel();
        SetNumbers();
    }

    /// <summary>At the last level, experience is no longer counted.</summary>
    public void AddExp(int exp)
    {
        if (NextData is not null)
            SetExp(CumulativeExp + exp);
    }

    public void SetExp(int cumulativeExp)
    {
        CumulativeExp = cumulativeExp;
        CalcLevel();
    }

    public void CalcLevel()
    {
        var levels = Levels;
        int next = 1;
        for (Exp = CumulativeExp; next < levels.Count && Exp >= levels[next].NeedExp; next++)
            Exp -= levels[next].NeedExp;
        CurrentData = levels[next - 1];
        NextData = next < levels.Count ? levels[next] : null;
    }

    /// <summary>The free size grows with the videos, and the others with it.</summary>
    public void SetNumbers()
    {
        for (var kind = eGachaQuantity.Free; kind < eGachaQuantity.Max; kind++)
            Numbers[kind] = GetNumber(kind, 0);
    }

    /// <summary>What the screens promise for after the next video.</summary>
    public int GetNextNumber(eGachaQuantity kind) => GetNumber(kind, 1);

    /// <summary>Uses up one draw for a video.</summary>
    public void CalcFreeCost()
    {
        AdsRemainedChance--;
        AdsCumulativeChance++;
        AdsWaitingEndTime = Clock.Now.AddMinutes(DataTable.Info.GachaAdWaitingTime);
    }

    public void ResetAdsRemainedChance() => AdsRemainedChance = DataTable.Info.GachaDailyAdChance;

    public void ReceiveSummonReward() => ReceivedSummonRewardLevel += IsSummonRewardAvailable ? 1 : 0;

    private int GetNumber(eGachaQuantity kind, int ahead)
    {
        int freeNumber = kind == eGachaQuantity.Free ? 0 : GetNumber(eGachaQuantity.Free, ahead);
        return DataTable.I.GetGachaNumberData(kind).GetNumber(AdsCumulativeChance + ahead, freeNumber);
    }
}
