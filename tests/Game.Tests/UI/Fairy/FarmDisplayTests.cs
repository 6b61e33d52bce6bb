using static Quorvan.Tests.FarmScene;

namespace Quorvan.Tests;

public sealed class FarmDisplayTests
{
    private const string SummonButton = "SummonLongPressButton";

    [Fact]
    public void A_tap_summons_one_fairy_and_a_long_press_goes_on_until_the_summons_are_spent_with_one_toast()
    {
        using var farm = new FarmScene([], discovered: 2);
        farm.Host.Tap(SummonButton);
        Assert.Equal([1], Saved);
        Assert.Empty(Standing);
        Assert.Equal(("9 / 10", "59 / 60"), (farm.Host.Read("SummonButtonText"), farm.Host.Read("MoonlightProgressText")));

        farm.Host.Press(SummonButton);
        farm.Host.RunUntil(() => Save.SummonCount == 0);
        farm.Host.Run(2);
        farm.Host.Release();
        Assert.Equal(10, Standing.Length);
        Assert.Single(Scenes.Root.GetAllBelow<UIToast>());
        Assert.Equal(eFairyBucket.Summon, Assert.Single(Field.Buckets).Data.Kind);
        Assert.Equal(50 / 60f, farm.Host.Find("MoonlightProgressForeImage").Get<Image>()!.Fill);
    }

    [Theory]
    [InlineData(16, 5, 5, "toast_fairy_0003", new eFairyBucket[0])]
    [InlineData(0, 5, 0, "toast_fairy_0001", new[] { eFairyBucket.Summon })]
    [InlineData(0, 0, 5, "toast_fairy_0002", new[] { eFairyBucket.Moonlight })]
    [InlineData(0, 0, 0, "toast_fairy_0002", new[] { eFairyBucket.Moonlight, eFairyBucket.Summon })]
    public void Refused_summons_spend_nothing_and_offer_each_lacking_bucket_once(
        int fairies, int moonlight, int summons, string firstToast, eFairyBucket[] buckets)
    {
        using var farm = new FarmScene([.. Enumerable.Repeat(1, fairies)]);
        Save.SetMoonlightCount(moonlight);
        Save.AddSummonCount(summons - Save.SummonCount);
        for (int tap = 0; tap < 3; tap++)
            farm.Host.Tap(SummonButton);

        farm.Host.Step(2);
        Assert.Equal(Localizing.Get(firstToast), farm.Host.Read("UIToast"));
        Assert.Equal(buckets, Field.Buckets.Select(bucket => bucket.Data.Kind));
        Assert.Equal((fairies, moonlight, summons), (Saved.Length, Save.MoonlightCount, Save.SummonCount));
    }

    [Fact]
    public void A_bucket_outlasts_a_restart_and_a_closed_popup_and_pays_once_for_a_whole_video()
    {
        using var farm = new FarmScene([]);
        Save.SetMoonlightCount(0);
        farm.Host.Tap(SummonButton);
        UserContainer.I.Save(false);
        farm.Kill();
        farm.OpenTab();
        var videos = new TestVideos(farm.Host);

        farm.Tap("Field/FairyBucket_Moonlight");
        UI.I.CloseUIs();
        farm.Tap("Field/FairyBucket_Moonlight");
        Assert.Equal(("x30", "3 of 3 left"), (farm.Host.Read("RewardCount"), farm.Host.Read("AdsText")));
        farm.Tap("AdsButton");
        videos.CloseEarly();
        Assert.Equal(0, Save.MoonlightCount);

        farm.Tap("AdsButton");
        videos.Finish();
        farm.Host.Run(3);
        Assert.Equal("30 / 60", farm.Host.Read("MoonlightProgressText"));
        Assert.Empty(Field.Field.Children);
        Assert.Equal(2, Save.Buckets[eFairyBucket.Moonlight].RemainedChance);

        Field.SummonBucket(eFairyBucket.Moonlight);
        Assert.False(Save.Buckets[eFairyBucket.Moonlight].IsSummoned, "The next one waits for its cooldown.");
    }

    [Fact]
    public void A_bucket_whose_popup_is_taken_away_during_the_video_still_pays_and_leaves()
    {
        using var farm = new FarmScene([]);
        var videos = new TestVideos(farm.Host);
        Field.SummonBucket(eFairyBucket.Summon);
        farm.Tap("Field/FairyBucket_Summon");
        farm.Tap("AdsButton");
        UI.I.CloseUIs();
        videos.Finish();
        farm.Host.Run(3);

        Assert.Equal("20 / 10", farm.Host.Read("SummonButtonText"));
        Assert.Empty(Field.Buckets);
    }

    [Fact]
    public void A_bucket_is_withdrawn_for_free_when_the_farm_is_shown_with_a_full_stock()
    {
        using var farm = new FarmScene([], prepare: () => Save.Buckets[eFairyBucket.Summon].IsSummoned = true);
        Assert.Empty(Field.Buckets);
        Assert.Equal((false, 3), (Save.Buckets[eFairyBucket.Summon].IsSummoned, Save.Buckets[eFairyBucket.Summon].RemainedChance));
    }

    [Fact]
    public void A_merge_reward_is_claimed_once_and_the_new_week_takes_the_next_off_the_strip()
    {
        using var farm = new FarmScene([9], prepare: () => Save.MergeCount = 125);
        int diamonds = UserContainer.Basic.Currencies[eCurrency.Dia];
        farm.Host.Press("SlotButton");
        Assert.Equal($"+{DataTable.I.GetFairyData(9)!.Attack}%", farm.Host.Read("AttackStatusText"));
        farm.Host.Release();

        farm.Tap("MergeRewardUI/FrameImage");
        farm.Tap("UIItemReward/OkButton");
        Assert.Equal(diamonds + 30, UserContainer.Basic.Currencies[eCurrency.Dia]);
        Assert.Equal("75 / 70", farm.Host.Read("MergeCountText"));
        Assert.True(farm.Host.IsShown("MergeRewardUI/Badge/Tween"));

        UserContainer.I.ResetWeekly(withRefresh: true);
        farm.Tap("MergeRewardUI/FrameImage");
        Assert.Equal((0, "0 / 50"), (Save.MergeStep, farm.Host.Read("MergeCountText")));
        Assert.False(farm.Host.IsShown("MergeRewardUI/Badge/Tween"));

        Save.MergeStep = DataTable.I.GetFairyMergeRewardDataList().Count;
        Farm.UIFairy!.RefreshMergeRewardUI();
        Assert.Equal("Done", farm.Host.Read("MergeCountText"));
        Assert.False(farm.Host.IsShown("MergeRewardUI/UIGridCellReward"));
    }

    [Fact]
    public void A_blessing_that_ends_soon_is_offered_once_a_day_and_buying_it_prolongs_it()
    {
        using var farm = new FarmScene([9], prepare: () => Bless(1.5));
        var store = new TestStore { IsSlow = true };
        farm.Tap("UIFairyBlessing/BuyButton");
        Assert.Equal("Your blessing ends in 1d 11h", farm.Host.Read("UIFairyBlessing/BlessingTimeText"));

        store.Answer(isPaid: true);
        farm.Host.Run(1);
        Assert.False(farm.Host.IsShown("UIFairyBlessing") || farm.Host.IsShown("BlessingButton"));
        Assert.Equal("31d", farm.Host.Read("BlessingTimeText"));

        UI.I.CloseUIs();
        CloseTab();
        FairyFarm.Blessing!.EndTime = Clock.Now.AddHours(5);
        farm.OpenTab();
        farm.Host.Run(1);
        Assert.False(farm.Host.IsShown("UIFairyBlessing"));
    }
}
