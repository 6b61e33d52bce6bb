namespace Quorvan;

/// <summary>The list of the farm's upgrades. An evolution that was bought here reaches the field when it closes.</summary>
public sealed class UIFairyUpgrade : UIBase
{
    private const float ScrollSeconds = 0.2f, FocusSeconds = 0.3f;

    [Bind] private readonly ScrollView ScrollView = null!;
    private readonly Dictionary<eFairyUpgrade, UIGridCellFairyUpgrade> UIGridCellFairyUpgrades = [];
    public bool IsUpgraded { get; set; }

    private static UserFairyData Record => UserContainer.Fairy;

    public void Show() => Run(CoShow());

    /// <summary>Announces an upgrade that has been reached, once.</summary>
    public void ShowNewUpgrade(FairyUpgradeDisplayData upgrade)
    {
        if (Record.UpgradeNewStates[upgrade.TID] || Record.UpgradeLevels[upgrade.TID] < 0)
            return;

        Record.UpgradeNewStates[upgrade.TID] = true;
        UI.EnqueuePopup<UINewFairyUpgrade>(popup => popup.Show(upgrade));
        UIGridCellFairyUpgrades.GetValueOrDefault(upgrade.Kind)?.Refresh();
    }

    /// <summary>After any change of the purse: the battle goes on behind the list.</summary>
    public void RefreshCostColor()
    {
        foreach (var row in UIGridCellFairyUpgrades.Values)
            row.RefreshCostColor();
    }

    /// <summary>Upgrades at their last level go to the end.</summary>
    public void Sort()
    {
        foreach (var row in UIGridCellFairyUpgrades.Values.OrderBy(row => row.IsMaxLevel).ThenBy(row => row.DisplayData.SortOrder))
            row.Node.BringToFront();
    }

    public void Focus(FairyUpgradeDisplayData upgrade) => Run(CoFocus(UIGridCellFairyUpgrades[upgrade.Kind]));

    /// <summary>A row has bought a level.</summary>
    public void OnBought()
    {
        IsUpgraded = true;
        Sort();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnHide = Close;
    }

    private IEnumerator<Wait> CoShow()
    {
        var upgrades = DataTable.I.GetSortedFairyUpgradeDisplayDataList();
        yield return Wait.For(new Cells<UIGridCellFairyUpgrade>(ScrollView.Content).Add(upgrades.Index(), (row, upgrade) =>
        {
            row.Init(this, upgrade.Item, upgrade.Index);
            UIGridCellFairyUpgrades[upgrade.Item.Kind] = row;
        }));

        foreach (var upgrade in upgrades)
            ShowNewUpgrade(upgrade);
        Sort();
        Show(withTween: true);
        UI.I.UICurrency?.Set(eCurrency.Dia, eCurrency.FairyJewel, eCurrency.Gold, eCurrency.VantorPudding);
        UI.I.UICurrency?.SetFront(true);
    }

    private IEnumerator<Wait> CoFocus(UIGridCellFairyUpgrade row)
    {
        ScrollView.ScrollIntoView(row.Node, ScrollSeconds);
        yield return Wait.RealSeconds(FocusSeconds);
        row.BG.PulseTwice();
    }

    private void Close()
    {
        FairyFarm.I.ForceEvolution();
        if (IsUpgraded)
            UserContainer.I.Save(true);

        // The tip's shortcut has chosen another tab before it closes this popup.
        UI.I.UICurrency?.SetFront(false);
        if (UI.GameTab?.CurrentTab == UIGameTab.eTab.Fairy)
            UI.I.UICurrency?.Set(UIGameTab.FairyCurrencies);
    }
}
