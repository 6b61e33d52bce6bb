/*
 * Draws a content or an effect line with the same layout: each Init first lets Prepare choose
 * which parts are seen, then fills just those that belong to its kind.
 */
namespace Quorvan;

/// <summary>A paper card in a market stall: one content, or one line of what a lasting effect gives.</summary>
public sealed class UIGridCellShopItem : Component
{
    [Bind] private readonly Button Card = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Image EffectIconImage = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text AmountText = null!;

    public void Init(ShopItemData content)
    {
        Prepare(content, isEffect: false);
        FrameImage.Sprite = GameDef.GetFrame(content.GetCurrency());
        IconImage.Sprite = content.GetIcon();
        AmountText.Content = $"x{content.Amount}";
    }

    /// <summary>
    /// The content is not drawn here; it only decides what a tap on the effect opens.
    /// </summary>
    public void Init(ShopItemEffectData effect, ShopItemData content)
    {
        Prepare(content, isEffect: true);
        EffectIconImage.Sprite = GameDef.GetShopSprite(effect.IconName);
        NameText.Key = effect.NameKey;
    }

    private void Prepare(ShopItemData content, bool isEffect)
    {
        // The handler is added to those already there, so each card takes one Init.
        Card.Clicked += content.ShowDetail;
        FrameImage.SetActive(!isEffect);
        AmountText.SetActive(!isEffect);
        EffectIconImage.SetActive(isEffect);
        NameText.SetActive(isEffect);
    }
}
