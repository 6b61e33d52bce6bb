namespace Quorvan;

/// <summary>The odds of the hero skill of this TID, ordered like <see cref="GachaGearData"/>.</summary>
[Ref<SkillData>]
public sealed class GachaSkillData : TableRow
{
    [Columns(10), Between(0, 100)] public readonly IReadOnlyList<float> ProbabilityList = [];  // by the draw's level
}
