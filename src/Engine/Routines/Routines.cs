namespace Quorvan.Engine;

/// <summary>Steps all routines of the stage in the order in which they were started.</summary>
public sealed class Routines
{
    private readonly List<Routine> running = [];
    private readonly List<Routine> dueAtEndOfFrame = [];
    private readonly HashSet<Type> reportedLongWaits = [];

    public static IEnumerable<Routine> Running => I.running.Where(routine => routine.IsRunning);

    private static Routines I => Stage.Service<Routines>();

    internal static void Start(Routine routine)
    {
        I.running.Add(routine);
        routine.Advance();
    }

    internal static void Step()
    {
        var running = I.running;
        long frame = Clock.Frame;
        for (int i = 0; i < running.Count; i++)
            running[i].Step(frame);
    }

    internal static void EndFrame()
    {
        var routines = I;
        routines.running.RemoveAll(static routine => !routine.IsRunning);
        foreach (var routine in routines.running)
        {
            if (routine.WaitsForEndOfFrame)
                routines.dueAtEndOfFrame.Add(routine);
        }

        routines.dueAtEndOfFrame.ForEach(static routine => routine.Advance());
        routines.dueAtEndOfFrame.Clear();
    }

    /// <summary>A hang shows in the log; many long waits are meant, so each place is named once.</summary>
    internal static void ReportLongWait(Routine routine, Type place)
    {
        if (I.reportedLongWaits.Add(place))
            Log.Info($"Still waiting after 10 s: {routine}");
    }
}
