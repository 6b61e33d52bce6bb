/*
 * Stands in for an account service by answering at once without keeping any state. Starting and
 * forgetting a sign-in succeed, a guest sign-in yields null for "no player", and the remaining
 * calls go through Refuse.
 */
namespace Quorvan;

/// <summary>Signs nobody in: for runs without a save folder, which keep nothing.</summary>
public sealed class OfflineAuthService : IAuthService
{
    public Task StartAsync(string environment) => Task.CompletedTask;

    public string SignInKey(string profile) => $"offline.{profile}.session_token";

    public Task<PlayerInfo?> SignInAnonymouslyAsync(string profile) => Task.FromResult<PlayerInfo?>(null);

    public Task<PlayerInfo> SignInWithAsync(string profile, AuthManager.eIdentity identity, string? token) => Refuse<PlayerInfo>();

    public Task<PlayerInfo> LinkAsync(string profile, AuthManager.eIdentity identity, string? token) => Refuse<PlayerInfo>();

    public Task<PlayerInfo> FetchPlayerInfoAsync(string profile) => Refuse<PlayerInfo>();

    public Task DeleteAccountAsync(string profile, string? heirProfile, string? copy) => Refuse<PlayerInfo>();

    public Task RenewAsync(string profile) => Refuse<PlayerInfo>();

    public Task ForgetSignInAsync(string profile) => Task.CompletedTask;

    public Task<string?> ProveIdentityAsync(string name, string passphrase) => Refuse<string?>();

    public Task<string> CreateIdentityAsync(string name, string passphrase) => Refuse<string>();

    /// <summary>
    /// The failure travels inside the returned task, so a caller meets the exception when it awaits
    /// and not at the call itself. T only fits the task to the caller's signature; no value is ever
    /// produced.
    /// </summary>
    private static Task<T> Refuse<T>() => Task.FromException<T>(new RequestFailedException(AccountErrors.Unreachable));
}
