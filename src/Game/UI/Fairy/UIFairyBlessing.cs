/*
 * Fills a popup from the shop items of the blessing product and reveals it once its cells have
 * loaded. Show starts CoShow, which builds both groups of cells; the buy button starts CoBuy,
 * which waits for the purchase to end and then hides the popup. Update reads the running blessing
 * again at each call, so the time shown follows a change made while the popup is open.
 */
namespace Quorvan;

/// <summary>Offers the fairy blessing: what it does, what it costs, and how long the present one lasts if it ends soon.</summary>
public sealed class UIFairyBlessing : UIBase
{
    private const float SmallItemScale = 0.5f;

    [Bind] private readonly PriceButton BuyButton = null!;
    [Bind] private readonly Node Layout = null!;
    [Bind] private readonly Node ItemSmallRoot = null!;
    [Bind] private readonly Node Expending = null!;
    [Bind] private readonly TimeLeftText BlessingTimeText = null!;

    private static ShopData Data => FairyFarm.BlessingProduct;

    public void Show()
    {
        SoundManager.I.PlayPopup();
        Run(CoShow());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BuyButton.Clicked += () => Run(CoBuy());
    }

    protected override void OnEnabled() => BuyButton.SetPrice(Data);

    protected override void Update()
    {
        Expending.SetActive(FairyFarm.Blessing is { IsEndSoon: true });
        if (FairyFarm.Blessing is { } blessing)
            BlessingTimeText.End = blessing.EndTime;
    }

    private IEnumerator<Wait> CoShow()
    {
        var items = DataTable.I.GetShopItemDataList(Data.TID);
        // One item can give several lines, as its effect may have several rows; small items are
        // left for the second group below.
        var effects = items.Where(item => !item.IsSmall && item.ItemEffect != eItemEffect.None)
            .SelectMany(item => DataTable.I.GetShopItemEffectDataList(item.ItemEffect));
        var lines = new Cells<UIGridCellFairyBlessing>(Layout).Add(effects, (line, effect) => line.Init(effect));
        var smallItems = new Cells<UIGridCellReward>(ItemSmallRoot).Add(items.Where(item => item.IsSmall), (cell, item) =>
        {
            cell.Node.Scale = new Vector2(SmallItemScale);
            cell.Set(item);
        });

        yield return Wait.Until(() => lines.IsDone && smallItems.IsDone);
        Show(withTween: false);
    }

    private IEnumerator<Wait> CoBuy()
    {
        UserContainer.I.Purchase(Data);
        // Waits for the end of the purchase, not for its success, so the popup also hides when
        // nothing was bought.
        yield return Wait.Until(() => !UserContainer.I.IsPurchasing);
        Hide();
    }
}
