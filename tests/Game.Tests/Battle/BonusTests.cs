/*
 * Proves that changes made to a status during a fight reach the numbers that depend on it: attack,
 * health, damage, gold, attack speed and cooldown. Most tests take a reading, change a bonus or
 * apply a buff, and compare the second reading with the first or with a computed value. Table
 * changes keep the products simple, such as 220 percent for the mystic skill and 540 for the
 * costume's. SetBonus comes after equipping or levelling, because it corrects the total found at
 * that moment.
 */
using static Quorvan.eStatus;

namespace Quorvan.Tests;

/// <summary>Whatever raises a status in the middle of a fight is felt in that fight.</summary>
public sealed class BonusTests() : BonusScene(new TestTables()
    .Change<SkillElementData>(new { Value = 0 }, row => row.Element == eSkillElement.Fire)
    .Change<SkillData>(new { Attack = 220 }, row => row.TID == CrescentSwing)
    .Change<SkillData>(new { Attack = 540 }, row => row.TID == LightsOn))
{
    private const int CrescentSwing = 1001, LightsOn = 2001, CompostToss = 3002;

    // From 0 to 50 points the factor is 1.5 / 1. The drone starts from a quarter of the hero's
    // attack and the points are added to that share, so it goes from 0.25 to 0.75, which is 3.
    [Theory]
    [InlineData(AttackRate, 1.5)]
    [InlineData(HealthRate, 1.5)]
    [InlineData(HealthRecoveryRate, 1.5)]
    [InlineData(BuddyAttackRate, 1.5)]
    [InlineData(DroneAttackRate, 3)]
    [InlineData(NormalMonsterDamageRate, 1.5)]
    [InlineData(BossMonsterDamageRate, 1.5)]
    [InlineData(BasicAttackDamageRate, 1.5)]
    [InlineData(AllDamageRate, 1.5)]
    [InlineData(SkillDamageRate, 1.5)]
    [InlineData(GoldRate, 1.5)]
    public void Fifty_points_more_of_a_bonus_count_at_once(eStatus status, double factor)
    {
        StandStill(Hero, Battle.MainDrone);
        Arena.Enlist(112);
        Host.RunUntil(() => Battle.Buddies[0] is not null);
        StandStill(Battle.Buddies[0]);
        UserContainer.I.BasicUpgrade.SetLevel(HealthRecovery, 200);
        SetBonus(status, 0);
        var clover = Arena.Equip(0, CloverWhirl);
        SetBonus(SkillDamageRate, 0);
        // The boss bonus shows only on a boss, so the rank has to follow the status under test.
        var monster = Arena.Spawn(type: status is BossMonsterDamageRate or GoldRate ? eMonsterType.Boss : eMonsterType.Normal);
        StandStill(monster);

        // The first reading must precede SetBonus; the tolerance of 0.02 absorbs the cut-off
        // fractions in both readings.
        double before = Felt();
        SetBonus(status, 50);
        Assert.Equal(factor, Felt() / before, 0.02);

        // Picks the number in which the status shows. For health the basic upgrade's part is taken
        // off first, so that the ratio concerns the remainder. Statuses without a case of their
        // own are read from a basic attack of the hero.
        double Felt() => status switch
        {
            AttackRate => (double)Hero.FinalAttack,
            HealthRate => (double)(Hero.MaxHealth - UserContainer.I.BasicUpgrade.GetBig(eStatus.Health)),
            HealthRecoveryRate => (double)Battle.HealthRecoveryWithBuff,
            BuddyAttackRate => (double)Battle.Buddies[0]!.FinalAttack,
            DroneAttackRate => (double)Battle.MainDrone!.FinalAttack,
            SkillDamageRate => Blow(clover, monster),
            GoldRate => CoinsOf(monster),
            _ => Blow(Hero.BasicSkill_Ranged!, monster, order: 0),
        };
    }

    // The counts are for ten seconds: 16 attacks without a bonus, 16 x 1.5 = 24 with 50 points.
    [Theory]
    [InlineData(0, 16)]
    [InlineData(50, 24)]
    public void The_hero_strikes_as_often_as_his_speed_says(int bonus, int attacks)
    {
        // A critical blow would deal more than 1000 and be counted as more than one attack below.
        SetBonus(CriticalRate, -10);
        SetBonus(AttackSpeedRate, bonus);
        var monster = Arena.Spawn(x: 2, health: 1_000_000_000, attack: 0);
        StandStill(monster);
        // The window opens right after a hit. One attack more or less may still fall inside it,
        // hence the margin of one.
        Host.RunUntil(() => Lost(monster) > 0);
        long before = Lost(monster);
        Host.Run(10);

        Assert.InRange((Lost(monster) - before) / 1000, attacks - 1, attacks + 1);
    }

    [Fact]
    public void The_gold_of_a_fever_is_doubled()
    {
        var monster = Arena.Spawn(type: eMonsterType.Boss);
        StandStill(Hero, monster);
        // The bonus is brought to zero before both readings, so the ratio shows the fever alone.
        SetBonus(GoldRate, 0);
        double before = CoinsOf(monster);
        Battle.StartFeverMode();
        Assert.True(Battle.IsFeverMode);
        Assert.Equal(2, CoinsOf(monster) / before, 0.02);
    }

    // Haste divides the cooldown: 9 / 1.5 = 6. Bonus and buff of 25 each are added first;
    // multiplied, they would give 9 / 1.5625 = 5.76.
    [Theory]
    [InlineData(0, 0, 9)]
    [InlineData(50, 0, 6)]
    [InlineData(25, 25, 6)]
    public void The_players_haste_and_a_buff_add_up_and_do_not_help_the_monsters(int bonus, int buff, float seconds)
    {
        SetBonus(CoolTimeRate, bonus);
        if (buff > 0)
            Hero.ApplyBuff(1, CoolTimeRate, buff, 60);

        Assert.Equal(seconds, new Skill(Hero, CloverWhirl).CooldownTime, 0.001);
        // The monster's skill is made while the player's haste is in force, and still has the
        // cooldown of its row.
        var compost = new Skill(Arena.Spawn(), CompostToss);
        Assert.Equal(compost.Data.CooldownTime, compost.CooldownTime, 0.001);
    }

    [Fact]
    public void A_mystic_skill_makes_all_skills_stronger_for_five_seconds_its_own_blow_included()
    {
        HoldFire();
        UserContainer.Skill.IsAutoSkill = false;
        var mystic = EquipPlain(0, CrescentSwing);
        var clover = EquipPlain(1, CloverWhirl);
        SetBonus(SkillDamageRate, 0);
        var monster = Arena.Spawn(health: 1_000_000_000, attack: 0);
        StandStill(monster);
        Host.Step(2);
        // Lets the freshly equipped skills go off without waiting out their first cooldown.
        Hero.ResetSkill();

        // 1000 x 2.2 x 1.15, then 1000 x 1.25 x 1.15 = 1437 x 1.25 for physics
        mystic.UseSkill();
        // The 15 percent already count for the blow that brings them; without them it would be
        // 2200.
        Assert.Equal(2530, Lost(monster));
        Assert.Equal(1796, Blow(clover, monster));
        // The two looks lie at 4.9 and 5.1 seconds, on either side of the end of the effect.
        // Afterwards 1250 x 1.25 = 1562 remains.
        Host.Run(4.9f);
        Assert.Equal(1796, Blow(clover, monster));
        Host.Run(0.2f);
        Assert.Equal(1562, Blow(clover, monster));
    }

    // The first break adds nothing, later ones a quarter: three breaks give 1.5. With 540 percent
    // of 1000 that is 5400 x 1.5 = 8100, and the bond at level 41 brings another 1.5, so 12150. At
    // level 20 with one break the bond alone gives 5400 x 1.2 = 6480.
    [Theory]
    [InlineData(5, 1, 5400)]
    [InlineData(20, 1, 6480)]
    [InlineData(41, 3, 12150)]
    public void A_costumes_skill_grows_by_a_quarter_for_each_break_and_by_the_bond_of_all_levels(int level, int breaks, int damage)
    {
        StandStill(Hero);
        var costume = UserContainer.Costume.CurrentCostumePart;
        (costume.Level, costume.LimitBreakLevel) = (level, breaks);
        // Both calculations read the levels set above, and the bonuses are zeroed after them so
        // that nothing gained from the costume stays in these two rates.
        UserContainer.Costume.Calc(costume.Data);
        UserContainer.Costume.CalcSolidarityLevel(true);
        SetBonus(AttackRate, 0);
        SetBonus(SkillDamageRate, 0);
        var monster = Arena.Spawn();
        StandStill(monster);

        Assert.Equal(LightsOn, Hero.CostumeSkill!.Data.TID);
        Assert.Equal(damage, Blow(Hero.CostumeSkill, monster), 1.0);
    }

    /// <summary>Kills nobody: pays the monster once more and waits until its coins have landed.</summary>
    private double CoinsOf(Character monster)
    {
        // The gold is credited only when the coins land, hence the wait. Other income during these
        // four seconds would be counted too, so callers keep the fighters still.
        var before = UserContainer.Basic.Gold;
        Battle.GainGoldMainStage(monster);
        Host.Run(4);
        return (double)(UserContainer.Basic.Gold - before);
    }
}
