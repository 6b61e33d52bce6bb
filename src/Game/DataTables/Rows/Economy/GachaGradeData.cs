namespace Quorvan;

/// <summary>How a result of some grade shakes, and from when it can be drawn.</summary>
public sealed class GachaGradeData : TableRow
{
    [Ascending] public readonly eGrade Grade;
    public readonly float ShakeDuration;
    public readonly int UnlockAttendance;  // days of attendance
}
