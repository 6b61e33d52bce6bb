namespace Quorvan;

/// <summary>What the cells of all packages share: a name, a rosette and a buy button.</summary>
public abstract class UIShopPackage : Component
{
    [Bind] private readonly UIShopTag UIShopTag = null!;

    public ShopData Data { get; private set; } = null!;

    /// <summary>Whether the shop has it on sale. Setting it shows or hides the cell.</summary>
    public new bool IsActive
    {
        get;
        set
        {
            field = value;
            SetActive(value);
        }
    }

    [Bind] protected Text PackageName { get; private set; } = null!;
    [Bind] protected PriceButton BuyButton { get; private set; } = null!;

    protected virtual bool IsSoldOut => ShopManager.I.IsSoldOutForGood(Data);

    public virtual void Init(ShopData product)
    {
        Data = product;
        PackageName.Key = product.NameKey;
        UIShopTag.Set(product);
        BuyButton.Clicked += OnClickBuy;
    }

    public virtual void Refresh() => BuyButton.SetPrice(Data, IsSoldOut);

    protected virtual void OnPurchased() => Refresh();

    protected override void OnEnabled()
    {
        if (Data is not null)
            Refresh();
    }

    private void OnClickBuy() => UserContainer.I.Purchase(Data, (_, _) => this.IfAlive()?.OnPurchased());
}
