using System.Security.Cryptography;

namespace Quorvan;

/// <summary>
/// Accounts and saves in a <see cref="CloudFolder"/>. For each folder and profile the preferences keep the player's key, and the stamps
/// of the copies of his save that the local one follows: the last that this device has surely written or taken, and any that it has
/// tried to write since.
/// </summary>
public sealed class FolderCloud(CloudFolder folder) : IAuthService, ICloudSave
{
    private const string TokenKey = ".session_token", CopiesKey = TokenKey + ".copies";
    private const int MostTries = 50;

    /// <summary>Ends the stamp of a copy that the local save follows no more. Only its number still counts.</summary>
    private const char Left = '-';

    /// <summary>The identities whose passphrase was typed in this run, by their tokens.</summary>
    private readonly Dictionary<string, PassphraseIdentity> proved = [];

    private string? lastRead, announced;

    /// <summary>See <see cref="PassphraseIdentity"/>.</summary>
    public int PassphraseRounds { get; init; } = 600_000;

    public string? LastCopy => lastRead;

    public bool HasOwnCopy => OwnCopies.Contains(lastRead);

    public bool HasLaterCopy => string.CompareOrdinal(lastRead, OwnCopies.LastOrDefault()) > 0;

    private static string Profile => AuthManager.I.Profile;

    private string[] OwnCopies
    {
        get => Preferences.GetString(KeyOfCopies(Profile)).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => Preferences.SetString(KeyOfCopies(Profile), string.Join(' ', value));
    }

    public Task StartAsync(string environment)
    {
        folder.Environment = environment;
        return Task.CompletedTask;
    }

    public string SignInKey(string profile) => $"{folder.Id}.{profile}{TokenKey}";

    public async Task<PlayerInfo?> SignInAnonymouslyAsync(string profile)
    {
        await folder.ConnectAsync();
        byte[]? key = KeyOf(profile);
        return await KeepAsync(profile, files => CloudPlayer.Find(files, key) ?? CloudPlayer.Create(files));
    }

    public async Task<PlayerInfo> SignInWithAsync(string profile, AuthManager.eIdentity identity, string? token)
    {
        var named = IdentityOf(token);
        return await KeepAsync(profile, files =>
        {
            if (CloudPlayer.Find(files, named.ReadOwnerKey(files)) is { } owner)
                return owner;

            var player = CloudPlayer.Create(files);
            player.Link(identity, named);
            return player;
        });
    }

    public async Task<PlayerInfo> LinkAsync(string profile, AuthManager.eIdentity identity, string? token)
    {
        var named = IdentityOf(token);
        return await ServeAsync(profile, player => player.Link(identity, named));
    }

    public Task<PlayerInfo> FetchPlayerInfoAsync(string profile) => ServeAsync(profile, static player => player.Info);

    public async Task DeleteAccountAsync(string profile, string? heirProfile, string? copy)
    {
        byte[]? heirKey = heirProfile is null ? null : KeyOf(heirProfile);
        await ServeAsync(profile, player => player.Delete(heirKey), copy);
        await ForgetSignInAsync(profile);
    }

    public Task ForgetSignInAsync(string profile)
    {
        Preferences.DeleteKey(SignInKey(profile));
        Preferences.DeleteKey(KeyOfCopies(profile));
        return Task.CompletedTask;
    }

    public async Task<string?> ProveIdentityAsync(string name, string passphrase)
    {
        var identity = new PassphraseIdentity(name, passphrase, PassphraseRounds);
        await folder.ConnectAsync();
        return await folder.Serve(identity.ReadOwnerKey) is null ? null : IssueToken(identity);
    }

    public async Task<string> CreateIdentityAsync(string name, string passphrase)
    {
        var identity = new PassphraseIdentity(name, passphrase, PassphraseRounds);
        await folder.ConnectAsync();
        return await folder.Serve(files => files.Read(identity.FileName)) is null
            ? IssueToken(identity)
            : throw new AuthenticationException(AccountErrors.NameTaken);
    }

    public async Task RenewAsync(string profile)
    {
        await folder.ClaimAsync();
        if (KeyOf(profile) is not { } key)
            return;

        // What lies here now may be an older copy, or nothing. If the former ones come back, they must not count as this device's own.
        string? present = await folder.Serve(files => new CloudPlayer(files, key).FindLastHeir().Renew(forgetsSave: false));
        if (!OwnCopies.Contains(present))
            Leave(KeyOfCopies(profile));
    }

    public async Task<List<string>> ListKeysAsync() => [.. (await ReadAsync(OwnCopies)).Keys];

    public async Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys) =>
        (await LoadAllAsync()).Where(entry => keys.Contains(entry.Key)).ToDictionary();

    public Task<Dictionary<string, string>> LoadAllAsync() => ReadAsync([]);

    public void AnnounceCopy()
    {
        string[] own = OwnCopies;
        announced = Seal.StampAfter(own.Append(lastRead).Max(StringComparer.Ordinal));
        OwnCopies = [.. own.Take(1), .. own.Skip(1).TakeLast(MostTries), announced];
    }

    public void AcceptCopy() => OwnCopies = [lastRead!];

    public void LeaveCopies()
    {
        // In a merge the player gives up the save of the device's own player, so the copy of that one may still be replaced.
        string? given = AuthManager.I.IsMerging ? KeyOfCopies(AuthManager.DefaultProfile) : null;
        foreach (string key in Preferences.Keys.Where(key => key.EndsWith(CopiesKey, StringComparison.Ordinal) && key != given).ToArray())
            Leave(key);
    }

    public async Task SaveAsync(IReadOnlyDictionary<string, string> texts)
    {
        if (announced is null)
            AnnounceCopy();
        string stamp = announced!;
        string[] own = OwnCopies;
        announced = null;

        // If this fails, the copy may have arrived all the same: a network can lose the answer alone. So its stamp stays.
        lastRead = await ServeAsync(Profile, player => player.WriteSave(texts, stamp, own));
        OwnCopies = OwnCopies[Math.Max(0, Array.IndexOf(OwnCopies, stamp))..];
    }

    public Task DeleteAllAsync(string? copy) => ServeAsync(Profile, static player => player.Renew(forgetsSave: true), copy);

    private static void Leave(string copiesKey)
    {
        if (Preferences.GetString(copiesKey) is [.., not Left] copies)
            Preferences.SetString(copiesKey, copies.Split(' ')[^1] + Left);
    }

    private string KeyOfCopies(string profile) => $"{folder.Id}.{profile}{CopiesKey}";

    private byte[]? KeyOf(string profile) =>
        Preferences.GetString(SignInKey(profile)) is { Length: 2 * Seal.KeyBytes } token && token.All(char.IsAsciiHexDigit)
            ? Convert.FromHexString(token)
            : null;

    private async Task<PlayerInfo> KeepAsync(string profile, Func<CloudFiles, CloudPlayer> find)
    {
        var (player, info) = await folder.Serve(files => find(files) is var player ? (player, player.Info) : default);
        Preferences.SetString(SignInKey(profile), Convert.ToHexString(player.Key));
        if (player.FirstCopy is { } copy)
            Preferences.SetString(KeyOfCopies(profile), copy);
        Preferences.Flush();
        return info;
    }

    private string IssueToken(PassphraseIdentity identity)
    {
        string token = RandomNumberGenerator.GetHexString(32);
        proved[token] = identity;
        return token;
    }

    private PassphraseIdentity IdentityOf(string? token) =>
        proved.GetValueOrDefault(token ?? "") ?? throw new AuthenticationException(AccountErrors.NoIdentity);

    private async Task<Dictionary<string, string>> ReadAsync(string[] own)
    {
        (lastRead, var texts) = await ServeAsync(Profile, player => player.ReadSave(own));
        return texts;
    }

    /// <summary>Acts for the player of the profile.</summary>
    /// <param name="copy">Unless it is null, the call fails if the player's save is another one by now.</param>
    private async Task<T> ServeAsync<T>(string profile, Func<CloudPlayer, T> call, string? copy = null)
    {
        byte[] key = KeyOf(profile) ?? throw new AuthenticationException(AccountErrors.SignedOut);
        return await folder.Serve(files =>
        {
            var player = new CloudPlayer(files, key);
            if (player.IsDeleted)
                throw new AuthenticationException(AccountErrors.Deleted);

            return copy is null || copy == player.Copy ? call(player) : throw new CloudSaveException(AccountErrors.OtherCopy);
        });
    }
}
