namespace Quorvan;

/// <summary>One thing in a product.</summary>
public sealed class ShopItemData : TableRow
{
    [Ref<ShopData>] public readonly int ShopTID;
    [TextKey("time"), Optional] public readonly string NameKey = "";  // an Item takes name, description and icon from its own row
    [TextKey("time"), Optional] public readonly string DescKey = "";
    public readonly eShopItem Kind;
    public readonly eItemEffect ItemEffect;
    public readonly int ItemTID;                                      // an item, or the gear, skill or buddy of those kinds
    [Signed] public readonly int Amount;                              // hours for idle gold; days for an effect, -1 for ever
    public readonly eShopItemAmountModule AmountModule;
    public readonly int AmountAdjustValue;                            // the module's parameter
    public readonly int Probability;                                  // a weight; where a product has any, one of its rows is drawn
    public readonly bool IsSmall;                                     // shown as an extra
    [SpriteKey("Shop"), Optional] public readonly string IconName = "";
}
