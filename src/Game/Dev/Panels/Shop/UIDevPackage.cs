/*
 * Offers different tools by the kind of row in the cell, chosen once in Start. A daily package can
 * have its gift or its timer reset, another free row resets the event package, and a priced row
 * gets an editor for its sale limit. That limit is typed or picked as a span from now; both end in
 * SetLimit, which stores it, shows it and calls on the shop, if there is one, to unlock packages.
 */
using System.Globalization;

namespace Quorvan;

/// <summary>For the package in whose cell it sits: its free gift, or the time until which it is on sale.</summary>
public sealed class UIDevPackage : UIDevPopupBase
{
    /// <summary>
    /// Used for both reading and writing. The slashes and colons stand for the culture's
    /// separators, so it needs InvariantCulture to come out as written.
    /// </summary>
    private const string TimeForm = "MM/dd/yyyy HH:mm:ss";

    [Bind(From.Above)] private readonly UIShopPackageDailyEvent package = null!;
    [Bind] private readonly Button ResetFreeGiftButton = null!;
    [Bind] private readonly Button ResetTimerFreeGiftButton = null!;
    [Bind] private readonly Button EvenePackageTimeLimitButton = null!;
    [Bind] private readonly Button Second5Button = null!;
    [Bind] private readonly Button Second30Button = null!;
    [Bind] private readonly Button Second60Button = null!;
    [Bind] private readonly Button HourButton = null!;
    [Bind] private readonly Button HalfDayButton = null!;
    [Bind] private readonly Button DayButton = null!;
    [Bind] private readonly Node EvenePackageTimeLimit = null!;
    [Bind] private readonly Node ChangeButtons = null!;
    [Bind] private readonly InputField EvenePackageTimeLimitText = null!;

    private static UserShopData Shop => UserContainer.Shop;
    private UserShopPackagePart Offer => Shop.EventPackage[package.Data.TID];

    protected override void Start()
    {
        var row = package.Data;
        bool isDaily = row.Kind == eShopProduct.DailyPackage;
        bool isOnSale = !isDaily && !row.IsFree;
        ResetFreeGiftButton.SetActive(isDaily);
        ResetTimerFreeGiftButton.SetActive(!isOnSale);
        EvenePackageTimeLimit.SetActive(isOnSale);
        ChangeButtons.SetActive(isOnSale);
        if (isOnSale)
        {
            WireTimeLimit();
        }
        else if (isDaily)
        {
            ResetTimerFreeGiftButton.Clicked += () => Shop.ResetFreeDailyPackageTimer(row.TID);
            Wire(ResetFreeGiftButton, () => Shop.ResetDailyPackage(row.TID), package.SetRandomItemFromFreePackage);
        }
        else
        {
            Wire(ResetTimerFreeGiftButton, () => Shop.ResetEventPackage(), package.Refresh);
        }
    }

    private void WireTimeLimit()
    {
        ShowLimit();
        EvenePackageTimeLimitButton.Clicked += TakeTypedLimit;
        Second5Button.Clicked += () => SellFor(TimeSpan.FromSeconds(5));
        Second30Button.Clicked += () => SellFor(TimeSpan.FromSeconds(30));
        Second60Button.Clicked += () => SellFor(TimeSpan.FromSeconds(60));
        HourButton.Clicked += () => SellFor(TimeSpan.FromHours(1));
        HalfDayButton.Clicked += () => SellFor(TimeSpan.FromHours(12));
        DayButton.Clicked += () => SellFor(TimeSpan.FromDays(1));
    }

    /// <summary>
    /// The text must fit TimeForm exactly, so a one-digit month is refused; then nothing is stored
    /// and the text stays as typed. A typed time is local and is converted before storing.
    /// </summary>
    private void TakeTypedLimit()
    {
        if (DateTime.TryParseExact(EvenePackageTimeLimitText.Value, TimeForm, CultureInfo.InvariantCulture, default, out var limit))
            SetLimit(Clock.FromLocal(limit));
    }

    /// <summary>
    /// The start is moved to now as well, so the sale runs from this moment for the given span.
    /// </summary>
    private void SellFor(TimeSpan time)
    {
        Offer.AppearTime = Clock.Now;
        SetLimit(Clock.Now + time);
    }

    private void SetLimit(DateTime limit)
    {
        Offer.PurchaseTimeLimit = limit;
        ShowLimit();
        UI.UIShop?.UnlockPackage();
    }

    /// <summary>
    /// Converts back to local time, the reverse of TakeTypedLimit, so that the shown text can be
    /// edited and read again.
    /// </summary>
    private void ShowLimit() =>
        EvenePackageTimeLimitText.Value = Clock.ToLocal(Offer.PurchaseTimeLimit).ToString(TimeForm, CultureInfo.InvariantCulture);
}
