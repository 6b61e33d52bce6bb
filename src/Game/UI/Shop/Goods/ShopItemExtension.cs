/*
 * Translates rows of shop and reward data into what the cells draw and open. GetCategory is the
 * hinge: GetPackageFrame and ShowDetail pass its answer, with the item's id, to GetItemPart to
 * find the gear, skill or buddy behind a content.
 */
namespace Quorvan;

/// <summary>How the contents of products look, and what a tap on one opens.</summary>
public static class ShopItemExtension
{
    /// <summary>None for what is no gear, skill or buddy.</summary>
    public static eCategory GetCategory(this ShopItemData content) => content.Kind switch
    {
        eShopItem.Gear => eCategory.Gear,
        eShopItem.Skill => eCategory.Skill,
        eShopItem.Buddy => eCategory.Buddy,
        _ => eCategory.None,
    };

    /// <inheritdoc cref="GetCategory"/>
    public static eCategory GetRewardCategory(this GachaLevelUpRewardData reward) => reward.RewardType switch
    {
        eReward.Gear => eCategory.Gear,
        eReward.Skill => eCategory.Skill,
        eReward.Buddy => eCategory.Buddy,
        _ => eCategory.None,
    };

    /// <summary>
    /// A content without item data counts as eCurrency.None instead of failing.
    /// </summary>
    public static eCurrency GetCurrency(this ShopItemData content) => content.GetItemData()?.GetCurrencyType() ?? eCurrency.None;

    /// <summary>The ground of an offer, by the grade of its first content.</summary>
    public static Sprite? GetPackageFrame(this ShopData product)
    {
        // Without a first content or a part for it the grade stays null, which falls to the normal
        // frame, as does any grade but Legendary and Epic.
        var first = DataTable.I.GetShopItemDataList(product.TID).FirstOrDefault();
        var grade = first is null ? null : UserContainer.I.GetItemPart(first.GetCategory(), first.ItemTID)?.Grade;
        return GameDef.GetShopSprite(grade switch
        {
            eGrade.Legendary => DataTable.Info.ShopPackageFrameLegendary,
            eGrade.Epic => DataTable.Info.ShopPackageFrameEpic,
            _ => DataTable.Info.ShopPackageFrameNormal,
        });
    }

    /// <summary>
    /// The type of the part found picks the popup. Anything else opens the plain description if it
    /// has one, and otherwise a tap does nothing.
    /// </summary>
    public static void ShowDetail(this ShopItemData content)
    {
        var item = UserContainer.I.GetItemPart(content.GetCategory(), content.ItemTID);
        if (item is UserGearPart gear)
            UI.ShowPopup<UIGearDetail>(popup => popup.Show(gear.Data, isDescPopup: true));
        else if (item is UserSkillPart skill)
            UI.ShowPopup<UISkillDetail>(popup => popup.Show(skill.Data, isSlot: false, isDescPopup: true));
        else if (item is UserBuddyPart buddy)
            UI.ShowPopup<UIBuddyDetail>(popup => popup.Show(buddy.Data, isSlot: false, isDescPopup: true));
        else if (content.HasNameDesc())
            UI.ShowPopup<UIPopupItemDesc>(popup => popup.Show(content));
    }
}
