namespace Quorvan;

/// <summary>A battle of an expedition's area and what it pays. No table holds such rows.</summary>
[WithoutTable]
public sealed class ExpeditionInfoData : TableRow
{
    public readonly int Area;
    [Columns(3)] public readonly IReadOnlyList<eReward> RewardTypeList = [];
    [Columns(3)] public readonly IReadOnlyList<int> RewardTIDList = [];
    [Columns(3)] public readonly IReadOnlyList<int> AmountList = [];
    public readonly bool Boss;
}
