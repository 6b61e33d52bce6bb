namespace Quorvan;

/// <summary>Shows reminders at their time while the game is not in front.</summary>
public interface INotificationService
{
    /// <summary>0 on any other system.</summary>
    int GetAndroidAPILevel();

    bool IsPermitted { get; }

    void RequestPermission();

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Takes the place of a reminder with the same id.</summary>
    void Schedule(Reminder reminder);

    void CancelAll();

    /// <summary>Ends a series of changes.</summary>
    void Commit();
}

/// <summary>How the game's reminders are to be shown; a system heeds what it can. They respect "do not disturb".</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    public bool IsHighImportance { get; init; }
    public bool ShowsBadge { get; init; }
    public bool UsesLights { get; init; }
    public bool IsPublicOnLockScreen { get; init; }

    /// <summary>Milliseconds of rest and of vibration in turn.</summary>
    public long[] VibrationPattern { get; init; } = [];
}

public sealed record Reminder(int Id, string ChannelId, string Title, string Text, DateTime FireTime)
{
    public string? LargeIcon { get; init; }
    public string? SmallIcon { get; init; }
}
