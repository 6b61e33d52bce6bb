namespace Quorvan;

/// <summary>The weights of the treasure of this TID.</summary>
[Ref<TreasureData>]
public sealed class GachaTreasureData : TableRow
{
    [Positive] public readonly int Payback;                                // rainbow stones for a copy beyond the last level
    [Columns(5)] public readonly IReadOnlyList<int> ProbabilityList = [];  // by the draw's level
}
