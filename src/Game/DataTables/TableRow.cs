using System.Text.Json;

namespace Quorvan;

/// <summary>
/// A row of a design table. The public fields of its class are the table's columns: in their order they are stored (see
/// <see cref="RowFormat"/>), by their names they are authored in content/tables, and their attributes are checked by the build.
/// </summary>
public abstract class TableRow
{
    /// <summary>Unique within the table. Wherever a row is named, 0 means none.</summary>
    public readonly int TID;

    /// <summary>Rows from a JSON object that holds each under a key. A column that a row lacks is zero or empty.</summary>
    /// <exception cref="JsonException">The text is not of that form.</exception>
    public static Dictionary<string, T> Get<T>(string json)
    {
        var format = new RowFormat(typeof(T));
        var rows = JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, JsonElement>>>(json) ?? [];
        return rows.ToDictionary(row => row.Key, row => (T)format.Read(row.Value ?? []));
    }

    public override string ToString() => $"{GetType().Name} {TID}";
}
