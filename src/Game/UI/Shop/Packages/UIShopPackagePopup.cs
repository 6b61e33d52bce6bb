/*
 * Fills the event package offer and reacts to its purchase. Show passes the id, the event package
 * records and OnPurchased to the inherited Offer, and sets the frame if that returns true. Refresh
 * then adds a struck-out worth to what the base class draws.
 */
using System.Globalization;

namespace Quorvan;

/// <summary>The offer of an event package, which arrives by balloon.</summary>
public sealed class UIShopPackagePopup : UIPackageOffer
{
    [Bind] private readonly Image Frame = null!;
    [Bind] private readonly Text OriginalPriceText = null!;

    public void Show(int tid, Action? onClosed = null)
    {
        CloseCallback = onClosed ?? CloseCallback;
        if (Offer(tid, UserContainer.Shop.EventPackage, OnPurchased))
            Frame.Sprite = Record.Data.GetPackageFrame();
    }

    public override void Refresh()
    {
        base.Refresh();
        var product = Record.Data;
        // A store price of 5 with a TagValue of 3 gives "15". A missing price counts as 0, which
        // hides the text.
        decimal worth = (ShopManager.Store.GetPrice(product.PID)?.Amount ?? 0) * product.TagValue;
        OriginalPriceText.SetActive(worth > 0 && !Record.IsPurchaseLimitReached && Utility.ValidateInternetConnection());
        OriginalPriceText.Content = $"<s>{worth.ToString("N0", CultureInfo.InvariantCulture)}</s>";
    }

    private void OnPurchased()
    {
        // UIShop.CheckShopPackageActivity turns this kind down, so the shop's cells have nothing
        // to redraw for it.
        if (Record.Data.UnlockKind == eContentUnlockCondition.OnlyExpedition)
            Hide();
        else
            UI.UIShop?.RefreshPackages();
    }
}
