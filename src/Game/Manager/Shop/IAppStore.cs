namespace Quorvan;

/// <summary>Where products are paid for with money.</summary>
public interface IAppStore
{
    /// <summary>Answers whether the player has paid.</summary>
    Task<bool> BuyAsync(string pid);
}

/// <summary>There is no store, so nothing is ever paid.</summary>
public sealed class OfflineAppStore : IAppStore
{
    public Task<bool> BuyAsync(string pid) => Task.FromResult(false);
}
