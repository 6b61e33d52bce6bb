namespace Quorvan;

/// <summary>How items of a category and grade grow with their level.</summary>
public sealed class ItemVariableIncreaseData : TableRow
{
    public readonly eCategory Category;
    public readonly eGrade Grade;
    public readonly float CombatPowerMultiplier;        // of an equipped item at level 1
    public readonly float EquippedMultiplier;           // added to it by each further level
    public readonly float OwnedMultiplier;              // growth of the owned effect by level
    [Positive] public readonly int MaxLevelMultiplier;  // on the owned effect at the last level
}
