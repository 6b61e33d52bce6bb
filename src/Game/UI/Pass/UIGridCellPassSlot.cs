/*
 * Works out the state of one slot through PassManager, lets PassSlotFace paint it, and adds the
 * lock and the video mark. The cell can be filled again with another slot, so Refresh sets each of
 * these parts in both directions.
 */
namespace Quorvan;

/// <summary>One reward on a track. A tap claims it, plays its video, or else describes it.</summary>
public sealed class UIGridCellPassSlot : PassSlotFace
{
    [Bind] private readonly Node lockIcon = null!;
    [Bind("ad")] private readonly Tweener adTween = null!;

    private PassItemData PassItemData = null!;

    private static PassManager Passes => PassManager.I;

    public void Refresh(PassItemData slot)
    {
        PassItemData = slot;
        bool isReached = Passes.CheckPassSlotCondition(slot);
        bool isTaken = isReached && Passes.CheckTakePassSlotItem(slot);
        SetItem(slot.GetItemData()!, slot.Amount);
        // Asked with videos included, so a slot that can be had by watching one also counts as
        // waiting.
        SetState(isReached, Passes.CanReceiveReward(slot, isAdReward: true), isTaken, slot.IsAdViewable);
        lockIcon.SetActive(!slot.IsFree && !Passes.CheckPassPaid(slot.Group));

        adTween.SetActive(slot.IsAdViewable && !isTaken);
        if (adTween.Node.IsActive && isReached)
            adTween.Play();
        else
            adTween.Rewind();
    }

    protected override void OnClick()
    {
        // By the end of a video this cell may show another slot.
        var slot = PassItemData;
        // Asked first without videos, so a reward that can be claimed outright is never offered
        // for one.
        if (Passes.CanReceiveReward(slot, isAdReward: false))
            Passes.OnPassSlotClicked(slot);
        else if (Passes.CanReceiveReward(slot, isAdReward: true))
            AdsPlayer.Offer("Pass", () => GiveForVideo(slot), reportsSpared: true);
        else if (slot.HasNameDesc())
            UI.ShowPopup<UIPopupPassItemDesc>(popup => popup.Show(slot, slot.Amount));
    }

    private static void GiveForVideo(PassItemData slot)
    {
        // Given before the refresh, so the repainted cells already show it as taken.
        Passes.ProvideRewards([Passes.GetAdReward(slot)]);
        Passes.UIRefresh(slot.IsPremium, useRefreshViewScroll: false, renewCategory: false);
    }
}
