namespace Quorvan;

// Summons come back one by one. Only the time when all are back is saved; the stock is derived from it.
public sealed partial class GameTime
{
    public DateTime FairySummonNextRechargeTime { get; private set; }

    private static UserFairyData Fairy => UserContainer.Fairy;
    private static int MissingSummons => FairyFarm.I.SummonMax - Fairy.SummonCount;
    private static double RechargeSeconds => FairyFarm.I.RechargeTime;

    public void UseSummonCount()
    {
        if (MissingSummons == 0)
            FairySummonNextRechargeTime = Clock.Now.AddSeconds(RechargeSeconds);
        Fairy.SummonCount--;
        Fairy.MoonlightCount -= DataTable.Info.FairyMoonlightCost;
        RefreshFairySummonRechargeEndTime();

        FairyFarm.I.UIFairy?.RefreshSummon();
        if (MissingSummons > 0 || Fairy.MoonlightCount < DataTable.Info.FairyMoonlightCost)
            RedDot.I.Set(RedDot.KEY_FAIRY, false);
    }

    /// <summary>After the stock, the capacity or the recharge time has changed.</summary>
    /// <param name="rate">The share by which the running wait shrinks.</param>
    public void RefreshRechargeFairySummon(float rate)
    {
        // No wait is running if the stock was full until its capacity grew.
        var wait = FairySummonNextRechargeTime > Clock.Now
            ? FairySummonNextRechargeTime - Clock.Now
            : TimeSpan.FromSeconds(RechargeSeconds);
        FairySummonNextRechargeTime = Clock.Now + wait * (1 - Math.Max(rate, 0));
        RefreshFairySummonRechargeEndTime();
    }

    private void StartFairySummon()
    {
        var basic = UserContainer.Basic;
        if (Clock.Now >= basic.LastLocalTime)
            return;

        // The clock was set back since the last run: what that time would have recharged is taken away, once.
        int lost = WaitOutRest(basic.LastLocalTime - Clock.Now);
        Fairy.SetSummonCount(Math.Max(Fairy.SummonCount - lost, -FairyFarm.I.SummonMax));
        RefreshFairySummonRechargeEndTime();
        basic.LastLocalTime = Clock.Now;
    }

    /// <summary>After the clock was set back: the next summon is at most one recharge away.</summary>
    private void LimitFairySummon()
    {
        var latest = Clock.Now.AddSeconds(RechargeSeconds);
        if (FairySummonNextRechargeTime > latest)
            FairySummonNextRechargeTime = latest;
    }

    private void UpdateFairySummon()
    {
        if (MissingSummons <= 0 || Clock.Now < FairySummonNextRechargeTime)
            return;

        if (Clock.Now >= Fairy.SummonRechargeEndTime)
            FairyFarm.I.RechargeFullSummon();
        else
            Fairy.SetSummonCount(FairyFarm.I.SummonMax - WaitOutRest(Fairy.SummonRechargeEndTime - Clock.Now) - 1);
        FairyFarm.I.UIFairy?.RefreshSummon();
    }

    /// <summary>Answers the whole recharges in a span; the next summon comes when its rest is over.</summary>
    private int WaitOutRest(TimeSpan span)
    {
        FairySummonNextRechargeTime = Clock.Now.AddSeconds(span.TotalSeconds % RechargeSeconds);
        return (int)(span.TotalSeconds / RechargeSeconds);
    }

    private void RefreshFairySummonRechargeEndTime() =>
        Fairy.SummonRechargeEndTime = MissingSummons > 0
            ? FairySummonNextRechargeTime.AddSeconds(RechargeSeconds * (MissingSummons - 1))
            : Clock.Now;
}
