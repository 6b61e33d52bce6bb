namespace Quorvan;

/// <summary>What upgrades, buffs and effects change in a fighter or on the farm.</summary>
public enum eStatus
{
    None, Attack, AttackRate, CriticalRate, CriticalDamageRate, SkillDamageRate, GivenDamageRate, TakenDamageDecreaseRate,
    TakenDamageIncreaseRate, NormalMonsterDamageRate, BossMonsterDamageRate, AccuracyHit, AccuracyHitRate, Evasion, EvasionRate,
    Health, HealthRate, HealthRecovery, HealthRecoveryRate, DoubleShotRate, DoubleShotDamageRate, AttackSpeed, AttackSpeedRate,
    MoveSpeedRate, GoldRate, CoolTimeRate, TripleShotRate, TripleShotDamageRate, QuadrupleShotRate, QuadrupleShotDamageRate,
    BasicAttackDamageRate, BasicProjectileSpeedRate, IdleRewardTime, AllDamageRate,
    HealRate = 101, ReduceCoolTimeRate, HealOverTimeRate,
    Ignition = 201, Freezing, Stun,
    Invincible = 301,
    BuddyAttackRate = 401, BuddyAttackSpeedRate, BuddyCriticalRate, BuddyCriticalDamageRate, BuddyAttackSpeed,
    BuddyNormalMonsterDamageRate, BuddyBossMonsterDamageRate,
    DroneAmmoMax = 501, DroneAmmoCharge, DroneAttackSpeedRate, DroneAttackRate, DroneAutoCharge,
    LabResearchReduce = 511,
    FairyDewGainRate = 521, Max,
}

/// <summary>The battle being fought. The names are also those of its music and end its text keys.</summary>
public enum eBattleContent { MainStage, DiaWanted, GoldCave, PuddingRush, FarawayExpedition, TrialChamber, TreasureHunt, DiceRage, Max }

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
