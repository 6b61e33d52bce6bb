namespace Quorvan;

// Attack, its cadence and the most health, from the player's records or from the stage.
public sealed partial class Character
{
    private readonly PeriodicTimer attackSpeedTimer = new();

    /// <summary>What every hit of this fighter starts from.</summary>
    public BigValue FinalAttack { get; private set; }

    /// <summary>0 for buddies and the drone, which are never hit.</summary>
    public BigValue MaxHealth { get; private set; }

    public void RefreshAttack()
    {
        var attack = UserContainer.I.Attack;
        FinalAttack = Kind switch
        {
            eCharacterKind.Hero => attack * (1 + GetBuff(eStatus.AttackRate)),
            eCharacterKind.Buddy => attack * BuddyRecord.GetTotalValue(eStatus.BuddyAttackRate, true) * 0.01f,
            eCharacterKind.Drone => attack * (1 + GetBuff(eStatus.AttackRate)) * DroneManager.Content.AtkRate,
            _ => StageAttack() * MonsterData!.AttackMultiplier,
        };
    }

    /// <summary>Starts the cadence anew, so the next attack comes at once.</summary>
    public void RefreshAttackSpeed()
    {
        float haste = 1 + GetBuff(eStatus.AttackSpeedRate);
        float attacksPerSecond = Kind switch
        {
            eCharacterKind.Hero => UserContainer.I.HeroAttackSpeed * haste,
            eCharacterKind.Buddy => BuddyRecord.GetTotalValue(eStatus.BuddyAttackSpeed, true) * haste,
            eCharacterKind.Drone => DroneManager.Content.RateOfFire,
            _ => MonsterData!.AttackSpeed * haste,
        };
        attackSpeedTimer.Init(1 / attacksPerSecond);
    }

    /// <summary>The hero's health moves with his maximum, but that alone never kills him.</summary>
    /// <param name="force">Also for a dead hero.</param>
    public void RefreshMaxHealth(bool force)
    {
        if (!IsAlly && !IsDead)
            MaxHealth = StageHealth() * MonsterData!.HealthMultiplier;
        if (!IsHero || (IsDead && !force))
            return;

        var old = MaxHealth;
        MaxHealth = UserContainer.I.HeroHealth;
        if (!IsDead)
            Health = Health >= MaxHealth ? MaxHealth : BigValue.Max(1, Health + MaxHealth - old);
    }

    private BigValue StageAttack() => MonsterType switch
    {
        eMonsterType.Boss when Battle.BattleContent == eBattleContent.DiceRage =>
            Battle.StageInfo.BossMonsterAttack * Battle.BossAttackMultiplier,
        eMonsterType.Boss => Battle.StageInfo.BossMonsterAttack,
        eMonsterType.SemiBoss => Battle.StageInfo.SemiBossMonsterAttack,
        _ => Battle.StageInfo.NormalMonsterAttack,
    };

    private BigValue StageHealth() => MonsterType switch
    {
        eMonsterType.Boss when Battle.BossHealthMultiplier > 1 => Battle.StageInfo.BossMonsterHealth * Battle.BossHealthMultiplier,
        eMonsterType.Boss => Battle.StageInfo.BossMonsterHealth,
        eMonsterType.SemiBoss => Battle.StageInfo.SemiBossMonsterHealth,
        _ => Battle.StageInfo.NormalMonsterHealth,
    };
}
