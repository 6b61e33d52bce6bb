namespace Quorvan;

/// <summary>The shop's own rules: paying in diamonds, limited quantities, and amounts that grow with the player.</summary>
public sealed class ShopManager : Singleton<ShopManager>
{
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
            Toast.I.ShowKey("toast_0007");
            Scenes.Only<UIShop>()?.ScrollToDiaShop();
            return false;
        }

        UserContainer.I.Add(eCurrency.Dia, -price);
        return true;
    }

    /// <summary>Counts the purchase of a limited package. Those of the gold shop are limited by the plain purchase count instead.</summary>
    public void OnPurchased(ShopData product)
    {
        if (product is { SaleQuantity: > 0, Kind: not eShopProduct.GoldShopPackage })
            UserContainer.Shop.PackagesOf(product.Kind)?[product.TID].Purchased();
    }

    /// <summary>Puddings grow with the best clear of the pudding rush, and never fall below the row's amount.</summary>
    public int GetItemAmount(ShopItemData content)
    {
        if (content.AmountModule != eShopItemAmountModule.PuddingDungeon)
            return content.Amount;

        var rush = UserContainer.Dungeon.Dungeons[eBattleContent.PuddingRush];
        if (DataTable.I.GetDungeonData(rush.DisplayData.DungeonIdentifier, rush.HighestDifficulty) is not { } cleared)
            return content.Amount;

        int index = Math.Max(cleared.RewardTIDList.ToList().IndexOf(content.ItemTID), 0);
        return Math.Max(cleared.GetRewardValue(index, rush.HighestDifficulty) * content.AmountAdjustValue, content.Amount);
    }
}
