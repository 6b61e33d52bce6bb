namespace Quorvan;

/// <summary>Authored tweens that make one animation together.</summary>
public static class TweenExtension
{
    public static void Play(this Tweener[] tweens) => Array.ForEach(tweens, static tween => tween.Restart());

    public static void Pause(this Tweener[] tweens) => Array.ForEach(tweens, static tween => tween.Pause());

    /// <summary>Listens to the one that ends last; of equal ones the first, and never to one without length.</summary>
    public static void AddOnCompleteToLast(this Tweener[] tweens, Action onComplete) =>
        tweens.Where(tween => tween.Delay + tween.Duration > 0).MaxBy(tween => tween.Delay + tween.Duration)?.Completed += onComplete;
}
