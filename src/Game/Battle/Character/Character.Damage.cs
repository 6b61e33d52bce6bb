/*
 * Works out one hit's damage, called on the attacker with the defender passed in. CalcDamage takes
 * a raw amount from BasicDamage or SkillDamage, and DamageFormula.AfterRates then applies the
 * bonuses that DamageFactor sums for this pair. Nothing is stored, so every hit reads buffs,
 * player records and the defender's state afresh.
 */
namespace Quorvan;

// What the attacker brings to the damage formula.
public sealed partial class Character
{
    /// <summary>The upgrades that unlock the second, third and fourth shot and say what each deals.</summary>
    private static readonly eStatus[] ExtraShotLines =
        [eStatus.DoubleShotDamageRate, eStatus.TripleShotDamageRate, eStatus.QuadrupleShotDamageRate];

    private static UserContainer Player => UserContainer.I;
    private static UserCostumePart WornCostume => UserContainer.Costume.CurrentCostumePart;

    private BigValue CalcDamage(Skill skill, Character defender, int projectileOrder, int damageIndex, out bool isCritical)
    {
        // Only a basic attack rolls for a critical; the skill branch leaves the flag alone, so it
        // needs a value beforehand.
        isCritical = false;
        var damage = skill.IsBasicAttack ? BasicDamage(skill, projectileOrder, out isCritical) : SkillDamage(skill, defender, damageIndex);
        return DamageFormula.AfterRates(damage, DamageFactor(defender));
    }

    private BigValue BasicDamage(Skill skill, int projectileOrder, out bool isCritical)
    {
        double chance = CriticalStatus(eStatus.CriticalRate, eStatus.BuddyCriticalRate, MonsterData?.Critical);
        // The chance is a percentage: 25 wins on rolls below 25. At 0 or less no roll is made.
        isCritical = chance > 0 && chance > Chance.Range(0f, 100f);

        // A monster that can do both shoots with less force than it strikes.
        bool isSideArm = BasicSkill_Melee is not null && BasicSkill_Ranged is not null && skill.Asset.Kind != eSkillKind.Melee;
        // Null marks a rate that does not apply, unlike a rate of 0. Shot 0 has no extra rate,
        // while shots 1 to 3 read entries 0 to 2 of ExtraShotLines, so a higher order would run
        // past the array.
        return DamageFormula.OfBasicAttack(
            isSideArm ? FinalAttack * DataTable.Info.BasicAttackSubMultiplier : FinalAttack,
            IsHero ? Player.GetStatus(eStatus.BasicAttackDamageRate) : 0,
            isCritical ? CriticalStatus(eStatus.CriticalDamageRate, eStatus.BuddyCriticalDamageRate, MonsterData?.CriticalDamage) : null,
            projectileOrder > 0 ? Player.GetStatusWithBasicUpgrade(ExtraShotLines[projectileOrder - 1]) : null);
    }

    /// <summary>
    /// Whoever is neither hero nor buddy and has no monster data gets 0, and so never lands a
    /// critical.
    /// </summary>
    private double CriticalStatus(eStatus ofHero, eStatus ofBuddy, int? ofMonster) => Kind switch
    {
        eCharacterKind.Hero => Player.GetStatusWithBasicUpgrade(ofHero),
        eCharacterKind.Buddy => BuddyRecord.GetTotalValue(ofBuddy, true),
        _ => ofMonster ?? 0,
    };

    private BigValue SkillDamage(Skill skill, Character defender, int damageIndex)
    {
        // The first arm must stay first: it keeps all but the hero away from the player's skill
        // and costume records. Percentages become shares, so a costume attack of 200 with a
        // solidarity multiplier of 0.5 gives 2 * 1.5 = 3.
        double share = skill.Data.Type switch
        {
            _ when !IsHero => skill.Data.Attack * 0.01f,
            eSkillType.Hero => UserContainer.Skill.Skills[skill.Data.TID].GetAttack(damageIndex) * 0.01f,
            eSkillType.Costume => (double)(UserContainer.Costume.GetActiveSkillAttack(damageIndex) * 0.01f)
                * (1 + UserContainer.Costume.SolidarityEffectMultiplier),
            _ => 0,
        };
        double rate = GetBuff(eStatus.SkillDamageRate) + (IsHero ? Player.GetStatus(eStatus.SkillDamageRate) : 0);
        return DamageFormula.OfSkill(FinalAttack, share, rate, defender.WeaknessTo(skill));
    }

    /// <summary>The percent that a skill's element adds against this fighter as it stands now.</summary>
    private int WeaknessTo(Skill skill) => skill.Element switch
    {
        { Element: eSkillElement.Physics } physics when HealthFillAmount >= physics.DamageCondition * 0.01f => physics.Damage,
        { Element: eSkillElement.Darkness } darkness when IsBoss => darkness.Damage,
        { Element: eSkillElement.Fire } when ExistsBuff(eStatus.Ignition) => skill.Data.ElementValue,
        { Element: eSkillElement.Ice } ice when ExistsBuff(eStatus.Freezing) => ice.Damage,
        { Element: eSkillElement.Lightning } lightning when ExistsBuff(eStatus.Stun) => lightning.Damage,
        _ => 0,
    };

    /// <summary>Buddies and the drone share the player's bonuses with the hero.</summary>
    private double DamageFactor(Character defender)
    {
        // Rates add up instead of multiplying: 0.5 given, 0.2 decrease and 0.1 increase make 1.4.
        double factor = 1 + GetBuff(eStatus.GivenDamageRate)
            - defender.GetBuff(eStatus.TakenDamageDecreaseRate) + defender.GetBuff(eStatus.TakenDamageIncreaseRate);
        if (!IsAlly)
            return factor;

        // The player's bonuses depend on whether the target is a boss, so an ally gets one of the
        // two and never both.
        factor += Player.GetStatus(defender.IsBoss ? eStatus.BossMonsterDamageRate : eStatus.NormalMonsterDamageRate);
        var trait = defender.IsBoss ? eStatus.BuddyBossMonsterDamageRate : eStatus.BuddyNormalMonsterDamageRate;
        // Trait values are percentages, unlike the other terms: 30 adds 0.3.
        if (Kind == eCharacterKind.Buddy)
            factor += BuddyRecord.GetTraitStatus(trait) * 0.01;
        return factor + Player.GetStatusFloat(eStatus.AllDamageRate);
    }
}
