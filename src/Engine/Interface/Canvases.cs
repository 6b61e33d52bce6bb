/*
 * Keeps canvases in order of arrival and sorts them at the first request after a change has
 * dropped the cached array.
 */
namespace Quorvan.Engine;

/// <summary>The canvases of the stage in drawing order.</summary>
internal sealed class Canvases
{
    private readonly List<Canvas> byAge = [];
    private Canvas[]? sorted;

    /// <summary>
    /// OrderBy is stable, so canvases of equal order stay in order of arrival.
    /// </summary>
    public Canvas[] BackToFront => sorted ??= [.. byAge.OrderBy(canvas => canvas.Order ?? 0)];

    public void Add(Canvas canvas)
    {
        byAge.Add(canvas);
        InvalidateOrder();
    }

    public void Remove(Canvas canvas)
    {
        byAge.Remove(canvas);
        InvalidateOrder();
    }

    public void InvalidateOrder() => sorted = null;
}
