namespace Quorvan;

/// <summary>What upgrades, buffs and effects change in a fighter or on the farm.</summary>
public enum eStatus
{
    None = 0, Attack = 1, AttackRate = 2, CriticalRate = 3, CriticalDamageRate = 4, SkillDamageRate = 5, GivenDamageRate = 6,
    TakenDamageDecreaseRate = 7, TakenDamageIncreaseRate = 8, NormalMonsterDamageRate = 9, BossMonsterDamageRate = 10,
    AccuracyHit = 11, AccuracyHitRate = 12, Evasion = 13, EvasionRate = 14, Health = 15, HealthRate = 16, HealthRecovery = 17,
    HealthRecoveryRate = 18, DoubleShotRate = 19, DoubleShotDamageRate = 20, AttackSpeed = 21, AttackSpeedRate = 22,
    MoveSpeedRate = 23, GoldRate = 24, CoolTimeRate = 25, TripleShotRate = 26, TripleShotDamageRate = 27,
    QuadrupleShotRate = 28, QuadrupleShotDamageRate = 29, BasicAttackDamageRate = 30, BasicProjectileSpeedRate = 31,
    IdleRewardTime = 32, AllDamageRate = 33,
    HealRate = 101, ReduceCoolTimeRate = 102, HealOverTimeRate = 103,
    Ignition = 201, Freezing = 202, Stun = 203,
    Invincible = 301,
    BuddyAttackRate = 401, BuddyAttackSpeedRate = 402, BuddyCriticalRate = 403, BuddyCriticalDamageRate = 404,
    BuddyAttackSpeed = 405, BuddyNormalMonsterDamageRate = 406, BuddyBossMonsterDamageRate = 407,
    DroneAmmoMax = 501, DroneAmmoCharge = 502, DroneAttackSpeedRate = 503, DroneAttackRate = 504, DroneAutoCharge = 505,
    LabResearchReduce = 511,
    FairyDewGainRate = 521, Max,
}

/// <summary>The battle being fought. The names are also those of its music and end its text keys.</summary>
public enum eBattleContent
{
    MainStage = 0, DiaWanted = 1, GoldCave = 2, PuddingRush = 3, FarawayExpedition = 4, TrialChamber = 5, TreasureHunt = 6,
    DiceRage = 7, Max,
}

/// <summary>How the waves of a dungeon come.</summary>
public enum eBattleRule { None, Solo, Chase, Squad, WaveBreak }

/// <summary>Where a dungeon's boss is placed.</summary>
public enum eBossPosition { None, Outside, OutsidePoint, InsidePoint }

/// <summary>The part that a fighter plays.</summary>
public enum eCharacterKind { Hero, Buddy, Monster, Drone, Max }

/// <summary>Who uses a skill; None is the basic attack.</summary>
public enum eSkillType { None, Hero, Costume, Monster, Max }

/// <summary>The element of a skill, which adds an effect to its hits.</summary>
public enum eSkillElement { None, Physics, Fire, Ice, Lightning, Darkness, Mystic, Max }

/// <summary>What makes a skill shake the camera.</summary>
public enum eSkillCameraShake { None, Hit, Explosion, Event, EventCheckTarget, HitPerFrame, Max }

/// <summary>The moment at which a skill's buff applies.</summary>
public enum eSkillBuffApply { None, Actived, Damaged, Ended, TimelineEvent }

/// <summary>Who receives a skill's buff.</summary>
public enum eSkillBuffTarget { None, Self, Target }
