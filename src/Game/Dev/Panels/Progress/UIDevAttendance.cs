/*
 * Resets the attendance board on show or moves it one day on. Start passes the type of the open
 * board to the two public methods, which also accept any other type. AddAttendance refuses while a
 * reward is waiting, then leaves the step to CheckAttendanceCondition. Both redraw the board, and
 * one that has become inactive is closed.
 */
namespace Quorvan;

/// <summary>Starts the open attendance board over, or lets a day pass for it.</summary>
public sealed class UIDevAttendance : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIAttendance UIAttendance = null!;
    [Bind] private readonly Button ResetAttendanceButton = null!;
    [Bind] private readonly Button AddAttendanceButton = null!;

    private static UserAttendanceData Record => UserContainer.UserAttendance;

    /// <summary>The game's daily step, for one board.</summary>
    public static void CheckAttendanceCondition(eBulletinType type)
    {
        var board = Record.AttendanceRewards[type];
        // First throws if the bulletin list has no entry of this type.
        var row = BulletinBoardManager.I.BulletinList.First(entry => entry.Data.Type2 == type).Data;
        board.IsActive = BulletinBoardManager.I.CheckConditionList(row.ConditionTypeList, row.ConditionValueList);
        // Checked here as well, for callers that do not come through AddAttendance: a board with a
        // waiting reward must not advance.
        if (!board.IsActive || Record.CheckReceivableReward(type))
            return;

        Record.Advance(board, type);
        // Advance can end the first board; the repeating one then takes its place. The activity
        // has to be read again, as it was true before the call.
        if (type == eBulletinType.FirstAttendance && !board.IsActive)
            Record.AttendanceRewards[eBulletinType.RepeatAttendance].IsActive = true;
    }

    public void ResetAttendance(eBulletinType type)
    {
        var board = Record.AttendanceRewards[type];
        // Saved before ResetRewards, so that the special board can get it back below.
        int rewardSet = board.OptionalValue;
        Record.ResetRewards(Record.GetAttendanceDataList(type), type);
        board.AttendanceCount = 1;
        // For the special board this names its rewards rather than a week; without it the board would have none.
        if (type == eBulletinType.SpecialAttendance)
            board.OptionalValue = rewardSet;
        Redraw();
    }

    public void AddAttendance(eBulletinType type)
    {
        if (Record.CheckReceivableReward(type))
        {
            Notify("기본 보상을 수령해야 출석부 진행이 가능합니다");
            return;
        }

        CheckAttendanceCondition(type);
        Redraw();
        if (Record.AttendanceRewards[type].IsActive)
            return;

        // The board has ended, so its window closes and the bulletin list, if there is one, is
        // refreshed.
        UIAttendance.Hide();
        UI.Get<UIBulletinBoard>()?.Refresh();
    }

    protected override void Start()
    {
        ResetAttendanceButton.Clicked += () => ResetAttendance(UIAttendance.Type);
        AddAttendanceButton.Clicked += () => AddAttendance(UIAttendance.Type);
    }

    private void Redraw()
    {
        UIAttendance.Init();
        UIAttendance.CheckCloseButton();
    }
}
