namespace Quorvan;

/// <summary>Small things that all records do.</summary>
public static class RecordExtensions
{
    /// <summary>Whole division as the formulas over table values mean it: by 0 it gives 0.</summary>
    public static int Div(this int value, int divisor) => divisor == 0 ? 0 : value / divisor;

    /// <summary>A missing entry counts as 0.</summary>
    public static void Increase<TKey, T>(this Dictionary<TKey, T> totals, TKey key, T amount)
        where TKey : notnull where T : struct, INumber<T>
    {
        totals.TryGetValue(key, out var total);
        totals[key] = total + amount;
    }

    public static void RemoveKeys<TKey, T>(this Dictionary<TKey, T> map, Func<TKey, bool> isStale) where TKey : notnull
    {
        foreach (var key in map.Keys)
        {
            if (isStale(key))
                map.Remove(key);
        }
    }
}
