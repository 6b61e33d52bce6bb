namespace Quorvan;

/// <summary>The open page of the album.</summary>
public sealed class UIPopupItemCollectionScrollViewer : Component
{
    private const float GlideSeconds = 0.2f;

    [Bind(From.Self)] private readonly LoopScrollCellSource scroller = null!;

    private List<CollectionData> viewData = [];

    /// <summary>Shows these rows and keeps the place.</summary>
    /// <param name="relocate">Then glides to the next row that can level, looking downward first and then from the top.</param>
    public void Refresh(List<CollectionData> rows, bool relocate)
    {
        viewData = rows;
        scroller.Reload(rows.Count);
        if (relocate)
            RefreshScroll();
    }

    public void JumpToTop() => scroller.ScrollList.JumpTo(0);

    protected override void OnCreated() => scroller.FillWith<UICellItemCollection>((cell, index) => cell.Init(viewData[index]));

    private static bool CanLevelUp(CollectionData row) => UserContainer.UserCollectionData.CanLevelUp(row.TID);

    private void RefreshScroll()
    {
        var log = GameFeature.Collection;
        int current = scroller.ScrollList.TopIndex;
        log.Log($"자동 스크롤 계산.. 현재 인덱스: {current} / 최대 인덱스: {viewData.Count}");
        int next = viewData.FindIndex(current, CanLevelUp);
        if (next >= 0)
        {
            log.Log($"아래쪽에 레벨업 가능한게 있네요. 인덱스: {next}");
        }
        else
        {
            log.Log($"자동 스크롤 계산- 최상단 부터 {current} 까지 검색합니다.");
            next = viewData.FindIndex(0, current, CanLevelUp);
            log.Log(next < 0 ? "레벨업 가능한 게 없네요" : $"위쪽에 레벨업 가능한게 있네요. 인덱스: {next}");
        }

        if (next >= 0)
            scroller.ScrollList.GlideTo(next, GlideSeconds);
    }
}
