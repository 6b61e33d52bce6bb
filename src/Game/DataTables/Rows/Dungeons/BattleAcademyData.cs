namespace Quorvan;

/// <summary>A lesson of the academy, bought once, on the common or the uncommon track of a step.</summary>
public sealed class BattleAcademyData : TableRow
{
    public readonly int Step;
    public readonly bool IsUncommon;
    public readonly int Stage;             // highest stage needed
    [Positive] public readonly int Order;  // its rung on the ladder that both tracks share
    public readonly eCurrency CostType;
    [Positive] public readonly int Cost;
    [Ref<BattleAcademyPartData>] public readonly int PartTID;
    [Positive] public readonly long Value;
}
