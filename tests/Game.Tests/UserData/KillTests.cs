using System.Text.RegularExpressions;
using static Quorvan.Tests.ShopScene;

namespace Quorvan.Tests;

/// <summary>
/// A kill leaves the last save, so each flow is played by taps and the game is started again from every save that it has written.
/// Each must hold all of the flow or none of it: what was paid, what was got, and the mark that keeps it from being got again.
/// </summary>
public sealed partial class KillTests
{
    private const string GearPanel = "UIGridCellShopGacha_Gear";
    private const int Pinch = 2001, OddsAndEnds = 2022, LampRoad = 2201, FirstSeason = 1001;

    private static readonly Dictionary<string, Flow> Flows = new()
    {
        ["draw"] = new(Copies, scene => scene.OpenShop(), Taps($"{GearPanel}/LargeGachaButton", "UIShopGachaResult/ExitButton")),
        ["free draw"] = new(
            () => Copies() + RecordText.Write(Shop.Gachas[eCategory.Gear]),
            Taps("Tabs/Shop", $"{GearPanel}/FreeGachaButton"),
            Taps("UIShopGachaFree/FreeGachaButton", "UIShopGachaResult/ExitButton")),
        ["treasure draw"] = new(
            () => RecordText.Write(UserContainer.Treasure),
            Taps("UIGameTab/Character", "Tabs/Treasure", "UITreasure/GachaButton"),
            Taps("GachaSmallButton", "UITreasureGachaResult/ExitButton")),
        ["purchase for money"] = new(
            () => Shop.PurchaseCounts[Pinch],
            scene => scene.OpenShop(),
            scene => Taps($"{Cell(Pinch)}/BuyButton", "UIStoreSheet/OkButton", "UIItemReward/OkButton")(scene)),
        ["purchase for diamonds"] = new(
            () => Shop.PurchaseCounts[OddsAndEnds],
            scene => scene.OpenShop(UIShop.eTab.Package),
            scene => Taps($"{Cell(OddsAndEnds)}/BuyButton", "UIItemReward/OkButton")(scene)),
        ["guide quest"] = new(() => UserContainer.Basic.GuideQuest.TID, FinishGuideQuest, Taps("UIGuideQuest/RootButton")),
        ["daily quest"] = new(
            () => string.Join(' ', DailyQuestObserver.I.Quests.Select(quest => quest.UserData.State)),
            FinishDailyQuest,
            Taps("UIDailyQuest/ReceiveButton")),
        ["attendance"] = new(
            () => RecordText.Write(UserContainer.UserAttendance.AttendanceRewards[eBulletinType.FirstAttendance].Rewards),
            _ => BulletinBoardManager.I.ShowAttendancePopup(isForce: true),
            Taps("Day1/AttendanceButton", "UIAttendance/CloseButton")),
        ["mail"] = new(UnreadMails, OpenMailBox, Taps("UIMailBox/UIGridCellMail", "UIMailDetail/ReceiveButton")),
        ["all mails"] = new(UnreadMails, OpenMailBox, Taps("ReceiveAllButton", "UIItemReward/OkButton")),
        ["pass"] = new(
            () => DataTable.I.GetPassItemDataList(LampRoad).Count(PassManager.I.CheckTakePassSlotItem),
            OpenPass,
            Taps("Pass Cell 0/Free", "UIItemReward/OkButton")),
        ["season pass"] = new(
            () => DataTable.I.GetPassItemDataList(FirstSeason).Count(PassManager.I.CheckTakePassSlotItem),
            OpenSeason,
            Taps("Pass Cell 0/Free", "UIItemReward/OkButton")),
        ["time box"] = new(
            () => UserContainer.TimeBox.TimeBoxSlots.Values.Sum(slot => slot.id),
            RipenBox,
            Taps("UITimeBox/Slot1", "UIItemReward/OkButton")),
        ["merge"] = new(Fairies, OpenFarm, scene => Merge(scene, level: 9)),
        ["merge to a new fairy"] = new(Fairies, OpenFarm, scene => Merge(scene, level: 21)),
    };

    public static TheoryData<string> Names => [.. Flows.Keys];

    [GeneratedRegex(@"\d{4}-\d\d-\d\dT[\d:.]+")]
    private static partial Regex Times { get; }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_kill_at_any_moment_keeps_all_of_a_flow_or_none_even_if_the_autosave_falls_into_it(string name)
    {
        var flow = Flows[name];
        using var scene = new ShopScene();
        var disk = Begin(scene, flow);
        string before = Holdings(flow);
        Scenes.Lasting.Add<SaverOfEveryFrame>();
        flow.Play(scene);
        scene.Host.Run(2);
        string after = Holdings(flow);

        List<string> found = [];
        foreach (var save in disk.Saves.DistinctBy(save => Times.Replace(string.Concat(save.Values), "")).ToList())
        {
            scene.StartFrom(save);
            found.Add(Holdings(flow));
        }

        Assert.Equal([before, after], found.Distinct());
        Assert.Equal(after, found[^1]);
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_kill_a_minute_later_loses_nothing(string name)
    {
        var flow = Flows[name];
        using var scene = new ShopScene();
        var disk = Begin(scene, flow);
        flow.Play(scene);
        scene.Host.Run(2);
        string after = Holdings(flow);
        scene.Host.Step(frames: 59, seconds: 1);

        scene.StartFrom(disk.Saves[^1]);

        Assert.Equal(after, Holdings(flow));
    }

    [Fact]
    public void A_kill_after_a_bosss_fall_keeps_both_the_cleared_stage_and_what_he_dropped_or_neither()
    {
        using var game = new GameScene(stage: 12, GameScene.BossWave, level: 40);
        var boss = game.AwaitBoss();
        var disk = Record();
        Scenes.Lasting.Add<DeadlyBurn>().Victim = boss;
        Scenes.Lasting.Add<SaverOfEveryFrame>();
        game.Host.RunUntil(() => UserContainer.Basic.Stage == 13);

        var found = disk.Saves.ConvertAll(save =>
        {
            game.Player.Store.Write(save, forgetsEarlier: true);
            game.Player.Kill();
            return (UserContainer.Basic.HighestStage, IsPaid: Wallet[eCurrency.BluePudding] > 0);
        });

        Assert.Equal([(11, false), (12, true)], found.Distinct());
    }

    private static RecordingStore Begin(ShopScene scene, Flow flow)
    {
        flow.Prepare(scene);
        scene.Host.Run(1);
        return Record();
    }

    private static RecordingStore Record()
    {
        UserContainer.I.Save(false);
        var disk = new RecordingStore(Preferences.Keys.ToDictionary(key => key, key => Preferences.GetString(key)));
        Preferences.Use(disk);
        return disk;
    }

    private static string Holdings(Flow flow) => $"{flow.Mark()} {UserContainer.Basic.Gold} {string.Join(' ', Wallet.Values)}";

    private static Action<ShopScene> Taps(params string[] paths) => scene => Array.ForEach(paths, scene.Tap);

    private static string Copies() => $"{UserContainer.Gear.Parts.Sum(gear => gear.Card + gear.Level)}";

    private static string UnreadMails() => $"{UserContainer.Mail.Mails.Count(mail => mail.HasGiftToReceive)}";

    private static string Fairies() =>
        $"{string.Join(',', FarmScene.Saved)} {FarmScene.Save.MergeCount} {FarmScene.Save.DiscoveredFairyLevel}";

    /// <summary>Its button answers only after a motion in the battle's time.</summary>
    private static void FinishGuideQuest(ShopScene scene)
    {
        GuideQuestObserver.I.SetCompleteForDev();
        GameProcess.I.SetTimeMute(false);
        scene.Host.Run(1.5f);
        GameProcess.I.SetTimeMute(true);
    }

    private static void FinishDailyQuest(ShopScene scene)
    {
        DailyQuestObserver.I.Recreate();
        GuideQuestObserver.I.Observe(eCategory.Gear, 1000);
        scene.Tap("DailyQuestButton");
    }

    private static void OpenMailBox(ShopScene scene)
    {
        UserContainer.Mail.Mails.Clear();
        UserContainer.Mail.SendLuckMail(withRefresh: true);
        UserContainer.Mail.SendLuckMail(withRefresh: true);
        scene.Tap("MailBoxButton");
    }

    private static void OpenPass(ShopScene scene)
    {
        PassManager.I.UpdatePassQuest(eQuest.HighestStage, 25);
        scene.Tap("NormalPassButton");
    }

    private static void OpenSeason(ShopScene scene)
    {
        PassManager.I.CountPassQuest(eQuest.BossMonsterKill, 7);
        scene.Tap("VantorPassButton");
    }

    private static void RipenBox(ShopScene scene)
    {
        var box = DataTable.I.GetTimeBoxDataByGrade(eTimeBoxGrade.Magic)!;
        TimeBoxManager.I.AddTimeBox(box);
        TimeBoxManager.I.AddTimeBoxSlot(box);
        scene.Skip(TimeSpan.FromMinutes(61));
    }

    private static void OpenFarm(ShopScene scene)
    {
        FarmScene.Save.FieldTIDs = [9, 9, 21, 21];
        FarmScene.SetLevel(eFairyUpgrade.Pedigree, 5);
        UserContainer.I.Save(false);
        scene.Kill();
        FairyFarm.I.MovableFairy = false;
        scene.Tap("Tabs/Fairy");
    }

    private static void Merge(ShopScene scene, int level) =>
        MinigameScene.Drag(scene.Host, FarmScene.Fairy(level).Node.Position, FarmScene.Fairy(level, 1).Node.Position);

    /// <param name="Mark">What the flow changes besides the purse.</param>
    private sealed record Flow(Func<object> Mark, Action<ShopScene> Prepare, Action<ShopScene> Play);

    private sealed class SaverOfEveryFrame : Component
    {
        protected override void Update() => UserContainer.I.Save(false);
    }

    /// <summary>Kills as lasting damage does: after the battle has looked for an outcome in this frame.</summary>
    [FrameOrder(FrameTurn.Actors)]
    private sealed class DeadlyBurn : Component
    {
        public Character? Victim { get; set; }

        protected override void Update()
        {
            Victim?.SubtractHealth(Victim.Health);
            Victim = null;
        }
    }

    private sealed class RecordingStore(Dictionary<string, string> first) : IPreferenceStore
    {
        public List<Dictionary<string, string>> Saves { get; } = [first];
        public Exception? Failure => null;
        public bool HasSetAside { get; set; }

        public Dictionary<string, string> Read() => new(Saves[^1]);

        public void Write(Dictionary<string, string> state, bool forgetsEarlier) => Saves.Add(state);

        public void SetAside(string reason) => Assert.Fail(reason);

        public void Finish() { }
    }
}
