/*
 * Builds the stall's cards from the contents of its product and follows the running time of the
 * effect it sells. Init sorts the contents: small ones go to the fan, plain ones get a card each,
 * and one with an effect gets a card for each row of that effect. It also remembers the effect's
 * content, which Refresh needs to look up the end time.
 */
namespace Quorvan;

/// <summary>A market stall that sells a lasting effect, and shows how long it still lasts.</summary>
public sealed class UIShopPackageSpecial : UIShopPackage
{
    [Bind] private readonly Node ExpireTime = null!;
    [Bind] private readonly TimeLeftText ExpireTimeText = null!;
    [Bind] private readonly Node ItemRoot = null!;
    [Bind] private readonly GoodsFan ItemSmallRoot = null!;

    /// <summary>
    /// Stays null for a product without an effect, and Refresh then hides the time. With several
    /// effects the last one counts.
    /// </summary>
    private ShopItemData? ItemEffectData;

    public override void Init(ShopData product)
    {
        base.Init(product);
        var contents = DataTable.I.GetShopItemDataList(product.TID);
        ItemSmallRoot.Show(contents.FindAll(content => content.IsSmall));

        var cards = new Cells<UIGridCellShopItem>(ItemRoot);
        foreach (var content in contents.Where(content => !content.IsSmall))
        {
            if (content.ItemEffect == eItemEffect.None)
            {
                cards.Add(card => card.Init(content));
                continue;
            }

            ItemEffectData = content;
            cards.Add(DataTable.I.GetShopItemEffectDataList(content.ItemEffect), (card, effect) => card.Init(effect, content));
        }

        // The width depends on the number of cards, so it is shared out once they are all there.
        cards.OnDone(ShareWidth);
        Refresh();
    }

    public override void Refresh()
    {
        base.Refresh();
        var effect = ItemEffectData is null ? null : UserContainer.Shop.ActivedItemEffects.GetValueOrDefault(ItemEffectData.ItemEffect);
        ExpireTime.SetActive(effect is not null);
        ExpireTimeText.End = effect?.EndTime ?? default;
    }

    private void ShareWidth()
    {
        // Three cards in a root 600 wide get 200 each; their heights stay.
        foreach (var card in ItemRoot.Children)
            card.Size = card.Size with { X = ItemRoot.Size.X / ItemRoot.Children.Count };
    }
}
