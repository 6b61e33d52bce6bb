/*
 * Runs the gear page, where each type has one slot and a slot's index is its place in
 * GameDef.GearSlots. Choosing a tab sets CurrentTab, which decides the marked slot, the listed
 * type and the owned effect shown. A changed slot comes through RefreshSlot, which also updates
 * the badge, the weapon in the hero's hand and his animation.
 */
namespace Quorvan;

/// <summary>The gear page: one type is listed at a time, and the hero shows off whatever he is given.</summary>
public sealed class UIGear : UIItemPage
{
    [Bind] private readonly FigurePreview Character = null!;
    [Bind] private readonly UITabGroup Tabs = null!;

    public override eCategory Category => eCategory.Gear;
    public override IReadOnlyList<int> Slots => [.. GameDef.GearSlots.Select(type => UserContainer.Gear.Slots[type])];

    public eGear CurrentTab { get; private set; }

    protected override IEnumerable<int> Listed => UserContainer.Gear.Parts.Select(gear => gear.TID);
    protected override bool AbleLevelUp => UserContainer.Gear.AbleLevelUp;
    protected override string BadgeKey => RedDot.KEY_GEAR;

    /// <summary>
    /// Covers the type of the open tab only; a type without an entry counts as 0.
    /// </summary>
    protected override (eStatus, long) OwnedEffect =>
        (CurrentTab.ToStatus(), UserContainer.I.GearOwnedEffects.GetValueOrDefault(CurrentTab));

    public void SelectTab(eGear type) => Tabs.Select((int)type);

    /// <summary>
    /// The type of the piece decides its slot, so no choice of slot is needed as on the swap pages.
    /// </summary>
    public override void Equip(int tid) => GameProcess.I.EquipGear(DataTable.I.GetGearData(tid)!.Type, tid);

    public override void RefreshSlot(int index)
    {
        base.RefreshSlot(index);
        RefreshRedDot(GameDef.GearSlots[index], 0);
        RefreshWeapon();
        // The view has no data until the figure has loaded, and until then there is nothing to
        // animate.
        if (Character.View.Data is null)
            return;

        Character.View.Play(0, "skill");
        Character.View.Queue(0, "idle", loop: true);
    }

    /// <summary>Moves the badge of a type to its best piece, unless that is worn.</summary>
    /// <param name="before">The piece that was the best until now, or 0.</param>
    public void RefreshRedDot(eGear type, int before)
    {
        // The old badge goes off first, so that the right state wins when the old and the new best
        // are the same piece. With 0 no cell is found and nothing is cleared.
        CellOf(before)?.UIRedDot.SetActive(false);
        CellOf(UserContainer.I.BestGears[type])?.UIRedDot.SetActive(UserContainer.I.IsNotEquippedBestGear(type));
    }

    protected override void Put(int slot, int tid) => GameProcess.I.EquipGear(GameDef.GearSlots[slot], tid);

    protected override void EquipAuto() => GameProcess.I.EquipGearAuto();

    protected override void LevelUpAll() => UserContainer.Gear.LevelUp(0);

    protected override void OnShown()
    {
        SelectTab(eGear.Weapon);
        base.OnShown();
        foreach (var type in GameDef.GearSlots)
            RefreshRedDot(type, 0);
        RefreshWeapon();
        RefreshCostume();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Tabs.OnTab = tab => OnClickTab((eGear)tab);
    }

    private UIGridCellGear? CellOf(int tid) => (UIGridCellGear?)ListCells.GetValueOrDefault(tid);

    private void RefreshCostume() => Character.Show(UserContainer.Costume.CurrentCostumePart.Data);

    private void RefreshWeapon() => Character.View.AttachPicture("weapon", GameDef.GetCurrentWeaponSprite());

    private void OnClickTab(eGear type)
    {
        // Must come before RefreshOwnedEffect, which reads CurrentTab through OwnedEffect.
        CurrentTab = type;
        foreach (var slot in SlotCells.Cast<UIGridCellGearOnSlot>())
            slot.SelectionMark.SetActive(slot.Type == type);
        foreach (var cell in ListCells.Values.Cast<UIGridCellGear>())
            cell.SetActive(type);
        // Another type is listed now, so the list starts from its beginning again.
        AllScrollView.Offset = 0;
        RefreshOwnedEffect();
    }
}
