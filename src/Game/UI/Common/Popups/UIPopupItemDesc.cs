/*
 * Fills a description popup from either an item id with an amount or a product of the shop. Both
 * ways open the popup first and then set its texts, count, sprites and second line through the
 * same helpers. The item way keeps its data in itemDataBundle and goes through the virtual
 * RefreshItemInfo, which a subclass can replace; the shop way passes its data along directly and
 * leaves the bundle alone.
 */
namespace Quorvan;

/// <summary>Tells what an item, a currency or a product of the shop is.</summary>
public class UIPopupItemDesc : UIBase
{
    [Bind] private readonly Image itemFrame = null!;
    [Bind] private readonly Image itemIcon = null!;
    [Bind] private readonly Image costumeIcon = null!;
    [Bind] private readonly Node Description = null!;
    [Bind] private readonly Text itemNameText = null!;
    [Bind] private readonly Text itemDescText = null!;
    [Bind] private readonly Text itemDescText2 = null!;
    [Bind] private readonly Text itemCount = null!;

    protected (ItemData Item, int Amount) itemDataBundle { get; private set; }

    /// <param name="args">The variables "0", "1" and so on of the description.</param>
    public void Show(int tid, int amount, params string[] args)
    {
        // The id must be known to the table, because RefreshItemInfo reads the item's name without
        // a null check. The bundle has to be set before that call.
        itemDataBundle = (DataTable.I.GetItemData(tid)!, amount);
        Show(withTween: true);
        RefreshItemInfo();
        // The variables belong to the description whose key RefreshItemInfo has just set, so they
        // follow it.
        for (int i = 0; i < args.Length; i++)
            itemDescText.Set($"{i}", args[i]);
    }

    public void Show(ShopItemData data)
    {
        Show(withTween: true);
        SetItemTexts(data.GetNameKey(), data.GetDescKey());
        SetShopItemCountText(data);

        var currency = GetCurrencyType(data.GetItemData());
        SetItemSprites(currency, data.GetIcon());
        SetItemDesc2(currency);
    }

    /// <summary>
    /// No item counts as no currency, which makes SetItemSprites take the given icon and
    /// SetItemDesc2 hide the second line.
    /// </summary>
    protected static eCurrency GetCurrencyType(ItemData? item) => item?.GetCurrencyType() ?? eCurrency.None;

    protected virtual void RefreshItemInfo()
    {
        var (item, amount) = itemDataBundle;
        SetItemTexts(item.Name, item.Desc);
        SetItemCountText(amount);
        SetItemSprites(GetCurrencyType(item), item.GetIcon(isShopAtlas: true));
        SetItemDesc2(GetCurrencyType(item));
    }

    /// <summary>Only tickets have a second line: how many the player can draw at once.</summary>
    protected virtual void SetItemDesc2(eCurrency currency)
    {
        var category = currency switch
        {
            eCurrency.GachaGear => eCategory.Gear,
            eCurrency.GachaSkill => eCategory.Skill,
            eCurrency.GachaBuddy => eCategory.Buddy,
            _ => eCategory.None,
        };
        // The parent is switched, so whatever surrounds the text goes with it.
        itemDescText2.Node.Parent!.SetActive(category != eCategory.None);
        if (category != eCategory.None)
            itemDescText2.Set("number", UserContainer.Shop.Gachas[category].Numbers[eGachaQuantity.Large]);
    }

    protected void SetItemTexts(string nameKey, string descKey)
    {
        itemNameText.Key = nameKey;
        itemDescText.Key = descKey;
    }

    /// <param name="icon">For what is no currency.</param>
    protected void SetItemSprites(eCurrency currency, Sprite? icon)
    {
        itemFrame.Sprite = GameDef.GetFrame(currency);
        itemIcon.Sprite = currency == eCurrency.None ? icon : currency.GetIcon();
    }

    /// <summary>A costume shows its portrait on gold, and has no description.</summary>
    protected void SetCostume(CostumeData costume)
    {
        itemFrame.Sprite = GameDef.Frames[eGrade.Legendary];
        itemIcon.SetActive(false);
        costumeIcon.SetActive(true);
        costumeIcon.Sprite = costume.GetIcon();
        itemNameText.Key = costume.NameKey;
        Description.SetActive(false);
    }

    /// <summary>
    /// Zero or less becomes an empty text, which hides the parent of the count; 5 becomes "5".
    /// </summary>
    protected void SetItemCountText(int amount) => SetItemCountText(amount > 0 ? $"{amount}" : "");

    private void SetItemCountText(string count)
    {
        itemCount.Content = count;
        itemCount.Node.Parent!.SetActive(count != "");
    }

    private void SetShopItemCountText(ShopItemData data)
    {
        // An effect has nothing to count, so its 0 hides the count.
        int amount = data.Kind == eShopItem.ItemEffect ? 0 : ShopManager.I.GetItemAmount(data);
        if (data.Kind != eShopItem.IdleRewardGold)
        {
            SetItemCountText(amount);
            return;
        }

        // The amount is in hours here and GetIdleRewardGold takes minutes: an amount of 2 shows
        // the gold of 120 minutes, while the name and description are given "time" as 2. Their
        // keys were set earlier in Show.
        SetItemCountText(UserContainer.I.GetIdleRewardGold(amount * 60).ToText());
        itemNameText.Set("time", amount);
        itemDescText.Set("time", amount);
    }
}
