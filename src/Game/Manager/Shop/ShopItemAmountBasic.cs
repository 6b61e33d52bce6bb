namespace Quorvan;

/// <summary>The amount of the row.</summary>
public sealed class ShopItemAmountBasic : IShopItemAmountModule
{
    public eShopItemAmountModule ModuleType => eShopItemAmountModule.Basic;

    public int GetAmount(ShopItemData content) => content.Amount;
}
