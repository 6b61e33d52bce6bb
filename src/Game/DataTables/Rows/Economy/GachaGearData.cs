namespace Quorvan;

/// <summary>The odds of the gear of this TID, in percent. Lower grades come first: the roll stops short of locked ones.</summary>
[Ref<GearData>]
public sealed class GachaGearData : TableRow
{
    [Columns(11), Between(0, 100)] public readonly IReadOnlyList<float> ProbabilityList = [];  // by the draw's level
}
