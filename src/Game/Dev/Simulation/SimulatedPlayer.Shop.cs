/*
 * Spends draws in a fixed order: for each open category the free video draw, the tickets and the
 * gift, and after all of them the diamonds. Every search goes through DrawButton and OpenShop,
 * which bring back the right tab if another is showing, so a search can be repeated after any tap.
 * The free packages are taken from two other pages, each only when its own badge is lit.
 */
namespace Quorvan;

// Draws for tickets, videos and diamonds, and the packages that cost nothing.
public sealed partial class SimulatedPlayer
{
    /// <summary>Half of his diamonds go into gear.</summary>
    private static readonly eCategory[] DrawOrder = [eCategory.Gear, eCategory.Skill, eCategory.Gear, eCategory.Buddy];

    /// <summary>
    /// Kept between visits, so that the turn goes on where the last visit stopped.
    /// </summary>
    private int paidDraws;

    /// <summary>
    /// Locked categories drop out but gear keeps both its places: without skills the order is gear,
    /// gear, buddy, so gear gets two draws of three.
    /// </summary>
    private static eCategory[] OpenDraws => [.. DrawOrder.Where(category => IsOpen(category switch
    {
        eCategory.Gear => eContentUnlock.Gear,
        eCategory.Skill => eContentUnlock.Skill,
        _ => eContentUnlock.BuddyGacha,
    }))];

    /// <summary>A newcomer does not think of the shop before a quest has sent him there.</summary>
    private static GuideQuestData FirstDrawQuest =>
        DataTable.I.GetGuideQuestDataList().First(row => DataTable.I.GetQuestPartData(row.PartTID)!.Kind == eQuest.Gacha);

    private void Draw()
    {
        if (GuideQuestObserver.I.Data.GetOrder() < FirstDrawQuest.GetOrder())
            return;

        var open = OpenDraws;
        // Gear stands twice in the order, but its tickets and gift need only one pass.
        foreach (var category in open.Distinct())
        {
            var record = UserContainer.Shop.Gachas[category];
            if (hand.WatchesVideos && record.AdsRemainedChance > 0 && record.AdsWaitingEndTime < Clock.Now)
                hand.Tap(hand.Open<UIShopGachaFree>(DrawButton(category, "FreeGachaButton")), "FreeGachaButton");

            TapAll(() => User.GetCurrency(category) > 0 ? DrawButton(category, "LargeGachaButton") : null);
            TapAll(() => record.IsSummonRewardAvailable ? DrawButton(category, "GiftButton") : null);
        }

        TapAll(() => User.Check(eCurrency.Dia, DataTable.Info.GachaLargeCost) ? DrawButton(NextPaidDraw(), "LargeGachaButton") : null);

        // A draw quest decides the category and leaves the turn as it is. Otherwise, with all four
        // places open, a count of 5 gives 5 % 4 = 1, which is skill.
        eCategory NextPaidDraw() => OpenQuest is { Kind: eQuest.Gacha } quest ? quest.SubKind_Category : open[paidDraws++ % open.Length];
    }

    private Node? DrawButton(eCategory category, string button) =>
        Hand.Find(OpenShop("NormalTab", "NormalView"), $"{nameof(UIGridCellShopGacha)}_{category}/{button}");

    /// <summary>
    /// The view tells which page is open, so the tab is tapped only when it is missing; null means
    /// the page could not be reached.
    /// </summary>
    private Node? OpenShop(string tab, string view)
    {
        var shop = UI.UIShop?.Node;
        if (OpenTab(UIGameTab.eTab.Shop) && Hand.Find(shop, view) is null)
            hand.Tap(shop, tab);
        return Hand.Find(shop, view);
    }

    private void ClaimFreePackages()
    {
        if (HasBadge(RedDot.KEY_DAILYPACKAGE_FREE))
            ClaimFreePackages(OpenShop("PackageTab", "PackageView"));

        if (HasBadge(RedDot.KEY_EVENTPACKAGE_FREE))
            ClaimFreePackages(OpenShop("EventTab", "EventView"));
    }

    private void ClaimFreePackages(Node? page)
    {
        foreach (var package in Hand.Shown<UIShopPackageDailyEvent>(page).Where(package => package.Data.IsFree))
            hand.Tap(package.Node, "BuyButton");
    }
}
