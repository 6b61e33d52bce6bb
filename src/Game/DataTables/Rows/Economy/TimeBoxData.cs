namespace Quorvan;

/// <summary>A box that opens after a wait.</summary>
public sealed class TimeBoxData : TableRow
{
    [TextKey] public readonly string BoxNameKey = "";
    [Unique] public readonly eTimeBoxGrade BoxGrade;
    [Positive] public readonly int UnlockDuration;  // minutes
    [Between(1, 99)] public readonly float Probability;  // percent, one less for the first row
    public readonly int AdMaxViewCount;             // videos that may shorten the wait
    [SkinKey("timebox")] public readonly string SkinName = "";
    [LayoutKey] public readonly string EffectName = "";
    [LayoutKey] public readonly string AppearEffectName = "";
}
