namespace Quorvan;

/// <summary>The odds of the buddy of this TID, ordered like <see cref="GachaGearData"/>.</summary>
[Ref<BuddyData>]
public sealed class GachaBuddyData : TableRow
{
    [Columns(10), Between(0, 100)] public readonly IReadOnlyList<float> ProbabilityList = [];  // by the draw's level
}
