namespace Quorvan;

/// <summary>Shows reminders at their time while the game is not in front.</summary>
public interface INotificationService
{
    /// <summary>0 on any other system.</summary>
    int AndroidAPILevel { get; }

    bool IsPermitted { get; }

    void RequestPermission();

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Takes the place of a reminder with the same id.</summary>
    void Schedule(Reminder reminder);

    void CancelAll();

    /// <summary>Ends a series of changes.</summary>
    void Commit();
}

public sealed record NotificationChannel(string Id, string Name, string Description);

public sealed record Reminder(int Id, string ChannelId, string Title, string Text, DateTime FireTime);
