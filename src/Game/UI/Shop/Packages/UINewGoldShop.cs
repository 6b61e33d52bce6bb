namespace Quorvan;

/// <summary>Tells that gold can be bought from now on. The offer in it works as in the shop.</summary>
public sealed class UINewGoldShop : UINewContent
{
    [Bind] private readonly UIGoldShopPackage UIGoldShopPackage = null!;

    private Action? onOk;

    /// <param name="onClosedByOk">Leads on to the offer's place in the shop.</param>
    public void Show(ShopData product, Action? onClosedByOk = null)
    {
        onOk = onClosedByOk;
        UIGoldShopPackage.Init(product);
        Announce();
    }

    protected override void OnClickOk()
    {
        Hide();
        onOk?.Invoke();
    }
}
