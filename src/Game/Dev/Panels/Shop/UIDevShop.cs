/*
 * Works on the shop record as a whole, and offers EndEffectIn and SetLevel to other code. SetLevel
 * turns a level into experience by adding up NeedExp until a row is above that level, so the rows
 * have to rise by level: with needs of 0, 10 and 30, level 3 gives 40. Unlocking doesn't touch the
 * packages; it gives the player the progress they ask for.
 */
namespace Quorvan;

/// <summary>Brings the event packages back or opens them, and lets bought effects run out.</summary>
public sealed class UIDevShop : UIDevPopupBase
{
    private static readonly TimeSpan Soon = TimeSpan.FromSeconds(5);

    [Bind] private readonly Button ResetAllEventPackageButton = null!;
    [Bind] private readonly Button UnlockAllEventPackageButton = null!;
    [Bind] private readonly Button Set5SecondsFairyBlessingButton = null!;
    [Bind] private readonly Button Set5SecondsRemoveAllAdsButton = null!;

    /// <summary>Nothing happens unless the player has the effect.</summary>
    public static void EndEffectIn(eItemEffect effect, TimeSpan time)
    {
        if (!UserContainer.Shop.ActivedItemEffects.TryGetValue(effect, out var active))
            return;

        // Counts from now whatever time was left, so it can lengthen an effect as well as cut it
        // short.
        active.EndTime = Clock.Now + time;
        if (effect == eItemEffect.FairyBlessing)
            UI.I.RefreshFairyBlessing();
        else
            UI.UIShop?.RefreshSpecialPackages(effect);
    }

    /// <summary>Gives a kind of draw just the experience of that level.</summary>
    public static void SetLevel(eCategory category, int level) => UserContainer.Shop.Gachas[category]
        .SetExp(DataTable.I.GetGachaDataList(category)!.TakeWhile(row => row.Level <= level).Sum(row => row.NeedExp));

    protected override void Start()
    {
        ResetAllEventPackageButton.Clicked += () => UserContainer.Shop.ResetAllEventPackagePaid();
        UnlockAllEventPackageButton.Clicked += UnlockEventPackages;
        Set5SecondsFairyBlessingButton.Clicked += () => EndEffectIn(eItemEffect.FairyBlessing, Soon);
        Set5SecondsRemoveAllAdsButton.Clicked += () => EndEffectIn(eItemEffect.RemoveAds, Soon);
    }

    /// <summary>
    /// Each row overwrites what an earlier one with the same condition set, so of 10 and then 30,
    /// 30 stays; the order of the rows matters. Conditions not listed are passed over.
    /// </summary>
    private static void UnlockEventPackages()
    {
        foreach (var package in DataTable.I.GetShopDataList().Where(row => row.Kind == eShopProduct.EventPackage))
        {
            switch (package.UnlockKind)
            {
                case eContentUnlockCondition.StageClear: UserContainer.Basic.HighestStage = package.UnlockValue; break;
                case eContentUnlockCondition.GachaGearLevel: SetLevel(eCategory.Gear, package.UnlockValue); break;
                case eContentUnlockCondition.GachaSkillLevel: SetLevel(eCategory.Skill, package.UnlockValue); break;
                case eContentUnlockCondition.GachaBuddyLevel: SetLevel(eCategory.Buddy, package.UnlockValue); break;
            }
        }
    }
}
