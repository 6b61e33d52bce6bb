namespace Quorvan;

/// <summary>A reward that may be drawn for an area of the expedition.</summary>
public sealed class ExpeditionZoneRewardData : TableRow
{
    public readonly bool LastReward;        // for the last area
    public readonly eReward RewardType;     // unused
    [Ref<ItemData>] public readonly int RewardTID;
    [Positive] public readonly int Amount;  // of puddings: for each stage the player has reached
}
