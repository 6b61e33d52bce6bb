namespace Quorvan.Tests;

/// <summary>Finds out where things are on the screen by playing without a window, so that no test repeats a layout's numbers.</summary>
public sealed class Rehearsal : IDisposable
{
    private readonly GameRun game;

    /// <param name="save">The stored values to start from; without them, a new player's.</param>
    public Rehearsal(Dictionary<string, string>? save = null, TimeSpan clockShift = default)
    {
        game = new GameRun(() => save?.ToList().ForEach(stored => Preferences.SetString(stored.Key, stored.Value)));
        game.Host.Now = DateTime.UtcNow + clockShift;
    }

    /// <summary>Waits for the thing to be shown and to come to rest.</summary>
    public Rect Find(string path)
    {
        game.Host.RunUntil(() => game.Host.IsShown(path));
        game.Host.Run(1);
        var node = game.Host.Find(path);
        return Rect.Around(VirtualDisplay.PointOf(node), node.Size);
    }

    public Rect Tap(string path)
    {
        var place = Find(path);
        game.Host.Tap(path);
        return place;
    }

    public void Dispose() => game.Dispose();
}
