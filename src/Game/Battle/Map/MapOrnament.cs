namespace Quorvan;

/// <summary>One kind of thing that a <see cref="MapObjectGenerator"/> may set down.</summary>
public abstract class MapOrnament
{
    public bool IsRandomFlip { get; init; }

    /// <summary>The smallest and the largest scale.</summary>
    public Vector2 RandomScale { get; init; } = Vector2.One;
}

public sealed class MapSprite : MapOrnament
{
    public required Sprite Sprite { get; init; }

    /// <summary>A lamp's picture once the hero has passed it.</summary>
    public Sprite? Lit { get; init; }
}

public sealed class MapSkeleton : MapOrnament
{
    public required SkeletonData Skeleton { get; init; }
    public string SkinName { get; init; } = "";
}
