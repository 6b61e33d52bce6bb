namespace Quorvan;

/// <summary>The curved, fading flight of a floating battle text, to the left or right by chance. It stands still in the pause.</summary>
public sealed class UITweenCurveAndFade : Component
{
    private const float CurveUnits = 100;

    private Vector2 GoalPosition, sideways;
    private double StartTime;
    private float CurrentTime, Duration;

    [Bind(From.Below)] public ITinted Target { get; private set; } = null!;

    /// <summary>Least and most, as all ranges here.</summary>
    public Vector2 DurationRange { get; init; } = Vector2.One;

    /// <summary>Progress on top of the even one.</summary>
    public Curve SpeedCurve { get; init; } = Curve.Zero;

    public Curve TrajectoryCurve { get; init; } = Curve.Zero;
    public Vector2 TrajectoryScaleRange { get; init; } = Vector2.One;

    /// <summary>Where a flight to the right may end.</summary>
    public Rect GoalRange { get; init; } = new(Vector2.Zero, new Vector2(100));

    public float FadeDelay { get; init; }
    public Action? OnComplete { get; set; }
    public bool IsPlaying { get; private set; }

    public void Play()
    {
        Target.Color = Target.Color.WithAlpha(1);
        Target.Node.AnchoredPosition = Vector2.Zero;
        CurrentTime = 0;
        StartTime = Clock.Time;
        IsPlaying = true;

        int side = Chance.Range(0, 2) * 2 - 1;
        GoalPosition = GoalRange.At(new Vector2(Chance.Value, Chance.Value)) * new Vector2(side, 1);
        Duration = Chance.Range(DurationRange.X, DurationRange.Y);
        var direct = GoalPosition.Length() > 1e-5f ? Vector2.Normalize(GoalPosition) * side : Vector2.Zero;
        sideways = new Vector2(-direct.Y, direct.X) * CurveUnits * Chance.Range(TrajectoryScaleRange.X, TrajectoryScaleRange.Y);
    }

    protected override void Update()
    {
        if (!IsPlaying)
            return;

        if (CurrentTime > FadeDelay)
            Target.Color = Target.Color.WithAlpha(Math.Clamp(1 - (CurrentTime - FadeDelay) / (Duration - FadeDelay), 0, 1));

        float progress = CurrentTime / Duration;
        var StraitPosition = GoalPosition * (progress + SpeedCurve.Evaluate(progress));
        Target.Node.AnchoredPosition = StraitPosition + sideways * TrajectoryCurve.Evaluate(progress);

        IsPlaying = CurrentTime <= Duration;
        CurrentTime = (float)(Clock.Time - StartTime);
        if (!IsPlaying)
            OnComplete?.Invoke();
    }
}
