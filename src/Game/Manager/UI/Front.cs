namespace Quorvan;

/// <summary>The overlay above every scene: message popups, toasts and the touch lock. It also knows which scene is playing.</summary>
public sealed class Front : Singleton<Front>
{
    private Node? Root;
    private int droppedHolders, backKeyBlocks, accountWaits;

    public enum eScene { Title, Main, Minigame, Loading }

    public eScene Scene { get; private set; }
    public bool IsMainScene => Scene == eScene.Main;

    /// <summary>Whether the back key may act. Setting it lifts no <see cref="BlockBackKey"/>.</summary>
    public bool Quitable { get => field && backKeyBlocks == 0; set; } = true;

    /// <summary>Has no floor: whoever takes a count gives exactly that one back, however his step ends.</summary>
    public int TouchLockCount { get; private set; }

    /// <summary>The player can do nothing until his account has answered.</summary>
    public bool IsAccountAwaited => accountWaits > 0;

    public Node? PopupRoot => Child(nameof(PopupRoot));

    private Node? ToastRoot => Child(nameof(ToastRoot));
    private Node? TouchLock => Child(nameof(TouchLock));

    /// <summary>Makes the overlay unless there is one.</summary>
    /// <param name="owner">A node of the scene that the overlay is to end with; the newest scene may still be the loading cover.</param>
    public IEnumerator<Wait> CoInit(eScene scene, Node owner)
    {
        Scene = scene;
        if (Root.IsAlive())
            yield break;

        yield return Wait.For(Assets.Instantiate("FrontCanvas", owner.Scene, overlay => Root = overlay));
        if (Child("GameText")?.Get<Text>() is not { } build)
            yield break;

        build.SetActive(Global.EnvironmentType != eEnvironmentType.Live);
        build.Content = $"{AuthManager.I.PlayerId} (v{Device.Version}_{Device.VersionCode} {Global.EnvironmentType})";
    }

    public void SetState(eScene scene) => Scene = scene;

    public void SetQuit(bool isQuitable) => Quitable = isQuitable;

    public bool GetQuit() => Quitable;

    /// <summary>The back key does nothing until the result is disposed or the owner is hidden.</summary>
    public InputBlock BlockBackKey(Component owner)
    {
        backKeyBlocks++;
        return new(owner, () => backKeyBlocks--);
    }

    /// <summary>Takes the touch lock until the result is disposed or the owner, if there is one, is hidden.</summary>
    public InputBlock BlockTouches(Component? owner = null)
    {
        SetTouchLock(true);
        return new(owner, () => SetTouchLock(false));
    }

    /// <summary>Takes the touch lock for a step of the account that the player has asked for, and from which he may turn back.</summary>
    public InputBlock BlockTouchesForAccount()
    {
        SetTouchLock(true);
        accountWaits++;
        return new(owner: null, () =>
        {
            accountWaits--;
            SetTouchLock(false);
        });
    }

    /// <summary>Each true needs its false. Prefer <see cref="BlockTouches"/>, which cannot be forgotten.</summary>
    public void SetTouchLock(bool active)
    {
        // A dropped holder still gives his count back. Taken below 0, all later locks would open one holder too early.
        if (!active && TouchLockCount == 0 && droppedHolders > 0)
        {
            droppedHolders--;
            return;
        }

        TouchLockCount += active ? 1 : -1;
        if (active || TouchLockCount <= 0)
            TouchLock?.SetActive(active);
    }

    /// <summary>Drops all holders at once.</summary>
    public void ClearTouckLock()
    {
        if (TouchLockCount <= 0)
            return;

        droppedHolders += TouchLockCount;
        TouchLockCount = 0;
        TouchLock?.SetActive(false);
    }

    /// <summary>Loads the view of that class onto the overlay, if there is one; a popup holds the touch lock meanwhile.</summary>
    public AssetRequest? Create<T>(bool isToast, Action<T>? onLoaded) where T : Component
    {
        if ((isToast ? ToastRoot : PopupRoot) is { } layer)
            return isToast ? Assets.Instantiate(typeof(T).Name, layer, onLoaded) : LoadLocked(typeof(T).Name, layer, onLoaded);

        FenwixLog.LogWarning($"There is no overlay to show {typeof(T).Name} on.");
        return null;
    }

    public void Clear() => Root.IfAlive()?.Release();

    /// <summary>
    /// The count is given back and <paramref name="onEnded"/> runs however the load ends, and before the view is handed over.
    /// </summary>
    internal AssetRequest LoadLocked<T>(string key, Node parent, Action<T>? onLoaded, Action? onEnded = null) where T : Component
    {
        T? view = null;
        SetTouchLock(true);
        return Assets.Instantiate<T>(key, parent, loaded => view = loaded).OnEnded(_ =>
        {
            SetTouchLock(false);
            onEnded?.Invoke();
            if (view.IsAlive())
                onLoaded?.Invoke(view);
        });
    }

    private Node? Child(string name) => Root.IfAlive()?.Find(name);
}
