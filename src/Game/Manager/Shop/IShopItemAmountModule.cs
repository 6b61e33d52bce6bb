namespace Quorvan;

/// <summary>A rule for how much of a content a purchase gives.</summary>
public interface IShopItemAmountModule
{
    eShopItemAmountModule ModuleType { get; }

    int GetAmount(ShopItemData content);
}
