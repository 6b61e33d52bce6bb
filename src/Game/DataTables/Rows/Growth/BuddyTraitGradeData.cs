namespace Quorvan;

/// <summary>Trait slots and price of a roll for buddies of a grade, and the odds of a trait of that grade.</summary>
public sealed class BuddyTraitGradeData : TableRow
{
    [Unique] public readonly eGrade Grade;
    [Positive] public readonly int SlotCount;
    public readonly int Probability;      // a weight
    [Positive] public readonly int Cost;  // paid once more for each locked trait
}
