using System.Collections.ObjectModel;

namespace Quorvan;

/// <summary>A view of a list that can search it but not change it. Walking it with foreach allocates nothing.</summary>
public class ReadOnlyList<T>(List<T> list) : ReadOnlyCollection<T>(list)
{
    /// <summary>The list behind the view, shared by everybody: only to be read.</summary>
    public List<T> Origin { get; } = list;

    public new List<T>.Enumerator GetEnumerator() => Origin.GetEnumerator();

    public T? Find(Predicate<T> match) => Origin.Find(match);

    public T? FindLast(Predicate<T> match) => Origin.FindLast(match);

    public List<T> FindAll(Predicate<T> match) => Origin.FindAll(match);

    public int FindIndex(Predicate<T> match) => Origin.FindIndex(match);

    public int FindLastIndex(Predicate<T> match) => Origin.FindLastIndex(match);

    public bool Exists(Predicate<T> match) => Origin.Exists(match);

    public bool TrueForAll(Predicate<T> match) => Origin.TrueForAll(match);
}
