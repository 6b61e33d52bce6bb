namespace Quorvan;

/// <summary>What a bonus box on the battlefield can hold.</summary>
public sealed class BonusBoxData : TableRow
{
    [Signed] public readonly int DailyCount;  // negative: no limit
    public readonly bool IsAd;                // taking it needs a video
    [Ref<ItemData>] public readonly int ItemID;
    [Positive] public readonly int MinCount;  // a draw is rounded to tens or hundreds; for puddings it is a percentage
    public readonly int MaxCount;
    [Positive] public readonly int RandWeight;
}
