namespace Quorvan;

// A source of rewards clears the pending list, grants, and opens the reward popup, which shows the list.
public sealed partial class UserContainer
{
    /// <summary>In the order of granting.</summary>
    public List<Reward> RewardItems { get; } = [];

    /// <summary>One total for each currency, gold first.</summary>
    public SortedDictionary<eCurrency, Reward> RewardCurrencies => field ??= [];

    public bool RewardIsEmpty => RewardItems.Count == 0 && RewardCurrencies.Count == 0;

    public void ClearRewards()
    {
        RewardItems.Clear();
        RewardCurrencies.Clear();
    }

    /// <summary>Like its overloads, this only lists what the caller has granted.</summary>
    public void AddReward(BigValue gold) => TotalOf(eCurrency.Gold).Add(gold);

    public void AddReward(eCurrency currency, int amount)
    {
        if (currency == eCurrency.Gold)
            AddReward(amount);
        else
            TotalOf(currency).Add(amount);
    }

    public void AddReward(eCategory category, int tid, int amount) => RewardItems.Add(new Reward(category, tid, amount));

    /// <summary>Grants an item and lists it. Gear, skills and buddies are not items: they are given through their parts.</summary>
    /// <param name="isManual">The player is looking on, so the farm's display follows.</param>
    /// <param name="divide">A currency gets a line of its own instead of joining its total.</param>
    public void AddItem(int itemTID, int amount, bool isManual = true, bool withRefresh = true, bool divide = false)
    {
        if (DataTable.I.GetItemData(itemTID) is { } item)
            AddItem(item, amount, isManual, withRefresh, divide);
    }

    public void AddItem(ItemData item, int amount, bool isManual = true, bool withRefresh = true, bool divide = false)
    {
        if (item.RewardType != eReward.Currency)
        {
            AddReward(GiveItem(item, amount, isManual), item.TID, amount);
            return;
        }

        Add((eCurrency)item.ID, amount, withRefresh);
        if (divide)
            AddReward(eCategory.None, item.TID, amount);
        else
            AddReward((eCurrency)item.ID, amount);
    }

    private Reward TotalOf(eCurrency currency) =>
        RewardCurrencies.TryGetValue(currency, out var total) ? total : RewardCurrencies[currency] = new Reward(0);

    /// <summary>Answers the category of the item's line. Of a costume or a time box there is one, whatever the amount.</summary>
    private eCategory GiveItem(ItemData item, int amount, bool isManual)
    {
        switch (item.RewardType)
        {
            case eReward.Costume:
                CostumeData.Costumes[item.ID].Give(true);
                return eCategory.Costume;
            case eReward.TimeBox:
                TimeBoxManager.I.AddTimeBox(DataTable.I.GetTimeBoxData(item.ID)!);
                return eCategory.TimeBox;
            case eReward.Moonlight:
                FairyData.AddMoonlightCount(amount);
                if (isManual)
                    FairyFarm.I.UIFairy?.RefreshMoonlight(false);
                break;
            case eReward.Fairy:
                FairyData.AddSummonCount(amount);
                if (isManual)
                    FairyFarm.I.UIFairy?.RefreshSummon();
                break;
            case eReward.BattleItem:
                BonusBoxManager.Content.Log($" Implement BattleItem at GameProcess. ID: {item.ID}");
                break;
            default:
                FenwixLog.LogWarning($"[UserContainer] Purchase RewardType ${item.RewardType} Not implemented.");
                break;
        }

        return eCategory.None;
    }
}
