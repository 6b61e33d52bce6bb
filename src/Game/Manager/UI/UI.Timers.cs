/*
 * Logs how long a named load takes, from StartTimer to the EndTimer with the same string, with one
 * stopwatch per name in a dictionary shared through the stage.
 */
using System.Diagnostics;

namespace Quorvan;

// The log of load times, behind its feature switch.
public sealed partial class UI
{
    private const string TimerColor = "00FF00";

    private static Dictionary<string, Stopwatch> Timers => Stage.Service<Dictionary<string, Stopwatch>>();

    public static void StartTimer(string type)
    {
        if (!GameFeature.DEBUG_LoadingTimeLog.Use)
            return;

        CDebug.Log("UI", TimerColor, $"{type} Start");
        // Starting a name again replaces its stopwatch, so the time counts from the latest start.
        Timers[type] = Stopwatch.StartNew();
    }

    public static void EndTimer(string type)
    {
        if (!GameFeature.DEBUG_LoadingTimeLog.Use)
            return;

        // Removing the entry means that a second end for one start gives the warning.
        if (Timers.Remove(type, out var timer))
            CDebug.Log("UI", TimerColor, $"{type}End. Elapsed ms: {timer.ElapsedMilliseconds}");
        else
            Log.Warning($"[UI] Cannot get elapsed timer due to not start..  type: {type}");
    }
}
