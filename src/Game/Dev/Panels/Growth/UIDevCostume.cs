namespace Quorvan;

/// <summary>Ends the wait between two videos for a costume.</summary>
public sealed class UIDevCostume : UIDevPopupBase
{
    [Bind] private readonly Button ResetAdsWaitTimeButton = null!;

    protected override void Start() => ResetAdsWaitTimeButton.Clicked += () =>
    {
        UserContainer.Costume.AdsWatchWaitEndTime = Clock.Now;
        if (UI.Costume?.UICostumeDetail is { Visible: true } detail)
            detail.UpdateAdsWaitTime();
    };
}
