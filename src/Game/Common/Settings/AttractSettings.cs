namespace Quorvan;

/// <summary>A currency reward in flight: icons spring up around a point, spread, then fly to the currency bar.</summary>
public sealed class AttractSettings : SharedSettings<AttractSettings>
{
    public required int DefaultCount { get; init; }
    public required int MaxSweepAttractCount { get; init; }  // the most icons for an item
    public required float Interval { get; init; }  // seconds between two icons

    public required float FirstScale { get; init; }
    public required float SpreadScale { get; init; }
    public required float SpreadRange { get; init; }
    public required float SpreadSpeed { get; init; }
    public required float GoalSpeed { get; init; }

    public required int WaitCheckCount { get; init; }  // from this many icons on, the flight waits
    public required float WaitDelay { get; init; }

    public required float Punch { get; init; }  // how much the bar's icon swells at each arrival
    public required float PunchDuration { get; init; }
}
