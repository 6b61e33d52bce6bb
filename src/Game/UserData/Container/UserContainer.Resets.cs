/*
 * Renews daily and weekly content once its stored reset time has come. Loading calls
 * CheckTimeAndReset before the hero's numbers are computed, with no screens to refresh; the two
 * update methods take withRefresh for a game in play. Each moves its reset time on and then resets
 * the records, and a daily reset with refresh ends in ShowNewDay.
 */
namespace Quorvan;

// What renews at the reset hour, each day and each Monday. A reset runs once, however many were missed.
public sealed partial class UserContainer
{
    public void CheckTimeAndReset()
    {
        // Makes up for a reset that ResetDaily put off while the meditation screen was open.
        if (MeditationData.IsReservedTimeReset)
            MeditationData.StartNewDay();
        UpdateResetTime_Day(false);
        UpdateResetTime_Week(false);
    }

    public void UpdateResetTime_Day(bool withRefresh)
    {
        if (Clock.Now < BasicData.NextResetTime)
            return;

        // Moved on before the reset, so that another check made meanwhile finds nothing due.
        BasicData.SetNextResetTime();
        BasicData.SetDisconnectedDay();
        ResetDaily(withRefresh);
    }

    public void UpdateResetTime_Week(bool withRefresh)
    {
        if (Clock.Now < BasicData.NextResetTime_Week)
            return;

        BasicData.SetNextResetTimeWeek();
        ResetWeekly(withRefresh);
    }

    public void ResetDaily(bool withRefresh)
    {
        FairyData.ResetBuckets();
        FairyData.RechargeMoonlight();
        FairyData.IsEndSoonFairyBlessingNotification = false;

        // The open screen must not lose its steps under the player's finger; it makes up for the reset when it closes.
        if (withRefresh && UI.Exists<UIMeditation>())
            MeditationData.IsReservedTimeReset = true;
        else
            MeditationData.StartNewDay();

        ShopData.ResetDaily();
        PassData.DailyCheckAllNormalPass();
        PassData.DailyCheckVantorPass();
        PassManager.I.OnVantorPassContentUnlock();
        DungeonData.Reset();
        DailyQuestObserver.I.Recreate();
        // GiveEffect sends this mail on purchase; here it goes out once per daily reset for as
        // long as the effect lasts.
        if (ShopData.ExistsEffect(eItemEffect.FairyBlessing))
            MailData.SendFairyBlessing(withRefresh);

        BasicData.ResetDaily();
        BonusBoxData.ResetDaily();
        AccountData.AddAttendanceCount();
        AttendanceData.CheckAttendanceCondition();
        ExpeditionData.DailyReset();

        if (withRefresh)
            ShowNewDay();
    }

    public void ResetWeekly(bool withRefresh)
    {
        // Has to come before the merge steps are reset, since what remains to be given depends on
        // them.
        FairyData.GiveRemainedReward();
        FairyData.ResetMergeStepAndCount();
        if (withRefresh)
            FairyFarm.I.UIFairy?.SetMergeRewardResetTime();
    }

    /// <summary>
    /// Runs after all the records are renewed, because the screens read them. A screen that is not
    /// open is passed over.
    /// </summary>
    private static void ShowNewDay()
    {
        FairyFarm.I.Controller?.RemoveAllBuckets();
        FairyFarm.I.UIFairy?.RefreshMoonlight(isAnim: true);
        if (UI.Get<UIFairyBucket>() is { } bucket)
        {
            bucket.Hide();
            Toast.I.ShowKey("toast_0003");
        }

        if (UI.UIShop is { } shop)
        {
            shop.RefreshGacha();
            shop.RefreshPackages();
            shop.RefreshDiaShop();
        }

        UI.Get<UIPopupCurrencyPackage>()?.ShowNewDay();
        // This one is only marked, not refreshed on the spot like the others.
        UI.Get<UIShopGachaFree>()?.IsReservedTimeReset = true;
        UI.UINormalPass?.Refresh(useRefreshViewScroll: false, renewCategory: true);
        UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
        UI.Dungeon?.Refresh();
        UI.Get<UIDungeonEnter>()?.Refresh();
        UI.Get<UIDungeonSweep>()?.Refresh();
        UIExpedition.UIExpeditionInfo?.Refresh();
        UI.Get<UIAttendance>()?.ShowNewDay();
        RedDot.I.CheckAll();
    }
}
