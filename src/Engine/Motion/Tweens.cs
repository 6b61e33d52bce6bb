namespace Quorvan.Engine;

/// <summary>Steps all tweens of the stage in the order in which they were made, and finds those of a node.</summary>
public sealed class Tweens
{
    private readonly List<Tween> running = [];

    public static IEnumerable<Tween> Running => I.running.Where(tween => !tween.IsDone);

    private static Tweens I => Stage.Service<Tweens>();

    /// <summary>
    /// Tweens anything: <paramref name="apply"/> gets the eased progress. A duration of 0 applies the end inside the call.
    /// </summary>
    public static Tween Run(Node owner, float seconds, Action<float> apply, Action? begin = null)
    {
        var tween = new Tween(owner, seconds, begin, apply);
        if (seconds <= 0)
            tween.Pose(0);
        return tween;
    }

    /// <summary>Takes a number from what it is when the tween begins to a goal.</summary>
    public static Tween To(Node owner, Func<float> get, Action<float> set, float goal, float seconds) =>
        To(owner, get, set, goal, seconds, float.Lerp);

    public static Tween To<T>(Node owner, Func<T> get, Action<T> set, T goal, float seconds, Func<T, T, float, T> blend) where T : struct
    {
        T start = default;
        return Run(owner, seconds, t => set(t == 1 ? goal : blend(start, goal, t)), () => start = get());
    }

    public static bool IsRunning(Node owner) => I.running.Exists(tween => tween.Owner == owner && !tween.IsDone);

    /// <summary>Stops all tweens of the node and its components without completing them.</summary>
    public static void Stop(Node owner)
    {
        foreach (var tween in I.running)
        {
            if (tween.Owner == owner)
                tween.Stop();
        }
    }

    public static void Complete(Node owner) => I.running.FindAll(tween => tween.Owner == owner).ForEach(static tween => tween.Complete());

    internal static void Add(Tween tween) => I.running.Add(tween);

    internal static void Step()
    {
        var running = I.running;
        for (int i = 0; i < running.Count; i++)
            running[i].Step();
        running.RemoveAll(static tween => tween.IsDone);
    }
}
