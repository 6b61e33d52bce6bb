/*
 * Builds the sorted entries of the board from its table, checks the conditions an event can carry,
 * and opens what a pressed entry stands for. The list starts empty, so MakeBulletinList has to run
 * before GetBulletinInfo can find anything. Conditions are worked out afresh at each call from the
 * player's data, the clock and the content locks. The nested content class holds the remote switch
 * of the expedition, which ContentObserver reads too.
 */
namespace Quorvan;

/// <summary>The events of the bulletin board: which of them are running, and how each is opened.</summary>
public sealed partial class BulletinBoardManager : Singleton<BulletinBoardManager>
{
    public static BulletinBoardContent Content => Stage.Service<BulletinBoardContent>();

    /// <summary>One entry for each row, running or not, in the order of the board.</summary>
    public List<BulletinInfo> BulletinList { get; private set; } = [];

    public void MakeBulletinList() =>
        BulletinList = [.. DataTable.I.GetBulletinBoardDataList().OrderBy(row => row.Order).Select(row => new BulletinInfo(row))];

    /// <summary>
    /// Null when no entry has both types; among several, the first in board order wins.
    /// </summary>
    public BulletinInfo? GetBulletinInfo(eBulletinType type1, eBulletinType type2) =>
        BulletinList.Find(entry => entry.Data.Type1 == type1 && entry.Data.Type2 == type2);

    public void OnClickButton(BulletinInfo bulletinInfo)
    {
        switch (bulletinInfo.Data.Type1)
        {
            case eBulletinType.Attendance:
                UI.ShowPopup<UIAttendance>(popup => popup.Show(bulletinInfo));
                break;
            case eBulletinType.Minigame:
                ContentObserver.I.ChangeScene(GlorbrinHandler.SceneName);
                break;
            // With the switch off this case does not match, so the press does nothing and the
            // board stays open.
            case eBulletinType.FarawayExpeditions when Content.ExpeditionEnabled:
                OpenExpedition();
                UI.Get<UIBulletinBoard>()?.Hide();
                break;
        }
    }

    /// <summary>
    /// Zip stops at the shorter list: three types with two values check only the first two pairs.
    /// No pairs at all count as met.
    /// </summary>
    public bool CheckConditionList(IReadOnlyList<eBulletinConditionType> types, IReadOnlyList<int> values) =>
        types.Zip(values).All(condition => CheckCondition(condition.First, condition.Second));

    /// <summary>
    /// Both ends of a period belong to it, and a missing period row fails the check. A type without
    /// a case counts as met.
    /// </summary>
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

    public sealed class BulletinBoardContent : GameContent
    {
        public readonly bool ExpeditionEnabled;

        public BulletinBoardContent() : base(LiveContentManager.I.Get("BulletinBoard")) =>
            SetData("Expedition", out ExpeditionEnabled, false);

        protected override string LogColor => "FF5678";
    }
}
