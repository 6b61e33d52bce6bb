namespace Quorvan;

/// <summary>Buys the paid track of a pass, and gives way to a mark once it is bought.</summary>
public sealed class PassBuyButton : Component
{
    [Bind] private readonly PriceButton BuyButton = null!;
    [Bind] private readonly Node CompleteText = null!;

    private ShopData data = null!;

    public void Refresh(ShopData pass)
    {
        data = pass;
        bool isPaid = PassManager.I.CheckPassPaid(pass.TID);
        BuyButton.SetActive(!isPaid);
        BuyButton.SetPrice(pass);
        CompleteText.SetActive(isPaid);
    }

    protected override void OnCreated() => BuyButton.Clicked += () => PassManager.I.Purchase(data);
}
