namespace Quorvan;

/// <summary>A link in the chain of quests on the main screen. All rows before the player's current one count as done.</summary>
public sealed class GuideQuestData : TableRow
{
    [Positive] public readonly int Value;  // the count to reach
    public readonly eCurrency RewardType;
    [Positive] public readonly int RewardValue;
    [Ref<QuestPartData>] public readonly int PartTID;
}
