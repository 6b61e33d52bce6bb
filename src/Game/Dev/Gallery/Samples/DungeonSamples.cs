/*
 * Lists the samples of the dungeon tab, its entry, sweep and reward windows, the trial chamber and
 * the expedition. Prepare steps write the wanted state into the player's records, and the openers
 * then select the tab or show a popup. Popups that need another one as an argument are opened by
 * coroutines that wait until that one exists. Reward windows get results made on the spot, without
 * a battle.
 */
namespace Quorvan;

/// <summary>The dungeon tab with all that opens from it, and the expedition.</summary>
public sealed class DungeonSamples : IScreenSamples
{
    /// <summary>
    /// The last chamber passed; the seals sample opens the one after it, 23.
    /// </summary>
    private const int ClearedChambers = 22;

    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIDungeon", OpenTab) { Prepare = SpendKeys },
        new("UIDungeon-locked", OpenTab) { Prepare = LockLaterDungeons },
        new("UIDungeon-balloon", OpenBalloon),
        Entry(eBattleContent.PuddingRush, variant: null),
        Entry(eBattleContent.GoldCave, "gold"),
        Entry(eBattleContent.DiaWanted, "diamonds"),
        Entry(eBattleContent.DiceRage, "dice"),
        new("UIDungeonSweep", CoOpenSweep),
        new("UIDungeonReward", ShowLuckyRun) { Seconds = 2.6f },
        new("UIDungeonReward-dice", ShowBrokenBars) { Seconds = 2.6f },
        new("UIDungeonReward-sweep", ShowSweep) { Seconds = 2.6f },
        ScreenSample.Popup<UINewDungeon>(popup => popup.Show(eBattleContent.PuddingRush)),
        ScreenSample.Popup<UINewDungeon>(popup => popup.Show(eBattleContent.GoldCave), "gold"),
        ScreenSample.Popup<UINewDungeon>(popup => popup.Show(eBattleContent.DiaWanted), "diamonds"),
        ScreenSample.Popup<UINewDungeon>(popup => popup.Show(eBattleContent.DiceRage), "dice"),
        new("UITrialChamber", UITrialChamber.Open) { Prepare = PassExams },
        new("UITrialChamber-seals", CoShowSeals) { Prepare = PassExams },
        ScreenSample.Popup<UIAwakenTrialChamber>(popup => popup.Show(ClearedChambers)),
        new("UIExpedition", () => BulletinBoardManager.I.OpenExpedition()) { Prepare = Travel },
        new("UIExpeditionInfo", CoOpenPostcard) { Prepare = Travel },
    ];

    private static UserDungeonPart Record(eBattleContent type) => UserContainer.Dungeon.Dungeons[type];

    private static void OpenTab() => UI.GameTab!.SelectTab(UIGameTab.eTab.Dungeon);

    private static void OpenBalloon()
    {
        // The tab has to be selected first, as its Refill button is looked up under UI.Dungeon.
        OpenTab();
        UI.Dungeon!.Node.FindBelow("Refill")!.Get<Button>()!.Click();
    }

    /// <summary>
    /// The variant names the sample and also decides the lucky drop: only the entry without one,
    /// PuddingRush, is lucky.
    /// </summary>
    private static ScreenSample Entry(eBattleContent type, string? variant) => ScreenSample.Popup<UIDungeonEnter>(entry =>
    {
        OpenTab();
        // Lowers the stored difficulty by one each time the sample is shown, before the window
        // reads the record.
        Record(type).LastDifficulty--;
        Record(type).IsLuckyDrop = variant is null;
        entry.Show(Record(type).DisplayData);
    }, variant);

    private static void SpendKeys()
    {
        // Uses up all the usable keys of the gold cave at once, so the tab shows it without any.
        Record(eBattleContent.GoldCave).UseKey(Record(eBattleContent.GoldCave).UsableKeyCount);
        foreach (var (type, dungeon) in UserContainer.Dungeon.Dungeons)
            dungeon.IsLuckyDrop = type == eBattleContent.PuddingRush;
        PassExams();
    }

    private static void LockLaterDungeons()
    {
        UserContainer.Basic.HighestStage = 20;
        foreach (var row in DataTable.I.GetContentUnlockDataList())
        {
            // Locks the trial chamber and each dungeon whose KindValue is neither 0 nor 2; a row
            // with 1 is locked, one with 2 stays as it was.
            if (row is { Kind: eContentUnlock.Dungeon, KindValue: not (0 or 2) } or { Kind: eContentUnlock.DungeonTrialChamber })
                UserContainer.Basic.ContentUnlockStates[row.TID] = false;
        }
    }

    private static IEnumerator<Wait> CoOpenSweep()
    {
        var dungeon = Record(eBattleContent.GoldCave);
        OpenTab();
        UI.ShowPopup<UIDungeonEnter>(entry => entry.Show(dungeon.DisplayData));
        // The sweep window is handed the entry window, so it can open only once that one exists.
        yield return Wait.Until(() => UI.Exists<UIDungeonEnter>());
        UI.ShowPopup<UIDungeonSweep>(sweep => sweep.Show(UI.Get<UIDungeonEnter>()!, dungeon));
    }

    private static void ShowLuckyRun()
    {
        var reward = new RewardInfo();
        // A made-up victory at difficulty 12 for two keys.
        reward.Set(DungeonInfo.Of(Record(eBattleContent.PuddingRush).DisplayData, 12).Data, 12, keyCount: 2);
        UserContainer.Dungeon.IsAutoTry = true;
        UI.ShowPopup<UIDungeonReward>(popup => popup.Show(reward, isVictory: true, eBattleContent.PuddingRush, isLuckyDrop: true));
    }

    private static void ShowBrokenBars()
    {
        var reward = new RewardInfo();
        // A lost run still pays a share, here 0.6 of difficulty 12, so the window is shown without
        // a victory.
        reward.SetShare(DungeonInfo.Of(Record(eBattleContent.DiceRage).DisplayData, 12).Data, 12, share: 0.6f);
        UI.ShowPopup<UIDungeonReward>(popup => popup.Show(reward, isVictory: false, eBattleContent.DiceRage, isLuckyDrop: true));
    }

    private static void ShowSweep()
    {
        OpenTab();
        // Runs a real sweep on the player's record with five keys; the window gets its reward and
        // lucky drops.
        var sweep = DungeonSweep.Run(Record(eBattleContent.GoldCave), keys: 5);
        UI.ShowPopup<UIDungeonReward>(popup => popup.ShowSweep(sweep.Reward, eBattleContent.GoldCave, sweep.LuckyDrops));
    }

    private static void PassExams()
    {
        UserContainer.Dungeon.ClearedTrialChamberTID = ClearedChambers;
        // The recalculation follows the new chamber so that it counts, and NoToast keeps a power
        // toast out of the picture.
        UserContainer.I.Recalc(eRecalc.TrialChamber | eRecalc.NoToast);
    }

    private static IEnumerator<Wait> CoShowSeals()
    {
        UITrialChamber.Open();
        // Half a second for the chamber to build its papers, which are then found by name, here
        // UIGridCellTrialChamber_23.
        yield return Wait.RealSeconds(0.5f);
        var paper = UI.Get<UITrialChamber>()!.Node.FindBelow($"{nameof(UIGridCellTrialChamber)}_{ClearedChambers + 1}")!;
        paper.FindBelow("BalloonButton")!.Get<Button>()!.Click();
    }

    private static void Travel()
    {
        var record = UserContainer.UserExpedition;
        // The reset comes first, or it could undo the area, stage and reward set below.
        record.EventReset();
        record.PlayerCurrentArea = 3;
        record.PlayerCurrentStage = 3;
        record.ExpeditionRewardList[0] = true;
    }

    private static IEnumerator<Wait> CoOpenPostcard()
    {
        BulletinBoardManager.I.OpenExpedition();
        yield return Wait.Until(() => UI.Exists<UIExpedition>());
        // Takes the area that Travel stored, 3, and the expedition window awaited above.
        UI.ShowPopup<UIExpeditionInfo>(panel => panel.Show(UserContainer.UserExpedition.PlayerCurrentArea, UI.Get<UIExpedition>()!));
    }
}
