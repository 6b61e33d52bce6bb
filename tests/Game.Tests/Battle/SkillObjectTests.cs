/*
 * Checks how the things a skill sends out behave: projectiles, bombs, beams, areas and timelines.
 * Most tests line up monsters with Stand, give the hero a skill with Learn and read from Cast how
 * many blows each monster took, in the order they were lined up. An action handed to Cast changes
 * the scene while the skill is under way, for instance by removing its target.
 */
namespace Quorvan.Tests;

public sealed class SkillObjectTests : SkillScene
{
    private const int CrescentSwing = 1001, CloverWhirl = 1002, SorbetScoop = 1004, HotPotato = 1005, SupperBell = 1006;
    private const int RunawayCabbage = 1007, ShadowMittens = 1008, PocketNight = 1018, BeanstalkExpress = 1019, StormInATeacup = 1022;
    private const int SunsetRay = 1025;

    [Fact]
    public void A_projectile_passes_others_on_the_way_to_its_target()
    {
        var monsters = Stand(4, 2);
        // The blow goes to the monster at 4, although the other stands nearer, at 2.
        Assert.Equal([1, 0], Cast(Learn(CrescentSwing), monsters));
    }

    [Theory]
    [InlineData(3.5f, 1)]
    [InlineData(5.3f, 0)]
    public void A_projectile_whose_target_is_gone_hits_whoever_stands_in_its_way(float bystander, long blows)
    {
        var monsters = Stand(4, bystander);
        // Three frames let the projectile set out before its target vanishes. A bystander at 3.5
        // is still on its path, while one at 5.3 stands beyond the old target and is spared.
        var hits = Cast(Learn(CrescentSwing), monsters, () =>
        {
            Host.Step(3);
            Remove(monsters[0]);
        });

        Assert.Equal([0, blows], hits);
    }

    [Fact]
    public void A_fan_spreads_from_half_its_angle_downward()
    {
        Stand(9);
        Learn(CloverWhirl).ActiveSkill();
        Host.Step();

        var rays = GameDef.SkillRoot!.GetAllBelow<SkillProjectile>().Select(clover => clover.TargetPosition - clover.StartPosition);
        // Five rays 25 degrees apart make a fan of 100, from 50 above the line to 50 below it.
        Assert.Equal([50, 25, 0, -25, -50], rays.Select(ray => MathF.Round(float.RadiansToDegrees(MathF.Atan2(ray.Y, ray.X)))));
    }

    [Fact]
    public void Throwing_to_all_sends_the_second_object_to_the_nearest_other_enemy()
    {
        Assets.AddLayouts("""
            Skill_ShadowMittens use=ThrownSkill | SkillAsset Start=Trigger Throw=All
              TargetObjects=[{ProjectileObject=Mitten} {ProjectileObject=Mitten Trigger=1}]
            """);
        // The first monster takes two blows, and the one at 2 is preferred to the one at 4.5 for
        // the second mitten.
        Assert.Equal([2, 0, 1], Cast(Learn(ShadowMittens), Stand(3, 4.5f, 2)));
    }

    [Fact]
    public void Extra_shots_follow_the_main_shot_one_interval_apart()
    {
        Stand(5);
        Hero.BasicSkill_Ranged!.Attack();
        Hero.BasicSkill_Ranged.AttackAdditional(2);
        Host.Step();
        var shots = GameDef.ProjectileRoot!.GetAllBelow<SkillProjectile>();

        double start = Clock.Time;
        foreach (var shot in shots)
        {
            // All the shots exist from the start, but the child of each stays inactive until its
            // turn, at Order times the interval. Checking once a frame makes the moment inexact,
            // hence the tolerance of one and a half frames.
            Host.RunUntil(() => shot.Node.Children[0].IsActive);
            Assert.Equal(DataTable.Info.DoubleShotInterval * shot.Order, Clock.Time - start, 1.5 * Stage.FrameSeconds);
        }

        Assert.Equal([0, 1, 2], shots.Select(shot => shot.Order));
    }

    /// <summary>
    /// The monsters at 1 and 2.5 are within the blast and the one at 4.5 is not. SorbetScoop deals
    /// two blows to each in reach, HotPotato one.
    /// </summary>
    [Theory]
    [InlineData(SorbetScoop, 2)]
    [InlineData(HotPotato, 1)]
    public void An_explosion_hits_those_who_stand_near_and_also_the_first_bomb_explodes(int tid, long blows) =>
        Assert.Equal([blows, blows, 0], Cast(Learn(tid), Stand(1, 2.5f, 4.5f)));

    [Fact]
    public void A_bomb_that_touches_nobody_on_screen_just_goes()
    {
        var monsters = Stand(3);
        // The target steps aside to 4 once the bomb is under way, so nobody is left where it comes
        // down.
        Assert.Equal([0], Cast(Learn(SorbetScoop), monsters, () => monsters[0].MoveTo(4)));
    }

    [Fact]
    public void A_beam_goes_out_with_its_target()
    {
        var monster = Stand(3)[0];
        Learn(SunsetRay).ActiveSkill();
        // Long enough for the beam to be there, so that its end can be put down to the loss of the
        // target.
        Host.Run(0.3f);
        var beam = GameDef.SkillRoot!.GetBelow<SkillElectric>();

        Remove(monster);
        Host.Step();
        Assert.False(beam.IsAlive());
    }

    [Fact]
    public void What_a_fighter_threw_as_he_fell_never_flies()
    {
        var monster = Stand(3)[0];
        new Skill(monster, 3002).ActiveSkill();
        monster.SubtractHealth(monster.MaxHealth);
        Host.Run(2);

        Assert.Equal(0, Lost(Hero));
    }

    [Fact]
    public void The_pause_spends_none_of_an_areas_ticks()
    {
        var monster = Stand(3)[0];
        var hits = Cast(Learn(SupperBell), [monster], () =>
        {
            // Each frame of play follows two frozen ones. If an area's ticks ran on while
            // Clock.Scale is 0, some would be lost and fewer than 3 blows would land.
            for (int frame = 0; frame < 150; frame++)
            {
                Clock.Scale = 0;
                Host.Step(2);
                Clock.Scale = 1;
                Host.Step();
            }
        });

        Assert.Equal([3], hits);
    }

    [Fact]
    public void A_storm_shares_its_bolts_out_among_the_monsters()
    {
        long[] hits = Cast(Learn(StormInATeacup), Stand(1, 2.5f, 4));

        // Ten bolts fall in all, and no single monster may take the whole ten.
        Assert.Equal(10, hits.Sum());
        Assert.DoesNotContain(10, hits);
    }

    /// <summary>
    /// Areas of type Collider remember their hits separately, so two of them make 2 blows. Those of
    /// type Timeline share one record, so the twin that opens at 0.2 adds nothing until RecordClear
    /// at 0.5 allows one more.
    /// </summary>
    [Theory]
    [InlineData("Collider", "", 2)]
    [InlineData("Timeline", "", 1)]
    [InlineData("Timeline", "0.5:RecordClear", 2)]
    public void Two_areas_hit_once_each_or_once_together_until_the_record_is_cleared(string type, string signal, long blows)
    {
        Assets.AddLayouts($"""
            SupperBell use=Area | SignalTrack Signals=[{signal}]
              Hit | SkillTimelineCollider Type={type} | ActivationTrack Clips=[0,1]
              Twin at=0,0 | Box Size=7,4 | SkillTimelineCollider Type={type} | ActivationTrack Clips=[0.2,1]
            """);
        Assert.Equal([blows], Cast(Learn(SupperBell), Stand(3)));
    }

    [Theory]
    [InlineData(RunawayCabbage)]
    [InlineData(BeanstalkExpress)]
    public void Cabbage_and_beanstalks_push_each_monster_once_by_their_distance(int tid)
    {
        var monsters = Stand(1, 2);
        var skill = Learn(tid);

        Assert.Equal([1, 1], Cast(skill, monsters));
        // A second push would carry the monster further than one KnockBackDistance from its place
        // at 1.
        Assert.Equal(1 + skill.Data.KnockBackDistance, monsters[0].SelfPosition.X, 0.02);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_night_pulls_in_all_but_the_frozen_and_lets_go_however_it_ends(bool isCutShort)
    {
        var walker = Place(Arena.Bramble, 4.5f);
        var frozen = Place(Arena.Bramble, 1);
        // The freezing outlasts the 1.5 seconds before the check, so this monster must still stand
        // at 1.
        frozen.ApplyBuff(1, eStatus.Freezing, 1, 10, 0);
        var night = Learn(PocketNight);

        night.ActiveSkill();
        Host.Run(1.5f);
        Assert.True(walker.IsStopped);
        Assert.Equal((night.Asset.StartPosition.X, 1), (walker.SelfPosition.X, frozen.SelfPosition.X));

        // Ends the night early by releasing the wave; in the other case it runs its course. The
        // walker must be free to move after either.
        if (isCutShort)
            GameDef.ReleaseWave();
        Settle();
        Assert.False(walker.IsStopped);
    }

    [Fact]
    public void Clips_set_only_what_they_name_and_restart_a_tween_once()
    {
        var node = Host.Show("""
            Show turn=30 | Timeline Duration=2 AutoPlay | Tweener Kind=Scale From=1 To=3 Ease=Linear | TweenTrack Clips=[0.5,1.5]
              | TransformTrack Clips=[{Clip=0,2 Position=1,1} {Clip=0.8,2 Position=2,2}]
            """);
        Host.Run(1);

        // At second 1 both position clips are running and the later one wins. Neither names a
        // rotation, so the 30 degrees stay.
        Assert.Equal((new Vector2(2), 30), (node.LocalPosition, node.LocalRotation));
        // The tween began at 0.5 and is halfway from 1 to 3. Restarted on each frame, it would
        // still be close to 1.
        Assert.Equal(2, node.Scale.X, 0.05);
    }

    /// <summary>
    /// Takes a monster off the field without a death: its health is left alone, and it leaves both
    /// lists before its node is released, so that neither list holds a released monster.
    /// </summary>
    private void Remove(Character monster)
    {
        Battle.Monsters.Remove(monster);
        Battle.LivedMonsters.Remove(monster);
        monster.Node.Release();
    }
}
