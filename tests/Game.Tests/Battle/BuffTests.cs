/*
 * Covers what buffs and elements do to a fighter: how they add up and run out, how they change
 * damage, and how frost, stun, fire, pull and knock-back hold or move a monster. Tests apply a
 * buff directly or let a skill hit, run the host for a stretch of game time, and then read health,
 * position, animation or the remaining effects. The first argument of ApplyBuff acts as the
 * source: a second buff from the same source and status replaces the first, while different
 * sources stand side by side. Many waits end just before or just after a limit, so changing a
 * duration means changing them too.
 */
namespace Quorvan.Tests;

public class BuffTests : FighterScene
{
    private const int CloverWhirl = 1002, SorbetScoop = 1004, HotPotato = 1005, SupperBell = 1006, RunawayCabbage = 1007;
    private const int ShadowMittens = 1008, StaticSweater = 1012, BonfireWaltz = 1017, PocketNight = 1018, SecondHelping = 1024;

    public BuffTests()
    {
        HoldFire();
        // With a higher attack, the fractions cut off weigh little against the percentages
        // compared here.
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, 100);
    }

    /// <summary>
    /// Source 1 goes from 20 to 50, and source 2 adds 25: 1.75 or 7/4. If the old 20 stayed, it
    /// would be 1.95. After 1.1 seconds only the 25 are left, so 5/4.
    /// </summary>
    [Fact]
    public void Buffs_of_two_skills_add_up_while_the_same_skill_replaces_its_own()
    {
        var plain = Hero.FinalAttack;
        Hero.ApplyBuff(1, eStatus.AttackRate, 20, 1);
        Hero.ApplyBuff(2, eStatus.AttackRate, 25, 2);
        Hero.ApplyBuff(1, eStatus.AttackRate, 50, 1);
        Assert.Equal(plain * 7 / 4, Hero.FinalAttack);

        Host.Run(1.1f);
        Assert.Equal(plain * 5 / 4, Hero.FinalAttack);
        Host.Run(1);
        Assert.Equal((plain, false), (Hero.FinalAttack, Hero.ExistsBuff(eStatus.AttackRate)));
    }

    [Fact]
    public void A_buff_skill_works_by_its_level_and_shows_for_its_duration()
    {
        var skill = Arena.Equip(0, SecondHelping);
        // The level is raised after equipping and still counts, so it is read when the skill is
        // used.
        UserContainer.Skill.Skills[SecondHelping].Level = 3;
        skill.UseSkill();
        Host.Run(skill.Duration - 0.1f);
        Assert.Equal(0.28f, Hero.GetBuff(eStatus.AttackRate), 0.001);
        Assert.NotNull(Hero.Node.GetBelow<StatusEffect>());

        // Ends 0.2 seconds after the duration; by then both the buff and its visible effect must
        // be gone.
        Host.Run(0.3f);
        Assert.Empty(Hero.Buffs);
        Assert.Empty(GameDef.StatusEffects);
    }

    [Fact]
    public void Healing_over_time_ticks_at_once_and_then_every_interval()
    {
        Arena.Spawn(x: 50);
        // Leaves one point of health, which is the 1 in the sum below.
        Hero.SubtractHealth(Hero.MaxHealth - 1);
        // In 2.5 seconds there are ticks at 0, 1 and 2, so three quarters of the full health are
        // restored and not two.
        Hero.ApplyBuff(1, eStatus.HealOverTimeRate, 25, 2.5f, interval: 1);

        Host.Run(5);
        Assert.Equal(1 + Hero.MaxHealth / 4 * 3, Hero.Health);
    }

    /// <summary>
    /// The percentage is what the defender's state adds to the plain blow; -100 means no damage.
    /// The rows with 0 are counter-checks, such as the scoop, which gains on a frozen monster and
    /// not on a stunned one.
    /// </summary>
    [Theory]
    [InlineData(CloverWhirl, eStatus.None, eMonsterType.Normal, 25)]
    [InlineData(ShadowMittens, eStatus.None, eMonsterType.Normal, 0)]
    [InlineData(ShadowMittens, eStatus.None, eMonsterType.Boss, 25)]
    [InlineData(SorbetScoop, eStatus.Stun, eMonsterType.Normal, 0)]
    [InlineData(SorbetScoop, eStatus.Freezing, eMonsterType.Normal, 25)]
    [InlineData(SupperBell, eStatus.Stun, eMonsterType.Normal, 25)]
    [InlineData(SupperBell, eStatus.Invincible, eMonsterType.Normal, -100)]
    [InlineData(SupperBell, eStatus.TakenDamageIncreaseRate, eMonsterType.Normal, 50)]
    [InlineData(SupperBell, eStatus.TakenDamageDecreaseRate, eMonsterType.Normal, -50)]
    public void What_a_skill_deals_depends_on_the_defender(int skillTID, eStatus condition, eMonsterType rank, int percent)
    {
        var skill = Arena.Equip(0, skillTID);
        var monster = Arena.Spawn(type: rank);
        // The 50 is the strength for the two damage rates. For stun and freezing only the presence
        // of the state matters to the expected number.
        monster.ApplyBuff(1, condition, 50, 5);

        skill.Hit(monster);
        // Both the skill's attack and the sum with the bonus are percentages, hence the division
        // by 100 x 100.
        Assert.Equal((double)Hero.FinalAttack * skill.Data.Attack * (100 + percent) / 10000, Lost(monster), 3.0);
    }

    [Fact]
    public void A_divided_skill_deals_its_shares_one_by_one_and_nothing_beyond_the_picture()
    {
        var skill = Arena.Equip(0, StaticSweater);
        var monster = Arena.Spawn();
        // At 9 the monster is outside the picture, so Hit reports false.
        Assert.False(skill.Hit(Arena.Spawn(x: 9)));

        skill.Hit(monster);
        // The first share falls within the call, the others during the two seconds that follow.
        long share = Lost(monster);
        Host.Run(2);
        Assert.Equal(share * skill.Data.HitCount, Lost(monster));
        // A share may lose a fraction when it is cut off, so the tolerance grows with the number
        // of shares.
        Assert.Equal((double)Hero.FinalAttack * skill.Data.Attack / 100, Lost(monster), skill.Data.HitCount + 1.0);
    }

    [Fact]
    public void Fire_burns_once_a_second_and_makes_the_bonfire_stronger()
    {
        var monster = Arena.Spawn(attack: 0);
        var potato = Arena.Equip(0, HotPotato);
        var bonfire = Arena.Equip(1, BonfireWaltz);
        potato.Hit(monster);
        long first = Lost(monster);
        Host.Run(6);
        // The burning adds 3/11 of the first blow. Six seconds outlast the fire, which the next
        // line relies on.
        Assert.Equal(first * 14.0 / 11, Lost(monster), first * 0.02);
        // The first bonfire blow below needs a monster that does not burn.
        Assert.False(monster.ExistsBuff(eStatus.Ignition));

        long Bonfire()
        {
            long before = Lost(monster);
            bonfire.Hit(monster);
            return Lost(monster) - before;
        }

        // Arguments are evaluated from left to right: the first blow meets no fire and lights one,
        // the second meets that fire and deals a fifth more. No time passes between them, so no
        // burning gets into either.
        Assert.Equal(Bonfire() * 1.2, Bonfire(), 3.0);
    }

    [Fact]
    public void A_fire_does_not_finish_a_monster_after_the_battle_is_settled()
    {
        var monster = Arena.Spawn();
        Arena.Equip(0, HotPotato).Hit(monster);
        // One point of health is left, so the next tick of the fire would kill.
        monster.SubtractHealth(monster.Health - 1);
        // Stops before the first full second, so that the stage is restarted ahead of the tick.
        Host.Run(0.9f);

        Battle.StartMainStage();
        // The monster is cleared away with its last point; here IsAlive turning false does not
        // mean that its health reached zero.
        Host.RunUntil(() => !monster.IsAlive());
        Assert.Equal(1, monster.Health);
    }

    [Fact]
    public void A_monster_slain_in_the_ice_leaves_it_to_fall()
    {
        var monster = Arena.Spawn();
        monster.ApplyBuff(1, eStatus.Freezing, 1, 5);
        Host.Step(3);
        monster.SetZeroHealth();
        Host.Step(2);

        // IsAlive is still true two frames after the health is gone, and the time scale of 1 shows
        // that the animation runs again instead of staying frozen.
        Assert.Equal((true, 1f), (monster.IsAlive(), monster.Anim.TimeScale));
        Assert.Empty(GameDef.StatusEffects);
    }

    [Fact]
    public void Frost_holds_a_monster_in_mid_swing_until_the_last_of_it_thaws_and_the_blow_is_lost()
    {
        var monster = Arena.Spawn(x: 0);
        Host.RunUntil(() => monster.ActionState == eCharacterActionState.Attack_Melee);
        // Ten frames bring the monster into the swing but not yet to the blow.
        Host.Step(10);
        var pose = monster.Anim.Bounds;
        monster.ApplyBuff(1, eStatus.Freezing, 1, 1);
        Host.Step(5);
        monster.ApplyBuff(2, eStatus.Freezing, 1, 2);

        // The first frost, of one second, is over by now and the second, of two, is not. One
        // visible effect serves both.
        Host.Run(1.9f);
        Assert.Equal(pose, monster.Anim.Bounds);
        Assert.Single(GameDef.StatusEffects);
        Host.Run(0.6f);
        // The thaw does not resume the swing, otherwise the hero would be hurt here. A new attack
        // has to follow within two seconds.
        Assert.Equal(0, Lost(Hero));
        Assert.Empty(GameDef.StatusEffects);
        Host.RunUntil(() => Lost(Hero) > 0, 2);
    }

    /// <summary>
    /// The boss's times are the normal ones x 0.3, for example 4 x 0.3 = 1.2 seconds of fire.
    /// </summary>
    [Theory]
    [InlineData(SorbetScoop, eStatus.Freezing, 1.5, 0.45)]
    [InlineData(SupperBell, eStatus.Stun, 1, 0.3)]
    [InlineData(HotPotato, eStatus.Ignition, 4, 1.2)]
    public void A_boss_shakes_elements_off_after_three_tenths_of_their_time(int skillTID, eStatus state, double seconds, double onBoss)
    {
        StandStill(Hero);
        var skill = Arena.Equip(0, skillTID);
        var victims = new[] { Arena.Spawn(), Arena.Spawn(Arena.BaronBucket, type: eMonsterType.Boss) };
        foreach (var (victim, expected) in victims.Zip([seconds, onBoss]))
        {
            double start = Clock.Time;
            skill.Hit(victim);
            Assert.True(victim.ExistsBuff(state));
            Host.RunUntil(() => !victim.ExistsBuff(state), 10);
            // States end on a frame, so the measured time may be off by a few frames.
            Assert.Equal(expected, Clock.Time - start, 3.0 * Stage.FrameSeconds);
        }
    }

    [Theory]
    [InlineData(Arena.Bramble, 1)]
    [InlineData(Arena.BaronBucket, 0.2)]
    public void A_knock_back_carries_as_far_as_the_monster_lets_it(int tid, double share)
    {
        var skill = Arena.Equip(0, RunawayCabbage);
        var monster = Arena.Spawn(tid, x: 2);
        monster.KnockBack(skill);

        // The monster counts as stopped while it is carried, so the end of that state marks where
        // it comes to rest.
        Host.RunUntil(() => !monster.IsStopped, 1);
        Assert.Equal(2 + skill.Data.KnockBackDistance * share, monster.SelfPosition.X, 0.02);
    }

    [Fact]
    public void A_boss_is_pulled_in_a_fifth_as_fast()
    {
        StandStill(Hero, Battle.MainDrone);
        var bramble = Arena.Spawn(x: 4.5f);
        var boss = Arena.Spawn(Arena.BaronBucket, x: 4.5f, type: eMonsterType.Boss);
        StandStill(bramble, boss);
        Hero.Target = bramble;

        Arena.Equip(0, PocketNight).ActiveSkill();
        Host.RunUntil(() => bramble.SelfPosition.X < 4.1f, 5);
        // Both are pulled for the same time from the same place, so the ratio of the ways is the
        // ratio of the speeds: when the bramble has moved 0.4, the boss has moved 0.08.
        Assert.Equal(0.2, (4.5 - boss.SelfPosition.X) / (4.5 - bramble.SelfPosition.X), 0.02);
    }

    [Fact]
    public void A_monster_in_haste_strikes_more_often()
    {
        StandStill(Hero);
        // Gives the hero the health to outlast more than twenty seconds of blows.
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, 1000);
        var bramble = Arena.Spawn(x: 0);
        // Time for the monster to fall into its rhythm, so that both windows are alike.
        Host.Run(3);
        long before = LostInTenSeconds();
        bramble.ApplyBuff(1, eStatus.AttackSpeedRate, 100, 60);
        // 100 points of haste double the rate. Strikes come in whole numbers, so a single one at
        // the edge of a window shifts the ratio noticeably.
        Assert.Equal(2, LostInTenSeconds() / (double)before, 0.3);

        long LostInTenSeconds()
        {
            long lost = Lost(Hero);
            Host.Run(10);
            return Lost(Hero) - lost;
        }
    }

    [Fact]
    public void Crowd_control_holds_until_each_start_has_ended_or_it_is_switched_off()
    {
        var monster = Arena.Spawn();
        monster.StartCC(eCrowdControl.Inhale);
        monster.StartCC(eCrowdControl.Inhale);
        monster.StartCC(eCrowdControl.Inhale);
        // Three starts and one end leave two open, so the monster must still stand at 3, where it
        // was spawned.
        monster.EndCC(eCrowdControl.Inhale);
        Host.Run(1);
        Assert.Equal(3, monster.SelfPosition.X);

        // Switching off ends the state at once, however many starts are open.
        monster.SetCC(eCrowdControl.Inhale, active: false);
        Assert.False(monster.IsStopped);
    }
}
