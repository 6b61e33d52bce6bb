namespace Quorvan;

public sealed partial class BulletinBoardManager
{
    /// <summary>An event of the board. Whether it is running is worked out anew at every question.</summary>
    public sealed class BulletinInfo
    {
        public BulletinInfo(BulletinBoardData data)
        {
            Data = data;
            if (IsTimeDependent && DataTable.I.GetContentDateTimeData(data.TID) is { } dates)
                (Start, End) = dates.GetPeriod();
        }

        public BulletinBoardData Data { get; }
        public DateTime Start { get; }
        public DateTime End { get; }

        public bool IsTimeDependent => Data.IsActive && Data.ConditionTypeList.Contains(eBulletinConditionType.LimitPeriod);

        /// <summary>What its card counts down to: its end if it has one, else the next daily reset.</summary>
        public DateTime NextTurn => this switch
        {
            { IsTimeDependent: true } => End,
            { Data.Type1: eBulletinType.FarawayExpeditions } => UserContainer.UserExpedition.NextResetTime,
            _ => UserContainer.Basic.NextResetTime,
        };

        /// <summary>It is a running attendance board whose reward of today has not been taken.</summary>
        public bool HasWaitingReward =>
            Data.Type1 == eBulletinType.Attendance && IsActive() && UserContainer.UserAttendance.CheckReceivableReward(Data.Type2);

        public bool IsActive() => Data.IsActive && I.CheckConditionList(Data.ConditionTypeList, Data.ConditionValueList)
            && IsBulletinTypeActive() && (!IsTimeDependent || IsWithinActivePeriod());

        private bool IsBulletinTypeActive() => Data.Type1 switch
        {
            eBulletinType.FarawayExpeditions => Content.ExpeditionEnabled && UserContainer.UserExpedition.NextResetTime > Clock.Now,
            eBulletinType.Attendance => UserContainer.UserAttendance.AttendanceRewards[Data.Type2].IsActive,
            _ => true,
        };

        /// <summary>A special board follows the set of rewards of the event that is running.</summary>
        private bool IsWithinActivePeriod()
        {
            if (Clock.Now < Start || Clock.Now > End)
                return false;

            UserContainer.UserAttendance.TakeOverRewardSet(Data);
            return true;
        }
    }
}
