/*
 * Takes a fighter from its last blow to the end of its fall. Die sets the flags, ends what the
 * fighter was doing and starts one of three coroutines: allies stay on the field, while monsters
 * end in RemoveMonster. Other code can wait on CoDeadComplete, and SetFullHealth clears IsDead
 * again.
 */
namespace Quorvan;

// Dying. A dead hero lies there until the next battle; a dead monster stays on the field until its fall has played.
public sealed partial class Character
{
    private const float VanishSeconds = 0.3f;

    public enum eDeadReason { None, FeverMode }

    public bool IsDead { get; private set; }

    /// <summary>Its fall has played to the end.</summary>
    public bool IsDeadComplete { get; private set; }

    public void Die(eDeadReason reason = eDeadReason.None)
    {
        Target = null;
        IsDead = true;
        // A revived hero still carries true from his last fall, so it is reset here.
        IsDeadComplete = false;
        if (IsHero)
        {
            SoundManager.I.PlayBattleSFX("sfx_hero_death");
            UI.Game?.SetEnableRunaway(false);
        }
        else if (!IsAlly)
        {
            // It leaves only the living here and stays in Battle.Monsters until RemoveMonster, so
            // a falling body no longer holds up the queue.
            Battle.LivedMonsters.Remove(this);
            MonsterKill.Report(this);
        }

        BreakOffAction();
        // Relies on IsDead being set already: that is what restores the time scale to 1, without
        // which a frozen fighter's fall would stand still.
        RefreshFrost();
        ReleaseStatusEffects();
        Run(IsAlly ? CoDieAsAlly() : reason == eDeadReason.FeverMode ? CoDieOfFever() : CoDieAsMonster());
    }

    /// <summary>
    /// Returns at once for the living, and also gives up when the fighter is revived or its node
    /// goes inactive, so a caller is not left waiting for a fall that never finishes.
    /// </summary>
    public IEnumerator<Wait> CoDeadComplete()
    {
        while (IsDead && !IsDeadComplete && Node.IsActiveInHierarchy)
            yield return Wait.NextFrame;
    }

    public void RemoveMonster()
    {
        Battle.Monsters.Remove(this);
        // Die has done this already for the dead; it matters for a monster taken away alive.
        Battle.LivedMonsters.Remove(this);
        ReleaseHealthUI();
        GameDef.Release(this);
    }

    private IEnumerator<Wait> CoDieAsAlly()
    {
        SetFace(Chance.Pick(GameDef.DamageFaceNames));
        // The costume track lies above the default one and would play on over the fall.
        ClearCostumeAnim();
        yield return Wait.For(CoPlayDeadAnim());
    }

    /// <summary>It waits a little for the rest of a many-hit skill, so that all its numbers show.</summary>
    private IEnumerator<Wait> CoDieAsMonster()
    {
        // The delay makes shrinking and fall end together: a fall of 1 second starts to shrink at
        // 0.7.
        Anim.Node.TweenScale(0, VanishSeconds).WithEase(Ease.InBack).WithDelay(Anim.Data!.DurationOf("dead") - VanishSeconds);
        yield return Wait.For(CoPlayDeadAnim());
        for (float waited = 0; IsHitting && waited < BattleGraphics.I.MonsterDeadDelay; waited += Clock.SmoothDelta)
            yield return Wait.NextFrame;
        RemoveMonster();
    }

    private IEnumerator<Wait> CoDieOfFever()
    {
        var looks = BattleGraphics.I;
        // Cosine and sine give a direction of length 1, so the flight covers the same distance at
        // any angle.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Chance.Range(looks.FeverBounceAngleRange.X, looks.FeverBounceAngleRange.Y)));
        Anim.Play(SKELETON_LAYER_DEFAULT, "dead", speed: 0);
        Node.TweenTurn(-360, looks.FeverRotateDuration).WithEase(Ease.Linear).WithLoops(Tween.Endless);
        Node.TweenMoveBy(new Vector2(cos, sin) * looks.FeverBounceDistance, looks.FeverBounceDuration).WithEase(Ease.Linear);
        // The pose is held at speed 0, so the flight sets the time; IsDeadComplete stays false on
        // this path.
        yield return Wait.Seconds(looks.FeverBounceDuration);
        RemoveMonster();
    }

    private IEnumerator<Wait> CoPlayDeadAnim()
    {
        yield return Wait.Seconds(Anim.Play(SKELETON_LAYER_DEFAULT, "dead"));
        IsDeadComplete = true;
    }
}
