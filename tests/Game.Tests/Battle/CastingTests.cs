/*
 * Checks when skills go off: by hand, in the automatic rotation, in the middle of a cast, or as a
 * costume's skill with a wait of its own. The constructor turns the rotation off and sets up a
 * passive dummy, so that a test decides itself what is cast. Dealt reads the dummy's loss and
 * DamageOf computes the same sum from the skills expected to have struck, which shows a skill that
 * was left out or went off twice.
 */
namespace Quorvan.Tests;

public class CastingTests : FighterScene
{
    private const int CloverWhirl = 1002, SupperBell = 1006, ShadowMittens = 1008, RunawayCabbage = 1007;

    private readonly Character dummy;

    public CastingTests()
    {
        HoldFire();
        UserContainer.Skill.IsAutoSkill = false;
        dummy = Arena.Spawn();
        dummy.IsEnabled = false;
        // At half health the dummy is below the seven tenths from which physics hits harder, so
        // the clover deals its plain damage and DamageOf stays true.
        dummy.SubtractHealth(dummy.MaxHealth / 2);
        Host.Step(2);
    }

    /// <summary>
    /// Leaves out the half taken away in the constructor, so it starts at zero.
    /// </summary>
    private BigValue Dealt => dummy.MaxHealth / 2 - dummy.Health;

    [Fact]
    public void A_newly_equipped_skill_cools_down_first_and_again_after_its_active_time()
    {
        var skill = EquipPlain(0, RunawayCabbage);
        Host.Run(skill.Data.CooldownTime - 0.1f);
        Assert.False(skill.Usable(isManual: true));
        Host.Run(0.2f);
        Assert.True(skill.Usable(isManual: true));

        Hero.ApplyBuff(1, eStatus.CoolTimeRate, 25, GameDef.INTINITY);
        skill.UseSkill();
        Host.Run(skill.Data.ActiveTime + 1);
        // The cooldown begins when the active time is over, so one second of it has passed here.
        Assert.Equal(skill.Data.CooldownTime / 1.25f - 1, skill.CooldownTime, 0.05);

        Assert.Null(Hero.ApplyBuff(1, eStatus.ReduceCoolTimeRate, 50, 0));
        // The reduction takes half of the whole wait and not of the rest: of 8 seconds with 1
        // gone, 3 remain and not 3.5. It works at once and leaves no buff behind, hence the null
        // above.
        Assert.Equal(skill.Data.CooldownTime / 1.25f / 2 - 1, skill.CooldownTime, 0.05);
    }

    [Fact]
    public void The_rotation_starts_one_skill_a_frame_and_passes_over_empty_and_sealed_slots()
    {
        var first = EquipPlain(0, CloverWhirl);
        var sealedOne = EquipPlain(2, SupperBell);
        var last = EquipPlain(5, ShadowMittens);
        Hero.ResetSkill();
        Battle.SetSealedSkillSlots([sealedOne.Data.Element]);
        Hero.RefreshSealedSkill();
        // The skills are ready but the rotation is off, so nothing may happen yet.
        Host.Run(1);
        Assert.Equal(0, Dealt);

        UserContainer.Skill.IsAutoSkill = true;
        Host.Step();
        Assert.Equal(DamageOf(first), Dealt);
        // The second frame already brings the skill of slot 5: the empty slots and the sealed one
        // between cost no frame.
        Host.Step();
        Assert.Equal(DamageOf(first, last), Dealt);
        Host.Run(2);
        Assert.Equal((DamageOf(first, last), 0), (Dealt, sealedOne.ActivingTime));
    }

    /// <summary>
    /// Without a cast the damage lands within three frames. With one it is still 0 then, so the
    /// second skill is pressed while the first is being cast. The cabbage in slot 0 is ready but
    /// not pressed, and must not show in the sum.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("CharacterAnimIndex=1")]
    [InlineData("CharacterAnimIndex=1 CastingAct=End IsMaintainCastingAnim")]
    public void Skills_pressed_by_hand_go_off_once_each_even_in_the_middle_of_a_cast(string casting)
    {
        EquipPlain(0, RunawayCabbage, casting);
        var pressed = EquipPlain(1, CloverWhirl, casting);
        var second = EquipPlain(2, ShadowMittens, casting);
        Hero.ResetSkill();

        pressed.UseSkill();
        Host.Step(3);
        Assert.Equal(casting == "" ? DamageOf(pressed) : 0, Dealt);
        second.UseSkill();
        Host.Run(3);
        Assert.Equal(DamageOf(pressed, second), Dealt);
    }

    [Fact]
    public void A_stun_breaks_a_bosss_cast_and_it_fights_on_afterwards()
    {
        var boss = Arena.Spawn(Arena.BaronBucket, type: eMonsterType.Boss, attack: 3);
        Host.RunUntil(() => boss.ActionState == eCharacterActionState.Skill);
        // Wipes out earlier damage, so that a loss after this point comes from the boss.
        Hero.SetFullHealth();
        boss.ApplyBuff(1, eStatus.Stun, 1, 3);

        // Just before the stun ends, the cast has neither struck nor gone on.
        Host.Run(2.9f);
        Assert.Equal((0, eCharacterActionState.Idle), (Lost(Hero), boss.ActionState));
        Host.RunUntil(() => Lost(Hero) > 0, 3);
    }

    [Fact]
    public void A_costumes_skill_needs_its_level_but_not_the_automatic_switch()
    {
        var costume = UserContainer.Costume.CurrentCostumePart;
        // Below the unlocking level nothing happens even in 15 seconds. Once the level is reached
        // the skill goes off by itself, although the automatic switch is still off.
        Host.Run(15);
        Assert.Equal(0, Dealt);

        costume.Level = costume.Data.UnlockActiveSkillLevel;
        Host.RunUntil(() => Dealt > 0, 3);
    }

    /// <summary>
    /// The reduction shortens the wait that was set: half a cooldown less 50 percent is a quarter.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 0.5)]
    [InlineData(false, 0, 1)]
    [InlineData(true, 50, 0.25)]
    public void The_costumes_skill_waits_one_cooldown_or_half_of_it_and_a_reduction_shortens_that(bool isHalf, int reduced, double share)
    {
        UserContainer.Costume.CurrentCostumePart.Level = 5;
        var monster = Arena.Spawn(x: 2, health: 1_000_000_000_000);
        StandStill(monster);
        Host.Step(3);
        var skill = Hero.CostumeSkill!;
        skill.Reset(isHalf);
        Hero.ApplyBuff(1, eStatus.ReduceCoolTimeRate, reduced, 0);
        double start = Clock.Time;
        // CooldownTime turns positive only when the first wait is over, and that is the moment to
        // measure.
        Host.RunUntil(() => skill.CooldownTime > 0, 15);

        Assert.Equal(skill.Data.CooldownTime * share, Clock.Time - start, 4.0 * Stage.FrameSeconds);
    }

    /// <summary>
    /// Cuts off fractions per skill, as separate blows do, and knows no bonus or critical hit, so
    /// it fits only where none applies.
    /// </summary>
    private BigValue DamageOf(params Skill[] skills) => skills.Sum(skill => (long)Hero.FinalAttack * skill.Data.Attack / 100);
}
