namespace Quorvan;

// The skills that a fighter owns, their rotation and their casting.
public sealed partial class Character
{
    private int lastAutoSkillIndex = -1;

    /// <summary>The skill whose animation has begun but not yet reached its "effect".</summary>
    private Skill? castingSkill;

    public Skill? BasicSkill_Melee { get; private set; }
    public Skill? BasicSkill_Ranged { get; private set; }

    /// <summary>The hero's has an entry for each slot, null where that is empty or locked.</summary>
    public List<Skill?> EquippedSkills { get; } = [];

    public Skill? CostumeSkill { get; private set; }

    /// <summary>Takes over what the player has put into a slot. It starts on a full cooldown.</summary>
    public void EquipSkill(int index)
    {
        int tid = UserContainer.Skill.Slots[index];
        EquippedSkills[index] = tid > 0 ? new Skill(this, tid) : null;
        UI.Game?.UIGameSkill.Set(index, EquippedSkills[index]);
    }

    /// <summary>An ally's skills are ready at once; a monster's wait one cooldown.</summary>
    public void ResetSkill()
    {
        lastAutoSkillIndex = -1;
        foreach (var skill in EquippedSkills)
        {
            if (IsAlly)
                skill?.SetReady();
            else
                skill?.Reset(isHalfDelay: false);
        }
    }

    public void RefreshSealedSkill()
    {
        for (int slot = 0; IsHero && slot < Battle.SealedSkillSlots.Count; slot++)
            EquippedSkills[slot]?.IsSealed = Battle.SealedSkillSlots[slot];
    }

    public void RefreshWeapon()
    {
        Anim.AttachPicture("weapon", GameDef.GetCurrentWeaponSprite());
        BasicSkill_Ranged!.ChangeBasicAttack(UserContainer.Gear.CurrentWeapon);
    }

    private void InitSkill()
    {
        if (MonsterData is { } monster)
        {
            BasicSkill_Melee = BasicAttack(monster.BasicAttackTID_Melee);
            BasicSkill_Ranged = BasicAttack(monster.BasicAttackTID_Ranged);
            EquippedSkills.AddRange(monster.SkillTIDList.Where(tid => tid > 0).Select(tid => new Skill(this, tid)));
            return;
        }

        BasicSkill_Ranged = BasicAttack(CharacterData!.BasicAttackTID);
        if (!IsHero)
            return;

        RefreshWeapon();
        for (int slot = 0; slot < GameDef.SKILL_SLOT; slot++)
        {
            EquippedSkills.Add(null);
            EquipSkill(slot);
        }
    }

    private Skill? BasicAttack(int tid) => tid > 0 ? new Skill(this, DataTable.Info.BasicAttackSkillTID, tid) : null;

    private void UpdateSkill()
    {
        foreach (var skill in EquippedSkills)
            skill?.Update();
        CostumeSkill?.Update();
        if (!Battle.IsWaveActive)
            return;

        if (IsHero ? UserContainer.Skill.IsAutoSkill : !IsCastingMonster)
            UseNextSkill();
        if (CostumeSkill is { } own && own.Usable(isManual: false) && WornCostume.IsUnlockActiveSkill)
            own.UseSkill();
    }

    /// <summary>At most one a frame; the next search begins behind it.</summary>
    private void UseNextSkill()
    {
        for (int tried = 0; tried < EquippedSkills.Count; tried++)
        {
            lastAutoSkillIndex = (lastAutoSkillIndex + 1) % EquippedSkills.Count;
            if (EquippedSkills[lastAutoSkillIndex] is { } skill && skill.Usable(isManual: false))
            {
                skill.UseSkill();
                return;
            }
        }
    }

    /// <summary>A figure that lacks the numbered animation casts with its plain one.</summary>
    private void BeginCast(Skill skill)
    {
        castingSkill = skill;
        string numbered = SkillAnimation + skill.Asset.CharacterAnimIndex;
        Anim.Play(SKELETON_LAYER_ACT, Anim.HasAnimation(numbered) ? numbered : SkillAnimation);
    }

    private void Cast()
    {
        if (castingSkill is not { } skill)
            return;

        castingSkill = null;
        if (skill.ActivatesAt(eSkillCastingAct.Start))
            skill.ActiveSkill();
        var origin = skill.Asset.Kind == eSkillKind.Buff ? SelfPosition : Trigger.Position;
        GameDef.PlayEffect(skill.Asset.CastingEffect, origin, skill.Duration);
        Run(CoEndCast(skill));
    }

    private IEnumerator<Wait> CoEndCast(Skill skill)
    {
        yield return Wait.Seconds(skill.Duration);
        if (IsDead)
            yield break;

        if (skill.Asset.IsMaintainCastingAnim && castingSkill is null)
            SetActionAnim(eCharacterActionState.Idle);
        if (skill.ActivatesAt(eSkillCastingAct.End))
            skill.ActiveSkill();
    }
}
