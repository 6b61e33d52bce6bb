namespace Quorvan;

/// <summary>A trait that buddies of one grade can roll.</summary>
public sealed class BuddyTraitData : TableRow
{
    public readonly eGrade BuddyGrade;
    public readonly eStatus Status;
    [TextKey] public readonly string DescKey = "";
    [Columns(4), Positive] public readonly IReadOnlyList<int> StatusMinList = [];  // by the trait's grade, from Uncommon
    [Columns(4)] public readonly IReadOnlyList<int> StatusMaxList = [];            // only drawn when equal to the minimum
}
