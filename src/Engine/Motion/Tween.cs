namespace Quorvan.Engine;

/// <summary>
/// A change over time that runs from the frame after it was made. Hiding its node does not stop it; when the node is gone it ends
/// without completing. Under a canvas it goes on during the pause, on the battlefield it does not.
/// </summary>
public class Tween : IWaitable
{
    public const int Endless = -1;

    private readonly Action<float> apply;
    private readonly long firstFrame = Clock.Frame;
    private Action? begin, completed;
    private Ease ease;
    private float delay;
    private double elapsed;
    private int loops = 1;
    private readonly bool isRealTime;
    private bool isYoyo;

    /// <param name="begin">Runs when the delay is over; the place to read the start value.</param>
    /// <param name="apply">Gets the eased progress.</param>
    internal Tween(Node owner, float duration, Action? begin, Action<float> apply)
    {
        Owner = owner;
        Duration = duration;
        this.begin = begin;
        this.apply = apply;
        isRealTime = owner.KeepsRealTime;
        Tweens.Add(this);
    }

    public Node Owner { get; }

    /// <summary>Completed, stopped, or its node gone.</summary>
    public bool IsDone { get => field || Owner.IsGone; private set; }

    /// <summary>With its delay and all its loops.</summary>
    public float TotalSeconds => loops == Endless ? float.PositiveInfinity : delay + Duration * loops;

    private protected float Duration { get; set; }

    public Tween WithEase(Ease ease) => With(ref this.ease, ease);

    public Tween WithDelay(float seconds) => With(ref delay, seconds);

    /// <summary>Plays it that many times or <see cref="Endless"/>; a yoyo plays every second time backwards.</summary>
    public Tween WithLoops(int count, bool yoyo = false) => With(ref loops, count).With(ref isYoyo, yoyo);

    public Tween OnComplete(Action callback) => With(ref completed, completed + callback);

    /// <summary>Leaves the value where it is; the completion does not run.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Jumps to the end and runs the completion. An endless tween has no end and goes on.</summary>
    public void Complete()
    {
        if (!IsDone && loops != Endless)
            Reach(TotalSeconds);
    }

    public override string ToString() => $"tween of {Duration} s on {Owner.Path}";

    /// <summary>The progress at a time of a motion that repeats.</summary>
    internal static float Progress(double time, float duration, int loops, bool isYoyo)
    {
        bool isOver = duration <= 0 || (loops != Endless && time >= duration * loops - Wait.Tolerance);
        long loop = isOver ? Math.Max(loops, 1) - 1 : (long)(time / duration);
        float share = isOver ? 1 : (float)(time / duration - loop);
        return isYoyo && loop % 2 == 1 ? 1 - share : share;
    }

    internal void Step()
    {
        if (!IsDone && firstFrame != Clock.Frame)
            Reach(elapsed + (isRealTime ? Clock.RealDelta : Clock.Delta));
    }

    internal void Pose(double time)
    {
        if (time < delay - Wait.Tolerance || Owner.IsGone)
            return;

        begin?.Invoke();
        begin = null;
        Show(Progress(time - delay, Duration, loops, isYoyo));
    }

    private protected virtual void Show(float progress) => apply(ease.At(progress));

    private void Reach(double time)
    {
        try
        {
            Pose(elapsed = time);
            if (IsDone || time < TotalSeconds - Wait.Tolerance)
                return;

            IsDone = true;
            completed?.Invoke();
        }
        catch (Exception failure)
        {
            IsDone = true;
            Log.Error(failure, Owner);
        }
    }

    private Tween With<T>(ref T setting, T value)
    {
        setting = value;
        return this;
    }
}
