using static Quorvan.Tests.ShopScene;

namespace Quorvan.Tests;

public sealed class PassScreenTests
{
    private const int FirstSeason = 1001, LampRoad = 2201, SecondLampRoad = 2202, PaperDragon = 109;
    private const string Question = "UIPopupUseCurrency";

    private static PassManager Passes => PassManager.I;
    private static UserVantorPassPart Season => Passes.Season!;

    [Fact]
    public void A_normal_pass_is_walked_to_its_end_and_makes_way_for_the_next_on_the_new_day()
    {
        using var scene = new ShopScene();
        var host = scene.Host;
        var videos = new TestVideos(host);
        _ = new TestStore();
        var slots = DataTable.I.GetPassItemDataList(LampRoad);
        var expected = WalletAfter(slots);

        Passes.UpdatePassQuest(eQuest.HighestStage, 25);
        Assert.True(host.IsShown("NormalPassButton/Badge/Tween"));
        scene.Tap("NormalPassButton");
        Assert.Equal("Stage 25/30", host.Read("passConditionText"));
        scene.Tap("Pass Cell 0/Free");
        scene.CloseRewards();
        Assert.Equal([1, 2], slots.Where(Passes.CheckTakePassSlotItem).Select(slot => slot.Level));
        Assert.False(host.IsShown("NormalPassButton/Badge/Tween"));

        Passes.UpdatePassQuest(eQuest.HighestStage, 29);
        Assert.Equal("Stage 29/30", host.Read("passConditionText"));

        Passes.UpdatePassQuest(eQuest.HighestStage, 300);
        scene.Tap("Pass Cell 0/Paid");
        scene.Tap("UIPopupPassItemDesc/BuyButton");
        Assert.False(host.IsShown("passUI"));
        scene.Tap("UIPopupPassItemDesc/CloseButton");
        scene.Tap("Pass Cell 0/Paid");
        scene.CloseRewards();
        foreach (var slot in slots.Where(slot => slot.IsAdViewable))
        {
            // The track opens at the first reward that waits.
            scene.Tap("UINormalPass/closeButton");
            scene.Tap("NormalPassButton");
            scene.Tap($"Pass Cell {slot.Level - 1}/Free");
            videos.Finish();
            scene.CloseRewards();
        }

        Assert.Equal(expected, Wallet);
        Assert.False(host.IsShown($"Pass_{SecondLampRoad}"));
        scene.Skip(TimeSpan.FromDays(1));
        Assert.Equal((false, true), (host.IsShown($"Pass_{LampRoad}"), host.IsShown($"Pass_{SecondLampRoad}")));
    }

    [Fact]
    public void A_season_is_climbed_to_its_last_level_and_then_pays_for_further_crowns()
    {
        using var scene = new ShopScene();
        _ = new TestStore();
        UI.Game!.OnClickVantorPass();
        UI.Game.OnClickVantorPass();
        scene.Tap("UIVantorPass/BuyButton");
        Assert.Single(UI.I.PassRoot.Children);

        Passes.CountPassQuest(eQuest.BossMonsterKill, 7);
        Assert.Equal("1", scene.Host.Read("vantorPassLevelText"));
        scene.Host.Run(1.2f);
        Assert.Equal(("3", true, false), (scene.Host.Read("vantorPassLevelText"), ShowsCrown(2), ShowsCrown(3)));
        Assert.EndsWith("1/3", scene.Host.Read("conditionCountText"));

        while (Season.Level < Season.MaxLevel)
        {
            scene.Skip(TimeSpan.FromDays(1));
            Passes.CountPassQuest(eQuest.BossMonsterKill, 20);
        }

        var expected = WalletAfter(DataTable.I.GetPassItemDataList(FirstSeason));
        scene.Tap("Pass Cell 0/Free");
        scene.CloseRewards();
        Assert.Equal(expected, Wallet);
        Assert.True(UserContainer.Costume.Costumes[PaperDragon].IsOwned);

        // The last day's first two crowns were levels.
        scene.Tap("UIVantorPass/closeButton");
        scene.Tap("VantorPassButton");
        for (int crown = 0; crown < 3; crown++)
        {
            Assert.Equal(RedDot.eType.Normal, RedDot.I.Get(RedDot.KEY_VANTOR_PASS_REPEAT));
            scene.Tap("uiVantorPassRepeatReward");
            scene.CloseRewards();
        }

        scene.Tap("uiVantorPassRepeatReward");
        Assert.True(scene.Host.IsShown("UIPopupPassItemDesc"));
        Assert.Equal((expected[eCurrency.Dia] + 60, "Today 3/5"), (Wallet[eCurrency.Dia], scene.Host.Read("repeatCount")));

        bool ShowsCrown(int number) => scene.Host.IsShown($"Crown{number}/crown");
    }

    [Theory]
    [InlineData(8, 23, 400, 11, 50, 0)]
    [InlineData(11, 50, 750, 16, 50, 1)]
    [InlineData(98, 23, 1150, 100, 40, 0)]
    public void Bought_levels_are_kills_that_really_run(int level, int exp, int cost, int reached, int expAfter, int boughtDays)
    {
        using var scene = OfferLevels(level, exp);
        int diamonds = Wallet[eCurrency.Dia];
        int days = Season.AttendanceDays;
        scene.Tap("levelUpByCash");
        Assert.Equal($"This takes you to level {reached}.", scene.Host.Read($"{Question}/MessageText"));

        scene.Tap($"{Question}/OkButton");
        scene.Host.Run(2.5f);

        Assert.Equal((reached, reached * 10, expAfter), (Season.Level, Season.TotalExp, Season.Exp));
        Assert.Equal(diamonds - cost, Wallet[eCurrency.Dia]);
        Assert.Equal((days + boughtDays, 0), (Season.AttendanceDays, Season.CurrentRepeatRewardCount));
        Assert.Equal((0, $"{reached}"), (Front.I.TouchLockCount, scene.Host.Read("vantorPassLevelText")));
    }

    [Fact]
    public void A_crown_takes_away_the_question_for_levels_and_no_other_message()
    {
        using var scene = OfferLevels(8, 23);
        scene.Tap("levelUpByCash");
        Passes.CountPassQuest(eQuest.BossMonsterKill, 7);
        scene.Host.Run(0.5f);
        Assert.False(scene.Host.IsShown(Question));

        scene.Host.Roll("UIVantorPass/List", -2);
        scene.Tap("levelUpByCash");
        scene.Host.Run(0.5f);
        scene.Host.PressBack();
        scene.Host.Run(0.5f);
        Assert.Null(Passes.VantorPassLevelUpEvent);

        scene.Tap("levelUpByCash");
        Wallet[eCurrency.Dia] = 1;
        scene.Tap($"{Question}/OkButton");
        Assert.Equal((9, 1), (Season.Level, Wallet[eCurrency.Dia]));
    }

    [Fact]
    public void Only_the_end_of_the_running_season_closes_its_screen_and_what_waited_is_mailed_once()
    {
        using var scene = new ShopScene();
        var host = scene.Host;
        Passes.CountPassQuest(eQuest.BossMonsterKill, 6);
        scene.Tap("VantorPassButton");
        scene.Tap("Pass Cell 0/Paid");

        scene.Skip(Season.EndTime - host.Now);
        Assert.False(host.IsShown("UIVantorPass") || host.IsShown("UIPopupPassItemDesc"));
        Assert.Equal(1, Passes.GetPassQuest(eQuest.VantorPassLevel));
        scene.Tap("UIPopup/OkButton");

        scene.Tap("VantorPassButton");
        scene.Tap("Pass Cell 0/Paid");
        scene.Skip(TimeSpan.FromDays(1));
        Assert.True(host.IsShown("UIVantorPass") && host.IsShown("UIPopupPassItemDesc") && !host.IsShown("UIPopup"));
        Assert.StartsWith("Season 2", host.Read("passName"));

        // The free slots of three levels: diamonds twice, and dice.
        var mail = Assert.Single(UserContainer.Mail.Mails, mail => mail.PrescribedMailTID == DataTable.Info.VantorPassMailTID);
        Assert.Equal([80, 5], mail.ItemDict.Values.Select(item => item.Count));
    }

    [Fact]
    public void A_season_still_runs_in_twenty_years()
    {
        using var player = new TestPlayer();
        player.Restart(TimeSpan.FromDays(20 * 365));

        Assert.Equal(1004, Passes.GetCurrentVantorPassID());
    }

    [Fact]
    public void A_reward_that_cannot_be_given_and_a_video_for_a_taken_slot_mark_and_give_nothing()
    {
        const int Dice = 100002;
        using var player = new TestPlayer(() =>
            new TestTables().Change<ItemData>(new { RewardType = eReward.Gear }, row => row.TID == Dice).Use());
        Passes.UpdatePassQuest(eQuest.HighestStage, 300);
        var slots = DataTable.I.GetPassItemDataList(LampRoad).FindAll(slot => slot is { IsFree: true, IsAdViewable: false });

        Passes.OnPassSlotClicked(slots[0]);
        Passes.ProvideRewards([Passes.GetAdReward(slots.First(slot => slot.ItemTID != Dice))]);

        Assert.All(slots, slot => Assert.Equal(slot.ItemTID != Dice, Passes.CheckTakePassSlotItem(slot)));
        Assert.True(UserContainer.I.RewardIsEmpty);
    }

    [Fact]
    public void Slots_that_were_added_or_removed_since_the_save_do_not_disturb_the_taken_ones()
    {
        using var player = new TestPlayer();
        var slots = DataTable.I.GetPassItemDataList(LampRoad);
        var saved = UserContainer.Pass.Find(LampRoad)!;
        saved.ReceiveProduct(slots[2].Hash);
        saved.PassItemStates.Remove(slots[0].Hash);
        saved.PassItemStates.Remove(slots[5].Hash);
        saved.PassItemStates[7] = ePassItemState.None;

        player.Restart();

        Assert.Equal(slots.Select(slot => slot.Hash), UserContainer.Pass.Find(LampRoad)!.PassItemStates.Keys);
        Assert.Equal([slots[2].Hash], slots.Where(Passes.CheckTakePassSlotItem).Select(slot => slot.Hash));
    }

    private static Dictionary<eCurrency, int> WalletAfter(IEnumerable<PassItemData> slots)
    {
        var wallet = new Dictionary<eCurrency, int>(Wallet);
        foreach (var slot in slots.Where(slot => slot.IsCurrencyType()))
            wallet[slot.GetItemData()!.GetCurrencyType()] += slot.Amount;
        return wallet;
    }

    /// <summary>The open screen of a season in its last days, with ten kills to a crown and nothing left to claim.</summary>
    private static ShopScene OfferLevels(int level, int exp)
    {
        var scene = new ShopScene(tables => tables.Tune(
            new { VantorPassBossMonsterCount = 10, VantorPassLevelUpByCashDefaultCost = 100, VantorPassLevelupByCashIncreaseCost = 50 }));
        scene.Skip(Season.EndTime.AddDays(-2) - scene.Host.Now);
        Season.SetExp((level - 1) * 10);
        Season.Exp = exp;
        Passes.GetRewards(FirstSeason).ForEach(reward => Season.ReceiveProduct(reward.Hash));
        scene.Tap("VantorPassButton");
        Assert.Contains("ends soon", scene.Host.Read("UIPopup/MessageText"));
        scene.Tap("UIPopup/OkButton");
        return scene;
    }
}
