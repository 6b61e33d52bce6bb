namespace Quorvan;

/// <summary>Where products are paid for with money. It knows them by the <see cref="ShopData.PID"/> of their rows.</summary>
public interface IAppStore
{
    /// <summary>Of the purchases that were paid for but not finished, oldest first. They outlast the program.</summary>
    IReadOnlyList<StoreReceipt> Receipts { get; }

    /// <summary>False for a product that was handed out this week and comes back in the next.</summary>
    bool IsInStock(ShopData product);

    /// <summary>Null for a product that it does not sell.</summary>
    StorePrice? GetPrice(string pid);

    /// <summary>Ends with null if the player has not paid. The answer may take any time.</summary>
    /// <exception cref="RequestFailedException">The store could not make the sale.</exception>
    Task<StoreReceipt?> BuyAsync(string pid);

    /// <summary>Forgets a receipt whose product the game has granted and saved.</summary>
    void Finish(StoreReceipt receipt);
}

/// <summary>A price in the player's currency, as a number and as the store writes it.</summary>
public readonly record struct StorePrice(decimal Amount, string Text);

/// <param name="Id">No two purchases have the same.</param>
public sealed record StoreReceipt(string Id, string PID);
