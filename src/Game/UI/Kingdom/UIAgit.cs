/*
 * Prepares the kingdom's buildings once, then hides itself until its tab is opened. Start runs
 * CoLoad, which reports through IsLoaded when it is done; after that, Update refreshes the
 * buildings' badges at a fixed interval.
 */
namespace Quorvan;

/// <summary>The kingdom tab: a landscape whose buildings lead to the academy and the lab.</summary>
public sealed class UIAgit : Component, ILoadingScreen
{
    private const float BadgeSeconds = 0.1f;

    [Bind] private readonly Button BlackBackgroundButton = null!;
    [Bind(From.Below)] private readonly UIAgitKingdomContentLock[] Buildings = null!;

    private readonly PeriodicTimer timer_Update = new();

    public bool IsLoaded { get; private set; }

    protected override void OnCreated()
    {
        BlackBackgroundButton.Clicked += OnClickClose;
        timer_Update.Init(BadgeSeconds);
    }

    protected override void Start() => Run(CoLoad());

    protected override void Update()
    {
        if (timer_Update.LoopCheck())
            Array.ForEach(Buildings, static building => building.RefreshRedDot());
    }

    /// <summary>
    /// Goes through the tab bar instead of hiding the screen directly, so that CurrentTab and the
    /// marker follow.
    /// </summary>
    private static void OnClickClose() => UI.GameTab?.SelectTab(UIGameTab.eTab.None);

    private IEnumerator<Wait> CoLoad()
    {
        Array.ForEach(Buildings, static building => building.Init());
        // The screen stays active for one more frame after the buildings are set up, and only then
        // counts as loaded and disappears.
        yield return Wait.NextFrame;
        IsLoaded = true;
        SetActive(false);
    }
}
