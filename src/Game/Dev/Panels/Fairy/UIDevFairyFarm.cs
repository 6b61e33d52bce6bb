/*
 * Wires buttons to the running farm and to the user's fairy record. Most changes to the record are
 * followed by a redraw of the farm's own screen, which is skipped if that screen isn't there.
 * FairyLevel and MergeCount are only the numbers being edited: the first is used when a fairy is
 * summoned, and the second moves the number in its field, from which the record is set.
 * FairyFarm.I must exist when Start runs, since some buttons take its methods at once.
 */
namespace Quorvan;

/// <summary>The farm's cheats: fairies of any level, its stocks, upgrades, buckets, the blessing and the week's merges.</summary>
public sealed class UIDevFairyFarm : UIDevPopupBase
{
    [Bind] private readonly Button MoonlightZeroButton = null!;
    [Bind] private readonly Button MoonlightFullButton = null!;
    [Bind] private readonly Button SummonZeroButton = null!;
    [Bind] private readonly Button SummonFullButton = null!;
    [Bind] private readonly Button FairyRemoveAllButton = null!;
    [Bind] private readonly Button UpgradeShowAllButton = null!;
    [Bind] private readonly Button BlessingExpireButton = null!;
    [Bind] private readonly Button Blessing3LeftButton = null!;
    [Bind] private readonly UIDevToggleValue AlwaysNewFamilyButton = null!;
    [Bind] private readonly InputField LevelInputField = null!;
    [Bind] private readonly Button LeftButton = null!;
    [Bind] private readonly Button RightButton = null!;
    [Bind] private readonly Button Subtract5Button = null!;
    [Bind] private readonly Button Set1Button = null!;
    [Bind] private readonly Button Add5Button = null!;
    [Bind] private readonly Button SetMaxButton = null!;
    [Bind] private readonly Button SummonButton = null!;
    [Bind] private readonly Button SummonUpgradeButton = null!;
    [Bind] private readonly Button BucketSummonButton = null!;
    [Bind] private readonly Button BucketMoonlightButton = null!;
    [Bind] private readonly InputField MergeCountInputField = null!;
    [Bind] private readonly Button Subtract10MergeButton = null!;
    [Bind] private readonly Button Subtract1MergeButton = null!;
    [Bind] private readonly Button Add1MergeButton = null!;
    [Bind] private readonly Button Add10MergeButton = null!;
    [Bind] private readonly Button SetMergeCountButton = null!;
    [Bind] private readonly Button ResetMergeCountButton = null!;

    private int FairyLevel, MergeCount;

    private static FairyFarm Farm => FairyFarm.I;
    private static UserFairyData Record => UserContainer.Fairy;
    /// <summary>
    /// The last line of the table; its TID serves as the highest level, so the table must be in
    /// order of level.
    /// </summary>
    private static FairyData LastData => DataTable.I.GetFairyDataList()[^1];

    /// <summary>
    /// Out of range numbers end at the nearest bound, and the field shows the result. If the last
    /// TID is 30, then 28 plus 5 gives 30, and 3 minus 5 gives 1.
    /// </summary>
    public void SetLevel(int level)
    {
        FairyLevel = Math.Clamp(level, 1, LastData.TID);
        LevelInputField.ShowNumber(FairyLevel);
    }

    /// <summary>Only the editor's number; the record follows on a press.</summary>
    public void SetMergeCount(int count)
    {
        MergeCount = count;
        MergeCountInputField.ShowNumber(count);
    }

    protected override void Start()
    {
        WireStocks();
        WireFairies();
        WireMerges();
        BlessingExpireButton.Clicked += () => UserContainer.Shop.DeactiveItemEffect(eItemEffect.FairyBlessing);
        // Leaves the blessing three days to run, counted by the shop panel's helper.
        Blessing3LeftButton.Clicked += () => UIDevShop.EndEffectIn(eItemEffect.FairyBlessing, TimeSpan.FromDays(3));
    }

    private static void DropBucket(eFairyBucket kind)
    {
        // A bucket with no chance left is reset first, so that one is there when it is summoned.
        if (Record.Buckets[kind].RemainedChance <= 0)
            Record.Buckets[kind].Reset();
        // Without a controller no bucket drops, but the reset above stays.
        Farm.Controller?.SummonBucket(kind);
    }

    private static void RefreshMergeReward() => Farm.UIFairy?.RefreshMergeRewardUI();

    /// <summary>
    /// The rewards still due are given first, because the reset clears the steps and the count that
    /// they rest on.
    /// </summary>
    private static void ResetMerges()
    {
        Record.GiveRemainedReward();
        Record.ResetMergeStepAndCount();
    }

    private void WireStocks()
    {
        // The record comes first, as the redraw reads from it.
        Wire(MoonlightZeroButton, () => Record.SetMoonlightCount(0), () => Farm.UIFairy?.RefreshMoonlight(isAnim: false));
        Wire(MoonlightFullButton, () => Record.RechargeMoonlight(), () => Farm.UIFairy?.RefreshMoonlight(isAnim: true));
        Wire(SummonZeroButton, () => Record.SetSummonCount(0), () => Farm.UIFairy?.RefreshSummon());
        SummonFullButton.Clicked += Farm.RechargeFullSummon;
        BucketSummonButton.Clicked += () => DropBucket(eFairyBucket.Summon);
        BucketMoonlightButton.Clicked += () => DropBucket(eFairyBucket.Moonlight);
    }

    private void WireFairies()
    {
        SetLevel(1);
        // Needs no upper limit, unlike the merge count, since SetLevel clamps the number itself.
        LevelInputField.OnNumber(SetLevel);
        LeftButton.Clicked += () => SetLevel(FairyLevel - 1);
        RightButton.Clicked += () => SetLevel(FairyLevel + 1);
        Subtract5Button.Clicked += () => SetLevel(FairyLevel - 5);
        Add5Button.Clicked += () => SetLevel(FairyLevel + 5);
        Set1Button.Clicked += () => SetLevel(1);
        SetMaxButton.Clicked += () => SetLevel(LastData.TID);
        SummonButton.Clicked += () => Farm.SummonForDev(FairyLevel);
        // Summons a fairy of the level at which upgrades open, whatever level is being edited, and
        // then closes the panel.
        Wire(SummonUpgradeButton, () => Farm.SummonForDev(DataTable.Info.FairyOpenUpgradeLevel), Close);
        UpgradeShowAllButton.Clicked += Farm.ShowAllUpgrades;
        // The upgrades are reset along with the removal of the fairies.
        Wire(FairyRemoveAllButton, Farm.RemoveAllFairies, Farm.ResetUpgrades);
        // Set without the event, so opening the panel doesn't call SetAlwaysNewFamily.
        AlwaysNewFamilyButton.SetValueWithoutEvent(Farm.IsAlwaysNewFamily);
        AlwaysNewFamilyButton.OnToggle = _ => Farm.SetAlwaysNewFamily();
    }

    private void WireMerges()
    {
        // Starts from the recorded count, so the step buttons count on from there.
        SetMergeCount(Record.MergeCount);
        // A typed number goes to MergeCount as well, so the next step starts from it: 20 typed,
        // then the button for 10 more, gives 30.
        MergeCountInputField.OnNumber(SetMergeCount, DevInput.LastCount);
        Subtract10MergeButton.Clicked += () => SetMergeCount(MergeCount - 10);
        Subtract1MergeButton.Clicked += () => SetMergeCount(MergeCount - 1);
        Add1MergeButton.Clicked += () => SetMergeCount(MergeCount + 1);
        Add10MergeButton.Clicked += () => SetMergeCount(MergeCount + 10);
        Wire(SetMergeCountButton, StoreMergeCount, RefreshMergeReward);
        Wire(ResetMergeCountButton, ResetMerges, RefreshMergeReward);
    }

    /// <summary>
    /// Reads the field again and not MergeCount. Text that can't be read as a count leaves the
    /// record as it was.
    /// </summary>
    private void StoreMergeCount()
    {
        if (DevInput.Read(MergeCountInputField.Value, DevInput.LastCount) is { } count)
            Record.SetMergeCount(count);
    }
}
