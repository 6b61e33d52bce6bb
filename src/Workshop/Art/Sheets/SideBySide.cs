namespace Quorvan.Workshop;

internal static class SideBySide
{
    /// <summary>Maps on all cores and keeps the order. It may be nested, where parallel queries would starve the thread pool.</summary>
    public static TResult[] MapSideBySide<T, TResult>(this IEnumerable<T> source, Func<T, TResult> map)
    {
        T[] items = [.. source];
        var results = new TResult[items.Length];
        Parallel.For(0, items.Length, i => results[i] = map(items[i]));
        return results;
    }
}
