/*
 * Turns a record into JSON by walking the runtime types of its values. Write picks the form of
 * each value, and the writers for maps, lists and members call back into it for what they hold.
 * Members and their names come from SavedMember, as they do for reading, so both directions agree
 * on them. The text is built as UTF-8 in a buffer that each thread reuses.
 */
using System.Buffers;
using System.Collections;
using System.Text;
using System.Text.Json;

namespace Quorvan;

/// <summary>
/// The JSON text of a record, in the store and in the cloud. Enumerations are numbers, but names as keys of a map;
/// big numbers are strings of digits; a local time carries its offset.
/// </summary>
public static partial class RecordText
{
    [ThreadStatic] private static ArrayBufferWriter<byte>? scratch;

    public static string Write(object? record)
    {
        // A thread's first call makes its buffer. The reset drops what an earlier call left, even
        // one that ended in an exception.
        var bytes = scratch ??= new();
        bytes.ResetWrittenCount();
        // Disposing the writer flushes it, so this block must end before the bytes are read.
        using (var writer = new Utf8JsonWriter(bytes, new() { SkipValidation = true }))
            Write(writer, record);
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    private static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case int number: writer.WriteNumberValue(number); break;
            case long number: writer.WriteNumberValue(number); break;
            case ulong number: writer.WriteNumberValue(number); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case string text: writer.WriteStringValue(text); break;
            case DateTime time: writer.WriteStringValue(time.Kind == DateTimeKind.Utc ? time.ToLocalTime() : time); break;
            case BigValue number: writer.WriteStringValue(number.ToString()); break;
            // The cast unboxes to int, which works for enumerations based on int; another base
            // type throws.
            case Enum: writer.WriteNumberValue((int)value); break;
            case IDictionary map: WriteMap(writer, map); break;
            // Arrays come here as well, since they implement IList.
            case IList list: WriteList(writer, list); break;
            default: WriteMembers(writer, value); break;
        }
    }

    private static void WriteMap(Utf8JsonWriter writer, IDictionary map)
    {
        writer.WriteStartObject();
        for (var entries = map.GetEnumerator(); entries.MoveNext();)
        {
            writer.WritePropertyName(entries.Key.ToString()!);
            Write(writer, entries.Value);
        }

        writer.WriteEndObject();
    }

    private static void WriteList(Utf8JsonWriter writer, IList list)
    {
        writer.WriteStartArray();
        foreach (object? element in list)
            Write(writer, element);
        writer.WriteEndArray();
    }

    private static void WriteMembers(Utf8JsonWriter writer, object part)
    {
        var members = SavedMember.Of(part.GetType());
        if (members.Length == 0)
            throw new NotSupportedException($"Records cannot hold a {part.GetType().Name}: nothing of it would be saved.");

        writer.WriteStartObject();
        foreach (var member in members)
        {
            writer.WritePropertyName(member.JsonName);
            Write(writer, member.Get(part));
        }

        writer.WriteEndObject();
    }
}
