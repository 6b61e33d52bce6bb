namespace Quorvan;

/// <summary>How the battle looks and moves. Nothing here decides who wins: that is in the tables.</summary>
public sealed class BattleGraphics : SharedSettings<BattleGraphics>
{
    // Effects
    public AssetRef HitEffect { get; init; }  // of a basic attack
    public AssetRef DroneHitEffect { get; init; }
    public AssetRef CriticalEffect { get; init; }
    public AssetRef DeadEffect { get; init; }
    public AssetRef GoldEffect { get; init; }  // a monster of the gold cave pays
    public AssetRef LevelUpEffect { get; init; }  // on the hero, for a basic upgrade
    public AssetRef SpeedLineEffect { get; init; }

    public AssetRef StatusEffect_Ignition { get; init; }
    public AssetRef StatusEffect_Freezing { get; init; }
    public AssetRef StatusEffect_Stun { get; init; }
    public AssetRef StatusEffect_SkillDamageUp { get; init; }
    public AssetRef StatusEffect_Invincible { get; init; }

    // Fighters
    public required Color DamageTintColor { get; init; }  // of an ally's flash; a monster's is grey
    public required float DamageTintStrength { get; init; }  // from 0 to 1: how much of that colour is drawn
    public required float DamageTintDuration { get; init; }
    public required float KnockBackLerpRate { get; init; }
    public required float MonsterDeadDelay { get; init; }  // seconds from its death to its removal
    public required float CharacterDashStep { get; init; }
    public required float CharacterDashSpeed { get; init; }
    public required float CharacterReturnSpeed { get; init; }
    public required float CharacterDisappearSpeed { get; init; }  // also of their walk into a dungeon

    // Scrolling
    public required float MaxSpeed { get; init; }
    public required float InfinityMinDistance { get; init; }  // an endless field scrolls while the hero's target is farther away
    public required float InfinityScrollSpeed { get; init; }
    public required float InfinitySpeedAdditional { get; init; }
    public required float InfinitySpeedAdditional2 { get; init; }
    public required float InfinitySpeedLast { get; init; }  // when the boss of a chase comes
    public required float WaveFadeTime { get; init; }

    // Health bars; their speeds are fills per second
    public AssetRef UIBattleCharacterHealth_Hero { get; init; }
    public AssetRef UIBattleCharacterHealth_Monster { get; init; }
    public AssetRef UIBattleCharacterHealth_Boss { get; init; }
    public AssetRef UIDevGameCharacterInfo { get; init; }
    public required float HealthMainProgressSpeed { get; init; }
    public required float HealthSubProgressSpeed { get; init; }  // of the part that trails behind
    public required Color[] MultiLineBossColor { get; init; }  // the line that empties last comes first
    public required Color GoldCaveNormalColor { get; init; }
    public required Color GoldCaveBossColor { get; init; }

    // The time bar
    public required Curve BossWaveSpeedCurve { get; init; }  // lets the bar run ahead of the time; 0 is even
    public required float TimeWarningFillAmount { get; init; }  // below this it flickers
    public required float TimeWarningFlickerTime { get; init; }

    // Damage numbers; "given" and "taken" are seen from the hero's side
    public AssetRef UIBattleDamageText_Normal { get; init; }
    public AssetRef UIBattleDamageText_Miss { get; init; }
    public AssetRef UIBattleDamageText_Curve { get; init; }
    public AssetRef UIBattleDamageText_Critical { get; init; }
    public AssetRef UIBattleDamageText_Immune { get; init; }
    public AssetRef UIBattleDamageText_Heal { get; init; }
    public required float DamageFontSize { get; init; }
    public required float DamageFontSizeSmall { get; init; }
    public required float DamageFontSizeCritical { get; init; }
    public required float DamageTextNextGap { get; init; }
    public required Color DamageColor_GivenNormal { get; init; }
    public required Color DamageColor_GivenCritical { get; init; }
    public required Color DamageColor_TakenNormal { get; init; }
    public required Color DamageColor_TakenCritical { get; init; }
    public required Color DamageColor_Skill { get; init; }
    public required Color DamageColor_Heal { get; init; }

    // Coins. Each draws its own values from the ranges; both curves must end at 0 for it to land on the counter
    public AssetRef UIAttractBattleGold { get; init; }
    public required Vector2 BattleGoldDurationRange { get; init; }
    public required Vector2 BattleGoldSpeedScaleRange { get; init; }
    public required Curve BattleGoldSpeedCurve { get; init; }  // added to the share of the way that is flown
    public required Vector2 BattleGoldTrajectoryScaleRange { get; init; }
    public required Curve BattleGoldTrajectoryCurve { get; init; }  // sideways, in hundreds of canvas units

    // Fever, in which the hero knocks monsters away
    public AssetRef FeverBackEffect { get; init; }
    public AssetRef FeverCharacterEffect { get; init; }
    public required float FeverSpeedMultiplier { get; init; }
    public required float FeverHeroSizeMultiplier { get; init; }
    public required float FeverRotateDuration { get; init; }
    public required float FeverBounceDistance { get; init; }
    public required float FeverBounceDuration { get; init; }
    public required Vector2 FeverBounceAngleRange { get; init; }
}
