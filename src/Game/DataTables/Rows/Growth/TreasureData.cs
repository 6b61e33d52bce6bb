namespace Quorvan;

/// <summary>A treasure. Its odds are the <see cref="GachaTreasureData"/> of the same TID.</summary>
[Ref<GachaTreasureData>]
public sealed class TreasureData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    [TextKey] public readonly string DescKey = "";
    [SpriteKey] public readonly string IconName = "";
    public readonly eGrade Grade;
    public readonly int BuddySkillTID;                                     // unused
    [Columns(4)] public readonly IReadOnlyList<int> BuffVaribleList = [];  // unused
}
