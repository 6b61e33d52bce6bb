/*
 * Hands weekly reminders to the notification service that Stage supplies. Init must run first:
 * until it has set the flag in State, scheduling and cancelling return without effect.
 * SetupNotifications walks through the coming year, drops the reminders that the player's switches
 * or the night window forbid, and commits once at the end. The permission request is a separate
 * coroutine that does not need Init.
 */
using System.Globalization;

namespace Quorvan;

/// <summary>Schedules a year of weekly reminders whenever the player leaves, as far as his switches allow.</summary>
public static class LocalPushManager
{
    /// <summary>Later systems ask the player whether a game may notify him.</summary>
    private const int LastLevelWithoutPermission = 32;

    private const float PermissionSeconds = 0.5f;

    private static readonly TimeSpan ReminderTime = new(12, 30, 0);

    private static readonly NotificationChannel Channel =
        new("Notification_Channel_Quorvan", "Quorvan", "General notifications for updates and information")
        {
            IsHighImportance = true,
            ShowsBadge = true,
            UsesLights = true,
            IsPublicOnLockScreen = true,
            VibrationPattern = [0, 250, 250, 250],
        };

    private static INotificationService Service => Stage.Service<INotificationService, ReminderList>();

    /// <summary>
    /// Returned by reference, so that the assignment in Init writes into the State object held by
    /// Stage and not into a copy.
    /// </summary>
    private static ref bool Initialized => ref Stage.Service<State>().Initialized;

    public static void Init()
    {
        try
        {
            Service.RegisterChannel(Channel);
            FenwixLog.Log("Notification channel created successfully.");
        }
        catch (Exception failure)
        {
            FenwixLog.LogError($"Failed to create notification channel: {failure.Message}");
        }

        // Set even if the channel could not be registered, and before the cancelling below, which
        // would otherwise return at once.
        Initialized = true;
        CancelAllNotifications();
    }

    /// <summary>The player is asked once, whatever he answers.</summary>
    public static IEnumerator<Wait> RequestNotificationPermission()
    {
        // Noted before the first wait, so a coroutine that is broken off later still counts as
        // having asked.
        UserContainer.Setting.IsNotificationPermissionRequested = true;
        // Level 0, meaning another system than Android, also ends here and leaves the Base switch
        // as it was.
        if (Service.GetAndroidAPILevel() <= LastLevelWithoutPermission)
            yield break;

        if (!Service.IsPermitted)
            Service.RequestPermission();
        // RequestPermission reports no answer, so the permission is read back after this pause and
        // stored as the Base switch.
        yield return Wait.Seconds(PermissionSeconds);
        UserContainer.Setting.SetPushFlag(ePushType.Base, Service.IsPermitted);
    }

    public static void SetupNotifications()
    {
        if (!Initialized)
            return;

        ScheduleLongTermInactiveUserNotifications(DayOfWeek.Tuesday, ReminderTime);
        Service.Commit();
    }

    public static void CancelAllNotifications()
    {
        if (!Initialized)
            return;

        Service.CancelAll();
        Service.Commit();
    }

    public static void ResetNotifications()
    {
        CancelAllNotifications();
        SetupNotifications();
    }

    /// <summary>
    /// Goes to the next such weekday, today included, and then adds at least one whole week. With
    /// weeksAhead 2, a Wednesday gives (2 - 3 + 7) % 7 = 6 days to Tuesday plus 14, so 20; a
    /// Tuesday gives 14.
    /// </summary>
    private static DateTime GetNextWeekDay(DateTime from, DayOfWeek day, int weeksAhead) =>
        from.AddDays((day - from.DayOfWeek + 7) % 7 + Math.Max(weeksAhead, 1) * 7);

    /// <summary>A range that does not end after its start spans midnight.</summary>
    private static bool IsTimeInRange(TimeSpan time, TimeSpan start, TimeSpan end) =>
        start < end ? time >= start && time < end : time >= start || time < end;

    private static void ScheduleLongTermInactiveUserNotifications(DayOfWeek day, TimeSpan time)
    {
        var today = Clock.LocalNow;
        string text = Localizing.Get("alarm_0001");
        for (var next = GetNextWeekDay(today, day, weeksAhead: 2); next < today.AddYears(1); next = next.AddDays(7))
        {
            // The date in next still carries the present time of day, which is cut off before the
            // reminder's own time is added.
            var fireTime = next.Date + time;
            // The id is built from weekday and fire time, so scheduling the same slot again
            // replaces its reminder, while different weeks get different texts to hash.
            SendNotification(ePushType.ETC, text, fireTime, $"weekly_{day}_{fireTime:yyyyMMddHHmmss}");
        }
    }

    private static void SendNotification(ePushType type, string text, DateTime fireTime, string id)
    {
        var setting = UserContainer.Setting;
        // Night is judged by local time, before Clock.FromLocal converts the moment for the
        // service.
        if (!setting.HasPushFlag(type) || (!setting.HasPushFlag(ePushType.Night) && IsAtNight(fireTime)))
            return;

        // Caught for each reminder, so one that fails is logged and the loop goes on to the next
        // week.
        try
        {
            Service.Schedule(new Reminder(HashOf(id), Channel.Id, Localizing.Get("app_name2"), text, Clock.FromLocal(fireTime))
            {
                LargeIcon = "icon_0",
                SmallIcon = "icon_1",
            });
        }
        catch (Exception failure)
        {
            FenwixLog.LogError(failure);
        }
    }

    /// <summary>A window that cannot be read is none.</summary>
    private static bool IsAtNight(DateTime moment) =>
        DataTable.Info.NightTimeNotificationRange.Split('-') is [var from, var to]
        && TimeSpan.TryParse(from, CultureInfo.InvariantCulture, out var start)
        && TimeSpan.TryParse(to, CultureInfo.InvariantCulture, out var end)
        && IsTimeInRange(moment.TimeOfDay, start, end);

    /// <summary>FNV-1a, because the library's own hash of a text differs from run to run.</summary>
    private static int HashOf(string id) => (int)id.Aggregate(2166136261, static (hash, letter) => (hash ^ letter) * 16777619);

    private sealed class State
    {
        public bool Initialized;
    }
}
