/*
 * Runs a summoned helper as a state machine driven from two sides: Update keeps time and starts
 * attacks, while finished animations lead out of appearing, attacking and leaving. Init has to
 * come first, since it takes the skill and starts "appear", whose end lets Update act. An attack
 * here only plays its animation; SummonEvent throws the object when "hit" fires.
 */
namespace Quorvan;

/// <summary>A helper who appears, walks when its owner walks, attacks at a steady beat for the skill's duration, and leaves.</summary>
public sealed class SkillSummon : SkillObject
{
    [Bind(From.Below)] private readonly SkeletonView SkeletonAnimator = null!;
    [Bind(From.Below)] private readonly SkillSummonEvent SummonEvent = null!;
    [Bind] private readonly Node? Trigger = null;

    private float currentTime, attackDelay;
    private int objectCount;

    /// <summary>None while it appears.</summary>
    public enum eState { None, Idle, Move, Attack, Disppear }

    public eState State { get; private set; }

    public Vector2 TriggerPosition => Trigger?.Position ?? default;

    /// <summary>A row without an object count shoots without limit.</summary>
    private bool HasShots => Skill.Data.ObjectCount == 0 || objectCount > 0;

    public void Init(Skill skill)
    {
        if (!IsValid(skill))
            return;

        objectCount = skill.ObjectCount;
        SummonEvent.Init(skill, this);
        SkeletonAnimator.Completed += OnAnimationCompleted;
        SkeletonAnimator.Play(0, "appear");
        SetActive(true);
    }

    public void SetIdle() => Enter(eState.Idle, "idle");

    public void RefreshMoving()
    {
        if (Owner.IsMovingAnim)
            Enter(eState.Move, "move");
        else
            SetIdle();
    }

    protected override void Update()
    {
        base.Update();
        if (State is eState.None or eState.Disppear)
            return;

        // Time starts only after "appear" has ended, so appearing does not shorten the duration.
        currentTime += Clock.SmoothDelta;
        if (currentTime >= Skill.Duration || !Owner.IsAlive())
        {
            Enter(eState.Disppear, "disappear");
            return;
        }

        // Holds when idling beside a walking owner or walking beside a standing one; an attack
        // matches neither and plays on.
        if (State == (Owner.IsMovingAnim ? eState.Idle : eState.Move))
            RefreshMoving();
        if (attackDelay > 0)
            attackDelay -= Clock.SmoothDelta;
        if (attackDelay > 0 || !HasShots || !Owner.Attackable)
            return;

        Enter(eState.Attack, "attack");
        // Runs from the start of the attack, so the interval includes the animation. The first
        // attack has no wait.
        attackDelay = Skill.ObjectInterval;
        // Drops below zero when shots are unlimited, which HasShots then ignores.
        objectCount--;
    }

    private void Enter(eState state, string animation)
    {
        State = state;
        SkeletonAnimator.Play(0, animation, loop: state is eState.Idle or eState.Move);
    }

    private void OnAnimationCompleted(TrackEvent played)
    {
        switch (played.Animation)
        {
            case "appear": SetIdle(); break;
            case "attack": RefreshMoving(); break;
            case "disappear": GameDef.Release(this); break;
        }
    }
}
