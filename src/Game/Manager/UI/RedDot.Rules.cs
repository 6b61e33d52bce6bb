/*
 * Finds the rule for a key and holds the helpers that the rules share to turn game state into
 * None, Normal or Ads. Nothing is stored here: Init and Check put the result into ActivedKeys.
 */
namespace Quorvan;

// What the rules of the badges have in common.
public sealed partial class RedDot
{
    private static UserContainer User => UserContainer.I;

    /// <summary>None for what is no key.</summary>
    public eType GetStatus(string key) => Badges.TryGetValue(key, out var status) ? status() : eType.None;

    /// <summary>
    /// Needs two unlocks, the Agit as a content and the Lab within it; either one missing gives
    /// None.
    /// </summary>
    public eType GetType_Lab()
    {
        var lab = UserContainer.Lab;
        bool isLabOpen = UserContainer.Basic.IsUnlock(eContentUnlock.Agit, (int)UIAgitKingdomContentLock.eKingdomType.Lab);
        if (!IsOpen(eContentUnlock.Agit) || !isLabOpen)
            return eType.None;

        // With nothing in progress, something researchable gives Normal. During a research, only
        // its end gives Normal, and a possible completion by video gives Ads.
        return lab.Progressing == 0 ? Of(lab.GetResearchableTID().Count > 0) : Of(lab.IsResearchFinished, lab.CanCompleteViaAD);
    }

    public eType GetType_Academy() => Of(UserContainer.Basic.IsUnlock(eContentUnlock.Agit)
        && (UserContainer.BattleAcademy.Payable(isUncommon: false) || UserContainer.BattleAcademy.Payable(isUncommon: true)));

    /// <summary>
    /// Normal wins over Ads: (true, true) gives Normal, (false, true) Ads, (false, false) None.
    /// </summary>
    private static eType Of(bool isWaiting, bool hasVideo = false) => isWaiting ? eType.Normal : hasVideo ? eType.Ads : eType.None;

    private static bool IsOpen(eContentUnlock content) => !ContentObserver.I.IsLock(content);

    /// <summary>
    /// The shop and the page within it must both be open before any package is looked at.
    /// </summary>
    private static bool HasFreePackage(eContentUnlock page, Dictionary<int, UserShopPackagePart> packages) =>
        !ContentObserver.I.IsLockObject(eContentUnlock.Shop) && !ContentObserver.I.IsLockObject(page)
        && packages.Values.Any(package => package.Data.IsFree && package.IsAvailableForPurchase);

    /// <summary>For a player who sees no videos, a video's chance is as good as a key.</summary>
    private static bool HasKey(eBattleContent type) =>
        DataTable.I.GetDungeonDisplayData(type)?.IsDungeonLock() == false && UserContainer.Dungeon.Dungeons[type] is var dungeon
        && (dungeon.UsableKeyCount > 0 || (dungeon.AdsRemainedChance > 0 && UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds)));
}
