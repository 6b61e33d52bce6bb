namespace Quorvan;

/// <summary>One level of an upgrade of the fairy farm.</summary>
public sealed class FairyUpgradeData : TableRow
{
    [Ref<FairyUpgradeDisplayData>] public readonly int DisplayTID;
    public readonly int Level;
    [Columns(2)] public readonly IReadOnlyList<float> ValueList = [];
    public readonly eCurrency CostType;
    public readonly int Cost;  // for gold: the stage whose gold, times Gold_Correct, is the price
    public readonly float Gold_Correct;
}
