namespace Quorvan;

// Whom a fighter attacks, and when it walks and strikes. A target is never attacked in the frame in which it is chosen.
public sealed partial class Character
{
    public Character? Target { get; set; }

    /// <summary>Can be neither attacked nor hurt, like the boss of a chase before it is in its place.</summary>
    public bool IsImmortal { get; set; }

    /// <summary>This fighter may attack its target now.</summary>
    public bool Attackable =>
        (Global.IsSkillDev || Battle is { IsWaveActive: true, IsFeverMode: false })
        && Target.IfAlive() is { IsImmortal: false, Node.IsActive: true };

    public bool IsMovableMonster => MonsterData?.MoveSpeed > 0;

    public float TargetDistance => Target.IfAlive() is { } target ? MathF.Abs(target.Center.X - Center.X) : 0;

    public bool IsTargetClosed => Target.IfAlive() is { } target && TargetDistance <= target.Bounds.Width / 2 + Bounds.Width;
    public bool IsTargetPercept => Target.IsAlive() && (!IsAlly || TargetDistance <= DataTable.Info.HeroPerceptionRange);

    private float MonsterMoveSpeed =>
        (MonsterData?.MoveSpeed ?? 0) * (Global.IsSkillDev || Battle.IsMainStage ? 1 : Battle.DungeonInfo.Data.MoveSpeedMultiplier);

    private void AI()
    {
        if (!Target.IsAlive() || Target.IsDead)
            Target = null;

        if (IsAlly)
            AllyAI();
        else
            MonsterAI();
    }

    /// <summary>Even a frozen hero chooses his target: the field stops only for a monster that he has seen.</summary>
    private void AllyAI()
    {
        if (Battle.MainHero.IfAlive() is not { IsDead: false } hero)
            return;

        bool mayAttack = hero.Attackable && !IsStopped;
        if (!Target.IsAlive())
            Target = hero.Target.IsAlive() ? Battle.GetBuddyTarget() : NearestMonster();
        else if (mayAttack && Kind == eCharacterKind.Drone)
            ShootAsDrone();
        else if (mayAttack && attackSpeedTimer.LoopCheck())
            SetActionAnim(eCharacterActionState.Attack_Ranged);
    }

    private Character? NearestMonster()
    {
        Character? nearest = null;
        float least = float.MaxValue;
        foreach (var monster in Battle.LivedMonsters)
        {
            if (Vector2.DistanceSquared(SelfPosition, monster.SelfPosition) is var distance && distance < least)
            {
                nearest = monster;
                least = distance;
            }
        }

        return nearest;
    }

    private void ShootAsDrone()
    {
        var drone = DroneManager.I;
        drone.Update();
        if (!drone.CanShoot || !attackSpeedTimer.LoopCheck())
            return;

        BasicSkill_Ranged!.SetActingTime();
        BasicSkill_Ranged.ActiveSkill();
        drone.OnShoot();
    }

    private void MonsterAI()
    {
        if (!Target.IsAlive() || !Battle.IsWaveActive)
        {
            Target = Battle.MainHero;
            SetMoveAnim(false);
            return;
        }

        // One who falls in flight stays behind on the ground; else he would glide along in front of the hero.
        if (!IsDead || IsRunawayMonster)
            MoveTo(-ScrollHandler.Offset);
        if (Battle.IsFeverMode)
            MeetFever(Target);
        if (IsDead || IsStopped)
            return;

        if (IsRunawayMonster)
            SetMoveAnim(true);
        else if (ActionState != eCharacterActionState.Skill)
            WalkAndStrike();
    }

    /// <summary>The feverish hero sweeps away whatever he reaches; those who fell before him pass with the ground.</summary>
    private void MeetFever(Character hero)
    {
        bool isReached = SelfPosition.X < hero.SelfPosition.X + hero.Bounds.Width / 2;
        if (IsDead)
        {
            ReleaseHealthUI();
            if (!isReached)
                MoveTo(-ScrollHandler.Offset);
        }
        else if (isReached)
        {
            Health = 0;
            Die(eDeadReason.FeverMode);
        }
    }

    private void WalkAndStrike()
    {
        bool approaches = IsMovableMonster && !IsTargetClosed;
        if (ActionState == eCharacterActionState.Idle)
        {
            SetMoveAnim(approaches);
            if (approaches)
                MoveTo(-MonsterMoveSpeed * Clock.SmoothDelta);
        }

        if (!attackSpeedTimer.LoopCheck())
            return;

        if (!approaches && BasicSkill_Melee is not null)
            SetActionAnim(eCharacterActionState.Attack_Melee);
        else if (approaches && BasicSkill_Ranged is not null && TargetDistance < MonsterData!.AttackRange)
            SetActionAnim(eCharacterActionState.Attack_Ranged);
    }
}
