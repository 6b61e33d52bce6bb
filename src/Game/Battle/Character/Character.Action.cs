namespace Quorvan;

public enum eCharacterActionState { Idle, Attack_Ranged, Attack_Melee, Skill }

// Walking, attacking and casting as animations. The rules start them, and their events fire the blow.
public sealed partial class Character
{
    private const string RangedAnimation = "range_attack", MeleeAnimation = "melee_attack", SkillAnimation = "skill";

    /// <summary>A monster is idle again when its animation ends; an ally keeps its state until the next action.</summary>
    public eCharacterActionState ActionState { get; private set; }

    public bool IsMovingAnim { get; private set; }

    private bool IsCastingMonster => !IsAlly && ActionState == eCharacterActionState.Skill;
    private float MoveAnimSpeed => IsAlly || IsRunawayMonster ? 1 : MonsterData!.MoveAnimSpeed * Anim.WalkPace(MonsterMoveSpeed);

    /// <param name="skill">The one that is cast, for the state Skill.</param>
    public void SetActionAnim(eCharacterActionState state, Skill? skill = null)
    {
        if (IsCastingMonster && state != eCharacterActionState.Idle)
            return;

        // A cast whose animation is cut short has been paid for, so it goes off now.
        Cast();
        isActionFrozen = false;
        if (state == eCharacterActionState.Skill)
            BeginCast(skill!);
        else if (state != eCharacterActionState.Idle)
            Swing(state == eCharacterActionState.Attack_Ranged ? RangedAnimation : MeleeAnimation);

        if (skill is not { Asset.IsMaintainCastingAnim: true })
            Anim.QueueEmpty(SKELETON_LAYER_ACT);
        ActionState = state;
    }

    public void SetMoveAnim(bool isMovingAnim)
    {
        if (IsMovingAnim == isMovingAnim || IsDead)
            return;

        IsMovingAnim = isMovingAnim;
        Anim.Play(SKELETON_LAYER_DEFAULT, isMovingAnim ? "move" : "idle", loop: true, isMovingAnim ? MoveAnimSpeed : 1);
    }

    /// <summary>Breaks off whatever it does, without blending.</summary>
    public void SetIdle()
    {
        BreakOffAction();
        Anim.ClearTracks();
        IsMovingAnim = false;
        Anim.Play(SKELETON_LAYER_DEFAULT, "idle", loop: true);
        SetDefaultFace();
        SetCostumeAnim(isSkill: false);
    }

    public void Attack(bool isRanged)
    {
        (isRanged ? BasicSkill_Ranged : BasicSkill_Melee)?.Attack();
        BasicSkill_Ranged?.AttackAdditional(CountExtraShots());
    }

    /// <summary>The hero needs no luck: unlocking a line of extra shots is enough.</summary>
    private int CountExtraShots() => Kind switch
    {
        eCharacterKind.Buddy => Chance.Range(0, 100) < BuddyRecord.GetTraitStatus(eStatus.DoubleShotRate) ? 1 : 0,
        eCharacterKind.Hero => Array.FindLastIndex(ExtraShotLines, static line => UserContainer.I.BasicUpgrade.GetInfo(line).IsUnlock) + 1,
        _ => 0,
    };

    /// <summary>A swing hurries to fit the cadence; else a fast fighter would begin the next one before this one's blow.</summary>
    private void Swing(string animation) =>
        Anim.Play(SKELETON_LAYER_ACT, animation, speed: MathF.Max(1, Anim.Data!.DurationOf(animation) / attackSpeedTimer.Interval));

    private void BreakOffAction()
    {
        castingSkill = null;
        Anim.ClearTrack(SKELETON_LAYER_ACT);
    }

    private void SetSkeletonEvent()
    {
        Anim.Fired += OnAnimationEvent;
        Anim.Ended += OnAnimationEnded;
    }

    private void OnAnimationEvent(TrackEvent fired)
    {
        if (fired.Track != SKELETON_LAYER_ACT)
            return;

        bool mayAct = (Global.IsSkillDev || Battle.IsWaveActive) && !IsStopped;
        if (fired.Name == "hit" && mayAct)
            Attack(fired.Animation == RangedAnimation);
        else if (fired.Name == "effect" && mayAct)
            Cast();
        else if (fired.Name == "effect")
            BreakOffAction();
    }

    private void OnAnimationEnded(TrackEvent ended)
    {
        if (!IsAlly && ended.Track == SKELETON_LAYER_ACT && Anim.Playing(SKELETON_LAYER_ACT) is null)
            ActionState = eCharacterActionState.Idle;
    }
}
