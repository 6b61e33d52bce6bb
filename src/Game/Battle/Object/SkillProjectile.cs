namespace Quorvan;

/// <summary>
/// Follows its target and hits it on touch, or explodes where it lands. The object itself travels along the ground;
/// its picture is held above it, on a line or an arc.
/// </summary>
public sealed class SkillProjectile : SkillTargetObject
{
    /// <summary>The share of the flight by which a picture looks ahead to find its direction.</summary>
    private const float LookAhead = 0.02f;

    private float moveSpeed, yRate;
    private Vector2 currentPosition;

    /// <summary>The picture's right side points where it flies.</summary>
    public bool IsLookAt { get; init; }

    /// <summary>0 for the main shot, 1 to 3 for the extra shots of the hero's basic attack.</summary>
    public int Order { get; private set; }

    private bool IsExplosion => Entry is { IsExplosion: true };

    public void InitAdditionalShot(int order)
    {
        Order = order;
        Delay = DataTable.Info.DoubleShotInterval * order;
        SetVisible(false);
    }

    protected override void Update()
    {
        if (Skill is null)
            return;
        if (moveSpeed == 0)
            Prepare();
        if (!Launch())
            return;

        if (Target.IsAlive())
            TargetPosition = Target.SelfPosition;
        else if (IsSingleTarget)
            SpeedMultiplier = 0;

        currentPosition = Fly(currentPosition, moveSpeed);
        if (Vector2.Distance(currentPosition, TargetPosition) <= ArrivalDistance)
        {
            Arrive();
            return;
        }

        Place(Vector2.Distance(StartPosition, currentPosition) / Vector2.Distance(StartPosition, TargetPosition));
        base.Update();
        if (!IsExplosion && GetSingleTarget() is { } touched)
            Strike(touched);
    }

    private void Prepare()
    {
        bool isHastened = Skill.IsBasicAttack && Owner.IsAlly;
        moveSpeed = Asset.MoveSpeed * (1 + (isHastened ? UserContainer.I.GetStatusFloat(eStatus.BasicProjectileSpeedRate) : 0));
        currentPosition = Node.Position;
        yRate = Asset.ProjectileType == eSkillTrajectory.RandomCurve
            ? Chance.Range(Asset.ProjectileRandomYRate.X, Asset.ProjectileRandomYRate.Y)
            : 1;
    }

    private void Place(float progress)
    {
        var offset = OffsetAt(progress);
        Node.Position = currentPosition + new Vector2(offset.X, 0);
        Visual.Position = new Vector2(Visual.Position.X, offset.Y);
        if (!IsLookAt)
            return;

        var heading = OffsetAt(progress + LookAhead) - offset + new Vector2((TargetPosition.X - StartPosition.X) * LookAhead, 0);
        Visual.Rotation = float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X));
        if (!Owner.IsAlly)
            Visual.Scale = Visual.Scale with { Y = -Math.Abs(Visual.Scale.Y) };
    }

    /// <summary>How far the picture runs ahead of its even course, and its height in the world.</summary>
    private Vector2 OffsetAt(float progress)
    {
        float arc = Vector2.Distance(StartPosition, TargetPosition) * Asset.ProjectileCurve.Evaluate(progress) * yRate;
        float height = float.Lerp(OffsetY, EndHeight(), progress);
        return Asset.ProjectileType switch
        {
            eSkillTrajectory.RandomCurve => new Vector2(Asset.ProjectileSpeed.Evaluate(progress), OffsetY + arc),
            eSkillTrajectory.Parabola => new Vector2(0, height + arc),
            _ => new Vector2(0, height),
        };
    }

    private float EndHeight() =>
        IsSingleTarget && !IsExplosion ? TargetCenter.Y
        : IsExplosion || Asset.Target != eSkillTarget.NonTarget ? TargetPosition.Y
        : OffsetY;

    private void Arrive()
    {
        if (IsExplosion)
        {
            GameDef.InstantiateSkillExplosion(Skill, Entry!.ExplosionObject, TargetPosition);
        }
        else if (Target.IsAlive())
        {
            Strike(Target);
            if (!Skill.IsBasicAttack)
                GameDef.PlayEffect(Entry!.ExplosionObject, TargetPosition);
        }

        GameDef.Release(this);
    }

    private void Strike(Character enemy)
    {
        Skill.Hit(enemy, Order);
        GameDef.Release(this);
    }
}
