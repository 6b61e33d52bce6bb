namespace Quorvan;

/// <summary>Shows rewarded videos. A screen that pays for a video calls <see cref="Offer"/> and nothing else.</summary>
public sealed class AdsPlayer : Singleton<AdsPlayer>, IVideoListener
{
    private Runner? runner;

    public enum eAdsState { None, Closed, Rewarded, NotYet, NoInternet }

    /// <summary>How the last video ended; None while it runs.</summary>
    public eAdsState State { get; private set; }

    /// <summary>An offer waits for its video. The back key belongs to the video meanwhile, and further offers are ignored.</summary>
    public bool IsWatching { get; private set; }

    /// <summary>True while it pays for a video that was begun before the daily reset. That uses up none of the new day's chances.</summary>
    public bool IsPayingForYesterday { get; private set; }

    private static IVideoService Service => Stage.Service<IVideoService, HouseFilms>();

    /// <summary>
    /// Plays a video under the touch lock and pays if it is watched to its end, or at once if the player is spared videos.
    /// It tells the player when no video can be had, counts the quest, reports the event and saves. The second click of a double
    /// click starts none where the first has only just brought the offer up.
    /// </summary>
    /// <param name="category">Of the event "WatchAds"; null reports nothing.</param>
    /// <param name="onReward">Runs even if the caller's screen has closed meanwhile, so that no earned reward is lost.</param>
    /// <param name="onWaiting">Hears true when the video is asked for and false when its outcome is known.</param>
    /// <param name="reportsSpared">Also reports a reward that was paid without a video.</param>
    public static void Offer(
        string? category, Action onReward, Action<bool>? onWaiting = null, string detail = "None", bool reportsSpared = false)
    {
        if (I.IsWatching || Pointer.IsStrayClick)
            return;

        var nextReset = UserContainer.Basic.NextResetTime;
        I.runner = I.runner.IfAlive() ?? new Node(nameof(AdsPlayer), Scenes.Lasting).Add<Runner>();
        I.runner.Run(UserContainer.I.CoWatchAd(Wait, Pay));

        void Wait(bool isWaiting)
        {
            I.IsWatching = isWaiting;
            onWaiting?.Invoke(isWaiting);
        }

        void Pay()
        {
            I.IsPayingForYesterday = UserContainer.Basic.NextResetTime != nextReset;
            try
            {
                onReward();
            }
            finally
            {
                I.IsPayingForYesterday = false;
            }

            if (category is not null && (reportsSpared || !UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds)))
                ReportWatched(category, detail);
        }
    }

    public void Init() => Service.Start(ServiceSettings.I.VideoKey, enablesTestSuite: Global.IsAllowDevMode);

    public void LaunchTestSuite() => Service.LaunchTestSuite();

    public void SetEvent() => Service.Listener = this;

    public void WatchAd()
    {
        State = eAdsState.None;
        if (Global.IsEditor)
        {
            State = eAdsState.Rewarded;
            FenwixLog.Log("Editor can't check ads");
        }
        else if (!Utility.ValidateInternetConnection())
        {
            State = eAdsState.NoInternet;
        }
        else if (!ShowRewardVideo())
        {
            State = eAdsState.NotYet;
        }
    }

    void IVideoListener.OnAvailable(string video) => FenwixLog.Log($"[ADS] Available: {video}");

    void IVideoListener.OnUnavailable() => FenwixLog.Log("[ADS] No video is available");

    void IVideoListener.OnOpened(string video) => FenwixLog.Log($"[ADS] Opened: {video}");

    void IVideoListener.OnClicked(string video, string reward) => FenwixLog.Log($"[ADS] Clicked: {reward}, {video}");

    void IVideoListener.OnRewarded(string video, string reward, int amount)
    {
        FenwixLog.Log($"[ADS] Rewarded: {amount} {reward}, {video}");
        State = eAdsState.Rewarded;
    }

    void IVideoListener.OnClosed(string video)
    {
        FenwixLog.Log($"[ADS] Closed: {video}");
        if (State != eAdsState.Rewarded)
            State = eAdsState.Closed;
    }

    void IVideoListener.OnShowFailed(string video, int code, string reason)
    {
        FenwixLog.Log($"[ADS] Show failed: {code} {reason}, {video}");
        State = eAdsState.NotYet;
    }

    private static void ReportWatched(string category, string detail)
    {
        AnalyticsManager.I.LogEvent("WatchAds", "Category", category, "Detail", detail);
        AttributionHandler.I.Event("WatchAds");
    }

    private bool ShowRewardVideo()
    {
        if (!Service.IsVideoAvailable)
            return false;

        // A scene that was opened without the title has not subscribed yet.
        SetEvent();
        Service.Show();
        return true;
    }

    /// <summary>Carries the routine of an offer, which must outlast the popup that made it.</summary>
    private sealed class Runner : Component;
}
