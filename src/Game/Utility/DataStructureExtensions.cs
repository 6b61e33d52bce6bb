namespace Quorvan;

/// <summary>Random picks from lists, drawn from <see cref="Chance"/>.</summary>
public static class DataStructureExtensions
{
    /// <summary>Nothing for an absent or empty list.</summary>
    public static T? GetRandomElement<T>(this IReadOnlyList<T>? list) => list is { Count: > 0 } ? Chance.Pick(list) : default;

    public static void Shuffle<T>(this IList<T> list) => Chance.Shuffle(list);
}
