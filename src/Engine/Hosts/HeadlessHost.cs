namespace Quorvan.Engine;

/// <summary>
/// Runs a fresh stage without window, sound or real time, as fast as the machine can. Disposing it throws
/// if an error was logged that nobody took, which is what fails a test.
/// </summary>
public sealed partial class HeadlessHost : IDisposable
{
    /// <summary>A Wednesday noon, far from any daily or weekly reset.</summary>
    public static readonly DateTime DefaultStart = new(2027, 1, 6, 12, 0, 0, DateTimeKind.Utc);

    private readonly List<LogLine> errors = [];
    private DateTime start = DefaultStart;

    public HeadlessHost(int seed = 1)
    {
        Stage = Stage.Open();
        Chance.Seed(seed);
        Clock.UseDeviceTime(() => Now);
        Clock.Zone = TimeZoneInfo.Utc;
        Log.Written += line =>
        {
            if (line.Level == LogLevel.Error)
                errors.Add(line);
        };
    }

    /// <summary>After every frame, whoever has asked for it.</summary>
    public event Action? Stepped;

    public Stage Stage { get; }

    /// <summary>The device's clock: it runs with the frames and can be set to any moment, in universal time.</summary>
    public DateTime Now
    {
        get => start.AddSeconds(Clock.RealTime);
        set => start = DateTime.SpecifyKind(value, DateTimeKind.Utc).AddSeconds(-Clock.RealTime);
    }

    public void Step(int frames = 1, float seconds = Stage.FrameSeconds)
    {
        for (int i = 0; i < frames; i++)
        {
            Stage.Step(seconds);
            Stepped?.Invoke();
        }
    }

    public void Run(float seconds) => Step((int)MathF.Round(seconds / Stage.FrameSeconds));

    public void RunUntil(Func<bool> condition, float limitSeconds = 30)
    {
        for (double end = Clock.RealTime + limitSeconds; !condition(); Step())
        {
            if (Clock.RealTime >= end || Stage.HasQuit)
                throw new TimeoutException($"Still not so after {limitSeconds} s.\n{string.Join('\n', errors)}\nRunning:\n{string.Join('\n', Routines.Running)}");
        }
    }

    /// <summary>Builds a scene from layout text at once: the first layout in it, while the others can be used and requested.</summary>
    public Node Show(string layouts)
    {
        Assets.AddLayouts(layouts);
        return Assets.FindTemplate(LayoutParser.Parse(layouts, "")[0].Name)!.Create(Scenes.Root);
    }

    /// <summary>The errors logged since the last call; they no longer count as unexpected.</summary>
    public List<LogLine> TakeErrors()
    {
        List<LogLine> taken = [.. errors];
        errors.Clear();
        return taken;
    }

    public void Dispose()
    {
        Stage.Dispose();
        if (TakeErrors() is [_, ..] unexpected)
            throw new InvalidOperationException($"Unexpected errors:\n{string.Join('\n', unexpected.Take(10))}");
    }
}
