using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quorvan.Tests;

/// <summary>
/// What the game promises about its speed and memory, measured on the real program in a 540 x 960 window without a graphics card,
/// and marked met or missed. "./play" is the developers' build, "published" the players'.
/// </summary>
public static class Goals
{
    private static readonly string Root = Path.GetFullPath("../../../..", AppContext.BaseDirectory);
    private static readonly string Linux = $"linux-{RuntimeInformation.OSArchitecture}".ToLowerInvariant();

    private static readonly (string Name, Action Measure)[] Groups =
    [
        ("play", () => MeasureBuild("./play", Played)),
        ("published", () => MeasureBuild("published", [Build("publish", Linux, $"publishing/{Linux}/Quorvan/Quorvan")])),
        ("screens", () => ScreenGoals.Measure(Played)),
        ("memory", () => MemoryGoals.Measure(Played)),
        ("hour", MeasureHour),
    ];

    private static int missed;

    /// <summary>The command that ./play runs, once that has built it.</summary>
    private static string[] Played => field ??= ["dotnet", Build("play", "--help", "bin/Desktop/ahead/Quorvan.dll")];

    /// <param name="names">The groups to measure; all without any.</param>
    /// <returns>The exit code: 1 if a goal is missed.</returns>
    public static int Run(string[] names)
    {
        if (!OperatingSystem.IsLinux() || names.Except(Groups.Select(group => group.Name)).Any())
        {
            Console.Error.WriteLine($"The goals are measured on Linux, in these groups: {string.Join(", ", Groups.Select(g => g.Name))}.");
            return 2;
        }

        string load = File.ReadAllText("/proc/loadavg").Split()[0];
        Console.WriteLine($"{Environment.ProcessorCount} cores, load {load}. On a busy machine only the CPU times mean something.");
        foreach (var group in Groups.Where(group => names.Length == 0 || names.Contains(group.Name)))
            group.Measure();

        Console.WriteLine($"{missed} missed");
        return missed == 0 ? 0 : 1;
    }

    public static void Report(string what, double figure, double most, string unit, string remark = "")
    {
        missed += figure > most ? 1 : 0;
        Console.WriteLine($"{(figure > most ? "MISSED" : "met"),-7}{what,-52}{figure,8:0.00} {unit,-3}of {most,-5}{remark}".TrimEnd());
    }

    private static void MeasureBuild(string name, string[] command)
    {
        using var game = new MeasuredGame(command);
        var build = new WindowGoals(name, game);
        build.MeasureStarts();
        build.MeasureIdling();
    }

    /// <summary>Runs one of the project's scripts, and gives the path of what it has made.</summary>
    private static string Build(string script, string argument, string artifact)
    {
        using var run = Process.Start(new ProcessStartInfo(Path.Combine(Root, script), argument) { RedirectStandardOutput = true })!;
        run.StandardOutput.ReadToEnd();
        run.WaitForExit();
        return run.ExitCode == 0 ? Path.Combine(Root, "artifacts", artifact) : throw new InvalidOperationException($"./{script} failed.");
    }

    private static void MeasureHour()
    {
        using var program = new RealProgram(null, Played, ["--simulate", "3600", "--seed", "1"]);
        var cpu = TimeSpan.Zero;
        for (; program.MainThreadTime is { } soFar; Thread.Sleep(20))
            cpu = soFar;

        program.WaitForEnd().AssertClean();
        Report("a new player's first hour, simulated", program.Age.TotalSeconds, 10, "s", $"main thread {cpu.TotalSeconds:0.00} s CPU");
    }
}
