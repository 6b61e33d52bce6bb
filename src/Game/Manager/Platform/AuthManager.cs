namespace Quorvan;

/// <summary>Who is signed in. There is no sign-in yet, so nobody is, and the cloud copy stays untouched.</summary>
public sealed class AuthManager : Singleton<AuthManager>
{
    public string? PlayerId { get; set; }
    public bool IsSignedIn => PlayerId is not null;

    /// <summary>Held while the player chooses between two saves. Automatic saves stay local meanwhile: <c>Save(!CloudSaveLock)</c>.</summary>
    public bool CloudSaveLock { get; set; }
}
