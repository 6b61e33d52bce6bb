namespace Quorvan;

/// <summary>
/// A skill or basic attack of one fighter. This file holds its timers, which run one after the other:
/// a starting delay, the time for which it is active after a use, and the cooldown.
/// </summary>
public sealed partial class Skill
{
    private float delay, maxDelay;

    /// <summary>It starts on a full cooldown.</summary>
    /// <param name="basicAttackTID">Makes it a basic attack of that look.</param>
    public Skill(Character owner, int skillTID, int basicAttackTID = 0)
    {
        Owner = owner;
        Data = DataTable.I.GetSkillData(skillTID)!;
        CooldownTime = MaxCooldownTime;
        BasicAttackData = DataTable.I.GetBasicAttackData(basicAttackTID);
        Asset = Load(BasicAttackData?.AssetName ?? Data.AssetName);
    }

    /// <summary>For the skill test scene: all looks, with an empty row.</summary>
    public Skill(Character owner, SkillAsset asset)
    {
        Owner = owner;
        Data = new SkillData();
        Asset = asset;
    }

    /// <summary>May have left the field while the skill's objects are still on it.</summary>
    public Character Owner { get; }

    public SkillData Data { get; }
    public BasicAttackData? BasicAttackData { get; private set; }
    public SkillAsset Asset { get; private set; }

    /// <summary>Seconds left.</summary>
    public float ActivingTime { get; private set; }

    /// <summary>Seconds left.</summary>
    public float CooldownTime { get; private set; }

    /// <summary>Its timers stand still and it cannot be used.</summary>
    public bool IsSealed { get; internal set; }

    public bool IsBasicAttack => BasicAttackData is not null;
    public bool IsDroneAttack => IsBasicAttack && Owner.Kind == eCharacterKind.Drone;
    public float CooldownFillAmount => CooldownTime / MaxCooldownTime;
    public float ActivingFillAmount => Data.ActiveTime > 0 ? ActivingTime / Data.ActiveTime : 0;
    public int ObjectCount => Global.IsSkillDev ? Asset.ObjectCount : Math.Max(1, Data.ObjectCount);
    public float ObjectInterval => Global.IsSkillDev ? Asset.ObjectInterval : Data.ObjectInterval;
    public float Duration => Global.IsSkillDev ? Asset.Duration : Data.Duration;

    internal SkillElementData? Element => Data.Element == eSkillElement.None ? null : DataTable.I.GetSkillElementData(Data.Element);

    private float MaxCooldownTime => Data.CooldownTime / (1 + Owner.GetBuff(eStatus.CoolTimeRate) + PlayersHaste);
    private float PlayersHaste => Owner.Kind == eCharacterKind.Hero ? UserContainer.I.GetStatusFloat(eStatus.CoolTimeRate) : 0;

    /// <param name="gearTID">The weapon, or 0 for bare hands.</param>
    public void ChangeBasicAttack(int gearTID)
    {
        BasicAttackData = DataTable.I.GetBasicAttackData(gearTID > 0 ? gearTID : Owner.CharacterData!.BasicAttackTID)!;
        Asset = Load(BasicAttackData.AssetName);
    }

    /// <param name="isManual">The player may cast at whatever the hero sees; by itself a skill waits for its range.</param>
    public bool Usable(bool isManual)
    {
        if (IsSealed || CooldownTime > 0 || ActivingTime > 0 || delay > 0 || !Owner.IsAlive() || Owner.IsDead || !Owner.Attackable)
            return false;
        if (Asset.Kind == eSkillKind.Buff)
            return true;

        bool isRooted = Owner.Target.IfAlive() is { IsAlly: false, IsMovableMonster: false };
        return isManual || isRooted ? Owner.IsTargetPercept : Owner.TargetDistance <= Data.Range;
    }

    public void UseSkill()
    {
        Owner.SetActionAnim(eCharacterActionState.Skill, this);
        SetActingTime();
        if (Asset.CharacterAnimIndex <= 0)
            ActiveSkill();
    }

    public void SetActingTime()
    {
        if (Global.IsSkillDev)
            return;

        ActivingTime = Data.ActiveTime;
        if (ActivingTime == 0)
            CooldownTime = MaxCooldownTime;
        if (Element is { Element: eSkillElement.Mystic } mystic)
            Owner.SetBuff(this, mystic, resistMultiplier: 0);
    }

    /// <param name="multiplier">A share of the whole cooldown, not of what is left of it.</param>
    public void ReduceCooldownTime(float multiplier)
    {
        CooldownTime = MathF.Max(0, CooldownTime - MaxCooldownTime * multiplier);
        delay = MathF.Max(0, delay - maxDelay * multiplier);
    }

    /// <summary>Makes it wait for one cooldown, or for the part of one that a costume's skill waits.</summary>
    public void Reset(bool isHalfDelay)
    {
        SetReady();
        delay = maxDelay = MaxCooldownTime * (isHalfDelay ? DataTable.Info.CostumeSkillDelayRate : 1);
    }

    internal void SetReady() => delay = ActivingTime = CooldownTime = 0;

    internal void Update()
    {
        if (IsSealed)
            return;

        if (delay > 0)
            delay -= Clock.SmoothDelta;
        else if (ActivingTime > 0 && (ActivingTime -= Clock.SmoothDelta) <= 0)
            CooldownTime = MaxCooldownTime;
        else if (CooldownTime > 0)
            CooldownTime -= Clock.SmoothDelta;
    }

    /// <summary>Only a skill with a casting animation of its own waits for a moment of it.</summary>
    internal bool ActivatesAt(eSkillCastingAct act) => Asset.CharacterAnimIndex > 0 && Asset.CastingAct == act;

    /// <summary>A buff or element without a duration of its own takes the skill's.</summary>
    internal float DurationOr(float own) => own > 0 ? own : Data.Duration;

    private static SkillAsset Load(string key) => Assets.GetSettings<SkillAsset>(key);
}
