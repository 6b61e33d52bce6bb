namespace Quorvan;

/// <summary>A card on the event board, shown while both its conditions hold.</summary>
public sealed class BulletinBoardData : TableRow
{
    public readonly eBulletinType Type1;
    public readonly eBulletinType Type2;     // which board, for Attendance
    public readonly int OptionalValue;       // matches that of the attendance rewards
    public readonly int Order;
    [Columns(2)] public readonly IReadOnlyList<eBulletinConditionType> ConditionTypeList = [];
    [Columns(2)] public readonly IReadOnlyList<int> ConditionValueList = [];
    [SpriteKey] public readonly string ResourceName = "";
    public readonly string CoverColor = "";  // ends the sprite name "panel_slice_cover_event_"
    [TextKey] public readonly string NameKey = "";
    public readonly bool IsActive;

    public IReadOnlyList<eBulletinType> TypeList => field ??= [Type1, Type2];
}
