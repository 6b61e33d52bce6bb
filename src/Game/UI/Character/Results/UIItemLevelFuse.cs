/*
 * Fills two grids from the same list of fused items, the sources in one and the results in the
 * other, by requesting the cells together and then waiting for them.
 */
namespace Quorvan;

/// <summary>Lists the items whose spare copies have fused, and below them what they fused into.</summary>
public sealed class UIItemLevelFuse : UIItemLevelResult
{
    [Bind] private readonly Shelves BeforeScrollView = null!;
    [Bind] private readonly Shelves AfterScrollView = null!;

    protected override IEnumerator<Wait> CoFill(UserItemLevelUpInfo info)
    {
        BeforeScrollView.MakeRoom(info.FusedItems.Count);
        AfterScrollView.MakeRoom(info.FusedItems.Count);
        List<IWaitable> requests = [];
        foreach (var (next, source, copies) in info.FusedItems)
        {
            requests.Add(BeforeScrollView.Add(cell => cell.Init(ItemOf(source))));
            requests.Add(AfterScrollView.Add(cell => cell.Init(ItemOf(next), after: $"x{copies}")));
        }

        // The base class gives back the back key and activates OK only after this ends, so the
        // wait covers both grids.
        yield return Wait.Until(() => requests.TrueForAll(request => request.IsDone));
    }
}
