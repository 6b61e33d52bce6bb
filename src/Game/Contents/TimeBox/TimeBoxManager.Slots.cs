namespace Quorvan;

// The slots in which boxes count down by the device's clock, and the two ways to shorten the wait.
public sealed partial class TimeBoxManager
{
    public bool IsFullAllSlot => Record.TimeBoxSlots.Count >= Info.TimeBoxSlotCount;

    public bool IsValidSlot(int slot) => Slot(slot) is not null;

    public bool IsEmptySlot(int slot) => !IsValidSlot(slot);

    public int GetSlotTimeBoxTid(int slot) => Slot(slot)?.id ?? -1;

    public DateTime GetSlotTimeBoxUnlockTime(int slot) => Slot(slot)?.BoxUnlockTime ?? DateTime.MinValue;

    public void SetTimeBoxUnlockTime(int slot, DateTime time) => Slot(slot)?.BoxUnlockTime = time;

    /// <summary>Negative once the box is complete.</summary>
    public TimeSpan GetRemainingTime(int slot) => GetSlotTimeBoxUnlockTime(slot) - Clock.Now;

    public bool IsCompleteTimeBoxUnlock(int slot) => Clock.Now >= Slot(slot)?.BoxUnlockTime;

    /// <summary>So little time is left that one video finishes the box.</summary>
    public bool IsRemainAdTime(int slot) => IsValidSlot(slot) && GetRemainingTime(slot).TotalSeconds < Info.TimeBoxAdReductionMinSeconds;

    public int GetTimeBoxAdMaxViewCount(int slot) => Slot(slot)?.MaxAdCount ?? 0;

    public int GetTimeBoxAdCurrentViewCount(int slot) => Slot(slot)?.CurrentAdCount ?? 0;

    /// <summary>The box has videos left.</summary>
    public bool IsTimeBoxViewAd(int slot) => GetTimeBoxAdCurrentViewCount(slot) < GetTimeBoxAdMaxViewCount(slot);

    /// <summary>Moves a stored box into the lowest free slot, if there are both.</summary>
    public void AddTimeBoxSlot(TimeBoxData box)
    {
        if (IsFullAllSlot || IsEmptyTimeBox(box.BoxGrade))
            return;

        int slot = Enumerable.Range(0, Info.TimeBoxSlotCount).First(IsEmptySlot);
        var part = new UserTimeBoxPart();
        part.Init(box.AdMaxViewCount);
        part.Unlock(box.TID, Clock.Now.AddMinutes(box.UnlockDuration));
        Record.TimeBoxSlots[slot] = part;
        Record.TimeBoxInventory[box.BoxGrade]--;
        Record.Count++;

        UITimeBox?.AddSlot(slot);
        SoundManager.I.PlaySFX("sfx_ui_button_reward");
        GuideQuestObserver.I.Observe(eQuest.TimeBox);
        RefreshInventory();
    }

    /// <summary>Opens the slot's box, whether it is complete or not.</summary>
    public void ProvideTimeBoxReward(int slot)
    {
        if (Slot(slot) is not { } part)
            return;

        if (DataTable.I.GetTimeBoxData(part.id) is { } box)
            timeBoxRewardProvider.Provide(box.GetTimeBoxRewardList(), box);
        RemoveSlot(slot);
    }

    public void RemoveSlot(int slot)
    {
        Record.TimeBoxSlots.Remove(slot);
        UITimeBox?.RefreshSlot(slot);
        RedDot.I.Check(RedDot.KEY_TIME_BOX);
    }

    public void DeleteAllSlot()
    {
        for (int slot = 0; slot < Info.TimeBoxSlotCount; slot++)
            RemoveSlot(slot);
    }

    /// <summary>The slot is paid even if the box has completed, and its popup closed, while the video ran.</summary>
    public void OfferVideo(int slot)
    {
        if (IsTimeBoxViewAd(slot) && !IsCompleteTimeBoxUnlock(slot))
            AdsPlayer.Offer("TimeBox", () => TimeBoxAdReceive(slot));
    }

    public void TimeBoxAdReceive(int slot)
    {
        TimeBoxAdViewComplete(slot);
        ReduceTimeBoxUnlockTime(slot);
        UITimeBox?.RefreshSlot(slot);
    }

    public void TimeBoxAdViewComplete(int slot) => Slot(slot)?.CurrentAdCount += 1;

    public void ReduceTimeBoxUnlockTime(int slot) => Slot(slot)?.BoxUnlockTime -= GetAdReduction(slot);

    /// <summary>A video halves the wait, but takes off no less than the table's minimum.</summary>
    public TimeSpan GetAdReduction(int slot) =>
        TimeSpan.FromSeconds(Math.Max((long)GetRemainingTime(slot).TotalSeconds / 2, Info.TimeBoxAdReductionMinSeconds));

    /// <summary>In diamonds: the least price, and more for each started minute beyond what that covers.</summary>
    public int CalculateQuickOpenCost(int slot)
    {
        if (IsEmptySlot(slot))
            return int.MaxValue;

        double beyond = Math.Max(GetRemainingTime(slot).TotalSeconds - Info.TImeBoxDiamondCostMinSecond, 0);
        return Info.TimeBoxDiamondCostMin + (int)MathF.Ceiling((float)(beyond / 60)) * Info.TimeBoxDiamondCostPerMinute;
    }

    private static UserTimeBoxPart? Slot(int slot) => Record.TimeBoxSlots.GetValueOrDefault(slot);
}
