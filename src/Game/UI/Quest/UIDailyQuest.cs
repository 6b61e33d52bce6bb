namespace Quorvan;

/// <summary>The night watchman's list of today's quests: what can be claimed stands first, what is done last.</summary>
public sealed class UIDailyQuest : UIBase
{
    [Bind] private readonly ScrollView ScrollView = null!;

    private List<UIGridCellDailyQuest> UIGridCellDailyQuestList = [];

    /// <summary>All cells, since one quest counts the others.</summary>
    public void Refresh()
    {
        UIGridCellDailyQuestList.ForEach(cell => cell.Refresh());
        Sort();
    }

    /// <summary>Shows the present set, also when the reset has just replaced it.</summary>
    public void Rebuild()
    {
        var cells = new Cells<UIGridCellDailyQuest>(ScrollView.Content).Add(DailyQuestObserver.I.Quests, (cell, quest) => cell.Init(quest));
        cells.OnDone(() =>
        {
            UIGridCellDailyQuestList.ForEach(cell => cell.Node.Release());
            UIGridCellDailyQuestList = [.. cells.All];
            Sort();
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Rebuild();
    }

    private void Sort()
    {
        UIGridCellDailyQuestList = [.. UIGridCellDailyQuestList.OrderBy(cell => cell.State)];
        UIGridCellDailyQuestList.ForEach(cell => cell.Node.BringToFront());
    }
}
