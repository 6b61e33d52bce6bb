namespace Quorvan.Tests;

/// <summary>The game scene, held in the middle of a wave: the field stands still, and no monster comes unless it is spawned.</summary>
public sealed class Arena
{
    public const int Bramble = 1001, Wickmoth = 1002, BaronBucket = 2001;

    /// <param name="host">With the player's records loaded.</param>
    public Arena(HeadlessHost host)
    {
        Scenes.Load("Game");
        host.RunUntil(() => GameProcess.Existing?.IsWaveActive ?? false);
        Battle = GameProcess.I;
        Battle.StopRoutines();
        Battle.ClearMonsters();
        ScrollHandler.I.ResetScroll();
        Battle.SetAllyMoveAnim(false);
        Battle.SetAllyPosition(Battle.CharacterPoint.HeroPoint.X);
    }

    public GameProcess Battle { get; }
    public Character Hero => Battle.MainHero!;

    /// <summary>Health and attack are the stage's numbers, before the factors of the monster's row.</summary>
    public Character Spawn(int tid = Bramble, float x = 3, long health = 1_000_000, long attack = 10,
        eMonsterType type = eMonsterType.Normal)
    {
        var stage = Battle.StageInfo;
        stage.NormalMonsterHealth = stage.BossMonsterHealth = health;
        stage.NormalMonsterAttack = stage.BossMonsterAttack = attack;

        var monster = Assets.FindTemplate(DataTable.I.GetMonsterData(tid)!.PrefabName)!.Create(Scenes.Find("MonsterRoot")!)
            .Get<Character>()!;
        monster.Init(eCharacterKind.Monster, tid, monsterType: type);
        monster.SetFullHealth();
        monster.ResetSkill();
        monster.SelfPosition = Hero.SelfPosition with { X = x };
        Battle.Monsters.Add(monster);
        Battle.LivedMonsters.Add(monster);
        monster.Show();
        return monster;
    }

    public Skill Equip(int slot, int skillTID)
    {
        UserContainer.Skill.Skills[skillTID].Level = 1;
        UserContainer.Skill.Slots[slot] = skillTID;
        Hero.EquipSkill(slot);
        return Hero.EquippedSkills[slot]!;
    }

    public void Enlist(params int[] buddyTIDs)
    {
        foreach (var (slot, tid) in buddyTIDs.Index())
        {
            UserContainer.Buddy.Buddies[tid].Level = 1;
            Battle.EquipBuddy(slot, tid);
        }
    }
}
