using System.Security.Cryptography;
using System.Text;
using static Quorvan.CloudFiles;

namespace Quorvan;

/// <summary>
/// Players, identities and sessions in the files of a cloud folder. An account lists the identities that it claims, and an identity
/// names its owner; a link holds where both agree. Each change takes effect with its last file, so a kill never leaves half of one.
/// </summary>
internal sealed class AccountBook(CloudFiles files)
{
    private const string Hash = "hash", Owner = "owner", Player = "player", HasSave = "saved";

    /// <summary>A session's secret is random and too long to be guessed, so stretching it would add nothing.</summary>
    private const int SessionRounds = 1;

    private static readonly AuthManager.eIdentity[] IdentityKinds = [AuthManager.eIdentity.Google, AuthManager.eIdentity.Apple];

    /// <summary>The file name of an identity: the same however the name is cased, and made of nothing that was typed.</summary>
    public static string KeyOf(string name) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name.Trim().ToLowerInvariant())));

    /// <summary>False if there is no such identity.</summary>
    public bool Prove(string key, string passphrase)
    {
        if (files.Read(Kind.Identity, key) is not { } identity)
            return false;
        if (!SecretHash.Matches(identity.GetValueOrDefault(Hash), passphrase))
            throw new AuthenticationException(AccountErrors.WrongPassphrase);

        return true;
    }

    public void CreateIdentity(string key, string passphrase, int rounds)
    {
        if (files.Has(Kind.Identity, key))
            throw new AuthenticationException(AccountErrors.NameTaken);

        files.Write(Kind.Identity, key, new() { [Hash] = SecretHash.Of(passphrase, rounds) });
    }

    public string CreatePlayer()
    {
        string player = RandomNumberGenerator.GetHexString(16);
        files.Write(Kind.Account, player, []);
        return player;
    }

    /// <summary>Gives the session's token, of which the folder keeps only a hash.</summary>
    public string OpenSession(string player)
    {
        string name = RandomNumberGenerator.GetHexString(32);
        string secret = RandomNumberGenerator.GetHexString(64);
        files.Write(Kind.Session, name, new() { [Player] = player, [Hash] = SecretHash.Of(secret, SessionRounds) });
        return $"{name}.{secret}";
    }

    public void CloseSession(string token)
    {
        if (PlayerOf(token) is not null)
            files.Delete(Kind.Session, token.Split('.')[0]);
    }

    /// <summary>Null if the token opens no session. The player may have been deleted.</summary>
    public string? PlayerOf(string token) =>
        token.Split('.') is [var name, var secret] && files.Read(Kind.Session, name) is { } session
        && SecretHash.Matches(session.GetValueOrDefault(Hash), secret)
            ? session.GetValueOrDefault(Player)
            : null;

    public bool IsDeleted(string player) => AccountOf(player).ContainsKey(DeletedMark);

    /// <summary>Who has got the identity of a player that was deleted in a merge, if anyone.</summary>
    public string? HeirOf(string player) => ClaimsOf(player).Select(claim => OwnerOf(claim.Key)).FirstOrDefault(heir => heir is not null);

    public PlayerInfo InfoOf(string player) =>
        new(player, [.. ClaimsOf(player).Where(claim => OwnerOf(claim.Key) == player).Select(claim => claim.Kind)]);

    /// <summary>Null if the identity is free.</summary>
    public string? OwnerOf(string key)
    {
        if (Need(Kind.Identity, key).GetValueOrDefault(Owner) is not { } owner || IsDeleted(owner))
            return null;

        // An owner whose save has not been synced yet must not look like one without progress, whom a merge deletes unasked.
        var account = AccountOf(owner);
        if (!account.ContainsValue(key) || (account.ContainsKey(HasSave) && !files.Has(Kind.Save, owner)))
            throw new RequestFailedException(AccountErrors.Incomplete);

        return owner;
    }

    public void Link(string player, AuthManager.eIdentity kind, string key)
    {
        if (OwnerOf(key) is { } owner && owner != player)
            throw new AuthenticationException(AccountErrors.AlreadyLinked) { IsAlreadyLinked = true };

        var account = AccountOf(player);
        account[kind.ToString()] = key;
        if (files.Has(Kind.Save, player))
            account[HasSave] = "";
        files.Write(Kind.Account, player, account);

        var identity = Need(Kind.Identity, key);
        identity[Owner] = player;
        files.Write(Kind.Identity, key, identity);
    }

    /// <summary>The account stays as a mark, by which other devices tell a deleted player from one who is not synced yet.</summary>
    public void Delete(string player, bool keepsClaims)
    {
        var account = keepsClaims ? AccountOf(player) : [];
        account[DeletedMark] = "";
        files.Write(Kind.Account, player, account);
        files.Delete(Kind.Save, player);
    }

    private IEnumerable<(AuthManager.eIdentity Kind, string Key)> ClaimsOf(string player)
    {
        var account = AccountOf(player);
        return IdentityKinds.Where(kind => account.ContainsKey(kind.ToString())).Select(kind => (kind, account[kind.ToString()]));
    }

    private Dictionary<string, string> AccountOf(string player) => Need(Kind.Account, player);

    private Dictionary<string, string> Need(Kind kind, string name) =>
        files.Read(kind, name) ?? throw new RequestFailedException(AccountErrors.Incomplete);
}
