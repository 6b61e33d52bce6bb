using System.Diagnostics;

namespace Quorvan;

// How long the steps of a start take, in the log. Only behind the feature switch "LoadingTimer".
public sealed partial class GameProcess
{
    /// <summary>By label, because a battle is set up while the scene's start still waits for it.</summary>
    private static readonly Dictionary<string, long> timerStarts = [];

    public static void StartTimer(string label)
    {
        timerStarts[label] = Stopwatch.GetTimestamp();
        LogTiming($"{label} Start");
    }

    public static void EndTimer(string label)
    {
        if (timerStarts.Remove(label, out long start))
            LogTiming($"{label}End. Elapsed ms: {(long)Stopwatch.GetElapsedTime(start).TotalMilliseconds}");
    }

    private static Wait Timed(string label, Wait step)
    {
        return GameFeature.DEBUG_LoadingTimeLog.Use ? Wait.For(CoTime()) : step;

        IEnumerator<Wait> CoTime()
        {
            StartTimer(label);
            yield return step;
            EndTimer(label);
        }
    }

    private static void LogTiming(string line)
    {
        if (GameFeature.DEBUG_LoadingTimeLog.Use)
            CDebug.Log("GP", new Color(0, 1, 0, 1), line);
    }
}
