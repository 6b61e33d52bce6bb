namespace Quorvan;

/// <summary>Knows the rule behind each kind of amount. A new rule is added to the list here.</summary>
public static class ShopItemAmountModuleFactory
{
    /// <summary>A kind without a rule of its own gives the amount of the row.</summary>
    public static IShopItemAmountModule CreateModule(eShopItemAmountModule kind)
    {
        IShopItemAmountModule[] modules = [new ShopItemAmountBasic(), new ShopItemAmountPuddingDungeon()];
        return Array.Find(modules, module => module.ModuleType == kind) ?? modules[0];
    }
}
