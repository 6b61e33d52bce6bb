/*
 * Builds the tree of studies and keeps its cells, its links and the panel in line with the
 * player's lab record. Show selects a study first and then starts coInitRoot, which adds the
 * steps, sets Inited and only then marks the selection, refreshes and scrolls. Until Inited is
 * set, Update does nothing and Refresh does not scroll. Afterwards a timer paces RefreshTimer and
 * CheckResearch, and CurrentData is the selection that the tree and the panel share.
 */
namespace Quorvan;

/// <summary>The lab: a tree of studies that grows upward, over a panel for the selected one. This file holds the tree.</summary>
public sealed partial class UILab : UIKingdomPopup
{
    /// <summary>The tree is built over several frames while the popup opens, so that none of them stutters.</summary>
    private const int StepsPerFrame = 4;

    private const float ScrollSeconds = 0.3f, FadeSeconds = 0.12f;

    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind("Content")] private readonly Group Tree = null!;
    [Bind] private readonly Node NodeRoot = null!;

    /// <summary>
    /// Keyed by TID and filled by AddStep, so a lookup during the build can miss.
    /// </summary>
    private readonly Dictionary<int, UIGridCellLab> cells = [];
    private readonly List<UILabNode> links = [];
    private readonly PeriodicTimer uiUpdateTimer = new(isIgnoreTimeScale: true);

    /// <summary>From one step to the next, and from the first and the last to the ends of the tree.</summary>
    public required float StepHeight { get; init; }
    public required float Margin { get; init; }

    /// <summary>The tree is drawn.</summary>
    public bool Inited { get; private set; }

    /// <summary>The selected research.</summary>
    public LabData CurrentData { get; private set; } = null!;

    private static UserLabData Record => UserContainer.Lab;

    public void Show()
    {
        ShowWithCurrencies(eCurrency.Dia, eCurrency.FairyJewel);
        // No cell may exist yet, so this mainly fills the panel, but coInitRoot relies on
        // CurrentData being set.
        Select(LabRules.SelectDefaultResearch());
        Run(coInitRoot());
        Record.CheckResearch();
    }

    /// <summary>
    /// A change to one study can unlock others and light links, so the whole tree is redrawn. A
    /// scroll asked for before the tree is built is dropped, as coInitRoot scrolls at its end.
    /// </summary>
    public void Refresh(bool needScroll)
    {
        SetInfoUI();
        RedDot.I.Check(RedDot.KEY_LAB);
        RefreshScrollView();
        RefreshNode();
        if (needScroll && Inited)
            ScrollToSelected(ScrollSeconds);
    }

    public void RefreshScrollView()
    {
        foreach (var cell in cells.Values)
            cell.Refresh();
    }

    public void RefreshNode() => links.ForEach(link => link.Refresh());

    public void Select(LabData research)
    {
        // Set first, because SetInfoUI reads it. The loop visits all cells so that the old mark
        // goes out when the new one lights.
        CurrentData = research;
        foreach (var (tid, cell) in cells)
            cell.ShowSelected(tid == research.TID);
        SetInfoUI();
    }

    public void SelectNextResearch(int completedTID)
    {
        if (DataTable.I.GetLabData(completedTID) is not { } completed)
            return;

        // If the cell is not built yet, only the pulse is left out; the selection still moves on.
        cells.GetValueOrDefault(completedTID)?.PlayTween();
        Select(LabRules.SelectNextResearch(completed));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        uiUpdateTimer.Init(1);
        ResearchButton.Clicked += OnClickUnlock;
        QuickFinishButton.Clicked += OnClickDia;
        QuickFinishADButton.Clicked += OnClickAD_Finish;
        HalfCutButton.Clicked += OnClickAD_Shorten;
    }

    protected override void Update()
    {
        // LoopCheck stands last, so the timer is not asked before the tree is drawn or while the
        // popup closes.
        if (!Inited || IsClosing || !uiUpdateTimer.LoopCheck())
            return;

        RefreshTimer();
        Record.CheckResearch();
    }

    private IEnumerator<Wait> coInitRoot()
    {
        int steps = DataTable.I.LabStepCount;
        // Five steps with a Margin of 100 and a StepHeight of 200 give 2 * 100 + 4 * 200 = 1000.
        ScrollView.Content.Size = ScrollView.Content.Size with { Y = 2 * Margin + (steps - 1) * StepHeight };
        for (int step = 1; step <= steps; step++)
        {
            // Steps count from 1, so with four per frame it waits before steps 1, 5, 9 and so on;
            // not even the first is built before a wait.
            if ((step - 1) % StepsPerFrame == 0)
                yield return Wait.NextFrame;
            AddStep(step);
        }

        Inited = true;
        // Selecting again marks the cell, which did not exist when Show made its selection.
        Select(CurrentData);
        Refresh(needScroll: false);
        // The jump comes before the fade-in, so the tree appears already at the selected step.
        ScrollToSelected(seconds: 0);
        Tree.TweenAlpha(1, FadeSeconds);
    }

    private void AddStep(int step)
    {
        var group = Assets.CreateNow<UIGridCellLabGroup>(ScrollView.Content);
        group.Node.Name = $"Step_{step - 1}";
        group.Node.AnchoredPosition = new Vector2(0, Margin + (step - 1) * StepHeight);
        foreach (var cell in group.Init(this, step))
        {
            cells[cell.Data.TID] = cell;
            foreach (int required in cell.Data.RequireTIDList)
            {
                // Only requirements in the step directly below get a line; their cells are known
                // because steps are added in ascending order. For a study in step 4, one required
                // from step 2 gets none.
                if (cells.TryGetValue(required, out var target) && target.Data.Step == step - 1)
                    AddLink(cell, target);
            }
        }
    }

    private void AddLink(UIGridCellLab from, UIGridCellLab to)
    {
        var link = Assets.CreateNow<UILabNode>(NodeRoot);
        link.Node.Name = $"Node_{from.Data.TID}";
        // Init measures both cells, so their groups must already be placed and laid out, as
        // AddStep and the group's Init have done.
        link.Init(from, to);
        links.Add(link);
    }

    private void ScrollToSelected(float seconds) =>
        ScrollView.ScrollTo(LabRules.ScrollPositionOf(CurrentData.Step, DataTable.I.LabHighestStep), seconds);
}
