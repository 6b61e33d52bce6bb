/*
 * Builds one cell for each row of the time box table in Init and redraws them all in Refresh.
 * Closing goes through the shelf, whose ShowInventory hides the drawer, brings the open button
 * back and lets the list scroll again. Init has to run before either, since it sets the shelf and
 * the cells they use.
 */
namespace Quorvan;

/// <summary>The drawer that slides out under the shelf, with a compartment for each grade of box.</summary>
public sealed class UITimeBoxInventory : Component
{
    [Bind] private readonly Node Layout = null!;
    [Bind] private readonly Button UITimeBoxInventoryCloseButton = null!;

    private UITimeBox owner = null!;

    public Cells<UITimeBoxInventoryCell> Cells { get; private set; } = null!;

    public void Init(UITimeBox shelf)
    {
        owner = shelf;
        // The shelf waits on these cells before it shows the drawer, so they must be assigned by
        // the time Init returns.
        Cells = new Cells<UITimeBoxInventoryCell>(Layout).Add(DataTable.I.GetTimeBoxDataList(), (cell, box) => cell.Init(box));
    }

    public void Refresh()
    {
        foreach (var cell in Cells.All)
            cell.Refresh();
    }

    public void CloseTimeBoxInventory() => owner.ShowInventory(false);

    protected override void OnCreated() => UITimeBoxInventoryCloseButton.Clicked += CloseTimeBoxInventory;
}
