namespace Quorvan;

/// <summary>A quest of the day. The first of each bracket is the one for completing the others.</summary>
public sealed class DailyQuestData : TableRow
{
    public readonly int StageCondition;    // its bracket: for highest stages above this
    [Ref<QuestPartData>] public readonly int PartTID;
    [Positive] public readonly int Value;  // the count to reach
    public readonly eCurrency RewardType;
    [Positive] public readonly int RewardValue;
}
