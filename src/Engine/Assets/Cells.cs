namespace Quorvan.Engine;

/// <summary>
/// Creates cells of the layout that is named like their class, in the order in which they are added. Wait for it or hear its end;
/// without any cells it is done at once.
/// </summary>
public sealed class Cells<T>(Node parent, string? key = null) : IWaitable where T : Component
{
    private readonly List<T> all = [];
    private AssetRequest? last;

    /// <summary>The cells that have arrived so far.</summary>
    public IReadOnlyList<T> All => all;

    /// <summary>Requests end in their order, so the last one stands for all.</summary>
    public bool IsDone => last?.IsDone ?? true;

    public Cells<T> Add(Action<T>? fill = null)
    {
        last = Assets.Instantiate<T>(key ?? typeof(T).Name, parent, cell =>
        {
            all.Add(cell);
            fill?.Invoke(cell);
        });
        return this;
    }

    /// <summary>Adds a cell for each item.</summary>
    public Cells<T> Add<TItem>(IEnumerable<TItem> items, Action<T, TItem> fill)
    {
        foreach (var item in items)
            Add(cell => fill(cell, item));
        return this;
    }

    /// <summary>Calls back when the cells added so far stand, unless their parent is gone by then.</summary>
    public Cells<T> OnDone(Action listener)
    {
        if (last is null)
        {
            listener();
            return this;
        }

        last.OnEnded(outcome =>
        {
            if (outcome != AssetOutcome.OwnerGone)
                listener();
        });
        return this;
    }
}
