namespace Quorvan;

/// <summary>What a <see cref="UIPopupCurrencyPackage"/> shows beside its package.</summary>
[Flags]
public enum PopupOptions { None = 0, ShowAd = 1, ShowAutoRecharge = 2, ShowDiamondPurchase = 4 }

/// <summary>Offers a currency on the spot where it has run out.</summary>
public sealed class UIPopupCurrencyPackage : UIPackageOffer
{
    [Bind("TitleText")] private readonly Text UIShopPackagePopupTitleText = null!;
    [Bind] private readonly UIPopupCurrencyAD UIPopupCurrencyADTip = null!;

    public void Show(int tid, eCurrency currency, PopupOptions options, Action? onBought = null)
    {
        if (!Offer(tid, UserContainer.Shop.CurrencyPackage, onBought))
            return;

        UIShopPackagePopupTitleText.Key = currency.GetTipTitleKey();
        if (options.HasFlag(PopupOptions.ShowAd))
            UIPopupCurrencyADTip.Show(tid, currency);
        else
            UIPopupCurrencyADTip.Hide();
    }

    /// <summary>All packages are for sale again, and the video is back.</summary>
    public void ShowNewDay()
    {
        Refresh();
        if (UIPopupCurrencyADTip.IsActive)
            UIPopupCurrencyADTip.SetUI();
    }
}
