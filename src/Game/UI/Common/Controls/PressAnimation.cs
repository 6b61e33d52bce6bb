namespace Quorvan;

/// <summary>A button sinks a little under the finger and springs back.</summary>
internal sealed class PressAnimation
{
    private const float Sink = 0.05f, Punch = 0.1f, Seconds = 0.2f;

    private Vector2 FirstScale = Vector2.One;
    private bool IsPlayTween;
    private Tween? running;

    public void TakeScale(Node node) => FirstScale = node.Scale;

    public void Press(Node node)
    {
        IsPlayTween = true;
        running = From(node, FirstScale).TweenScaleBy(FirstScale * -Sink, Seconds);
    }

    public void Repeat(Node node) => running = From(node, FirstScale).PunchScale(FirstScale * Punch, Seconds);

    public void Release(Node node)
    {
        if (IsPlayTween)
            running = From(node, FirstScale * (1 - Sink)).TweenScaleBy(FirstScale * Sink, Seconds).WithEase(Ease.OutElastic);
        IsPlayTween = false;
    }

    /// <summary>A button hidden while sunk would take that size for its own at the next showing.</summary>
    public void Abort(Node node)
    {
        if (IsPlayTween || running is { IsDone: false })
            From(node, FirstScale);
        IsPlayTween = false;
    }

    private static Node From(Node node, Vector2 scale)
    {
        Tweens.Stop(node);
        node.Scale = scale;
        return node;
    }
}
