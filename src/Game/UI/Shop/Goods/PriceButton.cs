/*
 * Turns a product's state into the look of one button, all of it in SetPrice, which has to be
 * called again whenever stock, limit or connection changes. Clicked passes its handlers straight
 * to the inner button.
 */
namespace Quorvan;

/// <summary>The face of a buy button: the price, or a sign that the store cannot be reached.</summary>
public sealed class PriceButton : Component
{
    [Bind(From.Self)] private readonly Button Button = null!;
    [Bind] private readonly Text PriceText = null!;
    [Bind] private readonly Node PriceIcon = null!;
    [Bind] private readonly Node NoInternetImage = null!;

    public event Action? Clicked
    {
        add => Button.Clicked += value;
        remove => Button.Clicked -= value;
    }

    /// <summary>Only a price in money needs the connection.</summary>
    public void SetPrice(ShopData product, bool isSoldOut = false)
    {
        // Being offline only swaps the price for the sign; the button can still be pressed, as
        // that depends on stock and limit alone.
        bool isUnknown = product is { IsFree: false, PaymentMethod: eShopPaymentMethod.Cash } && !Utility.ValidateInternetConnection();
        NoInternetImage.SetActive(isUnknown);
        PriceText.SetActive(!isUnknown);
        PriceIcon.SetActive(product is { IsFree: false, PaymentMethod: eShopPaymentMethod.Dia } && !isSoldOut);
        bool isInStock = ShopManager.Store.IsInStock(product);
        Button.IsInteractable = !isSoldOut && isInStock;
        Button.SetGrayscale(!Button.IsInteractable);
        // The order ranks the reasons: out of stock hides sold out, and sold out hides free.
        if (!isInStock)
            PriceText.Key = "store_next_week";
        else if (isSoldOut)
            PriceText.Key = "shop_normal0015";
        else if (product.IsFree)
            PriceText.Key = "common_free";
        else
            PriceText.Content = ShopManager.I.GetPrice(product);
    }
}
