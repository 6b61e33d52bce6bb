using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Quorvan;

/// <summary>
/// Bytes that only the holder of a key can read or make. A sealed file begins with its stamp, which no two files share and whose
/// number rises; it opens only under the name that it was sealed for.
/// </summary>
public static class Seal
{
    public const int KeyBytes = 32;

    /// <summary>How much longer a sealed file is than its content.</summary>
    public const int ExtraBytes = HeadBytes + TagBytes;

    private const int StampBytes = 24, NonceBytes = 12, TagBytes = 16, HeadBytes = StampBytes + NonceBytes;

    /// <summary>In hexadecimal digits, the number first: of two stamps, the later one is the greater text.</summary>
    public static string StampAfter(string? stamp)
    {
        byte[] next = RandomNumberGenerator.GetBytes(StampBytes);
        BinaryPrimitives.WriteInt64BigEndian(next, stamp is null ? 1 : Convert.ToInt64(stamp[..16], 16) + 1);
        return Convert.ToHexString(next);
    }

    public static string? StampOf(byte[]? file) => file is { Length: >= StampBytes } ? Convert.ToHexString(file, 0, StampBytes) : null;

    public static byte[] Close(byte[] key, string name, string stamp, ReadOnlySpan<byte> content)
    {
        byte[] file = new byte[HeadBytes + content.Length + TagBytes];
        Convert.FromHexString(stamp).CopyTo(file, 0);
        RandomNumberGenerator.Fill(file.AsSpan(StampBytes, NonceBytes));
        using var cipher = new AesGcm(key, TagBytes);
        cipher.Encrypt(
            file.AsSpan(StampBytes, NonceBytes), content, file.AsSpan(HeadBytes, content.Length), file.AsSpan(^TagBytes..), Label(name, stamp));
        return file;
    }

    /// <summary>Null if the file was sealed with another key or for another name, or has been changed.</summary>
    public static byte[]? Open(byte[] key, string name, byte[]? file)
    {
        if (file is not { Length: >= ExtraBytes })
            return null;

        byte[] content = new byte[file.Length - ExtraBytes];
        try
        {
            using var cipher = new AesGcm(key, TagBytes);
            cipher.Decrypt(
                file.AsSpan(StampBytes, NonceBytes), file.AsSpan(HeadBytes, content.Length), file.AsSpan(^TagBytes..), content,
                Label(name, StampOf(file)!));
            return content;
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    private static byte[] Label(string name, string stamp) => Encoding.UTF8.GetBytes($"{name} {stamp}");
}
