namespace Quorvan.Glorbrin;

/// <summary>What the mini-game reads of the main game's tables and records.</summary>
public sealed class TableManager : Singleton<TableManager>
{
    private int attendanceCountWeight;

    /// <summary>Setting it is a cheat: that many days are added to the account's own, which do not change.</summary>
    public int AttendanceCount
    {
        get => UserContainer.UserAccount.AttendanceCount + attendanceCountWeight;
        set => attendanceCountWeight = value;
    }

    public GlorbrinStageData? GetGlorbrinStageData(int stage) =>
        DataTable.I.GetGlorbrinStageDataList().FirstOrDefault(row => row.TID == stage);
}
