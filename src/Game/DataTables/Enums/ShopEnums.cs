namespace Quorvan;

/// <summary>The kind of a product, which decides its tab and its view.</summary>
public enum eShopProduct
{
    Dia, SpecialPackage, DailyPackage, EventPackage, NormalPass, VantorPass, CurrencyPackage, GoldShopPackage, Costume,
}

/// <summary>How a product is paid.</summary>
public enum eShopPaymentMethod { None, Cash, Dia, Max }

/// <summary>The badge on a product.</summary>
public enum eShopTag { None, Recommend, Hot, Value1, Value2, Value3, Max }

/// <summary>What a product holds.</summary>
public enum eShopItem { None, IdleRewardGold, Skill, Buddy, Gear, ItemEffect, NormalPass, Item, VantorPass, Costume, Max }

/// <summary>How an amount in a product is worked out; only PuddingDungeon changes it.</summary>
public enum eShopItemAmountModule { None, Basic, PuddingDungeon, Max }

/// <summary>A lasting effect that can be bought.</summary>
public enum eItemEffect { None = 0, RemoveAds = 1, FairyBlessing = 2, AutoMeditation = 3, Max }

/// <summary>The size of a draw; Free is paid with a video.</summary>
public enum eGachaQuantity { Free, Small, Large, Max }

/// <summary>The unit of a period.</summary>
public enum eDateTime { None = -1, Second, Minute, Hour, Day, Week, Month, Year, Max }
