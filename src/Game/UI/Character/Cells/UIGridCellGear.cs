namespace Quorvan;

/// <summary>A piece of gear in the list. It wears a badge while it is the best of its type and is not worn.</summary>
public sealed class UIGridCellGear : UIGridCellItem
{
    [Bind] public UIRedDot UIRedDot { get; private set; } = null!;

    private GearData Data => DataTable.I.GetGearData(TID)!;

    /// <summary>Shows the cell only on the tab of its own type.</summary>
    public void SetActive(eGear type) => SetActive(Data.Type == type);

    protected override void ShowDetail() => UI.ShowPopup<UIGearDetail>(popup => popup.Show(Data, isDescPopup: false));
}
