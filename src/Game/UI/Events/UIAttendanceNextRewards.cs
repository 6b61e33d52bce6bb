namespace Quorvan;

/// <summary>A look at next week's rewards; a tap anywhere puts it away.</summary>
public sealed class UIAttendanceNextRewards : Component
{
    [Bind] private readonly Button BackgroundButton = null!;
    [Bind(From.Below)] private readonly UIGridCellReward[] UIGridCellRewardList = null!;

    public void Init(List<AttendanceRewardData> list)
    {
        SetActive(true);
        foreach (var (cell, row) in UIGridCellRewardList.Zip(list))
            cell.SetAttendanceReward(row);
    }

    protected override void OnCreated() => BackgroundButton.Clicked += () => SetActive(false);
}
