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

    /// <summary>The shop TID of the running season, or 0.</summary>
    public int GetCurrentVantorPassID() => Season?.Group ?? 0;

    public int GetCurrentSeasonValue() => GetCurrentVantorPassID() - UserVantorPassPart.SeasonOffset;

    public bool CanReceiveRepeatReward() =>
        Season is { } season
        && season.ReceivedRepeatRewardCount < Math.Min(season.CurrentRepeatRewardCount, DataTable.Info.VantorPassRepeatRewardMaxCount);

    public void ReceiveRepeatReward()
    {
        if (!CanReceiveRepeatReward())
            return;

        Season!.ReceivedRepeatRewardCount++;
        ProvideRewards([PassReward.Repeat]);
        UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
    }

    /// <summary>Levels are sold in the last days of a season.</summary>
    public bool IsVantorPassLevelUpOpenableWithCash() =>
        CanLevelUpBeOpenedByDevWithCash || Clock.Now >= Season?.EndTime.AddDays(-DataTable.Info.VantorPassLevelUpByCashPeriod);

    /// <summary>Tells once a day that levels are on sale.</summary>
    public void ShowVantorPassLevelUpPopup()
    {
        if (Season is not { isShowLevelUpByCashPopup: false } season || !IsVantorPassLevelUpOpenableWithCash())
            return;

        season.isShowLevelUpByCashPopup = true;
        Popup.I.Show("pass_vantor_desc0004");
    }

    /// <summary>Does nothing once the offer's season has ended or its level has been passed, or if the diamonds are gone.</summary>
    public void BuyLevels(PassLevelOffer offer)
    {
        if (Season is not { } season || season.Group != offer.Season || season.Level + offer.Count != offer.TargetLevel)
            return;

        if (!ShopManager.I.Pay(eShopPaymentMethod.Dia, offer.Cost))
            return;

        if (season.HasAllCrownsOfTheDay)
        {
            season.ResetVantorPassExp();
            UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
        }

        while (season.Level < offer.TargetLevel && !season.HasAllCrownsOfTheDay)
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
