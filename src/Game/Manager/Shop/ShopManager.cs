namespace Quorvan;

/// <summary>The shop's own rules: prices, paying in diamonds, limited quantities, and amounts that grow with the player.</summary>
public sealed class ShopManager : Singleton<ShopManager>
{
    private readonly Dictionary<eShopItemAmountModule, IShopItemAmountModule> moduleCache = [];

    public static IAppStore Store => Stage.Service<IAppStore, LocalAppStore>();

    public void Purchase(ShopData product)
    {
        if (Pay(product.PaymentMethod, product.Price))
            UserContainer.I.OnPurchased(product.TID, true);
    }

    public bool Pay(eShopPaymentMethod method, int price)
    {
        if (method != eShopPaymentMethod.Dia)
            return false;

        if (!UserContainer.I.Check(eCurrency.Dia, price))
        {
            ShowDiaShortage();
            return false;
        }

        UserContainer.I.Add(eCurrency.Dia, -price);
        return true;
    }

    /// <summary>Says that diamonds are short and, if the shop is open, glides to its bundles.</summary>
    public void ShowDiaShortage()
    {
        Toast.I.ShowKey("toast_0007");
        UI.UIShop?.ScrollToDiaShop();
    }

    public void OnPurchased(ShopData product)
    {
        if (product.SaleQuantity > 0)
            SubtractPurchaseCount(product);
    }

    /// <summary>Counts a purchase in the package's record. The gold shop is limited by the plain purchase count instead.</summary>
    public void SubtractPurchaseCount(ShopData product)
    {
        if (product.Kind != eShopProduct.GoldShopPackage)
            UserContainer.Shop.PackagesOf(product.Kind)?[product.TID].Purchased();
    }

    /// <summary>Whether a row that can be bought only so often in the whole game has been.</summary>
    public bool IsSoldOutForGood(ShopData product) =>
        product is { SalePeriod: eDateTime.None, SaleQuantity: > 0 }
        && UserContainer.Shop.PurchaseCounts[product.TID] >= product.SaleQuantity;

    public string GetPrice(ShopData product) => product.PaymentMethod switch
    {
        eShopPaymentMethod.Dia => $"{product.Price}",
        eShopPaymentMethod.Cash => Store.GetPrice(product.PID)?.Text ?? "",
        _ => "",
    };

    public int GetItemAmount(ShopItemData content)
    {
        if (content.AmountModule == eShopItemAmountModule.None)
            return content.Amount;

        if (!moduleCache.TryGetValue(content.AmountModule, out var module))
            module = moduleCache[content.AmountModule] = ShopItemAmountModuleFactory.CreateModule(content.AmountModule);
        return module.GetAmount(content);
    }
}
