namespace Quorvan;

/// <summary>A buff won by videos. Saves know these rows by position: never reorder them.</summary>
public sealed class MeditationBuffData : TableRow
{
    [Unique] public readonly eStatus Kind;
    [Positive] public readonly int BasicValue;
    [Positive] public readonly int AddValue;   // for each level after the first
    [Positive] public readonly int NeedAdExp;  // videos for one level
    public readonly int MaxLevel;
}
