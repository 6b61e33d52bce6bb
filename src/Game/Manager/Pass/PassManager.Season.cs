namespace Quorvan;

// The running season of the premium pass: its crowns, its repeat reward, bought levels and its end.
public sealed partial class PassManager
{
    /// <summary>At every crown, also at the last level.</summary>
    public Action? VantorPassLevelUpEvent { get; set; }

    public Action? VantorPassEndEvent { get; set; }

    /// <summary>A cheat: levels can be bought at any time.</summary>
    public bool CanLevelUpBeOpenedByDevWithCash { get; set; }

    /// <summary>Null while none runs.</summary>
    public UserVantorPassPart? Season => Record.RunningSeason;

    private static int RepeatRewardsPerDay => DataTable.Info.VantorPassRepeatRewardMaxCount;

    /// <summary>The shop TID of the running season, or 0.</summary>
    public int GetCurrentVantorPassID() => Season?.Group ?? 0;

    public int GetCurrentSeasonValue() => GetCurrentVantorPassID() - UserVantorPassPart.SeasonOffset;

    // The numbers of the running season; 0 or false while none runs.
    public int GetCurrentVantorPassLevel() => Season?.Level ?? 0;

    public int GetCurrentVantorPassMaxLevel() => Season?.MaxLevel ?? 0;

    public int GetCurrentVantorPassExp() => Season?.Exp ?? 0;

    public int GetCurrentVantorPassAttendanceDays() => Season?.AttendanceDays ?? 0;

    public int GetCurrentVantorPassCrown() => Season?.Crowns ?? 0;

    public bool IsVantorPassMaxExp() => Season is { HasAllCrownsOfTheDay: true };

    public bool IsShowVantorPassLevelUpPopup() => Season is { isShowLevelUpByCashPopup: true };

    public int GetCurrentRepeatRewardCount() => Math.Min(Season?.CurrentRepeatRewardCount ?? 0, RepeatRewardsPerDay);

    public int GetReceivedRepeatRewardCount() => Math.Min(Season?.ReceivedRepeatRewardCount ?? 0, RepeatRewardsPerDay);

    public bool CanReceiveRepeatReward() => GetReceivedRepeatRewardCount() < GetCurrentRepeatRewardCount();

    public void AddReceivedRepeatRewardCount() =>
        Season?.ReceivedRepeatRewardCount = Math.Min(Season.ReceivedRepeatRewardCount + 1, Season.CurrentRepeatRewardCount);

    public void ReceiveRepeatReward()
    {
        if (!CanReceiveRepeatReward())
            return;

        AddReceivedRepeatRewardCount();
        ProvideRewards([PassReward.Repeat]);
        UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
    }

    /// <summary>Levels are sold in the last days of a season.</summary>
    public bool IsVantorPassLevelUpOpenableWithCash() =>
        CanLevelUpBeOpenedByDevWithCash
        || (Season is { } season && Clock.Now >= Clock.AddDays(season.EndTime, -DataTable.Info.VantorPassLevelUpByCashPeriod));

    /// <summary>Tells that levels are on sale, and notes that it was told today.</summary>
    public void ShowVantorPassLevelUpPopup()
    {
        Season?.isShowLevelUpByCashPopup = true;
        Popup.I.Show("pass_vantor_desc0004");
    }

    /// <summary>Does nothing once the offer's season has ended or its level has been passed, or if the diamonds are gone.</summary>
    public void BuyLevels(PassLevelOffer offer)
    {
        if (Season is not { } season || season.Group != offer.Season || season.Level + offer.Count != offer.TargetLevel)
            return;

        if (!ShopManager.I.Pay(eShopPaymentMethod.Dia, offer.Cost))
            return;

        if (IsVantorPassMaxExp())
        {
            season.ResetVantorPassExp();
            UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
        }

        while (season.Level < offer.TargetLevel && !IsVantorPassMaxExp())
            season.AddExp();
        UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
    }

    /// <summary>Runs at every load and daily reset after the end; what was mailed counts as taken, so it is mailed once.</summary>
    public void CurrentSeasonEndProcess(int seasonID)
    {
        var season = Record.VantorPassContainer[seasonID];
        if (season.TotalExp > DataTable.Info.VantorPassBossMonsterCount)
            season.SendUnclaimedRewardsByMail();

        bool wasRunning = season.IsStarted;
        season.IsStarted = false;
        season.IsEnded = true;
        if (!wasRunning)
            return;

        if (UI.UIVantorPass is { IsActive: true } screen)
        {
            screen.SetActive(false);
            Popup.I.Show("popup_event_end");
        }

        VantorPassEndEvent?.Invoke();
    }

    /// <summary>The display's button is there only while a season runs.</summary>
    public void OnVantorPassContentUnlock() => UI.Game?.RefreshOffers();
}
