/*
 * Loads the shop's cells once, switches between its three pages and scrolls the first one. Start
 * runs CoLoad, which makes the diamond and package cells, waits for them, sets IsLoaded and turns
 * the shop off until it is opened. From then on OnEnabled brings the cells up to date at each
 * opening. Tab changes come back through OnTab, which shows one view and hides the others.
 */
namespace Quorvan;

/// <summary>The shop tab: draws, gold and diamonds on its first page, packages on the second, event packages on the third.</summary>
public sealed partial class UIShop : Component, ILoadingScreen
{
    private const float GlideSeconds = 0.5f;
    /// <summary>
    /// A scroll position, where 1 is the top of the page and 0 the bottom.
    /// </summary>
    private const float GoldShopPosition = 0.3f;

    [Bind] private readonly Button BlackBackgroundButton = null!;
    [Bind] private readonly UITabGroup Tabs = null!;
    [Bind] private readonly ScrollView NormalView = null!;
    [Bind] private readonly ScrollView PackageView = null!;
    [Bind] private readonly ScrollView EventView = null!;
    [Bind] private readonly Node DiaRoot = null!;
    [Bind(From.Below)] private readonly UIGridCellShopGacha[] UIGridCellShopGachas = [];

    private readonly List<UIGridCellShopDia> UIGridCellShopDias = [];

    public enum eTab { Normal, Package, Event, Max }

    /// <summary>
    /// Guards OnEnabled, which may run before the cells exist.
    /// </summary>
    public bool IsLoaded { get; private set; }

    [Bind(From.Self)] public UIShopPackagePopupHandler UIShopPackagePopupHandler { get; private set; } = null!;

    /// <summary>A locked tab ignores this.</summary>
    public void SelectTab(eTab tab) => Tabs.Select((int)tab);

    public void UnlockTab(eTab tab) => Tabs.Unlock((int)tab);

    public void RefreshGacha() => Array.ForEach(UIGridCellShopGachas, cell => cell.Refresh(isShowLevelUpPopup: false));

    public void RefreshDiaShop() => UIGridCellShopDias.ForEach(cell => cell.Refresh());

    public void ShowTutorialButton(eCategory category) =>
        Array.Find(UIGridCellShopGachas, cell => cell.Category == category)?.ShowTutorialButton();

    /// <summary>Glides to the draw of a category, or to the top if it has none, and keeps the player's hands off meanwhile.</summary>
    public IEnumerator<Wait> CoFocusToGacha(eCategory category)
    {
        SelectTab(eTab.Normal);
        // The page may have been hidden until now, and the target is worked out from its content's
        // height.
        NormalView.Node.RebuildLayout();
        // A missing category gives -1, which becomes 0 and leads to the top.
        int index = Math.Max(0, Array.FindIndex(UIGridCellShopGachas, cell => cell.Category == category));
        // Takes the draws to lie below one another from the top, all of one height. For index 2, a
        // height of 400 and a content of 2000, the target is 1 - 800 / 2000 = 0.6.
        float target = 1 - UIGridCellShopGachas[index].Height * index / NormalView.Content.Size.Y;

        // On the manager, so that the lock comes back even if the caller's routine is ended.
        yield return Wait.For(UI.I.Run(CoGlideLocked(target)));
    }

    public void ScrollToDiaShop() => Glide(0);

    public void ScrollToGoldShop() => Glide(GoldShopPosition);

    protected override void OnCreated()
    {
        // The shop does not hide itself here but leaves that to the game's tabs, which then have
        // no tab selected.
        BlackBackgroundButton.Clicked += () => UI.GameTab?.SelectTab(UIGameTab.eTab.None);
        Tabs.OnTab = OnTab;
        // UnlockTab lifts this lock later; the first page has none.
        if (ContentObserver.I.IsLock(eContentUnlock.ShopDailyPackage))
            Tabs.Lock((int)eTab.Package);
        if (ContentObserver.I.IsLock(eContentUnlock.ShopEventPackage))
            Tabs.Lock((int)eTab.Event);
    }

    protected override void Start() => Run(CoLoad());

    protected override void OnEnabled()
    {
        if (!IsLoaded)
            return;

        RefreshGacha();
        RefreshDiaShop();
        RefreshPackages();
        UnlockPackage();
    }

    private IEnumerator<Wait> CoLoad()
    {
        Array.ForEach(UIGridCellShopGachas, cell => cell.Init());
        var products = DataTable.I.GetShopDataList();
        var bundles = new Cells<UIGridCellShopDia>(DiaRoot)
            .Add(products.Where(product => product.Kind == eShopProduct.Dia), (cell, product) => cell.Init(product));

        // A package whose layout cannot be loaded is logged and left out.
        var packages = products.OrderBy(product => product.Order).Select(CreatePackage).OfType<AssetRequest>().ToList();
        // ToList has already started the requests, once each, so this only polls them. Kinds
        // without a package cell gave null and were dropped.
        yield return Wait.Until(() => bundles.IsDone && packages.TrueForAll(request => request.IsDone));

        UIGridCellShopDias.AddRange(bundles.All);
        // Must be set before the shop turns itself off, so that the next opening refreshes it.
        IsLoaded = true;
        SelectTab(eTab.Normal);
        SetActive(false);
    }

    private void OnTab(int index)
    {
        var tab = (eTab)index;
        NormalView.SetActive(tab == eTab.Normal);
        PackageView.SetActive(tab == eTab.Package);
        EventView.SetActive(tab == eTab.Event);
        // Whether a package is on sale may have changed since the page was last open. The gold
        // shop on the first page is decided when the shop is enabled.
        if (tab != eTab.Normal)
            UnlockPackage();
    }

    private void Glide(float position)
    {
        // A closed shop ignores the call and keeps its position.
        if (Node.IsActive)
            NormalView.ScrollTo(position, GlideSeconds);
    }

    private IEnumerator<Wait> CoGlideLocked(float position)
    {
        var touches = Front.I.BlockTouches(this);
        Glide(position);
        // As long as the glide itself, so touches come back when it has arrived.
        yield return Wait.RealSeconds(GlideSeconds);
        touches.Dispose();
    }
}
