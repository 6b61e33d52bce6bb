namespace Quorvan;

/// <summary>Rows grouped by a key other than their TID, each group in file order.</summary>
internal sealed class RowIndex<TKey, T>(IEnumerable<T> rows, Func<T, TKey> keyOf) where TKey : notnull
{
    private readonly Dictionary<TKey, ReadOnlyList<T>> groups =
        rows.GroupBy(keyOf).ToDictionary(group => group.Key, group => new ReadOnlyList<T>([.. group]));

    public int Count => groups.Count;

    /// <summary>For keys that the build guarantees: one without rows is a mistake of the caller, and throws.</summary>
    public ReadOnlyList<T> this[TKey key] => All(key) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} for {key}.");

    public ReadOnlyList<T>? All(TKey key) => groups.GetValueOrDefault(key);

    public T? First(TKey key) => All(key) is { } group ? group[0] : default;
}
