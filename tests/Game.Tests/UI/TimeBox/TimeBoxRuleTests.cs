/*
 * Checks the rules of time boxes on a bare player, without a screen: which box drops, how slots
 * fill, what waiting costs and what a box gives. Tests act through TimeBoxManager and read the
 * result there or in UserContainer. Most begin with StartBox, which puts a Magic box in slot 0 of
 * the new player.
 */
namespace Quorvan.Tests;

public sealed class TimeBoxRuleTests : IDisposable
{
    private readonly TestPlayer player = new();

    private static TimeBoxManager Boxes => TimeBoxManager.I;
    private static TimeBoxData Magic => DataTable.I.GetTimeBoxDataByGrade(eTimeBoxGrade.Magic)!;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(75, eTimeBoxGrade.Magic)]
    [InlineData(200, eTimeBoxGrade.Mystic)]
    public void Round_stages_drop_the_better_boxes(int stage, eTimeBoxGrade grade) =>
        Assert.Equal(grade, Boxes.DecideTimeBoxMainStage(stage)!.BoxGrade);

    [Fact]
    public void Every_box_can_drop()
    {
        // 5000 draws make it very unlikely that a grade is missed. The grades found are sorted, so
        // the table must list its boxes in ascending grade.
        var drops = Enumerable.Range(0, 5000).Select(_ => Boxes.SelectRandomTimeBox()!.BoxGrade);
        Assert.Equal(DataTable.I.GetTimeBoxDataList().Select(box => box.BoxGrade), drops.Distinct().Order());
    }

    [Fact]
    public void Boxes_fill_the_lowest_free_slot_and_stay_stored_when_there_is_none()
    {
        for (int box = 0; box < 6; box++)
            StartBox();
        // Six boxes meet four slots, so two stay in the inventory.
        Assert.Equal((2, 4), (UserContainer.TimeBox.TimeBoxInventory[eTimeBoxGrade.Magic], UserContainer.TimeBox.Count));

        // The higher slot is emptied first, so filling the one freed earliest would fail here.
        Boxes.RemoveSlot(2);
        Boxes.RemoveSlot(1);
        Boxes.AddTimeBoxSlot(Magic);
        Assert.Equal((true, false), (Boxes.IsValidSlot(1), Boxes.IsValidSlot(2)));
    }

    /// <summary>
    /// The price is one for each started minute and at least 5: 300 seconds cost 5 and 301 cost 6.
    /// A video takes 1800 seconds off the short waits and 5400 off the long one. The remainder may
    /// fall below zero, as in -5 - 1800 = -1805.
    /// </summary>
    [Theory]
    [InlineData(-5, 5, 1800)]
    [InlineData(300, 5, 1800)]
    [InlineData(301, 6, 1800)]
    [InlineData(360, 6, 1800)]
    [InlineData(10801, 181, 5400)]
    public void The_time_left_sets_the_price_and_what_a_video_takes_off(int secondsLeft, int price, int secondsOff)
    {
        StartBox();
        Boxes.SetTimeBoxUnlockTime(0, Clock.Now.AddSeconds(secondsLeft));
        Assert.Equal(price, Boxes.CalculateQuickOpenCost(0));

        Boxes.TimeBoxAdReceive(0);
        Assert.Equal(secondsLeft - secondsOff, Boxes.GetRemainingTime(0).TotalSeconds);
    }

    [Fact]
    public void A_box_counts_on_while_the_game_is_closed_and_remembers_its_videos()
    {
        StartBox();
        Boxes.TimeBoxAdReceive(0);

        // The video took off 30 minutes and left 30, so the box is still closed after 29 minutes
        // away and done one minute later.
        player.Restart(TimeSpan.FromMinutes(29));
        Assert.False(Boxes.IsCompleteTimeBoxUnlock(0));
        Assert.Equal((1, 2), (Boxes.GetTimeBoxAdCurrentViewCount(0), Boxes.GetTimeBoxAdMaxViewCount(0)));
        player.Skip(TimeSpan.FromMinutes(1));
        Assert.True(Boxes.IsCompleteTimeBoxUnlock(0));
    }

    /// <summary>
    /// The upper end is the amount raised by the rate in percent and rounded down: 3 at 50 gives
    /// 4.5, so 3 and 4 are drawn. 200 draws are ample for at most six numbers.
    /// </summary>
    [Theory]
    [InlineData(3, 50, 4, new[] { 3, 4 })]
    [InlineData(10, 50, 15, new[] { 10, 11, 12, 13, 14, 15 })]
    [InlineData(7, 0, 7, new[] { 7 })]
    public void A_range_grants_every_number_from_end_to_end(int amount, float rate, int shownMax, int[] granted)
    {
        var drawn = Enumerable.Range(0, 200).Select(_ => (int)Boxes.CalculateRandomAmount(eTimeBoxItem.Item, amount, rate));

        Assert.Equal(granted, drawn.Distinct().Order());
        Assert.Equal(shownMax, Boxes.CalculateMaxAmount(eTimeBoxItem.Item, amount, rate));
    }

    [Fact]
    public void An_opened_box_lists_exactly_what_it_gave()
    {
        var user = UserContainer.I;
        user.SetHighestStage(50);
        // An earlier reward is left in the list on purpose: Dice must be gone from it once the box
        // is opened.
        user.AddReward(eCurrency.Dice, 1);
        StartBox();

        Boxes.ProvideTimeBoxReward(0);

        Assert.Equal([eCurrency.Gold, eCurrency.Dia, eCurrency.BluePudding], user.RewardCurrencies.Keys.Order());
        // Totals are compared, not gains, which works because the player starts with neither Gold
        // nor Dia.
        Assert.Equal((user.GetIdleRewardGold(6), 20), (UserContainer.Basic.Gold, UserContainer.Basic.Currencies[eCurrency.Dia]));
        Assert.Equal(2, UserContainer.Gear.Parts.Where(gear => gear.Grade == eGrade.Rare).Sum(gear => gear.Card));
        Assert.All(user.RewardItems, line => Assert.Equal(line.Amount, user.GetItemPart(line.Category, line.TID)!.Card));
        Assert.True(Boxes.IsEmptySlot(0));
    }

    /// <summary>
    /// AddTimeBox stores the box and AddTimeBoxSlot moves it to a free slot; with none free it
    /// stays stored.
    /// </summary>
    private static void StartBox()
    {
        Boxes.AddTimeBox(Magic);
        Boxes.AddTimeBoxSlot(Magic);
    }
}
