/*
 * Encodes raw pixels as a PNG with eight bits a channel and no alpha. Write compresses the rows in
 * memory first, because a chunk begins with its length, and WriteChunk then frames each part with
 * a checksum computed from the Remainders table.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Quorvan.Desktop;

/// <summary>Writes a picture file.</summary>
internal static class Png
{
    /// <summary>
    /// The CRC-32 remainder of each byte value, so that Checksum takes a byte per step instead of a
    /// bit.
    /// </summary>
    private static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(static index =>
    {
        uint rest = (uint)index;
        for (int bit = 0; bit < 8; bit++)
            rest = rest >> 1 ^ (rest & 1) * 0xEDB88320;
        return rest;
    })];

    /// <param name="pixels">Red, green, blue and a fourth byte that is ignored; row by row from the lower edge.</param>
    public static void Write(Stream file, byte[] pixels, int width)
    {
        // Rounds down, so an incomplete last row is dropped; a width of 0 throws.
        int height = pixels.Length / 4 / width;
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            // Byte 0 of the row stays 0, PNG's mark for an unfiltered row.
            byte[] row = new byte[1 + width * 3];
            // PNG starts with the top row, which comes last in the pixels.
            for (int y = height - 1; y >= 0; y--)
            {
                for (int x = 0; x < width; x++)
                    pixels.AsSpan((y * width + x) * 4, 3).CopyTo(row.AsSpan(1 + x * 3));
                zlib.Write(row);
            }
        }

        byte[] header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        (header[8], header[9]) = (8, 2);

        file.Write([0x89, .. "PNG\r\n\x1A\n"u8]);
        WriteChunk(file, "IHDR"u8, header);
        WriteChunk(file, "IDAT"u8, packed.ToArray());
        WriteChunk(file, "IEND"u8, []);
    }

    private static void WriteChunk(Stream file, ReadOnlySpan<byte> name, ReadOnlySpan<byte> data)
    {
        // The length counts the data alone, but the checksum covers the name too.
        byte[] chunk = [0, 0, 0, 0, .. name, .. data, 0, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(chunk, data.Length);
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(chunk.Length - 4), Checksum(chunk.AsSpan(4, data.Length + 4)));
        file.Write(chunk);
    }

    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint rest = uint.MaxValue;
        foreach (byte next in bytes)
            rest = rest >> 8 ^ Remainders[(byte)(rest ^ next)];
        return ~rest;
    }
}
