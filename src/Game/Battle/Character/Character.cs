namespace Quorvan;

/// <summary>The rank of a monster; allies have None.</summary>
public enum eMonsterType { None, Normal, SemiBoss, Boss, Max }

/// <summary>
/// A fighter: the hero, a buddy, a monster or the drone. The conductor makes and places it; from <see cref="Show"/> on it
/// acts by itself. This file holds what it is and the order of its frame.
/// </summary>
[FrameOrder(FrameTurn.Actors)]
public sealed partial class Character : Component
{
    public eCharacterKind Kind { get; private set; }
    public eMonsterType MonsterType { get; private set; }

    /// <summary>Null for a monster.</summary>
    public CharacterData? CharacterData { get; private set; }

    /// <summary>Null for an ally.</summary>
    public MonsterData? MonsterData { get; private set; }

    public BuddyData? BuddyData { get; private set; }

    /// <summary>Flees through a chase: it looks right, never attacks and is moved by the conductor.</summary>
    public bool IsRunawayMonster { get; private set; }

    public bool IsAlly => Kind != eCharacterKind.Monster;
    public bool IsBuddy => Kind == eCharacterKind.Buddy && !Global.IsSkillDev;
    public bool IsBoss => MonsterType is eMonsterType.SemiBoss or eMonsterType.Boss;

    private static GameProcess Battle => GameProcess.I;

    private bool IsHero => Kind == eCharacterKind.Hero;
    private UserBuddyPart BuddyRecord => UserContainer.Buddy.Buddies[BuddyData!.TID];

    /// <summary>Once, right after it was made.</summary>
    public void Init(eCharacterKind kind, int characterTID, bool isRunawayMonster = false, eMonsterType monsterType = eMonsterType.None)
    {
        Kind = kind;
        IsRunawayMonster = isRunawayMonster;
        MonsterType = monsterType;
        if (IsAlly)
            CharacterData = DataTable.I.GetCharacterData(characterTID);
        else
            MonsterData = DataTable.I.GetMonsterData(characterTID);
        if (kind == eCharacterKind.Buddy)
            BuddyData = DataTable.I.GetBuddyData(characterTID);

        InitLooks();
        RefreshAttackSpeed();
        RefreshMaxHealth(force: true);
        RefreshAttack();
        InitSkill();
        healthRecoveryTimer.Init(DataTable.Info.HealthRecoveryInterval, existsDelay: true);
    }

    public void Show()
    {
        if (IsHero)
            SetCostume(UserContainer.Costume.CurrentCostume);
        SetActive(true);
        SetIdle();
        DamageTextHeight = HeadUp.Position.Y;
    }

    /// <summary>At the start of every battle.</summary>
    public void ResetAlly(Vector2 position)
    {
        RemoveAllBuffs();

        // Health bought while the hero lay dead has not reached him yet.
        RefreshMaxHealth(force: true);
        SetFullHealth();
        ResetSkill();
        SetIdle();
        SelfPosition = position;
    }

    /// <summary>Stands a fighter without a row in the skill test scene.</summary>
    public void InitForDev()
    {
        MaxHealth = 1;
        SetFullHealth();
        SetActive(true);
    }

    public void RegistSkillForDev(IEnumerable<SkillAsset> assets) =>
        EquippedSkills.AddRange(assets.Select(asset => new Skill(this, asset)));

    protected override void OnCreated()
    {
        SetSkeletonEvent();
        FitBodyToFigure();
        FitAnchorsToFigure();
        SetActive(false);
    }

    protected override void Update()
    {
        UpdateSkeletonTint();
        if (Global.IsSkillDev || (CharacterData is null && MonsterData is null))
            return;

        AI();
        if (IsDead)
            return;

        if (heroHitDelay > 0)
            heroHitDelay -= Clock.RealDelta;
        UpdateHealthRecovery();
        UpdateSkill();
        UpdateBuff();
    }
}
