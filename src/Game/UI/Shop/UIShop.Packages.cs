/*
 * Makes a cell for each package row, puts it below the root of its kind and decides which cells
 * show. CreatePackage fills the shared list while the shop loads, and the other methods work on
 * that list. UnlockPackage applies IsOnSale to each cell, which joins the unlock rule with the
 * records of purchases and lasting effects. Refresh methods redraw the cells but do not change
 * which of them are on sale.
 */
namespace Quorvan;

// The package cells, which are made once, and the rule for which of them show.
public sealed partial class UIShop
{
    [Bind] private readonly Node GoldShopRoot = null!;
    [Bind] private readonly Node SpecialPackageRoot = null!;
    [Bind] private readonly Node DailyPackageRoot = null!;
    [Bind] private readonly Node EventPackageRoot = null!;

    /// <summary>
    /// Empty until the first cells have loaded, so that refreshing or unlocking before then does
    /// nothing.
    /// </summary>
    private readonly List<UIShopPackage> packages = [];

    /// <summary>In the order of their rows' <see cref="ShopData.Order"/>.</summary>
    public IReadOnlyList<UIShopPackage> UIShopPackages => packages;

    /// <summary>Whether the player has come far enough for a row.</summary>
    public static bool CheckShopPackageActivity(ShopData product) => product.IsActive && product.UnlockKind switch
    {
        eContentUnlockCondition.None => true,
        eContentUnlockCondition.StageClear => UserContainer.Basic.HighestStage >= product.UnlockValue,
        eContentUnlockCondition.DiscoverFairy => UserContainer.Fairy.DiscoveredFairyLevel >= product.UnlockValue,
        eContentUnlockCondition.MeditationLevel => UserContainer.Meditation.Buffs.Exists(buff => buff.Level >= product.UnlockValue),
        eContentUnlockCondition.GachaGearLevel => UserContainer.Shop.Gachas[eCategory.Gear].Level >= product.UnlockValue,
        eContentUnlockCondition.GachaSkillLevel => UserContainer.Shop.Gachas[eCategory.Skill].Level >= product.UnlockValue,
        eContentUnlockCondition.GachaBuddyLevel => UserContainer.Shop.Gachas[eCategory.Buddy].Level >= product.UnlockValue,
        _ => false,
    };

    public void RefreshPackages() => packages.ForEach(cell => cell.Refresh());

    public void RefreshSpecialPackages(eItemEffect effect) =>
        packages.FindAll(cell => cell.Data.ItemEffect == effect).ForEach(cell => cell.Refresh());

    /// <summary>
    /// Null if the id is unknown, and also if its cell is of another type.
    /// </summary>
    public UIShopPackageDailyEvent? FindPackageById(int tid) => packages.Find(cell => cell.Data.TID == tid) as UIShopPackageDailyEvent;

    /// <summary>Decides anew which packages show.</summary>
    public void UnlockPackage()
    {
        foreach (var cell in packages)
        {
            // Set before the gold shop is looked at, since both its root and its announcement
            // follow this value.
            cell.IsActive = IsOnSale(cell.Data);
            if (cell.Data.Kind != eShopProduct.GoldShopPackage)
                continue;

            GoldShopRoot.SetActive(cell.IsActive);
            if (cell.IsActive)
                AnnounceGoldShop(cell.Data);
        }

        Node.RebuildLayout();
    }

    public void UnlockEventPackageTab()
    {
        // With the page closed nothing is lost: OnTab calls UnlockPackage when it opens.
        if (EventView.Node.IsActive)
            UnlockPackage();
    }

    /// <summary>Jumps to a package of the second page, or to the top if there is no such cell.</summary>
    public void SetScrollToPackage(int tid)
    {
        var content = PackageView.Content;
        // The positions read below are right only after the layout has taken in cells that were
        // just shown or hidden.
        content.RebuildLayout();
        var cell = packages.Find(cell => cell.Data.TID == tid && cell.Node.IsWithin(content));
        // The distance from the content's top edge down to the cell's. With the content's top at
        // 1000, its height 1000 and the cell's top at 700, the depth is 300 and the position 0.7.
        // Position 1 is the top.
        float depth = cell is null ? 0 : content.Rect.Max.Y - cell.Node.RectIn(content).Max.Y;
        PackageView.NormalizedPosition = 1 - depth / content.Size.Y;
    }

    private static bool IsOnSale(ShopData product)
    {
        // An unlock kind that the rule does not list, such as OnlyExpedition, ends here and is not
        // on sale in the shop.
        if (!CheckShopPackageActivity(product))
            return false;

        if (product.Kind == eShopProduct.EventPackage)
        {
            var record = UserContainer.Shop.EventPackage[product.TID];
            // Before its popup, a paid package stays hidden, as its time has not been started; a
            // free one shows at once. Afterwards the record alone decides.
            return record.IsShowedPopup ? record.IsAvailableForPurchase : product.IsFree;
        }

        // A missing effect gives null, which does not match the pattern and so counts as not
        // owned. An effect that will end leaves the package on sale.
        bool isOwnedForEver = UserContainer.Shop.ActivedItemEffects.GetValueOrDefault(product.ItemEffect) is { IsInfinity: true };
        return !isOwnedForEver && !ShopManager.I.IsSoldOutForGood(product);
    }

    /// <summary>Once in a game for each row.</summary>
    private void AnnounceGoldShop(ShopData product)
    {
        var record = UserContainer.Shop.GoldShopPackage[product.TID];
        if (record.IsShowedPopup)
            return;

        // Set when the popup is queued, not when it opens, or another UnlockPackage in the
        // meantime would queue it twice.
        record.IsShowedPopup = true;
        UI.EnqueuePopup<UINewGoldShop>(popup => popup.Show(product, () =>
        {
            // The gold shop lies on the first page, so that page must be open before the glide.
            SelectTab(eTab.Normal);
            ScrollToGoldShop();
        }));
    }

    /// <summary>Null for the kinds that are sold elsewhere.</summary>
    private AssetRequest? CreatePackage(ShopData product)
    {
        // The kind chooses the page too, since each root has its place in the layout.
        var parent = product.Kind switch
        {
            eShopProduct.SpecialPackage => SpecialPackageRoot,
            eShopProduct.DailyPackage => DailyPackageRoot,
            eShopProduct.EventPackage => EventPackageRoot,
            eShopProduct.GoldShopPackage => GoldShopRoot,
            _ => null,
        };
        if (parent is null)
            return null;

        return UI.Create<UIShopPackage>(product.PrefabName, parent, cell =>
        {
            cell.Node.Name = $"{product.PrefabName}_{product.TID}";
            // Comes before the cell joins the list, so that loops over the packages do not meet
            // one without its product.
            cell.Init(product);
            packages.Add(cell);
        });
    }
}
