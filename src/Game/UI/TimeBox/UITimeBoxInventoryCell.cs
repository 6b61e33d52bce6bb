/*
 * Shows how many boxes of one grade are in store, and opens the info popup for that box on a tap.
 * Init keeps the table row and fills in what stays the same, then Refresh reads the count, which
 * must be called again whenever the store changes.
 */
namespace Quorvan;

/// <summary>The stored boxes of one grade.</summary>
public sealed class UITimeBoxInventoryCell : Component
{
    private const float EmptyAlpha = 0.45f;

    [Bind(From.Self)] private readonly Button UITimeBoxCellButton = null!;
    [Bind] private readonly SkeletonView Box = null!;
    [Bind] private readonly Text UITimeBoxUnlockTimeText = null!;
    [Bind] private readonly Text UITimeBoxCountText = null!;

    private TimeBoxData data = null!;

    public void Init(TimeBoxData box)
    {
        data = box;
        Node.Name = $"{nameof(UITimeBoxInventoryCell)}_{box.TID}";
        Box.Skin = box.SkinName;
        UITimeBoxUnlockTimeText.Set("time", box.UnlockDuration).Set("unit", new TextEntry("minute")).Key = "table_time";
        Refresh();
    }

    public void Refresh()
    {
        // The store is keyed by grade, while the popup and the node's name use the TID.
        int count = UserContainer.TimeBox.TimeBoxInventory[data.BoxGrade];
        UITimeBoxCountText.Content = $"x{count}";
        Box.Color = Color.White.WithAlpha(count > 0 ? 1 : EmptyAlpha);
        // At a count of 0 the box stays visible but faded, and a time scale of 0 holds its
        // animation still.
        Box.TimeScale = count > 0 ? 1 : 0;
    }

    protected override void OnCreated() =>
        UITimeBoxCellButton.Clicked += () => UI.ShowPopup<UIPopupTimeBox>(popup => popup.ShowInfoPopup(data.TID));
}
