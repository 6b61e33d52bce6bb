namespace Quorvan;

/// <summary>Sets the view of the story's camera on its node. Where two clips overlap, the earlier gives way softly to the later.</summary>
public sealed class StoryCameraTrack : Track
{
    [Bind(From.Self)] private readonly StoryCamera StoryCamera = null!;

    /// <summary>In the order of their starts.</summary>
    public required StoryCameraClip[] Clips { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        StoryCameraClip? earlier = null;
        float scale = 0;
        foreach (var clip in Clips)
        {
            if (!playhead.IsIn(new Vector2(clip.Start, clip.End)))
                continue;

            float share = earlier is null ? 1 : (playhead.Time - clip.Start) / (earlier.End - clip.Start);
            scale = float.Lerp(scale, clip.Scale, share * share * (3 - 2 * share));
            earlier = clip;
        }

        StoryCamera.OrthoSizeScale = scale;
    }
}
