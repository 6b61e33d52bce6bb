/*
 * Tests the attendance boards: which one appears at entry, which day can be taken, and what
 * happens when the day changes during play. ComeBack simulates days away by restarting the player
 * and waiting for a board, while TakeDays writes progress straight into the data to skip days that
 * are not under test. The properties look the parts up anew on each read, so they follow the
 * current user data after a restart. Rewards are then taken by taps and checked against the purse
 * or the stored counts.
 */
namespace Quorvan.Tests;

public sealed class AttendanceTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance for each test case, so each one starts with its
    /// own scene.
    /// </summary>
    private readonly GameScene scene = GameScene.Advanced();

    private static UserAttendanceData Attendance => UserContainer.UserAttendance;
    private static UserAttendancePart Newcomer => Attendance.AttendanceRewards[eBulletinType.FirstAttendance];
    private static UserAttendancePart Special => Attendance.AttendanceRewards[eBulletinType.SpecialAttendance];
    private static int Diamonds => UserContainer.Basic.Currencies[eCurrency.Dia];

    private HeadlessHost Host => scene.Host;

    /// <summary>
    /// Day numbers are positions on the visible board, from 1 to 7. The eighth day of attendance
    /// therefore appears as 1 on the second week.
    /// </summary>
    private IEnumerable<int> LiveDays =>
        Enumerable.Range(1, 7).Where(day => Host.Find($"Day{day}/AttendanceButton").Get<Button>()!.IsInteractable);

    public void Dispose() => scene.Dispose();

    [Fact]
    public void At_entry_the_boards_come_in_turn_and_none_closes_before_its_reward_is_taken()
    {
        ComeBack(days: 1);
        int before = Diamonds;
        // Both ways of closing are tried while the reward is still open, and the title has to stay
        // the same.
        Host.PressBack();
        scene.Tap("UIAttendance/CloseButton");
        Assert.Equal("First Evenings", Host.Read("UIAttendance/TitleText"));

        // Day 2 is not due yet and day 1 is tapped twice, yet the purse may grow by a single
        // reward of 100.
        scene.Tap("Day2/AttendanceButton");
        scene.Tap("Day1/AttendanceButton");
        scene.Tap("Day1/AttendanceButton");
        Assert.Equal(before + 100, Diamonds);

        Host.PressBack();
        Host.Run(1.5f);
        Assert.Equal("Long Evening Festival", Host.Read("UIAttendance/TitleText"));
        scene.Tap("Day1/AttendanceButton");
        scene.Tap("UIAttendance/CloseButton");
        Assert.Equal((0, RedDot.eType.None), (UI.GetCount(), RedDot.I.Get(RedDot.KEY_NORMAL_ATTENDANCE)));
    }

    [Fact]
    public void A_board_that_opens_leaves_the_touch_lock_to_whoever_holds_it()
    {
        // Holds a lock of the test's own while the board opens. A count of 0 after its release
        // shows that the board left no lock of its own behind.
        Front.I.SetTouchLock(true);
        BulletinBoardManager.I.ShowAttendancePopup(isForce: true);
        Host.Run(1);
        Front.I.SetTouchLock(false);

        Assert.Equal((true, 0), (Host.IsShown("UIAttendance"), Front.I.TouchLockCount));
    }

    [Fact]
    public void Days_away_count_as_one_and_the_eighth_opens_the_second_week()
    {
        TakeDays(eBulletinType.FirstAttendance, 7);

        ComeBack(days: 3);
        // Seven taken days and three days away give 8, not 10. The value 1 marks the second set of
        // rewards.
        Assert.Equal((8, 1), (Newcomer.AttendanceCount, Newcomer.OptionalValue));
        Assert.Equal([1], LiveDays);

        ComeBack(days: 1);
        // The eighth day was not taken, so another day away does not move the count on.
        Assert.Equal(8, Newcomer.AttendanceCount);
    }

    [Fact]
    public void A_board_queued_by_a_reset_during_play_comes_once_at_the_next_entry()
    {
        Host.Now = UserContainer.Basic.NextResetTime;
        Host.Run(1);
        // Keeps the special event out, so a single board is expected and an empty screen at the
        // end proves that it came once.
        Special.IsActive = false;
        Assert.False(Host.IsShown("UIAttendance"));

        // Resuming the scheduler plays the part of the next entry, at which the queued board may
        // appear.
        GameEntryScheduler.I.IsPaused = false;
        Host.RunUntil(() => Host.IsShown("UIAttendance"));
        Host.Run(0.5f);
        scene.Tap("Day1/AttendanceButton");
        scene.Tap("UIAttendance/CloseButton");
        Host.Run(1);
        Assert.Equal(0, UI.GetCount());
    }

    [Fact]
    public void A_board_that_begins_anew_while_it_is_open_and_a_video_runs_offers_only_its_first_day()
    {
        var videos = new TestVideos(Host);
        // The repeating board begins after the 21 days of the first one. The condition has to be
        // checked before the repeating days are filled in.
        TakeDays(eBulletinType.FirstAttendance, 21);
        Attendance.CheckAttendanceCondition();
        TakeDays(eBulletinType.RepeatAttendance, 7);
        var events = BulletinBoardManager.I;
        events.OnClickButton(events.GetBulletinInfo(eBulletinType.Attendance, eBulletinType.RepeatAttendance)!);
        Host.Run(0.5f);
        GameProcess.I.SetTimeMute(true);
        int before = Diamonds;
        scene.Tap("Day3/AdsButton");
        videos.Finish();
        Assert.True(Host.IsShown("Day3/CheckCompleteImage"));

        scene.Tap("Day1/AdsButton");
        // The day changes while the video for day 1 is running, and all seven days are taken, so
        // the board starts over under the open popup.
        Host.Now = UserContainer.Basic.NextResetTime;
        Host.Step(3);
        videos.Finish();

        // Both videos pay, 80 and 50, including the one that ended after the board had begun anew.
        Assert.Equal(before + 80 + 50, Diamonds);
        Assert.Equal([1], LiveDays);
        Assert.True(Attendance.CheckReceivableReward(eBulletinType.RepeatAttendance));
    }

    [Fact]
    public void A_double_click_on_a_reward_does_not_start_its_video()
    {
        var videos = new TestVideos(Host);
        var board = Attendance.AttendanceRewards[eBulletinType.RepeatAttendance];
        TakeDays(eBulletinType.FirstAttendance, 21);
        Attendance.CheckAttendanceCondition();
        TakeDays(eBulletinType.RepeatAttendance, 3);
        int third = Attendance.GetAttendanceDataList(eBulletinType.RepeatAttendance)[2].TID;
        // Neither the reward nor its video is taken on day 3, so the first tap should take the
        // reward.
        board.Rewards[third] = default;
        var events = BulletinBoardManager.I;
        events.OnClickButton(events.GetBulletinInfo(eBulletinType.Attendance, eBulletinType.RepeatAttendance)!);
        Host.Run(0.5f);
        // The position is kept from before the first tap, so the second one lands on the same spot
        // even if the buttons have changed by then.
        var button = Host.Find("Day3").Find("AdsButton")!.Position;

        Host.Tap(button);
        Host.Step(6);
        Host.Tap(button);
        // The first flag is the reward and the second its video: the first tap took the reward and
        // the second started nothing.
        Assert.Equal(((true, false), false), (board.Rewards[third], videos.IsPlaying));
    }

    [Fact]
    public void The_seventh_day_shows_its_costume_and_gives_it()
    {
        const int Sleepwalker = 104;
        // Level 0 makes sure that the costume is not owned, so level 1 afterwards can only come
        // from the reward.
        UserContainer.Costume.Costumes[Sleepwalker].Level = 0;
        TakeDays(eBulletinType.FirstAttendance, 6);
        ComeBack(days: 1);
        Assert.True(Host.IsShown("Day7/Figure"));

        scene.Tap("Day7/AttendanceButton");

        Assert.Equal(1, UserContainer.Costume.Costumes[Sleepwalker].Level);
    }

    [Fact]
    public void A_special_event_with_another_set_of_rewards_begins_at_its_first_day()
    {
        // Gives the event a set of rewards that differs from the one it will run with. The old
        // count of 7 must then be dropped rather than continued at 8.
        Special.OptionalValue = 9;
        Special.AttendanceCount = 7;

        ComeBack(days: 1);

        Assert.Equal((0, 1), (Special.OptionalValue, Special.AttendanceCount));
    }

    /// <summary>Leaves the board standing on the last of these days.</summary>
    private static void TakeDays(eBulletinType type, int days)
    {
        var board = Attendance.AttendanceRewards[type];
        foreach (var row in Attendance.GetAttendanceDataList(type).Take(days))
        {
            // Marks the reward as taken and its video as still open, which lets tests go on to tap
            // the video buttons.
            board.Rewards[row.TID] = (true, false);
            board.OptionalValue = row.OptionalValue;
        }

        board.AttendanceCount = days;
    }

    /// <summary>
    /// Needs a day on which some board is due, because it waits for one to show before it returns.
    /// </summary>
    private void ComeBack(int days)
    {
        scene.Player.Restart(TimeSpan.FromDays(days));
        scene.Open();
        Host.RunUntil(() => Host.IsShown("UIAttendance"));
        GameProcess.I.SetTimeMute(true);
        Host.Run(0.5f);
    }
}
