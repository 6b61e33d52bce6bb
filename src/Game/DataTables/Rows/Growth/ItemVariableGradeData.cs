namespace Quorvan;

/// <summary>The copies that a level costs, and the last level, for items of a grade.</summary>
public sealed class ItemVariableGradeData : TableRow
{
    [Unique] public readonly eGrade Grade;
    public readonly int LastLevelUpLevel;  // from here on the cost stays
    public readonly int LevelUpCost;       // added to the level
    [Positive] public readonly int MaxLevel;
}
