namespace Quorvan;

/// <summary>The album of collections, with a ribbon for each grade. It opens at the highest grade on which one can level.</summary>
public sealed class UIPopupItemCollection : UIBase
{
    [Bind] private readonly UITabGroup toggleGroup = null!;
    [Bind] private readonly UIPopupItemCollectionScrollViewer sv = null!;
    [Bind("toggleGroup")] private readonly Node ribbons = null!;

    private eGrade selectedGrade = eGrade.Uncommon;

    private static IEnumerable<eGrade> TabsThatCanLevel =>
        DataTable.I.GetCollectionDataList().Where(row => UserContainer.UserCollectionData.CanLevelUp(row.TID)).Select(row => row.Tab);

    public override void Show(bool withTween)
    {
        base.Show(withTween);
        toggleGroup.Select((int)TabsThatCanLevel.DefaultIfEmpty(selectedGrade).Max() - 1);
    }

    /// <param name="relocate">Glides on to the next collection that can level.</param>
    public void Refresh(bool relocate)
    {
        sv.Refresh(DataTable.I.GetCollectionDataList().FindAll(row => row.Tab == selectedGrade), relocate);
        var waiting = TabsThatCanLevel.ToHashSet();
        foreach (var (index, badge) in ribbons.GetAllBelow<UIRedDot>().Index())
            badge.SetActive(waiting.Contains((eGrade)(index + 1)));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleGroup.OnTab = OnChangedToggle;
    }

    private void OnChangedToggle(int index)
    {
        selectedGrade = (eGrade)(index + 1);
        Refresh(relocate: false);
        sv.JumpToTop();
    }
}
