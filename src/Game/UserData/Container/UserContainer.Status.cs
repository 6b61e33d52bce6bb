namespace Quorvan;

// What the hero's statuses add up to, over all their sources.
public sealed partial class UserContainer
{
    public BasicUpgrade BasicUpgrade => field ??= new();

    /// <summary>The owned gear with the greatest equipped effect; 0 where none is owned.</summary>
    public Dictionary<eGear, int> BestGears { get; } = [];

    /// <summary>The most that he has in battle, where what the upgrade gives counts once more.</summary>
    public BigValue HeroHealth => Health + BasicUpgrade.GetBig(eStatus.Health);

    public float HeroAttackSpeed => DataTable.I.GetCharacterHeroData().AttackSpeed * (GetStatusFloat(eStatus.AttackSpeedRate) + 1);

    /// <summary>In percent points, or plain units; without the upgrades bought for gold.</summary>
    /// <param name="isIgnoreMeditation">Leaves out meditation, unless it renews itself.</param>
    public long GetStatusPercent(eStatus status, bool isIgnoreMeditation = false)
    {
        long total = BattleAcademyData.GetStatus(status) + CostumeData.GetStatus(status) + BuddyData.GetTraitStatus(status)
            + CollectionData.GetStatus(status) + LabData.GetStatus(status);
        if (!isIgnoreMeditation || ShopData.ExistsEffect(eItemEffect.AutoMeditation))
            total += MeditationData.GetBuff(status);

        return total + status switch
        {
            eStatus.AttackRate =>
                FairyData.GetStatuses(status) + CostumeOwnedEffectAttack + TrialChamberOwnedEffectAttack + GearEffect(eGear.Weapon),
            eStatus.HealthRate =>
                FairyData.GetStatuses(status) + CostumeOwnedEffectHealth + TrialChamberOwnedEffectHealth + GearEffect(eGear.Body),
            eStatus.HealthRecoveryRate => FairyData.GetStatuses(eStatus.HealthRate) + GearEffect(eGear.Head),
            eStatus.CriticalDamageRate => FairyData.GetStatuses(status),
            eStatus.SkillDamageRate => SkillOwnedEffect,
            eStatus.BuddyAttackRate => BuddyOwnedEffect,
            eStatus.BasicAttackDamageRate => TreasureOwnedEffect,
            eStatus.GoldRate when GameProcess.Existing is { IsFeverMode: true } => BonusBoxManager.Content.FlameShoesGoldRate,
            _ => 0,
        };
    }

    public float GetStatusFloat(eStatus status, bool isIgnoreMeditation = false) => GetStatusPercent(status, isIgnoreMeditation) * 0.01f;

    /// <summary>As a factor; -1 for a status that is no <see cref="IsStatusDoubleVariable"/>.</summary>
    public double GetStatus(eStatus status) => IsStatusDoubleVariable(status) ? GetStatusPercent(status) * 0.01 : -1;

    /// <summary>The percentages that grow too large for a float.</summary>
    public bool IsStatusDoubleVariable(eStatus status) => status
        is eStatus.AttackRate or eStatus.CriticalDamageRate or eStatus.SkillDamageRate or eStatus.GivenDamageRate
        or eStatus.TakenDamageDecreaseRate or eStatus.TakenDamageIncreaseRate or eStatus.NormalMonsterDamageRate
        or eStatus.BossMonsterDamageRate or eStatus.HealthRate or eStatus.HealthRecoveryRate or eStatus.BasicAttackDamageRate;

    public double GetStatusWithBasicUpgrade(eStatus status) => (double)BasicUpgrade.GetFloat(status) + GetStatusPercent(status);

    public bool IsNotEquippedBestGear(eGear type) => BestGears[type] != GearData.Slots[type];

    /// <summary>Of equals, the first in the table is the best.</summary>
    public void RefreshBestGear(eGear type, bool withRedDot)
    {
        UserGearPart? best = null;
        foreach (var gear in GearData.Parts)
        {
            if (gear.IsOwned && gear.Data.Type == type && (best is null || gear.EquippedEffect > best.EquippedEffect))
                best = gear;
        }

        int before = BestGears.GetValueOrDefault(type);
        BestGears[type] = best?.TID ?? 0;
        RedDot.I.Check(type == eGear.Weapon ? RedDot.KEY_BEST_WEAPON : type == eGear.Body ? RedDot.KEY_BEST_BODY : RedDot.KEY_BEST_HEAD);
        if (withRedDot)
            UI.Gear?.RefreshRedDot(type, before);
    }

    private long GearEffect(eGear type) => GearOwnedEffects.GetValueOrDefault(type) + GearData.GetEquippedEffect(type);

    private void InitHero()
    {
        foreach (var type in GameDef.GearSlots)
            RefreshBestGear(type, false);
    }
}
