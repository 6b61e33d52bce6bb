namespace Quorvan;

/// <summary>The events of the bulletin board. So far it only knows when their conditions hold.</summary>
public sealed class BulletinBoardManager : Singleton<BulletinBoardManager>
{
    public static BulletinBoardContent Content => Stage.Service<BulletinBoardContent>();

    public bool CheckConditionList(IReadOnlyList<eBulletinConditionType> types, IReadOnlyList<int> values) =>
        types.Zip(values).All(condition => CheckCondition(condition.First, condition.Second));

    public bool CheckCondition(eBulletinConditionType type, int value) => type switch
    {
        eBulletinConditionType.LimitPeriod =>
            DataTable.I.GetContentDateTimeData(value)?.GetPeriod() is var (start, end) && start <= Clock.Now && Clock.Now <= end,
        eBulletinConditionType.AttendanceDay => UserContainer.UserAccount.AttendanceCount >= value,
        eBulletinConditionType.DisconnectedDay => UserContainer.Basic.DisconnectedDay >= value
            || UserContainer.UserAttendance.AttendanceRewards[eBulletinType.ComebackAttendance].IsActive,
        eBulletinConditionType.HighestStage => UserContainer.Basic.HighestStage >= value,
        eBulletinConditionType.ClearEvent => IsClearEvent(value),
        eBulletinConditionType.ContentUnlock => !ContentObserver.I.IsLock((eContentUnlock)value),
        _ => true,
    };

    public bool IsClearEvent(int tid) =>
        DataTable.I.GetBulletinBoardData(tid) is { Type1: eBulletinType.Attendance } row
            && UserContainer.UserAttendance.CheckClearReward(row.Type2);

    /// <summary>Will list the events that are running; does nothing yet.</summary>
    public void MakeBulletinList() { }

    /// <summary>Will show the boards on which a reward waits; does nothing yet.</summary>
    public IEnumerator<Wait> CoShowAttendancePopup() { yield break; }

    public void ShowAttendancePopup(bool isForce) { }

    /// <summary>After any expedition battle. Its screen is not built yet, so the main stage follows at once.</summary>
    public void DefeatExpedition() => GameProcess.I.StartMainStage();

    public sealed class BulletinBoardContent : GameContent
    {
        public readonly bool ExpeditionEnabled;

        public BulletinBoardContent() : base(LiveContentManager.I.Get("BulletinBoard")) =>
            SetData("Expedition", out ExpeditionEnabled, false);

        protected override string LogColor => "FF5678";
    }
}
