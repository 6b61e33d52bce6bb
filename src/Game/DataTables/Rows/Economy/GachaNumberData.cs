namespace Quorvan;

/// <summary>How many items a draw of some size gives.</summary>
public sealed class GachaNumberData : TableRow
{
    [Unique] public readonly eGachaQuantity Kind;
    [Positive] public readonly int BasicNumber;
    public readonly int MaxNumber;
    // True: one more for every ConditionValue video draws; false: grows with the free draw beyond it.
    public readonly bool IsChanceCondition;
    [Positive] public readonly int ConditionValue;
}
