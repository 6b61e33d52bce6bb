using System.Security.Cryptography;

namespace Quorvan;

/// <summary>
/// A player in the cloud folder. His random key seals his account, which lists his identities, and his save; so whoever can open them is
/// the player. For the threads that serve the folder.
/// </summary>
internal sealed class CloudPlayer(CloudFiles files, byte[] key)
{
    private const string Account = "account", Save = "save";

    /// <summary>The entry of a deleted player's account: the key of the player that he was merged into, or nothing.</summary>
    private const string Heir = "heir";

    private const int MostHeirs = 20;

    private static readonly Dictionary<string, string> Nothing = [];

    private static readonly AuthManager.eIdentity[] IdentityKinds = [AuthManager.eIdentity.Google, AuthManager.eIdentity.Apple];

    public byte[] Key => key;

    /// <summary>The stamp of the empty save of a player who has just been made.</summary>
    public string? FirstCopy { get; private init; }

    /// <summary>The stamp of the save that is there now.</summary>
    public string? Copy => Seal.StampOf(files.Read(NameOf(Save)));

    public string Id { get; } = Convert.ToHexString(HMACSHA256.HashData(key, "player"u8), 0, 8);

    public PlayerInfo Info
    {
        get
        {
            var account = ReadAccount();
            return new(Id, [.. IdentityKinds.Where(kind => FindIdentity(account, kind) is not null)]);
        }
    }

    public bool IsDeleted => ReadAccount().ContainsKey(Heir);

    public static CloudPlayer Create(CloudFiles files)
    {
        string copy = Seal.StampAfter(null);
        var player = new CloudPlayer(files, RandomNumberGenerator.GetBytes(Seal.KeyBytes)) { FirstCopy = copy };
        player.Write(Account, Nothing);
        player.Write(Save, Nothing, copy);
        return player;
    }

    /// <summary>The player of a key, or whom he was merged into. Null if he was deleted, or if there is no key.</summary>
    public static CloudPlayer? Find(CloudFiles files, byte[]? key)
    {
        for (int heirs = 0; key is not null; heirs++)
        {
            // Old files that somebody has put back could make two players each other's heirs.
            if (heirs == MostHeirs)
                throw new CloudSaveException(AccountErrors.Incomplete);

            var player = new CloudPlayer(files, key);
            if (player.ReadAccount().GetValueOrDefault(Heir) is not { } heir)
                return player;

            key = heir == "" ? null : Convert.FromHexString(heir);
        }

        return null;
    }

    /// <summary>Fails if the identity belongs to another player who has not been deleted.</summary>
    public PlayerInfo Link(AuthManager.eIdentity kind, PassphraseIdentity identity)
    {
        byte[]? ownerKey = identity.ReadOwnerKey(files);
        if (Find(files, ownerKey) is { } owner && owner.Id != Id)
            throw new AuthenticationException(AccountErrors.AlreadyLinked) { IsAlreadyLinked = true };

        var account = ReadAccount();
        account[kind.ToString()] = $"{identity.FileName} {Convert.ToHexString(identity.Write(files, key, isNew: ownerKey is null))}";
        Write(Account, account);
        return Info;
    }

    /// <summary>The account stays as a mark, by which other devices tell a deleted player from one who is not synced yet.</summary>
    /// <param name="heirKey">Of the player who goes on in his place, and gets his identities. Without one they are free.</param>
    public PlayerInfo Delete(byte[]? heirKey)
    {
        if (heirKey is not null && heirKey.SequenceEqual(key))
            throw new CloudSaveException(AccountErrors.Incomplete);

        var account = ReadAccount();
        foreach (string identity in IdentityKinds.Select(kind => FindIdentity(account, kind)).OfType<string>().Where(_ => heirKey is null))
            files.Delete(identity);
        Write(Account, new Dictionary<string, string> { [Heir] = heirKey is null ? "" : Convert.ToHexString(heirKey) });
        files.Delete(NameOf(Save));
        return Info;
    }

    /// <param name="own">
    /// The stamps of copies that nobody needs to read, because the local save has gone on from them. If one is damaged it counts as empty.
    /// </param>
    public (string? Stamp, Dictionary<string, string> Texts) ReadSave(string[] own)
    {
        byte[]? file = files.Read(NameOf(Save));
        string? stamp = Seal.StampOf(file);
        return (stamp, Open(Save, file) ?? (own.Contains(stamp) ? [] : Replacement()));
    }

    /// <summary>Replaces an empty save or a copy of this device's own, but none that another has written.</summary>
    public string WriteSave(IReadOnlyDictionary<string, string> texts, string stamp, string[] own)
    {
        var (present, presentTexts) = ReadSave(own);
        if (presentTexts.Count > 0 && !own.Contains(present))
            throw new CloudSaveException(AccountErrors.OtherCopy);

        Write(Save, texts, stamp);
        return stamp;
    }

    /// <summary>Empties what cannot be opened any more, or names an heir of no use, and the save if <paramref name="forgetsSave"/>.</summary>
    /// <returns>The stamp of the save that is there now.</returns>
    public string? Renew(bool forgetsSave)
    {
        if (OpenAccount() is not { } account || account.GetValueOrDefault(Heir) is [_, ..])
            Write(Account, Nothing);
        if (forgetsSave || Open(Save, files.Read(NameOf(Save))) is null)
            Write(Save, Nothing);
        return ReadSave([]).Stamp;
    }

    /// <summary>Whoever goes on in this player's place, even if his files are damaged.</summary>
    public CloudPlayer FindLastHeir()
    {
        var last = this;
        for (int heirs = 0; heirs < MostHeirs && last.OpenAccount()?.GetValueOrDefault(Heir) is [_, ..] heir; heirs++)
            last = new CloudPlayer(files, Convert.FromHexString(heir));
        return last;
    }

    /// <summary>The file of the linked identity. Null if there is none, or if it is no longer the one that this player has made.</summary>
    private string? FindIdentity(Dictionary<string, string> account, AuthManager.eIdentity kind) =>
        account.GetValueOrDefault(kind.ToString())?.Split(' ') is [var name, var content]
        && files.Read(name) is { } file && Convert.ToHexString(file) == content
            ? name
            : null;

    private Dictionary<string, string> ReadAccount() => OpenAccount() ?? Replacement();

    private Dictionary<string, string>? OpenAccount() => Open(Account, files.Read(NameOf(Account)));

    private Dictionary<string, string>? Open(string kind, byte[]? file) =>
        Seal.Open(key, NameOf(kind), file) is { } content ? StateFile.ReadBody(content) : null;

    /// <summary>What stands for a file that is missing or damaged, if nobody else can have written it.</summary>
    private Dictionary<string, string> Replacement() =>
        files.IsPrivate ? [] : throw new CloudSaveException(AccountErrors.Incomplete);

    private void Write(string kind, IReadOnlyDictionary<string, string> texts, string? stamp = null) =>
        files.Write(NameOf(kind), Seal.Close(key, NameOf(kind), stamp ?? Seal.StampAfter(null), StateFile.WriteBody(texts)));

    private string NameOf(string kind) => $"{kind}-{Id}";
}
