namespace Quorvan;

/// <summary>A notice's title on a slip of paper, with a badge while its gift waits.</summary>
public sealed class UIGridCellNotice : Component
{
    [Bind(From.Self)] private readonly Button Button = null!;
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly UIRedDot uiRedDot = null!;

    private NoticeData NoticeData = null!;

    public void Init(NoticeData data, UINotice parent)
    {
        NoticeData = data;
        TitleText.Key = data.TitleKey;
        Node.LocalRotation = Node.SiblingIndex % 2 == 0 ? 1 : -1;
        Button.Clicked += () => parent.OnNotification(data);
        Refresh();
    }

    public void Refresh() => uiRedDot.SetActive(NoticeData.HasReward() && !NoticeData.IsRewardReclaimed());
}
