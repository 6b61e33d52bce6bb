/*
 * Wraps one list without copying it: the base class and Origin hold the same object, so a row that
 * RowIndex adds through Origin shows in the view at once. The searches pass straight to Origin and
 * keep List's rules for bounds and misses.
 */
using System.Collections.ObjectModel;

namespace Quorvan;

/// <summary>A view of a list that can search it but not change it. Walking it with foreach allocates nothing.</summary>
public class ReadOnlyList<T>(List<T> list) : ReadOnlyCollection<T>(list)
{
    /// <summary>The list behind the view, shared by everybody: only to be read.</summary>
    public List<T> Origin { get; } = list;

    /// <summary>
    /// Hides the base method, which hands out an enumerator behind an interface. A foreach over a
    /// variable typed as an interface or the base class still gets that one.
    /// </summary>
    public new List<T>.Enumerator GetEnumerator() => Origin.GetEnumerator();

    /// <summary>
    /// A miss gives default(T), which for int is 0 and looks like a found 0; FindIndex tells them
    /// apart with -1.
    /// </summary>
    public T? Find(Predicate<T> match) => Origin.Find(match);

    public T? FindLast(Predicate<T> match) => Origin.FindLast(match);

    public List<T> FindAll(Predicate<T> match) => Origin.FindAll(match);

    public int FindIndex(Predicate<T> match) => Origin.FindIndex(match);

    public int FindLastIndex(Predicate<T> match) => Origin.FindLastIndex(match);

    public bool Exists(Predicate<T> match) => Origin.Exists(match);

    public bool TrueForAll(Predicate<T> match) => Origin.TrueForAll(match);

    public int FindIndex(int start, Predicate<T> match) => Origin.FindIndex(start, match);

    public int FindIndex(int start, int count, Predicate<T> match) => Origin.FindIndex(start, count, match);

    public int FindLastIndex(int start, Predicate<T> match) => Origin.FindLastIndex(start, match);

    /// <summary>
    /// Searches backwards: start 5 and count 3 look at 5, 4 and 3.
    /// </summary>
    public int FindLastIndex(int start, int count, Predicate<T> match) => Origin.FindLastIndex(start, count, match);

    public int IndexOf(T item, int index) => Origin.IndexOf(item, index);

    public int IndexOf(T item, int index, int count) => Origin.IndexOf(item, index, count);

    public int LastIndexOf(T item) => Origin.LastIndexOf(item);

    public int LastIndexOf(T item, int index) => Origin.LastIndexOf(item, index);

    public int LastIndexOf(T item, int index, int count) => Origin.LastIndexOf(item, index, count);

    /// <summary>
    /// Needs a list sorted by the same comparer. A miss gives the complement of the insertion
    /// point: 25 in 10, 20, 30 gives ~2, or -3.
    /// </summary>
    public int BinarySearch(T item, IComparer<T>? comparer = null) => Origin.BinarySearch(item, comparer);

    public int BinarySearch(int index, int count, T item, IComparer<T>? comparer) => Origin.BinarySearch(index, count, item, comparer);

    public List<T> GetRange(int index, int count) => Origin.GetRange(index, count);

    public void ForEach(Action<T> action) => Origin.ForEach(action);

    public void CopyTo(int index, T[] array, int arrayIndex, int count) => Origin.CopyTo(index, array, arrayIndex, count);

    public List<TOutput> ConvertAll<TOutput>(Converter<T, TOutput> converter) => Origin.ConvertAll(converter);
}
