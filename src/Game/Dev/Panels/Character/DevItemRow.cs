/*
 * Shows one item's record and changes it through the Give, Withdraw, SetLevel and AddLevel of the
 * derived row. Init has to run first: it sets the TID by which derived rows find their record, and
 * joins the row to the all row of its tab. The record methods neither recalculate nor redraw, so
 * their callers finish with a Refresh.
 */
namespace Quorvan;

/// <summary>The row of one item: its name is yellow when it is owned, its number blue when it is worn.</summary>
public abstract class DevItemRow : DevLevelRow
{
    [Bind] private readonly Text TIDText = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Button EquipButton = null!;

    private DevAllItemsRow all = null!;

    /// <summary>
    /// Level 0 stands for not owned, so no separate flag has to be kept in step.
    /// </summary>
    public bool IsOwned => Level > 0;

    protected int TID { get; private set; }
    protected abstract int Level { get; }
    protected abstract string NameKey { get; }
    protected abstract bool IsEquipped { get; }
    protected override string Subject => $"{all.Noun} {Localizing.Get(NameKey)}";
    protected override bool NotifiesLevels => false;
    /// <summary>
    /// Empty for an item that isn't owned, so level and card buttons can't change it.
    /// </summary>
    protected override IEnumerable<DevItemRow> Targets => IsOwned ? [this] : [];

    public void Init(int tid, DevAllItemsRow allRow)
    {
        TID = tid;
        Node.Name = $"{Name}_{tid}";
        TIDText.Content = $"{tid}";
        NameText.Key = NameKey;
        all = allRow;
        all.Rows.Add(this);
        Refresh(false);
    }

    // These four change the record alone.
    public abstract void Give();

    public abstract void Withdraw();

    public abstract void SetLevel(int level);

    /// <summary>False if nothing changed.</summary>
    public abstract bool AddLevel(int levels);

    /// <summary>
    /// Redraws this row alone. The recalculation goes through the all row, which knows what its
    /// kind of item affects.
    /// </summary>
    public override void Refresh(bool withRecalc)
    {
        if (withRecalc)
            all.Recalc();
        NameText.Color = IsOwned ? UIDev.COLOR_OWNED : UIDev.COLOR_NONE;
        TIDText.Color = IsEquipped ? UIDev.COLOR_EQUIPPED : UIDev.COLOR_UNEQUIPPED;
        LevelText.Content = $"{Level}";
        EnableButtons(IsOwned);
    }

    protected abstract void ToggleEquip();

    protected void NotifyEquip(bool isPutOn) => Notify(isPutOn ? "장착" : "장착 해제");

    /// <summary>Takes it out of the preset, or puts it into the first empty slot, or else into the first locked one.</summary>
    protected void ToggleIn(UserPresetGroup preset, Action<int, int> equip)
    {
        // Read before equipping, because IsEquipped changes with it and the toast needs the old
        // answer.
        bool putsOn = !IsEquipped;
        int slot = putsOn ? preset.FindEmptyIndex(force: true) : preset.FindIndex(TID);
        // No slot was found, so nothing changes and no toast appears.
        if (slot < 0)
            return;

        equip(slot, putsOn ? TID : UserPresetGroup.Empty);
        NotifyEquip(putsOn);
    }

    protected override void ProvideOrWithdraw()
    {
        bool gives = !IsOwned;
        if (gives)
            Give();
        else
            Withdraw();
        Notify(gives ? "추가" : "제거");
        // The all row flips this flag when pressed. If four of five items are owned and the fifth
        // is given, it turns true, and the next press there takes all five away.
        all.IsAllOwned = all.Rows.TrueForAll(row => row.IsOwned);
        // Recalculates once and redraws the rows of the tab, this one among them.
        all.Refresh(true);
    }

    protected override void EnableButtons(bool isEnabled)
    {
        base.EnableButtons(isEnabled);
        SetEnableButton(EquipButton, isEnabled);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EquipButton.Clicked += ToggleEquip;
        // Added after ToggleEquip, so it draws the new state.
        EquipButton.Clicked += () => Refresh(false);
    }
}
