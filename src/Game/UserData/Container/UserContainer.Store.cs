namespace Quorvan;

// Purchases for money. The store keeps a receipt until the grant is saved, so each arrives once, whenever the program ends.
public sealed partial class UserContainer
{
    /// <summary>Stored together with the grant, for a receipt that the store still has afterwards.</summary>
    private const string GrantedReceiptKey = "granted_receipt";

    /// <summary>The products that the store has not answered for yet.</summary>
    private readonly HashSet<int> openOrders = [];

    /// <summary>The store has not answered some order yet.</summary>
    public bool IsPurchasing => openOrders.Count > 0;

    /// <summary>Grants what was paid for but cut off before it arrived.</summary>
    public void DeliverReceipts()
    {
        foreach (var receipt in ShopManager.Store.Receipts)
        {
            if (DataTable.I.GetShopData(receipt.PID) is not { } product || openOrders.Contains(product.TID))
                continue;

            provideCallback = null;
            if (Deliver(receipt, product, isManual: false))
                Toast.I.ShowKey("store_delivered");
        }
    }

    private async Task BuyInStoreAsync(ShopData product)
    {
        // A second order could pass the product's limit before the first is counted.
        if (!openOrders.Add(product.TID))
        {
            Toast.I.ShowKey("store_waiting");
            return;
        }

        // Other things may be bought before the answer comes.
        var onProvided = provideCallback;
        var onRewardSeen = RewardPopupCallback;
        try
        {
            if (await ShopManager.Store.BuyAsync(product.PID) is not { } receipt)
                return;

            provideCallback = onProvided;
            RewardPopupCallback = onRewardSeen;
            Deliver(receipt, product, isManual: true);
        }
        catch (RequestFailedException failure)
        {
            FenwixLog.LogWarning($"[STORE] BuyAsync : {failure.Message}");
            Popup.I.Show("store_failed");
        }
        finally
        {
            openOrders.Remove(product.TID);
        }
    }

    /// <summary>Answers false for a receipt that had been granted already.</summary>
    private bool Deliver(StoreReceipt receipt, ShopData product, bool isManual)
    {
        bool isNew = Preferences.GetString(GrantedReceiptKey) != receipt.Id;
        if (isNew)
        {
            Preferences.SetString(GrantedReceiptKey, receipt.Id);
            OnPurchased(product.TID, isManual);
        }

        ShopManager.Store.Finish(receipt);
        return isNew;
    }
}
