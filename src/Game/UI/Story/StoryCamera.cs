namespace Quorvan;

/// <summary>Zooms a story's scenery, which lies below its node, around the node's pivot. The stage's own camera fits the screen.</summary>
public sealed class StoryCamera : Component
{
    /// <summary>How much of the usual view is seen. It is 0 between clips, and the picture then stays as it is.</summary>
    public float OrthoSizeScale { get; set; } = 1;

    protected override void Update()
    {
        if (OrthoSizeScale > 0)
            Node.Scale = new Vector2(1 / OrthoSizeScale);
    }
}
