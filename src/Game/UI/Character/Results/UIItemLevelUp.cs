/*
 * Adds one cell at a time and scrolls to it, so the list grows in the order of LevelUpItems. The
 * button only sets a flag, which the loop reads between cells.
 */
namespace Quorvan;

/// <summary>Lists the items that have risen, one after another. A tap anywhere takes the pauses away.</summary>
public sealed class UIItemLevelUp : UIItemLevelResult
{
    [Bind] private readonly Shelves ItemScrollView = null!;
    [Bind] private readonly Button BackButton = null!;

    private bool IsSkip;

    protected override void OnCreated()
    {
        base.OnCreated();
        BackButton.Clicked += () => IsSkip = true;
    }

    protected override IEnumerator<Wait> CoFill(UserItemLevelUpInfo info)
    {
        ItemScrollView.MakeRoom(info.LevelUpItems.Count);
        foreach (var (tid, before, after) in info.LevelUpItems)
        {
            yield return Wait.For(ItemScrollView.Add(cell => cell.Init(ItemOf(tid), $"{before}", $"{after}")));
            ItemScrollView.ShowNewest();
            // A tap during a pause does not cut that one short, it only drops those that follow;
            // each cell is still awaited.
            if (!IsSkip)
                yield return Wait.RealSeconds(GlobalGraphics.I.ItemLevelUpInterval);
        }

        BackButton.SetActive(false);
    }
}
