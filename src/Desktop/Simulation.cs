using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Quorvan.Desktop;

/// <summary>Plays without a window on a simulated clock and reports in one line of JSON.</summary>
internal static class Simulation
{
    public static int Run(Session session, double seconds)
    {
        using var host = new HeadlessHost();

        // A save carries its moment from run to run, so a run that keeps one must live in the same time as the window.
        host.Now = (session.Options.Data is null ? host.Now : DateTime.Now) + session.Options.ClockShift;
        if (session.Options.Size is var (width, height))
            Screen.Size = new Vector2(width, height);
        session.Begin();

        var watch = Stopwatch.StartNew();
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        long lastFrame = (long)Math.Round(seconds / Stage.FrameSeconds);
        while (Clock.Frame < lastFrame && !host.Stage.HasQuit && !session.IsAskedToEnd)
            host.Step();

        long allocated = GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
        double took = watch.Elapsed.TotalSeconds;
        host.Stage.Quit();

        int errors = host.TakeErrors().Count;
        Console.WriteLine(new JsonObject
        {
            ["seconds"] = Math.Round(Clock.RealTime, 2),
            ["frames"] = Clock.Frame,
            ["framesPerSecond"] = Math.Round(Clock.Frame / Math.Max(took, 1e-6)),
            ["errors"] = errors,
            ["allocatedBytesPerFrame"] = allocated / Math.Max(Clock.Frame, 1),
            ["peakMemoryMB"] = Math.Max(Process.GetCurrentProcess().PeakWorkingSet64, Environment.WorkingSet) >> 20,
        }.ToJsonString());
        return errors == 0 ? 0 : 1;
    }
}
