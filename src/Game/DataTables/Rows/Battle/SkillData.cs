namespace Quorvan;

/// <summary>A skill of the hero, a costume or a monster. Surplus copies of a full hero skill fuse into the next TID.</summary>
public sealed class SkillData : TableRow
{
    [TextKey, Optional] public readonly string NameKey = "";

    [Optional, TextKey(
        "damage", "second_damage", "skill_second", "object_count", "object_interval", "hit_count", "hit_interval", "element_damage",
        "element_second", "element_value", "buff_second1", "buff_value1", "buff_second2", "buff_value2")]
    public readonly string DescKey = "";

    [SpriteKey, Optional] public readonly string IconName = "";
    public readonly eSkillType Type;
    public readonly int EquipOrder;           // automatic equipping takes the highest first
    public readonly eGrade Grade;
    public readonly eSkillElement Element;
    public readonly int ElementValue;         // strength of the element's effect; 0 takes the element's own
    public readonly int Attack;               // damage in percent at level 1
    public readonly int SecondAttack;         // the same for the second kind of hit
    public readonly float AttackMulitiplier;  // share of both that each further level adds
    public readonly bool IsDamageDivide;      // the hits share the damage
    public readonly float Duration;           // of its buff or effect
    public readonly int ObjectCount;          // skill objects of one use
    public readonly float ObjectInterval;
    [Positive] public readonly int HitCount;  // of each object
    public readonly float HitInterval;
    [Positive] public readonly float Range;
    [Positive] public readonly float CooldownTime;
    public readonly float ActiveTime;         // seconds that it stays active after use
    public readonly eSkillCameraShake CameraShake;
    public readonly float CameraShakeDuration;
    public readonly float CameraShakeAmplitudeGain;
    public readonly int OwnedEffect;
    public readonly float KnockBackDistance;
    public readonly float InhaleSpeed;        // at which it pulls targets in
    [LayoutKey] public readonly string AssetName = "";
}
