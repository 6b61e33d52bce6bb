namespace Quorvan.Tests;

public sealed class GameTimeTests : IDisposable
{
    private readonly TestPlayer player = new();

    private static UserContainer User => UserContainer.I;
    private static UserBasicData Basic => UserContainer.Basic;
    private static UserFairyData Fairy => UserContainer.Fairy;
    private static TimeSpan Recharge => TimeSpan.FromSeconds(FairyFarm.I.RechargeTime);

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_game_saves_every_minute_even_when_the_clock_is_set_back()
    {
        player.StartClock();
        player.Skip(TimeSpan.FromHours(-3));
        User.AddGold(77);

        player.Host.Run(59);
        Assert.False(User.ExistSavedData);
        player.Host.Run(2);
        player.Kill();

        Assert.Equal(77, Basic.Gold);
    }

    [Fact]
    public void After_a_kill_only_the_absence_is_paid_and_not_the_hours_played()
    {
        player.StartClock();
        player.Host.Step(180, seconds: 60);

        player.Kill(TimeSpan.FromMinutes(30));
        player.StartClock();
        Basic.InitIdleRewardTime();

        Assert.InRange(TimeSpan.FromTicks(Basic.AccumulatedNonPlayedTime).TotalMinutes, 30, 31);
    }

    [Fact]
    public void The_night_that_the_computer_slept_through_with_the_window_open_is_an_absence()
    {
        player.StartClock();

        player.Skip(TimeSpan.FromHours(7));
        player.Host.Run(1);

        Assert.Equal(7, TimeSpan.FromTicks(Basic.AccumulatedNonPlayedTime).TotalHours, 0.001);
    }

    [Fact]
    public void Putting_a_wrong_clock_right_takes_no_absence_away_and_leaves_no_debt()
    {
        foreach (double hours in new[] { 2, -365 * 24, 1 })
        {
            player.StartClock();
            player.Restart(TimeSpan.FromHours(hours));
        }

        player.StartClock();

        Assert.Equal(3, TimeSpan.FromTicks(Basic.AccumulatedNonPlayedTime).TotalHours, 0.001);
    }

    [Theory]
    [InlineData("Etc/UTC", "2027-01-11 04:59", "2027-01-11 05:00", "2027-01-11 05:00")]
    [InlineData("Etc/UTC", "2027-01-11 05:00", "2027-01-12 05:00", "2027-01-18 05:00")]
    [InlineData("Etc/UTC", "2027-01-12 03:00", "2027-01-12 05:00", "2027-01-18 05:00")]
    [InlineData("Etc/UTC", "2027-01-17 23:00", "2027-01-18 05:00", "2027-01-18 05:00")]
    [InlineData("Asia/Seoul", "2027-01-10 19:59", "2027-01-10 20:00", "2027-01-10 20:00")]
    [InlineData("Europe/Berlin", "2027-03-27 04:00", "2027-03-28 03:00", "2027-03-29 03:00")]
    [InlineData("Europe/Berlin", "2027-10-30 03:00", "2027-10-31 04:00", "2027-11-01 04:00")]
    public void Days_begin_at_five_where_the_player_is_and_weeks_on_Monday(string zone, string now, string day, string week)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        player.Host.Now = DateTime.Parse(now);

        Basic.SetNextResetTime();
        Basic.SetNextResetTimeWeek();

        Assert.Equal((DateTime.Parse(day), DateTime.Parse(week)), (Basic.NextResetTime, Basic.NextResetTime_Week));
    }

    [Fact]
    public void Nine_days_away_are_one_daily_and_one_weekly_reset_and_the_merge_rewards_come_by_mail()
    {
        player.StartClock();
        var cave = UserContainer.Dungeon.Dungeons[eBattleContent.GoldCave];
        cave.UseKey(cave.FreeKeyCount);
        Fairy.MergeStep = 1;
        Fairy.MergeCount = DataTable.I.GetFairyMergeRewardData(2)!.Count;
        Fairy.MoonlightCount = 0;
        UserContainer.Mail.Mails.Clear();

        player.Restart(TimeSpan.FromDays(9.1));

        Assert.Equal((2, 9), (UserContainer.UserAccount.AttendanceCount, Basic.DisconnectedDay));
        Assert.Equal(cave.DailyKeyCount, UserContainer.Dungeon.Dungeons[eBattleContent.GoldCave].FreeKeyCount);
        Assert.Equal((0, 0, FairyFarm.I.MoonlightMax), (Fairy.MergeStep, Fairy.MergeCount, Fairy.MoonlightCount));
        var attachment = Assert.Single(Assert.Single(UserContainer.Mail.Mails).ItemDict.Values);
        Assert.Equal(DataTable.I.GetFairyMergeRewardData(2)!.RewardTID, attachment.ItemData.TID);
    }

    [Fact]
    public void A_new_day_brings_back_the_boxes_buckets_draws_for_a_video_and_lucky_mails_that_the_last_has_used_up()
    {
        const int DiamondBox = 5;
        var morning = Count();
        UserContainer.UserBonusBox.CountRecved(DiamondBox);
        Fairy.Buckets[eFairyBucket.Summon].RemainedChance--;
        UserContainer.Shop.Gachas[eCategory.Gear].AdsRemainedChance--;
        Basic.LuckyMailNumber++;

        player.Restart(TimeSpan.FromDays(1.1));

        Assert.Equal(morning, Count());

        static (int, int, int, int) Count() => (
            UserContainer.UserBonusBox.GetCurrentCount(DiamondBox), Fairy.Buckets[eFairyBucket.Summon].RemainedChance,
            UserContainer.Shop.Gachas[eCategory.Gear].AdsRemainedChance, Basic.LuckyMailNumber);
    }

    [Fact]
    public void A_new_day_with_the_blessing_brings_diamonds_by_mail_and_more_keys_for_the_dungeons()
    {
        int keys = UserContainer.Dungeon.Dungeons[eBattleContent.GoldCave].FreeKeyCount;
        UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, 30);
        UserContainer.Mail.Mails.Clear();

        player.Restart(TimeSpan.FromDays(1.1));

        Assert.Equal(keys + DataTable.Info.FairyBlessingDungeonMax, UserContainer.Dungeon.Dungeons[eBattleContent.GoldCave].FreeKeyCount);
        var gift = Assert.Single(Assert.Single(UserContainer.Mail.Mails).ItemDict.Values);
        Assert.Equal((eCurrency.Dia.GetID(), DataTable.Info.FairyBlessingMailRewardCount), (gift.ItemData.TID, gift.Count));
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("minimised")]
    [InlineData("asleep")]
    public void Two_weeks_away_open_the_board_for_returning_players_wherever_the_game_was_left(string state)
    {
        var away = TimeSpan.FromDays(14.1);
        player.Dispose();
        using var game = GameScene.Advanced();
        game.Host.Run(1);
        if (state == "minimised")
            game.Host.Stage.SetFocus(false);
        if (state == "closed")
            game.Player.Restart(away);
        else
            game.Host.Now += away;
        if (state == "minimised")
            game.Host.Stage.SetFocus(true);
        game.Host.Step();

        Assert.Equal(14, Basic.DisconnectedDay);
        Assert.True(UserContainer.UserAttendance.AttendanceRewards[eBulletinType.ComebackAttendance].IsActive);
    }

    [Theory]
    [InlineData(3, 2, 3)]
    [InlineData(3, 3, 0)]
    [InlineData(2, 1, 0)]
    public void The_day_changes_during_play_and_only_a_full_meditation_keeps_its_unclaimed_steps(int opened, int received, int kept)
    {
        player.StartClock();
        UserContainer.Meditation.OpenedStep = opened;
        UserContainer.Meditation.ReceivedStep = received;

        player.Skip(Basic.NextResetTime - Clock.Now);
        player.Host.Step(5);

        Assert.Equal((2, kept), (UserContainer.UserAccount.AttendanceCount, UserContainer.Meditation.OpenedStep));
    }

    [Fact]
    public void Summons_come_back_one_by_one_also_while_the_game_is_closed()
    {
        var clock = player.StartClock();
        int full = FairyFarm.I.SummonMax;
        for (int i = 0; i < 5; i++)
            clock.UseSummonCount();

        player.Skip(Recharge * 0.9);
        Assert.Equal(full - 5, Fairy.SummonCount);
        Fairy.AddSummonCount(1);
        player.Skip(Recharge * 0.2);
        Assert.Equal(full - 3, Fairy.SummonCount);

        player.Restart(Recharge * 2);
        player.StartClock();
        Assert.Equal(full - 1, Fairy.SummonCount);
        player.Skip(Recharge * 9);
        Assert.Equal(full, Fairy.SummonCount);
    }

    [Theory]
    [InlineData(0.5, true, 4)]
    [InlineData(2.5, true, 2)]
    [InlineData(2.5, false, 2)]
    [InlineData(99, false, -1)]
    public void A_gift_of_summons_comes_on_top_of_the_recharge_whether_or_not_the_clock_runs(double away, bool isClosed, int missing)
    {
        var clock = player.StartClock();
        for (int i = 0; i < 5; i++)
            clock.UseSummonCount();
        if (isClosed)
            player.Restart(Recharge * away);
        else
            player.Host.Now += Recharge * away;

        Fairy.AddSummonCount(1);
        player.Restart();
        player.StartClock();

        Assert.Equal(FairyFarm.I.SummonMax - missing, Fairy.SummonCount);
    }

    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(2.5, 2)]
    [InlineData(99.5, 20)]
    public void Setting_the_clock_back_between_two_runs_costs_its_summons_once(double recharges, int lost)
    {
        player.StartClock();
        int left = FairyFarm.I.SummonMax - lost;

        player.Restart(-Recharge * recharges);
        var clock = player.StartClock();
        Assert.Equal(left, Fairy.SummonCount);
        Assert.Equal(0.5, (clock.FairySummonNextRechargeTime - Clock.Now) / Recharge, 0.01);

        player.Restart();
        player.StartClock();
        Assert.Equal(left, Fairy.SummonCount);
    }

    [Fact]
    public void A_meditation_raises_the_attack_until_it_ends_and_renews_itself_only_while_that_is_bought()
    {
        player.StartClock();
        var plain = User.Attack;
        var buff = UserContainer.Meditation.BuffDics[eStatus.AttackRate];
        var duration = TimeSpan.FromMinutes(DataTable.Info.MeditationBuffDuration + 1);

        buff.AddBuff(1, false);
        player.Host.Step();
        Assert.True(User.Attack > plain);
        player.Skip(duration);
        Assert.Equal(plain, User.Attack);

        player.Skip(-duration);
        Assert.DoesNotContain(UserContainer.Meditation.Buffs, other => other.IsActive);
        player.Skip(duration);

        UserContainer.Shop.ActiveItemEffect(eItemEffect.AutoMeditation, 1);
        player.Host.Step();
        Assert.True(User.Attack > plain);

        player.Skip(TimeSpan.FromDays(1.1));
        player.Host.Step(3);
        Assert.False(UserContainer.Shop.ExistsEffect(eItemEffect.AutoMeditation));
        Assert.Equal(plain, User.Attack);
    }

    [Fact]
    public void Lucky_mails_come_on_schedule_up_to_the_days_limit_and_expire()
    {
        player.Host.Now = Basic.NextResetTime;
        player.StartClock();
        var mails = UserContainer.Mail.Mails;
        mails.Clear();

        for (int i = 0; i < 4; i++)
            player.Skip(TimeSpan.FromHours(i < 3 ? DataTable.Info.LuckyMailTerm : 1));
        Basic.SetNextDiaMailTime();
        Assert.Equal([1, 2, 3], mails.Select(mail => mail.OptionalValue));

        var first = mails[0];
        player.Skip(TimeSpan.FromDays(8));
        Assert.True(first.IsDeleted);
        Assert.DoesNotContain(first, mails);
    }

    [Fact]
    public void A_player_who_comes_only_after_midnight_gets_a_lucky_mail_every_time()
    {
        var halfPastMidnight = Basic.NextResetTime.AddHours(19.5);
        Basic.NextLuckyMailTime = Basic.NextResetTime;
        UserContainer.Mail.Mails.Clear();

        for (int visit = 1; visit <= 3; visit++)
        {
            player.Restart(halfPastMidnight - Clock.Now);
            player.StartClock();
            Assert.Equal(visit, UserContainer.Mail.Mails.Count);
            halfPastMidnight = halfPastMidnight.AddDays(1);
        }
    }
}
