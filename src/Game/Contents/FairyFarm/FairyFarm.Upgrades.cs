namespace Quorvan;

// The eight upgrades and the capacities that follow from them.
public sealed partial class FairyFarm
{
    /// <summary>The row of each upgrade's level; null before the first.</summary>
    public Dictionary<eFairyUpgrade, FairyUpgradeData?> Upgrades { get; } = [];

    public Dictionary<eFairyUpgrade, float> Values { get; } = [];

    /// <summary>The level that a summon brings unless it evolves.</summary>
    public int FairyMinLevel { get; private set; } = 1;

    /// <summary>An evolution has become certain, and the lower fairies on the field are still to follow.</summary>
    public bool IsForceEvolution { get; private set; }

    /// <summary>Fairies of this level cannot be merged.</summary>
    public int FairyMaxLevel => (int)Values[eFairyUpgrade.Pedigree];

    /// <summary>The most fairies that the field holds.</summary>
    public int FoodMax => (int)Values[eFairyUpgrade.Food];

    public int MoonlightMax => (int)Values[eFairyUpgrade.Moonlight];
    public int SummonMax => (int)Values[eFairyUpgrade.Summon] + (Blessing is null ? 0 : Info.FairyBlessingSummonMax);

    /// <summary>Seconds until one summon is back.</summary>
    public float RechargeTime => Values[eFairyUpgrade.Skate];

    /// <summary>Buys the next level. Whether the player can pay is the caller's test.</summary>
    /// <param name="costGold">The price below zero, where the row asks for gold.</param>
    public void LevelUp(FairyUpgradeDisplayData displayData, FairyUpgradeData costData, BigValue costGold)
    {
        if (costData.CostType == eCurrency.Gold)
            UserContainer.I.AddGold(costGold);
        else
            UserContainer.I.Add(costData.CostType, -costData.Cost);

        SetLevel(displayData, Record.UpgradeLevels[displayData.TID] + 1);
        GuideQuestObserver.I.Observe(displayData.Kind);
    }

    public void SetLevel(FairyUpgradeDisplayData displayData, int level)
    {
        float before = Values[displayData.Kind];
        Record.UpgradeLevels[displayData.TID] = level;
        SetValue(displayData, isFirst: false);
        float after = Values[displayData.Kind];

        switch (displayData.Kind)
        {
            case eFairyUpgrade.Skate:
                GameTime.Existing?.RefreshRechargeFairySummon((before - after) / displayData.BasicValue);
                break;
            case eFairyUpgrade.Moonlight:
                Record.AddMoonlightCount((int)after - (int)before);
                UIFairy?.RefreshMoonlight(isAnim: false);
                break;
            case eFairyUpgrade.Summon:
                // As many are missing as before, so the time when the stock will be full stays.
                Record.SetSummonCount(Record.SummonCount + (int)after - (int)before);
                UIFairy?.RefreshSummon();
                break;
            case eFairyUpgrade.Food:
                UIFairy?.RefreshFood();
                break;
            case eFairyUpgrade.Evolution when after == 1:
                IsForceEvolution = true;
                break;
            case eFairyUpgrade.Pedigree when before < after && UI.Exists<UIFairyUpgrade>():
                UI.EnqueuePopup<UINewFairyPedigree>(popup => popup.Show((int)before, (int)after));
                break;
        }
    }

    /// <summary>Raises the fairies below <see cref="FairyMinLevel"/>, if an evolution has become certain since the last call.</summary>
    public void ForceEvolution()
    {
        if (!IsForceEvolution)
            return;

        IsForceEvolution = false;
        Controller?.ForceEvolution(FairyMinLevel);
        for (int i = 0; i < Record.FieldTIDs.Count; i++)
            Record.FieldTIDs[i] = Math.Max(Record.FieldTIDs[i], FairyMinLevel);
        StrengthenHero();
    }

    /// <summary>Gives the hero the bonuses of the best fairy on the field.</summary>
    public static void StrengthenHero()
    {
        Record.RefreshStatus();
        Record.Recalc(isMinus: false);
    }

    private void SetValue(FairyUpgradeDisplayData displayData, bool isFirst)
    {
        var kind = displayData.Kind;
        int level = Record.UpgradeLevels[displayData.TID];
        var row = level > 0 ? DataTable.I.GetFairyUpgradeData(kind, level) : null;
        Upgrades[kind] = row;
        Values[kind] = row is null ? displayData.BasicValue : kind switch
        {
            eFairyUpgrade.Skate => displayData.BasicValue / (row.ValueList[0] + 1),
            eFairyUpgrade.Moonlight or eFairyUpgrade.Summon or eFairyUpgrade.Food => displayData.BasicValue + row.ValueList[0],
            _ => row.ValueList[0],
        };

        // While the evolution is only a chance, the level below it is the certain one.
        if (kind == eFairyUpgrade.Evolution && row?.ValueList is [var chance, var evolved] && (chance == 1 || isFirst))
            FairyMinLevel = (int)evolved - (chance == 1 ? 0 : 1);
    }
}
