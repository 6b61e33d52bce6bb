namespace Quorvan;

/// <summary>A panel that edits the running season. Between seasons its buttons do nothing.</summary>
public abstract class DevSeasonPanel : UIDevPopupBase
{
    protected static int KillsPerLevel => DataTable.Info.VantorPassBossMonsterCount;

    protected static void Wire(Button button, Action<UserVantorPassPart> edit) => button.Clicked += () =>
    {
        if (PassManager.I.Season is { } season)
            edit(season);
    };

    protected static void ResetLevel(UserVantorPassPart season)
    {
        season.Level = 1;
        season.TotalExp = KillsPerLevel;
    }

    /// <summary>Bosses count again, as on a new day.</summary>
    protected static void ResetDay(UserVantorPassPart season)
    {
        season.Exp = 0;
        season.AttendanceDays++;
    }
}
