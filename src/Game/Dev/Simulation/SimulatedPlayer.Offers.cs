namespace Quorvan;

// What the store gives, for a player who takes all of it.
public sealed partial class SimulatedPlayer
{
    /// <summary>He calls what the buy buttons call, since they are spread over the whole game, and taps OK on the store's sheet.</summary>
    private void TakeOffers()
    {
        foreach (var product in DataTable.I.GetShopDataList().Where(IsOffered))
        {
            User.Purchase(product);
            hand.Pause();
            hand.Tap(Front.I.PopupRoot, $"{nameof(UIStoreSheet)}/OkButton");
        }
    }

    private static bool IsOffered(ShopData product) =>
        product is { IsActive: true, PaymentMethod: eShopPaymentMethod.Cash }
        && ShopManager.Store.IsInStock(product) && !ShopManager.I.IsSoldOutForGood(product)
        && UserContainer.Shop.PackagesOf(product.Kind)?[product.TID] is not { IsAvailableForPurchase: false }
        && product.Kind switch
        {
            eShopProduct.Dia or eShopProduct.CurrencyPackage => true,
            eShopProduct.Costume => IsOpen(eContentUnlock.Costume)
                && UserContainer.Costume.Parts.Exists(costume => costume.Data.ShopTID == product.TID && costume.IsOnSale),
            eShopProduct.NormalPass => IsOpen(eContentUnlock.NormalPass) && !PassManager.I.CheckPassPaid(product.TID)
                && PassManager.I.CheckPassCondition(product),
            eShopProduct.VantorPass => IsOpen(eContentUnlock.VantorPass) && UserContainer.Pass.RunningSeason is { IsPaid: false } season
                && season.Group == product.TID,
            _ => UI.UIShop!.UIShopPackages.Any(cell => cell.Data == product && cell.IsActive),
        };
}
