namespace Quorvan;

/// <summary>Writes events and crash reports into the <see cref="EventJournal"/>.</summary>
public sealed class JournalAnalytics : IAnalyticsService, IDisposable
{
    /// <summary>A fault in a hook comes again every frame, so each error is written once, and only so many in one run.</summary>
    private const int MostErrors = 50;

    private readonly EventJournal journal = EventJournal.I;
    private readonly HashSet<string> reportedErrors = [];
    private string userId = "";

    public Task<bool> StartAsync() => Task.FromResult(true);

    public void ReportCrashes()
    {
        Log.Written += OnLogged;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandled;
    }

    public void SetCrashUserId(string id) => userId = id;

    public void Send(string name, IReadOnlyList<EventParameter> parameters) => journal.Write("analytics", name, parameters);

    public void Dispose() => AppDomain.CurrentDomain.UnhandledException -= OnUnhandled;

    private void OnLogged(LogLine line)
    {
        if (line.Level == LogLevel.Error && reportedErrors.Count < MostErrors && reportedErrors.Add(line.Message))
            Report("Error", line.Message);
    }

    private void OnUnhandled(object sender, UnhandledExceptionEventArgs crash) => Report("Fatal", $"{crash.ExceptionObject}");

    private void Report(string kind, string message) =>
        journal.Write("crash", kind, [new("UserID", userId), new("Version", Device.Version), new("Message", message)]);
}
