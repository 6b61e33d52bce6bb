/*
 * Plays dungeon battles in a GameScene without a screen and checks what they pay, which keys they
 * take and how they end. A test sets up the records or tables, enters a dungeon, runs the game to
 * a certain moment, steps in with a kill, a flight or the end of the time, and then compares the
 * player's records and the state of the battle. Setup has to come before Enter where the battle
 * depends on it, such as the lucky drop or the sealed skills.
 */
using static Quorvan.eBattleContent;
using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

public class DungeonTests
{
    private const int Mighty = 3000;

    private static int Dice => Progress.Currencies[eCurrency.Dice];

    [Theory]
    [InlineData(DiaWanted, eCurrency.Dia, 30)]
    [InlineData(PuddingRush, eCurrency.BluePudding, 104)]
    [InlineData(DiceRage, eCurrency.Dice, 8)]
    public void A_won_dungeon_takes_one_key_pays_once_and_opens_the_next_difficulty(eBattleContent dungeon, eCurrency reward, int amount)
    {
        using var game = new GameScene(level: Mighty);
        game.Enter(dungeon);
        game.AwaitBattle();

        // A dungeon begins with two keys, as the flight without a broken line shows below, so one
        // left means that one was taken.
        Assert.Equal((true, amount, 1, 2), (Battle.IsMainStage, Progress.Currencies[reward], Record(dungeon).UsableKeyCount,
            Record(dungeon).Difficulty));
    }

    [Fact]
    public void A_win_is_saved_once_so_that_no_save_has_the_next_difficulty_without_its_price()
    {
        using var game = new GameScene();
        game.Enter(DiaWanted);
        var boss = game.AwaitBoss();
        // Counted only when the boss is there, so that saves made on entering do not matter. From
        // the kill to the settled battle just one may follow, which has to hold the reward, the
        // key and the next difficulty together.
        int saves = UserContainer.I.SaveCount;

        Kill(boss);
        game.Host.RunUntil(() => Battle.IsSettled);

        Assert.Equal(saves + 1, UserContainer.I.SaveCount);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void The_cleared_gold_cave_pays_all_its_gold(bool isLucky, int factor)
    {
        using var game = new GameScene(level: Mighty);
        Record(GoldCave).IsLuckyDrop = isLucky;
        game.Enter(GoldCave);
        // Read while the cave is still being fought, since the battle is back on the main stage
        // afterwards.
        var gold = Battle.StageInfo.GoldPerStage;
        game.AwaitBattle();

        Assert.Equal(gold * factor, Progress.Gold);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(5, 1)]
    public void A_gold_cave_that_runs_out_of_time_pays_for_its_kills_and_takes_a_key_only_then(int kills, int keysLeft)
    {
        using var game = new GameScene();
        game.Enter(GoldCave);
        game.AwaitFight();
        // The range is a list of its own, so the loop is not disturbed when a kill changes the
        // living monsters.
        Battle.LivedMonsters[..kills].ForEach(Kill);
        double whole = (double)Battle.StageInfo.GoldPerStage;
        game.RunOutOfTime();
        game.AwaitBattle();

        // Kills share 60 percent of the gold among 20 monsters: 5 kills pay 0.6 * 5 / 20 = 0.15 of
        // the whole, and none pay nothing. The tolerance leaves room for rounding.
        Assert.Equal(0.6 * kills / 20, (double)Progress.Gold / whole, tolerance: 0.002);
        Assert.Equal((keysLeft, 1), (Record(GoldCave).UsableKeyCount, Record(GoldCave).Difficulty));
    }

    [Fact]
    public void The_boss_of_a_chase_takes_no_damage_until_the_hero_has_caught_up()
    {
        using var game = new GameScene(level: Mighty);
        game.Enter(GoldCave);
        // The pattern fits only when the boss is the one monster left alive, which is before the
        // hero has reached him.
        game.Host.RunUntil(() => Battle.LivedMonsters is [{ IsBoss: true }], limitSeconds: 60);
        var boss = Battle.LivedMonsters[0];
        Kill(boss);
        Assert.Equal(boss.MaxHealth, boss.Health);

        game.AwaitBoss();
        Assert.InRange(boss.SelfPosition.X, Hero.SelfPosition.X, Battle.CharacterPoint.BossInsidePoint.X);
    }

    [Fact]
    public void Nobody_runs_on_the_spot_when_a_chase_is_out_of_time()
    {
        using var game = new GameScene();
        game.Enter(GoldCave);
        game.Host.Run(2);
        Assert.All(Battle.LivedMonsters.Append(Hero), fighter => Assert.True(fighter.IsMovingAnim));

        // One frame after the time is up is enough for all of them to stand still; the hero is
        // checked along with the monsters.
        game.RunOutOfTime();
        game.Host.Step();
        Assert.All(Battle.LivedMonsters.Append(Hero), fighter => Assert.False(fighter.IsMovingAnim));
    }

    [Fact]
    public void The_boss_of_a_squad_comes_only_after_the_last_of_its_monsters()
    {
        using var game = new GameScene(level: Mighty);
        game.Enter(PuddingRush);
        HashSet<Character> seen = [];
        // Monsters die while others arrive, so they are gathered in every frame. The 31 are 30
        // monsters and the boss, and the count of 1 shows that he came when the others were gone.
        game.Host.RunUntil(() =>
        {
            seen.UnionWith(Battle.Monsters);
            return Battle.Monsters.Exists(monster => monster.IsBoss);
        }, limitSeconds: 90);

        Assert.Equal((31, 1), (seen.Count, Battle.Monsters.Count));
    }

    /// <summary>
    /// The three lines have the sizes 1, 1.2 and 1.4, together 3.6. Of ten dice, one line earns 10
    /// / 3.6 = 2.8, rounded to 3, two earn 22 / 3.6 = 6.1, rounded to 6, and all three earn 10. A
    /// lucky drop doubles 6 to 12. Only the third line opens the next difficulty.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, 1)]
    [InlineData(1, false, 3, 1)]
    [InlineData(2, false, 6, 1)]
    [InlineData(2, true, 12, 1)]
    [InlineData(3, false, 10, 2)]
    public void The_dice_rage_pays_by_the_size_of_its_broken_lines(int broken, bool isLucky, int dice, int difficulty)
    {
        using var game = new GameScene(prepare: UseThreeLinesForTenDice);
        Record(DiceRage).IsLuckyDrop = isLucky;
        game.Enter(DiceRage);
        var boss = game.AwaitBoss();
        // Five times the health of a line still breaks just one: the surplus is not carried into
        // the next, or a single blow would pay for more than 3 dice.
        for (int line = 0; line < broken; line++)
            boss.SubtractHealth(boss.MaxHealth * 5);

        game.RunOutOfTime();
        // This blow comes after the end of the time and must not count; with two lines broken it
        // would otherwise raise 6 dice to 10.
        Kill(boss);
        game.AwaitBattle();

        Assert.Equal((dice, 1, difficulty), (Dice, Record(DiceRage).UsableKeyCount, Record(DiceRage).Difficulty));
    }

    [Fact]
    public void Each_line_of_the_dice_rage_is_a_fifth_larger_and_strikes_harder()
    {
        using var game = new GameScene(level: Mighty, prepare: UseThreeLinesForTenDice);
        game.Enter(DiceRage);
        var boss = game.AwaitBoss();
        // The first line is the measure for the later ones. Growth is added, not compounded: the
        // third line has 1.4 times the health, where compounding would give 1.44 and miss the
        // tolerance, and 1.3 times the attack.
        var (health, attack) = ((double)boss.MaxHealth, (double)boss.FinalAttack);
        for (int line = 0; line < 3; line++)
        {
            Assert.Equal(1 + 0.2 * line, (double)boss.MaxHealth / health, 0.01);
            Assert.Equal(1 + 0.15 * line, (double)boss.FinalAttack / attack, 0.01);
            Kill(boss);
        }
    }

    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(2, 6, 1)]
    public void Fleeing_the_dice_rage_pays_its_broken_lines_once_and_revives_the_back_key(int broken, int dice, int keysLeft)
    {
        using var game = new GameScene(prepare: UseThreeLinesForTenDice);
        game.Enter(DiceRage);
        var boss = game.AwaitBoss();
        for (int line = 0; line < broken; line++)
            Kill(boss);

        Assert.False(Front.I.Quitable);
        Battle.Runaway();
        // The second flight must change nothing: two broken lines still pay 6 dice and take one
        // key. Without a broken line both keys stay.
        Battle.Runaway();
        game.AwaitBattle();

        // What a result popup does when it is closed over the main stage.
        Battle.EscapeDungeon(isRunaway: false);
        Battle.AutoTry();
        // The last value shows that neither call has set off a change of wave on the main stage.
        Assert.Equal((dice, keysLeft, true, false), (Dice, Record(DiceRage).UsableKeyCount, Front.I.Quitable, Battle.IsWaveChanging));
    }

    [Fact]
    public void A_lucky_drop_is_spent_with_its_payment_even_if_the_program_dies_during_the_banner()
    {
        using var game = new GameScene();
        Record(DiaWanted).IsLuckyDrop = true;
        game.Enter(DiaWanted);
        Kill(game.AwaitBoss());
        // Two frames after the kill the program dies, so the payment has to be complete by then.
        // The 60 diamonds are twice the 30 of an ordinary win, and the luck is gone together with
        // the key.
        game.Host.Step(2);
        game.Player.Kill();

        Assert.Equal((60, 1, false), (Progress.Currencies[eCurrency.Dia], Record(DiaWanted).UsableKeyCount, Record(DiaWanted).IsLuckyDrop));
    }

    /// <summary>
    /// Two keys allow two battles. A win at 3 with 5 open leads to 4, not to the highest one; a win
    /// at 5 opens 6 and leads there. The second win takes the last key, so the next retry ends on
    /// the main stage.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 4)]
    [InlineData(5, 5, 6)]
    public void The_retry_climbs_one_difficulty_and_leaves_when_the_keys_are_gone(int won, int open, int next)
    {
        using var game = new GameScene();
        Record(DiaWanted).SetDifficulty(open);
        game.Enter(DiaWanted, won);
        WinAndRetry();
        Assert.Equal((DiaWanted, next), (Battle.BattleContent, Battle.DungeonInfo.Difficulty));

        WinAndRetry();
        Assert.True(Battle.IsMainStage);

        void WinAndRetry()
        {
            Kill(game.AwaitBoss());
            game.Host.Step();
            Battle.AutoTry();
            game.AwaitBattle();
        }
    }

    [Fact]
    public void A_trial_chamber_seals_its_element_for_one_battle_and_is_recorded_when_won()
    {
        using var game = new GameScene(stage: 62, level: Mighty);
        var chamber = DataTable.I.GetTrialChamberData(1)!;
        var skills = DataTable.I.GetHeroSkillDataList();
        Battle.EquipSkill(0, skills.First(skill => skill.Element == eSkillElement.Ice).TID);
        // Ice lies in slot 0 and fire in slot 1, so the one sealed slot below shows that the seal
        // goes by element and not by position.
        Battle.EquipSkill(1, skills.First(skill => skill.Element == eSkillElement.Fire).TID);

        Battle.SetSealedSkillSlots(chamber.SealedSkillElementList);
        game.Enter(new DungeonInfo(DataTable.I.GetDungeonData(chamber.DungeonTID)!, chamber));
        Assert.Equal([false, true, false, false, false, false], Battle.SealedSkillSlots);

        game.AwaitBattle();
        Assert.Equal((1, chamber.AttackEffect), (UserContainer.Dungeon.ClearedTrialChamberTID, UserContainer.I.TrialChamberOwnedEffectAttack));
        Assert.DoesNotContain(true, Battle.SealedSkillSlots);
    }

    [Fact]
    public void An_exam_sends_a_semi_boss_with_its_second_group()
    {
        using var game = new GameScene(level: Mighty);
        var exam = DataTable.I.GetTrialChamberData(2)!;
        var info = new DungeonInfo(DataTable.I.GetDungeonData(exam.DungeonTID)!, exam);
        // A separate stage at the dungeon's basic level supplies the plain boss numbers that the
        // multipliers are measured against.
        var stage = new StageInfo();
        stage.SetMonsterStage(info.Data.Stage_Basic);
        game.Enter(info);
        Character? leader = null;
        game.Host.RunUntil(() => (leader = Battle.Monsters.Find(monster => monster.IsBoss)) is not null, limitSeconds: 60);

        Assert.Equal(eMonsterType.SemiBoss, leader!.MonsterType);
        Assert.Equal(info.Data.SemiBossHealthMultiplier, (double)leader.MaxHealth / (double)stage.BossMonsterHealth, 0.01);
        // Attack is multiplied twice, by the dungeon and by the monster's own row, while health
        // takes only the dungeon's factor.
        Assert.Equal(info.Data.SemiBossAttackMultiplier * leader.MonsterData!.AttackMultiplier,
            (double)leader.FinalAttack / (double)stage.BossMonsterAttack, 0.01);
    }

    [Fact]
    public void Dying_between_two_groups_of_a_wave_break_ends_the_battle()
    {
        using var game = new GameScene(level: 20);
        game.Enter(Expedition(waves: 412));
        game.AwaitFight();
        Battle.LivedMonsters.ToList().ForEach(Kill);
        // Waits for the gap in which the next group already stands there but its wave has not
        // begun. A death in this gap must end the battle as well.
        game.Host.RunUntil(() => !Battle.IsWaveActive && Battle.LivedMonsters.Count > 0);

        Kill(Hero);
        game.AwaitBattle();
        Assert.True(Battle.IsMainStage);
    }

    [Fact]
    public void A_wave_break_pulses_after_each_group_and_not_for_its_boss()
    {
        using var game = new GameScene(level: Mighty);
        game.Enter(Expedition(waves: 412));
        game.Host.RunUntil(() => Battle.IsSettled, limitSeconds: 150);

        // The last group gives no pulse, so four groups would be felt three times.
        Assert.Equal(Battle.DungeonInfo.WaveDataList.Count - 1, ((StandInDevice)Device.Current).Felt.Count);
    }

    [Fact]
    public void Every_battle_of_the_tables_can_be_won_in_its_time()
    {
        using var game = new GameScene(stage: 300, wave: GameDef.INFINITY_WAVE, level: Mighty);
        foreach (int waves in DataTable.I.GetDungeonWaveDataList().Select(wave => wave.Identifier).Distinct())
        {
            game.Enter(Expedition(waves));
            game.Host.RunUntil(() => Battle.IsSettled, limitSeconds: 150);
            // A battle also settles when it is lost, so the win is read from the field: no monster
            // alive and the hero standing.
            Assert.True(Battle.LivedMonsters.Count == 0 && !Hero.IsDead, $"The waves {waves} were lost.");
        }
    }

    /// <summary>
    /// The first dungeon of the first area serves only as a frame; the groups come from the given
    /// waves. Any row of the wave table can thus be fought without its own dungeon.
    /// </summary>
    private static DungeonInfo Expedition(int waves)
    {
        var area = DataTable.I.GetExpeditionDataList()[0];
        return new DungeonInfo(DataTable.I.GetDungeonData(area.DungeonTIDList[0])!, area, waves);
    }

    /// <summary>
    /// Gives the dice rage three lines and a reward of ten at the first difficulty, so that the
    /// expected dice do not depend on the real tables. It has to be in use before the battle is
    /// entered, which is why the tests pass it to GameScene as prepare.
    /// </summary>
    private static void UseThreeLinesForTenDice() => new TestTables()
        .Change<DungeonWaveData>(new { BossHealthLine = 3, IsBossAppearDirection = false }, row => row.Identifier == 7)
        .Change<DungeonData>(
            new { Stage_Basic = 5, RewardBasicList = new[] { 10, 0, 0 } },
            row => row is { Identifier: 7, Difficulty: 1 })
        .Use();
}
