namespace Quorvan;

/// <summary>A level of one of the four draws.</summary>
public sealed class GachaData : TableRow
{
    public readonly eCategory Category;
    public readonly int Level;
    public readonly int NeedExp;                                      // draws from the level before to this one
    public readonly eGrade HighGrade;                                 // the best that it gives
    [Between(0, 1)] public readonly float EvolutionProbability_Rare;  // chance that a result of this grade is revealed step by step
    [Between(0, 1)] public readonly float EvolutionProbability_Epic;
    [Between(0, 1)] public readonly float EvolutionProbability_Legendary;
    [Between(0, 1)] public readonly float EvolutionProbability_Mythical;
}
