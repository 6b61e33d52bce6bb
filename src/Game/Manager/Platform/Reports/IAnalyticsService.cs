namespace Quorvan;

/// <summary>Takes events and crash reports.</summary>
public interface IAnalyticsService
{
    /// <summary>False if something that it needs is missing.</summary>
    Task<bool> StartAsync();

    /// <summary>From now on logged errors are reported, and an exception that ends the program as fatal.</summary>
    void ReportCrashes();

    void SetCrashUserId(string id);

    void Send(string name, IReadOnlyList<EventParameter> parameters);
}

/// <param name="Value">A long, a double or a string.</param>
public readonly record struct EventParameter(string Name, object Value);
