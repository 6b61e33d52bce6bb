using System.Diagnostics;

namespace Quorvan;

/// <summary>Logs how long the steps of a start take, under the tag of the asker. Only behind the feature switch "LoadingTimer".</summary>
public sealed class LoadTimer : Singleton<LoadTimer>
{
    /// <summary>By label, because a battle is set up while the scene's start still waits for it.</summary>
    private readonly Dictionary<(string Tag, string Label), long> starts = [];

    public void Start(string tag, string label)
    {
        Log(tag, $"{label} Start");
        starts[(tag, label)] = Stopwatch.GetTimestamp();
    }

    public void End(string tag, string label)
    {
        if (starts.Remove((tag, label), out long start))
            Log(tag, $"{label}End. Elapsed ms: {(long)Stopwatch.GetElapsedTime(start).TotalMilliseconds}");
        else if (GameFeature.DEBUG_LoadingTimeLog.Use)
            CDebug.LogWarning($"[{tag}] Cannot get elapsed timer due to not start..  type: {label}");
    }

    public void Log(string tag, string line)
    {
        if (GameFeature.DEBUG_LoadingTimeLog.Use)
            CDebug.Log(tag, "00FF00", line);
    }
}
