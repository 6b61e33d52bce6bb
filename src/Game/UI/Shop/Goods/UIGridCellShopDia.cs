/*
 * Sells one diamond product: Init ties the cell to it once, and Refresh redraws the bonus and the
 * price from the day's purchase count.
 */
namespace Quorvan;

/// <summary>A bundle of diamonds. The first purchase of each in a day is doubled.</summary>
public sealed class UIGridCellShopDia : Component
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image Picture = null!;
    [Bind] private readonly Text DiaText = null!;
    [Bind] private readonly Text BonusText = null!;
    [Bind] private readonly Node DoubleBonus = null!;
    [Bind] private readonly PriceButton BuyButton = null!;

    private ShopData Data = null!;
    private ShopItemData PackageData = null!;

    public void Init(ShopData product)
    {
        Data = product;
        // The first row is the whole bundle, so the product needs at least one content.
        PackageData = DataTable.I.GetShopItemDataList(product.TID)[0];
        Node.Name = $"{nameof(UIGridCellShopDia)}_{product.TID}";
        NameText.Key = product.NameKey;
        Picture.Sprite = GameDef.GetShopSprite(PackageData.IconName);
        // Added, not replaced, so Init may run only once on a cell.
        BuyButton.Clicked += () => UserContainer.I.Purchase(product);
        Refresh();
    }

    public void Refresh()
    {
        // With an amount of 100, a count of 0 shows 100 and +100, and a count of 1 shows 100 with
        // no bonus.
        bool isDoubled = UserContainer.Shop.PurchaseCounts[Data.TID] == 0;
        DoubleBonus.SetActive(isDoubled);
        DiaText.Content = $"{PackageData.Amount}";
        BonusText.Content = isDoubled ? $"+{PackageData.Amount}" : "";
        BuyButton.SetPrice(Data);
    }
}
