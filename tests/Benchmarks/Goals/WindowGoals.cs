using System.Diagnostics;

namespace Quorvan.Tests;

/// <summary>Starts one build on the save of an advanced player, and lets it idle.</summary>
public sealed class WindowGoals : IDisposable
{
    private const int LaterStarts = 5;

    /// <summary>The runtime needs a while to compile the hot code well.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(15), Idling = TimeSpan.FromSeconds(15);

    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();
    private readonly string name;
    private readonly string[] command;

    public WindowGoals(string name, string[] command)
    {
        this.name = name;
        this.command = command;
        SavedPlayer.Write(folder.Path);
    }

    /// <summary>The first start on a machine has no record yet of what to compile ahead.</summary>
    public void MeasureStarts()
    {
        var first = TimeStart();
        var later = Enumerable.Range(0, LaterStarts).Select(_ => TimeStart()).ToList();
        Report("title picture, first start", first.Title, 0.6);
        Report($"title picture, middle of {LaterStarts} later starts", Middle(later.Select(start => start.Title)), 0.6);
        Report("Start to battle, first start", first.Battle, 1.2);
        Report($"Start to battle, middle of {LaterStarts} later starts", Middle(later.Select(start => start.Battle)), 1.2);
    }

    public void MeasureIdling()
    {
        using var player = Start();
        player.Click("StartButton");
        AwaitBattle(player);
        Thread.Sleep(Settling);
        ReportShare("main thread in an idle battle", player);

        player.Click("SettingsButton");
        player.Click("SleepModeButton");
        player.WaitUntil(static _ => Screen.FramesPerPicture > 1);
        ReportShare("main thread in sleep mode", player);
        player.Close().AssertClean();
    }

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }

    private static Span Middle(IEnumerable<Span> spans) => spans.OrderBy(span => span.Wall).ElementAt(LaterStarts / 2);

    /// <summary>Until the cover has opened and gone.</summary>
    private static void AwaitBattle(WindowPlayer player) =>
        player.WaitUntil(static _ => GameProcess.Existing is { IsGameLoaded: true } && Scenes.Get("Loading") is null);

    private static Span Since(Span start, RealProgram program) => new(program.Age - start.Wall, program.MainThreadTime!.Value - start.Cpu);

    private WindowPlayer Start() => new(display, command, ["--data", folder.Path, "--language", "en"]);

    private (Span Title, Span Battle) TimeStart()
    {
        using var player = Start();
        var title = Since(default, player.Program);
        player.Click("StartButton");
        var click = Since(default, player.Program);
        AwaitBattle(player);
        var battle = Since(click, player.Program);
        player.Close().AssertClean();
        return (title, battle);
    }

    private void Report(string what, Span span, double most) =>
        Goals.Report($"{name}: {what}", span.Wall.TotalSeconds, most, "s", $"main thread {span.Cpu.TotalSeconds:0.00} s CPU");

    private void ReportShare(string what, WindowPlayer player)
    {
        using var process = Process.GetProcessById(player.Program.Id);
        var allBefore = process.TotalProcessorTime;
        var start = Since(default, player.Program);
        Thread.Sleep(Idling);
        var span = Since(start, player.Program);
        double all = 100 * (process.TotalProcessorTime - allBefore) / span.Wall;
        Goals.Report($"{name}: {what}", 100 * span.Cpu / span.Wall, 5, "%", $"{all:0} % with all threads, the renderer's too");
    }

    /// <param name="Cpu">Of the main thread.</param>
    private readonly record struct Span(TimeSpan Wall, TimeSpan Cpu);
}
