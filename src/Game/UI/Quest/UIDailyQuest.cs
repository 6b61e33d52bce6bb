namespace Quorvan;

/// <summary>The night watchman's list of today's quests: what can be claimed stands first, what is done last.</summary>
public sealed class UIDailyQuest : UIBase
{
    private const float MoveSeconds = 0.3f;

    [Bind] private readonly ScrollView ScrollView = null!;

    private List<UIGridCellDailyQuest> UIGridCellDailyQuestList = [];

    /// <summary>All cells, since one quest counts the others.</summary>
    public void Refresh()
    {
        UIGridCellDailyQuestList.ForEach(cell => cell.Refresh());
        Sort(MoveSeconds);
    }

    /// <summary>Shows the present set, also when the reset has just replaced it.</summary>
    public void Rebuild()
    {
        var cells = new Cells<UIGridCellDailyQuest>(ScrollView.Content).Add(DailyQuestObserver.I.Quests, (cell, quest) => cell.Init(quest));
        cells.OnDone(() =>
        {
            UIGridCellDailyQuestList.ForEach(cell => cell.Node.Release());
            UIGridCellDailyQuestList = [.. cells.All];
            Sort(seconds: 0);
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Rebuild();
    }

    /// <summary>A row that is claimed or complete unfolds at its new place, and the others make way for it.</summary>
    private void Sort(float seconds)
    {
        List<UIGridCellDailyQuest> sorted = [.. UIGridCellDailyQuestList.OrderBy(cell => cell.State)];
        if (sorted.SequenceEqual(UIGridCellDailyQuestList))
            return;

        UIGridCellDailyQuestList = sorted;
        var starts = sorted.ConvertAll(cell => cell.Node.AnchoredPosition);
        sorted.ForEach(cell => cell.Node.BringToFront());
        ScrollView.Content.RebuildLayout();
        foreach (var (cell, start) in sorted.Zip(starts))
            MoveIn(cell.Node, start, seconds);
    }

    private static void MoveIn(Node row, Vector2 start, float seconds)
    {
        var goal = row.AnchoredPosition;
        bool isNeighbour = Math.Abs(goal.Y - start.Y) < row.Size.Y * 1.5f;
        Tweens.Stop(row);
        row.AnchoredPosition = isNeighbour ? start : goal;
        row.Scale = new Vector2(1, isNeighbour ? 1 : 0);
        row.TweenMove(goal, seconds);
        row.TweenScale(1, seconds);
    }
}
