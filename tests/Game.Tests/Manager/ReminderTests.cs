/*
 * Checks when LocalPushManager schedules reminders and which settings hold them back. The tests
 * call Init, then SetupNotifications, and read the result from the ReminderList that the stage
 * provides. The permission test instead starts the whole game with a notification service of its
 * own.
 */
namespace Quorvan.Tests;

public sealed class ReminderTests
{
    /// <summary>
    /// The cast holds as long as the stage provides a ReminderList, so a test that provides
    /// AskingSystem can't use this.
    /// </summary>
    private static ReminderList Reminders => (ReminderList)Stage.Provided<INotificationService>()!;

    [Fact]
    public void A_minimised_game_reminds_on_Tuesdays_from_the_third_week_on_and_forgets_it_when_the_player_is_back()
    {
        using var scene = new GameScene();
        LocalPushManager.Init();
        scene.Host.Stage.SetFocus(false);
        LocalPushManager.SetupNotifications();

        var first = new DateTime(2027, 1, 26, 12, 30, 0);
        Assert.Equal(Enumerable.Range(0, 50).Select(week => first.AddDays(7 * week)), Reminders.Scheduled.Select(due => due.FireTime));
        Assert.Null(Reminders.TakeDue(first.AddSeconds(-1)));
        // Eight days on, the reminders of day 0 and day 7 are both due. The later one is returned
        // and both are used up, so the next call finds nothing.
        Assert.Equal(first.AddDays(7), Reminders.TakeDue(first.AddDays(8))?.FireTime);
        Assert.Null(Reminders.TakeDue(first.AddDays(8)));

        scene.Host.Stage.SetFocus(true);
        Assert.Empty(Reminders.Scheduled);
    }

    /// <summary>
    /// Reminders fire at 12:30, so a night matters if it covers that time. The end is exclusive
    /// (22:00-12:30 lets it through), equal ends cover the whole day, and an unreadable range
    /// blocks nothing. Switching Base off stops everything, whatever the night.
    /// </summary>
    [Theory]
    [InlineData(ePushType.Night, "21:00-08:00", true)]
    [InlineData(ePushType.Night, "12:00-13:00", false)]
    [InlineData(ePushType.Night, "22:00-12:30", true)]
    [InlineData(ePushType.Night, "09:00-09:00", false)]
    [InlineData(ePushType.Night, "noon-dusk", true)]
    [InlineData(ePushType.Lab, "12:00-13:00", true)]
    [InlineData(ePushType.Base, "21:00-08:00", false)]
    public void The_switches_and_the_night_decide_whether_anything_is_scheduled(ePushType switchedOff, string night, bool isScheduled)
    {
        using var player = new TestPlayer();
        var window = typeof(GameInfoData).GetField(nameof(GameInfoData.NightTimeNotificationRange))!;
        string usual = DataTable.Info.NightTimeNotificationRange;
        UserContainer.Setting.SetPushFlag(switchedOff, false);
        LocalPushManager.Init();
        window.SetValue(DataTable.Info, night);
        LocalPushManager.SetupNotifications();
        // The table is shared between tests, so the usual range goes back before the assertion can
        // throw.
        window.SetValue(DataTable.Info, usual);

        Assert.Equal(isScheduled, Reminders.Scheduled.Any());
    }

    /// <summary>
    /// Level 33 has to ask and takes over the answer; level 32 is not asked, so the switch stays on
    /// although the system would refuse.
    /// </summary>
    [Theory]
    [InlineData(33, true, true)]
    [InlineData(33, false, false)]
    [InlineData(32, false, true)]
    public void A_system_that_asks_for_permission_sets_the_main_switch(int level, bool allows, bool isOn)
    {
        using var game = new GameRun(() => Stage.Provide<INotificationService>(new AskingSystem(level, allows)));
        game.PassTitle();

        Assert.Equal(isOn, UserContainer.Setting.HasPushFlag(ePushType.Base));
    }

    private sealed class AskingSystem(int level, bool allows) : INotificationService
    {
        public int GetAndroidAPILevel() => level;
        /// <summary>
        /// Stays false until permission is requested, so in the level 32 case the main switch is on
        /// without it.
        /// </summary>
        public bool IsPermitted { get; private set; }

        public void RequestPermission() => IsPermitted = allows;

        public void RegisterChannel(NotificationChannel channel) { }

        public void Schedule(Reminder reminder) { }

        public void CancelAll() { }

        public void Commit() { }
    }
}
