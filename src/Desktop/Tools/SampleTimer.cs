using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Quorvan.Desktop;

/// <summary>Opens screen samples in the window, each twice and on a stage of its own, and prints what their frames cost.</summary>
/// <param name="awaitPicture">Returns when the picture has been drawn and is on the screen.</param>
internal sealed partial class SampleTimer(Session session, WindowSurface surface, Action awaitPicture)
{
    /// <summary>Enough for a popup's motion and for the cells that a list builds frame by frame.</summary>
    private const int OpeningFrames = 30;

    /// <summary>A sample that plays on for longer, such as a fight, is no opening any more.</summary>
    private const int MostFrames = 120;

    private const int ThreadCpuClock = 3;

    private readonly Vector2 size = Screen.Size;

    private static double CpuMilliseconds =>
        OperatingSystem.IsLinux() && clock_gettime(ThreadCpuClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;

    public void Measure(ScreenSample[] samples)
    {
        foreach (var sample in samples)
            Console.WriteLine(JsonSerializer.Serialize(new SampleTiming(sample.Name, Cold: Open(sample), Warm: Open(sample))));
    }

    [LibraryImport("libc.so.6")]
    private static partial int clock_gettime(int clock, out TimeSpec time);

    private Opening Open(ScreenSample sample)
    {
        using var host = new HeadlessHost();
        Screen.Size = size;
        session.PrepareStage();

        bool hasScene = false;
        bool mayOpen = false;
        var shown = (sample with { CoOpen = CoOpenWhenAllowed, Seconds = OpeningFrames * Stage.FrameSeconds }).Start();
        host.RunUntil(() => hasScene, limitSeconds: 600);

        // The scene has been on the screen before, and what building it has left behind is no cost of this opening.
        GC.Collect();
        ShowFrame(host, mustBeWhole: true);
        ShowFrame(host, mustBeWhole: true);

        mayOpen = true;
        var worst = new Opening(0, 0, surface.LoadedBytes, 0, 0);
        for (int frame = 0; frame < MostFrames && shown.IsRunning; frame++)
            worst = TimeFrame(host, worst);

        // The session has printed and counted them.
        host.TakeErrors();
        return worst;

        IEnumerator<Wait> CoOpenWhenAllowed()
        {
            hasScene = true;
            yield return Wait.Until(() => mayOpen);
            yield return Wait.For(sample.CoOpen());
        }
    }

    private Opening TimeFrame(HeadlessHost host, Opening worst)
    {
        long start = Stopwatch.GetTimestamp();
        double cpuStart = CpuMilliseconds;
        ShowFrame(host, mustBeWhole: false);
        return worst with
        {
            Milliseconds = Math.Max(worst.Milliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds),
            CpuMilliseconds = Math.Max(worst.CpuMilliseconds, CpuMilliseconds - cpuStart),
            MostBytes = Math.Max(worst.MostBytes, surface.LoadedBytes),
            DrawnBytes = Math.Max(worst.DrawnBytes, surface.DrawnBytes),
        };
    }

    private void ShowFrame(HeadlessHost host, bool mustBeWhole)
    {
        host.Stage.Step(Stage.FrameSeconds, () => surface.Show(Renderer.Draw, mustBeWhole));
        awaitPicture();
    }

    private readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
