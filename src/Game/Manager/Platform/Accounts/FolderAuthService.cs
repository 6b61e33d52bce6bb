using System.Security.Cryptography;

namespace Quorvan;

/// <summary>The accounts of a <see cref="CloudFolder"/>. An identity is a name with a passphrase.</summary>
public sealed class FolderAuthService(CloudFolder folder) : IAuthService
{
    /// <summary>The identities that were proved in this run, by their tokens.</summary>
    private readonly Dictionary<string, string> proved = [];

    /// <summary>How slow the hash of a new passphrase is made, against guessing.</summary>
    public int PassphraseRounds { get; init; } = 600_000;

    public Task StartAsync(string environment)
    {
        folder.Environment = environment;
        return Task.CompletedTask;
    }

    public string SignInKey(string profile) => $"{folder.ProjectId}.{profile}.session_token";

    public async Task<PlayerInfo?> SignInAnonymouslyAsync(string profile)
    {
        string token = TokenOf(profile);
        if (await Serve(book => Resume(book, token)) is { } session)
            return Keep(profile, session);

        // As a guest again at the next try; the local save is then uploaded anew.
        Preferences.DeleteKey(SignInKey(profile));
        throw new AuthenticationException(AccountErrors.SignedOut);
    }

    public async Task<PlayerInfo> SignInWithAsync(string profile, AuthManager.eIdentity identity, string? token)
    {
        string key = IdentityOf(token);
        string earlier = TokenOf(profile);
        return Keep(profile, await Serve(book =>
        {
            if (book.OwnerOf(key) is not { } player)
                book.Link(player = book.CreatePlayer(), identity, key);
            return Open(book, player, earlier);
        }));
    }

    public async Task<PlayerInfo> LinkAsync(string profile, AuthManager.eIdentity identity, string? token)
    {
        string key = IdentityOf(token);
        return await ServePlayer(profile, (book, player) => book.Link(player, identity, key));
    }

    public Task<PlayerInfo> FetchPlayerInfoAsync(string profile) => ServePlayer(profile, static (_, _) => { });

    public async Task DeleteAccountAsync(string profile, bool isMerged)
    {
        await ServePlayer(profile, (book, player) => book.Delete(player, keepsClaims: isMerged));
        Preferences.DeleteKey(SignInKey(profile));
    }

    public Task ForgetSignInAsync(string profile)
    {
        string token = TokenOf(profile);
        Preferences.DeleteKey(SignInKey(profile));
        return Serve(book =>
        {
            book.CloseSession(token);
            return token;
        });
    }

    public async Task<string?> ProveIdentityAsync(string name, string passphrase)
    {
        string key = AccountBook.KeyOf(name);
        return await Serve(book => book.Prove(key, passphrase)) ? IssueToken(key) : null;
    }

    public async Task<string> CreateIdentityAsync(string name, string passphrase) => IssueToken(await Serve(book =>
    {
        string key = AccountBook.KeyOf(name);
        book.CreateIdentity(key, passphrase, PassphraseRounds);
        return key;
    }));

    /// <summary>A player who was deleted on another device goes on as his heir, or else as a new guest. Null for a false token.</summary>
    private static Session? Resume(AccountBook book, string token)
    {
        if (token == "")
            return Open(book, book.CreatePlayer(), token);
        if (book.PlayerOf(token) is not { } player)
            return null;

        return book.IsDeleted(player) ? Open(book, book.HeirOf(player) ?? book.CreatePlayer(), token) : new(book.InfoOf(player), token);
    }

    private static Session Open(AccountBook book, string player, string earlierToken)
    {
        var session = new Session(book.InfoOf(player), book.OpenSession(player));
        book.CloseSession(earlierToken);
        return session;
    }

    private string TokenOf(string profile) => Preferences.GetString(SignInKey(profile));

    private PlayerInfo Keep(string profile, Session session)
    {
        if (session.Token != TokenOf(profile))
        {
            Preferences.SetString(SignInKey(profile), session.Token);
            Preferences.Flush();
        }

        return session.Player;
    }

    private string IssueToken(string key)
    {
        string token = RandomNumberGenerator.GetHexString(32);
        proved[token] = key;
        return token;
    }

    private string IdentityOf(string? token) =>
        proved.GetValueOrDefault(token ?? "") ?? throw new AuthenticationException(AccountErrors.NoIdentity);

    /// <summary>Acts for the player of the profile's session, and tells how he stands afterwards.</summary>
    private Task<PlayerInfo> ServePlayer(string profile, Action<AccountBook, string> call)
    {
        string token = TokenOf(profile);
        return Serve(book =>
        {
            string player = book.PlayerOf(token) ?? throw new AuthenticationException(AccountErrors.SignedOut);
            if (book.IsDeleted(player))
                throw new AuthenticationException(AccountErrors.Deleted);

            call(book, player);
            return book.InfoOf(player);
        });
    }

    private Task<T> Serve<T>(Func<AccountBook, T> call) =>
        folder.Serve(files => call(new AccountBook(files)), static message => new RequestFailedException(message));

    /// <summary>A class rather than a record, whose text would show the token.</summary>
    private sealed class Session(PlayerInfo player, string token)
    {
        public PlayerInfo Player => player;
        public string Token => token;
    }
}
