namespace Quorvan;

/// <summary>
/// Whom a hit area hits: each enemy once, once for all areas of its timeline, everybody at every tick, or one at every
/// tick.
/// </summary>
public enum eSkillHit { None, Collider, Timeline, Repeat, Random = 101 }

/// <summary>
/// One hit area of a skill timeline. It is hidden until the timeline shows it, and acts in every frame in which it is
/// shown.
/// </summary>
public sealed class SkillTimelineCollider : SkillObject
{
    [Bind(From.Self)] private readonly Box Collider = null!;

    private readonly HashSet<Character> hitTargets = [];
    private SkillTimeline skillTimeline = null!;
    private int hitCount, shakeHoldFrame;
    private float currentTime;
    private bool isHitForCameraShake;

    public eSkillHit Type { get; init; }

    /// <summary>Which attack value of the skill the signal <see cref="Hit()"/> deals.</summary>
    public int DamageIndex { get; init; }

    public eCrowdControl CC { get; private set; }

    public void InitTimeline(SkillTimeline timeline) => skillTimeline = timeline;

    public void SetCC(eCrowdControl cc)
    {
        if (cc != eCrowdControl.Inhale)
            EndInhale();
        CC = cc;
    }

    public void RecordClear() => hitTargets.Clear();

    /// <summary>For signals: one unrecorded hit on everybody inside, or for the type Random on one enemy anywhere.</summary>
    public void Hit()
    {
        if (Type == eSkillHit.Random)
        {
            Skill.Hit(RandomEnemy(), damageIndex: DamageIndex);
            return;
        }

        var enemies = Enemies;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            if (enemies[i].IsInBounds(Collider.Bounds))
                Skill.Hit(enemies[i], damageIndex: DamageIndex);
        }
    }

    protected override void OnCreated() => SetActive(false);

    protected override void OnDisabled() => EndInhale();

    protected override void Update()
    {
        if (Skill is null || Global.IsSkillDev)
            return;

        if (CC == eCrowdControl.Inhale)
            Inhale();

        isHitForCameraShake = false;
        bool isTick = Tick();
        switch (Type)
        {
            case eSkillHit.Collider: HitAll(hitTargets); break;
            case eSkillHit.Timeline: HitAll(skillTimeline.HitTargets); break;
            case eSkillHit.Repeat when isTick: HitAll(record: null); break;
            case eSkillHit.Random when isTick && RandomEnemy() is { } chosen: Hit(chosen); break;
        }

        ShakeCamera(isTick);
    }

    /// <summary>True in the first frame and then after every hit interval, as often as the skill has hits.</summary>
    private bool Tick()
    {
        bool isTick = currentTime <= 0 && hitCount < Skill.Data.HitCount;
        if (Clock.SmoothDelta == 0)
            return false;

        hitCount += isTick ? 1 : 0;
        currentTime += Clock.SmoothDelta;
        if (currentTime >= Skill.Data.HitInterval)
            currentTime = 0;
        return isTick;
    }

    private void HitAll(HashSet<Character>? record)
    {
        var enemies = Enemies;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            var enemy = enemies[i];
            if (record?.Contains(enemy) != true && Hit(enemy))
                record?.Add(enemy);
        }
    }

    private bool Hit(Character enemy)
    {
        if (!enemy.IsInBounds(Collider.Bounds))
            return false;

        bool hasLanded = Skill.Hit(enemy);
        isHitForCameraShake |= hasLanded;
        if (CC == eCrowdControl.KnockBack && enemy.IsBoundsInScreen(tight: true))
            enemy.KnockBack(Skill);
        return hasLanded;
    }

    private void Inhale()
    {
        var bounds = Collider.Bounds;
        var enemies = Enemies;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            var enemy = enemies[i];
            bool isCaught = !enemy.ExistsBuff(eStatus.Freezing) && enemy.IsInBounds(bounds);
            enemy.SetCC(eCrowdControl.Inhale, isCaught);
            if (!isCaught)
                continue;

            float step = Skill.Data.InhaleSpeed * Math.Max(0, 1 - (enemy.MonsterData?.ResistCCMultiplier ?? 0)) * Clock.SmoothDelta;
            enemy.SelfPosition += new Vector2(Math.Clamp(Node.Position.X - enemy.SelfPosition.X, -step, step), 0);
        }
    }

    private void EndInhale()
    {
        if (Skill is null || CC != eCrowdControl.Inhale || !GameProcess.Existing.IsAlive())
            return;

        foreach (var enemy in Enemies)
            enemy.SetCC(eCrowdControl.Inhale, false);
    }

    private void ShakeCamera(bool isTick)
    {
        var kind = Skill.Data.CameraShake;
        if (kind == eSkillCameraShake.EventCheckTarget && isTick && IsAnyEnemyInside())
        {
            GameCamera.I.Shake(kind, Skill.Data);
        }
        else if (kind == eSkillCameraShake.HitPerFrame && --shakeHoldFrame < 0 && isHitForCameraShake)
        {
            shakeHoldFrame = DataTable.Info.ShakeHoldFrame;
            GameCamera.I.Shake(kind, Skill.Data);
        }
    }

    private bool IsAnyEnemyInside() => Enemies.Any(enemy => enemy.IsInBounds(Collider.Bounds));
}
