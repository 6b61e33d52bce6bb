namespace Quorvan;

/// <summary>A buff that a skill applies. Its level is the skill's, or the limit break of the costume.</summary>
public sealed class SkillBuffData : TableRow
{
    [Ref<SkillData>] public readonly int SkillTID;
    public readonly eStatus Kind;
    public readonly eSkillBuffApply Apply;
    public readonly eSkillBuffTarget Target;
    [Signed] public readonly float BasicValue;
    [Signed] public readonly float AddValue;  // for each level after the first
    public readonly float Duration;           // 0 takes the skill's
    public readonly float Interval;           // between ticks
}
