namespace Quorvan;

/// <summary>The odds of a grade as players are told them, in percent.</summary>
public sealed class GachaRateDisplayData : TableRow
{
    public readonly eGrade Grade;
    public readonly eCategory Category;
    [Columns(11)] public readonly IReadOnlyList<float> ProbabilityList = [];  // by the draw's level
}
