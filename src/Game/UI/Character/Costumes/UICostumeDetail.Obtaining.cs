/*
 * Decides which offers the panel makes for a costume that the user lacks, and carries them out.
 * RefreshNotOwnedButtons picks the buttons from the costume's gain type, its sale state and the
 * current pass. UpdateAdsWaitTime then switches between the video button and its countdown, and
 * Update repeats that while the countdown is visible. A watched video is counted in
 * RewardedCallback, which refreshes the costume through the page.
 */
namespace Quorvan;

// The ways to a costume that is not owned: money, videos, a stage, the season's pass or the first week's attendance.
public sealed partial class UICostumeDetail
{
    [Bind] private readonly Node NotOwned = null!;
    [Bind] private readonly PriceButton PayInCashButton = null!;
    [Bind] private readonly Button PayByAdsButton = null!;
    [Bind("PayByAdsButton/Price/CostText")] private readonly Text AdsCountText = null!;
    [Bind] private readonly Node AdsWaiting = null!;
    [Bind] private readonly Text AdsTimeText = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly Button GainButton = null!;
    [Bind("GainButton/Line/Label")] private readonly Text GainText = null!;
    [Bind] private readonly Node StageLock = null!;
    [Bind("StageLock/LockText")] private readonly Text LockText = null!;

    /// <summary>One wait holds for all costumes that videos earn.</summary>
    public void UpdateAdsWaitTime()
    {
        var end = UserContainer.Costume.AdsWatchWaitEndTime;
        // Data may still be null; isByAds is then false, so both nodes go dark and the branches
        // that read Data are not entered.
        bool isByAds = Data?.GainType == eCostumeGain.Ads;
        AdsWaiting.SetActive(isByAds && end > Clock.Now);
        PayByAdsButton.SetActive(isByAds && end <= Clock.Now);
        if (AdsWaiting.IsActive)
            AdsTimeText.Content = end.ToStringWithColon();
        else if (isByAds)
            AdsCountText.Content = $"{UserContainer.Costume.GetGainCount(Data!.TID)}/{Data.GainValue}";
    }

    protected override void Update()
    {
        // This ends by itself: once the wait is over, the call hides AdsWaiting and brings the
        // button back.
        if (AdsWaiting.IsActiveInHierarchy)
            UpdateAdsWaitTime();
    }

    private void WireNotOwnedButtons()
    {
        // The handlers are wired once and read Data at the click, so they serve whichever costume
        // is then selected.
        PayInCashButton.Clicked += () => UserContainer.I.Purchase(DataTable.I.GetShopData(Data!.ShopTID)!);
        PayByAdsButton.Clicked += OnClickPayByAds;
        GainButton.Clicked += OnClickGain;
    }

    private void RefreshNotOwnedButtons()
    {
        var data = Data!;
        NotOwned.SetActive(!Costume.IsOwned);
        if (Costume.IsOwned)
            return;

        // For a season costume GainValue is the ID of its pass; for a stage costume the same field
        // is the stage to clear.
        bool isInSeason = data.GainType == eCostumeGain.SeasonPass && data.GainValue == PassManager.I.GetCurrentVantorPassID();
        // A season costume that is neither in the current pass nor on sale is shown as locked
        // under its pass's name.
        bool isAhead = data.GainType == eCostumeGain.SeasonPass && !isInSeason && !Costume.IsOnSale;
        PayInCashButton.SetActive(Costume.IsOnSale);
        GainButton.SetActive(isInSeason || data.GainType == eCostumeGain.NewbieCheck);
        GainText.Key = isInSeason ? "costume_to_pass" : "costume_to_attendance";
        StageLock.SetActive(data.GainType == eCostumeGain.HighestStage || isAhead);
        // Both numbers are set whichever key is chosen; with a SeasonOffset of 100, a GainValue of
        // 103 gives "0" the value 3. The shop row is looked up only when isAhead, since otherwise
        // GainValue need not be a shop ID.
        LockText.Set("stage", data.GainValue).Set("0", data.GainValue - UserVantorPassPart.SeasonOffset)
            .Key = isAhead ? DataTable.I.GetShopData(data.GainValue)!.NameKey : "unlock_stage_clear";
        UpdateAdsWaitTime();
        if (PayInCashButton.Node.IsActive)
            PayInCashButton.SetPrice(DataTable.I.GetShopData(data.ShopTID)!);
    }

    private void OnClickPayByAds()
    {
        // Kept for the callback, so that the reward goes to the costume whose button was pressed
        // even if another is selected by the time the video ends.
        var data = Data!;
        AdsPlayer.Offer("Costume", () => RewardedCallback(data), Waiting.SetActive);
    }

    private static void RewardedCallback(CostumeData data)
    {
        UserContainer.Costume.CheckGain(data, 1);
        UI.Costume?.Refresh(data.TID);
    }

    private void OnClickGain()
    {
        // The button shows for just two kinds of costume, so whatever is not a season costume here
        // comes from the first attendance.
        if (Data!.GainType == eCostumeGain.SeasonPass)
        {
            UI.GameTab?.SelectTab(UIGameTab.eTab.None);
            UI.Game?.OnClickVantorPass();
        }
        else if (BulletinBoardManager.I.GetBulletinInfo(eBulletinType.Attendance, eBulletinType.FirstAttendance) is { } board)
        {
            UI.EnqueuePopup<UIAttendance>(popup => popup.Show(board));
        }
        else
        {
            Toast.I.ShowKey("toast_0005");
        }
    }
}
