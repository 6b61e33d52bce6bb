/*
 * Run opens a headless host, starts the session in it and drives a simulated player, either for
 * one stretch of play or through a series of days. Live alternates Play and StayAway and prints a
 * line of figures per day, while Watch runs on the host's Stepped event. Both ways end in Finish,
 * which quits the stage, prints the last line and gives the exit code. The error count carries
 * over from one report to the next.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Quorvan.Desktop;

/// <summary>Lets the simulated player play without a window on a simulated clock, and reports in lines of JSON.</summary>
internal sealed class Simulation(Session session, HeadlessHost host)
{
    private const int UsualVisits = 3;

    /// <summary>Caches fill as screens, lands and items are first seen; what grows beyond this after the first day is a leak.</summary>
    private const long SpareNodes = 2500, SpareHeapMB = 40, SpareSaveKB = 40;

    private readonly SimulatedPlayer player = new(host, !session.Options.SkipsVideos, session.Options.TakesOffers);
    private readonly PaceLog pace = new();
    private readonly JourneyLog journey = new();
    private readonly StuckWatch stuck = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
    /// <summary>
    /// Planned end on Clock.RealTime, moved on by each Play and never reset.
    /// </summary>
    private double endOfVisit;
    private int errors;

    private bool IsOver => host.Stage.HasQuit || session.IsAskedToEnd;

    /// <summary>
    /// Counts characters, not bytes, in units of 1024; a key without a value adds nothing.
    /// </summary>
    private static int SaveKB => UserContainer.UserDataNames.Sum(key => Preferences.GetString(key)?.Length ?? 0) >> 10;

    public static int Run(Session session, double seconds)
    {
        using var host = new HeadlessHost();

        // A save carries its moment from run to run, so a run that keeps one must live in the same time as the window.
        if (session.Options.Data is not null)
        {
            host.Now = DateTime.UtcNow;
            Clock.Zone = TimeZoneInfo.Local;
        }

        host.Now += session.Options.ClockShift;
        if (session.Options.Size is var (width, height))
            Screen.Size = new Vector2(width, height);
        session.Begin();

        var simulation = new Simulation(session, host);
        // Subscribed only after Begin, so the watchers don't see frames stepped while the session
        // starts.
        host.Stepped += simulation.Watch;
        try
        {
            if (session.Options.Days is { } days)
                simulation.Live(days, session.Options.Visits ?? UsualVisits, seconds);
            else
                simulation.Play(seconds);
        }
        catch (TimeoutException deadEnd)
        {
            // Caught here so that Finish still prints its report. A StartFailure from Watch passes
            // through and ends the run without one.
            Log.Error($"The player is stuck after {Clock.RealTime:0} s: {deadEnd}");
        }

        return simulation.Finish();
    }

    private void Watch()
    {
        Session.CheckStart();
        pace.Watch();
        journey.Watch();
        stuck.Watch();
    }

    /// <summary>He finishes what he is doing, and makes up for the overtime at his next visit.</summary>
    private void Play(double seconds)
    {
        // Counts from the last planned end, not from now: with visits of 100 s, an act that lasts
        // until 103 leaves the next visit 97 s.
        for (endOfVisit += seconds; Clock.RealTime < endOfVisit && !IsOver;)
            player.Act();
    }

    /// <summary>The program stays open for all those days, minimised between the player's visits.</summary>
    private void Live(int days, int visitsPerDay, double secondsPerDay)
    {
        (long Nodes, long HeapMB, long SaveKB)? firstDay = null;
        for (int day = 1; day <= days && !IsOver; day++)
        {
            for (int visit = 0; visit < visitsPerDay; visit++)
            {
                Play(secondsPerDay / visitsPerDay);
                // Play and absence add up to one day: with 600 s a day and 3 visits, 200 s of play
                // and 28600 s away.
                StayAway((TimeSpan.FromDays(1) - TimeSpan.FromSeconds(secondsPerDay)) / visitsPerDay);
            }

            // Popups are left out of the count, which is zero for them while no UI exists.
            long nodes = Scenes.Root.Branch().Count() - (UI.Existing?.PopupRoot.Branch().Count() ?? 0);
            long heapMB = GC.GetTotalMemory(forceFullCollection: true) >> 20;
            // Set on day 1 only, which is thus compared with itself; later days are measured
            // against it.
            var first = firstDay ??= (nodes, heapMB, SaveKB);
            if (nodes > first.Nodes + SpareNodes || heapMB > first.HeapMB + SpareHeapMB || SaveKB > first.SaveKB + SpareSaveKB)
                Log.Error($"Something leaks: {nodes} nodes, {heapMB} MB and a save of {SaveKB} KB on day {day}, after {first} at first.");

            var figures = new JsonObject { ["day"] = day, ["nodes"] = nodes, ["heapMB"] = heapMB, ["saveKB"] = SaveKB };
            Console.WriteLine(WithProgress(figures).ToJsonString());
        }
    }

    private void StayAway(TimeSpan time)
    {
        if (IsOver)
            return;

        // The clock jumps while the stage is out of focus, so the absence passes in the background
        // and not within a frame.
        host.Stage.SetFocus(false);
        host.Now += time;
        host.Stage.SetFocus(true);
        player.ComeBack();
    }

    private int Finish()
    {
        var report = new JsonObject
        {
            ["seconds"] = Math.Round(Clock.RealTime, 2),
            ["frames"] = Clock.Frame,
            ["framesPerSecond"] = Math.Round(Clock.Frame / Math.Max(watch.Elapsed.TotalSeconds, 1e-6)),
            ["allocatedBytesPerFrame"] = (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / Math.Max(Clock.Frame, 1),
            ["peakMemoryMB"] = Math.Max(Process.GetCurrentProcess().PeakWorkingSet64, Environment.WorkingSet) >> 20,
        };
        // Must follow the measurements and precede SaveCount and CheckSaved, which look at the
        // outcome of the last save.
        host.Stage.Quit();
        report["saves"] = UserContainer.I.SaveCount;
        Console.WriteLine(WithProgress(report).ToJsonString());
        // Throws if progress is unsaved, but only after the report is out.
        session.CheckSaved();
        return errors == 0 ? 0 : 1;
    }

    private JsonObject WithProgress(JsonObject report)
    {
        // Adds the newly taken errors to the total, so Finish must call this before it reads
        // errors.
        report["errors"] = errors += host.TakeErrors().Count;
        journey.Report(report);
        pace.Report(report);
        // Without a loaded game there are no player figures to read, and the report stays shorter.
        if (GameProcess.Existing is not { IsGameLoaded: true })
            return report;

        report["stage"] = UserContainer.Basic.Stage;
        report["highestStage"] = UserContainer.Basic.HighestStage;
        report["gold"] = UserContainer.Basic.Gold.ToText();
        report["combatPower"] = UserContainer.I.CombatPower.ToText();
        StrengthLog.Report(report);
        return report;
    }
}
