namespace Quorvan;

/// <summary>Tells the story on its node when each line begins and ends.</summary>
public sealed class StoryTrack : Track
{
    [Bind(From.Self)] private readonly Story Story = null!;
    [Bind(From.Self)] private readonly Timeline Director = null!;

    public required StoryClip[] Clips { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        if (playhead.Time >= Story.ClipEndTime)
            Story.SetClipEnd();

        // Waiting at a line's end may have turned the time back.
        playhead = playhead with { Time = Director.Time };
        bool isSpoken = false;
        foreach (var clip in Clips)
        {
            if (!playhead.IsIn(new Vector2(clip.Start, clip.End)))
                continue;

            isSpoken |= !clip.IsCenterText;
            if (playhead.Crosses(clip.Start))
                Story.StartLine(clip);
        }

        Story.ShowLine(isSpoken);
    }

    protected override void OnCreated()
    {
        int spoken = 0;
        int narrated = 0;
        foreach (var clip in Clips)
            clip.Step = clip.IsCenterText ? ++narrated : ++spoken;
    }
}
