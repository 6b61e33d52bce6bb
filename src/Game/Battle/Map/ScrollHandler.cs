namespace Quorvan;

/// <summary>
/// Decides how far the battlefield slides in each frame; everything that scrolls reads that one number.
/// It also walks the allies: their dash when the field sets off, their way back when it stops, their entry and exit.
/// </summary>
public sealed class ScrollHandler : MonoSingleton<ScrollHandler>
{
    /// <summary>A stopped field creeps on, this many units a second, while the fight lies off screen.</summary>
    private const float CreepSpeed = 1;

    private const float ShareOfGroupInView = 0.25f;

    private Node? SpeedLineEffect;
    private Routine? walk;
    private float ScrollSpeed, MinSpeed, MaxSpeed;
    private bool IsCorrecting, isPassing;

    public enum eScrollType { Normal, Inifinity, Never }

    /// <summary>The offset, or 0 where there is no battlefield.</summary>
    public static float Offset => Existing?.ScrollOffset ?? 0;

    /// <summary>How far the field moves to the left in this frame.</summary>
    public float ScrollOffset { get; set; }

    /// <summary>Since the type was last set.</summary>
    public float MovedDistance { get; private set; }

    public eScrollType Type { get; private set; }

    /// <summary>False from a stop until the field sets off again.</summary>
    public bool IsUpdating { get; private set; } = true;

    private static BattleGraphics Tuning => BattleGraphics.I;
    private static GameProcess Battle => GameProcess.I;
    private static Character Hero => Battle.MainHero!;
    private static float HeroX => Hero.SelfPosition.X;
    private static float HomeX => Battle.CharacterPoint.HeroPoint.X;

    public void Load() => GameDef.InstantiateHidden(Tuning.SpeedLineEffect, Node, effect => SpeedLineEffect = effect);

    public void ClearObjects()
    {
        Halt();
        GameDef.Release(SpeedLineEffect);
    }

    /// <summary>Field and allies stand at once, wherever they are.</summary>
    public void Halt()
    {
        StopRoutines();
        SpeedLineEffect.IfAlive()?.SetActive(false);
        ScrollSpeed = 0;
        ScrollOffset = 0;
        IsUpdating = IsCorrecting = isPassing = false;
    }

    public void ResetScroll()
    {
        Halt();
        IsUpdating = true;
        Type = eScrollType.Never;
    }

    public void Resume()
    {
        if (!IsUpdating)
            walk?.Stop();

        IsUpdating = true;
        IsCorrecting = false;
    }

    /// <param name="minMultiplier">On the slowest speed of an endless field.</param>
    public void SetScrollType(eScrollType type, float minMultiplier = 1)
    {
        float factor = Battle.IsFeverMode ? Tuning.FeverSpeedMultiplier : 1 + UserContainer.I.GetStatusFloat(eStatus.MoveSpeedRate);
        Type = type;
        MovedDistance = 0;
        MaxSpeed = Tuning.MaxSpeed * factor;
        MinSpeed = type == eScrollType.Inifinity ? Tuning.InfinityScrollSpeed * minMultiplier : 0;
    }

    /// <summary>The field slides on while the allies walk back to their places. Nothing stops a fever.</summary>
    public void StopScroll()
    {
        if (!IsUpdating || Battle.IsFeverMode)
            return;

        Halt();
        Hero.SetDefaultFace();
        walk = Run(CoCharacterReturn());
    }

    public IEnumerator<Wait> CoStopScroll()
    {
        StopScroll();
        while (walk is { IsRunning: true })
            yield return Wait.NextFrame;
    }

    public void UpdateScroll()
    {
        if (IsCorrecting)
            Creep();

        if (!IsUpdating)
            return;

        if (Type == eScrollType.Inifinity)
            Chase();
        else if (Type == eScrollType.Normal && ScrollSpeed != MaxSpeed)
            SetOff();

        ScrollOffset = ScrollSpeed * Clock.SmoothDelta;
        MovedDistance += ScrollOffset;
        Battle.SetAllyMoveAnim(ScrollSpeed > 0 || isPassing);
    }

    // The map test scene has no battle to set the pace.
    public void StartScrollForDev(float speed) => ScrollSpeed = speed;

    public void StopScrollForDev() => ScrollSpeed = 0;

    public void UpdateScrollForDev() => ScrollOffset = ScrollSpeed * Clock.SmoothDelta;

    /// <summary>The allies walk in from wherever they stand on the left.</summary>
    public IEnumerator<Wait> CoCharacterAppear()
    {
        yield return Wait.For(CoPass(until: static () => HeroX >= HomeX));
        Battle.SetAllyPosition(HomeX);
    }

    public IEnumerator<Wait> CoCharacterDisappear() => CoPass(until: static () => !Hero.IsBoundsInScreen(tight: false));

    private IEnumerator<Wait> CoPass(Func<bool> until)
    {
        walk?.Stop();
        for (isPassing = true; !until(); Battle.MoveAlly(Tuning.CharacterDisappearSpeed * Clock.SmoothDelta))
            yield return Wait.NextFrame;

        isPassing = false;
    }

    private void SetOff()
    {
        ScrollSpeed = MaxSpeed;
        if (Battle.IsFeverMode || isPassing)
            return;

        SpeedLineEffect.IfAlive()?.SetActive(true);
        Hero.SetRandomFace();
        walk?.Stop();
        walk = Run(CoCharacterDash());
    }

    /// <summary>The monsters run at one pace; the farther the hero's target, the faster the field gains on them.</summary>
    private void Chase()
    {
        float distance = Hero.TargetDistance;
        ScrollSpeed = MinSpeed + (distance <= Tuning.InfinityMinDistance ? 0
            : distance > Battle.CharacterPoint.BossDistance ? distance - Tuning.InfinitySpeedAdditional2 : Tuning.InfinitySpeedAdditional);
        Battle.MoveMonster(Tuning.InfinityScrollSpeed * Clock.SmoothDelta);
    }

    private void Creep()
    {
        float farthest = float.MinValue;
        foreach (var monster in Battle.LivedMonsters)
            farthest = Math.Max(farthest, monster.SelfPosition.X);

        bool isOffScreen = Battle.IsWaveActive && Hero.Target.IfAlive() is { IsDead: false } target
            && float.Lerp(target.SelfPosition.X, farthest, ShareOfGroupInView) > Global.HalfWidth;
        ScrollOffset = isOffScreen ? CreepSpeed * Clock.SmoothDelta : 0;
        Battle.SetAllyMoveAnim(isOffScreen);
    }

    private static IEnumerator<Wait> CoCharacterDash()
    {
        for (float end = HomeX + Tuning.CharacterDashStep; HeroX < end - 0.01f;)
        {
            Battle.SetAllyPosition(Math.Min(HeroX + Tuning.CharacterDashSpeed * Clock.SmoothDelta, end));
            yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> CoCharacterReturn()
    {
        while (HeroX > HomeX + 0.01f)
        {
            ScrollOffset = Math.Min(Tuning.CharacterReturnSpeed * Clock.SmoothDelta, HeroX - HomeX);
            Battle.MoveAlly(-ScrollOffset);
            yield return Wait.NextFrame;
        }

        ScrollOffset = 0;
        IsCorrecting = true;
        Battle.SetAllyPosition(HomeX);
    }
}
