namespace Quorvan.Tests;

/// <summary>The whole game on a headless stage, started as the program starts it. Its store outlasts <see cref="Restart"/>.</summary>
public sealed class GameRun : IDisposable
{
    private readonly MemoryStore store;

    /// <param name="prepare">Runs on the new stage before the title loads: for other services or stored values.</param>
    public GameRun(Action? prepare = null, MemoryStore? store = null)
    {
        this.store = store ?? new MemoryStore();
        Host = Start(HeadlessHost.DefaultStart, prepare, null);
    }

    public HeadlessHost Host { get; private set; }

    public static string[] SceneNames => [.. Scenes.Loaded.Select(scene => scene.Name)];

    /// <summary>Accepts the terms if they are asked for, and waits until the bar is full.</summary>
    public void PassTitle()
    {
        Host.RunUntil(() => Host.IsShown("AgreeButton") || UserContainer.I.IsGameStarted);
        if (Host.IsShown("AgreeButton"))
            Tap("AgreeButton");
        Host.RunUntil(() => Host.IsShown("Title/StartButton") || Host.IsShown("Title/Buttons"));
    }

    public void EnterGame()
    {
        PassTitle();
        Tap("StartButton");
        WaitForScene("Game");
    }

    public void WaitForScene(string name) => Host.RunUntil(() => SceneNames.SequenceEqual([name]));

    /// <summary>Taps as a patient player does: when the thing is there and all popups have settled.</summary>
    public void Tap(string path)
    {
        Host.RunUntil(() => Host.IsShown(path));
        Host.Run(0.4f);
        Host.Tap(path);
    }

    /// <summary>Quits, and starts the program again after <paramref name="away"/>.</summary>
    public void Restart(TimeSpan away = default, string? language = null)
    {
        var then = Host.Now + away;
        Host.Stage.Quit();
        Host.Dispose();
        Host = Start(then, null, language);
    }

    /// <summary>Starts the program again with only what it had saved by itself.</summary>
    public void Kill(TimeSpan away = default, Action? prepare = null)
    {
        var then = Host.Now + away;
        Host.Dispose();
        Host = Start(then, prepare, null);
    }

    public void Dispose() => Host.Dispose();

    private HeadlessHost Start(DateTime now, Action? prepare, string? language)
    {
        var host = new HeadlessHost { Now = now };
        Preferences.Use(store);
        prepare?.Invoke();
        Launch.Title(language);
        return host;
    }
}
