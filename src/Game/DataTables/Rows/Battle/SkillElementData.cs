namespace Quorvan;

/// <summary>What hits of an element do besides their damage.</summary>
public sealed class SkillElementData : TableRow
{
    [Unique] public readonly eSkillElement Element;
    public readonly int Damage;
    public readonly int DamageCondition;  // Physics: the target's health in percent from which the extra damage applies
    public readonly eStatus Kind;         // the status effect it leaves
    public readonly float Duration;
    [Signed] public readonly int Value;
    public readonly string Name = "";     // unused
    public readonly string Desc = "";     // unused
}
