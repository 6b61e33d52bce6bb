namespace Quorvan;

/// <summary>
/// What the pages of gear, skills, buddies and treasures share: a row of slots, a list of cells, and levelling all at once.
/// While a page is hidden, changes reach only its badges.
/// </summary>
public abstract class UIItemPage : CharacterPage
{
    [Bind] private readonly Text OwnedEffectText = null!;
    [Bind] private readonly Button LevelUpAllButton = null!;
    [Bind("LevelUpAllButton/Badge")] private readonly UIRedDot UIRedDot_LevelUpAll = null!;
    [Bind] private readonly UISettingToggle? UIEquipMode = null;
    [Bind] private readonly Button? AutoEquipButton = null;

    public abstract eCategory Category { get; }

    /// <summary>By the index of the slot: a TID, 0 when empty, or -1 while locked.</summary>
    public abstract IReadOnlyList<int> Slots { get; }

    public bool HasOpenSlot => Slots.Any(slot => slot != UserPresetGroup.Locked);

    [Bind(From.Below)] protected UIGridCellItemOnSlot[] SlotCells { get; private set; } = [];

    protected Dictionary<int, UIGridCellItem> ListCells { get; } = [];

    /// <summary>The TIDs that the list is to hold, in their order.</summary>
    protected abstract IEnumerable<int> Listed { get; }

    protected abstract (eStatus Status, long Value) OwnedEffect { get; }
    protected abstract bool AbleLevelUp { get; }
    protected abstract string BadgeKey { get; }

    public virtual bool IsOwned(int tid) => UserContainer.I.GetItemPart(Category, tid)!.IsOwned;

    public bool IsEquipped(int tid) => Slots.Contains(tid);

    public abstract void Equip(int tid);

    public void Unequip(int tid)
    {
        if (IndexOf(tid) is >= 0 and var slot)
            Put(slot, UserPresetGroup.Empty);
    }

    /// <summary>After the level or the copies of an item have changed.</summary>
    public void Refresh(int tid)
    {
        if (!IsShown)
            return;

        ListCells.GetValueOrDefault(tid)?.Init(tid);
        if (IndexOf(tid) is >= 0 and var slot)
            SlotCells[slot].Refresh();
    }

    /// <summary>Redraws a slot, which flashes if it holds something.</summary>
    public virtual void RefreshSlot(int index)
    {
        SlotCells[index].Refresh();
        SlotCells[index].PlayChangeSlotTween();
    }

    public override void RefreshEquipState()
    {
        UIDevCharacter.I?.RefreshEquipState();
        if (!IsShown)
            return;

        foreach (var slot in SlotCells)
        {
            if (slot.TID != Slots[slot.Index])
                RefreshSlot(slot.Index);
            slot.RefreshEquipState();
        }

        foreach (var cell in ListCells.Values)
            cell.RefreshEquipState();
    }

    public void RefreshLevelUpButton()
    {
        RedDot.I.Check(BadgeKey);
        if (!IsShown)
            return;

        LevelUpAllButton.SetGrayscale(!AbleLevelUp);
        UIRedDot_LevelUpAll.SetActive(AbleLevelUp);
    }

    public override void RefreshOwnedEffect() => OwnedEffectText.Set(OwnedEffect.Status, OwnedEffect.Value);

    protected abstract void Put(int slot, int tid);

    protected abstract void LevelUpAll();

    protected virtual void EquipAuto()
    {
    }

    protected int IndexOf(int tid) => Slots.ToList().IndexOf(tid);

    protected override IWaitable Build()
    {
        foreach (var (index, slot) in SlotCells.Index())
            slot.Init(index);
        return AddCells();
    }

    protected override void OnShown()
    {
        UIEquipMode?.Set(UserContainer.Basic.IsEquipMode);
        foreach (var (tid, cell) in ListCells)
            cell.Init(tid);
        foreach (var slot in SlotCells)
            slot.Refresh();
        RefreshLevelUpButton();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LevelUpAllButton.Clicked += OnClickLevelUpAll;
        AutoEquipButton?.Clicked += OnClickAutoEquip;
        UIEquipMode?.OnToggle = OnToggleEquipMode;
    }

    /// <summary>Gives a cell to each listed item that has none, at the end of the list.</summary>
    protected IWaitable AddCells() =>
        new Cells<UIGridCellItem>(AllScrollView.Content, $"UIGridCell{Category}").Add(Listed.Except(ListCells.Keys), Adopt);

    private void Adopt(UIGridCellItem cell, int tid)
    {
        // Two refreshes in one frame may both have asked for it.
        if (!ListCells.TryAdd(tid, cell))
        {
            cell.Node.Release();
            return;
        }

        cell.Node.Name = $"{cell.Name}_{tid}";
        cell.Init(tid);
    }

    private void OnToggleEquipMode(bool value)
    {
        UserContainer.Basic.IsEquipMode = value;
        RefreshEquipState();
    }

    /// <summary>When the best is worn already, the slots flash to say so.</summary>
    private void OnClickAutoEquip()
    {
        int[] before = [.. Slots];
        EquipAuto();
        if (Slots.SequenceEqual(before))
            Array.ForEach(SlotCells, slot => slot.PlayChangeSlotTween());
    }

    private void OnClickLevelUpAll()
    {
        if (AbleLevelUp)
            LevelUpAll();
        else
            Toast.I.ShowKey("toast_item_no_copies");
    }
}
