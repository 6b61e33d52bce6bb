namespace Quorvan;

/// <summary>What the balloon over a fairy announces.</summary>
public enum eFairyHeadUp { None, Merge, NewFamily, Evolution, Magnet, Pick }

// Summons, merges and what they pay.
public sealed partial class FairyFarm
{
    /// <summary>Less than one, and paid with the next merge: of a few dew, a percentage alone would never make a whole one.</summary>
    private decimal cutOffDew;

    public int FieldFairyCount => Record.FieldTIDs.Count;

    /// <summary>Null when all of this week's have been claimed.</summary>
    public FairyMergeRewardData? NextMergeReward => DataTable.I.GetFairyMergeRewardDataList().ElementAtOrDefault(Record.MergeStep);

    public bool IsAvailableMergeReward => NextMergeReward is { } next && Record.MergeCount >= next.Count;

    /// <summary>One summon by the player. A refusal spends nothing and may put a bucket on the field.</summary>
    public bool Summon(bool isShowFailToast)
    {
        var field = Controller!;
        var display = UIFairy!;
        bool hasSummon = Record.SummonCount > 0;
        bool hasMoonlight = Record.MoonlightCount >= Info.FairyMoonlightCost;

        // When both are short, the two kinds of bucket take turns.
        bool wasOneKindOffered =
            field.SummonedBuckets.Contains(eFairyBucket.Moonlight) != field.SummonedBuckets.Contains(eFairyBucket.Summon);
        if (!hasSummon && (hasMoonlight || wasOneKindOffered))
        {
            field.SummonBucket(eFairyBucket.Summon);
            return Refuse("toast_fairy_0001");
        }

        if (!hasMoonlight)
        {
            display.PlayTween_NotEnoughMoonlight();
            field.SummonBucket(eFairyBucket.Moonlight);
            return Refuse("toast_fairy_0002");
        }

        if (FieldFairyCount >= FoodMax)
        {
            display.PlayTween_NotEnoughFood();
            return Refuse("toast_fairy_0003");
        }

        SoundManager.I.PlaySFX("sfx_ui_fairy_summon");
        GameTime.I.UseSummonCount();
        GuideQuestObserver.I.Observe(eQuest.FairySummon);
        var (data, headUp) = GetSummonFairyData();
        field.Summon(data, headUp);
        display.RefreshSummon();
        display.RefreshMoonlight(isAnim: true);
        return true;

        bool Refuse(string toast)
        {
            SoundManager.I.PlaySFX("sfx_ui_fairy_fail");
            if (isShowFailToast)
                Toast.I.ShowKey(toast);
            return false;
        }
    }

    /// <summary>Draws the fairy that a summon brings.</summary>
    public (FairyData Data, eFairyHeadUp HeadUp) GetSummonFairyData()
    {
        float chance = Values[eFairyUpgrade.Evolution];
        return chance != 1 && Roll(chance) && Upgrades[eFairyUpgrade.Evolution] is { } evolution
            ? (DataTable.I.GetFairyData((int)evolution.ValueList[1])!, eFairyHeadUp.Evolution)
            : (DataTable.I.GetFairyData(FairyMinLevel)!, eFairyHeadUp.NewFamily);
    }

    public void RechargeFullSummon()
    {
        Record.SetSummonCount(Math.Max(Record.SummonCount, SummonMax));
        UIFairy?.RefreshSummon();
    }

    public void AddToField(int fairyTID)
    {
        Record.FieldTIDs.Add(fairyTID);
        UIFairy?.RefreshFood();
    }

    public void RemoveFromField(int fairyTID)
    {
        Record.FieldTIDs.Remove(fairyTID);
        UIFairy?.RefreshFood();
    }

    public void ClearFairy(FairyObject fairy) => RemoveFromField(fairy.Level);

    /// <summary>The whole fairy dew for a merge into this level.</summary>
    public int CalculateMergeReward(int level) => (int)GetMergeDew(level);

    /// <param name="position">Of the merged fairy on the field; a new family arrives there.</param>
    public void PostMerge(Vector2 position)
    {
        GuideQuestObserver.I.Observe(eQuest.FairyMerge);
        if (Roll(Values[eFairyUpgrade.NewFamily]) || IsAlwaysNewFamily)
            Tasks.Forget(Controller!.SummonNewFamilyAsync(GetSummonFairyData().Data, position));
        VibrateManager.I.ViberateIOS();
    }

    public void ApplyMergeReward(Vector2 worldPosition, FairyData data)
    {
        int icons = Math.Min(Math.Max(data.TID - 1, 1), Info.FairyMergeFairyDewDropCount);
        decimal due = GetMergeDew(data.TID) + cutOffDew;
        int dew = (int)due;
        cutOffDew = due - dew;
        UserContainer.I.Add(eCurrency.FairyDew, dew, worldPosition, eAttractLocation.Tab, isStay: false, isWaitDelay: true, icons);
        Record.MergeCountUp();
        UIFairy?.RefreshMergeRewardUI();
    }

    /// <summary>A fairy higher than any before stands on the field.</summary>
    public void AlarmNewFairy(FairyData data)
    {
        Record.Discover(data);
        UI.EnqueuePopup<UINewFairy>(popup =>
        {
            FenwixLog.Log($"[UINewFairy] ui:{popup.IsAlive()} data:{data is not null}");
            popup.Show(data!.TID);
        });

        if (Record.DiscoveredFairyLevel == Info.FairyOpenUpgradeLevel)
            UI.EnqueuePopup<UIOpenFairyUpgrade>(popup => popup.Show());
        if (Record.DiscoveredFairyLevel == Info.FairyOpenAutoMergeLevel)
            UI.EnqueuePopup<UIOpenFairyAutoMerge>(popup => popup.Show());

        UIFairy?.RefreshSlot();
        AnalyticsManager.I.LogEvent("Achieve", "Category", "HighestFairyLevel", "Step", Record.DiscoveredFairyLevel);
    }

    private static decimal GetMergeDew(int level)
    {
        decimal dew = (decimal)Math.Round((float)level * level * Info.FairyMergeFairyDewDropMultiplier);
        decimal factor = Blessing is null ? 1 : (decimal)Info.FairyBlessingMergeRewardMultiplier;
        return dew * (factor + UserContainer.Lab.GetStatus(eStatus.FairyDewGainRate) * 0.01m);
    }

    /// <summary>In decimals, because a chance of 0.3 is a little more than 30 percent as a float.</summary>
    private static bool Roll(float chance) => Well512.Range(0, 100) < (decimal)chance * 100;
}
