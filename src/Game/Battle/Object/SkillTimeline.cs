namespace Quorvan;

/// <summary>
/// A skill authored as a timeline, which shows, moves and signals its hit areas. Its public methods are there for signals.
/// </summary>
public sealed class SkillTimeline : SkillObject
{
    [Bind(From.Self)] private readonly Timeline Director = null!;
    [Bind(From.Self)] private readonly AudioSource AudioSource = null!;
    [Bind(From.Below)] private readonly SkillTimelineCollider[] TimelineColliders = null!;

    /// <summary>Those whom any of its areas of the type Timeline has hit.</summary>
    public HashSet<Character> HitTargets { get; } = [];

    public void Init(Skill skill)
    {
        if (!IsValid(skill))
            return;

        SoundManager.I.Add(AudioSource);
        foreach (var collider in TimelineColliders)
        {
            collider.InitTimeline(this);
            collider.InitSkill(skill);
        }

        SetActive(true);
        Director.Play();
    }

    public void SetCC(eCrowdControl cc) => Array.ForEach(TimelineColliders, collider => collider.SetCC(cc));

    public void RecordClear() => HitTargets.Clear();

    public void Buff() => Owner.IfAlive()?.SetSkillBuff(Skill, eSkillBuffApply.TimelineEvent, null);

    protected override void OnDisabled() => SoundManager.Existing?.Remove(AudioSource);

    protected override void Update()
    {
        if (Skill is null)
            return;

        // While the wave is fought its hit areas stay where the monsters meet the hero.
        if (GameProcess.Existing is { IsWaveActive: false })
            base.Update();
        if (Director.IsPlaying)
            return;

        Owner.IfAlive()?.SetSkillBuff(Skill, eSkillBuffApply.Ended, null);
        GameDef.Release(this);
    }
}
