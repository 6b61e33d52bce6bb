namespace Quorvan;

/// <summary>Tells that gold can be bought from now on. The offer in it works as in the shop.</summary>
public sealed class UINewGoldShop : UIBase
{
    [Bind] private readonly Button OkButton = null!;
    [Bind] private readonly UIGoldShopPackage UIGoldShopPackage = null!;

    public void Show(ShopData product, Action? onOk = null)
    {
        Show(withTween: true);
        UIGoldShopPackage.Init(product);
        OkButton.Clicked += Hide;
        OkButton.Clicked += onOk;
    }
}
