namespace Quorvan;

/// <summary>A package that can be bought only so often in a period.</summary>
public sealed class UserShopPackagePart
{
    public int TID;
    public int TimesPurchased;

    /// <summary>A free package can be taken again from then on.</summary>
    public DateTime NextPurchaseTime;

    // An event package is offered from its appearance to its limit, and may return from its reset time on; the minimum time is never.
    public DateTime AppearTime;
    public DateTime PurchaseTimeLimit;
    public DateTime PurchaseResetTime;
    public bool IsShowedPopup;

    /// <summary>What a free daily package has drawn to give this time.</summary>
    public List<int> FreePackageShopItemTIDs = [];

    public ShopData Data => DataTable.I.GetShopData(TID)!;

    /// <summary>None too if it was bought more often than it is sold by now.</summary>
    public int TimesLeft => Math.Max(Data.SaleQuantity - TimesPurchased, 0);

    public bool IsPurchaseLimitReached => TimesLeft == 0;

    public bool IsAvailableForPurchase =>
        !IsPurchaseLimitReached && !(Data.IsFree && Clock.Now < NextPurchaseTime) && !(IsShowedPopup && Clock.Now > PurchaseTimeLimit);

    public void Purchased()
    {
        TimesPurchased++;
        if (Data.IsFree)
            NextPurchaseTime = Clock.Now.AddHours(DataTable.Info.ShopFreeDailyPackageCooldownHour);
    }

    /// <summary>At the daily reset.</summary>
    public void Reset()
    {
        if (Data.IsFree)
        {
            TimesPurchased = 0;
            NextPurchaseTime = Clock.Now;
            FreePackageShopItemTIDs.Clear();
        }
        else if (Data.Kind != eShopProduct.EventPackage)
        {
            // What the store is out of stays sold.
            if (ShopManager.Store.IsInStock(Data))
                TimesPurchased = 0;
        }
        else if (IsShowedPopup && PurchaseResetTime != DateTime.MinValue && Clock.LocalNow.Date >= Clock.ToLocal(PurchaseResetTime).Date)
        {
            TimesPurchased = 0;
            IsShowedPopup = false;
        }
    }

    public void AppearEventPackage(int days)
    {
        AppearTime = Clock.Now;
        PurchaseTimeLimit = Clock.Now.AddDays(days);
        IsShowedPopup = true;
        PurchaseResetTime = Data.UnlockSalePeriod == eDateTime.None ? default : Clock.Now.AddDays(Data.UnlockSalePeriod.ConvertToDays());
    }

    /// <summary>A cheat: a free package need not be waited for.</summary>
    public void ResetTimer()
    {
        if (Data.IsFree)
            NextPurchaseTime = Clock.Now.AddSeconds(1);
    }

    /// <summary>A cheat: a paid offer has never appeared.</summary>
    public void ResetEventPackage()
    {
        if (!Data.IsFree)
        {
            PurchaseTimeLimit = default;
            IsShowedPopup = false;
            TimesPurchased = 0;
        }
    }
}
