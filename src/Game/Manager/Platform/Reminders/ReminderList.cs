using System.Text.Json;

namespace Quorvan;

/// <summary>
/// The scheduled reminders, kept in "reminders.json" beside the save. A desktop has nobody to hand them to, so the window asks
/// for the due one while it is minimised.
/// </summary>
/// <param name="folder">Null: they are kept in memory only.</param>
public sealed class ReminderList(string? folder) : INotificationService
{
    private readonly Dictionary<int, Reminder> reminders = [];

    public ReminderList() : this(null)
    {
    }

    public bool IsPermitted => true;

    /// <summary>The name under which the system lists the game's notifications.</summary>
    public string ChannelName { get; private set; } = "";

    public IEnumerable<Reminder> Scheduled => reminders.Values.OrderBy(reminder => reminder.FireTime);

    public int GetAndroidAPILevel() => 0;

    public void RequestPermission() { }

    public void RegisterChannel(NotificationChannel channel) => ChannelName = channel.Name;

    public void Schedule(Reminder reminder) => reminders[reminder.Id] = reminder;

    public void CancelAll() => reminders.Clear();

    public void Commit()
    {
        if (folder is null)
            return;

        try
        {
            using var file = PrivateFile.Open(Path.Combine(folder, "reminders.json"), FileMode.Create);
            using var writer = new Utf8JsonWriter(file, new() { Indented = true });
            writer.WriteStartArray();
            foreach (var reminder in Scheduled)
                Write(writer, reminder);
            writer.WriteEndArray();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            FenwixLog.LogWarning($"[PUSH] The reminders cannot be written: {failure.Message}");
        }
    }

    /// <summary>Removes all that are due and gives the latest: a computer that has slept for weeks reminds once.</summary>
    public Reminder? TakeDue(DateTime now)
    {
        if (Scheduled.LastOrDefault(reminder => reminder.FireTime <= now) is not { } due)
            return null;

        foreach (var reminder in reminders.Values.Where(reminder => reminder.FireTime <= now).ToList())
            reminders.Remove(reminder.Id);
        Commit();
        return due;
    }

    private static void Write(Utf8JsonWriter writer, Reminder reminder)
    {
        writer.WriteStartObject();
        writer.WriteNumber("id", reminder.Id);
        writer.WriteString("channel", reminder.ChannelId);
        writer.WriteString("time", reminder.FireTime);
        writer.WriteString("title", reminder.Title);
        writer.WriteString("text", reminder.Text);
        writer.WriteEndObject();
    }
}
