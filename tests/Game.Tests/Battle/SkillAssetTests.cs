/*
 * Takes its cases from the shipped tables and plays them in a battle, so a new row is tested
 * without a change here. Skills sorts the rows by their attack: those that deal damage have their
 * blows compared with Promised, and those that deal none are watched for their buffs and their
 * visible object. Monster skills are cast by a monster, the others by the hero.
 */
namespace Quorvan.Tests;

/// <summary>Every shipped skill and basic attack, against its row.</summary>
public sealed class SkillAssetTests : SkillScene
{
    private const int CloverWhirl = 1002;

    /// <summary>
    /// The comparison reads as (Attack == 0) == buffs, so a row lands in exactly one of the two
    /// groups. Promised divides by Attack and relies on getting only rows where it is not 0.
    /// </summary>
    public static TheoryData<int> Skills(bool buffs) =>
        [.. new Table<SkillData>(DataTable.ReadShipped)
            .Where(row => row.Type != eSkillType.None && row.Attack == 0 == buffs).Select(row => row.TID)];

    [Theory]
    [MemberData(nameof(Skills), false)]
    public void A_skill_lands_as_many_blows_as_its_row_promises_and_leaves_nothing_behind(int tid)
    {
        var row = DataTable.I.GetSkillData(tid)!;
        foreach (float x in new[] { 0.8f, 4.8f })
        {
            Battle.ClearMonsters();
            var monster = Place(Arena.Bramble, x);
            long blows = row.Type == eSkillType.Monster ? Cast(new Skill(monster, tid), [Hero])[0] : Cast(Learn(tid), [monster])[0];
            Hero.SetFullHealth();

            // How many clovers of the fan hit depends on the distance, so only a range can be
            // given.
            if (tid == CloverWhirl)
                Assert.InRange(blows, 1, 3);
            else
                Assert.Equal(Promised(row), blows);
        }
    }

    [Theory]
    [MemberData(nameof(Skills), true)]
    public void A_buff_skill_works_and_shows_for_its_duration(int tid)
    {
        var caster = DataTable.I.GetSkillData(tid)!.Type == eSkillType.Monster ? Place(Arena.BaronBucket, 3) : Hero;
        var skill = caster == Hero ? Learn(tid) : new Skill(caster, tid);
        bool Shows() => caster.Node.Find(skill.Asset.Object.Key).IsAlive();

        skill.ActiveSkill();
        // Looks 0.1 seconds before the end and, after the next run, 0.2 seconds past it.
        Host.Run(skill.Duration - 0.1f);
        Assert.All(DataTable.I.GetSkillBuffDataList(tid)!, buff => Assert.True(caster.ExistsBuff(buff.Kind)));
        Assert.True(Shows());

        Host.Run(0.3f);
        Assert.False(Shows());
    }

    [Fact]
    public void Every_basic_attack_reaches_its_target()
    {
        var monster = Place(Arena.Bramble, 4);
        foreach (var attack in DataTable.I.GetBasicAttackDataList())
        {
            // These two attacks belong to monsters, so the roles are swapped for them.
            var (attacker, victim) = attack.AssetName is "Attack_Ranged" or "Attack_Melee" ? (monster, Hero) : (Hero, monster);
            new Skill(attacker, DataTable.Info.BasicAttackSkillTID, attack.TID).Attack();
            Settle();

            Assert.True(Lost(victim) > 0, attack.PrefabName);
            victim.SetFullHealth();
        }
    }

    /// <summary>
    /// The order of the arms matters: a lasting skill counts its ticks even if its damage is
    /// divided. Otherwise a second attack counts as as many blows as it holds times the first.
    /// </summary>
    private static long Promised(SkillData row) => row switch
    {
        { Duration: > 0 } => (long)(row.Duration / row.ObjectInterval),
        { IsDamageDivide: true } => 1,
        _ => row.ObjectCount * row.HitCount + row.SecondAttack / row.Attack,
    };
}
