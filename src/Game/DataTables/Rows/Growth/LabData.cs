namespace Quorvan;

/// <summary>A study of the lab's tree.</summary>
public sealed class LabData : TableRow
{
    [Positive] public readonly int Step;                                                          // its line in the tree
    public readonly int Order;
    [Ref<LabPartData>] public readonly int PartTID;
    [Positive] public readonly int Value;                                                         // at level 1
    [Signed] public readonly int ValueIncrease;
    [Positive] public readonly int MaxLevel;
    [Positive] public readonly int RequireTime;                                                   // seconds
    [Columns(3), Ref<LabData>, Optional] public readonly IReadOnlyList<int> RequireTIDList = [];  // these must be at their last level
    public readonly eCurrency CostType;
    [Positive] public readonly int Cost;
    public readonly int CostLevelMult;                                                            // added for each finished level
}
