namespace Quorvan;

/// <summary>Authored tweens that make one animation together, and the pulse that points something out.</summary>
public static class TweenExtension
{
    private const float PulsePunch = 0.1f;
    private const float PulseSeconds = 0.3f;

    public static Tween PulseTwice(this Node node, float strength = PulsePunch, int vibrato = 10)
    {
        Tweens.Stop(node);
        node.Scale = Vector2.One;
        return node.PunchScale(strength, PulseSeconds, vibrato).WithLoops(2);
    }

    public static void Play(this Tweener[] tweens) => Array.ForEach(tweens, static tween => tween.Restart());

    public static void Pause(this Tweener[] tweens) => Array.ForEach(tweens, static tween => tween.Pause());

    /// <summary>Listens to the one that ends last; of equal ones the first, and never to one without length.</summary>
    public static void AddOnCompleteToLast(this Tweener[] tweens, Action onComplete) =>
        tweens.Where(tween => tween.Delay + tween.Duration > 0).MaxBy(tween => tween.Delay + tween.Duration)?.Completed += onComplete;
}
