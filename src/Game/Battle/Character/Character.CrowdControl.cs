namespace Quorvan;

public enum eCrowdControl { None, KnockBack, Inhale, Max }

// What keeps a fighter from walking and striking.
public sealed partial class Character
{
    private const float KnockBackTolerance = 0.01f;

    private readonly Dictionary<eCrowdControl, int> appliedCCs = [];

    /// <summary>The frost caught it in the pose that it still shows.</summary>
    private bool isActionFrozen;

    public bool IsStopped => appliedCCs.Count > 0 || ExistsBuff(eStatus.Freezing) || ExistsBuff(eStatus.Stun);

    /// <summary>Counted: it holds until every start has had its end.</summary>
    public void StartCC(eCrowdControl cc)
    {
        if (!appliedCCs.TryGetValue(cc, out int count) && !IsDead)
            SetIdle();
        appliedCCs[cc] = count + 1;
    }

    public void EndCC(eCrowdControl cc)
    {
        if (appliedCCs.Remove(cc, out int count) && count > 1)
            appliedCCs[cc] = count - 1;
    }

    /// <summary>On or off, whatever the count.</summary>
    public void SetCC(eCrowdControl cc, bool active)
    {
        if (!active)
            appliedCCs.Remove(cc);
        else if (!appliedCCs.ContainsKey(cc))
            StartCC(cc);
    }

    public void KnockBack(Skill skill)
    {
        if (IsMovableMonster)
            Run(CoKnockBack(skill.Data.KnockBackDistance * (1 - MonsterData!.ResistCCMultiplier)));
    }

    /// <summary>Each frame moves it by what is still left, so the steps add up to the distance only at a rate of one half.</summary>
    private IEnumerator<Wait> CoKnockBack(float left)
    {
        StartCC(eCrowdControl.KnockBack);
        while (MathF.Abs(left) > KnockBackTolerance)
        {
            left *= 1 - Math.Clamp(BattleGraphics.I.KnockBackLerpRate, 0, 1);
            MoveTo(left);
            yield return Wait.NextFrame;
        }

        EndCC(eCrowdControl.KnockBack);
    }

    /// <summary>Frost stops the figure in mid-pose, and the blow that it caught is lost. The dead thaw to fall.</summary>
    private void RefreshFrost()
    {
        bool isFrozen = ExistsBuff(eStatus.Freezing) && !IsDead;
        if (isFrozen)
            castingSkill = null;
        else if (isActionFrozen)
            BreakOffAction();

        isActionFrozen = isFrozen;
        Anim.TimeScale = isFrozen ? 0 : 1;
    }
}
