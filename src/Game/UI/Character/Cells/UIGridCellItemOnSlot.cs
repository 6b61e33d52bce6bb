/*
 * Mirrors one entry of the page's Slots: Init fixes the index, and Refresh copies the entry into
 * TID, which decides the visible node, the minus button and whether an item is drawn. A frame tap
 * swaps through the page while the finger shows on a UISwapPage, and otherwise opens the
 * subclass's popup. The change tween runs as a routine that ClearTween stops and hides.
 */
namespace Quorvan;

/// <summary>One slot in the row above a page's list: filled, empty or locked. Under a finger it takes the item that waits.</summary>
public abstract class UIGridCellItemOnSlot : Component
{
    [Bind(From.Above)] private readonly UIItemPage page = null!;
    [Bind] private readonly Node SlotEmpty = null!;
    [Bind] private readonly Node SlotLock = null!;
    [Bind("SlotLock")] private readonly Button? LockButton = null;
    [Bind] private readonly Button FrameButton = null!;
    [Bind] private readonly Button MinusButton = null!;
    [Bind] private readonly Tweener ChangeSlotTween = null!;
    [Bind] private readonly Node RotateGearTween = null!;
    [Bind] private readonly Node? Finger = null;

    public int Index { get; private set; }

    /// <summary>What it showed at the last refresh: an item, 0 when empty, or -1 while locked.</summary>
    public int TID { get; private set; }

    [Bind] protected Image FrameImage { get; private set; } = null!;
    [Bind] protected Image IconImage { get; private set; } = null!;
    [Bind] protected Text LevelText { get; private set; } = null!;

    /// <summary>What opens this slot, for those that explain their lock.</summary>
    protected virtual ContentUnlockData? Unlock => null;

    private bool IsFingerShown => Finger is { IsActive: true };

    public void Init(int index)
    {
        Index = index;
        Refresh();
    }

    public virtual void Refresh()
    {
        TID = page.Slots[Index];
        FrameButton.SetActive(TID > 0);
        SlotEmpty.SetActive(TID == UserPresetGroup.Empty);
        SlotLock.SetActive(TID < 0);
        // Draw looks the item up by TID, so it runs only for a filled slot; an empty or locked one
        // drops a tween that may still be playing.
        if (TID > 0)
            Draw();
        else
            ClearTween();
        RefreshEquipState();
    }

    /// <summary>
    /// The minus gives way to the finger, so ShowFinger calls this again after switching it.
    /// </summary>
    public void RefreshEquipState() => MinusButton.SetActive(TID > 0 && !IsFingerShown && UserContainer.Basic.IsEquipMode);

    public void ShowFinger(bool active)
    {
        Finger?.SetActive(active);
        RefreshEquipState();
    }

    /// <summary>
    /// Clears first, so a second call starts the tween anew instead of running two routines. An
    /// inactive, empty or locked slot only gets the clearing.
    /// </summary>
    public void PlayChangeSlotTween()
    {
        ClearTween();
        if (IsActive && TID > 0)
            Run(CoPlayChangeSlotTween());
    }

    /// <summary>
    /// The routine is stopped before its nodes are hidden; hiding alone would leave it waiting on
    /// the tween.
    /// </summary>
    public void ClearTween()
    {
        StopRoutines();
        ChangeSlotTween.SetActive(false);
        RotateGearTween.SetActive(false);
    }

    /// <summary>Says when the slot opens.</summary>
    public void ExplainLock()
    {
        if (Unlock is { } row)
            Toast.I.Show(row.GetLockToastMessage());
    }

    protected abstract void ShowDetail();

    protected virtual void Draw()
    {
        var item = UserContainer.I.GetItemPart(page.Category, TID)!;
        FrameImage.Sprite = item.Category.GetFrame(item.Grade);
        IconImage.Sprite = item.GetIcon();
        LevelText.Content = $"Lv {item.Level}";
    }

    protected override void OnCreated()
    {
        FrameButton.Clicked += OnClickFrame;
        MinusButton.Clicked += () => page.Unequip(TID);
        // Slots without a button on their lock node skip this, and a tap on the lock explains
        // nothing.
        LockButton?.Clicked += ExplainLock;
    }

    /// <summary>
    /// Leaves no half-played tween to reappear when the slot is enabled again.
    /// </summary>
    protected override void OnDisabled() => ClearTween();

    private void OnClickFrame()
    {
        if (IsFingerShown && page is UISwapPage swapping)
            swapping.Change(Index);
        else
            ShowDetail();
    }

    private IEnumerator<Wait> CoPlayChangeSlotTween()
    {
        ChangeSlotTween.SetActive(true);
        RotateGearTween.SetActive(true);
        ChangeSlotTween.Restart();
        UI.Bump(IconImage.Node);
        yield return Wait.For(ChangeSlotTween);
        ClearTween();
    }
}
