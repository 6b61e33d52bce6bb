namespace Quorvan.Engine;

public enum TweenKind { Move, Scale, Turn, Size, Fade, Color, Fill, Punch, Shake }

/// <summary>
/// A tween authored on a node, which can be played again and again, also backwards. Like every tween it goes on while
/// the node is hidden. The node's own value, read when the tween first shows, stands in for a missing end.
/// </summary>
public sealed class Tweener : Component, IChecked, IWaitable
{
    private Vector2? rest;
    private Color restColor;
    private Tween? driver;
    private double time;
    private bool isBackwards;

    /// <summary>The end was reached going forward.</summary>
    public event Action? Completed;

    /// <summary>A loop has ended, in either direction.</summary>
    public event Action? StepCompleted;

    /// <summary>The start was reached, by playing backwards or by <see cref="Rewind"/>.</summary>
    public event Action? Rewound;

    public required TweenKind Kind { get; init; }

    /// <summary>For Move, Size and Turn the ends count from the node's own value; for the others they are the value itself.</summary>
    public Vector2? From { get; set; }

    /// <summary>For Punch and Shake, the strength.</summary>
    public Vector2? To { get; set; }

    /// <summary>The goal of the kind Color.</summary>
    public Color Color { get; set; } = Color.White;

    public float Duration { get; set; } = 0.3f;
    public float Delay { get; set; }

    /// <summary>-1 is endless.</summary>
    public int Loops { get; set; } = 1;

    public bool Yoyo { get; set; }
    public Ease Ease { get; set; }

    /// <summary>
    /// Replaces the ease: 0 is <see cref="From"/> and 1 is <see cref="To"/>. A banner comes, stays and goes with one curve.
    /// </summary>
    public Curve? Curve { get; set; }

    /// <summary>Restarts at every showing of the node.</summary>
    public bool AutoPlay { get; set; }

    public bool IsPlaying => driver is { IsDone: false };

    bool IWaitable.IsDone => !IsPlaying;

    private double End => Loops == Tween.Endless ? double.PositiveInfinity : Delay + Duration * Loops;

    /// <summary>Goes on forward from where it stands; at the end it does nothing.</summary>
    public void Play()
    {
        if (time == 0 || time < End)
            Drive(backwards: false);
    }

    public void PlayBackwards()
    {
        if (time > 0)
            Drive(backwards: true);
    }

    public void Restart()
    {
        time = 0;
        Drive(backwards: false);
    }

    public void Pause() => driver?.Stop();

    /// <summary>Stops and shows the start.</summary>
    public void Rewind()
    {
        Pause();
        if (time == 0)
            return;

        time = 0;
        Show();
        Log.Guard(Rewound, Node);
    }

    public IEnumerable<string> Faults()
    {
        if (Kind is TweenKind.Fade or TweenKind.Color && Node.Get<ITinted>() is null)
            yield return $"a {Kind} tween needs a picture, text or group on its node";
        if (Kind is TweenKind.Fill && Node.Get<IFilled>() is null)
            yield return "a Fill tween needs an image on its node";
    }

    protected override void OnEnabled()
    {
        if (AutoPlay)
            Restart();
    }

    /// <summary>What loops for ever and restarts at the next showing has nothing to keep count of meanwhile.</summary>
    protected override void OnDisabled()
    {
        if (AutoPlay && Loops == Tween.Endless)
            Pause();
    }

    private void Drive(bool backwards)
    {
        Pause();
        isBackwards = backwards;
        Show();
        driver = Tweens.Run(Node, 1, _ => Advance()).WithLoops(Tween.Endless);
    }

    private void Advance()
    {
        int loopsBefore = LoopsPassed();
        time += isBackwards ? -Node.FrameSeconds : Node.FrameSeconds;

        bool hasArrived = isBackwards ? time <= Delay + Wait.Tolerance : time >= End - Wait.Tolerance;
        var arrival = isBackwards ? Rewound : Completed;
        if (hasArrived)
        {
            time = isBackwards ? 0 : End;
            Pause();
        }

        // What loops for ever on a hidden page need not be posed.
        if (Node.IsActiveInHierarchy || Loops != Tween.Endless)
            Show();
        if (hasArrived || LoopsPassed() != loopsBefore)
            Log.Guard(StepCompleted, Node);
        if (hasArrived && Node.IsAlive())
            Log.Guard(arrival, Node);
    }

    private int LoopsPassed() => (int)Math.Clamp((time - Delay) / Duration, 0, Loops == Tween.Endless ? int.MaxValue : Loops - 1);

    private void Show()
    {
        var own = rest ??= ReadRest();
        float progress = time < Delay ? 0 : Tween.Progress(time - Delay, Duration, Loops, Yoyo);
        float t = Curve?.Evaluate(progress) ?? Ease.At(progress);
        Vector2 offset = Vector2.Lerp(From ?? default, To ?? default, t), value = Vector2.Lerp(From ?? own, To ?? own, t);
        switch (Kind)
        {
            case TweenKind.Move: Node.AnchoredPosition = own + offset; break;
            case TweenKind.Size: Node.SizeDelta = own + offset; break;
            case TweenKind.Turn: Node.LocalRotation = own.X + offset.X; break;
            case TweenKind.Scale: Node.Scale = value; break;
            case TweenKind.Fill: Node.Get<IFilled>()!.Fill = value.X; break;
            case TweenKind.Fade: Node.Get<ITinted>()!.Color = Node.Get<ITinted>()!.Color.WithAlpha(Math.Clamp(value.X, 0, 1)); break;
            case TweenKind.Color: Node.Get<ITinted>()!.Color = Color.Lerp(restColor, Color, t); break;
            case TweenKind.Punch: Node.Scale = own + (To ?? default) * Easing.Punch(progress, Math.Max(2, (int)(10 * Duration)), 1); break;
            default: Node.AnchoredPosition = own + (To ?? default) * (progress < 1 ? Easing.Tremble(progress * Duration) : default); break;
        }
    }

    private Vector2 ReadRest()
    {
        restColor = Node.Get<ITinted>()?.Color ?? Color.White;
        return Kind switch
        {
            TweenKind.Move or TweenKind.Shake => Node.AnchoredPosition,
            TweenKind.Scale or TweenKind.Punch => Node.Scale,
            TweenKind.Size => Node.SizeDelta,
            TweenKind.Turn => new Vector2(Node.LocalRotation),
            TweenKind.Fill => new Vector2(Node.Get<IFilled>()!.Fill),
            _ => new Vector2(restColor.A),
        };
    }
}
