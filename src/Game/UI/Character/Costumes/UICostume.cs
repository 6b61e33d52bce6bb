/*
 * Fills a grid with one cell per active costume and keeps at most one of them selected. A tap on a
 * cell comes in through Select, which marks the cell, opens the detail panel and scrolls the list
 * so that the cell stays visible beside the panel. SelectedData is the shared state: null means
 * that the panel is closed. The Refresh methods pass changes in the user's record on to the cells
 * and the panel; those that skip a hidden page rely on OnShown to catch up.
 */
namespace Quorvan;

/// <summary>The costume page: the wardrobe, the bond of all its costumes, and a panel for the selected one.</summary>
public sealed partial class UICostume : CharacterPage
{
    [Bind("AllScrollView")] private readonly Tweener AllScrollViewTween = null!;
    [Bind("AllScrollView/Content")] private readonly Grid Contents = null!;
    [Bind("Solidarity/OwnedEffectAttackText")] private readonly Text OwnedEffectAttackText = null!;
    [Bind("Solidarity/OwnedEffectHealthText")] private readonly Text OwnedEffectHealthText = null!;
    [Bind] private readonly Button SolidarityInfoButton = null!;
    [Bind] private readonly Image SolidarityProgressImage = null!;
    [Bind] private readonly Node SolidarityProgressMax = null!;
    [Bind] private readonly Text SolidarityLevelText = null!;
    [Bind] private readonly Text SolidarityProgressText = null!;
    [Bind] private readonly Text SolidarityValueText = null!;
    [Bind] private readonly UIBalloon UIBalloonSolidarity = null!;

    /// <summary>
    /// Keyed by costume TID and filled by Build; a costume whose row is not active has no entry.
    /// </summary>
    private readonly Dictionary<int, UIGridCellCostume> UIGridCellCostumes = [];
    private CostumeData? SelectedData;

    [Bind] public UICostumeDetail UICostumeDetail { get; private set; } = null!;

    private static UserCostumeData Record => UserContainer.Costume;

    /// <summary>
    /// Throws for a costume without a cell, whereas Refresh passes over one.
    /// </summary>
    public UIGridCellCostume GetCurrentCostumeCell(int tid) => UIGridCellCostumes[tid];

    /// <param name="ignoreReselection">Else selecting the selected cell again closes the panel.</param>
    public void Select(UIGridCellCostume ui, bool ignoreReselection)
    {
        if (ui.Data == SelectedData && !ignoreReselection)
        {
            DeselectWithTween();
            return;
        }

        // Read before Mark overwrites SelectedData, or the panel would always seem open.
        bool wasOpen = SelectedData is not null;
        Mark(ui.Data);
        // With the panel open the list already has its smaller size, so it can scroll at once.
        // Otherwise the tween has to run first, and its StepCompleted event does the scrolling.
        if (wasOpen)
            KeepSelectedInSight();
        else
            AllScrollViewTween.Play();
        UICostumeDetail.Show(ui.Data);
    }

    public void DeselectWithTween()
    {
        // The selection is cleared before the tween runs back, so that KeepSelectedInSight finds
        // nothing to scroll to if the tween's end calls it.
        Mark(null);
        UICostumeDetail.Hide();
        AllScrollViewTween.PlayBackwards();
    }

    public void Refresh(int costumeTID)
    {
        // Nothing is lost by leaving here, because OnShown refreshes all cells and the panel.
        if (!IsShown)
            return;

        UIGridCellCostumes.GetValueOrDefault(costumeTID)?.Refresh();
        if (SelectedData?.TID == costumeTID)
            UICostumeDetail.Refresh();
    }

    /// <summary>After the balance of dew or spools has changed.</summary>
    public void RefreshCost()
    {
        if (!IsShown)
            return;

        UICostumeDetail.RefreshCost();
        foreach (var cell in UIGridCellCostumes.Values)
            cell.RefreshOrangeDot();
    }

    public override void RefreshEquipState()
    {
        UIDevCharacter.I?.RefreshEquipState();
        // All cells are redrawn, since a change of costume alters two of them: the one taken off
        // and the one put on.
        foreach (var cell in UIGridCellCostumes.Values)
            cell.RefreshEquipState();
        UICostumeDetail.RefreshEquipState();
    }

    public override void RefreshOwnedEffect()
    {
        OwnedEffectAttackText.Set(eStatus.AttackRate, UserContainer.I.CostumeOwnedEffectAttack);
        OwnedEffectHealthText.Set(eStatus.HealthRate, UserContainer.I.CostumeOwnedEffectHealth);
    }

    public void RefreshSolidarity()
    {
        SolidarityLevelText.Set("level", Record.SolidarityLevel);
        SolidarityValueText.Content = Localizing.GetValue(eStatus.SkillDamageRate, Record.CurrentSolidarityData.Effect);
        SolidarityProgressMax.SetActive(Record.IsSolidarityMaxLevel);
        if (Record.NextSolidarityData is { } next)
        {
            // Both numbers count from zero, not from the start of the current level. If this level
            // began at 100 and the next needs 200, a total of 150 fills 0.75 of the bar, not half.
            SolidarityProgressImage.Fill = (float)Record.SolidarityCumulativeExp / next.AccumulatedExp;
            SolidarityProgressText.Content = $"{Record.SolidarityCumulativeExp} / {next.AccumulatedExp}";
        }
        else
        {
            SolidarityProgressImage.Fill = 1;
            SolidarityProgressText.Key = "common_max_level";
        }
    }

    protected override IWaitable Build() =>
        new Cells<UIGridCellCostume>(Contents.Node).Add(DataTable.I.GetCostumeDataList().Where(row => row.IsActive), (cell, row) =>
        {
            cell.Init(row);
            UIGridCellCostumes[row.TID] = cell;
        });

    protected override void OnShown()
    {
        foreach (var cell in UIGridCellCostumes.Values)
            cell.Refresh();
        RefreshSolidarity();
        UICostumeDetail.Refresh();
        Run(CoWelcome());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        RefreshSolidarity();
        AllScrollViewTween.StepCompleted += KeepSelectedInSight;
        SolidarityInfoButton.Clicked += OnClickSolidarityInfo;
        PassManager.I.VantorPassEndEvent += UICostumeDetail.Refresh;
        // LiftBalloon moves the balloon to the main canvas, so hiding has to bring it back under
        // this page.
        UIBalloon.OnHide = () => UIBalloon.Root.SetParent(Node);
    }

    /// <summary>
    /// The manager's event would otherwise go on calling the panel of a destroyed page.
    /// </summary>
    protected override void OnDestroyed() => PassManager.I.VantorPassEndEvent -= UICostumeDetail.Refresh;

    /// <summary>The lesson for a first visit, and after it the costumes that came while the page was closed.</summary>
    private static IEnumerator<Wait> CoWelcome()
    {
        // A player counts as new only while wearing the default costume at level 1; either another
        // costume or a higher level makes the screen known.
        bool isKnown = Record.CurrentCostume != DataTable.Info.CostumeDefaultTID || Record.CurrentCostumePart.Level != 1;
        ContentObserver.I.EnterScreen(eContentUnlock.Costume, 0, isKnown);
        while (ContentObserver.I.IsTutorialRunning)
            yield return Wait.NextFrame;

        // The popups wait until the tutorial has ended. Each one holds its own tid, so the list
        // can be cleared right after, which keeps the next visit from announcing the same
        // costumes; the red dot is checked against the emptied list.
        foreach (int tid in Record.ReservedNewCostumes)
            UI.EnqueuePopup<UINewCostume>(popup => popup.Show(tid));
        Record.ReservedNewCostumes.Clear();
        RedDot.I.Check(RedDot.KEY_COSTUME);
    }

    private void Mark(CostumeData? data)
    {
        SelectedData = data;
        // Null clears all frames, because a cell enters the dictionary only after Init has given
        // it its Data.
        foreach (var cell in UIGridCellCostumes.Values)
            cell.SelectingFrame.SetActive(cell.Data == data);
    }

    /// <summary>Glides just far enough for the whole cell to show, as the panel takes the lower part of the list.</summary>
    private void KeepSelectedInSight()
    {
        // A list that fits its view has nothing to scroll, and its MaxOffset of zero would be the
        // divisor below.
        if (SelectedData is null || AllScrollView.MaxOffset <= 0)
            return;

        var view = AllScrollView.Node.Rect;
        var cell = UIGridCellCostumes[SelectedData.TID].Node.RectIn(AllScrollView.Node);
        // Y grows upwards. With a view from 0 to 600 and paddings of 20, a cell from -50 to 100
        // gives below = 70 and the list moves on by 70. A cell from 500 to 650 gives above = 70
        // and a shift of -70. A cell well inside gives 0.
        float below = view.Min.Y + Contents.Padding.Bottom - cell.Min.Y;
        float above = cell.Max.Y + Contents.Padding.Top - view.Max.Y;
        float shift = below > 0 ? below : -Math.Max(above, 0);
        // ScrollTo takes 1 for the start of the list and 0 for its end: offset 130 with a shift of
        // 70 and a MaxOffset of 400 becomes 0.5.
        AllScrollView.ScrollTo(1 - (AllScrollView.Offset + shift) / AllScrollView.MaxOffset, AllScrollViewTween.Duration);
    }

    private void OnClickSolidarityInfo()
    {
        UIBalloonSolidarity.SetText(Localizing.Get("costume_solidarity_balloon"));
        UIBalloonSolidarity.Show();
    }
}
