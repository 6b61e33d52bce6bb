/*
 * Shows one of three looks by the product's tag, or hides the whole node when it has none.
 */
namespace Quorvan;

/// <summary>The rosette on a product: a heart, "HOT", or what it is worth.</summary>
public sealed class UIShopTag : Component
{
    [Bind] private readonly Image TagImage = null!;
    [Bind] private readonly Image ValueImage = null!;
    [Bind] private readonly Text ValueLabel = null!;

    public void Set(ShopData product)
    {
        SetActive(product.Tag != eShopTag.None);
        if (product.Tag == eShopTag.None)
            return;

        // The sprite's name is built from the enum member's name, so Hot asks for
        // image_panel_shop_tag_hot; renaming a member changes the sprite asked for.
        TagImage.Sprite = GameDef.GetShopSprite($"image_panel_shop_tag_{product.Tag}".ToLowerInvariant());
        ValueImage.SetActive(product.Tag == eShopTag.Recommend);
        ValueLabel.SetActive(product.Tag != eShopTag.Recommend);
        ValueLabel.Key = product.Tag == eShopTag.Hot ? "shop_tag0001" : "shop_value";
        ValueLabel.Set("value", product.TagValue);
    }
}
