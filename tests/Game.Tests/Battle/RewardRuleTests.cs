/*
 * Checks how rewards are worked out: the split of a stage's gold, shares of a dungeon's reward,
 * bonus boxes, first clears and the jewels earned while away. The pure rules are called directly;
 * the others run on a new player whose tables are tuned to small round numbers, so that expected
 * amounts can be worked out by hand. Tables have to be in place before a rule is called, which is
 * why they are handed to the TestPlayer.
 */
namespace Quorvan.Tests;

public class RewardRuleTests
{
    [Fact]
    public void A_stages_gold_reaches_its_coins_with_every_remainder()
    {
        // Seven tenths over 6 waves is 116,666 each, cut to full hundreds, and the boss takes what
        // is left: 1,000,000 - 6 * 116,600 = 300,400. Split likewise leaves the remainder to the
        // last one: 6 * 16,657 + 16,658 = 116,600.
        var waves = GoldShares.OfWaves(1_000_000, normalWeight: 7, bossWeight: 3, normalWaves: 6);
        var monsters = GoldShares.Split(waves.Each, 7);

        Assert.Equal(new GoldShares(116_600, 300_400), waves);
        Assert.Equal(new GoldShares(16_657, 16_658), monsters);
        Assert.Equal(new GoldShares(4_164, 4_165), GoldShares.Split(monsters.Each * 1.25f, 5));
    }

    /// <summary>
    /// There is one coin for each piece of gold, but at least 1 and at most the number wanted.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 3)]
    [InlineData(9, 5)]
    public void A_poor_monster_throws_fewer_coins(int gold, int coins) => Assert.Equal(coins, GoldShares.CountCoins(gold, wanted: 5));

    [Theory]
    [InlineData(5, 2)]
    [InlineData(7, 4)]
    public void Half_a_reward_goes_to_the_even_neighbour(int whole, int half)
    {
        using var host = new HeadlessHost();
        var tables = new TestTables()
            .Rows<DungeonData>(new { TID = 1, RewardTIDList = new[] { 9, 0, 0 }, RewardBasicList = new[] { whole, 0, 0 } });
        var reward = new RewardInfo();
        reward.SetShare(tables.Use().GetDungeonData(1)!, difficulty: 0, share: 0.5f);

        Assert.Equal([new(9, half)], reward.Rewards);

        // Each share is rounded by itself before it is added: half of 5 is 2.5 and goes to 2, so
        // two halves make 4, not 5.
        reward.AddShare(tables.Use().GetDungeonData(1)!, difficulty: 0, share: 0.5f);
        Assert.Equal([new(9, half * 2)], reward.Rewards);
    }

    [Fact]
    public void Boxes_come_by_weight_after_the_first_and_run_out_at_their_daily_limits()
    {
        using var player = new TestPlayer(() => new TestTables().Tune(new { BattleItemFlameShoesTID = 1 })
            .Rows<BonusBoxData>(new { TID = 1, RandWeight = 30, DailyCount = 1 }, new { TID = 2, RandWeight = 70, DailyCount = 1 }).Use());
        Assert.Equal(0, CountSeconds());

        // Until this entry exists, box 1 comes each time despite the weights. From here on 30
        // against 70 puts box 2 at about 700 draws in 1000.
        UserContainer.UserFirstPlayData.Upsert(BonusBoxManager.Key, 1);
        Assert.InRange(CountSeconds(), 650, 750);

        // Only a box received counts towards the daily limit of 1; the draws above have used up
        // nothing.
        UserContainer.UserBonusBox.CountRecved(1);
        Assert.Equal(1000, CountSeconds());

        UserContainer.UserBonusBox.CountRecved(2);
        Assert.False(BonusBoxManager.HasItemLeft);
        Assert.Null(BonusBoxManager.PickRandomItem());

        // Counts the draws that yield the second box; it has nothing to do with time.
        static int CountSeconds() => Enumerable.Range(0, 1000).Count(_ => BonusBoxManager.PickRandomItem()!.TID == 2);
    }

    /// <summary>
    /// 120 to 180 is rounded to hundreds and 12 to 18 to tens, so only the two round neighbours can
    /// come up. For puddings the range is not the amount itself: 50 yields 52.
    /// </summary>
    [Theory]
    [InlineData(eCurrency.Dia, 5, 5, 5)]
    [InlineData(eCurrency.Dia, 120, 180, 100, 200)]
    [InlineData(eCurrency.Dia, 12, 18, 10, 20)]
    [InlineData(eCurrency.BluePudding, 50, 50, 52)]
    public void A_boxs_amount_is_round_and_for_puddings_a_share_of_their_dungeon(eCurrency currency, int min, int max, params int[] amounts)
    {
        using var player = new TestPlayer(() =>
            new TestTables().Rows<BonusBoxData>(new { TID = 1, ItemID = currency.GetID(), MinCount = min, MaxCount = max }).Use());
        var drawn = Enumerable.Range(0, 50).Select(_ => BonusBoxManager.GetRandomCount(DataTable.I.GetBonusBoxData(1)!));

        Assert.Equal(amounts, drawn.Distinct().Order());
    }

    /// <summary>
    /// Each full step of stages adds one. At stage 200 that is 20 + 200 / 5 = 60, 2 + 200 / 50 = 6
    /// and 1 + 200 / 100 = 3.
    /// </summary>
    [Theory]
    [InlineData(1, 20, 2, 1)]
    [InlineData(50, 30, 3, 1)]
    [InlineData(200, 60, 6, 3)]
    public void A_first_clear_drops_more_pudding_the_later_it_is(int stage, int blue, int rare, int moonlight)
    {
        using var player = new TestPlayer(() => new TestTables().Tune(new
        {
            BossFirstKillBluePuddingStart = 20, BossFirstKillBluePuddingEachStage = 5,
            BossFirstKillVantorPuddingStart = 2, BossFirstKillVantorPuddingEachStage = 50,
            BossFirstKillMoonlightStart = 1, BossFirstKillMoonlightEachStage = 100,
        }).Use());
        int moonlightBefore = UserContainer.Fairy.MoonlightCount;
        MonsterKill.PayFirstClear(stage, default);

        var purse = UserContainer.Basic.Currencies;
        Assert.Equal((blue, rare, moonlight),
            (purse[eCurrency.BluePudding], purse[eCurrency.VantorPudding], UserContainer.Fairy.MoonlightCount - moonlightBefore));
    }

    [Fact]
    public void A_dungeons_gold_grows_with_the_players_gold_rate()
    {
        using var player = new TestPlayer();
        long rate = UserContainer.I.GetStatusPercent(eStatus.GoldRate);
        var lantern = UserContainer.Meditation.BuffDics[eStatus.GoldRate];
        lantern.AddBuff(0, false);
        new RewardInfo { Gold = 10_000 }.Give(withRefresh: false);

        // Rates are percentages, so each point adds 100 to 10,000. The player's rate was read
        // before the lantern's buff began, so the buff's value is added here.
        Assert.Equal(10_000 + 100 * (rate + lantern.Value), UserContainer.Basic.Gold);
    }

    /// <summary>
    /// Five waves of four monsters at 5 percent make one drop a stage, and a minute counts as one
    /// stage. A drop is 2 jewels plus 1 for each full 100 stages, so 480 minutes at stage 250 bring
    /// 480 * 4 = 1920.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 2)]
    [InlineData(100, 60, 180)]
    [InlineData(250, 480, 1920)]
    public void A_minute_away_brings_the_fairy_jewels_of_one_stage(int highestStage, int minutes, int jewels)
    {
        using var player = new TestPlayer(() => new TestTables()
            .Tune(new
            {
                MaxWave = 5, IdleRewardFairyJewelInterval = 1, DropFairyJewelProbability = 5,
                DropFairyJewelStart = 2, DropFairyJewelEachStage = 100, DropFairyJewelIncrease = 1,
            })
            .Change<StageData>(new { NormalMonsterCount = 4 }).Use());
        UserContainer.Basic.HighestStage = highestStage;

        Assert.Equal(jewels, UserContainer.I.GetIdleRewardFairyJewel(minutes));
    }
}
