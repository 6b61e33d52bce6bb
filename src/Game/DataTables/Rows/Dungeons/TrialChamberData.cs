namespace Quorvan;

/// <summary>A fixed battle with some elements sealed. All TIDs up to the last one cleared count as cleared.</summary>
[Numbered]
public sealed class TrialChamberData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    [SpriteKey] public readonly string IconName = "";
    [Positive] public readonly long AttackEffect;  // percent, for good
    [Positive] public readonly long HealthEffect;
    public readonly string CombatPower = "";       // recommended, as in "1.5B"
    [Ref<DungeonData>] public readonly int DungeonTID;
    public readonly int DungeonWaveIdentifier;
    [Columns(3)] public readonly IReadOnlyList<eSkillElement> SealedSkillElementList = [];
    public readonly bool Active;
}
