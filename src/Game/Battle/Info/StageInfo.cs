/*
 * Turns a stage number or a DungeonInfo into the health, attack and gold of a fight, and picks
 * which monster of the land appears. Both Set overloads go through SetMonsterStage, which derives
 * normal and boss values from one StageData row; the dungeon overload then applies the dungeon's
 * own multipliers. Neither touches PresetData, which must be filled, as by SetPreset, before
 * GetRandomMonsterTID is called.
 */
namespace Quorvan;

/// <summary>
/// The numbers of the stage being fought. A monster's health follows the hero's attack curve and its attack his health curve;
/// a stage pays the price of a block of attack levels.
/// </summary>
public sealed class StageInfo
{
    public StageData Data { get; set; } = null!;

    /// <summary>The land of the main stage; a dungeon leaves it as it is.</summary>
    public StagePresetData PresetData { get; set; } = null!;

    public BigValue NormalMonsterHealth { get; set; }
    public BigValue SemiBossMonsterHealth { get; set; }
    public BigValue BossMonsterHealth { get; set; }
    public BigValue NormalMonsterAttack { get; set; }
    public BigValue SemiBossMonsterAttack { get; set; }
    public BigValue BossMonsterAttack { get; set; }

    /// <summary>In a dungeon that pays gold, that reward.</summary>
    public BigValue GoldPerStage { get; set; }

    /// <summary>
    /// Relies on rows sorted by rising MinStage: with rows from 1, 100 and 200, stage 150 gets the
    /// row of 100. A stage below them all gets the first row.
    /// </summary>
    public static StageData GetStageData(int stage) =>
        DataTable.I.GetStageDataList().FindLast(row => row.MinStage <= stage) ?? DataTable.I.GetStageDataList()[0];

    /// <summary>
    /// Subtracting 1 puts stage 1 at the head of the first block, and the remainder starts the
    /// lands over: with blocks of 10 and 3 lands, stage 11 opens the second land and stage 31 the
    /// first again.
    /// </summary>
    public static StagePresetData GetLand(int stage)
    {
        var lands = DataTable.I.GetMainStagePresetDataList();
        return lands[(stage - 1).Div(DataTable.Info.StagePresetRepeatStage) % lands.Count];
    }

    public static BigValue GetMonsterHealth(int stage, StageData data) =>
        Strength(eStatus.Attack, stage, data.Monster_HP_Divide, data.Monster_HP_Correct * Fraction.Of(data.Monster_HP_CorrectIncrease));

    public static BigValue GetMonsterAttack(int stage, StageData data) => Strength(
        eStatus.Health, stage, data.Monster_ATK_Divide,
        Fraction.Of(data.Monster_ATK_Correct) * Fraction.Of(data.Monster_ATK_CorrectIncrease));

    public static BigValue GetGoldPerStage(int stage)
    {
        // Kept by stage number alone, so a later change of the tables does not reach a stage
        // already priced.
        var known = Stage.Service<GoldPerStageDic>();
        if (known.TryGetValue(stage, out var gold))
            return gold;

        int levels = DataTable.Info.StageGoldAttackLevelMultiplier;
        // Neighbouring stages take adjoining blocks, no level skipped or counted twice: at 5
        // levels a stage, stage 3 sums the costs of levels 11 to 15.
        var prices = BasicUpgradeInfo.GetAttackCostSum(Enumerable.Range(levels * (stage - 1) + 1, levels));
        gold = known[stage] = (prices * Fraction.Of(GetStageData(stage).DropGold_Correct)).Whole;
        FenwixLog.Log($"<color=#FAD656>[Stage {stage}] cost : {gold}</color>", editorOnly: true);
        return gold;
    }

    /// <summary>The amount of a dungeon's gold reward is a multiple of its stage's gold.</summary>
    public static BigValue GetGoldPerDungeon(DungeonData data, int difficulty, int index) =>
        GetGoldPerStage(data.GetStage(difficulty)) * (float)data.GetRewardValue(index, difficulty);

    public void SetPreset(int stage) => PresetData = GetLand(stage);

    public void Set(int stage)
    {
        SetMonsterStage(stage);
        GoldPerStage = GetGoldPerStage(stage);
    }

    public void Set(DungeonInfo dungeonInfo)
    {
        var dungeon = dungeonInfo.Data;
        SetMonsterStage(StageOf(dungeonInfo));
        NormalMonsterAttack *= dungeon.NormalAttackMultiplier;
        // The semi-boss builds on the stage's boss values, so it must come before they are
        // overwritten: boss attack 1000 with factors 0.5 and 3 gives 500 and 3000; in the other
        // order the semi-boss would get 1500.
        SemiBossMonsterAttack = Scaled(BossMonsterAttack, dungeon.SemiBossAttackMultiplier);
        SemiBossMonsterHealth = Scaled(BossMonsterHealth, dungeon.SemiBossHealthMultiplier);
        BossMonsterAttack = Scaled(BossMonsterAttack, dungeon.BossAttackMultiplier);
        BossMonsterHealth = Scaled(BossMonsterHealth, dungeon.BossHealthMultiplier);

        if (dungeon.RewardTIDList.ToList().IndexOf(eCurrency.Gold.GetID()) is >= 0 and var index)
            GoldPerStage = GetGoldPerDungeon(dungeon, dungeonInfo.Difficulty, index);
    }

    public void SetMonsterStage(int stage)
    {
        Data = GetStageData(stage);
        NormalMonsterHealth = GetMonsterHealth(stage, Data);
        NormalMonsterAttack = GetMonsterAttack(stage, Data);
        BossMonsterHealth = Scaled(NormalMonsterHealth, Data.Boss_HP_Multiplier);
        BossMonsterAttack = Scaled(NormalMonsterAttack, Data.Boss_ATK_Multiplier);
    }

    /// <summary>A boss, once drawn, is saved and comes again until it is beaten.</summary>
    public int GetRandomMonsterTID(bool isBoss)
    {
        if (!isBoss)
            return Chance.Pick(PresetData.NormalMonsterTIDList);

        var basic = UserContainer.Basic;
        // -1 means that no boss is drawn. The saved number is a position in the land's list, not a
        // TID; a HighestStage of 70 against thresholds of 50 and 100 allows positions 0 and 1.
        if (basic.BossIndex == -1)
        {
            List<int> candidates = [0];
            if (basic.HighestStage >= PresetData.SecondBossStage)
                candidates.Add(1);
            if (basic.HighestStage >= PresetData.ThirdBossStage)
                candidates.Add(2);
            basic.BossIndex = Chance.Pick(candidates);
        }

        return PresetData.BossMonsterTIDList[basic.BossIndex];
    }

    /// <summary>
    /// The multiplier rises by one with each full step, on top of the curve: at 10 stages a step,
    /// stage 20 counts threefold.
    /// </summary>
    private static BigValue Strength(eStatus curve, int stage, int stagesPerStep, Fraction factor) =>
        ((stage.Div(stagesPerStep) + 1) * factor * BasicUpgrade.Calc(curve, stage * DataTable.Info.BattleHeroStageRate)).Whole;

    /// <summary>A factor of 0 means unchanged.</summary>
    private static BigValue Scaled(BigValue value, float factor) => factor == 0 ? value : value * factor;

    private static int StageOf(DungeonInfo battle)
    {
        var dungeon = battle.Data;
        if (battle.BattleContent.IsStandardDungeon())
            return dungeon.GetStage(battle.Difficulty);
        if (dungeon.IsAbsoluteStage)
            return dungeon.Stage_Basic;

        // From here Stage_Basic is an offset from the player's progress, not a stage: 120 with -20
        // gives 100, while 10 with -20 is held at 1.
        bool isExpedition = battle.BattleContent == eBattleContent.FarawayExpedition;
        int measure = isExpedition ? UserContainer.UserExpedition.StandardStage : UserContainer.Basic.HighestStage;
        return Math.Max(measure + dungeon.Stage_Basic, 1);
    }

    private sealed class GoldPerStageDic : Dictionary<int, BigValue>;
}
