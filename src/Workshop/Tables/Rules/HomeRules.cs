namespace Quorvan.Workshop;

/// <summary>The fairy farm, the lab, the academy and meditation.</summary>
public sealed class HomeRules(TableSet tables) : TableRules(tables)
{
    private const int LabSlots = 3;
    private const string NoGold = "gold is too large a number for a plain price";

    protected override void Check()
    {
        CheckFairies();
        Rows<FairyUpgradeDisplayData>().ForEach(CheckFairyUpgrade);
        CheckLabTree();
        CheckLabEffects();
        CheckAcademy();
        CheckMeditation();
    }

    private List<FairyUpgradeData> Levels(eFairyUpgrade kind) =>
        Rows<FairyUpgradeData>(row => Get<FairyUpgradeDisplayData>(row.DisplayTID).Kind == kind);

    private List<LabData> Research(eStatus status) => Rows<LabData>(row => Get<LabPartData>(row.PartTID).SubKind == status);

    private void CheckFairies()
    {
        Exactly(Rows<FairyBucketData>(), row => row.Kind, Members<eFairyBucket>());
        Exactly(Rows<FairyUpgradeDisplayData>(), row => row.Kind, Members<eFairyUpgrade>());
        Covers(Rows<FairyUpgradeData>(), row => row.DisplayTID, Rows<FairyUpgradeDisplayData>().Select(row => row.TID));
        NeverFalls(Rows<FairyUpgradeDisplayData>().OrderBy(row => row.SortOrder), row => row.UnlockLevel);
        foreach (var row in Rows<FairyUpgradeData>())
            Expect(row, row.CostType == eCurrency.Gold == row.Gold_Correct > 0, "a price in gold, and no other, has a factor");
        foreach (var row in Rows<FairyMergeRewardData>())
            Expect(row, IsMailable(row.RewardTID), "may be mailed, so it must be a currency or a costume");
    }

    private void CheckFairyUpgrade(FairyUpgradeDisplayData upgrade)
    {
        if (Levels(upgrade.Kind) is not [.., var last] levels)
            return;

        Counts(levels, row => row.Level);
        if (upgrade.Kind != eFairyUpgrade.Evolution)
        {
            Rises(levels, row => row.ValueList[0]);
            NeverFalls(levels, row => row.Cost);
        }

        switch (upgrade.Kind)
        {
            case eFairyUpgrade.Pedigree:
                Counts(levels, row => (int)row.ValueList[0], from: (int)upgrade.BasicValue + 1);
                Expect(last, last.ValueList[0] == Rows<FairyData>().Count, "must lead to the last fairy");
                Expect(upgrade, Math.Max(upgrade.UnlockLevel, Info.FairyOpenUpgradeLevel) <= upgrade.BasicValue, "would never open");
                break;
            case eFairyUpgrade.Moonlight or eFairyUpgrade.Summon or eFairyUpgrade.Food:
                Expect(upgrade, upgrade.BasicValue > 0, "a new farm would have no room");
                break;
            case eFairyUpgrade.Evolution:
                CheckEvolution(upgrade, levels);
                break;
            case eFairyUpgrade.Skate:
                Expect(upgrade, upgrade.BasicValue > 0, "is divided by");
                break;
            case eFairyUpgrade.NewFamily:
                Expect(last, last.ValueList[0] < 0.5, "newcomers would fill the field");
                break;
            case eFairyUpgrade.Magnet:
                Expect(last, levels.Count == 1 && last.ValueList[0] == Info.FairyNormalAutoMergeDelay, "tells FairyNormalAutoMergeDelay");
                break;
        }
    }

    private void CheckEvolution(FairyUpgradeDisplayData upgrade, List<FairyUpgradeData> levels)
    {
        Expect(upgrade, upgrade.BasicValue == 0 && upgrade.UnlockLevel > Info.FairyOpenAutoMergeLevel, "starts at 0, after auto merging");
        Expect(levels[^1], levels[^1].ValueList[0] == 1 && levels[^1].ValueList[1] < Rows<FairyData>().Count, "ends sure, below the top");

        var pedigree = Levels(eFairyUpgrade.Pedigree);
        long spent = 0;
        foreach (var (i, row) in levels.Index())
        {
            var chance = i % 2 == 0 ? 0.5f : 1;
            var level = i / 2 + 2;
            spent += row.Cost;
            Expect(row, row.ValueList.SequenceEqual([chance, level]), $"[{chance} {level}] comes next: half of the summons, then all");
            long grown = pedigree.Where(cap => cap.ValueList[0] <= level).Sum(cap => (long)cap.Cost);
            Expect(row, chance < 1 || spent > 2 * grown, "summoning a level must cost over twice its pedigree", nameof(row.Cost));
        }
    }

    private void CheckLabTree()
    {
        var rows = Rows<LabData>();
        int lastStep = rows.Max(row => row.Step);
        Covers(rows, row => row.PartTID, Rows<LabPartData>().Select(part => part.TID));
        Counts(rows.DistinctBy(row => row.Step), row => row.Step);
        foreach (var step in rows.GroupBy(row => row.Step))
            Counts(step, row => row.Order);

        foreach (var row in rows)
        {
            Expect(row, row.Order <= LabSlots, $"a step has {LabSlots} places");
            Expect(row, row.CostType is not (eCurrency.Gold or eCurrency.None), NoGold);
            Expect(row, row.RequireTIDList.Any(tid => tid != 0) == row.Step > 1, "all but the first step build on something");
            Expect(row, row.RequireTIDList.All(tid => tid == 0 || Get<LabData>(tid).Step == row.Step - 1), "must lie in the step before");
            Expect(row, row.Step == lastStep || rows.Any(next => next.RequireTIDList.Contains(row.TID)), "leads nowhere");
            if (rows.Count(other => other.Step == row.Step) == 2 && rows.Count(other => other.Step == row.Step - 1) == 2)
                Expect(row, row.RequireTIDList.All(tid => tid == 0 || Get<LabData>(tid).Order == row.Order), "no line reaches across");
        }
    }

    private void CheckLabEffects()
    {
        static int Last(LabData row) => row.Value + (row.MaxLevel - 1) * row.ValueIncrease;

        // Of the drone's charging times the shortest counts.
        var charging = Research(eStatus.DroneAutoCharge);
        Follows(charging, (before, row) => row.Value < Last(before), "must be below that of the study before");
        charging.ForEach(row => Expect(row, (row.MaxLevel == 1 || row.ValueIncrease < 0) && Last(row) > 0, "must fall, but not to 0"));

        if (Research(eStatus.LabResearchReduce) is [.., var last] savings)
            Expect(last, savings.Sum(Last) < 80, "together they would save 80 percent or more", nameof(last.Value));
    }

    private void CheckAcademy()
    {
        var rows = Rows<BattleAcademyData>();
        Covers(rows, row => row.PartTID, Rows<BattleAcademyPartData>().Select(part => part.TID));
        NeverFalls(rows, row => row.Step);
        Counts(rows.DistinctBy(row => row.Step), row => row.Step);
        NeverFalls(rows.Where(row => !row.IsUncommon && row.Stage > 0), row => row.Stage);
        foreach (var step in rows.GroupBy(row => row.Step))
        {
            var common = step.Where(row => !row.IsUncommon).ToList();
            Covers(step, row => (row.Step, row.IsUncommon), [(step.Key, false), (step.Key, true)]);
            Follows(step, (before, row) => row.IsUncommon || !before.IsUncommon, "the common track stands first");
            Counts(common, row => row.Order);
            NeverFalls(common, row => row.Stage);
            Rises(step.Except(common), row => row.Order);
            foreach (var row in step)
            {
                Expect(row, row.Stage == common.Find(rung => rung.Order == row.Order)?.Stage, "must match a common lesson");
                Expect(row, row.Order > 2 || row.Stage == 0, "the first two rungs of a step are open at once");
                Expect(row, row.CostType is not (eCurrency.Gold or eCurrency.None), NoGold);
            }
        }
    }

    private void CheckMeditation()
    {
        eStatus[] slots = [eStatus.GoldRate, eStatus.AttackRate, eStatus.CoolTimeRate];
        var buffs = Rows<MeditationBuffData>();
        Covers(buffs, row => row.Kind, slots);
        int needed = Rows<ShopData>(row => row.ItemEffect == eItemEffect.AutoMeditation).Select(row => row.UnlockValue)
            .Append(Info.MeditationFreeLevel).Max();
        foreach (var (i, row) in buffs.Index())
        {
            Expect(row, Array.IndexOf(slots, row.Kind) == i, $"saves and the screen know the order {string.Join(", ", slots)}");
            Expect(row, row.MaxLevel >= needed, $"the free buff or the shop counts on level {needed}");
        }
    }
}
