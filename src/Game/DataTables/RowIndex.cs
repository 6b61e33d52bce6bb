using System.Runtime.CompilerServices;

namespace Quorvan;

/// <summary>Rows grouped by a key other than their TID, in file order. A key is an int, an enumeration or a pair of those.</summary>
internal sealed class RowIndex<TKey, T> where TKey : unmanaged where T : TableRow
{
    // All indexes share one kind of dictionary. Compiling one for each kind of key took longer than reading the tables.
    private readonly Dictionary<long, ReadOnlyList<T>> groups = [];

    public RowIndex(IEnumerable<T> rows, Func<T, TKey> keyOf)
    {
        foreach (var row in rows)
        {
            long key = Bits(keyOf(row));
            if (!groups.TryGetValue(key, out var group))
                groups[key] = group = new ReadOnlyList<T>([]);
            group.Origin.Add(row);
        }
    }

    public int Count => groups.Count;

    /// <summary>For keys that the build guarantees: one without rows is a mistake of the caller, and throws.</summary>
    public ReadOnlyList<T> this[TKey key] => All(key) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} for {key}.");

    public ReadOnlyList<T>? All(TKey key) => groups.TryGetValue(Bits(key), out var group) ? group : null;

    public T? First(TKey key) => All(key)?[0];

    private static long Bits(TKey key) =>
        Unsafe.SizeOf<TKey>() == sizeof(int) ? Unsafe.BitCast<TKey, int>(key) : Unsafe.BitCast<TKey, long>(key);
}
