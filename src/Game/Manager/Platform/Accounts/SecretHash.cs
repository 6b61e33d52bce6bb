using System.Security.Cryptography;

namespace Quorvan;

/// <summary>Lets a secret be checked without being kept: "rounds:salt:hash", by PBKDF2.</summary>
public static class SecretHash
{
    private const int SaltBytes = 16, HashBytes = 32;

    /// <summary>A hash that names more rounds than this is refused rather than worked on for hours.</summary>
    private const int MostRounds = 10_000_000;

    public static string Of(string secret, int rounds) => Of(secret, rounds, RandomNumberGenerator.GetHexString(2 * SaltBytes));

    public static bool Matches(string? stored, string secret) =>
        stored?.Split(':') is [var count, var salt, _] && int.TryParse(count, out int rounds) && rounds is > 0 and <= MostRounds
        && CryptographicOperations.FixedTimeEquals(Bytes(stored), Bytes(Of(secret, rounds, salt)));

    private static string Of(string secret, int rounds, string salt)
    {
        byte[] hash = Rfc2898DeriveBytes.Pbkdf2(secret, Bytes(salt), rounds, HashAlgorithmName.SHA256, HashBytes);
        return $"{rounds}:{salt}:{Convert.ToHexString(hash)}";
    }

    private static byte[] Bytes(string text) => System.Text.Encoding.UTF8.GetBytes(text);
}
