/*
 * Shows a tip for one currency and, until the day's video is used, a button for it. Show stores
 * the package id and currency that SetUI and GiveReward rely on, so it has to come first; SetUI
 * can then be called again to redraw.
 */
namespace Quorvan;

/// <summary>The note under a currency's offer: where else it is found, and a little of it for one video a day.</summary>
public sealed class UIPopupCurrencyAD : Component
{
    [Bind] private readonly Image CurrencyImage = null!;
    [Bind] private readonly Text TipText = null!;
    [Bind] private readonly Button ADButton = null!;
    [Bind] private readonly Node NoInternetImageAD = null!;
    [Bind] private readonly Node UIIconAds = null!;
    [Bind] private readonly Image CurrencyImageAD = null!;
    [Bind] private readonly Text ADCountText = null!;

    private eCurrency currencyType;
    private int id;

    public void Show(int tid, eCurrency currency)
    {
        id = tid;
        currencyType = currency;
        SetUI();
        SetActive(true);
    }

    public void Hide() => SetActive(false);

    public void SetUI()
    {
        CurrencyImage.Sprite = currencyType.GetIcon();
        TipText.Key = currencyType.GetTipDescKey();

        bool isOnline = Utility.ValidateInternetConnection();
        NoInternetImageAD.SetActive(!isOnline);
        UIIconAds.SetActive(isOnline);
        CurrencyImageAD.SetActive(isOnline);
        CurrencyImageAD.Sprite = currencyType.GetIcon();
        ADCountText.SetActive(isOnline);
        ADCountText.Content = $"x{GetAdAmount()}";
        // Offline the button stays, without its amount, and a tap explains why no video plays.
        ADButton.SetListener(isOnline ? OfferVideo : () => Popup.I.ShowIcon("toast_0011"));
        ADButton.SetActive(!UserContainer.Shop.CurrencyPackageADState[id]);
    }

    /// <summary>
    /// Only SuperFenwix has an amount; any other currency gives 0.
    /// </summary>
    public int GetAdAmount() => currencyType == eCurrency.SuperFenwix ? DataTable.Info.SuperFenwixPackageADRewardAmount : 0;

    private void OfferVideo() => AdsPlayer.Offer($"CurrencyPackage_{currencyType}", GiveReward, reportsSpared: true);

    private void GiveReward()
    {
        UserContainer.I.ClearRewards();
        UserContainer.I.AddItem(currencyType.GetID(), GetAdAmount(), isManual: false);
        // A video that pays for yesterday leaves today's unused, so the state stays false and the
        // button remains.
        UserContainer.Shop.CurrencyPackageADState[id] = !AdsPlayer.I.IsPayingForYesterday;
        // The popup may be gone by the time the video ends; the state is stored all the same.
        ADButton.IfAlive()?.SetActive(AdsPlayer.I.IsPayingForYesterday);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect: false, withSFX: false));
    }
}
