/*
 * Follows one buddy from its saved record to its blows, shots and choice of target. Recruit puts
 * it into the arena without traits or attack bonus, Give adds a trait to the record and refreshes
 * the statuses, and the tests then measure damage or count projectiles. Traits pile up between
 * calls of Give until the record's list is cleared. The hero and the drone are kept still, so that
 * the monster's loss can be put down to the buddy.
 */
using static Quorvan.eStatus;

namespace Quorvan.Tests;

/// <summary>How buddies grow with their levels and traits, and whom they attack.</summary>
public sealed class BuddyTests() : BonusScene(new TestTables()
    .Change<BuddyData>(new { Critical = 0 })
    .Change<MonsterData>(new { Critical = 0, AttackMultiplier = 1f }))
{
    private const int Ember = 101;

    private static UserBuddyPart Record => UserContainer.Buddy.Buddies[Ember];

    [Fact]
    public void A_buddy_grows_with_its_level_and_its_own_traits()
    {
        StandStill(Hero);
        var (buddy, monster, boss) = (Recruit(), Arena.Spawn(), Arena.Spawn(Arena.BaronBucket, type: eMonsterType.Boss));
        StandStill(monster, boss);
        Expect(80, 80, 80);
        // Twenty levels more double the attack, from 80 to 160.
        Record.Level = 21;
        Expect(160, 160, 160);
        // The trait adds 40, which is 4 percent of the hero's 1000 and not of the buddy's 160.
        Give(BuddyAttackRate, 4);
        Expect(200, 200, 200);
        // From here the traits work on the victim's rank: 200 x 1.5 = 300 on a normal monster,
        // later 200 x 2 = 400 on the boss, while the attack itself stays at 200.
        Give(BuddyNormalMonsterDamageRate, 50);
        Expect(200, 300, 200);
        Give(BuddyBossMonsterDamageRate, 100);
        Expect(200, 300, 400);

        void Expect(int attack, int onMonster, int onBoss)
        {
            // Level and traits are changed in the record, so the buddy has to work out its attack
            // anew before it is read.
            buddy.RefreshAttack();
            Assert.Equal((attack, onMonster, onBoss),
                ((int)buddy.FinalAttack, Blow(buddy.BasicSkill_Ranged!, monster, order: 0), Blow(buddy.BasicSkill_Ranged!, boss, order: 0)));
        }
    }

    [Fact]
    public void One_trait_says_how_often_a_buddy_shoots_twice_and_another_how_fast_it_is()
    {
        StandStill(Hero);
        var buddy = Recruit();
        var monster = Arena.Spawn(x: 2, health: 1_000_000_000);
        StandStill(monster);
        Hero.Target = monster;
        Assert.Equal(0, SecondShots());
        Assert.InRange(Hits(), 13, 15);
        Give(DoubleShotRate, 40);
        // 40 percent of 400 shots is 160, with a deviation of about 10, so the range leaves four
        // deviations on both sides.
        Assert.InRange(SecondShots(), 120, 200);
        // The double shots must go before speed is measured, or they would raise the number of
        // hits. The refresh in Give makes the clearing count.
        Record.Traits.Clear();
        Give(BuddyAttackSpeedRate, 50);
        // Half as fast again: about 14 hits become 21.
        Assert.InRange(Hits(), 20, 22);

        int SecondShots()
        {
            // The buddy is switched off so that its own attacks do not add to the 400, and old
            // projectiles are removed for the same reason.
            buddy.IsEnabled = false;
            GameDef.ProjectileRoot!.ReleaseChildren();
            for (int shot = 0; shot < 400; shot++)
                buddy.Attack(isRanged: true);
            Host.Step();
            int second = GameDef.ProjectileRoot.GetAllBelow<SkillProjectile>().Count(shot => shot.Order == 1);
            // Left in flight, these shots would strike the monster and spoil the next count of
            // hits.
            GameDef.ProjectileRoot.ReleaseChildren();
            buddy.IsEnabled = true;
            return second;
        }

        double Hits()
        {
            // Two seconds for the buddy to get back into its pace before the window opens; a hit
            // is worth 80.
            Host.Run(2);
            long before = Lost(monster);
            Host.Run(10);
            return (Lost(monster) - before) / 80.0;
        }
    }

    // With the target at 3.9 the monster at -1 is 4.9 away and drops out. Those at 5.9 and 7.9 are
    // near enough but outside the picture. With the target at -1 the limit is 3, so 2 is the last
    // one chosen.
    [Fact]
    public void Buddies_attack_what_is_in_the_picture_within_four_steps_of_the_heros_target()
    {
        StandStill(Hero);
        var places = new[] { -1f, 0.1f, 2, 3.9f, 4.1f, 5.9f, 7.9f };
        var monsters = places.Select(x => Arena.Spawn(x: x)).ToArray();
        StandStill(monsters);
        Assert.Null(Battle.GetBuddyTarget());

        Hero.Target = monsters[3];
        Assert.Equal([0.1f, 2, 3.9f, 4.1f], Chosen());
        Hero.Target = monsters[0];
        Assert.Equal([-1, 0.1f, 2], Chosen());

        // Draws 300 times and keeps the distinct places, so that the choice may vary from call to
        // call.
        IEnumerable<float> Chosen() => Enumerable.Range(0, 300).Select(_ => Battle.GetBuddyTarget()!.SelfPosition.X).Distinct().Order();
    }

    private Character Recruit()
    {
        Arena.Enlist(Ember);
        // The buddy is not there at once after enlisting, so its slot is watched until it is
        // filled.
        Host.RunUntil(() => Battle.Buddies[0] is not null);
        Record.Traits.Clear();
        SetBonus(BuddyAttackRate, 0);
        StandStill(Battle.MainDrone);
        return Battle.Buddies[0]!;
    }

    private static void Give(eStatus status, int value)
    {
        // Takes the first row for the status and throws if the table has none. The value is set
        // directly, whatever the row would allow.
        var row = DataTable.I.GetBuddyTraitDataList().First(row => row.Status == status);
        Record.Traits.Add(new UserBuddyTraitPart { TID = row.TID, Grade = 1, Value = value });
        UserContainer.Buddy.RefreshTraitStatuses(false);
    }
}
