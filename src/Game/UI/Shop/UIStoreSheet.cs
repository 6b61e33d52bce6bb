/*
 * Asks the player to confirm a product and keeps the answer in IsAccepted. Show fills in name,
 * struck-out price and ration note; either button then hides the sheet, and cancelling leaves the
 * answer as it was.
 */
namespace Quorvan;

/// <summary>The slip on which the <see cref="LocalAppStore"/> names a product and says that it costs nothing.</summary>
public sealed class UIStoreSheet : UIBase
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text PriceText = null!;
    [Bind] private readonly Text RationText = null!;
    [Bind] private readonly Button OkButton = null!;
    [Bind] private readonly Button CancelButton = null!;

    public bool IsAccepted { get; private set; }

    public void Show(ShopData product)
    {
        NameText.Set("0", product.TID - UserVantorPassPart.SeasonOffset).Key = product.NameKey;
        PriceText.Content = $"<s>{ShopManager.I.GetPrice(product)}</s>";
        RationText.SetActive(product.IsRationed);
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CancelButton.Clicked += HideWeakly;
        OkButton.Clicked += () =>
        {
            // Taken before hiding, so the answer is there when the sheet goes. A tap while the
            // sheet may not be hidden does not count as a yes.
            IsAccepted = Hidable;
            HideWeakly();
        };
    }
}
