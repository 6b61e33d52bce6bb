namespace Quorvan;

// Health and the bars that show it. Once a battle is settled, nobody is hurt or healed any more.
public sealed partial class Character
{
    private const int HealStacks = 99;

    private readonly PeriodicTimer healthRecoveryTimer = new();

    public BigValue Health { get; private set; }
    public float HealthFillAmount => Health.ToFillAmount(MaxHealth);

    /// <summary>Its floating bar; a boss has the display's own instead.</summary>
    public UIBattleCharacterHealth? UIGameCharacterHealth { get; private set; }

    /// <summary>A fight is over for both sides as soon as one has fallen, whatever still flies or burns.</summary>
    private bool CanBeHurt =>
        !IsDead && !IsImmortal && !Battle.IsSettled && (IsAlly ? Battle.LivedMonsters.Count > 0 : Battle.MainHero is { IsDead: false });

    public void InitHealthUI(UIBattleCharacterHealth ui)
    {
        UIGameCharacterHealth = ui;
        ui.Init(this, IsHero);
    }

    /// <summary>Also revives.</summary>
    public void SetFullHealth()
    {
        IsDead = false;
        Health = MaxHealth;
        UIGameCharacterHealth.IfAlive()?.Set(1, isAnimate: false);
    }

    public void SetZeroHealth() => SubtractHealth(MaxHealth);

    public void SubtractHealth(BigValue health)
    {
        if (!CanBeHurt)
            return;

        Health = BigValue.Max(0, Health - health);
        if (Health.IsZero && IsBoss && Battle.BattleContent == eBattleContent.DiceRage)
            Battle.GainDiceDiceRageBoss(this);
        else if (Health.IsZero)
            Die();
        RefreshHealthUI();
    }

    public void AddHealth(BigValue health)
    {
        if (Health.IsZero || Battle.IsSettled)
            return;

        Health = BigValue.Min(MaxHealth, Health + health);
        RefreshHealthUI();
    }

    /// <param name="value">A share of the maximum.</param>
    public void Heal(float value)
    {
        var amount = MaxHealth * value;
        AddHealth(amount);

        // A key below 0 is no skill's, so the number stands apart from their stacks.
        ShowDamageText(eDamageText.Heal, amount.ToText(), -Chance.Range(1, HealStacks + 1));
    }

    public void RefreshHealthUI()
    {
        UIGameCharacterHealth.IfAlive()?.Set(HealthFillAmount, isAnimate: true);
        if (!IsBoss)
            return;

        if (Battle.BattleContent == eBattleContent.GoldCave)
            Battle.GainGoldGoldCaveBoss(this);
        else if (Battle.BattleContent == eBattleContent.DiceRage)
            UI.Game?.SetBossHealth(HealthFillAmount + (Battle.DungeonInfo.WaveData.BossHealthLine - Battle.BossHealthLine - 1));
        else
            UI.Game?.SetBossHealth(HealthFillAmount, Health.ToText());
    }

    private void UpdateHealthRecovery()
    {
        if (IsHero && healthRecoveryTimer.LoopCheck())
            AddHealth(Battle.HealthRecoveryWithBuff);
    }

    private void ReleaseHealthUI()
    {
        UIGameCharacterHealth.IfAlive()?.Release();
        UIGameCharacterHealth = null;
    }
}
