namespace Quorvan.Tests;

/// <summary>An arena in which nobody acts by himself and elements add nothing, so that lost health counts the hits.</summary>
public abstract class SkillScene : FighterScene
{
    protected SkillScene() : base(new TestTables().Change<SkillElementData>(new { Damage = 0, Kind = eStatus.None, Value = 0 }))
    {
        Hero.IsEnabled = false;
        Battle.MainDrone?.IsEnabled = false;
    }

    /// <summary>Monsters that stand still; the first is the hero's target.</summary>
    protected Character[] Stand(params float[] places) => [.. places.Select(x => Place(Arena.Bramble, x))];

    protected Character Place(int tid, float x)
    {
        var monster = Arena.Spawn(tid, x);
        monster.IsEnabled = false;
        monster.Target = Hero;
        Hero.Target = Battle.LivedMonsters[0];
        return monster;
    }

    protected Skill Learn(int tid)
    {
        UserContainer.Skill.Skills.GetValueOrDefault(tid)?.Level = 1;
        return new Skill(Hero, tid);
    }

    /// <summary>Casts, waits until the field is empty again, and tells how many of the skill's blows each victim has taken.</summary>
    protected long[] Cast(Skill skill, Character[] victims, Action? meanwhile = null)
    {
        skill.Hit(victims[0]);
        Settle();
        long blow = Lost(victims[0]);
        victims[0].SetFullHealth();

        skill.ActiveSkill();
        meanwhile?.Invoke();
        Settle();
        return [.. victims.Select(victim => Lost(victim) / blow)];
    }

    protected void Settle()
    {
        Host.Run(2);
        Host.RunUntil(() => GameDef.SkillRoot!.Children.Count + GameDef.ProjectileRoot!.Children.Count + Assets.Pending.Count == 0, 15);
    }
}
