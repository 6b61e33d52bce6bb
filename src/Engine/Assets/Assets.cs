using System.Collections.Concurrent;

namespace Quorvan.Engine;

/// <summary>
/// Requests for assets by key. Answers come in a later frame and in the order of the requests, and each request ends
/// exactly once: arrived, failed, or its owner gone.
/// </summary>
public sealed class Assets
{
    private readonly Queue<AssetRequest> pending = new();
    private readonly ConcurrentDictionary<string, Template> added = [];

    public static IReadOnlyCollection<AssetRequest> Pending => I.pending;

    private static Assets I => Stage.Service<Assets>();

    /// <summary>Builds the layout under the parent; the instance bears the key as its name when the callback runs.</summary>
    /// <param name="owner">The request ends with it; the parent unless named.</param>
    /// <param name="at">A world position instead of the layout's own placement.</param>
    public static AssetRequest Instantiate(string key, Node parent, Action<Node>? onArrived = null, Node? owner = null,
        Vector2? at = null) =>
        Request(new AssetRequest<Node>(key, parent, owner, () => FindTemplate(key)?.Create(parent, at), onArrived));

    /// <summary>As above, handing over the component on the instance's top node.</summary>
    public static AssetRequest Instantiate<T>(string key, Node parent, Action<T>? onArrived = null, Node? owner = null, Vector2? at = null)
        where T : Component =>
        Request(new AssetRequest<T>(key, parent, owner, () => FindTemplate(key)?.Create<T>(parent, at), onArrived));

    /// <summary>Builds a small layout inside the call: for cells that are replaced so quickly that a late one would do harm.</summary>
    /// <param name="key">The name of the class unless given.</param>
    public static T CreateNow<T>(Node parent, string? key = null) where T : Component =>
        FindTemplate(key ?? typeof(T).Name)!.Create(parent).Get<T>()!;

    /// <summary>Reads data ahead of its use; it stays for the process.</summary>
    public static AssetRequest Load<T>(string key, Action<T>? onArrived = null, Node? owner = null) where T : class, IAsset<T> =>
        Request(new AssetRequest<T>(key, Scenes.Root, owner, () => AssetLibrary.Current.Find<T>(key), onArrived));

    /// <summary>The values of a settings asset, shared by all who ask and never changed.</summary>
    public static T GetSettings<T>(string key) where T : Settings
    {
        AuthoredClass.Register(typeof(T).Assembly);
        return FindTemplate(key)?.Settings as T
            ?? throw new FileNotFoundException($"There is no {typeof(T).Name} '{key}' among the assets.");
    }

    public static bool Exists(string key) => Added(key) is not null || AssetLibrary.Current.Has(Template.Kind, key);

    public static Template? FindTemplate(string key) => Added(key) ?? AssetLibrary.Current.Find<Template>(key);

    /// <summary>Adds layouts for this stage alone, before the shipped ones of the same keys: for tests and generated pages.</summary>
    public static void AddLayouts(string text)
    {
        foreach (var line in LayoutParser.Parse(text, "added layout"))
            I.added[line.Name] = new Template(line);
    }

    /// <summary>Whether this node or one below it waits for a cell, a figure or the like.</summary>
    internal static bool AreAwaitedIn(Node branch)
    {
        foreach (var request in I.pending)
        {
            if (request.Requester.IsWithin(branch))
                return true;
        }

        return false;
    }

    internal static void Deliver()
    {
        var pending = I.pending;
        while (pending.TryPeek(out var next) && next.Frame < Clock.Frame)
            pending.Dequeue().Deliver();
    }

    /// <summary>Leaves the stage as it is, because layouts are also planned on other threads.</summary>
    private static Template? Added(string key) => Stage.Provided<Assets>()?.added.GetValueOrDefault(key);

    private static AssetRequest Request(AssetRequest request)
    {
        I.pending.Enqueue(request);
        return request;
    }
}

/// <summary>The base of classes whose values are authored in a layout file but which are data, not parts of a node.</summary>
public abstract class Settings;

/// <summary>An authored key of a layout. The build fails on one that does not exist; empty and "_" mean none.</summary>
public readonly record struct AssetRef(string Key)
{
    public bool IsEmpty => Key is null or "" or "_";

    public static AssetRef Parse(string text) =>
        new AssetRef(text) is var reference && (reference.IsEmpty || Assets.Exists(text))
            ? reference
            : throw new FormatException($"there is no layout '{text}'");
}
