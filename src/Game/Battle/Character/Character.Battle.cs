/*
 * Takes a blow from the check whether it counts to its damage, looks and sounds. Hit turns blows
 * away or starts CoHit, which fixes the damage once and deals it through TakeHit, in several parts
 * if the skill divides it. Burning runs beside this: CoHit stores the damage for one second under
 * the skill's TID, and CoHitRepeatDamage, started by ApplyBuff, looks it up at every tick.
 */
namespace Quorvan;

// Being hit. The damage is worked out once, when the blow lands, and then dealt in one or more hits.
public sealed partial class Character
{
    /// <summary>One second of burning, by the skill that lit it.</summary>
    private readonly Dictionary<int, BigValue> repeatDamages = [];

    /// <summary>
    /// Counts blows and not parts, as several CoHit routines can overlap on one fighter.
    /// </summary>
    private int runningHits;
    /// <summary>
    /// Set again by every blow that reaches the hero's own cry, even a silent one; the cry sounds
    /// only once this is down to zero.
    /// </summary>
    private float heroHitDelay;

    public bool IsHitting => runningHits > 0;

    /// <inheritdoc cref="Skill.Hit"/>
    public void Hit(Skill skill, int projectileOrder, int damageIndex)
    {
        // IsAlive is not the opposite of IsDead: a fallen owner that still exists can land a blow.
        // Outside a wave only direct hits are refused here; for projectiles TakesHits decides.
        if (!skill.Owner.IsAlive() || IsImmortal || (projectileOrder == Skill.DirectHit && !Battle.IsWaveActive))
            return;

        if (ExistsBuff(eStatus.Invincible))
            ShowDamageText(eDamageText.Immune, "", skill.Data.TID);
        else
            Run(CoHit(skill, projectileOrder, damageIndex));
    }

    private IEnumerator<Wait> CoHit(Skill skill, int projectileOrder, int damageIndex)
    {
        runningHits++;
        // Worked out before the first wait, so later changes to the owner do not alter the
        // remaining parts.
        var damage = skill.Owner.CalcDamage(skill, this, projectileOrder, damageIndex, out bool isCritical);
        // Must be stored before TakeHit, whose buff may start the burning that reads it. The same
        // skill overwrites its entry, so a burn already running goes on with the new damage.
        if (skill.Element is { Element: eSkillElement.Fire } fire)
            repeatDamages[skill.Data.TID] = DamageFormula.OfBurning(damage, fire.Value, fire.Duration);

        // A damage of 300 with a HitCount of 3 lands as three hits of 100. TakesHits is asked
        // again after each wait, so the end of the wave cancels the rest.
        int count = skill.Data.IsDamageDivide ? skill.Data.HitCount : 1;
        for (int hit = 0; hit < count && TakesHits(projectileOrder); hit++)
        {
            TakeHit(skill, damage / count, isCritical, isFirst: hit == 0);
            yield return Wait.Seconds(skill.Data.HitInterval);
        }

        // The owner may have gone during the waits, so it is checked again.
        if (!IsDead && !skill.IsBasicAttack)
            skill.Owner.IfAlive()?.SetSkillBuff(skill, eSkillBuffApply.Damaged, this);
        // Comes after the wait that follows the last part too, so IsHitting outlasts the last hit
        // by one interval.
        runningHits--;
    }

    /// <summary>What a projectile has begun goes on for show after the death.</summary>
    private bool TakesHits(int projectileOrder) =>
        Battle.IsWaveActive && !(IsHero && Battle.IsFeverMode) && !(IsDead && projectileOrder == Skill.DirectHit);

    private void TakeHit(Skill skill, BigValue damage, bool isCritical, bool isFirst)
    {
        SetHitAnim();
        // Health goes first, because the steps below ask IsDead: a fighter who is dead by then
        // gets no element buff but the death effect, again for each further projectile hit.
        SubtractHealth(damage);
        var look = isCritical ? (IsAlly ? eDamageText.TakenCritical : eDamageText.GivenCritical)
            : skill.IsBasicAttack ? (IsAlly ? eDamageText.TakenNormal : eDamageText.GivenNormal)
            : eDamageText.Skill;
        ShowDamageText(look, damage.ToText(), skill.Data.TID);

        // Only the first part applies the element; otherwise a divided blow would renew the buff,
        // and start another burn, with every part. Fighters without monster data resist nothing.
        if (isFirst && !IsDead && skill.Element is { Element: eSkillElement.Fire or eSkillElement.Ice or eSkillElement.Lightning } element)
            SetBuff(skill, element, MonsterData?.ResistDebuffMultiplier ?? 0);

        PlayHitTint();
        PlayHitEffect(skill, isCritical);
        if (IsDead)
            GameDef.PlayEffect(BattleGraphics.I.DeadEffect, Center);
        PlayHitSound(skill.Asset.HitSFX, isCritical);
        if (isCritical)
            GameCamera.I.Shake(DataTable.Info.CriticalCameraShakeAmplitudeGain, DataTable.Info.CriticalCameraShakeDuration);
    }

    private void PlayHitEffect(Skill skill, bool isCritical)
    {
        var looks = BattleGraphics.I;
        var effect = isCritical ? looks.CriticalEffect
            : skill.IsDroneAttack ? looks.DroneHitEffect
            : skill.IsBasicAttack ? looks.HitEffect
            : skill.Asset.HitEffect;

        // Other skills show their effect at the fighter's position instead of its middle.
        bool isAtCenter = isCritical || skill.IsBasicAttack || skill.Asset.Kind == eSkillKind.Timeline;
        GameDef.PlayEffect(effect, isAtCenter ? Center : SelfPosition);
        if (skill.IsDroneAttack && !isCritical)
            SoundManager.I.PlayBattleSFX("sfx_drone_hit");
    }

    /// <summary>The hero's own cry needs a quiet gap; under a hail of blows he keeps silent.</summary>
    private void PlayHitSound(Sound? ofSkill, bool isCritical)
    {
        if (IsHero && ofSkill is null)
        {
            if (heroHitDelay <= 0)
                SoundManager.I.PlayBattleSFX(isCritical ? "sfx_hit_critical" : "sfx_hero_hit");
            heroHitDelay = DataTable.Info.HeroHitDelay;
        }
        else if (isCritical && !IsHero)
        {
            // A critical hit on anyone but the hero replaces the skill's own sound.
            SoundManager.I.PlayBattleSFX("sfx_hit_critical");
        }
        else
        {
            SoundManager.I.PlayBattleSFX(ofSkill);
        }
    }

    /// <summary>Every ignition burns by itself, from now on once a second, and no shield stops it.</summary>
    private IEnumerator<Wait> CoHitRepeatDamage(int skillTID, float duration)
    {
        // Counts whole steps: 2.5 seconds give ticks at 2.5, 1.5 and 0.5 left, three in all. A
        // tick at which the fighter cannot be hurt is lost, not postponed.
        for (; duration > 0 && !IsDead; duration--)
        {
            if (CanBeHurt && repeatDamages.TryGetValue(skillTID, out var damage))
            {
                SubtractHealth(damage);
                ShowDamageText(eDamageText.Skill, damage.ToText(), skillTID);
                if (Global.IsShowSkillDamageDev)
                    LogBurning(skillTID, damage);
            }

            yield return Wait.Seconds(1);
        }
    }

    private static void LogBurning(int skillTID, BigValue damage)
    {
        string name = Localizing.Get(DataTable.I.GetSkillData(skillTID)!.NameKey);
        FenwixLog.Log($"<color=#ff6363>[DMG] 점화 ({name}:{skillTID}) > {damage.ToText()}</color>", editorOnly: true);
    }
}
