/*
 * Draws one slot from the state that TimeBoxManager keeps for its index. RefreshSlot reads the two
 * flags, empty and complete, and redraws everything by them. Update compares only completion in
 * each frame and redraws when it has changed; otherwise it just renews the time of a filled slot.
 * Whoever puts a box in or takes one out must therefore call AddSlot or RefreshSlot. A tap acts on
 * the flags of the last redraw.
 */
namespace Quorvan;

/// <summary>One glass dome: empty, counting down, or lifted from a box that can be opened. It asks the clock in every frame.</summary>
public sealed class UITimeBoxSlot : Component
{
    private const float TimingScale = 0.76f;
    private const float OpenScale = 0.86f;

    [Bind(From.Self)] private readonly Button openButton = null!;
    [Bind] private readonly Node UITimeBoxSlotEmpty = null!;
    [Bind] private readonly Node UITimeBoxSlotOpen = null!;
    [Bind] private readonly Node Dome = null!;
    [Bind] private readonly Node UITimeBoxRemainingTime = null!;
    [Bind] private readonly TimeLeftText TimeText = null!;
    [Bind] private readonly Node UITimeBoxCompleteText = null!;
    [Bind] private readonly SkeletonView Box = null!;
    [Bind] private readonly Button UITimeBoxQuickOpen = null!;

    private int slotIndex;
    private bool isEmpty = true;
    private bool isComplete;

    private static TimeBoxManager Boxes => TimeBoxManager.I;

    public void Init(int index)
    {
        slotIndex = index;
        RefreshSlot();
    }

    /// <summary>Lets the box that has just been put here drop in.</summary>
    public void AddSlot()
    {
        // Has to come first: it starts the idle loop on track 0, which would otherwise replace the
        // drop-in animation at once.
        RefreshSlot();
        Box.Play(0, "active");
        Box.Queue(0, "idle", loop: true);
    }

    public void RefreshSlot()
    {
        // Both flags must be set before anything below, RefreshTime included, as all of it depends
        // on them. With both false the box is counting down: dome, remaining time and box are on,
        // the empty and open nodes off.
        isEmpty = Boxes.IsEmptySlot(slotIndex);
        isComplete = Boxes.IsCompleteTimeBoxUnlock(slotIndex);
        UITimeBoxSlotEmpty.SetActive(isEmpty);
        UITimeBoxSlotOpen.SetActive(isComplete);
        UITimeBoxCompleteText.SetActive(isComplete);
        Dome.SetActive(!isComplete);
        UITimeBoxRemainingTime.SetActive(!isEmpty && !isComplete);
        Box.SetActive(!isEmpty);
        RefreshTime();
        // An empty slot has no box to dress, and a TID without a table row leaves skin, scale and
        // animation as they were.
        if (isEmpty || DataTable.I.GetTimeBoxData(Boxes.GetSlotTimeBoxTid(slotIndex)) is not { } data)
            return;

        Box.Skin = data.SkinName;
        Box.Node.Scale = new Vector2(isComplete ? OpenScale : TimingScale);
        Box.Play(0, isComplete ? "idle_open" : "idle", loop: true);
    }

    protected override void OnCreated()
    {
        openButton.Clicked += OnOpenTimeBox;
        UITimeBoxQuickOpen.Clicked += OnClickQuickAdOpen;
    }

    protected override void Update()
    {
        // This is how a countdown that runs out turns into an open box without a call from
        // elsewhere.
        if (isComplete != Boxes.IsCompleteTimeBoxUnlock(slotIndex))
            RefreshSlot();
        else if (!isEmpty)
            RefreshTime();
    }

    private void RefreshTime()
    {
        TimeText.End = Boxes.GetSlotTimeBoxUnlockTime(slotIndex);
        // Checked again in every frame of a countdown, so the button goes away by itself once one
        // of the conditions no longer holds.
        UITimeBoxQuickOpen.SetActive(!isComplete && Boxes.IsTimeBoxViewAd(slotIndex) && Boxes.IsRemainAdTime(slotIndex));
    }

    private void OnClickQuickAdOpen() => Boxes.OfferVideo(slotIndex);

    private void OnOpenTimeBox()
    {
        // Empty is asked first, so a tap there leads to the drawer of stored boxes, if the shelf
        // exists. A complete box gives its reward, and one still counting opens the popup about
        // the time left.
        if (isEmpty)
            Boxes.UITimeBox?.OnTimeBoxInventoryButton();
        else if (isComplete)
            Boxes.ProvideTimeBoxReward(slotIndex);
        else
            UI.ShowPopup<UIPopupTimeBox>(popup => popup.ShowRemainPopup(slotIndex));
    }
}
