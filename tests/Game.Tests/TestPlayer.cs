namespace Quorvan.Tests;

/// <summary>
/// A new player on a headless stage, with the records loaded and no scene. Reach them through <see cref="UserContainer"/>.
/// His store outlasts <see cref="Restart"/>, as a disk would.
/// </summary>
public sealed class TestPlayer : IDisposable
{
    private readonly Action? prepare;

    /// <param name="prepare">Runs on each new stage before the records load: for other tables, services or stored texts.</param>
    public TestPlayer(Action? prepare = null)
    {
        this.prepare = prepare;
        Host = Start(HeadlessHost.DefaultStart);
    }

    public HeadlessHost Host { get; private set; }
    public MemoryStore Store { get; } = new();

    /// <summary>Autosaves, resets and recharges run from now on, as in the game scene.</summary>
    public GameTime StartClock()
    {
        var clock = new Node("GameTime", Scenes.Lasting).Add<GameTime>();
        Host.Step();
        return clock;
    }

    /// <summary>Moves the device's clock and lets one frame notice.</summary>
    public void Skip(TimeSpan time)
    {
        Host.Now += time;
        Host.Step();
    }

    /// <summary>Saves, and starts the program again after <paramref name="away"/>.</summary>
    public void Restart(TimeSpan away = default)
    {
        UserContainer.I.Save(false);
        Kill(away);
    }

    /// <summary>Starts the program again with only what it had saved by itself.</summary>
    public void Kill(TimeSpan away = default)
    {
        var then = Host.Now + away;
        Host.Dispose();
        Host = Start(then);
    }

    public void Dispose() => Host.Dispose();

    private HeadlessHost Start(DateTime now)
    {
        var host = new HeadlessHost { Now = now };
        Launch.Prepare();
        Preferences.Use(Store);
        prepare?.Invoke();
        UserContainer.I.Load();
        return host;
    }
}
