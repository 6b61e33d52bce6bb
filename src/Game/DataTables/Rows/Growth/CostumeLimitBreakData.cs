namespace Quorvan;

/// <summary>The price of the next limit break; the TID is the one reached so far.</summary>
[Numbered]
public sealed class CostumeLimitBreakData : TableRow
{
    [Ascending] public readonly int LimitBreakCost;
}
