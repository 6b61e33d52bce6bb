namespace Quorvan;

/// <summary>A look of the hero, with a skill and a passive of its own.</summary>
public sealed class CostumeData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    public readonly int StarGrade;
    public readonly eGrade FrameGrade;
    [Positive] public readonly int UnlockActiveSkillLevel;
    [Ref<SkillData>] public readonly int ActiveSkillTID;
    [Ref<CostumePassiveData>] public readonly int PassiveTID;
    [SpriteKey] public readonly string IconName = "";
    public readonly string SkeletonName = "";         // without "_SkeletonData"
    public readonly eCostumeGain GainType;
    public readonly int GainValue;                    // the stage, the number of videos or the season's shop TID
    public readonly bool IsActive;                    // false: not listed
    public readonly int OwnedEffectAttack;
    public readonly int OwnedEffectHealth;
    [Positive] public readonly float CostMultiplier;  // on the price of a level
    [Ref<ShopData>, Optional] public readonly int ShopTID;
}
