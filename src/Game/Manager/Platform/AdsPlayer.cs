namespace Quorvan;

/// <summary>Shows rewarded videos. No service is connected yet, so none is ever ready.</summary>
public sealed class AdsPlayer : Singleton<AdsPlayer>
{
    public enum eAdsState { None, Closed, Rewarded, NotYet, NoInternet }

    /// <summary>How the last video ended; None while it runs.</summary>
    public eAdsState State { get; set; }

    public void WatchAd() => State = Utility.ValidateInternetConnection() ? eAdsState.NotYet : eAdsState.NoInternet;
}
