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

    /// <param name="videos">Draws for a video, ever made.</param>
    /// <param name="freeNumber">What a free draw gives after these.</param>
    public int GetNumber(int videos, int freeNumber)
    {
        int extra = IsChanceCondition ? videos.Div(ConditionValue) : Math.Max(freeNumber - ConditionValue, 0);
        return Math.Min(BasicNumber + extra, MaxNumber);
    }
}
