/*
 * Draws a package from its purchase record and keeps it in step with the clock. Refresh sets the
 * whole look, and Update then runs each frame to follow a free package's opening and closing or a
 * paid event's countdown. Init must come first, since Record, IsEvent and BadgeKey all read Data.
 * The record also holds the random pick, so it outlives the cell's redraws.
 */
namespace Quorvan;

/// <summary>A basket of the day or of an event. A free one is wrapped up between its claims; a paid event counts its time down.</summary>
public sealed class UIShopPackageDailyEvent : UIShopPackage
{
    /// <summary>
    /// Compared with whole hours, so 13:00:00 is still calm and 12:59:59 is already urgent.
    /// </summary>
    private const int CalmHours = 12;
    private static readonly Color CalmColor = new(0.5372549f, 0.9529412f, 0.49411765f, 1);
    private static readonly Color UrgentColor = new(0.9098039f, 0.2784314f, 0.39607844f, 1);

    [Bind] private readonly Image Frame = null!;
    [Bind] private readonly GoodsFan Goods = null!;
    [Bind] private readonly Text PackageCount = null!;

    // Only in the layouts of free packages.
    [Bind] private readonly Node? Gift = null;
    [Bind] private readonly Node? GiftPackagingText = null;
    [Bind] private readonly Node? Tomorrow = null;
    [Bind] private readonly Node? RemainingTime = null;
    [Bind] private readonly TimeLeftText? RemainingTimeProgressText = null;
    [Bind] private readonly Image? RemainingTimeProgressImage = null;
    [Bind("BuyButton/Badge")] private readonly UIRedDot? UIRedDot = null;

    // Only in the layout of paid event packages.
    [Bind] private readonly Text? EventPackageTimeLimitText = null;
    [Bind] private readonly Image? EventPackageTimeLimitFill = null;

    private List<ShopItemData> contents = [];
    /// <summary>
    /// Whether the package was open when last drawn; Update compares it with the record to notice a
    /// change.
    /// </summary>
    private bool canReceiveFreePackage;

    /// <summary>What gives way to the wrapped gift, besides the goods.</summary>
    public Node[] Hamper { get; init; } = [];

    protected override bool IsSoldOut => Record.IsPurchaseLimitReached;

    /// <summary>
    /// Looked up on each use; a product without a record in its kind's packages fails here.
    /// </summary>
    private UserShopPackagePart Record => UserContainer.Shop.PackagesOf(Data.Kind)![Data.TID];
    private bool IsEvent => Data.Kind == eShopProduct.EventPackage;
    private string BadgeKey => IsEvent ? RedDot.KEY_EVENTPACKAGE_FREE : RedDot.KEY_DAILYPACKAGE_FREE;

    public override void Init(ShopData product)
    {
        base.Init(product);
        contents = DataTable.I.GetShopItemDataList(product.TID);
        Goods.Show(contents);
        if (product.IsFree)
            UIRedDot?.RegisterKeyWithRedDot(BadgeKey);
        else if (IsEvent)
            Frame.Sprite = product.GetPackageFrame();
        Refresh();
    }

    public override void Refresh()
    {
        base.Refresh();
        PackageCount.Set("current", Record.TimesLeft).Set("max", Data.SaleQuantity);
        if (Data.IsFree)
            RefreshPackage_Free();
        else if (IsEvent && Record.IsShowedPopup)
            IsActive = Record.IsAvailableForPurchase;
    }

    /// <summary>Shows what a free daily package with weights gives next. The pick stays in the record until it is claimed.</summary>
    public void SetRandomItemFromFreePackage()
    {
        // Without weights there is nothing to pick, and the full contents from Init stay on show.
        int weights = contents.Sum(content => content.Probability);
        if (weights <= 0)
            return;

        var picked = Record.FreePackageShopItemTIDs;
        // Refresh comes here often, so a pick is made only while the record has none; otherwise
        // each redraw would change the gift.
        if (picked.Count == 0)
        {
            int roll = Chance.Range(0, weights);
            // Each weight is taken off the roll until it drops below zero. With weights 50, 30 and
            // 20, a roll of 60 goes to 10, then to -20, and picks the second. A roll below the sum
            // is bound to hit.
            picked.Add(contents.Find(content => (roll -= content.Probability) < 0)!.TID);
        }

        Goods.Show([.. picked.Select(DataTable.I.GetShopItemData).OfType<ShopItemData>()]);
    }

    protected override void OnPurchased()
    {
        UI.UIShop?.UIShopPackagePopupHandler.SetEventPackagePopup();
        Refresh();

        // The next pick has just been made.
        if (Data.IsFree)
            UserContainer.I.Save(false);
    }

    protected override void Update()
    {
        // Update can run before Init; the patterns let a null Data fall through.
        if (Data is { IsFree: true })
            UpdateRemainingTimeDailyFreePackage();
        else if (Data is { Kind: eShopProduct.EventPackage })
            UpdateTimeLimitEventPackage();
    }

    private void RefreshPackage_Free()
    {
        if (!IsEvent)
            SetRandomItemFromFreePackage();

        bool isOpen = canReceiveFreePackage = Record.IsAvailableForPurchase;
        Frame.Sprite = GameDef.GetShopSprite(isOpen ? DataTable.Info.ShopPackageFrameNormal : DataTable.Info.ShopPackageFrameFree);
        BuyButton.SetActive(isOpen);
        PackageName.SetActive(isOpen);
        PackageCount.SetActive(isOpen);
        Goods.SetActive(isOpen);
        Array.ForEach(Hamper, part => part.SetActive(isOpen));
        Gift?.SetActive(!isOpen);
        GiftPackagingText?.SetActive(!isOpen);
        Tomorrow?.SetActive(IsSoldOut);
        // A closed event shows the countdown in any case. A closed daily package shows it only
        // while claims are left, as a sold out one points to tomorrow instead.
        RemainingTime?.SetActive(!isOpen && (IsEvent || !IsSoldOut));
        RedDot.I.Check(BadgeKey);
    }

    private void UpdateRemainingTimeDailyFreePackage()
    {
        // Refresh stores the new state, so this redraws once for each opening or closing and not
        // every frame.
        if (canReceiveFreePackage != Record.IsAvailableForPurchase)
            Refresh();
        if (RemainingTime is not { IsActive: true })
            return;

        var end = IsEvent ? UserContainer.Basic.NextResetTime : Record.NextPurchaseTime;
        double hours = IsEvent ? TimeSpan.HoursPerDay : DataTable.Info.ShopFreeDailyPackageCooldownHour;
        // The share of the wait still to come: an event with 6 of its 24 hours left fills 0.25.
        RemainingTimeProgressImage?.Fill = (float)((end - Clock.Now).TotalHours / hours);
        RemainingTimeProgressText?.End = end;
    }

    private void UpdateTimeLimitEventPackage()
    {
        if (!Record.IsShowedPopup)
            return;

        var left = Record.PurchaseTimeLimit - Clock.Now;
        // Once the limit has passed, the handler is called and the rest is skipped, so no negative
        // time is written.
        if (left < TimeSpan.Zero)
        {
            UI.UIShop?.UIShopPackagePopupHandler.SetEventPackagePopup();
            return;
        }

        // Total hours, not the hours of the day, so 1 day and 6 hours reads 30:00:00.
        int hours = (int)left.TotalHours;
        EventPackageTimeLimitText?.Content = $"{hours:00}:{left.Minutes:00}:{left.Seconds:00}";
        EventPackageTimeLimitFill?.Fill = (float)(left / (Record.PurchaseTimeLimit - Record.AppearTime));
        EventPackageTimeLimitFill?.Color = hours > CalmHours ? CalmColor : UrgentColor;
    }
}
