/*
 * Builds a banner for each dungeon row when the tab starts, keeps it under its battle content, and
 * then marks the tab as loaded and switches it off. Enabling the tab redraws the banners and the
 * trial chamber entry through Refresh. Focus takes its banner from the same dictionary, so it
 * needs the loading to have got that far.
 */
namespace Quorvan;

/// <summary>The dungeon tab: a banner for each of the dungeons that take keys, and the way into the exam hall.</summary>
public sealed class UIDungeon : Component, ILoadingScreen
{
    private const float FocusSeconds = 0.3f;

    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Button BlackBackgroundButton = null!;
    [Bind] private readonly Node TrialChamber = null!;
    [Bind] private readonly Button EnterTrialChamberButton = null!;
    [Bind] private readonly Text TrialChamberText = null!;

    private readonly Dictionary<eBattleContent, UIGridCellDungeon> UIGridCellDungeons = [];

    public bool IsLoaded { get; private set; }

    public void Refresh()
    {
        // While the dictionary is still empty this loop does nothing; a cell built later draws
        // itself in Init.
        foreach (var cell in UIGridCellDungeons.Values)
            cell.Refresh();

        ShowTrialChamber(UserContainer.Basic.IsUnlock(eContentUnlock.DungeonTrialChamber));
        // Names the chamber after the highest cleared one, capped at the last: with 10 chambers, 9
        // cleared gives 10, and 10 cleared gives 10 as well.
        TrialChamberText.Set("number", Math.Min(UserContainer.Dungeon.ClearedTrialChamberTID + 1, DataTable.I.GetLastTrialChamber()));
    }

    public void ShowTrialChamber(bool active) => TrialChamber.SetActive(active);

    /// <summary>Lets the banner of a dungeon pulse twice.</summary>
    public void Focus(eBattleContent battleContent) => Run(CoFocus(UIGridCellDungeons[battleContent].Root));

    protected override void OnCreated()
    {
        BlackBackgroundButton.Clicked += () => UI.GameTab?.SelectTab(UIGameTab.eTab.None);
        EnterTrialChamberButton.Clicked += UITrialChamber.Open;
    }

    protected override void OnEnabled() => Refresh();

    protected override void Start() => Run(CoLoad());

    private static IEnumerator<Wait> CoFocus(Node banner)
    {
        yield return Wait.RealSeconds(FocusSeconds);
        banner.PulseTwice(strength: 0.05f, vibrato: 1);
    }

    private IEnumerator<Wait> CoLoad()
    {
        yield return Wait.For(new Cells<UIGridCellDungeon>(ScrollView.Content).Add(DataTable.I.GetDungeonDisplayDataList(), (cell, row) =>
        {
            cell.Node.Name = $"{nameof(UIGridCellDungeon)}_{row.Type}";
            cell.Init(row);
            UIGridCellDungeons[row.Type] = cell;
        }));
        IsLoaded = true;
        // The tab stays active until its cells are built; switching it on later goes through
        // OnEnabled and so redraws it.
        SetActive(false);
    }
}
