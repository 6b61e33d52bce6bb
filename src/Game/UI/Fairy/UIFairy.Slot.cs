/*
 * Shows the highest fairy of the record with her level and bonuses, and the progress to the next
 * merge reward. RefreshSlot redraws all of it and ends in RefreshMergeRewardUI, which can also be
 * called alone when just the merge count has changed. Holding the slot swaps the reward strip for
 * the bonuses, as InitSlot wires it. A click on a reward that has been reached goes to Claim,
 * which moves the step on, grants the item and redraws the strip for the next one.
 */
namespace Quorvan;

// The best fairy, and beside her the week's merge rewards or, while she is held, what she gives the hero.
public sealed partial class UIFairy
{
    [Bind] private readonly HoldArea SlotButton = null!;
    [Bind] private readonly SkeletonView BestFairy = null!;
    [Bind] private readonly Text FairyLevelText = null!;
    [Bind] private readonly Text FairyNameText = null!;
    [Bind] private readonly Node StatusUI = null!;
    [Bind] private readonly Text AttackStatusText = null!;
    [Bind] private readonly Text HealthStatusText = null!;
    [Bind] private readonly Text CriticalDamageStatusText = null!;
    [Bind] private readonly Node MergeRewardUI = null!;
    [Bind] private readonly TimeLeftText MergeTimeText = null!;
    [Bind] private readonly Button MergeIconButton = null!;
    [Bind] private readonly Image MergeProgressImage = null!;
    [Bind] private readonly Text MergeCountText = null!;
    [Bind] private readonly Node SlotEffect = null!;
    [Bind] private readonly UIGridCellReward UIGridCellReward = null!;
    [Bind] private readonly UIBalloon UIBalloon_Merge = null!;

    public static string BonusText(long percent) => "+" + percent.ToPercent0Text();

    public void RefreshSlot()
    {
        // There may be no row, as long as there is no fairy to show. Then the slot is hidden and
        // the bonuses below fall back to 0.
        var best = DataTable.I.GetFairyData(Record.GetHighestFairyTid());
        SlotButton.SetActive(best is not null);
        if (best is not null)
        {
            Assets.Load<SkeletonData>(best.PrefabName.ToLowerInvariant() + SkeletonData.KeyEnding, ShowBestFairy, Node);
            FairyLevelText.Content = $"Lv {best.TID}";
            FairyNameText.Key = best.NameKey;
        }

        AttackStatusText.Content = BonusText(best?.Attack ?? 0);
        HealthStatusText.Content = BonusText(best?.Health ?? 0);
        CriticalDamageStatusText.Content = BonusText(best?.CriticalDamage ?? 0);
        RefreshMergeRewardUI();
    }

    public void RefreshMergeRewardUI()
    {
        var next = Farm.NextMergeReward;
        UIGridCellReward.SetActive(next is not null);
        SlotEffect.SetActive(Farm.IsAvailableMergeReward);
        // No next reward means that the last one has been claimed: the bar is full and the count
        // gives way to a word. The red dot is checked in either case.
        if (next is null)
        {
            MergeProgressImage.Fill = 1;
            MergeCountText.Key = "common_complete";
        }
        else
        {
            ShowMergeReward(next);
        }

        RedDot.I.Check(RedDot.KEY_MERGE_COUNT_REWARD);
    }

    /// <summary>At the start of a week. The strip follows, or it would go on offering a reward of the last one.</summary>
    public void SetMergeRewardResetTime()
    {
        MergeTimeText.End = UserContainer.Basic.NextResetTime_Week;
        RefreshMergeRewardUI();
    }

    private void InitSlot()
    {
        MergeIconButton.Clicked += UIBalloon_Merge.Show;
        // The two nodes share one place, so each change of the hold switches both, in opposite
        // ways.
        SlotButton.HeldChanged += isHeld =>
        {
            StatusUI.SetActive(isHeld);
            MergeRewardUI.SetActive(!isHeld);
        };
    }

    /// <summary>Babies and queens are shown equally large, so that the face always fills the ring.</summary>
    private void ShowBestFairy(SkeletonData figure)
    {
        BestFairy.Data = figure;
        // Dividing by the figure's own scale cancels it: a figure made at 0.5 gets a node scale of
        // 2.
        BestFairy.Node.Scale = Vector2.One / figure.Scale;
    }

    private void ShowMergeReward(FairyMergeRewardData next)
    {
        // The counts in the table run on from step to step, while the bar starts at 0 for each.
        // With rewards at 10 and 30 merges, the first one claimed and 18 merges made, it shows 8 /
        // 20 and a fill of 0.4. Where the step has no row, it counts from 0.
        int claimed = DataTable.I.GetFairyMergeRewardData(Record.MergeStep)?.Count ?? 0;
        int progress = Record.MergeCount - claimed;
        int goal = next.Count - claimed;
        MergeProgressImage.Fill = (float)progress / goal;
        MergeCountText.Content = $"{progress} / {goal}";

        UIGridCellReward.Set(next.RewardTID, $"{next.RewardAmount}", isButton: true, next.RewardAmount);
        UIGridCellReward.SetGrayScale(!Farm.IsAvailableMergeReward);
        // The claim is attached once the reward has been reached; until then the cell keeps the
        // button that Set has made.
        if (Farm.IsAvailableMergeReward)
            UIGridCellReward.SetButtonReward(() => Claim(next));
    }

    private void Claim(FairyMergeRewardData reward)
    {
        // The step goes up before the refresh below, which then counts from this reward as the
        // claimed one. The list of rewards is emptied before the item is added, so that earlier
        // ones do not mix with it in the popup.
        Record.MergeStep++;
        UserContainer.I.ClearRewards();
        UserContainer.I.AddItem(reward.RewardTID, reward.RewardAmount, isManual: false);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect: false, withSFX: false));
        RefreshMergeRewardUI();
    }
}
