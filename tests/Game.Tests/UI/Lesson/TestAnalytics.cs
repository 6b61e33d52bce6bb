namespace Quorvan.Tests;

/// <summary>Notes which steps of lessons are reported as cleared.</summary>
public sealed class TestAnalytics : IAnalyticsService
{
    public List<long> Cleared { get; } = [];

    /// <summary>On the present stage. The developers' environment would send nothing.</summary>
    public void Listen()
    {
        Global.EnvironmentType = eEnvironmentType.Live;
        Stage.Provide<IAnalyticsService>(this);
    }

    public Task<bool> StartAsync() => Task.FromResult(true);

    public void ReportCrashes() { }

    public void SetCrashUserId(string id) { }

    public void Send(string name, IReadOnlyList<EventParameter> parameters)
    {
        if (name == "ClearTutorial")
            Cleared.Add((long)parameters.Single(parameter => parameter.Name == "TID").Value);
    }
}
