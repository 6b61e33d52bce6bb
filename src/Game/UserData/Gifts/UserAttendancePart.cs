namespace Quorvan;

/// <summary>One attendance board.</summary>
public sealed class UserAttendancePart
{
    public bool IsActive = true;

    /// <summary>The day it stands on, from 1.</summary>
    public int AttendanceCount;

    /// <summary>The weeks completed on the first board; the set of rewards on the special one.</summary>
    public int OptionalValue;

    /// <summary>For each day's row: its reward was taken, and taken again for a video.</summary>
    public Dictionary<int, (bool, bool)> Rewards = [];

    public void Init(eBulletinType type) => DataTable.I.GetAttendanceDataList(type).ForEach(day => Rewards.TryAdd(day.TID, (false, false)));
}
