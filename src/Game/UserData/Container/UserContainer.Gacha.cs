namespace Quorvan;

// Draws. Every item is drawn by itself from the column of the gacha's level; the screens test the balance first.
public sealed partial class UserContainer
{
    private const float WholeColumn = 100;

    private readonly Dictionary<eCategory, List<GachaItem>> gachaOdds = [];

    /// <summary>Of the last draw, in its order.</summary>
    public List<int> GachaResultItems { get; } = [];

    /// <summary>The item that first raised the gacha's level, or -1.</summary>
    public int GachaLevelUpIndex { get; private set; } = -1;

    public int GachaLevelUpBeforeLevel { get; private set; }
    public int GachaLevelUpAfterLevel { get; private set; }

    /// <summary>In a draw that raised no level, the first item after which the next one was near, or -1.</summary>
    public int GachaLevelUpImminentIndex { get; private set; } = -1;

    public int GachaLevelUpImminentExp { get; private set; }

    /// <summary>For each level, how far a roll ranges: grades that need more days of attendance are left out.</summary>
    public Dictionary<eCategory, List<float>> GachaProbabilitySums { get; } = [];

    public void RecalcGachaProbabilitySums()
    {
        var firstGated = DataTable.I.GetGachaGradeDataList().Find(row => row.UnlockAttendance != 0)?.Grade ?? eGrade.None;
        foreach (var category in ShopData.Gachas.Keys)
        {
            List<float> sums = GachaProbabilitySums[category] = [];
            foreach (var level in DataTable.I.GetGachaDataList(category)!)
                sums.Add(level.HighGrade < firstGated ? WholeColumn : SumGachaProbability(category, sums.Count));
        }
    }

    /// <param name="isFree">A cheat: nothing is paid.</param>
    public void Gacha(eCategory category, eGachaQuantity kind, bool isFree = false)
    {
        var gacha = ShopData.Gachas[category];
        if (!isFree)
            PayGacha(gacha, kind);

        BeginDraw();
        int count = gacha.Numbers[kind];
        var counter = category switch
        {
            eCategory.Gear => eQuest.GachaGearCount,
            eCategory.Skill => eQuest.GachaSkillCount,
            _ => eQuest.GachaBuddyCount,
        };
        bool hasRareItem = false;
        for (int i = 0; i < count; i++)
        {
            var item = GetItemPart(category, GetGachaTID(category))!;
            item.Give(1);
            RecordDraw(gacha, item.TID);
            PassManager.I.CountPassQuest(counter, 1);
            hasRareItem |= item.Grade >= eGrade.Legendary;
        }

        RecalcItems(category);
        gacha.SetNumbers();
        EndDraw(category);
        Save(hasRareItem);
    }

    public static int CountOfTreasures(eGachaQuantity kind) => kind == eGachaQuantity.Small ? 1 : 10;

    /// <summary>Answers the copies drawn of each treasure. Those that no longer fit are paid back in rainbow stones.</summary>
    public Dictionary<int, int>? GachaTreasure(eGachaQuantity kind)
    {
        BeginDraw();
        var gacha = ShopData.Gachas[eCategory.Treasure];
        if (DataTable.I.GetGachaTreasureDataByLevel(gacha.Level) is not { Count: > 0 } weights)
        {
            CDebug.LogError("Gacha", "FF5678", $"가챠 레벨에 해당하는 데이터가 없읍니다. 레벨: {gacha.Level}");
            return null;
        }

        int count = CountOfTreasures(kind), total = DataTable.I.GetGachaTreasureDataTotalProb(gacha.Level);
        Add(eCurrency.RainbowStone, -count * DataTable.Info.TreasureGachaCost);
        Dictionary<int, int> drawn = [];
        for (int i = 0; i < count; i++)
        {
            int roll = Well512.Range(0, total);
            int tid = weights.Find(treasure => (roll -= treasure.Weight) < 0).TID;
            drawn.Increase(tid, 1);
            RecordDraw(gacha, tid);
        }

        foreach (var (tid, copies) in drawn)
        {
            if (TreasureData.AddTreasure(tid, copies) is > 0 and var surplus)
                Add(eCurrency.RainbowStone, surplus * DataTable.I.GetGachaTreasureData(tid)!.Payback);
        }

        Recalc(eRecalc.Treasure | eRecalc.NoToast);
        GachaLevelUpAfterLevel = gacha.Level;
        if (GachaLevelUpIndex < 0)
            GachaLevelUpBeforeLevel = gacha.Level;
        EndDraw(eCategory.Treasure);
        return drawn;
    }

    /// <summary>The fixed first draw of gear or skills. Played again, it shows the same items but gives none.</summary>
    public void GachaTutorial(eCategory category)
    {
        BeginDraw();
        if (category is not (eCategory.Gear or eCategory.Skill))
            return;

        GachaResultItems.AddRange(DataTable.I.GetTutorialSupplyDataList(category).ConvertAll(row => row.ItemTID));
        if (!GetItemPart(category, GachaResultItems[0])!.IsOwned)
        {
            foreach (int tid in GachaResultItems)
            {
                GetItemPart(category, tid)!.Give(1);
                ShopData.Gachas[category].AddExp(1);
            }
        }

        RecalcItems(category);
    }

    /// <summary>One pick of gear, a skill or a buddy at the gacha's level; nothing is given.</summary>
    public int GetGachaTID(eCategory category)
    {
        int column = ShopData.Gachas[category].Level - 1;
        float roll = Chance.Range(0f, GachaProbabilitySums[category][column]), reached = 0;
        var odds = GachaOdds(category);
        return (odds.Find(row => IsDrawable(category, row) && (reached += row.Weights[column]) > roll) ?? odds[0]).TID;
    }

    /// <summary>Every item of a category with its weight at a level, also those whose grade is still locked.</summary>
    public List<GachaWeight> GetGachaWeights(eCategory category, int column) =>
        GachaOdds(category).ConvertAll(row => new GachaWeight(GetItemPart(category, row.TID)!, row.Weights[column]));

    /// <summary>The days of attendance that are still missing before a grade turns up in draws.</summary>
    public int GetDaysUntilDrawable(eGrade grade) =>
        Math.Max(0, DataTable.I.GetGachaGradeData(grade).UnlockAttendance - AccountData.AttendanceCount);

    /// <summary>Grants and lists the lowest level's gift that is due. It is marked in the same step, so no save can come between.</summary>
    public void GiveGachaLevelUpReward(eCategory category)
    {
        var gacha = ShopData.Gachas[category];
        var reward = DataTable.I.GetGachaLevelUpRewardData(category, gacha.ReceivedSummonRewardLevel + 1)!;
        ClearRewards();
        if (reward.RewardType == eReward.Currency)
            AddItem(reward.RewardTID, reward.RewardAmount, divide: true);
        else if (reward.GetRewardCategory() is not eCategory.None and var kind)
            GiveCopies(kind, reward.RewardTID, reward.RewardAmount);
        gacha.ReceiveSummonReward();
    }

    private bool IsDrawable(eCategory category, GachaItem row) => GetDaysUntilDrawable(GetItemPart(category, row.TID)!.Grade) == 0;

    private List<GachaItem> GachaOdds(eCategory category) => gachaOdds.GetValueOrDefault(category) ?? (gachaOdds[category] = category switch
    {
        eCategory.Gear => DataTable.I.GetGachaGearDataList().Origin.ConvertAll(row => new GachaItem(row.TID, row.ProbabilityList)),
        eCategory.Skill => DataTable.I.GetGachaSkillDataList().Origin.ConvertAll(row => new GachaItem(row.TID, row.ProbabilityList)),
        eCategory.Buddy => DataTable.I.GetGachaBuddyDataList().Origin.ConvertAll(row => new GachaItem(row.TID, row.ProbabilityList)),
        _ => [],
    });

    private float SumGachaProbability(eCategory category, int column)
    {
        float sum = 0;
        foreach (var row in GachaOdds(category).Where(row => IsDrawable(category, row)))
            sum += row.Weights[column];
        return sum;
    }

    private void PayGacha(UserShopGachaPart gacha, eGachaQuantity kind)
    {
        if (kind == eGachaQuantity.Free)
            gacha.CalcFreeCost();
        else if (kind == eGachaQuantity.Small)
            Add(eCurrency.Dia, -DataTable.Info.GachaSmallCost);
        else if (GetCurrency(gacha.Category) > 0)
            Add(gacha.Category.ToCurrency(), -1);
        else
            Add(eCurrency.Dia, -DataTable.Info.GachaLargeCost);
    }

    private void BeginDraw()
    {
        GachaResultItems.Clear();
        GachaLevelUpIndex = GachaLevelUpImminentIndex = -1;
        GachaLevelUpBeforeLevel = GachaLevelUpAfterLevel = 0;
    }

    /// <summary>Lists the item, counts its experience and notes where the reveal shows its banner.</summary>
    private void RecordDraw(UserShopGachaPart gacha, int tid)
    {
        int index = GachaResultItems.Count, levelBefore = gacha.Level;
        GachaResultItems.Add(tid);
        gacha.AddExp(1);
        if (GachaLevelUpIndex >= 0)
            return;

        if (gacha.Level > levelBefore)
        {
            GachaLevelUpIndex = index;
            GachaLevelUpImminentIndex = -1;
            GachaLevelUpBeforeLevel = levelBefore;
            GachaLevelUpAfterLevel = gacha.Level;
        }
        else if (GachaLevelUpImminentIndex < 0 && gacha.IsLevelUpImminent)
        {
            GachaLevelUpImminentIndex = index;
            GachaLevelUpImminentExp = gacha.Exp;
        }
    }

    private void EndDraw(eCategory category)
    {
        GuideQuestObserver.I.Observe(category, GachaResultItems.Count);
        if (GachaLevelUpIndex >= 0)
            AnalyticsManager.I.LogEvent("Achieve", "Category", $"{category}GachaLevel", "Step", GachaLevelUpAfterLevel);
    }

    private sealed record GachaItem(int TID, IReadOnlyList<float> Weights);
}
