namespace Quorvan;

/// <summary>One skill or basic attack of a fighter. So far only what skill objects ask of one; it does nothing yet.</summary>
public sealed partial class Skill
{
    public required Character Owner { get; init; }
    public required SkillData Data { get; init; }
    public BasicAttackData? BasicAttackData { get; init; }
    public SkillAsset? Asset { get; init; }

    public bool IsBasicAttack => BasicAttackData is not null;
    public int ObjectCount => Math.Max(1, Data.ObjectCount);
    public float ObjectInterval => Data.ObjectInterval;
    public float Duration => Data.Duration;

    public bool Hit(Character? target, int projectileOrder, int damageIndex) => false;
}
