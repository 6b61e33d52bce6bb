/*
 * Adds a tile for the product's first content to the shared package cell, then refreshes, since
 * the base Init sets no price.
 */
namespace Quorvan;

/// <summary>Hours of rest gold for diamonds.</summary>
public sealed class UIGoldShopPackage : UIShopPackage
{
    [Bind] private readonly UIGridCellShopItemSmall UIGridCellShopItemSmall = null!;

    public override void Init(ShopData product)
    {
        base.Init(product);
        UIGridCellShopItemSmall.Init(DataTable.I.GetShopItemDataList(product.TID)[0]);
        Refresh();
    }
}
