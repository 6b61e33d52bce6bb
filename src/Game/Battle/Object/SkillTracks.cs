namespace Quorvan;

/// <summary>Restarts the tween on its node at the start of each clip, written "start,end", and makes it last as long as the clip.</summary>
public sealed class TweenTrack : Track
{
    [Bind(From.Self)] private readonly Tweener Tween = null!;

    public required Vector2[] Clips { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        foreach (var clip in Clips)
        {
            if (!playhead.Crosses(clip.X) || !playhead.IsIn(clip))
                continue;

            Tween.Duration = clip.Y - clip.X;
            Tween.Restart();
        }
    }
}

/// <summary>Puts its node in a fixed place during each clip. Nothing is blended: of overlapping clips the last one wins.</summary>
public sealed class TransformTrack : Track
{
    public required TransformBehaviour[] Clips { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        foreach (var place in Clips)
        {
            if (!playhead.IsIn(place.Clip))
                continue;

            Node.LocalPosition = place.Position ?? Node.LocalPosition;
            Node.LocalRotation = place.Rotation ?? Node.LocalRotation;
            Node.Scale = place.LocalScale ?? Node.Scale;
        }
    }
}

/// <summary>A clip of a <see cref="TransformTrack"/>; what it does not name stays as it is.</summary>
public sealed class TransformBehaviour
{
    /// <summary>Start and end in seconds.</summary>
    public required Vector2 Clip { get; init; }

    public Vector2? Position { get; init; }
    public float? Rotation { get; init; }
    public Vector2? LocalScale { get; init; }
}
