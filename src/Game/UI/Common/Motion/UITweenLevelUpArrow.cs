/*
 * Loops a squash-and-stretch hop for as long as the component is enabled. OnEnabled notes the
 * resting place and builds one endless sequence; OnDisabled stops it and puts the node back. With
 * the default values a round takes 0.1 + 0.2 + 0.1 + 0.1 seconds of motion and 1 second of rest.
 */
namespace Quorvan;

/// <summary>An arrow that crouches, hops, lands and rests, again and again while it is shown.</summary>
public sealed class UITweenLevelUpArrow : Component
{
    private Vector2 rest;

    public Vector2 LowScale { get; init; } = new(1.5f, 0.5f);
    public Vector2 HighScale { get; init; } = new(0.8f, 1.2f);
    public Vector2 MiddleScale { get; init; } = new(1.2f, 0.8f);
    public float LowDuration { get; init; } = 0.1f;
    public float HighDuration { get; init; } = 0.2f;
    public float MiddleDuration { get; init; } = 0.1f;
    public float RewindDuration { get; init; } = 0.1f;
    public float MoveY { get; init; } = 5;
    public float MoveUpDuration { get; init; } = 0.2f;
    public float MoveDownDuration { get; init; } = 0.1f;
    public float Interval { get; init; } = 1;

    protected override void OnEnabled()
    {
        rest = Node.AnchoredPosition;
        Node.Scale = Vector2.One;
        // Join runs a move alongside the scale just appended. The moves by MoveY and by -MoveY
        // cancel out, so the loops do not drift.
        new Sequence(Node)
            .Append(Node.TweenScale(LowScale, LowDuration))
            .Append(Node.TweenScale(HighScale, HighDuration)).Join(Node.TweenMoveBy(new Vector2(0, MoveY), MoveUpDuration))
            .Append(Node.TweenScale(MiddleScale, MiddleDuration)).Join(Node.TweenMoveBy(new Vector2(0, -MoveY), MoveDownDuration))
            .Append(Node.TweenScale(1, RewindDuration))
            .AppendPause(Interval)
            .WithLoops(Tween.Endless);
    }

    protected override void OnDisabled()
    {
        Tweens.Stop(Node);
        // The tween may be stopped in mid-hop, and the next OnEnabled would then take that height
        // for the resting place.
        Node.AnchoredPosition = rest;
    }
}
