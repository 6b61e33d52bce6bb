/*
 * Runs one visit to the fairy farm. TendFarm buys upgrades first, then repeats a round of
 * summoning, merging and, if nothing merged, emptying a bucket, until a round achieves nothing or
 * the time is up; the merge rewards come last. CanSummon steers both the long press and the end of
 * the loop. A press that fails ends the visit at once, without the rewards.
 */
namespace Quorvan;

// The fairy farm: he summons what he can, drags twins together, empties the buckets and buys upgrades.
public sealed partial class SimulatedPlayer
{
    /// <summary>
    /// Looked at only between rounds, so the last round may run past it.
    /// </summary>
    private const double LongestFarmSeconds = 90;

    private static FairyFarm Farm => FairyFarm.I;

    /// <summary>
    /// Needs a summon left, the moonlight for it and room on the field; the press is held only
    /// while all three last.
    /// </summary>
    private static bool CanSummon => UserContainer.Fairy.SummonCount > 0
        && UserContainer.Fairy.MoonlightCount >= DataTable.Info.FairyMoonlightCost && Farm.FieldFairyCount < Farm.FoodMax;

    private void TendFarm()
    {
        if (!IsOpen(eContentUnlock.Fairy) || !OpenTab(UIGameTab.eTab.Fairy))
            return;

        var display = Farm.UIFairy!;
        BuyFairyUpgrades(display.Node);
        for (double end = Clock.RealTime + LongestFarmSeconds; Clock.RealTime < end;)
        {
            // With nothing left to summon, the same press calls a bucket.
            if (!hand.Hold(display.GetSummonButtonTransform(), () => CanSummon && Hand.TopPopup is null))
                return;

            host.Run(LookSeconds);
            // The order matters: a bucket is tried only when no pair was found, and the loop goes
            // on while summoning is still possible.
            if (!MergeTwins() && !EmptyBucket() && !CanSummon)
                break;
        }

        TapAll(() => Farm.IsAvailableMergeReward ? Hand.Find(display.Node, $"MergeRewardUI/{nameof(UIGridCellReward)}") : null);
    }

    /// <summary>One round of merges. He lines the fairies up first, or in a crowd he would catch the wrong one.</summary>
    private bool MergeTwins()
    {
        // Pairs fairies of equal level and drops the odd one: five of level 3 give chunks of 2, 2
        // and 1, so two pairs. Those at the highest level are left out.
        var pairs = Farm.Controller!.Fairies.Where(fairy => fairy.Level < Farm.FairyMaxLevel).GroupBy(fairy => fairy.Level)
            .SelectMany(twins => twins.Chunk(2)).Where(pair => pair.Length == 2).ToList();
        if (pairs.Count == 0 || !hand.Tap(Farm.UIFairy!.Node, "SortButton"))
            return false;

        hand.Pause();
        // TakeWhile asks again before each pair, so a popup or lesson that a merge brings up stops
        // the remaining drags.
        foreach (var pair in pairs.TakeWhile(_ => Hand.TopPopup is null && !ContentObserver.I.IsTutorialRunning))
        {
            // The pairs were picked before the first drag, so either fairy may be gone or out of
            // reach by its turn.
            if (Array.TrueForAll(pair, fairy => fairy.IsAlive() && fairy.IsReachable))
                hand.Drag(pair[0].Node, pair[1].Node);
        }

        return true;
    }

    private bool EmptyBucket() => hand.WatchesVideos && Farm.Controller!.Buckets is [var bucket, ..]
        && hand.Tap(Farm.UIFairy!.Node, "SortButton") && hand.Tap(bucket.Node);

    private void BuyFairyUpgrades(Node display)
    {
        if (!DataTable.I.GetSortedFairyUpgradeDisplayDataList().Any(IsWorthBuying))
            return;

        var list = hand.Open<UIFairyUpgrade>(Hand.Find(display, "UpgradeButton"));
        // The price is checked again before each tap, so a row is bought until it is too dear or
        // at its last level, and the next row gets what is left.
        foreach (var row in Hand.Shown<UIGridCellFairyUpgrade>(list).OrderBy(row => row.DisplayData.SortOrder))
            TapAll(() => IsWorthBuying(row.DisplayData) ? Hand.Find(row.Node, "UpgradeButton") : null);
    }

    /// <summary>He leaves half of his jewels for the lab.</summary>
    private static bool IsWorthBuying(FairyUpgradeDisplayData upgrade)
    {
        int level = UserContainer.Fairy.UpgradeLevels[upgrade.TID];
        if (level < 0 || level == DataTable.I.GetFairyUpgradeLastLevel(upgrade.Kind))
            return false;

        var next = DataTable.I.GetFairyUpgradeData(upgrade.Kind, level + 1)!;
        // Jewels are checked for twice the price: an upgrade for 30 waits until he has 60, and 30
        // remain. Gold prices are first converted by GetGoldPerStage and the row's own factor.
        return next.CostType switch
        {
            eCurrency.Gold => StageInfo.GetGoldPerStage(next.Cost) * next.Gold_Correct <= UserContainer.Basic.Gold,
            eCurrency.FairyJewel => User.Check(next.CostType, 2 * next.Cost),
            _ => User.Check(next.CostType, next.Cost),
        };
    }
}
