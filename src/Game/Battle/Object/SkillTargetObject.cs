namespace Quorvan;

/// <summary>A skill object that flies from a start point to a target point. Its first child is what is seen, and carries its box.</summary>
public abstract class SkillTargetObject : SkillObject
{
    /// <summary>Nearer to its target point than this, an object has arrived.</summary>
    protected const float ArrivalDistance = 0.01f;

    private const float AimlessRange = 10, SectorRange = 15;

    [Bind(From.Below)] private readonly Box Collider = null!;

    public Character? Target { get; private set; }
    public Vector2 StartPosition { get; private set; }
    public Vector2 TargetPosition { get; protected set; }

    /// <summary>Seconds until the launch.</summary>
    protected float Delay { get; set; }

    /// <summary>The height in the world at which the picture starts.</summary>
    protected float OffsetY { get; private set; }

    /// <summary>Null for a basic attack, whose projectile is named by its row.</summary>
    protected SkillTargetObjectAsset? Entry => Asset.TargetObjects.ElementAtOrDefault(ObjectIndex);

    protected Node Visual => Node.Children[0];
    protected bool IsSingleTarget => Asset.Target is eSkillTarget.Target or eSkillTarget.Random;
    protected Vector2 TargetCenter => Target.IsAlive() ? Target.Center : TargetPosition;

    private int ObjectIndex { get; set; }
    private Vector2 Direct { get; set; }
    private BoneFollower? SubTrigger => Entry?.Trigger switch { 1 => Owner.SubTrigger1, 2 => Owner.SubTrigger2, _ => null };

    /// <param name="projectileIndex">Its place in the volley, which sets its delay and its ray of a fan.</param>
    /// <param name="objectIndex">Its entry among the asset's target objects.</param>
    public void Init(Skill skill, int projectileIndex, int objectIndex, SkillSummon? skillSummon)
    {
        if (!IsValid(skill))
            return;

        ObjectIndex = objectIndex;
        Target = ChooseTarget();
        if (IsSingleTarget && !Target.IsAlive())
        {
            GameDef.Release(this);
            return;
        }

        Node.Position = StartPosition = ChooseStart(skillSummon);
        if (Asset.Start == eSkillStart.Owner)
            Visual.Position += new Vector2(0, Owner.Trigger.Position.Y - Owner.SelfPosition.Y);

        TargetPosition = ChooseTargetPoint(projectileIndex);
        Direct = TargetPosition - StartPosition;
        OffsetY = Visual.Position.Y;
        Delay = skill.ObjectInterval * projectileIndex;
        InitDestroyPointX(Collider.Bounds.Width);
        SetVisible(false);
        SetActive(true);
    }

    protected override void OnCreated() => SetActive(false);

    protected void SetVisible(bool isVisible)
    {
        if (isVisible)
            SoundManager.I.PlayBattleSFX(Asset.CastingSFX);
        for (int i = 0; i < Node.Children.Count; i++)
            Node.Children[i].SetActive(isVisible);
    }

    /// <summary>Counts the delay down and shows the object when it is over. False in every frame in which it does not fly yet.</summary>
    protected bool Launch()
    {
        bool wasWaiting = Delay > 0;
        if (wasWaiting)
            Delay -= Clock.SmoothDelta;
        if (Delay <= 0 && !Visual.IsActive)
            SetVisible(true);
        return !wasWaiting;
    }

    /// <summary>One frame's flight from a point; it ends on the target point once that is passed in either direction.</summary>
    protected Vector2 Fly(Vector2 from, float speed)
    {
        var way = TargetPosition - StartPosition;
        if (way.Length() <= ArrivalDistance)
            return TargetPosition;

        var to = from + Vector2.Normalize(way) * speed * Clock.SmoothDelta;
        return HasPassed(Direct.X, to.X - TargetPosition.X) || HasPassed(Direct.Y, to.Y - TargetPosition.Y) ? TargetPosition : to;

        // A flight that is level but for a rounding error must not count as having passed its height.
        static bool HasPassed(float direction, float beyond) => Math.Abs(direction) > ArrivalDistance && direction * beyond >= 0;
    }

    /// <summary>Whom the object touches. While it has a target, it passes through everybody else.</summary>
    protected Character? GetSingleTarget()
    {
        var bounds = Collider.Bounds;
        if (Target.IsAlive())
            return Target.IsInBounds(bounds) ? Target : null;

        var enemies = Enemies;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            if (enemies[i].IsInBounds(bounds))
                return enemies[i];
        }

        return null;
    }

    private Character? ChooseTarget() => Asset.Target switch
    {
        eSkillTarget.Random => RandomEnemy(),
        not eSkillTarget.Target => null,
        _ when !Owner.Target.IsAlive() => Enemies.GetRandomElement(),
        _ when Asset is { Start: eSkillStart.Trigger, Throw: eSkillThrow.All } && ObjectIndex != 0 => NearestOtherEnemy() ?? Owner.Target,
        _ => Owner.Target,
    };

    private Character? NearestOtherEnemy() => Enemies.Reverse()
        .Where(enemy => enemy != Owner.Target && !enemy.IsDead)
        .MinBy(enemy => Vector2.Distance(enemy.SelfPosition, Owner.SelfPosition));

    private Vector2 ChooseStart(SkillSummon? summon) => Asset.Start switch
    {
        eSkillStart.Owner => new Vector2(Owner.Trigger.Position.X, Owner.SelfPosition.Y),
        eSkillStart.Summon => summon?.TriggerPosition ?? default,
        eSkillStart.Trigger => (SubTrigger.IfAlive()?.Node ?? Owner.Trigger).Position,
        _ => GameDef.GetSkillStartPoint(Skill),
    };

    private Vector2 ChooseTargetPoint(int projectileIndex)
    {
        switch (Asset.Target)
        {
            case eSkillTarget.Sector when Skill.ObjectCount > 1:
                float angle = Asset.TargetAngle / 2 - Asset.TargetAngle / (Skill.ObjectCount - 1) * projectileIndex;
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
                return StartPosition + new Vector2(cos, sin) * SectorRange;
            case eSkillTarget.Sector or eSkillTarget.NonTarget:
                return StartPosition + new Vector2(AimlessRange, 0);
            case eSkillTarget.Position:
                return Asset.TargetPosition;
            default:
                return Target.IfAlive()?.SelfPosition ?? default;
        }
    }
}
