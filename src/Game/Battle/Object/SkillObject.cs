namespace Quorvan;

/// <summary>Something that a skill has put on the battlefield to carry its effect. It ends by being released.</summary>
public abstract class SkillObject : ScrollingObject
{
    public const int DEFAULT_TARGER_OBJECT_INDEX = 0;

    /// <summary>Unset while the object is shown without a skill, as in the gallery.</summary>
    public Skill Skill { get; private set; } = null!;

    protected Character Owner => Skill.Owner;
    protected SkillAsset Asset => Skill.Asset;

    /// <summary>A hit may kill and shorten this list, so walk it from its end.</summary>
    protected IReadOnlyList<Character> Enemies
    {
        get
        {
#if !PUBLISHED
            if (Global.IsSkillDev)
                return Owner.Name.Contains("Hero") ? SkillDev.I.Monsters : SkillDev.I.Heroes;
#endif
            return Owner.IsAlly ? GameProcess.I.LivedMonsters : GameProcess.I.Heroes;
        }
    }

    /// <summary>The living enemies on screen; when there are none, all living ones.</summary>
    protected List<Character> AttackableEnemies
    {
        get
        {
            List<Character> living = [.. Enemies.Where(enemy => !enemy.IsDead)];
            return living.FindAll(enemy => enemy.IsBoundsInScreen(tight: true)) is [_, ..] seen ? seen : living;
        }
    }

    public void InitSkill(Skill skill)
    {
        Skill = skill;
        SpeedMultiplier = Asset.IsScrolling && ScrollHandler.Existing?.Type != ScrollHandler.eScrollType.Inifinity ? 1 : 0;
    }

    public void Active() => SetActive(true);

    public void Shake() => GameCamera.I.Shake(eSkillCameraShake.Event, Skill.Data);

    /// <summary>
    /// Hides the object and takes the skill. If its owner has fallen meanwhile the object is released; a buddy's still
    /// plays.
    /// </summary>
    protected bool IsValid(Skill skill)
    {
        SetActive(false);
        InitSkill(skill);
        if (Owner.IsAlive() && (!Owner.IsDead || Owner.IsBuddy))
            return true;

        GameDef.Release(this);
        return false;
    }

    protected Character? RandomEnemy() => AttackableEnemies.GetRandomElement();
}
