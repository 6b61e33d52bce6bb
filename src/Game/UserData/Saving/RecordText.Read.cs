using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Quorvan;

// What a text lacks, or holds as null, keeps the value that the constructor gave it; what the record lacks is skipped.
public static partial class RecordText
{
    public static T Read<T>(string? text) where T : new() => (T)Read(text, new T());

    /// <summary>Fills a new record from its text. An empty text and "null" leave it as it is.</summary>
    /// <exception cref="JsonException">The text is no record of this kind.</exception>
    public static object Read(string? text, object record)
    {
        if (string.IsNullOrWhiteSpace(text))
            return record;

        try
        {
            using var document = JsonDocument.Parse(text);
            return IsNull(document.RootElement) ? record : ReadMembers(document.RootElement, record);
        }
        catch (Exception cause) when (cause is InvalidOperationException or FormatException or OverflowException or ArgumentException)
        {
            throw new JsonException($"{record.GetType().Name}: {cause.Message}", cause);
        }
    }

    /// <param name="present">The list, map or part that the constructor has made, to be filled in place.</param>
    private static object Read(JsonElement json, Type type, object? present = null)
    {
        if (type.IsEnum)
            return Enum.ToObject(type, json.GetInt32());
        if (type == typeof(BigValue))
            return ReadBig(json);
        if (type.IsArray)
            return ReadArray(json, type.GetElementType()!);

        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => json.GetInt32(),
            TypeCode.Int64 => json.GetInt64(),
            TypeCode.UInt64 => json.GetUInt64(),
            TypeCode.Boolean => json.GetBoolean(),
            TypeCode.String => json.GetString()!,
            TypeCode.DateTime => ReadTime(json),
            _ => (present ?? Activator.CreateInstance(type)!) switch
            {
                IDictionary map => ReadMap(json, map),
                IList list => ReadList(json, list),
                var part => ReadMembers(json, part),
            },
        };
    }

    private static object ReadMembers(JsonElement json, object part)
    {
        foreach (var member in SavedMember.Of(part.GetType()))
        {
            if (member.Set is not null && json.TryGetProperty(member.JsonName.EncodedUtf8Bytes, out var value) && !IsNull(value))
                member.Set(part, Read(value, member.Type, member.Type.IsValueType ? null : member.Get(part)));
        }

        return part;
    }

    private static IDictionary ReadMap(JsonElement json, IDictionary map)
    {
        var types = map.GetType().GenericTypeArguments;
        foreach (var entry in json.EnumerateObject())
        {
            if (!IsNull(entry.Value) && ReadKey(entry.Name, types[0]) is { } key)
                map[key] = Read(entry.Value, types[1]);
        }

        return map;
    }

    /// <summary>Null for a name that the enumeration does not have.</summary>
    private static object? ReadKey(string key, Type type)
    {
        if (type.IsEnum)
            return Enum.TryParse(type, key, out object? named) ? named : null;
        return Convert.ChangeType(key, type, CultureInfo.InvariantCulture);
    }

    private static IList ReadList(JsonElement json, IList list)
    {
        var type = list.GetType().GenericTypeArguments[0];
        foreach (var element in json.EnumerateArray())
            list.Add(Read(element, type));
        return list;
    }

    private static Array ReadArray(JsonElement json, Type type)
    {
        var array = Array.CreateInstance(type, json.GetArrayLength());
        for (int i = 0; i < array.Length; i++)
            array.SetValue(Read(json[i], type), i);
        return array;
    }

    /// <summary>Early saves held the number's bytes in Base64.</summary>
    private static BigValue ReadBig(JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.String)
            return 0;

        string text = json.GetString()!;
        return BigInteger.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : new(Convert.FromBase64String(text));
    }

    /// <summary>Only the minimum time has no offset, and it stays what it is everywhere.</summary>
    private static DateTime ReadTime(JsonElement json)
    {
        var time = json.GetDateTime();
        return time.Kind == DateTimeKind.Unspecified ? time : time.ToUniversalTime();
    }

    private static bool IsNull(JsonElement json) => json.ValueKind == JsonValueKind.Null;
}
