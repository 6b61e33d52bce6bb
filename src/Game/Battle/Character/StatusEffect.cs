namespace Quorvan;

/// <summary>
/// Shows a condition on a fighter: flames, frost, a shield. It is drawn for a fighter one unit tall whose feet are at its origin.
/// One that loops stays as long as it is told to; any other plays once.
/// </summary>
public sealed class StatusEffect : Component
{
    [Bind(From.Below)] private readonly Particles[] Particles = [];
    [Bind(From.Below)] private readonly SkeletonView[] Skeletons = [];

    private Character? owner;
    private float secondsLeft;

    /// <summary>Seconds between two colours of the fighter's flicker; with 0 it leaves the fighter's colour alone.</summary>
    public float TimeInterval { get; init; } = 1;

    public Gradient SkeletonTintColors { get; init; } = new((0, Color.Black));
    public bool IsLoop { get; private set; }
    public bool IsAlwaysFront { get; private set; }

    public void Init(Character fighter, float duration, bool isAlwaysFront)
    {
        owner = fighter;
        IsAlwaysFront = isAlwaysFront;
        if (IsLoop)
            LastAtLeast(duration);
    }

    public void LastAtLeast(float seconds) =>
        secondsLeft = seconds == GameDef.INTINITY ? float.PositiveInfinity : MathF.Max(secondsLeft, seconds);

    public void Release() => GameDef.Release(this);

    protected override void OnCreated()
    {
        IsLoop = Particles.Any(system => system.Loop) || Skeletons.Any(skeleton => skeleton.Loop);
        if (!IsLoop)
            secondsLeft = Particles.Select(system => system.Delay + system.Duration).Concat(Skeletons.Select(s => s.DurationOn(0)))
                .Append(0).Max();
    }

    protected override void Update()
    {
        foreach (var skeleton in Skeletons)
        {
            if (!IsLoop && skeleton.IsComplete(0))
                skeleton.SetActive(false);
        }

        secondsLeft -= Clock.SmoothDelta;
        if (secondsLeft <= 0 && !Global.IsSkillDev)
            Release();
    }

    protected override void OnDestroyed()
    {
        owner.IfAlive()?.RemoveSpintTint(this);
        GameDef.StatusEffects.Remove(this);
    }
}
