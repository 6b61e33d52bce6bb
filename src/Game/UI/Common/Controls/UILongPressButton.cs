namespace Quorvan;

/// <summary>
/// Repeats its action while it is held, ever faster, and once more when it is let go; a short tap is that last one alone.
/// </summary>
public sealed class UILongPressButton : Control
{
    private readonly PeriodicTimer PressTimer = new(isIgnoreTimeScale: true);
    private readonly PressAnimation animation = new();
    private LongPressData? Data;

    public Action? OnDown { get; set; }
    public Action? OnUp { get; set; }

    /// <summary>The repeated action.</summary>
    public Action? OnUpdate { get; set; }

    /// <summary>The repeats of this press; it stops counting one above the number from which several levels are bought at once.</summary>
    public int PressCount { get; private set; }

    public bool IsPressed { get; private set; }
    public bool WithTweenPlay { get; set; } = true;

    protected override bool KeepsPress => true;

    public void Init(eLongPressType type)
    {
        Data = DataTable.I.GetLongPressData(type);
        PressTimer.Init(Data.DefaultInterval, Data.DefaultDelay);
    }

    /// <summary>Ends the press without a last repeat. The timer keeps its pace for the next one.</summary>
    public void Stop()
    {
        IsPressed = false;
        PressCount = 0;
        OnUp?.Invoke();
    }

    public void SetEnable(bool enable) => IsEnabled = enable;

    public void ClearPressCount() => PressCount = 0;

    public override void OnPointerDown(Vector2 point)
    {
        if (IsPressed)
            return;

        IsPressed = true;
        if (Data is null)
            Init(eLongPressType.None);
        if (WithTweenPlay)
            animation.Press(Node);
        OnDown?.Invoke();
    }

    public override void OnPointerUp(Vector2 point)
    {
        animation.Release(Node);
        if (!IsPressed)
            return;

        IsPressed = false;
        PressCount = 0;
        OnUpdate?.Invoke();
        OnUp?.Invoke();
        Init(Data!.Type);
    }

    public override void OnPointerExit()
    {
        if (IsPressed)
            Stop();
    }

    protected override void OnEnabled() => animation.TakeScale(Node);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsPressed = false;
        PressCount = 0;
        animation.Abort(Node);
    }

    protected override void Update()
    {
        // A press that a pointing finger has handed on: the pointer itself does not know of it.
        if (IsPressed && !Input.IsHeld)
            OnPointerUp(Input.Position);
        if (IsPressed && PressTimer.LoopCheck())
            Repeat(Data!);
    }

    private void Repeat(LongPressData data)
    {
        if (PressCount <= DataTable.Info.LongPress_Condition_MultipleLevelUp)
            PressCount++;

        // Every faster pace begins with a new pause.
        if (data.PressCountList[0] == PressCount || data.PressCountList[1] == PressCount)
            PressTimer.Init(data.IntervalList[data.PressCountList[0] == PressCount ? 0 : 1], data.DefaultDelay);

        if (WithTweenPlay)
            animation.Repeat(Node);
        OnUpdate?.Invoke();
    }
}
