namespace Quorvan;

// What he does without leaving the battle's screen: the guide quest, upgrades, the boss, the drone and boxes.
public sealed partial class SimulatedPlayer
{
    private const int MostPressesInARow = 8;

    /// <summary>He keeps to an upgrade until it costs this much more than the cheapest other one.</summary>
    private const float PriceTolerance = 1.15f, QuestPriceTolerance = 3;

    private readonly Hurdle boss = new(growth: 1.1f, patience: TimeSpan.FromMinutes(10));

    private static IEnumerable<BasicUpgradeInfo> UpgradesForSale =>
        User.BasicUpgrade.Statuses.Select(User.BasicUpgrade.GetInfo).Where(line => line.IsUnlock && !line.IsMaxLevel);

    private bool FollowGuideQuest() => OpenQuest is null or { Kind: eQuest.ContentUnlock } && hand.Tap(UI.GuideQuest?.Node, "RootButton");

    /// <summary>It is the only time that he has gold enough for the farm.</summary>
    private bool TakeIdleReward()
    {
        if (TimeSpan.FromTicks(UserContainer.Basic.AccumulatedNonPlayedTime).TotalMinutes <= DataTable.Info.IdleRewardIgnoreTime
            || !hand.Tap(Display, "IdleRewardButton"))
            return false;

        TendFarm();
        return true;
    }

    /// <summary>The box drifts, and is gone for good if the tap misses.</summary>
    private bool OpenBonusBox() =>
        Scenes.Only<UIBonusBox>() is { IsActive: true } box && box.Node.GetBelow<Button>() is { IsInteractable: true } lid
            && hand.TapIfFree(lid.Node);

    private bool ChallengeBoss()
    {
        int stage = UserContainer.Basic.Stage;
        if (!Battle.IsInfinityWave)
            return false;

        // The first defeat came by itself. He does not remember one from before the program's start, and tries the boss at once.
        if (Battle.DefeatCount > 0 && !boss.WasTried(stage))
            boss.NoteTry(stage);

        if (Battle.IsSettled || !boss.IsWorthTrying(stage) || !hand.Tap(Display, "TryToBossWaveButton"))
            return false;

        if (!Battle.IsInfinityWave)
            boss.NoteTry(stage);
        return true;
    }

    private void BuyUpgrades()
    {
        for (int press = 0; press < MostPressesInARow && UpgradesForSale.MinBy(FeltPrice) is { } line && CanPay(line); press++)
        {
            var button = Hand.Find(UI.BasicUpgrade!.Node, $"{nameof(UIGridCellGameBasicUpgrade)}_{line.Kind}/LevelUpLongPressButton");
            var limit = FeltPrice(UpgradesForSale.Where(other => other != line).MinBy(FeltPrice) ?? line) * PriceTolerance;
            bool IsWorthMore() => CanPay(line) && FeltPrice(line) <= limit && button!.Get<UILongPressButton>()!.IsPressed;
            if (!hand.Hold(button, IsWorthMore))
                return;
        }

        static bool CanPay(BasicUpgradeInfo line) => line.Cost <= UserContainer.Basic.Gold;

        static BigValue FeltPrice(BasicUpgradeInfo line) =>
            OpenQuest?.SubKind_BasicUpgrade == line.Kind ? line.Cost * (1 / QuestPriceTolerance) : line.Cost;
    }

    /// <summary>Only as often as a quest asks for it.</summary>
    private void ChargeDrone() => TapAll(() =>
        DailyQuestObserver.I.Quests.Append(OpenQuest).Any(quest => quest is { Kind: eQuest.DroneAmmo, IsComplete: false })
            ? Hand.Find(Display, "DroneCharger")
            : null);

    private void TendTimeBoxes()
    {
        var boxes = TimeBoxManager.I;
        if (boxes.UITimeBox is not { IsActive: true } shelf)
            return;

        foreach (var (index, slot) in shelf.Node.GetAllBelow<UITimeBoxSlot>().Index())
        {
            hand.Tap(slot.Node, "UITimeBoxQuickOpen");
            if (boxes.IsCompleteTimeBoxUnlock(index))
                hand.Tap(slot.Node);
        }

        var kinds = DataTable.I.GetTimeBoxDataList();
        while (!boxes.IsFullAllSlot && kinds.LastOrDefault(row => !boxes.IsEmptyTimeBox(row.BoxGrade)) is { } best)
        {
            hand.Tap(shelf.UITimeBoxInventoryOpenButton.Node);
            var cell = Hand.Find(shelf.UITimeBoxInventory?.Node, $"{nameof(UITimeBoxInventoryCell)}_{best.TID}");
            if (!hand.Tap(hand.Open<UIPopupTimeBox>(cell), "ButtonUnlock"))
                break;
        }
    }
}
