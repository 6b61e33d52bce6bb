namespace Quorvan;

public sealed partial class RedDot
{
    /// <summary>All three keys, since "normal_attendance" stands for every board.</summary>
    public void CheckAttendance()
    {
        Check(KEY_NORMAL_ATTENDANCE);
        Check(KEY_COMEBACK_ATTENDANCE);
        Check(KEY_SPECIAL_ATTENDANCE);
    }

    /// <param name="board">Null for any.</param>
    private static bool HasAttendanceReward(eBulletinType? board) =>
        BulletinBoardManager.I.BulletinList.Exists(entry => (board is null || entry.Data.Type2 == board) && entry.HasWaitingReward);
}
