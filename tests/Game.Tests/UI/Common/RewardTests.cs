/*
 * Tests what the player gets and is told: the reward popup, item descriptions, the idle reward for
 * time away, and the badges that follow from owning items. The idle tests go through
 * ShowIdleReward, which writes the time away into the shared UserContainer and opens the popup;
 * they then tap a button and compare the balances or the time left over with what is expected.
 */
namespace Quorvan.Tests;

public sealed class RewardTests : InterfaceScene
{
    private static UserContainer User => UserContainer.I;
    private static int Puddings => UserContainer.Basic.Currencies[eCurrency.BluePudding];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rewards_appear_in_order_and_only_then_OK(bool withEffect)
    {
        User.AddReward(eCategory.Gear, DataTable.I.GetGearDataList().First(gear => gear.Grade == eGrade.Epic).TID, 3);
        User.AddReward(eCurrency.FairyJewel, 1500);
        User.AddReward(eCurrency.Dia, 1500);
        User.AddReward(new BigValue(2_000_000));
        bool hasHeard = false;
        User.RewardPopupCallback = () => hasHeard = true;
        var popup = Open<UIItemReward>(withEffect);
        Host.Step(2);
        // Two frames in, the rewards are still arriving, so there is nothing to confirm yet.
        Assert.False(Host.IsShown("OkButton"));

        Host.Run(2);
        var cells = popup.Node.GetAllBelow<UIGridCellReward>();
        // The order is the popup's own, here the reverse of how the rewards were added. Dia is
        // written out as 1500, FairyJewel shortened to 1.5A.
        Assert.Equal(["2B", "1500", "1.5A", "3"],
            cells.Select(cell => cell.Node.GetBelow<Text>()!).Where(text => text.IsActive).Select(text => text.Content));
        Assert.Equal(withEffect, Host.IsShown("effect_gacha_slot_grade_3_idle"));

        Host.Tap("OkButton");
        Host.Run(0.4f);
        Assert.Equal((false, true), (popup.IsAlive(), hasHeard));
    }

    [Fact]
    public void Without_rewards_OK_shows_at_once()
    {
        Open<UIItemReward>();
        Assert.True(Host.IsShown("OkButton"));
    }

    [Theory]
    [InlineData(eCurrency.Gold, 1230, false)]
    [InlineData(eCurrency.GachaSkill, 0, true)]
    public void A_tapped_cell_describes_its_item_whatever_its_label_says(eCurrency currency, int amount, bool tellsDraws)
    {
        var item = currency.GetItemData()!;
        // The label 1.23A is only for the cell; the description must show the exact 1230, and no
        // count when the amount is 0.
        UI.Create<UIGridCellReward>(UI.I.SubRoot, cell => cell.Set(item.TID, "1.23A", isButton: true, amount));
        Host.Step();
        Host.Tap("FrameImage");
        Host.Run(0.5f);

        Assert.Equal(Localizing.Get(item.Name), Host.Read("itemNameText"));
        Assert.Equal(amount > 0 ? $"{amount}" : null, Host.IsShown("itemCount") ? Host.Read("itemCount") : null);
        Assert.Equal(tellsDraws, Host.IsShown("itemDescText2"));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ko")]
    public void Every_item_and_product_has_a_description_that_fits(string locale)
    {
        Localization.Locale = locale;
        var popup = Open<UIPopupItemDesc>();
        var shows = DataTable.I.GetItemDataList().Select(item => (Action)(() => popup.Show(item.TID, 1, "1", "2")))
            .Concat(DataTable.I.GetShopItemDataList().Where(product => product.HasNameDesc())
            .Select(product => (Action)(() => popup.Show(product))));
        foreach (var show in shows)
        {
            show();
            // A brace left in the text betrays a placeholder that was not filled in.
            Assert.All(popup.Node.GetAllBelow<Text>().Where(text => text.IsActive),
                text => Assert.False(text.Overflows || text.Content.Contains('{'), text.Content));
        }
    }

    [Theory]
    [InlineData(5.9, 5)]
    [InlineData(90, 90)]
    [InlineData(100_000, -1)]
    public void The_idle_reward_pays_once_for_the_whole_minutes_up_to_the_cap(double away, int minutes)
    {
        // The case of -1 takes the cap from the player's data, which an attribute cannot hold; 5.9
        // minutes count as 5, since only whole ones pay.
        minutes = minutes < 0 ? UserContainer.Basic.NonPlayedMaxTime : minutes;
        var gold = UserContainer.Basic.Gold;
        var puddings = Puddings;
        var gear = GearPieces();
        ShowIdleReward(away);
        // Neither the back key nor the background may close the popup, as the reward has still to
        // be received.
        Host.PressBack();
        TapBackground();
        Assert.Contains($" {minutes} of ", Host.Read("TimeText"));

        // Two taps in a row: the second must find nothing left to pay.
        Host.Tap("ReceiveButton");
        Host.Tap("ReceiveButton");
        Host.Run(4);
        Assert.Equal(gold + User.GetIdleRewardGold(minutes), UserContainer.Basic.Gold);
        Assert.Equal(puddings + User.GetIdleRewardBluePudding(minutes), Puddings);
        // Integer division: a begun interval yields no gear piece.
        Assert.Equal(gear + minutes / DataTable.Info.IdleRewardGearInterval, GearPieces());
        Assert.Equal(0, UserContainer.Basic.AccumulatedNonPlayedTime);
    }

    [Fact]
    public void An_absence_that_begins_while_the_idle_reward_is_open_waits_for_the_next()
    {
        ShowIdleReward(90);
        UserContainer.Basic.LastPlayedTime = Clock.Now;
        Host.Now += TimeSpan.FromHours(5);
        // Books five more hours while the popup still shows the 90 minutes. Receiving may clear
        // only those, so 5 hours must remain.
        UserContainer.Basic.RecordIdleRewardTime(isRecordStart: false);

        Host.Tap("ReceiveButton");
        Assert.Equal(5, TimeSpan.FromTicks(UserContainer.Basic.AccumulatedNonPlayedTime).TotalHours, precision: 3);
    }

    [Fact]
    public void Without_a_video_nothing_is_paid_and_the_plain_reward_still_waits()
    {
        new TestVideos(Host).IsVideoAvailable = false;
        var gold = UserContainer.Basic.Gold;
        ShowIdleReward(90);
        Host.Tap("MuchGoldButton");
        Host.Run(1);
        // Dismisses the message shown in place of the video; the gold must be unchanged and the
        // plain button still usable.
        Host.Tap("UIPopup/OkButton");
        Host.Run(1);
        Assert.Equal(gold, UserContainer.Basic.Gold);

        Host.Tap("ReceiveButton");
        Assert.True(UserContainer.Basic.Gold > gold);
    }

    [Fact]
    public void A_player_free_of_videos_gets_the_larger_gold_at_once_and_a_developers_minutes_leave_the_real_ones()
    {
        var product = DataTable.I.GetShopItemDataList().First(content => content.ItemEffect == eItemEffect.RemoveAds);
        User.OnPurchased(product.ShopTID, isManual: false);
        var gold = UserContainer.Basic.Gold;
        // Replaces the 90 real minutes for this popup: the payout is 30 minutes of gold times
        // IdleRewardGoldMuch, after which the 30 are used up and the 90 remain.
        User.DevIdleRewardTime = 30;
        ShowIdleReward(90);
        Assert.Equal((false, true), (Host.IsShown("ReceiveButton"), Host.IsShown("AlarmDevActived")));

        Host.Tap("MuchGoldButton");
        Assert.Equal(gold + User.GetIdleRewardGold(30) * DataTable.Info.IdleRewardGoldMuch, UserContainer.Basic.Gold);
        Assert.Equal((0, TimeSpan.FromMinutes(90).Ticks), (User.DevIdleRewardTime, UserContainer.Basic.AccumulatedNonPlayedTime));
    }

    [Fact]
    public void Badges_follow_the_records()
    {
        RedDot.I.Init();
        Assert.Equal(RedDot.eType.None, RedDot.I.Get(RedDot.KEY_GEAR));
        Assert.Equal(RedDot.eType.None, RedDot.I.Get(RedDot.KEY_DUNGEON_TICKET_GOLD));

        User.GetItemPart(eCategory.Gear, DataTable.I.GetGearDataList()[0].TID)!.Give(100);
        // The new cards reach the badge through this recount; the test makes no Check call of its
        // own.
        User.RecalcItems(eCategory.Gear);
        Assert.Equal(RedDot.eType.Normal, RedDot.I.Get(RedDot.KEY_GEAR));
    }

    /// <summary>
    /// Sums over all parts, so it does not matter which gear was given.
    /// </summary>
    private static int GearPieces() => UserContainer.Gear.Parts.Sum(part => part.Card);

    private void ShowIdleReward(double minutesAway)
    {
        UserContainer.Basic.AccumulatedNonPlayedTime = TimeSpan.FromMinutes(minutesAway).Ticks;
        UI.ShowPopup<UIIdleReward>(popup => popup.Show());
        Host.Run(1);
    }
}
