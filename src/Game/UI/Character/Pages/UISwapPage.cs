namespace Quorvan;

/// <summary>
/// A page whose slots are all alike. When none is empty, equipping starts the change mode: the list gives way to the chosen item,
/// and the player taps the slot that it is to take.
/// </summary>
public abstract class UISwapPage : UIItemPage
{
    [Bind] private readonly Button SelectCancelAreaButton = null!;
    [Bind] private readonly Text SelectedItemNameText = null!;
    [Bind] private readonly UIGridCellItem SelectedCopy = null!;

    private int? selected;

    public bool IsChangeMode => selected is not null;

    /// <summary>How many slots, from the first on, show a finger in the change mode.</summary>
    protected virtual int FingerCount => Slots.TakeWhile(slot => slot != UserPresetGroup.Locked).Count();

    public override void Equip(int tid)
    {
        if (IndexOf(UserPresetGroup.Empty) is >= 0 and var slot)
        {
            ShowChangeMode(null);
            Put(slot, tid);
        }
        else if (HasOpenSlot)
        {
            ShowChangeMode(tid);
        }
        else
        {
            SlotCells[0].ExplainLock();
        }
    }

    /// <summary>Puts the item that waits into a slot, in place of what is there.</summary>
    public void Change(int slot)
    {
        if (selected is not { } tid)
            return;

        ShowChangeMode(null);
        Put(slot, tid);
    }

    /// <param name="tid">The item that is to be placed; null ends the mode.</param>
    public void ShowChangeMode(int? tid)
    {
        selected = tid;
        AllScrollView.SetActive(!IsChangeMode);
        SelectCancelAreaButton.SetActive(IsChangeMode);
        foreach (var slot in SlotCells)
            slot.ShowFinger(IsChangeMode && slot.Index < FingerCount);
        if (tid is not { } item)
            return;

        SelectedCopy.Init(item);
        SelectedCopy.RefreshSelected();
        SelectedItemNameText.Key = DrawnItem.Of(Category, item).NameKey;
    }

    /// <summary>Automatic equipping may have placed the item that waits, and no item may stand in two slots.</summary>
    public override void RefreshEquipState()
    {
        if (selected is { } tid && IsEquipped(tid))
            ShowChangeMode(null);
        base.RefreshEquipState();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SelectCancelAreaButton.Clicked += () => ShowChangeMode(null);
    }
}
