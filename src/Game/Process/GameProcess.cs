namespace Quorvan;

/// <summary>The conductor of the game scene: it owns the fighters, the battle being fought and the routine that runs it.</summary>
public sealed partial class GameProcess : MonoSingleton<GameProcess>
{
    /// <summary>The first wave of the scene has been set up.</summary>
    public bool IsGameLoaded { get; set; }

    public float TimeScale { get; private set; } = 1;
    public bool IsTimeBoxSpawning { get; set; }
    public int LastClearedTrialChamberTID { get; set; }
    public Dictionary<int, int> DefeatTipHoldCounts { get; } = [];

    public DungeonInfo DungeonInfo { get; private set; } = DungeonInfo.MainStage;
    public StageInfo StageInfo { get; } = new();
    public eBattleContent BattleContent => DungeonInfo.BattleContent;
    public bool IsMainStage => BattleContent == eBattleContent.MainStage;
    public bool IsInfinityWave => false;
    public bool IsBossWave => false;
    public bool IsWaveActive { get; private set; }
    public bool IsWaveChangeReserved { get; private set; }

    /// <summary>The battle has had its outcome, or none has begun: no fighter's health may change.</summary>
    public bool IsSettled { get; private set; }

    public float BattleLimitTimeMax { get; private set; }
    public int BossTID { get; private set; }
    public bool IsFeverMode { get; private set; }
    public int FeverCount { get; private set; }
    public float BossHealthLine { get; private set; }
    public float BossAttackMultiplier { get; private set; } = 1;
    public float BossHealthMultiplier { get; private set; } = 1;
    public IReadOnlyList<bool> SealedSkillSlots { get; } = new bool[GameDef.SKILL_SLOT];

    public List<Character> Heroes { get; } = [];
    public List<Character?> Buddies { get; } = [];
    public List<Character> Drones { get; } = [];
    public List<Character> Monsters { get; } = [];
    public List<Character> LivedMonsters { get; } = [];
    public List<Character> MonstersAroundHeroTarget { get; } = [];
    public Character? MainHero => Heroes.Count > 0 ? Heroes[0] : null;
    public Character? MainDrone => Drones.Count > 0 ? Drones[0] : null;
    public BigValue HealthRecoveryWithBuff { get; private set; }

    public void SetTimeMute(bool isMute, bool isTutorial = false) => Clock.Scale = isMute ? 0 : TimeScale;
    public void SetTimeScale(float scale) => Clock.Scale = TimeScale = scale;
    public Character? GetBuddyTarget() => MainHero;
    public void ClearObjects() { }
    public void ClearMonsters() { }
    public void StartDungeon(DungeonInfo? info) { }
    public void StartMainStage() { }
    public void StartBossWave() { }
    public void StartFeverMode() { }
    public void Runaway() { }
    public void ShowDefeatTip() { }
    public void GainGoldMainStage(Character monster) { }
    public void GainGoldGoldCave(Character monster) { }
    public void GainGoldGoldCaveBoss(Character boss) { }
    public void GainDiceDiceRageBoss(Character boss) { }
    public void CheckDungeonMonsterCount(Character monster) { }
    public void RefreshBuddiesAttack() { }
    public void RefreshDroneAttack() { }
    public void RefreshHealthRecovery() { }
    public void EquipSkill(int index, int skillTID) { }
    public void EquipBuddy(int index, int buddyTID) { }
    public void EquipGear(eGear type, int gearTID) { }
    public void EquipGearAuto() { }
    public void EquipSkillAuto() { }
    public void EquipCostume(int costumeTID) { }
    public void EquipTreasure(int slot, int treasureTID) { }
}
