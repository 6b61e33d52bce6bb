/*
 * Shows either a shop content or a bundle from a pass, each through its own Init. Only a shop
 * content is remembered, so that its amount can be worked out again whenever the tile is enabled.
 */
namespace Quorvan;

/// <summary>One content of a package as a tile with its amount. A tap tells more.</summary>
public sealed class UIGridCellShopItemSmall : Component
{
    [Bind] private readonly Image FrameImage = null!;
    /// <summary>
    /// Bound to the node of FrameImage, so the frame itself takes the tap.
    /// </summary>
    [Bind("FrameImage")] private readonly Button FrameButton = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text AmountText = null!;

    private ShopItemData? shopItemData;

    public void Init(ShopItemData content)
    {
        shopItemData = content;
        // GoodsFan runs Init again on cells it reuses, so the tap is set with SetListener and not
        // added to Clicked.
        FrameButton.SetListener(content.ShowDetail);
        AmountRefresh();

        // Gear, skills and buddies take frame and icon from the drawn item; the rest take the
        // frame of their currency.
        bool isGraded = content.GetCategory() != eCategory.None;
        var item = DrawnItem.Of(content.GetCategory(), content.ItemTID);
        FrameImage.Sprite = isGraded ? GameDef.Frames[item.Grade] : GameDef.GetFrame(content.GetCurrency());
        IconImage.Sprite = isGraded ? item.Icon : content.GetIcon();
    }

    public void Init(PassItemBundle bundle)
    {
        var item = bundle.First.GetItemData()!;
        FrameButton.IsEnabled = bundle.First.HasNameDesc();
        FrameButton.SetListener(() => UI.ShowPopup<UIPopupPassItemDesc>(popup => popup.Show(bundle.First, bundle.Amount)));
        FrameImage.Sprite = GameDef.GetFrame(item.GetCurrencyType());
        IconImage.Sprite = item.GetIcon();
        AmountText.Content = $"{bundle.Amount}";
    }

    /// <summary>Some amounts grow with the player.</summary>
    public void AmountRefresh() => AmountText.Content = shopItemData switch
    {
        { Kind: eShopItem.IdleRewardGold } => shopItemData.Amount + Localizing.Get("hour"),
        { Amount: > 0 } => $"{ShopManager.I.GetItemAmount(shopItemData)}",
        _ => "",
    };

    /// <summary>
    /// Enabling can come before Init, or on a tile that holds a bundle, and then there is no
    /// content to count.
    /// </summary>
    protected override void OnEnabled()
    {
        if (shopItemData is not null)
            AmountRefresh();
    }
}
