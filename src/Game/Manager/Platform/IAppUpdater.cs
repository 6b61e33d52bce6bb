namespace Quorvan;

/// <summary>The store's way of replacing the running game by a newer one.</summary>
public interface IAppUpdater
{
    /// <exception cref="RequestFailedException">The store was not reached.</exception>
    Task<bool> IsUpdateAvailableAsync();

    /// <summary>Ends with false if the update has failed.</summary>
    Task<bool> UpdateAsync();
}

/// <summary>For a game that came through no store.</summary>
public sealed class NoAppUpdater : IAppUpdater
{
    public Task<bool> IsUpdateAvailableAsync() => Task.FromResult(false);

    public Task<bool> UpdateAsync() => Task.FromResult(false);
}
