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
    public List<GachaWeight> Items { get; private set; } = [];

    private int LevelCount => UserContainer.Shop.Gachas[Category].LastData.Level;

    public void Show(eCategory category, int level)
    {
        Category = category;
        TitleText.SetCategory(category);
        Show(withTween: true);
        ShowLevel(level - 1);
        Run(CoFillListLater());
    }

    public void Refresh(int index)
    {
        ShowLevel(index);
        FillList();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LeftButton.Clicked += () => Refresh((Index + LevelCount - 1) % LevelCount);
        RightButton.Clicked += () => Refresh((Index + 1) % LevelCount);
        InfoButton.Clicked += UI.ShowPopup<UIShopGachaRateInfo>;
    }

    /// <summary>By grade, then gear by its slot, then by weight.</summary>
    private static int BestFirst(GachaWeight a, GachaWeight b)
    {
        if (a.Item.Grade != b.Item.Grade)
            return b.Item.Grade - a.Item.Grade;
        if (a.Item is UserGearPart first && b.Item is UserGearPart second && first.Data.Type != second.Data.Type)
            return first.Data.Type - second.Data.Type;
        return b.Weight.CompareTo(a.Weight);
    }

    /// <summary>Making the popup is enough for its first frame.</summary>
    private IEnumerator<Wait> CoFillListLater()
    {
        yield return Wait.NextFrame;
        FillList();
    }

    private void FillList()
    {
        Items = UserContainer.I.GetGachaWeights(Category, Index).FindAll(item => item.Weight > 0);
        Items.Sort(BestFirst);
        List.SetTotalCount(Items.Count);
    }

    /// <summary>The share of the grades that attendance still locks goes to the others, as it does in the draw.</summary>
    private void ShowLevel(int index)
    {
        Index = index;
        LevelText.Set("level", index + 1);
        var rows = DataTable.I.GetGachaRateDisplayDataList().FindAll(row => row.Category == Category);
        float locked = rows.Where(row => UserContainer.I.GetDaysUntilDrawable(row.Grade) > 0).Sum(row => row.ProbabilityList[index]);
        for (int i = 0; i < Math.Min(rows.Count, UIGridCellGradeList.Length); i++)
        {
            float stored = rows[i].ProbabilityList[index];
            UIGridCellGradeList[i].Init(rows[i].Grade);
            UIGridCellGradeList[i].Refresh(locked == 0 ? stored : MathF.Round(stored * 100 / (100 - locked), 2));
        }
    }
}
