namespace Quorvan;

// Opening popups, at once or one after another, and knowing which are open.
public sealed partial class UI
{
    private readonly Dictionary<string, UIBase> UIs = [];
    private readonly HashSet<string> ReservedUIs = [];
    private readonly Queue<IEnumerator<Wait>> PopupQueue = new();
    private bool IsRun;

    /// <summary>A queued popup is waiting, loading or open.</summary>
    public bool HasQueuedPopups => IsRun || PopupQueue.Count > 0;

    /// <summary>Loads a popup under the touch lock; the callback fills and shows it.</summary>
    public static void ShowPopup<T>(Action<T>? onLoaded) where T : Component => ShowPopup(typeof(T).Name, onLoaded);

    /// <summary>Shows a popup that needs no filling.</summary>
    public static void ShowPopup<T>() where T : UIBase => ShowPopup(typeof(T).Name);

    /// <summary>For a popup that is a layout alone, without a class of its own.</summary>
    public static void ShowPopup(string key) => ShowPopup<UIBase>(key, popup => popup.Show(withTween: true));

    public static void ShowSleepPopup<T>(Action<T>? onLoaded) where T : Component =>
        LoadLocked(typeof(T).Name, I.SleepCanvas.Node, onLoaded);

    /// <summary>Opens the popup when those queued before it have closed.</summary>
    public static void EnqueuePopup<T>(Action<T>? onLoaded) where T : Component => Existing?.PopupQueue.Enqueue(CoPopupTask(onLoaded));

    public static AssetRequest Create<T>(Node parent, Action<T>? onLoaded) where T : Component => Create(typeof(T).Name, parent, onLoaded);

    public static AssetRequest Create<T>(string key, Node parent, Action<T>? onLoaded) where T : Component =>
        Assets.Instantiate(key, parent, onLoaded);

    public static void Regist(UIBase popup) => Existing?.UIs.TryAdd(popup.Name, popup);

    /// <summary>A second popup of one name is not listed, and must not take the first one's entry with it.</summary>
    public static void Remove(UIBase popup)
    {
        if (Existing?.UIs.GetValueOrDefault(popup.Name) == popup)
            I.UIs.Remove(popup.Name);
    }

    /// <param name="incluedReserved">Also a popup that is still loading counts.</param>
    public static bool Exists(string typeName, bool incluedReserved = false) =>
        Existing is { } ui && (ui.UIs.ContainsKey(typeName) || (incluedReserved && ui.ReservedUIs.Contains(typeName)));

    public static bool Exists<T>(bool incluedReserved = false) => Exists(typeof(T).Name, incluedReserved);

    public static T? Get<T>() where T : UIBase => Existing?.UIs.GetValueOrDefault(typeof(T).Name).IfAlive() as T;

    public static int GetCount() => Existing?.UIs.Count ?? 0;

    public static int GetCountReserved() => Existing?.ReservedUIs.Count ?? 0;

    /// <summary>One is open or still loading.</summary>
    public static bool HasPopups => GetCount() + GetCountReserved() > 0;

    /// <summary>Neither a popup nor a tab covers the battle.</summary>
    public static bool IsBattleInView => GetCount() == 0 && GameTab?.CurrentTab == UIGameTab.eTab.None;

    /// <summary>The queue never starts over the results of a draw. Once it runs, it does not ask again.</summary>
    public static bool StartablePopupQueue() => !Exists<UIShopGachaResult>() && !Exists<UIShopGachaLevelUp>(incluedReserved: true);

    /// <summary>Takes all open popups away without their animations. Each still does what its closing owes, but opens no sequel.</summary>
    public void CloseUIs()
    {
        UIs.Values.ToList().ForEach(popup => popup.TakeAway());
        UIs.Clear();
    }

    private static void ShowPopup<T>(string key, Action<T>? onLoaded) where T : Component
    {
        // The records also work where there are no screens.
        if (Existing is null)
            return;

        var reserved = I.ReservedUIs;
        reserved.Add(key);
        LoadLocked(key, I.PopupRoot, onLoaded, () => reserved.Remove(key));
    }

    private static void LoadLocked<T>(string key, Node parent, Action<T>? onLoaded, Action? onEnded = null) where T : Component
    {
        Front.I.SetQuit(false);
        Front.I.LoadLocked(key, parent, onLoaded, () =>
        {
            onEnded?.Invoke();
            Front.I.SetQuit(true);
        });
    }

    private static IEnumerator<Wait> CoPopupTask<T>(Action<T>? onLoaded) where T : Component
    {
        T? popup = null;
        yield return Wait.For(Create<T>(I.PopupRoot, loaded =>
        {
            popup = loaded;
            onLoaded?.Invoke(loaded);
        }));
        while (popup.IsAlive())
            yield return Wait.NextFrame;
    }

    private void UpdatePopupQueue()
    {
        if (PopupQueue.Count > 0 && !IsRun && StartablePopupQueue())
            Run(CoShowPopupFromQueue());
    }

    private IEnumerator<Wait> CoShowPopupFromQueue()
    {
        IsRun = true;
        while (PopupQueue.TryDequeue(out var task))
            yield return Wait.For(task);
        IsRun = false;
    }
}
