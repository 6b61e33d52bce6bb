namespace Quorvan;

/// <summary>One day of an attendance board. Saves keep its claim under this TID.</summary>
public sealed class AttendanceRewardData : TableRow
{
    public readonly int OptionalValue;          // the week or variant of the board
    public readonly eBulletinType Type;
    public readonly eReward RewardType;
    public readonly int RewardTID;              // an item, or the gear, skill or buddy of those types
    [Positive] public readonly int Amount;
    public readonly string SpecialReward = "";  // ends the sprite name "image_attendance_"
    public readonly bool AdReward;              // a video claims it a second time
}
