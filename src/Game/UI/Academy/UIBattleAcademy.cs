/*
 * Lays out the page of one step and keeps it in line with the player's record. Refresh is the path
 * for every change of page: it builds an AcademyPage, recreates the cells, places the lines, sets
 * the fill and marks, and then scrolls. Positions come from YOf, which turns an order counted from
 * 1 into a height, based on a value that OnCreated reads from the layout. Page reads the record
 * live, so after a purchase the smaller refresh methods can run again without a new page.
 */
namespace Quorvan;

/// <summary>The academy, a jar that fills with pudding as lessons are bought along its two straws. This file lays out a page.</summary>
public sealed partial class UIBattleAcademy : UIKingdomPopup
{
    /// <summary>
    /// Both lie outside the real steps, as the left button never leads below 1. ShownStep needs a
    /// Page from an earlier Refresh.
    /// </summary>
    public const int PlayersStep = 0, ShownStep = -1;

    [Bind] private readonly Text StepText = null!;
    [Bind] private readonly Button LeftButton = null!;
    [Bind] private readonly Button RightButton = null!;
    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Node Fill = null!;
    [Bind] private readonly Node FillTop = null!;
    [Bind] private readonly Node StageLine = null!;
    [Bind] private readonly Node CommonLineBackImage = null!;
    [Bind] private readonly Node CommonLineForeImage = null!;
    [Bind] private readonly Node UncommonLineBackImage = null!;
    [Bind] private readonly Node UncommonLineForeImage = null!;
    [Bind] private readonly Node CommonComplete = null!;
    [Bind] private readonly Node UncommonComplete = null!;
    [Bind] private readonly Node CompleteAll = null!;
    [Bind] private readonly Node Lessons = null!;

    private readonly List<UIGridCellBattleAcademy> UIGridCellBattleAcademies = [];
    /// <summary>
    /// The height of order 1, read once from the common back line, which PlaceLines resizes but
    /// does not move.
    /// </summary>
    private float FirstY;
    /// <summary>
    /// Added to a top, this gives the height of the fill: with Fill at -100 it is 100, so a top of
    /// 300 makes a height of 400.
    /// </summary>
    private float FillStartY;

    /// <summary>From one order to the next.</summary>
    public int Space { get; init; } = 260;

    /// <summary>Above the last common lesson.</summary>
    public int TopSpace { get; init; } = 740;

    public AcademyPage Page { get; private set; } = null!;

    private static UserBattleAcademyData Record => UserContainer.BattleAcademy;

    public void Show()
    {
        ShowWithCurrencies(eCurrency.BluePudding, eCurrency.VantorPudding);
        Refresh(PlayersStep);
    }

    /// <param name="step">Or <see cref="PlayersStep"/>, or <see cref="ShownStep"/>, which also keeps the place on the page.</param>
    public void Refresh(int step)
    {
        HideInfo();
        // The tween reads Page at each step, so it is brought to its end before Page is replaced.
        filling?.Complete();
        int shown = step switch
        {
            PlayersStep => Record.Step,
            ShownStep => Page.Step,
            _ => step,
        };
        // The step must have at least one row, because AcademyPage takes maxima over the rows.
        Page = new AcademyPage(shown, DataTable.I.GetBattleAcademyDataList(shown)!, Record);
        CreateCells();
        PlaceLines();
        ShowFill(YOf(Page.HighestBought));
        RefreshUnlockedBattleAbilityLine();
        RefreshComplete();
        RefreshStep();
        if (step != ShownStep)
            ScrollToNextLesson();
    }

    /// <summary>
    /// Capped at the player's own step: on page 3 with the record at 3, the page is just built
    /// again.
    /// </summary>
    public void RefreshNext() => Refresh(Math.Min(Page.Step + 1, Record.Step));

    protected override void OnCreated()
    {
        base.OnCreated();
        FirstY = CommonLineBackImage.AnchoredPosition.Y;
        FillStartY = -Fill.AnchoredPosition.Y;
        LeftButton.Clicked += () => Refresh(Page.Step - 1);
        RightButton.Clicked += RefreshNext;
        HideInfoButton.Clicked += HideInfo;
        UnlockButton.Clicked += OnClickUnlock;
    }

    private static void SetY(Node node, float y) => node.AnchoredPosition = node.AnchoredPosition with { Y = y };

    /// <summary>
    /// The clamp matters while a track has nothing bought: the common line would get Space times
    /// -1.
    /// </summary>
    private static void SetHeight(Node node, float height) => node.Size = node.Size with { Y = Math.Max(height, 0) };

    /// <summary>Measured from the bottom of the page.</summary>
    private float YOf(int order) => FirstY + Space * (order - 1);

    private void CreateCells()
    {
        // Markers and lessons share this parent, so both go at once; the list holds only lessons,
        // for the refresh of their red dots.
        Lessons.ReleaseChildren();
        UIGridCellBattleAcademies.Clear();
        foreach (var (stage, order) in Page.Markers)
            Assets.CreateNow<UIGridCellBattleAcademyStage>(Lessons).Init(stage, YOf(order));

        foreach (var row in Page.Rows)
        {
            var track = row.IsUncommon ? UncommonLineBackImage : CommonLineBackImage;
            string layout = row.IsUncommon ? "UIGridCellBattleAcademy_Uncommon" : "UIGridCellBattleAcademy_Common";
            var cell = Assets.CreateNow<UIGridCellBattleAcademy>(Lessons, layout);
            cell.Init(this, row, new Vector2(track.AnchoredPosition.X, YOf(row.Order)));
            UIGridCellBattleAcademies.Add(cell);
        }
    }

    private void PlaceLines()
    {
        SetHeight(ScrollView.Content, YOf(Page.LastCommonOrder) + TopSpace);
        SetHeight(CommonLineBackImage, Space * (Page.LastCommonOrder - 1));
        // The uncommon line starts at its first lesson but ends level with the common one. From
        // order 3 to 20 it is 17 spaces long.
        SetHeight(UncommonLineBackImage, Space * (Page.LastCommonOrder - Page.FirstUncommonOrder));
        SetY(UncommonLineBackImage, YOf(Page.FirstUncommonOrder));
        SetY(UncommonLineForeImage, YOf(Page.FirstUncommonOrder));
        SetY(CommonComplete, YOf(Page.LastCommonOrder + 1));
        SetY(UncommonComplete, YOf(Page.LastUncommonOrder + 1));
        SetY(CompleteAll, YOf(Page.LastCommonOrder + 1));

        // With markers after orders 4 and 9 for stages 10 and 20, a highest stage of 15 puts the
        // line at order 4. Once all are reached the result is null and the line is hidden, so its
        // position no longer matters.
        int? lineOrder = Page.StageLineOrder(UserContainer.Basic.HighestStage);
        StageLine.SetActive(lineOrder is not null);
        SetY(StageLine, YOf(lineOrder ?? 0));
    }

    /// <summary>
    /// Lengths run from a track's first lesson to its last bought one, so a single bought lesson
    /// still gives 0.
    /// </summary>
    private void RefreshUnlockedBattleAbilityLine()
    {
        SetHeight(CommonLineForeImage, Space * (Page.BoughtCommon - 1));
        SetHeight(UncommonLineForeImage, Space * (Page.BoughtUncommon - Page.FirstUncommonOrder));
    }

    /// <summary>
    /// The top is passed in rather than read from Page, so that the tween can show heights between
    /// two orders.
    /// </summary>
    private void ShowFill(float top)
    {
        Fill.SetActive(Page.HighestBought > 0);
        FillTop.SetActive(Page.HighestBought > 0);
        SetY(FillTop, top);
        SetHeight(Fill, top + FillStartY);
    }

    private void RefreshComplete()
    {
        CommonComplete.SetActive(Page.BoughtCommon == Page.LastCommonOrder);
        UncommonComplete.SetActive(Page.BoughtUncommon == Page.LastUncommonOrder);
        // Reads the two marks set just above, so it has to come last.
        CompleteAll.SetActive(CommonComplete.IsActive && UncommonComplete.IsActive);
    }

    private void RefreshStep()
    {
        StepText.Content = $"{Page.Step}";
        LeftButton.SetActive(Page.Step > 1);
        RightButton.SetActive(Page.IsPast);
    }

    private void ScrollToNextLesson()
    {
        int target = Page.ScrollTarget(Record.Payable(isUncommon: false), Record.Payable(isUncommon: true));
        // YOf counts from the bottom and the offset from the top, hence the subtraction. The order
        // below the target lands in the middle of the view, and the target one Space above it.
        // With a content of 5000, that order at 1500 and a view of 1000, the offset is 3000. A
        // past page opens at its top.
        ScrollView.Offset = Page.IsPast ? 0 : ScrollView.Content.Size.Y - YOf(target - 1) - ScrollView.Node.Size.Y / 2;
    }
}
