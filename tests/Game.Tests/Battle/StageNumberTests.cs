/*
 * Checks the figures that set the pace of play: monster health and attack, upgrade prices and
 * unlocks, gold, dungeon rewards and the choice of bosses. A test hands its changed tables to a
 * TestPlayer, which must exist before levels or stages are set, since those live in the player's
 * UserContainer. It then fills a StageInfo, DungeonInfo or RewardInfo and compares the result with
 * a figure worked out by hand or with a plain stage. The changed tables use small round values so
 * that the expected figures can be followed on paper.
 */
namespace Quorvan.Tests;

public sealed class StageNumberTests
{
    /// <summary>
    /// Looked up anew at each use, so it follows the player that the running test has made.
    /// </summary>
    private static BasicUpgrade Lines => UserContainer.I.BasicUpgrade;

    [Theory]
    [InlineData(7, 305)]
    [InlineData(25, 6000)]
    public void A_monsters_health_keeps_the_fraction_of_the_attack_curve(int stage, int health)
    {
        // The table values are picked to leave fractions along the way, so cutting to a whole
        // number too early would shift the result. The casts to int cut only at the very end, and
        // the boss, with a multiplier of 2, must then show exactly 610 for 305.
        using var player = new TestPlayer(() => new TestTables()
            .Tune(new { BattleHeroStageRate = 5 })
            .Change<BasicUpgradeData>(
                new { Value_Basic = 10f, Value_Increase = 2f, Value_Amplify = 0.5f, Value_Correct = 1.1f, NeedGold_Divide = 50 })
            .Change<StageData>(
                new { Monster_HP_Correct = 3L, Monster_HP_Divide = 10, Monster_HP_CorrectIncrease = 1.2f, Boss_HP_Multiplier = 2f })
            .Use());
        var numbers = new StageInfo();

        numbers.Set(stage);

        Assert.Equal((health, health * 2), ((int)numbers.NormalMonsterHealth, (int)numbers.BossMonsterHealth));
    }

    /// <summary>
    /// Below the first step the price is basic + increase * (level - 1), so attack level 9 costs 10
    /// + 8 = 18. Level 10 reaches the step of 10 and costs 29, where the plain line would give 19.
    /// Critical rate at level 1 is priced at attack level 1 * 10, which gives 10 + 9 = 19: its own
    /// level has not reached a step, so nothing is added for one.
    /// </summary>
    [Theory]
    [InlineData(eStatus.Attack, 1, 10)]
    [InlineData(eStatus.Attack, 9, 18)]
    [InlineData(eStatus.Attack, 10, 29)]
    [InlineData(eStatus.Attack, 100, 2405)]
    [InlineData(eStatus.CriticalRate, 1, 19)]
    public void A_price_rises_in_steps_and_doubles_and_a_percentage_costs_a_higher_attack_level(eStatus kind, int level, int cost)
    {
        using var player = new TestPlayer(() => Prices(basic: 10, increase: 1, correct: 1.1f, step: 10).Use());

        Lines.SetLevel(kind, level);

        Assert.Equal(cost, Lines.GetInfo(kind).Cost);
    }

    [Theory]
    [InlineData(eStatus.CriticalRate, "2.25%")]
    [InlineData(eStatus.AccuracyHit, "2")]
    public void A_line_is_read_in_its_own_unit(eStatus kind, string text)
    {
        // The row of the critical rate is given the kind under test, so both cases read the same
        // numbers. At level 2 the value is 1 + 1.25 = 2.25, shown in full as a percentage but cut
        // to 2 for the accuracy, which counts in whole points.
        using var player = new TestPlayer(() => new TestTables()
            .Change<BasicUpgradeData>(new { Kind = kind, Value_Basic = 1f, Value_Increase = 1.25f }, row => row.Kind == eStatus.CriticalRate)
            .Use());

        Lines.SetLevel(kind, 2);

        Assert.Equal(text, Lines.GetValueText(kind));
    }

    [Fact]
    public void A_stage_pays_the_prices_as_they_are_shown()
    {
        using var player = new TestPlayer(() => Prices(basic: 950, increase: 5699, correct: 1, step: 1000)
            .Tune(new { StageGoldAttackLevelMultiplier = 3, IdleRewardGoldCorrectMultiplier = 1f, IdleRewardGoldInterval = 60 })
            .Change<StageData>(new { DropGold_Correct = 0.3 })
            .Use());

        // Raw prices are 950, 950 + 5699 = 6649 and 950 + 2 * 5699 = 12348. Texts keep three
        // digits, so the sum has to use 6640 and 12300. The levels are passed out of order to show
        // that the sum does not depend on it.
        Assert.Equal(950 + 6640 + 12300, BasicUpgradeInfo.GetAttackCostSum([3, 1, 2]));
        // With three attack levels to a stage, stage 1 covers levels 1 to 3: 19890 * 0.3 = 5967.
        Assert.Equal(5967, StageInfo.GetGoldPerStage(1));

        UserContainer.I.SetHighestStage(1);
        // Half of the 60 interval earns half of the stage's gold, 2983.5, and the fraction is
        // dropped.
        Assert.Equal(2983, UserContainer.I.GetIdleRewardGold(30));
    }

    [Fact]
    public void A_line_is_announced_once_when_its_parent_passes_the_level()
    {
        using var player = new TestPlayer();
        var attack = Lines.GetInfo(eStatus.Attack);
        var critical = Lines.GetInfo(eStatus.CriticalRate);
        // Read from the shipped table instead of being fixed here, so the test holds when the
        // unlock level is retuned.
        int opening = critical.Data.UnlockLevel;

        Lines.SetLevel(eStatus.Attack, opening - 1);
        Assert.False(critical.IsUnlock || attack.IsUnlockCondition(1));
        Lines.AddLevel(eStatus.Attack, 1);
        // The argument is the level before the rise. The condition holds only if the threshold
        // lies between that level and the present one, which is why the next rise, starting from
        // the opening level itself, announces nothing.
        Assert.True(critical.IsUnlock && attack.IsUnlockCondition(opening - 1));
        Lines.AddLevel(eStatus.Attack, 1);
        Assert.False(attack.IsUnlockCondition(opening));
    }

    [Fact]
    public void A_dungeons_semi_boss_is_measured_by_the_stages_boss_and_a_factor_of_zero_changes_nothing()
    {
        // The attack factors are zero on purpose: a zero stands for no change, so the dungeon's
        // attack must equal the stage boss's and not vanish. The health factors differ from 1 to
        // show that both bosses are scaled from the stage's boss health.
        using var player = new TestPlayer(() => new TestTables()
            .Change<DungeonData>(new { SemiBossHealthMultiplier = 0.5f, BossHealthMultiplier = 3f })
            .Change<DungeonData>(new { SemiBossAttackMultiplier = 0f, BossAttackMultiplier = 0f })
            .Use());
        var cave = DungeonInfo.Of(DataTable.I.GetDungeonDisplayData(eBattleContent.GoldCave)!, 2);
        var stage = new StageInfo();
        var dungeon = new StageInfo();

        stage.Set(cave.Data.GetStage(2));
        dungeon.Set(cave);

        Assert.Equal(
            (stage.BossMonsterHealth / 2, stage.BossMonsterHealth * 3), (dungeon.SemiBossMonsterHealth, dungeon.BossMonsterHealth));
        Assert.Equal((stage.BossMonsterAttack, stage.BossMonsterAttack), (dungeon.SemiBossMonsterAttack, dungeon.BossMonsterAttack));
        // The dungeon's gold is the gold of the matching stage times the first reward's value at
        // difficulty 2.
        Assert.Equal(stage.GoldPerStage * cave.Data.GetRewardValue(0, 2), dungeon.GoldPerStage);
    }

    /// <summary>
    /// The stage is the standard stage plus the table's offset: 150 - 25 = 125. For 10 the sum
    /// would be -15, and the stage is held at 1.
    /// </summary>
    [Theory]
    [InlineData(150, 125)]
    [InlineData(10, 1)]
    public void An_expedition_is_measured_by_the_stage_at_which_its_term_began(int standard, int expected)
    {
        using var player = new TestPlayer(() => new TestTables().Change<DungeonData>(new { Stage_Basic = -25, BossHealthMultiplier = 1f }).Use());
        UserContainer.UserExpedition.StandardStage = standard;
        // Far from both standards, so the comparison fails if the player's present progress is
        // used instead of the stage fixed for the term.
        UserContainer.Basic.HighestStage = 700;
        var area = DataTable.I.GetExpeditionData(1)!;
        var stage = new StageInfo();
        var expedition = new StageInfo();

        stage.Set(expected);
        expedition.Set(new DungeonInfo(DataTable.I.GetDungeonData(area.DungeonTIDList[0])!, area, 411));

        Assert.Equal((stage.NormalMonsterHealth, stage.BossMonsterHealth), (expedition.NormalMonsterHealth, expedition.BossMonsterHealth));
    }

    /// <summary>
    /// A row serves from its own difficulty up to the next row's, and growth is counted from the
    /// row's start. Difficulty 4 still uses the first band: 30 + 3 * 15 = 75 and 10 + 3 * 2 = 16.
    /// Difficulty 7 uses the second: 200 + 2 * 20 = 240 and 50 + 2 * 5 = 60.
    /// </summary>
    [Theory]
    [InlineData(1, 30, 10)]
    [InlineData(4, 75, 16)]
    [InlineData(5, 200, 50)]
    [InlineData(7, 240, 60)]
    public void Strength_and_rewards_grow_within_the_band_of_the_difficulty(int difficulty, int stage, int diamonds)
    {
        using var player = new TestPlayer(() => new TestTables().Rows<DungeonData>(
            Band(difficulty: 1, stage: 30, stageStep: 15, reward: 10, rewardStep: 2),
            Band(difficulty: 5, stage: 200, stageStep: 20, reward: 50, rewardStep: 5)).Use());
        var info = DungeonInfo.Of(DataTable.I.GetDungeonDisplayData(eBattleContent.DiaWanted)!, difficulty);
        var reward = new RewardInfo();
        reward.Set(info.Data, difficulty, keyCount: 3);

        Assert.Equal(stage, info.Data.GetStage(difficulty));
        // Each key pays the reward once, so difficulty 4 gives 16 * 3 = 48. A single value is
        // expected because the two reward places with TID 0 must add no entry.
        Assert.Equal([diamonds * 3], reward.Rewards.Values);

        static object Band(int difficulty, int stage, int stageStep, int reward, int rewardStep) => new
        {
            TID = 1000 + difficulty, Identifier = 1, Difficulty = difficulty, Stage_Basic = stage, Stage_Increase = stageStep,
            RewardTIDList = new[] { eCurrency.Dia.GetID(), 0, 0 }, RewardBasicList = new[] { reward, 0, 0 },
            RewardIncreaseList = new[] { rewardStep, 0, 0 },
        };
    }

    [Theory]
    [InlineData(19, 1)]
    [InlineData(20, 2)]
    [InlineData(30, 3)]
    public void A_land_has_up_to_three_bosses(int highestStage, int bosses)
    {
        using var player =
            new TestPlayer(() => new TestTables().Change<StagePresetData>(new { SecondBossStage = 20, ThirdBossStage = 30 }).Use());
        UserContainer.Basic.HighestStage = highestStage;
        var numbers = new StageInfo();
        numbers.SetPreset(1);

        // Two hundred draws make it practically certain that each open boss turns up. The drawn
        // IDs are sorted, so the preset must list its bosses in ascending order for the comparison
        // to hold.
        Assert.Equal(numbers.PresetData.BossMonsterTIDList.Take(bosses), Enumerable.Range(0, 200).Select(_ =>
        {
            // A chosen boss is kept in the player's data and would be returned again. Setting -1
            // forgets it, so that each draw is a new one.
            UserContainer.Basic.BossIndex = -1;
            return numbers.GetRandomMonsterTID(isBoss: true);
        }).Distinct().Order());
    }

    [Fact]
    public void The_boss_that_was_lost_to_comes_again_after_a_restart()
    {
        // Thresholds of 0 open all three places at once. With a single boss open, twenty equal
        // answers would prove nothing.
        using var player =
            new TestPlayer(() => new TestTables().Change<StagePresetData>(new { SecondBossStage = 0, ThirdBossStage = 0 }).Use());
        var numbers = new StageInfo();
        numbers.SetPreset(1);
        int boss = numbers.GetRandomMonsterTID(isBoss: true);

        player.Restart();

        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(boss, numbers.GetRandomMonsterTID(isBoss: true)));
    }

    /// <summary>
    /// Returns the tables without putting them to use, so a caller can chain more changes and must
    /// end with Use. AttackLevelMultiplier 10 ties the other lines to the attack price, and a basic
    /// and an increase are all that matter below the first step.
    /// </summary>
    private static TestTables Prices(float basic, float increase, float correct, int step) => new TestTables().Change<BasicUpgradeData>(new
    {
        NeedGold_Basic = basic, NeedGold_Increase = increase, NeedGold_Correct = correct, NeedGold_Step = step,
        NeedGold_Divide = 100, AttackLevelMultiplier = 10,
    });
}
