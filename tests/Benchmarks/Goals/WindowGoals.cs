/*
 * Measures how long one build takes to its title and to its battle, and how busy its main thread
 * is when nothing is touched. A Span holds wall time and main-thread CPU time together, and Since
 * gives what both clocks have gained on an earlier Span. TimeStart and ReportShare are built on
 * these differences.
 */
using System.Diagnostics;

namespace Quorvan.Tests;

/// <summary>Times the starts of one build, and lets it idle.</summary>
public sealed class WindowGoals(string name, MeasuredGame game)
{
    private const int LaterStarts = 5;

    /// <summary>The runtime needs a while to compile the hot code well.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(15), Idling = TimeSpan.FromSeconds(15);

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
        using var program = game.Start();
        game.PressStart();
        Thread.Sleep(Settling);
        ReportShare("main thread in an idle battle", program);

        game.FallAsleep();
        ReportShare("main thread in sleep mode", program);
        program.Quit().AssertClean();
    }

    /// <summary>
    /// Sorts by wall time and takes index 5 / 2 = 2: of 0.5, 0.9, 0.6, 0.7 and 0.55 s it picks 0.6,
    /// with the CPU time of that same start. It counts on getting LaterStarts spans.
    /// </summary>
    private static Span Middle(IEnumerable<Span> spans) => spans.OrderBy(span => span.Wall).ElementAt(LaterStarts / 2);

    /// <summary>
    /// A default start is zero on both clocks and gives the program's totals so far.
    /// </summary>
    private static Span Since(Span start, RealProgram program) => new(program.Age - start.Wall, program.MainThreadTime!.Value - start.Cpu);

    private (Span Title, Span Battle) TimeStart()
    {
        using var program = game.Start();
        var title = Since(default, program);
        game.PressStart();
        var press = Since(default, program);
        // The span is taken at each look, so the one returned belongs to the look at which the
        // tabs had settled, not to the end of the watching.
        var battle = game.AwaitBattle(() => Since(press, program));
        program.Quit().AssertClean();
        return (title, battle);
    }

    private void Report(string what, Span span, double most) =>
        Goals.Report($"{name}: {what}", span.Wall.TotalSeconds, most, "s", $"main thread {span.Cpu.TotalSeconds:0.00} s CPU");

    private void ReportShare(string what, RealProgram program)
    {
        using var process = Process.GetProcessById(program.Id);
        var allBefore = process.TotalProcessorTime;
        var start = Since(default, program);
        Thread.Sleep(Idling);
        var span = Since(start, program);
        // Can pass 100 with several threads: 18 s of CPU in 15 s of idling make 120 %.
        double all = 100 * (process.TotalProcessorTime - allBefore) / span.Wall;
        Goals.Report($"{name}: {what}", 100 * span.Cpu / span.Wall, 5, "%", $"{all:0} % with all threads, the renderer's too");
    }

    /// <param name="Cpu">Of the main thread.</param>
    private readonly record struct Span(TimeSpan Wall, TimeSpan Cpu);
}
