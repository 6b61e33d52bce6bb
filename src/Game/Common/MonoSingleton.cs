namespace Quorvan;

/// <summary>A service that is a component: it stands in a scene, or is made at its first use, and ends with its scene.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    /// <summary>
    /// Makes one in the newest scene if there is none; code that only wants to tell it something uses <see cref="Existing"/>.
    /// Null once the program has quit, when no frame follows.
    /// </summary>
    public static T I => Stage.Current.HasQuit ? null! : Existing ?? Create();

    /// <summary>The one that is there, shown or not. Never makes one.</summary>
    public static T? Existing => Stage.Service<Chosen>().Instance.IfAlive() ?? (Scenes.Only<T>().IsAlive() ? Choose() : null);

    /// <summary>Takes it out of its scene at once, with its node.</summary>
    public static void Clear() => Existing?.Node.Release();

    private static T Create() => new Node(typeof(T).Name, Scenes.Newest).Add<T>();

    private static T Choose()
    {
        var all = Scenes.Root.GetAllBelow<T>();
        if (all.Count > 1)
            CDebug.LogError($"There is more than one {typeof(T).Name} in the scene.");
        return Stage.Service<Chosen>().Instance = all[0];
    }

    private sealed class Chosen
    {
        public T? Instance { get; set; }
    }
}
