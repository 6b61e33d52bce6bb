/*
 * Checks that maps, characters, monsters, skills, elements and buffs agree with one another. Check
 * starts the groups one after another; presets, characters and elements are judged as whole
 * tables, monsters, skills and buffs row by row. Characters and monsters share IsWeapon, which
 * keeps the attacks of weapons out of their hands. Skills and buffs are checked from both sides:
 * CheckSkill looks for buffs that point at the skill, CheckBuff looks up the skill it points at.
 */
namespace Quorvan.Workshop;

/// <summary>Fighters, their maps and their skills.</summary>
public sealed class BattleRules(TableSet tables) : TableRules(tables)
{
    /// <summary>
    /// A boss slot may stay empty only if its stage lies above this number; a stage of exactly
    /// 300,000 is still reported.
    /// </summary>
    private const int OutOfReach = 300_000;

    protected override void Check()
    {
        CheckPresets();
        CheckCharacters();
        Rows<MonsterData>().ForEach(CheckMonster);
        Rows<SkillData>().ForEach(CheckSkill);
        CheckElements();
        Rows<SkillBuffData>().ForEach(CheckBuff);
    }

    /// <summary>
    /// Works because a weapon's basic attack carries the TID of the weapon itself, which
    /// CheckCharacters demands. A TID without a gear row, such as the 0 of an empty slot, yields
    /// false.
    /// </summary>
    private bool IsWeapon(int attack) => Find<GearData>(attack)?.Type == eGear.Weapon;

    private void CheckPresets()
    {
        Some<StagePresetData>(row => row.IsMainStage, "a map for the main stage");
        foreach (var row in Rows<StagePresetData>())
        {
            Expect(row, row.BossMonsterTID2 != 0 || row.SecondBossStage > OutOfReach, "a missing boss could be drawn");
            Expect(row, row.BossMonsterTID3 != 0 || row.ThirdBossStage > OutOfReach, "a missing boss could be drawn");
            // OfType drops the slots for which no monster was found. The finding is filed under
            // the monster, so one that serves on two maps can be named twice, each time with the
            // map's TID.
            foreach (var boss in row.BossMonsterTIDList.Select(Find<MonsterData>).OfType<MonsterData>())
                Expect(boss, boss.BossSkeletonName != None, $"the boss of map {row.TID} needs one for its banner");
        }
    }

    private void CheckCharacters()
    {
        Exactly(Rows<CharacterData>(row => row.Kind != eCharacterKind.Buddy), row => row.Kind, [eCharacterKind.Hero, eCharacterKind.Drone]);
        Covers(Rows<BasicAttackData>(), row => row.TID, Rows<GearData>(gear => gear.Type == eGear.Weapon).Select(gear => gear.TID));
        foreach (var row in Rows<CharacterData>())
        {
            // Reads as (kind is Buddy) == (row exists), so it catches a buddy without its row as
            // well as a hero with one.
            Expect(row, row.Kind == eCharacterKind.Buddy == (Find<BuddyData>(row.TID) is not null), "buddies alone have a BuddyData row");
            Expect(row, row.Kind != eCharacterKind.Buddy || row.PrefabName.StartsWith("Character_Buddy_"), "must begin Character_Buddy_");
            Expect(row, !IsWeapon(row.BasicAttackTID), "belongs to a weapon");
        }
    }

    private void CheckMonster(MonsterData row)
    {
        Expect(row, row.BasicAttackTID_Melee != 0, "it would stand before the hero and do nothing");
        // Both comparisons must give the same answer: a ranged attack with range 0 fails, and so
        // does a range of 5 without a ranged attack.
        Expect(row, row.BasicAttackTID_Ranged != 0 == row.AttackRange > 0, "shots and range go together");
        Expect(row, !IsWeapon(row.BasicAttackTID_Melee) && !IsWeapon(row.BasicAttackTID_Ranged), "belongs to a weapon");
        // A 0 is an empty slot and must be tested first, so that Get is asked only for real
        // skills.
        Expect(row, row.SkillTIDList.All(tid => tid == 0 || Get<SkillData>(tid).Type == eSkillType.Monster), "only monster skills");
    }

    private void CheckSkill(SkillData row)
    {
        // A count of 0 means objects keep coming, so the duration must hold at least one interval:
        // interval 2 with duration 1 fails, with duration 2 it passes.
        Expect(row, row.ObjectCount > 0 || row.ObjectInterval > 0 && row.Duration >= row.ObjectInterval, "endless objects need a beat");
        Expect(row, row.Attack > 0 || Rows<SkillBuffData>().Any(buff => buff.SkillTID == row.TID), "without a buff it does nothing");
        Expect(row, row.Type != eSkillType.Monster || row.InhaleSpeed == 0, "the hero cannot be pulled");
        Expect(row, row.ElementValue == 0 || row.Element == eSkillElement.Fire, "only fire has a value of its own");
        Expect(row, !row.IsDamageDivide || row.HitCount > 1, "one hit has nothing to divide");
        if (row.Type is eSkillType.Hero or eSkillType.Costume)
            Expect(row, row.NameKey != None && row.DescKey != None && row.IconName != None, "players see this skill");
    }

    private void CheckElements()
    {
        Exactly(Rows<SkillElementData>(), row => row.Element, Members<eSkillElement>());
        foreach (var row in Rows<SkillElementData>())
        {
            // Elements outside these three leave null, which frees them from the next check but
            // not from the one on the value.
            eStatus? condition = row.Element switch
            {
                eSkillElement.Fire => eStatus.Ignition,
                eSkillElement.Ice => eStatus.Freezing,
                eSkillElement.Lightning => eStatus.Stun,
                _ => null,
            };
            Expect(row, condition is null || row.Kind == condition && row.Duration >= 1, $"must leave {condition} for a second or more");
            Expect(row, row.Kind == eStatus.None || row.Value != 0, "an effect of value 0 ends at once");
        }
    }

    private void CheckBuff(SkillBuffData row)
    {
        var skill = Get<SkillData>(row.SkillTID);
        Expect(row, row.BasicValue != 0, "a buff of value 0 ends at once");
        // Either duration will do, so a buff with 0 passes if its skill lasts.
        Expect(row, row.Duration > 0 || skill.Duration > 0, "neither the buff nor its skill has one");
        Expect(row, row.Apply != eSkillBuffApply.None && row.Target != eSkillBuffTarget.None, "would never reach anybody");
        Expect(row, skill.Type != eSkillType.Monster || row.AddValue == 0, "monster skills have no level");
        Expect(row, row.Kind != eStatus.HealOverTimeRate || row.Interval > 0, "healing needs a beat");
        Expect(row, row.Kind != eStatus.Ignition || skill.Element == eSkillElement.Fire, "only hits of fire can burn");
    }
}
