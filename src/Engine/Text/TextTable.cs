/*
 * Packs a text table into one UTF-8 string in which keys and texts alternate, parted by NUL
 * characters, and unpacks it again.
 */
using System.Text;

namespace Quorvan.Engine;

/// <summary>The entries of one table in one locale, as they were written.</summary>
public sealed class TextTable : IAsset<TextTable>
{
    private const char Separator = '\0';

    private readonly Dictionary<string, string> entries = [];

    public static string Kind => "texts";

    public IReadOnlyDictionary<string, string> Entries => entries;

    public static string KeyOf(string table, string locale) => $"{table}.{locale}";

    public static TextTable Read(string key, byte[] bytes)
    {
        var table = new TextTable();
        string[] parts = Encoding.UTF8.GetString(bytes).Split(Separator);
        // Here i stands on a text and i - 1 on its key; a last key without text is dropped, and a
        // repeated key keeps its later text.
        for (int i = 1; i < parts.Length; i += 2)
            table.entries[parts[i - 1]] = parts[i];
        return table;
    }

    public static byte[] Write(IEnumerable<(string Key, string Text)> entries) =>
        Encoding.UTF8.GetBytes(string.Join(Separator, entries.Select(entry => entry.Key + Separator + entry.Text)));
}
