namespace Quorvan;

/// <summary>What opens when. Saves keep its state under this TID.</summary>
public sealed class ContentUnlockData : TableRow
{
    public readonly eContentUnlock Kind;
    [Signed] public readonly int KindValue;  // which slot, dungeon and so on; 0 is the content as a whole
    public readonly eContentUnlockCondition ConditionType;
    public readonly int ConditionValue;      // must be met exactly; for FirstEntry the row that has to be open
    public readonly bool IsActive;           // false: locked for good
}
