/*
 * Passes events on to the analytics service that Stage supplies, looking it up at each call and
 * holding no state between them.
 */
namespace Quorvan;

/// <summary>Reports events, with names and values in turn.</summary>
public sealed class AnalyticsManager : Singleton<AnalyticsManager>
{
    private static IAnalyticsService Service => Stage.Service<IAnalyticsService, NoAnalytics>();

    public Task InitializeAsync() => Service.StartAsync();

    public void LogEvent(string name, params ReadOnlySpan<object> parameters) => Service.Send(name, parameters);
}

public interface IAnalyticsService
{
    Task StartAsync();

    /// <summary>
    /// The span cannot outlive the call, so an implementation that sends later must first copy the
    /// names and values out.
    /// </summary>
    void Send(string name, ReadOnlySpan<object> parameters);
}

/// <summary>Nothing leaves the player's machine.</summary>
public sealed class NoAnalytics : IAnalyticsService
{
    public Task StartAsync() => Task.CompletedTask;

    public void Send(string name, ReadOnlySpan<object> parameters) { }
}
