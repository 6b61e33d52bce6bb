namespace Quorvan;

/// <summary>The fairy farm's upgrades and the capacities that follow from them.</summary>
public sealed partial class FairyFarm : Singleton<FairyFarm>
{
    /// <summary>The row of each upgrade's level; null before the first.</summary>
    public Dictionary<eFairyUpgrade, FairyUpgradeData?> Upgrades { get; } = [];

    public Dictionary<eFairyUpgrade, float> Values { get; } = [];

    /// <summary>The level that a summon brings unless it evolves.</summary>
    public int FairyMinLevel { get; private set; } = 1;

    public int MoonlightMax => (int)Values[eFairyUpgrade.Moonlight];

    /// <summary>Seconds until one summon is back.</summary>
    public float RechargeTime => Values[eFairyUpgrade.Skate];

    public int SummonMax =>
        (int)Values[eFairyUpgrade.Summon]
            + (UserContainer.Shop.ExistsEffect(eItemEffect.FairyBlessing) ? DataTable.Info.FairyBlessingSummonMax : 0);

    public bool IsAvailableMergeReward =>
        DataTable.I.GetFairyMergeRewardDataList().ElementAtOrDefault(UserContainer.Fairy.MergeStep) is { } next
        && UserContainer.Fairy.MergeCount >= next.Count;

    /// <summary>After every load.</summary>
    public void Init()
    {
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList())
            SetValue(upgrade);

        // While the evolution is only a chance, the level below it is the certain one.
        FairyMinLevel = Upgrades[eFairyUpgrade.Evolution]?.ValueList is [var chance, var level] ? (int)level - (chance == 1 ? 0 : 1) : 1;
    }

    public void RechargeFullSummon() => UserContainer.Fairy.SetSummonCount(Math.Max(UserContainer.Fairy.SummonCount, SummonMax));

    /// <summary>The blessing has begun or ended, and with it the larger stock and the quicker merging.</summary>
    public void OnBlessingChanged()
    {
        GameTime.Existing?.RefreshRechargeFairySummon(0);
        Scenes.Only<FairyController>()?.SetAutoMergeTimer();
        UI.Existing?.RefreshFairyBlessing();
    }

    private void SetValue(FairyUpgradeDisplayData upgrade)
    {
        int level = UserContainer.Fairy.UpgradeLevels[upgrade.TID];
        var row = Upgrades[upgrade.Kind] = level > 0 ? DataTable.I.GetFairyUpgradeData(upgrade.Kind, level) : null;
        Values[upgrade.Kind] = row is null ? upgrade.BasicValue : upgrade.Kind switch
        {
            eFairyUpgrade.Skate => upgrade.BasicValue / (row.ValueList[0] + 1),
            eFairyUpgrade.Moonlight or eFairyUpgrade.Summon or eFairyUpgrade.Food => upgrade.BasicValue + row.ValueList[0],
            _ => row.ValueList[0],
        };
    }
}
