using System.Globalization;

namespace Quorvan;

/// <summary>The store of this edition. It asks on a sheet of its own, charges nothing, and keeps its books in the preferences.</summary>
public class LocalAppStore : IAppStore
{
    private const decimal WonPerDollar = 1000;
    private const string SalesKey = "store_sales";
    private const string ReceiptPrefix = "store_receipt_";
    private const string RestockPrefix = "store_restock_";

    public IReadOnlyList<StoreReceipt> Receipts =>
    [
        .. Preferences.Keys
            .Where(key => key.StartsWith(ReceiptPrefix, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)
            .Select(key => new StoreReceipt(key[ReceiptPrefix.Length..], Preferences.GetString(key))),
    ];

    /// <summary>The product is out of stock until the next weekly reset.</summary>
    public static void MarkSold(ShopData product) => RestockAtReset(RestockPrefix + product.PID);

    /// <summary>Brings back at that reset whatever was sold while the clock ran ahead.</summary>
    public static void LimitRestockTimes()
    {
        foreach (string key in Preferences.Keys.Where(key => key.StartsWith(RestockPrefix, StringComparison.Ordinal)).ToList())
        {
            if (RestockTime(key[RestockPrefix.Length..]) > UserContainer.Basic.NextResetTime_Week)
                RestockAtReset(key);
        }
    }

    public virtual bool IsInStock(ShopData product) => !product.IsRationed || Clock.Now >= RestockTime(product.PID);

    /// <summary>The rows give prices in won.</summary>
    public StorePrice? GetPrice(string pid)
    {
        if (Find(pid) is not { } product)
            return null;

        bool isWon = Localization.Locale == "ko";
        decimal amount = isWon ? product.Price : product.Price / WonPerDollar;
        string digits = amount.ToString(decimal.IsInteger(amount) ? "N0" : "N2", CultureInfo.InvariantCulture);
        return new StorePrice(amount, isWon ? $"{digits}원" : $"${digits}");
    }

    public async Task<StoreReceipt?> BuyAsync(string pid)
    {
        var product = Find(pid) ?? throw new RequestFailedException($"The store has no product '{pid}'.");
        if (!IsInStock(product) || !await AskAsync(product))
            return null;

        if (product.IsRationed)
            MarkSold(product);

        int sale = Preferences.GetInt(SalesKey) + 1;
        var receipt = new StoreReceipt($"{sale:000000}", pid);
        Preferences.SetInt(SalesKey, sale);
        Preferences.SetString(ReceiptPrefix + receipt.Id, pid);
        Preferences.Flush();
        return receipt;
    }

    public void Finish(StoreReceipt receipt)
    {
        Preferences.DeleteKey(ReceiptPrefix + receipt.Id);
        Preferences.Flush();
    }

    /// <summary>Answers whether the player has said OK. A sheet that the scene takes away counts as cancelled.</summary>
    protected virtual async Task<bool> AskAsync(ShopData product)
    {
        UIStoreSheet? sheet = null;
        var request = Front.I.Create<UIStoreSheet>(isToast: false, loaded =>
        {
            sheet = loaded;
            loaded.Show(product);
        });
        await Tasks.Until(() => (request?.IsDone ?? true) && !sheet.IsAlive());
        return sheet?.IsAccepted ?? false;
    }

    private static ShopData? Find(string pid) =>
        DataTable.I.GetShopData(pid) is { PaymentMethod: eShopPaymentMethod.Cash } product ? product : null;

    private static void RestockAtReset(string key) => Preferences.SetString(key, UserContainer.Basic.NextResetTime_Week.ToString("o"));

    /// <summary>Some preferences hold the local time without its offset.</summary>
    private static DateTime RestockTime(string pid)
    {
        const DateTimeStyles Form = DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal;
        string text = Preferences.GetString(RestockPrefix + pid);
        return DateTime.TryParse(text, CultureInfo.InvariantCulture, Form, out var time) ? time : default;
    }
}
