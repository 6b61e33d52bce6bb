namespace Quorvan;

/// <summary>What has changed among the sources of the hero's numbers, and how to announce it.</summary>
[Flags]
public enum eRecalc
{
    None = 0,

    /// <summary>Neither screens nor fighters hear of it.</summary>
    WithoutNotify = 1 << 1,
    NoToast = 1 << 2,

    /// <summary>Something was taken off.</summary>
    ToastMinus = 1 << 3,

    /// <summary>Stands for the six gear flags.</summary>
    GearAll = 1 << 5,
    GearWeapon = 1 << 6,
    GearHead = 1 << 7,
    GearBody = 1 << 8,
    GearWeaponEquip = 1 << 9,
    GearHeadEquip = 1 << 10,
    GearBodyEquip = 1 << 11,
    Skill = 1 << 12,
    SkillEquip = 1 << 13,
    Buddy = 1 << 14,
    BuddyEquip = 1 << 15,
    Costume = 1 << 16,
    CostumeEquip = 1 << 17,
    Collection = 1 << 18,
    Treasure = 1 << 19,
    TreasureEquip = 1 << 20,
    Lab = 1 << 21,
    TrialChamber = 1 << 22,

    /// <summary>Everything, and therefore silently.</summary>
    All = -1,
}

/// <summary>Which derived numbers are out of date. The sections are the factors of combat power.</summary>
[Flags]
public enum eRecalcRefresh
{
    None = 0,
    Attack = 1 << 1,
    Health = 1 << 2,
    HealthRecovery = 1 << 3,
    AttackSection = 1 << 4,
    HealthSection = 1 << 5,
    OtherSection = 1 << 6,
    EquipSection = 1 << 7,
    DroneSection = 1 << 8,
    All = -1,
}
