namespace Quorvan;

/// <summary>
/// Knows who the player is. Each profile keeps the sign-in of one player in the preferences, and a call acts for that player.
/// A call may fail as those of <see cref="ICloudSave"/> do, and may never answer.
/// </summary>
public interface IAuthService
{
    /// <param name="environment">"live" or "dev"; each has players of its own.</param>
    Task StartAsync(string environment);

    /// <summary>The preference in which a profile's sign-in is kept.</summary>
    string SignInKey(string profile);

    /// <summary>Resumes the profile's player or makes a new one; null where the service keeps no players.</summary>
    Task<PlayerInfo?> SignInAnonymouslyAsync(string profile);

    /// <summary>Signs in to the owner of an identity; a free one gets a new player.</summary>
    Task<PlayerInfo> SignInWithAsync(string profile, AuthManager.eIdentity identity, string? token);

    /// <exception cref="AuthenticationException">Marked as already linked if the identity belongs to another player.</exception>
    Task<PlayerInfo> LinkAsync(string profile, AuthManager.eIdentity identity, string? token);

    Task<PlayerInfo> FetchPlayerInfoAsync(string profile);

    /// <summary>The player's save goes with him.</summary>
    /// <param name="heirProfile">Of the player into whom this one is merged: his other devices go on as that one.</param>
    /// <param name="copy">As for <see cref="ICloudSave.DeleteAllAsync"/>.</param>
    Task DeleteAccountAsync(string profile, string? heirProfile, string? copy = null);

    /// <summary>Makes anew what is damaged or missing, so that the profile's player can be signed in and his save be uploaded.</summary>
    Task RenewAsync(string profile);

    /// <summary>The profile forgets its sign-in.</summary>
    Task ForgetSignInAsync(string profile);

    /// <summary>The token of an identity whose passphrase is right; null if the name is unknown.</summary>
    Task<string?> ProveIdentityAsync(string name, string passphrase);

    /// <summary>Makes a new identity and gives its token.</summary>
    Task<string> CreateIdentityAsync(string name, string passphrase);
}

/// <param name="Identities">Those that are linked to the player; a guest has none.</param>
public sealed record PlayerInfo(string Id, IReadOnlyList<AuthManager.eIdentity> Identities);
