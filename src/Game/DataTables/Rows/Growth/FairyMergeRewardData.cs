namespace Quorvan;

/// <summary>A reward for the week's merges; the TID is its step.</summary>
[Numbered]
public sealed class FairyMergeRewardData : TableRow
{
    [Ascending] public readonly int Count;  // merges in all
    [Ref<ItemData>] public readonly int RewardTID;
    [Positive] public readonly int RewardAmount;
}
