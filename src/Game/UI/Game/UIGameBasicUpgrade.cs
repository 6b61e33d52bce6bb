namespace Quorvan;

/// <summary>The list in which gold buys levels: under the time boxes the open lines, then locked ones, and finished ones last.</summary>
public sealed class UIGameBasicUpgrade : Component
{
    private const float ScrollSeconds = 0.8f, PulsePause = 0.3f;

    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind(From.Self)] private readonly Group Group = null!;
    private readonly Dictionary<eStatus, UIGridCellGameBasicUpgrade> UIGridCellBattleBasicUpgrades = [];
    private UITimeBox uiTimeBox = null!;

    public bool IsLoaded { get; private set; }

    public bool CanScroll { get => ScrollView.CanScroll; set => ScrollView.CanScroll = value; }

    /// <summary>Makes way for the hero's status, but stays active: boxes count on, and fingers keep their targets.</summary>
    public void SetCovered(bool isCovered)
    {
        Group.Alpha = isCovered ? 0 : 1;
        Group.TakesHits = !isCovered;
        if (isCovered)
            CloseTimeBoxInventory();
    }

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
            cell.Node.SiblingIndex = index + 1;
    }

    public void Focus(eStatus kind) => Run(CoFocus(kind));

    /// <summary>Scrolls to a line and lets it pulse.</summary>
    public IEnumerator<Wait> CoFocus(eStatus kind)
    {
        var cell = UIGridCellBattleBasicUpgrades[kind];
        CloseTimeBoxInventory();
        return CoScrollAndPulse(cell.Node, cell.BG);
    }

    /// <summary>Scrolls to the time boxes and lets their chest of drawers pulse.</summary>
    public IEnumerator<Wait> CoFocusTimeBox()
    {
        CloseTimeBoxInventory();
        return CoScrollAndPulse(uiTimeBox.Node, uiTimeBox.UITimeBoxInventoryOpenButton.Node);
    }

    public bool VisibleItem(eStatus kind) =>
        ScrollView.Node.Rect.Contains(UIGridCellBattleBasicUpgrades[kind].Node.RectIn(ScrollView.Node).Center);

    public void MoveScrollToTop() => ScrollView.Offset = 0;

    protected override void OnCreated()
    {
        UI.Create<UITimeBox>(ScrollView.Content, InitTimeBox);
        new Cells<UIGridCellGameBasicUpgrade>(ScrollView.Content).Add(UserContainer.I.BasicUpgrade.Statuses, InitCell).OnDone(() =>
        {
            Sort();
            IsLoaded = true;
        });
    }

    private IEnumerator<Wait> CoScrollAndPulse(Node row, Node pulsing)
    {
        UI.Game?.DrawStatusDetail(false);
        yield return Wait.For(ScrollView.ScrollIntoView(row, ScrollSeconds));
        yield return Wait.RealSeconds(PulsePause);
        yield return Wait.For(pulsing.PulseTwice());
    }

    private void CloseTimeBoxInventory() => uiTimeBox.UITimeBoxInventory?.CloseTimeBoxInventory();

    private void InitTimeBox(UITimeBox shelf)
    {
        uiTimeBox = shelf;
        shelf.Init(this);
        shelf.SetActive(TimeBoxManager.I.IsUnlockTimeBoxContent);
    }

    private void InitCell(UIGridCellGameBasicUpgrade cell, eStatus kind)
    {
        cell.Node.Name = $"{nameof(UIGridCellGameBasicUpgrade)}_{kind}";
        cell.Init(kind);
        UIGridCellBattleBasicUpgrades[kind] = cell;
    }
}
