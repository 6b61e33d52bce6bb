namespace Quorvan;

/// <summary>Shows rewarded videos.</summary>
public sealed class AdsPlayer : Singleton<AdsPlayer>
{
    public enum eAdsState { None, Closed, Rewarded, NotYet, NoInternet }

    /// <summary>How the last video ended; None while it runs.</summary>
    public eAdsState State { get; set; }

    private static IVideoService Service => Stage.Service<IVideoService, NoVideos>();

    /// <summary>Reports the video behind a reward, unless the player is spared videos.</summary>
    public static void ReportWatched(string category)
    {
        if (UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds))
            return;

        AnalyticsManager.I.LogEvent("WatchAds", "Category", category, "Detail", "None");
        AttributionHandler.I.Event("WatchAds");
    }

    public void Init() => Service.Start();

    public void WatchAd()
    {
        State = Utility.ValidateInternetConnection() ? eAdsState.None : eAdsState.NoInternet;
        if (State == eAdsState.None)
            Service.Show(ending => State = ending);
    }
}

public interface IVideoService
{
    void Start();

    /// <summary>Tells once how the video has ended, or that none was ready.</summary>
    void Show(Action<AdsPlayer.eAdsState> onEnded);
}

/// <summary>Never has a video ready.</summary>
public sealed class NoVideos : IVideoService
{
    public void Start() { }

    public void Show(Action<AdsPlayer.eAdsState> onEnded) => onEnded(AdsPlayer.eAdsState.NotYet);
}
