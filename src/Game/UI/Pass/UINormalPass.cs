namespace Quorvan;

/// <summary>The screen of the normal passes: a list of them by category, and the ticket and the track of the selected one.</summary>
public sealed class UINormalPass : Component
{
    [Bind] private readonly Button closeButton = null!;
    [Bind(From.Below)] private readonly UIPassIAP uIPassIAP = null!;
    [Bind(From.Below)] private readonly UIPassView uIPassView = null!;
    [Bind(From.Below)] private readonly UIPassListView uIPassListView = null!;

    public bool IsLoaded { get; private set; }

    /// <summary>Null when all passes are over.</summary>
    public ShopData? Selected { get; private set; }

    /// <summary>Whether something waits in a pass; a free slot that needs a video does not count.</summary>
    public static bool HasReddot(int passTID) => DataTable.I.GetPassItemDataList(passTID)
        .Any(slot => slot is not { IsFree: true, IsAdViewable: true } && PassManager.I.CanReceiveReward(slot, isAdReward: true));

    /// <summary>Does nothing while the screen is hidden.</summary>
    /// <param name="renewCategory">Selects anew where something waits, for a new day on which passes may have come or gone.</param>
    public void Refresh(bool useRefreshViewScroll, bool renewCategory)
    {
        if (!IsActive || Selected is null)
            return;

        uIPassIAP.Refresh(Selected);
        uIPassView.Refresh(DataTable.I.GetPassItemDataList(Selected.TID), useRefreshViewScroll);
        uIPassListView.Refresh(Selected);
        if (renewCategory)
            SelectPassListCell(uIPassListView.FindTarget());
    }

    /// <summary>After every count, so with every monster. A row that is filled anew loses its press, so this leaves them alone.</summary>
    public void RefreshProgress()
    {
        if (IsActive && Selected is not null)
            uIPassView.RefreshHeader();
    }

    public void SelectPassListCell(ShopData pass)
    {
        if (pass == Selected)
            return;

        Selected = pass;
        Refresh(useRefreshViewScroll: true, renewCategory: false);
    }

    protected override void OnCreated()
    {
        RedDot.I.Check(RedDot.KEY_NORMAL_PASS);
        closeButton.Clicked += () => SetActive(false);
    }

    protected override void Start()
    {
        uIPassListView.InitScroll(DataTable.I.GetShopDataList().Where(product => product.Kind == eShopProduct.NormalPass));
        IsLoaded = true;
        if (!PassManager.I.IsAllNormalPassAllClear())
            Selected = uIPassListView.FindTarget();
        Open();
    }

    protected override void OnEnabled()
    {
        if (IsLoaded)
            Open();
    }

    protected override void OnDisabled() => UI.Existing?.UICurrency?.Set(eCurrency.Dia);

    private void Open()
    {
        if (Selected is null)
        {
            SetActive(false);
            return;
        }

        Refresh(useRefreshViewScroll: true, renewCategory: false);
        UI.I.UICurrency?.Set(eCurrency.Dia, eCurrency.BluePudding, eCurrency.VantorPudding);
    }
}
