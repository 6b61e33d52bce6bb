namespace Quorvan;

/// <summary>A kind of monster, ordinary or boss. Its strength is a factor on that of the stage.</summary>
public sealed class MonsterData : TableRow
{
    [LayoutKey] public readonly string PrefabName = "";
    [SkeletonKey, Optional] public readonly string BossSkeletonName = "";  // shown in the boss's banner
    [Signed] public readonly float DamageTextOffset;                       // of the damage numbers above its head
    [Positive] public readonly float AttackMultiplier;
    [Positive] public readonly float HealthMultiplier;
    public readonly float AccuracyHitMultiplier;                           // unused
    public readonly float EvasionMultiplier;                               // unused
    public readonly int Critical;
    [Positive] public readonly int CriticalDamage;
    [Positive] public readonly float AttackSpeed;
    public readonly float MoveSpeed;                                       // 0: neither walks nor is knocked back
    public readonly float MoveAnimSpeed;                                   // 1: its feet hold on the ground
    [Ref<BasicAttackData>, Optional] public readonly int BasicAttackTID_Melee;
    [Ref<BasicAttackData>, Optional] public readonly int BasicAttackTID_Ranged;
    public readonly float AttackRange;                                     // of the ranged attack
    [Between(0, 1)] public readonly float ResistCCMultiplier;              // share by which knock-backs and pulls shrink
    [Between(0, 1)] public readonly float ResistDebuffMultiplier;          // share by which element effects end sooner
    [Columns(3), Ref<SkillData>, Optional] public readonly IReadOnlyList<int> SkillTIDList = [];
}
