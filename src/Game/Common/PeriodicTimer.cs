namespace Quorvan;

/// <summary>A repeating interval that its owner ticks once per frame. A period lasts the interval rounded up to whole frames.</summary>
public sealed class PeriodicTimer(bool isIgnoreTimeScale = false)
{
    public bool IsIgnoreTimeScale => isIgnoreTimeScale;

    /// <summary>Seconds still to wait before the first period.</summary>
    public float Delay { get; private set; }

    public float Interval { get; private set; }

    /// <summary>Seconds counted in the current period.</summary>
    public float CurrentTime { get; private set; }

    public void Init(float interval, float delay = 0)
    {
        Interval = interval;
        Delay = delay;
        CurrentTime = 0;
    }

    public void Init(float interval, bool existsDelay) => Init(interval, existsDelay ? interval : 0);

    /// <summary>True on the first frame of every period.</summary>
    public bool LoopCheck()
    {
        float delta = IsIgnoreTimeScale ? Clock.RealDelta : Clock.Delta;

        // In the pause, a period that has just begun would begin again with every frame.
        if (delta == 0 && !IsIgnoreTimeScale)
            return false;

        if (Delay > 0)
        {
            Delay -= delta;
            return false;
        }

        bool begins = CurrentTime >= Interval || CurrentTime <= 0;
        CurrentTime = begins ? delta : CurrentTime + delta;
        return begins;
    }
}
