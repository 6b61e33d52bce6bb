/*
 * Plays short battles in a headless arena and checks how hero, monsters, buddies and drone aim,
 * move, strike, die and recover. A test spawns fighters through Arena, lets time pass with
 * Host.Step, Run or RunUntil, and then reads health, state or position. Where HoldFire is called,
 * the hero's own swings cost the monsters nothing from then on, so their losses come from what the
 * test is watching. The hero can be hurt only while a monster lives, so a test that needs a wound
 * on him spawns one first.
 */
namespace Quorvan.Tests;

public class FighterTests : FighterScene
{
    [Fact]
    public void The_hero_shoots_the_nearest_monster_dead_and_then_the_next()
    {
        var far = Arena.Spawn(x: 4.5f, health: 100);
        var near = Arena.Spawn(x: 3, health: 100);
        int kills = PassManager.I.GetPassQuest(eQuest.MonsterKill);

        Host.RunUntil(() => near.IsDead);
        Assert.Equal((0, 0), (near.Health, Lost(far)));
        // A slain monster leaves LivedMonsters at once but stays in Monsters for a while, so the
        // two lists differ here.
        Assert.Equal([far], Battle.LivedMonsters);
        Assert.Contains(near, Battle.Monsters);

        Host.RunUntil(() => Battle.Monsters.Count == 0);
        Assert.Equal(kills + 2, PassManager.I.GetPassQuest(eQuest.MonsterKill));
    }

    [Fact]
    public void A_target_that_is_taken_off_the_field_is_forgotten()
    {
        Arena.Spawn();
        // These frames give the hero the chance to pick the first monster as his target; without
        // them there would be no old target to forget.
        Host.Step(2);
        Battle.ClearMonsters();
        var next = Arena.Spawn();

        Host.RunUntil(() => Lost(next) > 0, 2);
    }

    [Fact]
    public void A_shooter_fires_on_its_way_and_strikes_harder_once_it_is_there()
    {
        HoldFire();
        var moth = Arena.Spawn(Arena.Wickmoth, x: 5, attack: 10);

        Host.RunUntil(() => Lost(Hero) > 0);
        Assert.False(moth.IsTargetClosed);
        // The loss from the first shot alone, as a yardstick for the blow below.
        long shot = Lost(Hero);

        Host.RunUntil(() => moth.ActionState == eCharacterActionState.Attack_Melee);
        var place = moth.SelfPosition;
        // Taken once the swing has begun, so that shots fired on the way do not count towards the
        // blow.
        var before = Hero.Health;
        Host.RunUntil(() => moth.ActionState == eCharacterActionState.Idle);
        Assert.True(before - Hero.Health > shot);
        Assert.Equal(place, moth.SelfPosition);
    }

    [Fact]
    public void A_shooter_fires_as_soon_as_it_is_in_range_and_not_before()
    {
        HoldFire();
        var moth = Arena.Spawn(Arena.Wickmoth, x: 7, attack: 0);
        float? first = null;
        // The condition doubles as a probe: it keeps the first distance at which a shot is seen
        // and ends the wait once the moth has arrived. Between two looks, 1 / 0.7 seconds apart,
        // the moth may walk 1.71 further, so a first shot from anywhere between 3.19 and 5 passes,
        // 0.1 of that being slack.
        Host.RunUntil(() =>
        {
            if (moth.ActionState == eCharacterActionState.Attack_Ranged)
                first ??= moth.TargetDistance;
            return moth.IsTargetClosed;
        });

        // It walks 1.2 a second and looks for its chance 0.7 times a second.
        Assert.InRange(first!.Value, 5 - 1.2f / 0.7f - 0.1f, 5);
    }

    [Fact]
    public void A_monster_strikes_only_from_close_by_and_a_blast_hits_only_within_its_box()
    {
        HoldFire();
        Character[] pack = [Arena.Spawn(x: 4, attack: 0), Arena.Spawn(x: 4, attack: 0), Arena.Spawn(x: 4, attack: 0)];
        Host.Run(6);
        // The gap runs from the hero's front edge to the monster's near edge, and may be half a
        // monster's width at most.
        Assert.All(pack, monster => Assert.InRange(monster.Bounds.Min.X - Hero.Bounds.Max.X, 0, monster.Bounds.Width / 2));

        var potato = Arena.Equip(0, skillTID: 1005);
        pack[2].MoveTo(4);
        // Sets the blast off right at the first monster, so that neither aim nor flight plays a
        // part. The third has just been moved away and must stay unhurt.
        GameDef.InstantiateSkillExplosion(potato, potato.Asset.TargetObjects[0].ExplosionObject, pack[0].SelfPosition);
        Host.Step(2);
        Assert.Equal([true, true, false], pack.Select(monster => Lost(monster) > 0));
    }

    /// <summary>
    /// The tests here measure reach from the edges of Hero.Bounds, so a costume that altered them
    /// would shift those distances.
    /// </summary>
    [Fact]
    public void No_costume_changes_the_heros_body()
    {
        var body = Hero.Bounds;
        foreach (var costume in DataTable.I.GetCostumeDataList())
        {
            Hero.SetCostume(costume.TID);
            Assert.Equal(body, Hero.Bounds);
        }
    }

    [Fact]
    public void Every_hit_flashes_even_right_after_another()
    {
        HoldFire();
        var monster = Arena.Spawn(x: 5, attack: 0);
        for (int hit = 0; hit < 3; hit++)
        {
            Hero.BasicSkill_Ranged!.Hit(monster);
            Host.Step(2);
            Assert.NotEqual(Color.Black, monster.Anim.Glow);
            // Comes on top of the two frames above, so the tint has run out before the next hit
            // has to light it anew.
            Host.Run(BattleGraphics.I.DamageTintDuration);
            Assert.Equal(Color.Black, monster.Anim.Glow);
        }
    }

    [Fact]
    public void A_monster_slain_in_mid_swing_lands_no_blow()
    {
        HoldFire();
        var bramble = Arena.Spawn(x: 0);
        // Without a living monster the hero cannot be hurt at all. This second one, far off, keeps
        // that rule from passing the test in place of the cancelled blow.
        var _ = Arena.Spawn(x: 20);
        Host.RunUntil(() => bramble.ActionState == eCharacterActionState.Attack_Melee);

        bramble.SetZeroHealth();
        Host.Run(2);
        Assert.Equal(0, Lost(Hero));
    }

    [Fact]
    public void Every_monster_walks_up_to_the_hero_and_hurts_him_and_every_boss_casts()
    {
        HoldFire();
        foreach (var row in DataTable.I.GetMonsterDataList())
        {
            var monster = Arena.Spawn(row.TID, x: 4, attack: 3);
            Host.RunUntil(() => monster.ActionState == eCharacterActionState.Attack_Melee);
            // Wipes out what shots on the way may have cost, so that the loss awaited next falls
            // after the swing began.
            Hero.SetFullHealth();
            Host.RunUntil(() => Lost(Hero) > 0, 3);
            Assert.InRange(monster.Bounds.Min.X - Hero.Bounds.Max.X, 0, 2);

            // A running cooldown is the sign that a skill was cast. A monster without skills skips
            // the loop.
            foreach (var skill in monster.EquippedSkills)
                Host.RunUntil(() => skill!.CooldownTime > 0);
            Host.RunUntil(() => monster.ActionState != eCharacterActionState.Skill, 3);
            Battle.ClearMonsters();
        }
    }

    [Fact]
    public void Every_buddy_hits_and_the_hero_does_in_every_costume()
    {
        foreach (var costume in DataTable.I.GetCostumeDataList())
        {
            Hero.SetCostume(costume.TID);
            HitsNewMonster();
        }

        // Above, the hero's swings are what is tested; from here on they would hide a buddy that
        // misses.
        HoldFire();
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, 20);
        foreach (var buddy in DataTable.I.GetBuddyDataList())
        {
            Arena.Enlist(buddy.TID);
            HitsNewMonster();
        }

        void HitsNewMonster()
        {
            // Shots left over from the round before could otherwise strike the new monster and
            // count for this round.
            GameDef.ProjectileRoot!.ReleaseChildren();
            var monster = Arena.Spawn(attack: 0);
            Host.RunUntil(() => Lost(monster) > 0, 3);
            Battle.ClearMonsters();
        }
    }

    /// <summary>
    /// Attack level 110 is enough to open the second shot, level 100 of that line to open the
    /// third, and level 200 of the next to open the fourth, so (110, 100, 1) gives 3.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, 1)]
    [InlineData(110, 1, 1, 2)]
    [InlineData(110, 100, 1, 3)]
    [InlineData(110, 100, 200, 4)]
    public void Unlocking_a_line_of_extra_shots_adds_one_to_every_attack(int attack, int second, int third, int shots)
    {
        var lines = UserContainer.I.BasicUpgrade;
        lines.SetLevel(eStatus.Attack, attack);
        lines.SetLevel(eStatus.DoubleShotDamageRate, second);
        lines.SetLevel(eStatus.TripleShotDamageRate, third);
        Arena.Spawn();

        // The shots of one attack are created together, the later ones waiting inactive, so the
        // count is complete as soon as the first exists.
        Host.RunUntil(() => !GameDef.IsProjectileClearAll);
        Assert.Equal(shots, GameDef.ProjectileRoot!.Children.Count);
    }

    [Fact]
    public void A_hero_whose_swings_follow_faster_than_their_blow_still_hits_with_each()
    {
        var monster = Arena.Spawn();
        monster.IsEnabled = false;
        Hero.ApplyBuff(1, eStatus.AttackSpeedRate, 500, GameDef.INTINITY);

        Host.Run(5);
        // A loss of 35 attacks in 5 seconds means about seven blows a second; swings that
        // cancelled the blow before them would fall short of it.
        Assert.True(Lost(monster) >= 35 * Hero.FinalAttack);
    }

    /// <summary>
    /// A wound of 500 keeps its size whichever way the maximum moves, so current health shifts by
    /// the same amount.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 500, 500)]
    [InlineData(2, 1, 500, 500)]
    [InlineData(2, 1, 5, 0)]
    public void The_heros_health_moves_with_his_maximum_but_never_exceeds_it(int from, int to, int wound, int woundAfter)
    {
        SetHealthLevel(from);
        Arena.Spawn();
        Hero.SubtractHealth(wound);
        var before = Hero.MaxHealth;

        SetHealthLevel(to);
        // The difference of the levels doubles as the expected sign, which works only while the
        // two levels of a row are one apart.
        Assert.Equal((to - from, woundAfter), ((Hero.MaxHealth - before).Sign, Lost(Hero)));
    }

    [Fact]
    public void Losing_more_maximum_than_he_has_health_leaves_the_hero_alive_and_healable()
    {
        SetHealthLevel(50);
        Arena.Spawn();
        // Leaves 5 health, less than the maximum loses on the way from level 50 to 1. Health stops
        // at 1 instead of reaching zero, and 10 healed makes 11.
        Hero.SubtractHealth(Hero.MaxHealth - 5);

        SetHealthLevel(1);
        Assert.Equal((1, false), (Hero.Health, Hero.IsDead));
        Hero.AddHealth(10);
        Assert.Equal(11, Hero.Health);
    }

    [Fact]
    public void Health_bought_while_the_hero_lies_dead_counts_when_he_rises()
    {
        var before = Hero.MaxHealth;
        Arena.Spawn();
        Hero.SetZeroHealth();
        SetHealthLevel(10);
        Hero.Heal(1);
        // While he is dead, neither the bought level nor the healing shows. The larger maximum
        // takes effect when he rises.
        Assert.Equal((before, 0), (Hero.MaxHealth, Hero.Health));

        Host.RunUntil(() => !Hero.IsDead);
        Assert.True(Hero.Health > before);
    }

    [Fact]
    public void Nobody_is_hurt_once_the_other_side_has_fallen_and_an_immortal_never()
    {
        // No monster has been spawned yet, so this wound must not count.
        Hero.SubtractHealth(5);
        var monster = Arena.Spawn();
        monster.IsImmortal = true;
        monster.SubtractHealth(5);
        Host.Run(1);
        Assert.Equal((0, 0), (Lost(Hero), Lost(monster)));

        monster.IsImmortal = false;
        // The monster is mortal again by now, so only the hero's fall can keep it from harm.
        Hero.SetZeroHealth();
        monster.SubtractHealth(5);
        Assert.Equal(0, Lost(monster));
    }

    [Fact]
    public void One_common_monster_in_twenty_drops_fairy_jewels()
    {
        StandStill(Hero);
        var monster = Arena.Spawn();
        int before = UserContainer.Basic.Currencies[eCurrency.FairyJewel];
        for (int kill = 0; kill < 1000; kill++)
            MonsterKill.Report(monster);

        // A chance of one in twenty makes about 50 drops in 1000 reports. Dividing by the jewels
        // of a single drop turns the gain into a number of drops, and the range leaves more than
        // four standard deviations on either side.
        Assert.InRange((UserContainer.Basic.Currencies[eCurrency.FairyJewel] - before) / DataTable.Info.DropFairyJewelStart, 20, 85);
    }

    [Fact]
    public void The_drone_fires_what_was_tapped_into_it_and_no_more()
    {
        HoldFire();
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, 20);
        var monster = Arena.Spawn(attack: 0);
        Host.Run(2);
        Assert.Equal(0, Lost(monster));

        DroneManager.I.Charge();
        // One charge is 5 rounds at 2 a second, so 8 seconds are enough to spend them and to show
        // that no further shot follows.
        Host.Run(8);
        Assert.Equal((0, DataTable.Info.DroneAmmoChargeCount * Battle.MainDrone!.FinalAttack), (DroneManager.AmmoLeft, Lost(monster)));

        for (int tap = 0; tap < 100; tap++)
            DroneManager.I.Charge();
        Assert.Equal(DataTable.Info.DroneAmmoMax, DroneManager.AmmoLeft);
    }

    [Fact]
    public void Research_refills_the_drone_only_while_there_is_something_to_shoot_at()
    {
        var research = DataTable.I.GetLabDataList()
            .First(row => DataTable.I.GetLabPartData(row.PartTID)!.SubKind == eStatus.DroneAutoCharge);
        UserContainer.Lab.Complete[research.TID] = 1;
        UserContainer.Lab.Calc(isInit: true);
        int seconds = UserContainer.Lab.GetStatus(eStatus.DroneAutoCharge);
        // Longer than a whole refill interval, but with no monster about this time must not count.
        Host.Run(seconds + 1);

        Arena.Spawn(attack: 0);
        // Stops 0.2 short of the interval; the next run ends 0.2 past it. The drone may have fired
        // a round by then, hence the allowance of one below the maximum.
        Host.Run(seconds - 0.2f);
        Assert.Equal(0, DroneManager.AmmoLeft);
        Host.Run(0.4f);
        Assert.InRange(DroneManager.AmmoLeft, DataTable.Info.DroneAmmoMax - 1, DataTable.Info.DroneAmmoMax);
    }

    [Fact]
    public void Research_gives_the_drone_a_larger_store_larger_charges_and_a_faster_gun()
    {
        // Fetched before the research and read again after it, so its figures must follow what has
        // been completed since.
        var content = DroneManager.Content;
        Assert.Equal((50, 5, 2f), (content.AmmoMax, content.AmmoCharge, content.RateOfFire));
        int room = Research(eStatus.DroneAmmoMax), charge = Research(eStatus.DroneAmmoCharge), speed = Research(eStatus.DroneAttackSpeedRate);
        Assert.Equal((50 + room, 5 + charge), (content.AmmoMax, content.AmmoCharge));
        // The researched value is a percentage: 10 would raise 2 rounds a second to 2.2.
        Assert.Equal(2 * (1 + speed * 0.01), content.RateOfFire, 0.001);

        DroneManager.I.Charge();
        Assert.Equal(5 + charge, DroneManager.AmmoLeft);
        DroneManager.I.Charge_Full();
        Assert.Equal(50 + room, DroneManager.AmmoLeft);

        static int Research(eStatus status)
        {
            var row = DataTable.I.GetLabDataList().First(row => DataTable.I.GetLabPartData(row.PartTID)!.SubKind == status);
            UserContainer.Lab.Complete[row.TID] = 1;
            UserContainer.Lab.Calc(false);
            // With a value of 0 the comparisons above would hold even if research did nothing.
            Assert.True(row.Value > 0);
            return row.Value;
        }
    }

    private static void SetHealthLevel(int level) => UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, level);
}
