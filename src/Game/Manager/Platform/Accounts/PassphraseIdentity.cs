using System.Security.Cryptography;
using System.Text;

namespace Quorvan;

/// <summary>
/// A name with a passphrase. Its file in the cloud folder holds the key of the player who owns it, sealed with the passphrase; of the
/// name it has only a hash.
/// </summary>
/// <param name="rounds">How slow the passphrase is made to guess. Nothing in the folder can change that.</param>
internal sealed class PassphraseIdentity(string name, string passphrase, int rounds)
{
    /// <summary>The same however the name is cased, and made of nothing that was typed.</summary>
    public string FileName { get; } =
        "identity-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name.Trim().ToLowerInvariant())));

    /// <summary>Null if nobody has the name.</summary>
    public byte[]? ReadOwnerKey(CloudFiles files)
    {
        if (files.Read(FileName) is not { } file)
            return null;
        if (file.Length != Seal.KeyBytes + Seal.ExtraBytes)
            throw new CloudSaveException(AccountErrors.Incomplete);

        return Seal.Open(Stretch(Seal.StampOf(file)!), FileName, file) ?? throw new AuthenticationException(AccountErrors.WrongPassphrase);
    }

    /// <summary>Gives what the file holds now.</summary>
    public byte[] Write(CloudFiles files, byte[] ownerKey, bool isNew)
    {
        string stamp = Seal.StampAfter(null);
        byte[] file = Seal.Close(Stretch(stamp), FileName, stamp, ownerKey);
        try
        {
            files.Write(FileName, file, isNew);
            return file;
        }
        catch (IOException) when (isNew && files.Read(FileName) is not null)
        {
            throw new AuthenticationException(AccountErrors.NameTaken);
        }
    }

    private byte[] Stretch(string stamp) =>
        Rfc2898DeriveBytes.Pbkdf2(passphrase, Convert.FromHexString(stamp), rounds, HashAlgorithmName.SHA256, Seal.KeyBytes);
}
