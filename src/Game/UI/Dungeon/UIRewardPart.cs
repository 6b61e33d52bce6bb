namespace Quorvan;

/// <summary>The strip of a dungeon's rewards: square cells for items, one wide bar for the gold cave.</summary>
public sealed class UIRewardPart : Component
{
    [Bind] private readonly Node Item = null!;
    [Bind] private readonly Node Bar = null!;

    private readonly Dictionary<int, UIGridCellReward> UIGridCellRewards = [];
    private bool IsBarMode;

    private static int GoldRewardTID => eCurrency.Gold.GetID();

    public void SetMode(eBattleContent type) => IsBarMode = type == eBattleContent.GoldCave;

    public void Clear()
    {
        Item.ReleaseChildren();
        Bar.ReleaseChildren();
        UIGridCellRewards.Clear();
    }

    /// <summary>An amount of nothing has no cell.</summary>
    public void Set(int itemTID, string amountText)
    {
        if (itemTID == 0 || amountText is "0" or "")
        {
            UIGridCellRewards.GetValueOrDefault(itemTID)?.SetActive(false);
            return;
        }

        if (!UIGridCellRewards.TryGetValue(itemTID, out var cell))
        {
            UIGridCellRewards[itemTID] = cell = IsBarMode
                ? Assets.CreateNow<UIGridCellReward>(Bar, "UIGridCellRewardBar")
                : Assets.CreateNow<UIGridCellReward>(Item);
        }

        cell.SetActive(true);
        cell.Set(itemTID, amountText, isButton: !IsBarMode, int.TryParse(amountText, out int amount) ? amount : 0);
    }

    /// <summary>Shows what one run would pay now, with the player's gold rate and an armed lucky drop.</summary>
    /// <param name="withLuck">False for any of several runs: only the next is lucky.</param>
    public void SetReward(DungeonData data, int difficulty, UserDungeonPart dungeon, bool withLuck = true)
    {
        int luck = withLuck && dungeon.IsLuckyDrop ? dungeon.DisplayData.LuckyDropMult : 1;
        foreach (var (index, item) in data.RewardTIDList.Index())
        {
            if (item != GoldRewardTID)
            {
                Set(item, $"{data.GetRewardValue(index, difficulty) * luck}");
                continue;
            }

            var gold = StageInfo.GetGoldPerDungeon(data, difficulty, index) * luck;
            Set(item, (gold * (1 + UserContainer.I.GetStatusFloat(eStatus.GoldRate))).ToText());
        }
    }

    /// <summary>Shows what was paid and, after <paramref name="delay"/> real seconds, lets it fly to the currency bar.</summary>
    public IEnumerator<Wait> CoSetAndAttract(RewardInfo rewardInfo, float delay)
    {
        Clear();
        Set(GoldRewardTID, rewardInfo.Gold.ToText());
        foreach (var (item, amount) in rewardInfo.Rewards)
            Set(item, $"{amount}");

        yield return Wait.RealSeconds(delay);
        foreach (var (item, cell) in UIGridCellRewards)
        {
            if (rewardInfo.Rewards.TryGetValue(item, out int amount))
            {
                int icons = Math.Min(amount, AttractSettings.I.MaxSweepAttractCount);
                UI.I.Attract(item, amount, cell.Node.Position, eAttractLocation.Popup, isStay: true, count: icons);
            }
            else
            {
                UI.I.AttractGold(rewardInfo.Gold, cell.Node.Position, eAttractLocation.Popup);
            }
        }

        yield return Wait.RealSeconds(DataTable.Info.RewardAttrackDuration);
    }
}
