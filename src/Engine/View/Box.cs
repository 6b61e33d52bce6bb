namespace Quorvan.Engine;

/// <summary>The room that something takes on the battlefield. It follows its node's place and scale, also while that is hidden.</summary>
public sealed class Box : Component
{
    /// <summary>The box's middle in the node's own space.</summary>
    public Vector2 Offset { get; set; }

    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>In world units, upright.</summary>
    public Rect Bounds => Rect.Around(Offset, Size).Transformed(Node.ToWorld);
}
