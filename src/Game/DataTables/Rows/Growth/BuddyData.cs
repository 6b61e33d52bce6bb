namespace Quorvan;

/// <summary>A companion in battle. Surplus copies of a full one fuse into the next TID.</summary>
[Ref<CharacterData>]
public sealed class BuddyData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    public readonly eGrade Grade;
    [Columns(3)] public readonly IReadOnlyList<eBuddyType> TypeList = [];
    [Positive] public readonly int Attack;
    public readonly float AttackMultiplier;  // share of the attack that each further level adds
    public readonly int Critical;
    [Positive] public readonly int CriticalDamage;
    public readonly int OwnedEffect;
    public readonly string SkinName = "";
    [SpriteKey] public readonly string IconName = "";
}
