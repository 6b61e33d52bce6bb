namespace Quorvan;

/// <summary>The four attendance boards. A board moves on by a day only when the last day's reward was taken.</summary>
public sealed class UserAttendanceData : UserDataBase
{
    private const int Week = 7;

    public Dictionary<eBulletinType, UserAttendancePart> AttendanceRewards = [];

    public override void Init()
    {
        for (var type = eBulletinType.FirstAttendance; type <= eBulletinType.SpecialAttendance; type++)
        {
            // An active comeback board counts as having been away, so it must not start out active.
            AttendanceRewards.TryAdd(type, new UserAttendancePart { IsActive = type != eBulletinType.ComebackAttendance });
            AttendanceRewards[type].Init(type);
        }

        // A board without rewards for its week could not be closed.
        var first = AttendanceRewards[eBulletinType.FirstAttendance];
        first.OptionalValue = Math.Max(first.AttendanceCount - 1, 0) / Week;
    }

    public List<AttendanceRewardData> GetAttendanceDataList(eBulletinType type) => type == eBulletinType.SpecialAttendance
        ? DataTable.I.GetAttendanceDataList(type, AttendanceRewards[type].OptionalValue)
        : DataTable.I.GetAttendanceDataList(type);

    /// <summary>The reward of the board's current day is waiting.</summary>
    public bool CheckReceivableReward(eBulletinType type) =>
        GetAttendanceDataList(type).ElementAtOrDefault(AttendanceRewards[type].AttendanceCount - 1) is { } today && !IsTaken(type, today);

    public bool CheckClearReward(eBulletinType type) => GetAttendanceDataList(type).TrueForAll(day => IsTaken(type, day));

    public void ResetRewards(List<AttendanceRewardData> list, eBulletinType type)
    {
        list.ForEach(day => AttendanceRewards[type].Rewards[day.TID] = (false, false));
        AttendanceRewards[type].OptionalValue = 0;
    }

    /// <summary>When the special event's row names another set of rewards, its board starts anew with that set.</summary>
    public void TakeOverRewardSet(BulletinBoardData bulletin)
    {
        var board = AttendanceRewards[eBulletinType.SpecialAttendance];
        if (bulletin.Type2 != eBulletinType.SpecialAttendance || board.OptionalValue == bulletin.OptionalValue)
            return;

        ResetRewards(DataTable.I.GetAttendanceDataList(bulletin.Type2, bulletin.OptionalValue), bulletin.Type2);
        board.OptionalValue = bulletin.OptionalValue;
        board.AttendanceCount = 0;
    }

    /// <summary>At the daily reset: opens and closes the boards, and moves the open ones on.</summary>
    public void CheckAttendanceCondition()
    {
        foreach (var bulletin in DataTable.I.GetBulletinBoardDataList(eBulletinType.Attendance).OrderBy(row => row.Order))
        {
            var board = AttendanceRewards[bulletin.Type2];
            board.IsActive = BulletinBoardManager.I.CheckConditionList(bulletin.ConditionTypeList, bulletin.ConditionValueList);
            if (!board.IsActive)
                continue;

            TakeOverRewardSet(bulletin);
            if (!CheckReceivableReward(bulletin.Type2))
                Advance(board, bulletin.Type2);
        }

        RedDot.I.CheckAttendance();
    }

    private bool IsTaken(eBulletinType type, AttendanceRewardData day) => AttendanceRewards[type].Rewards[day.TID].Item1;

    /// <summary>One day passes for a board whose last reward was taken.</summary>
    internal void Advance(UserAttendancePart board, eBulletinType type)
    {
        bool isComplete = CheckClearReward(type);
        if (isComplete && type is eBulletinType.RepeatAttendance or eBulletinType.ComebackAttendance)
            ResetRewards(GetAttendanceDataList(type), type);

        switch (type)
        {
            case eBulletinType.RepeatAttendance:
                board.AttendanceCount = board.AttendanceCount % Week + 1;
                break;
            case eBulletinType.FirstAttendance or eBulletinType.SpecialAttendance when isComplete:
                board.IsActive = false;
                break;
            case eBulletinType.ComebackAttendance when isComplete:
                board.IsActive = false;
                board.AttendanceCount = 0;
                break;
            case eBulletinType.FirstAttendance:
                board.OptionalValue += board.AttendanceCount > 0 && board.AttendanceCount % Week == 0 ? 1 : 0;
                board.AttendanceCount++;
                break;
            case not eBulletinType.None when !isComplete:
                board.AttendanceCount++;
                break;
        }
    }
}
