namespace Quorvan;

/// <summary>A level that all costumes raise together; the TID is the level.</summary>
[Numbered]
public sealed class CostumeSolidarityData : TableRow
{
    public readonly int NeedExp;  // from the level before
    public readonly int AccumulatedExp;
    public readonly long Effect;  // skill damage in percent
}
