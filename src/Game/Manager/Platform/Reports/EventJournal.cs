/*
 * Turns events and crash reports into lines of JSON. Write takes the lock, has Line build the
 * whole line in memory, and passes the bytes to Append, which first trims the file if the line
 * would not fit. The file errors that Write catches end there, so a full disk costs the event but
 * does not stop the caller.
 */
using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quorvan;

/// <summary>
/// The file "events.jsonl" beside the save, which takes the place of every service that would be told about the player: one object
/// a line. Nothing leaves the machine. A full file loses its older half.
/// </summary>
/// <param name="folder">Null: nothing is kept.</param>
public sealed class EventJournal(string? folder) : Singleton<EventJournal>
{
    public const int MostBytes = 512 << 10;

    private const int LongestText = 4000;

    /// <summary>A crash is written from the thread that it happened on.</summary>
    private readonly Lock writing = new();

    /// <summary>
    /// Not reset after the first failure, so a lasting fault gives one warning, while later events
    /// still try the file.
    /// </summary>
    private bool hasFailed;

    public EventJournal() : this(null)
    {
    }

    public void Write(string service, string name, IReadOnlyList<EventParameter> parameters)
    {
        if (folder is null)
            return;

        lock (writing)
        {
            try
            {
                Append(Path.Combine(folder, "events.jsonl"), Line(service, name, parameters));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                if (!hasFailed)
                    FenwixLog.LogWarning($"[ANALYTICS] Events cannot be written: {failure.Message}");
                hasFailed = true;
            }
        }
    }

    private static void Append(string file, ReadOnlySpan<byte> line)
    {
        if (new FileInfo(file) is { Exists: true, Length: var length } && length + line.Length > MostBytes)
        {
            // Keeps the last 262,144 bytes: with 524,200 in the file and a line of 200 to come,
            // the cut falls at 262,056.
            var newer = File.ReadAllBytes(file).AsSpan((int)Math.Max(0, length - MostBytes / 2));
            // The cut may fall inside a line, so what stays begins after the next line break.
            File.WriteAllBytes(file, newer[(newer.IndexOf((byte)'\n') + 1)..]);
        }

        using var stream = PrivateFile.Open(file, FileMode.Append);
        stream.Write(line);
    }

    private static ReadOnlySpan<byte> Line(string service, string name, IReadOnlyList<EventParameter> parameters)
    {
        var line = new ArrayBufferWriter<byte>();
        using var writer = new Utf8JsonWriter(line, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        writer.WriteStartObject();
        writer.WriteString("time", Clock.Now);
        writer.WriteString("service", service);
        writer.WriteString("event", name);
        writer.WriteStartObject("parameters");
        foreach (var parameter in parameters)
            Write(writer, parameter);
        writer.WriteEndObject();
        writer.WriteEndObject();
        // The writer holds its text back until the flush, so the line break must come after it.
        writer.Flush();
        line.Write("\n"u8);
        return line.WrittenSpan;
    }

    private static void Write(Utf8JsonWriter writer, EventParameter parameter)
    {
        // JSON has no number for NaN or infinity, so they go out as text. Long text is cut by
        // runes, which splits no surrogate pair.
        if (parameter.Value is long whole)
            writer.WriteNumber(parameter.Name, whole);
        else if (parameter.Value is double number && double.IsFinite(number))
            writer.WriteNumber(parameter.Name, number);
        else
            writer.WriteString(parameter.Name, string.Concat($"{parameter.Value}".EnumerateRunes().Take(LongestText)));
    }
}
