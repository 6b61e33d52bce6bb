namespace Quorvan;

/// <summary>A stage of the mini-game; the TID is its number.</summary>
[Numbered]
public sealed class GlorbrinStageData : TableRow
{
    public readonly int UnlockCondition;         // days of attendance
    [Positive] public readonly int FirstReward;  // diamonds
    public readonly eGrade Grade;                // of its frame
}
