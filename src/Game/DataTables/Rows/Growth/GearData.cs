namespace Quorvan;

/// <summary>A weapon, body or head piece. Surplus copies of a full one fuse into the next TID of its type.</summary>
public sealed class GearData : TableRow
{
    public readonly eGear Type;
    public readonly eGrade Grade;
    [Positive] public readonly int Group;            // its place within type and grade
    [TextKey] public readonly string NameKey = "";
    [TextKey] public readonly string DescKey = "";
    [SpriteKey("IconGear")] public readonly string IconName = "";
    public readonly long EquippedEffect;             // at level 1
    public readonly float EquippedEffectMultiplier;  // this and the next: share of it that each further level adds
    public readonly float EquippedEffectIncreaseMultiplier;
    public readonly float OwnedEffectMultiplier;     // owned effect of each level
}
