/*
 * Drives the buttons of the main screen and reads the result from the shown nodes and from the
 * player's data. Scenes built with `new GameScene()` start with contents locked, and `Open`
 * unlocks one without its presentation; `GameScene.Advanced` serves the tests that need the tabs
 * usable at once. The bonus box tests share `OpenBoxOfDiamonds`, and `TestVideos` stands in for
 * the video ads. Waits between taps let popups and fades finish, so shortening them can change
 * what a tap hits.
 */
using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

/// <summary>Tabs, locks, skill slots and the bonus box, all through taps.</summary>
public sealed class DisplayButtonTests
{
    private const int LanternGuard = 1003;

    [Theory]
    [InlineData("Tabs/Dungeon", "Opens after stage 15")]
    [InlineData("Slot1/LockButton", "Opens after stage 5")]
    [InlineData("Slot4/LockButton", "Opens after stage 28")]
    public void What_a_new_player_cannot_open_says_why(string path, string answer)
    {
        using var scene = new GameScene();
        // Exactly one toast may appear; a second one would fail the comparison as well.
        Assert.Equal([answer], Answers(scene.Host, path));
    }

    [Fact]
    public void An_opened_content_loses_its_padlock_or_appears()
    {
        using var scene = new GameScene();
        Assert.False(scene.Host.IsShown("DailyQuestButton"));

        Open(eContentUnlock.DailyQuest);
        Open(eContentUnlock.Skill);
        Assert.True(scene.Host.IsShown("DailyQuestButton") && scene.Host.IsShown("Slot1/EmptyButton"));
        Assert.False(scene.Host.IsShown("Tabs/Shop/Lock"));
        // An opened tab gives no toast, and the tap made here is also what selects the shop for
        // the next check.
        Assert.Empty(Answers(scene.Host, "Tabs/Shop"));
        Assert.Equal(UIGameTab.eTab.Shop, UI.GameTab!.CurrentTab);
    }

    [Fact]
    public void One_tab_is_open_at_a_time_and_a_second_tap_closes_it()
    {
        using var scene = new GameScene();
        var host = scene.Host;
        host.Tap("Tabs/Shop");
        // The shop is still locked, so the first tap must open nothing.
        Assert.False(host.IsShown("UIShop"));

        Open(eContentUnlock.Shop);
        Open(eContentUnlock.Dungeon);
        host.Tap("Tabs/Dungeon");
        host.Tap("Tabs/Shop");
        Assert.Equal((true, false), (host.IsShown("UIShop"), host.IsShown("UIDungeon")));
        // The marker has to sit over the tab chosen last.
        Assert.Equal(host.Find("Tabs/Shop").Position.X, host.Find("UIGameTab/Select").Position.X, 0.01f);

        host.Tap("Tabs/Shop");
        Assert.False(host.IsShown("UIShop") || host.IsShown("UIGameTab/Select"));
    }

    [Fact]
    public void From_tab_to_tab_the_battle_stays_dimmed_without_the_side_buttons_that_the_sheets_would_cut()
    {
        using var scene = GameScene.Advanced();
        var host = scene.Host;
        float Dimming() => UI.I.Dusk.Node.Get<Image>()!.Alpha;
        host.Tap("Tabs/Dungeon");
        host.Run(0.3f);
        // Taken after the fade is over, as the measure for the change of tabs below.
        float full = Dimming();
        Assert.Equal((true, 0), (full > 0.5f, SideButtons));

        host.Tap("Tabs/Shop");
        // A single frame, so that a dimming which dropped and rose again between the tabs would be
        // caught.
        host.Step();
        Assert.Equal((full, 0), (Dimming(), SideButtons));

        // The back key closes the tab, and after the fade both the light and the side buttons are
        // back.
        host.PressBack();
        host.Run(0.3f);
        Assert.Equal((0, 1), (Dimming(), SideButtons));
    }

    [Theory]
    [InlineData(eQuest.HighestStage, 0)]
    [InlineData(eQuest.DroneAmmo, 1)]
    public void The_side_buttons_make_way_for_a_banner_unless_the_quest_points_at_one(eQuest quest, float alpha)
    {
        // Takes the first guide quest whose part is of the wanted kind, so the test does not
        // depend on a quest's number.
        using var scene = GameScene.Advanced(() => Progress.GuideQuest.Init(
            DataTable.I.GetGuideQuestDataList().First(row => DataTable.I.GetQuestPartData(row.PartTID)!.Kind == quest).TID, 0, isDaily: false));
        Battle.StartBossWave();
        Kill(scene.AwaitBoss());
        scene.Host.RunUntil(() => scene.Host.IsShown("Victory"));
        // Gives the fade time to end; the banner must still be up when the buttons are read.
        scene.Host.Run(0.3f);
        Assert.Equal((true, alpha), (scene.Host.IsShown("Victory"), SideButtons));
    }

    [Fact]
    public void A_slot_counts_its_cooldown_down_fires_on_a_tap_and_leaves_that_to_the_hero_on_auto()
    {
        using var player = new TestPlayer();
        var host = player.Host;
        var arena = new Arena(host);
        // An attack of 0 keeps the enemy from hurting the hero during the long waits.
        arena.Spawn(attack: 0);
        var skill = arena.Equip(0, LanternGuard);
        host.Run(1.5f);
        // The time is rounded up to whole seconds, so 3.2 would read 4.
        Assert.Equal($"{MathF.Ceiling(skill.CooldownTime)}", host.Read("Slot1/CooldownText"));
        // A tap during the cooldown must not fire the skill.
        host.Tap("Slot1");
        Assert.Equal(0, skill.ActivingTime);

        host.RunUntil(() => host.IsShown("Slot1/effect_skillslot_full"));
        host.Tap("Slot1");
        host.RunUntil(() => host.IsShown("Slot1/effect_skillslot_active"), limitSeconds: 1);

        host.RunUntil(() => host.IsShown("Slot1/effect_skillslot_full"));
        // From here on nobody taps the slot: with auto on, the skill has to start by itself within
        // a second.
        host.Tap("AutoButton");
        host.RunUntil(() => skill.ActivingTime > 0, limitSeconds: 1);
    }

    [Fact]
    public void The_first_bonus_box_starts_the_fever_and_takes_no_second_tap_while_it_shrinks()
    {
        using var scene = new GameScene();
        var host = scene.Host;
        UI.Game!.UIGameMainStage.ShowBonusBox();
        Battle.SetTimeMute(true);
        host.Tap("BonusBox/Bob");
        host.Run(0.5f);
        Assert.Equal("3 of 3 left", host.Read("descCount"));

        host.Tap("ReceiveButton");
        host.Run(0.5f);
        Assert.True(Battle.IsFeverMode);
        Assert.False(BonusBoxManager.IsFirstBox || host.IsShown("WaveProgress"));

        // Half a second after the reward the box is tapped again, and this must not open its
        // popup.
        host.Tap("BonusBox/Bob");
        host.Run(0.5f);
        Assert.False(host.IsShown("UIBonusBoxInfo"));
    }

    [Fact]
    public void A_box_pays_what_it_shows_only_when_received_and_without_a_video_keeps_its_offer()
    {
        const int Diamonds = 5;
        using var scene = new GameScene();
        var host = scene.Host;
        new TestVideos(host).IsVideoAvailable = false;
        int before = Progress.Currencies[eCurrency.Dia];
        OpenBoxOfDiamonds(host);
        Assert.Equal("5 of 5 left", host.Read("descAds"));

        host.Tap("ReceiveButton");
        host.Run(4);
        // With no video to show, nothing is paid and no box is counted as used.
        Assert.Equal((before, 0), (Progress.Currencies[eCurrency.Dia], UserContainer.UserBonusBox.BonusBoxes.Count));

        // Closes the message about the missing video; the offer behind it must still be there to
        // be received.
        host.Tap("UIPopup/OkButton");
        host.Run(0.5f);
        // Without ads the reward needs no video, so the same button now pays although none is
        // available.
        UserContainer.Shop.ActiveItemEffect(eItemEffect.RemoveAds, 1);
        int shown = int.Parse(host.Read("itemCount"));
        host.Tap("ReceiveButton");
        Assert.Equal((before + shown, 1), (Progress.Currencies[eCurrency.Dia], UserContainer.UserBonusBox.GetCurrentCount(Diamonds)));
    }

    [Fact]
    public void The_back_key_during_a_video_does_not_cost_its_reward()
    {
        using var scene = new GameScene();
        var videos = new TestVideos(scene.Host);
        int before = Progress.Currencies[eCurrency.Dia];
        OpenBoxOfDiamonds(scene.Host);
        int shown = int.Parse(scene.Host.Read("itemCount"));

        scene.Host.Tap("ReceiveButton");
        // The video is still running here. The reward is due only when it finishes, and the touch
        // lock must be released by then.
        scene.Host.PressBack();
        scene.Host.Run(1);
        videos.Finish();
        scene.Host.Run(1);
        Assert.Equal((before + shown, 0), (Progress.Currencies[eCurrency.Dia], Front.I.TouchLockCount));
    }

    [Fact]
    public void The_open_status_gives_each_bonus_its_sign_and_follows_the_language()
    {
        using var scene = new GameScene();
        // The limit is kept in minutes, and the panel shows whole hours.
        long hours = Progress.NonPlayedMaxTime / 60;
        scene.Host.Tap("StatusDetailToggle");
        Assert.Equal("+0%", scene.Host.Read("GoldRate/txtStatVal"));
        Assert.Equal("x0%", scene.Host.Read("SkillDamageRate/txtStatVal"));
        Assert.Equal($"+{hours}h", scene.Host.Read("IdleRewardTime/txtStatVal"));

        // The panel stays open, so its texts have to change in place.
        Localizing.Choose("ko");
        Assert.Equal($"+{hours}시간", scene.Host.Read("IdleRewardTime/txtStatVal"));
    }

    [Fact]
    public void A_box_that_nobody_taps_is_gone_a_second_after_its_time()
    {
        using var scene = new GameScene(wave: GameDef.INFINITY_WAVE, level: 30);
        UI.Game!.UIGameMainStage.ShowBonusBox();
        // Half a second past its time the box is still there; the run below makes it 1.1 seconds,
        // and it must be gone.
        scene.Host.Run(DataTable.Info.BattleItemDisappearTime + 0.5f);
        Assert.True(UI.Game.UIGameMainStage.IsBonusBoxSpawn);

        scene.Host.Run(0.6f);
        Assert.False(UI.Game.UIGameMainStage.IsBonusBoxSpawn);
    }

    /// <summary>How well they can be seen.</summary>
    private static float SideButtons => UI.Game!.Node.Find("Right")!.Get<Group>()!.Alpha;

    private static void Open(eContentUnlock content) =>
        ContentObserver.I.Unlock(DataTable.I.GetContentUnlockData(content, 0)!, withDirection: false);

    /// <summary>Diamonds cost a video, which a developer would be spared.</summary>
    private static void OpenBoxOfDiamonds(HeadlessHost host)
    {
        // Marks the first box as already taken, because that one starts the fever instead of
        // making an ordinary offer.
        UserContainer.UserFirstPlayData.Upsert(UserFirstPlayData.BonusBox, 1);
        Global.IsAllowDevMode = false;
        // The offer can differ from one opening to the next, so the popup is closed and opened
        // again until its icon is the diamond. The half second lets it settle before the icon is
        // read and before the caller taps.
        do
        {
            UI.I.CloseUIs();
            UI.ShowPopup<UIBonusBoxInfo>();
            host.Run(0.5f);
        }
        while (host.Find("sprItem").Get<Image>()!.Sprite != eCurrency.Dia.GetIcon());
    }

    /// <summary>
    /// The tap and the frame happen at the call, while the texts are read only when the caller goes
    /// through the result. With no toast on screen the result is empty.
    /// </summary>
    private static IEnumerable<string> Answers(HeadlessHost host, string path)
    {
        host.Tap(path);
        host.Step();
        return Scenes.Root.GetAllBelow<UIToast>().Select(toast => toast.Node.GetBelow<Text>()!.Content);
    }
}
