namespace Quorvan.Engine;

public enum PlayState { Stopped, Playing, Paused }

/// <summary>Plays the tracks on its node and below it against one clock. Hiding it stops it.</summary>
public sealed class Timeline : Component, IWaitable
{
    [Bind(From.Below)] private readonly Track[] tracks = null!;

    private double time;

    public required float Duration { get; set; }

    /// <summary>Plays from the start at every showing.</summary>
    public bool AutoPlay { get; set; }

    public PlayState State { get; private set; }

    public bool IsPlaying => State == PlayState.Playing;

    /// <summary>Setting it shows that moment; what lies between is skipped and does not fire.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            time = Math.Clamp(value, 0, Duration);
            Evaluate(Time);
        }
    }

    bool IWaitable.IsDone => State == PlayState.Stopped;

    /// <summary>Shows the first moment at once and runs from there.</summary>
    public void Play()
    {
        if (!IsActive)
            return;

        State = PlayState.Playing;
        time = 0;
        Evaluate(previous: -1);
    }

    public void Pause() => State = IsPlaying ? PlayState.Paused : State;

    public void Resume() => State = State == PlayState.Paused ? PlayState.Playing : State;

    protected override void OnEnabled()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnDisabled() => State = PlayState.Stopped;

    protected override void Animate()
    {
        if (!IsPlaying)
            return;

        float previous = Time;
        time += Node.FrameSeconds;
        if (time >= Duration - Wait.Tolerance)
        {
            time = Duration;
            State = PlayState.Stopped;
        }

        Evaluate(previous);
    }

    private void Evaluate(float previous)
    {
        foreach (var track in tracks)
        {
            if (track.IsAlive())
                track.Evaluate(new Playhead(previous, Time));
        }
    }
}

/// <summary>The stretch of a timeline that one frame covers.</summary>
public readonly record struct Playhead(float Previous, float Time)
{
    /// <summary>True in exactly one frame of a run, however long the frames are.</summary>
    public bool Crosses(float moment) => Previous < moment && moment <= Time;

    /// <param name="clip">Start and end in seconds.</param>
    public bool IsIn(Vector2 clip) => clip.X <= Time && Time < clip.Y;
}

/// <summary>Lets the timeline above act on this node, also while the node is hidden. Derive from it for a new kind of track.</summary>
public abstract class Track : Component
{
    public abstract void Evaluate(Playhead playhead);
}
