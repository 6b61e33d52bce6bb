namespace Quorvan;

/// <summary>The reward of one dungeon battle or one sweep: gold, and amounts by item.</summary>
public sealed class RewardInfo
{
    private readonly Dictionary<int, int> rewards = [];
    private readonly HashSet<eCurrency> fakeRewards = [];

    public BigValue Gold { get; set; }
    public IReadOnlyDictionary<int, int> Rewards => rewards;

    /// <summary>Currencies that the views list even while there is no amount.</summary>
    public IReadOnlySet<eCurrency> FakeRewards => fakeRewards;

    public void Clear()
    {
        Gold = 0;
        rewards.Clear();
        fakeRewards.Clear();
    }

    /// <summary>Becomes the reward of so many won runs.</summary>
    public void Set(DungeonData data, int difficulty, int keyCount)
    {
        Clear();
        foreach (var (index, item) in keyCount == 0 ? [] : ItemsOf(data))
        {
            if (item == eCurrency.Gold.GetItemData()!.TID)
                Gold += StageInfo.GetGoldPerDungeon(data, difficulty, index) * keyCount;
            else
                rewards[item] = rewards.GetValueOrDefault(item) + keyCount * data.GetRewardValue(index, difficulty);
        }
    }

    /// <summary>Sets the items of one run to a share of their amounts. A half goes to the even neighbour.</summary>
    public void SetShare(DungeonData data, int difficulty, float share)
    {
        foreach (var (_, item) in ItemsOf(data))
            rewards[item] = 0;
        AddShare(data, difficulty, share);
    }

    /// <summary>Like <see cref="SetShare"/>, on top of the amounts held.</summary>
    public void AddShare(DungeonData data, int difficulty, float share)
    {
        foreach (var (index, item) in ItemsOf(data))
            rewards[item] = rewards.GetValueOrDefault(item) + (int)MathF.Round(data.GetRewardValue(index, difficulty) * share);
    }

    public void SetFake(eCurrency currency) => fakeRewards.Add(currency);

    /// <summary>Items only; the gold stays.</summary>
    public void MutiplyRewards(int factor)
    {
        foreach (var (item, amount) in rewards)
            rewards[item] = amount * factor;
    }

    /// <summary>Pays. <see cref="Gold"/> then holds what was paid, the player's gold rate included.</summary>
    public void Give(bool withRefresh)
    {
        if (Gold > 0)
        {
            Gold *= 1 + UserContainer.I.GetStatusFloat(eStatus.GoldRate);
            UserContainer.I.AddGold(Gold, withRefresh: false);
        }

        foreach (var (item, amount) in rewards)
            UserContainer.I.AddItem(item, amount, isManual: false, withRefresh);
    }

    private static IEnumerable<(int Index, int Item)> ItemsOf(DungeonData data) =>
        data.RewardTIDList.Index().Where(entry => entry.Item != 0);
}
