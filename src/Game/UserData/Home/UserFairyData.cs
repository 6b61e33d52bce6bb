namespace Quorvan;

/// <summary>
/// All of the fairy farm that outlasts the program. A fairy's TID is its level; the best on the field strengthens the hero.
/// </summary>
public sealed class UserFairyData : UserDataBase
{
    /// <summary>The level of an upgrade that has not been reached.</summary>
    public const int Locked = -1;

    /// <summary>Where old saves kept their fairies; loading moves them to the field.</summary>
    public List<int> Slots = [];

    public List<int> FieldTIDs = [];
    public int DiscoveredFairyLevel;
    public DateTime MoonlightRechargeEndTime;
    public int MoonlightCount = StockAtStart(eFairyUpgrade.Moonlight);

    /// <summary>When the summons will be full again.</summary>
    public DateTime SummonRechargeEndTime;

    public int SummonCount = StockAtStart(eFairyUpgrade.Summon);
    public bool IsAutoMerge;

    /// <summary>Today the player has been told that the blessing ends soon.</summary>
    public bool IsEndSoonFairyBlessingNotification;

    /// <summary>By the TID of the display row: -1 locked, 0 open but not bought.</summary>
    public Dictionary<int, int> UpgradeLevels = [];

    /// <summary>True once the opening of an upgrade has been announced.</summary>
    public Dictionary<int, bool> UpgradeNewStates = [];

    public Dictionary<eFairyBucket, UserFairyBucketPart> Buckets = [];

    /// <summary>This week's merges, and how many of their rewards are paid.</summary>
    public int MergeCount;

    public int MergeStep;

    private FairyData? best;

    public override void Init()
    {
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList())
        {
            int last = DataTable.I.GetFairyUpgradeLastLevel(upgrade.Kind);
            UpgradeLevels[upgrade.TID] = Math.Min(UpgradeLevels.GetValueOrDefault(upgrade.TID, Locked), last);
            UpgradeNewStates.TryAdd(upgrade.TID, false);
            if (OpenIfDue(upgrade))
                UpgradeNewStates[upgrade.TID] = true;
        }

        UpgradeLevels.RemoveKeys(tid => !DataTable.I.ExistsFairyUpgradeDisplayData(tid));
        UpgradeNewStates.RemoveKeys(tid => !UpgradeLevels.ContainsKey(tid));
        foreach (var bucket in DataTable.I.GetFairyBucketDataList())
        {
            Buckets.TryAdd(bucket.Kind, new UserFairyBucketPart { RemainedChance = bucket.DailyChance });
            Buckets[bucket.Kind].Init(bucket);
        }
    }

    public bool IsUnlocked(FairyUpgradeDisplayData upgrade) => DiscoveredFairyLevel >= upgrade.UnlockLevel;

    public int GetHighestFairyTid() => FieldTIDs.Count == 0 ? 0 : FieldTIDs.Max();

    /// <summary>Looks for the best fairy; the hero's numbers follow with <see cref="Recalc"/>. An empty field changes nothing.</summary>
    public void RefreshStatus() => best = DataTable.I.GetFairyData(GetHighestFairyTid()) ?? best;

    public long GetStatuses(eStatus status) => best is null ? 0 : status switch
    {
        eStatus.AttackRate => best.Attack,
        eStatus.HealthRate => best.Health,
        eStatus.CriticalDamageRate => best.CriticalDamage,
        _ => 0,
    };

    public void Recalc(bool isMinus) => UserContainer.I.Recalc(
        isMinus ? eRecalc.ToastMinus : eRecalc.None,
        eStatus.AttackRate, eStatus.HealthRate, eStatus.HealthRecoveryRate, eStatus.CriticalDamageRate);

    /// <summary>An answer to a recalculation that shows the banner only for a rise.</summary>
    public static void ShowCombatPowerByFairy(BigValue current, BigValue before, Toast.eCombat kind)
    {
        if (current > before)
            Toast.I.ShowCombatPower(before, kind);
    }

    public void SetSummonCount(int count)
    {
        SummonCount = count;
        RedDot.I.Check(RedDot.KEY_FAIRY);
    }

    public void SetMoonlightCount(int count)
    {
        MoonlightCount = count;
        RedDot.I.Check(RedDot.KEY_FAIRY);
    }

    /// <summary>The clock derives the stock from the time when it will be full, so a gift moves that time too.</summary>
    public void AddSummonCount(int count)
    {
        CatchUpSummons();
        bool wasRecharging = SummonCount < FairyFarm.I.SummonMax;
        SetSummonCount(SummonCount + count);

        double seconds = FairyFarm.I.RechargeTime;
        int missing = Math.Max(FairyFarm.I.SummonMax - SummonCount, 0);
        SummonRechargeEndTime = wasRecharging && missing > 0
            ? SummonRechargeEndTime.AddSeconds(-count * seconds)
            : Clock.Now.AddSeconds(missing * seconds);
    }

    /// <summary>Adds the summons that have come back since the clock last looked.</summary>
    public void CatchUpSummons()
    {
        double secondsLeft = Math.Max((SummonRechargeEndTime - Clock.Now).TotalSeconds, 0);
        SummonCount = Math.Max(SummonCount, FairyFarm.I.SummonMax - (int)Math.Ceiling(secondsLeft / FairyFarm.I.RechargeTime));
    }

    public void AddMoonlightCount(int count) => SetMoonlightCount(MoonlightCount + count);

    public void RechargeMoonlight() => SetMoonlightCount(Math.Max(MoonlightCount, FairyFarm.I.MoonlightMax));

    public void ResetBuckets()
    {
        foreach (var bucket in DataTable.I.GetFairyBucketDataList())
            Buckets[bucket.Kind].Reset();
    }

    /// <summary>A fairy higher than any before has appeared.</summary>
    public void Discover(FairyData fairy)
    {
        DiscoveredFairyLevel = fairy.TID;
        UserContainer.I.Add(eCurrency.Dia, fairy.DiaReward, false);
        GuideQuestObserver.I.Observe(eQuest.HighestFairy);
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList())
        {
            if (OpenIfDue(upgrade))
                UI.Get<UIFairyUpgrade>()?.ShowNewUpgrade(upgrade);
        }

        UserContainer.I.Save(true);
    }

    /// <summary>Earlier versions kept fairies in slots.</summary>
    public void MoveSlotsToField()
    {
        FieldTIDs.AddRange(Slots.FindAll(tid => tid > 0));
        Slots.Clear();
    }

    public void MergeCountUp() => MergeCount++;

    public void SetMergeCount(int count) => MergeCount = count;

    public void ResetMergeStepAndCount() => MergeStep = MergeCount = 0;

    /// <summary>Mails the merge rewards that were earned but not claimed. The mail goes out even if there are none.</summary>
    public void GiveRemainedReward()
    {
        List<(int, int)> items = [];
        while (FairyFarm.I.IsAvailableMergeReward)
        {
            var reward = DataTable.I.GetFairyMergeRewardData(++MergeStep)!;
            items.Add((reward.RewardTID, reward.RewardAmount));
        }

        UserContainer.Mail.Send(DataTable.Info.FairyBlessingDailyMailTID, items, true);
    }

    private static int StockAtStart(eFairyUpgrade kind) => (int)DataTable.I.GetFairyUpgradeDisplayData(kind)!.BasicValue;

    private bool OpenIfDue(FairyUpgradeDisplayData upgrade)
    {
        if (UpgradeLevels[upgrade.TID] >= 0 || !IsUnlocked(upgrade))
            return false;

        UpgradeLevels[upgrade.TID] = 0;
        return true;
    }
}
