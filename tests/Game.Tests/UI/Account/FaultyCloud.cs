namespace Quorvan.Tests;

/// <summary>The real accounts and saves of a cloud folder, of whose calls a test can spoil one.</summary>
public sealed class FaultyCloud : IAuthService, ICloudSave
{
    private readonly FolderAuthService accounts;
    private readonly FolderCloudSave saves;

    /// <summary>Becomes the cloud of the current stage.</summary>
    public FaultyCloud(string folder)
    {
        var files = new CloudFolder("", folder) { IsInline = true };
        accounts = new FolderAuthService(files) { PassphraseRounds = 10 };
        saves = new FolderCloudSave(files);
        Stage.Provide<IAuthService>(this);
        Stage.Provide<ICloudSave>(this);
    }

    /// <summary>Picks the call to spoil, by its name; asked until it has said yes once.</summary>
    public Func<string, bool>? Spoils { get; set; }

    /// <summary>What that call ends with, undone. Without one it is done, but never answered.</summary>
    public Exception? Failure { get; set; }

    public bool HasSpoiled { get; private set; }

    public Task StartAsync(string environment) => accounts.StartAsync(environment);

    public string SignInKey(string profile) => accounts.SignInKey(profile);

    public Task<PlayerInfo?> SignInAnonymouslyAsync(string profile) => Call("resume", () => accounts.SignInAnonymouslyAsync(profile));

    public Task<PlayerInfo> SignInWithAsync(string profile, AuthManager.eIdentity identity, string? token) =>
        Call("sign in", () => accounts.SignInWithAsync(profile, identity, token));

    public Task<PlayerInfo> LinkAsync(string profile, AuthManager.eIdentity identity, string? token) =>
        Call("link", () => accounts.LinkAsync(profile, identity, token));

    public Task<PlayerInfo> FetchPlayerInfoAsync(string profile) => Call("fetch", () => accounts.FetchPlayerInfoAsync(profile));

    public Task DeleteAccountAsync(string profile, bool isMerged) =>
        Do("delete player", () => accounts.DeleteAccountAsync(profile, isMerged));

    public Task ForgetSignInAsync(string profile) => accounts.ForgetSignInAsync(profile);

    public Task<string?> ProveIdentityAsync(string name, string passphrase) => accounts.ProveIdentityAsync(name, passphrase);

    public Task<string> CreateIdentityAsync(string name, string passphrase) => accounts.CreateIdentityAsync(name, passphrase);

    public Task<List<string>> ListKeysAsync() => Call("list", saves.ListKeysAsync);

    public Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys) => Call("load", () => saves.LoadAsync(keys));

    public Task<Dictionary<string, string>> LoadAllAsync() => Call("load all", saves.LoadAllAsync);

    public Task SaveAsync(IReadOnlyDictionary<string, string> texts) => Do("save", () => saves.SaveAsync(texts));

    public Task DeleteAllAsync() => Do("delete save", saves.DeleteAllAsync);

    private Task<bool> Do(string name, Func<Task> call) => Call(name, async () =>
    {
        await call();
        return true;
    });

    private Task<T> Call<T>(string name, Func<Task<T>> call)
    {
        if (Spoils?.Invoke(name) != true)
            return call();

        Spoils = null;
        HasSpoiled = true;
        if (Failure is not null)
            return Task.FromException<T>(Failure);

        _ = call();
        return new TaskCompletionSource<T>().Task;
    }
}
