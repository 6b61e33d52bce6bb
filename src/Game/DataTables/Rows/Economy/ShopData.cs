namespace Quorvan;

/// <summary>A product: a bundle, package, pass, costume or lasting effect. A season's TID is 1000 and its number.</summary>
public sealed class ShopData : TableRow
{
    [TextKey("0")] public readonly string NameKey = "";
    [LayoutKey, Optional] public readonly string PrefabName = "";       // its view in the shop
    public readonly int SailRate;                                       // unused
    public readonly eShopPaymentMethod PaymentMethod;
    public readonly int Price;
    public readonly bool IsFree;
    public readonly string PID = "";                                    // the store's name for a cash product
    public readonly eShopTag Tag;
    public readonly int TagValue;                                       // how many times its price the contents are worth
    public readonly eShopProduct Kind;
    public readonly int Order;
    public readonly eContentUnlockCondition UnlockKind;                 // the event that makes it appear
    public readonly int UnlockValue;
    public readonly eDateTime SalePeriod;                               // after which SaleQuantity can be bought again; None: never
    public readonly eDateTime UnlockSalePeriod;                         // after which an offer may come back; None: never
    public readonly int SaleQuantity;
    public readonly eDateTime BonusPeriod;                              // of the first-purchase bonus
    public readonly int TimeLimit;                                      // of an event package
    public readonly int Group;                                          // of a pass: the number in "pass_normal_category_0001"
    public readonly eItemEffect ItemEffect;
    [Ref<ContentDateTimeData>, Optional] public readonly int DateTime;  // its season
    public readonly bool IsActive;

    /// <summary>Sold for money again and again, so the store hands it out once a week. A pass can only be bought once.</summary>
    public bool IsRationed => PaymentMethod == eShopPaymentMethod.Cash && (SaleQuantity == 0 || SalePeriod != eDateTime.None)
        && Kind is not (eShopProduct.NormalPass or eShopProduct.VantorPass);
}
