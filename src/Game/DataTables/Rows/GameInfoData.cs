namespace Quorvan;

/// <summary>The tuning values of the whole game, read as <see cref="DataTable.Info"/>. Times are seconds unless said otherwise.</summary>
public sealed class GameInfoData
{
    // Held buttons
    public readonly int LongPress_Condition_MultipleLevelUp;  // repeats after which each one buys LongPress_MultipleLevel levels
    [Positive] public readonly int LongPress_MultipleLevel;
    public readonly int LongPress_TutorialLevel;              // Health level that ends the lesson on holding

    // The pace of battle
    public readonly float CriticalCameraShakeDuration;
    public readonly float CriticalCameraShakeAmplitudeGain;
    public readonly int ShakeHoldFrame;                             // frames between the shakes of a skill that shakes on every hit
    public readonly float DoubleShotInterval;                       // between the extra shots
    [Positive] public readonly float WaveDistance;                  // walked between waves
    public readonly float NextBossAppearTime;
    public readonly float StopScrollDelay;                          // from seeing the monsters to fighting
    public readonly int StopScrollDelayMonsterCount;                // from this many monsters on, each adds StopScrollDelayAdditional
    public readonly float StopScrollDelayAdditional;
    [Positive] public readonly float BuddyTargetConditionDistance;  // how far a buddy reaches
    public readonly float HeroHitDelay;                             // least time between two flinches
    [Positive] public readonly int StagePresetRepeatStage;          // stages on one map
    public readonly float RewardAttrackDuration;                    // wait after reward icons have flown in
    public readonly int TryToBossMessageStage;                      // up to this stage the player is urged to try the boss again
    public readonly int TryToBossMessageDelay;
    public readonly float HeroDamageTextOffset;
    [Positive] public readonly int MaxWave;                         // the boss's wave
    [Between(30, 40)] public readonly float BossWaveTime;
    [Positive] public readonly float HealthRecoveryInterval;
    public readonly float SkillAutoCheckInterval;                   // unused
    [Between(0, 1)] public readonly float CostumeSkillDelayRate;    // share of the cooldown left after a short reset
    [Positive] public readonly int BattleHeroStageRate;             // upgrade levels for each stage that monsters are measured against

    // A boss's first defeat pays Start + stage / EachStage. Count only limits the icons that fly.
    public readonly int BossFirstKillBluePuddingStart;
    public readonly int BossFirstKillBluePuddingEachStage;
    public readonly int BossFirstKillBluePuddingCount;
    public readonly int BossFirstKillVantorPuddingStart;
    public readonly int BossFirstKillVantorPuddingEachStage;
    public readonly int BossFirstKillVantorPuddingCount;
    public readonly int BossFirstKillMoonlightStart;
    public readonly int BossFirstKillMoonlightEachStage;
    public readonly int BossFirstKillMoonlightCount;

    // Fairy jewels of ordinary monsters: Start + stage / EachStage x Increase
    [Between(0, 100)] public readonly int DropFairyJewelProbability;  // percent
    public readonly int DropFairyJewelStart;
    public readonly int DropFairyJewelIncrease;
    public readonly int DropFairyJewelEachStage;
    public readonly int DropFairyJewelCount;

    // The reward for being away. Times are minutes.
    [Positive] public readonly int IdleRewardDefaultMaxTime;
    public readonly int IdleRewardIgnoreTime;                     // a shorter absence pays nothing
    [Positive] public readonly int IdleRewardGoldInterval;        // pays the highest stage's gold times the multiplier
    [Positive] public readonly float IdleRewardGoldCorrectMultiplier;
    [Positive] public readonly int IdleRewardGoldMuch;            // factor for watching a video
    public readonly int IdleRewardAttractGold;                    // coins that fly
    [Positive] public readonly int IdleRewardGearInterval;
    [Positive] public readonly int IdleRewardBluePuddingInterval;
    public readonly int IdleRewardBluePuddingRate;                // percent of a boss's first defeat
    [Positive] public readonly int IdleRewardFairyJewelInterval;  // pays the jewels of a whole stage

    // Gold and combat power
    [Positive] public readonly int DropGoldCoinCount_Normal;
    [Positive] public readonly int DropGoldCoinCount_Boss;
    [Positive] public readonly int StageGoldAttackLevelMultiplier;  // Attack upgrades that a stage's gold pays for
    [Positive] public readonly int StageGoldBossWaveRate;           // this and the next: weights by which the waves share that gold
    public readonly int StageGoldNormalWaveRate;
    [Positive] public readonly int CombatPowerHealthDenominator;
    public readonly int CombatPowerRecoveryMultiplier;

    // The basic attack
    [Ref<SkillData>] public readonly int BasicAttackSkillTID;
    [Positive] public readonly float HeroPerceptionRange;
    public readonly float BasicAttackSubMultiplier;  // on the ranged attack of a monster that has both

    // The fairy farm
    public readonly int FairyOpenUpgradeLevel;
    public readonly int FairyOpenAutoMergeLevel;
    [Positive] public readonly int FairyMoonlightCost;                  // of a summon
    [Between(0, 1)] public readonly float FairyFoodWarning;             // share of a full field from which its count warns
    public readonly int FairyMergeFairyDewDropCount;                    // icons that fly
    [Positive] public readonly float FairyMergeFairyDewDropMultiplier;  // a merge into level L gives L x L x this
    public readonly int FairyBucketCooldownTime;                        // minutes
    [Positive] public readonly float FairyNormalAutoMergeDelay;
    [Ref<PrescribedMailData>] public readonly int FairyBlessingDailyMailTID;
    public readonly int FairyBlessingSummonMax;                         // this and the next are added while the blessing lasts
    public readonly int FairyBlessingDungeonMax;
    public readonly int FairyBlessingTutorialCount;                     // summons and moonlight given with its introduction
    [Positive] public readonly float FairyBlessingAutoMergeDelay;
    [Positive] public readonly float FairyBlessingMergeRewardMultiplier;
    [Ref<ItemData>] public readonly int FairyBlessingMailRewardItemTID;
    [Positive] public readonly int FairyBlessingMailRewardCount;

    // Buddies
    [Between(1, 4)] public readonly int BuddyTraitHighGrade;  // traits from this grade on are guarded against a careless roll

    // The day and meditation
    [Between(0, 23)] public readonly int ResetTime_Local;                                  // the hour at which a day begins
    [Columns(3), Positive] public readonly IReadOnlyList<int> MeditationReward_List = [];  // diamonds of each step
    public readonly int MeditationReward_Complete;                                         // on top of the last step
    [Positive] public readonly float MeditationBuffDuration;                               // minutes
    [Positive] public readonly float MeditationFreeBuffDuration;                           // minutes
    [Between(1, 1)] public readonly int MeditationFreeLevel;                               // the level at which a buff needs no video

    // Draws
    public readonly int GachaAdWaitingTime;                                // minutes between free draws
    public readonly int GachaDailyAdChance;
    [Positive] public readonly int GachaSmallCost;
    [Positive] public readonly int GachaLargeCost;
    public readonly float GachaAfterOpenEffectDelay;
    public readonly float GachaLastItemDelay;
    public readonly float GachaWaitForDirectionDelay;                      // for a result with a show of its own
    public readonly float GachaInterval;                                   // between results
    [Positive] public readonly float GachaIntervalQuick;                   // divides intervals and shakes in quick mode
    public readonly float GachaWhiteFadeDuration;
    [Between(0, 1)] public readonly float GachaDirectionProbability_Fake;  // chance of a show that promises more than comes
    [Between(0, 1)] public readonly float GachaDirectionProbability_EvolutionFake;
    public readonly float GachaShakeDuration_Fake;
    [Between(0, 1)] public readonly float GachaLevelUpImminent;            // progress from which the next level counts as near
    public readonly float GachaEffectWaitDelay;                            // after a result above Epic

    // Dungeons
    [Positive] public readonly int DungeonAdKey;                     // keys for a video
    public readonly int DungeonAutoTryDelay;                         // until the result tries again by itself
    public readonly int DungeonGoldCaveBossGoldRate;                 // this and the next: weights by which the cave's gold is shared
    public readonly int DungeonGoldCaveNormalGoldRate;
    [Positive] public readonly float DungeonGoldCaveBossHealthRate;  // share of the boss's health for one payment
    public readonly float DungeonSquadIntervalMin;
    public readonly float DungeonSquadIntervalMax;
    public readonly float DungeonSoloBossDelay;
    public readonly float DungeonWaveBreakBossDelay;
    public readonly int DungeonDiceAttackRate;                       // percent that the boss gains with each broken bar
    public readonly int DungeonDiceHealthRate;

    // Guides, the shop and tips
    public readonly int NewbieGuideQuestOrder;            // up to this quest some guides cannot be dismissed
    [Ref<GuideFingerData>] public readonly int GuideQuestCompleteFingerTID;
    public readonly int ShopPackageRemainedTimeShowDays;  // from here on an effect counts as ending soon
    public readonly int ShopFreeDailyPackageCooldownHour;
    [SpriteKey("Shop")] public readonly string ShopPackageFrameFree = "";
    [SpriteKey("Shop")] public readonly string ShopPackageFrameNormal = "";
    [SpriteKey("Shop")] public readonly string ShopPackageFrameEpic = "";
    [SpriteKey("Shop")] public readonly string ShopPackageFrameLegendary = "";
    public readonly string TermsOfServiceURL = "";
    public readonly string PrivacyPolicyURL = "";
    public readonly int DefeatTipHoldCount;               // defeats for which a shown tip rests
    public readonly int DefeatTipDisplayMax;
    public readonly int AppReviewBossClearMax;            // bosses until an unanswered review request returns
    public readonly int AppReviewStage;

    // Costumes and the lucky mail
    [Positive] public readonly int CostumeLevelPerLimitBreak;
    public readonly int CostumeMaxLevel;
    [Ref<CostumeData>] public readonly int CostumeDefaultTID;
    public readonly int CostumeAdsWaitTime;  // minutes between videos
    [Ref<PrescribedMailData>] public readonly int LuckyMailTID;
    public readonly int LuckyMailTerm;       // hours between two
    [Ref<ItemData>] public readonly int LuckyMailRewardItemTID;
    [Positive] public readonly int LuckyMailRewardCount;
    public readonly int LuckyMailLimitCount;

    // The season pass
    [Positive] public readonly int VantorPassBossMonsterCount;          // bosses for one level
    [Between(5, 5)] public readonly int VantorPassCrownCount;           // levels a day; the screen has five crowns
    [Ref<PrescribedMailData>] public readonly int VantorPassMailTID;    // brings what was left unclaimed
    [Ref<ItemData>] public readonly int VantorPassRepeatRewardItemTID;  // earned beyond the last level
    [Positive] public readonly int VantorPassRepeatRewardItemAmount;
    public readonly int VantorPassRepeatRewardMaxCount;
    public readonly int VantorPassLevelUpByCashPeriod;                  // last days of a season, in which levels can be bought
    [Positive] public readonly int VantorPassLevelUpByCashDefaultCost;  // level l costs Default + Increase x (l / Interval) diamonds
    public readonly int VantorPassLevelupByCashIncreaseCost;
    public readonly int VantorPassLevelupByCashIntervalCost;

    // Notifications
    public readonly int ScheduleLongTermInactiveUserNotification;  // unused, like the next two
    public readonly int ScheduleLongTermInactiveUserNotificationDay;
    public readonly string ScheduleLongTermInactiveUserNotificationTime = "";
    public readonly string NightTimeNotificationRange = "";        // HH:mm-HH:mm

    // Bonus boxes. The remote configuration may replace the spawn values, the gold rate and the stage.
    public readonly int BattleItemSpawnWave;
    public readonly int BattleItemSpawnPercentInfinite;
    [Positive] public readonly float BattleItemDisappearTime;
    public readonly int BattleItemSpawnPercentInit;
    [Ref<BonusBoxData>] public readonly int BattleItemFlameShoesTID;
    [Positive] public readonly int BattleItemFlameShoesWave;  // waves that the fever lasts
    [Positive] public readonly float BattleItemFlameShoesWaveDistance;
    public readonly int BattleItemFlameShoesGoldRate;
    public readonly int BattleItemMinStage;

    // Items
    public readonly int ItemMaxLevelOwnedEffectMultiplier;      // unused
    [Ref<ShopData>] public readonly int SuperFenwixPackageTID;  // offered at a limit break
    [Positive] public readonly int SuperFenwixPackageADRewardAmount;

    // Expeditions
    [Positive] public readonly int ExpeditionResetDuration;  // days
    public readonly int ExpeditionTermDuration;              // days that the event lasts
    public readonly int ExpeditionFreeKeyCount;
    public readonly int ExpeditionAdsKeyCount;

    // Time boxes
    [Positive] public readonly int TimeBoxSlotCount;
    [Between(0, 100)] public readonly int TimeBoxStageThreshold;  // percent of first boss defeats that drop one
    public readonly int MagicTimeBoxStageInterval;
    public readonly int MysteryTimeBoxStageInterval;              // wins where both intervals meet
    [Positive] public readonly int TimeBoxDiamondCostPerMinute;   // beyond the seconds that the least price covers
    public readonly int TimeBoxAdReductionMinSeconds;             // a video halves the wait, by at least this
    public readonly int TimeBoxDiamondCostMin;
    public readonly int TImeBoxDiamondCostMinSecond;

    // The drone. The remote configuration may replace all but its place.
    [Positive] public readonly float DroneRateOfFire;
    public readonly int DroneAmmoMax;
    public readonly float DroneAtkRate;
    [Positive] public readonly int DroneAmmoChargeCount;
    public readonly int DroneTutoClickCount;
    [Signed] public readonly float DronePosX;  // from the hero
    [Signed] public readonly float DronePosY;

    // Treasures and trial chambers
    [Positive] public readonly int TreasureMaxLevel;
    [Positive] public readonly int TreasureMaxSlot;
    public readonly int TreasureMaxGrade;
    [Positive] public readonly int TreasureGachaCost;                      // rainbow stones
    [Between(0, 1)] public readonly float TrialChamberCombatPowerWarning;  // share around the recommended power that counts as even

    // Research, hurried like a time box
    [Positive] public readonly int ResearchSkipCost;
    public readonly int ResearchADSkipMinSecond;
    public readonly int ResearchSkipCostMin;
    public readonly int ResearchSkipCostMinSecond;

    // The offer to return to an earlier stage, which pays (stage - Target) / Per x RewardPer
    public readonly int ReturnToStageCondition;  // the stage from which it is made
    public readonly int ReturnToStageTarget;
    [Positive] public readonly int ReturnToStagePer;
    public readonly int ReturnToStageRewardPer;
}
