namespace Quorvan;

/// <summary>The list in which gold buys levels: open lines first, then locked ones, and finished ones last.</summary>
public sealed class UIGameBasicUpgrade : Component
{
    private const float ScrollSeconds = 0.8f, PulsePause = 0.3f;

    [Bind] private readonly ScrollView ScrollView = null!;
    private readonly Dictionary<eStatus, UIGridCellGameBasicUpgrade> UIGridCellBattleBasicUpgrades = [];

    public bool IsLoaded { get; private set; }

    public void Refresh(eStatus kind)
    {
        if (!UIGridCellBattleBasicUpgrades.TryGetValue(kind, out var cell))
            return;

        cell.Refresh();
        Sort();
    }

    /// <summary>For every coin that lands, so it writes no text.</summary>
    public void RefreshPrices()
    {
        foreach (var cell in UIGridCellBattleBasicUpgrades.Values)
            cell.RefreshPrice();
    }

    public void Sort()
    {
        var sorted = UIGridCellBattleBasicUpgrades.Values
            .OrderBy(cell => cell.Info.IsMaxLevel)
            .ThenBy(cell => cell.Info.Data.Order + (cell.Info.IsUnlock ? 0 : cell.Info.Data.LockOrder));
        foreach (var (index, cell) in sorted.Index())
            cell.Node.SiblingIndex = index;
    }

    /// <summary>Runs on the interface, because the list may still be hidden behind the hero's status.</summary>
    public void Focus(eStatus kind) => UI.I.Run(CoFocus(kind));

    /// <summary>Scrolls to a line and lets it pulse.</summary>
    public IEnumerator<Wait> CoFocus(eStatus kind)
    {
        var cell = UIGridCellBattleBasicUpgrades[kind];
        UI.Game?.DrawStatusDetail(false);
        yield return Wait.For(ScrollView.ScrollTo(cell.Node, ScrollSeconds));
        yield return Wait.RealSeconds(PulsePause);
        yield return Wait.For(cell.Pulse());
    }

    public bool VisibleItem(eStatus kind) =>
        ScrollView.Node.Rect.Contains(UIGridCellBattleBasicUpgrades[kind].Node.RectIn(ScrollView.Node).Center);

    public void MoveScrollToTop() => ScrollView.Offset = 0;

    protected override void OnCreated() =>
        new Cells<UIGridCellGameBasicUpgrade>(ScrollView.Content).Add(UserContainer.I.BasicUpgrade.Statuses, InitCell).OnDone(() =>
        {
            Sort();
            IsLoaded = true;
        });

    private void InitCell(UIGridCellGameBasicUpgrade cell, eStatus kind)
    {
        cell.Node.Name = $"{nameof(UIGridCellGameBasicUpgrade)}_{kind}";
        cell.Init(kind);
        UIGridCellBattleBasicUpgrades[kind] = cell;
    }
}
