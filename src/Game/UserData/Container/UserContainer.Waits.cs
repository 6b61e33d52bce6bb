namespace Quorvan;

// Every moment that the player waits for. If the device's clock ran a year ahead when one was set, that would be a year off.
public sealed partial class UserContainer
{
    /// <summary>
    /// No wait ends later than one that begins now: what lies further ahead is worked out anew. Runs at every load and whenever the clock
    /// has gone back. What the player has for a time, such as a mail or a bought effect, keeps its end, and comes back if that was early.
    /// </summary>
    public void LimitWaits()
    {
        var info = DataTable.Info;
        var now = Clock.Now;
        int missingSummons = Math.Max(FairyFarm.I.SummonMax - FairyData.SummonCount, 0);
        if (BasicData.NextResetTime > now.AddDays(1))
            BasicData.SetNextResetTime();
        if (BasicData.NextResetTime_Week > now.AddDays(7))
            BasicData.SetNextResetTimeWeek();
        if (ExpeditionData.NextResetTime > now.AddDays(info.ExpeditionResetDuration))
            ExpeditionData.SetNextResetTime();
        LocalAppStore.LimitRestockTimes();

        Limit(ref BasicData.NextLuckyMailTime, TimeSpan.FromHours(info.LuckyMailTerm));
        Limit(ref CostumeData.AdsWatchWaitEndTime, TimeSpan.FromMinutes(info.CostumeAdsWaitTime));
        Limit(ref FairyData.SummonRechargeEndTime, TimeSpan.FromSeconds(FairyFarm.I.RechargeTime) * missingSummons);
        if (DataTable.I.GetLabData(LabData.Progressing) is { } research)
            Limit(ref LabData.ProgressEndTime, TimeSpan.FromSeconds(research.GetResearchTime()));

        foreach (var bucket in FairyData.Buckets.Values)
            Limit(ref bucket.SummonableTime, TimeSpan.FromMinutes(info.FairyBucketCooldownTime));
        foreach (var gacha in ShopData.Gachas.Values)
            Limit(ref gacha.AdsWaitingEndTime, TimeSpan.FromMinutes(info.GachaAdWaitingTime));
        foreach (var slot in TimeBoxData.TimeBoxSlots.Values)
            Limit(ref slot.BoxUnlockTime, TimeSpan.FromMinutes(DataTable.I.GetTimeBoxData(slot.id)?.UnlockDuration ?? 0));

        // A lantern that burns cannot be lit again, and only that opens the steps.
        foreach (var buff in MeditationData.Buffs)
            Limit(ref buff.EndTime, TimeSpan.FromMinutes(Math.Max(info.MeditationBuffDuration, info.MeditationFreeBuffDuration)));

        foreach (var package in ShopData.Packages)
        {
            Limit(ref package.NextPurchaseTime, TimeSpan.FromHours(info.ShopFreeDailyPackageCooldownHour));
            Limit(ref package.PurchaseResetTime, TimeSpan.FromDays(package.Data.UnlockSalePeriod.ConvertToDays()));
        }

        PassData.UpdateSeasons();
        MailData.RestoreMails();
        ShopData.RestoreItemEffects();
    }

    private static void Limit(ref DateTime end, TimeSpan longest)
    {
        if (end > Clock.Now + longest)
            end = Clock.Now + longest;
    }
}
