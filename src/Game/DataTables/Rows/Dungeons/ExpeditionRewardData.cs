namespace Quorvan;

/// <summary>The rewards of an expedition's area. No table holds such rows.</summary>
[WithoutTable]
public sealed class ExpeditionRewardData : TableRow
{
    public readonly int Area;
    [Columns(3)] public readonly IReadOnlyList<eReward> RewardTypeList = [];
    [Columns(3)] public readonly IReadOnlyList<int> RewardTIDList = [];
    [Columns(3)] public readonly IReadOnlyList<int> AmountList = [];
    public readonly bool Boss;
}
