namespace Quorvan;

/// <summary>The stretch of a story's timeline in which one line shows.</summary>
public sealed class StoryClip
{
    public required float Start { get; init; }
    public required float End { get; init; }

    /// <summary>Narration, not speech.</summary>
    public bool IsCenterText { get; init; }

    /// <summary>Narration may stand there at once; speech is always typed.</summary>
    public bool IsTyping { get; init; } = true;

    /// <summary>Speech may go on without a tap.</summary>
    public bool IsPause { get; init; } = true;

    /// <summary>For so many seconds a tap does not go on.</summary>
    public float NoPassTime { get; init; }

    /// <summary>Its number among the clips of its kind, from 1: which of the story's lines it shows.</summary>
    public int Step { get; set; }

    public float Duration => End - Start;
}
