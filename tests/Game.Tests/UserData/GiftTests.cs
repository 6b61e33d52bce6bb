namespace Quorvan.Tests;

public sealed class GiftTests : IDisposable
{
    private const int Season = 1001;

    private readonly TestPlayer player = new();

    public GiftTests() => Mails.Clear();

    private static List<UserMailPart> Mails => UserContainer.Mail.Mails;
    private static UserAttendanceData Attendance => UserContainer.UserAttendance;
    private static UserVantorPassPart Pass => UserContainer.Pass.VantorPassContainer[Season];

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_mail_gives_every_kind_of_attachment_once_also_after_a_restart()
    {
        int summons = UserContainer.Fairy.SummonCount;
        UserContainer.Mail.Send(1, [(100001, 100), (105, 1), (2050, 4), (100001, 200)], true);
        player.Restart();

        Mails[0].Receive();
        Mails[0].Receive();

        Assert.Equal((300, summons + 4), (UserContainer.Basic.Currencies[eCurrency.Dia], UserContainer.Fairy.SummonCount));
        Assert.True(UserContainer.Costume.Costumes[105].IsOwned);
        Assert.Equal(2, UserContainer.I.RewardItems.Count);
    }

    [Fact]
    public void A_mail_whose_row_is_gone_keeps_its_attachment()
    {
        UserContainer.Mail.SendFairyBlessing(false);
        Mails[0].PrescribedMailTID = 77;
        player.Restart();

        Mails[0].Receive();

        Assert.False(Mails[0].IsReceived);
        Assert.Single(player.Host.TakeErrors());
    }

    [Fact]
    public void A_full_mailbox_drops_a_received_mail_then_an_empty_one_and_then_grows()
    {
        for (int i = 0; i < GameDef.MAIL_BOX_SIZE; i++)
            UserContainer.Mail.Send(1, i == 10 ? [] : [(100001, 1)], false, i);
        Mails[40].Receive();

        foreach (var (dropped, size) in new[] { (40, 100), (10, 100), (-1, 101) })
        {
            UserContainer.Mail.SendFairyBlessing(false);
            Assert.DoesNotContain(Mails, mail => mail.OptionalValue == dropped);
            Assert.Equal(size, Mails.Count);
        }
    }

    [Fact]
    public void The_comeback_board_is_not_for_a_player_who_never_left()
    {
        UserContainer.I.SetStage(100);
        for (int day = 0; day < 2; day++)
        {
            player.StartClock();
            player.Restart(TimeSpan.FromDays(1));
            Assert.False(Board(eBulletinType.ComebackAttendance).IsActive);
        }

        player.Restart(TimeSpan.FromDays(8));
        Assert.True(Board(eBulletinType.ComebackAttendance).IsActive && Attendance.CheckReceivableReward(eBulletinType.ComebackAttendance));
    }

    [Fact]
    public void The_board_of_the_returned_opens_after_its_days_away_and_then_stays_open()
    {
        var boards = BulletinBoardManager.I;
        var comeback = UserContainer.UserAttendance.AttendanceRewards[eBulletinType.ComebackAttendance];
        Assert.Equal([false, true, true], new[] { 6, 7, 8 }.Select(away => IsReturned(away, isOpen: false)));
        Assert.True(IsReturned(0, isOpen: true));

        bool IsReturned(int away, bool isOpen)
        {
            (UserContainer.Basic.DisconnectedDay, comeback.IsActive) = (away, isOpen);
            return boards.CheckCondition(eBulletinConditionType.DisconnectedDay, 7);
        }
    }

    [Fact]
    public void A_board_waits_for_its_reward_to_be_taken_and_the_weekly_one_follows_the_first_for_ever()
    {
        UserContainer.I.ResetDaily(false);
        Assert.Equal(1, Board(eBulletinType.FirstAttendance).AttendanceCount);

        int days = Attendance.GetAttendanceDataList(eBulletinType.FirstAttendance).Count;
        List<int> weekly = [];
        for (int day = 1; day <= days + 8; day++)
        {
            var type = day <= days ? eBulletinType.FirstAttendance : eBulletinType.RepeatAttendance;
            Assert.True(Attendance.CheckReceivableReward(type));
            Board(type).Rewards[Attendance.GetAttendanceDataList(type)[Board(type).AttendanceCount - 1].TID] = (true, false);
            UserContainer.I.ResetDaily(false);
            weekly.Add(Board(eBulletinType.RepeatAttendance).AttendanceCount);
        }

        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 1, 2], weekly[^10..]);
        Assert.False(Board(eBulletinType.FirstAttendance).IsActive);
    }

    [Fact]
    public void The_festival_ends_with_the_day_on_which_its_last_reward_was_taken()
    {
        BulletinBoardManager.I.MakeBulletinList();
        var festival = BulletinBoardManager.I.GetBulletinInfo(eBulletinType.Attendance, eBulletinType.SpecialAttendance)!;
        var rewards = Board(eBulletinType.SpecialAttendance).Rewards;
        UserContainer.UserAccount.AttendanceCount = 2;
        foreach (var day in Attendance.GetAttendanceDataList(eBulletinType.SpecialAttendance))
        {
            UserContainer.I.ResetDaily(false);
            UserContainer.I.ResetDaily(false);
            Assert.True(festival.HasWaitingReward);
            rewards[day.TID] = (true, false);
            Assert.True(festival.IsActive());
        }

        UserContainer.I.ResetDaily(false);
        Assert.False(festival.IsActive());
    }

    [Fact]
    public void Crowns_give_levels_then_repeat_rewards_and_stop_at_the_days_limit()
    {
        new TestTables()
            .Tune(new { VantorPassBossMonsterCount = 10, VantorPassCrownCount = 5 })
            .Change<PassItemData>(new { Level = 3 }, row => row.Level > 3)
            .Use();
        UserContainer.I.Clear();
        UserContainer.I.Load();
        int crowns = 0;
        PassManager.I.VantorPassLevelUpEvent += () => crowns++;

        PassManager.I.CountPassQuest(eQuest.BossMonsterKill, 51);

        Assert.Equal((50, 60, 3, 3, 5), (Pass.Exp, Pass.TotalExp, Pass.Level, Pass.CurrentRepeatRewardCount, crowns));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, 1)]
    public void The_end_of_a_season_mails_once_what_was_earned_and_not_claimed(int kills, int mails)
    {
        PassManager.I.CountPassQuest(eQuest.BossMonsterKill, kills);
        int owed = DataTable.I.GetPassItemDataList(Season).Where(row => PassManager.I.CanReceiveReward(row, false)).Sum(row => row.Amount);

        player.Restart(Pass.EndTime - Clock.Now);
        player.Restart(TimeSpan.FromDays(1));

        var sent = Mails.FindAll(mail => mail.Type == eMailType.VantorPass);
        Assert.Equal((mails, owed * mails), (sent.Count, sent.Sum(mail => mail.ItemDict.Values.Sum(item => item.Count))));
        Assert.Equal(Season + 1, PassManager.I.GetCurrentVantorPassID());
    }

    [Fact]
    public void A_normal_pass_rises_with_its_counter_and_never_falls()
    {
        var reached = DataTable.I.GetPassItemDataList().Find(row => row is { ConditionKind: eQuest.HighestStage, Level: 3 })!;

        UserContainer.I.SetHighestStage(reached.ConditionValue);
        UserContainer.I.SetHighestStage(1);

        Assert.Equal(3, UserContainer.Pass.PassContainer[reached.Group].Level);
    }

    private static UserAttendancePart Board(eBulletinType type) => Attendance.AttendanceRewards[type];
}
