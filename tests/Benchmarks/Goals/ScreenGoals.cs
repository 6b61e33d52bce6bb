/*
 * Runs the program once through its gallery of screens and judges the timings that it prints.
 * Measure polls its memory from outside until it ends, then reads its standard output as one JSON
 * record a line, with a cold and a warm opening for each screen. The records feed a table on the
 * console and then the reports against the limits.
 */
using System.Text.Json;
using Quorvan.Desktop;

namespace Quorvan.Tests;

/// <summary>A tour of all screen samples in one run of the developers' build: their longest frames, and the pictures' memory.</summary>
public static class ScreenGoals
{
    private const double MostMilliseconds = 33, MostMegabytes = 128;

    public static void Measure(string[] command)
    {
        using var display = new VirtualDisplay();
        using var program = new RealProgram(display, command, ["--size", VirtualDisplay.WindowSize, "--gallery", "screens", "--measure"]);
        double most = 0;
        // Polls twice a second until the program has no memory figure any more, or for an hour at
        // most.
        for (; program.Megabytes is { } held && program.Age < TimeSpan.FromHours(1); Thread.Sleep(500))
            most = Math.Max(most, held);

        var ending = program.WaitForEnd();
        if (ending.ExitCode != 0)
            throw new InvalidOperationException($"The tour has failed: {ending.Errors}");

        Console.Error.WriteLine(ending.Errors);
        // A line that is no JSON, an empty one too, throws here and ends the measurement.
        var screens = ending.Output.Split('\n').Select(line => JsonSerializer.Deserialize<SampleTiming>(line)!).ToList();

        Console.WriteLine($"{"",7}{"longest frame in ms (main thread's CPU)",-44}{"cold",16}{"warm",16}{"MB drawn",10}");
        foreach (var (name, cold, warm) in screens)
        {
            // Wall time decides, and the limit itself still passes: 33.0 ms leaves the column
            // blank, 33.1 ms in either opening marks the screen.
            string verdict = Math.Max(cold.Milliseconds, warm.Milliseconds) > MostMilliseconds ? "over" : "";
            Console.WriteLine($"{verdict,-7}{name,-44}{Times(cold),16}{Times(warm),16}{cold.DrawnBytes / 1e6,10:0}");
        }

        ReportFrames("cold", screens, screen => screen.Cold);
        ReportFrames("warm", screens, screen => screen.Warm);
        var openings = screens.SelectMany(screen => new[] { screen.Cold, screen.Warm }).ToList();
        var heaviest = screens.MaxBy(screen => screen.Cold.DrawnBytes)!;
        Goals.Report("most pictures loaded at once", openings.Max(opening => opening.MostBytes) / 1e6, MostMegabytes, "MB",
            $"{heaviest.Name} draws {heaviest.Cold.DrawnBytes / 1e6:0} MB");
        Goals.Report("most pictures kept after a screen has gone", openings.Max(opening => opening.BytesBefore) / 1e6, MostMegabytes, "MB");
        Goals.Report("most memory while all screens open in turn", most, 550, "MB");
    }

    private static string Times(Opening opening) => $"{opening.Milliseconds:0.0} ({opening.CpuMilliseconds:0.0})";

    /// <summary>
    /// The selector picks the opening, so one method serves both kinds; the CPU count beside the
    /// wall count tells long work from a thread that merely waited.
    /// </summary>
    private static void ReportFrames(string kind, List<SampleTiming> screens, Func<SampleTiming, Opening> of)
    {
        var worst = screens.MaxBy(screen => of(screen).Milliseconds)!;
        int over = screens.Count(screen => of(screen).Milliseconds > MostMilliseconds);
        int overByCpu = screens.Count(screen => of(screen).CpuMilliseconds > MostMilliseconds);
        Goals.Report($"./play: longest frame of an opening screen, {kind}", of(worst).Milliseconds, MostMilliseconds, "ms",
            $"{worst.Name}; {over} of {screens.Count} are over, {overByCpu} by CPU time");
    }
}
