namespace Quorvan;

/// <summary>How the levels of an item of some grade count for the collections of a tab.</summary>
public sealed class CollectionLevelStepData : TableRow
{
    public readonly eGrade TabGrade;
    public readonly eGrade ItemGrade;
    [Positive] public readonly int Step;
}
