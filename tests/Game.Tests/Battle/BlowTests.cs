/*
 * Checks the damage formula to the last digit with fixed table rows, so that a factor that is
 * missing, doubled or rounded at another step changes the result. Bonuses are set as percent
 * points through SetBonus, passing boosts as buffs, and Blow then reads what a single hit takes
 * from the victim. Fighters are told to stand still first, because their own attacks would mix
 * into that difference. The expected numbers hold for a hero's attack of 1000, which the base
 * scene provides.
 */
namespace Quorvan.Tests;

/// <summary>What a blow deals when every bonus counts at once, by hero, skill, buddy, drone and monster.</summary>
public sealed class BlowTests() : BonusScene(new TestTables()
    .Change<BuddyData>(new { Critical = 101, CriticalDamage = 150, Attack = 8 })
    .Change<MonsterData>(new { Critical = 0, AttackMultiplier = 1f })
    .Change<SkillData>(new { Attack = 110, AttackMulitiplier = 0.05f }, row => row.TID == ShadowMittens))
{
    private const int ShadowMittens = 1008;

    // The buffs are spread on purpose: 50 on the hero's attack makes 1000 into 1500, but the buddy
    // and the drone still reckon from 1000. The hero's 10 for given damage is likewise his alone,
    // so the last factor is 1.6 for him and 1.5 for the other two.
    [Fact]
    public void Every_bonus_counts_once_and_each_step_is_cut_off()
    {
        StandStill(Hero);
        Arena.Enlist(101);
        Host.RunUntil(() => Battle.Buddies[0] is not null);
        StandStill(Battle.Buddies[0], Battle.MainDrone);
        var boss = Arena.Spawn(Arena.BaronBucket, type: eMonsterType.Boss);
        StandStill(boss);
        // The 500 for normal monsters must leave no trace, since the victim is a boss. A critical
        // rate of 101 makes the hero's blows critical without leaving it to chance.
        foreach (var (status, percent) in new[]
        {
            (eStatus.BossMonsterDamageRate, 30), (eStatus.NormalMonsterDamageRate, 500), (eStatus.AllDamageRate, 15),
            (eStatus.BasicAttackDamageRate, 40), (eStatus.SkillDamageRate, 25), (eStatus.BuddyAttackRate, 50),
            (eStatus.BuddyCriticalRate, 0), (eStatus.BuddyCriticalDamageRate, 0), (eStatus.DroneAttackRate, 25),
            (eStatus.CriticalRate, 101), (eStatus.CriticalDamageRate, 0),
        })
            SetBonus(status, percent);
        UserContainer.I.Recalc(eRecalc.NoToast, eStatus.AttackRate, eStatus.DroneAttackRate);
        Assert.Equal(150, UserContainer.I.GetStatusWithBasicUpgrade(eStatus.CriticalDamageRate));

        var mittens = Arena.Equip(0, ShadowMittens);
        // Level 3 is two steps above the first, each worth 0.05: 110 x (1 + 2 x 0.05) = 121
        // percent.
        UserContainer.Skill.Skills[ShadowMittens].Level = 3;
        // SetBonus only makes up the difference to what it finds at the call, so it is repeated
        // after the equipping and the new level to land on 25 again.
        SetBonus(eStatus.SkillDamageRate, 25);
        Hero.ApplyBuff(1, eStatus.AttackRate, 50, 60);
        Hero.ApplyBuff(1, eStatus.SkillDamageRate, 15, 60);
        Hero.ApplyBuff(1, eStatus.GivenDamageRate, 10, 60);
        boss.ApplyBuff(1, eStatus.TakenDamageDecreaseRate, 20, 60);
        boss.ApplyBuff(1, eStatus.TakenDamageIncreaseRate, 25, 60);

        // 1500 x 1.4 = 2100, x 1.49999... = 3149, x (1 + 0.1 - 0.2 + 0.25 + 0.3 + 0.15) = 5038.4
        Assert.Equal(5038, Blow(Hero.BasicSkill_Ranged!, boss, order: 0));

        // 1500 x 1.4 x 1.21 is a hair below 2541, x 1.25 for darkness on a boss = 3175, x 1.6 = 5080
        Assert.Equal(5080, Blow(mittens, boss));

        // 1000 x 8 % x 1.5 = 120, x 1.49999... = 179, x 1.5 = 268.5
        Assert.Equal(268, Blow(Battle.Buddies[0]!.BasicSkill_Ranged!, boss, order: 0));

        // 1000 x (0.25 + 0.25) = 500, x 1.5 = 750, and never critical
        Assert.Equal(750, Blow(Battle.MainDrone!.BasicSkill_Ranged!, boss, order: 0), 1.0);
    }

    // The strike deals 5 x 0.8 = 4 after the hero's buff. The shot starts from 5 x 0.8 = 4 and
    // ends at 4 x 0.8 = 3.2, cut to 3. Were the player's 100 percent counted, both would be about
    // twice as large.
    [Fact]
    public void A_monster_that_can_also_strike_shoots_with_four_fifths_and_the_players_bonuses_do_not_help_it()
    {
        StandStill(Hero);
        SetBonus(eStatus.AllDamageRate, 100);
        var moth = Arena.Spawn(Arena.Wickmoth, attack: 5);
        StandStill(moth);
        Hero.ApplyBuff(1, eStatus.TakenDamageDecreaseRate, 20, 60);

        Assert.Equal((4, 3), (Blow(moth.BasicSkill_Melee!, Hero), Blow(moth.BasicSkill_Ranged!, Hero, order: 0)));
    }

    // At 30 percent about 300 of 1000 blows are critical with a deviation of about 14.5, so a
    // margin of 60 on both sides rarely fails by chance.
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 240, 360)]
    [InlineData(101, 1000, 1000)]
    public void Of_a_thousand_blows_as_many_are_critical_as_the_rate_says(int rate, int fewest, int most)
    {
        StandStill(Hero);
        // The basic upgrade's critical rate comes on top of the bonus, so it is taken off here to
        // make the sum equal to the rate.
        SetBonus(eStatus.CriticalRate, rate - (int)UserContainer.I.BasicUpgrade.GetFloat(eStatus.CriticalRate));
        var monster = Arena.Spawn(health: 1_000_000_000);
        StandStill(monster);

        // A plain blow deals 1000, so more than that marks a critical one.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => Blow(Hero.BasicSkill_Ranged!, monster, order: 0) > 1000), fewest, most);
    }

    // The clover deals 1000 x 1.25 = 1250, and with the physics bonus 1250 x 1.25 = 1562.5, cut to
    // 1562.
    [Theory]
    [InlineData(700, 1562)]
    [InlineData(699, 1250)]
    public void Physics_is_stronger_from_seven_tenths_of_the_health_upward(int health, int damage)
    {
        StandStill(Hero);
        var clover = Arena.Equip(0, CloverWhirl);
        SetBonus(eStatus.SkillDamageRate, 0);
        var monster = Arena.Spawn(health: 10_000_000);
        StandStill(monster);
        // Health is given in thousandths: 700 takes away 3,000,000 of 10,000,000 and leaves
        // exactly seven tenths, 699 just less.
        monster.SubtractHealth(monster.MaxHealth * (1000 - health) / 1000);

        Assert.Equal(damage, Blow(clover, monster));
    }
}
