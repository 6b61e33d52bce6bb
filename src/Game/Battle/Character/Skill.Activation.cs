namespace Quorvan;

// What a skill puts on the field when it goes off, and the hits that come of it.
public sealed partial class Skill
{
    /// <summary>The projectile order of a blow, blast or beam.</summary>
    public const int DirectHit = -1;

    /// <summary>The main shot or blow of a basic attack.</summary>
    public void Attack()
    {
        if (Asset.Kind == eSkillKind.Projectile)
            GameDef.InstantiateBasicProjectile(this, 0);
        else if (Asset.Kind == eSkillKind.Melee)
            Hit(Owner.Target);
    }

    /// <summary>The extra shots up to this one.</summary>
    public void AttackAdditional(int projectileOrder)
    {
        for (int order = 1; order <= projectileOrder; order++)
            GameDef.InstantiateBasicProjectile(this, order);
    }

    public void ActiveSkill()
    {
        Owner.SetSkillBuff(this, eSkillBuffApply.Actived);

        // A projectile sounds by itself, when it shows.
        if (Asset.Kind is not (eSkillKind.Melee or eSkillKind.Projectile))
            SoundManager.I.PlayBattleSFX(Asset.Kind == eSkillKind.Summon ? Asset.SummonSFX : Asset.CastingSFX);

        switch (Asset.Kind)
        {
            case eSkillKind.Melee: Strike(); break;
            case eSkillKind.Projectile or eSkillKind.Bomb: Throw(); break;
            case eSkillKind.Buff: Owner.AddStatusEffect(Asset.Object, Duration, isAlwaysFront: true, isRefresh: true); break;
            case eSkillKind.Timeline: GameDef.InstantiateSkillTimeline(this); break;
            case eSkillKind.Summon: GameDef.InstantiateSkillSummon(this); break;
            case eSkillKind.Electric: GameDef.InstantiateSkillElectric(this); break;
        }
    }

    /// <summary>Hits one fighter, who must be in the picture.</summary>
    /// <param name="projectileOrder">0 for a main shot, 1 to 3 for the extra ones, else <see cref="DirectHit"/>.</param>
    /// <param name="damageIndex">Which of the skill's two attack values counts.</param>
    public bool Hit(Character? target, int projectileOrder = DirectHit, int damageIndex = 0)
    {
        if (Global.IsSkillDev || !Owner.IsAlive() || !target.IsAlive() || !target.IsBoundsInScreen(tight: true))
            return false;
        if (target.IsDead && projectileOrder == DirectHit)
            return false;

        target.Hit(this, projectileOrder, damageIndex);
        GameCamera.I.Shake(eSkillCameraShake.Hit, Data);
        return true;
    }

    private void Strike()
    {
        Hit(Owner.Target);
        GameDef.PlayEffect(Asset.Object, Owner.SelfPosition);
    }

    /// <summary>A skill that throws from all its triggers sends its objects in volleys, one from each.</summary>
    private void Throw()
    {
        bool isVolley = Asset is { Start: eSkillStart.Trigger, Throw: eSkillThrow.All };
        int perVolley = isVolley ? Asset.TargetObjects.Length : 1;
        if (isVolley && Data.Type == eSkillType.Costume)
            Owner.SetCostumeAnim(isSkill: true, Data.ObjectInterval * (Data.ObjectCount / perVolley));

        for (int i = 0; i < ObjectCount; i++)
            GameDef.InstantiateSkillTargetObject(this, i / perVolley, i % perVolley);
    }
}
