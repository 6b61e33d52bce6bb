/*
 * Passes timings to the shared LoadTimer under one tag; Timed brackets a wait with a start and an
 * end of the same label.
 */
namespace Quorvan;

// How long the steps of a start take, in the log.
public sealed partial class GameProcess
{
    private const string TimerTag = "GP";

    public static void StartTimer(string label) => LoadTimer.I.Start(TimerTag, label);

    public static void EndTimer(string label) => LoadTimer.I.End(TimerTag, label);

    private static void LogTiming(string line) => LoadTimer.I.Log(TimerTag, line);

    private static Wait Timed(string label, Wait step)
    {
        return GameFeature.DEBUG_LoadingTimeLog.Use ? Wait.For(CoTime()) : step;

        // As an iterator it starts the timer when first advanced, not when Timed is called.
        IEnumerator<Wait> CoTime()
        {
            StartTimer(label);
            yield return step;
            EndTimer(label);
        }
    }
}
