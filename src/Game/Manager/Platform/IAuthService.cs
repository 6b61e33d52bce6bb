namespace Quorvan;

/// <summary>Knows who the player is. A call may fail as those of <see cref="ICloudSave"/> do, and may never answer.</summary>
public interface IAuthService
{
    /// <param name="environment">"live" or "dev".</param>
    Task StartAsync(string environment);

    /// <summary>Resumes the device's own player or makes a new one, and tells his id; null where the service keeps no players.</summary>
    Task<string?> SignInAnonymouslyAsync();

    /// <summary>The identities that are linked to the signed-in player.</summary>
    Task<IReadOnlyList<AuthManager.eIdentity>> FetchIdentitiesAsync();
}

/// <summary>Signs nobody in, so the game is kept on this machine alone.</summary>
public sealed class OfflineAuthService : IAuthService
{
    public Task StartAsync(string environment) => Task.CompletedTask;

    public Task<string?> SignInAnonymouslyAsync() => Task.FromResult<string?>(null);

    public Task<IReadOnlyList<AuthManager.eIdentity>> FetchIdentitiesAsync() => Task.FromResult<IReadOnlyList<AuthManager.eIdentity>>([]);
}
