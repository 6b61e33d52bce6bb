namespace Quorvan.Engine;

/// <summary>The usual tweens. Those named "By" add to whatever else changes the same value meanwhile.</summary>
public static class TweenShortcuts
{
    extension(Node node)
    {
        /// <summary>Whatever moves by itself in the interface goes on during the pause.</summary>
        public bool KeepsRealTime => node.Layer != Layer.Default;

        /// <summary>How far such things get in this frame.</summary>
        public float FrameSeconds => node.KeepsRealTime ? Clock.RealDelta : Clock.Delta;

        /// <summary>Moves the anchored position.</summary>
        public Tween TweenMove(Vector2 goal, float seconds) =>
            Tweens.To(node, () => node.AnchoredPosition, value => node.AnchoredPosition = value, goal, seconds, Vector2.Lerp);

        public Tween TweenWorldMove(Vector2 goal, float seconds) =>
            Tweens.To(node, () => node.Position, value => node.Position = value, goal, seconds, Vector2.Lerp);

        public Tween TweenMoveBy(Vector2 change, float seconds) => Adding(node, seconds, share => node.AnchoredPosition += change * share);

        public Tween TweenScale(float goal, float seconds) => node.TweenScale(new Vector2(goal), seconds);

        public Tween TweenScale(Vector2 goal, float seconds) =>
            Tweens.To(node, () => node.Scale, value => node.Scale = value, goal, seconds, Vector2.Lerp);

        public Tween TweenScaleBy(Vector2 change, float seconds) => Adding(node, seconds, share => node.Scale += change * share);

        public Tween TweenTurn(float degrees, float seconds) =>
            Tweens.To(node, () => node.LocalRotation, value => node.LocalRotation = value, degrees, seconds);

        public Tween PunchScale(float strength, float seconds, int vibrato = 10, float elasticity = 1) =>
            node.PunchScale(new Vector2(strength), seconds, vibrato, elasticity);

        /// <summary>Swells by the strength and swings back to exactly the scale it began with.</summary>
        /// <param name="vibrato">Swings per second; there are never fewer than two, out and back.</param>
        public Tween PunchScale(Vector2 strength, float seconds, int vibrato = 10, float elasticity = 1)
        {
            Vector2 start = default;
            int swings = Math.Max(2, (int)(vibrato * seconds));
            return Tweens.Run(node, seconds, Swell, begin: () => start = node.Scale).WithEase(Ease.Linear);

            void Swell(float t) => node.Scale = start + strength * Easing.Punch(t, swings, elasticity);
        }
    }

    public static Tween TweenColor(this ITinted tinted, Color goal, float seconds) =>
        Tweens.To(tinted.Node, () => tinted.Color, value => tinted.Color = value, goal, seconds, Color.Lerp);

    public static Tween TweenAlpha(this ITinted tinted, float goal, float seconds) =>
        Tweens.To(tinted.Node, () => tinted.Color.A, value => tinted.Color = tinted.Color.WithAlpha(value), goal, seconds);

    public static Tween TweenFill(this IFilled filled, float goal, float seconds) =>
        Tweens.To(filled.Node, () => filled.Fill, value => filled.Fill = value, goal, seconds);

    private static Tween Adding(Node node, float seconds, Action<float> add)
    {
        float added = 0;
        return Tweens.Run(node, seconds, t =>
        {
            add(t - added);
            added = t;
        });
    }
}
