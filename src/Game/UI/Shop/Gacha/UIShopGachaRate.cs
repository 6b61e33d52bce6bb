namespace Quorvan;

/// <summary>The odds of a draw, level by level: a string of lanterns for the grades, and a row for each item.</summary>
public sealed class UIShopGachaRate : UIBase
{
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Button InfoButton = null!;
    [Bind] private readonly Button LeftButton = null!;
    [Bind] private readonly Button RightButton = null!;
    [Bind(From.Below)] private readonly LoopScrollCellSource List = null!;
    [Bind(From.Below)] private readonly UIGridCellGrade[] UIGridCellGradeList = [];

    public eCategory Category { get; private set; }

    /// <summary>The shown level less one.</summary>
    public int Index { get; private set; }

    /// <summary>What this level can give, best first.</summary>
    public List<(int TID, float Weight)> Items { get; private set; } = [];

    private int LevelCount => UserContainer.Shop.Gachas[Category].LastData.Level;

    public void Show(eCategory category, int level)
    {
        Category = category;
        TitleText.SetCategory(category);
        Show(withTween: true);
        Refresh(level - 1);
    }

    public void Refresh(int index)
    {
        Index = index;
        LevelText.Set("level", index + 1);
        Items =
        [
            .. UserContainer.I.GetGachaWeights(Category, index)
                .Where(item => item.Weight > 0)
                .OrderByDescending(item => UserContainer.I.GetItemPart(Category, item.TID)!.Grade)
                .ThenBy(item => Category == eCategory.Gear ? DataTable.I.GetGearData(item.TID)!.Type : default)
                .ThenByDescending(item => item.Weight),
        ];
        List.SetTotalCount(Items.Count);
        RefreshGradeList(index);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LeftButton.Clicked += () => Refresh((Index + LevelCount - 1) % LevelCount);
        RightButton.Clicked += () => Refresh((Index + 1) % LevelCount);
        InfoButton.Clicked += () => UI.ShowPopup("UIShopGachaRateInfo");
    }

    /// <summary>The share of the grades that attendance still locks goes to the others, as it does in the draw.</summary>
    private void RefreshGradeList(int index)
    {
        var rows = DataTable.I.GetGachaRateDisplayDataList().FindAll(row => row.Category == Category);
        float locked = rows.Where(row => UserContainer.I.GetDaysUntilDrawable(row.Grade) > 0).Sum(row => row.ProbabilityList[index]);
        foreach (var (cell, row) in UIGridCellGradeList.Zip(rows))
        {
            float stored = row.ProbabilityList[index];
            cell.Init(row.Grade);
            cell.Refresh(locked == 0 ? stored : MathF.Round(stored * 100 / (100 - locked), 2));
        }
    }
}
