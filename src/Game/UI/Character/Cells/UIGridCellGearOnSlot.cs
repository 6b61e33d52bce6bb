namespace Quorvan;

/// <summary>The slot of one type of gear. While it is empty, a tap lists that type.</summary>
public sealed class UIGridCellGearOnSlot : UIGridCellItemOnSlot
{
    [Bind("SlotEmpty")] private readonly Button EmptyButton = null!;

    /// <summary>Shown while the list holds this slot's type.</summary>
    [Bind] public Node SelectionMark { get; private set; } = null!;

    public eGear Type => GameDef.GearSlots[Index];

    protected override void ShowDetail() =>
        UI.ShowPopup<UIGearDetail>(popup => popup.Show(DataTable.I.GetGearData(TID)!, isDescPopup: false));

    protected override void OnCreated()
    {
        base.OnCreated();
        EmptyButton.Clicked += () => UI.Gear?.SelectTab(Type);
    }
}
