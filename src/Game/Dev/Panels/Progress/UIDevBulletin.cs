/*
 * Edits the stored attendance record to fit one of three kinds of player, and starts or ends the
 * expedition term. The attendance actions share a path: set the values the rules look at, let
 * CheckAttendanceCondition judge them, then redraw the bulletin board above this panel. ComeBack
 * does its own redraw, because it puts one value back afterwards.
 */
namespace Quorvan;

/// <summary>Makes the player a new, a regular or a returning one for the attendance boards, and starts or ends an expedition.</summary>
public sealed class UIDevBulletin : UIDevPopupBase
{
    private const int ComebackTID = 10003;

    [Bind(From.Above)] private readonly UIBulletinBoard UIBulletinBoard = null!;
    [Bind] private readonly Button SetFirstUserButton = null!;
    [Bind] private readonly Button SetRepeatUserButton = null!;
    [Bind] private readonly Button SetComebackUserButton = null!;
    [Bind] private readonly Button ResetExpedition = null!;
    [Bind] private readonly Button EndExpedition = null!;

    private static UserAttendanceData Record => UserContainer.UserAttendance;

    protected override void Start()
    {
        Wire(SetFirstUserButton, BecomeNew, RefreshEventList);
        Wire(SetRepeatUserButton, BecomeRegular, RefreshEventList);
        SetComebackUserButton.Clicked += ComeBack;
        Wire(ResetExpedition, StartExpedition, RefreshEventList);
        Wire(EndExpedition, () => UserContainer.UserExpedition.NextResetTime = Clock.Now, RefreshEventList);
    }

    private static void BecomeNew()
    {
        FenwixLog.Log("신규출석부 변경");
        Begin(eBulletinType.FirstAttendance);
        ResetRewards(eBulletinType.RepeatAttendance);
        Record.CheckAttendanceCondition();
    }

    /// <summary>
    /// Begin opens the repeat board from zero, while the first-attendance board has its days marked
    /// as taken instead of being reset.
    /// </summary>
    private static void BecomeRegular()
    {
        FenwixLog.Log("반복출석부 변경");
        Begin(eBulletinType.RepeatAttendance);
        ClearRewards(eBulletinType.FirstAttendance);
        Record.CheckAttendanceCondition();
    }

    private static void Begin(eBulletinType type)
    {
        Record.AttendanceRewards[type].IsActive = true;
        Record.AttendanceRewards[type].AttendanceCount = 0;
        ResetRewards(type);
    }

    private static void ResetRewards(eBulletinType type) => Record.ResetRewards(Record.GetAttendanceDataList(type), type);

    /// <summary>Every day counts as taken, but for its video.</summary>
    private static void ClearRewards(eBulletinType type) =>
        Record.GetAttendanceDataList(type).ForEach(day => Record.AttendanceRewards[type].Rewards[day.TID] = (true, false));

    /// <summary>
    /// Switches on only the first unlock row of the content. With no rows the pattern fails, and
    /// the event is still reset.
    /// </summary>
    private static void StartExpedition()
    {
        if (DataTable.I.GetContentUnlockDataList(eContentUnlock.FarawayExpeditions) is [var rule, ..])
            UserContainer.Basic.ContentUnlockStates[rule.TID] = true;
        UserContainer.UserExpedition.EventReset();
    }

    private void ComeBack()
    {
        FenwixLog.Log("복귀 유저로 변경");
        // The values come from the row's own conditions, days away first and stage second, so it
        // needs at least two entries.
        var needs = DataTable.I.GetBulletinBoardData(ComebackTID)!.ConditionValueList;
        UserContainer.Basic.DisconnectedDay = needs[0];
        UserContainer.Basic.HighestStage = needs[1];
        Record.CheckAttendanceCondition();
        RefreshEventList();
        // Has to come last: the check and the redraw both run while the days away still meet the
        // condition. HighestStage keeps its new value.
        UserContainer.Basic.DisconnectedDay = 0;
    }

    private void RefreshEventList() => UIBulletinBoard.Refresh();
}
