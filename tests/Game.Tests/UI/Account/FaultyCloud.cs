/*
 * Wraps a FolderCloud on a real folder and passes its calls on, except for one that a test has
 * chosen to fail or to leave unanswered. The constructor registers the object with the current
 * stage as both account service and cloud save, so the game reaches the folder through it. Calls
 * that can be spoiled go through Call, or through Do when they have no result; the others go
 * straight to the inner cloud and are not counted. A test sets Failure and Spoils before the call,
 * since both are read when it arrives, and looks at HasSpoiled afterwards.
 */
namespace Quorvan.Tests;

/// <summary>The real accounts and saves of a cloud folder, of whose calls a test can spoil one.</summary>
public sealed class FaultyCloud : IAuthService, ICloudSave
{
    private readonly FolderCloud cloud;

    /// <summary>Becomes the cloud of the current stage.</summary>
    public FaultyCloud(string folder)
    {
        Folder = Stage.Provide(new CloudFolder("", folder) { IsInline = true });
        // So few rounds keep the passphrase work short, as the tests make and prove many
        // identities.
        cloud = new FolderCloud(Folder) { PassphraseRounds = 10 };
        Stage.Provide<IAuthService>(this);
        Stage.Provide<ICloudSave>(this);
    }

    public CloudFolder Folder { get; }

    /// <summary>Picks the call to spoil, by its name; asked until it has said yes once.</summary>
    public Func<string, bool>? Spoils { get; set; }

    /// <summary>What that call ends with, undone. Without one it is done, but never answered.</summary>
    public Exception? Failure { get; set; }

    /// <summary>
    /// Stays true once set, so it tells of the whole life of this object and not of the latest
    /// call.
    /// </summary>
    public bool HasSpoiled { get; private set; }

    public string? LastCopy => cloud.LastCopy;

    public bool HasOwnCopy => cloud.HasOwnCopy;

    public bool HasLaterCopy => cloud.HasLaterCopy;

    public Task StartAsync(string environment) => cloud.StartAsync(environment);

    public string SignInKey(string profile) => cloud.SignInKey(profile);

    public Task<PlayerInfo?> SignInAnonymouslyAsync(string profile) => Call("resume", () => cloud.SignInAnonymouslyAsync(profile));

    public Task<PlayerInfo> SignInWithAsync(string profile, AuthManager.eIdentity identity, string? token) =>
        Call("sign in", () => cloud.SignInWithAsync(profile, identity, token));

    public Task<PlayerInfo> LinkAsync(string profile, AuthManager.eIdentity identity, string? token) =>
        Call("link", () => cloud.LinkAsync(profile, identity, token));

    public Task<PlayerInfo> FetchPlayerInfoAsync(string profile) => Call("fetch", () => cloud.FetchPlayerInfoAsync(profile));

    public Task DeleteAccountAsync(string profile, string? heirProfile, string? copy = null) =>
        Do("delete player", () => cloud.DeleteAccountAsync(profile, heirProfile, copy));

    public Task RenewAsync(string profile) => cloud.RenewAsync(profile);

    public Task ForgetSignInAsync(string profile) => cloud.ForgetSignInAsync(profile);

    public Task<string?> ProveIdentityAsync(string name, string passphrase) => cloud.ProveIdentityAsync(name, passphrase);

    public Task<string> CreateIdentityAsync(string name, string passphrase) => cloud.CreateIdentityAsync(name, passphrase);

    /// <summary>What the signed-in player's copy holds under a key.</summary>
    public string Load(string key) => cloud.LoadAllAsync().Result[key];

    public void AnnounceCopy() => cloud.AnnounceCopy();

    public void AcceptCopy() => cloud.AcceptCopy();

    public void LeaveCopies() => cloud.LeaveCopies();

    public Task<List<string>> ListKeysAsync() => Call("list", cloud.ListKeysAsync);

    public Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys) => Call("load", () => cloud.LoadAsync(keys));

    public Task<Dictionary<string, string>> LoadAllAsync() => Call("load all", cloud.LoadAllAsync);

    public Task SaveAsync(IReadOnlyDictionary<string, string> texts) => Do("save", () => cloud.SaveAsync(texts));

    public Task DeleteAllAsync(string? copy = null) => Do("delete save", () => cloud.DeleteAllAsync(copy));

    /// <summary>
    /// Gives a call without a result a dummy one, so that both kinds share Call. A failure of the
    /// inner call passes through the await unchanged.
    /// </summary>
    private Task<bool> Do(string name, Func<Task> call) => Call(name, async () =>
    {
        await call();
        return true;
    });

    private Task<T> Call<T>(string name, Func<Task<T>> call)
    {
        // With no predicate the comparison is null against true, so the call goes through.
        if (Spoils?.Invoke(name) != true)
            return call();

        // Cleared before anything else happens, so one predicate spoils at most one call.
        Spoils = null;
        HasSpoiled = true;
        // The inner call is never started here, so the folder stays as it was.
        if (Failure is not null)
            return Task.FromException<T>(Failure);

        // The work is started but its outcome dropped, and the caller gets a task that never
        // completes, as if the program had died right after the effect.
        _ = call();
        return new TaskCompletionSource<T>().Task;
    }
}
