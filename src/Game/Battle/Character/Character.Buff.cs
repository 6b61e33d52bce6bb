/*
 * Holds the timed buffs of a fighter and a sum for each kind, which GetBuff and ExistsBuff read.
 * ApplyBuff adds or renews a buff and sums its kind at once. Removal takes two steps: RemoveBuff
 * takes the buff off the list, and UpdateBuff later sums its kind anew. After either,
 * RefreshAfterBuff brings the values that depend on the kind up to date.
 */
namespace Quorvan;

// Buffs and debuffs, and their sums by kind.
public sealed partial class Character
{
    private readonly List<Buff> buffs = [], reservedRemoveBuff = [];
    private readonly Dictionary<eStatus, float> buffValues = [];

    public IReadOnlyList<Buff> Buffs => buffs;

    public float GetBuff(eStatus status) => buffValues.GetValueOrDefault(status);

    /// <summary>
    /// Rests on the key alone, so a kind applied with the value 0 exists as well.
    /// </summary>
    public bool ExistsBuff(eStatus status) => buffValues.ContainsKey(status);

    /// <summary>The same skill applying the same kind again replaces value and duration; different skills add up.</summary>
    /// <param name="value">As the tables give it, mostly in percent.</param>
    /// <returns>Null for the kinds that act at once.</returns>
    public Buff? ApplyBuff(int id, eStatus kind, float value, float duration, float interval = 0)
    {
        // Percent becomes a share, 20 turning into 0.2; the three kinds named here keep the number
        // of the table.
        if (kind is not (eStatus.CriticalRate or eStatus.AccuracyHit or eStatus.Evasion))
            value *= 0.01f;
        if (ActsAtOnce(kind, value))
            return null;

        var buff = buffs.Find(held => held.Kind == kind && held.ID == id);
        if (buff is null)
            buffs.Add(buff = new Buff(id, kind));
        // Renewing starts the timer afresh; without an interval an earlier timer stays as it was.
        if (interval > 0)
            (buff.Timer ??= new PeriodicTimer()).Init(interval);
        buff.Value = value;
        buff.Duration = duration;
        buffValues[kind] = SumOf(kind);
        RefreshAfterBuff(kind);

        if (GameDef.StatusEffectPrefabs.TryGetValue(kind, out var visual))
            AddStatusEffect(visual, duration, isAlwaysFront: true, isRefresh: false);
        if (kind == eStatus.Stun && !IsDead)
            SetIdle();
        // The burn runs by its own duration and does not look at the buff, so removing the buff
        // does not stop it. Applying it again starts a second burn beside the first.
        if (kind == eStatus.Ignition)
            Run(CoHitRepeatDamage(id, duration));
        return buff;
    }

    /// <summary>Applies the rows of a skill of this fighter that belong to one moment.</summary>
    public void SetSkillBuff(Skill skill, eSkillBuffApply apply, Character? target = null)
    {
        if (DataTable.I.GetSkillBuffDataList(skill.Data.TID) is not { } rows)
            return;

        int level = skill.Data.Type switch
        {
            eSkillType.Costume => WornCostume.LimitBreakLevel,
            eSkillType.Hero => UserContainer.Skill.Skills[skill.Data.TID].Level,
            _ => 0,
        };
        // Kept across the rows: a row aimed at neither Self nor Target goes to the receiver of the
        // row before it, so their order matters. Without such a row it is skipped.
        Character? receiver = null;
        foreach (var row in rows.Where(row => row.Apply == apply))
        {
            receiver = row.Target switch { eSkillBuffTarget.Self => this, eSkillBuffTarget.Target => target, _ => receiver };
            receiver.IfAlive()?.ApplyBuff(skill.Data.TID, row.Kind, row.GetValue(level), skill.DurationOr(row.Duration), row.Interval);
        }
    }

    /// <summary>
    /// A resistance of 0.25 turns 4 seconds into 3, and one of 1 leaves none.
    /// </summary>
    public void SetBuff(Skill skill, SkillElementData elementData, float resistMultiplier) =>
        ApplyBuff(skill.Data.TID, elementData.Kind, elementData.Value, (1 - resistMultiplier) * skill.DurationOr(elementData.Duration));

    /// <summary>Its kind is summed anew at the end of the next update.</summary>
    public void RemoveBuff(Buff buff)
    {
        // Until the next sum GetBuff still counts this buff, although it has left the list.
        buffs.Remove(buff);
        reservedRemoveBuff.Add(buff);
    }

    /// <summary>Only the tints end here: the buffs themselves are carried into the next battle and run out there.</summary>
    public void RemoveAllBuffs()
    {
        // Only marks the kinds for a new sum and refresh; the buffs stay in the list and are
        // counted again.
        reservedRemoveBuff.AddRange(buffs);
        statusEffects.Clear();
    }

    private bool ActsAtOnce(eStatus kind, float value)
    {
        if (kind == eStatus.HealRate)
            Heal(value);
        if (kind != eStatus.ReduceCoolTimeRate)
            return kind == eStatus.HealRate;

        foreach (var skill in EquippedSkills)
        {
            // Passes over empty slots and skills that are not cooling down.
            if (skill?.CooldownTime > 0)
                skill.ReduceCooldownTime(value);
        }

        CostumeSkill?.ReduceCooldownTime(value);
        return true;
    }

    private void UpdateBuff()
    {
        // Backwards, because RemoveBuff takes entries out during the loop.
        for (int i = buffs.Count - 1; i >= 0; i--)
        {
            var buff = buffs[i];
            if (buff.Kind == eStatus.HealOverTimeRate && buff.Timer?.LoopCheck() == true)
                Heal(buff.Value);
            // An endless buff is not counted down. Others go only below zero, so one with exactly
            // 0 left lasts one more update; a heal due in the last update still comes first.
            if (buff.Duration != GameDef.INTINITY && (buff.Duration -= Clock.Delta) < 0)
                RemoveBuff(buff);
        }

        foreach (var buff in reservedRemoveBuff)
        {
            // Dropping a kind whose sum is 0 is what makes ExistsBuff false again.
            if ((buffValues[buff.Kind] = SumOf(buff.Kind)) == 0)
                buffValues.Remove(buff.Kind);
            RefreshAfterBuff(buff.Kind);
        }

        reservedRemoveBuff.Clear();
    }

    /// <summary>
    /// Accuracy and evasion lose their fractions buff by buff: 2.7 and 1.6 add up to 3, not 4.
    /// </summary>
    private float SumOf(eStatus kind) => buffs.Sum(buff => buff.Kind != kind ? 0 : buff.IsFloat ? buff.Value : (int)buff.Value);

    private void RefreshAfterBuff(eStatus kind)
    {
        // These kinds feed values that are worked out beforehand and would stay outdated; for the
        // others the new sum is enough here.
        switch (kind)
        {
            case eStatus.AttackRate: RefreshAttack(); break;
            case eStatus.AttackSpeedRate: RefreshAttackSpeed(); break;
            case eStatus.HealthRecoveryRate: Battle.RefreshHealthRecovery(); break;
            case eStatus.Freezing: RefreshFrost(); break;
        }
    }
}
