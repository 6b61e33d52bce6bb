namespace Quorvan.Engine;

// Where a node is. Every node has a box, anchored in its parent's box; on the battlefield boxes are empty,
// so that the anchored position is simply the position. y counts upward, angles are degrees counter-clockwise.
public sealed partial class Node
{
    private static readonly Vector2 Middle = new(0.5f);

    private bool isPlaceStale = true;
    private Matrix3x2 toWorld;
    private Vector2 size, anchorPoint;

    /// <summary>Corners of the anchor as shares of the parent's box; where they differ, the node stretches with it.</summary>
    public Vector2 AnchorMin { get; set => Resize(ref field, value); } = Middle;

    public Vector2 AnchorMax { get; set => Resize(ref field, value); } = Middle;

    /// <summary>The share of its own box at which the node is held, turned and scaled.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value); } = Middle;

    public Vector2 AnchoredPosition { get; set => Change(ref field, value); }

    /// <summary>How much larger the box is than its anchor.</summary>
    public Vector2 SizeDelta { get; set => Resize(ref field, value); }

    /// <summary>Negative mirrors.</summary>
    public Vector2 Scale { get; set => Change(ref field, value); } = Vector2.One;

    public float LocalRotation { get; set => Change(ref field, value); }

    /// <summary>Adds up along the tree. Among pictures of one sorting order the deeper one lies behind.</summary>
    public float Depth { get; set; }

    /// <summary>Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => Placed().size;
        set => SizeDelta = value - (Parent?.Size ?? default) * (AnchorMax - AnchorMin);
    }

    /// <summary>The node's box in its own space.</summary>
    public Rect Rect => new(-Pivot * Size, (Vector2.One - Pivot) * Size);

    public Rect WorldRect => Rect.Transformed(ToWorld);

    public Vector2 LocalPosition
    {
        get => Placed().anchorPoint + AnchoredPosition;
        set => AnchoredPosition = value - Placed().anchorPoint;
    }

    /// <summary>In world units, which battlefield and interface share.</summary>
    public Vector2 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.WorldToLocal(value) ?? value;
    }

    public float Rotation
    {
        get => LocalRotation + (Parent?.Rotation ?? 0);
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    public Vector2 WorldScale => Scale * (Parent?.WorldScale ?? Vector2.One);

    public ref readonly Matrix3x2 ToWorld => ref Placed().toWorld;

    public Vector2 LocalToWorld(Vector2 point) => Vector2.Transform(point, ToWorld);

    /// <summary>A node scaled to nothing maps every point to its origin.</summary>
    public Vector2 WorldToLocal(Vector2 point) => Matrix3x2.Invert(ToWorld, out var inverse) ? Vector2.Transform(point, inverse) : default;

    /// <summary>This node's box as another node sees it.</summary>
    public Rect RectIn(Node other) => Matrix3x2.Invert(other.ToWorld, out var inverse) ? Rect.Transformed(ToWorld * inverse) : default;

    private void KeepWorldPlace(Vector2 position, float rotation, Vector2 worldScale, Vector2 ownSize)
    {
        var above = Parent!.WorldScale;
        if (above.X != 0 && above.Y != 0)
            Scale = worldScale / above;
        Size = ownSize;
        Rotation = rotation;
        Position = position;
    }

    private void Resize(ref Vector2 part, Vector2 value)
    {
        if (part == value)
            return;

        Change(ref part, value);
        InvalidateSize();
    }

    private void Change<T>(ref T part, T value) where T : IEquatable<T>
    {
        if (part.Equals(value))
            return;

        part = value;
        InvalidatePlace();
    }

    /// <summary>Below a stale node all are stale, so the walk can stop there.</summary>
    private void InvalidatePlace()
    {
        if (isPlaceStale)
            return;

        isPlaceStale = true;
        foreach (var child in children)
            child.InvalidatePlace();
    }

    private Node Placed()
    {
        if (isPlaceStale)
            WorkOutPlace();
        return this;
    }

    private void WorkOutPlace()
    {
        var frame = Parent?.Rect ?? default;
        var span = AnchorMax - AnchorMin;
        size = frame.Size * span + SizeDelta;
        anchorPoint = frame.At(AnchorMin + span * Pivot);

        var local = Matrix3x2.CreateScale(Scale);
        if (LocalRotation != 0)
            local *= Matrix3x2.CreateRotation(float.DegreesToRadians(LocalRotation));
        local.Translation = anchorPoint + AnchoredPosition;

        toWorld = Parent is null ? local : local * Parent.ToWorld;
        isPlaceStale = false;
    }
}
