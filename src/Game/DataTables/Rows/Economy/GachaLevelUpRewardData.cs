namespace Quorvan;

/// <summary>What a draw pays on reaching a level.</summary>
public sealed class GachaLevelUpRewardData : TableRow
{
    public readonly eCategory Category;
    public readonly int Level;
    public readonly eReward RewardType;
    public readonly int RewardTID;  // an item for Currency, else the gear, skill or buddy itself
    [Positive] public readonly int RewardAmount;
}
