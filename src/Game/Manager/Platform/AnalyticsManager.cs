namespace Quorvan;

/// <summary>Reports events, with names and values in turn. It sends nothing yet.</summary>
public sealed class AnalyticsManager : Singleton<AnalyticsManager>
{
    public void LogEvent(string name, params ReadOnlySpan<object> parameters) { }
}
