namespace Quorvan;

/// <summary>A stretch of a story's timeline with one width of view.</summary>
public sealed class StoryCameraClip
{
    public required float Start { get; init; }
    public required float End { get; init; }

    /// <summary>Below 1 the camera moves closer.</summary>
    public float Scale { get; init; } = 1;
}
