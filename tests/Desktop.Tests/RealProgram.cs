using System.Diagnostics;

namespace Quorvan.Tests;

/// <summary>The built program as a process of its own. Disposing kills it if it still runs.</summary>
public sealed class RealProgram : IDisposable
{
    /// <summary>Only a failing test waits this long; a busy machine may need much of it.</summary>
    public static readonly TimeSpan Timeout = TimeSpan.FromSeconds(90);

    /// <summary>The command that starts the developers' build.</summary>
    public static readonly string[] Built = ["dotnet", Path.Combine(AppContext.BaseDirectory, "Quorvan.dll")];

    private readonly Stopwatch age = Stopwatch.StartNew();
    private readonly Process process;
    private readonly Task<string> output, errors;

    /// <param name="display">Where its window opens; on Linux there is none unless one is given.</param>
    public RealProgram(VirtualDisplay? display, params string[] options) : this(display, Built, options)
    {
    }

    /// <param name="command">What starts another build of the program.</param>
    public RealProgram(VirtualDisplay? display, string[] command, string[] options, Probe? probe = null)
    {
        var start = new ProcessStartInfo(command[0], [.. command[1..], .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = display?.Name, ["WAYLAND_DISPLAY"] = null, ["SDL_VIDEODRIVER"] = null },
        };
        start.Environment["SDL_AUDIODRIVER"] = "dummy";

        // A desktop has a message bus. Where there is none, the program would have to start one first.
        start.Environment["DBUS_SESSION_BUS_ADDRESS"] = "disabled:";
        probe?.AttachTo(start);
        process = Process.Start(start)!;
        output = process.StandardOutput.ReadToEndAsync();
        errors = process.StandardError.ReadToEndAsync();
    }

    public int Id => process.Id;

    /// <summary>How long ago it was started.</summary>
    public TimeSpan Age => age.Elapsed;

    /// <summary>The processor time that its main thread has had, on Linux; null once it has ended.</summary>
    public TimeSpan? MainThreadTime =>
        ReadAccount("schedstat") is [var nanoseconds, ..] ? TimeSpan.FromMicroseconds(nanoseconds / 1000) : null;

    /// <summary>All that it holds in memory, on Linux; null once it has ended.</summary>
    public double? Megabytes => ReadAccount("statm") is [_, var pages, ..] ? pages * Environment.SystemPageSize / 1e6 : null;

    /// <summary>For runs that end by themselves.</summary>
    public static Ending Run(params string[] options)
    {
        using var program = new RealProgram(null, options);
        return program.WaitForEnd();
    }

    /// <summary>Asks it to end as the system does at a shutdown.</summary>
    public Ending Quit()
    {
        AskToEnd();
        return WaitForEnd();
    }

    public void AskToEnd() => Process.Start("sh", ["-c", $"kill -TERM {process.Id}"]).WaitForExit();

    public Ending WaitForEnd(TimeSpan? timeout = null) => process.WaitForExit(timeout ?? Timeout)
        ? new Ending(process.ExitCode, output.Result.Trim(), errors.Result.Trim())
        : throw new TimeoutException($"The program does not end. {DescribeThreads()}");

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private long[]? ReadAccount(string name)
    {
        try
        {
            return Array.ConvertAll(File.ReadAllText($"/proc/{Id}/{name}").Trim().Split(' '), long.Parse);
        }
        catch (IOException)
        {
            return null;
        }
    }

    /// <summary>Tells a program that hangs from one that plays on: which threads it still has, and where Linux has them waiting.</summary>
    private string DescribeThreads()
    {
        if (!OperatingSystem.IsLinux())
            return "";

        var before = MainThreadTime;
        Thread.Sleep(TimeSpan.FromSeconds(1));
        var threads = Directory.GetDirectories($"/proc/{Id}/task")
            .Select(task => $"{File.ReadAllText($"{task}/comm").Trim()} in {File.ReadAllText($"{task}/wchan")}");
        return $"Its main thread ran for {(MainThreadTime - before)?.TotalMilliseconds} ms of a second. {string.Join(", ", threads)}";
    }
}

/// <param name="Errors">What it wrote to the error stream: its log's warnings and errors among them.</param>
public sealed record Ending(int ExitCode, string Output = "", string Errors = "")
{
    /// <summary>Throws unless the program ended well and logged no warning or error.</summary>
    public void AssertClean()
    {
        if (this is not { ExitCode: 0, Errors: "" })
            throw new InvalidOperationException($"The program ended badly: {this}");
    }
}
