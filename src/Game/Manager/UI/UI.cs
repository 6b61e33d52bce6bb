namespace Quorvan;

/// <summary>
/// The screens and popups of the game scene. This file holds its layers and the screens that last as long as the scene.
/// Code that may also run in another scene tells it things through <c>UI.Existing</c>.
/// </summary>
[FrameOrder(FrameTurn.Screens)]
public sealed partial class UI : MonoSingleton<UI>
{
    private static readonly string[] TabScreenKeys = [nameof(UIAgit), nameof(UICharacter), nameof(UIDungeon), nameof(UIShop)];

    private static readonly string[] ScreenKeys =
        [nameof(UIGame), nameof(UIGuideQuest), nameof(UIGameTab), nameof(UICurrency), .. TabScreenKeys];

    private readonly Dictionary<string, Node> screens = [];

    public static UIGame? Game => Existing?.Screen<UIGame>();
    public static UIGameTab? GameTab => Existing?.Screen<UIGameTab>();
    public static UIGuideQuest? GuideQuest => Existing?.Screen<UIGuideQuest>();
    public static UIGameSkill? GameSkill => Game?.UIGameSkill;
    public static UIGameBasicUpgrade? BasicUpgrade => Game?.UIGameBasicUpgrade;
    public static Node? BattleGoldRoot => Game?.BattleGoldRoot;

    [Bind] public Canvas MainCanvas { get; private set; } = null!;
    [Bind] public Canvas SleepCanvas { get; private set; } = null!;

    /// <summary>Dims the battle behind the tab screens. It is theirs together, or each change of tab would flash.</summary>
    [Bind] public Tweener Dusk { get; private set; } = null!;

    /// <summary>The parent of the tab screens.</summary>
    [Bind] public Node SubRoot { get; private set; } = null!;

    [Bind] public Node PopupRoot { get; private set; } = null!;
    [Bind] public Node PassRoot { get; private set; } = null!;
    [Bind] public Node TutorialRoot { get; private set; } = null!;
    [Bind] public Node ItemBoxRoot { get; private set; } = null!;
    [Bind] public Node TimeBoxRoot { get; private set; } = null!;

    public UICurrency? UICurrency => Screen<UICurrency>();

    /// <summary>Reads the layouts of the lasting screens ahead, on the title, and moves its bar from 0.6 to 0.8.</summary>
    public static IEnumerator<Wait> CoPreload(Action<float, float> onProgress)
    {
        const float From = 0.6f, Span = 0.2f, StepSeconds = 0.1f;
        int loaded = 0;
        foreach (string key in ScreenKeys)
        {
            StartTimer($"Preload- {key}");
            Assets.Load<Template>(LayoutOf(key)).OnEnded(_ =>
            {
                onProgress(From + Span * ++loaded / ScreenKeys.Length, StepSeconds);
                EndTimer($"Preload- {key}");
            });
        }

        yield return Wait.Until(() => loaded == ScreenKeys.Length);
    }

    /// <summary>Creates the lasting screens and waits until they have built their cells.</summary>
    public IEnumerator<Wait> CoInit()
    {
        // The tab screens stand open while they build their cells. Nobody sees them, so their pictures need not be read for that.
        var tabs = SubRoot.Get<Group>()!;
        tabs.Alpha = 0;
        var requests = ScreenKeys.Select(CreateScreen).ToList();
        yield return Wait.Until(() =>
            requests.TrueForAll(request => request.IsDone) && screens.Values.All(screen => screen.Get<ILoadingScreen>()?.IsLoaded ?? true));
        tabs.Alpha = 1;
    }

    /// <summary>Lifts the guide quest's button above the tab screens, or lays it back on the battle display.</summary>
    public void SetFrontUIGuideQuest(bool isFront)
    {
        GuideQuest?.Node.SiblingIndex = isFront ? SubRoot.SiblingIndex : (Game?.Node.SiblingIndex ?? -1) + 1;
        GuideQuest?.SetOverFarm(isFront);
    }

    public void HidePasses()
    {
        foreach (var pass in PassRoot.Children)
            pass.SetActive(false);
    }

    /// <summary>Gives back the popups, tab screens and passes before the scene is left.</summary>
    public void ClearObjects()
    {
        CloseUIs();
        SubRoot.ReleaseChildren();
        PassRoot.ReleaseChildren();
    }

    public static void StartTimer(string label) => LoadTimer.I.Start("UI", label);

    public static void EndTimer(string label) => LoadTimer.I.End("UI", label);

    protected override void Update() => UpdatePopupQueue();

    private static string LayoutOf(string key) => key == nameof(UICharacter) ? UICharacter.LayoutKey : key;

    /// <summary>A lasting screen by its class name, once it has arrived.</summary>
    private Node? Screen(string key) => screens.GetValueOrDefault(key).IfAlive();

    private T? Screen<T>() where T : Component => Screen(typeof(T).Name)?.Get<T>();

    private AssetRequest CreateScreen(string key)
    {
        StartTimer(key);
        return Assets.Instantiate(LayoutOf(key), TabScreenKeys.Contains(key) ? SubRoot : MainCanvas.Node, screen =>
        {
            screens[key] = screen;
            screen.SiblingIndex = key switch
            {
                nameof(UIGame) => 0,
                nameof(UIGuideQuest) => Dusk.Node.SiblingIndex,
                nameof(UIGameTab) => SubRoot.SiblingIndex + 1,
                nameof(UICurrency) => PassRoot.SiblingIndex + 1,
                _ => screen.SiblingIndex,
            };
            EndTimer(key);
        });
    }
}

/// <summary>A lasting screen that builds its cells after it has arrived; the game starts only when it is done.</summary>
public interface ILoadingScreen
{
    bool IsLoaded { get; }
}
