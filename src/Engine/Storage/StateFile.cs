using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quorvan.Engine;

/// <summary>Texts by key in one file: a line with a checksum, then a JSON object. Such a file is whole or known to be damaged.</summary>
public static class StateFile
{
    /// <summary>
    /// The writer makes room for many times the text that it gets at once. Whole records would cost large arrays at every save, and those
    /// pile up: the collector seldom looks for them.
    /// </summary>
    private const int PieceLength = 1024;

    /// <summary>Null if the file is damaged.</summary>
    public static Dictionary<string, string>? Read(string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        int bodyStart = Array.IndexOf(bytes, (byte)'\n') + 1;
        return bytes.AsSpan(0, bodyStart).SequenceEqual(Heading(bytes.AsSpan(bodyStart))) ? ReadBody(bytes.AsMemory(bodyStart)) : null;
    }

    /// <summary>The JSON object alone. Null if it is none, or holds anything but texts.</summary>
    public static Dictionary<string, string>? ReadBody(ReadOnlyMemory<byte> bytes)
    {
        try
        {
            using var body = JsonDocument.Parse(bytes);
            Dictionary<string, string> state = [];
            foreach (var entry in body.RootElement.EnumerateObject())
                state[entry.Name] = entry.Value.GetString() ?? throw new JsonException();
            return state;
        }
        catch (Exception cause) when (cause is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>
    /// The old file stays until the new one is complete on the disk and takes its name in a single step. Only the user can read it.
    /// </summary>
    public static void Write(string path, IReadOnlyDictionary<string, string> state)
    {
        var body = WriteBody(state);
        string draft = path + ".new";
        using (var file = PrivateFile.Open(draft, FileMode.Create))
        {
            file.Write(Heading(body));
            file.Write(body);
            file.Flush(flushToDisk: true);
        }

        PatientFile.Move(draft, path, overwrite: true);
    }

    public static ReadOnlySpan<byte> WriteBody(IReadOnlyDictionary<string, string> state)
    {
        var body = new ArrayBufferWriter<byte>();
        using var writer = new Utf8JsonWriter(body, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        writer.WriteStartObject();
        foreach (var (key, value) in state)
        {
            writer.WritePropertyName(key);
            var rest = value.AsSpan();
            for (; rest.Length > PieceLength; rest = rest[PieceLength..])
                writer.WriteStringValueSegment(rest[..PieceLength], isFinalSegment: false);
            writer.WriteStringValueSegment(rest, isFinalSegment: true);
        }

        writer.WriteEndObject();
        writer.Flush();
        return body.WrittenSpan;
    }

    /// <summary>FNV-1a is enough against accidents, and spares the start of the program the loading of a cryptography library.</summary>
    private static byte[] Heading(ReadOnlySpan<byte> body)
    {
        ulong checksum = 14695981039346656037;
        foreach (byte next in body)
            checksum = (checksum ^ next) * 1099511628211;
        return Encoding.ASCII.GetBytes($"state 1 {checksum:x16}\n");
    }
}
