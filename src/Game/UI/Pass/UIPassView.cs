namespace Quorvan;

/// <summary>The track of a pass: a row for each level and, in a season, a last one for the repeat reward.</summary>
public sealed class UIPassView : Component
{
    private const float RowHeight = 264;
    private const float RepeatRowHeight = 306;

    /// <summary>How many rows down from the top of the view a waiting reward comes to lie, or else the level reached.</summary>
    private const int WaitingPlace = 3, LevelPlace = 2;

    [Bind(From.Below)] private readonly LoopScrollCellSource scroller = null!;

    // Only on the track of the normal passes.
    [Bind] private readonly Text? passConditionText = null;
    [Bind] private readonly Image? progressBar = null;

    private List<PassItemData[]> GroupedPassItems = [];

    private PassItemData First => GroupedPassItems[0][0];
    private UserPassPart Pass => UserContainer.Pass.Find(First.Group)!;

    public void Refresh(IEnumerable<PassItemData> passItemList, bool useRefreshScroll)
    {
        GroupedPassItems = [.. passItemList.GroupBy(slot => slot.Level).OrderBy(level => level.Key).Select(level => level.ToArray())];
        scroller.Reload(GroupedPassItems.Count + (First.IsPremium ? 1 : 0));
        if (!First.IsPremium)
            RefreshHeader();
        if (useRefreshScroll && FindFocus() is { } row)
            scroller.ScrollList.JumpTo(Math.Max(0, row));
    }

    /// <summary>Shows how far the next level is.</summary>
    public void RefreshHeader()
    {
        if (DataTable.I.GetPassItemData(First.Group, Pass.Level + 1) is not { } next)
        {
            passConditionText?.Key = "common_complete";
            progressBar?.Fill = 1;
            return;
        }

        int current = PassManager.I.GetPassQuest(next.ConditionKind);
        int start = DataTable.I.GetPassItemData(First.Group, Pass.Level)?.ConditionValue ?? 0;
        passConditionText?.Set("current", current).Set("max", next.ConditionValue).Key = next.ConditionDescKey;
        progressBar?.Fill = Math.Clamp((float)(current - start) / (next.ConditionValue - start), 0, 1);
    }

    protected override void OnCreated() =>
        scroller.FillWith<UIPassCell>(FillCell, index => index < GroupedPassItems.Count ? RowHeight : RepeatRowHeight);

    private void FillCell(UIPassCell cell, int index)
    {
        cell.Node.Name = $"Pass Cell {index}";
        if (index < GroupedPassItems.Count)
            cell.SetData(GroupedPassItems[index], next: GroupedPassItems.ElementAtOrDefault(index + 1)?[0]);
        else
            cell.SetData();
    }

    /// <summary>The row for the top of the view; none for a pass that is through. What needs no video comes first.</summary>
    private int? FindFocus()
    {
        var waiting = GroupedPassItems.SelectMany(level => level).Where(slot => PassManager.I.CanReceiveReward(slot, isAdReward: true));
        if (waiting.OrderBy(slot => slot.IsAdViewable).FirstOrDefault() is { } first)
            return first.Level - WaitingPlace;
        if (First.IsPremium && PassManager.I.CanReceiveRepeatReward())
            return Pass.MaxLevel;
        return Pass.Level < Pass.MaxLevel ? Pass.Level - LevelPlace : null;
    }
}
