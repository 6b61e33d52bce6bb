namespace Quorvan.Tests;

public sealed class GachaTests : IDisposable
{
    private readonly TestPlayer player = new();

    private static UserContainer User => UserContainer.I;
    private static UserShopGachaPart Gear => UserContainer.Shop.Gachas[eCategory.Gear];
    private static Dictionary<eCurrency, int> Wallet => UserContainer.Basic.Currencies;

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_large_draw_takes_a_ticket_before_diamonds_and_every_item_is_saved()
    {
        User.Add(eCurrency.GachaGear, 1);
        User.Add(eCurrency.Dia, DataTable.Info.GachaLargeCost);

        User.Gacha(eCategory.Gear, eGachaQuantity.Large);
        Assert.Equal((0, DataTable.Info.GachaLargeCost), (Wallet[eCurrency.GachaGear], Wallet[eCurrency.Dia]));
        User.Gacha(eCategory.Gear, eGachaQuantity.Large);
        player.Kill();

        Assert.Equal((0, 0), (Wallet[eCurrency.GachaGear], Wallet[eCurrency.Dia]));
        Assert.Equal(60, UserContainer.Gear.Parts.Sum(gear => gear.Card));
        Assert.Equal((60, 60), (Gear.CumulativeExp, PassManager.I.GetPassQuest(eQuest.GachaGearCount)));
    }

    [Fact]
    public void The_item_that_raises_the_level_is_marked_and_the_mark_does_not_linger()
    {
        Gear.SetExp(Gear.NextData!.NeedExp - 14);
        User.Gacha(eCategory.Gear, eGachaQuantity.Small);
        Assert.Equal(-1, User.GachaLevelUpIndex);
        Assert.NotEqual(-1, User.GachaLevelUpImminentIndex);

        User.Gacha(eCategory.Gear, eGachaQuantity.Small);
        Assert.Equal((3, -1), (User.GachaLevelUpIndex, User.GachaLevelUpImminentIndex));
        Assert.Equal((1, 2), (User.GachaLevelUpBeforeLevel, User.GachaLevelUpAfterLevel));
        Assert.Equal((2, 6, true), (Gear.Level, Gear.Exp, Gear.IsSummonRewardAvailable));

        User.GachaTreasure(eGachaQuantity.Small);
        Assert.Equal((-1, 1, 1), (User.GachaLevelUpIndex, User.GachaLevelUpBeforeLevel, User.GachaLevelUpAfterLevel));
    }

    [Fact]
    public void Draws_follow_their_odds_and_the_best_grades_wait_for_days_of_attendance()
    {
        const int Draws = 50_000;
        Gear.SetExp(int.MaxValue);
        Assert.Equal(eGrade.Legendary, Grades().Keys.Max());

        UserContainer.UserAccount.AttendanceCount = 999;
        UserContainer.UserAccount.AddAttendanceCount();
        var drawn = Grades();
        foreach (var grade in DataTable.I.GetGachaGearDataList().GroupBy(row => UserContainer.Gear.Gears[row.TID].Grade))
            Assert.Equal(grade.Sum(row => row.ProbabilityList[Gear.Level - 1]), 100f * drawn.GetValueOrDefault(grade.Key) / Draws, 0.8f);
        Assert.True(drawn.Keys.Max() > eGrade.Legendary);

        static Dictionary<eGrade, int> Grades() =>
            Enumerable.Range(0, Draws).CountBy(_ => UserContainer.Gear.Gears[User.GetGachaTID(eCategory.Gear)].Grade).ToDictionary();
    }

    [Fact]
    public void Treasures_fall_exactly_by_their_weights_and_a_full_one_pays_stones_back()
    {
        new TestTables().Rows<GachaTreasureData>(Weight(1, 1), Weight(2, 0), Weight(3, 1)).Use();

        var drawn = Enumerable.Range(0, 200).SelectMany(_ => User.GachaTreasure(eGachaQuantity.Large)!)
            .AggregateBy(copies => copies.Key, 0, (sum, copies) => sum + copies.Value).ToDictionary();

        Assert.Equal([1, 3], drawn.Keys.Order());
        Assert.InRange(drawn[1], 920, 1080);
        int surplus = 2000 - 2 * DataTable.Info.TreasureMaxLevel;
        Assert.Equal(surplus * 3 - 2000 * DataTable.Info.TreasureGachaCost, Wallet[eCurrency.RainbowStone]);

        static object Weight(int tid, int weight) =>
            new { TID = tid, Payback = 3, ProbabilityList = Enumerable.Repeat(weight, 5).ToArray() };
    }

    [Fact]
    public void Every_tenth_video_makes_later_draws_larger()
    {
        Gear.AdsCumulativeChance = 9;
        Assert.Equal(11, Gear.GetNextNumber(eGachaQuantity.Free));

        User.Gacha(eCategory.Gear, eGachaQuantity.Free);

        Assert.Equal(10, User.GachaResultItems.Count);
        Assert.Equal([11, 10, 31], Gear.Numbers.Values);
        Assert.Equal((DataTable.Info.GachaDailyAdChance - 1, 0), (Gear.AdsRemainedChance, Wallet[eCurrency.Dia]));
    }
}
