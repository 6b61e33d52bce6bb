namespace Quorvan;

/// <summary>The bar at the top with a cell for each currency, of which a screen shows the few that it needs.</summary>
public sealed class UICurrency : Component, ILoadingScreen
{
    [Bind] private readonly Node Layout = null!;

    private readonly Dictionary<eCurrency, UIGridCellCurrency> cells = [];

    public IReadOnlyDictionary<eCurrency, UIGridCellCurrency> UIGridCellCurrencies => cells;

    public bool IsLoaded { get; private set; }

    /// <summary>Shows these cells in place of the last screen's; those that a fly-in has shown stay.</summary>
    public void Set(params eCurrency[] currencies)
    {
        foreach (var (currency, cell) in cells)
        {
            if (currencies.Contains(currency))
                cell.Show(isTempShow: false);
            else
                cell.Hide(isTempShow: false);
        }
    }

    /// <summary>
    /// Lifts the shown cells above the popups, or lays them back. Lay them back before <see cref="Set"/>: what that hides stays lifted.
    /// </summary>
    public void SetFront(bool isFront)
    {
        foreach (var cell in cells.Values.Where(cell => cell.Node.IsActive))
            cell.SetFront(isFront ? UIGridCellCurrency.ScreenFront : 0, force: true);
    }

    /// <summary>Hides the cells that fly-ins have left on the bar, and lays back those that they have lifted.</summary>
    public void StayOff()
    {
        foreach (var cell in cells.Values)
        {
            cell.Hide(isTempShow: true);
            cell.SetFront(0, force: cell.IsTempShow);
        }
    }

    protected override void Start() =>
        new Cells<UIGridCellCurrency>(Layout).Add(GameDef.CurrencyOrders, InitCell).OnDone(() => IsLoaded = true);

    private void InitCell(UIGridCellCurrency cell, eCurrency currency)
    {
        cell.Set(currency, withRefresh: true);
        cell.SetActive(false);
        cells[currency] = cell;
    }
}
