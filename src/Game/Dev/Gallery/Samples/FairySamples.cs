/*
 * Lists the samples of the fairy farm, its tips and its popups. Prepare steps such as Settle,
 * Empty and Crowd write the farm's state into the player's fairy record before the tab opens, and
 * OverFarm opens the tab and then shows something on it. Record is the stored data, while Field is
 * the live farm, whose fairies and buckets the openers use.
 */
namespace Quorvan;

/// <summary>The fairy farm and its popups.</summary>
public sealed class FairySamples : IScreenSamples
{
    private static UserFairyData Record => UserContainer.Fairy;
    private static FairyController Field => FairyFarm.I.Controller!;

    public IEnumerable<ScreenSample> Samples() =>
    [
        new("FairyFarm", OpenFarm) { Prepare = Settle },
        new("FairyFarm-new", OpenFarm) { Prepare = Empty },
        new("FairyFarm-full", OpenSorted) { Prepare = Crowd },
        new("FairyFarm-tips", () => OverFarm(ShowTips)) { Prepare = Settle },
        new("FairyFarm-carried", CoCarry) { Prepare = Settle },
        new("UIHelpFairyPedigree", () => OverFarm(UIHelpFairyPedigree.Show)),
        new("UIToastFairyPedigree", () => OverFarm(() => Front.I.Create<UIToastFairyPedigree>(isToast: true, toast => toast.Show()))),
        new("UIFairyInfo", () => OverFarm(() => FairyFarm.I.UIFairy!.ShowFairyInfo(Field.Fairies[0], eFairyHeadUp.Pick))),
        ScreenSample.Popup<UIFairyUpgrade>(popup => popup.Show()) with { Prepare = BuyUpgrades },
        ScreenSample.Popup<UIFairyTip>(popup => popup.Show()),
        ScreenSample.Popup<UIFairyBucket>(popup => popup.Show(Field.Buckets[0])) with { Prepare = Settle },
        ScreenSample.Popup<UIFairyBlessing>(popup => popup.Show()),
        ScreenSample.Popup<UIFairyBlessing>(popup => popup.Show(), variant: "ending") with { Prepare = () => Bless(days: 1.5) },
        ScreenSample.Popup<UINewBlessing>(popup => popup.Show()),
        ScreenSample.Popup<UINewFairy>(popup => popup.Show(24)) with { Seconds = 3 },
        ScreenSample.Popup<UINewFairyPedigree>(popup => popup.Show(10, 12)) with { Seconds = 2 },
        ScreenSample.Popup<UINewFairySlot>(popup => popup.Show(0)),
        ScreenSample.Popup<UINewFairyUpgrade>(popup => popup.Show(DataTable.I.GetFairyUpgradeDisplayData(eFairyUpgrade.Evolution)!)),
    ];

    private static void OpenFarm() => UI.GameTab!.SelectTab(UIGameTab.eTab.Fairy);

    /// <summary>
    /// Sorts the live fairies after the farm is open, from the highest down.
    /// </summary>
    private static void OpenSorted() => OverFarm(() => Field.Sort(ascending: false));

    /// <summary>
    /// The second step runs in the same call as the opening, with no frame between; CoCarry, which
    /// needs one, does its own waiting.
    /// </summary>
    private static void OverFarm(Action show)
    {
        OpenFarm();
        show();
    }

    private static void ShowTips()
    {
        foreach (string button in (string[])["MoonlightButton", "FoodButton", "MergeIconButton"])
            Field.Node.FindBelow(button)!.Get<Button>()!.Click();
    }

    private static IEnumerator<Wait> CoCarry()
    {
        OpenFarm();
        // Lets a frame pass, so that the farm is in place before it is touched.
        yield return Wait.NextFrame;
        Field.Node.GetBelow<HoldArea>()!.OnPointerDown(default);
        // The pointer is moved onto the last fairy before the button goes down, so the hold begins
        // there.
        Input.FeedMove(Camera.WorldToScreen(Field.Fairies[^1].Node.Position));
        Input.FeedButton(isDown: true);
    }

    /// <summary>
    /// Days may be fractions: 1.5 gives a blessing of 36 hours, for the sample of one about to end.
    /// </summary>
    private static void Bless(double days) => UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, days);

    private static void Settle()
    {
        // Eleven fairies, with 10 twice; the highest agrees with the discovered level below.
        Record.FieldTIDs = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10];
        Record.DiscoveredFairyLevel = 10;
        Record.IsAutoMerge = true;
        Record.MergeCount = 34;
        Record.MoonlightCount = 42;
        Record.Buckets[eFairyBucket.Moonlight].IsSummoned = true;
    }

    private static void Empty()
    {
        // An empty field and no discovery, as for a player who has just begun.
        Record.FieldTIDs.Clear();
        Record.DiscoveredFairyLevel = 0;
    }

    private static void Crowd()
    {
        // The food level goes up before FoodMax is read, so the field is filled to the limit of
        // the last level.
        SetLevel(eFairyUpgrade.Food, DataTable.I.GetFairyUpgradeLastLevel(eFairyUpgrade.Food));
        // As many fairies as there is food, counting up from 15: a limit of 20 would give 15 to
        // 34.
        Record.FieldTIDs = [.. Enumerable.Range(15, FairyFarm.I.FoodMax)];
        // Read after the field is filled, so that the new fairies count.
        Record.DiscoveredFairyLevel = Record.GetHighestFairyTid();
        Record.IsAutoMerge = true;
        Record.MergeCount = 60;
        Bless(days: 12);
    }

    private static void BuyUpgrades()
    {
        Record.FieldTIDs = [8];
        Record.DiscoveredFairyLevel = 8;
        // Marks the upgrades that are still closed. The check comes after the fairies and
        // discovery are set, so it judges this state.
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList().FindAll(upgrade => !Record.IsUnlocked(upgrade)))
            Record.UpgradeLevels[upgrade.TID] = UserFairyData.Locked;

        // These levels follow the loop, so it cannot lock any of the four afterwards.
        SetLevel(eFairyUpgrade.Pedigree, 4);
        SetLevel(eFairyUpgrade.Summon, 18);
        SetLevel(eFairyUpgrade.Food, 3);
        SetLevel(eFairyUpgrade.Magnet, 1);
    }

    private static void SetLevel(eFairyUpgrade kind, int level) =>
        FairyFarm.I.SetLevel(DataTable.I.GetFairyUpgradeDisplayData(kind)!, level);
}
